/*
 * Drives a real session manager over an in-memory database and checks how rooms are opened, found
 * by PIN, closed, and given up when memory runs short. Most tests build their own database and
 * manager, open rooms, move a fake clock forward, and then compare what the room holds with what
 * the database kept. Where memory matters, the test either passes a small budget or replaces the
 * method that says whether something fits, so that it decides when room must be made. The clock
 * has to be faked before a manager is built, because its constructor starts an hourly sweep.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { planDe } from '#shared/cuentas'
import type { Diapositiva } from '#shared/diapositivas'
import { AJUSTES_POR_DEFECTO, type Presentacion } from '#shared/presentaciones'
import { TEMAS_GALERIA } from '#shared/temas'
import { Memoria } from '../aforo/memoria'
import { abrirBaseDatos } from '../db/base-datos'
import { informePersonalDesdeDb } from '../informes/personal'
import { cerrar } from './cierre'
import { empezar, terminar } from './flujo'
import { type CuentaSala, GestorSesiones } from './gestor'
import { desconectarSocket, unirse } from './personas'
import { quiz, rechazo, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

/**
 * Shared by the whole file and not reset between tests, so assertions on it should look at the
 * latest call and not at totals.
 */
const emisor = { notificar: vi.fn(), reaccion: vi.fn(), fuera: vi.fn() }
const gratis: CuentaSala = { propietario: 'ana', limites: planDe('gratis').limites }

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Each call gives a fresh database holding one presentation with id `p`. `cambios` is spread last
 * and replaces whole fields, so passing `ajustes` drops the defaults unless the caller spreads
 * them in again. `datos` can likewise override `presentacionId`.
 */
function abrir(cambios: Partial<Presentacion> = {}) {
  const db = abrirBaseDatos(':memory:')
  db.guardarPresentacion({
    id: 'p',
    titulo: 'Repaso',
    tipo: 'reto',
    emoji: '🎲',
    diapositivas: [quiz('1', { titulo: '¿Sí?' })],
    ajustes: structuredClone(AJUSTES_POR_DEFECTO),
    creadaEn: '',
    actualizadaEn: '',
    ...cambios,
  })
  const gestor = new GestorSesiones(db, emisor, () => 'http://sala.local:8000')
  const crear = (datos: object = {}, cuenta?: CuentaSala) =>
    gestor.crear({ presentacionId: 'p', ...datos }, cuenta)
  return { db, gestor, crear }
}
/**
 * A slider whose minimum equals its maximum leaves nothing to choose. It sits second in the table
 * below, which is why the expected message names slide 2.
 */
const sinMargen: Diapositiva = {
  id: 'd',
  titulo: '¿Cuántas?',
  tiempo: null,
  puntos: 0,
  tipo: 'deslizador',
  min: 1,
  max: 1,
  paso: 1,
  correcto: null,
  tolerancia: 0,
}
const enPro = { ajustes: { ...AJUSTES_POR_DEFECTO, ambiente: 'pro' } } as const

