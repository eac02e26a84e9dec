/** El programa de vendedores por la API: de la visita a un enlace hasta el pago de su comisión, y quién ve qué. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { REGLAS_REFERIDOS } from '#shared/referidos'
import { abrirServidor, CONTRASENA } from './servidor-de-prueba'

/**
 * The expected dates below are worked out from this instant, so changing it means redoing them.
 */
const HOY = '2026-03-10T10:00:00.000Z'
/**
 * Moves the clock in blocks of 24 hours; it does not run any timer.
 */
const pasarDias = (dias: number) => vi.setSystemTime(Date.now() + dias * 24 * 60 * 60_000)
// Date alone is faked. Timers stay real because the server and its requests need them to finish.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: Date.parse(HOY) }))
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

/** Quien administra, una vendedora, un código suyo y la forma de que alguien cree su cuenta. */
async function abrirVentas(promo: object = {}) {
  const servidor = await abrirServidor()
  const admin = await servidor.persona('admin')
  const luz = await servidor.persona('luz')
  const { db } = servidor
  // Numbers as text and a code with a hyphen, the way a form may send them; the API later shows
  // 25, 3 and 'VERANO25'. A test can replace any field through promo.
  const entrada = {
    codigo: 'verano-25',
    descuento: '25',
    meses: '3',
    vendedorId: 'luz',
    comision: 30,
    ...promo,
  }
  // The seller goes first because the code names her as its vendedorId. Her email has a space and
  // capitals to show that it is normalised, and no commission or code is sent, which is why the
  // panel later shows 20 and 'LUZ'.
  for (const [ruta, cuerpo] of [
    ['vendedores', { correo: ' LUZ@correo.es' }],
    ['promos', entrada],
  ] as const)
    expect((await admin.pedir('POST', `/api/admin/${ruta}`, cuerpo)).estado).toBe(201)

  async function registrar(nombre: string, extra: object = {}) {
    const correo = `${nombre.split(' ')[0]?.toLowerCase()}@cliente.es`
    const datos = { nombre, correo, contrasena: CONTRASENA, aceptaTerminos: true, ...extra }
    const alta = await servidor.pedir('POST', '/api/cuenta/registro', datos)
    // The cookie from the registration signs the later requests. alta is returned as well, for
    // tests where the registration itself may be refused.
    const cookie = String(alta.cabeceras['set-cookie'])
    // Las pruebas pasan meses enteros.
    db.db.exec(`UPDATE accesos SET caduca_en = '2099'`)
    const pedir = (metodo: string, ruta: string, con?: unknown) =>
      servidor.pedir(metodo, ruta, con, { cookie })
    const cambiarPlan = (plan: string, facturacion = 'mensual', codigo?: string) =>
      pedir('POST', '/api/cuenta/plan', { plan, facturacion, promo: codigo })
    return {
      alta,
      pedir,
      cambiarPlan,
      facturas: async () => (await pedir('GET', '/api/cuenta/facturas')).cuerpo,
    }
  }
  // A table name cannot be a bound parameter in SQL, so it is written into the query; pluck
  // returns the number instead of a row.
  const contar = (tabla: string) => db.db.prepare(`SELECT count(*) FROM ${tabla}`).pluck().get()
  return { ...servidor, admin, luz, registrar, contar }
}

