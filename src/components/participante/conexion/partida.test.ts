import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import type { CodigoFallo } from '#shared/api'
import type { Acuse } from '#shared/sesion'
import type { VistaParticipante } from '#shared/vistas'
import { abrirNavegador } from '../navegador-de-prueba'
import { cargarTextos } from '../textos/textosParticipante'
import { Partida } from './partida'

const PIN = '123456'
const CREDENCIAL = `vupa:participante:${PIN}`
const RESPUESTA = { tipo: 'verdadero_falso', valor: true } as const

/** El servidor visto desde el móvil: lo que recibe, y lo que contesta a cada petición. */
const { red } = vi.hoisted(() => {
  const oyentes = new Map<string, Set<(x: unknown) => void>>()
  const de = (evento: string) => oyentes.get(evento) ?? oyentes.set(evento, new Set()).get(evento)
  const socket = {
    connected: false,
    on: (evento: string, f: (x: unknown) => void) => de(evento)?.add(f),
    off: (evento: string, f: (x: unknown) => void) => de(evento)?.delete(f),
    io: { on() {}, off() {}, engine: { close: () => red.cortar() } },
    disconnect: () => socket,
    connect: () => red.conectar(),
  }
  const red = {
    socket,
    oyentes,
    pedidas: [] as [evento: string, datos: Record<string, unknown>, espera?: number][],
    contestar: (_evento: string): unknown => ({ ok: true }),
    preguntar: (_ruta: string): unknown => ({}),
    llega: (evento: string, x?: unknown) => {
      for (const f of [...(oyentes.get(evento) ?? [])]) f(x)
    },
    conectar() {
      socket.connected = true
      red.llega('connect')
    },
    cortar() {
      socket.connected = false
      red.llega('disconnect')
    },
  }
  return { red }
})
vi.mock('@/components/comun/socket', async original => ({
  ...(await original<typeof import('@/components/comun/socket')>()),
  socketCompartido: () => red.socket,
  emitir: async (evento: string, datos: Record<string, unknown>, espera?: number) => {
    red.pedidas.push([evento, datos, espera])
    return red.contestar(evento)
  },
}))
vi.mock('@/components/comun/api', () => ({ llamarApi: async (ruta: string) => red.preguntar(ruta) }))

const rechazo = (error: CodigoFallo): Acuse => ({ ok: false, error, mensaje: error })
const SIN_CONEXION = { ...rechazo('sin_conexion'), sinConexion: true }
const vista = (campos: object = {}) =>
  ({
    pin: PIN,
    fase: 'pregunta',
    diapositiva: { id: 'd1' },
    miRespuesta: null,
    ...campos,
  }) as VistaParticipante
const respuestasEnviadas = () => red.pedidas.filter(([evento]) => evento === 'participante:responder')

let almacen: ReturnType<typeof abrirNavegador>['almacen']
let partida: Partida
let cerrar = () => {}
const abrir = () => {
  partida = new Partida(PIN)
  cerrar = partida.abrir()
}
const pasar = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

beforeAll(() => cargarTextos('es'))
beforeEach(() => {
  vi.useFakeTimers()
  almacen = abrirNavegador().almacen
  red.socket.connected = false
  red.pedidas = []
  red.contestar = () => ({ ok: true })
  red.preguntar = () => ({ pin: PIN, fase: 'sala' })
})
afterEach(() => {
  cerrar()
  expect([...red.oyentes.values()].every(x => x.size === 0)).toBe(true)
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
})

