/** Un botón se ha ido con el foco del teclado, y aún nadie lo ha recogido. */
let suelto = false

function recoger() {
  const paso = suelto && document.querySelector<HTMLElement>('[data-paso]')
  if (!paso) return
  suelto = false
  if (document.activeElement === document.body) paso.focus()
}

/** El paso que desaparece deja el foco al siguiente, aunque tarde: sin ver la pantalla no se busca desde el principio. */
export function relevo(boton: HTMLButtonElement) {
  setTimeout(recoger)
  return () => {
    if (!boton.matches(':focus-visible')) return
    suelto = true
    setTimeout(recoger)
  }
}
