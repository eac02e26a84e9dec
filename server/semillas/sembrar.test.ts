/*
 * Checks how the house presentations reach an in-memory database: the first start, later starts,
 * what belongs to a person and a failure halfway. The tests seed under a fake date and then move
 * the clock, so a later write can be told from the first by its `actualizadaEn`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Presentacion } from '#shared/presentaciones'
import { abrirBaseDatos } from '../db/base-datos'
import { cuenta } from '../db/datos-de-prueba'
import { normalizarPresentacion } from '../validacion/presentaciones'
import { sembrar, semillas } from './sembrar'

const [AYER, HOY] = ['2026-01-01T08:00:00.000Z', '2026-01-02T08:00:00.000Z']
afterEach(() => vi.useRealTimers())

/**
 * Seeds at AYER and returns with the clock at HOY. Faking `Date` alone leaves the timers real.
 */
function sembrada() {
  const db = abrirBaseDatos(':memory:')
  vi.useFakeTimers({ now: new Date(AYER), toFake: ['Date'] })
  sembrar(db)
  vi.setSystemTime(HOY)
  return { db, leer: (id: string) => db.obtenerPresentacion(id) as Presentacion }
}

/** Sin lo que cambia en cualquier copia. */
const contenido = ({ id: _, creadaEn, actualizadaEn, plantilla, demo, ...p }: Presentacion) => ({
  ...p,
  diapositivas: p.diapositivas.map(d =>
    d.tipo === 'busqueda' ? { ...d, pistas: d.pistas.map(pista => ({ ...pista, codigo: '' })) } : d,
  ),
})

test.each(semillas(AYER))('guardar una copia de «$titulo» no la cambia', p => {
  // The clone keeps `p` as the reference even if normalising changes its argument.
  expect(contenido(normalizarPresentacion(structuredClone(p)))).toEqual(contenido(p))
})

test('el primer arranque las pone todas, sin dueño y con la demo delante', () => {
  const { db, leer } = sembrada()
  const ids = semillas(HOY).map(p => p.id)
  expect(ids).toHaveLength(16)
  expect([...db.listarPresentaciones(false), ...db.listarPresentaciones(true)].map(p => p.id)).toEqual(ids)
  expect(db.idDemo()).toBe('demo-vupa')
  for (const id of ids) {
    expect(db.propietarioDe(id)).toBeNull()
    expect(leer(id)).toMatchObject({ creadaEn: AYER, actualizadaEn: AYER })
  }
})

test('los demás arranques solo rehacen lo que ha cambiado, con los mismos códigos de pista', () => {
  const { db, leer } = sembrada()
  const tesoro = leer('plantilla-busqueda-tesoro')
  const guardar = vi.spyOn(db, 'guardarPresentacion')
  sembrar(db)
  expect(guardar).not.toHaveBeenCalled()

  db.guardarPresentacion({ ...tesoro, titulo: 'Otro título' })
  sembrar(db)
  // The title comes back, the clue codes stay because `ponerCodigos` receives the saved slides,
  // and just the update date moves.
  expect(leer(tesoro.id)).toEqual({ ...tesoro, actualizadaEn: HOY })
})

test('no toca lo que es de una persona', () => {
  const { db, leer } = sembrada()
  const demo = leer('demo-vupa')
  const retro = leer('plantilla-retro')
  const viaje = leer('plantilla-viaje')
  // Three ways to stop being the house's: a demo without its mark, a template flagged
  // `plantillaPropia`, and one that has an owner.
  const { demo: _, ...sinMarca } = { ...demo, titulo: 'Mía' }
  db.guardarPresentacion(sinMarca)
  db.guardarPresentacion({ ...retro, titulo: 'Mía', plantillaPropia: true })
  db.borrarPresentacion(viaje.id)
  db.crearUsuario(cuenta('ana'))
  db.guardarPresentacion({ ...viaje, titulo: 'Mía' }, 'ana')

  sembrar(db)
  expect([demo, retro, viaje].map(p => leer(p.id).titulo)).toEqual(['Mía', 'Mía', 'Mía'])
})

test('si falla a medias no queda nada', () => {
  const db = abrirBaseDatos(':memory:')
  // Viaje is eighth in `SEMILLAS`, so seven inserts have gone through when the trigger aborts. The
  // demo is the first of them, and its absence afterwards proves that the whole transaction was
  // undone.
  db.db.exec(`CREATE TRIGGER lleno BEFORE INSERT ON presentaciones WHEN new.id = 'plantilla-viaje'
    BEGIN SELECT raise(ABORT, 'disco lleno'); END`)
  expect(() => sembrar(db)).toThrow('disco lleno')
  expect(db.idDemo()).toBeNull()
})
