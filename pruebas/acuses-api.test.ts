/** Lo mismo que en la sala, por HTTP: cuando una ruta contesta, lo que ha cambiado ya está en el archivo. */
import { createHash } from 'node:crypto'
import Sqlite from 'better-sqlite3'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { navegadorEn } from '../server/api/peticiones-de-prueba'
import { abrirServidor as abrirEnProceso, rutasDe } from '../server/api/servidor-de-prueba'
import type { BaseDatos } from '../server/db/base-datos'
import { quiz, sondeo } from '../server/sesiones/sala-de-prueba'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor({ VUPA_PLAN_LOCAL: '' })
})
afterAll(() => servidor?.cerrar())

/** De cada tabla, una huella de lo que tiene. */
function huellas({ db }: BaseDatos): Map<string, string> {
  const tablas = db
    .prepare<[], string>("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
    .pluck()
    .all()
  return new Map(
    tablas.map(tabla => {
      const filas = JSON.stringify(db.prepare(`SELECT * FROM ${tabla}`).all())
      return [tabla, createHash('sha1').update(filas).digest('hex')]
    }),
  )
}

type Quien = 'luz' | 'ana'
/** Lo que contestó una ruta de más arriba. */
type De = (ruta: string) => Record<string, string>
type Peticion = [quien: Quien, cuerpo?: object, ...ids: (string | undefined)[]]

const CLAVE = 'una clave larga'
const contrasena = CLAVE
const correo = 'ana@correo.es'
const diapositivas = [quiz('x')]
const promo = { codigo: 'FERIA', descuento: 50, meses: 3 }
/** Pasa la garantía de las comisiones, y llegan para pedir el cobro. */
function esperarGarantia() {
  const base = new Sqlite(servidor.rutaDb)
  base.exec("UPDATE comisiones SET fecha = '2020-01-01T00:00:00.000Z', importe = 120")
  base.close()
}

/** En este orden. De cada ruta que no es GET, las tablas en que queda lo que hace, y una petición. */
const RUTAS: Record<string, [guarda: string, pedir: (de: De) => Peticion]> = {
  'POST /cuenta/registro': [
    'accesos usuarios',
    () => ['ana', { nombre: 'Ana', correo, contrasena, aceptaTerminos: true }],
  ],
  'PATCH /cuenta': ['usuarios', () => ['ana', { nombre: 'Ana Gil' }]],
  'POST /cuenta/contrasena': ['accesos usuarios', () => ['ana', { actual: CLAVE, nueva: CLAVE }]],
  'POST /cuenta/recuperar': ['recuperaciones', () => ['ana', { correo }]],
  'POST /cuenta/restablecer': [
    'accesos recuperaciones usuarios',
    de => ['ana', { token: de('POST /cuenta/recuperar').enlaceLocal?.split('/').at(-1), nueva: CLAVE }],
  ],
  'POST /cuenta/entrar': ['accesos', () => ['ana', { correo, contrasena }]],

  'POST /admin/vendedores': ['usuarios vendedores', () => ['luz', { correo }]],
  'PATCH /admin/vendedores/:id': [
    'vendedores',
    de => ['luz', { comision: 30 }, de('POST /cuenta/registro').id],
  ],
  'POST /referidos/visita': ['visitas_ref', de => ['luz', { codigo: de('POST /admin/vendedores').codigo }]],
  'POST /admin/promos': ['promos', de => ['luz', { ...promo, vendedorId: de('POST /cuenta/registro').id }]],
  'PATCH /admin/promos/:id': ['promos', de => ['luz', { meses: 4 }, de('POST /admin/promos').id]],
  'POST /promos/validar': ['', () => ['luz', { codigo: promo.codigo }]],
  'POST /cuenta/plan': [
    'canjes_promo cobros comisiones usuarios',
    () => ['luz', { plan: 'equipo', facturacion: 'mensual', promo: promo.codigo }],
  ],
  'POST /admin/simular-mes': ['cobros comisiones', () => ['luz']],
  'PUT /vendedor/datos-cobro': [
    'datos_cobro',
    () => ['ana', { titular: 'Ana Gil', metodo: 'paypal', dato: correo }],
  ],
  'POST /vendedor/solicitudes': [
    'comisiones solicitudes_cobro',
    () => {
      esperarGarantia()
      return ['ana']
    },
  ],
  'POST /admin/pagos/:id/pagar': [
    'comisiones solicitudes_cobro',
    de => [
      'luz',
      { fecha: new Date().toISOString().slice(0, 10), referencia: 'TR-1' },
      de('POST /vendedor/solicitudes').id,
    ],
  ],

  'POST /presentaciones': ['presentaciones', () => ['luz', { titulo: 'Reto', tipo: 'reto', diapositivas }]],
  'PUT /presentaciones/:id': [
    'presentaciones',
    de => ['luz', { titulo: 'Otro' }, de('POST /presentaciones').id],
  ],
  'POST /presentaciones/importar': [
    'presentaciones',
    () => ['luz', { titulo: 'De un archivo', diapositivas }],
  ],
  'POST /presentaciones/:id/duplicar': ['presentaciones', de => ['luz', {}, de('POST /presentaciones').id]],
  'POST /presentaciones/:id/plantilla': ['presentaciones', de => ['luz', {}, de('POST /presentaciones').id]],
  'POST /importar': ['', () => ['luz', { texto: '¿Hay vida en Marte?\n* No\n- Sí' }]],
  'POST /presentaciones/:id/compartido': [
    'compartidos',
    de => ['luz', { correo }, de('POST /presentaciones').id],
  ],
  'DELETE /presentaciones/:id/compartido/:usuarioId': [
    'compartidos',
    de => ['luz', undefined, de('POST /presentaciones').id, de('POST /cuenta/registro').id],
  ],
  'POST /carpetas': ['carpetas', () => ['luz', { nombre: 'Mías' }]],
  'PATCH /carpetas/:id': ['carpetas', de => ['luz', { nombre: 'Nuestras' }, de('POST /carpetas').id]],
  'PATCH /presentaciones/:id/carpeta': [
    'carpeta_presentaciones',
    de => ['luz', { carpetaId: de('POST /carpetas').id }, de('POST /presentaciones').id],
  ],
  'DELETE /carpetas/:id': [
    'carpeta_presentaciones carpetas',
    de => ['luz', undefined, de('POST /carpetas').id],
  ],
  'POST /temas': ['temas', () => ['luz', { nombre: 'Mío', marca: {} }]],
  'PATCH /temas/:id': ['temas', de => ['luz', { nombre: 'Nuestro' }, de('POST /temas').id]],
  'DELETE /temas/:id': ['temas', de => ['luz', undefined, de('POST /temas').id]],

  'POST /retos': ['retos', de => ['luz', { presentacionId: de('POST /presentaciones').id, formato: '1v1' }]],
  'POST /retos/:token/unirse': ['reto_jugadores', de => ['ana', { nombre: 'Ana' }, de('POST /retos').token]],
  'POST /retos/:token/abrir': ['reto_jugadores', de => ['ana', {}, de('POST /retos').token]],
  'POST /retos/:token/responder': [
    'reto_jugadores',
    de => [
      'ana',
      { indice: 0, respuesta: { tipo: 'verdadero_falso', valor: true } },
      de('POST /retos').token,
    ],
  ],
  'POST /retos/:token/revancha': ['retos', de => ['ana', {}, de('POST /retos').token]],

  'POST /historial/:sesionId/enlace': ['enlaces_resultados', de => ['luz', {}, de('sala').sesionId]],
  'DELETE /historial/:sesionId/enlace': ['enlaces_resultados', de => ['luz', undefined, de('sala').sesionId]],
  'POST /cierre/:pin/:token': [
    'valoraciones',
    de => ['ana', { estrellas: 5 }, de('sala').pin, de('sala').token],
  ],

  'DELETE /historial/:sesionId': [
    'copias participantes resultados_finales sesiones valoraciones',
    de => ['luz', undefined, de('sala').sesionId],
  ],

  'DELETE /presentaciones/:id': ['presentaciones', de => ['luz', undefined, de('POST /presentaciones').id]],
  'DELETE /cuenta': ['accesos datos_cobro promos usuarios vendedores', () => ['ana', { contrasena }]],
  'POST /cuenta/salir': ['accesos', () => ['luz', {}]],
}
/** Una petición de cobro se paga o se rechaza; las invitaciones salen por correo, y aquí no lo hay. */
const APARTE = ['POST /admin/pagos/:id/rechazar', 'POST /cuenta/invitar']

test('toda ruta que cambia algo está en la tabla', async () => {
  const { api } = await abrirEnProceso()
  // Con «:accion» solo hay frenos.
  const cambian = rutasDe(api).filter(ruta => !/^GET |^\*|:accion/.test(ruta))
  expect([...new Set(cambian)].sort()).toEqual([...Object.keys(RUTAS), ...APARTE].sort())
})

test('lo que cambia una ruta está guardado cuando contesta', async () => {
  const { base, cookie, presentar } = servidor
  const { pin, acuse, orden, entrar } = await presentar([sondeo('s')])
  const { token } = await entrar('Eva')
  await orden('terminar')
  const contestado: Record<string, Record<string, string>> = {
    sala: { pin, token, sesionId: `${acuse.ok && acuse.sesionId}` },
  }
  const de: De = ruta => contestado[ruta] ?? {}
  const ana = navegadorEn(base)
  const luz = navegadorEn(base)
  const guardado: Record<string, string> = {}
  for (const [clave, [, pedir]] of Object.entries(RUTAS)) {
    const [quien, cuerpo, ...ids] = pedir(de)
    const [metodo = '', ruta = ''] = clave.split(' ')
    const cabeceras = {
      ...(quien === 'luz' && { cookie }),
      'x-jugador': de('POST /retos/:token/unirse').jugador ?? '',
    }
    const antes = await servidor.trasMorir(huellas)
    const donde = `/api${ruta.replace(/:\w+/g, () => ids.shift() ?? '')}`
    const r = await (quien === 'luz' ? luz : ana).pedir(metodo, donde, cuerpo, cabeceras)
    const despues = await servidor.trasMorir(huellas)
    expect(r.estado, `${clave}: ${r.cuerpo.mensaje}`).toBeLessThan(300)
    contestado[clave] = r.cuerpo
    guardado[clave] = [...despues.keys()]
      .filter(t => antes.get(t) !== despues.get(t))
      .sort()
      .join(' ')
  }
  expect(guardado).toEqual(
    Object.fromEntries(Object.entries(RUTAS).map(([ruta, [guarda]]) => [ruta, guarda])),
  )
})
