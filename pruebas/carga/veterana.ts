/** Lo que ha juntado en muchos años la cuenta que administra: presenta cada día, y además vende. */
import { DIA_MS } from '#shared/dias'
import type { BaseDatos } from '../../server/db/base-datos'
import { cuenta, presentacion, sesion } from '../../server/db/datos-de-prueba'
import { repetir, sentar } from './almacen'

const PRESENTACIONES = 4000
const SESIONES = 20_000
const PERSONAS = 5000
const CODIGOS = 200
const CLIENTES = 5000
const PAGOS_POR_CLIENTE = 20
const VISITAS = 200_000

const haceDias = (dias: number) => new Date(Date.now() - dias * DIA_MS).toISOString()

/** Devuelve las rutas de sus listas más largas. */
export function llenarVeterana(db: BaseDatos): string[] {
  const id = db.db.prepare<[], string>('SELECT id FROM usuarios').pluck().get() as string
  db.tx(() => {
    presentar(db, id)
    vender(db, id)
  })
  return [
    ...['presentaciones', 'temas', 'carpetas', 'historial', 'historial/aciertos', 'historial/llena'],
    'historial/cuentas',
    ...['historial/llena/csv', 'ligas', 'ligas/3B', 'cuenta/exportar', 'cuenta/plan/uso', 'vendedor/panel'],
    ...['admin/vendedores', 'admin/licencias', 'admin/pagos', 'admin/promos', `admin/vendedores/${id}/panel`],
  ]
}

function presentar(db: BaseDatos, propietario: string) {
  db.guardarPresentacion(presentacion('clase'), propietario)
  repetir(db, 'presentaciones', 'clase', PRESENTACIONES)
  db.crearSesion(sesion('dada', { propietario, presentacionId: 'clase' }))
  repetir(db, 'sesiones', 'dada', SESIONES)
  db.db.exec(`UPDATE sesiones SET empezada_en = strftime('%FT%T.000Z', '2020-01-01', rowid || ' hours')`)
  const fila = { avatar: '🦊', puntos: 100, ganador: false, insignias: [] }
  for (let i = 1; i < SESIONES; i++) {
    sentar(db, `dada${i}`, 5)
    db.guardarLiga(`dada${i}`, '3B', [
      { ...fila, apodo: 'Ana' },
      { ...fila, apodo: 'Leo' },
    ])
  }

  const nube = { id: 'd', tipo: 'nube' as const, titulo: 'Di algo', tiempo: null, puntos: 0, maxPalabras: 1 }
  const llena = presentacion('llena', { diapositivas: [nube] })
  db.crearSesion(sesion('llena', { propietario, presentacion: llena }))
  sentar(db, 'llena', PERSONAS)
  for (let i = 0; i < PERSONAS; i++)
    db.guardarRespuesta('llena', 0, {
      participanteId: `llena-${i}`,
      diapositivaId: 'd',
      respuesta: { tipo: 'nube', palabras: [`palabra ${i}`] },
      correcta: null,
      puntos: 0,
      tiempoMs: 1000,
    })
}

/** Ha traído a todos esos clientes, que le han dado cien mil comisiones. */
function vender(db: BaseDatos, id: string) {
  const preparar = (tabla: string, campos: string) =>
    db.db.prepare(`INSERT INTO ${tabla} (${campos}) VALUES (${campos.replaceAll(/\w+/g, '?')})`)
  const promo = preparar('promos', 'id, codigo, descuento, meses, vendedor_id, creado_en')
  const canje = preparar('canjes_promo', 'usuario_id, promo_id, fecha')
  const cobro = preparar(
    'cobros',
    'id, usuario_id, plan, facturacion, importe, bruto, promo_id, fecha, numero',
  )
  const comision = preparar('comisiones', 'id, vendedor_id, cobro_id, cliente_id, importe, fecha, pagada_en')
  const visita = preparar('visitas_ref', 'codigo, fecha')

  preparar('vendedores', 'usuario_id, codigo, comision, creado_en').run(id, 'ANA', 20, haceDias(800))
  for (let p = 0; p < CODIGOS; p++) promo.run(`p${p}`, `CODIGO${p}`, 20, 3, id, haceDias(p))
  for (let c = 0; c < CLIENTES; c++) {
    const [cliente, codigo] = [`c${c}`, `p${c % CODIGOS}`]
    const plan = (['gratis', 'pro', 'equipo'] as const)[c % 3]
    const creadoEn = haceDias(30 * PAGOS_POR_CLIENTE + (c % 300))
    db.crearUsuario(cuenta(cliente, { nombre: `Persona Número ${c}`, plan, referidoPor: id, creadoEn }))
    canje.run(cliente, codigo, creadoEn)
    for (let n = 0; n < PAGOS_POR_CLIENTE; n++) {
      const [pago, en] = [`${cliente}-${n}`, haceDias(30 * n + (c % 30))]
      cobro.run(pago, cliente, 'pro', 'mensual', 9.6, 12, codigo, en, c * PAGOS_POR_CLIENTE + n + 1)
      comision.run(pago, id, pago, cliente, 1.92, en, n > 2 ? en : null)
    }
  }
  for (let n = 0; n < VISITAS; n++) visita.run('ANA', haceDias(n % 700))
}
