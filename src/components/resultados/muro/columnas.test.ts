import { expect, test } from 'vitest'
import { enColumnas } from './columnas'

test('cada respuesta sigue en su columna y con su número cuando llegan otras, y ninguna columna se queda corta', () => {
  const textos = Array.from({ length: 100 }, (_, i) => ({
    id: `${i}`,
    texto: 'ja'.repeat(1 + ((i * 7) % 40)),
  }))
  const sitios = (n: number) => {
    const columnas = enColumnas(textos.slice(0, n), 4, 60)
    expect(columnas.flat()).toHaveLength(Math.min(60, n))
    return new Map(columnas.flatMap((suyos, c) => suyos.map(t => [t.id, `${c} ${t.i}`])))
  }
  const antes = sitios(80)
  for (const [id, sitio] of sitios(90)) if (antes.has(id)) expect(sitio).toBe(antes.get(id))
  const letras = enColumnas(textos, 4, 60).map(c => c.reduce((n, t) => n + t.texto.length, 0))
  expect(Math.min(...letras) / Math.max(...letras)).toBeGreaterThan(0.6)
})
