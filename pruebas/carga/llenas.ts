/** Lo que una sola persona pide a una sala muy llena, o de ella: cuánto detiene a todas las demás. */
import { setTimeout as esperar } from 'node:timers/promises'
import { pathToFileURL } from 'node:url'
import { io } from 'socket.io-client'
import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'
import { contarGasto, imprimirMedidas, type Medida } from './medidas'
import { lanzar } from './procesos'
import type { OrdenesServidor } from './servidor'

const PERSONAS = 5000
const PREGUNTAS = 10
const MAX_PAUSA_MS = 100
/** Antes, para que se apunte la pausa entera; después, hasta que sale la última vista. */
const REPOSO_MS = 500

const base = { titulo: '¿Qué?', tiempo: null }
const escrita = (_: unknown, i: number): Diapositiva => ({
  ...base,
  id: `d${i}`,
  tipo: 'escribe',
  puntos: 1000,
  aceptadas: ['otra cosa'],
  maxCaracteres: 100,
})
const abierta: DiapositivaDe<'abierta'> = {
  ...base,
  id: 'abierta',
  tipo: 'abierta',
  puntos: 0,
  maxCaracteres: 500,
}

export async function medirLlenas(): Promise<Medida[]> {
  const servidor = lanzar<OrdenesServidor>('./servidor.ts')
  const medidas: Medida[] = []
  async function medir(que: string, pedir: () => Promise<unknown>) {
    await servidor.pedir('gasto')
    await esperar(REPOSO_MS)
    await pedir()
    await esperar(REPOSO_MS)
    const gasto = await servidor.pedir('gasto')
    contarGasto(que, gasto)
    medidas.push({ que, valor: gasto.pausaMs, limite: MAX_PAUSA_MS, unidad: 'ms' })
  }
  try {
    const direccion = await servidor.pedir('abrir')
    await servidor.pedir('llenarFotos')
    await medir('borrar una sesión llena de fotos', async () => {
      const r = await fetch(`${direccion}/api/historial/fotos`, { method: 'DELETE' })
      if (!r.ok) throw new Error(await r.text())
    })

    const diapositivas = [...Array.from({ length: PREGUNTAS }, escrita), abierta]
    const sala = await servidor.pedir('crear', { diapositivas })
    const { pin } = sala
    await servidor.pedir('sentar', { pin, personas: PERSONAS - 1, tiempoExtra: false })
    const [presenta, ana] = Array.from({ length: 2 }, () =>
      io(direccion, { transports: ['websocket'], auth: { cambios: 1 }, forceNew: true }),
    )
    const pedir = async (quien: typeof presenta, evento: string, datos = {}) => {
      const acuse = await quien?.emitWithAck(evento, { pin, ...datos })
      if (!acuse.ok) throw new Error(`${evento}: ${acuse.mensaje}`)
      return acuse
    }
    await pedir(presenta, 'presentador:unirse', sala)
    const { participanteId } = await pedir(ana, 'participante:unirse', { apodo: 'Ana' })
    await pedir(presenta, 'presentador:empezar')
    for (const [indice, { tipo }] of diapositivas.entries()) {
      await pedir(presenta, 'presentador:ir', { indice })
      if (tipo === 'escribe') await pedir(presenta, 'presentador:siguiente')
      await servidor.pedir('escribir', pin)
    }
    const respuesta = { tipo: 'abierta', texto: 'É'.repeat(abierta.maxCaracteres) }
    await medir(`una respuesta más entre ${PERSONAS} iguales`, () =>
      pedir(ana, 'participante:responder', { diapositivaId: abierta.id, respuesta }),
    )
    await medir(`echar a una persona de entre ${PERSONAS}`, () =>
      pedir(presenta, 'presentador:expulsar', { participanteId }),
    )
    await medir(`terminar con ${PREGUNTAS} preguntas escritas`, () => pedir(presenta, 'presentador:terminar'))
    for (const socket of [presenta, ana]) socket?.disconnect()
    return medidas
  } finally {
    servidor.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirLlenas()) ? 0 : 1
