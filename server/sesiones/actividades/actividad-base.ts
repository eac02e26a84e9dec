/** Lo que comparten las actividades: cada persona tiene una sola respuesta, que reúne todo lo suyo. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import type { RespuestaViva } from '../../modos/modulo'
import { guardarRespuesta } from '../escritura'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'

type Aportado = Pick<RespuestaViva, 'respuesta' | 'moderacion'>
interface Asiento {
  tiempoMs?: number
  /** Los puntos que lleva ganados con esta respuesta. */
  valor?: number
  /** Su nuevo total. */
  puntos?: number
}

export abstract class ActividadBase<D extends Diapositiva> {
  protected readonly s: Sesion
  protected readonly d: D
  private readonly leidos = new Map<string, Resultados>()

  constructor(s: Sesion, d: D) {
    this.s = s
    this.d = d
  }

  protected get respuestas(): Map<string, RespuestaViva> {
    return this.s.respuestasDe(this.d.id)
  }
  /** Admite aportaciones de esa persona o, sin ella, de la sala. */
  protected abierta(p?: ParticipanteVivo): boolean {
    const { s, d } = this
    if (s.fase !== 'pregunta') return false
    return s.modo === 'en_vivo'
      ? s.diapositiva === d
      : p?.ritmo?.fase === 'pregunta' && s.diapositivas[p.ritmo.indice] === d
  }
  protected get enResultados(): boolean {
    return this.s.fase === 'resultados' && this.s.diapositiva === this.d
  }

  /** Con la misma clave, el mismo objeto hasta `olvidar`. */
  protected leer(clave: string, hacer: () => Resultados): Resultados {
    const leido = this.leidos.get(clave) ?? hacer()
    this.leidos.set(clave, leido)
    return leido
  }
  /** Algo de lo que se enseña ha cambiado. */
  protected olvidar() {
    this.leidos.clear()
  }

  protected guardar(participanteId: string, viva: RespuestaViva, valor = 0) {
    const indice = this.s.diapositivas.indexOf(this.d)
    guardarRespuesta(this.s, participanteId, indice, viva, { puntosGanados: valor })
  }

  /** Primero se guarda: si falla, en la sala no ha pasado nada. La hora es la de la primera aportación. */
  protected asentar(
    p: ParticipanteVivo,
    aportado: Aportado,
    { tiempoMs = 0, valor, puntos = p.puntos }: Asiento = {},
  ) {
    const viva = { ...aportado, tiempoMs: this.respuestas.get(p.id)?.tiempoMs ?? tiempoMs }
    this.s.db?.tx(() => {
      this.guardar(p.id, viva, valor)
      if (puntos !== p.puntos) this.s.db?.puntuarParticipante({ ...p, puntos })
    })
    this.respuestas.set(p.id, viva)
    p.puntos = puntos
  }

  /** Solo en la sala: guardarlo es cosa de quien llama. */
  protected rehacer(participanteId: string, aportado: Aportado) {
    const viva = this.respuestas.get(participanteId)
    if (viva) this.respuestas.set(participanteId, { ...viva, ...aportado })
  }
}
