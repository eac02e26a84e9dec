/** Mandar en un navegador por una tubería: por un puerto también podrían otros. */
import type { ChildProcess } from 'node:child_process'
import type { Readable, Writable } from 'node:stream'

// biome-ignore lint/suspicious/noExplicitAny: cada orden contesta lo suyo
export type Datos = any
type Oyente = (datos: Datos, sesion: string) => void

export interface Tuberia {
  /** `sesion` dice a qué página; sin ella, al navegador. */
  mandar(orden: string, datos?: object, sesion?: string): Promise<Datos>
}

/** El navegador lee en su entrada 3 y contesta por la 4; cada mensaje acaba en un byte 0. */
export function tuberiaCon(navegador: ChildProcess, oyentes: Record<string, Oyente>): Tuberia {
  const [ida, vuelta] = [navegador.stdio[3] as Writable, navegador.stdio[4] as Readable]
  const pendientes = new Map<number, { resolver(x: Datos): void; fallar(e: Error): void }>()
  let ultima = 0
  let resto = ''

  function recibir({ id, result, error, method, params, sessionId }: Datos) {
    if (method) return oyentes[method]?.(params, sessionId)
    const pendiente = pendientes.get(id)
    pendientes.delete(id)
    if (error) pendiente?.fallar(new Error(error.message))
    else pendiente?.resolver(result)
  }
  ida.on('error', () => {}) // se ha cerrado: lo dice el fin de la vuelta
  vuelta.setEncoding('utf8').on('data', (trozo: string) => {
    const mensajes = (resto + trozo).split('\0')
    resto = mensajes.pop() ?? ''
    for (const mensaje of mensajes) recibir(JSON.parse(mensaje))
  })
  vuelta.on('close', () => {
    for (const { fallar } of pendientes.values()) fallar(new Error('El navegador se ha cerrado.'))
  })

  return {
    mandar: (method, params = {}, sessionId) =>
      new Promise((resolver, fallar) => {
        if (vuelta.destroyed) return fallar(new Error('El navegador se ha cerrado.'))
        pendientes.set(++ultima, { resolver, fallar })
        ida.write(`${JSON.stringify({ id: ultima, method, params, sessionId })}\0`)
      }),
  }
}
