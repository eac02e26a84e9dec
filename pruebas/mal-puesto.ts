/** En la página: lo que en el lienzo no se puede leer, o está donde no debe. */

interface Trozo {
  texto: string
  /** Lo que de verdad se ve escrito, sin el aire de su línea. */
  caja: DOMRect
  de: Element
}

/** Lo escrito, línea a línea: las letras dejan aire encima y debajo, y una cara, también a los lados. */
function escrito(lienzo: Element): Trozo[] {
  const paseo = document.createTreeWalker(lienzo, NodeFilter.SHOW_TEXT)
  const trozos: Trozo[] = []
  const marca = document.createRange()
  while (paseo.nextNode()) {
    const { currentNode: nodo } = paseo
    const de = nodo.parentElement as Element
    const texto = nodo.textContent?.trim()
    if (!texto || de.closest('.sr-only') || !de.checkVisibility({ opacityProperty: true })) continue
    marca.selectNodeContents(nodo)
    const [alto, ancho] = de.matches('.cara') ? [0.22, 0.14] : [0.2, 0]
    for (const { x, y, width, height } of marca.getClientRects())
      trozos.push({
        texto,
        de,
        caja: new DOMRect(
          x + ancho * width,
          y + alto * height,
          (1 - 2 * ancho) * width,
          (1 - 2 * alto) * height,
        ),
      })
  }
  return trozos
}

const dentro = (a: DOMRect, b: DOMRect) =>
  a.left >= b.left - 1 && a.right <= b.right + 1 && a.top >= b.top - 1 && a.bottom <= b.bottom + 1
const seTocan = (a: DOMRect, b: DOMRect) =>
  a.left < b.right - 1 && b.left < a.right - 1 && a.top < b.bottom - 1 && b.top < a.bottom - 1

/** `menor`: la letra más pequeña, en partes del ancho del lienzo. */
export function malPuesto(menor: number): string[] {
  const lienzo = document.querySelector('.escenario-lienzo') as HTMLElement
  const pantalla = new DOMRect(0, 0, innerWidth, innerHeight)
  const trozos = escrito(lienzo)
  const textos = trozos.filter(t => !t.de.matches('.cara'))
  const letra = ({ de }: Trozo) =>
    (100 * Number.parseFloat(getComputedStyle(de).fontSize)) / lienzo.clientWidth
  /** Lo que lo recorta o le sirve de fondo. */
  const marcos = ({ de }: Trozo) => {
    const todos: Element[] = []
    for (let e: Element | null = de; e && e !== lienzo; e = e.parentElement) {
      const { overflowX, backgroundColor } = getComputedStyle(e)
      if (overflowX !== 'visible' || !/, 0\)$|transparent/.test(backgroundColor)) todos.push(e)
    }
    return todos.map(e => e.getBoundingClientRect())
  }
  return [
    ...textos.filter(t => letra(t) < menor - 0.005).map(t => `pequeño (${letra(t).toFixed(2)}): ${t.texto}`),
    ...trozos.filter(t => !dentro(t.caja, pantalla)).map(t => `fuera: ${t.texto}`),
    ...textos.filter(t => !marcos(t).every(m => dentro(t.caja, m))).map(t => `cortado: ${t.texto}`),
    ...textos.flatMap((t, i) =>
      trozos
        .filter(otro => otro.de !== t.de && (otro.de.matches('.cara') || textos.indexOf(otro) > i))
        .filter(otro => seTocan(t.caja, otro.caja))
        .map(otro => `encima: ${t.texto} / ${otro.texto}`),
    ),
  ]
}
