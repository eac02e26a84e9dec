/*
 * Checks, one kind of result at a time, that resultadosAnonimos drops or replaces what identifies
 * people and leaves the rest alone. Each row of the table pairs an input carrying a nickname, an
 * avatar or pending texts with the exact output expected. The fixtures at the top are shared
 * between rows, which spread them and change only what matters to the case.
 */
import { expect, test } from 'vitest'
import type { Resultados } from '#shared/resultados'
import { resultadosAnonimos } from './anonimos'

/**
 * Every photo carries apodo, avatar and mia, so the row also proves that the approved one loses
 * them; only estado decides which photos stay.
 */
const foto = (id: string, estado: 'aprobada' | 'pendiente' | 'rechazada') =>
  ({ id, estado, imagen: '', votos: 2, apodo: 'Noa', avatar: '🦊', mia: true }) as const
const pendientes = [{ id: 'p', texto: 'sin aprobar', apodo: 'Noa' }]
const nota = {
  id: 'n',
  texto: 'x',
  color: 'limon' as const,
  x: 0,
  y: 0,
  votos: 1,
  grupoId: null,
  zonaId: 'z',
}
/**
 * Spread into three rows: two tied at 9 points share Puesto 1, and the one with nothing found gets
 * Puesto 3, one past the two that have a place.
 */
const fila = { id: 'a', nombre: 'Noa', avatar: '🦊', puntos: 9, encontradas: 2 }
const busqueda = { tipo: 'busqueda' as const, pistas: [] }
/**
 * Input and expected output at once: a plain count names nobody and must come back equal.
 */
const conteo: Resultados = { tipo: 'conteo', conteo: { a: 1 }, correctas: ['a'] }

test.each<[Resultados, Resultados]>([
  [
    {
      tipo: 'textos',
      textos: [{ id: 't', texto: 'hierro', apodo: 'Noa', correcta: true }],
      agrupado: [],
      pendientes,
    },
    { tipo: 'textos', textos: [{ id: 't', texto: 'hierro', correcta: true }], agrupado: [] },
  ],
  [
    { tipo: 'palabras', palabras: [], pendientes },
    { tipo: 'palabras', palabras: [] },
  ],
  [
    { tipo: 'notas', notas: [{ ...nota, autor: 'Noa' }], grupos: [], etapa: 'cerrada', pendientes },
    { tipo: 'notas', notas: [{ ...nota, autor: null }], grupos: [], etapa: 'cerrada' },
  ],
  [
    { tipo: 'dibujos', dibujos: [{ id: 'd', numero: 3, imagen: 'data:', votos: 1, apodo: 'Noa' }] },
    { tipo: 'dibujos', dibujos: [{ id: 'd', numero: 3, imagen: 'data:', votos: 1 }] },
  ],
  [
    {
      tipo: 'fotos',
      etapa: 'cerrada',
      fotos: [foto('1', 'pendiente'), foto('2', 'aprobada'), foto('3', 'rechazada')],
    },
    { tipo: 'fotos', etapa: 'cerrada', fotos: [{ id: '2', imagen: '', votos: 2, estado: 'aprobada' }] },
  ],
  [
    {
      ...busqueda,
      marcador: [fila, { ...fila, id: 'b' }, { ...fila, id: 'c', encontradas: 0, puntos: 0 }],
      ultimos: [{ quien: 'Noa', pista: 'x', en: 1 }],
      fotos: [],
    },
    {
      ...busqueda,
      marcador: [
        { ...fila, nombre: 'Puesto 1', avatar: '' },
        { ...fila, id: 'b', nombre: 'Puesto 1', avatar: '' },
        { ...fila, id: 'c', nombre: 'Puesto 3', avatar: '', encontradas: 0, puntos: 0 },
      ],
      ultimos: [],
    },
  ],
  [conteo, conteo],
])('de los resultados de «$tipo» no queda nadie', (resultados, anonimos) => {
  // The strict comparison matters: toEqual would accept a leftover key set to undefined, such as
  // pendientes, while this one demands that the key be gone.
  expect(resultadosAnonimos(resultados, n => `Puesto ${n}`)).toStrictEqual(anonimos)
})
