/** Para lo que llega más deprisa de lo que se pinta: cada cuadro hace solo lo último. Oculta, la página no pinta y se hace ya. */
export function porCuadro<Datos extends unknown[]>(hacer: (...datos: Datos) => void) {
  let cuadro = 0
  return (...datos: Datos) => {
    cancelAnimationFrame(cuadro)
    if (document.hidden) hacer(...datos)
    else cuadro = requestAnimationFrame(() => hacer(...datos))
  }
}
