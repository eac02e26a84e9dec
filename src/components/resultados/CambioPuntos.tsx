import { formatearNumero, redondear } from './cifras'
import { ESTILOS_RESULTADO, type TemaResultado } from './tema'

interface Props {
  valor: number
  unidad?: string
  tema: TemaResultado
}

/** Cuánto ha subido o bajado algo; por defecto, en puntos porcentuales. */
export function CambioPuntos({ valor, unidad = 'pp', tema }: Props) {
  const v = redondear(valor, 1)
  const [flecha, signo] = v > 0 ? ['▲', '+'] : v < 0 ? ['▼', '−'] : ['=', '±']
  const { borde, texto } = ESTILOS_RESULTADO[tema]
  return (
    <span className={`chip-resultado whitespace-nowrap ${borde} ${texto}`}>
      <span aria-hidden="true">{flecha} </span>
      {signo}
      {formatearNumero(Math.abs(v))}
      {unidad && ` ${unidad}`}
    </span>
  )
}
