/*
 * Checks that new slides and presentations start with the right defaults, and that neither they
 * nor their copies share anything with their siblings. The cases on copies follow links, clues and
 * traps from the originals to the new ids.
 */
import { expect, test } from 'vitest'
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import { duplicarDiapositivas, nuevaDiapositiva, nuevaPresentacion, nuevoId } from './diapos'

test('un id es su prefijo y ocho letras', () => expect(nuevoId('o')).toMatch(/^o[0-9a-z]{8}$/))

test.each([
  ['eleccion', 'reto', 'fiesta', 20, 1000, undefined],
  ['eleccion', 'charla', 'pro', null, 0, 'columnas'],
  ['sondeo', 'reto', 'pro', null, 0, 'columnas'],
  ['nube', 'reto', 'pro', null, 0, undefined],
] as const)('«%s» en un %s %s', (tipo, presentacion, ambiente, tiempo, puntos, grafico) => {
  const d = nuevaDiapositiva(tipo, presentacion, ambiente)
  expect([d.titulo, d.tiempo, d.puntos, d.grafico]).toEqual(['', tiempo, puntos, grafico])
})

test('una presentación nueva trae su primera diapositiva y no comparte sus ajustes con otra', () => {
  const [una, otra] = [nuevaPresentacion('reto', 'pro'), nuevaPresentacion('reto', 'pro')]
  expect([una.titulo, una.emoji, una.ajustes.ambiente, una.ajustes.sonido]).toEqual([
    'Mi cuestionario',
    '🎯',
    'pro',
    false,
  ])
  expect([una, nuevaPresentacion('charla')].map(p => p.diapositivas[0]?.tipo)).toEqual(['eleccion', 'sondeo'])
  // Copying the default settings only one level deep would leave «equipos» shared, and this 5
  // would show up in the other presentation.
  una.ajustes.equipos.numero = 5
  expect(otra.ajustes.equipos.numero).toBe(2)
})

test('al duplicar, cada enlace sigue a su copia y las pistas tienen código por estrenar', () => {
  const antes = nuevaDiapositiva('sondeo')
  const despues: Diapositiva = { ...nuevaDiapositiva('sondeo'), vinculadaA: antes.id }
  const busqueda = nuevaDiapositiva('busqueda') as DiapositivaDe<'busqueda'>
  const [pista] = busqueda.pistas
  if (!pista) throw new Error('sin pista')
  // A new clue has no code, so it is given one here; otherwise the copy's empty code would prove
  // nothing.
  pista.codigo = 'abcdefghjkmn'
  busqueda.trampas = [pista.id]

  const [a, b, c] = duplicarDiapositivas([antes, despues, busqueda]) as [
    Diapositiva,
    Diapositiva,
    typeof busqueda,
  ]
  expect(b.vinculadaA).toBe(a.id)
  // Three originals and three copies: six different ids mean that none was reused.
  expect(new Set([antes, despues, busqueda, a, b, c].map(d => d.id)).size).toBe(6)
  expect(c.pistas[0]).toMatchObject({ codigo: '', nombre: pista.nombre })
  expect(c.trampas).toEqual([c.pistas[0]?.id])
  expect(c.trampas).not.toEqual(busqueda.trampas)
  // Copied alone, the slide it pointed to is not in the list, so the field itself must be absent.
  expect(duplicarDiapositivas([despues])[0]).not.toHaveProperty('vinculadaA')
})
