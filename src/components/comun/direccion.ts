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