test('de la visita al pago, y la vendedora nunca ve a quién trajo', async () => {
  const { pedir, admin, luz, registrar } = await abrirVentas()
  const visitar = async (codigo: unknown) => (await pedir('POST', '/api/referidos/visita', { codigo })).cuerpo
  // Accents and capitals do not matter. Both visits come from one address on one day, so the panel
  // below counts a single one.
  for (const codigo of ['lúz', 'LUZ']) expect(await visitar(codigo)).toEqual({ valido: true, nombre: 'luz' })
  // An incomplete code, an unknown one and no code at all get the same answer.
  for (const codigo of ['lu', 'nadie', null]) expect(await visitar(codigo)).toEqual({ valido: false })

  // Ana brings both the link and the code when she registers; Eva, a day later, just the link.
  const ana = await registrar('Ana María Gil', { ref: 'luz', promo: 'VERANO25' })
  pasarDias(1)
  const eva = await registrar('Eva', { ref: 'luz' })
  // No code is sent here: the one from Ana's registration applies by itself, as her invoice shows.
  await ana.cambiarPlan('equipo', 'anual')
  await eva.cambiarPlan('pro')
  // Pro costs 12 and Equipo 29, so the change charges the difference, 17. At 20%, Eva leaves 2.4 +
  // 3.4 = 5.8 in commissions.
  await eva.cambiarPlan('equipo')
  const [en, antes] = ['2026-03-11T10:00:00.000Z', HOY]
  expect(await ana.facturas()).toEqual([
    {
      numero: 'SIM-2026-0001',
      fecha: en,
      concepto: 'Plan Equipo · anual · código VERANO25',
      total: 261,
      anuladaEn: null,
    },
  ])
  // The latest invoice comes first.
  expect((await eva.facturas()).map((f: { concepto: string }) => f.concepto)).toEqual([
    'Plan Equipo · mensual · diferencia del cambio de plan',
    'Plan Pro · mensual',
  ])

  const deEva = { plan: 'Equipo', facturacion: 'mensual', comision: 5.8, registradoEn: en }
  const deAna = { plan: 'Equipo', facturacion: 'anual', comision: 78.3, registradoEn: antes }
  // The seller sees an initial and the domain of each email, never the whole address.
  const [nombreEva, nombreAna] = [{ correo: 'e***@cliente.es' }, { correo: 'a***@cliente.es' }]
  const mes = (m: string) => ({ mes: m, visitas: 0, registros: 0, altasPago: 0, ventas: 0, comision: 0 })
  // The sale is on 11 March and the commission becomes available 30 days later, on 10 April.
  const comision = (
    cliente: string,
    concepto: string,
    venta: number,
    importe: number,
    promo: string | null,
  ) => ({
    id: expect.stringMatching(/^[\w-]{12}$/),
    fecha: en,
    cliente,
    concepto,
    venta,
    promo,
    importe,
    estado: 'pendiente',
    disponibleEn: '2026-04-10T10:00:00.000Z',
    pagadaEn: null,
  })
  const panel = (await luz.pedir('GET', '/api/vendedor/panel')).cuerpo
  // Exact equality, so an extra field that revealed a client would fail. Sales are 29 + 261 = 290
  // and commissions 5.8 + 78.3 = 84.1, since the code pays 30% of Ana's 261 instead of the usual
  // 20%. Two registrations from one visit give 200% conversion. The monthly income of 52.2 is
  // Eva's 29 plus 23.2 for Ana's yearly plan.
  expect(panel).toEqual({
    vendedor: {
      usuarioId: 'luz',
      nombre: 'luz',
      correo: 'luz@correo.es',
      codigo: 'LUZ',
      comision: 20,
      activo: true,
      creadoEn: HOY,
    },
    enlace: '/?ref=LUZ',
    reglas: REGLAS_REFERIDOS,
    totales: {
      visitas: 1,
      registros: 2,
      clientesPago: 2,
      conversionRegistro: 200,
      conversionPago: 100,
      ventas: 290,
      ingresoMensual: 52.2,
      comisionPendiente: 84.1,
      comisionLista: 0,
      comisionSolicitada: 0,
      comisionPagada: 0,
    },
    meses: [
      ...['2025-10', '2025-11', '2025-12', '2026-01', '2026-02'].map(mes),
      { mes: '2026-03', visitas: 1, registros: 2, altasPago: 2, ventas: 290, comision: 84.1 },
    ],
    referidos: [
      { id: 'r1', nombre: 'Eva', ...nombreEva, ...deEva, estado: 'pago', ventas: 29 },
      { id: 'r2', nombre: 'Ana M.', ...nombreAna, ...deAna, estado: 'pago', ventas: 261 },
    ],
    comisiones: [
      comision('Eva', 'Equipo · mensual', 17, 3.4, null),
      comision('Eva', 'Pro · mensual', 12, 2.4, null),
      comision('Ana M.', 'Equipo · anual', 261, 78.3, 'VERANO25'),
    ],
    promos: [
      {
        codigo: 'VERANO25',
        tipo: 'porcentaje',
        descuento: 25,
        meses: 3,
        comision: 30,
        estado: 'activo',
        usos: 1,
        maxUsos: null,
        caducaEn: null,
      },
    ],
    licencias: {
      totales: { licencias: 2, activas: 2, ingresos: 290, comisiones: 84.1 },
      filas: [
        {
          id: 'l1',
          cliente: 'Eva',
          ...nombreEva,
          ...deEva,
          codigo: null,
          primerCobro: en,
          estado: 'activa',
          cobrado: 29,
        },
        {
          id: 'l2',
          cliente: 'Ana M.',
          ...nombreAna,
          ...deAna,
          codigo: 'VERANO25',
          primerCobro: en,
          estado: 'activa',
          cobrado: 261,
        },
      ],
    },
    datosCobro: null,
    solicitudes: [],
  })
  // The administrator gets the same panel, with its clients masked too.
  expect((await admin.pedir('GET', '/api/admin/vendedores/luz/panel')).cuerpo).toEqual(panel)
})

