/*
 * Ties the page's hand-written file names to the packaging patterns and the package version, so
 * changing either alone fails here.
 */
import { expect, test } from 'vitest'
import { dmg, nsis } from '../../../../escritorio/instaladores.json'
import { version } from '../../../../package.json'
import { INSTALADORES, urlDescarga } from './instaladores'

test('la página ofrece los archivos que salen de «npm run instaladores»', () => {
  const nombre = (patron: string, arch = '') =>
    // biome-ignore lint/suspicious/noTemplateCurlyInString: son los huecos de quien hace los instaladores
    patron.replace('${version}', version).replace('${arch}', arch)
  // Order counts too: Apple chip, Intel, Windows.
  expect(INSTALADORES.map(({ archivo }) => archivo)).toEqual([
    nombre(dmg.artifactName, 'arm64'),
    nombre(dmg.artifactName, 'x64'),
    nombre(nsis.artifactName),
  ])
  // Spaces must be encoded; this expects the default folder.
  expect(urlDescarga('Velmot Setup 1.exe')).toBe('/descargas/Velmot%20Setup%201.exe')
})
