/** La ilustración de cada tipo de diapositiva: contorno de tinta, dos o tres colores y el de su familia delante. */
import type { ReactNode } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'

const TINTA = 'fill-tinta stroke-none'

/** El brillo que se repite en varias: cuatro puntas y cintura estrecha. */
function Destello({ x, y, s }: { x: number; y: number; s: number }) {
  const puntas = [
    [0, -8],
    [2.4, -2.4],
    [8, 0],
    [2.4, 2.4],
    [0, 8],
    [-2.4, 2.4],
    [-8, 0],
    [-2.4, -2.4],
  ] as const
  return (
    <polygon
      className="fill-limon"
      strokeWidth="3"
      points={puntas.map(([dx, dy]) => `${x + dx * s},${y + dy * s}`).join(' ')}
    />
  )
}

const Nota = ({ x, y, giro, color }: { x: number; y: number; giro: number; color: string }) => (
  <g transform={`rotate(${giro} ${x + 18} ${y + 18})`}>
    <rect className={color} x={x} y={y} width="36" height="36" rx="5" />
    <path strokeWidth="3" d={`M${x + 9} ${y + 14}h18`} />
  </g>
)

/** En una caja de 100 × 100. */
export const ICONOS_TIPO: Record<TipoDiapositiva, ReactNode> = {
  eleccion: (
    <>
      <rect className="fill-mango-claro" x="10" y="12" width="80" height="22" rx="11" />
      <rect className="fill-papel" x="10" y="40" width="80" height="22" rx="11" />
      <rect className="fill-papel" x="10" y="68" width="80" height="22" rx="11" />
      <circle className={TINTA} cx="77" cy="23" r="8" />
      <path className="stroke-mango-claro" strokeWidth="3" d="M73.5 23l2.7 2.8 4.6-5.3" />
      <circle className="fill-menta-claro" strokeWidth="3" cx="23" cy="51" r="4.5" />
      <circle className="fill-chicle-claro" strokeWidth="3" cx="23" cy="79" r="4.5" />
    </>
  ),
  verdadero_falso: (
    <>
      <g transform="rotate(-8 27 50)">
        <rect className="fill-mango-claro" x="7" y="22" width="40" height="56" rx="13" />
        <path strokeWidth="6" d="M18 51l6.5 7L36.5 42" />
      </g>
      <g transform="rotate(8 73 50)">
        <rect className="fill-chicle-claro" x="53" y="22" width="40" height="56" rx="13" />
        <path strokeWidth="6" d="M65 42l16 16M81 42L65 58" />
      </g>
    </>
  ),
  escribe: (
    <>
      <rect className="fill-papel" x="8" y="44" width="66" height="38" rx="12" />
      <path strokeWidth="3" d="M20 55v13M29 75h16" />
      <path className="fill-mango-claro" d="M62 12L88 38 58 68H32V42z" />
      <path strokeWidth="3" d="M32 42l26 26M53 21l26 26" />
    </>
  ),
  ordenar: (
    <>
      <rect className="fill-mango-claro" x="36" y="10" width="54" height="22" rx="11" />
      <rect className="fill-menta-claro" x="36" y="39" width="54" height="22" rx="11" />
      <rect className="fill-uva-claro" x="36" y="68" width="54" height="22" rx="11" />
      <path
        className={TINTA}
        d="M10 21a8 8 0 0 1 16 0a8 8 0 0 1-16 0zM10 50a8 8 0 0 1 16 0a8 8 0 0 1-16 0zM10 79a8 8 0 0 1 16 0a8 8 0 0 1-16 0z"
      />
      <path
        className="stroke-papel"
        strokeWidth="3.4"
        d="M18 21h0M15.4 52.6h0M20.6 47.4h0M14.2 82.8h0M18 79h0M21.8 75.2h0"
      />
    </>
  ),
  deslizador: (
    <>
      <rect className="fill-papel" x="8" y="50" width="84" height="18" rx="9" />
      <path className="fill-mango-claro" d="M17 50h47v18H17a9 9 0 0 1 0-18z" />
      <circle className="fill-limon" cx="64" cy="59" r="16" />
      <path
        className={TINTA}
        d="M49 12h30a7 7 0 0 1 7 7v10a7 7 0 0 1-7 7h-9l-6 6-6-6h-9a7 7 0 0 1-7-7V19a7 7 0 0 1 7-7z"
      />
      <path className="stroke-mango-claro" strokeWidth="5" d="M56 24h16" />
    </>
  ),
  pin: (
    <>
      <rect className="fill-cielo-claro" x="8" y="34" width="84" height="56" rx="14" />
      <path
        className="fill-menta-claro"
        d="M8 73C20 60 33 62 45 74C57 82 70 64 92 70V76A14 14 0 0 1 78 90H22A14 14 0 0 1 8 76z"
      />
      <path className="fill-mango-claro" d="M50 61C41 49 30 41 30 28a20 20 0 0 1 40 0C70 41 59 49 50 61z" />
      <circle className="fill-papel" cx="50" cy="28" r="7.5" />
    </>
  ),
  sondeo: (
    <>
      <rect className="fill-mango-claro" x="14" y="54" width="20" height="36" rx="6" />
      <rect className="fill-menta-claro" x="40" y="26" width="20" height="64" rx="6" />
      <rect className="fill-uva-claro" x="66" y="42" width="20" height="48" rx="6" />
      <path d="M6 90h88" />
      <Destello x={50} y={12} s={0.95} />
    </>
  ),
  nube: (
    <>
      <path
        className="fill-menta-claro"
        d="M27 85a20 20 0 0 1-5-39.4A27 27 0 0 1 73 37a24.3 24.3 0 0 1 1 48z"
      />
      <path strokeWidth="7" d="M30 58h40" />
      <path d="M35 70h12M56 70h9M43 46h15" />
    </>
  ),
  abierta: (
    <>
      <path
        className="fill-menta-claro"
        d="M20 8h34a12 12 0 0 1 12 12v16a12 12 0 0 1-12 12H30L16 60V47.3A12 12 0 0 1 8 36V20A12 12 0 0 1 20 8z"
      />
      <path d="M21 22h32M21 34h19" />
      <path
        className="fill-chicle-claro"
        d="M48 46h32a12 12 0 0 1 12 12v12a12 12 0 0 1-8 11.3V94L70 82H48a12 12 0 0 1-12-12V58a12 12 0 0 1 12-12z"
      />
      <path strokeWidth="7" d="M51 64h0M64 64h0M77 64h0" />
    </>
  ),
  escala: (
    <>
      <path d="M8 26h84M8 50h84M8 74h84" />
      <circle className="fill-menta-claro" cx="34" cy="26" r="11" />
      <circle className="fill-mango-claro" cx="70" cy="50" r="11" />
      <circle className="fill-chicle-claro" cx="50" cy="74" r="11" />
    </>
  ),
  ranking: (
    <>
      <rect className="fill-mango-claro" x="8" y="56" width="28" height="34" rx="5" />
      <rect className="fill-menta-claro" x="36" y="40" width="28" height="50" rx="5" />
      <rect className="fill-chicle-claro" x="64" y="66" width="28" height="24" rx="5" />
      <path className="fill-uva-claro" d="M38 0h24l-6 14H44z" />
      <circle className="fill-limon" cx="50" cy="21" r="12" />
      <Destello x={80} y={20} s={0.7} />
    </>
  ),
  reparte100: (
    <>
      <circle className="fill-papel" cx="50" cy="50" r="41" />
      <path className="fill-menta-claro" d="M50 50V9a41 41 0 0 1 31.4 67.4z" />
      <path className="fill-mango-claro" d="M50 50l31.4 26.4a41 41 0 0 1-54.9 7.2z" />
      <path className="fill-uva-claro" d="M50 50L26.5 83.6A41 41 0 0 1 11.5 36z" />
      <circle className="fill-limon" cx="50" cy="50" r="10" />
    </>
  ),
  cuadrante: (
    <>
      <rect className="fill-papel" x="10" y="10" width="80" height="80" rx="14" />
      <path className="fill-menta-claro" d="M50 10h26a14 14 0 0 1 14 14v26H50z" />
      <path className="fill-mango-claro" d="M10 50h40v40H24a14 14 0 0 1-14-14z" />
      <circle className="fill-chicle-claro" cx="70" cy="30" r="8" />
      <circle className="fill-limon" cx="30" cy="70" r="8" />
      <circle className={TINTA} cx="68" cy="70" r="5" />
    </>
  ),
  preguntas: (
    <>
      <path
        className="fill-menta-claro"
        d="M24 8h36a16 16 0 0 1 16 16v24a16 16 0 0 1-16 16H36L20 78V63.5A16 16 0 0 1 8 48V24A16 16 0 0 1 24 8z"
      />
      <path strokeWidth="6" d="M33 28a9 9 0 1 1 13.5 7.8C43 38 42 39.5 42 42" />
      <circle className={TINTA} cx="42" cy="52" r="3.8" />
      <rect className="fill-mango-claro" x="62" y="56" width="30" height="34" rx="11" />
      <path strokeWidth="5" d="M70 76l7-7 7 7" />
    </>
  ),
  pizarra: (
    <>
      <Nota x={11} y={11} giro={-6} color="fill-limon" />
      <Nota x={53} y={11} giro={5} color="fill-chicle-claro" />
      <Nota x={11} y={53} giro={4} color="fill-menta-claro" />
      <Nota x={53} y={53} giro={-5} color="fill-mango-claro" />
    </>
  ),
  dibujo: (
    <>
      <rect className="fill-papel" x="8" y="18" width="68" height="70" rx="12" />
      <path className="stroke-chicle-claro" strokeWidth="7" d="M20 70c6-14 12-14 17-4s11 8 15-2 8-8 12-4" />
      <path className="fill-uva-claro" d="M79 5l16 16-34 34-16-16z" />
      <path className="fill-limon" d="M45 39l16 16-21 5z" />
    </>
  ),
  foto: (
    <>
      <path
        className="fill-uva-claro"
        d="M22 28h10l6-12h24l6 12h10a14 14 0 0 1 14 14v32a14 14 0 0 1-14 14H22A14 14 0 0 1 8 74V42a14 14 0 0 1 14-14z"
      />
      <circle className="fill-papel" cx="50" cy="57" r="19" />
      <circle className="fill-menta-claro" cx="50" cy="57" r="9" />
      <circle className="fill-limon" strokeWidth="3" cx="79" cy="41" r="4.5" />
    </>
  ),
  busqueda: (
    <>
      <rect className="fill-papel" x="8" y="44" width="42" height="42" rx="9" />
      <path className={TINTA} d="M16 52h9v9h-9zM16 69h9v9h-9zM33 69h9v9h-9zM33 52h9v9h-9z" />
      <path strokeWidth="10" d="M77 55l15 15" />
      <path className="stroke-limon" strokeWidth="3" d="M80 58l12 12" />
      <circle className="fill-uva-claro" cx="60" cy="38" r="24" />
      <circle className="fill-menta-claro" cx="60" cy="38" r="12" />
    </>
  ),
  contenido: (
    <>
      <rect className="fill-cielo-claro" x="10" y="10" width="80" height="80" rx="14" />
      <rect className="fill-papel" x="20" y="20" width="60" height="32" rx="8" />
      <circle className="fill-limon" strokeWidth="3" cx="67" cy="31" r="5" />
      <path strokeWidth="3" d="M26 45l12-12 10 10 6-5 8 7" />
      <path d="M23 65h54M23 78h32" />
    </>
  ),
}
