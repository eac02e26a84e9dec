/**
 * JSON para documentos llenos de fotos. V8 recorre sus megas letra a letra; aquí las fotos se apartan y se copian
 * de golpe, que es de tres a cinco veces más rápido. El texto es el mismo que da JSON.stringify.
 */
import { randomUUID } from 'node:crypto'
import { esRegistro } from '#shared/textos'

/** Por debajo no compensa apartarlas. */
const LARGA = 1000
/** Lo que en JSON se escribe tal cual, a un byte por letra. */
const LISA = /^[ !#-[\]-~]*$/

/** Una foto larga y entera como valor: ni una clave ni parte de otro texto, donde la comilla lleva una barra delante. */
const FOTO = /(?<!\\)"(?=[^"]{1000})(data:[ !#-[\]-~]*)"(?![ \t\r\n]*:)/g

/** El texto a trozos, cada uno escrito al pedirlo: quien los envía deja pasar a las salas entre foto y foto. */
export function* trozosJson(x: unknown): Generator<Buffer> {
  const marca = randomUUID()
  const largas: string[] = []
  const trozos = JSON.stringify(x, (_, v) => {
    if (typeof v !== 'string' || v.length < LARGA) return v
    largas.push(v)
    return marca
  }).split(marca)
  for (const [i, trozo] of trozos.entries()) {
    yield Buffer.from(trozo)
    const larga = largas[i]
    if (larga)
      yield LISA.test(larga) ? Buffer.from(larga, 'latin1') : Buffer.from(JSON.stringify(larga).slice(1, -1))
  }
}

export const aJson = (x: unknown): Buffer => Buffer.concat([...trozosJson(x)])

/** Lo que ocupará en JSON, sin escribirlo. De los textos largos no cuenta sus barras: las fotos no llevan. */
export function pesoJson(x: unknown): number {
  let largos = 0
  const resto = JSON.stringify(x, (_, v) => {
    if (typeof v !== 'string' || v.length < LARGA) return v
    largos += Buffer.byteLength(v)
    return ''
  })
  return Buffer.byteLength(resto) + largos
}

/** Hasta dónde llega un JSON de fuera: montar uno mayor, o repasar sus textos, detendría a las salas. */
export interface MedidasJson {
  /** Sin contar las fotos. */
  bytes: number
  piezas: number
  /** Las de un solo texto. */
  letras: number
}

/** Lanza RangeError si no cabe en esas medidas. */
export function deJson(texto: Buffer, medidas?: MedidasJson): unknown {
  const marca = randomUUID()
  const fotos: string[] = []
  // A un byte por letra, cortar no copia nada; lo que queda sin fotos se lee después como UTF-8.
  const resto = texto
    .toString('latin1')
    .replace(FOTO, (_, foto: string) => `"${marca}${fotos.push(foto) - 1}"`)
  if (medidas && (resto.length > medidas.bytes || tieneMasPiezas(resto, medidas.piezas)))
    throw new RangeError('El JSON es demasiado grande.')
  const x: unknown = JSON.parse(Buffer.from(resto, 'latin1').toString())
  if (medidas && tieneTextoLargo(x, medidas.letras)) throw new RangeError('Un texto es demasiado largo.')
  return fotos.length ? reponer(x, v => (v.startsWith(marca) ? fotos[Number(v.slice(marca.length))] : v)) : x
}

/** Cambia los textos allí donde están. El segundo argumento de JSON.parse haría lo mismo cinco veces más despacio. */
function reponer(x: unknown, cambiar: (texto: string) => unknown): unknown {
  if (typeof x === 'string') return cambiar(x)
  if (Array.isArray(x)) for (let i = 0; i < x.length; i++) x[i] = reponer(x[i], cambiar)
  else if (esRegistro(x))
    for (const k in x) {
      const repuesto = reponer(x[k], cambiar)
      if (repuesto !== x[k]) x[k] = repuesto
    }
  return x
}

/** Las fotos no son textos. */
export function tieneTextoLargo(x: unknown, letras: number): boolean {
  if (typeof x === 'string') return x.length > letras && !(x.startsWith('data:') && LISA.test(x))
  if (typeof x !== 'object' || x === null || ArrayBuffer.isView(x)) return false
  return Object.values(x).some(v => tieneTextoLargo(v, letras))
}

const [COMILLA, BARRA, ...ABREN] = Buffer.from('"\\[{,')
/**
 * Listas, registros y lo que separan las comas. Montar cien mil puede detener a las salas medio segundo, y los manda
 * cualquiera. Lo escrito dentro de un texto no se monta: no cuenta.
 */
export function tieneMasPiezas(json: string, maximo: number): boolean {
  if (!aparecenMas(json, '[{,', maximo)) return false
  let piezas = 0
  let enTexto = false
  for (let i = 0; i < json.length; i++) {
    const letra = json.charCodeAt(i)
    if (letra === COMILLA) enTexto = !enTexto
    else if (enTexto) i += Number(letra === BARRA)
    else if (ABREN.includes(letra) && ++piezas > maximo) return true
  }
  return false
}

/** Casi nadie pasa de aquí: contar así no mira letra a letra los megas de las fotos. */
function aparecenMas(json: string, letras: string, maximo: number): boolean {
  let veces = 0
  for (const letra of letras)
    for (let i = json.indexOf(letra); i >= 0; i = json.indexOf(letra, i + 1))
      if (++veces > maximo) return true
  return false
}