test('quien administra paga una vez, y el sitio donde se cobra deja de verse', async () => {
  const { admin, luz, registrar } = await abrirVentas()
  const pedirCobro = () => luz.pedir('POST', '/api/vendedor/solicitudes')
  // The extra spaces should go, and the comma is there for the CSV further down.
  const guardar = (dato: string) =>
    luz.pedir('PUT', '/api/vendedor/datos-cobro', { titular: ' Luz,  Sol ', metodo: 'twint', dato })
  // Two yearly plans without a code, each leaving a commission of 55.68, which add up to 111.36.
  for (const nombre of ['Ana', 'Eva'])
    await (await registrar(nombre, { ref: 'LUZ' })).cambiarPlan('equipo', 'anual')
  // One day short of the 30 that a commission has to wait.
  pasarDias(29)
  // Both conditions fail at this point, the payment details and the minimum; the missing details
  // are reported first.
  expect((await pedirCobro()).cuerpo.error).toBe('sin_datos_cobro')
  expect((await luz.pedir('GET', '/api/vendedor/datos-cobro')).cuerpo).toBe(null)
  const vista = { titular: 'Luz, Sol', metodo: 'twint', datoOculto: '•••• ••• 567' }
  expect((await guardar('079 123 45 67')).cuerpo).toEqual({ ...vista, actualizadoEn: expect.any(String) })
  // The 111.36 exists but is still pending, so the amount ready to collect is 0. The amounts use
  // non-breaking spaces.
  expect((await pedirCobro()).cuerpo).toEqual({
    error: 'bajo_minimo',
    mensaje:
      'Puedes solicitar el cobro cuando tengas al menos 100\u00a0US$ listos para cobrar (ahora: 0\u00a0US$).',
  })
  // Day 30: the commissions are released and go over the minimum of 100.
  pasarDias(1)
  const pedida = await pedirCobro()
  const solicitud = {
    id: expect.stringMatching(/^[\w-]{12}$/),
    creadaEn: '2026-04-09T10:00:00.000Z',
    importe: 111.36,
    comisiones: 2,
    estado: 'solicitada',
    metodo: 'twint',
    datoOculto: vista.datoOculto,
    pagadaEl: null,
    referencia: null,
    motivo: null,
    resueltaEn: null,
  }
  expect(pedida).toMatchObject({ estado: 201, cuerpo: solicitud })
  // With one request open, another cannot be made.
  expect((await pedirCobro()).cuerpo.error).toBe('solicitud_abierta')
  // Lo que cambie después no toca la que está en curso.
  await guardar('079 999 99 99')

  const [{ id }] = (await admin.pedir('GET', '/api/admin/pagos')).cuerpo
  const deQuien = {
    vendedorId: 'luz',
    vendedorNombre: 'luz',
    vendedorCorreo: 'luz@correo.es',
    titular: 'Luz, Sol',
  }
  // While the request is open, the administrator sees the full number, in international form,
  // because the payment depends on it. It is still the first one, ending in 567, although the
  // seller has since saved another.
  expect((await admin.pedir('GET', '/api/admin/pagos')).cuerpo).toEqual([
    { ...solicitud, ...deQuien, dato: '+41791234567' },
  ])
  const csv = await admin.pedir('GET', '/api/admin/pagos.csv')
  expect(csv.cabeceras).toMatchObject({
    'content-type': 'text/csv; charset=utf-8',
    'content-disposition': 'attachment; filename="velmot-pagos-pendientes-2026-04-09.csv"',
  })
  // An id may start with a hyphen, and then the CSV puts an apostrophe before it, as it does with
  // the + of the phone, so that a spreadsheet reads text and not a formula. Without this line the
  // test would fail for some ids.
  const celdaId = id.startsWith('-') ? `'${id}` : id
  // The holder's name is quoted for its comma even though the separator is a semicolon. The id
  // inside the concept has no apostrophe because it does not open the cell.
  expect(csv.cuerpo).toBe(
    `Solicitud;Fecha;Vendedor;Correo del vendedor;Titular;Método;Dato de cobro;Importe (USD);Comisiones;Concepto\r\n${celdaId};2026-04-09;luz;luz@correo.es;"Luz, Sol";TWINT;'+41791234567;111.36;2;Comisiones Velmot ${id}\r\n`,
  )

  const decidir = (accion: string, cuerpo: object, cual = id) =>
    admin.pedir('POST', `/api/admin/pagos/${cual}/${accion}`, cuerpo)
  // Once the request is resolved, the administrator also sees the number masked.
  expect((await decidir('rechazar', { motivo: ' Falta\n un  papel ' })).cuerpo).toMatchObject({
    estado: 'rechazada',
    motivo: 'Falta un papel',
    dato: vista.datoOculto,
  })
  // En América aún es la tarde del día 9, y ese día se paga.
  vi.setSystemTime('2026-04-10T01:30:00Z')
  // The rejection released both commissions, so the new request is for the same amount, this time
  // with the number ending in 999.
  const otra = (await pedirCobro()).cuerpo
  expect(otra).toMatchObject({ importe: 111.36, comisiones: 2, datoOculto: '•••• ••• 999' })
  const pagar = (fecha: string, cual = otra.id) => decidir('pagar', { fecha, referencia: 'TR-1' }, cual)
  // The clock is already on the 10th in UTC, yet the request counts as made on the 9th, so the 8th
  // is too early.
  expect((await pagar('2026-04-08')).cuerpo.mensaje).toBe(
    'La fecha del pago no puede ser anterior a la solicitud (2026-04-09).',
  )
  expect((await pagar('2026-04-12')).cuerpo.mensaje).toBe('La fecha del pago no puede ser futura.')
  expect((await pagar('2026-04-09')).cuerpo).toMatchObject({
    estado: 'pagada',
    pagadaEl: '2026-04-09',
    dato: otra.datoOculto,
  })
  // A paid request cannot be paid again, not even with another valid date.
  expect(await pagar('2026-04-10')).toMatchObject({ estado: 409, cuerpo: { error: 'ya_resuelta' } })
  expect(await pagar('2026-04-10', 'nada')).toMatchObject({ estado: 404, cuerpo: { error: 'no_encontrada' } })
  const { totales, comisiones } = (await luz.pedir('GET', '/api/vendedor/panel')).cuerpo
  // The whole amount has moved to paid, with nothing left ready or requested.
  expect(totales).toMatchObject({ comisionLista: 0, comisionSolicitada: 0, comisionPagada: 111.36 })
  // The payment was given as a day, and it is stored as noon UTC of that day.
  expect(comisiones[0]).toMatchObject({ estado: 'pagada', pagadaEn: '2026-04-09T12:00:00.000Z' })
})

