/** Los textos libres de la sala: se censuran siempre y, en modo seguro, esperan a quien presenta. */
import { nanoid } from 'nanoid'
import type { Diapositiva } from '#shared/diapositivas'
import { MAX_CARACTERES_PALABRA, type Respuesta } from '#shared/respuestas'
import type { Resultados, TextoPendiente } from '#shared/resultados'
import { cortar, textoLimpio } from '#shared/textos'
import { ErrorVupa } from '../errores'
import type { RespuestaViva } from '../modos/modulo'
import { alLlegar, type EstadoTexto } from '../reglas/moderacion'
import { esCorrecta } from '../reglas/puntuacion'
import { claveNube } from '../reglas/resultados/claves-palabra'
import { censurar } from '../seguro/malsonantes'
import { idDado } from '../validacion/campos'
import { recontar } from './agregar'
import { actividadCon } from './aportaciones'
import { juzgarPregunta } from './preguntas-publico'
import type { FusionesNube, Sesion } from './sesion'

/** Lo escrito que acierta queda como está: una respuesta buena puede estar en la lista de palabras feas. */
export function filtrarTextos(d: Diapositiva, r: Respuesta): Respuesta {
  if (r.tipo === 'nube') return { ...r, palabras: r.palabras.map(censurar) }
  if (r.tipo !== 'abierta' && r.tipo !== 'escribe') return r
  return esCorrecta(d, r) ? r : { ...r, texto: censurar(r.texto) }
}

export function marcarPendientes(s: Sesion, d: Diapositiva, participanteId: string, viva: RespuestaViva) {
  const moderacion = s.modoSeguro && alLlegar(d, viva.respuesta)
  if (!moderacion) return
  viva.moderacion = moderacion
  const enEspera = s.textos.get(d.id) ?? new Map()
  s.textos.set(d.id, enEspera)
  for (const posicion of moderacion.keys()) enEspera.set(nanoid(10), { participanteId, posicion })
}

/** En el orden en que llegaron. */
export function pendientesDe(s: Sesion, d: Diapositiva): TextoPendiente[] {
  return [...(s.textos.get(d.id) ?? [])].flatMap(([id, { participanteId, posicion }]) => {
    const r = s.respuestasDe(d.id).get(participanteId)?.respuesta
    if (r?.tipo === 'nube') return { id, texto: r.palabras[posicion] ?? '' }
    if (r?.tipo !== 'abierta' && r?.tipo !== 'escribe') return []
    const apodo = s.participantes.get(participanteId)?.apodo ?? '—'
    return { id, texto: r.texto, ...(!d.anonima && { apodo }) }
  })
}

/** Los resultados, con lo que espera a quien presenta. */
export function conPendientes(s: Sesion, d: Diapositiva, r: Resultados): Resultados {
  if (r.tipo !== 'textos' && r.tipo !== 'palabras') return r
  const pendientes = pendientesDe(s, d)
  return pendientes.length ? { ...r, pendientes } : r
}

/** Vale para lo escrito en una respuesta, una nota de pizarra o una pregunta. Solo `true` lo aprueba. */
export function moderarTexto(s: Sesion, textoId: unknown, aprobar: unknown, iguales?: unknown) {
  s.exigirAbierta()
  const si = aprobar === true
  const id = idDado(textoId)
  if (juzgarPregunta(s, id, si)) return
  const pizarra = actividadCon(s, 'nota', id)
  if (pizarra) return pizarra.moderar(id, si)

  const [diapositivaId, enEspera] = [...s.textos].find(([, textos]) => textos.has(id)) ?? []
  if (!enEspera || diapositivaId === undefined) throw new ErrorVupa('no_encontrada', 'Ese texto no existe.')
  const decididos = new Set<string>([id, ...(Array.isArray(iguales) ? iguales : [])])
  const juzgadas = new Map<string, EstadoTexto[]>()
  for (const cual of decididos) {
    const { participanteId = '', posicion = 0 } = enEspera.get(cual) ?? {}
    const antes =
      juzgadas.get(participanteId) ?? s.respuestasDe(diapositivaId).get(participanteId)?.moderacion
    if (antes) juzgadas.set(participanteId, antes.with(posicion, si ? 'aprobado' : 'descartado'))
  }
  s.db?.moderarRespuestas(s.id, diapositivaId, juzgadas)
  for (const [participanteId, moderacion] of juzgadas) {
    const viva = s.respuestasDe(diapositivaId).get(participanteId)
    if (viva) viva.moderacion = moderacion
  }
  for (const cual of decididos) enEspera.delete(cual)
  recontar(s, diapositivaId)
}

/** Desde ahora, en esa nube las dos palabras cuentan como la segunda. */
export function fusionarPalabras(s: Sesion, diapositivaId: unknown, de: unknown, en: unknown) {
  s.exigirAbierta()
  const d = s.diapositivas.find(x => x.id === diapositivaId)
  if (d?.tipo !== 'nube') throw new ErrorVupa('no_encontrada', 'Esa nube de palabras no existe.')
  const leer = (x: unknown) => cortar(textoLimpio(x), MAX_CARACTERES_PALABRA)
  const destinoEscrito = leer(en)
  const [origen, destino] = [claveNube(leer(de)), claveNube(destinoEscrito)]
  if (!origen || !destino)
    throw new ErrorVupa('respuesta_invalida', 'Indica las dos palabras que quieres juntar.')
  if (origen === destino) return

  const previa = s.fusiones.get(d.id)
  const nube: FusionesNube = { fusiones: new Map(previa?.fusiones), etiquetas: new Map(previa?.etiquetas) }
  deshacerVuelta(nube.fusiones, origen, destino)
  nube.fusiones.set(origen, destino)
  nube.etiquetas.set(destino, cortar(destinoEscrito.toLowerCase(), MAX_CARACTERES_PALABRA))
  s.db?.guardarJuntado(s.id, d.id, nube)
  s.fusiones.set(d.id, nube)
  recontar(s, d.id)
}

/** Si el destino ya acababa en el origen, esa fusión anterior deja de valer. */
function deshacerVuelta(fusiones: Map<string, string>, origen: string, destino: string) {
  let actual = destino
  for (let paso = 0; paso < 10; paso++) {
    const siguiente = fusiones.get(actual)
    if (siguiente === undefined) return
    if (siguiente === origen) {
      fusiones.delete(actual)
      return
    }
    actual = siguiente
  }
}
