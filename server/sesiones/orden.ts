/** Lo que hay que poner en orden no delata el bueno: ni por sus ids, ni por cómo llega, ni en las traducciones. */
import { createHmac, randomBytes } from 'node:crypto'
import { barajarCon, crearAzar } from '#shared/azar'
import type { Diapositiva, DiapositivaDe, Opcion } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'

type Ordenar = DiapositivaDe<'ordenar'>

/** Nunca sale de este proceso. */
const SECRETO = randomBytes(32)
const cifrar = (...claves: unknown[]): Buffer =>
  createHmac('sha256', SECRETO).update(JSON.stringify(claves)).digest()

/** La misma con esos elementos, cada uno junto al id que tenía. */
function conElementos(d: Ordenar, puestos: [antes: string, elemento: Opcion][]): Ordenar {
  const nueva: Ordenar = { ...d, elementos: puestos.map(([, elemento]) => elemento) }
  if (!d.traducciones) return nueva
  const traducciones = Object.entries(d.traducciones).map(([idioma, { opciones = {}, ...textos }]) => {
    const suyas = puestos.filter(([antes]) => Object.hasOwn(opciones, antes))
    return [
      idioma,
      { ...textos, opciones: Object.fromEntries(suyas.map(([antes, { id }]) => [id, opciones[antes]])) },
    ]
  })
  return { ...nueva, traducciones: Object.fromEntries(traducciones) }
}

/**
 * Los ids con que se creó pueden ir en el orden bueno, y llegan a los móviles: la sala pone otros. Mientras no se edite
 * son los mismos, para que las copias salgan iguales; después cambian, porque quien ya jugó sabe en qué orden iban.
 */
export function conOtrosIds(d: Diapositiva, { id: suya, actualizadaEn }: Presentacion): Diapositiva {
  if (d.tipo !== 'ordenar') return d
  const otro = (id: string) => cifrar(suya, actualizadaEn, d.id, id).toString('base64url').slice(0, 8)
  return conElementos(
    d,
    d.elementos.map(e => [e.id, { ...e, id: otro(e.id) }]),
  )
}

/** El orden guardado es la solución. */
export const desordenada = (d: Ordenar): Ordenar =>
  conElementos(
    d,
    barajar(d).map(e => [e.id, e]),
  )

/**
 * Un orden al azar que, casi seguro, no es el bueno. Hay uno por número: de salir otro cada vez, quien los pidiera todos
 * vería cuál no sale nunca.
 */
export function barajar({ elementos }: Ordenar, cual = 0): Opcion[] {
  const azar = crearAzar(cifrar(cual, ...elementos.map(e => e.id)).readUInt32LE())
  let orden = barajarCon(elementos, azar)
  for (let i = 0; i < 5 && elementos.length > 1 && orden.every((e, j) => e === elementos[j]); i++)
    orden = barajarCon(elementos, azar)
  return orden
}
