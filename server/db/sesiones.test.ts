import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { abrirBaseDatos, type BaseDatos } from './base-datos'
import { cuenta, persona, presentacion, sesion } from './datos-de-prueba'

let db: BaseDatos
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-01T10:00:00.000Z') })
  db = abrirBaseDatos(':memory:')
})
afterEach(() => vi.useRealTimers())
const pasaUnMinuto = () => vi.advanceTimersByTime(60_000)

test('una sesión vuelve como se guardó; su primer final vale', () => {
  const equipos = [{ id: 'mangos', nombre: 'Limas', color: 'mango' as const }]
  db.crearSesion(sesion('s', { equipos, grupo: '3.º B', comodines: true, propietario: 'ana' }))
  expect(db.obtenerSesion('s')).toEqual({
    ...sesion('s'),
    equipos,
    grupo: '3.º B',
    comodines: true,
    propietario: 'ana',
    juego: 'clasico',
    terminadaEn: null,
    estadoJuego: null,
  })

  db.terminarSesion('s', undefined, { modo: 'clasico' })
  pasaUnMinuto()
  db.terminarSesion('s', undefined, { modo: 'torre', alturas: {}, record: {}, derrumbes: [] })
  db.terminarSesion('s')
  expect(db.obtenerSesion('s')).toMatchObject({
    terminadaEn: '2026-03-01T10:00:00.000Z',
    estadoJuego: { modo: 'torre' },
  })
  expect(db.obtenerSesion('otra')).toBeNull()
})

test('las sesiones de la misma presentación comparten una copia, que se va con la última', () => {
  const copias = () => db.db.prepare('SELECT count(*) FROM copias').pluck().get()
  const cambiada = presentacion('p', { titulo: 'Otra' })
  for (let i = 0; i < 10; i++) db.crearSesion(sesion(`${i}`, { propietario: i < 9 ? 'ana' : 'luz' }))
  expect(copias()).toBe(1)
  db.crearSesion(sesion('cambiada', { presentacion: cambiada, propietario: 'ana' }))
  expect(copias()).toBe(2)
  expect(db.obtenerSesion('cambiada')?.presentacion).toEqual(cambiada)

  db.borrarUsuario('ana')
  expect(copias()).toBe(1)
  expect(db.presentacionDeSesion('9')).toEqual(presentacion('p'))
  db.borrarUsuario('luz')
  expect(copias()).toBe(0)
})

test('cada foto está una vez, en cuantas copias y diapositivas salga, y se va con la última', () => {
  const fotos = () => db.db.prepare('SELECT count(*) FROM trozos').pluck().get()
  const foto = (letra: string) => `data:image/png;base64,${letra.repeat(20_000)}`
  const album = (titulo: string, ...letras: string[]) =>
    presentacion('p', {
      titulo,
      diapositivas: letras.map((letra, i) => ({
        id: `${i}`,
        tipo: 'contenido',
        titulo: '',
        tiempo: null,
        puntos: 0,
        cuerpo: '',
        diseno: 'texto',
        imagen: foto(letra),
      })),
    })
  const albumes = {
    ana: album('Niño', 'a', 'b', 'a'),
    luz: album('Niña', 'b', 'c'),
    eva: album('Niña', 'c', 'b'),
  }
  for (const [quien, p] of Object.entries(albumes))
    db.crearSesion(sesion(quien, { presentacion: p, propietario: quien }))
  expect(fotos()).toBe(3)
  for (const [quien, p] of Object.entries(albumes)) expect(db.obtenerSesion(quien)?.presentacion).toEqual(p)

  db.borrarUsuario('luz')
  expect(fotos()).toBe(3)
  db.borrarUsuario('eva')
  expect(fotos()).toBe(2)
  db.borrarUsuario('ana')
  expect(fotos()).toBe(0)
})

test('los resultados finales se sustituyen enteros y salen por su orden', () => {
  db.crearSesion(sesion('s'))
  const final = (indice: number, acierto: number | null) => ({
    diapositivaId: `d${indice}`,
    indice,
    respuestas: 2,
    acierto,
    resultados: { tipo: 'ninguno' as const },
  })
  db.guardarResultadosFinales('s', [final(7, 50)])
  db.guardarResultadosFinales('s', [final(2, null), final(1, 33.3)])
  expect([...db.resultadosFinales('s')]).toEqual([final(1, 33.3), final(2, null)])
  db.guardarResultadosFinales('s', [])
  expect([...db.resultadosFinales('s')]).toEqual([])
})

test('el historial es de quien presentó y de quien tiene ahora la presentación', () => {
  for (const id of ['ana', 'luz']) db.crearUsuario(cuenta(id))
  db.guardarPresentacion(presentacion('p'), 'ana')
  db.crearSesion(sesion('1', { propietario: 'luz' }))
  db.crearSesion(sesion('2', { propietario: 'ana', presentacionId: 'q' }))
  db.crearSesion(sesion('3', { empezadaEn: '2025-01-01T00:00:00.000Z' }))
  const ids = (filtro?: Parameters<BaseDatos['historial']>[0]) =>
    [...db.historial(filtro)].map(h => h.sesionId)

  expect(ids()).toEqual(['2', '1', '3'])
  expect(ids({ usuarioId: 'ana' })).toEqual(['2', '1', '3'])
  expect(ids({ usuarioId: 'luz' })).toEqual(['1'])
  expect(ids({ presentacionId: 'p' })).toEqual(['1', '3'])
  expect(ids({ presentacionId: 'p', usuarioId: 'luz' })).toEqual(['1'])
  expect(ids({ sesionId: '2', presentacionId: 'p' })).toEqual(['2'])
  for (const usuarioId of [undefined, 'ana', 'luz'])
    for (const presentacionId of ['p', 'q'])
      expect(db.contarSesiones(presentacionId, usuarioId)).toBe(ids({ presentacionId, usuarioId }).length)
  db.borrarPresentacion('p')
  expect(ids({ usuarioId: 'ana' })).toEqual(['2'])
})

test('el historial cuenta a quien no fue expulsado y redondea las estrellas', () => {
  db.crearSesion(sesion('s', { grupo: '3.º B' }))
  db.guardarParticipante('s', persona('ana'))
  db.guardarParticipante('s', persona('luz', { expulsado: true }))
  const entrada = {
    sesionId: 's',
    presentacionId: 'p',
    titulo: 'Clase',
    tipo: 'reto',
    empezadaEn: '2026-01-01T00:00:00.000Z',
    terminadaEn: null,
    participantes: 1,
    juego: 'clasico',
    grupo: '3.º B',
  }
  expect([...db.historial()]).toEqual([entrada])
  ;[5, 4, 4, 4].forEach((estrellas, i) => {
    db.guardarValoracion('s', `${i}`, estrellas, null)
  })
  expect([...db.historial()]).toEqual([{ ...entrada, valoracion: { media: 4.3, total: 4 } }])
})
