/** El formulario de entrada a la sala: cómo se guarda y cómo se comprueba lo que cada persona contesta. */
import { nanoid } from 'nanoid'
import { IDIOMAS } from '#shared/diapositivas'
import {
  type CampoEntrada,
  type DatosEntrada,
  esFechaDeEntrada,
  MAX_AVISO_DATOS,
  MAX_AYUDA_ENTRADA,
  MAX_CAMPOS_ENTRADA,
  MAX_ROTULO_ENTRADA,
  MAX_TEXTO_ENTRADA,
  OPCIONES_GENERO,
  OPCIONES_LISTA,
  type TextosCampo,
  TIPOS_CAMPO,
} from '#shared/entrada'
import {
  campoPropio,
  comoRegistro,
  conMayuscula,
  cortar,
  esRegistro,
  type Registro,
  textoLimpio,
} from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { contieneMalsonante } from '../seguro/malsonantes'
import { esFinito, falta, lineaHasta, sinAusentes, unoDe } from './campos'

/**
 * The tuple is split here so that the check and its message use the same two limits.
 */
const [MIN_OPCIONES, MAX_OPCIONES] = OPCIONES_LISTA

/** Los campos del formulario; nada, si no hay ninguno. */
export function normalizarCamposEntrada(x: unknown): CampoEntrada[] | undefined {
  if (falta(x)) return
  if (!Array.isArray(x)) throw new ErrorValidacion('«camposEntrada» debe ser una lista.')
  if (x.length > MAX_CAMPOS_ENTRADA)
    throw new ErrorValidacion(`El formulario de entrada admite como máximo ${MAX_CAMPOS_ENTRADA} campos.`)
  // One set for the whole form, which leerCampo fills as it goes; a new one per field would let
  // repeated ids through.
  const ids = new Set<string>()
  const campos = x.map((campo, i) => leerCampo(campo, `Campo ${i + 1} del formulario`, ids))
  // An empty list is treated as having no form, so callers only have to tell undefined from a list
  // with something in it.
  return campos.length ? campos : undefined
}

function leerCampo(x: unknown, lugar: string, ids: Set<string>): CampoEntrada {
  if (!esRegistro(x)) throw new ErrorValidacion(`${lugar} no es válido.`)
  // Only a missing or empty id gets a new one. A null or a number is kept as it is, so that the
  // next check rejects it.
  const id = x.id === undefined || x.id === '' ? nanoid(8) : x.id
  if (typeof id !== 'string' || id.length > 40) throw new ErrorValidacion(`${lugar}: id no válido.`)
  if (ids.has(id)) throw new ErrorValidacion(`${lugar}: el id «${id}» está repetido.`)
  ids.add(id)
  const tipo = unoDe(TIPOS_CAMPO, x.tipo)
  if (!tipo) throw new ErrorValidacion(`${lugar}: tipo no disponible. Usa ${TIPOS_CAMPO.join(', ')}.`)
  const etiqueta = leerEtiqueta(x.etiqueta, lugar)
  // The options come before the translations, which need their number to compare against. In a
  // field of another type they are ignored, even if they are malformed.
  const opciones = tipo === 'lista' ? leerOpcionesLista(x.opciones, lugar) : undefined
  return sinAusentes({
    id,
    etiqueta,
    tipo,
    obligatorio: x.obligatorio === true,
    opciones,
    ayuda: leerAyuda(x.ayuda),
    traducciones: leerTraducciones(x.traducciones, lugar, opciones),
  })
}

/** Con los blancos justos y entre 1 y 60 caracteres. */
function leerRotulo(x: unknown, cual: string): string {
  // The length is measured after cleaning the blanks: ' Tu  clase ' counts as the 8 characters of
  // 'Tu clase'. A text that is too long is an error and is not cut, so nobody finds a label
  // shortened without notice.
  const texto = textoLimpio(x)
  if (!texto || texto.length > MAX_ROTULO_ENTRADA)
    throw new ErrorValidacion(`${cual} debe tener entre 1 y ${MAX_ROTULO_ENTRADA} caracteres.`)
  return texto
}
const leerEtiqueta = (x: unknown, lugar: string) => leerRotulo(x, `${lugar}: la etiqueta`)
const leerAyuda = (x: unknown) => lineaHasta(x, MAX_AYUDA_ENTRADA) || undefined

function leerOpcionesLista(x: unknown, lugar: string): string[] {
  if (!Array.isArray(x) || x.length < MIN_OPCIONES || x.length > MAX_OPCIONES)
    throw new ErrorValidacion(
      `${lugar}: una lista necesita entre ${MIN_OPCIONES} y ${MAX_OPCIONES} opciones.`,
    )
  return x.map((o, j) => leerRotulo(o, `${lugar}: la opción ${j + 1}`))
}

function leerTraducciones(x: unknown, lugar: string, opciones?: string[]): CampoEntrada['traducciones'] {
  if (falta(x)) return
  if (!esRegistro(x)) throw new ErrorValidacion(`${lugar}: «traducciones» debe ser un objeto.`)
  const leidas = Object.entries(x).flatMap(([clave, textos]) => {
    const idioma = unoDe(IDIOMAS, clave)
    if (!idioma)
      throw new ErrorValidacion(
        `${lugar}: idioma no disponible «${cortar(clave, 10)}». Usa ${IDIOMAS.join(', ')}.`,
      )
    // A translation that is not an object is read as an empty one, and the next line drops its
    // language; only an unknown language key stops the form.
    const leidos = leerTextos(comoRegistro(textos), `${lugar} (${idioma})`, opciones)
    return Object.keys(leidos).length ? [[idioma, leidos]] : []
  })
  return leidas.length ? Object.fromEntries(leidas) : undefined
}

