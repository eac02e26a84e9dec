/*
 * Plays challenges over HTTP against a whole test server, from creating them to asking for a
 * rematch. `retar` prepares a server without accounts holding one challenge, and its `en` and
 * `entrar` give each participant requests bound to their own `x-jugador` credential. The remaining
 * tests cover bad links, expiry, who may create a challenge and how many, and whether any reply
 * gives away a secret.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { RetoCreado } from '#shared/retos'
import { presentacion } from '../db/datos-de-prueba'
import { quiz } from '../sesiones/sala-de-prueba'
import type { Contestacion } from './peticiones-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

// Two tests fake the date. Without this a failure halfway would leave the fake clock running for
// the next one.
afterEach(() => void vi.useRealTimers())

/** Un servidor con un reto hecho de esas diapositivas, y cómo le habla cada cual. */
async function retar(diapositivas: Diapositiva[]) {
  const servidor = await abrirServidor({ sinAuth: true })
  const { db, pedir } = servidor
  db.guardarPresentacion(presentacion('p', { diapositivas }))
  // The id is sent with spaces around it on purpose: the challenge must still find presentation
  // `p`.
  const { cuerpo: reto } = await pedir('POST', '/api/retos', { presentacionId: ' p ', formato: '1v1' })
  const en = (r: RetoCreado, jugador = '') => {
    const cabeceras = { 'x-jugador': jugador }
    return {
      ver: () => pedir('GET', `/api/retos/${r.token}`, undefined, cabeceras),
      hacer: (accion: string, con?: object) =>
        pedir('POST', `/api/retos/${r.token}/${accion}`, con, cabeceras),
    }
  }
  // Joining is done without a credential. The one in the reply is then bound to the later requests
  // of that player.
  const entrar = async (nombre: string, equipo?: string) => {
    const { cuerpo } = await en(reto).hacer('unirse', { nombre, equipo })
    return { ...en(reto, cuerpo.jugador), jugador: cuerpo.jugador as string }
  }
  return { ...servidor, reto: reto as RetoCreado, en, entrar }
}
/**
 * Folds status, code and message into one string, such as `404 no_encontrado: No encontramos…`, so
 * one assertion covers all three.
 */
const error = ({ estado, cuerpo }: Contestacion) => `${estado} ${cuerpo.error}: ${cuerpo.mensaje}`
const SIN_PLAZA = '403 sin_plaza: Entra en el reto con tu nombre para jugar.'

test('del enlace a la revancha', async () => {
  const { reto, en, entrar } = await retar([quiz('x')])
  expect(reto).toMatchObject({ titulo: 'Clase p', formato: '1v1', numPreguntas: 1 })
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo')]
  for (const [yo, valor] of [
    [ana, true],
    [leo, false],
  ] as const) {
    // Asked before this player has answered, so it has to be refused each time round the loop.
    expect(error(await yo.hacer('revancha'))).toMatch('409 sin_terminar')
    // `toEqual` checks the whole question: an extra field, for instance one with the solution,
    // would make it fail.
    expect((await yo.hacer('abrir')).cuerpo.yo.abierta.pregunta).toEqual({
      id: 'x',
      titulo: '',
      tiempo: 20,
      puntos: 1000,
      tipo: 'verdadero_falso',
    })
    const respuesta = { tipo: 'verdadero_falso', valor }
    const { cuerpo } = await yo.hacer('responder', { indice: 0, respuesta })
    expect(cuerpo).toMatchObject({ resultado: { correcta: valor }, estado: { yo: { terminado: true } } })
  }
  // An unrecognised credential isn't an error when looking: the challenge is shown, with `yo` as
  // null.
  expect((await en(reto, 'de nadie').ver()).cuerpo).toMatchObject({ completo: true, yo: null })
  const revanchas = [await ana.hacer('revancha'), await leo.hacer('revancha')]
  expect(revanchas[0]).toMatchObject({ estado: 201, cuerpo: { numPreguntas: 1 } })
  // Both players ask, and both must get the same rematch, not one each.
  expect(revanchas[1]?.cuerpo).toEqual(revanchas[0]?.cuerpo)
  expect((await en(revanchas[0]?.cuerpo).ver()).cuerpo.jugadores).toEqual([])
})

