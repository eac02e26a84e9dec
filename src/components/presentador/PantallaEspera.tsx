import { Mascota } from '@/components/ui/Mascota'
import './presentador.css'

/** Mientras la página se prepara; con texto, cuenta por qué no puede. */
export const PantallaEspera = ({ texto }: { texto: string | null }) => (
  <main className="proyeccion tema-noche grid place-content-center place-items-center gap-6 p-8 text-center">
    <Mascota expresion="pensando" tamano={140} />
    <div role="status">
      <h1 className="text-balance font-display text-2xl">{texto ?? 'Preparando la pantalla…'}</h1>
    </div>
  </main>
)
