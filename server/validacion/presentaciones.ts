/** Toda presentación pasa por aquí antes de guardarse, venga del editor o de un archivo. */
import { nanoid } from 'nanoid'
import { type Diapositiva, IDIOMAS, type Idioma } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'
import {
  AJUSTES_POR_DEFECTO,
  type AjustesPresentacion,
  CELEBRACIONES,
  MAX_DIAPOSITIVAS,
  type Presentacion,
  SIN_TITULO,
} from '#shared/presentaciones'
import { comoRegistro, cortar, esRegistro, type Registro } from '#shared/textos'
import { ErrorValidacion } from '../errores'
import { booleano, enteroEntre, sinAusentes, textoHasta, unoDe } from './campos'
import { copiarDiapositiva, ponerCodigos } from './codigos'
import { normalizarDiapositiva } from './diapositivas'
import { normalizarAvisoDatos, normalizarCamposEntrada } from './entrada'
import { normalizarMarca } from './marca'

/** `previa` es la versión guardada, si la hay: lo que falta en `x` sigue como estaba. */
export function normalizarPresentacion(x: unknown, previa?: Presentacion): Presentacion {
  if (!esRegistro(x)) throw new ErrorValidacion('El cuerpo debe ser un objeto con la presentación.')
  const ahora = new Date().toISOString()
  const guardadas = previa?.diapositivas ?? []
  // An unknown type is not an error: it falls back to the stored one, and then to «reto».
  const tipo = unoDe(['charla', 'reto'] as const, x.tipo) ?? previa?.tipo ?? 'reto'
  // Missing slides are replaced by the stored objects themselves, which leerDiapositivas
  // recognises and copies. null is not «missing» and throws there.
  const diapositivas = leerDiapositivas(x.diapositivas === undefined ? guardadas : x.diapositivas, guardadas)
  ponerCodigos(diapositivas, guardadas)
  // Without ajustes this reads an empty record, so each setting keeps its stored or default value.
  const ajustes = leerAjustes(comoRegistro(x.ajustes), previa?.ajustes)
  // The id, creation date and flags come from the stored version, not from the body. If two saves
  // fall in the same millisecond, the update time moves one ahead (.123 becomes .124), so it
  // differs from the previous one. False flags turn into undefined and are dropped.
  return sinAusentes({
    id: previa?.id ?? nanoid(12),
    titulo: textoHasta(x.titulo, MAX_LETRAS.presentacion, previa?.titulo).trim() || SIN_TITULO,
    tipo,
    emoji: textoHasta(x.emoji, 16, previa?.emoji ?? (tipo === 'reto' ? '🏆' : '💬')) || '🎈',
    diapositivas,
    ajustes,
    creadaEn: previa?.creadaEn ?? ahora,
    actualizadaEn: ahora === previa?.actualizadaEn ? new Date(Date.parse(ahora) + 1).toISOString() : ahora,
    plantilla: previa?.plantilla || undefined,
    plantillaPropia: previa?.plantillaPropia || undefined,
    demo: previa?.demo || undefined,
  })
}

/** Las guardadas ya pasaron por aquí: mirar otra vez sus megas detendría a las salas. */
function leerDiapositivas(x: unknown, guardadas: readonly Diapositiva[]): Diapositiva[] {
  if (!Array.isArray(x)) throw new ErrorValidacion('«diapositivas» debe ser una lista.')
  if (x.length > MAX_DIAPOSITIVAS)
    throw new ErrorValidacion(`Una presentación admite como máximo ${MAX_DIAPOSITIVAS} diapositivas.`)
  // Compares by identity, not by content: only the very object held in the stored version skips
  // the check. completar puts those objects in place of bare ids, while a slide parsed from JSON
  // is checked in full even if it is equal.
  const sinMirar = new Set<unknown>(guardadas)
  // Known slides are copied because the loops below may change the id or delete the link, and the
  // stored version must not change with them.
  const diapositivas = x.map((d, i) => (sinMirar.has(d) ? copiarDiapositiva(d) : normalizarDiapositiva(d, i)))
  const ids = new Set<string>()
  for (const d of diapositivas) {
    // The first slide with an id keeps it and later ones get a new one, so links to that id lead
    // to the first.
    if (ids.has(d.id)) d.id = nanoid(10)
    ids.add(d.id)
  }
  // A second pass, once the ids are final: a link may point to a slide further down, which the
  // first loop would not have seen yet.
  for (const d of diapositivas)
    if (d.vinculadaA && (d.vinculadaA === d.id || !ids.has(d.vinculadaA))) delete d.vinculadaA
  return diapositivas
}

