/*
 * Lays out names in a 92 by 42 plane with a fixed text measure and checks the outcome as geometry.
 * The first test rebuilds the box of each name and looks for overlaps; the second feeds one layout
 * into the next and compares the offsets from the dots.
 */
import { expect, test } from 'vitest'
import { cajaEn, sePisan } from '../huecos'
import { colocarNombres, type Nombres } from './colocar-nombres'

/**
 * Each character takes 0.55 of the letter, so the 17 of «Oficina sin papel» measure 9.35 and stay
 * on one line, under the limit of 11.
 */
const medir = (texto: string) => 0.55 * texto.length
const plano = { ancho: 92, alto: 42 }
const ejes = [cajaEn({ x: 80, y: 19 }, { ancho: 14, alto: 2 })]
/**
 * Points turn 2.4 radians at a time around the centre (46, 21); with `lejos` at 0 they all land on
 * it.
 */
const cosas = (n: number, lejos: number, texto = 'Oficina sin papel') =>
  Array.from({ length: n }, (_, i) => ({
    id: `${i}`,
    texto,
    x: 46 + 40 * lejos * Math.cos(2.4 * i),
    y: 21 + 18 * lejos * Math.sin(2.4 * i),
  }))

test.each([
  ['tres separadas', cosas(3, 1), 4.4],
  ['diez repartidas', cosas(10, 0.8), 2.1],
  ['diez en el mismo sitio', cosas(10, 0), 1.9],
  ['seis larguísimas', cosas(6, 0.5, 'Arreglar de una vez la puerta del garaje, que se queda abierta'), 1.6],
])('ningún nombre tapa otro, ni una media, ni un eje: %s', (_, suyas, letra) => {
  const puestos = colocarNombres(suyas, plano, ejes, medir)
  expect(puestos.letra).toBeGreaterThanOrEqual(letra)
  // These boxes leave out the margins and line spacing that the layout reserves, so they hold just
  // the letters.
  const cajas = [...puestos.de.values()].map(n =>
    cajaEn(n, {
      ancho: puestos.letra * Math.max(...n.lineas.map(medir)),
      alto: puestos.letra * n.lineas.length,
    }),
  )
  const tapan = cajas.flatMap((c, i) => [...cajas.slice(i + 1), ...ejes].filter(otra => sePisan(c, otra)))
  expect(tapan).toEqual([])
  expect(
    suyas.filter(({ x, y }) => cajas.some(c => sePisan(c, cajaEn({ x, y }, { ancho: 1, alto: 1 })))),
  ).toEqual([])
})

test('con un voto más, cada nombre sigue donde estaba respecto a su media', () => {
  const suyas = cosas(6, 0.8)
  const antes = colocarNombres(suyas, plano, ejes, medir)
  const movidas = suyas.map(c => ({ ...c, x: c.x + 0.2 }))
  const ahora = colocarNombres(movidas, plano, ejes, medir, antes)
  // Rounding absorbs tiny shifts, and `+ 0` turns -0 into 0, which `toEqual` tells apart.
  const lado = ({ de }: Nombres) =>
    suyas.map(({ id }) => {
      const n = de.get(id)
      return n && [n.x - n.media.x, n.y - n.media.y].map(v => Math.round(v) + 0)
    })
  expect(lado(ahora)).toEqual(lado(antes))
})
