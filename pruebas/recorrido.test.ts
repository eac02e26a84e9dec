/** Todo lo que una persona hace con Velmot, de crear su cuenta a borrarla, sin una sola de nuestras páginas. */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { navegadorEn } from '../server/api/peticiones-de-prueba'
import { publico } from '../server/sesiones/pantallas-de-prueba'
import { arrancar } from './servidor'

type Navegador = ReturnType<typeof navegadorEn>
/**
 * The tests share this server and must run in order: each one builds on the accounts, presentation
 * and games left by those before it, so a single one can't be run alone.
 */
let servidor: Awaited<ReturnType<typeof arrancar>>
/** Luz administra, la historia es de Ada y hay quien mira sin cuenta. */
let luz: Navegador
let ada: Navegador
/**
 * Never registers. Through this client the tests check what can be reached with just a link or a
 * PIN.
 */
let nadie: Navegador
beforeAll(async () => {
  servidor = await arrancar()
  ;[luz, ada, nadie] = [navegadorEn(servidor.base), navegadorEn(servidor.base), navegadorEn(servidor.base)]
})
// If the server failed to start there is nothing to close, and the optional call keeps that first
// error from being hidden by another.
afterAll(() => servidor?.cerrar())

const contrasena = 'una clave larga'
const registrar = (quien: Navegador, nombre: string) =>
  quien.pedir('POST', '/api/cuenta/registro', {
    nombre,
    correo: `${nombre}@Correo.es`,
    contrasena,
    aceptaTerminos: true,
  })

test('crea su cuenta', async () => {
  // Luz must go first. The first account on an empty server is expected to be the administrator,
  // and Ada's, the second, a customer.
  expect(await registrar(luz, 'Luz')).toMatchObject({ estado: 201, cuerpo: { rol: 'admin' } })
  expect((await ada.pedir('GET', '/api/cuenta')).cuerpo).toEqual({
    error: 'no_autenticado',
    mensaje: 'Entra en tu cuenta para continuar.',
  })
  const { estado, cuerpo, cabeceras } = await registrar(ada, 'Ada')
  expect(estado).toBe(201)
  expect(cuerpo).toMatchObject({ nombre: 'Ada', correo: 'ada@correo.es', plan: 'gratis', rol: 'cliente' })
  // The cookie lasts 2592000 seconds, which is 30 days of 86400.
  expect(cabeceras['set-cookie']).toEqual([
    expect.stringMatching(/^vupa_sesion=[\w-]{43}; Path=\/; HttpOnly; SameSite=Lax; Max-Age=2592000$/),
  ])
  // Asking again with the cookie just received must give the same account as the registration did.
  expect((await ada.pedir('GET', '/api/cuenta')).cuerpo).toEqual(cuerpo)
})

/**
 * The API path of Ada's presentation, set in the next test and used up to the last one, where it
 * must no longer answer.
 */
let clase: string
test('prepara su clase con lo que ya tenía escrito', async () => {
  const creada = await ada.pedir('POST', '/api/presentaciones', { titulo: 'Los planetas' })
  expect(creada).toMatchObject({ estado: 201, cuerpo: { diapositivas: [] } })
  clase = `/api/presentaciones/${creada.cuerpo.id}`

  // Two ways of writing a question: with lettered options, where the asterisk marks the right one,
  // and with none, which becomes an open question.
  const texto = '1. ¿Cuál es el planeta más grande?\na) Marte\n* b) Júpiter\n\n¿Qué planeta visitarías?'
  // Here the right answer is given by position: 1 is «Verdadero». A pair of true and false options
  // becomes its own type of slide.
  const csv = 'pregunta;a;b;correcta\nVenus es el más caliente;Verdadero;Falso;1'
  // Also requires an empty list of warnings, so a line that was skipped with a notice would fail
  // here.
  const importar = async (cuerpo: object) => {
    const r = await ada.pedir('POST', '/api/importar', cuerpo)
    expect(r).toMatchObject({ estado: 200, cuerpo: { avisos: [] } })
    return r.cuerpo.diapositivas as Diapositiva[]
  }
  const diapositivas = [...(await importar({ texto })), ...(await importar({ texto: csv, formato: 'csv' }))]
  // The order matters later on: the game answers these three slides by their position.
  expect(diapositivas.map(d => d.tipo)).toEqual(['eleccion', 'abierta', 'verdadero_falso'])
  // Sends the slides without a title, and the title must still be there afterwards.
  expect(await ada.pedir('PUT', clase, { diapositivas })).toMatchObject({
    estado: 200,
    cuerpo: { titulo: 'Los planetas', diapositivas },
  })

  const archivo = await ada.pedir('GET', `${clase}/exportar`)
  expect(archivo.cabeceras['content-disposition']).toBe('attachment; filename="velmot-los-planetas.json"')
  // The exported file goes back in exactly as it came out, so the two formats have to agree.
  const importada = await ada.pedir('POST', '/api/presentaciones/importar', archivo.cuerpo)
  expect(importada).toMatchObject({ estado: 201, cuerpo: { diapositivas } })
  const doble = await ada.pedir('POST', `${clase}/duplicar`)
  expect(doble).toMatchObject({ estado: 201, cuerpo: { titulo: 'Los planetas (copia)' } })
  // Both copies are removed because the later lists are compared by length as well as by content.
  for (const { cuerpo } of [importada, doble])
    expect(await ada.pedir('DELETE', `/api/presentaciones/${cuerpo.id}`)).toMatchObject({
      estado: 200,
      cuerpo: { ok: true },
    })
})

