/*
 * Checks the seating of names in two steps: acomodar picks the letter and shares people among
 * rows, and asientos turns that into positions. A made-up measure, based on the number of
 * characters, keeps the results the same on any machine. Some rooms start from null, and others
 * receive the previous Sala, because who keeps which row depends on it.
 */
import { expect, test } from 'vitest'
import type { ParticipantePublico } from '#shared/sesion'
import { acomodar, asientos, type Sala } from './asientos'

const APODOS = ['Marta', 'Lince Veloz', 'La profe Nuria', 'Hugo', 'Ajedrecista Nocturna', 'Iker']
/**
 * Id and nickname both follow desde + i, so p7 is «Lince Veloz» in any list made from APODOS,
 * wherever it starts.
 */
const personas = (cuantas: number, desde = 0, apodos = APODOS) =>
  Array.from({ length: cuantas }, (_, i) => ({
    id: `p${desde + i}`,
    apodo: apodos[(desde + i) % apodos.length],
  })) as ParticipantePublico[]
const medir = ({ apodo }: ParticipantePublico) => (apodo.startsWith('W') ? 0.96 : 0.5) * apodo.length

const CAJA = { ancho: 92, alto: 18.5 }
const ORILLA = { ancho: 43, alto: 14 }
const sentados = ({ muros }: Sala) => muros.flat(2).map(n => n.persona.id)
const LARGOS = ['W'.repeat(20)]

// People, box, teams, nicknames and the smallest letter accepted. One person gets the 5.6 maximum,
// since even two rows in a height of 18.5 would allow 18.5 / 3.28 = 5.64.
test.each([
  [1, CAJA, 1, APODOS, 5.6],
  [13, CAJA, 1, APODOS, 2.7],
  [40, CAJA, 1, APODOS, 1.5],
  [40, ORILLA, 2, APODOS, 1.1],
  [40, { ...CAJA, alto: 33 }, 1, APODOS, 2],
  [30, { ancho: 13, alto: 28 }, 6, APODOS, 1.8],
  [25, CAJA, 1, LARGOS, 1.1],
])('%i personas: está el nombre de todas, y ninguna fila se sale', (n, caja, equipos, apodos, letra) => {
  const todas = personas(n, 0, apodos)
  const grupos = Array.from({ length: equipos }, (_, e) => todas.filter((_, i) => i % equipos === e))
  const sala = acomodar(null, grupos, caja, medir)
  expect(sentados(sala).toSorted()).toEqual(todas.map(p => p.id).toSorted())
  expect(sala.talla.letra).toBeGreaterThanOrEqual(letra)
  for (const muro of asientos(sala, caja)) {
    // Seats come from left to right and a Map keeps the last value for each key, so what remains
    // is the right edge of each row.
    const finales = new Map(muro.map(a => [a.y, a.x + a.ancho]))
    for (const final of finales.values()) expect(final).toBeCloseTo(caja.ancho)
    expect(Math.max(...muro.map(a => a.y + a.alto))).toBeLessThan(caja.alto + 0.01)
    expect(Math.min(...muro.map(a => a.suya))).toBeGreaterThan(0.4)
  }
})

test('quien llega solo estrecha su fila, y los nombres encogen antes de irse', () => {
  let antes = acomodar(null, [personas(1)], CAJA, medir)
  let vecesTodos = 0
  for (let n = 2; n <= 90; n++) {
    const sala = acomodar(antes, [personas(n)], CAJA, medir)
    const filaDe = (s: Sala) => new Map(s.muros[0]?.flatMap((f, y) => f.map(p => [p.persona.id, y])))
    const [ahora, previas] = [filaDe(sala), filaDe(antes)]
    expect(ahora.has(`p${n - 1}`)).toBe(true)
    if (n <= 60) expect(ahora.size).toBe(n)
    // Counts the arrivals that change the row of someone still visible; people who have just been
    // covered don't count.
    if ([...previas].some(([id, y]) => ahora.has(id) && ahora.get(id) !== y)) vecesTodos++
    antes = sala
  }
  expect(vecesTodos).toBeLessThan(12)
  // Llena, se van los que llevan más tiempo, y los demás se leen
  expect(antes.talla.letra).toBeGreaterThan(1.5)
  expect(sentados(antes)).not.toContain('p0')
  expect(sentados(antes)).toContain('p89')
})

test('quien se va no deja hueco y vuelve a su sitio, y si se va media sala, los demás vuelven a ser grandes', () => {
  const llena = acomodar(null, [personas(40)], CAJA, medir)
  const sinUna = acomodar(llena, [personas(39, 1)], CAJA, medir)
  expect(sinUna.talla).toEqual(llena.talla)
  for (const muro of asientos(sinUna, CAJA))
    expect(Math.max(...muro.filter(a => a.y === muro[0]?.y).map(a => a.x + a.ancho))).toBeCloseTo(CAJA.ancho)
  const sinTres = acomodar(
    llena,
    [personas(40).filter(p => !['p7', 'p20', 'p33'].includes(p.id))],
    CAJA,
    medir,
  )
  expect(acomodar(sinTres, [personas(40)], CAJA, medir).muros).toEqual(llena.muros)
  // From 39 people to 5, far fewer rows are enough, and only then is everyone seated again in a
  // larger letter.
  expect(acomodar(sinUna, [personas(5)], CAJA, medir).talla.letra).toBeGreaterThan(1.5 * llena.talla.letra)
  expect(sentados(acomodar(sinUna, [[]], CAJA, medir))).toEqual([])
})