// Columns: what is asked for, changes to the stored presentation, the account, and the expected
// `code: message` text. The two `pulsador` rows share a plan and differ in the presentation's
// settings, so they pin down which reason is given in each case.
test.each<[object, Partial<Presentacion>, CuentaSala | undefined, string]>([
  [{ presentacionId: 7 }, {}, undefined, 'no_encontrada: No encontramos esa presentación.'],
  [{}, { diapositivas: [] }, undefined, 'no_encontrada: La presentación no tiene diapositivas.'],
  [
    {},
    { diapositivas: [quiz('1'), sinMargen] },
    undefined,
    'datos_invalidos: Antes de presentar, arregla esto. Diapositiva 2: ',
  ],
  [
    { juego: 'constructor', modo: 'a_tu_ritmo' },
    {},
    undefined,
    'no_disponible: Ese modo de juego aún no está disponible.',
  ],
  [
    { juego: 'carrera', modo: 'a_tu_ritmo' },
    {},
    undefined,
    'no_disponible: Este modo de juego solo funciona en directo.',
  ],
  [
    { juego: 'pulsador' },
    enPro,
    gratis,
    'no_disponible: Ese modo de juego es para ambiente Fiesta. En Pro puedes usar Clásico, Carrera o Tira y afloja.',
  ],
  [
    { juego: 'pulsador' },
    {},
    gratis,
    'no_disponible: Ese modo de juego no entra en el plan de esta presentación. Puedes usar Clásico, Carrera o Tira y afloja.',
  ],
])('no se abre una sala con %o', (datos, presentacion, cuenta, mensaje) => {
  const { db, gestor, crear } = abrir(presentacion)
  expect(rechazo(() => crear(datos, cuenta))).toContain(mensaje)
  // `crear` reads the request before it draws a PIN or registers anything, so a refusal must leave
  // neither a room in the manager nor a row in the history.
  expect([gestor.todas(), [...db.historial()]]).toEqual([[], []])
})

test('la copia de la sala no lleva las opciones que nadie escribió', () => {
  const opciones = ['6', '8', ' ', '10'].map((texto, i) => ({ id: `${i}`, texto }))
  const { db, crear } = abrir({ diapositivas: [sondeo('1', { opciones })] })
  // `toMatchObject` still requires equal array lengths, so this proves the blank third option is
  // gone: four were written, three are played. The stored presentation keeps its four.
  expect(crear().diapositivas).toMatchObject([{ opciones: opciones.filter(o => o.texto !== ' ') }])
  expect(db.obtenerPresentacion('p')?.diapositivas).toMatchObject([{ opciones }])
})

test('los ids de lo que hay que ordenar no dicen el orden, y las traducciones los siguen', () => {
  // The ids a, b, c follow the right order on purpose: sent as they are, they would give the
  // answer away.
  const elementos = ['Uno', 'Dos', 'Tres'].map((texto, i) => ({ id: 'abc'.charAt(i), texto }))
  const opciones = { a: 'One', b: 'Two', c: 'Three' }
  const d: Diapositiva = {
    id: 'o',
    titulo: '',
    tiempo: null,
    puntos: 1000,
    tipo: 'ordenar',
    elementos,
    traducciones: { en: { titulo: 'Order', opciones } },
  }
  const { db, crear } = abrir({ diapositivas: [d] })
  const [copia] = crear().diapositivas
  const nuevos = copia?.tipo === 'ordenar' ? copia.elementos : []
  expect(nuevos.map(e => e.texto)).toEqual(['Uno', 'Dos', 'Tres'])
  for (const { id } of nuevos) expect(id).toHaveLength(8)
  // Looks up each translation by the new id. Getting One, Two, Three back, in that order, shows
  // the translation keys were renamed together with the elements.
  expect(nuevos.map(e => copia?.traducciones?.en?.opciones?.[e.id])).toEqual(Object.values(opciones))
  expect(copia?.traducciones?.en?.titulo).toBe('Order')

  // Opening the same unchanged presentation again must give the same ids, so they cannot be drawn
  // at random for each room.
  expect(crear().diapositivas).toEqual([copia])
  // Quien vio resolverla no sabrá el orden de los textos que se pongan después en su lugar.
  db.guardarPresentacion({ ...(db.obtenerPresentacion('p') as Presentacion), actualizadaEn: 'después' })
  const [despues] = crear().diapositivas
  const ids = despues?.tipo === 'ordenar' ? despues.elementos.map(e => e.id) : []
  // Once `actualizadaEn` changes, not one id from the earlier room may appear again.
  expect(ids.filter(id => nuevos.some(e => e.id === id))).toEqual([])
})

