/*
 * Checks how the answers to one slide become its results, for the different kinds of slide. Most
 * cases go through agregar, which gives each answer its own participant, feeds them in order to a
 * fresh accumulator and reads it once. The property test instead keeps one accumulator and reads
 * it after each answer, to show that reading has no side effects. The last test starts from saved
 * answers that already carry votes, states or found clues.
 */
import fc from 'fast-check'
import { expect, test } from 'vitest'
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { Resultados } from '#shared/resultados'
import type { Juntado } from './acumulador'
import { agregarResultados, crearAcumulador } from './agregar'
import { idDibujo } from './anonimos'
import { filasBusqueda } from './busqueda'

/**
 * Zero points by default, so a case that expects a common error has to set its own.
 */
const base = { id: 'd', titulo: '', tiempo: 20, puntos: 0 }
const lista = (...ids: string[]) => ids.map(id => ({ id, texto: `Texto ${id}` }))
/**
 * Ids follow position, p0, p1 and so on, so expected results can name a participant, and a prefix
 * of the list keeps the same ids.
 */
const de = (respuestas: Respuesta[]) =>
  respuestas.map((respuesta, i) => ({ id: `p${i}`, apodo: `P${i}`, respuesta }))
const agregar = (d: Diapositiva, respuestas: Respuesta[], revelar = true, juntado?: Juntado) =>
  agregarResultados(d, de(respuestas), revelar, juntado)

/**
 * Two ids are awkward as object keys: '1' looks like an integer, which JavaScript enumerates
 * first, and '__proto__' would set the prototype under a plain assignment instead of adding a
 * count.
 */
const eleccion: DiapositivaDe<'eleccion'> = {
  ...base,
  tipo: 'eleccion',
  puntos: 1000,
  opciones: lista('a', '1', 'b', '__proto__'),
  correctas: ['a'],
  multiple: false,
}
/**
 * One voter per character: 'aaaaaaa111' is seven people choosing a and three choosing 1.
 */
const votos = (texto: string): Respuesta[] => [...texto].map(o => ({ tipo: 'eleccion', opciones: [o] }))

// A common error needs at least 30 % and more than one person. Two of seven is 28.6 %, so it falls
// short; in 'a1' the wrong option reaches 50 % but with a single voter.
test.each([
  [
    '3 de 10 eligen la misma mala',
    'aaaaaaa111',
    { clave: '1', texto: 'Texto 1', porcentaje: 30, deCada10: 3 },
  ],
  [
    'de dos malas cuenta la más elegida',
    'aa1bbb',
    { clave: 'b', texto: 'Texto b', porcentaje: 50, deCada10: 5 },
  ],
  ['2 de 7 no llegan al 30 %', 'aaaaa11', undefined],
  ['una sola persona no es un error común', 'a1', undefined],
])('%s', (_, texto, errorComun) => {
  const conteo = expect.anything()
  // toEqual treats an undefined property as absent, so the same assertion serves the rows that
  // expect no common error.
  expect(agregar(eleccion, votos(texto))).toEqual({ tipo: 'conteo', conteo, correctas: ['a'], errorComun })
  expect(agregar(eleccion, votos(texto), false)).not.toHaveProperty('correctas')
  expect(agregar({ ...eleccion, puntos: 0 }, votos(texto))).not.toHaveProperty('errorComun')
  const sinTexto = eleccion.opciones.map(o => ({ ...o, texto: '' }))
  expect(agregar({ ...eleccion, opciones: sinTexto }, votos(texto))).not.toHaveProperty('errorComun')
})

test('dos opciones malas empatadas no son error común, y un id raro cuenta como los demás', () => {
  // 'otra' is not an option of the slide, so it must not appear in the count, though the two
  // people who sent it still count as people.
  const raros: Respuesta[] = [1, 2].map(() => ({ tipo: 'eleccion', opciones: ['__proto__', 'otra'] }))
  const r = agregar({ ...eleccion, multiple: true }, [...raros, ...votos('11')])
  expect(r).not.toHaveProperty('errorComun')
  expect(r).toMatchObject({ personas: 4 })
  // Compared as text because the JSON shows '__proto__' as an own key, and also fixes the order,
  // with the integer-like '1' ahead of the rest.
  expect(JSON.stringify(r)).toContain('{"1":2,"a":0,"b":0,"__proto__":2}')
})

