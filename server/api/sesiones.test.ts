/*
 * Runs a quiz session through the HTTP API, from the PIN lookup to the deletion of its results.
 * The tests that need a live room call abrirSala, which saves a one-question presentation, creates
 * the session in the manager and lets two people join. jugar then takes that room to the podium,
 * and one more siguiente, or cerrar, ends it. Tests move the room by calling the session functions
 * directly and then check what the routes answer, so the phase reached before a request decides
 * the expected reply.
 */
import { expect, test } from 'vitest'
import { ID_DEMO } from '#shared/presentaciones'
import { fechaLocal } from '../csv/sesion'
import { presentacion, sesion } from '../db/datos-de-prueba'
import { cerrar } from '../sesiones/cierre'
import { empezar, siguiente } from '../sesiones/flujo'
import { expulsar, unirse } from '../sesiones/personas'
import { responder } from '../sesiones/responder'
import { quiz } from '../sesiones/sala-de-prueba'
import type { Sesion } from '../sesiones/sesion'
import { abrirServidor } from './servidor-de-prueba'

/** Una sala con una pregunta, y Ana y Leo dentro. */
async function abrirSala(datos: object = {}) {
  const servidor = await abrirServidor({ sinAuth: true })
  const { db, gestor } = servidor
  db.guardarPresentacion(presentacion('p', { titulo: '¿Qué tal?', diapositivas: [quiz('uno')] }))
  // The extra fields go straight into the session, which is how a test asks for a rehearsal
  // (ensayo) or a group (grupo).
  const s = gestor.crear({ presentacionId: 'p', ...datos })
  // map gives an array of unknown length; the cast to a pair tells TypeScript that both people
  // exist. Ana joins first.
  const [ana, leo] = ['Ana', 'Leo'].map(apodo => unirse(s, { apodo }, apodo)) as [Persona, Persona]
  // The closing path carries Ana's token, so whatever is sent to it counts as hers. Paths for Leo
  // have to be built with his own token.
  return { ...servidor, s, ana, leo, cierre: `/api/cierre/${s.pin}/${ana.token}` }
}
type Persona = ReturnType<typeof unirse>

/** Ana acierta y Leo falla. */
function jugar(s: Sesion, ana: Persona, leo: Persona) {
  // The order matters: the answers go in after the first siguiente has opened the question, and
  // the last two calls take a one-question room to the podium. With more questions in abrirSala
  // this would stop short of it.
  empezar(s)
  siguiente(s)
  responder(s, ana.id, 'uno', { tipo: 'verdadero_falso', valor: true })
  responder(s, leo.id, 'uno', { tipo: 'verdadero_falso', valor: false })
  siguiente(s)
  siguiente(s)
}

test('un PIN dice qué sala es; el logo, por su dirección', async () => {
  const { pedir, db, gestor } = await abrirServidor({ sinAuth: true })
  // 20,000 base64 characters are about 15,000 bytes, an image worth keeping out of a reply that
  // many phones ask for.
  const logo = `data:image/png;base64,${'A'.repeat(20_000)}`
  const p = presentacion('p', { diapositivas: [quiz('uno')] })
  // The settings are copied first so that only the brand changes.
  db.guardarPresentacion({ ...p, ajustes: { ...p.ajustes, marca: { logo } } })
  const { pin } = gestor.crear({ presentacionId: 'p' })

  const { cuerpo } = await pedir('GET', `/api/sesiones/${pin}`)
  expect(cuerpo).toMatchObject({ pin, titulo: 'Clase p', fase: 'sala', bloqueada: false, idiomas: ['es'] })
  // The logo in the reply is requested as a path of this server. If the data URL had been left in
  // place, this request could not bring back the image.
  const imagen = await pedir('GET', cuerpo.marca.logo)
  expect([imagen.estado, imagen.cabeceras['content-type']]).toEqual([200, 'image/png'])
  expect(await pedir('GET', '/api/sesiones/000000')).toMatchObject({
    estado: 404,
    cuerpo: { error: 'pin_no_existe', mensaje: 'No hay ninguna sesión con ese código.' },
  })
})

