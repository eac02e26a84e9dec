import { type ReactNode, useId } from 'react'
import { Boton } from './Boton'
import { HOJA, useModal } from './modal'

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
      className={`${HOJA} w-[min(92vw,28rem)]`}
    >
      <h2 id={id} className="font-display font-semibold text-2xl wrap-anywhere [font-kerning:none]">
        {titulo}
      </h2>
      {texto && (
        <p id={`${id}-texto`} className="mt-2 text-tinta-suave">
          {texto}
        </p>
      )}
      <div className="mt-6 flex flex-wrap justify-end gap-3">
        <Boton type="button" variante="secundario" tamano="sm" autoFocus onClick={onCancelar}>
          {cancelar}
        </Boton>
        <Boton type="button" variante={peligro ? 'peligro' : 'primario'} tamano="sm" onClick={onConfirmar}>
          {confirmar}
        </Boton>
      </div>
    </dialog>
  )
}
