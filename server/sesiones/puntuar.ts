/** Una diapositiva cerrada se vuelve puntos, rachas, puestos e insignias. */
import type { Diapositiva } from '#shared/diapositivas'
import type { IdInsignia } from '#shared/modos'
import { FACTOR_TIEMPO_EXTRA, type ResultadoPersonal } from '#shared/puntuacion'
import type { RespuestaViva, ResultadoRonda } from '../modos/modulo'
import { juegaTipo } from '../modos/registro'
import { aplicarDoble } from '../reglas/comodines'
import { anadirInsignia, insigniasDeRonda } from '../reglas/insignias'
import { calcularMarcador } from '../reglas/marcador'
import { aplicarPuntos, type OpcionesPuntuacion, puntuar } from '../reglas/puntuacion'
import { guardarRespuesta } from './escritura'
import type { ParticipanteVivo } from './participante'
import type { Sesion } from './sesion'

function opcionesPuntuar(
  s: Sesion,
  p: ParticipanteVivo,
  d: Diapositiva,
  r: RespuestaViva | undefined,
): OpcionesPuntuacion {
  return {
    modo: s.presentacion.ajustes.puntuacion === 'acierto' ? 'acierto' : 'rapidez',
    confianza: s.usaConfianza && r ? (r.confianza ?? 2) : null,
    tiempoTotalSeg: d.tiempo && p.tiempoExtra ? d.tiempo * FACTOR_TIEMPO_EXTRA : d.tiempo,
  }
}

/** Le suma lo que ha sacado, tal como quede tras `ajustar`. */
export function puntuarPersona(
  s: Sesion,
  p: ParticipanteVivo,
  d: Diapositiva,
  ajustar = (res: ResultadoPersonal) => res,
): ResultadoPersonal {
  const r = s.respuestasDe(d.id).get(p.id)
  const opciones = opcionesPuntuar(s, p, d, r)
  const sacado = ajustar(puntuar(d, r?.respuesta ?? null, r?.tiempoMs ?? 0, p.racha, opciones))
  const { puntos, res } = aplicarPuntos(p.puntos, sacado)
  p.puntos = puntos
  p.racha = res.racha
  if (res.correcta) p.aciertos++
  return res
}

/** Solo en memoria: `guardarPuntuacion` la escribe cuando la pregunta ya está cerrada. */
export function puntuarDiapositiva(s: Sesion, d: Diapositiva) {
  const personas = [...s.participantes.values()]
  // Antes de la primera pregunta puntuada no hay puestos, aunque una caza haya dado puntos.
  const antes = s.personales.size ? calcularMarcador(personas) : []
  s.posicionesAnteriores = new Map(antes.map(e => [e.participanteId, e.posicion]))

  const respuestas = s.respuestasDe(d.id)
  const resultados = new Map<string, ResultadoPersonal>()
  const ronda = new Map<string, ResultadoRonda>()
  for (const p of personas) {
    const res = puntuarPersona(s, p, d, sacado => {
      const conComodin = p.usos.get(d.id)?.comodin === 'doble' ? aplicarDoble(sacado) : sacado
      return s.modulo.ajustarPuntos?.(p.id, conComodin, d) ?? conComodin
    })
    const r = respuestas.get(p.id)
    resultados.set(p.id, res)
    ronda.set(p.id, {
      correcta: res.correcta,
      puntosGanados: res.puntosGanados,
      respondio: r !== undefined,
      tiempoMs: r?.tiempoMs ?? null,
    })
  }
  s.personales.set(d.id, resultados)

  if (juegaTipo(s.opciones.juego, d.tipo))
    s.modulo.alRevelar({ indice: s.indice, diapositiva: d, resultados: ronda })

  const cambios = new Map(
    calcularMarcador(personas, s.posicionesAnteriores).map(e => [e.participanteId, e.cambio]),
  )
  const deRonda = insigniasDeRonda(
    new Map(
      personas.map(p => {
        const { correcta = false, tiempoMs = null } = ronda.get(p.id) ?? {}
        return [p.id, { correcta, tiempoMs, racha: p.racha, cambio: cambios.get(p.id) ?? 0 }]
      }),
    ),
  )
  darInsignias(s, deRonda)
  darInsignias(s, s.modulo.insignias?.() ?? [])
}

export function darInsignias(s: Sesion, pares: Iterable<[participanteId: string, insignia: IdInsignia]>) {
  for (const [id, insignia] of pares) {
    const p = s.participantes.get(id)
    if (p) anadirInsignia(p.insignias, insignia)
  }
}

/** Las respuestas con lo que han valido y, después, los totales de todos. Las de `nuevas` aún no estaban guardadas. */
export function guardarPuntuacion(s: Sesion, indice: number, nuevas: readonly string[] = []) {
  const id = s.diapositivas[indice]?.id ?? ''
  const resultados = s.personales.get(id)
  const respuestas = s.respuestasDe(id)
  for (const participanteId of nuevas) {
    const viva = respuestas.get(participanteId)
    if (viva) guardarRespuesta(s, participanteId, indice, viva)
  }
  for (const participanteId of respuestas.keys()) {
    const res = resultados?.get(participanteId)
    if (res)
      s.db?.puntuarRespuesta(s.id, participanteId, id, { correcta: res.correcta, puntos: res.puntosGanados })
  }
  guardarPersonas(s)
}

export function guardarPersonas(s: Sesion) {
  for (const p of s.participantes.values()) s.db?.puntuarParticipante(p)
}