test('la demo vuelve si falta; si su sitio lo ocupa otra, se dice', async () => {
  const { pedir, db } = await abrirServidor({ sinAuth: true })
  // With the demo gone, the route finds no id, seeds the database and reads the id a second time.
  db.borrarPresentacion(ID_DEMO)
  expect((await pedir('GET', '/api/demo')).cuerpo).toEqual({ presentacionId: ID_DEMO })
  // An ordinary presentation now holds the demo's id. Seeding does not bring the demo back, the
  // second read is still empty, and the route answers 500.
  db.guardarPresentacion(presentacion(ID_DEMO))
  expect(await pedir('GET', '/api/demo')).toMatchObject({
    estado: 500,
    cuerpo: { error: 'error_interno', mensaje: 'No se pudo cargar la demo.' },
  })
})

test('el código de una pista vale escrito de cualquier manera', async () => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  const { cuerpo: p } = await pedir('POST', '/api/presentaciones', {
    diapositivas: [
      { id: 'caza', tipo: 'busqueda', pistas: [{ id: 'a', nombre: 'Patio', texto: 'Secreto' }] },
    ],
  })
  // The hint was posted without a code, so the one used here was assigned by the server.
  const { codigo } = p.diapositivas[0].pistas[0]
  const pista = { presentacionId: p.id, diapositivaId: 'caza', nombre: 'Patio' }
  // %20 decodes to a space, so the route receives the code in capitals with a space on either
  // side; it trims and lowercases before looking it up. toEqual also proves that the hint's text,
  // 'Secreto', is not given away.
  expect((await pedir('GET', `/api/pista/%20${codigo.toUpperCase()}%20`)).cuerpo).toEqual(pista)
  expect(await pedir('GET', '/api/pista/corto')).toMatchObject({
    estado: 404,
    cuerpo: { error: 'no_encontrada' },
  })
})

test('el informe espera al podio, y la valoración, al cierre', async () => {
  const { pedir, s, ana, leo, cierre } = await abrirSala()
  // A function, so that each call asks again in the phase the room has by then.
  const informe = () => pedir('GET', `/api/informe/${s.pin}/${ana.token}`)
  expect(await informe()).toMatchObject({
    estado: 403,
    cuerpo: { mensaje: 'El informe estará listo cuando termine la partida.' },
  })
  jugar(s, ana, leo)
  expect(s.fase).toBe('podio')
  expect((await informe()).cuerpo).toMatchObject({ apodo: 'Ana', posicion: 1, total: 2, aciertos: 1 })
  // At the podium the report is ready, but the rating is not open yet.
  expect((await pedir('GET', cierre)).cuerpo).toEqual({
    puedeValorar: false,
    yaValorada: false,
    enlaceResultados: null,
  })
  expect((await pedir('POST', cierre, { estrellas: 5 })).cuerpo.mensaje).toBe(
    'Podrás valorar cuando termine la sesión.',
  )

  // One step past the podium ends the session and opens the rating.
  siguiente(s)
  // A fraction, a number sent as text, a comment that is not text and one of 201 characters, just
  // over the limit. They go before the valid rating, whose 201 shows that a refused attempt does
  // not use up Ana's turn.
  const rechazos = [
    [{ estrellas: 4.5 }, 'Elige de 1 a 5 estrellas.'],
    [{ estrellas: '5' }, 'Elige de 1 a 5 estrellas.'],
    [{ estrellas: 5, comentario: 3 }, 'El comentario debe ser texto.'],
    [{ estrellas: 5, comentario: 'a'.repeat(201) }, 'El comentario puede tener hasta 200 caracteres.'],
  ]
  for (const [valoracion, mensaje] of rechazos)
    expect((await pedir('POST', cierre, valoracion)).cuerpo).toEqual({ error: 'datos_invalidos', mensaje })
  expect((await pedir('POST', cierre, { estrellas: 5, comentario: ' muy\u0000\n bien ' })).estado).toBe(201)
  // A second rating is refused rather than replacing the first; the history below still shows 5
  // stars.
  expect(await pedir('POST', cierre, { estrellas: 1 })).toMatchObject({
    estado: 409,
    cuerpo: { error: 'ya_valorada' },
  })
  expect((await pedir('GET', cierre)).cuerpo).toMatchObject({ puedeValorar: false, yaValorada: true })
  expect((await pedir('GET', `/api/historial/${s.id}`)).cuerpo.opiniones).toMatchObject([
    { estrellas: 5, comentario: 'muy bien' },
  ])
})

