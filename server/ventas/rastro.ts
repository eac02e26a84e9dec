/**
 * Para que nadie cobre por traerse a sí mismo con otra cuenta: de la dirección desde la que entra cada una queda un
 * resumen con clave, que sirve para comparar y del que no se vuelve a la dirección.
 */
import { createHmac, randomBytes } from 'node:crypto'
import type { AvisoPago } from '#shared/ventas'
import type { BaseDatos } from '../db/base-datos'
import { esBucle } from '../red'

interface Huellas {
  correo: string
  ip_registro: string | null
  ip_ultima: string | null
  /** Dónde cobra, si también vende. */
  dato: string | null
}

export function crearRastro({ db }: BaseDatos) {
  const crearClave = db.prepare(
    `INSERT INTO ajustes (clave, valor) VALUES ('secreto_ip', ?) ON CONFLICT DO NOTHING`,
  )
  const clave = db.prepare<[], string>(`SELECT valor FROM ajustes WHERE clave = 'secreto_ip'`).pluck()
  const anotar = db.prepare(
    `UPDATE usuarios SET ip_ultima = @ip, ip_registro = iif(@registro, @ip, ip_registro) WHERE id = @id`,
  )
  const rastro = db.prepare<[string], Huellas>(
    `SELECT u.correo, u.ip_registro, u.ip_ultima, d.dato
     FROM usuarios u LEFT JOIN datos_cobro d ON d.vendedor_id = u.id WHERE u.id = ?`,
  )

  function hashIp(ip: string): string {
    if (!clave.get()) crearClave.run(randomBytes(32).toString('hex'))
    return createHmac('sha256', clave.get() as string)
      .update(ip)
      .digest('hex')
      .slice(0, 32)
  }

  return {
    /** Quien entra desde este mismo equipo no deja rastro: puede ser cualquiera. */
    anotarIp(id: string, ip: string, registro: boolean) {
      if (ip && !esBucle(ip)) anotar.run({ id, ip: hashIp(ip), registro: Number(registro) })
    },

    /** Qué tienen en común un vendedor y su cliente: el sitio donde cobra, o desde dónde entran. */
    parecido(vendedorId: string, clienteId: string): AvisoPago | null {
      const [suyo, otro] = [rastro.get(vendedorId), rastro.get(clienteId)]
      if (!suyo || !otro) return null
      const dato = suyo.dato?.toLowerCase()
      if (dato && (otro.correo === dato || otro.dato?.toLowerCase() === dato)) return 'mismos_datos_cobro'
      const ips = [suyo.ip_registro, suyo.ip_ultima]
      return [otro.ip_registro, otro.ip_ultima].some(ip => ip && ips.includes(ip)) ? 'misma_ip' : null
    },
  }
}
export type Rastro = ReturnType<typeof crearRastro>
