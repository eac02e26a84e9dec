/** Apunta en la página lo que mide algo pegado a un borde, para que lo demás no se esconda debajo. */
export const medirAlto = (variable: '--cabecera' | '--pie') => (pegado: HTMLElement) => {
  const raiz = document.documentElement
  const observador = new ResizeObserver(() => raiz.style.setProperty(variable, `${pegado.offsetHeight}px`))
  observador.observe(pegado)
  return () => {
    observador.disconnect()
    raiz.style.removeProperty(variable)
  }
}
