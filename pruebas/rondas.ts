/**
 * Una diapositiva de cada clase, con lo que responden dos personas y lo que sale de ello al revelarlo. Las seis que
 * puntúan van al final: así una partida que acaba antes de tiempo ya lo ha enseñado todo.
 */
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { contenido, quiz, sondeo } from '../server/sesiones/sala-de-prueba'

/**
 * Four base64 characters carry three bytes, so 12,000 of them stand for a picture of 9,000 bytes.
 * The letter tells one person's picture from the other's.
 */
const foto = (letra: string) => `data:image/png;base64,${letra.repeat(12_000)}`
const FOTO = foto('A')
const FOTOS: [object, object] = [{ imagen: FOTO }, { imagen: foto('B') }]
/** Con tanto tiempo, ninguna prueba llega tarde y toda respuesta es rápida. */
const base = { titulo: '¿Qué?', tiempo: 600, puntos: 1000 }
/**
 * Spread after the base so that its time and points are replaced: no clock and nothing to win.
 */
const sinPuntos = { ...base, tiempo: null, puntos: 0 }
/**
 * The id and the text are the same on purpose: comoEnSala finds an element by its text to learn
 * the id the room gave it.
 */
const opciones = ['a', 'b', 'c'].map(id => ({ id, texto: id }))
const pista = (id: string) => ({
  id,
  nombre: id,
  texto: `Detrás de ${id}`,
  puntos: 100,
  codigo: `codigo-${id}`,
  pregunta: null,
  ubicacion: null,
})

interface Ronda {
  /**
   * Slides with nothing to answer, such as plain content, leave the two optional fields out.
   */
  d: Diapositiva
  /** La primera acierta, si hay en qué. */
  respuestas?: [object, object]
  /** Recibe los ids de quienes han respondido. */
  resultados?: (ana: string, leo: string) => Partial<Resultados>
}

