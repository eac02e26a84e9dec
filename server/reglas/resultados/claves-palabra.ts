/** Cuándo dos palabras de una nube son la misma: sin mayúsculas, tildes, signos ni plural. */
import { limitarTildes, normalizarTexto, signosDeTeclado, textoLimpio } from '#shared/textos'

/** Una letra conserva sus marcas: hay alfabetos que escriben con ellas las vocales. */
const sinSignos = (palabra: string): string =>
  signosDeTeclado(limitarTildes(palabra))
    .normalize('NFC')
    .replace(/(\p{L}\p{M}*)|[^\p{N}\s'-]/gu, (_, letra) => letra ?? ' ')

/** Como se enseña. */
export const formaVisible = (palabra: string): string => textoLimpio(sinSignos(palabra)).toLowerCase()

export const normalizarPalabra = (palabra: string): string => normalizarTexto(sinSignos(palabra))

/** Acaban en «s» y no son plurales, o su singular no se saca quitándola. */
const NO_PLURALES = new Set(
  `tres seis dos mas menos pues dios adios tos gas mes res vez lunes martes miercoles jueves viernes crisis
  tesis analisis virus atlas paris carlos jesus lapiz cumpleaños paraguas abrelatas sacacorchos bus plus bonus
  campus yes this his is was has does us chaos bias news class glass grass bass less kiss boss`.split(/\s+/),
)

/** De una palabra ya normalizada. */
export function singular(palabra: string): string {
  if (palabra.length < 4 || !palabra.endsWith('s') || NO_PLURALES.has(palabra)) return palabra
  if (/(is|us|ss)$/.test(palabra)) return palabra
  if (palabra.length >= 5 && palabra.endsWith('ces')) return `${palabra.slice(0, -3)}z`
  if (palabra.length >= 5 && /[lrndjy]es$/.test(palabra)) return palabra.slice(0, -2)
  return /[aeo]s$/.test(palabra) ? palabra.slice(0, -1) : palabra
}

export const claveNube = (texto: string): string =>
  normalizarPalabra(texto).split(' ').map(singular).join(' ')

const MAX_FUSIONES = 10

/** La clave con la que cuenta una palabra tras las fusiones de quien presenta. */
export function resolverFusion(clave: string, fusiones?: ReadonlyMap<string, string>): string {
  let actual = clave
  for (let paso = 0; paso < MAX_FUSIONES; paso++) {
    const siguiente = fusiones?.get(actual)
    if (siguiente === undefined) break
    actual = siguiente
  }
  return actual
}
