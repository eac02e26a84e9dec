import { useEffect, useRef, useState } from 'react'
import { admiteRespuestas, nombreDiapositiva } from '#shared/diapositivas'
import { respondeUna } from '#shared/juego'
import type { VistaPresentador } from '#shared/vistas'
import { frase } from '@/components/comun/frase'
import { contar } from '@/components/resultados/cifras'
import { cuantasResponden, personasDentro } from './personas'

/** Adornos, mandos, lo que cambia solo y la gente de la sala, que puede ser mucha. */
const CALLADO = '[aria-hidden="true"], button, nav, footer, [role="timer"], [aria-live], [data-sin-voz]'
/** No hace falta preguntar cómo se ven; en una lista que nadie mira, preguntarlo obliga a colocarla entera. */
const BLOQUES = 'div, section, ol, ul, li, p, h3'
/** Los resultados de una sala llena no caben en un aviso: lo demás se lee en la página. */
const MAX_LETRAS = 500
/** Lo que cambia con cada móvil se cuenta cuando para. */
const REPOSO_MS = 2000
/** Si se quedara escrito, se repetiría al cerrar cada diálogo. */
const DICHO_MS = 4000

/** Lo que se ve, en orden; cada bloque es una frase. Lo que pasa de lo que se va a decir ni se mira. */
function leer(nodo: Element): string {
  let todo = ''
  for (const hijo of nodo.childNodes) {
    if (todo.length > 2 * MAX_LETRAS) break
    todo += leerParte(hijo)
  }
  return todo.replace(/\s+/g, ' ').trim()
}
function leerParte(hijo: ChildNode): string {
  if (!(hijo instanceof HTMLElement)) return hijo.nodeType === Node.TEXT_NODE ? (hijo.textContent ?? '') : ''
  if (hijo.matches(CALLADO)) return ''
  const texto = hijo instanceof HTMLImageElement ? hijo.alt : leer(hijo)
  if (!texto) return ''
  const enLinea = !hijo.matches(BLOQUES) && getComputedStyle(hijo).display.startsWith('inline')
  if (enLinea) return texto
  return ` ${hijo.matches('b, strong') ? texto : frase(texto)} `
}

const recortar = (texto: string) =>
  texto.length > MAX_LETRAS ? `${texto.slice(0, texto.lastIndexOf(' ', MAX_LETRAS))}…` : texto

interface Props {
  vista: VistaPresentador
  /** Lo que se lee: un selector. */
  pantalla: string
  /** Ya está todo a la vista: antes, oírlo sería saberlo antes que la sala. */
  quieta: boolean
}

/** Le cuenta cada paso a quien presenta sin ver la pantalla, y cuánta gente ha entrado o respondido. */
export function VozSala({ vista, pantalla, quieta }: Props) {
  const { fase, indice, diapositiva: d, respondidas } = vista
  const { diapositivas } = vista.presentacion
  const [texto, decir] = useState('')
  const titulo = useRef('')
  const paso = `${fase} ${indice}`
  // biome-ignore lint/correctness/useExhaustiveDependencies: cada paso se cuenta una vez
  useEffect(() => {
    const nodo = quieta && [...document.querySelectorAll(pantalla)].at(-1)
    if (!nodo) return
    const encabezado = nodo.querySelector('h1, h2')
    const suyo = encabezado ? frase(leer(encabezado)) : ''
    const todo = leer(nodo)
    const lugar =
      d && fase !== 'marcador' ? `${nombreDiapositiva(diapositivas, indice)} de ${diapositivas.length}. ` : ''
    // El título ya se ha oído con la pregunta
    decir(recortar(suyo && suyo === titulo.current ? todo.replace(suyo, '').trim() : lugar + todo))
    titulo.current = suyo
    const reloj = setTimeout(() => decir(''), DICHO_MS)
    return () => clearTimeout(reloj)
  }, [paso, quieta, pantalla])

  const dentro = personasDentro(vista).length
  const cuenta =
    fase === 'sala' && dentro > 0
      ? `${contar(dentro, 'persona')} en la sala`
      : fase === 'pregunta' && d && admiteRespuestas(d) && !respondeUna(vista.juego, d) && respondidas > 0
        ? `${respondidas} de ${cuantasResponden(vista)} han respondido`
        : ''
  const [contada, contarla] = useState('')
  useEffect(() => {
    const reloj = setTimeout(() => contarla(cuenta), REPOSO_MS)
    return () => clearTimeout(reloj)
  }, [cuenta])
  return (
    <div className="sr-only">
      <p role="status">{texto}</p>
      <p role="status">{contada}</p>
    </div>
  )
}
