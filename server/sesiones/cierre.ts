/** El final de una sala: el podio, lo que queda guardado y el cierre, que no puede quedarse a medias. */
import { secretoMs } from '#shared/compas'
import { admiteRespuestas, type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { EstadoModo } from '#shared/juego'
import { escalonesDe } from '#shared/podio'
import type { BaseDatos } from '../db/base-datos'
import type { ResultadoFinal } from '../db/sesiones'
import { pesoJson } from '../json'
import type { RespuestaViva } from '../modos/modulo'
import { tienePleno } from '../reglas/insignias'
import { alLlegar } from '../reglas/moderacion'
import { esCorrecta } from '../reglas/puntuacion'
import { porcentaje } from '../reglas/resultados/cifras'
import { agregar } from './agregar'
import { guardarPuestos, marcador } from './clasificacion'
import { escribir, saldar } from './escritura'
import { pasarA } from './fase'
import { darInsignias, guardarPersonas } from './puntuar'
import { puntuarRitmo } from './ritmo'
import type { Sesion } from './sesion'
import { pararRelojes, temporizar } from './temporizador'

/** Acaba la partida: podio si se jugaba por puntos; si no, la sala se cierra. */
export function finalizar(s: Sesion) {
  pararRelojes(s)
  // A tu ritmo, lo que cada cual tiene elegido y no ha llegado a enviar.
  const sinEnviar = [...s.elegidas.keys()].flatMap(id => puntuarRitmo(s, s.participantes.get(id)) ?? [])
  s.modulo.alTerminar()
  darInsigniasFinales(s)
  if (s.hayPuntos) subirAlPodio(s)
  escribir(s, 'personas', db => {
    for (const guardar of sinEnviar) guardar(db)
    guardarPersonas(s)
    // Muchas salas acaban aquí: se ve quién gana y se apaga el ordenador.
    guardarPuestos(s, db)
  })
  if (!s.hayPuntos) cerrar(s)
}

/** Sin pararse en el podio, que allí nadie cerraría. */
export function acabar(s: Sesion) {
  finalizar(s)
  if (!s.cerrada) cerrar(s)
}

/** Hasta que la pantalla grande dice quién gana, los móviles no lo saben. */
function subirAlPodio(s: Sesion) {
  const juego = s.modulo.estadoPublico()
  const ms = secretoMs(s, juego, s.ambiente, escalonesDe(juego, marcador(s)).length > 0)
  s.podioEnSecreto = ms > 0
  const decirlo = () => {
    s.podioEnSecreto = false
  }
  pasarA(s, 'podio', ms > 0 ? { pararReloj: temporizar(s, ms, decirlo) } : {})
}

function darInsigniasFinales(s: Sesion) {
  const puntuadas = [...s.personales.values()]
  for (const { id } of s.participantes.values())
    if (tienePleno(puntuadas.map(res => res.get(id)?.correcta === true))) darInsignias(s, [[id, 'pleno']])
  darInsignias(s, s.modulo.insignias?.() ?? [])
}

export function cerrar(s: Sesion) {
  s.modulo.destruir?.()
  pararRelojes(s)
  // La despedida ya dice quién ha ganado.
  s.podioEnSecreto = false
  // Primero la fase: de ella dependen el orden del podio y la etapa de las pizarras.
  pasarA(s, 'cerrada')
  contarSinPuntuar(s)
  escribir(s, CIERRE, db => guardarCierre(s, db))
  // Lo que se debe se escribirá con lo que haya en la sala.
  if (!s.debidas.size) soltarLoQuePesa(s)
  s.opciones.alCerrar(s)
}

/** Acertar una pregunta que se quedó abierta no da puntos, pero es un acierto. */
function contarSinPuntuar(s: Sesion) {
  for (const d of s.diapositivas) {
    if (!tienePuntos(d) || s.personales.has(d.id)) continue
    for (const [id, { respuesta }] of s.respuestasDe(d.id)) {
      const p = s.participantes.get(id)
      if (p && esCorrecta(d, respuesta)) p.aciertos++
    }
  }
}

const CIERRE = 'el cierre'
/** La sala está cerrada, pero quien lo pidió tiene que saber que sus resultados aún no están a salvo. */
export function exigirCierreGuardado(s: Sesion) {
  if (s.debidas.has(CIERRE)) throw new Error(`El cierre de la sala ${s.pin} aún no está guardado.`)
}

function guardarCierre(s: Sesion, db: BaseDatos) {
  db.terminarSesion(s.id, new Date().toISOString(), sinImagenes(s.modulo.estadoPublico()))
  guardarPersonas(s)
  db.guardarResultadosFinales(s.id, finalesQueCaben(s))
  guardarPuestos(s, db)
}

/** Los dibujos ya están guardados, con las respuestas. */
const sinImagenes = (juego: EstadoModo): EstadoModo =>
  juego.modo === 'dibuja_vota' ? { ...juego, dibujos: juego.dibujos.map(d => ({ ...d, imagen: '' })) } : juego

function* resultadosFinales(s: Sesion): Generator<ResultadoFinal> {
  for (const [indice, d] of s.diapositivas.entries()) {
    // Los informes rehacen los dibujos con las respuestas guardadas.
    if (!admiteRespuestas(d) || d.tipo === 'dibujo') continue
    const respuestas = s.respuestas.get(d.id)?.size ?? 0
    const jugada = respuestas > 0 || s.jugadas.has(d.id)
    const fila = { diapositivaId: d.id, indice, respuestas }
    yield jugada
      ? { ...fila, acierto: acierto(s, d), resultados: agregar(s, d, true) }
      : { ...fila, acierto: null, resultados: { tipo: 'ninguno', noJugada: true } }
  }
}

/** Lo que miles de personas han escrito en varias diapositivas. */
const MAX_FINALES = { bytes: 5 * 2 ** 20, ms: 50 }

/**
 * Ninguno, si lo que cuenta la sala no es lo que dirán los informes, o si contarlo y guardarlo de golpe detendría a las
 * demás: los informes lo cuentan poco a poco.
 */
function finalesQueCaben(s: Sesion): ResultadoFinal[] {
  if (s.diapositivas.some(d => faltaAlgo(s, d))) return []
  const hasta = performance.now() + MAX_FINALES.ms
  const finales: ResultadoFinal[] = []
  let bytes = 0
  for (const final of resultadosFinales(s)) {
    bytes += pesoJson(final.resultados)
    if (bytes > MAX_FINALES.bytes || performance.now() > hasta) return []
    finales.push(final)
  }
  return finales
}

/** Respondió alguien a quien después se echó, o algo espera aún a que quien presenta lo apruebe. */
function faltaAlgo(s: Sesion, d: Diapositiva): boolean {
  const espera = ({ respuesta, moderacion = alLlegar(d, respuesta) }: RespuestaViva) =>
    moderacion?.includes('pendiente')
  for (const [id, viva] of s.respuestasDe(d.id))
    if (!s.participantes.has(id) || (s.modoSeguro && espera(viva))) return true
  return false
}

/** De cada 100 respuestas, las buenas. */
function acierto(s: Sesion, d: Diapositiva): number | null {
  if (!tienePuntos(d)) return null
  const respuestas = [...s.respuestasDe(d.id).values()]
  return porcentaje(respuestas.filter(r => esCorrecta(d, r.respuesta)).length, respuestas.length)
}

/** Las imágenes y lo escrito: ya guardado, nadie lo vuelve a mirar, y la sala sigue en memoria un cuarto de hora. */
function soltarLoQuePesa(s: Sesion) {
  s.actividades.clear()
  s.recuentos.clear()
  for (const respuestas of s.respuestas.values())
    for (const r of respuestas.values()) {
      const { tipo } = r.respuesta
      if (tipo === 'dibujo' || tipo === 'foto') r.respuesta = { tipo, imagen: '' }
      if (tipo === 'abierta' || tipo === 'escribe') r.respuesta = { tipo, texto: '' }
    }
}

/** Sale del registro: desde aquí ni avisa ni escribe. */
export function destruir(s: Sesion) {
  s.destruida = true
  saldar(s)
  s.db = null
  s.modulo.destruir?.()
  pararRelojes(s)
}