function leerTextos(x: Registro, lugar: string, opciones?: string[]): TextosCampo {
  // An empty list counts as not translated yet, not as a wrong number of options. Fields that are
  // not lists have no `opciones`, so whatever their translations bring under that name is ignored.
  const traducidas = opciones && Array.isArray(x.opciones) && x.opciones.length ? x.opciones : undefined
  // A blank label is skipped before calling leerEtiqueta, which would throw; the field can thus be
  // translated in part.
  const etiqueta = textoLimpio(x.etiqueta) ? leerEtiqueta(x.etiqueta, lugar) : undefined
  // The numbers must match because leerValor links a translated option to the original by its
  // position.
  if (traducidas && traducidas.length !== opciones?.length)
    throw new ErrorValidacion(`${lugar}: traduce las ${opciones?.length} opciones, en el mismo orden.`)
  return sinAusentes({
    etiqueta,
    ayuda: leerAyuda(x.ayuda),
    opciones: traducidas && leerOpcionesLista(traducidas, lugar),
  })
}

/** El aviso de privacidad del formulario; nada, si está en blanco. */
export function normalizarAvisoDatos(x: unknown): string | undefined {
  if (falta(x)) return
  if (typeof x !== 'string') throw new ErrorValidacion('«avisoDatos» debe ser un texto.')
  // Trimmed before measuring, so blanks at the ends do not count towards the limit; line breaks
  // inside are kept.
  const aviso = x.trim()
  if (aviso.length > MAX_AVISO_DATOS)
    throw new ErrorValidacion(`El aviso de privacidad admite como máximo ${MAX_AVISO_DATOS} caracteres.`)
  return aviso || undefined
}

/** Los datos de quien entra, por id de campo; lo que dejó vacío no está. */
export function validarDatosEntrada(campos: CampoEntrada[] | undefined, datos: unknown): DatosEntrada {
  const dados = comoRegistro(datos)
  const leidos: [id: string, valor: string][] = []
  // The walk goes over the fields of the form and not over the data, so keys that match no field
  // never reach the result. It stops at the first field that fails.
  for (const campo of campos ?? []) {
    // The error carries the field's id, so that the caller can tell which field failed, and the
    // reason on its own, without the label that goes in the message.
    const fallar = (motivo: string) => {
      const datos = { motivo: conMayuscula(motivo) }
      throw new ErrorValidacion(`«${campo.etiqueta}»: ${motivo}`, { campo: campo.id, datos })
    }
    // Ids are free text and may match an inherited property such as 'constructor', so the lookup
    // goes through campoPropio.
    const dado = campoPropio(dados, campo.id)
    // A finite number is turned into text first, so 42 and '42' go through the same checks and are
    // stored alike.
    const valor = textoLimpio(esFinito(dado) ? String(dado) : dado)
    if (valor) leidos.push([campo.id, leerValor(campo, valor, fallar)])
    else if (campo.obligatorio) fallar('este campo es obligatorio.')
  }
  return Object.fromEntries(leidos)
}

/**
 * `valor` arrives cleaned and not empty. `fallar` always throws, so the return after each check is
 * reached only by a good value, and its `never` type lets it stand after `??` where a string is
 * expected.
 */
function leerValor(campo: CampoEntrada, valor: string, fallar: (motivo: string) => never): string {
  switch (campo.tipo) {
    case 'texto':
      if (valor.length > MAX_TEXTO_ENTRADA) fallar(`escribe como mucho ${MAX_TEXTO_ENTRADA} caracteres.`)
      if (contieneMalsonante(valor)) fallar('ese texto no vale aquí.')
      return valor
    case 'numero':
      // Digits are needed on both sides of the separator: '-3,5' passes and becomes '-3.5', while
      // '3.' fails. The result is still text, so its digits are kept as written.
      if (valor.length > 20 || !/^-?\d+([.,]\d+)?$/.test(valor)) fallar('escribe un número.')
      return valor.replace(',', '.')
    case 'email':
      if (valor.length > 254 || !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(valor))
        fallar('escribe un correo válido (nombre@ejemplo.com).')
      return valor
    case 'fecha':
      if (!esFechaDeEntrada(valor)) fallar('escribe una fecha válida (AAAA-MM-DD).')
      return valor
    case 'pais':
      if (!/^[A-Z]{2}$/.test(valor)) fallar('elige un país de la lista.')
      return valor
    case 'genero':
      return unoDe(OPCIONES_GENERO, valor) ?? fallar('elige una de las opciones.')
    case 'lista': {
      const { opciones = [], traducciones = {} } = campo
      // Quien la vio traducida también contesta la opción de siempre: la que ocupa el mismo sitio.
      const listas = [opciones, ...Object.values(traducciones).map(t => t.opciones ?? [])]
      // With options Rojo and Azul and the translation Red and Blue, 'Blue' gives the positions
      // [-1, 1], so the first valid one is 1 and 'Azul' is stored. The original options go first
      // and win if a translation repeats one of their texts in another place. If nothing matches,
      // -1 finds no option and the next line fails.
      const sitio = listas.map(l => l.indexOf(valor)).find(i => i >= 0) ?? -1
      return opciones[sitio] ?? fallar('elige una de las opciones.')
    }
  }
}
