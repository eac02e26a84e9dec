/*
 * Plays whole photo hunts in a test room: people enter and upload, the presenter moves the session
 * on, and the checks read points, results and stored answers. The order of steps matters, because
 * photos are voted only after the first siguiente closes the uploads, and prizes are paid on
 * closing the vote or moving on again. Several cases compare the live session with what the
 * database holds, including when writing fails. Others cover judging by the presenter, modoSeguro
 * and sessions at each person's own pace.
 */
import { expect, test, vi } from 'vitest'
import type { DiapositivaFoto } from '#shared/diapositivas'
import type { RespuestaGuardada } from '../../db/respuestas'
import { validarFoto, votar } from '../aportaciones'
import { anterior, cerrarVotacion, empezar, pasoSiguiente, siguiente, terminar } from '../flujo'
import { expulsar } from '../personas'
import { contenido, rechazo, sala } from '../sala-de-prueba'
import type { Sesion } from '../sesion'
import type { Destinatario } from './actividad'

/**
 * The id must stay 'f' unless a test changes its lookups too, since the fotos helper finds the
 * activity by it.
 */
const caza = (cambios: Partial<DiapositivaFoto> = {}): DiapositivaFoto => ({
  id: 'f',
  titulo: '',
  tiempo: null,
  puntos: 0,
  tipo: 'foto',
  reto: 'Algo azul',
  ganar: 'votos',
  maxFotos: 1,
  ...cambios,
})
/**
 * The bytes are just the name, so each photo gets distinct content without image fixtures.
 */
const imagen = (nombre: string) => `data:image/png;base64,${Buffer.from(nombre).toString('base64')}`
const sube = (nombre: string) => ({ tipo: 'foto', imagen: imagen(nombre) })
/**
 * By default it reads as the presenter, who also sees pending photos, so tests can take ids that
 * the room cannot see yet.
 */
const fotos = (s: Sesion, para: Destinatario = 'presentador') => {
  const r = s.actividades.get('f')?.resultados(para)
  return r?.tipo === 'fotos' ? r.fotos : []
}
/**
 * Adds the votes of all the person's photos as stored, to check that the database follows the live
 * count.
 */
const votosDe = (r?: RespuestaGuardada) =>
  r?.respuesta.tipo === 'foto' ? r.respuesta.fotos?.reduce((suma, f) => suma + f.votos, 0) : undefined

test('la votación se puede cerrar para ver quién gana, y pasar después', () => {
  const { s, entrar, responde } = sala([caza(), contenido('c')])
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  responde(ana, sube('Ana'))
  siguiente(s)
  const boton = () => pasoSiguiente(s)?.boton
  // With no votes there is nothing to close, so the button leads straight to the marcador.
  expect(boton()).toEqual({ nombre: 'Marcador' })
  votar(s, luz.id, 'foto', fotos(s)[0]?.id)
  expect(boton()).toEqual({ nombre: 'Cerrar votación', votacion: true })
  cerrarVotacion(s)
  // Closing twice must not pay twice: premiada makes the second call a no-op.
  cerrarVotacion(s)
  expect([s.fase, ana.puntos, boton()]).toEqual(['resultados', 1100, { nombre: 'Marcador' }])
  // Moving on also goes through the prize step, which again has nothing left to pay.
  siguiente(s)
  expect([s.fase, ana.puntos]).toEqual(['marcador', 1100])
})

test('una caza sin fotos no invita a votar', () => {
  const { s, entrar, ve } = sala([caza()])
  const ana = entrar('Ana')
  empezar(s)
  siguiente(s)
  // Voting needs at least one photo the room can see; without any, the stage goes directly to
  // cerrada.
  expect(ve(ana).resultados).toMatchObject({ etapa: 'cerrada', fotos: [] })
})

