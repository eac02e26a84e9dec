import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { CodigoFallo } from '#shared/api'
import type { Presentacion } from '#shared/presentaciones'
import { ErrorApiPresentador } from '@/components/comun/api-presentador'
import { nuevaDiapositiva, nuevaPresentacion } from '@/components/comun/diapos'
import { Autoguardado } from './Autoguardado'
import { entera } from './cambios'

/** Cada PUT que sale, con lo que se le contesta, y lo que hay guardado. */
const { red } = vi.hoisted(() => ({
  red: {
    enviadas: [] as [cuerpo: object, desde?: string][],
    contestar: async (): Promise<unknown> => ({}),
    otra: {} as object,
  },
}))
const sinIntento = ({ intento, ...cuerpo }: Record<string, unknown>) => {
  expect(intento).toHaveLength(21)
  return cuerpo
}
vi.mock('@/components/comun/api-presentador', async original => ({
  ...(await original<typeof import('@/components/comun/api-presentador')>()),
  apiPresentador: (_ruta: string, { body, headers }: { body?: string; headers?: Record<string, string> }) => {
    if (!body) return Promise.resolve(red.otra)
    const cuerpo = JSON.parse(body)
    const sola = Array.isArray(cuerpo) ? cuerpo.map(sinIntento) : sinIntento(cuerpo)
    red.enviadas.push([sola, headers?.['If-Match']])
    return red.contestar()
  },
}))

