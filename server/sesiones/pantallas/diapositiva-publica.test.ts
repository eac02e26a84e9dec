import { expect, test } from 'vitest'
import type { DiapositivaDe } from '#shared/diapositivas'
import { DIAPOSITIVAS } from '../../../pruebas/rondas'
import { diapositivaPublica } from './diapositiva-publica'

const SECRETOS = /"(notas|correctas?|aceptadas|zonaCorrecta|correcto|tolerancia|codigo|trampas|pregunta)":/

test.each(DIAPOSITIVAS.map(d => [d.tipo, d] as const))('una de tipo %s no delata su respuesta', (_, d) => {
  const publica = diapositivaPublica({ ...d, notas: 'Es la A', titulo: 'Visible' })
  expect(publica).toMatchObject({ id: d.id, tipo: d.tipo, titulo: 'Visible', tiempo: d.tiempo })
  expect(JSON.stringify(publica)).not.toMatch(SECRETOS)
})

test('lo que hay que ordenar no llega ordenado, tampoco en las traducciones', () => {
  const ids = [...'abcdefgh']
  const d = {
    id: 'o',
    tipo: 'ordenar',
    titulo: '',
    tiempo: null,
    puntos: 0,
    elementos: ids.map(id => ({ id, texto: id })),
    traducciones: { en: { titulo: 'Sort', opciones: Object.fromEntries(ids.map(id => [id, `en ${id}`])) } },
  } satisfies DiapositivaDe<'ordenar'>
  const publica = diapositivaPublica(d) as typeof d
  const orden = publica.elementos.map(e => e.id)
  expect(orden).not.toEqual(ids)
  expect(orden.toSorted()).toEqual(ids)
  expect(publica.traducciones.en.titulo).toBe('Sort')
  expect(Object.entries(publica.traducciones.en.opciones)).toEqual(orden.map(id => [id, `en ${id}`]))
  // Pedida muchas veces, tampoco se ve cuál es el orden que nunca sale.
  expect(diapositivaPublica(d)).toEqual(publica)
})
