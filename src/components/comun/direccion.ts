import { llamarApi } from './api'

/** A la que llegan los móviles, sin barra final; si no se puede saber, la de esta página. */
export async function direccionMoviles(): Promise<string> {
  const { base } = await llamarApi<{ base: string }>('/red').catch(() => ({ base: location.origin }))
  return base.replace(/\/$/, '')
}

const SOLO_AQUI = /^(localhost|127\.\d+\.\d+\.\d+|\[::1\])$/

/** Con qué empieza un enlace para otra persona: «localhost» no lo abre nadie más que quien está en este ordenador. */
export const origenParaOtros = async (): Promise<string> =>
  SOLO_AQUI.test(location.hostname) ? direccionMoviles() : location.origin

/** Números, y nombres que solo se entienden en casa: con una dirección en internet habría un dominio. */
const DE_ESTA_RED = /^[\d.]+$|^\[|^[^.]+$|\.local$/

/** Lo que se lee junto a un enlace para otras personas, si fuera de esta red no lleva a ninguna parte. */
export const avisoRed = (enlace: string): string | null =>
  URL.canParse(enlace) && DE_ESTA_RED.test(new URL(enlace).hostname)
    ? 'Tienen que estar en tu misma red.'
    : null
