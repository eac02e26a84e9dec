/** Los modos de juego que una sala puede jugar. */
import { type IdModo, type InfoModo, MODOS } from '#shared/modos'
import { clasico } from './clasico'
import type { FabricaModo } from './modulo'

export const MODULOS: Partial<Record<IdModo, FabricaModo>> = { clasico }

export const infoModo = (id: string): InfoModo | undefined => MODOS.find(m => m.id === id)

export const modoDisponible = (id: unknown): id is IdModo =>
  typeof id === 'string' && Object.hasOwn(MODULOS, id) && infoModo(id)?.disponible === true