test('el cambio de plan, su pago, el código y la comisión van juntos o no van', async () => {
  const { db, registrar, contar } = await abrirVentas()
  const ana = await registrar('Ana')
  const plan = async () => (await ana.pedir('GET', '/api/cuenta')).cuerpo.plan
  // One row is expected in each table after a good purchase: the use of the code, the charge and
  // the commission.
  const tablas = () => ['canjes_promo', 'cobros', 'comisiones'].map(contar)
  // A code on the free plan is refused with an explanation instead of being ignored.
  expect((await ana.cambiarPlan('gratis', 'mensual', 'VERANO25')).cuerpo.mensaje).toBe(
    'Los códigos promocionales solo se aplican a los planes de pago.',
  )
  expect((await ana.cambiarPlan('pro', 'mensual', 'OTRO')).cuerpo.error).toBe('promo_no_existe')
  // La última escritura falla, como en un disco lleno.
  db.db.exec(`CREATE TRIGGER lleno BEFORE INSERT ON comisiones BEGIN SELECT raise(ABORT, 'lleno'); END`)
  // The 500 below is expected, so its error is kept out of the test output.
  const callar = vi.spyOn(console, 'error').mockReturnValue()
  expect((await ana.cambiarPlan('pro', 'mensual', 'VERANO25')).estado).toBe(500)
  callar.mockRestore()
  // The commission is the write that fails, yet the plan, the use of the code and the charge are
  // gone as well.
  expect([await plan(), ...tablas()]).toEqual(['gratis', 0, 0, 0])
  // Ana registered without a link, so the code was what could tie her to the seller, and no trace
  // of that remains either.
  expect(db.usuarioPorCorreo('ana@cliente.es')?.referidoPor).toBe(null)

  db.db.exec('DROP TRIGGER lleno')
  // The same code works now: the failed attempt did not use it up.
  expect((await ana.cambiarPlan('pro', 'mensual', 'VERANO25')).cuerpo.plan).toBe('pro')
  expect([await plan(), ...tablas()]).toEqual(['pro', 1, 1, 1])
  // The three months run from the purchase, from 10 March to 10 June.
  expect((await ana.pedir('GET', '/api/promos/mia')).cuerpo).toEqual({
    codigo: 'VERANO25',
    tipo: 'porcentaje',
    descuento: 25,
    meses: 3,
    desde: HOY,
    hasta: '2026-06-10T10:00:00.000Z',
    vigente: true,
  })
  // Changing to another plan does not give the same person a second use.
  expect((await ana.cambiarPlan('equipo', 'mensual', 'VERANO25')).cuerpo.error).toBe('promo_ya_usada')
})

