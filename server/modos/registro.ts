/** Los modos de juego que una sala puede jugar. */
import type { TipoDiapositiva } from '#shared/diapositivas'
import { type IdModo, infoModo } from '#shared/modos'
import { apuesta } from './apuesta'
import { carrera } from './carrera'
import { clasico } from './clasico'
import { conquista } from './conquista'
import { dibujaVota } from './dibuja-vota'
import { duelos } from './duelos'
import { masCercano } from './mas-cercano'
import type { FabricaModo } from './modulo'
import { pulsador } from './pulsador'
import { supervivencia } from './supervivencia'
import { tiraAfloja } from './tira-afloja'
import { torre } from './torre'

export const MODULOS: Record<IdModo, FabricaModo> = {
  clasico,
  carrera,
  supervivencia,
  tira_afloja: tiraAfloja,
  duelos,
  conquista,
  pulsador,
  mas_cercano: masCercano,
  apuesta,
  torre,
  dibuja_vota: dibujaVota,
}

export function juegaTipo(modo: IdModo, tipo: TipoDiapositiva): boolean {
  const tipos = infoModo(modo)?.tipos ?? 'todos'
  return tipos === 'todos' || tipos.includes(tipo)
}

export const modoDisponible = (id: unknown): id is IdModo =>
  typeof id === 'string' && Object.hasOwn(MODULOS, id) && infoModo(id)?.disponible === true