describe('volver a la sala', () => {
  test.each([
    { acuse: { ok: true }, guardada: 'clave', token: 'clave', fuera: null },
    { acuse: SIN_CONEXION, guardada: 'clave', token: 'clave', fuera: null },
    { acuse: rechazo('error_interno'), guardada: 'clave', token: 'clave', fuera: null },
    { acuse: rechazo('demasiado_rapido'), guardada: 'clave', token: 'clave', fuera: null },
    { acuse: rechazo('sesion_cerrada'), guardada: null, token: 'clave', fuera: 'sesion_cerrada' },
    { acuse: rechazo('no_encontrada'), guardada: null, token: null, fuera: null },
  ])('con $acuse', async ({ acuse, guardada, token, fuera }) => {
    almacen.setItem(CREDENCIAL, 'clave')
    red.contestar = () => acuse
    abrir()
    red.conectar()
    await pasar()
    expect(red.pedidas).toEqual([
      ['participante:volver', { pin: PIN, tokenParticipante: 'clave' }, undefined],
    ])
    expect(almacen.getItem(CREDENCIAL)).toBe(guardada)
    expect(partida.leer()).toMatchObject({ token, fuera, errorInfo: null })
  })

  test('a quien sacaron mientras su móvil dormía no le queda ni su resumen', async () => {
    almacen.setItem(CREDENCIAL, 'clave')
    almacen.setItem(`vupa:informe:${PIN}`, 'clave')
    red.contestar = () => rechazo('no_encontrada')
    abrir()
    red.conectar()
    await pasar()
    expect(almacen).toEqual({})
  })

  test.each([
    ['quien estuvo en ella lee que ha acabado', '/cierre/123456/clave', 'sesion_cerrada'],
    ['a quien sacaron no le queda nada', null, null],
  ])('si la sala ya no está, %s', async (_, existe, fuera) => {
    almacen.setItem(CREDENCIAL, 'clave')
    almacen.setItem(`vupa:informe:${PIN}`, 'clave')
    red.contestar = () => rechazo('pin_no_existe')
    red.preguntar = ruta => {
      if (ruta !== existe) throw new Error('No', { cause: 404 })
      return {}
    }
    abrir()
    red.conectar()
    await pasar()
    expect(partida.leer()).toMatchObject({ token: null, vista: null, fuera })
    expect(partida.leer().errorInfo === null).toBe(fuera !== null)
  })

  test('tras cada corte, con la credencial de la memoria si el navegador no guarda nada', async () => {
    abrirNavegador({ bloqueado: true })
    red.contestar = () => ({ ok: true, tokenParticipante: 'clave' })
    abrir()
    red.conectar()
    await partida.acciones.unirse('Ana', '🦊', null)
    red.cortar()
    red.conectar()
    await pasar()
    expect(red.pedidas.at(-1)).toEqual([
      'participante:volver',
      { pin: PIN, tokenParticipante: 'clave' },
      undefined,
    ])
  })

  test('si solo era mal momento, se insiste sin esperar a otro corte', async () => {
    almacen.setItem(CREDENCIAL, 'clave')
    red.contestar = () => rechazo('demasiado_rapido')
    abrir()
    red.conectar()
    await pasar(4999)
    expect(red.pedidas).toHaveLength(1)
    red.contestar = () => ({ ok: true })
    await pasar(20_000)
    expect(red.pedidas).toHaveLength(2)
  })
})

test.each([
  { cause: undefined, que: 'sin red', vuelve: true },
  { cause: 429, que: 'con demasiadas peticiones', vuelve: true },
  { cause: 404, que: 'sin sala', vuelve: false },
])('$que, se insiste hasta saber si el código vale', async ({ cause, vuelve }) => {
  red.preguntar = () => {
    throw new Error('No', { cause })
  }
  abrir()
  await pasar()
  expect(partida.leer().errorInfo === null).toBe(vuelve)
  red.preguntar = () => ({ pin: PIN })
  await pasar(5000)
  expect(partida.leer()).toMatchObject(vuelve ? { info: { pin: PIN }, errorInfo: null } : { info: null })
})

test('entrar guarda las dos credenciales, olvida el borrador y repite el mismo intento hasta lograrlo', async () => {
  almacen.setItem(`vupa:entrada:${PIN}`, '{}')
  abrir()
  red.conectar()
  red.contestar = () => SIN_CONEXION
  await partida.acciones.unirse('Ana', '🦊', null, {})
  expect(almacen.getItem(`vupa:entrada:${PIN}`)).toBe('{}')
  red.contestar = () => ({ ok: true, tokenParticipante: 'clave' })
  await partida.acciones.unirse('Ana', '🦊', null, { c1: 'x' })
  expect(almacen).toEqual({ [CREDENCIAL]: 'clave', [`vupa:informe:${PIN}`]: 'clave' })
  expect(partida.leer().token).toBe('clave')
  const [primera, segunda] = red.pedidas.map(([, datos]) => datos)
  expect(primera).toEqual({
    pin: PIN,
    apodo: 'Ana',
    avatar: '🦊',
    equipoId: null,
    intento: expect.any(String),
  })
  expect(segunda).toEqual({ ...primera, datos: { c1: 'x' } })
})

