/*
 * Plays a board, a photo and a word cloud slide through a test server, with one presenter and two
 * participants sending requests and reading the views they receive. Safe mode is on, so the slides
 * share a path: a participant answers, the presenter finds the piece waiting, approves it, and
 * then it is voted on or merged. The steps build on one another, because each `siguiente` moves
 * the same session on.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { abrirServidor } from '../servidor-de-prueba'

const base = { titulo: '', tiempo: null, puntos: 0 }
const DIAPOSITIVAS: Diapositiva[] = [
  {
    ...base,
    id: 'p',
    tipo: 'pizarra',
    plantilla: 'libre',
    zonas: [],
    maxNotas: 1,
    votosPorPersona: 2,
  },
  { ...base, id: 'f', tipo: 'foto', reto: 'Algo azul', ganar: 'votos', maxFotos: 1 },
  { ...base, id: 'n', tipo: 'nube', maxPalabras: 2 },
]

let red: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  red = await abrirServidor()
})
afterAll(() => red.cerrar())

test('una pizarra, unas fotos y una nube, jugadas por la red', async () => {
  const { presenta, pin, orden, entrar } = await red.presentar(DIAPOSITIVAS, {
    ajustes: { modoSeguro: true },
  })
  const [ana, luz] = [await entrar('Ana'), await entrar('Luz')]
  const responde = (quien: typeof ana, diapositivaId: string, respuesta: object) =>
    quien.pedir('participante:responder', { pin, diapositivaId, respuesta })
  /** El id de lo primero que quien presenta tiene por aprobar, cuando ya lo ve. */
  const porAprobar = (tipo: 'notas' | 'fotos' | 'palabras') =>
    vi.waitFor(() => {
      // The view is read again on each try, since it may arrive after the reply to the request.
      // Notes and words wait in `pendientes`, while photos carry an `estado` of their own.
      // Throwing makes `waitFor` try again.
      const r = presenta.vista.resultados
      expect(r?.tipo).toBe(tipo)
      const fotos = r?.tipo === 'fotos' ? r.fotos.filter(f => f.estado === 'pendiente') : []
      const [pieza] = r && 'pendientes' in r && r.pendientes ? r.pendientes : fotos
      if (!pieza) throw new Error('Aún no ha llegado.')
      return pieza.id
    })

  await orden('empezar')
  await responde(ana, 'p', { tipo: 'pizarra', notas: [{ texto: 'Hola', x: 0, y: 0 }] })
  const notaId = await porAprobar('notas')
  expect(await orden('moderarTexto', { textoId: notaId, aprobar: true })).toEqual({ ok: true })
  const grupo = await orden('grupoNotas', { nombre: 'Saludos' })
  expect(grupo).toEqual({ ok: true, grupoId: expect.any(String) })
  // The `&&` narrows the union type; the assertion above has already established that `ok` is
  // true, so an id is sent.
  const sitio = { notaId, x: 1, y: 1, grupoId: grupo.ok && grupo.grupoId }
  expect(await orden('moverNota', sitio)).toEqual({ ok: true })
  // Moves from writing to voting on the same board, which needs a visible note. Luz then spends
  // one of her 2 votes, leaving 1.
  await orden('siguiente')
  expect(await luz.pedir('participante:votarNota', { pin, notaId })).toEqual({
    ok: true,
    votosRestantes: 1,
  })
  await vi.waitFor(() =>
    expect(luz.vista.resultados).toMatchObject({ notas: [{ x: 1, votos: 1, votadaPorMi: true }] }),
  )

  await orden('siguiente')
  await responde(ana, 'f', { tipo: 'foto', imagen: 'data:image/png;base64,iVBORw0KGgo=' })
  const fotoId = await porAprobar('fotos')
  expect(await orden('validarFoto', { fotoId, aprobar: true })).toEqual({ ok: true })
  await orden('siguiente')
  expect(await luz.pedir('participante:votarFoto', { pin, fotoId })).toEqual({ ok: true })

  // Leaving the photo vote takes two steps, where the board took one.
  await orden('siguiente')
  await orden('siguiente')
  await responde(ana, 'n', { tipo: 'nube', palabras: ['sol'] })
  const textoId = await porAprobar('palabras')
  expect(await orden('moderarTexto', { textoId, aprobar: true })).toEqual({ ok: true })
  expect(await orden('fusionarPalabras', { diapositivaId: 'n', de: 'sol', en: 'Luna' })).toEqual({ ok: true })
  // The one "sol" is now counted under the target word, which comes out in lower case: "Luna"
  // becomes "luna", once.
  await vi.waitFor(() =>
    expect(presenta.vista.resultados).toEqual({ tipo: 'palabras', palabras: [{ texto: 'luna', veces: 1 }] }),
  )
})
