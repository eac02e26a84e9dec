import type { ReactNode } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { EdicionEscenario } from './edicion/edicion'
import { claseTitulo, type FaseEscenario, TituloEscenario } from './TituloEscenario'

interface Props {
  d: Diapositiva
  fase: FaseEscenario | 'preparacion'
  /** El título se queda como estaba al responder. */
  yaLeido?: boolean
  /** Lo más grande de la pantalla ya es lo que la gente escribe: a la pregunta le basta una línea. */
  hablaLaSala?: boolean
  edicion?: EdicionEscenario
  children: ReactNode
}

/** El título de una diapositiva y, debajo, lo que toque en cada fase. */
export const ColumnaEscenario = ({ d, fase, yaLeido, hablaLaSala, edicion, children }: Props) => (
  <div
    className="escenario-columna"
    data-fase={fase}
    data-leido={yaLeido || undefined}
    data-habla-la-sala={hablaLaSala || undefined}
  >
    <header className="escenario-cabecera">
      <TituloEscenario
        d={d}
        clase={claseTitulo(d.titulo, hablaLaSala ? 'resultados' : yaLeido ? 'pregunta' : fase)}
        edicion={edicion}
      />
    </header>
    {children}
  </div>
)
