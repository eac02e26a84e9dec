/*
 * Checks the waiting room seating for one wall and for several, from the choice of letter to the
 * final position of each name. acomodar receives the previous room, or null, and returns the next
 * one; asientos places that result in the box. The cases cover crowded and tiny boxes, people
 * arriving one at a time, and people who leave and come back. Widths come from a made-up measure
 * passed to largosDe, so they depend only on the characters.
 */
import { expect, test } from 'vitest'
import type { ParticipantePublico } from '#shared/sesion'
import { largosDe } from '../nombres'
import { acomodar, asientos, type Sala } from './asientos'

const APODOS = ['Marta', 'Lince Veloz', 'La profe Nuria', 'Hugo', 'Ajedrecista Nocturna', 'Iker']
const personas = (cuantas: number, desde = 0, apodos = APODOS) =>
  Array.from({ length: cuantas }, (_, i) => ({
    id: `p${desde + i}`,
    apodo: apodos[(desde + i) % apodos.length],
  })) as ParticipantePublico[]
/**
 * The measure also has to work for pieces of a nickname, so it looks at the text it is given:
 * twenty W take 0.96 × 20 = 19.2, and «Marta» takes 2.5.
 */
const medir = (apodo: string) => largosDe(apodo, texto => (texto.startsWith('W') ? 0.96 : 0.5) * texto.length)

const CAJA = { ancho: 92, alto: 18.5 }
const ORILLA = { ancho: 43, alto: 14 }
const ESTRECHA = { ancho: 13.8, alto: 15.4 }
const sentados = ({ muros }: Sala) => muros.flat(2).map(n => n.persona.id)
const LARGOS = ['W'.repeat(20)]
/**
 * Deals people out in turn: 40 among 6 teams makes four of 7 and two of 6. Adding someone at the
 * end never changes the team of those before.
 */
const enEquipos = (todas: ParticipantePublico[], equipos: number) =>
  Array.from({ length: equipos }, (_, e) => todas.filter((_, i) => i % equipos === e))

// The last two columns are the smallest letter accepted for the room and for any single name. They
// differ where a long name may be written smaller than the rest, as in 1.9 and 1.4.
test.each([
  [1, CAJA, 1, APODOS, 5.6, 5.6],
  [13, CAJA, 1, APODOS, 2.8, 2.8],
  [40, CAJA, 1, APODOS, 1.5, 1.5],
  [40, ORILLA, 2, APODOS, 1.1, 1.1],
  [40, { ...CAJA, alto: 33 }, 1, APODOS, 1.9, 1.9],
  [30, { ancho: 13, alto: 28 }, 6, APODOS, 1.9, 1.4],
  [40, ESTRECHA, 6, APODOS, 1.1, 1.1],
  [25, CAJA, 1, LARGOS, 1.1, 1.1],
  [20, ESTRECHA, 6, LARGOS, 1.1, 0.9],
  [40, ESTRECHA, 6, LARGOS, 0.7, 0.7],
  [12, { ancho: 27.3, alto: 14.6 }, 3, LARGOS, 1.1, 1.1],
])(
  '%i personas: está el nombre de todas, y ninguna fila se sale',
  (n, caja, equipos, apodos, letra, menor) => {
    const todas = personas(n, 0, apodos)
    const sala = acomodar(null, enEquipos(todas, equipos), caja, medir)
    expect(sentados(sala).toSorted()).toEqual(todas.map(p => p.id).toSorted())
    expect(sala.letra).toBeGreaterThanOrEqual(letra)
    for (const muro of asientos(sala, caja)) {
      // Seats in a row share y, and the last one written to the Map wins, so this compares the end
      // of each row with the full width.
      const finales = new Map(muro.map(a => [a.y, a.x + a.ancho]))
      for (const final of finales.values()) expect(final).toBeCloseTo(caja.ancho)
      expect(Math.max(...muro.map(a => a.y + a.alto))).toBeLessThan(caja.alto + 0.02)
      expect(Math.min(...muro.map(a => a.letra))).toBeGreaterThanOrEqual(menor)
    }
  },
)

test.each([
  [1, CAJA],
  [2, ORILLA],
  [3, { ancho: 27.3, alto: 15.4 }],
  [6, ESTRECHA],
])('en %i muros, entrar de uno en uno da la misma letra que entrar a la vez', (equipos, caja) => {
  // Starts with empty walls rather than null, so even the first person arrives in a room that
  // already exists.
  let antes = acomodar(null, enEquipos([], equipos), caja, medir)
  for (let n = 1; n <= 40; n++) {
    const grupos = enEquipos(personas(n), equipos)
    antes = acomodar(antes, grupos, caja, medir)
    // The letter must be exactly equal: the order of arrival may change who sits where, but not
    // how large the names are.
    expect(antes.letra).toBe(acomodar(null, grupos, caja, medir).letra)
    expect(sentados(antes)).toHaveLength(n)
  }
})

// With almost no height, or none, acomodar must still return one wall per group, even for the
// empty group. How many people are seated isn't checked here.
test('en la ventana más pequeña nadie se queda sin pantalla', () => {
  for (const alto of [0, 0.5, 3])
    for (const n of [0, 1, 40, 300])
      expect(acomodar(null, [personas(n, 0, LARGOS), []], { ancho: 5, alto }, medir).muros).toHaveLength(2)
})

test('quien llega solo estrecha su fila, y los nombres encogen antes de irse', () => {
  let antes = acomodar(null, [personas(1)], CAJA, medir)
  let vecesTodos = 0
  for (let n = 2; n <= 120; n++) {
    const sala = acomodar(antes, [personas(n)], CAJA, medir)
    const filaDe = (s: Sala) => new Map(s.muros[0]?.flatMap((f, y) => f.map(p => [p.persona.id, y])))
    const [ahora, previas] = [filaDe(sala), filaDe(antes)]
    expect(ahora.has(`p${n - 1}`)).toBe(true)
    if (n <= 60) expect(ahora.size).toBe(n)
    // Only people visible both before and after count. The limit below allows fewer than 20 such
    // reshuffles in 119 arrivals.
    if ([...previas].some(([id, y]) => ahora.has(id) && ahora.get(id) !== y)) vecesTodos++
    antes = sala
  }
  expect(vecesTodos).toBeLessThan(20)
  // Llena, se van los que llevan más tiempo, y los demás se leen
  expect(antes.letra).toBeGreaterThan(1.5)
  expect(sentados(antes)).not.toContain('p0')
  expect(sentados(antes)).toContain('p119')
})

test('quien se va no deja hueco y vuelve a su sitio, y si se va media sala, los demás vuelven a ser grandes', () => {
  const llena = acomodar(null, [personas(40)], CAJA, medir)
  const sinUna = acomodar(llena, [personas(39, 1)], CAJA, medir)
  expect(sinUna.letra).toBe(llena.letra)
  for (const muro of asientos(sinUna, CAJA))
    expect(Math.max(...muro.filter(a => a.y === muro[0]?.y).map(a => a.x + a.ancho))).toBeCloseTo(CAJA.ancho)
  const sinTres = acomodar(
    llena,
    [personas(40).filter(p => !['p7', 'p20', 'p33'].includes(p.id))],
    CAJA,
    medir,
  )
  // Compares whole walls, so the three who come back must recover their row and also their place
  // within it.
  expect(acomodar(sinTres, [personas(40)], CAJA, medir).muros).toEqual(llena.muros)
  expect(acomodar(sinUna, [personas(5)], CAJA, medir).letra).toBeGreaterThan(1.5 * llena.letra)
  expect(sentados(acomodar(sinUna, [[]], CAJA, medir))).toEqual([])
})
