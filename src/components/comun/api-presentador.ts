/** Las peticiones de quien presenta: sin sesión, a entrar; sin plan para eso, un aviso en toda la ventana. */
import type { CodigoFallo } from '#shared/api'
import { leerFallo, mensajeFallo, pedir } from './api'

export class ErrorApiPresentador extends Error {
  readonly estado: number
  readonly codigo: CodigoFallo | null
  readonly planSugerido: string | null

  constructor(
    estado: number,
    codigo: CodigoFallo | null,
    mensaje: string,
    planSugerido: string | null = null,
  ) {
    super(mensaje)
    this.estado = estado
    this.codigo = codigo
    this.planSugerido = planSugerido
  }
}

export const EVENTO_LIMITE_PLAN = 'vupa:limite-plan'
export interface DetalleLimitePlan {
  mensaje: string
  plan: string | null
}

/** Este fallo ya lo explica el aviso del plan: quien llama no enseña otro. */
export const esLimitePlan = (e: unknown): e is ErrorApiPresentador =>
  e instanceof ErrorApiPresentador && (e.estado === 402 || e.codigo === 'limite_plan')

/** Entrar y volver; sin `volver`, a esta misma página. */
export function rutaEntrar(volver?: string) {
  const aqui = typeof location === 'undefined' ? '/app' : location.pathname + location.search
  return `/entrar?volver=${encodeURIComponent(volver ?? aqui)}`
}

interface Opciones extends RequestInit {
  sinRedirigir?: boolean
  sinAvisoLimite?: boolean
}

export async function apiPresentador<T>(
  ruta: string,
  { sinRedirigir, sinAvisoLimite, ...opciones }: Opciones = {},
): Promise<T> {
  const r = await pedir(ruta, opciones)
  if (r.ok) return r.json()

  const cuerpo = await leerFallo(r)
  const { error, plan } = cuerpo
  const fallo = new ErrorApiPresentador(r.status, error ?? null, mensajeFallo(r, cuerpo), plan ?? null)
  if (esLimitePlan(fallo)) {
    const detail: DetalleLimitePlan = { mensaje: fallo.message, plan: fallo.planSugerido }
    if (!sinAvisoLimite) dispatchEvent(new CustomEvent(EVENTO_LIMITE_PLAN, { detail }))
  } else if (r.status === 401 && !sinRedirigir) location.assign(rutaEntrar())
  throw fallo
}
