/*
 * Checks how pending photos, words, notes and audience questions become one approval list, and how
 * photos judged one at a time stay out of it. The small builders fix every field except the id and
 * the pending state, so each case differs only in what it tests. The same photo fixtures go
 * through colaModeracion and fotosPorValidar separately, then through colaDeVista, which joins the
 * results of both.
 */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import type { FotoResultado, Resultados } from '#shared/resultados'
import type { PreguntaPublico } from '#shared/sesion'
import { colaDeVista, colaModeracion, fotosPorValidar } from './moderacion'

const foto = (id: string, estado: FotoResultado['estado']): FotoResultado => ({
  id,
  imagen: `/${id}.jpg`,
  apodo: 'Zoe',
  avatar: '🦊',
  votos: 0,
  estado,
})
/**
 * The approved photo comes first because numbering happens before filtering: b and c must keep 2
 * and 3, their places in the whole gallery, not 1 and 2.
 */
const fotos: Resultados = {
  tipo: 'fotos',
  etapa: 'subiendo',
  fotos: [foto('a', 'aprobada'), foto('b', 'pendiente'), foto('c', 'pendiente')],
}
const pregunta = (id: string, pendiente?: true): PreguntaPublico => ({
  id,
  texto: '¿Habrá recreo?',
  apodo: 'Leo',
  votos: 0,
  estado: 'visible',
  creadaEn: 0,
  pendiente,
})

test('sin nada pendiente no hay nada que moderar', () => {
  expect([colaModeracion(null), fotosPorValidar(null)]).toEqual([[], []])
})

test('las palabras iguales de una nube son una sola línea', () => {
  // Three spellings share one normalised key, so ids 0, 2 and 3 fall into one line that keeps the
  // first spelling and position. A word that came once carries no iguales.
  const pendientes = ['Sol', 'mar', 'sol', 'SOL'].map((texto, i) => ({ id: `${i}`, texto }))
  expect(colaModeracion({ tipo: 'palabras', palabras: [], pendientes })).toEqual([
    { id: '0', texto: 'Sol', iguales: ['0', '2', '3'] },
    { id: '1', texto: 'mar' },
  ])
})

test('la cola junta fotos y preguntas que esperan', () => {
  expect(colaModeracion(fotos, [pregunta('p'), pregunta('q', true)])).toEqual([
    { id: 'b', texto: 'Foto n.º 2', imagen: '/b.jpg', foto: true, apodo: 'Zoe' },
    { id: 'c', texto: 'Foto n.º 3', imagen: '/c.jpg', foto: true, apodo: 'Zoe' },
    { id: 'q', texto: 'Pregunta: ¿Habrá recreo?', apodo: 'Leo' },
  ])
})

const pendientes = [{ id: 'n', texto: 'Hola' }]
test.each<[Resultados, string]>([
  [{ tipo: 'notas', notas: [], grupos: [], etapa: 'escribiendo', pendientes }, 'Nota: Hola'],
  [{ tipo: 'palabras', palabras: [], pendientes }, 'Hola'],
])('lo escrito en %o dice qué es', (resultados, texto) => {
  expect(colaModeracion(resultados)).toEqual([{ id: 'n', texto }])
})

test('las fotos que se validan una a una no pasan por la cola', () => {
  // Only tipo and ganar decide the route, so the cast slide needs nothing else. Without a slide,
  // the same photos go to the queue and fotosPorValidar returns nothing.
  const diapositiva = { tipo: 'foto', ganar: 'validacion' } as Diapositiva
  expect(colaModeracion(fotos, [], diapositiva)).toEqual([])
  expect(fotosPorValidar(fotos, diapositiva)).toEqual([
    { id: 'b', imagen: '/b.jpg', apodo: 'Zoe', avatar: '🦊', n: 2 },
    { id: 'c', imagen: '/c.jpg', apodo: 'Zoe', avatar: '🦊', n: 3 },
  ])
  expect(fotosPorValidar(fotos)).toEqual([])
})

const busqueda: Resultados = {
  tipo: 'busqueda',
  pistas: [],
  marcador: [],
  ultimos: [],
  fotos: [{ ...foto('a', 'pendiente'), apodo: 'Zoe', avatar: '🦊', pistaId: 'x', pista: 'La fuente' }],
}
test('cada foto de una búsqueda lleva al pie su pista', () => {
  expect(fotosPorValidar(busqueda)).toMatchObject([{ id: 'a', pie: 'La fuente', n: 1 }])
})

test('a tu ritmo, la cola es de todas las diapositivas, también con lo que se valida una a una', () => {
  const diapositivas = [
    { id: 'f', tipo: 'foto', ganar: 'validacion' },
    { id: 'b', tipo: 'busqueda' },
  ]
  // With no current results, this view adds only its question, which goes last. Each porAprobar
  // entry finds its slide by id, and that slide decides which of the two functions yields its
  // photos.
  const cola = colaDeVista({
    resultados: null,
    diapositiva: null,
    preguntas: [pregunta('q', true)],
    presentacion: { diapositivas } as Presentacion,
    porAprobar: [
      { diapositivaId: 'f', resultados: fotos },
      { diapositivaId: 'b', resultados: busqueda },
    ],
  })
  expect(cola.map(e => e.texto)).toEqual([
    'Foto n.º 2',
    'Foto n.º 3',
    'Foto n.º 1: La fuente',
    'Pregunta: ¿Habrá recreo?',
  ])
  expect(cola[2]).toEqual({
    id: 'a',
    texto: 'Foto n.º 1: La fuente',
    imagen: '/a.jpg',
    foto: true,
    apodo: 'Zoe',
  })
})
