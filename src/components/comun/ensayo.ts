/** Lo que la página del ensayo y sus dos marcos, la pantalla grande y el móvil, se dicen. */
import { esRegistro } from '#shared/textos'

const TIPO = 'velmot:ensayo'
/** Poner o quitar las respuestas de prueba (sin valor, preguntar si las hay), o salir del ensayo. */
type Accion = 'prueba' | 'salir'

export const decirEnsayo = (a: Window, accion: Accion, valor?: boolean) =>
  a.postMessage({ type: TIPO, accion, valor }, location.origin)

/** Solo cuenta lo que viene de esas ventanas, con una página nuestra dentro. */
export function oirEnsayo(
  ventanas: () => (Window | null | undefined)[],
  alLlegar: (accion: Accion, valor: boolean | undefined, de: Window) => void,
) {
  const oir = ({ origin, source, data }: MessageEvent) => {
    const de = ventanas().find(v => v && v === source)
    if (de && origin === location.origin && esRegistro(data) && data.type === TIPO)
      alLlegar(data.accion as Accion, data.valor as boolean | undefined, de)
  }
  addEventListener('message', oir)
  return () => removeEventListener('message', oir)
}

/** Con Escape, salvo que cierre antes otra cosa. Devuelve cómo dejar de oírlo. */
export function alEscapar(salir: () => void) {
  const oir = (e: KeyboardEvent) => {
    const cierraOtra =
      e.defaultPrevented || document.fullscreenElement || document.querySelector('dialog[open]')
    if (e.key === 'Escape' && !cierraOtra) salir()
  }
  addEventListener('keydown', oir)
  return () => removeEventListener('keydown', oir)
}

/** En el marco del ensayo, el móvil no coge el teclado por su cuenta: es de la pantalla grande. */
export const enMarco = () => parent !== window

/** En los marcos, el teclado es suyo: avisan a la página del ensayo. En una página suelta no hace nada. */
export const escaparDelMarco = () => (enMarco() ? alEscapar(() => decirEnsayo(parent, 'salir')) : () => {})
