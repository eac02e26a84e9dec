/*
 * Guards the website's text tables with the Spanish one as the yardstick. Every table that
 * `TABLAS` loads goes through `revisar`, first as written and then after `paraInternet`, and must
 * come back with an empty list of faults. The Spanish table is in turn held against the shared
 * plans, modes and slide types, and against the button names found in the presenter's source. The
 * last tests work the other way round: they damage a copy of the Spanish table and expect
 * `revisar` to say what is wrong, so that an empty list elsewhere means something.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { PLANES } from '#shared/cuentas'
import { TIPOS } from '#shared/diapositivas'
import { MODOS } from '#shared/modos'
import type { IdiomaWeb } from '../configIdiomas'
import { paraInternet, SOLO_EN_CASA } from './en-internet'
import { textos as es } from './es'
import { hojas, revisar } from './revisar-de-prueba'
import { TABLAS } from './tablas'

// One test per language, so a failure names the table it came from. Spanish is in `TABLAS` too and
// is checked against itself: the rules on spelling and unbreakable numbers bind it as well.
test.each(Object.entries(TABLAS))('la tabla «%s» está entera y bien escrita', async (idioma, cargar) => {
  const { textos } = await cargar()
  // `revisar` returns its faults as a list of messages, so comparing with an empty list prints
  // each fault with its path when the test fails, which a plain true or false would not.
  expect(revisar(idioma as IdiomaWeb, textos, es)).toEqual([])
})

test.each(Object.entries(TABLAS))(
  'en internet, «%s» no promete que los datos se quedan en el ordenador de quien lee',
  async (id, cargar) => {
    const idioma = id as IdiomaWeb
    const { textos } = await cargar()
    // `hojas` flattens a table into a map from path to value, such as `cuentas.registro.nota`, so
    // the home and internet versions can be compared text by text.
    const [casa, internet] = [hojas(textos), hojas(paraInternet(idioma, textos))]
    // Lists the paths of `a` whose value differs in `b`. A path missing from `b` counts as
    // changed, but one that exists only in `b` is not seen here.
    const cambian = (a: typeof casa, b: typeof casa) =>
      [...a.keys()].filter(ruta => a.get(ruta) !== b.get(ruta))
    // A translation must change at exactly the same paths as the Spanish table. Comparing arrays
    // also compares their order, so the leaves have to come out in the same sequence in both
    // languages.
    expect(cambian(casa, internet)).toEqual(cambian(hojas(es), hojas(paraInternet('es', es))))
    // Without this, two empty lists would be equal and the check above would pass even if
    // `paraInternet` changed nothing.
    expect(cambian(casa, internet)).toContain('cuentas.registro.nota')
    // Una frase que ya no está en su tabla dejaría de cambiarse sin que nadie lo notara
    const frases = SOLO_EN_CASA[idioma].map(([frase]) => frase)
    // Each phrase must appear whole inside some text of the home version. The template string is
    // needed because a leaf may not be text: the help has a block `{ modos: true }`, and a boolean
    // has no `includes`.
    expect(frases.filter(frase => ![...casa.values()].some(texto => `${texto}`.includes(frase)))).toEqual([])
    // The swapped texts must obey the same writing rules, and they are measured against the
    // Spanish internet version because that is the one they translate.
    expect(revisar(idioma, paraInternet(idioma, textos), paraInternet('es', es))).toEqual([])
  },
)

test('los planes, los modos y los tipos se llaman igual que en el resto de Velmot', () => {
  const { planes } = es.precios
  // Only the three translatable fields are picked from each plan, so other fields in `PLANES` do
  // not matter here. Object comparison ignores key order, which is why the modes below are
  // compared as lists of entries instead.
  expect(planes).toEqual(
    Object.fromEntries(PLANES.map(({ id, nombre, lema, destacados }) => [id, { nombre, lema, destacados }])),
  )
  // También en el mismo orden: es el de la página de ayuda
  expect(Object.entries(es.ayuda.modos)).toEqual(
    MODOS.map(({ id, nombre, descripcion }) => [id, { nombre, descripcion }]),
  )
  // Order is irrelevant for the slide types, so both sides are sorted. `TIPOS` is copied first
  // because `sort` works in place and would reorder the shared list.
  expect(Object.keys(es.resultados.tipos).sort()).toEqual([...TIPOS].sort())
})

test('los botones que nombran los textos están, letra a letra, en el lado de quien presenta', () => {
  // Four levels up from `src/components/publico/textos` is the root of the project; moving this
  // test to another depth means changing this path.
  const raiz = join(import.meta.dirname, '../../../..')
  // Joins all the presenter's source into one string to search. The lookbehind drops `x.test.ts`
  // and `x.test.tsx`, so a button name that survives only in a test does not count as present.
  const codigo = ['src/components/presentador', 'src/components/comun', 'escritorio']
    .flatMap(carpeta =>
      readdirSync(join(raiz, carpeta), { recursive: true, encoding: 'utf8' })
        .filter(archivo => /(?<!\.test)\.tsx?$/.test(archivo))
        .map(archivo => readFileSync(join(raiz, carpeta, archivo), 'utf8')),
    )
    .join('\n')
  // Button names are written between double underscores. Serialising the whole table lets one
  // pattern reach every nested text, and a menu path is split into its steps: `__A → B__` gives
  // `A` and `B`, each looked up on its own.
  const nombres = [...JSON.stringify(es).matchAll(/__(.+?)__/g)].flatMap(([, nombre = '']) =>
    nombre.split(' → '),
  )
  // Proves that the extraction found something; with an empty list the next check would pass
  // without looking at any name.
  expect(nombres).toContain('Presentar')
  // Entero: el de un botón, el de un menú o el de un campo, que puede llevar detrás su unidad
  const esta = (nombre: string) => new RegExp(`(^\\s*|[>'"])${nombre}($|[<'"]| \\()`, 'm').test(codigo)
  expect(nombres.filter(nombre => !esta(nombre))).toEqual([])
})

// Each row holds a language, a path, a bad text and the start of the message it must cause. The
// language decides which rules apply: the curly apostrophe is tried in English, the hard space in
// German and French. For example, `Leonor` has six letters and a nickname in `sala.apodos` may
// have five at most.
test.each<[IdiomaWeb, string, string, string]>([
  ['es', 'precios.alAno', 'al año', 'precios.alAno: lleva los huecos [] y en español [{precio}]'],
  ['es', 'comun.saltar', '**Saltar**', 'comun.saltar: aquí las marcas se verían'],
  ['es', 'legal.aviso.secciones[0].id', 'titel', 'legal.aviso.secciones[0].id: no es «titular»'],
  ['es', 'precios.irPanel', 'Panel', 'precios.irPanel: no es igual que comun.acciones.irPanel'],
  ['es', 'sala.apodos[1]', 'Leonor', 'sala.apodos[1]: no cabe: más de 5 letras'],
  ['es', 'sala.apodos[1]', 'Ana', 'sala.apodos[1]: repite «Ana»'],
  ['es', 'sala.nube.pro.rondas[1]', 'Foco', 'sala.nube.pro: las palabras no se repiten donde'],
  ['es', 'ayuda.articulos[1].claves', 'qr', 'ayuda.articulos: «QR» encuentra [escritorio,presentar,'],
  ['es', 'comun.saltar', '', 'comun.saltar: está por escribir'],
  ['es', 'errores.fallo.texto', 'Un 20 % más', 'errores.fallo.texto: un número se puede partir'],
  ['es', 'precios.alAno', '{precio} km', 'precios.alAno: un número se puede partir'],
  ['es', 'precios.alAno', '{precio}, 15–25', 'precios.alAno: un número se puede partir'],
  ['fr', 'errores.fallo.texto', 'Selon l’art. 6', 'errores.fallo.texto: una referencia se puede partir'],
  [
    'en',
    'precios.subtitulo',
    'Click __Nueva__.',
    'precios.subtitulo: un botón no lleva detrás su traducción',
  ],
  ['en', 'errores.fallo.texto', 'What’s up', 'errores.fallo.texto: lleva apóstrofo curvo'],
  ['en', 'errores.fallo.texto', es.errores.fallo.texto, 'errores.fallo.texto: sigue en español'],
  ['de', 'errores.fallo.texto', 'Lädt…', 'errores.fallo.texto: le falta el espacio duro'],
  ['fr', 'errores.fallo.texto', 'Oups !', 'errores.fallo.texto: le falta el espacio duro'],
  ['pt', 'errores.fallo.texto', 'Se você quiser', 'errores.fallo.texto: trata de você'],
  ['ja', 'errores.fallo.texto', '失敗.', 'errores.fallo.texto: acaba en un signo de media anchura'],
  ['zh', 'precios.subtitulo', '打开**Velmot**', 'precios.subtitulo: le falta el espacio entre chino'],
])('en «%s», %s no puede ser «%s»', (idioma, ruta, texto, fallo) => {
  // The table is shared by every test and is also the reference passed to `revisar`, so the damage
  // has to be done on a deep copy.
  const tabla = structuredClone(es)
  // Dots and brackets both separate steps, and a run of them counts once:
  // `legal.aviso.secciones[0].id` gives `legal`, `aviso`, `secciones`, `0`, `id`. A path ending in
  // a bracket, like `sala.apodos[1]`, leaves an empty piece at the end, which the filter drops.
  const pasos = ruta.split(/[.[\]]+/).filter(Boolean)
  // Taking the last step off makes the walk below stop at the parent object, where the bad text
  // can be assigned.
  const ultimo = pasos.pop() as string
  // biome-ignore lint/suspicious/noExplicitAny: la ruta puede ser cualquiera
  pasos.reduce((nodo: any, paso) => nodo[paso], tabla)[ultimo] = texto
  // Looks for one message among all of them instead of an exact list: apart from one text the
  // table is still Spanish, so checking it as another language may bring up other faults too.
  expect(revisar(idioma, tabla, es).join('\n')).toContain(fallo)
})

// Renaming `saltar` to `salto` makes one missing key and one extra key. The match is exact on
// purpose: the rest of this supposedly English table is still Spanish, which on its own is
// reported as `sigue en español`, yet with a broken shape only the two shape faults may appear.
test('si falta un texto o sobra otro, se dice solo eso', () => {
  const { saltar, ...comun } = es.comun
  const tabla = { ...es, comun: { ...comun, salto: saltar } } as unknown as typeof es
  expect(revisar('en', tabla, es)).toEqual(['comun.saltar: falta', 'comun.salto: sobra'])
})