test('cuando la sala ya no está, contesta lo guardado; a quien se echó, nada', async () => {
  const { pedir, gestor, s, ana, leo, cierre } = await abrirSala()
  jugar(s, ana, leo)
  // Leo is expelled after answering and before the close, so the saved report counts one
  // participant where the podium had two.
  expulsar(s, leo.id)
  cerrar(s)
  // Destroying the manager takes the live room away, so the answers below have to come from what
  // cerrar saved.
  gestor.destruir()
  expect((await pedir('GET', cierre)).cuerpo.puedeValorar).toBe(true)
  expect((await pedir('GET', `/api/informe/${s.pin}/${ana.token}`)).cuerpo).toMatchObject({ total: 1 })
  for (const ruta of ['informe', 'cierre'])
    expect((await pedir('GET', `/api/${ruta}/${s.pin}/${leo.token}`)).estado).toBe(404)
})

test('de un ensayo no queda nada', async () => {
  const { pedir, s, ana, cierre } = await abrirSala({ ensayo: true })
  cerrar(s)
  // The session is closed, which would open the rating in a normal one, yet a rehearsal keeps it
  // shut.
  expect((await pedir('GET', cierre)).cuerpo).toEqual({
    puedeValorar: false,
    yaValorada: false,
    enlaceResultados: null,
  })
  expect((await pedir('POST', cierre, { estrellas: 5 })).cuerpo.mensaje).toBe(
    'En un ensayo no se guardan valoraciones.',
  )
  // A 404, not the 403 of a report that is still to come: there will never be one.
  expect((await pedir('GET', `/api/informe/${s.pin}/${ana.token}`)).estado).toBe(404)
})

test('una sesión se lee, se descarga, se publica y se retira', async () => {
  const { pedir, red, s, ana, leo, cierre } = await abrirSala({ grupo: '3.º B' })
  jugar(s, ana, leo)
  cerrar(s)
  const historial = (await pedir('GET', '/api/historial')).cuerpo
  // toMatchObject also compares the length of arrays, so this means exactly one session.
  expect(historial).toMatchObject([{ sesionId: s.id, titulo: '¿Qué tal?', participantes: 2 }])
  expect((await pedir('GET', '/api/presentaciones/p/sesiones')).cuerpo).toEqual(historial)
  expect((await pedir('GET', '/api/historial/cuentas')).cuerpo).toMatchObject({ p: 1 })
  expect((await pedir('GET', '/api/ligas')).cuerpo).toEqual([{ grupo: '3.º B', sesiones: 1 }])
  // The group was saved as '3.º B' and is asked for with a lowercase b, so letter case does not
  // split a league. The space and the º need encoding to travel in a path.
  const liga = await pedir('GET', `/api/ligas/${encodeURIComponent('3.º b')}`)
  expect(liga.cuerpo.clasificacion[0]).toMatchObject({ apodo: 'Ana', victorias: 1 })

  const csv = await pedir('GET', `/api/historial/${s.id}/csv`)
  // The date comes from the session's own start through fechaLocal, so the expected file name
  // holds in whatever time zone the test runs.
  const dia = fechaLocal(historial[0].empezadaEn)
  expect(csv.cabeceras).toMatchObject({
    'content-type': 'text/csv; charset=utf-8',
    'content-disposition': `attachment; filename="velmot-que-tal-${dia}.csv"`,
  })
  expect(csv.cuerpo).toContain('Ana')

  const enlace = `/api/historial/${s.id}/enlace`
  expect((await pedir('GET', enlace)).cuerpo).toBe(null)
  const { estado, cuerpo: publicado } = await pedir('POST', enlace)
  const { token } = publicado
  expect([estado, publicado.url]).toEqual([201, `${red().base}/r/${token}`])
  // Publishing twice returns the same link, so an address already shared keeps working.
  expect(await pedir('POST', enlace)).toMatchObject({ estado: 201, cuerpo: publicado })
  expect((await pedir('GET', enlace)).cuerpo).toEqual(publicado)
  expect((await pedir('GET', cierre)).cuerpo.enlaceResultados).toBe(`/r/${token}`)
  const publico = await pedir('GET', `/api/publico/resultados/${token}`)
  // The public page swaps nicknames for numbered names; Ana, the winner, becomes 'Participante 1'.
  expect(publico.cuerpo.marcador[0].apodo).toBe('Participante 1')
  expect((await pedir('DELETE', enlace)).cuerpo).toEqual({ ok: true })
  expect((await pedir('GET', `/api/publico/resultados/${token}`)).estado).toBe(404)
  // Publishing again after withdrawing gives a new token, so the old address does not come back to
  // life.
  expect((await pedir('POST', enlace)).cuerpo.token).not.toBe(token)
})

