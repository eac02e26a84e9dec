/** El tiempo real y las cuentas, juntos: quién puede conectarse, presentar y hasta dónde. */
import { io as conectar } from 'socket.io-client'
import { expect, onTestFinished, test } from 'vitest'
import type { Acuse } from '#shared/sesion'
import { abrirServidor, CONTRASENA } from './api/servidor-de-prueba'
import { presentacion } from './db/datos-de-prueba'
import { unirse } from './sesiones/personas'
import { quiz } from './sesiones/sala-de-prueba'

function pantalla(direccion: string, extraHeaders: Record<string, string> = {}) {
  const socket = conectar(direccion, {
    forceNew: true,
    reconnection: false,
    transports: ['websocket'],
    extraHeaders,
  })
  onTestFinished(() => void socket.disconnect())
  const conectada = new Promise<boolean>(resolver => {
    socket.on('connect', () => resolver(true))
    socket.on('connect_error', () => resolver(false))
  })
  const presentar = (presentacionId: unknown, datos: object = {}): Promise<Acuse<{ pin: string }>> =>
    socket.emitWithAck('presentador:crear', { presentacionId, ...datos })
  return { conectada, presentar }
}

test.each([
  [{}, true],
  [{ origin: 'http://ajeno.test' }, false],
  [{ origin: 'null' }, false],
  [{ host: 'ajeno.test' }, false],
])('una conexión con %j entra: %s', async (cabeceras, entra) => {
  const { direccion } = await abrirServidor()
  expect(await pantalla(direccion, cabeceras as Record<string, string>).conectada).toBe(entra)
})

test('sin WebSocket se entra, pero no con mensajes disfrazados, que no se pueden contar', async () => {
  const { direccion } = await abrirServidor()
  const entrar = async (como: string) =>
    (await fetch(`${direccion}/socket.io/?EIO=4&transport=polling${como}`)).status
  expect([await entrar(''), await entrar('&j=0')]).toEqual([200, 403])
})

test.each([
  ['algo que no es texto', {}, new Uint8Array(1)],
  ['un saludo que llenaría la memoria', { a: 'a'.repeat(2000) }, 'a'],
])('a quien manda %s se le cierra la conexión', async (_, auth, mensaje) => {
  const { direccion } = await abrirServidor()
  const socket = conectar(direccion, { forceNew: true, reconnection: false, transports: ['websocket'], auth })
  const cerrada = new Promise(resolver => socket.io.on('close', resolver))
  socket.emit('presentador:entera', mensaje)
  expect(await cerrada).toBe('transport close')
})

test('cada cual presenta lo que puede, con los límites de quien lo tiene', async () => {
  const { db, direccion, gestor, persona } = await abrirServidor()
  const ana = await persona('ana', 'equipo')
  const leo = await persona('leo')
  for (const id of ['suya', 'ajena']) {
    const p = presentacion(id, { diapositivas: [quiz('uno')] })
    db.guardarPresentacion({ ...p, ajustes: { ...p.ajustes, marca: { colorFondo: '#123456' } } }, ana.id)
  }
  db.compartir('suya', leo.id, 'ver')
  const deLeo = pantalla(direccion, { cookie: leo.cookie })
  const nadie = pantalla(direccion)
  async function abierta(acuse: Promise<Acuse<{ pin: string }>>) {
    const a = await acuse
    if (!a.ok) return a.error
    const { opciones, presentacion } = gestor.obtener(a.pin)
    return [opciones.propietario, opciones.maxParticipantes, presentacion.ajustes.marca !== undefined]
  }
  expect(await abierta(deLeo.presentar('suya', { juego: 'duelos' }))).toEqual([leo.id, 1000, true])
  expect(await abierta(deLeo.presentar('plantilla-repaso'))).toEqual([leo.id, 50, false])
  expect(await abierta(deLeo.presentar('plantilla-repaso', { juego: 'duelos' }))).toBe('no_disponible')
  expect(await abierta(deLeo.presentar('ajena'))).toBe('no_encontrada')
  expect(await abierta(nadie.presentar('demo-vupa'))).toEqual([null, 50, false])
  expect(await abierta(nadie.presentar('plantilla-repaso'))).toBe('no_autorizado')
  expect(await abierta(nadie.presentar('nada'))).toBe('no_encontrada')
  expect(await abierta(nadie.presentar({ id: 'suya' }))).toBe('no_encontrada')
})

test('quien sale de su cuenta deja de poder presentar, aunque su pantalla siga conectada', async () => {
  const { db, direccion, persona } = await abrirServidor()
  const ana = await persona('ana')
  db.guardarPresentacion(presentacion('suya', { diapositivas: [quiz('uno')] }), ana.id)
  const suya = pantalla(direccion, { cookie: ana.cookie })
  expect(await suya.presentar('suya')).toMatchObject({ ok: true })
  await ana.pedir('POST', '/api/cuenta/salir')
  expect(await suya.presentar('suya')).toMatchObject({ ok: false, error: 'no_autorizado' })
})

test('al borrar una cuenta se cierran sus salas, y las demás siguen', async () => {
  const { db, gestor, persona } = await abrirServidor()
  await persona('admin')
  const ana = await persona('ana')
  const leo = await persona('leo')
  const salas = [ana, leo].map(({ id }) => {
    db.guardarPresentacion(presentacion(id, { diapositivas: [quiz('uno')] }), id)
    return gestor.crear({ presentacionId: id }, { propietario: id })
  })
  for (const s of salas) unirse(s, { apodo: 'Eva' }, 'eva')
  expect((await ana.pedir('DELETE', '/api/cuenta', { contrasena: CONTRASENA })).estado).toBe(200)
  expect(salas.map(s => s.fase)).toEqual(['cerrada', 'sala'])
  expect([...db.historial()].map(h => h.sesionId)).toEqual([salas[1]?.id])
})
