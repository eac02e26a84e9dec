import { type EnMargen, EnMargenes, Pegatina } from '../marco/Pegatinas'

const MARGENES: EnMargen[] = [
  ['sondeo', 'balanceo', 8, 250, 72, -8],
  ['estrella', 'giro', -10, 96, 84, 10],
  ['nube', 'deriva', -26, 560, 84, 6],
  ['rayo', 'balanceo', -10, 470, 76, -9],
  ['verdadero_falso', 'deriva', 10, 800, 68, -6],
  ['ranking', 'flotar', 6, 760, 72, 7],
  ['gota', 'deriva', -22, 1080, 80, 11],
  ['estrella', 'giro', -8, 1040, 72, -12],
  ['escala', 'balanceo', 12, 1290, 64, 8],
  ['eleccion', 'deriva', 12, 1300, 64, -7],
  ['luna', 'flotar', -20, 1590, 84, -10],
  ['reparte100', 'giro', 6, 1560, 68, 9],
  ['rayo', 'balanceo', 14, 1850, 72, 12],
  ['preguntas', 'flotar', 6, 1830, 68, -6],
  ['estrella', 'giro', -24, 2080, 88, -8],
]

/** Detrás de todo lo que se lee. */
export const PegatinasPortada = () => (
  <div className="pegatinas">
    <EnMargenes pegatinas={MARGENES} />
    <Pegatina dibujo="preguntas" movimiento="flotar" className="de-abajo" />
    <Pegatina dibujo="estrella" movimiento="giro" className="de-abajo" />
  </div>
)

/** La del titular: va con su última letra. */
export const Luna = () => (
  <span className="sitio-luna" aria-hidden="true">
    {'\u2060' /* para que entre las dos no quepa un salto de línea */}
    <Pegatina dibujo="luna" movimiento="flotar" className="luna" />
  </span>
)
