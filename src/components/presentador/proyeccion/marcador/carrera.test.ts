/*
 * Checks the arithmetic of the marcador race without rendering anything. Short strings become
 * ranked entries, pass through prepararCarrera and come back as compact tuples that can be
 * compared whole. Row geometry and bar lengths are tested with bare numbers, and no state is
 * shared between tests.
 */
import { expect, test } from 'vitest'
import { clasificar } from '#shared/puestos'
import type { EntradaMarcador } from '#shared/puntuacion'
import { ALTO, largos, medir, prepararCarrera } from './carrera'

/** «Ana 100, Leo 50»: una clasificación ya en orden. */
function marcador(texto: string): EntradaMarcador[] {
  const filas = texto.split(', ').map(fila => fila.split(' '))
  return clasificar(filas, (a, b) => Number(b[1]) - Number(a[1])).map(([[apodo = '', puntos], posicion]) => ({
    ...{ participanteId: apodo, apodo, avatar: '🦊', puntos: Number(puntos), posicion },
    ...{ cambio: 0, equipoId: null },
  }))
}
const resumen = (ahora: string, antes?: string) => {
  const { filas, ...mas } = prepararCarrera(marcador(ahora), antes ? marcador(antes) : undefined)
  // Tuple order is name, previous slot, current slot, leaving; `desde` is dropped, so no test here
  // covers it.
  return { ...mas, filas: filas.map(f => [f.entrada.apodo, f.venia, f.sitio, f.sale]) }
}

test('la primera carrera sale por orden alfabético y sin nadie en el trono', () => {
  expect(resumen('Zoe 900, Ana 800', 'Zoe 0, Ana 0')).toEqual({
    ...{ lideres: 1, reinaba: false, primera: true },
    filas: [
      ['Zoe', 1, 0, false],
      ['Ana', 0, 1, false],
    ],
  })
})

test('quien deja la lista sigue en su sitio, y quien llega no estaba en ninguno', () => {
  // Nine entries, but only the first eight count as previous slots, so I, ninth, arrives with
  // `venia` undefined.
  const antes = 'A 80, B 70, C 60, D 50, E 40, F 30, G 20, H 10, I 5'
  const { filas, reinaba } = resumen('I 105, A 80, B 70, C 60, D 50, E 40, F 30, G 20', antes)
  expect(reinaba).toBe(true)
  expect(filas[0]).toEqual(['I', undefined, 0, false])
  expect(filas.at(-1)).toEqual(['H', 7, 7, true])
})

test('con todos empatados nadie adelanta a nadie, y sin puntos nadie manda', () => {
  // The all-tied case wins over the alphabetical start; otherwise Ana would begin above Zoe and
  // they would cross.
  const empate = resumen('Zoe 100, Ana 100', 'Zoe 0, Ana 0')
  expect(empate.lideres).toBe(2)
  expect(empate.filas.map(([, venia, sitio]) => [venia, sitio])).toEqual([
    [0, 0],
    [1, 1],
  ])
  const sinPuntos = resumen('Zoe 0, Ana 0')
  expect(sinPuntos.lideres).toBe(0)
  expect(sinPuntos.filas).toEqual(empate.filas)
})

test('de una a ocho filas caben, en orden y sin pisarse', () => {
  for (const conTrono of [true, false])
    for (let n = 1; n <= 8; n++) {
      const { alto, trono, centro } = medir(n, conTrono, ALTO)
      // Eight rows with a throne fill the height exactly, so the tolerance absorbs rounding.
      expect(centro(0) - trono / 2).toBeGreaterThanOrEqual(-0.01)
      expect(centro(n - 1) + (n > 1 ? alto : trono) / 2).toBeLessThanOrEqual(ALTO + 0.01)
      for (let i = 1; i < n; i++) {
        const arriba = centro(i - 1) + (i === 1 ? trono : alto) / 2
        // The gap shrinks to 0.6 from six rows up, just above this limit.
        expect(centro(i) - alto / 2 - arriba).toBeGreaterThan(0.5)
      }
    }
})

test('casi los mismos puntos son la misma barra, y menos puntos nunca son más', () => {
  const medidas = (...filas: [puntos: number, cabe: number][]) =>
    largos(
      filas.map(([puntos, cabe]) => ({ puntos, cabe })),
      1000,
    )
  expect(medidas([1000, 0.2], [985, 0.2], [600, 0.2])).toEqual([1, 1, 0.6])
  // 300 points give 0.3, but the bar must be at least as long as the 0.5 that the lower-scoring
  // row needs.
  expect(medidas([300, 0.2], [100, 0.5])).toEqual([0.5, 0.5])
  expect(medidas([0, 0.2], [0, 0.5])).toEqual([0.5, 0.5])
})
