/** Quien envía un formulario antes de que React llegue no lo hace en balde: sale en cuanto su página puede con él. */

/** Va escrito en la página. Lo que React ya atiende llega aquí parado. */
export const GUARDAR_ENVIO = `addEventListener('submit', e => {
  if (e.defaultPrevented) return
  e.preventDefault()
  e.target.enviado = true
})`

/** Para el `ref` de lo que va dentro del formulario. Espera a que todo él esté al día. */
export function enviarGuardado(dentro: HTMLElement | null) {
  const formulario = dentro?.closest('form')
  if (formulario && 'enviado' in formulario) setTimeout(() => formulario.requestSubmit())
}