test('de dos altas a la vez con el último uso de un código, vale una', async () => {
  const { registrar, contar } = await abrirVentas({ maxUsos: 1 })
  const altas = await Promise.all(['Ana', 'Eva'].map(nombre => registrar(nombre, { promo: 'verano25' })))
  // Either of the two may win, so the results are sorted before comparing; as text, 201 goes
  // before 'promo_agotada'.
  expect(altas.map(a => a.alta.cuerpo.error ?? a.alta.estado).sort()).toEqual([201, 'promo_agotada'])
  // Three accounts: the administrator, the seller and whoever won. The registration that lost the
  // code did not leave an account behind.
  expect([contar('usuarios'), contar('canjes_promo')]).toEqual([3, 1])
})

test('cada cual llega solo a lo suyo', async () => {
  const { pedir, admin, luz, registrar } = await abrirVentas()
  const ana = await registrar('Ana')
  // The x ids do not exist and the bodies are empty, so a route that looked at them before the
  // permission would answer with a different error.
  const soloAdmin = [
    'GET /admin/vendedores',
    'POST /admin/vendedores',
    'PATCH /admin/vendedores/luz',
    'GET /admin/vendedores/luz/panel',
    'GET /admin/licencias',
    'POST /admin/simular-mes',
    'GET /admin/promos',
    'POST /admin/promos',
    'PATCH /admin/promos/x',
    'GET /admin/promos/x/usos',
    'GET /admin/pagos',
    'GET /admin/pagos.csv',
    'POST /admin/pagos/x/pagar',
    'POST /admin/pagos/x/rechazar',
  ]
  const soloVendedor = [
    'GET /vendedor/panel',
    'GET /vendedor/datos-cobro',
    'PUT /vendedor/datos-cobro',
    'POST /vendedor/solicitudes',
  ]
  const codigos = (quien: typeof pedir, rutas: string[]) =>
    Promise.all(
      rutas.map(async ruta => {
        const [metodo = '', camino] = ruta.split(' ')
        // A route that let the request through would give undefined here, and the sets below would
        // no longer match.
        return (await quien(metodo, `/api${camino}`, metodo === 'GET' ? undefined : {})).cuerpo.error
      }),
    )
  const todas = [...soloAdmin, ...soloVendedor, 'GET /cuenta/facturas', 'GET /promos/mia']
  // A set folds equal answers into one, so a single route that differs adds a second element and
  // fails.
  expect(new Set(await codigos(pedir, todas))).toEqual(new Set(['no_autenticado']))
  for (const quien of [ana, luz])
    expect(new Set(await codigos(quien.pedir, soloAdmin))).toEqual(new Set(['sin_permiso']))
  // Being an administrator does not open the seller's routes: they need a seller's account.
  for (const quien of [ana, admin])
    expect(new Set(await codigos(quien.pedir, soloVendedor))).toEqual(new Set(['sin_permiso']))

  // Quien pregunta por un código sin haber entrado no sabe de quién es, diga quien diga ser.
  const validar = async (quien: typeof pedir, cuerpo: object = {}) =>
    (await quien('POST', '/api/promos/validar', { codigo: 'verano25', ...cuerpo })).cuerpo
  const valida = { valido: true, codigo: 'VERANO25', tipo: 'porcentaje', descuento: 25, meses: 3 }
  // The email and the id in the body claim to be the seller's, but without a session they change
  // nothing and vendedor stays null.
  expect(await validar(pedir, { correo: 'luz@correo.es', id: 'luz' })).toEqual({ ...valida, vendedor: null })
  // A year of Pro is 115.2, or 9.6 a month. The code takes 25% off three months, 28.8 × 0.25 =
  // 7.2, which leaves 108.
  expect(await validar(ana.pedir, { plan: 'pro', facturacion: 'anual' })).toEqual({
    ...valida,
    vendedor: 'luz',
    ejemplo: { bruto: 115.2, descuento: 7.2, total: 108 },
  })
  // The seller cannot use her own code, which would pay her a commission on her own purchase.
  expect((await validar(luz.pedir)).error).toBe('promo_propia')
})
