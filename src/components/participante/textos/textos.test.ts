import { describe, expect, test } from 'vitest'
import { COMODINES, INSIGNIAS, MODOS } from '#shared/modos'
import { CIFRA_SUELTA } from '@/components/comun/cifra-suelta-de-prueba'
import { textosBusqueda } from '../textosBusqueda'
import { en } from './en'
import { es } from './es'
import { fr } from './fr'
import { pt } from './pt'
import { zh } from './zh'

const traducidos = {
  en: { ...en, ...textosBusqueda.en },
  fr: { ...fr, ...textosBusqueda.fr },
  pt: { ...pt, ...textosBusqueda.pt },
  zh: { ...zh, ...textosBusqueda.zh },
}
const espanol = { ...es, ...textosBusqueda.es }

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
const MARCAS = ['41', '42', '43', '44', '45']
/** Lo escrito, dando a cada argumento un valor reconocible. */
const escrito = (x: unknown) => String(typeof x === 'function' ? x(...MARCAS) : x)
const argumentos = (x: unknown) => MARCAS.filter(m => escrito(x).includes(m))
/** Si se pega a lo de antes o a lo de después: entonces trae su blanco o su punto. */
const pegado = (x: unknown) => [/^[\s.。]/.test(escrito(x)), /\s$/.test(escrito(x))]

describe.each(Object.entries({ es: espanol, ...traducidos }))('%s', (_, textos) => {
  test('tiene las mismas entradas que el español, con los mismos argumentos', () => {
    const suyas = new Map(deFrases(textos))
    const espanolas = deFrases(espanol)
    expect([...suyas.keys()]).toEqual(espanolas.map(([ruta]) => ruta))
    for (const [ruta, valor] of espanolas) {
      const suyo = suyas.get(ruta)
      expect(typeof suyo, ruta).toBe(typeof valor)
      if (Array.isArray(valor)) expect(suyo, ruta).toHaveLength(valor.length)
      expect(argumentos(suyo), ruta).toEqual(argumentos(valor))
      expect(pegado(suyo), ruta).toEqual(pegado(valor))
      expect(escrito(suyo), ruta).not.toMatch(/^$|-\d/) // El menos es «−», no un guion.
      expect(escrito(suyo), ruta).not.toMatch(CIFRA_SUELTA)
    }
  })
})

test.each(Object.entries(traducidos))(
  '%s nombra los modos, los comodines y las insignias',
  (_, { modos }) => {
    expect(Object.keys(modos.nombres)).toEqual(MODOS.map(m => m.id))
    expect(Object.keys(modos.comodines)).toEqual(Object.keys(COMODINES))
    expect(Object.keys(modos.insignias)).toEqual(Object.keys(INSIGNIAS))
  },
)

test('en francés ningún signo doble se queda solo al partir la línea', () => {
  for (const [ruta, valor] of entradas({ ...traducidos.fr, n: '' }))
    expect(escrito(valor), ruta).not.toMatch(/ [:;!?%»]|« /)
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
    'Llevas el 40\u00A0% del camino.',
    'Dibujo 2',
    'Enviar',
  ])
  expect([fr.ordinal(1), fr.ordinal(2), pt.ordinal(3), zh.ordinal(3)]).toEqual(['1er', '2e', '3.º', '第3名'])
  const de0a2 = (f: (k: number) => string) => [0, 1, 2].map(f).join(', ')
  expect(de0a2(fr.votosN)).toBe('0 vote, 1 vote, 2 votes')
  expect(de0a2(fr.pizarra.quedan)).toBe('Il te reste 0 note, Il te reste 1 note, Il te reste 2 notes')
  expect(de0a2(pt.puntosN)).toBe('0 pontos, 1 ponto, 2 pontos')
  expect(de0a2(zh.votosN)).toBe('0 票, 1 票, 2 票')
})

test('los puntos, las distancias y los códigos se escriben igual en todos los idiomas', () => {
  const { busqueda, brujula, pista } = textosBusqueda.es
  expect([150, 0, -50].map(busqueda.pts)).toEqual(['+150\u00A0pts', '0\u00A0pts', '-50\u00A0pts'])
  expect([0.4, 999.6, 1000, 1549].map(brujula.distancia)).toEqual([
    'A unos 0\u00A0m',
    'A unos 1000\u00A0m',
    'A unos 1.0\u00A0km',
    'A unos 1.5\u00A0km',
  ])
  expect(pista.partida('482913')).toBe('Partida 482\u00A0913')
  expect(textosBusqueda.zh.busqueda.resultadoTexto(3, 5)).toBe('你找到了 5 条线索中的 3 条。')
})
