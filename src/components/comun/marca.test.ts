/*
 * Checks how a brand turns into colours, CSS variables and classes, and that what is painted
 * together can be read. First come fixed cases with known values, then «parejas» gathers text and
 * background pairs and tries them on the gallery themes, on greys and on random brands. The last
 * cases cover the outline, the theme that «pro» puts in place of an empty brand, and the clearing
 * of fields.
 */
import fc from 'fast-check'
import { expect, test } from 'vitest'
import { AJUSTES_POR_DEFECTO } from '#shared/presentaciones'
import { type MarcaPresentacion, TEMA_PRO, TEMAS_GALERIA } from '#shared/temas'
import { COLORES_RESPUESTAS_BASE } from './catalogos-marca'
import { mezclarColores, relacionContraste, seLee } from './color'
import {
  avisosContraste,
  clasesMarca,
  conAjustes,
  marcaEfectivaDe,
  paletaDerivada,
  variablesLegibles,
  variablesMarca,
} from './marca'

test('una marca vacía no cambia nada', () => {
  // A logo, or the house font by name, counts as empty too: neither gives variables or classes.
  for (const marca of [undefined, {}, { logo: '/logo.png' }, { fuente: 'vupa' }] as const)
    expect([variablesMarca(marca), variablesLegibles(marca), clasesMarca(marca)]).toEqual([{}, {}, ''])
  expect(paletaDerivada({})).toEqual({
    principal: '#0b4f5c',
    claro: '#799ea5',
    fondo: '#082a33',
    alta: '#1e3d44',
    texto: '#fbfaf5',
  })
  expect(avisosContraste({})).toMatchObject({ avisos: [] })
  expect(avisosContraste({}).fondo).toBeCloseTo(14.5, 1)
  expect(avisosContraste({}).principal).toBeCloseTo(9.18, 2)
})

test('un fondo blanco trae paneles, acento y fichas que se leen sobre él', () => {
  const marca = { colorFondo: '#FFFFFF' }
  expect(paletaDerivada(marca).alta).toBe('#fffffe')
  expect(variablesMarca(marca)).toMatchObject({
    '--color-noche': '#ffffff',
    '--color-noche-alta': '#fffffe',
    '--color-chicle-claro': '#0b4f5c',
    '--ficha-0': '#d4f55a',
    '--ficha-0-texto': '#0A2530',
    '--ficha-0-claro': '#478203',
  })
  // No main colour was asked for, so only its light version changes, to be read on white.
  expect(variablesMarca(marca)).not.toHaveProperty('--color-chicle')
  expect(variablesLegibles(marca)).toMatchObject({
    '--color-crema': '#0A2530',
    '--color-noche-alta': '#f0f2f3',
  })
  expect(clasesMarca(marca)).toBe('marca-clara')
  // The notice measures the brand as asked, with the default light text on white, about 1.05. The
  // readable variables above have already changed that text to a dark one.
  const { avisos } = avisosContraste(marca)
  expect(avisos).toMatchObject([{ que: 'El texto claro sobre el fondo', campo: 'colorFondo' }])
  expect(avisos[0]?.ratio).toBeCloseTo(1.05, 2)
})

test('el amarillo de color principal se propone más oscuro', () => {
  // White on #ffff00 gives about 1.07, and on the proposed #7a7a00 about 4.55, just over the 4.5
  // required.
  const { avisos } = avisosContraste({ colorPrincipal: '#ffff00' })
  expect(avisos).toMatchObject([
    { que: 'El texto sobre el color principal', propuesta: '#7a7a00', campo: 'colorPrincipal' },
  ])
  expect(avisos[0]?.ratio).toBeCloseTo(1.07, 2)
})

// Own answer colours only count when there are six, all valid, and they differ from the house ones
// by more than upper or lower case. If one condition fails, neither the class nor the variables
// come out.
test.each([
  ['los de la casa, en mayúsculas', COLORES_RESPUESTAS_BASE.map(c => c.toUpperCase()), ''],
  ['cinco', TEMA_PRO.marca.coloresRespuestas?.slice(1), ''],
  ['uno que no es un color', [...COLORES_RESPUESTAS_BASE.slice(1), 'rojo'], ''],
  ['seis propios', TEMA_PRO.marca.coloresRespuestas, 'vupa-respuestas'],
])('colores de respuesta: %s', (_caso, coloresRespuestas, clases) => {
  expect(clasesMarca({ coloresRespuestas })).toBe(clases)
  expect('--ficha-0' in variablesMarca({ coloresRespuestas })).toBe(clases !== '')
})

test('las clases salen en orden y la letra cambia títulos y fichas', () => {
  expect(clasesMarca(TEMA_PRO.marca)).toBe('vupa-respuestas vupa-barras-solido marca-clara fichas-letra')
  // Custom property names are not valid identifiers, so they are renamed on the way out.
  const { '--font-display': display, '--font-titulo': titulo } = variablesMarca({ fuente: 'moderna' })
  expect(display).toBe('system-ui, -apple-system, "Segoe UI", Roboto, sans-serif')
  expect(titulo).toBe(display)
})

