/*
 * Holds the seeded decks marked as templates to the two places that describe them by id: the card
 * catalogue and the names in the Spanish public texts. Both comparisons are exact, so a template
 * added on one side alone fails.
 */
import { expect, test } from 'vitest'
import { FICHAS_PLANTILLA } from '@/components/presentador/plantillas/catalogo'
import { textos } from '@/components/publico/textos/es'
import { semillas } from '../server/semillas/sembrar'

test('cada plantilla de la casa tiene su tarjeta, y lo que enseña está en ella', () => {
  const plantillas = semillas('').filter(p => p.plantilla)
  expect(plantillas.map(p => p.id).sort()).toEqual(Object.keys(FICHAS_PLANTILLA).sort())
  for (const { id, diapositivas } of plantillas) {
    const { muestra, tipo } = FICHAS_PLANTILLA[id] ?? {}
    const textos = diapositivas.flatMap(d => (d.tipo === 'foto' ? [d.titulo, d.reto] : d.titulo))
    // The id sits on both sides so that a failure names its template.
    expect([id, textos]).toEqual([id, expect.arrayContaining([muestra])])
    expect([id, diapositivas.some(d => d.tipo === tipo)]).toEqual([id, true])
  }
})

test('la web llama a cada plantilla por su título', () => {
  const titulos = semillas('').flatMap(p => (p.plantilla ? [[p.id, p.titulo]] : []))
  expect(textos.bienvenida.nombresPlantillas).toEqual(Object.fromEntries(titulos))
})
