import { useLayoutEffect, useRef } from 'react'
import { acotar, formatearNumero } from '@/components/resultados/cifras'
import { type Fila, largos } from './carrera'

/** Entre el nombre y la cifra, y de la cifra al borde, en partes de la fila. */
const AIRE = 0.06
/** Cuánto más grande se escribe en el trono. */
const EN_EL_TRONO = 1.26

/** Hasta aquí, un nombre alarga su barra; los más largos se escriben más pequeños. */
const NOMBRE_MAXIMO = 0.45

/** Lo que ocupan el nombre y la cifra de una fila, en partes de ella. */
function medirTextos(li: HTMLElement, { entrada }: Fila, tope: number) {
  const [textos, nombre, cifra] = ['p', '.marcador-apodo', 'b'].map(s => li.querySelector<HTMLElement>(s))
  const ancho = li.offsetWidth
  if (!textos || !nombre || !cifra || !ancho) return { letras: 1, cabe: 0 }
  nombre.style.setProperty('--cabe', '1')
  // Aún puede estar subiendo: cuenta la que será.
  const signos = formatearNumero(entrada.puntos).length / (cifra.textContent.length || 1)
  const numero = (signos * cifra.offsetWidth) / ancho
  const entero = nombre.offsetWidth / ancho
  const fijo = (textos.offsetLeft + textos.offsetWidth) / ancho - entero + numero + AIRE
  const suya = tope > 0 ? entrada.puntos / tope : 1
  const escrito = Math.min(entero, 1 - fijo, Math.max(NOMBRE_MAXIMO, suya - fijo))
  nombre.style.setProperty('--cabe', `${escrito / entero}`)
  return { letras: escrito + numero, cabe: fijo + escrito }
}

function ajustar(lista: HTMLElement, filas: Fila[]) {
  const nodos = [...lista.querySelectorAll('li')]
  const tope = Math.max(...filas.map(f => f.entrada.puntos))
  const textos = nodos.map((li, i) => medirTextos(li, filas[i] as Fila, tope))
  const medir = (puntos: (f: Fila) => number) =>
    largos(
      filas.map((f, i) => ({ puntos: puntos(f), cabe: textos[i]?.cabe ?? 0 })),
      tope,
    )
  const [antes, ahora] = [medir(f => f.desde), medir(f => f.entrada.puntos)]
  const parte = (x = 1) => `${100 * x}%`
  /** Las barras con los mismos puntos van a la par: una que ya medía más de lo suyo espera a que la alcancen. */
  const espera = (i: number) => {
    const { entrada, desde = 0 } = filas[i] ?? {}
    const gana = (entrada?.puntos ?? 0) - desde
    return gana > 0 ? acotar(((antes[i] ?? 0) * tope - desde) / gana, 0, 1) : 0
  }
  nodos.forEach((li, i) => {
    const { letras = 1, cabe = 0 } = textos[i] ?? {}
    const desde = Math.min(antes[i] ?? 0, ahora[i] ?? 0)
    li.style.setProperty('--espera', `${espera(i)}`)
    li.style.setProperty('--antes', parte(desde))
    li.style.setProperty('--largo', parte(ahora[i]))
    li.style.setProperty('--mayor', `${Math.min(EN_EL_TRONO, 1 + (desde - cabe + AIRE / 2) / letras)}`)
  })
  // El trono mide lo que la barra de quien lo deja, hasta que alguien lo ocupa.
  const deja = filas.findIndex(f => f.venia === 0)
  lista.style.setProperty('--trono-antes', parte(antes[deja]))
  lista.style.setProperty('--trono-luego', parte(ahora[deja]))
  lista.style.setProperty('--trono-espera', `${espera(deja)}`)
}

/** Da a cada barra su largo: depende de los puntos y de que quepan el nombre y la cifra. */
export function useLargos(filas: Fila[]) {
  const lista = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const { current } = lista
    if (!current) return
    ajustar(current, filas)
    let vigente = true
    document.fonts.ready.then(() => vigente && ajustar(current, filas))
    const vigia = new ResizeObserver(() => ajustar(current, filas))
    vigia.observe(current)
    return () => {
      vigente = false
      vigia.disconnect()
    }
  }, [filas])
  return lista
}
