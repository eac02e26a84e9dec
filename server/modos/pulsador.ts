import { ahora } from '#shared/ahora'
import type { EstadoDe } from '#shared/juego'
import { FACTOR_TIEMPO_EXTRA } from '#shared/puntuacion'
import { ErrorVupa } from '../errores'
import { type FabricaModo, modoBase } from './modulo'

const SEGUNDOS_TURNO = 10
const YA_FALLADA = 'Ya has fallado esta: ¡ahora les toca a los demás!'

/** Responde quien antes pulsa; si falla o se le pasa el turno, les toca a los demás. */
export const pulsador: FabricaModo = contexto => {
  let activa = false
  let etapa: EstadoDe<'pulsador'>['etapa'] = 'resuelto'
  let turno: string | null = null
  let turnoTerminaEn: number | null = null
  let acertante: string | null = null
  let bloqueados = new Set<string>()
  /** Cómo acabó cada pregunta, por si se vuelve a ella. */
  const finales = new Map<string, { acertante: string | null; bloqueados: Set<string> }>()
  let pararReloj = () => {}

  function acabarTurno(siguiente: typeof etapa) {
    pararReloj()
    turno = null
    turnoTerminaEn = null
    etapa = siguiente
  }

  function impedimento(id: string): string | null {
    const fin = contexto.finPropio(id)
    if (!activa || contexto.fase() !== 'pregunta' || (fin !== null && fin <= ahora()))
      return 'Ahora no se puede pulsar.'
    if (bloqueados.has(id)) return YA_FALLADA
    if (turno === id) return '¡Ya tienes el turno! Responde.'
    if (turno !== null) return `Ya ha pulsado ${contexto.persona(turno)?.apodo ?? 'alguien'}.`
    return etapa === 'armado' ? null : 'Esta pregunta ya está resuelta.'
  }

  function pulsar(id: string) {
    const mensaje = impedimento(id)
    if (mensaje) throw new ErrorVupa('no_disponible', mensaje)
    const desde = ahora()
    const segundos = SEGUNDOS_TURNO * (contexto.persona(id)?.tiempoExtra ? FACTOR_TIEMPO_EXTRA : 1)
    const fin = Math.min(desde + segundos * 1000, contexto.finPropio(id) ?? Number.POSITIVE_INFINITY)
    turno = id
    turnoTerminaEn = fin
    etapa = 'turno'
    pararReloj = contexto.temporizar(fin - desde, () => {
      if (turno !== id || turnoTerminaEn !== fin) return
      bloqueados.add(id)
      acabarTurno('armado')
      contexto.actualizar()
    })
    return { turnoTerminaEn }
  }

  return {
    ...modoBase('pulsador'),
    alAbrirDiapositiva(_, d) {
      activa = contexto.cuenta(d)
      acabarTurno(activa ? 'armado' : 'resuelto')
      acertante = null
      // Al volver a una pregunta a medias, quien ya falló no puede estorbar a los demás.
      bloqueados = new Set(activa ? contexto.respuestas(d.id).keys() : [])
    },
    alVolverDiapositiva(_, d) {
      acabarTurno('resuelto')
      const final = finales.get(d.id)
      acertante = final?.acertante ?? null
      bloqueados = final?.bloqueados ?? new Set()
    },
    acciones: { pulsar },
    rechazarRespuesta(id) {
      if (!activa || turno === id) return null
      if (bloqueados.has(id)) return YA_FALLADA
      return turno === null
        ? 'Primero pulsa el botón para pedir el turno.'
        : 'No es tu turno: otra persona ha pulsado antes.'
    },
    alResponder(id, _d, _respuesta, correcta) {
      if (!activa) return
      if (correcta) acertante = id
      else bloqueados.add(id)
      acabarTurno(correcta ? 'resuelto' : 'armado')
    },
    alExpulsar(id) {
      if (turno === id) acabarTurno('armado')
    },
    esperaA: id => !activa || (acertante === null && !bloqueados.has(id)),
    ajustarPuntos: (id, res, d) =>
      activa && id === acertante && res.correcta ? { ...res, puntosGanados: d.puntos + res.bonusRacha } : res,
    alCerrarPregunta(_, d) {
      acabarTurno('resuelto')
      finales.set(d.id, { acertante, bloqueados })
    },
    alTerminar: () => acabarTurno('resuelto'),
    destruir: () => pararReloj(),
    estadoPublico: () => ({
      modo: 'pulsador',
      etapa,
      turno,
      bloqueados: [...bloqueados],
      acertante,
      turnoTerminaEn,
    }),
  }
}
