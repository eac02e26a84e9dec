import { expect, test } from 'vitest'
import { MODOS, QUE_DECIDE } from '#shared/modos'
import { crearPartida } from './partida-de-prueba'
import { MODULOS, modoDisponible } from './registro'

test.each(MODOS.map(m => m.id))('%s es un modo disponible que juega de principio a fin', id => {
  expect(modoDisponible(id)).toBe(true)
  const { modo, jugar } = crearPartida(MODULOS[id], 'a b')
  modo.iniciar()
  jugar({ a: [true, 1] })
  // Volver del podio termina la partida otra vez: nada puede cambiar.
  modo.alTerminar()
  const final = modo.estadoPublico()
  modo.alTerminar()
  expect(final.modo).toBe(id)
  expect(modo.estadoPublico()).toEqual(final)
})

test('los modos en los que no deciden los puntos dicen qué decide', () => {
  const conOtroPodio = MODOS.filter(({ id }) => crearPartida(MODULOS[id], 'a b').modo.compararPodio)
  expect(new Set(conOtroPodio.map(m => m.id))).toEqual(new Set(Object.keys(QUE_DECIDE)))
})

test.each(['', 'ajedrez', 'constructor', 3, null])('%j no es un modo', x => {
  expect(modoDisponible(x)).toBe(false)
})
