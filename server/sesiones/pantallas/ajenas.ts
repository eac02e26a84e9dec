/**
 * Los clientes que no son nuestros reciben cada vista entera, con las fotos dentro, y pueden no recogerla. Lo que va de
 * camino a todos ellos tiene un techo. Por encima, a cada sala le queda sitio para una vista; las demás esperan a que
 * algo haya salido.
 */
import { ahora } from '#shared/ahora'
import type { ParticipanteVivo } from '../participante'
import type { Sesion } from '../sesion'
import type { Conexion } from './conexion'
import type { VistasSala } from './vistas-sala'

const MAX_BYTES = 64 * 2 ** 20

export class Ajenas {
  private total = 0
  private readonly deSala = new Map<Sesion, number>()
  /** Las pantallas que esperan sitio. */
  private readonly esperan = new Map<Sesion, Set<string>>()
  private readonly retomar: (s: Sesion, id: string) => void

  constructor(retomar: (s: Sesion, id: string) => void) {
    this.retomar = retomar
  }

  /** Si no hay sitio, esa pantalla se retoma en cuanto lo haya. */
  cabe(s: Sesion, id: string): boolean {
    if (this.hayTecho(s)) return true
    this.esperan.set(s, (this.esperan.get(s) ?? new Set()).add(id))
    return false
  }
  private hayTecho = (s: Sesion) => this.total < MAX_BYTES || !this.deSala.has(s)

  /** Manda lo que le falte de la sala y dice si ya lo tiene todo; si no, se retoma. */
  ver(sala: VistasSala, c: Conexion, hasta: number): boolean {
    const { s } = sala
    const { id } = c.socket
    const p = s.porSocket.get(id)
    return (
      (!s.socketsPresentador.has(id) || this.mandar(sala, c, null, hasta)) &&
      (!p || this.mandar(sala, c, p, hasta))
    )
  }

  /** La vista de esa persona o, sin ella, la de quien presenta. */
  private mandar(sala: VistasSala, c: Conexion, p: ParticipanteVivo | null, hasta: number): boolean {
    const { s } = sala
    const evento = p ? 'participante:vista' : 'presentador:vista'
    const avisos = c.enteras.get(s) ?? new Map<string, number>()
    if (avisos.get(evento) === sala.aviso) return true
    const vista = p ? sala.movilEntero(p) : sala.pantallaEntera()
    const mensaje = sala.escribir(evento, { ...vista, ahora: ahora() }, hasta)
    if (!mensaje) {
      this.retomar(s, c.socket.id)
      return false
    }
    // Sin WebSocket cada pantalla recibe su copia de las fotos, que cuesta cien veces más: de una en una.
    const copias = mensaje.length > 1 && !c.porTrozos
    if (copias && c.empezando) {
      c.debidas.add(s)
      return false
    }
    c.enteras.set(s, avisos.set(evento, p ? sala.avisoDado : sala.aviso))
    c.escribir(mensaje)
    const bytes = copias ? MAX_BYTES : mensaje.reduce((suma, trozo) => suma + trozo.length, 0)
    c.cargas.push([s, bytes])
    this.contar(s, bytes)
    return true
  }

  /** Lo de esa conexión ha salido, o ya no saldrá. */
  soltar(c: Conexion) {
    if (!c.cargas.length) return
    for (const [s, bytes] of c.cargas.splice(0)) this.contar(s, -bytes)
    for (const [s, ids] of this.esperan) {
      if (!this.hayTecho(s)) continue
      this.esperan.delete(s)
      for (const id of ids) this.retomar(s, id)
    }
  }

  private contar(s: Sesion, bytes: number) {
    this.total += bytes
    const suyos = (this.deSala.get(s) ?? 0) + bytes
    if (suyos) this.deSala.set(s, suyos)
    else this.deSala.delete(s)
  }
}