let p: Presentacion
let guardado: Autoguardado
let cerrar: () => void
const escribir = (titulo: string) => {
  p = { ...p, titulo }
  guardado.poner(p)
}
const pasar = (ms: number) => vi.advanceTimersByTimeAsync(ms)
const rechazar = (estado: number, codigo: CodigoFallo | null = 'datos_invalidos', mensaje = 'No.') => {
  red.contestar = async () => {
    throw new ErrorApiPresentador(estado, codigo, mensaje)
  }
}
const sinRed = () => {
  red.contestar = async () => {
    throw new TypeError('Failed to fetch')
  }
}
const aceptar = (version: string) => {
  red.contestar = async () => ({ actualizadaEn: version })
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('window', new EventTarget())
  vi.stubGlobal('document', Object.assign(new EventTarget(), { visibilityState: 'visible' }))
  red.enviadas = []
  aceptar('v1')
  p = { ...nuevaPresentacion('reto', 'fiesta'), id: 'p', creadaEn: 'v0', actualizadaEn: 'v0' } as Presentacion
  guardado = new Autoguardado(p, cambio => {
    p = cambio(p)
    guardado.poner(p)
  })
  cerrar = guardado.abrir()
})
afterEach(async () => {
  aceptar('fin')
  cerrar()
  await pasar(0)
  expect(vi.getTimerCount()).toBe(0)
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('guarda cuando se deja de escribir, de una en una, y otra vez si algo cambió mientras', async () => {
  escribir('S')
  await pasar(699)
  escribir('So')
  expect(guardado.leer().estado).toBe('pendiente')
  await pasar(699)
  expect(red.enviadas).toEqual([])
  let contestar = (_: unknown) => {}
  red.contestar = () =>
    new Promise(resolver => {
      contestar = resolver
    })
  await pasar(1)
  expect(guardado.leer().estado).toBe('guardando')
  escribir('Sol')
  await pasar(5000)
  expect(red.enviadas).toEqual([[{ titulo: 'So' }, 'v0']])
  aceptar('v2')
  contestar({ actualizadaEn: 'v1' })
  await pasar(0)
  expect(guardado.leer().estado).toBe('pendiente')
  await pasar(700)
  expect(red.enviadas.slice(1)).toEqual([[{ titulo: 'Sol' }, 'v1']])
  expect(guardado.leer()).toMatchObject({ estado: 'guardado', mensaje: '' })
})

test('lo que se quedó sin respuesta se repite tal cual; lo nuevo va después', async () => {
  sinRed()
  escribir('Sol')
  await pasar(700)
  expect(guardado.leer()).toMatchObject({
    estado: 'error',
    mensaje: expect.stringContaining('No hay conexión'),
  })
  escribir('Soles')
  await pasar(700)
  aceptar('v1')
  await pasar(3000)
  await pasar(700)
  expect(red.enviadas).toEqual([
    [{ titulo: 'Sol' }, 'v0'],
    [{ titulo: 'Sol' }, 'v0'],
    [{ titulo: 'Sol' }, 'v0'],
    [{ titulo: 'Soles' }, 'v1'],
  ])
  expect(guardado.leer().estado).toBe('guardado')
})

test.each([
  [401, 'desde otra pestaña'],
  [402, 'No.'],
  [404, 'Descarga una copia'],
  [413, 'Quita alguna imagen'],
])('con un %i dice qué hacer, y prueba otra vez al volver a la página', async (estado, que) => {
  rechazar(estado)
  escribir('Sol')
  await pasar(60_000)
  expect(red.enviadas).toHaveLength(1)
  expect(guardado.leer()).toMatchObject({ estado: 'error', mensaje: expect.stringContaining(que) })
  expect(await guardado.guardarYa()).toBe(false)
  aceptar('v1')
  window.dispatchEvent(new Event('focus'))
  await pasar(0)
  expect(guardado.leer()).toMatchObject({ estado: 'guardado', mensaje: '' })
})

test.each([
  [500, 'error_interno'],
  [502, null],
  [429, 'demasiados_intentos'],
] as const)('un %i se arregla esperando', async (estado, codigo) => {
  rechazar(estado, codigo)
  escribir('Sol')
  await pasar(700)
  expect(guardado.leer().estado).toBe('error')
  aceptar('v1')
  await pasar(3000)
  expect(guardado.leer().estado).toBe('guardado')
})

test('si el servidor no conoce lo que se da por guardado, va todo', async () => {
  red.contestar = async () => {
    aceptar('v1')
    throw new ErrorApiPresentador(400, 'datos_invalidos', 'No.')
  }
  escribir('Sol')
  await pasar(700)
  expect(red.enviadas[1]).toEqual([entera(p), 'v0'])
  expect(guardado.leer().estado).toBe('guardado')
})

/** Otra página ha guardado: la primera vez dice que no, y después sí. */
const otraVersion = (cambios: Partial<Presentacion>) => {
  red.otra = { ...p, titulo: 'Mi reto', actualizadaEn: 'v5', ...cambios }
  red.contestar = async () => {
    aceptar('v6')
    throw new ErrorApiPresentador(409, 'version_antigua', 'No.')
  }
}

test('lo que ha guardado otra página se suma a lo de aquí, y lo de aquí va encima', async () => {
  const emoji = '🦊'
  otraVersion({ emoji })
  escribir('Mía')
  await pasar(700)
  expect(red.enviadas).toEqual([
    [{ titulo: 'Mía' }, 'v0'],
    [{ titulo: 'Mía' }, 'v5'],
  ])
  expect([p.titulo, p.emoji]).toEqual(['Mía', emoji])
  expect(guardado.leer()).toMatchObject({ estado: 'guardado', enDuda: [] })
})

test('lo que salió sin que nadie contestara no es de otra página, aunque luego le digan que no', async () => {
  sinRed()
  escribir('Sol')
  await pasar(700)
  rechazar(401)
  await pasar(3000)
  escribir('Soles')
  otraVersion({ titulo: 'Sol' })
  await pasar(700)
  expect(red.enviadas.slice(2)).toEqual([
    [{ titulo: 'Soles' }, 'v0'],
    [{ titulo: 'Soles' }, 'v5'],
  ])
  expect(guardado.leer()).toMatchObject({ estado: 'guardado', enDuda: [] })
})

test('si la otra versión trae una foto nueva se pide entera, y con mala red se espera más', async () => {
  const esperas = vi.spyOn(AbortSignal, 'timeout')
  otraVersion({ diapositivas: [{ ...nuevaDiapositiva('nube'), imagen: 'nueva' }] })
  escribir('Mía')
  await pasar(700)
  expect(p.diapositivas[0]?.imagen).toBe('nueva')
  expect(esperas.mock.calls[2]?.[0]).toBeGreaterThan(150_000)
  esperas.mockRestore()
})

test('lo que han cambiado las dos espera a que se elija; lo demás se guarda', async () => {
  otraVersion({ titulo: 'La otra' })
  escribir('Mía')
  await pasar(60_000)
  expect(guardado.leer()).toMatchObject({ estado: 'error', enDuda: ['titulo'] })
  expect(await guardado.guardarYa()).toBe(false)
  p = { ...p, emoji: '🦊' }
  guardado.poner(p)
  await pasar(60_000)
  expect(red.enviadas.slice(1)).toEqual([[{ emoji: '🦊' }, 'v5']])
  expect([p.titulo, guardado.leerGuardada().titulo]).toEqual(['Mía', 'La otra'])

  aceptar('v7')
  await guardado.quedarmeConLoMio('titulo')
  expect(red.enviadas.slice(2)).toEqual([[{ titulo: 'Mía' }, 'v6']])
  expect(guardado.leer()).toMatchObject({ estado: 'guardado', enDuda: [] })
})

test('o se toma la otra, y ya no hay duda', async () => {
  otraVersion({ titulo: 'La otra' })
  escribir('Mía')
  await pasar(700)
  escribir('La otra')
  expect(await guardado.guardarYa()).toBe(true)
  expect(red.enviadas).toHaveLength(1)
})

test('quien ya no puede editar lo sabe, y no se insiste', async () => {
  rechazar(403, 'sin_permiso', 'Solo puedes ver esta presentación.')
  escribir('Sol')
  await pasar(60_000)
  expect(red.enviadas).toHaveLength(1)
  expect(guardado.leer()).toMatchObject({ soloLectura: true, mensaje: 'Solo puedes ver esta presentación.' })
})

test('al irse pregunta solo si falta algo; lo último sale con lo que va de camino, que quizá no llegue', async () => {
  const irse = () => {
    const aviso = new Event('beforeunload', { cancelable: true })
    window.dispatchEvent(aviso)
    return aviso.defaultPrevented
  }
  expect(irse()).toBe(false)
  escribir('So')
  red.contestar = () => new Promise(() => {})
  expect(irse()).toBe(true)
  window.dispatchEvent(new Event('pagehide'))
  expect(red.enviadas).toEqual([[{ titulo: 'So' }, 'v0']])
  escribir('Sol')
  window.dispatchEvent(new Event('pagehide'))
  expect(red.enviadas.slice(1)).toEqual([[[{ titulo: 'So' }, { titulo: 'Sol' }], 'v0']])
})
