import { Boton } from '@/components/ui/Boton'
import type { EstadoGuardado } from './guardado/Autoguardado'

interface Props extends EstadoGuardado {
  guardarYa: () => Promise<boolean>
  tomarLaOtra: () => void
  quedarmeConEsta: () => void
}

/** Lo que no se ha podido guardar, y qué hacer. Mientras tanto se puede seguir escribiendo. */
export function AvisoGuardado(props: Props) {
  const { mensaje, conflicto, soloLectura, guardarYa, tomarLaOtra, quedarmeConEsta } = props
  if (!mensaje) return null
  return (
    <div
      role="alert"
      className="sticky top-18 z-10 mx-5 mb-3 flex flex-wrap items-center gap-x-4 gap-y-2 rounded-xl border-2 border-tinta bg-limon px-4 py-2 font-medium"
    >
      <p className="min-w-56 flex-1">{mensaje}</p>
      {conflicto ? (
        <>
          <Boton type="button" variante="secundario" tamano="sm" onClick={tomarLaOtra}>
            Usar la otra versión
          </Boton>
          <Boton type="button" tamano="sm" onClick={quedarmeConEsta}>
            Quedarme con la mía
          </Boton>
        </>
      ) : (
        !soloLectura && (
          <Boton type="button" variante="secundario" tamano="sm" onClick={guardarYa}>
            Guardar ahora
          </Boton>
        )
      )}
    </div>
  )
}