test('lo que se pide al abrir, leído como se espera', () => {
  const { gestor, crear } = abrir()
  // Each value is odd in its own way: an empty game falls back to `clasico`, a deadline means
  // nothing in a live room, and `1` is not accepted as `true`. The group has its spaces collapsed
  // and is cut at 40 characters: the 6 of `3.º B ` plus 34 x's.
  const s = crear({ juego: '', grupo: `  3.º   B ${'x'.repeat(60)}`, plazo: 30, comodines: 1 })
  expect(s.pin).toMatch(/^[1-9]\d{5}$/)
  expect(s).toMatchObject({ modo: 'en_vivo', plazo: null, comodinesActivos: false })
  expect(s.opciones).toMatchObject({
    juego: 'clasico',
    grupo: `3.º B ${'x'.repeat(34)}`,
    urlUnirse: `http://sala.local:8000/j/${s.pin}`,
  })
  expect(gestor.obtener(s.pin)).toBe(s)
  // The PIN is a string key, and `buscar` answers `undefined` for other types, so the same digits
  // as a number find nothing.
  expect(() => gestor.obtener(Number(s.pin))).toThrow('No hay ninguna sesión con ese código.')
  expect(s.info()).toMatchObject({ titulo: 'Repaso', fase: 'sala', idiomas: ['es'] })

  // A small positive number counts as minutes from now, so 30 becomes now + 1,800,000 ms, while
  // 2e12 is taken as an instant in milliseconds. Zero, negatives and strings mean no deadline.
  const plazos = [30, 2e12, 0, -5, '30'].map(plazo => crear({ modo: 'a_tu_ritmo', plazo }).plazo)
  expect(plazos).toEqual([Date.now() + 30 * 60_000, 2e12, null, null, null])
  expect(crear({ juego: 'pulsador' }).opciones.juego).toBe('pulsador')
  // A rehearsal gets no database, so it leaves nothing stored, and its group is dropped.
  expect(crear({ ensayo: true, grupo: 'Liga' })).toMatchObject({ db: null, opciones: { grupo: null } })
  const salas = gestor.todas()
  gestor.destruir()
  // Eight rooms were opened: one at the start, five for the deadlines, the `pulsador` one and the
  // rehearsal. With the manager's own count that makes nine zeros. The list is taken before
  // `destruir` because the manager forgets its rooms there.
  expect([gestor.todas().length, ...salas.map(sala => sala.relojes.size)]).toEqual(Array(9).fill(0))
})

test('lo que el plan no incluye falta en la sala, no en la presentación', () => {
  const ajustes = {
    ...AJUSTES_POR_DEFECTO,
    marca: { ...TEMAS_GALERIA[2]?.marca, logo: 'data:image/png;base64,AA' },
    avisoDatos: 'Aviso',
    camposEntrada: [{ id: 'c', etiqueta: 'Clase', tipo: 'texto', obligatorio: true }],
  } as const satisfies Presentacion['ajustes']
  const { db, crear } = abrir({ ajustes: structuredClone(ajustes) as Presentacion['ajustes'] })
  const s = crear({}, gratis)
  // The free plan loses the logo, the data notice and the entry fields but keeps the gallery
  // colours. The next check makes sure the trimming was done on the room's copy.
  expect(s.presentacion.ajustes).toEqual({ ...AJUSTES_POR_DEFECTO, marca: TEMAS_GALERIA[2]?.marca })
  expect(db.obtenerPresentacion('p')?.ajustes).toEqual(ajustes)
  const pro = crear({}, { ...gratis, limites: planDe('pro').limites })
  expect(pro.presentacion).toMatchObject({ ajustes, sinMarca: true })
  const ana = unirse(pro, { apodo: 'Ana', datos: { c: '3.º B' } }, 'Ana')
  expect(informePersonalDesdeDb(db, pro.id, ana.id)).toHaveProperty('sinMarca', true)
  const luz = unirse(s, { apodo: 'Luz' }, 'Luz')
  expect(informePersonalDesdeDb(db, s.id, luz.id)).not.toHaveProperty('sinMarca')
  // Luz is already inside, so 49 more make 50, and the next person is refused.
  for (let i = 0; i < 49; i++) unirse(s, { apodo: `p${i}` }, `p${i}`)
  expect(() => unirse(s, { apodo: 'Ana' }, 'x')).toThrow('La sala está completa para este plan.')
})

