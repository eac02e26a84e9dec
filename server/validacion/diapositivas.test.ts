import { expect, test } from 'vitest'
import { normalizarDiapositiva } from './diapositivas'

const normalizar = (tipo: string, x = {}) => normalizarDiapositiva({ tipo, ...x }, 1)
const repetir = (n: number, x: unknown) => Array(n).fill(x)
const png = (bytes: number) => `data:image/png;base64,${'A'.repeat((bytes / 3) * 4)}`
const pista = (x = {}) => ({ pistas: [{}, { id: 'b', ...x }] })

test.each([
  ['La diapositiva 2 tiene un tipo desconocido.', 'constructor', {}],
  ['«opciones (diapositiva 2)» debe ser una lista.', 'eleccion', {}],
  ['«opciones (diapositiva 2)» admite como máximo 6 elementos.', 'sondeo', { opciones: repetir(7, {}) }],
  ['«elementos (diapositiva 2)» admite como máximo 8 elementos.', 'cuadrante', { elementos: repetir(9, {}) }],
  ['Elemento 2 de «afirmaciones (diapositiva 2)» no válido.', 'escala', { afirmaciones: [{}, 'no'] }],
  [
    'La imagen de la diapositiva 2 no es válida (usa JPG, PNG o WebP).',
    'nube',
    { imagen: '//otro.sitio/a.png' },
  ],
  [
    'La imagen de la opción 1 de «opciones (diapositiva 2)» pesa más de 400 KB. Prueba con una más pequeña.',
    'ranking',
    { opciones: [{ imagen: png(409_602) }] },
  ],
  [
    'La diapositiva 2 necesita una imagen de fondo (JPG, PNG o WebP).',
    'pin',
    { imagenFondo: 'javascript:1' },
  ],
  [
    'La zona correcta de la diapositiva 2 no es válida.',
    'pin',
    { zonaCorrecta: { x: 0, y: 0, radio: null } },
  ],
  ['Las zonas de la pizarra (diapositiva 2) deben ser una lista.', 'pizarra', { zonas: null }],
  ['La pizarra (diapositiva 2) necesita entre 2 y 6 zonas.', 'pizarra', { plantilla: '2x2', zonas: [{}] }],
  ['La pizarra (diapositiva 2) necesita entre 1 y 6 zonas.', 'pizarra', { zonas: repetir(7, {}) }],
  ['La zona 1 de la pizarra (diapositiva 2) no es válida.', 'pizarra', { zonas: [{ x: 0, y: 0, ancho: 1 }] }],
  [
    'La zona 1 de la pizarra (diapositiva 2) no tiene tamaño.',
    'pizarra',
    { zonas: [{ x: 1, y: 0, ancho: 1, alto: 1 }] },
  ],
  ['La búsqueda (diapositiva 2) admite entre 1 y 30 pistas.', 'busqueda', { pistas: repetir(31, {}) }],
  ['La pista 1 (diapositiva 2) no es válida.', 'busqueda', { pistas: ['no'] }],
  ['La pregunta de la pista 2 (diapositiva 2) no es válida.', 'busqueda', pista({ pregunta: [] })],
  [
    'La pregunta de la pista 2 (diapositiva 2) admite como mucho 6 opciones.',
    'busqueda',
    pista({ pregunta: { opciones: repetir(7, {}) } }),
  ],
  [
    'La opción 1 de la pregunta de la pista 2 (diapositiva 2) no es válida.',
    'busqueda',
    pista({ pregunta: { opciones: [3] } }),
  ],
  ['La ubicación de la pista 2 (diapositiva 2) no es válida.', 'busqueda', pista({ ubicacion: { lat: 1 } })],
])('%s', (message, tipo, x) => {
  expect(() => normalizar(tipo, x)).toThrow(expect.objectContaining({ message }))
})

test('lo que no es una diapositiva se dice', () => {
  expect(() => normalizarDiapositiva(null, 0)).toThrow('La diapositiva 1 no es válida.')
})

