/*
 * Exercises the undo history of the editor with fixed timestamps, so that pauses between changes
 * are decided by the test and not by the clock. `cambiar` records a change of a few fields and
 * marks `elegida` with its time, which lets a test tell which state it has come back to.
 */
import { expect, test } from 'vitest'
import type { Presentacion } from '#shared/presentaciones'
import { nuevaPresentacion } from '@/components/comun/diapos'
import { anotar, deshacer, empezar, enTodas, type Historia, rehacer } from './historia'

const base = { ...nuevaPresentacion('reto', 'fiesta'), id: 'p', titulo: '' } as Presentacion
const vacia = () => empezar({ presentacion: base, elegida: null, hoja: 'diapositiva' })
const cambiar = (h: Historia, cambio: Partial<Presentacion>, cuando: number) =>
  anotar(
    h,
    { ...h.ahora, presentacion: { ...h.ahora.presentacion, ...cambio }, elegida: `en ${cuando}` },
    cuando,
  )
const titulo = (h: Historia) => h.ahora.presentacion.titulo

test('una palabra seguida es un paso; tras una pausa o en otro sitio empieza otro', () => {
  let h = vacia()
  for (const [i, letra] of [...'Sol'].entries()) h = cambiar(h, { titulo: titulo(h) + letra }, i * 300)
  // The three letters at 0, 300 and 600 ms join into one step; the emoji is another value, so it
  // starts its own even 100 ms later.
  h = cambiar(h, { emoji: '🌞' }, 700)
  h = cambiar(h, { titulo: 'Sol y' }, 800)
  h = cambiar(h, { titulo: 'Sol y luna' }, 5000)
  h = cambiar(h, { titulo: 'Sol y luna', actualizadaEn: 'luego' }, 5100)
  // Four steps exist, as a change of `actualizadaEn` alone adds none; the fifth undo finds nothing
  // and leaves the state as it was.
  const vistos = Array.from({ length: 5 }, () => {
    h = deshacer(h)
    return [titulo(h), h.ahora.presentacion.emoji]
  })
  expect(vistos).toEqual([
    ['Sol y', '🌞'],
    ['Sol', '🌞'],
    ['Sol', base.emoji],
    ['', base.emoji],
    ['', base.emoji],
  ])
})

test('rehacer vuelve a donde se había cambiado, hasta que se cambia otra cosa', () => {
  let h = cambiar(cambiar(vacia(), { titulo: 'a' }, 0), { titulo: 'ab' }, 2000)
  // Choosing something without `anotar` adds no step, so undo and redo return to the recorded
  // `elegida`, not to this one.
  h = { ...h, ahora: { ...h.ahora, elegida: 'otra' } }
  h = deshacer(h)
  expect(h.ahora).toMatchObject({ presentacion: { titulo: 'a' }, elegida: 'en 0' })
  h = rehacer(h)
  expect(h.ahora).toMatchObject({ presentacion: { titulo: 'ab' }, elegida: 'en 2000' })
  // A new change empties `deshechos`, so this redo does nothing and 'c' stays.
  h = rehacer(cambiar(deshacer(h), { titulo: 'c' }, 9000))
  expect(titulo(h)).toBe('c')
})

test('lo que pone el servidor no se va al deshacer, y lo más antiguo se olvida', () => {
  let h = vacia()
  for (let i = 1; i <= 120; i++) h = cambiar(h, { titulo: `${i}` }, i * 2000)
  h = enTodas(h, p => ({ ...p, emoji: '🔑' }))
  // Only the last 100 of the 120 steps are kept, so undoing stops at the title before step 21:
  // '20'.
  for (let i = 1; i <= 120; i++) h = deshacer(h)
  expect(h.ahora.presentacion).toMatchObject({ titulo: '20', emoji: '🔑' })
})
