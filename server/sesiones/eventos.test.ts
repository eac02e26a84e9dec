import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { quiz, sondeo } from './sala-de-prueba'
import { abrirServidor } from './servidor-de-prueba'

let red: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  red = await abrirServidor()
})
afterAll(() => red.cerrar())

test('una ronda: cada acuse llega antes que la vista que causa', async () => {
  const { presenta, pin, orden, entrar } = await red.presentar([quiz('q')])
  const ana = await entrar('Ana')
  await vi.waitFor(() => expect(presenta.vista.participantes).toHaveLength(1))
  expect(ana.eventos).toEqual(['participante:unirse', 'participante:vista'])

  await orden('empezar')
  await orden('siguiente')
  await vi.waitFor(() => expect(ana.vista.fase).toBe('pregunta'))
  ana.llegadas.length = 0
  const respuesta = { tipo: 'verdadero_falso', valor: true }
  await ana.pedir('participante:responder', { pin, diapositivaId: 'q', respuesta })
  await vi.waitFor(() => expect(ana.vista.miResultado?.correcta).toBe(true))
  expect(ana.eventos.slice(0, 2)).toEqual(['participante:responder', 'participante:vista'])
})