test('las más votadas ganan, y a igualdad el premio es el mismo', () => {
  const { s, db, entrar, responde, ve, guardada } = sala([caza(), contenido('c')])
  const [ana, luz, paz, sol] = [entrar('Ana'), entrar('Luz'), entrar('Paz'), entrar('Sol')]
  empezar(s)
  for (const p of [ana, luz, paz]) expect(responde(p, sube(p.apodo))).toEqual({ cambioGeneral: true })
  // With no votes yet, the photos come out in upload order, which is what ties each id to its
  // author.
  const [deAna, deLuz, dePaz] = fotos(s).map(f => f.id)
  // rechazo turns the error into "codigo: mensaje", or "bien" when nothing is thrown, so results
  // can be compared as text.
  const vota = (p: typeof ana, id: unknown) => rechazo(() => votar(s, p.id, 'foto', id))
  expect(vota(ana, deLuz)).toBe('no_disponible: Ahora mismo no se votan las fotos.')
  siguiente(s)
  expect([vota(ana, deAna), vota(ana, 'x')]).toEqual([
    'no_disponible: Tu foto no se vota: ¡elige tu favorita de las demás!',
    'no_encontrada: Esa foto no existe.',
  ])
  // El segundo voto de Sol mueve el primero; los dos de Ana se anulan.
  for (const [p, id] of [
    [sol, dePaz],
    [sol, deLuz],
    [ana, deLuz],
    [ana, deLuz],
    [luz, dePaz],
  ] as const)
    expect(vota(p, id)).toBe('bien')
  // Sol ends on Luz's photo, Ana's two votes cancel out and Luz votes for Paz: one vote each for
  // Luz and Paz, none for Ana. The tie keeps upload order, so number 2 goes before 3.
  expect(ve(luz).resultados).toMatchObject({
    etapa: 'votando',
    fotos: [
      { numero: 2, apodo: 'Luz', votos: 1, mia: true },
      { numero: 3, apodo: 'Paz', votos: 1, votadaPorMi: true },
      { numero: 1, apodo: 'Ana', votos: 0 },
    ],
  })
  expect(ve(luz).miRespuesta).toMatchObject({ fotos: [{ votos: 1, puntos: 0 }] })

  // The spy starts after the uploads, so it would catch any later write of the full answer.
  const escritas = vi.spyOn(db, 'guardarRespuesta')
  // Votes are stored as they are cast, before there are any prizes.
  expect([luz, paz, ana].map(p => votosDe(guardada(p)))).toEqual([1, 1, 0])
  siguiente(s)
  expect(s.fase).toBe('marcador')
  // Both tied photos hold first place, so each author gets the full 1100 and nobody drops to
  // second.
  expect([ana, luz, paz, sol].map(p => p.puntos)).toEqual([0, 1100, 1100, 0])
  expect([...db.participantes(s.id)].map(p => p.puntos)).toEqual([0, 1100, 1100, 0])
  // El premio ya está guardado: un servidor que se apaga ahora no lo pierde.
  expect([luz, paz, ana].map(p => guardada(p)?.puntos)).toEqual([1100, 1100, 0])
  // Ni se repiten los premios ni se vuelve a votar.
  siguiente(s)
  // Going back reopens the results but not the vote, because the prizes have already been paid.
  anterior(s)
  expect(vota(ana, deLuz)).toContain('Ahora mismo no se votan las fotos.')
  siguiente(s)
  expect(luz.puntos).toBe(1100)

  terminar(s)
  // Las imágenes pesan: se escriben una vez, al subirlas.
  expect(escritas).not.toHaveBeenCalled()
  expect(guardada(luz)).toMatchObject({
    correcta: null,
    puntos: 1100,
    respuesta: { fotos: [{ votos: 1, puntos: 1100, estado: 'aprobada' }] },
  })
  // Final results keep the photo's data with an empty image, while the full image stays in the
  // stored answer.
  expect([...db.resultadosFinales(s.id)][0]?.resultados).toMatchObject({
    etapa: 'cerrada',
    fotos: [{ apodo: 'Luz', imagen: '' }, { apodo: 'Paz' }, { apodo: 'Ana' }],
  })
})

