import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'

const COMPONENTES = join(import.meta.dirname, '../components')

/** Los hay dentro de otros, con sus comas. */
function sinParentesis(selector: string): string {
  const sin = selector.replace(/\([^()]*\)/g, '')
  return sin === selector ? sin : sinParentesis(sin)
}

const HOJAS = readdirSync(COMPONENTES, { recursive: true, encoding: 'utf8' })
  .filter(f => f.endsWith('.css'))
  .sort()
function selectoresDe(hoja: string): string[] {
  const css = readFileSync(join(COMPONENTES, hoja), 'utf8').replace(/\/\*.*?\*\/|"[^"\n]*"/gs, '')
  const selectores = [...css.matchAll(/([^{};]+)\{/g)].flatMap(([, s = '']) => sinParentesis(s).split(','))
  return selectores.map(s => s.trim())
}
/** Lo que una hoja cambia en toda la página: cada clase que es un selector entero y cada animación. */
const nombresDe = (hoja: string) => selectoresDe(hoja).filter(s => /^(\.|@keyframes )[\w-]+$/.test(s))

/** Con una sola regla así, el navegador repasa la página entera cada vez que algo aparece en cualquier sitio de ella. */
test('lo que un «:has» tiene dentro se elige por su nombre, no por su sitio', () => {
  const porSuSitio = /:has\b.*[\s>~+](\*|:(first|last|nth|only|not|empty)[\w-]*)+$/s
  expect(HOJAS.flatMap(hoja => selectoresDe(hoja).filter(s => porSuSitio.test(s)))).toEqual([])
})

test('una hoja cargada se queda: lo que nombra una carpeta no lo nombra otra de fuera de ella', () => {
  const carpetaDe = new Map<string, string>()
  const repetidos: string[] = []
  for (const hoja of HOJAS)
    for (const nombre of nombresDe(hoja)) {
      const carpeta = dirname(hoja)
      const suya = carpetaDe.get(nombre) ?? carpeta
      carpetaDe.set(nombre, suya)
      if (!`${carpeta}/`.startsWith(`${suya}/`) && !`${suya}/`.startsWith(`${carpeta}/`))
        repetidos.push(`${nombre}: ${suya} y ${carpeta}`)
    }
  expect(repetidos).toEqual([])
})

test('lo que no cabe a lo ancho no pierde la cola de sus letras', () => {
  const reglas = HOJAS.flatMap(hoja =>
    [
      ...readFileSync(join(COMPONENTES, hoja), 'utf8').matchAll(
        /[^{};]+\{[^{}]*text-overflow: ellipsis[^{}]*/g,
      ),
    ].map(([regla]) => `${hoja}: ${regla.trim()}`),
  )
  expect(reglas.filter(r => /overflow: hidden/.test(r) && !/modo-cabecera/.test(r))).toEqual([])
})
