/*
 * Checks the simulated results from outside, through `simularResultados`, `simularPreguntas` and
 * `etiquetaSimuladas`. One test runs over every slide type; the rest fix the rules of particular
 * types, such as how votes grow, where notes fall or when hits are reported. Seeds are fixed, so a
 * failure repeats with the same numbers.
 */
import { expect, test } from 'vitest'
import { type Diapositiva, type DiapositivaDe, TIPOS } from '#shared/diapositivas'
import { zonasPorDefecto } from '#shared/pizarra'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { suma } from '@/components/resultados/cifras'
import { etiquetaSimuladas, simularPreguntas, simularResultados } from './simular'

/**
 * The treasure hunt stamps `en` with the current time, so that key is zeroed before two runs are
 * compared.
 */
const estable = (d: Diapositiva, n: number) =>
  JSON.stringify(simularResultados(d, { n, semilla: 987_654_321 }), (clave, valor) =>
    clave === 'en' ? 0 : valor,
  )

test.each(TIPOS)('«%s» sale siempre igual, sin números rotos y sin nadie si no hay nadie', tipo => {
  const d = nuevaDiapositiva(tipo)
  // The second run gets a copy, so the result has to depend on the slide's contents and not on
  // object identity.
  expect(estable(d, 30)).toBe(estable(structuredClone(d), 30))
  expect(estable(d, 30)).not.toMatch(/NaN|Infinity/)
  expect(simularResultados(d, { n: 0, semilla: 1 })).toBeNull()
  expect(simularPreguntas(d, { n: 4, semilla: 1 })).toHaveLength(tipo === 'preguntas' ? 4 : 0)
})

const simular = <T extends Diapositiva['tipo']>(tipo: T, campos: Partial<DiapositivaDe<T>>, n: number) =>
  simularResultados({ ...nuevaDiapositiva(tipo), ...campos } as Diapositiva, { n, semilla: 5 })

test('cada voto cuenta una vez', () => {
  const r = simular('sondeo', {}, 100)
  // The sum equals the headcount only while each person picks one option; with `multiple`, second
  // picks would raise it.
  expect(r?.tipo === 'conteo' && suma(Object.values(r.conteo))).toBe(100)
})

test.each([false, true])(
  'un voto más no quita ninguno a las demás opciones, con varias a la vez: %s',
  multiple => {
    const opciones = ['a', 'b', 'c', 'd', 'e'].map(id => ({ id, texto: id }))
    const d = { ...nuevaDiapositiva('sondeo'), opciones, multiple } as Diapositiva
    const votos = (n: number, semilla: number) => {
      const r = simularResultados(d, { n, semilla })
      return r?.tipo === 'conteo' ? opciones.map(o => r.conteo[o.id] ?? 0) : []
    }
    for (let semilla = 0; semilla < 20; semilla++)
      for (let n = 1; n < 60; n++) {
        // Compares a room of `n` with the same room plus one person, option by option. It holds
        // because weights are drawn before any vote and `repartir` only appends.
        const antes = votos(n, semilla)
        const menos = votos(n + 1, semilla).filter((v, i) => v < (antes[i] ?? 0))
        expect(menos, `semilla ${semilla}, ${n} personas`).toEqual([])
      }
  },
)

test('una sala de doce acierta más que falla, y casi nadie deja una respuesta sola', () => {
  const d = { ...nuevaDiapositiva('eleccion'), correctas: ['c'] } as DiapositivaDe<'eleccion'>
  d.opciones = ['a', 'b', 'c', 'd'].map(id => ({ id, texto: id }))
  for (let semilla = 0; semilla < 50; semilla++) {
    const r = simularResultados(d, { n: 12, semilla })
    if (r?.tipo !== 'conteo') throw new Error('no es un conteo')
    const { c = 0, ...otras } = r.conteo
    // The right option weighs 3 to 6 against 0.5 to 1.5 for each wrong one, hence a band of 5 to 9
    // out of 12.
    expect(c).toBeGreaterThanOrEqual(5)
    expect(c).toBeLessThanOrEqual(9)
    expect(Math.min(...Object.values(otras))).toBeGreaterThan(0)
  }
})

test('el reparto gasta todos los puntos de cada persona', () => {
  const r = simular('reparte100', { total: 50 }, 20)
  // 20 people with 50 points make 1000. It is a minimum because earlier shares may round up, and a
  // negative remainder then counts as 0.
  expect(r?.tipo === 'reparto' && suma(Object.values(r.totales))).toBeGreaterThanOrEqual(1000)
})

test('sin respuestas aceptadas nadie acierta, y en una anónima nadie firma', () => {
  // A blank accepted answer is filtered out, which leaves none to hit.
  const r = simular('escribe', { aceptadas: ['  '], anonima: true }, 20)
  expect(r?.tipo === 'textos' && r.textos.some(t => t.correcta || t.apodo)).toBe(false)
})

test('las notas caben en la pizarra, cada una en su zona', () => {
  const zonas = zonasPorDefecto('dafo')
  const r = simular('pizarra', { plantilla: 'dafo', zonas }, 100)
  if (r?.tipo !== 'notas') throw new Error('no son notas')
  expect(r.notas.length).toBeLessThanOrEqual(40)
  for (const { x, y, zonaId } of r.notas) {
    const z = zonas.find(zona => zona.id === zonaId)
    // Strict bounds: the small random shift of each note must not carry it onto the edge of its
    // zone.
    expect(z && x > z.x && x < z.x + z.ancho && y > z.y && y < z.y + z.alto).toBe(true)
  }
})

test('un pin sin zona correcta no tiene aciertos; con ella, sí', () => {
  // Without a zone the property has to be absent; a 0 would read as everybody missing.
  expect(simular('pin', {}, 10)).not.toHaveProperty('aciertos')
  expect(simular('pin', { zonaCorrecta: { x: 0.5, y: 0.5, radio: 0.2 } }, 50)).toHaveProperty('aciertos')
})

test.each([
  ['preguntas', 1, 'pregunta simulada'],
  ['sondeo', 2, 'votos simulados'],
  ['nube', 0, 'respuestas simuladas'],
] as const)('%s: %i %s', (tipo, n, texto) => expect(etiquetaSimuladas({ tipo }, n)).toBe(texto))
