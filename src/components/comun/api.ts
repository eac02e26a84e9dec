import type { CuerpoError } from '#shared/api'

/** Una petición a /api. Lo que llegue con estado de error lo cuenta quien llama. */
export function pedir(ruta: string, opciones: RequestInit = {}) {
  const headers = new Headers(opciones.headers)
  if (!headers.has('Content-Type')) headers.set('Content-Type', 'application/json')
  return fetch(`/api${ruta}`, { ...opciones, headers, cache: 'no-store' })
}

/** El cuerpo de un fallo; el que no es JSON cuenta como vacío. */
export const leerFallo = (r: Response): Promise<Partial<CuerpoError>> =>
  r.json().then(
    cuerpo => cuerpo ?? {},
    () => ({}),
  )

export const mensajeFallo = (r: Response, { mensaje }: Partial<CuerpoError>) => mensaje || `Error ${r.status}`

/** Para páginas sin cuenta: la respuesta o un error con el mensaje del servidor y, por causa, su estado HTTP. */
export async function llamarApi<T>(ruta: string, opciones?: RequestInit): Promise<T> {
  const r = await pedir(ruta, opciones)
  if (!r.ok) throw new Error(mensajeFallo(r, await leerFallo(r)), { cause: r.status })
  return r.json()
}
