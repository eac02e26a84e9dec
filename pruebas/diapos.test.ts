/*
 * Compares slides and presentations fresh from the client's constructors with what the server's
 * validation makes of them, for each pairing of class and ambience. Slides must come out identical
 * except for clue codes, which are blanked first; a presentation may gain fields but must keep its
 * own.
 */
import { expect, test } from 'vitest'
import { TIPOS } from '#shared/diapositivas'
import { nuevaDiapositiva, nuevaPresentacion } from '@/components/comun/diapos'
import { normalizarDiapositiva } from '../server/validacion/diapositivas'
import { normalizarPresentacion } from '../server/validacion/presentaciones'

const CLASES = (['reto', 'charla'] as const).flatMap(clase =>
  (['fiesta', 'pro'] as const).map(ambiente => [clase, ambiente] as const),
)

test.each(CLASES)('en %s %s, el servidor guarda tal como es cada diapositiva recién creada', (...clase) => {
  for (const tipo of TIPOS) {
    const d = nuevaDiapositiva(tipo, ...clase)
    const guardada = normalizarDiapositiva(d, 0)
    // Los códigos de las pistas los pone él.
    if (guardada.tipo === 'busqueda') for (const pista of guardada.pistas) pista.codigo = ''
    expect(guardada).toStrictEqual(d)
  }
})

test.each(CLASES)('y en %s %s, una presentación nueva', (...clase) => {
  const nueva = nuevaPresentacion(...clase)
  expect(normalizarPresentacion(nueva)).toMatchObject(nueva)
})
