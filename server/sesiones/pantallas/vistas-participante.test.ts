import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { anterior, empezar, ir, revelar, siguiente } from '../flujo'
import { contenido, quiz, sala } from '../sala-de-prueba'

test('de una pregunta que no jugó, cada cual ve cero puntos y la racha que lleva', () => {
  const { s, entrar, responde, ve } = sala([quiz('1'), quiz('2')])
  entrar('Ana')
  empezar(s)
  // Revelar antes de que se abra cuenta como no haber respondido.
  revelar(s)
  const luz = entrar('Luz')
  ir(s, 1)
  siguiente(s)
  responde(luz, true)
  revelar(s)
  expect(ve(luz).miResultado).toMatchObject({ correcta: true, racha: 1 })
  anterior(s)
  expect(ve(luz).miResultado).toEqual({ correcta: false, puntosGanados: 0, racha: 1, bonusRacha: 0 })
  expect(s.fase).toBe('resultados')
})

test('con la pregunta abierta, lo escrito vuelve igual se acierte o no', () => {
  const escribe = {
    ...contenido('e'),
    tipo: 'escribe',
    puntos: 100,
    maxCaracteres: 60,
    aceptadas: ['Mierda', 'París'],
  }
  const { s, entrar, responde, ve } = sala([escribe as Diapositiva])
  entrar('Luz')
  empezar(s)
  siguiente(s)
  const vuelve = (texto: string) => {
    const p = entrar(`Con ${texto.slice(0, 4)}`)
    responde(p, { tipo: 'escribe', texto })
    return ve(p).miRespuesta
  }
  const tildes = '\u0301'.repeat(12)
  const textos = [`Paris${tildes}`, `Lyons${tildes}`, 'mierda'].map(vuelve)
  expect(textos).toEqual(
    [`Paris${tildes.slice(8)}`, `Lyons${tildes.slice(8)}`, '•••'].map(texto => ({ tipo: 'escribe', texto })),
  )
})

const foto: Diapositiva = {
  id: 'f',
  tipo: 'foto',
  titulo: '',
  tiempo: null,
  puntos: 0,
  reto: 'Algo azul',
  ganar: 'votos',
  maxFotos: 1,
}
test('una caza ya da puestos; una charla, no', () => {
  const puestos = [foto, contenido('c')].map(d => {
    const { entrar, ve } = sala([d])
    return ve(entrar('Ana')).yo.posicion
  })
  expect(puestos).toEqual([1, null])
})
