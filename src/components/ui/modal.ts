import { type SyntheticEvent, useEffect, useRef } from 'react'

/** Lo que se ve igual en todos: la hoja, su canto y la página en sombra detrás. */
export const CLASE_MODAL =
  'm-auto rounded-tarjeta p-6 shadow-pop backdrop:bg-tinta/45 backdrop:backdrop-blur-xs'

/** El `<dialog>` del navegador, gobernado desde fuera: Escape solo pregunta, y cierra quien cambia `abierto`. */
export function useModal(abierto: boolean, onCerrar: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  useEffect(() => {
    const dialogo = ref.current
    if (abierto && !dialogo?.open) dialogo?.showModal()
    if (!abierto && dialogo?.open) dialogo.close()
  }, [abierto])

  const onCancel = (e: SyntheticEvent<HTMLDialogElement>) => {
    // Un selector de archivos de dentro también se cancela, y su aviso sube hasta aquí.
    if (e.target !== e.currentTarget) return
    e.preventDefault()
    onCerrar()
  }
  return { ref, onCancel }
}
