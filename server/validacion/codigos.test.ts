import { expect, test } from 'vitest'
import { esCodigoPista } from '#shared/caza'
import type { Presentacion } from '#shared/presentaciones'
import { regenerarCodigos } from './codigos'
import { normalizarPresentacion } from './presentaciones'

const busqueda = (id: string, ...pistas: string[]) => ({
  id,
  tipo: 'busqueda',
  pistas: pistas.map(id => ({ id, codigo: 'aaaaaaaaaaaa' })),
})
const codigos = (p: Presentacion) =>
  p.diapositivas.flatMap(d => (d.tipo === 'busqueda' ? d.pistas.map(pista => pista.codigo) : []))
const guardar = (diapositivas: object[], previa?: Presentacion) =>
  normalizarPresentacion({ diapositivas }, previa)

test('cada pista estrena un código que nadie más tiene, diga lo que diga el editor', () => {
  const nuevos = codigos(guardar([busqueda('x', 'a', 'b'), busqueda('y', 'a', 'b')]))
  expect(nuevos.every(esCodigoPista)).toBe(true)
  expect(new Set(nuevos.concat('aaaaaaaaaaaa')).size).toBe(5)
})

test('los códigos impresos aguantan lo que se edite alrededor', () => {
  const p = guardar([busqueda('x', 'a', 'b')])
  const [a, b] = codigos(p)
  // Una copia repite los ids de las pistas, y puede quedar delante.
  const conCopia = guardar([busqueda('copia', 'a', 'b'), busqueda('x', 'a', 'nueva', 'b')], p)
  const [a2, b2, , nueva] = codigos(conCopia)
  expect(codigos(conCopia)).toEqual([a2, b2, a, nueva, b])
  expect(new Set(codigos(conCopia)).size).toBe(5)
  expect(codigos(normalizarPresentacion({ titulo: 'Otro' }, conCopia))).toEqual(codigos(conCopia))
  // Una pista que cambia de diapositiva se lleva el suyo.
  expect(codigos(guardar([busqueda('z', 'b')], p))).toEqual([b])
})

test('una copia de la presentación tiene códigos propios y no toca los del original', () => {
  const p = guardar([busqueda('x', 'a', 'b')])
  const antes = codigos(p)
  expect(new Set([...codigos(regenerarCodigos(p)), ...antes]).size).toBe(4)
  expect(codigos(p)).toEqual(antes)
})
