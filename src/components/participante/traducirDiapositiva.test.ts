import { expect, test } from 'vitest'
import type { DiapositivaPublica } from '#shared/vistas'
import { lenguaDe, traducirDiapositiva } from './traducirDiapositiva'

const comun = { id: 'd', titulo: 'Título', tiempo: null, puntos: 0 }
const textos = { titulo: '', subtitulo: 'Sub', cuerpo: 'Body', opciones: { a: 'One', z: 'Nobody' } }
const lista = [
  { id: 'a', texto: 'Uno' },
  { id: 'b', texto: 'Dos' },
]
const traducida = [
  { id: 'a', texto: 'One' },
  { id: 'b', texto: 'Dos' },
]

test.each([
  [{ tipo: 'sondeo', opciones: lista }, { opciones: traducida }],
  [{ tipo: 'ordenar', elementos: lista }, { elementos: traducida }],
  [{ tipo: 'escala', afirmaciones: lista }, { afirmaciones: traducida }],
  [{ tipo: 'pizarra', zonas: [{ id: 'a', nombre: 'Uno' }] }, { zonas: [{ id: 'a', nombre: 'One' }] }],
  [{ tipo: 'contenido', cuerpo: 'Cuerpo' }, { cuerpo: 'Body' }],
  [{ tipo: 'dibujo', consigna: 'Dibuja' }, { consigna: 'Body' }],
  [{ tipo: 'verdadero_falso' }, {}],
])('%j se lee en el idioma pedido y lo que no está traducido, como se escribió', (propia, esperada) => {
  const d = { ...comun, ...propia, traducciones: { en: textos } } as DiapositivaPublica
  expect(traducirDiapositiva(d, 'en')).toEqual({ ...d, subtitulo: 'Sub', ...esperada })
  expect(traducirDiapositiva(d, 'fr')).toBe(d)
})

test('lo que no está traducido se lee con la voz de su idioma', () => {
  const d = { ...comun, tipo: 'verdadero_falso', traducciones: { en: textos } } as DiapositivaPublica
  expect(lenguaDe(d, ['zh', 'en', 'fr'], 'fr')).toBe('zh-Hans')
  expect(lenguaDe(d, ['zh', 'en', 'fr'], 'en')).toBeUndefined()
  expect(lenguaDe(d, ['zh', 'en', 'fr'], 'zh')).toBeUndefined()
})
