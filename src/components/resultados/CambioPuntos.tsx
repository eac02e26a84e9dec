/*
 * Shows a change as a chip with arrow, sign, magnitude and optional unit, all taken from one
 * rounded value so they cannot disagree.
 */
import { formatearValor, redondear } from './cifras'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'

interface Props {
  valor: number
  decimales?: number
  unidad?: string
  tema: TemaResultado
}

/** Cuánto ha subido o bajado algo; por defecto, en puntos porcentuales. */
export function CambioPuntos({ valor, decimales = 1, unidad = 'pp', tema }: Props) {
  // Rounding precedes the sign test: 0.04 at one decimal becomes 0 and gets "=" and "±", not "▲".
  const v = redondear(valor, decimales)
  const [flecha, signo] = v > 0 ? ['▲', '+'] : v < 0 ? ['▼', '−'] : ['=', '±']
  const { borde, texto } = ESTILOS_RESULTADO[tema]
  return (
    <span className={`chip-resultado whitespace-nowrap ${borde} ${texto}`}>
      <span aria-hidden="true">{flecha} </span>
      {signo}
      {formatearValor(Math.abs(v))}
      {unidad && ` ${unidad}`}
    </span>
  )
}
