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

/** Lo escrito de seguido, sin contar fotos. */
const TROZO = 8000
/** Lo que se lee de uno en uno también deja pasar a las salas antes de llenar un trozo. */
const NADA = Buffer.alloc(0)
/** Con menos piezas que estas no merece la pena mirar dentro. */
const POCAS = 60

/**
 * El texto a trozos, cada uno escrito al pedirlo: quien los envía deja pasar a las salas entre uno y otro. Lo que da un
 * generador se escribe como una lista, y se lee de uno en uno; un Buffer es JSON ya escrito.
 */
export function* trozosJson(x: unknown): Generator<Buffer> {
  const escrito = { texto: '' }
  yield* escribir(x, escrito)
  if (escrito.texto) yield soltar(escrito)
}

interface Escrito {
  texto: string
}
function soltar(escrito: Escrito): Buffer {
  const trozo = Buffer.from(escrito.texto)
  escrito.texto = ''
  return trozo
}

function* escribir(x: unknown, escrito: Escrito): Generator<Buffer> {
  if (x instanceof Uint8Array) {
    yield soltar(escrito)
    yield x as Buffer
  } else if (typeof x === 'string' && x.length >= LARGA) {
    escrito.texto += '"'
    yield soltar(escrito)
    yield LISA.test(x) ? Buffer.from(x, 'latin1') : Buffer.from(JSON.stringify(x).slice(1, -1))
    escrito.texto = '"'
  } else if (trasGastar(POCAS, x) > 0) escrito.texto += JSON.stringify(x) ?? 'null'
  else if (esGenerador(x) || Array.isArray(x)) {
    escrito.texto += '['
    let coma = ''
    for (const v of x) {
      escrito.texto += coma
      coma = ','
      yield* escribir(v, escrito)
      if (esGenerador(x)) yield NADA
    }
    escrito.texto += ']'
  } else {
    escrito.texto += '{'
    let coma = ''
    for (const [clave, v] of Object.entries(x as object)) {
      if (v === undefined) continue
      escrito.texto += `${coma}${JSON.stringify(clave)}:`
      coma = ','
      yield* escribir(v, escrito)
    }
    escrito.texto += '}'
  }
  if (escrito.texto.length > TROZO) yield soltar(escrito)
}

const esGenerador = (x: unknown): x is Iterable<unknown> => esRegistro(x) && typeof x.next === 'function'

/** Las piezas que quedan después de escribir `x` de golpe; ninguna si no conviene. */
function trasGastar(piezas: number, x: unknown): number {
  if (typeof x === 'string') return x.length < LARGA ? piezas - 1 : 0
  if (typeof x !== 'object' || x === null) return piezas - 1
  if (esGenerador(x) || x instanceof Uint8Array) return 0
  let quedan = piezas - 1
  for (const k in x) {
    quedan = trasGastar(quedan, (x as Record<string, unknown>)[k])
    if (quedan <= 0) return 0
  }
  return quedan
}

export const aJson = (x: unknown): Buffer => Buffer.concat([...trozosJson(x)])

/** Lo que ocupará en JSON, sin escribirlo. De los textos largos no cuenta sus barras: las fotos no llevan. */
export function pesoJson(x: unknown): number {
  let largos = 0
  const resto = JSON.stringify(x, (_, v) => {
    if (typeof v !== 'string' || v.length < LARGA) return v
    // Una foto lleva un byte por letra: no hay que recorrer sus megas.
    largos += v.startsWith('data:') ? v.length : Buffer.byteLength(v)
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