export const RONDAS: Ronda[] = [
  { d: contenido('contenido') },
  {
    d: sondeo('sondeo'),
    respuestas: [{ opciones: ['a'] }, { opciones: ['b'] }],
    // Options nobody chose are absent from the count: there is no entry for c.
    resultados: () => ({ tipo: 'conteo', conteo: { a: 1, b: 1 } }),
  },
  {
    d: { ...sinPuntos, id: 'nube', tipo: 'nube', maxPalabras: 3 },
    respuestas: [{ palabras: ['Mares', 'sal'] }, { palabras: ['mar'] }],
    // "Mares" and "mar" are counted as one word, shown as "mares" with 2; "sal" stays apart with
    // 1.
    resultados: () => ({
      tipo: 'palabras',
      palabras: [
        { texto: 'mares', veces: 2 },
        { texto: 'sal', veces: 1 },
      ],
    }),
  },
  {
    d: { ...sinPuntos, id: 'abierta', tipo: 'abierta', maxCaracteres: 99 },
    respuestas: [{ texto: 'Bien' }, { texto: 'Mal' }],
    // The ids exist only once people have joined, which is why the expected results are a function
    // and not a fixed object.
    resultados: (ana, leo) => ({
      tipo: 'textos',
      textos: [
        { id: ana, texto: 'Bien', apodo: 'Ana' },
        { id: leo, texto: 'Mal', apodo: 'Leo' },
      ],
      agrupado: [
        { texto: 'Bien', veces: 1 },
        { texto: 'Mal', veces: 1 },
      ],
    }),
  },
  {
    d: {
      ...sinPuntos,
      id: 'escala',
      tipo: 'escala',
      afirmaciones: opciones,
      min: 1,
      max: 5,
      etiquetaMin: 'Nada',
      etiquetaMax: 'Mucho',
    },
    respuestas: [{ valores: { a: 1, b: 2, c: 3 } }, { valores: { a: 5, b: 5, c: 5 } }],
    // The means are (1 + 5) / 2 = 3, (2 + 5) / 2 = 3.5 and (3 + 5) / 2 = 4. Each distribution has
    // one slot per value from 1 to 5, so a, with a 1 and a 5, fills the first and the last.
    resultados: () => ({
      tipo: 'escalas',
      medias: { a: 3, b: 3.5, c: 4 },
      distribucion: { a: [1, 0, 0, 0, 1], b: [0, 1, 0, 0, 1], c: [0, 0, 1, 0, 1] },
    }),
  },
  {
    d: { ...sinPuntos, id: 'ranking', tipo: 'ranking', opciones },
    respuestas: [{ orden: ['a', 'b', 'c'] }, { orden: ['b', 'c', 'a'] }],
    // With three options the places are worth 2, 1 and 0. The orders abc and bca give a 2 + 0, b 1
    // + 2 and c 0 + 1.
    resultados: () => ({ tipo: 'orden', puntuacion: { a: 2, b: 3, c: 1 } }),
  },
  {
    d: { ...sinPuntos, id: 'reparte', tipo: 'reparte100', opciones, total: 100 },
    respuestas: [{ reparto: { a: 100, b: 0, c: 0 } }, { reparto: { a: 50, b: 25, c: 25 } }],
    // The means divide by the two people, zeros included: b gets (0 + 25) / 2 = 12.5.
    resultados: () => ({
      tipo: 'reparto',
      totales: { a: 150, b: 25, c: 25 },
      medias: { a: 75, b: 12.5, c: 12.5 },
    }),
  },
  {
    d: {
      ...sinPuntos,
      id: 'cuadrante',
      tipo: 'cuadrante',
      elementos: opciones,
      ejeX: 'x',
      ejeY: 'y',
      min: 0,
      max: 10,
    },
    respuestas: [
      { posiciones: { a: { x: 1, y: 2 }, b: { x: 3, y: 4 }, c: { x: 5, y: 6 } } },
      { posiciones: { a: { x: 9, y: 9 } } },
    ],
    // Each mean divides by those who placed that element. Both placed a, so it is (1 + 9) / 2 = 5
    // and (2 + 9) / 2 = 5.5; b and c were placed by one person and keep that position.
    resultados: () => ({
      tipo: 'cuadrante',
      medias: { a: { x: 5, y: 5.5 }, b: { x: 3, y: 4 }, c: { x: 5, y: 6 } },
      puntos: {
        a: [
          { x: 1, y: 2 },
          { x: 9, y: 9 },
        ],
        b: [{ x: 3, y: 4 }],
        c: [{ x: 5, y: 6 }],
      },
    }),
  },
  { d: { ...sinPuntos, id: 'dibujo', tipo: 'dibujo', consigna: 'Un gato' }, respuestas: FOTOS },
  {
    d: {
      ...sinPuntos,
      id: 'pizarra',
      tipo: 'pizarra',
      plantilla: 'libre',
      zonas: [],
      maxNotas: 2,
      votosPorPersona: 2,
    },
    respuestas: [{ notas: [{ texto: 'Hola', x: 0, y: 0 }] }, { notas: [{ texto: 'Adiós', x: 1, y: 1 }] }],
  },
  {
    d: {
      ...sinPuntos,
      id: 'busqueda',
      tipo: 'busqueda',
      pistas: ['k1', 'k2'].map(pista),
      enOrden: true,
      brujula: false,
      trampas: [],
    },
    respuestas: [{ codigo: 'codigo-k1' }, { codigo: 'codigo-k1' }],
  },
  {
    d: { ...sinPuntos, id: 'foto', tipo: 'foto', reto: 'Algo azul', ganar: 'votos', maxFotos: 2 },
    respuestas: FOTOS,
  },
  { d: { ...sinPuntos, id: 'preguntas', tipo: 'preguntas', votos: true } },
  {
    d: { ...quiz('quiz', { tiempo: 600 }), imagen: FOTO },
    respuestas: [{ valor: true }, { valor: false }],
    // True is counted under v and false under f.
    resultados: () => ({ tipo: 'conteo', conteo: { v: 1, f: 1 }, correctas: ['v'] }),
  },
  {
    d: { ...base, id: 'eleccion', tipo: 'eleccion', opciones, correctas: ['a'], multiple: true },
    respuestas: [{ opciones: ['a'] }, { opciones: ['b', 'c'] }],
    // Leo marks two options, so the counts add up to 3 with 2 people. That is why the number of
    // people is given separately.
    resultados: () => ({ tipo: 'conteo', conteo: { a: 1, b: 1, c: 1 }, personas: 2, correctas: ['a'] }),
  },
  {
    d: { ...base, id: 'escribe', tipo: 'escribe', aceptadas: ['Sol'], maxCaracteres: 40 },
    respuestas: [{ texto: ' sol ' }, { texto: 'luna' }],
    // Spaces at the ends and capitals do not matter: " sol " is right against "Sol". The list of
    // texts keeps what was written, trimmed, while the grouped one uses the accepted spelling.
    resultados: (ana, leo) => ({
      tipo: 'textos',
      textos: [
        { id: ana, texto: 'sol', apodo: 'Ana', correcta: true },
        { id: leo, texto: 'luna', apodo: 'Leo', correcta: false },
      ],
      agrupado: [
        { texto: 'luna', veces: 1, correcta: false },
        { texto: 'Sol', veces: 1, correcta: true },
      ],
    }),
  },
  {
    d: { ...base, id: 'ordenar', tipo: 'ordenar', elementos: opciones },
    respuestas: [{ orden: ['a', 'b', 'c'] }, { orden: ['c', 'a', 'b'] }],
    // The same 2, 1, 0 scale as the ranking: abc and cab give a 2 + 1, b 1 + 0 and c 0 + 2.
    resultados: () => ({ tipo: 'orden', puntuacion: { a: 3, b: 1, c: 2 }, correcto: ['a', 'b', 'c'] }),
  },
  {
    d: {
      ...base,
      id: 'deslizador',
      tipo: 'deslizador',
      min: 0,
      max: 10,
      paso: 1,
      correcto: 4,
      tolerancia: 1,
    },
    respuestas: [{ valor: 4 }, { valor: 9 }],
    // The mean of 4 and 9 is 6.5, expected as 7 on a slider that moves in steps of 1. With a
    // tolerance of 1 around 4, the first value is right and the second is not.
    resultados: () => ({ tipo: 'numerico', valores: [4, 9], media: 7, correcto: 4, tolerancia: 1 }),
  },
  {
    d: {
      ...base,
      id: 'pin',
      tipo: 'pin',
      imagenFondo: FOTO,
      proporcion: 1,
      maxPines: 1,
      zonaCorrecta: { x: 0.5, y: 0.5, radio: 0.1 },
    },
    respuestas: [{ pines: [{ x: 0.5, y: 0.5 }] }, { pines: [{ x: 0, y: 0 }] }],
    // The hits are a percentage: of the two pins, one is at the centre of the zone and the other
    // well outside its radius of 0.1, hence 50.
    resultados: () => ({
      tipo: 'pines',
      pines: [
        { x: 0.5, y: 0.5 },
        { x: 0, y: 0 },
      ],
      zonaCorrecta: { x: 0.5, y: 0.5, radio: 0.1 },
      aciertos: 50,
    }),
  },
]
/**
 * Same order as RONDAS, so an index is good for both lists.
 */
export const DIAPOSITIVAS = RONDAS.map(({ d }) => d)

/** Una respuesta o unos resultados, con los ids que la sala ha puesto a lo que hay que ordenar. */
export function comoEnSala<T>(escrito: T, d: Diapositiva | undefined): T {
  // The other types keep their ids, so the same object is handed back without a copy.
  if (d?.tipo !== 'ordenar') return escrito
  // A word that matches no element text is returned as it is, which leaves field names such as
  // "orden" alone.
  const nuevo = (id: string) => d.elementos.find(e => e.texto === id)?.id ?? id
  // The swap is done on the JSON text so that it reaches keys and values alike, as in {"a": 3} and
  // ["a", "b"]. A match must fill the space between two quotes, so the a inside a longer word is
  // not touched. The result is a new object.
  return JSON.parse(JSON.stringify(escrito).replace(/(?<=")\w+(?=")/g, nuevo))
}
