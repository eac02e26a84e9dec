/*
 * Checks that the report on an anonymous slide does not depend on who gave which answer. For each
 * slide type the same four answers are stored in the same order while the people behind them are
 * shuffled, and the results must come out identical. An order taken from the participants would
 * show up as a difference.
 */
import { expect, test } from 'vitest'
import type { TipoDiapositiva, TiposCon } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import { abrirBaseDatos } from '../db/base-datos'
import { contestada, persona, presentacion, sesion } from '../db/datos-de-prueba'
import { normalizarDiapositiva } from '../validacion/diapositivas'
import { informeSesion } from './sesion'

const lista = ['a', 'b'].map(id => ({ id, texto: id, nombre: id }))
const [x, y] = [0.5, 0.5]
/** Lo que responde cada una de cuatro personas. */
const RESPUESTAS: {
  /**
   * Each slide type left by the Exclude needs an entry here, so adding one without sample answers
   * fails to compile.
   */
  [T in Exclude<TipoDiapositiva, TiposCon<{ aporta: 'nada' }>>]: (i: number) => Omit<Respuesta, 'tipo'>
} = {
  eleccion: i => ({ opciones: [i % 2 ? 'a' : 'b'] }),
  verdadero_falso: i => ({ valor: i === 2 }),
  escribe: i => ({ texto: `Palabra ${i}` }),
  ordenar: i => ({ orden: i % 2 ? ['a', 'b'] : ['b', 'a'] }),
  deslizador: i => ({ valor: i }),
  pin: i => ({ pines: [{ x: i / 4, y }] }),
  sondeo: i => ({ opciones: [i % 2 ? 'a' : 'b'] }),
  nube: i => ({ palabras: [`palabra ${i}`] }),
  abierta: i => ({ texto: `Palabra ${i}` }),
  escala: i => ({ valores: { a: i + 1, b: 1 } }),
  ranking: i => ({ orden: i % 2 ? ['a', 'b'] : ['b', 'a'] }),
  reparte100: i => ({ reparto: { a: i, b: 100 - i } }),
  cuadrante: i => ({ posiciones: { a: { x: i, y: 1 } } }),
  // Votes run 0, 1, 0, 1, so the notes tie in pairs; x and y are the same for all four, which
  // leaves the text to settle the order.
  pizarra: i => ({ notas: [{ id: `${i}`, texto: `Nota ${i}`, color: 'limon', x, y, votos: i % 2 }] }),
  dibujo: i => ({ imagen: `data:${i}` }),
  foto: i => ({
    imagen: '',
    fotos: [{ id: `${i}`, numero: i + 1, imagen: '', estado: 'aprobada', votos: i % 2, puntos: 0 }],
  }),
  busqueda: i => ({ encontradas: [i % 2 ? 'a' : 'b'], puntos: 0 }),
}
const tipos = Object.keys(RESPUESTAS) as (keyof typeof RESPUESTAS)[]

/** Las respuestas llegan siempre en el mismo orden; `de` dice quién da cada una. */
async function resultados(tipo: (typeof tipos)[number], de: number[]) {
  const d = normalizarDiapositiva(
    { tipo, anonima: true, opciones: lista, elementos: lista, afirmaciones: lista, pistas: lista },
    0,
  )
  const db = abrirBaseDatos(':memory:')
  db.crearSesion(sesion('s', { presentacion: presentacion('p', { diapositivas: [d] }) }))
  for (const i of de.keys()) db.guardarParticipante('s', persona(`p${i}`))
  // With `de` = [3, 2, 1, 0], answer 0 belongs to p3 and answer 3 to p0, although people still
  // entered as p0 to p3.
  for (const [i, quien] of de.entries()) {
    const respuesta = { tipo, ...RESPUESTAS[tipo](i) } as Respuesta
    db.guardarRespuesta('s', 0, contestada(`p${quien}`, d.id, respuesta))
  }
  const r = (await informeSesion(db, 's'))?.diapositivas[0]?.resultados
  // El marcador de una búsqueda es de quienes buscan.
  return JSON.parse(JSON.stringify(r, (clave, v) => (clave === 'id' || clave === 'marcador' ? undefined : v)))
}

test.each(tipos)('en «%s», sin nombres, el informe no cambia según quién respondió qué', async tipo => {
  const unos = await resultados(tipo, [0, 1, 2, 3])
  // Without this, a type that yielded no results would pass, since nothing equals nothing.
  expect(unos).not.toEqual({ tipo: 'ninguno' })
  for (const otros of [
    [3, 2, 1, 0],
    [2, 0, 3, 1],
  ])
    expect(await resultados(tipo, otros)).toEqual(unos)
})
