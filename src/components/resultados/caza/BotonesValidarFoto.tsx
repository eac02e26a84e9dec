import { Check, X } from 'lucide-react'
import type { FotoResultado } from '#shared/resultados'
import './caza.css'

interface Props {
  foto: Pick<FotoResultado, 'id' | 'estado'>
  /** El número de la foto. */
  n: number
  onValidar: (fotoId: string, aprobar: boolean) => void
  /** Enseña la tecla de cada botón; la atiende la lista que los contiene. */
  atajos?: boolean
}

/** Lo que quien presenta decide sobre una foto. */
export const BotonesValidarFoto = ({ foto, n, onValidar, atajos }: Props) => (
  <div className="validar-foto">
    <button
      type="button"
      className="valida"
      aria-label={`Validar la foto n.º ${n}`}
      aria-pressed={foto.estado === 'aprobada'}
      onClick={() => onValidar(foto.id, true)}
    >
      <Check strokeWidth={3} aria-hidden="true" />
      {atajos && <kbd>A</kbd>}
    </button>
    <button
      type="button"
      className="rechaza"
      aria-label={`Rechazar la foto n.º ${n}`}
      aria-pressed={foto.estado === 'rechazada'}
      onClick={() => onValidar(foto.id, false)}
    >
      <X strokeWidth={3} aria-hidden="true" />
      {atajos && <kbd>X</kbd>}
    </button>
  </div>
)