/** Lo que se pinta junto en la pantalla grande, con los valores de la hoja donde la marca calla. */
function parejas(marca: MarcaPresentacion): [string, string][] {
  // Reads the readable variables, not the brand as asked, because these are the ones corrected for
  // contrast. The fixed colours after each ?? repeat the stylesheet's defaults and have to change
  // along with them.
  const v = variablesLegibles(marca)
  const claro = clasesMarca(marca).includes('marca-clara')
  const texto = v['--color-crema'] ?? '#fbfaf5'
  const fondo = v['--color-noche'] ?? '#082a33'
  const foco = v['--foco'] ?? (claro ? (v['--color-chicle-claro'] as string) : '#fff06b')
  // The variable is a percentage, and parseInt stops at the sign: «35%» gives 35, and then 0.35
  // for the mix.
  const apagada = Number.parseInt(v['--apagada'] ?? '35', 10) / 100
  return [
    [v['--color-chicle-claro'] ?? '#ff9bd2', fondo],
    ...[fondo, v['--color-noche-alta'] ?? '#0f3a45'].flatMap((f): [string, string][] => [
      [texto, f],
      [v['--suave'] ?? mezclarColores(f, texto, 0.8), f],
      [foco, f],
    ]),
    ...COLORES_RESPUESTAS_BASE.flatMap((base, i): [string, string][] => {
      // Three pairs per answer colour: its light version on the background, the text on the tile,
      // and the general text on the tile once dimmed into the background.
      const ficha = v[`--ficha-${i}`] ?? base
      return [
        [v[`--ficha-${i}-claro`] ?? base, fondo],
        [v[`--ficha-${i}-texto`] ?? '#0a2530', ficha],
        [texto, mezclarColores(fondo, ficha, apagada)],
      ]
    }),
  ]
}

test('cualquier marca se lee, aunque pida lo contrario', () => {
  // En los grises medios es donde menos colores llegan
  const grises = Array.from({ length: 256 }, (_, n) => `#${n.toString(16).padStart(2, '0').repeat(3)}`)
  // The greys are tried one by one, all 256, so that a failure at a single level cannot slip past
  // the random cases below. The message names the pair that failed.
  for (const marca of [...TEMAS_GALERIA.map(t => t.marca), ...grises.map(colorFondo => ({ colorFondo }))])
    for (const [texto, fondo] of parejas(marca))
      expect(relacionContraste(texto, fondo), `${texto} sobre ${fondo}`).toBeGreaterThanOrEqual(4.5)

  // Undefined stands for a brand that leaves that colour out, so defaults and own colours get
  // mixed in the same case. The padding keeps six digits: 255 gives #0000ff.
  const color = fc.option(
    fc.integer({ min: 0, max: 0xffffff }).map(n => `#${n.toString(16).padStart(6, '0')}`),
    { nil: undefined },
  )
  const marca = fc.record({
    colorFondo: color,
    colorTexto: color,
    colorPrincipal: color,
    coloresRespuestas: fc.array(
      color.map(c => c ?? '#808080'),
      { minLength: 6, maxLength: 6 },
    ),
  })
  // Here each case only answers yes or no, and fast-check reduces a failing brand to a simpler one
  // before showing it.
  fc.assert(fc.property(marca, m => parejas(m).every(([texto, fondo]) => seLee(texto, fondo))))
})

test('solo lleva contorno lo que se confundiría con el fondo o con la pista de su barra', () => {
  const contorno = (marca: MarcaPresentacion) => variablesLegibles(marca)['--contorno']
  const conUna = (color: string) => [...COLORES_RESPUESTAS_BASE.slice(1), color]
  // This is the default background itself, so the tile would vanish into it. The outline takes the
  // default text colour.
  expect(contorno({ coloresRespuestas: conUna('#082a33') })).toBe('#fbfaf5')
  expect(contorno({ coloresRespuestas: conUna('#20414a') })).toBe('#fbfaf5')
  for (const { marca } of TEMAS_GALERIA) expect(contorno(marca)).toBeUndefined()
})

test('en «pro», la marca vacía toma el tema blanco', () => {
  // The default settings carry no brand of their own, so only the ambiente makes the difference
  // between this line and the next.
  expect(marcaEfectivaDe({ ajustes: { ...AJUSTES_POR_DEFECTO, ambiente: 'pro' } })).toEqual(TEMA_PRO.marca)
  expect(marcaEfectivaDe(AJUSTES_POR_DEFECTO)).toEqual({})
})

test('un color borrado desaparece de los ajustes, y la marca vacía también', () => {
  // An empty string is how a colour is cleared: it must not be stored as a value.
  const con = conAjustes(AJUSTES_POR_DEFECTO, { marca: { colorTexto: '', fuente: 'mono' } })
  expect(con.marca).toEqual({ fuente: 'mono' })
  // The brand passed in replaces the earlier one instead of merging with it: «fuente» goes too,
  // and with the empty colour removed nothing is left to keep.
  expect(conAjustes(con, { marca: { colorTexto: '' } })).toEqual(AJUSTES_POR_DEFECTO)
})