test('una sala en directo sin nadie se cierra a los tres días, con sus resultados; a tu ritmo, espera', () => {
  const { gestor, crear, db } = abrir()
  const [sola, acompanada] = [crear(), crear()]
  const [aTuRitmo, enElPodio] = [crear({ modo: 'a_tu_ritmo' }), crear({ modo: 'a_tu_ritmo' })]
  const DIA = 24 * 3_600_000
  for (const s of gestor.todas()) unirse(s, { apodo: 'Ana' }, 'Ana')
  // A day with someone inside must not count towards the wait, which starts when the last person
  // leaves.
  vi.advanceTimersByTime(DIA)
  empezar(enElPodio)
  terminar(enElPodio)
  for (const s of [sola, aTuRitmo, enElPodio]) desconectarSocket(s, 'Ana')
  // Stops one millisecond short of three days after the disconnection. Both waits are whole hours,
  // so the limit falls exactly on a tick of the hourly sweep. The sweep closes through a
  // zero-delay timer, hence the 2 ms further on: one reaches the tick, the other lets that timer
  // run.
  vi.advanceTimersByTime(3 * DIA - 1)
  expect(sola.fase).toBe('sala')
  vi.advanceTimersByTime(2)
  const salas = [sola, acompanada, aTuRitmo, enElPodio]
  expect(salas.map(s => s.fase)).toEqual(['cerrada', 'sala', 'sala', 'cerrada'])
  expect([...db.resultadosFinales(sola.id)]).toHaveLength(1)
})

test('una sala cerrada guarda su PIN un cuarto de hora', () => {
  const { gestor, crear } = abrir()
  const s = crear()
  terminar(s)
  vi.advanceTimersByTime(14 * 60_000)
  expect(gestor.buscar(s.pin)).toBe(s)
  vi.advanceTimersByTime(60_000)
  expect(gestor.buscar(s.pin)).toBeUndefined()
  // Forgetting the room also destroys it and lets go of its database, so a late reference to it
  // can no longer write.
  expect([s.destruida, s.db]).toEqual([true, null])
})

test('las salas de una cuenta se cierran antes de borrarla y ya no escriben', () => {
  const { db, gestor, crear } = abrir()
  const suya = crear({}, { propietario: 'ana' })
  const otra = crear({}, { propietario: 'luz' })
  const ana = unirse(suya, { apodo: 'Ana' }, 'x')
  empezar(suya)
  // `cerrarDe` clears `s.db` before closing. Ana's row was written earlier and stays, but the
  // closing itself is not recorded, so `terminadaEn` remains null.
  gestor.cerrarDe({ propietario: 'ana' })
  expect([suya.fase, otra.fase, suya.db]).toEqual(['cerrada', 'sala', null])
  expect(emisor.notificar).toHaveBeenLastCalledWith(suya, undefined)
  expect([...db.participantes(suya.id)]).toMatchObject([{ id: ana.id }])
  expect(db.obtenerSesion(suya.id)?.terminadaEn).toBeNull()
})

const HORA = 3_600_000
/**
 * Counted in hours, like the table's second column: 720. The last row's deadline is in minutes, 60
 * × 2 × 720 = 86,400, which is 60 days and so still ahead when the 30 days are up.
 */
