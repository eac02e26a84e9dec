/**
 * Las personas de la sala como las nombran las vistas. Se repasa en cada aviso: lo que no ha cambiado sigue
 * siendo el mismo objeto, y así no hay que compararlo ni mandarlo.
 */
import { type Escalon, escalonesDe } from '#shared/podio'
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { Persona, VistaPresentador } from '#shared/vistas'
import { haAcabado, marcador, marcadorEquipos } from '../clasificacion'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'

type Fila = VistaPresentador['participantes'][number]

export class Censo {
  filas: Fila[] = []
  personas: Record<string, Persona> = {}
  marcador: EntradaMarcador[] = []
  marcadorEquipos: FilaMarcadorEquipos[] = []
  /** El puesto de cada cual; vacío si no se juega por puntos. */
  puestos: ReadonlyMap<string, number> = new Map()
  /** Desde el podio, quién está en él y en cuál está cada cual. */
  escalones: Escalon[] | null = null
  enEscalon: ReadonlyMap<string, number> = new Map()
  private readonly s: Sesion
  private sitios = new Map<string, number>()
  private fase: Sesion['fase'] | undefined
  private anteriores: Sesion['posicionesAnteriores'] | undefined

  constructor(s: Sesion) {
    this.s = s
  }

  /** Con `ids`, solo ha podido cambiar lo de esas personas. */
  repasar(ids?: Iterable<string>) {
    if (ids) this.repasarSolo(ids)
    else this.repasarTodas()
  }

  private repasarSolo(ids: Iterable<string>) {
    const filas = [...this.filas]
    let otrosPuntos = false
    for (const id of ids) {
      const p = this.s.participantes.get(id)
      const sitio = this.sitios.get(id)
      const previa = sitio === undefined ? undefined : filas[sitio]
      if (!p || !previa || alDia(previa, p)) continue
      filas[sitio as number] = this.fila(p)
      this.filas = filas
      otrosPuntos ||= previa.puntos !== p.puntos
    }
    if (otrosPuntos) this.clasificar()
  }

  private repasarTodas() {
    const { s, filas } = this
    const nuevas: Fila[] = []
    let otras = filas.length !== s.participantes.size
    let cambiadas = false
    let otrosPuntos = false
    for (const p of s.participantes.values()) {
      const previa = filas[nuevas.length]
      if (previa && alDia(previa, p)) {
        nuevas.push(previa)
        continue
      }
      nuevas.push(this.fila(p))
      cambiadas = true
      otras ||= previa?.id !== p.id
      otrosPuntos ||= previa?.puntos !== p.puntos
    }
    if (otras || cambiadas) this.filas = nuevas
    if (otras) this.nombrar()
    if (otras || otrosPuntos || this.fase !== s.fase || this.anteriores !== s.posicionesAnteriores)
      this.clasificar()
  }

  private fila(p: ParticipanteVivo): Fila {
    return { ...this.s.publicoParticipante(p), ...(Object.keys(p.datos).length && { datos: p.datos }) }
  }

  private nombrar() {
    this.sitios = new Map(this.filas.map((f, i) => [f.id, i]))
    const antes = this.personas
    this.personas = {}
    for (const { id, apodo, avatar, equipoId } of this.s.participantes.values())
      this.personas[id] = antes[id] ?? { apodo, avatar, equipoId }
  }

  private clasificar() {
    const { s } = this
    this.fase = s.fase
    this.anteriores = s.posicionesAnteriores
    this.marcador = marcador(s)
    this.marcadorEquipos = marcadorEquipos(s)
    if (!s.hayPuntos) return
    this.puestos = new Map(this.marcador.map(f => [f.participanteId, f.posicion]))
    this.escalones = haAcabado(s) ? escalonesDe(s.modulo.estadoPublico(), this.marcador) : null
    this.enEscalon = new Map(
      this.escalones?.flatMap(({ puesto, quienes }) => quienes.map(f => [f.participanteId, puesto])),
    )
  }
}

/** El apodo, el avatar y el equipo de una persona no cambian. */
const alDia = (fila: Fila, p: ParticipanteVivo): boolean =>
  fila.id === p.id &&
  fila.puntos === p.puntos &&
  fila.racha === p.racha &&
  fila.conectado === p.sockets.size > 0 &&
  fila.insignias.length === p.insignias.length
