import { expect, test } from 'vitest'
import type { EstadoReto } from '#shared/retos'
import { es } from '../textos/es'
import { veredictoReto } from './veredictoReto'

test.each([
  ['¡Has ganado!', '1v1', [900, 400]],
  ['Gana 1', '1v1', [400, 900]],
  ['¡Empate!', '1v1', [900, 900]],
  ['Fin del reto', '1v1', [900]],
  ['Fin del reto', '1v1', [0, 0]],
  ['¡Tu equipo gana!', '2v2', [0, 500, 900, 300]],
  ['Gana Equipo B', '2v2', [500, 900, 300, 0]],
  ['¡Empate entre equipos!', '2v2', [500, 900, 800, 400]],
] as const)('%s: %s, %j', (frase, formato, puntos) => {
  // Por turnos, uno de cada equipo; mira la primera persona.
  const jugadores = puntos.map((puntos, i) => ({
    id: `${i}`,
    nombre: `${i}`,
    equipo: i % 2 ? 'b' : 'a',
    puntos,
  })) as EstadoReto['jugadores']
  const yo = jugadores[0] as EstadoReto['yo']
  expect(veredictoReto({ formato, jugadores, yo }, es.reto)).toBe(frase)
})
