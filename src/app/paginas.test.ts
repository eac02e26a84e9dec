import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { esPaginaProtegida, PAGINAS } from '#shared/paginas'
import { PAGINAS_MOVIL } from '#shared/paginas-movil'

test('cada página tiene su línea en la tabla, y cada línea su página', () => {
  const archivos = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' })
  const rutas = archivos
    .filter(archivo => archivo.endsWith('page.tsx'))
    .map(archivo => `/${archivo.replaceAll('\\', '/')}`)
    .map(ruta => ruta.replace(/\/\([^)]+\)|\/page\.tsx$/g, '').replace(/\[(\w+)\]/g, ':$1') || '/')
  expect([...rutas, ...Object.values(PAGINAS_MOVIL)].sort()).toEqual(Object.keys(PAGINAS).sort())
})

test.each([
  ['/presentar/x', true],
  ['/en/presentar/x/', true],
  ['/es/ensayo/x', true],
  ['/pistas/x/y', true],
  ['/pistas/x', true],
  ['/presentar/demo-vupa/', false],
  ['/en/ensayo/demo-vupa', false],
  ['/presentar/demo-vupa/x', true],
  ['/plantillas/', true],
  ['/plantillas/mapa.svg', false],
  ['/presentar/', false],
  ['/presentarx/y', false],
  ['/enpresentar/x', false],
  ['/en', false],
  ['/', false],
  ['/j/123456', false],
])('la página %s pide cuenta: %s', (ruta, pide) => {
  expect(esPaginaProtegida(ruta)).toBe(pide)
})
