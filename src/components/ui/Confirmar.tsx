import { type ReactNode, useId } from 'react'
import { Boton } from './Boton'
import { CLASE_MODAL, useModal } from './modal'

interface Props {
  abierto: boolean
  titulo: ReactNode
  texto?: ReactNode
  confirmar: ReactNode
  cancelar?: ReactNode
  /** Lo que se confirma no tiene vuelta atrás. */
  peligro?: boolean
  onConfirmar: () => void
  onCancelar: () => void
}

export function Confirmar({
  abierto,
  titulo,
  texto,
  confirmar,
  cancelar = 'Cancelar',
  peligro,
  onConfirmar,
  onCancelar,
}: Props) {
  const id = useId()
  return (
    <dialog
      {...useModal(abierto, onCancelar)}
      aria-labelledby={id}
      aria-describedby={texto ? `${id}-texto` : undefined}
      className={`${CLASE_MODAL} w-[min(92vw,28rem)] border border-tinta/10 bg-papel text-tinta`}
    >
      <h2 id={id} className="font-bold font-display text-2xl wrap-anywhere">
        {titulo}
      </h2>
      {texto && (
        <p id={`${id}-texto`} className="mt-2 text-lg text-tinta-suave">
          {texto}
        </p>
      )}
      <div className="mt-6 flex flex-wrap justify-end gap-3">
        <Boton type="button" variante="secundario" autoFocus onClick={onCancelar}>
          {cancelar}
        </Boton>
        <Boton type="button" variante={peligro ? 'peligro' : 'primario'} onClick={onConfirmar}>
          {confirmar}
        </Boton>
      </div>
    </dialog>
  )
}
