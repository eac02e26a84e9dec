/** Por qué direcciones se llega a este servidor, y desde cuál le pide cada visita. La red cambia: nada se guarda. */
import type { IncomingHttpHeaders } from 'node:http'
import { hostname, networkInterfaces } from 'node:os'
import { type Entorno, leerEntorno, leerPublica } from './entorno'

/** Lo que las páginas y el programa de escritorio saben de la red. */
export interface InfoRed {
  ip: string
  puerto: number
  /** La dirección que usa la sala, sin barra final. */
  base: string
  publica: boolean
  correo: boolean
}

export const urlPublica = (): string | null => leerPublica()
const usaHttps = (): boolean => leerEntorno().https !== null
export const protocolo = (): 'http' | 'https' => (usaHttps() ? 'https' : 'http')

/** Las conexiones que esperan a que el hilo las acepte: mil móviles abren varias cada uno, y a la vez. */
export const COLA_CONEXIONES = 4096

const PRIVADA = /^(192\.168\.|10\.|172\.(1[6-9]|2\d|3[01])\.)/

/** La dirección de este equipo que se anuncia a los móviles. */
export function ipLocal(interfaces = networkInterfaces(), ip = leerEntorno().ip): string {
  if (ip) return ip
  const candidatas: string[] = []
  for (const [nombre, direcciones = []] of Object.entries(interfaces))
    for (const d of direcciones) {
      if (d.internal || d.family !== 'IPv4') continue
      // Cable y Wi‑Fi, que en Windows son «Ethernet» y «Wi-Fi», van delante de las redes virtuales.
      if (/^(en|wl|eth|wi-?fi)/i.test(nombre)) candidatas.unshift(d.address)
      else candidatas.push(d.address)
    }
  return candidatas.find(c => PRIVADA.test(c)) ?? candidatas[0] ?? 'localhost'
}

/** Solo con dirección pública se manda correo. */
export const hayCorreo = ({ urlPublica, correoDe, claveCorreo }: Entorno): boolean =>
  Boolean(urlPublica && correoDe && claveCorreo)

export function infoRed(puerto: number): InfoRed {
  const ajustes = leerEntorno()
  const ip = ipLocal()
  return {
    ip,
    puerto,
    base: ajustes.urlPublica ?? `${protocolo()}://${ip}:${puerto}`,
    publica: ajustes.urlPublica !== null,
    correo: hayCorreo(ajustes),
  }
}

/** Sin el prefijo con que una dirección IPv4 viaja dentro de IPv6. */
export const ipLimpia = (ip: string | undefined): string => ip?.replace(/^::ffff:/i, '') ?? ''

/** Las direcciones de este equipo, también las de bucle. */
export const ipsDeEsteEquipo = (): string[] =>
  Object.values(networkInterfaces()).flatMap(i => i?.map(d => ipLimpia(d.address)) ?? [])

/** Los nombres que valen en la cabecera Host de una red local. */
export function nombresDeEsteEquipo(): Set<string> {
  const ips = ipsDeEsteEquipo().map(ip => {
    const limpia = ip.toLowerCase().replace(/%.*$/, '')
    return limpia.includes(':') ? `[${limpia}]` : limpia
  })
  const equipo = hostname().toLowerCase()
  const ip = leerEntorno().ip?.toLowerCase()
  return new Set([
    'localhost',
    '127.0.0.1',
    '[::1]',
    ...ips,
    ...(equipo ? [equipo, equipo.endsWith('.local') ? equipo : `${equipo}.local`] : []),
    ...(ip ? [ip] : []),
  ])
}

export function esBucle(ip: string | undefined): boolean {
  const limpia = ipLimpia(ip)
  return limpia === '::1' || limpia.startsWith('127.')
}

export function esEsteEquipo(ip: string | undefined): boolean {
  const limpia = ipLimpia(ip)
  return limpia !== '' && (esBucle(limpia) || ipsDeEsteEquipo().includes(limpia))
}

/** Una petición, también la que abre una conexión en tiempo real. */
interface Visita {
  headers: IncomingHttpHeaders
  socket: { remoteAddress?: string }
}

/** Desde dónde llega; detrás del proxy, la última dirección que él añadió. */
export function ipDe({ headers, socket }: Visita): string {
  const reenviadas = urlPublica() === null ? '' : String(headers['x-forwarded-for'] ?? '')
  const ultima = reenviadas
    .split(',')
    .map(ip => ip.trim())
    .filter(Boolean)
    .at(-1)
  return ipLimpia(ultima ?? socket.remoteAddress)
}

/** Para contar cuánto pide cada cual. En IPv6 una casa tiene millones de direcciones: empiezan todas igual. */
export function visitanteDe(visita: Visita): string {
  const ip = ipDe(visita)
  if (!ip.includes(':') || esBucle(ip)) return ip
  const [antes = [], despues = []] = ip.split('::').map(parte => parte.split(':').filter(Boolean))
  const ceros = Array(Math.max(0, 8 - antes.length - despues.length)).fill('0')
  return [...antes, ...ceros, ...despues].slice(0, 4).join(':')
}