const punto = (x: number, y: number) => ({ x, y })
// Each row is a slide, its answers and the exact result. In the ordering row, three elements give
// 2, 1 and 0 points by place, so a gets 2 + 1 and b gets 1 + 2. In true or false, two of three is
// 66.7 % but only 6 in 10, since that figure is rounded down. For the pins, (0, 0.1) sits on the
// edge and counts, while (0.1, 0.1) is about 0.141 away and does not: one of three, 33.3 %.
test.each<[string, Diapositiva, Respuesta[], Resultados]>([
  [
    'verdadero o falso',
    { ...base, tipo: 'verdadero_falso', puntos: 1000, correcta: true },
    [false, true, false].map(valor => ({ tipo: 'verdadero_falso', valor })),
    {
      tipo: 'conteo',
      conteo: { v: 1, f: 2 },
      correctas: ['v'],
      errorComun: { clave: 'f', texto: 'Falso', porcentaje: 66.7, deCada10: 6 },
    },
  ],
  [
    'deslizador',
    { ...base, tipo: 'deslizador', min: 0, max: 9, paso: 1, correcto: 2, tolerancia: 1 },
    [1, 2, 2].map(valor => ({ tipo: 'deslizador', valor })),
    { tipo: 'numerico', valores: [1, 2, 2], media: 2, correcto: 2, tolerancia: 1 },
  ],
  [
    'deslizador con decimales: su media lleva los mismos, y tres como mucho',
    { ...base, tipo: 'deslizador', min: 0, max: 9, paso: 0.0625, correcto: null, tolerancia: 0 },
    [0.0625, 0.5].map(valor => ({ tipo: 'deslizador', valor })),
    { tipo: 'numerico', valores: [0.0625, 0.5], media: 0.281 },
  ],
  [
    'deslizador sin nadie',
    { ...base, tipo: 'deslizador', min: 0, max: 9, paso: 1, correcto: null, tolerancia: 0 },
    [],
    { tipo: 'numerico', valores: [], media: null },
  ],
  [
    'ordenar',
    { ...base, tipo: 'ordenar', elementos: lista('a', 'b', 'c') },
    [
      { tipo: 'ordenar', orden: ['a', 'b', 'c'] },
      { tipo: 'ordenar', orden: ['b', 'a', 'c'] },
    ],
    { tipo: 'orden', puntuacion: { a: 3, b: 3, c: 0 }, correcto: ['a', 'b', 'c'] },
  ],
  [
    'escala',
    {
      ...base,
      tipo: 'escala',
      afirmaciones: lista('a', 'b'),
      min: 1,
      max: 5,
      etiquetaMin: '',
      etiquetaMax: '',
    },
    [
      { tipo: 'escala', valores: { a: 5 } },
      { tipo: 'escala', valores: { a: 2 } },
    ],
    {
      tipo: 'escalas',
      medias: { a: 3.5, b: 0 },
      distribucion: { a: [0, 1, 0, 0, 1], b: [0, 0, 0, 0, 0] },
    },
  ],
  [
    'reparto',
    { ...base, tipo: 'reparte100', opciones: lista('a', 'b'), total: 100 },
    [
      { tipo: 'reparte100', reparto: { a: 60, b: 40 } },
      { tipo: 'reparte100', reparto: { a: 5, b: 0, otra: 9 } },
    ],
    { tipo: 'reparto', totales: { a: 65, b: 40 }, medias: { a: 32.5, b: 20 } },
  ],
  [
    'cuadrante',
    { ...base, tipo: 'cuadrante', elementos: lista('a', 'b'), ejeX: '', ejeY: '', min: 0, max: 10 },
    [
      { tipo: 'cuadrante', posiciones: { a: punto(1, 2) } },
      { tipo: 'cuadrante', posiciones: { a: punto(2, 4) } },
    ],
    { tipo: 'cuadrante', medias: { a: punto(1.5, 3) }, puntos: { a: [punto(1, 2), punto(2, 4)], b: [] } },
  ],
  [
    'pin',
    {
      ...base,
      tipo: 'pin',
      imagenFondo: '',
      proporcion: 1,
      maxPines: 3,
      zonaCorrecta: { ...punto(0, 0), radio: 0.1 },
    },
    [{ tipo: 'pin', pines: [punto(0, 0.1), punto(1, 1), punto(0.1, 0.1)] }],
    {
      tipo: 'pines',
      pines: [punto(0, 0.1), punto(1, 1), punto(0.1, 0.1)],
      zonaCorrecta: { ...punto(0, 0), radio: 0.1 },
      aciertos: 33.3,
    },
  ],
  [
    'pin sin nadie',
    {
      ...base,
      tipo: 'pin',
      imagenFondo: '',
      proporcion: 1,
      maxPines: 1,
      zonaCorrecta: { ...punto(0, 0), radio: 0.1 },
    },
    [],
    { tipo: 'pines', pines: [], zonaCorrecta: { ...punto(0, 0), radio: 0.1 } },
  ],
])('%s', (_, d, respuestas, esperado) => {
  // No slide in the table is a drawing, so this extra answer must leave every result as it was,
  // including those with no answers.
  const deOtroTipo: Respuesta = { tipo: 'dibujo', imagen: '' }
  expect(agregar(d, [...respuestas, deOtroTipo])).toEqual(esperado)
})

