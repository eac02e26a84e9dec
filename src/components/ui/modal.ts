import { type KeyboardEvent, type SyntheticEvent, useEffect, useRef } from 'react'

const MODAL = 'llega m-auto px-5 pt-5 pb-6 sm:px-7 backdrop:bg-noche/60'
/** Una hoja sobre la página en sombra. */
export const HOJA = `calma ${MODAL} rounded-burbuja border-2 border-tinta bg-crema text-base text-tinta shadow-pegatina`
export const HOJA_OSCURA = `tema-noche ${MODAL} rounded-tarjeta bg-noche-alta text-base text-crema shadow-pop`

/** El `<dialog>` del navegador, gobernado desde fuera: Escape solo pregunta, y cierra quien cambia `abierto`. */
export function useModal(abierto: boolean, onCerrar: () => void) {
  const ref = useRef<HTMLDialogElement>(null)
  useEffect(() => {
    const dialogo = ref.current
    if (abierto && !dialogo?.open) {
      dialogo?.showModal()
      // Quien lo abre viene a escribir. El `autoFocus` de React llega antes que el diálogo, y se pierde.
      dialogo?.querySelector<HTMLElement>('input:not([type]), textarea')?.focus()
    }
    if (!abierto && dialogo?.open) dialogo.close()
  }, [abierto])

  return {
    ref,
    // Se para en la tecla: el navegador solo deja evitar el cierre una vez seguida.
    onKeyDown(e: KeyboardEvent) {
      if (e.key !== 'Escape' || e.defaultPrevented || e.nativeEvent.isComposing) return
      e.preventDefault()
      e.stopPropagation()
      onCerrar()
    },
    // El gesto de volver atrás de un móvil no pasa por el teclado.
    onCancel(e: SyntheticEvent) {
      // Un selector de archivos de dentro también se cancela, y su aviso sube hasta aquí.
      if (e.target !== e.currentTarget) return
      e.preventDefault()
      onCerrar()
    },
    onClose(e: SyntheticEvent<HTMLDialogElement>) {
      // Si ya está abierto, el aviso es de la vez anterior.
      if (!abierto || e.target !== e.currentTarget || e.currentTarget.open) return
      e.currentTarget.showModal()
      onCerrar()
    },
  }
}
