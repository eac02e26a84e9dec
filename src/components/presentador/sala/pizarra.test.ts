/*
 * Runs the real accionesPizarra against a fake room that records each request, then compares the
 * list in order. Note a sits at x 0.5, y 0.1 and is dropped on b.
 */
import { expect, test } from 'vitest'
import type { NotaResultado } from '#shared/resultados'
import type { Enviar } from './EnlaceSala'
import { accionesPizarra } from './pizarra'

const nota = (id: string, y: number, grupoId: string | null = null): NotaResultado => ({
  id,
  x: 0.5,
  y,
  texto: id,
  color: 'limon',
  autor: null,
  votos: 0,
  grupoId,
  zonaId: null,
})

/** Lo que se pide a la sala al soltar «a» sobre otra nota, en la posición `x`. */
async function alSoltar(sobre: NotaResultado, x: number, ok = true) {
  const pedidos: unknown[] = []
  const enviar = (async (evento, datos) => {
    pedidos.push([evento, datos])
    // Both events get the same answer; mover reads just ok, while agrupar also takes grupoId from
    // it.
    return ok ? { ok, grupoId: 'nuevo' } : { ok, error: 'no', mensaje: 'No' }
  }) as Enviar
  const notas = [nota('a', 0.1), sobre]
  const acciones = accionesPizarra(
    { resultados: { tipo: 'notas', notas, grupos: [], etapa: 'escribiendo' } },
    enviar,
  )
  // The final 0 is the drop's y, which agrupar ignores: the height comes from b.
  await acciones.agrupar('a', 'b', x, 0)
  return pedidos
}
const mover = (notaId: string, x: number, y: number, grupoId: string) => [
  'presentador:moverNota',
  { notaId, x, y, grupoId },
]

test('sobre una nota suelta nace un grupo con las dos', async () => {
  expect(await alSoltar(nota('b', 0.4), 0.6)).toEqual([
    ['presentador:grupoNotas', { nombre: 'Grupo 1', x: 0.5, y: 0.4 }],
    mover('b', 0.5, 0.4, 'nuevo'),
    mover('a', 0.52, 0.53, 'nuevo'),
  ])
})
// 0.85 + 0.13 passes the 0.92 limit, so a goes above at 0.72; dropped left of 0.5, it shifts to
// 0.48.
test('sobre una agrupada entra en su grupo; abajo del todo, queda encima', async () => {
  expect(await alSoltar(nota('b', 0.85, 'g'), 0.4)).toEqual([mover('a', 0.48, 0.72, 'g')])
})
test('si la sala no quiere el grupo, nada se mueve', async () => {
  expect(await alSoltar(nota('b', 0.4), 0.6, false)).toHaveLength(1)
})