test('la ordena, la comparte y guarda su estilo', async () => {
  // Spaces at the ends are dropped and the double one inside becomes single, so the name is stored
  // as «3.º B».
  const carpeta = await ada.pedir('POST', '/api/carpetas', { nombre: ' 3.º  B ', color: 'menta' })
  expect(carpeta).toMatchObject({ estado: 201, cuerpo: { nombre: '3.º B', numPresentaciones: 0 } })
  const { id } = carpeta.cuerpo
  expect((await ada.pedir('PATCH', `${clase}/carpeta`, { carpetaId: id })).cuerpo.carpetaId).toBe(id)
  expect((await ada.pedir('GET', '/api/carpetas')).cuerpo.carpetas).toMatchObject([{ numPresentaciones: 1 }])

  // A function because the same invitation is sent twice: refused with 402 on the free plan and
  // accepted after the change to Pro. The space and the capitals in the address must not prevent
  // finding Luz.
  const invitar = () => ada.pedir('POST', `${clase}/compartido`, { correo: ' LUZ@correo.es', rol: 'editar' })
  expect(await invitar()).toMatchObject({
    estado: 402,
    cuerpo: {
      error: 'limite_plan',
      mensaje: 'Con el plan Gratis puedes compartir para ver, pero no para editar.',
      plan: 'pro',
    },
  })
  const tema = { nombre: 'Espacio', marca: { colorFondo: '#101030' } }
  expect((await ada.pedir('POST', '/api/temas', tema)).estado).toBe(402)
  expect((await ada.pedir('POST', '/api/cuenta/plan', { plan: 'pro' })).cuerpo.plan).toBe('pro')
  expect(await ada.pedir('POST', '/api/temas', tema)).toMatchObject({ estado: 201, cuerpo: tema })
  expect(await invitar()).toMatchObject({ estado: 201, cuerpo: { nombre: 'Luz', rol: 'editar' } })

  const deLuz = (await luz.pedir('GET', '/api/presentaciones')).cuerpo
  // Matching a list also fixes its length, so Luz sees these two presentations and nothing else of
  // Ada's.
  expect(deLuz).toMatchObject([{ demo: true }, { titulo: 'Los planetas', compartidaConmigo: 'editar' }])
  // This change stays: from here on the title is «El sistema solar» in the games, the history and
  // the exported data.
  expect((await luz.pedir('PUT', clase, { titulo: 'El sistema solar' })).estado).toBe(200)
  // Permission to edit doesn't include deleting.
  expect(await luz.pedir('DELETE', clase)).toMatchObject({ estado: 403, cuerpo: { error: 'sin_permiso' } })

  const plantilla = await ada.pedir('POST', `${clase}/plantilla`, { titulo: 'Mi plantilla' })
  expect(plantilla).toMatchObject({ estado: 201, cuerpo: { plantillaPropia: true } })
  expect((await ada.pedir('GET', '/api/presentaciones?plantillas=1')).cuerpo).toHaveLength(16)
})