// The first two cases get the default message: one has no image, and the other has a good image
// under the wrong type. In the third, 820,000 base64 characters decode to 615,000 bytes, just over
// the limit.
test.each([
  [{ tipo: 'foto' }, 'La foto debe ser una imagen JPG, PNG o WebP.'],
  [{ tipo: 'dibujo', imagen: imagen('a') }, 'La foto debe ser una imagen JPG, PNG o WebP.'],
  [
    { tipo: 'foto', imagen: `data:image/png;base64,${'A'.repeat(820_000)}` },
    'La foto pesa demasiado (máximo 600 KB).',
  ],
])('una foto que no vale, %#', (respuesta, mensaje) => {
  const { s, entrar, responde } = sala([caza()])
  const ana = entrar('Ana')
  empezar(s)
  expect(rechazo(() => responde(ana, respuesta))).toBe(`respuesta_invalida: ${mensaje}`)
})

test('la que quien presenta da por buena gana mil puntos, y los pierde si cambia de idea', () => {
  const { s, entrar, responde, guardada } = sala([caza({ ganar: 'validacion', maxFotos: 2 }), contenido('c')])
  const ana = entrar('Ana')
  empezar(s)
  responde(ana, sube('una'))
  responde(ana, sube('dos'))
  const otra = () => rechazo(() => responde(ana, sube('tres')))
  // Pending photos use up places too: two uploads fill a maxFotos of 2 before anyone judges them.
  expect(otra()).toBe('respuesta_invalida: Ya has subido tus 2 fotos. ¡Gracias!')
  expect(fotos(s, 'sala')).toHaveLength(2)
  const [una, dos] = fotos(s).map(f => f.id)
  // Only a real true approves, so this text rejects the photo, and the rejection frees a place for
  // the next upload.
  validarFoto(s, dos, 'sí')
  expect(otra()).toBe('bien')
  siguiente(s)
  siguiente(s)
  siguiente(s)
  // The hunt is already behind, yet its photos can still be judged from the next slide.
  expect(s.indice).toBe(1)
  // Repeating a verdict changes nothing, while alternating them pays and takes back the same
  // thousand.
  for (const [aprobar, puntos] of [
    [true, 1000],
    [true, 1000],
    [false, 0],
    [true, 1000],
  ]) {
    validarFoto(s, una, aprobar)
    expect([ana.puntos, guardada(ana)?.puntos]).toEqual([puntos, puntos])
  }
  // Solo se quita lo que aún tiene, y lo quitado a medias no se vuelve a pagar.
  ana.puntos = 400
  // Of the 1000 paid only 400 can be taken back, so the photo keeps 600 as already given.
  // Approving it again pays nothing, because that amount is not zero.
  validarFoto(s, una, false)
  validarFoto(s, una, true)
  expect([ana.puntos, guardada(ana)?.puntos]).toEqual([0, 600])
  expect(rechazo(() => validarFoto(s, 'x', true))).toBe('no_encontrada: Esa foto no existe.')
  terminar(s)
  expect(rechazo(() => validarFoto(s, una, true))).toContain('sesion_cerrada')
})

