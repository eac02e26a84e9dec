/*
 * Checks scoring from the bottom up: whether an answer is right, what speed and streak pay, what
 * puntuar makes of both, and how the result lands on a total that stops at zero. The slides
 * declared first are shared by the tables below, which override single fields by spreading instead
 * of changing them. Small builders turn bare values into answers.
 */
import { expect, test } from 'vitest'
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import { aplicarPuntos, bonusRacha, esCorrecta, puntosPorRapidez, puntuar } from './puntuacion'

const base = { id: 'd', titulo: '', tiempo: 20, puntos: 1000 }
const opcion = (id: string) => ({ id, texto: id })
const varias: Diapositiva = {
  ...base,
  tipo: 'eleccion',
  opciones: ['a', 'b', 'c'].map(opcion),
  correctas: ['a', 'c'],
  multiple: true,
}
/**
 * The blank accepted entry is there so that an answer of only spaces can be shown not to match it.
 */
const escribe: Diapositiva = { ...base, tipo: 'escribe', aceptadas: ['España', ' '], maxCaracteres: 20 }
const conSignos: Diapositiva = { ...escribe, aceptadas: ['D’Artagnan', '1914–1918', "l'été"] }
const ordenar: Diapositiva = { ...base, tipo: 'ordenar', elementos: ['a', 'b'].map(opcion) }
const numero: DiapositivaDe<'deslizador'> = {
  ...base,
  tipo: 'deslizador',
  min: 0,
  max: 100,
  paso: 1,
  correcto: 10,
  tolerancia: 2,
}
/**
 * With a proporcion of 2, a vertical gap counts half: y 0.7 lies 0.2 from the centre, which
 * measures 0.1 and touches the edge, while 0.71 measures 0.105 and falls outside.
 */
const pin: DiapositivaDe<'pin'> = {
  ...base,
  tipo: 'pin',
  imagenFondo: '',
  proporcion: 2,
  maxPines: 2,
  zonaCorrecta: { x: 0.5, y: 0.5, radio: 0.1 },
}
const vf: Diapositiva = { ...base, tipo: 'verdadero_falso', correcta: false }
const marca = (...opciones: string[]): Respuesta => ({ tipo: 'eleccion', opciones })
const texto = (t: string): Respuesta => ({ tipo: 'escribe', texto: t })
const valor = (v: number): Respuesta => ({ tipo: 'deslizador', valor: v })
const pines = (...ys: number[]): Respuesta => ({ tipo: 'pin', pines: ys.map(y => ({ x: 0.5, y })) })

// The third value separates false, a wrong or absent answer, from null, a slide with no right
// answer to compare with. Repeated options collapse in a set, so c, a, c equals a, c.
test.each<[Diapositiva, Respuesta | null, boolean | null]>([
  [varias, marca('c', 'a', 'c'), true],
  [varias, marca('a'), false],
  [varias, marca('a', 'b', 'c'), false],
  [varias, null, false],
  [vf, { tipo: 'verdadero_falso', valor: false }, true],
  [vf, { tipo: 'verdadero_falso', valor: true }, false],
  [vf, marca('f'), false],
  [escribe, texto('  ESPAÑA '), true],
  [escribe, texto('Espan\u0303a'), true],
  [escribe, texto('espana'), false],
  [escribe, texto('  '), false],
  [conSignos, texto("d'artagnan"), true],
  [conSignos, texto('1914-1918'), true],
  [conSignos, texto('L‘ÉTÉ'), true],
  [conSignos, texto('¡D’Artagnan! '), true],
  [conSignos, texto('1914-1918.'), false],
  [ordenar, { tipo: 'ordenar', orden: ['a', 'b'] }, true],
  [ordenar, { tipo: 'ordenar', orden: ['b', 'a'] }, false],
  [numero, valor(12), true],
  [numero, valor(12.1), false],
  [{ ...numero, correcto: null }, valor(12), null],
  [pin, pines(0.1, 0.7), true],
  [pin, pines(0.71), false],
  [{ ...pin, zonaCorrecta: null }, null, null],
  [{ ...base, tipo: 'dibujo', consigna: '' }, { tipo: 'dibujo', imagen: '' }, null],
])('%o con %o: %s', (d, r, correcta) => {
  expect(esCorrecta(d, r)).toBe(correcta)
})

test('la rapidez y la racha cuentan hasta su tope', () => {
  // Half the time costs a quarter of the points, and the loss stops at one half however late the
  // answer comes.
  expect([0, 10_000, 20_000, 99_000].map(ms => puntosPorRapidez(1000, ms, 20))).toEqual([1000, 750, 500, 500])
  expect(puntosPorRapidez(1000, 99_000, null)).toBe(1000)
  expect([0, 1, 2, 3, 6, 20].map(bonusRacha)).toEqual([0, 0, 100, 200, 500, 500])
})

const acierto = marca('a', 'c')
const fallo = marca('b')
// Each row gives the slide, answer, milliseconds used, previous streak and options, then the
// expected correctness, points, streak and bonus. After 5 of 20 s, 1000 drops to 875; confidence 3
// makes it 2625, and the 200 bonus is added afterwards, unmultiplied, for 2825.
test.each([
  ['tras 5 s y con racha', varias, acierto, 5000, 2, {}, [true, 1075, 3, 200]],
  ['con toda la confianza', varias, acierto, 5000, 2, { confianza: 3 }, [true, 2825, 3, 200]],
  ['sin contar la rapidez', varias, acierto, 5000, 0, { modo: 'acierto' }, [true, 1000, 1, 0]],
  ['con tiempo extra', varias, acierto, 15_000, 0, { tiempoTotalSeg: 30 }, [true, 750, 1, 0]],
  ['un fallo confiado', varias, fallo, 0, 4, { confianza: 3 }, [false, -200, 0, 0]],
  ['un fallo sin confianza', varias, fallo, 0, 4, { confianza: 1 }, [false, 0, 0, 0]],
  ['sin respuesta no se penaliza', varias, null, 0, 4, { confianza: 3 }, [false, 0, 0, 0]],
  ['sin solución tampoco', { ...numero, correcto: null }, valor(1), 0, 4, { confianza: 3 }, [false, 0, 0, 0]],
  ['acertar sin puntos guarda la racha', { ...varias, puntos: 0 }, acierto, 0, 4, {}, [true, 0, 4, 0]],
] as const)('%s', (_, d, r, ms, racha, opciones, esperado) => {
  const res = puntuar(d, r, ms, racha, opciones)
  expect([res.correcta, res.puntosGanados, res.racha, res.bonusRacha]).toEqual(esperado)
})

test('nadie baja de 0, y el resultado dice lo que de verdad se ha perdido', () => {
  const res = { correcta: false, puntosGanados: -100, racha: 0, bonusRacha: 0 }
  // 60 - 100 would give -40, so the total stops at 0 and the reported loss shrinks to the 60
  // points there were.
  expect(aplicarPuntos(60, res)).toEqual({ puntos: 0, res: { ...res, puntosGanados: -60 } })
  expect(aplicarPuntos(500, res).res).toBe(res)
})
