/*
 * Checks the drawing vote: how votes become points, and how a slide moves from drawing to
 * anonymous voting and then to a podium with names. The long test depends on its order, since
 * votes are accepted only after the drawings are in, and the prize is paid when the mode's own
 * step is taken.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { idDibujo } from '../reglas/resultados/anonimos'
import { dibujaVota, puntosDibujos } from './dibuja-vota'
import { crearPartida, type Jugadas, pregunta } from './partida-de-prueba'

const dibujo: Diapositiva = { id: 'd', titulo: '', tiempo: null, puntos: 0, tipo: 'dibujo', consigna: '' }

test.each([
  [
    [3, 3, 1],
    [1300, 1300, 100],
  ],
  [
    [4, 2, 0],
    [1400, 700, undefined],
  ],
])('%j votos dan %j puntos', (votos, puntos) => {
  const dibujos = votos.map((n, i) => ({ id: `${i}`, numero: i + 1, imagen: '', autor: `p${i}`, votos: n }))
  const premios = new Map(puntosDibujos(dibujos).map(d => [d.autor, d.puntos]))
  // Looked up by author, so the order in which prizes are returned doesn't matter.
  expect(dibujos.map(d => premios.get(d.autor))).toEqual(puntos)
})

test('se dibuja, se vota sin nombres, se premia una vez y al volver se ve el podio', () => {
  const { modo, sala, jugadores, jugar, abrir } = crearPartida(dibujaVota, 'a b c', [dibujo, pregunta('2')])
  const votar = (id: string, dibujoId: string) => modo.acciones?.votarDibujo?.(id, { dibujoId })
  const deA = idDibujo('d', 'a')
  expect(() => votar('a', deA)).toThrow('Ahora no se puede votar.')
  jugar({ a: [{ tipo: 'dibujo', imagen: 'A' }, 1], b: [{ tipo: 'dibujo', imagen: 'B' }, 2] })
  expect(() => votar('a', deA)).toThrow('¡No vale votar tu propio dibujo!')
  expect(() => votar('a', 'x')).toThrow('Ese dibujo no existe.')
  votar('b', deA)
  expect(() => votar('b', deA)).toThrow('Ya has votado en esta.')
  // Someone who sent no drawing can still vote.
  votar('c', deA)
  const anonimos = expect.arrayContaining([{ id: deA, numero: 1, imagen: 'A', autor: null, votos: 2 }])
  expect(modo.estadoPublico()).toMatchObject({ etapa: 'votando', dibujos: anonimos, votosEmitidos: 2 })

  modo.pasoPropio?.()?.dar()
  // With the step used up it can't be taken again, so the prize isn't paid twice.
  expect(modo.pasoPropio?.()).toBeNull()
  // The slide itself is worth 0: all 1200 come from two votes and first place.
  expect(jugadores.get('a')?.puntos).toBe(1200)

  abrir()
  expect(modo.estadoPublico()).toMatchObject({ dibujos: [] })
  sala.fase = 'resultados'
  expect([modo.diapositivaJugada?.(dibujo), modo.juegaDiapositiva?.(dibujo)]).toEqual([true, true])
  modo.alVolverDiapositiva?.(0, dibujo)
  // Going back restores the drawing with its author and its 2 votes, while the count of votes cast
  // starts at 0.
  expect(modo.estadoPublico()).toMatchObject({
    etapa: 'podio_dibujo',
    dibujos: expect.arrayContaining([{ id: deA, numero: 1, imagen: 'A', autor: 'a', votos: 2 }]),
    votosEmitidos: 0,
  })
  expect(modo.pasoPropio?.()).toBeNull()
})

test.each([
  ['una pregunta corriente', pregunta('1'), { a: [true, 1] }],
  ['un dibujo que nadie envía', dibujo, {}],
] as [string, Diapositiva, Jugadas][])('%s no abre votación', (_, d, jugadas) => {
  // Without drawings to vote on, the mode adds no step of its own after the reveal.
  const { modo, jugar } = crearPartida(dibujaVota, 'a', [d])
  jugar(jugadas)
  expect(modo.pasoPropio?.()).toBeNull()
})
