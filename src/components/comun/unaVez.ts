import { nanoid } from 'nanoid'
import type { AcuseDe, Datos, Evento } from '#shared/peticiones'
import { emitir, esSinConexion, type SinConexion } from './socket'

type Marcada = { [E in Evento]: 'intento' extends keyof Datos<E> ? E : never }[Evento]

/**
 * Para lo que crea algo. Si se pierde el acuse, lo mismo otra vez va con la misma marca, y el servidor lo cuenta una
 * vez; repetirlo es cosa de la persona.
 */
export function unaVez() {
  let sinAcuse: { contenido: string; intento: string } | null = null
  return async <E extends Marcada>(
    evento: E,
    datos: Omit<Datos<E>, 'intento'>,
  ): Promise<AcuseDe<E> | SinConexion> => {
    const contenido = JSON.stringify([evento, datos])
    if (sinAcuse?.contenido !== contenido) sinAcuse = { contenido, intento: nanoid() }
    const acuse = await emitir(evento, { ...datos, intento: sinAcuse.intento } as Datos<E>)
    if (!esSinConexion(acuse)) sinAcuse = null
    return acuse
  }
}