test('lo escrito se agrupa; al revelar, lo bueno se marca y se escribe como en la pregunta', () => {
  // The accepted answer has an accent and a trailing space, so a match with 'arbol' shows that
  // neither matters, and that the revealed group takes the trimmed spelling of the question.
  const d: Diapositiva = {
    ...base,
    tipo: 'escribe',
    puntos: 1000,
    aceptadas: ['Árbol '],
    maxCaracteres: 20,
  }
  const escritas = ['arbusto', 'arbol', 'Arbústo', 'mata'].map(
    (texto): Respuesta => ({ tipo: 'escribe', texto }),
  )
  // toMatchObject still requires arrays of equal length, so the empty objects check that there are
  // four texts without looking inside them.
  expect(agregar(d, escritas, false)).toMatchObject({
    textos: [{ id: 'p0', texto: 'arbusto', apodo: 'P0' }, {}, {}, {}],
    agrupado: [
      { texto: 'Arbústo', veces: 2 },
      { texto: 'arbol', veces: 1 },
      { texto: 'mata', veces: 1 },
    ],
  })
  // 'arbusto' and 'Arbústo' form one group of two out of four people, hence the 50 % common error.
  expect(agregar(d, escritas)).toMatchObject({
    textos: [{ correcta: false }, { correcta: true }, {}, {}],
    agrupado: [{ texto: 'Arbústo' }, { texto: 'Árbol', correcta: true }, { texto: 'mata', correcta: false }],
    errorComun: { clave: 'arbusto', texto: 'Arbústo', porcentaje: 50, deCada10: 5 },
  })
  expect(agregar({ ...d, puntos: 0 }, escritas)).not.toHaveProperty('errorComun')
})

test('si nadie escribe la respuesta aceptada, al revelar se enseña con cero', () => {
  // The blank entry is skipped and 'Canberra ' is trimmed, so the first usable answer is the one
  // shown; 'ACT' is not added as another row.
  const d: Diapositiva = { ...base, tipo: 'escribe', aceptadas: [' ', 'Canberra ', 'ACT'], maxCaracteres: 20 }
  const buena = { texto: 'Canberra', veces: 0, correcta: true }
  const mala = { texto: 'Sídney', veces: 1, correcta: false }
  expect(agregar(d, [{ tipo: 'escribe', texto: 'Sídney' }])).toMatchObject({ agrupado: [mala, buena] })
  expect(agregar(d, [])).toMatchObject({ textos: [], agrupado: [buena] })
  expect(agregar(d, [], false)).toMatchObject({ agrupado: [] })
})

