/** Adónde se va después de entrar. Lo que pide la dirección solo vale si lleva a una página de aquí. */
import { RUTAS_CUENTA } from '#shared/cuentas'

const SITIO = 'http://sitio.invalid'
const MAX_VOLVER = 2000

export function volverSeguro(volver: unknown, porDefecto = RUTAS_CUENTA.panel): string {
  if (typeof volver !== 'string' || volver.length > MAX_VOLVER) return porDefecto
  // biome-ignore lint/suspicious/noControlCharactersInRegex: son justo los que el navegador se salta al leer
  if (!volver.startsWith('/') || volver.startsWith('//') || /[\x00-\x20\x7f\\]/.test(volver))
    return porDefecto
  if (!URL.canParse(volver, SITIO)) return porDefecto
  const { origin, pathname } = new URL(volver, SITIO)
  // «/.//otra.web» es aquí «//otra.web», que ya no es de aquí.
  return origin === SITIO && !pathname.startsWith('//') ? volver : porDefecto
}

/** Lo que una página de las cuentas recuerda de la anterior. */
export interface Destino {
  volver?: string
  plan?: string
}

/** Los que se eligen solos: el gratis ya se tiene, y el de empresa se pide. */
const PLANES_DIRECTOS = ['pro', 'equipo'] as const
export const planElegido = (plan?: string) => PLANES_DIRECTOS.find(p => p === plan)

export function destinoTrasEntrar({ volver, plan }: Destino): string {
  if (volver !== undefined) return volverSeguro(volver)
  return planElegido(plan) ? RUTAS_CUENTA.plan : RUTAS_CUENTA.panel
}

/** La cuenta nueva pasa antes por la bienvenida, que lleva al mismo sitio. */
export const destinoTrasRegistro = (destino: Destino): string => conDestino('/bienvenida', destino)

export function conDestino(ruta: string, { volver, plan }: Destino): string {
  const consulta = new URLSearchParams({ ...(volver && { volver }), ...(plan && { plan }) })
  return consulta.size ? `${ruta}?${consulta}` : ruta
}
