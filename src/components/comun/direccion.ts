import { llamarApi } from './api'

/** A la que llegan los móviles, sin barra final; si no se puede saber, la de esta página. */
export async function direccionMoviles(): Promise<string> {
  const { base } = await llamarApi<{ base: string }>('/red').catch(() => ({ base: location.origin }))
  return base.replace(/\/$/, '')
}
