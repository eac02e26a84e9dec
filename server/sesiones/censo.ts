/**
 * Las personas de la sala como las nombran las vistas. Se repasa en cada aviso: lo que no ha cambiado sigue
 * siendo el mismo objeto, y así no hay que compararlo ni mandarlo.
 */
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { Persona, VistaPresentador } from '#shared/vistas'
import { marcador, marcadorEquipos } from './clasificacion'
import type { ParticipanteVivo, Sesion } from './sesion'

type Fila = VistaPresentador['participantes'][number]

export class Censo {
  filas: Fila[] = []
  personas: Record<string, Persona> = {}
  marcador: EntradaMarcador[] = []
  marcadorEquipos: FilaMarcadorEquipos[] = []
  /** El puesto de cada cual; vacío si no se juega por puntos. */
  puestos: ReadonlyMap<string, number> = new Map()
  private readonly s: Sesion
  private fase: Sesion['fase'] | undefined
  private anteriores: Sesion['posicionesAnteriores'] | undefined

  constructor(s: Sesion) {
    this.s = s
  }

  repasar() {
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
      nuevas.push({ ...s.publicoParticipante(p), ...(Object.keys(p.datos).length && { datos: p.datos }) })
      cambiadas = true
      otras ||= previa?.id !== p.id
      otrosPuntos ||= previa?.puntos !== p.puntos
    }
    if (otras || cambiadas) this.filas = nuevas
    if (otras) this.nombrar()
    if (otras || otrosPuntos || this.fase !== s.fase || this.anteriores !== s.posicionesAnteriores)
      this.clasificar()
  }

  private nombrar() {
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
    if (s.hayPuntos) this.puestos = new Map(this.marcador.map(f => [f.participanteId, f.posicion]))
  }
}

/** El apodo, el avatar y el equipo de una persona no cambian. */
const alDia = (fila: Fila, p: ParticipanteVivo): boolean =>
  fila.id === p.id &&
  fila.puntos === p.puntos &&
  fila.racha === p.racha &&
  fila.conectado === p.sockets.size > 0 &&
  fila.insignias.length === p.insignias.length
