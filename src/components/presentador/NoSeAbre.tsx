import { claseBoton } from '@/components/ui/Boton'
import { rutaCarpeta } from './biblioteca/carpetas'
import { EstadoVacio } from './CabeceraSeccion'
import { Enlace } from './Enlace'

/** En lugar de una página entera: por qué no se abre, y por dónde seguir. */
export const NoSeAbre = ({ motivo }: { motivo: string }) => (
  <main id="contenido" tabIndex={-1} className="calma grid min-h-dvh place-items-center p-5 outline-none">
    <div role="alert" className="w-full max-w-2xl">
      <EstadoVacio
        expresion="pensando"
        titulo={motivo}
        texto="Puede que la hayan borrado, o que ya no la compartan contigo."
        acciones={
          <Enlace href={rutaCarpeta()} className={claseBoton('primario', 'sm')}>
            Ir a mis presentaciones
          </Enlace>
        }
      />
    </div>
  </main>
)
