/*
 * Turns an unknown value into the look that gets stored, or undefined when it changes nothing.
 * Each field goes through its own small reader, which returns undefined for «not given», throws an
 * ErrorValidacion for a bad value, or returns the stored form. The readers run in the order of the
 * object literal, so that order decides which error is seen. Absent fields are then dropped, and
 * an object with no keys left counts as no brand.
 */
import { ESTILOS_BARRAS, FUENTES, type MarcaPresentacion } from '#shared/temas'
import { esRegistro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { falta, sinAusentes, unoDe, vacio } from './campos'
import { comprobarLogo } from './imagenes'

/**
 * Six hex digits in either case, so «#fff» fails. leerColor and leerColores lowercase what passes.
 */
const COLOR = /^#[0-9a-f]{6}$/i
const FICHAS = ['forma', 'letra', 'texto'] as const
/**
 * The keys are the results of comprobarLogo other than «ok»; leerLogo looks the message up by that
 * result.
 */
const MENSAJE_LOGO = {
  grande: 'El logo pesa demasiado (máximo 200 KB).',
  peligroso: 'El logo SVG no puede llevar scripts ni manejadores de eventos.',
  no_valida: 'El logo debe ser una imagen PNG, JPEG, WebP o SVG.',
}

/**
 * Being a type guard, it lets x.every(esColor) turn an unknown list into string[] without a cast.
 */
const esColor = (x: unknown): x is string => typeof x === 'string' && COLOR.test(x)

/** El aspecto de una presentación o de un tema propio; nada, si no cambia nada. */
export function normalizarMarca(x: unknown): MarcaPresentacion | undefined {
  // A null brand ends here as undefined, which is how a stored one gets erased.
  if (falta(x)) return
  if (!esRegistro(x)) throw new ErrorValidacion('«marca» debe ser un objeto.')
  // En este orden: el primer fallo es el que se cuenta.
  const marca: MarcaPresentacion = sinAusentes({
    logo: leerLogo(x.logo),
    colorPrincipal: leerColor(x.colorPrincipal, 'colorPrincipal'),
    colorFondo: leerColor(x.colorFondo, 'colorFondo'),
    colorTexto: leerColor(x.colorTexto, 'colorTexto'),
    coloresRespuestas: leerColores(x.coloresRespuestas),
    estiloBarras: leerEleccion(
      x.estiloBarras,
      ESTILOS_BARRAS,
      `Estilo de barras no disponible. Usa ${ESTILOS_BARRAS.join(', ')}.`,
    ),
    fuente: leerEleccion(x.fuente, FUENTES, `Tipo de letra no disponible. Usa ${FUENTES.join(', ')}.`),
    fichas: leerFichas(x.fichas),
  })
  // { fichas: 'forma' } leaves no keys after sinAusentes, so it gives undefined rather than {}.
  return Object.keys(marca).length ? marca : undefined
}

function leerLogo(x: unknown): string | undefined {
  if (vacio(x)) return
  const estado = comprobarLogo(x)
  if (estado !== 'ok') throw new ErrorValidacion(MENSAJE_LOGO[estado])
  return x as string
}

function leerColor(x: unknown, campo: string): string | undefined {
  if (vacio(x)) return
  if (!esColor(x)) throw new ErrorValidacion(`«${campo}» debe ser un color #RRGGBB.`)
  return x.toLowerCase()
}

/**
 * Unlike a single colour, only undefined means «not given»: null is an error. An empty list is
 * accepted and becomes undefined, so it is not stored.
 */
function leerColores(x: unknown): string[] | undefined {
  if (x === undefined) return
  if (!Array.isArray(x) || x.length > 6 || !x.every(esColor))
    throw new ErrorValidacion('«coloresRespuestas» debe ser una lista de hasta 6 colores #RRGGBB.')
  return x.length ? x.map(c => c.toLowerCase()) : undefined
}

function leerEleccion<T>(x: unknown, lista: readonly T[], mensaje: string): T | undefined {
  if (vacio(x)) return
  const elegido = unoDe(lista, x)
  if (elegido === undefined) throw new ErrorValidacion(mensaje)
  return elegido
}

/**
 * «forma» is valid but stored as no choice, so picking it and saying nothing give the same brand.
 */
function leerFichas(x: unknown): MarcaPresentacion['fichas'] {
  const fichas = leerEleccion(x, FICHAS, 'Estilo de fichas no disponible. Usa forma, letra o texto.')
  return fichas === 'forma' ? undefined : fichas
}
