import type { CuerpoError } from '#shared/api'
import type { UsuarioPublico } from '#shared/cuentas'
import { EN_INTERNET } from './internet'

export const SIN_RED = EN_INTERNET
  ? 'No hay conexión con Velmot. Comprueba tu conexión a internet y vuelve a intentarlo.'
  : 'No hay conexión con Velmot. Comprueba que el ordenador de Velmot sigue encendido y vuelve a intentarlo.'

/** Por qué no se ve lo que una página iba a enseñar, y qué hacer. */
export const noCargado = (que: string, motivo: string, remedio = 'Recarga la página.') =>
  motivo === SIN_RED
    ? `No hay conexión con Velmot: ${EN_INTERNET ? 'comprueba tu conexión a internet' : 'mira si sigue encendido'} y recarga la página.`
    : `No pudimos cargar ${que} (${motivo.replace(/\.$/, '')}). ${remedio}`.trimEnd()

/** Toda petición a /api pasa por aquí. Lo que llegue con estado de error lo cuenta quien llama. */
export async function pedir(ruta: string, opciones: RequestInit = {}) {
  const headers = new Headers(opciones.headers)
  if (!headers.has('Content-Type')) headers.set('Content-Type', 'application/json')
  try {
    return await fetch(`/api${ruta}`, { ...opciones, headers, cache: 'no-store' })
  } catch (cause) {
    // El navegador lo diría a su manera, y en inglés.
    throw opciones.signal?.aborted ? cause : new Error(SIN_RED, { cause })
  }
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

/** La cuenta de quien ha entrado: null si nadie; undefined si el servidor no las usa o ahora no puede decirlo. */
export async function pedirCuenta(): Promise<UsuarioPublico | null | undefined> {
  const r = await pedir('/cuenta').catch(() => undefined)
  const cuerpo = await r?.json().catch(() => undefined) // También el de un «no»: sin leerlo, la petición sigue abierta.
  if (r?.status === 401) return null
  return r?.ok && cuerpo ? cuerpo : undefined
}
