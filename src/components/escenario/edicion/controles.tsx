/** Los botones redondos de la edición y el de añadir. */
import { Check, Plus, X } from 'lucide-react'

interface PropsCorrecta {
  activa: boolean
  /** Si puede haber varias buenas. */
  multiple?: boolean
  nombre: string
  onClick: () => void
}

export function BotonCorrecta({ activa, multiple, nombre, onClick }: PropsCorrecta) {
  const papel = { role: multiple ? 'checkbox' : 'radio', 'aria-checked': activa }
  return (
    <button
      type="button"
      {...papel}
      aria-label={`${nombre} es correcta`}
      onClick={onClick}
      className="control-escenario correcta"
    >
      {/* Dentro, y no en el botón: un lector diría lo mismo dos veces */}
      <span title={activa ? 'Correcta' : 'Marcar como correcta'}>
        {activa && <Check strokeWidth={3} aria-hidden="true" />}
      </span>
    </button>
  )
}

export const BotonQuitar = ({
  nombre,
  onClick,
  oculto,
}: {
  nombre: string
  onClick: () => void
  oculto: boolean
}) =>
  oculto ? null : (
    <button
      type="button"
      tabIndex={-1} // con el teclado, Retroceso en el campo vacío
      aria-label={`Quitar ${nombre}`}
      title={`Quitar ${nombre}`}
      onClick={onClick}
      className="control-escenario quitar"
    >
      <X aria-hidden="true" />
    </button>
  )

export const BotonAnadir = ({ texto, onClick }: { texto: string; onClick: () => void }) => (
  <button type="button" onClick={onClick} className="anadir-escenario">
    <Plus aria-hidden="true" /> {texto}
  </button>
)
