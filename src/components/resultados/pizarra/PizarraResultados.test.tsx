import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import { PizarraResultados } from './PizarraResultados'

const d: DiapositivaPizarra = {
  id: 'p',
  tipo: 'pizarra',
  titulo: 'Ideas',
  tiempo: null,
  puntos: 0,
  plantilla: 'libre',
  zonas: [],
  maxNotas: 1,
  votosPorPersona: 0,
}

test.each(['escribiendo', 'cerrada'] as const)('vacía y %s, solo pide notas si aún se escriben', etapa => {
  const html = renderToStaticMarkup(
    <PizarraResultados diapositiva={d} notas={[]} grupos={[]} etapa={etapa} tema="crema" />,
  )
  expect(html.includes('Escríbelas desde el móvil')).toBe(etapa === 'escribiendo')
})
