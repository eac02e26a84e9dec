/** Los momentos de la pantalla grande: lo que ocurre al cambiar de fase, mientras dura. Sin él, todo está ya en su sitio. */
import { useCallback, useEffect, useRef, useState } from 'react'
import { ahora } from '#shared/ahora'
import {
  acabaLaVotacion,
  DEMAS_OBRAS_MS,
  empiezaAlgo,
  JUGADA_MS,
  jugadaMs,
  LUZ_MS,
  NOMBRE_MS,
  OBRA_MS,
  PODIO_MS,
  SELLO_MS,
  SILENCIO_MS,
  seVuelve,
} from '#shared/compas'
import { tienePuntos } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe } from '@/components/comun/ambiente'
import { ganaAlguien } from '../modos/piezas'

/**
 * El tesoro es el final de una búsqueda: quién ha ganado, delante de su tablero. La jugada es la última del tablero,
 * cuando con ella acaba la partida: va delante del podio. Las obras, lo que la sala ha dibujado o fotografiado: primero
 * se vuelven todas y, si se votan, después suben las mejores.
 */
export type QueMomento =
  | 'empezar'
  | 'resultado'
  | 'marcador'
  | 'jugada'
  | 'podio'
  | 'subida'
  | 'gracias'
  | 'tesoro'
  | 'obras'
  | 'podio-obras'
/** Lo que dura como mucho: salvo en el final, acaba en cuanto nada se mueve. */
const DURA_MS: Record<QueMomento, number> = {
  empezar: 720,
  resultado: 3200,
  marcador: 2600,
  jugada: JUGADA_MS,
  podio: PODIO_MS,
  subida: 700,
  gracias: 1400,
  tesoro: 5000,
  obras: 1700,
  'podio-obras': DEMAS_OBRAS_MS + 1000,
}
/** Con menos movimiento, lo último que se sabe sigue siendo lo último: hasta entonces falta, y luego se funde. */
const CALMA_MS: Partial<Record<QueMomento, number>> = {
  empezar: 300,
  resultado: SELLO_MS,
  marcador: 900,
  jugada: JUGADA_MS,
  podio: PODIO_MS,
  tesoro: 5000,
  obras: 300,
  'podio-obras': DEMAS_OBRAS_MS,
}

/** Lo que se va sabiendo en cada podio. */
const PASOS: Partial<Record<QueMomento, [ms: number, paso: string][]>> = {
  podio: [
    [LUZ_MS[2], 'tercero'],
    [LUZ_MS[1], 'segundo'],
    [SILENCIO_MS, 'calla'],
    [LUZ_MS[0], 'primero'],
    [NOMBRE_MS, 'nombre'],
  ],
  'podio-obras': [
    [OBRA_MS[2], 'tercero'],
    [OBRA_MS[1], 'segundo'],
    [OBRA_MS[0], 'primero'],
  ],
}

/** Duran lo suyo aunque ya nada se mueva: hay algo que leer. */
const ENTEROS: QueMomento[] = ['podio', 'jugada', 'tesoro']

interface Momento {
  que: QueMomento
  desde: number
}

/** En «pro» no se hace esperar: el podio sube entero. */
const finalDe = (vista: VistaPresentador): QueMomento =>
  ambienteDe(vista.presentacion) === 'pro' ? 'subida' : ganaAlguien(vista) ? 'podio' : 'gracias'

function momentoDe(antes: VistaPresentador, vista: VistaPresentador): QueMomento | null {
  const { fase, modo, diapositiva, juego } = vista
  const pro = ambienteDe(vista.presentacion) === 'pro'
  if (modo !== 'en_vivo') return null
  if (fase === 'marcador') return antes.fase === 'resultados' ? 'marcador' : null
  if (fase === 'podio' && jugadaMs(antes, juego)) return 'jugada'
  if (acabaLaVotacion(antes, vista)) return pro ? 'subida' : 'podio-obras'
  const seRevela = fase === 'resultados' && antes.fase === 'pregunta'
  if (seRevela && diapositiva?.tipo === 'busqueda') return 'tesoro'
  if (seRevela && diapositiva && seVuelve(diapositiva)) return 'obras'
  if (seRevela && diapositiva && tienePuntos(diapositiva)) return 'resultado'
  if (fase === 'podio') return finalDe(vista)
  return antes.fase === 'sala' && fase !== 'cerrada' && !pro ? 'empezar' : null
}

/** Avisa cuando acaba lo que ha empezado a moverse; lo que no acaba nunca, como un latido, no cuenta. */
async function alAquietarse(pantalla: Element, avisar: () => void) {
  const conFinal = pantalla
    .getAnimations({ subtree: true })
    .filter(
      a => a instanceof CSSAnimation && a.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY,
    )
  await Promise.allSettled(conFinal.map(a => a.finished))
  avisar()
}

/** Quien llega tarde, o vuelve de un corte, no ve ninguno: no vio cambiar la fase. */
export function useMomento(vista: VistaPresentador, enCalma: boolean) {
  const [previa, setPrevia] = useState(vista)
  const [momento, setMomento] = useState<Momento | null>(null)
  const [antes, setAntes] = useState<VistaPresentador | null>(null)
  const [pasos, setPasos] = useState('')
  if (empiezaAlgo(previa, vista)) {
    const que = momentoDe(previa, vista)
    setMomento(que && (!enCalma || CALMA_MS[que]) ? { que, desde: ahora() } : null)
    setPasos('')
    // Al puntuar, marcador y juego ya son otros: los de antes son los que había con la pregunta abierta.
    if (previa.fase === 'pregunta' || previa.fase === 'sala') setAntes(previa)
    setPrevia(vista)
  } else if ((vista.fase === 'pregunta' || vista.fase === 'sala') && vista !== previa) setPrevia(vista)

  const trasJugada = momento?.que === 'jugada' ? finalDe(vista) : null
  useEffect(() => {
    if (!momento) return
    const { que } = momento
    let vigente = true
    const acabar = () => {
      if (vigente) setMomento(trasJugada && { que: trasJugada, desde: ahora() })
    }
    const relojes = [setTimeout(acabar, (enCalma && CALMA_MS[que]) || DURA_MS[que])]
    for (const [ms, paso] of PASOS[que] ?? [])
      relojes.push(setTimeout(() => setPasos(dados => `${dados} ${paso}`), ms))
    const pantalla = document.querySelector('.proyeccion')
    if (pantalla && !enCalma && !ENTEROS.includes(que)) alAquietarse(pantalla, acabar)
    return () => {
      vigente = false
      relojes.forEach(clearTimeout)
    }
  }, [momento, enCalma, trasJugada])

  const actual = useRef(momento)
  useEffect(() => {
    actual.current = momento
  }, [momento])
  return {
    que: momento?.que ?? null,
    pasos,
    antes,
    /** Quien pide el paso siguiente acaba antes lo que se mueve, salvo el final. Dice si lo ha gastado en eso. */
    gastar: useCallback(() => {
      const m = actual.current
      if (!m) return false
      if (m.que === 'jugada') return true
      if (m.que === 'podio') return ahora() - m.desde < NOMBRE_MS
      setMomento(null)
      return !enCalma || m.que === 'tesoro'
    }, [enCalma]),
  }
}
