import type { EstadoDe, EstadoModo } from '#shared/juego'
import type { ParticipantePublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'

export interface PropsModo<M extends EstadoModo['modo']> {
  juego: EstadoDe<M>
  vista: VistaPresentador
}

/** Las personas de esos ids, en su orden; quien ya no está, no sale. */
export function personas({ participantes }: VistaPresentador, ids: string[]): ParticipantePublico[] {
  const porId = new Map(participantes.map(p => [p.id, p]))
  return ids.flatMap(id => porId.get(id) ?? [])
}

export const persona = (vista: VistaPresentador, id: string | null) => personas(vista, id ? [id] : [])[0]

/** Los `n` ids con más, de más a menos. */
export const mayores = (medidas: Record<string, number>, n: number) =>
  Object.keys(medidas)
    .sort((a, b) => (medidas[b] ?? 0) - (medidas[a] ?? 0))
    .slice(0, n)
