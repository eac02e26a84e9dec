/** Un servidor con una sala, y su gente repartida en varios procesos. */
import { availableParallelism } from 'node:os'
import { io } from 'socket.io-client'
import type { Diapositiva } from '#shared/diapositivas'
import type { Registro } from '#shared/textos'
import type { Gente, OrdenesMoviles } from './moviles'
import { lanzar, type Proceso } from './procesos'
import type { OrdenesServidor } from './servidor'

const PROCESOS = Math.max(2, Math.min(6, availableParallelism() - 2))

/** Compone su vista un móvil de cada `porAtento`: en una máquina no caben los procesadores de miles. */
export async function montarSala(
  personas: number,
  porAtento: number,
  datos: { diapositivas: Diapositiva[] } & Registro,
) {
  const servidor = lanzar<OrdenesServidor>('./servidor.ts')
  const procesos = Array.from({ length: PROCESOS }, () => lanzar<OrdenesMoviles>('./moviles.ts'))
  const direccion = await servidor.pedir('abrir')
  const sala = await servidor.pedir('crear', datos)
  const { pin } = sala
  const presenta = io(direccion, { transports: ['websocket'], auth: { cambios: 1 } })

  /** A cada proceso se le dice qué gente lleva. */
  const todos = <T>(hacer: (p: Proceso<OrdenesMoviles>, gente: Gente) => Promise<T>) =>
    Promise.all(
      procesos.map((p, i) => {
        const desde = Math.floor((personas * i) / PROCESOS)
        const cuantos = Math.floor((personas * (i + 1)) / PROCESOS) - desde
        return hacer(p, { direccion, pin, porAtento, desde, cuantos })
      }),
    )
  const orden = (nombre: string, datos = {}) =>
    presenta.emitWithAck(`presentador:${nombre}`, { pin, ...datos })
  await orden('unirse', sala)

  return {
    servidor,
    direccion,
    pin,
    todos,
    orden,
    enFase: (fase: string, indice: number) => todos(p => p.pedir('enFase', { fase, indice })),
    acabar() {
      presenta.disconnect()
      for (const p of [servidor, ...procesos]) p.acabar()
    },
  }
}
