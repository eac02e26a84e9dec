import { formatoMinutos, segundosRestantes, useAhora } from '@/components/comun/reloj'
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

/** Lo que queda de una búsqueda; en el editor, lo que durará. */
export function RelojBusqueda({ reloj, tiempo, fase }: Props) {
  useAhora()
  const quedan = reloj ? segundosRestantes(reloj.terminaEn, reloj.ahora, reloj.recibidoEn) : null
  if (fase === 'resultados' || quedan === 0)
    return (
      <Cifras voz="Tiempo terminado" estado="acabado">
        ¡Tiempo!
      </Cifras>
    )
  const visible = fase === 'previa' ? (tiempo ?? 0) : quedan
  if (visible === null)
    return (
      <Cifras voz="Sin límite de tiempo" estado="sin-limite">
        ∞
      </Cifras>
    )
  const texto = formatoMinutos(visible)
  return (
    <Cifras voz={`Quedan ${texto}`} estado={quedan !== null && quedan <= 60 ? 'urgente' : undefined}>
      {texto}
    </Cifras>
  )
}

const Cifras = ({ voz, estado, children }: { voz: string; estado?: string; children: string }) => (
  <p role="timer" aria-label={voz} className="reloj-busqueda" data-estado={estado}>
    {children}
  </p>
)
