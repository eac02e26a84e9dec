import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative, resolve } from 'node:path'
import { expect, test } from 'vitest'

const SRC = import.meta.dirname
const DE_PRUEBA = /\.test\.|-de-prueba\./

/** De cada carpeta y archivo suelto de `casa`, cuáles de los demás necesita. */
function necesidades(casa: string) {
  const parteDe = (ruta: string) =>
    relative(casa, ruta)
      .split(/[\\/]/, 1)[0]
      ?.replace(/\.tsx?$/, '') ?? ''
  const necesita = new Map<string, Set<string>>()
  for (const archivo of readdirSync(casa, { recursive: true, encoding: 'utf8' })) {
    if (!/\.tsx?$/.test(archivo) || DE_PRUEBA.test(archivo)) continue
    const ruta = join(casa, archivo)
    const suyas = necesita.get(parteDe(ruta)) ?? new Set()
    necesita.set(parteDe(ruta), suyas)
    for (const [, de = ''] of readFileSync(ruta, 'utf8').matchAll(/(?:from|import\() ?'((?:@\/|\.)[^']+)'/g))
      suyas.add(parteDe(de.startsWith('@/') ? join(SRC, de.slice(2)) : resolve(dirname(ruta), de)))
    suyas.delete(parteDe(ruta))
  }
  return necesita
}

test.each([
  '../server',
  'components',
  'components/escenario',
  'components/participante',
  'components/presentador',
  'components/presentador/proyeccion',
  'components/publico',
  'components/resultados',
])('en %s nadie necesita, ni dando un rodeo, a quien lo necesita', casa => {
  const necesita = necesidades(join(SRC, casa))
  function alcance(parte: string, vistas = new Set<string>()) {
    for (const otra of necesita.get(parte) ?? []) if (!vistas.has(otra)) alcance(otra, vistas.add(otra))
    return vistas
  }
  const enCirculo = [...necesita].flatMap(([parte, otras]) =>
    [...otras].filter(otra => alcance(otra).has(parte)).map(otra => `${parte} → ${otra}`),
  )
  expect(enCirculo).toEqual([])
})