function leerAjustes(x: Registro, previos?: AjustesPresentacion): AjustesPresentacion {
  // Stored settings go over the defaults, so a setting the stored version lacks still has a value
  // when there is a default.
  const base = { ...AJUSTES_POR_DEFECTO, ...previos }
  // Only undefined means «as it was». null reaches the normalizer, which may answer undefined, and
  // sinAusentes then removes the setting: that is how marca: null erases a brand.
  const leer = <K extends keyof AjustesPresentacion>(
    campo: K,
    normalizar: (x: unknown) => AjustesPresentacion[K],
  ) => (x[campo] === undefined ? base[campo] : normalizar(x[campo]))
  // En este orden: el primer fallo es el que se cuenta.
  const idiomas =
    x.idiomas === undefined && !base.idiomas?.length ? undefined : normalizarIdiomas(x.idiomas, base.idiomas)
  const marca = leer('marca', normalizarMarca)
  const camposEntrada = leer('camposEntrada', normalizarCamposEntrada)
  const avisoDatos = leer('avisoDatos', normalizarAvisoDatos)
  const celebracion = leer('celebracion', leerCelebracion)
  // Read as its own record, so sending just numero keeps the stored activo. The result is a new
  // object, not the one in the defaults.
  const equipos = comoRegistro(x.equipos)
  return sinAusentes({
    marcadorEntrePreguntas: booleano(x.marcadorEntrePreguntas, base.marcadorEntrePreguntas),
    sonido: booleano(x.sonido, base.sonido),
    equipos: {
      activo: booleano(equipos.activo, base.equipos.activo),
      numero: enteroEntre(equipos.numero, 2, 6, base.equipos.numero),
    },
    reacciones: booleano(x.reacciones, base.reacciones),
    preguntasAbiertas: booleano(x.preguntasAbiertas, base.preguntasAbiertas),
    puntuacion: unoDe(['acierto', 'rapidez'] as const, x.puntuacion) ?? base.puntuacion,
    confianza: booleano(x.confianza, base.confianza),
    modoSeguro: booleano(x.modoSeguro, base.modoSeguro),
    ambiente: unoDe(['fiesta', 'pro'] as const, x.ambiente) ?? base.ambiente,
    celebracion,
    idiomas,
    marca,
    camposEntrada,
    avisoDatos,
  })
}

function leerCelebracion(x: unknown): AjustesPresentacion['celebracion'] {
  const celebracion = unoDe(CELEBRACIONES, x)
  // null passes without an error and gives undefined, which removes the celebration; another
  // unknown value is refused.
  if (!celebracion && x !== null)
    throw new ErrorValidacion(`Celebración no disponible. Usa ${CELEBRACIONES.join(', ')}.`)
  return celebracion
}

export function normalizarIdiomas(x: unknown, porDefecto: readonly Idioma[] = ['es']): Idioma[] {
  // A copy, so the caller can change its list without touching the defaults or the stored one.
  if (x === undefined) return [...porDefecto]
  if (!Array.isArray(x)) throw new ErrorValidacion('«idiomas» debe ser una lista.')
  const idiomas = x.map(dado => {
    const idioma = unoDe(IDIOMAS, dado)
    if (idioma) return idioma
    // String() runs the object's own toString, which may be missing or not a function, and would
    // then throw a TypeError instead of the validation error.
    const nombre = typeof dado === 'object' && dado ? '[object Object]' : String(dado)
    throw new ErrorValidacion(`Idioma no disponible: ${cortar(nombre, 20)}. Usa ${IDIOMAS.join(', ')}.`)
  })
  if (!idiomas.length) throw new ErrorValidacion('Elige al menos un idioma.')
  // A Set keeps the first appearance: es, en, es becomes es, en.
  return [...new Set(idiomas)]
}
