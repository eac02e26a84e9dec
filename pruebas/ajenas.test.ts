/** Cualquiera puede conectarse con un cliente suyo, que recibe vistas enteras. Eso no lo paga nadie más. */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { recibirVistas } from '@/components/comun/receptor'
import { sondeo } from '../server/sesiones/sala-de-prueba'
import { abrirServidor, type Servidor } from './servidor'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor({ NODE_OPTIONS: '--max-old-space-size=512' })
})
afterAll(() => servidor?.cerrar())

const CAZA: Diapositiva = {
  id: 'f',
  tipo: 'foto',
  titulo: '',
  tiempo: null,
  puntos: 0,
  reto: 'Algo azul',
  ganar: 'votos',
  maxFotos: 3,
}
const PROPIA = [{ cambios: 1 }, recibirVistas] as const

test('cincuenta clientes que no recogen treinta fotos no paran a las demás salas', async () => {
  const { pin, orden, entrar, presenta } = await servidor.presentar([CAZA])
  const ana = await entrar('Ana', ...PROPIA)
  await orden('empezar')
  presenta.socket.disconnect()
  const gente = [ana, ...(await Promise.all(Array.from({ length: 9 }, (_, i) => entrar(`P${i}`, ...PROPIA))))]
  for (const [i, persona] of [...gente, ...gente, ...gente].entries()) {
    const imagen = `data:image/png;base64,${Buffer.alloc(400_000, i + 1).toString('base64')}`
    const acuse = await persona.pide('responder', { diapositivaId: 'f', respuesta: { tipo: 'foto', imagen } })
    expect(acuse).toEqual({ ok: true })
  }

  const otra = await servidor.presentar([sondeo('s')])
  const eva = await otra.entrar('Eva', ...PROPIA)
  const sordas = Array.from({ length: 50 }, async () => {
    const sorda = servidor.pantalla()
    await sorda.pedir('participante:volver', { pin, tokenParticipante: ana.token })
    const { ws } = sorda.socket.io.engine.transport as unknown as { ws: import('ws').WebSocket }
    ws.pause()
  })
  const esperas: number[] = []
  for (let i = 0; i < 100; i++) {
    const desde = performance.now()
    await eva.pide('entera')
    esperas.push(performance.now() - desde)
    await new Promise(r => setTimeout(r, 20))
  }
  await Promise.all(sordas)
  esperas.sort((a, b) => a - b)
  // Con otras pruebas a la vez, alguna tarda: sin techo ni turnos callaban todas durante segundos.
  expect(esperas[50]).toBeLessThan(200)
  expect(esperas.at(-1)).toBeLessThan(3000)
})
