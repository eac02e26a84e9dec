/** Lo que un móvil contesta, comprobado contra su diapositiva y puesto en su única forma. */
import type { Diapositiva, DiapositivaDe, Opcion } from '#shared/diapositivas'
import type { Punto } from '#shared/geometria'
import {
  COLORES_NOTA,
  MAX_CARACTERES_NOTA,
  MAX_CARACTERES_PALABRA,
  type NotaPizarra,
  type Respuesta,
} from '#shared/respuestas'
import { campoPropio, comoRegistro, esRegistro, textoLimpio } from '#shared/textos'
import { comoLista, estaEntre, falta, unoDe } from './campos'
import { validarRespuestaCaza } from './caza'
import { esDibujo } from './imagenes'

/** Null si no es una respuesta a esa diapositiva. Nunca lanza: quien llama sabe qué decir. */
export function validarRespuesta(d: Diapositiva, r: unknown): Respuesta | null {
  // From here on each case can read the fields of `r` as those of its own type, though each value
  // still has to be checked.
  if (!esRegistro(r) || r.tipo !== d.tipo) return null
  switch (d.tipo) {
    case 'eleccion':
    case 'sondeo': {
      const opciones = leerIds(r.opciones, d.opciones)
      // Counted after removing repeats: ['a', 'a'] is one option and is valid for a single choice,
      // while ['a', 'b'] is not.
      const cuantas = opciones?.length ?? 0
      return opciones && (d.multiple ? cuantas > 0 : cuantas === 1) ? { tipo: d.tipo, opciones } : null
    }
    case 'verdadero_falso':
      return typeof r.valor === 'boolean' ? { tipo: d.tipo, valor: r.valor } : null
    case 'escribe':
    case 'abierta': {
      // The length is measured on the clean text. With a maximum of 4, '  El\n\n4  ' becomes 'El
      // 4' and fits.
      const texto = textoLimpio(r.texto)
      return texto && texto.length <= d.maxCaracteres ? { tipo: d.tipo, texto } : null
    }
    case 'ordenar':
      return conOrden(d.tipo, r.orden, d.elementos)
    case 'ranking':
      return conOrden(d.tipo, r.orden, d.opciones)
    case 'deslizador':
      return estaEntre(r.valor, d.min, d.max) ? { tipo: d.tipo, valor: r.valor } : null
    case 'nube': {
      // Even if the slide says 0, one word is allowed.
      const palabras = leerPalabras(r.palabras, Math.max(1, d.maxPalabras))
      return palabras.length ? { tipo: d.tipo, palabras } : null
    }
    case 'escala': {
      const dados = comoRegistro(r.valores)
      // With `parcial`, unanswered statements are dropped before reading the numbers. Given a, b
      // and c, the values { a: 1, b: 5 } are then accepted; without it, c is missing and the
      // answer is null.
      const valoradas = d.afirmaciones.filter(a => r.parcial !== true || !falta(campoPropio(dados, a.id)))
      // An empty list must stop here, because `every` is true on it and an answer with no values
      // would be accepted.
      const valores = valoradas.length ? leerNumeros(r.valores, valoradas) : null
      return valores?.every(([, n]) => estaEntre(n, d.min, d.max))
        ? { tipo: d.tipo, valores: Object.fromEntries(valores) }
        : null
    }
    case 'reparte100': {
      // An option without points gets 0, so { a: 60, b: 40 } is kept with c: 0.
      const reparto = leerNumeros(r.reparto, d.opciones, 0)
      const suma = reparto?.reduce((s, [, n]) => s + n, 0) ?? 0
      // The sum alone is not enough: 50 and -1 add up to 49 and would fit. Handing out less than
      // the total is allowed, but handing out nothing is not.
      return reparto?.every(([, n]) => n >= 0) && suma > 0 && suma <= d.total
        ? { tipo: d.tipo, reparto: Object.fromEntries(reparto) }
        : null
    }
    case 'cuadrante': {
      const posiciones = leerPosiciones(r.posiciones, d)
      return posiciones && { tipo: d.tipo, posiciones }
    }
    case 'dibujo':
      return esDibujo(r.imagen) ? { tipo: d.tipo, imagen: r.imagen } : null
    case 'pin': {
      // Pins are placed as fractions of the image, from 0 to 1, with both limits included.
      const pines = leerLista(r.pines, d.maxPines, p => leerPunto(p, 0, 1))
      return pines && { tipo: d.tipo, pines }
    }
    case 'pizarra': {
      const notas = leerLista(r.notas, d.maxNotas, leerNota)
      return notas && { tipo: d.tipo, notas }
    }
    case 'busqueda':
    case 'foto':
      return validarRespuestaCaza(d, r)
    case 'preguntas':
    case 'contenido':
      return null
  }
}