test('echar a alguien es para siempre, aunque llegue otra vista; las de otras salas no cuentan', async () => {
  almacen.setItem(CREDENCIAL, 'clave')
  abrir()
  red.conectar()
  await pasar()
  red.llega('participante:vista', vista({ pin: '999999' }))
  expect(partida.leer().vista).toBeNull()
  red.llega('participante:fuera', { motivo: 'expulsado' })
  red.llega('participante:vista', vista())
  red.cortar()
  red.conectar()
  await pasar()
  expect(partida.leer()).toMatchObject({ fuera: 'expulsado', token: null })
  expect(almacen).toEqual({})
  expect(red.pedidas).toHaveLength(1)
})

test.each([
  ['su resumen', [`vupa:informe:${PIN}`]],
  ['también su plaza', [`vupa:informe:${PIN}`, CREDENCIAL]],
])('a quien juega en otra pestaña le queda %s', async (_, claves) => {
  almacen.setItem(CREDENCIAL, 'clave')
  abrir()
  red.conectar()
  await pasar()
  for (const clave of claves) almacen.setItem(clave, 'otra')
  red.llega('participante:fuera', { motivo: 'expulsado' })
  for (const clave of claves) expect(almacen.getItem(clave)).toBe('otra')
})

describe('una respuesta sin conexión', () => {
  /** Respondida a d1 sin red; al volver, la última vista sigue siendo la de antes del corte. */
  const responderSinRed = async () => {
    abrir()
    red.conectar()
    red.llega('participante:vista', vista())
    red.cortar()
    await pasar(10)
    const acuse = await partida.acciones.responder('d1', RESPUESTA, 3, { cola: true })
    expect(acuse).toMatchObject({ ok: false, enCola: true, mensaje: 'Sin conexión: se enviará al volver' })
    red.conectar()
    await pasar(10)
    expect(partida.leer().envio).toEqual({ diapositivaId: 'd1', estado: 'cola' })
    expect(respuestasEnviadas()).toEqual([])
  }

  test.each([
    { acuse: { ok: true }, envio: { estado: 'enviada' } },
    { acuse: rechazo('ya_respondida'), envio: { estado: 'enviada' } },
    { acuse: rechazo('fuera_de_tiempo'), envio: { estado: 'cerrada' } },
    { acuse: rechazo('respuestas_cerradas'), envio: { estado: 'cerrada' } },
    { acuse: rechazo('eliminado'), envio: { estado: 'cerrada' } },
    { acuse: rechazo('no_disponible'), envio: { estado: 'cerrada', error: rechazo('no_disponible') } },
  ])('sale con la primera vista de la conexión nueva; con $acuse.error queda $envio.estado', async caso => {
    await responderSinRed()
    red.contestar = () => caso.acuse
    red.llega('participante:vista', vista())
    expect(partida.leer().envio?.estado).toBe('enviando')
    await pasar()
    expect(respuestasEnviadas()).toEqual([
      ['participante:responder', { pin: PIN, diapositivaId: 'd1', respuesta: RESPUESTA, confianza: 3 }, 6000],
    ])
    expect(partida.leer().envio).toEqual({ diapositivaId: 'd1', ...caso.envio })
  })

  test('no es de quien entre después en ese móvil', async () => {
    almacen.setItem(CREDENCIAL, 'clave')
    await responderSinRed()
    red.contestar = () => rechazo('no_encontrada')
    red.cortar()
    red.conectar()
    await pasar()
    red.contestar = () => ({ ok: true, tokenParticipante: 'otra' })
    await partida.acciones.unirse('Leo', '🦊', null)
    red.llega('participante:vista', vista())
    await pasar()
    expect(respuestasEnviadas()).toEqual([])
    expect(partida.leer().envio).toBeNull()
  })

  test.each([
    { llega: vista({ miRespuesta: RESPUESTA }), envio: 'enviada' },
    { llega: vista({ fase: 'resultados' }), envio: 'cerrada' },
    { llega: vista({ respuestasCerradas: true }), envio: 'cerrada' },
    { llega: vista({ diapositiva: { id: 'd2' } }), envio: undefined },
  ])('no se envía si la vista ya dice otra cosa: $envio', async ({ llega, envio }) => {
    await responderSinRed()
    red.llega('participante:vista', llega)
    await pasar()
    expect(respuestasEnviadas()).toEqual([])
    expect(partida.leer().envio?.estado).toBe(envio)
  })

  test.each(['demasiado_rapido', 'error_interno'] as const)(
    'con «%s» insiste, con calma, hasta que se acepta',
    async error => {
      await responderSinRed()
      red.contestar = () => rechazo(error)
      red.llega('participante:vista', vista())
      await pasar(2500)
      expect(respuestasEnviadas()).toHaveLength(3)
      red.contestar = () => ({ ok: true })
      await pasar(1000)
      expect(partida.leer().envio?.estado).toBe('enviada')
      await pasar(4000)
      expect(partida.leer().envio).toBeNull()
    },
  )

  test('la más nueva ocupa el sitio de la anterior, y el acuse de aquella ya no cuenta', async () => {
    await responderSinRed()
    let contestar = (_: unknown) => {}
    red.contestar = () =>
      new Promise(resolver => {
        contestar = resolver
      })
    red.llega('participante:vista', vista())
    red.llega('participante:vista', vista({ diapositiva: { id: 'd2' } }))
    red.cortar()
    await partida.acciones.responder('d2', RESPUESTA, null, { cola: true })
    contestar(rechazo('no_disponible'))
    await pasar()
    expect(partida.leer().envio).toEqual({ diapositivaId: 'd2', estado: 'cola' })
    red.contestar = () => ({ ok: true })
    red.conectar()
    red.llega('participante:vista', vista({ diapositiva: { id: 'd2' } }))
    await pasar()
    expect(partida.leer().envio).toEqual({ diapositivaId: 'd2', estado: 'enviada' })
  })
})