/** Lo que le queda a Noa en el móvil: el PIN y su clave, de la última partida. */
let noa: string
test('la presenta dos veces, y la gente juega y la valora', async () => {
  const diapositivas: Diapositiva[] = (await ada.pedir('GET', clase)).cuerpo.diapositivas
  const [grande] = diapositivas
  // Tells TypeScript that the slide has options, and stops with a clear message if the import
  // order ever changes.
  if (grande?.tipo !== 'eleccion') throw new Error('La primera ya no es de elegir.')
  // With true it gives the ids of the right options and with false the others: here Júpiter and
  // Marte.
  const opciones = (buenas: boolean) =>
    grande.opciones.map(o => o.id).filter(id => grande.correctas.includes(id) === buenas)
  // The game needs only the id, the last piece of the path. Ada's cookie is what lets her present.
  const { presentar, pantalla } = publico(servidor.base, () => clase.split('/').at(-1), {
    cookie: ada.cookie(),
  })
  const ajena = await pantalla().pedir('presentador:crear', { presentacionId: 'nada' })
  expect(ajena).toEqual({ ok: false, error: 'no_encontrada', mensaje: 'No encontramos esa presentación.' })

  // The number is how many Noa gets right in each game. She always gets the first question; the
  // third, whose answer is true, only in the second game. Leo misses both every time.
  for (const aciertos of [1, 2]) {
    const { pin, acuse, orden, abrirRespuestas, entrar } = await presentar([], { grupo: '3.º B' })
    expect(acuse).toMatchObject({ ok: true })
    expect((await nadie.pedir('GET', `/api/sesiones/${pin}`)).cuerpo).toMatchObject({
      titulo: 'El sistema solar',
      fase: 'sala',
    })
    const [deNoa, deLeo] = [await entrar('Noa'), await entrar('Leo')]
    // Overwritten in each round, so it ends up holding the second game.
    noa = `${pin}/${deNoa.token}`
    // One row per question and, in each row, Noa's answer and then Leo's. His «=2+2» is there for
    // the CSV test, where it must not become a formula.
    const respuestas = [
      [{ opciones: opciones(true) }, { opciones: opciones(false) }],
      [{ texto: 'Saturno' }, { texto: '=2+2' }],
      [{ valor: aciertos === 2 }, { valor: false }],
    ]
    for (const [indice, deCadaUno] of respuestas.entries()) {
      const { id, tipo, puntos } = diapositivas[indice] as Diapositiva
      expect(await orden('ir', { indice })).toEqual({ ok: true })
      // The open question gives no points and takes answers as soon as it is shown; the others
      // have to be opened first.
      if (puntos) await abrirRespuestas(indice)
      for (const [i, movil] of [deNoa, deLeo].entries())
        expect(
          await movil.pide('responder', { diapositivaId: id, respuesta: { tipo, ...deCadaUno[i] } }),
        ).toEqual({ ok: true })
      await orden('revelar')
    }
    // A player's report stays closed while the game is running and opens with its end, with no
    // account needed.
    expect((await nadie.pedir('GET', `/api/informe/${noa}`)).estado).toBe(403)
    expect(await orden('terminar')).toEqual({ ok: true })
    expect((await nadie.pedir('GET', `/api/informe/${noa}`)).cuerpo).toMatchObject({
      apodo: 'Noa',
      posicion: 1,
      total: 2,
      aciertos,
    })
  }
  const valorar = () => nadie.pedir('POST', `/api/cierre/${noa}`, { estrellas: 5 })
  // The elements are evaluated from left to right, so the second rating is sent after the first
  // and is rejected as a repeat.
  expect([(await valorar()).estado, (await valorar()).estado]).toEqual([201, 409])
})

