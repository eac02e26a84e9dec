import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import type { FaseEscenario } from '../TituloEscenario'

/** El plazo de una búsqueda, tal como llega en la vista. */
export interface PlazoBusqueda {
  terminaEn: number | null
  /** El reloj del servidor al enviar la vista, y el de aquí al recibirla. */
  ahora: number
  recibidoEn: number
}

interface Props {
  reloj?: PlazoBusqueda
  /** Los segundos que dura, según la diapositiva. */
  tiempo: number | null
  fase: FaseEscenario
}

/** 65 segundos son «1:05». */
export const formatoMinutos = (segundos: number) =>
  `${Math.floor(segundos / 60)}:${String(segundos % 60).padStart(2, '0')}`

export function RelojBusqueda({ reloj, tiempo, fase }: Props) {
  useAhora()
  const quedan = reloj ? segundosRestantes(reloj.terminaEn, reloj.ahora, reloj.recibidoEn) : null
  const visible = fase === 'previa' ? (tiempo ?? 0) : quedan
  const acabado = fase === 'resultados' || quedan === 0
  const urgente = !acabado && quedan !== null && quedan <= 60
  const texto = visible === null ? '∞' : formatoMinutos(visible)
  return (
    <p
      role="timer"
      aria-label={
        acabado ? 'Tiempo terminado' : visible === null ? 'Sin límite de tiempo' : `Quedan ${texto}`
      }
      className="reloj-busqueda"
      data-estado={acabado ? 'acabado' : urgente ? 'urgente' : undefined}
    >
      {acabado ? '¡Tiempo!' : texto}
    </p>
  )
}
