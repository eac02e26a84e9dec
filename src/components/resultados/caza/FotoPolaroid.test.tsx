/*
 * Renders GaleriaCaza to a static HTML string with one approved photo whose imagen is empty, then
 * searches that string for an image tag, an accessible label and the vote count.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { GaleriaCaza } from './GaleriaCaza'

test('en un informe, que no guarda las fotos, quedan su marco, su autor y sus votos', () => {
  const foto = { id: 'f', imagen: '', apodo: 'Ana', avatar: '🦊', votos: 2, estado: 'aprobada' as const }
  const html = renderToStaticMarkup(
    <GaleriaCaza
      resultados={{ tipo: 'fotos', etapa: 'cerrada', fotos: [foto] }}
      ganar="votos"
      tema="crema"
    />,
  )
  expect(html).not.toContain('<img')
  expect(html).toContain('aria-label="Foto n.º 1, de Ana, 2 votos, conseguida"')
  expect(html).toContain('♥ 2')
})