/** Sin repetidos; null si alguno no es de esas opciones. */
function leerIds(x: unknown, opciones: Opcion[]): string[] | null {
  // A Set compares the ids themselves, so 'constructor' is not found as it could be in a plain
  // object.
  const validos = new Set<unknown>(opciones.map(o => o.id))
  return Array.isArray(x) && x.every(id => validos.has(id)) ? [...new Set<string>(x)] : null
}

/**
 * The answer has to be a complete permutation, and both length checks are needed. The first stops
 * ['a', 'b', 'c', 'a'], which would have the right length once its repeat is removed; the second
 * stops ['c', 'a', 'a'], which is left with two.
 */
function conOrden(tipo: 'ordenar' | 'ranking', x: unknown, opciones: Opcion[]): Respuesta | null {
  if (!Array.isArray(x) || x.length !== opciones.length) return null
  const orden = leerIds(x, opciones)
  return orden?.length === opciones.length ? { tipo, orden } : null
}

/** Ninguna si sobran o si alguna no cabe; los huecos en blanco no cuentan. */
function leerPalabras(x: unknown, maximo: number): string[] {
  const palabras: string[] = []
  for (const dada of comoLista(x)) {
    const palabra = textoLimpio(dada)
    if (!palabra) continue
    // The maximum is checked only on finding another word that is not blank, so trailing blanks do
    // no harm. One word too many or too long discards the whole list, not just that word.
    if (palabra.length > MAX_CARACTERES_PALABRA || palabras.length === maximo) return []
    palabras.push(palabra)
  }
  return palabras
}

/** El entero que `x` da a cada opción, todas presentes. */
function leerNumeros(x: unknown, opciones: Opcion[], siFalta?: number): [string, number][] | null {
  if (!esRegistro(x)) return null
  // Own fields only, so an id that matches an inherited name counts as missing. The type is
  // asserted before it is known to hold; the integer check on the next line is what backs it up.
  const numeros = opciones.map(o => [o.id, campoPropio(x, o.id) ?? siFalta] as [string, number])
  return numeros.every(([, n]) => Number.isInteger(n)) ? numeros : null
}

/** Puede faltar alguno de los elementos, pero no todos. */
function leerPosiciones(
  x: unknown,
  { elementos, min, max }: DiapositivaDe<'cuadrante'>,
): Record<string, Punto> | null {
  if (!esRegistro(x)) return null
  const puestos: [string, Punto][] = []
  for (const { id } of elementos) {
    const dado = campoPropio(x, id)
    // A missing element is skipped, but one that arrived with a bad point cancels the whole
    // answer.
    if (falta(dado)) continue
    const punto = leerPunto(dado, min, max)
    if (!punto) return null
    puestos.push([id, punto])
  }
  return puestos.length ? Object.fromEntries(puestos) : null
}

function leerPunto(p: unknown, min: number, max: number): Punto | null {
  // The point is built anew, so other fields that came with it, such as z, are left behind.
  return esRegistro(p) && estaEntre(p.x, min, max) && estaEntre(p.y, min, max) ? { x: p.x, y: p.y } : null
}

function leerNota(n: unknown): NotaPizarra | null {
  if (!esRegistro(n)) return null
  const punto = leerPunto(n, 0, 1)
  const texto = textoLimpio(n.texto)
  if (!punto || !texto || texto.length > MAX_CARACTERES_NOTA) return null
  // An unknown colour does not spoil the note; it falls back to 'limon'.
  const color = unoDe(COLORES_NOTA, n.color) ?? 'limon'
  // enZona appears only when it arrived as exactly true. In other cases the key is absent, not
  // false.
  return { texto, ...punto, color, ...(n.enZona === true && { enZona: true }) }
}

/** Entre 1 y `maximo` piezas, todas buenas. */
function leerLista<T>(x: unknown, maximo: number, leer: (pieza: unknown) => T | null): T[] | null {
  if (!Array.isArray(x) || !x.length || x.length > Math.max(1, maximo)) return null
  // map also passes the index as a second argument, so a reader with an optional second parameter
  // would receive it; wrap such a reader in a function, as the pins do.
  const piezas = x.map(leer)
  return piezas.every(p => p !== null) ? piezas : null
}
