/*
 * Gives personasALaVista small made-up games and checks whom it names. All cases share eight
 * people, a to h, and each row sets the game, who is looking and the expected ids joined in one
 * string. With no one looking, only those named on every phone should appear.
 */
import { expect, test } from 'vitest'
import type { Duelo, EstadoModo } from './juego'
import { personasALaVista } from './personas'

const IDS = 'abcdefgh'.split('')
const personas = Object.fromEntries(IDS.map(id => [id, { apodo: id, avatar: '🦊', equipoId: null }]))
const duelo = (ronda: number, a: string, b: string | null): Duelo => ({
  id: `${ronda}${a}`,
  ronda,
  a,
  b,
  ganador: null,
  tiempoA: null,
  tiempoB: null,
})
/**
 * Here a meets b and then c, who had passed round one alone: a has two rivals, b and c have only
 * a, and h has none.
 */
const duelos = (campeon: string | null): EstadoModo => ({
  modo: 'duelos',
  cuadro: [duelo(1, 'a', 'b'), duelo(1, 'c', null), duelo(2, 'a', 'c')],
  ronda: 2,
  rondas: 2,
  campeon,
})
/**
 * Votes equal the index, from 0 for a to 7 for h, so a podium of six leaves out a and b.
 */
const dibujos = (etapa: 'votando' | 'podio_dibujo'): EstadoModo => ({
  modo: 'dibuja_vota',
  etapa,
  dibujos: IDS.map((autor, votos) => ({ id: autor, numero: votos + 1, imagen: '', autor, votos })),
  votosEmitidos: 0,
})
const turno: EstadoModo = {
  modo: 'pulsador',
  etapa: 'turno',
  turno: 'b',
  bloqueados: ['a'],
  acertante: null,
  turnoTerminaEn: 0,
}

test.each<[que: string, juego: EstadoModo, yo: string | undefined, nombra: string]>([
  ['en clásico, a nadie', { modo: 'clasico' }, 'a', ''],
  ['a quien tiene el turno', turno, 'a', 'b'],
  ['a quien acertó', { ...turno, turno: null, acertante: 'c' }, 'a', 'c'],
  ['a quien ya se ha ido, no', { ...turno, turno: 'z' }, 'a', ''],
  ['a sus rivales', duelos(null), 'a', 'bc'],
  ['al que le ganó', duelos(null), 'b', 'a'],
  ['al campeón y a sus rivales', duelos('a'), 'c', 'a'],
  ['fuera del cuadro, al campeón', duelos('a'), 'h', 'a'],
  ['en la parte común, al campeón', duelos('a'), undefined, 'a'],
  ['mientras se vota, a nadie', dibujos('votando'), 'a', ''],
  ['a los autores de los mejores dibujos', dibujos('podio_dibujo'), 'a', 'cdefgh'],
])('un móvil nombra %s', (_, juego, yo, nombra) => {
  // Sorted because those named for everyone go in first.
  expect(
    Object.keys(personasALaVista(juego, personas, yo))
      .sort()
      .join(''),
  ).toBe(nombra)
})
