import { expect, test } from 'vitest'
import { TIPOS } from '#shared/diapositivas'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { normalizarDiapositiva } from '../server/validacion/diapositivas'

test.each(TIPOS)('el servidor guarda una diapositiva «%s» recién creada tal como es', tipo => {
  const d = nuevaDiapositiva(tipo)
  const guardada = normalizarDiapositiva(d, 0)
  // Los códigos de las pistas los pone él.
  if (guardada.tipo === 'busqueda') for (const pista of guardada.pistas) pista.codigo = ''
  expect(guardada).toEqual(d)
})