test('lo anónimo no lleva ni nombre ni id de nadie', () => {
  const d: Diapositiva = { ...base, tipo: 'abierta', maxCaracteres: 200, anonima: true }
  const r = agregar(d, [{ tipo: 'abierta', texto: 'hola' }])
  // The expected id is computed by the same function because its salt is random on each start, so
  // a literal could not match.
  expect(r).toMatchObject({ textos: [{ id: idDibujo('d', 'p0'), texto: 'hola' }] })
  expect(JSON.stringify(r)).not.toMatch(/p0/i)

  // This slide is not marked anonymous, yet its drawings carry hashed ids and arrival numbers,
  // with no nickname.
  const dibujos = agregar({ ...base, tipo: 'dibujo', consigna: '' }, [
    { tipo: 'dibujo', imagen: 'A' },
    { tipo: 'dibujo', imagen: 'B' },
  ])
  const esperados = ['p0', 'p1'].map((p, i) => ({
    id: idDibujo('d', p),
    numero: i + 1,
    imagen: 'AB'[i],
    votos: 0,
  }))
  expect(dibujos).toEqual({ tipo: 'dibujos', dibujos: esperados })
})

const nube: Diapositiva = { ...base, tipo: 'nube', maxPalabras: 3 }
const palabras = (...textos: string[]): Respuesta => ({ tipo: 'nube', palabras: textos })

test('una nube junta formas y fusiones, y cada persona cuenta una vez', () => {
  // The first person writes two forms of the same word and adds one; the second uses a decomposed
  // accent and lands in the same group, which makes two.
  expect(agregar(nube, [palabras('arbol', 'árboles', 'sol'), palabras('A\u0301rbol')])).toEqual({
    tipo: 'palabras',
    palabras: [
      { texto: 'árbol', veces: 2 },
      { texto: 'sol', veces: 1 },
    ],
  })
  // Merges are chained: carro leads to coche and coche to auto, so all three must end up under
  // auto.
  const fusiones = new Map([
    ['coche', 'auto'],
    ['carro', 'coche'],
  ])
  const etiquetas = new Map([['auto', 'autos']])
  const juntas = (...respuestas: Respuesta[]) => agregar(nube, respuestas, true, { fusiones, etiquetas })
  expect(juntas(palabras('carro', 'coche'), palabras('Carro'))).toMatchObject({
    palabras: [{ texto: 'autos', veces: 2 }],
  })
  // The label 'autos' applied above, where nobody had written the target word. Here one person
  // writes 'Auto', and the group shows that word instead of the label.
  expect(juntas(palabras('carro'), palabras('carro'), palabras('Auto'))).toMatchObject({
    palabras: [{ texto: 'auto', veces: 3 }],
  })
})

test('leer entre respuestas no cambia nada: ni lo ya leído ni lo que se lea después', () => {
  // The texts are chosen to collide or nearly so: case, accents, plurals, an emoji with and
  // without its variation selector, a blank, and ñ against n.
  const texto = fc.constantFrom('sol', 'Sol', 'sól', 'soles', 'luna', 'Luna', '❤', '❤\uFE0F', ' ', 'ñu', 'nu')
  const casos = fc.oneof(
    fc.record({
      d: fc.constantFrom<Diapositiva>(
        { ...base, tipo: 'abierta', maxCaracteres: 9 },
        { ...base, tipo: 'escribe', maxCaracteres: 9, puntos: 1000, aceptadas: ['Sol'] },
      ),
      respuestas: fc.array(texto.map((t): Respuesta => ({ tipo: 'abierta', texto: t }))),
    }),
    fc.record({
      d: fc.constant(nube),
      respuestas: fc.array(fc.array(texto, { maxLength: 3 }).map(t => palabras(...t))),
    }),
  )
  fc.assert(
    fc.property(casos, fc.boolean(), ({ d, respuestas }, revelar) => {
      const acumulador = crearAcumulador(d)
      const leidos = de(respuestas).map(r => {
        acumulador.sumar(r)
        return acumulador.leer(revelar)
      })
      // Comparing only after the last answer is what catches a snapshot that shares state with the
      // accumulator: an early reading altered by later answers would no longer equal the result of
      // its own prefix.
      leidos.forEach((leido, i) => {
        expect(leido).toEqual(agregar(d, respuestas.slice(0, i + 1), revelar))
      })
    }),
  )
})