test('una sesión se borra con todo lo suyo, aunque su sala siga abierta', async () => {
  const { pedir, db, s, ana, leo, cierre } = await abrirSala({ grupo: '3.º B' })
  // The room stays at the podium on purpose: nobody closes it before the deletion.
  jugar(s, ana, leo)
  const { token } = (await pedir('POST', `/api/historial/${s.id}/enlace`)).cuerpo
  expect((await pedir('DELETE', `/api/historial/${s.id}`)).cuerpo).toEqual({ ok: true })
  // Deleting the history also closes the live room, and no session or participant rows remain.
  expect([s.fase, [...db.historial()], [...db.participantes(s.id)]]).toEqual(['cerrada', [], []])
  expect((await pedir('GET', '/api/ligas')).cuerpo).toEqual([])
  // replace changes the first match, which turns Ana's closing path into the path of her report.
  for (const ruta of [cierre, cierre.replace('cierre', 'informe'), `/api/publico/resultados/${token}`])
    expect((await pedir('GET', ruta)).estado).toBe(404)
  // A late rating must not bring back a deleted session.
  expect((await pedir('POST', cierre, { estrellas: 5 })).estado).toBe(404)
})

test('los resultados de una clase solo los borra quien la dio, también si la presentación es de otra persona', async () => {
  const { persona, db } = await abrirServidor()
  const [luz, sol] = [await persona('luz'), await persona('sol')]
  // The presentation belongs to Luz and the session to Sol, so the two owners can be told apart.
  db.guardarPresentacion(presentacion('p'), luz.id)
  db.crearSesion(sesion('de-sol', { presentacionId: 'p', propietario: sol.id }))
  const borrar = (quien: typeof luz) => quien.pedir('DELETE', '/api/historial/de-sol')
  // Luz is refused and the session survives, since Sol can still delete it; his second try finds
  // nothing.
  expect(await borrar(luz)).toMatchObject({ estado: 403, cuerpo: { error: 'no_autorizado' } })
  expect((await borrar(sol)).estado).toBe(200)
  expect((await borrar(sol)).estado).toBe(404)
})

// Each row is a path and its message, and %s puts the path in the test's name. The status and the
// error code are the same for the whole table.
test.each([
  ['/api/historial/nada', 'No encontramos esa sesión.'],
  ['/api/historial/nada/csv', 'No encontramos esa sesión.'],
  ['/api/ligas/nada', 'No hay ninguna liga con ese nombre.'],
  ['/api/informe/123456/nada', 'No encontramos tu informe.'],
  ['/api/cierre/123456/nada', 'No te encontramos en esta sesión.'],
  ['/api/publico/resultados/nada', 'Este enlace no existe o se ha retirado.'],
])('%s no existe', async (ruta, mensaje) => {
  const { pedir } = await abrirServidor({ sinAuth: true })
  expect(await pedir('GET', ruta)).toMatchObject({ estado: 404, cuerpo: { error: 'no_encontrada', mensaje } })
})