const MES = 30 * 24
// Columns: who asks, hours since the room emptied, the asking account, how the waiting room was
// opened, and whether it gives way. It belongs to `luz` at `colegio`, and matching either one is
// enough for the one-hour wait; others wait twelve. The limits are inclusive: 0.9 h keeps the
// room, exactly 1 h releases it.
test.each<[string, number, CuentaSala, { modo?: string; plazo?: number }, boolean]>([
  ['quien la abrió, en el descanso', 0.9, { visitante: 'colegio', propietario: 'luz' }, {}, false],
  ['quien la abrió, tras el descanso', 1, { visitante: 'casa', propietario: 'luz' }, {}, true],
  ['alguien de allí, en el descanso', 0.9, { visitante: 'colegio', propietario: 'sol' }, {}, false],
  ['alguien de allí, tras el descanso', 1, { visitante: 'colegio', propietario: 'sol' }, {}, true],
  ['cualquiera, por la tarde', 11.9, { visitante: 'casa', propietario: 'sol' }, {}, false],
  ['cualquiera, al día siguiente', 12, { visitante: 'casa', propietario: 'sol' }, {}, true],
  ['quien la abrió, con deberes dentro', MES - 1, { propietario: 'luz' }, { modo: 'a_tu_ritmo' }, false],
  ['cualquiera, con deberes olvidados', MES, { propietario: 'sol' }, { modo: 'a_tu_ritmo' }, true],
  [
    'nadie, con deberes que aún tienen plazo',
    MES,
    { propietario: 'luz' },
    { modo: 'a_tu_ritmo', plazo: 60 * 2 * MES },
    false,
  ],
])('si falta memoria, una sala sin nadie deja su sitio a %s', (_, horas, quien, encargo, cede) => {
  const { db } = abrir()
  const memoria = new Memoria()
  const gestor = new GestorSesiones(db, emisor, () => '', memoria)
  const s = gestor.crear({ presentacionId: 'p', ...encargo }, { visitante: 'colegio', propietario: 'luz' })
  // Ha entrado con sus datos.
  s.visitantes.add('movil')
  unirse(s, { apodo: 'Ana' }, 'Ana')
  desconectarSocket(s, 'Ana')
  vi.advanceTimersByTime(horas * HORA)
  // Nothing fits while `s` is still listed, so the new room can open only if `s` gives way.
  vi.spyOn(memoria, 'cabe').mockImplementation(() => !gestor.todas().includes(s))
  expect(rechazo(() => gestor.crear({ presentacionId: 'p' }, quien))).toMatch(cede ? 'bien' : 'demasiadas')
  // A room that gave way must appear as finished in the history, which shows it was closed
  // properly and not merely dropped from memory.
  expect(Boolean([...db.historial({ sesionId: s.id })][0]?.terminadaEn)).toBe(cede)
})

test('las salas cerradas dejan su sitio antes que una vacía, aunque alguien siga en la despedida', () => {
  const { db } = abrir()
  const memoria = new Memoria()
  const gestor = new GestorSesiones(db, emisor, () => '', memoria)
  const crear = () => gestor.crear({ presentacionId: 'p' }, { propietario: 'luz' })
  const vacia = crear()
  vi.advanceTimersByTime(HORA)
  const acabada = crear()
  unirse(acabada, { apodo: 'Ana' }, 'Ana')
  terminar(acabada)
  // There is room for one more only while fewer than two are open, so exactly one must go. By age
  // alone it would be `vacia`, an hour older; being closed comes first, so `acabada` goes even
  // with Ana connected.
  vi.spyOn(memoria, 'cabeSalaDe').mockImplementation(() => gestor.todas().length < 2)
  expect([vacia, crear()]).toEqual(gestor.todas())
})

test('cerrar muchas salas muy llenas para hacer sitio no detiene a las demás', () => {
  const { db } = abrir()
  const memoria = new Memoria()
  const gestor = new GestorSesiones(db, emisor, () => '', memoria)
  const crear = () => gestor.crear({ presentacionId: 'p' }, { propietario: 'luz' })
  for (let i = 0; i < 2; i++) crear()
  vi.advanceTimersByTime(HORA)
  vi.spyOn(memoria, 'cabeSalaDe').mockImplementation(() => gestor.todas().length === 0)
  // Each closing appears to take 60 ms, over the 50 ms allowed for making room. The first request
  // closes one room, runs out of time and is refused; the second closes the other and gets in.
  // This relies on the fake clock also moving `performance.now`.
  vi.spyOn(db, 'terminarSesion').mockImplementation(() => void vi.advanceTimersByTime(60))
  expect(rechazo(crear)).toMatch('demasiadas')
  expect(gestor.todas()).toHaveLength(1)
  expect(rechazo(crear)).toBe('bien')
})

