import { useLayoutEffect } from 'react'

/** Dónde estaban el título, la imagen y las fichas de la pregunta en el último instante: de ahí salen los del resultado. */
let antes: {
  fichas: DOMRect[]
  titulo?: { caja: DOMRect; letra: number }
  imagen?: { caja: DOMRect; ancho: number }
} = { fichas: [] }

const centro = ({ x, y, width, height }: DOMRect) => ({ x: x + width / 2, y: y + height / 2 })
const cajas = (selector: string) =>
  [...document.querySelectorAll<HTMLElement>(`.proyeccion ${selector}`)].map(e => e.getBoundingClientRect())

function medirTitulo() {
  const titulo = document.querySelector<HTMLElement>('.proyeccion .escenario-cabecera > h2')
  if (!titulo) return
  const texto = document.createRange()
  texto.selectNodeContents(titulo)
  return {
    titulo,
    caja: texto.getBoundingClientRect(),
    letra: Number.parseFloat(getComputedStyle(titulo).fontSize),
  }
}

/** La imagen se ve entera, y su caja puede sobrar. */
function medirImagen() {
  const imagen = document.querySelector<HTMLImageElement>('.proyeccion .escenario-imagen')
  if (!imagen?.naturalWidth) return
  const caja = imagen.getBoundingClientRect()
  const ancho = Math.min(caja.width, (caja.height * imagen.naturalWidth) / imagen.naturalHeight)
  return { imagen, caja, ancho }
}

/** Lo que el momento del resultado tiene que recorrer; lo demás lo dice la hoja de estilos. */
function medirCamino() {
  const muro = document.querySelector<HTMLElement>('.proyeccion[data-momento="resultado"]')
  if (!muro) return
  const ahora = medirTitulo()
  const fichas = [...muro.querySelectorAll<HTMLElement>('.ficha-resultado')]
  const cuadros = fichas.map(f => f.getBoundingClientRect())
  // Medida antes de que empiece a moverse.
  const ficha = muro.querySelector<HTMLElement>('.opcion-acertada .ficha-resultado')
  const buena = ficha ?? muro.querySelector('.pegatina-foco')
  const luz = buena?.getBoundingClientRect()

  const foto = medirImagen()
  if (foto && antes.imagen) {
    const [de, a] = [centro(antes.imagen.caja), centro(foto.caja)]
    foto.imagen.style.setProperty('--dx', `${de.x - a.x}px`)
    foto.imagen.style.setProperty('--dy', `${de.y - a.y}px`)
    foto.imagen.style.setProperty('--sx', `${antes.imagen.ancho / foto.ancho}`)
  }
  if (ahora && antes.titulo) {
    const cabe = (0.92 * muro.clientWidth) / ahora.caja.width
    ahora.titulo.style.setProperty('--dy', `${centro(antes.titulo.caja).y - centro(ahora.caja).y}px`)
    ahora.titulo.style.setProperty('--sx', `${Math.min(antes.titulo.letra / ahora.letra, cabe)}`)
  }
  fichas.forEach((cuadro, i) => {
    const [de, a] = [antes.fichas[i], cuadros[i]]
    if (!de || !a?.width) return
    cuadro.style.setProperty('--i', `${i}`)
    cuadro.style.setProperty('--dx', `${de.x - a.x}px`)
    cuadro.style.setProperty('--dy', `${de.y - a.y}px`)
    cuadro.style.setProperty('--sx', `${de.width / a.width}`)
    cuadro.style.setProperty('--sy', `${de.height / a.height}`)
  })
  muro.style.removeProperty('--luz')
  muro.style.removeProperty('--luz-texto')
  if (!buena || !luz) return
  muro.style.setProperty('--luz-x', `${luz.x + luz.width / 2}px`)
  muro.style.setProperty('--luz-y', `${luz.y + luz.height / 2}px`)
  const estilo = getComputedStyle(buena)
  const [color, texto] = ficha ? ['--ficha', '--ficha-texto'] : ['--foco', '--color-noche']
  muro.style.setProperty('--luz', estilo.getPropertyValue(color))
  muro.style.setProperty('--luz-texto', estilo.getPropertyValue(texto))
}

/** Al cerrarse una pregunta con puntos mide de dónde a dónde va cada cosa. */
export function usePlegado(abierta: boolean) {
  useLayoutEffect(() => {
    if (!abierta) return medirCamino()
    return () => {
      antes = { fichas: cajas('.opciones .ficha-respuesta'), titulo: medirTitulo(), imagen: medirImagen() }
    }
  }, [abierta])
}