let publicados: string
test('lee los resultados, los compara y los publica', async () => {
  const historial = (await ada.pedir('GET', '/api/historial')).cuerpo
  // The latest game comes first: it is the one that carries the rating, since noa pointed to it.
  expect(historial).toMatchObject([
    { titulo: 'El sistema solar', participantes: 2, valoracion: { media: 5, total: 1 } },
    { titulo: 'El sistema solar', participantes: 2 },
  ])
  expect((await ada.pedir('GET', `${clase}/sesiones`)).cuerpo).toEqual(historial)
  const informes = await Promise.all(
    historial.map((s: { sesionId: string }) => ada.pedir('GET', `/api/historial/${s.sesionId}`)),
  )
  // Two right out of four scored answers is 50, and one out of four is 25. The open question
  // doesn't count; with it, the first would be two out of six.
  expect(informes.map(i => i.cuerpo.aciertoMedio)).toEqual([50, 25])
  const aciertos = (await ada.pedir('GET', '/api/historial/aciertos')).cuerpo
  expect(historial.map((s: { sesionId: string }) => aciertos[s.sesionId])).toEqual([50, 25])
  // The path asks for «3.º b» while the games were played as «3.º B»: the group is found whatever
  // its capitals.
  expect((await ada.pedir('GET', '/api/ligas/3.%C2%BA%20b')).cuerpo).toMatchObject({
    sesiones: 2,
    clasificacion: [{ apodo: 'Noa', victorias: 2 }, { apodo: 'Leo' }],
  })

  const sesion = `/api/historial/${historial[0].sesionId}`
  const csv = await ada.pedir('GET', `${sesion}/csv`)
  expect(csv.cabeceras['content-disposition']).toMatch(
    /filename="velmot-el-sistema-solar-\d{4}-\d\d-\d\d\.csv"/,
  )
  const [cabecera, ...filas] = csv.cuerpo.split('\r\n')
  expect(cabecera).toBe(
    'Apodo;Equipo;Puntos;Aciertos;1. ¿Cuál es el planeta más grande?;2. ¿Qué planeta visitarías?;3. Venus es el más caliente;Modo;Insignias',
  )
  // The file ends in a line break, which leaves the last empty piece. Leo's answer comes out with
  // an apostrophe in front, so that a spreadsheet shows it as text instead of calculating it.
  expect(filas).toEqual([
    expect.stringMatching(/^Noa;;\d+;2;Júpiter \(✔ \+\d+\);Saturno;Verdadero \(✔ \+\d+\);Clásico;/),
    expect.stringMatching(/^Leo;;0;0;Marte \(✘\);'=2\+2;Falso \(✘\);Clásico;/),
    '',
  ])

  const { estado, cuerpo } = await ada.pedir('POST', `${sesion}/enlace`)
  expect([estado, new URL(cuerpo.url).pathname]).toEqual([201, `/r/${cuerpo.token}`])
  // Kept for the last test: deleting the account must also close this link.
  publicados = `/api/publico/resultados/${cuerpo.token}`
  const visto = await nadie.pedir('GET', publicados)
  expect(visto).toMatchObject({ estado: 200, cuerpo: { titulo: 'El sistema solar', participantes: 2 } })
  // Searches the whole answer as text, so a nickname fails the test wherever it appears.
  expect(JSON.stringify(visto.cuerpo)).not.toMatch(/Noa|Leo/)
})

test('se lleva sus datos y borra la cuenta con todo lo suyo', async () => {
  const datos = await ada.pedir('GET', '/api/cuenta/exportar')
  expect(datos.cabeceras['content-disposition']).toMatch(/filename="velmot-mis-datos-[\d-]{10}\.json"/)
  // The lengths count too: two presentations, since the copies were deleted, and the two games.
  expect(datos.cuerpo).toMatchObject({
    formato: 'vupa-cuenta',
    cuenta: { correo: 'ada@correo.es' },
    presentaciones: [{ titulo: 'El sistema solar' }, { titulo: 'Mi plantilla' }],
    sesiones: [{ grupo: '3.º B' }, { grupo: '3.º B' }],
  })
  // A wrong password must change nothing; the next request still finds the account and deletes it.
  expect(await ada.pedir('DELETE', '/api/cuenta', { contrasena: 'otra clave larga' })).toMatchObject({
    estado: 403,
    cuerpo: { error: 'credenciales', mensaje: 'La contraseña no es correcta.' },
  })
  expect(await ada.pedir('DELETE', '/api/cuenta', { contrasena })).toMatchObject({
    estado: 200,
    cuerpo: { ok: true },
  })
  expect((await ada.pedir('GET', '/api/cuenta')).estado).toBe(401)
  const entrar = { correo: 'ada@correo.es', contrasena }
  // A deleted account gets the same error as a wrong password, so the answer doesn't tell whether
  // it existed.
  expect((await ada.pedir('POST', '/api/cuenta/entrar', entrar)).cuerpo.error).toBe('credenciales')
  // Luz could edit it, but it belonged to Ada and goes with her.
  expect((await luz.pedir('GET', clase)).estado).toBe(404)
  for (const ruta of [publicados, `/api/informe/${noa}`])
    expect((await nadie.pedir('GET', ruta)).estado).toBe(404)
})
