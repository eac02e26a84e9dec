/**
 * Junta lo que dos páginas han cambiado a la vez en una presentación. Lo que solo ha cambiado una se toma sin preguntar,
 * y una diapositiva borrada en una y cambiada en la otra se queda. Lo que han cambiado las dos lo decide una persona.
 */
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion, Presentacion } from '#shared/presentaciones'
import { sinEnlacesRotos } from '../lista'
import { conTodosLosAjustes, igual } from './cambios'

type Sueltos = Pick<Presentacion, 'titulo' | 'tipo' | 'emoji'> & AjustesPresentacion
/** Lo que se cambia por separado: un ajuste, por su nombre, o una diapositiva, por su id tras una almohadilla. */
export type Parte = keyof Sueltos | `#${string}`

export interface Union {
  /** Lo de las dos; de lo que está en duda, lo de aquí. */
  junta: Presentacion
  /** Lo mismo, con lo de la otra en lo que está en duda: se puede guardar sin perder nada suyo. */
  segura: Presentacion
  /** Lo que tiene el servidor. Lo que nadie más ha tocado, como está escrito aquí. */
  guardada: Presentacion
  enDuda: Parte[]
}

/**
 * `conocidas` es lo que el servidor podía tener si nadie más hubiera guardado: lo último que confirmó, y lo que se mandó
 * sin saber si llegó. Lo que ya estaba en duda lo sigue estando mientras no sea igual en las dos.
 */
export function juntar(
  conocidas: Presentacion[],
  mia: Presentacion,
  otra: Presentacion,
  yaEnDuda: Parte[] = [],
): Union {
  const antes = conocidas.map(partes)
  const [aqui, alli] = [partes(mia), partes(otra)]
  const [junta, segura, guardada] = [new Map(aqui), new Map(aqui), new Map(alli)]
  const enDuda: Parte[] = []
  let sigueIgual = true
  const tomar = (parte: Parte, suyo: unknown) => {
    junta.set(parte, suyo)
    segura.set(parte, suyo)
    sigueIgual = false
  }
  for (const parte of new Set([...aqui.keys(), ...alli.keys()])) {
    const [mio, suyo] = [aqui.get(parte), alli.get(parte)]
    const decidida = !yaEnDuda.includes(parte)
    const intacta = decidida && antes.find(p => igual(p.get(parte), suyo))
    if (intacta) guardada.set(parte, intacta.get(parte))
    else if (igual(mio, suyo)) guardada.set(parte, mio)
    else if (mio === undefined || (decidida && antes.every(p => igual(p.get(parte), mio)))) tomar(parte, suyo)
    else if (suyo !== undefined) {
      segura.set(parte, suyo)
      enDuda.push(parte)
    }
  }
  const orden = ordenar(idsDe(conocidas[0] ?? otra), idsDe(mia), idsDe(otra))
  sigueIgual &&= orden.filter(id => junta.has(`#${id}`)).every((id, i) => id === mia.diapositivas[i]?.id)
  // Lo que ha cambiado el otro también es un cambio desde que se abrió la sala.
  const { actualizadaEn } = mia.actualizadaEn > otra.actualizadaEn ? mia : otra
  return {
    junta: sigueIgual ? mia : conPartes({ ...mia, actualizadaEn }, junta, orden),
    segura: conPartes(mia, segura, orden),
    guardada: conPartes(otra, guardada, idsDe(otra)),
    enDuda,
  }
}

const idsDe = (p: Presentacion) => p.diapositivas.map(d => d.id)

/** La parte de una presentación; una diapositiva que no está, nada. */
export const parteDe = (p: Presentacion, parte: Parte): unknown => partes(p).get(parte)

const partes = ({ titulo, tipo, emoji, ajustes, diapositivas }: Presentacion) =>
  new Map<string, unknown>([
    ...Object.entries({ ...conTodosLosAjustes(ajustes), titulo, tipo, emoji }),
    ...diapositivas.map(d => [`#${d.id}`, d] as const),
  ]) as Map<Parte, unknown>

function conPartes(p: Presentacion, de: Map<Parte, unknown>, orden: string[]): Presentacion {
  const puestos = [...de].filter(([parte, x]) => !parte.startsWith('#') && x !== null)
  const { titulo, tipo, emoji, ...ajustes } = Object.fromEntries(puestos) as unknown as Sueltos
  const diapositivas = orden.flatMap(id => (de.get(`#${id}`) as Diapositiva) ?? [])
  return { ...p, titulo, tipo, emoji, ajustes, diapositivas: sinEnlacesRotos(diapositivas) }
}

/** El orden de la otra, con lo que aquí se ha movido o añadido detrás de lo que aquí tiene delante. */
function ordenar(antes: string[], aqui: string[], alli: string[]): string[] {
  const quietas = sinMover(antes, aqui)
  const orden = alli.filter(id => quietas.has(id) || !aqui.includes(id))
  aqui.forEach((id, i) => {
    if (!orden.includes(id)) orden.splice(i ? orden.indexOf(aqui[i - 1] as string) + 1 : 0, 0, id)
  })
  return orden
}

/** Las más que siguen en el orden de antes: quien mueve una diapositiva no ha movido las demás. */
function sinMover(antes: string[], ahora: string[]): Set<string> {
  const sitio = new Map(antes.map((id, i) => [id, i]))
  const cadenas: number[][] = []
  for (const id of ahora) {
    const n = sitio.get(id)
    if (n === undefined) continue
    cadenas.push([...masLarga(cadenas.filter(c => (c.at(-1) as number) < n)), n])
  }
  return new Set(masLarga(cadenas).map(i => antes[i] as string))
}
const masLarga = (cadenas: number[][]) => cadenas.reduce((a, b) => (b.length > a.length ? b : a), [])
