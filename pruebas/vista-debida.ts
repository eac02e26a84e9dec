/** Lo que toda vista tiene que cumplir, en cualquier momento de cualquier partida. */
import { expect } from 'vitest'
import type { VistaParticipante, VistaPresentador } from '#shared/vistas'

/**
 * Separated by exactly one space: a double one would create an empty field name that no view has.
 */
const DE_MOVIL =
  'sesionId pin titulo modo plazo fase indice total diapositiva abiertaEn terminaEn ahora yo equipo miRespuesta miResultado resultados podio reaccionesActivas preguntasActivas preguntas juego comodines eliminado personas terminaEnExtra modoSeguro confianza ambiente idiomas'
const DE_PANTALLA =
  'sesionId pin urlUnirse modo plazo presentacion fase indice diapositiva abiertaEn terminaEn ahora participantes equipos respondidas resultados marcador marcadorEquipos preguntas bloqueada juego grupo comodinesActivos comparacion urlMando siguiente'
/**
 * Names that would give away the answer; `comprobarMovil` looks for them directly on the slide,
 * not inside nested objects.
 */
const SECRETOS = [
  'correctas',
  'correcta',
  'aceptadas',
  'zonaCorrecta',
  'correcto',
  'tolerancia',
  'notas',
  'trampas',
]
const ACTIVIDADES = ['pizarra', 'busqueda', 'foto']

/** Los campos justos: los que solo existen a veces no están vacíos, faltan. */
function comprobarCampos(vista: object, siempre: string, aVeces: Record<string, boolean>) {
  // A condition that is true makes its field compulsory, and one that is false makes it forbidden.
  const debidos = Object.keys(aVeces).filter(campo => aVeces[campo])
  // Sorted on both sides, so order does not matter, but a missing field fails and so does an extra
  // one. A key present with the value undefined counts as extra.
  expect(Object.keys(vista).sort()).toEqual([...siempre.split(' '), ...debidos].sort())
}

export function comprobarMovil(v: VistaParticipante) {
  const { diapositiva: d, fase } = v
  // Conditions that look at the field itself only limit when it may appear: `escalones` may be
  // absent on the podium, but showing up during a question fails. Others, such as `miDibujoId`,
  // demand it exactly when due.
  comprobarCampos(v, DE_MOVIL, {
    escalones: v.escalones !== undefined && (fase === 'podio' || fase === 'cerrada'),
    miEscalon: v.miEscalon !== undefined && (fase === 'podio' || fase === 'cerrada'),
    miDibujoId: d?.tipo === 'dibujo' && v.miRespuesta !== null,
    votosNotasRestantes: d?.tipo === 'pizarra',
    resultadosOcultos: v.resultadosOcultos === true,
    respuestasCerradas: v.respuestasCerradas === true,
    ensayo: v.ensayo === true,
    marca: Boolean(v.marca),
    camposEntrada: Boolean(v.camposEntrada?.length),
  })
  for (const secreto of SECRETOS) expect(d ?? {}).not.toHaveProperty(secreto)
  // Searching the serialised slide reaches nested values too, which the check by name does not.
  expect(JSON.stringify(d)).not.toMatch(/"codigo"|Detrás de/)
  const enResultados = fase === 'resultados' || fase === 'marcador'
  // Results show after the question unless hidden, while these three activities show theirs as
  // they are being answered.
  const seVen =
    (enResultados && !v.resultadosOcultos) || (fase === 'pregunta' && ACTIVIDADES.includes(d?.tipo ?? ''))
  expect(v.resultados !== null).toBe(d !== null && seVen)
  expect(v.miResultado !== null).toBe(d !== null && enResultados && d.puntos > 0)
  expect(v.podio !== null).toBe(fase === 'podio')
  expect(v.yo.puntos).toBeGreaterThanOrEqual(0)
}

export function comprobarPantalla(v: VistaPresentador) {
  const enVivo = v.modo === 'en_vivo'
  const { diapositiva: d } = v
  // A poll without points must carry the three control fields; a slide with points must not have
  // any of them.
  const controlable =
    d !== null &&
    !d.puntos &&
    ![...ACTIVIDADES, 'contenido', 'preguntas'].includes(d.tipo) &&
    !(v.juego.modo === 'dibuja_vota' && d.tipo === 'dibujo')
  comprobarCampos(v, DE_PANTALLA, {
    faltan: d !== null,
    cierraEn: v.cierraEn !== undefined && v.fase === 'pregunta',
    respuestasTotales: v.fase === 'cerrada',
    controlRespuestas: controlable,
    resultadosOcultos: controlable,
    respuestasCerradas: controlable,
    progreso: !enVivo,
    porAprobar: Boolean(v.porAprobar?.length),
    ensayo: v.ensayo === true,
  })
  // The presenter has results from the question onwards, earlier than most phones do.
  expect(v.resultados !== null).toBe(d !== null && v.fase !== 'preparacion')
  if (v.fase === 'pregunta') expect(v.comparacion).toBeNull()
}