test('la gente de una sala también ocupa: no se rechaza a nadie, pero desde allí no se abren más', () => {
  const { db } = abrir()
  const gestor = new GestorSesiones(db, emisor, () => '', new Memoria(100_000))
  const crear = (visitante: string, propietario = visitante) =>
    gestor.crear({ presentacionId: 'p' }, { propietario, visitante })
  const s = crear('colegio')
  // `sentar` charges a person's weight after they join and never asks whether it fits, so nobody
  // is turned away. The fixed `intento` per name makes a repeated entry the same person.
  const entrar = (apodo: string) =>
    gestor.sentar(s, 'colegio', () => unirse(s, { apodo, intento: `${apodo}-0123456789abcdef` }, apodo))
  // Quien repite no ocupa otra vez.
  for (let i = 0; i < 50; i++) entrar('Ana')
  expect(rechazo(() => crear('colegio'))).toBe('bien')
  // Seven people at 8000 each charge 56,000 of the 100,000 to `colegio`, enough to refuse it
  // another room while `casa` still gets one.
  for (let i = 0; i < 6; i++) entrar(`Persona${i}`)
  expect(rechazo(() => crear('colegio'))).toMatch('demasiadas: Hay demasiadas salas abiertas a la vez.')
  // Quien no tiene ninguna no puede terminarla.
  expect(rechazo(() => crear('colegio', 'luz'))).toMatch('demasiadas: Ahora no cabe nada más.')
  expect(rechazo(() => crear('casa'))).toBe('bien')
})

test('las fotos de una dirección no llenan la memoria, ni callan a su gente', () => {
  const { db } = abrir()
  const gestor = new GestorSesiones(db, emisor, () => '', new Memoria(1_000_000))
  const abrirDesde = (visitante: string, modo = 'en_vivo') => {
    const s = gestor.crear({ presentacionId: 'p', modo }, { propietario: visitante, visitante })
    // Joins without `sentar`, so people's weight stays out of these sums.
    unirse(s, { apodo: 'Ana' }, `de ${visitante}`)
    return s
  }
  const [deberes, clase, otra] = [
    abrirDesde('colegio', 'a_tu_ritmo'),
    abrirDesde('colegio'),
    abrirDesde('casa'),
  ]
  // Empty, but self-paced: it holds its place for 30 days, so its photos cannot be cleared to make
  // room for the class.
  desconectarSocket(deberes, 'de colegio')
  const manda = (s: Sesion, visitante: string, bytes: number, imagen = true) =>
    rechazo(() => gestor.recibir(s, visitante, { bytes, imagen }, () => {}))
  for (let i = 0; i < 3; i++) expect(manda(deberes, 'colegio', 150_000)).toBe('bien')
  expect(manda(clase, 'colegio', 150_000)).toMatch('Ahora no cabe nada más')
  // Photos and small messages are measured by different rules, so an address that has used up its
  // share of photos can still send answers.
  for (let i = 0; i < 60; i++) expect(manda(clase, 'colegio', 1000, false)).toBe('bien')
  expect(manda(otra, 'casa', 110_000)).toBe('bien')

  // Cuando ya casi no queda nada, solo espera quien más tiene.
  while (manda(clase, 'colegio', 1000, false) === 'bien');
  expect(manda(otra, 'casa', 1000, false)).toBe('bien')
  // What people send is charged to the room's answers and released as soon as it closes, without
  // waiting for the room to be forgotten. That frees the 450,000 bytes of the three photos.
  cerrar(deberes)
  expect(manda(clase, 'colegio', 150_000)).toBe('bien')
})
