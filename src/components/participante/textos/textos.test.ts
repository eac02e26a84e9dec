import { describe, expect, test } from 'vitest'
import { en } from './en'
import { es } from './es'
import { textosParticipante } from './textosParticipante'

type Entrada = [ruta: string, valor: unknown]
const entradas = (x: object, ruta = ''): Entrada[] =>
  Object.entries(x).flatMap(([k, v]) =>
    v && typeof v === 'object' && !Array.isArray(v)
      ? entradas(v, `${ruta}${k}.`)
      : [[ruta + k, v] as Entrada],
  )
/** Los nombres que en español salen de los catálogos, y el formato de números. */
const aparte = /^(n|modos\.(nombres|comodines|insignias)\..*)$/
const deFrases = (x: object) => entradas(x).filter(([ruta]) => !aparte.test(ruta))
/** Qué argumentos se leen en el texto, dando a cada uno un valor reconocible. */
const argumentosEscritos = (f: (...a: unknown[]) => string) => {
  const marcas = [41, 42, 43, 44, 45]
  const texto = f(...marcas)
  return marcas.filter(m => texto.includes(String(m)))
}

describe.each(Object.entries(textosParticipante))('%s', (_, textos) => {
  test('tiene las mismas entradas que el español, con los mismos argumentos', () => {
    const suyas = new Map(deFrases(textos))
    const espanolas = deFrases(es)
    expect([...suyas.keys()]).toEqual(espanolas.map(([ruta]) => ruta))
    for (const [ruta, valor] of espanolas) {
      const suyo = suyas.get(ruta)
      expect(typeof suyo, ruta).toBe(typeof valor)
      if (Array.isArray(valor)) expect(suyo, ruta).toHaveLength(valor.length)
      if (typeof valor === 'function')
        expect(argumentosEscritos(suyo as () => string), ruta).toEqual(
          argumentosEscritos(valor as () => string),
        )
      if (typeof valor === 'string') expect(suyo, ruta).not.toBe('')
    }
  })
})

test('los números, los ordinales y los plurales siguen a cada idioma', () => {
  expect([1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 112].map(en.ordinal)).toEqual(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 112th'.split(' '),
  )
  expect([es.n(3.149, 1), es.n(2.5, 2), es.n(1000), es.n(10000)]).toEqual(['3,1', '2,5', '1000', '10.000'])
  expect([es.ordinal(3), es.puntosN(1), es.puntosN(0), es.votosN(0), es.votosN(1)]).toEqual([
    '3.º',
    '1 punto',
    '0 puntos',
    '0 votos',
    '1 voto',
  ])
  expect([es.modos.avance(40), es.resultados.dibujoN(2, ''), es.respuestas.enviarN(0)]).toEqual([
    'Llevas el 40 % del camino.',
    'Dibujo 2',
    'Enviar',
  ])
})
