/** Lo siguiente a lo que lleva el tabulador es lo primero de la pantalla, aunque se haya ido el botón que se pulsó. */
export function enfocarTitulo() {
  const pantalla = document.querySelector('main')
  const titulo = pantalla?.querySelector('h1') ?? pantalla
  if (!titulo) return
  titulo.tabIndex = -1
  titulo.focus({ preventScroll: true })
}