test('sin enlace bueno no hay reto, y sin credencial no se juega, tampoco caducado', async () => {
  const { pedir, reto, en } = await retar([quiz('x')])
  for (const token of ['corto12', 'con%20espacio', 'no-existe-este'])
    expect(error(await pedir('GET', `/api/retos/${token}`))).toBe(
      '404 no_encontrado: No encontramos este reto. Revisa el enlace.',
    )
  const extrana = en(reto, 'x'.repeat(200))
  // Only `Date` is faked, so the timers the HTTP requests may depend on keep working. The clock
  // jumps eight days ahead, past the life of the challenge.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 8 * 86_400_000 })
  // The missing place is reported before the expiry: these two answer 403 even though the
  // challenge has expired, while joining answers 410.
  for (const accion of ['abrir', 'responder']) expect(error(await extrana.hacer(accion))).toBe(SIN_PLAZA)
  expect(error(await extrana.hacer('unirse', {}))).toMatch('410 caducado')
  expect(error(await extrana.hacer('revancha'))).toBe(
    '403 sin_plaza: Solo quien juega este reto puede pedir la revancha.',
  )
})

test('con cuentas reta quien tiene la presentación, treinta veces al día; jugar no pide cuenta', async () => {
  const { persona, db, pedir } = await abrirServidor()
  const [ana, luz, leo] = [await persona('ana'), await persona('luz'), await persona('leo')]
  // Everything is stored as Ana's, whoever makes the request later.
  const guardar = (id: string, cambios = {}) =>
    db.guardarPresentacion(presentacion(id, { diapositivas: [quiz('x')], ...cambios }), 'ana')
  guardar('p')
  guardar('charla', { tipo: 'charla' })
  guardar('vacia', { diapositivas: [] })
  db.compartir('p', 'luz', 'ver')
  // Hides the outer `retar` inside this test: this one only sends the request, as the given
  // person.
  const retar = (quien: typeof ana, presentacionId: unknown, formato = '2v2') =>
    quien.pedir('POST', '/api/retos', { presentacionId, formato })

  expect(error(await pedir('POST', '/api/retos', {}))).toMatch('401 no_autenticado')
  expect(error(await retar(ana, 'x'.repeat(65)))).toMatch('400 datos_invalidos: Elige la presentación')
  // `constructor` is a name that plain objects inherit, so a check that merely looked the format
  // up by key could take it as known.
  expect(error(await retar(ana, 'p', 'constructor'))).toMatch('Elige «Cara a cara» o «Por parejas».')
  for (const ajena of ['demo-vupa', 'plantilla-repaso', 'no-esta'])
    expect(error(await retar(ana, ajena))).toBe('404 no_encontrada: No encontramos esa presentación.')
  // Leo has no share, and gets the same 404 as for an id that doesn't exist.
  expect(error(await retar(leo, 'p'))).toMatch('404 no_encontrada')
  expect(error(await retar(ana, 'charla'))).toMatch('400 no_es_reto')
  expect(error(await retar(ana, 'vacia'))).toMatch('400 sin_preguntas')

  // Luz can only view `p`, and that is enough to challenge with it.
  const { cuerpo: reto } = await retar(luz, 'p')
  expect((await pedir('GET', `/api/retos/${reto.token}`)).estado).toBe(200)
  expect(
    (await pedir('POST', `/api/retos/${reto.token}/unirse`, { nombre: 'Sol', equipo: 'b' })).estado,
  ).toBe(201)
  // Quien lo creó puede pedir la revancha sin jugar; las revanchas no gastan retos.
  expect((await luz.pedir('POST', `/api/retos/${reto.token}/revancha`)).estado).toBe(201)
  // Ana owns the presentation but neither created this challenge nor plays in it, so she can't ask
  // for the rematch.
  expect(error(await ana.pedir('POST', `/api/retos/${reto.token}/revancha`))).toMatch('403 sin_plaza')
  // Starts at 1 because Luz has already created one: 1 + 29 = 30. The rematch in between isn't
  // counted, or the last turn of the loop would fail.
  for (let i = 1; i < 30; i++) expect((await retar(luz, 'p')).estado).toBe(201)
  expect(error(await retar(luz, 'p'))).toBe(
    '429 demasiados: Has creado 30 retos hoy. Vuelve a probar mañana.',
  )
})

