/*
 * Pins down the compass arithmetic: the distance bands, the distance and angle between two points,
 * and the heading read from an orientation event.
 */
import { expect, test } from 'vitest'
import { anguloHacia, distancia, ladoCorto, nivelA, rumboDe } from './brujula'

const aqui = { lat: 40, lng: -3 }

test('cada nivel llega justo hasta su borde', () => {
  // A radius of 25 gives limits of 25, 75 and 200 metres. A radius of 1 is raised to 5, giving 5,
  // 15 and a minimum of 100 for the last band, since 8 times 5 is only 40.
  const niveles = (radio: number, ...metros: number[]) => metros.map(m => nivelA(m, { radio }))
  expect(niveles(25, 25, 75, 200, 201)).toEqual(['quemando', 'caliente', 'templado', 'frio'])
  expect(niveles(1, 5, 15, 100, 101)).toEqual(['quemando', 'caliente', 'templado', 'frio'])
})

test('la flecha señala la pista desde donde se mira', () => {
  const [norte, este] = [
    { lat: 41, lng: -3 },
    { lat: 40, lng: -2.99 },
  ]
  expect(distancia(aqui, norte)).toBeCloseTo(111_195, -1)
  expect(distancia(aqui, aqui)).toBe(0)
  expect([anguloHacia(aqui, norte), anguloHacia(aqui, este)]).toEqual([0, 90])
  // Facing east, north lies 270 degrees to the right and east is straight ahead.
  expect([anguloHacia(aqui, norte, 90), anguloHacia(aqui, este, 90)]).toEqual([270, 0])
  expect([0, 180, 270, 359].map(ladoCorto)).toEqual([0, 180, -90, -1])
})

test('solo dice hacia dónde mira el móvil que lo sabe', () => {
  const aviso = { absolute: false, alpha: 90 }
  expect(rumboDe(aviso)).toBeUndefined()
  // alpha grows anticlockwise, so 90 becomes a heading of 360 - 90 = 270.
  expect(rumboDe({ ...aviso, absolute: true })).toBe(270)
  expect(rumboDe({ ...aviso, webkitCompassHeading: 12 })).toBe(12)
  expect(rumboDe({ absolute: true, alpha: null })).toBeUndefined()
})