test('en modo seguro cada cual ve la suya en su sitio, y los demás cuando se aprueba', () => {
  const { s, entrar, responde, ve } = sala([caza({ anonima: true, maxFotos: 2 })], {
    ajustes: { modoSeguro: true },
  })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  // The room cannot see the photo until it is approved, so there is no general change to announce.
  expect(responde(ana, sube('a1'))).toEqual({ cambioGeneral: false })
  responde(luz, sube('l1'))
  responde(ana, sube('a2'))
  const [a1, l1, a2] = fotos(s).map(f => f.id)
  const deQuien = (p: typeof ana) => {
    const r = ve(p).resultados
    return r?.tipo === 'fotos' ? r.fotos.map(f => `${f.id}${f.mia ? ' mía' : ''}`) : r
  }
  expect([deQuien(ana), deQuien(luz)]).toEqual([[`${a1} mía`, `${a2} mía`], [`${l1} mía`]])
  validarFoto(s, l1, true)
  // Once l1 is approved, Ana's hidden photos are slotted around it in upload order: a1 before, a2
  // after.
  expect([deQuien(ana), deQuien(luz)]).toEqual([[`${a1} mía`, l1, `${a2} mía`], [`${l1} mía`]])
  validarFoto(s, a2, false)
  siguiente(s)
  votar(s, ana.id, 'foto', l1)
  // The vote lifts l1 to the front, and Ana still sees her own two, even the rejected one.
  expect(deQuien(ana)).toEqual([l1, `${a1} mía`, `${a2} mía`])
  expect(fotos(s)[0]).not.toHaveProperty('apodo')
  expect(rechazo(() => votar(s, luz.id, 'foto', a1))).toBe('no_encontrada: Esa foto no existe.')
  // Rechazada, pierde sus votos.
  validarFoto(s, l1, false)
  expect(ve(luz).miRespuesta).toMatchObject({ fotos: [{ votos: 0, estado: 'rechazada' }] })
  validarFoto(s, l1, true)
  // Ana's earlier vote went with the rejection, so this one counts as new instead of cancelling
  // it.
  votar(s, ana.id, 'foto', l1)
  expect(fotos(s)[0]).toMatchObject({ id: l1, votos: 1 })
})

test('sin disco, los premios valen y se escriben después; expulsar quita fotos y votos', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { s, db, entrar, responde, guardada } = sala([caza(), contenido('c')])
  const [ana, luz, paz, sol] = [entrar('Ana'), entrar('Luz'), entrar('Paz'), entrar('Sol')]
  empezar(s)
  responde(ana, sube('a'))
  responde(luz, sube('l'))
  siguiente(s)
  const [deAna, deLuz] = fotos(s).map(f => f.id)
  votar(s, ana.id, 'foto', deLuz)
  votar(s, luz.id, 'foto', deAna)
  votar(s, paz.id, 'foto', deAna)
  expulsar(s, luz.id)
  // Ana's photo had two votes, from Luz and Paz; Luz's leaves with her, and so does her photo.
  expect(fotos(s)).toMatchObject([{ id: deAna, votos: 1 }])
  const lleno = vi.spyOn(db, 'tx').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  // El voto que no se puede guardar no cuenta, y se puede repetir.
  expect(() => votar(s, sol.id, 'foto', deAna)).toThrow('disco lleno')
  expect(fotos(s)).toMatchObject([{ id: deAna, votos: 1 }])
  siguiente(s)
  lleno.mockRestore()
  // The prize counts in memory although the write failed; the stored answer stays at 0 until
  // terminar writes what was pending.
  expect([ana.puntos, guardada(ana)?.puntos]).toEqual([1100, 0])
  terminar(s)
  expect(guardada(ana)?.puntos).toBe(1100)
  expect([...db.participantes(s.id)][0]?.puntos).toBe(1100)
  vi.restoreAllMocks()
})

test('a tu ritmo se sube a su hora y no se vota', () => {
  const { s, entrar, responde, ve } = sala([caza()], { modo: 'a_tu_ritmo' })
  const ana = entrar('Ana')
  empezar(s)
  responde(ana, sube('a'))
  expect(ve(ana)).toMatchObject({
    fase: 'pregunta',
    resultados: { etapa: 'subiendo', fotos: [{ mia: true }] },
  })
  const [foto] = fotos(s, 'sala')
  // The photo is visible, so the refusal comes from the stage: at one's own pace it does not reach
  // votando.
  expect(rechazo(() => votar(s, entrar('Luz').id, 'foto', foto?.id))).toContain('no_disponible')
})
