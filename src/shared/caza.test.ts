/*
 * Checks what a phone may learn of a hunt before solving it, and how its scoreboard hands out
 * places. The first test plants one marker word in private fields and searches the serialised
 * result for it; the second builds scoreboards from compact text rows.
 */
import { expect, test } from 'vitest'
import { busquedaPublica, puestosBusqueda } from './caza'
import type { DiapositivaBusqueda } from './diapositivas'
import type { FilaBusqueda } from './resultados'

test('un móvil no recibe de una búsqueda nada que la resuelva', () => {
  const pregunta = { enunciado: 'SECRETO', opciones: [{ id: 'a', texto: 'SECRETO' }], correcta: 'a' }
  const pista = { nombre: 'Fuente', texto: 'SECRETO', puntos: 100, codigo: 'SECRETO', ubicacion: null }
  const d: DiapositivaBusqueda = {
    id: 'd',
    titulo: 'El patio',
    notas: 'SECRETO',
    tiempo: null,
    puntos: 0,
    tipo: 'busqueda',
    pistas: [
      { ...pista, id: 'a', pregunta },
      { ...pista, id: 'b', pregunta: null, caza: 'foto', retoFoto: 'Una fuente' },
    ],
    enOrden: true,
    brujula: false,
    trampas: ['b'],
  }
  const publica = busquedaPublica(d)
  expect(JSON.stringify(publica)).not.toMatch(/SECRETO|trampas|codigo|correcta/)
  const visto = { nombre: 'Fuente', puntos: 100, ubicacion: null }
  // Strict equality also rejects keys holding undefined, so the first clue must lack caza and
  // retoFoto altogether.
  expect(publica.pistas).toStrictEqual([
    { ...visto, id: 'a', conPregunta: true },
    { ...visto, id: 'b', conPregunta: false, caza: 'foto', retoFoto: 'Una fuente' },
  ])
})

test.each([
  ['nadie ha encontrado nada', '0/0 0/0', '- -'],
  ['a igual de todo, el mismo puesto', '300/1 600/2 600/2 0/0', '1 1 3 -'],
  ['a igual de puntos, más pistas', '600/1 600/2', '1 2'],
  ['solo una trampa', '0/0 0/1', '1 -'],
])('en una búsqueda, %s', (_, filas, esperado) => {
  // Each pair is points/clues found. Places come back in ranked order: 300/1 600/2 600/2 0/0 gives
  // 1 1 3 -, the tie sharing first and using up second.
  const marcador = filas.split(' ').map(f => {
    const [puntos, encontradas] = f.split('/').map(Number)
    return { puntos, encontradas } as FilaBusqueda
  })
  expect(
    puestosBusqueda(marcador)
      .map(([, puesto]) => puesto ?? '-')
      .join(' '),
  ).toBe(esperado)
})
