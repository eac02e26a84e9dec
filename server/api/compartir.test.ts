/*
 * Exercises sharing through real HTTP requests against a test server: what owners, viewers and
 * editors may do, how usage is counted, which invitations are refused and where plan limits fall.
 * The tests open their own server, create accounts with persona and usually seed presentation p
 * straight into the database, so that setup doesn't pass through the routes being checked.
 * Requests then go out with an account's own session, and assertions look at both the reply and
 * the stored owner. Order matters inside a test, because later steps build on the shares, copies
 * and plans left by earlier ones.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { presentacion } from '../db/datos-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

const RUTA = '/api/presentaciones/p'

// The owner needs the pro plan because eva is invited as an editor, which the free plan refuses.
test('cada papel puede lo suyo', async () => {
  const { db, persona } = await abrirServidor()
  const ana = await persona('ana', 'pro')
  const leo = await persona('leo')
  const eva = await persona('eva')
  db.guardarPresentacion(presentacion('p'), ana.id)
  // Leaving rol out drops it from the JSON body, so the first invitation also checks that the
  // default is to view.
  const compartir = (correo: string, rol?: string) => ana.pedir('POST', `${RUTA}/compartido`, { correo, rol })

  const conLeo = { presentacionId: 'p', usuarioId: leo.id, nombre: 'leo', correo: leo.correo, rol: 'ver' }
  // Spaces and capitals in the address must not stop the account from being found.
  expect(await compartir(' LEO@correo.es ')).toMatchObject({ estado: 201, cuerpo: conLeo })
  expect((await compartir(eva.correo, 'editar')).estado).toBe(201)
  expect((await leo.pedir('GET', `${RUTA}/compartido`)).cuerpo).toHaveLength(2)
  // Someone invited sees the owner's plan and whose it is, while the owner sees the plan alone.
  expect((await leo.pedir('GET', `${RUTA}/plan`)).cuerpo).toEqual({ plan: 'pro', de: 'ana' })
  expect((await ana.pedir('GET', `${RUTA}/plan`)).cuerpo).toEqual({ plan: 'pro' })
  expect((await leo.pedir('GET', '/api/presentaciones')).cuerpo).toContainEqual(
    expect.objectContaining({ id: 'p', compartidaConmigo: 'ver' }),
  )

  expect(await leo.pedir('PUT', RUTA, {})).toMatchObject({
    estado: 403,
    cuerpo: {
      error: 'sin_permiso',
      mensaje: 'Solo puedes ver esta presentación. Pide permiso para editarla.',
    },
  })
  expect((await eva.pedir('PUT', RUTA, { titulo: 'De Eva' })).cuerpo.titulo).toBe('De Eva')
  // Editing doesn't transfer ownership: after eva's PUT the presentation still belongs to ana.
  expect(db.propietarioDe('p')).toBe(ana.id)
  expect((await eva.pedir('DELETE', RUTA)).estado).toBe(403)
  // Viewing is enough to duplicate, and the copy belongs to whoever made it.
  const { cuerpo: copia } = await leo.pedir('POST', `${RUTA}/duplicar`)
  expect(db.propietarioDe(copia.id)).toBe(leo.id)
  expect((await eva.pedir('POST', `${RUTA}/compartido`, { correo: leo.correo })).estado).toBe(403)

  // A guest can't remove another guest but can leave. After leaving, the presentation answers 404
  // rather than 403, and a second removal by the owner reports that there was nothing to remove.
  expect((await leo.pedir('DELETE', `${RUTA}/compartido/${eva.id}`)).estado).toBe(403)
  expect((await leo.pedir('DELETE', `${RUTA}/compartido/${leo.id}`)).cuerpo).toEqual({ ok: true })
  expect((await leo.pedir('GET', RUTA)).estado).toBe(404)
  expect((await ana.pedir('DELETE', `${RUTA}/compartido/${leo.id}`)).cuerpo.mensaje).toBe(
    'Esa persona no tenía esta presentación compartida.',
  )
})

test('el uso del plan cuenta lo propio sin la demo, y a quienes colaboran en la que más', async () => {
  const { db, persona } = await abrirServidor()
  const [ana, leo, eva] = [await persona('ana', 'pro'), await persona('leo'), await persona('eva')]
  const uso = async () => (await ana.pedir('GET', '/api/cuenta/plan/uso')).cuerpo
  // p and q belong to ana and r to eva, so r must not count in ana's usage even though it is
  // shared with her below.
  for (const id of ['p', 'q', 'r']) db.guardarPresentacion(presentacion(id), id === 'r' ? eva.id : ana.id)
  for (const [id, quien] of [
    ['p', leo],
    ['q', leo],
    ['q', eva],
    ['r', ana],
  ] as const)
    db.compartir(id, quien.id, 'ver')
  // p has one guest and q has two, so the collaborator figure is 2, the highest for a single
  // presentation, and not 3, the sum of the shares.
  expect(await uso()).toEqual({ presentaciones: 2, participantes: null, colaboradores: 2 })
})

// The first row sends no address and still gets the role message, which fixes the order of the
// checks: role first, then address, then the account.
test.each([
  [{ rol: 'dueno' }, 400, 'El permiso debe ser «ver» o «editar».'],
  [{ correo: ' ' }, 400, 'Escribe el correo de la persona.'],
  [{ correo: 'ana@correo.es' }, 400, 'Esta presentación ya es tuya.'],
  [
    { correo: 'nadie@correo.es' },
    404,
    'No hay ninguna cuenta con ese correo en este Velmot. Pídele que se cree una y vuelve a intentarlo.',
  ],
])('no se comparte con %j', async (cuerpo, estado, mensaje) => {
  const { db, persona } = await abrirServidor()
  const ana = await persona('ana')
  db.guardarPresentacion(presentacion('p'), ana.id)
  expect(await ana.pedir('POST', `${RUTA}/compartido`, cuerpo)).toMatchObject({ estado, cuerpo: { mensaje } })
})

test('cincuenta correos sin cuenta en un día, y ya no dice de nadie si la tiene', async () => {
  // The limit doesn't apply to exempt visitors, so the requests below use the public host instead
  // of the usual local one.
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
  // Registered before anything can fail, so the variable is restored even when an assertion
  // throws.
  onTestFinished(() => void vi.unstubAllEnvs())
  const { db, persona, pedir } = await abrirServidor()
  const [ana, leo] = [await persona('ana'), await persona('leo')]
  db.guardarPresentacion(presentacion('p'), ana.id)
  const compartir = async (correo: string) =>
    (await pedir('POST', `${RUTA}/compartido`, { correo }, { host: 'velmot.test', cookie: ana.cookie }))
      .estado
  // Fifty unknown addresses get 404. The known one is tried between them 49 times and keeps
  // working, which shows that successful shares don't spend the allowance. It is skipped after the
  // fiftieth miss, when it would already be refused.
  for (let i = 0; i < 50; i++) {
    expect(await compartir(`nadie${i}@correo.es`)).toBe(404)
    if (i < 49) expect(await compartir(leo.correo)).toBe(201)
  }
  // Once the allowance is spent, a known and an unknown address get the same 429, so the reply no
  // longer tells them apart.
  expect([await compartir('otro@correo.es'), await compartir(leo.correo)]).toEqual([429, 429])
})

test('cada plan dice hasta dónde llega y cuál llega más lejos', async () => {
  const { db, persona } = await abrirServidor()
  const ana = await persona('ana')
  db.guardarPresentacion(presentacion('p'), ana.id)
  const otros = await Promise.all(['leo', 'eva', 'pau'].map(nombre => persona(nombre)))
  const editar = (i: number) =>
    ana.pedir('POST', `${RUTA}/compartido`, { correo: otros[i]?.correo, rol: 'editar' })

  // The plan in the reply is the one to move up to, not the current one: free points to pro, and
  // pro to equipo.
  const limite = (plan: string, mensaje: string) => ({
    estado: 402,
    cuerpo: { error: 'limite_plan', mensaje, plan },
  })
  expect(await editar(0)).toMatchObject(
    limite('pro', 'Con el plan Gratis puedes compartir para ver, pero no para editar.'),
  )
  db.actualizarUsuario(ana.id, { plan: 'pro' })
  // Quien ya edita no cuenta otra vez.
  for (const i of [0, 1, 0]) expect((await editar(i)).estado).toBe(201)
  // Two editors are already in place, so the third person is refused.
  expect(await editar(2)).toMatchObject(
    limite('equipo', 'Con el plan Pro puedes compartir para editar con 2 personas.'),
  )

  // Back on the free plan, p plus four copies make the five that fit.
  db.actualizarUsuario(ana.id, { plan: 'gratis' })
  for (let i = 0; i < 4; i++) expect((await ana.pedir('POST', `${RUTA}/duplicar`)).estado).toBe(201)
  const llena = limite(
    'pro',
    'Con el plan Gratis puedes guardar hasta 5 presentaciones. Borra alguna o cambia de plan para crear más.',
  )
  const otra = [
    '/presentaciones',
    '/presentaciones/importar',
    '/presentaciones/p/duplicar',
    '/presentaciones/p/plantilla',
  ]
  // The empty body would not be a valid import, so getting the plan error there shows that the
  // limit is checked before the file is read.
  for (const ruta of otra) expect(await ana.pedir('POST', `/api${ruta}`, {})).toMatchObject(llena)
  expect(await ana.pedir('POST', '/api/temas', {})).toMatchObject(
    limite(
      'pro',
      'Con el plan Gratis puedes usar los temas de Velmot. Para crear y guardar los tuyos, mejora tu plan.',
    ),
  )
})