test('con red, el rechazo vuelve a quien responde; sin acuse, la respuesta se guarda', async () => {
  abrir()
  red.conectar()
  red.contestar = () => rechazo('fuera_de_tiempo')
  expect(await partida.acciones.responder('d1', RESPUESTA, null, { cola: true })).toEqual(
    rechazo('fuera_de_tiempo'),
  )
  expect(partida.leer().envio).toBeNull()
  red.contestar = () => SIN_CONEXION
  expect(await partida.acciones.responder('d1', RESPUESTA, null, { cola: true })).toMatchObject({
    enCola: true,
  })
  expect(partida.leer().envio?.estado).toBe('cola')
  expect(respuestasEnviadas().map(([, , espera]) => espera)).toEqual([6000, 6000])
})

test('una nota que se pega otra vez sin haber tenido acuse lleva la misma marca', async () => {
  abrir()
  red.conectar()
  const pegar = async (texto: string, acuse: unknown) => {
    red.contestar = () => acuse
    const nota = { texto, x: 0.5, y: 0.5, color: 'limon' } as const
    await partida.acciones.responder('d1', { tipo: 'pizarra', notas: [nota] })
  }
  await pegar('Sol', SIN_CONEXION)
  await pegar('Sol', { ok: true })
  await pegar('Sol', SIN_CONEXION)
  await pegar('Luna', { ok: true })
  const marcas = respuestasEnviadas().map(([, { intento }]) => intento)
  expect(marcas[1]).toBe(marcas[0])
  expect(new Set(marcas).size).toBe(3)
})

test('el móvil nota al momento que se queda sin red y que la recupera', async () => {
  abrir()
  red.conectar()
  expect(partida.leer().conectado).toBe(true)
  window.dispatchEvent(new Event('offline'))
  expect(partida.leer().conectado).toBe(false)
  window.dispatchEvent(new Event('online'))
  expect(partida.leer().conectado).toBe(true)
})
