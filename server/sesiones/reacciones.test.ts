import { expect, test, vi } from 'vitest'
import { reaccionar } from './reacciones'
import { contenido, sala } from './sala-de-prueba'

test('una reacción por segundo, y solo a quien presenta', () => {
  const { s, avisos, reacciones, entrar } = sala([contenido('c')])
  const ana = entrar('Ana')
  s.socketsPresentador.add('pantalla')
  const reloj = vi.spyOn(performance, 'now').mockReturnValue(1e12)
  reaccionar(s, ana.id, 'fuego')
  reloj.mockReturnValue(1e12 + 999)
  expect(() => reaccionar(s, ana.id, 'toString')).toThrow('Reacción desconocida.')
  expect(() => reaccionar(s, ana.id, 'risa')).toThrow('¡Más despacio! Una reacción por segundo.')
  reloj.mockReturnValue(1e12 + 1000)
  reaccionar(s, ana.id, 'risa')
  reloj.mockRestore()
  expect(reacciones.map(([ids, r]) => [ids, r])).toEqual([
    [['pantalla'], { reaccion: 'fuego', apodo: 'Ana' }],
    [['pantalla'], { reaccion: 'risa', apodo: 'Ana' }],
  ])
  expect(avisos).toEqual([])
})
