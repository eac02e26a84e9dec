import { expect, test } from 'vitest'
import type { DiapositivaDe } from '#shared/diapositivas'
import { empezar, siguiente } from '../flujo'
import { moderarTexto, pendientesDe } from '../moderacion'
import { siguienteParticipante } from '../ritmo'
import { quiz, sala } from '../sala-de-prueba'
import { VistasSala } from './vistas-sala'

const nube = (id: string): DiapositivaDe<'nube'> => ({
  id,
  tipo: 'nube',
  titulo: '',
  tiempo: null,
  puntos: 0,
  maxPalabras: 1,
})

test('a tu ritmo, lo que espera en muchas diapositivas muy llenas llega por partes', () => {
  const diapositivas = [nube('a'), nube('b')]
  const { s, entrar, responde } = sala(diapositivas, { modo: 'a_tu_ritmo', ajustes: { modoSeguro: true } })
  const ana = entrar('Ana')
  empezar(s)
  for (const _ of diapositivas) {
    responde(ana, { tipo: 'nube', palabras: ['hola'] })
    siguienteParticipante(s, ana.id)
  }
  const esperan = () => new VistasSala(s).pantalla().vista.porAprobar?.map(p => p.diapositivaId)
  expect(esperan()).toEqual(['a', 'b'])
  for (let i = 0; i < 10_000; i++)
    s.respuestasDe('a').set(`${i}`, { respuesta: { tipo: 'nube', palabras: ['sí'] }, tiempoMs: 0 })
  expect(esperan()).toEqual(['a'])
  moderarTexto(s, pendientesDe(s, nube('a'))[0]?.id, true)
  expect(esperan()).toEqual(['b'])
})

test('el reloj sabe si a alguien le queda tiempo cuando se acaba el de la sala, y hasta cuándo', () => {
  const { s, entrar, responde } = sala([quiz('1')])
  const [ana] = [entrar('Ana', { tiempoExtra: true }), entrar('Luz')]
  empezar(s)
  siguiente(s)
  const deMas = () => {
    const { cierraEn, terminaEn } = new VistasSala(s).pantalla().vista
    return cierraEn && cierraEn - (terminaEn ?? 0)
  }
  expect(deMas()).toBe(10_000)
  responde(ana, true)
  expect(deMas()).toBeUndefined()
  entrar('Paz', { tiempoExtra: true })
  expect(deMas()).toBe(10_000)
})
