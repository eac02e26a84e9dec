/*
 * Checks the text that GaleriaCaza leaves when no photo has an image, using one signed and one
 * anonymous photo.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { GaleriaCaza } from './GaleriaCaza'

test('en un informe, que no guarda las imágenes, quedan quién hizo cada foto y sus votos', () => {
  const foto = { id: 'f', imagen: '', apodo: 'Ana', avatar: '🦊', votos: 1, estado: 'aprobada' as const }
  const anonima = { id: 'g', imagen: '', votos: 2, estado: 'aprobada' as const }
  const html = renderToStaticMarkup(
    <GaleriaCaza
      resultados={{ tipo: 'fotos', etapa: 'cerrada', fotos: [foto, anonima] }}
      ganar="votos"
      tema="crema"
    />,
  )
  expect(html).not.toContain('<img')
  // Tags become spaces so that only the reading order counts: 2 votes go before 1, and the
  // anonymous photo keeps number 2 although it comes first.
  expect(html.replaceAll(/<[^>]+>/g, ' ')).toMatch(/Foto n\.º 2\s+♥ 2\s+2 votos\s+🦊 Ana\s+♥ 1\s+1 voto/)
})
