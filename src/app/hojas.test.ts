import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'

const COMPONENTES = join(import.meta.dirname, '../components')

/** Los hay dentro de otros, con sus comas. */
function sinParentesis(selector: string): string {
  const sin = selector.replace(/\([^()]*\)/g, '')
  return sin === selector ? sin : sinParentesis(sin)
}

/** Lo que una hoja cambia en toda la página: cada clase que es un selector entero y cada animación. */
function nombresDe(hoja: string): string[] {
  const css = readFileSync(join(COMPONENTES, hoja), 'utf8').replace(/\/\*.*?\*\/|"[^"\n]*"/gs, '')
  const selectores = [...css.matchAll(/([^{};]+)\{/g)].flatMap(([, s = '']) => sinParentesis(s).split(','))
  return selectores.map(s => s.trim()).filter(s => /^(\.|@keyframes )[\w-]+$/.test(s))
}

test('una hoja cargada se queda: lo que nombra una carpeta no lo nombra otra de fuera de ella', () => {
  const hojas = readdirSync(COMPONENTES, { recursive: true, encoding: 'utf8' }).filter(f =>
    f.endsWith('.css'),
  )
  const carpetaDe = new Map<string, string>()
  const repetidos: string[] = []
  for (const hoja of hojas.sort())
    for (const nombre of nombresDe(hoja)) {
      const carpeta = dirname(hoja)
      const suya = carpetaDe.get(nombre) ?? carpeta
      carpetaDe.set(nombre, suya)
      if (!`${carpeta}/`.startsWith(`${suya}/`) && !`${suya}/`.startsWith(`${carpeta}/`))
        repetidos.push(`${nombre}: ${suya} y ${carpeta}`)
    }
  expect(repetidos).toEqual([])
})