test('pizarras y cazas se rehacen de lo guardado', () => {
  const nota = { ...punto(0.6, 0.2), color: 'limon' as const }
  const pizarra: Diapositiva = {
    ...base,
    tipo: 'pizarra',
    plantilla: 'libre',
    zonas: [
      { id: 'z1', nombre: '', ...punto(0, 0), ancho: 0.5, alto: 1 },
      { id: 'z2', nombre: '', ...punto(0.5, 0), ancho: 0.5, alto: 1 },
    ],
    maxNotas: 3,
    votosPorPersona: 3,
  }
  // Note A is a hair past the border at 0.5 and has no id or votes, as opposed to B, which has
  // both. The border has some tolerance, so A still belongs to z1.
  const notas: Respuesta = {
    tipo: 'pizarra',
    notas: [
      { ...nota, texto: 'A', x: 0.5 + 5e-10 },
      { ...nota, texto: 'B', id: 'n', votos: 2 },
    ],
  }
  // A gets an id made from its participant and its position, p0-0, and zero votes; B keeps its
  // saved values and comes first.
  expect(agregar(pizarra, [notas])).toMatchObject({
    notas: [
      { id: 'n', autor: 'P0', votos: 2, zonaId: 'z2' },
      { id: 'p0-0', votos: 0, zonaId: 'z1' },
    ],
  })

  const pista = { nombre: 'Uno', texto: '', puntos: 100, codigo: '', pregunta: null, ubicacion: null }
  const busqueda: Diapositiva = {
    ...base,
    tipo: 'busqueda',
    pistas: [{ ...pista, id: '1' }],
    enOrden: false,
    brujula: false,
    trampas: [],
  }
  const filas = filasBusqueda(
    [],
    ['p0', 'p1'].map(id => ({ id, apodo: id, avatar: '🦊' })),
  )
  // 'x' is not a clue of this slide: it adds to the player's own tally of 2 but creates no entry
  // in the list of clues.
  const cazadas: Respuesta = { tipo: 'busqueda', encontradas: ['1', 'x'], puntos: 100 }
  // The starting rows come from outside the answers; p0 answered without finding anything and
  // still appears, with zero.
  expect(agregarResultados(busqueda, de([{ tipo: 'busqueda' }, cazadas]), true, {}, { filas })).toEqual({
    tipo: 'busqueda',
    pistas: [{ id: '1', nombre: 'Uno', encontradas: 1 }],
    marcador: [
      { id: 'p1', nombre: 'p1', avatar: '🦊', puntos: 100, encontradas: 2 },
      { id: 'p0', nombre: 'p0', avatar: '🦊', puntos: 0, encontradas: 0 },
    ],
    ultimos: [],
  })

  const foto = { imagen: 'X', puntos: 0, votos: 3 }
  const fotos: Respuesta = {
    tipo: 'foto',
    imagen: 'X',
    fotos: [{ ...foto, id: 'f2', estado: 'aprobada' }],
  }
  // An answer with only an image becomes one approved photo with no votes and a derived id. The
  // saved photo keeps its id, votes and state, but its points are left out of this result, where
  // votes decide.
  expect(
    agregar({ ...base, tipo: 'foto', reto: '', ganar: 'votos', maxFotos: 2 }, [
      { tipo: 'foto', imagen: 'S' },
      fotos,
    ]),
  ).toEqual({
    tipo: 'fotos',
    fotos: [
      { id: 'f2', imagen: 'X', votos: 3, estado: 'aprobada', apodo: 'P1' },
      { id: 'p0-0', imagen: 'S', votos: 0, estado: 'aprobada', apodo: 'P0' },
    ],
    etapa: 'cerrada',
  })
})
