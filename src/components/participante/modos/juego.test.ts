import { expect, test } from 'vitest'
import type { VistaParticipante } from '#shared/vistas'
import { en } from '../textos/en'
import { es } from '../textos/es'
import { fr } from '../textos/fr'
import { pt } from '../textos/pt'
import { zh } from '../textos/zh'
import { animar, esLaUltima } from './juego'

const vista = (mas: object) =>
  ({ indice: 0, total: 4, fase: 'resultados', juego: { modo: 'clasico' }, ...mas }) as VistaParticipante

test.each([
  [{}, false],
  [{ indice: 3 }, true],
  [{ fase: 'podio' }, true],
  [{ juego: { modo: 'carrera', llegados: ['a', 'b'] } }, false],
  [{ juego: { modo: 'carrera', llegados: ['a', 'b', 'c'] } }, true],
  [{ juego: { modo: 'supervivencia', ganadores: ['a'] } }, true],
  [{ juego: { modo: 'duelos', campeon: null } }, false],
])('con %o, ¿no queda nada por responder? %s', (mas, ultima) => {
  expect(esLaUltima(vista(mas))).toBe(ultima)
})

test.each([
  [es, 'Apuesta perdida.', 'Esta se la llevó J. R. Ruiz.'],
  [en, 'Bet lost.', 'J. R. Ruiz took this one.'],
  [fr, 'Pari perdu.', 'Celle-ci est pour J. R. Ruiz.'],
  [pt, 'Aposta perdida.', 'Esta foi para J. R. Ruiz.'],
  [zh, '押错了。', '这题被 J. R. Ruiz 抢走了。'],
])('tras la última nadie anima a seguir: %#', ({ modos: t }, perdida, seLaLlevo) => {
  const final = vista({ indice: 3 })
  expect(animar(final, t.apuestaPerdida)).toBe(perdida)
  expect(animar(final, t.seLaLlevo('J. R. Ruiz'))).toBe(seLaLlevo)
  expect(animar(final, t.enLaSiguiente)).toMatch(/^[.。]$/)
  for (const texto of [t.llegados(2), t.noMovido, t.recordSigue, t.apuestaPerdida]) {
    expect(animar(final, texto).length, texto).toBeLessThan(texto.length)
    expect(animar(vista({}), texto)).toBe(texto)
  }
})
