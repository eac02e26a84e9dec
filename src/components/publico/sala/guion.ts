/** El guion de la sala de ejemplo: qué se ve en cada paso de cada escena. Nadie responde de verdad. */
import type { Palabra } from '#shared/resultados'
import type { Ambiente } from '#shared/temas'
import { suma } from '@/components/resultados/cifras'
import type { TextosCliente } from '../textos/tipo'

export const PIN_DEMO = '482913'
export const PASO_MS = 650
export const SEGUNDOS_RETO = 20
export const PUNTOS_RETO = 870
/** La segunda opción, en los dos ambientes. */
export const CORRECTA = 1

export const ESCENAS = ['nube', 'reto', 'votacion', 'muro'] as const
export type IdEscena = (typeof ESCENAS)[number]
const RONDAS: Record<IdEscena, number> = { nube: 4, reto: 4, votacion: 4, muro: 3 }

/** Los votos que ya había y la opción que elige quien responde en cada ronda. */
const VOTOS = {
  reto: { previos: [1, 6, 1, 0], rondas: [1, 1, 2, 1] },
  votacion: { previos: [5, 3, 2], rondas: [0, 2, 0, 1] },
}

/** En cada ronda responde una persona: lee, empieza, acaba y envía. Al final, todo se queda un rato a la vista. */
export const FASES = { lee: 0, empieza: 1, acaba: 2, envia: 3, final: 4 } as const
const PASOS_RONDA = 4
const PASOS_FINALES = 3

export const ultimoPaso = (id: IdEscena) => PASOS_RONDA * RONDAS[id] + PASOS_FINALES - 1

export interface Posicion {
  escena: IdEscena
  paso: number
}
/** El paso siguiente; tras el último, la escena que viene. */
export function avanzar({ escena, paso }: Posicion): Posicion {
  if (paso < ultimoPaso(escena)) return { escena, paso: paso + 1 }
  return { escena: ESCENAS[(ESCENAS.indexOf(escena) + 1) % ESCENAS.length] as IdEscena, paso: 0 }
}

/** Lo que enseñan la pantalla y el móvil. */
export function verSala({ escena: id, paso }: Posicion, ambiente: Ambiente, t: TextosCliente['sala']) {
  const rondas = RONDAS[id]
  const ronda = Math.min(Math.floor(paso / PASOS_RONDA), rondas - 1)
  const fase = paso < PASOS_RONDA * rondas ? paso % PASOS_RONDA : FASES.final
  const llegadas = fase === FASES.final ? rondas : ronda + (fase === FASES.envia ? 1 : 0)
  const respuestas = id === 'reto' || id === 'votacion' ? votadas(id) : escritas(id)

  function votadas(id: 'reto' | 'votacion') {
    const votos = VOTOS[id].rondas
    const cuenta = VOTOS[id].previos.map(
      (previos, i) => previos + votos.slice(0, llegadas).filter(v => v === i).length,
    )
    return { opciones: t[id][ambiente].opciones, cuenta, elegida: votos[ronda] as number }
  }
  function escritas(id: 'nube' | 'muro') {
    const previas = id === 'nube' ? t.nube[ambiente].base : t.muro[ambiente].previas
    const nuevas = t[id][ambiente].rondas
    return {
      textos: [...previas, ...nuevas.slice(0, llegadas)],
      previas: previas.length,
      escrita: nuevas[ronda] as string,
    }
  }

  const respondido = 'cuenta' in respuestas ? suma(respuestas.cuenta) : respuestas.textos.length
  return {
    id,
    ronda,
    fase,
    pregunta: t[id][ambiente].pregunta,
    respuestas,
    respondido,
    total: respondido - llegadas + rondas,
    segundos: Math.max(1, SEGUNDOS_RETO - 1 - (PASOS_RONDA * ronda + fase)),
    /** Ya se sabe cuál era la buena. */
    revelada: id === 'reto' && fase === FASES.final,
  }
}
type VistaSala = ReturnType<typeof verSala>
/** Con lo que se dibujan la pantalla y el móvil. */
export interface PropsPantalla {
  vista: VistaSala
  pro: boolean
  quieta: boolean
  t: TextosCliente['sala']
  locale: string
}
type Respuestas = VistaSala['respuestas']
export type Votadas = Extract<Respuestas, { cuenta: number[] }>
export type Escritas = Extract<Respuestas, { textos: string[] }>

/** De más a menos repetidas; las que empatan, por orden de llegada. */
export function contarPalabras(textos: string[]): Palabra[] {
  const veces = new Map<string, number>()
  for (const texto of textos) veces.set(texto, (veces.get(texto) ?? 0) + 1)
  return [...veces].map(([texto, n]) => ({ texto, veces: n })).sort((a, b) => b.veces - a.veces)
}

/** Lo tecleado hasta ahora: nada, la primera mitad o todo. */
export function tecleado(escrita: string, fase: number): string {
  if (fase === FASES.lee) return ''
  const letras = [...escrita]
  return letras.slice(0, fase === FASES.empieza ? Math.ceil(letras.length / 2) : undefined).join('')
}