const abc = [{ id: 'a' }, { id: 'b' }, { id: 'a' }]
const zonas = [{ x: 0.75, y: -1, ancho: 0.5, alto: 9, nombre: 3 }]
test.each([
  ['eleccion', { opciones: abc, correctas: ['x', 'b', 'a', 'b'] }, { correctas: ['b'], multiple: false }],
  ['eleccion', { opciones: abc, correctas: ['b', 'a', 'b'], multiple: true }, { correctas: ['b', 'a'] }],
  ['eleccion', { opciones: [], puntos: 500 }, { opciones: [], puntos: 0, tiempo: 20 }],
  ['sondeo', { opciones: abc, puntos: 1000 }, { puntos: 0, tiempo: null }],
  [
    'escribe',
    { aceptadas: ['Ebro', ' ', 3, ''], tiempo: 2 },
    { aceptadas: ['Ebro'], tiempo: 5, puntos: 1000 },
  ],
  ['escribe', { aceptadas: Array(49_000).fill('Ebro') }, { aceptadas: Array(500).fill('Ebro') }],
  ['nube', { tiempo: 601, maxPalabras: 9 }, { tiempo: 600, maxPalabras: 3 }],
  ['verdadero_falso', { tiempo: null, puntos: null }, { tiempo: null, puntos: 0, correcta: true }],
  ['deslizador', { min: 10, max: 0, correcto: 50, paso: -1 }, { min: 10, max: 0, correcto: 50, paso: 1 }],
  ['deslizador', { correcto: 500, tolerancia: -3 }, { correcto: 100, tolerancia: 0 }],
  ['pin', {}, { puntos: 0, imagenFondo: '', zonaCorrecta: null, proporcion: 4 / 3 }],
  [
    'pin',
    { zonaCorrecta: { x: 2, y: -1, radio: 9 } },
    { puntos: 1000, zonaCorrecta: { x: 1, y: 0, radio: 0.5 } },
  ],
  [
    'pizarra',
    { zonas },
    { zonas: [{ id: expect.any(String), nombre: '', x: 0.75, y: 0, ancho: 0.25, alto: 1 }] },
  ],
  ['pizarra', { plantilla: 'retro', zonas: [] }, { zonas: [{ id: 'z1' }, { id: 'z2' }, { id: 'z3' }] }],
  ['contenido', { titulo: `${'a'.repeat(299)}🐸` }, { titulo: 'a'.repeat(299) }],
  [
    'nube',
    {
      traducciones: {
        en: { titulo: ' Hi ', opciones: { a: 'A', b: ' ' } },
        fr: { titulo: ' ' },
        de: { titulo: 'Hallo' },
      },
    },
    { traducciones: { en: { titulo: ' Hi ', opciones: { a: 'A' } } } },
  ],
  ['busqueda', { pistas: [], tiempo: 9000 }, { tiempo: 7200, puntos: 0, trampas: [] }],
  [
    'foto',
    { tiempo: '20', maxFotos: 5, ganar: 'votacion' },
    { tiempo: null, maxFotos: 3, ganar: 'votos', reto: '' },
  ],
])('%s: %j', (tipo, x, esperado) => {
  expect(normalizar(tipo, x)).toMatchObject(esperado)
})

const fuente = {
  id: 'a',
  nombre: 'La fuente',
  texto: 'Agua fresca',
  puntos: 0,
  pregunta: { enunciado: '¿Fría?', opciones: [{ id: 'si', texto: 'Sí' }], correcta: 'si' },
  ubicacion: { lat: 40, lng: -3, radio: 30 },
  caza: 'ambos',
  retoFoto: 'Un chorro',
}
test.each([
  ['busqueda', { pistas: [fuente], enOrden: true, brujula: true, trampas: ['a'], tiempo: 1200 }],
  ['foto', { reto: 'Algo azul', ganar: 'validacion', maxFotos: 2 }],
  [
    'pizarra',
    { zonas: [{ id: 'z', nombre: 'Ideas', x: 0.25, y: 0.5, ancho: 0.5, alto: 0.25 }], ejeX: 'Más' },
  ],
  ['pin', { imagenFondo: '/mapa.png', proporcion: 1.5, zonaCorrecta: { x: 0.5, y: 0.5, radio: 0.1 } }],
])('lo que está bien se queda igual: %s', (tipo, x) => {
  expect(normalizar(tipo, x)).toMatchObject(x)
})

test('dos opciones no comparten id: la primera se lo queda', () => {
  const d = normalizar('ranking', { opciones: [...abc, { id: '', texto: 'x'.repeat(300) }] })
  const opciones = d.tipo === 'ranking' ? d.opciones : []
  expect(opciones.slice(0, 2)).toStrictEqual([
    { id: 'a', texto: '' },
    { id: 'b', texto: '' },
  ])
  expect(new Set(opciones.map(o => o.id)).size).toBe(4)
  expect(opciones[3]).toMatchObject({ id: expect.stringMatching(/^[\w-]{8}$/), texto: 'x'.repeat(200) })
})

test('una pista se arregla entera', () => {
  const dada = {
    nombre: ' ',
    puntos: 7000,
    codigo: 'a'.repeat(12),
    ubicacion: { lat: 99, lng: 5, radio: 2 },
    caza: 'qr',
    retoFoto: ' ',
  }
  const pregunta = { opciones: [{ id: 'si' }], correcta: 'no' }
  expect(
    normalizar('busqueda', { pistas: [{ id: 'a', ...dada, pregunta }], trampas: ['a', 'a', 'z'] }),
  ).toMatchObject({
    trampas: ['a'],
    pistas: [
      {
        id: 'a',
        nombre: 'Pista 1',
        texto: '',
        puntos: 5000,
        codigo: '',
        pregunta: { enunciado: '', opciones: [{ id: 'si', texto: '' }], correcta: '' },
        ubicacion: { lat: 90, lng: 5, radio: 5 },
      },
    ],
  })
})