/**
 * Se juega dos veces lo mismo cambiando solo un secreto: si alguna contestación entera cambia, lo delata. Lo que se
 * sortea se iguala antes.
 */
async function contestaciones(solucion: number, rival: number) {
  // Every run starts at the same instant, so dates in the replies can't make two runs differ.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-01') })
  const opciones = ['a', 'b', 'c'].map(id => ({ id, texto: `Opción ${id}` }))
  const id = (i: number) => ['a', 'b', 'c'][i] as string
  // `solucion` goes into the notes and the translated title of both questions, but is the correct
  // option only of the second; the first is always `a`. Ana's first answer is therefore right in
  // every run.
  const preguntas = [0, 1].map(
    (n): Diapositiva => ({
      ...quiz(`${n}`, { notas: id(solucion), traducciones: { en: { titulo: id(solucion) } } }),
      tipo: 'eleccion',
      opciones,
      multiple: false,
      correctas: [id(n ? solucion : 0)],
    }),
  )
  const { reto, en, entrar } = await retar(preguntas)
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo')]
  const elegir = (i: number) => ({ tipo: 'eleccion', opciones: [id(i)] })
  const vistas: unknown[] = [reto]
  const mirar = async () => {
    // Looks at the challenge twice, as an outsider and as Ana, because the two may be shown
    // different things.
    for (const quien of [en(reto), ana]) vistas.push((await quien.ver()).cuerpo)
  }
  // Leo falla las dos; Ana acierta la primera y abre la segunda.
  for (const indice of [0, 1]) {
    await leo.hacer('abrir')
    await mirar()
    // The secrets must not alter Leo's score. In the first question `rival` is 1 or 2 and the
    // answer is 0; in the second he picks 2 and `solucion` is 0 or 1. He is wrong every time.
    await leo.hacer('responder', { indice, respuesta: elegir(indice ? 2 : rival) })
    await mirar()
  }
  // Ana's last step names no option. Its reply is collected like the others, whatever it says.
  const pasos = [
    ['abrir'],
    ['responder', { indice: 0, respuesta: elegir(0) }],
    ['abrir'],
    ['responder', { indice: 1, respuesta: { tipo: 'eleccion' } }],
  ] as const
  for (const [accion, con] of pasos) vistas.push((await ana.hacer(accion, con)).cuerpo)
  await mirar()
  // The token and the player ids are drawn at random in each run. They become `azar 0`, `azar 1`
  // and so on, or no two texts would ever match.
  const sorteados = [reto.token, ...(await ana.ver()).cuerpo.jugadores.map((j: { id: string }) => j.id)]
  return sorteados.reduce((texto, azar, i) => texto.replaceAll(azar, `azar ${i}`), JSON.stringify(vistas))
}

test('ninguna contestación entera delata una solución ni lo que ha elegido la otra persona', async () => {
  const una = await contestaciones(0, 1)
  // Makes sure the questions really appear in the collected text; otherwise two runs full of
  // errors could match and prove nothing.
  expect(una).toContain('Opción c')
  // One secret changes at a time: first the solution of the second question, then Leo's choice in
  // the first.
  expect(await contestaciones(1, 1)).toBe(una)
  expect(await contestaciones(0, 2)).toBe(una)
})
