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
  /** Lo que Eva espera cada vez, de menos a más. */
  async function esperas(veces: number) {
    const todas: number[] = []
    for (let i = 0; i < veces; i++) {
      const desde = performance.now()
      await eva.pide('entera')
      todas.push(performance.now() - desde)
      await new Promise(r => setTimeout(r, 20))
    }
    return todas.sort((a, b) => a - b)
  }
  // Con el ordenador ocupado espera también sin nadie que estorbe.
  const solo = (await esperas(11))[5] ?? 0
  const sordas = Array.from({ length: 50 }, async () => {
    const sorda = servidor.pantalla()
    await sorda.pedir('participante:volver', { pin, tokenParticipante: ana.token })
    const { ws } = sorda.socket.io.engine.transport as unknown as { ws: import('ws').WebSocket }
    ws.pause()
  })
  const conSordas = await esperas(100)
  await Promise.all(sordas)
  // Sin techo ni turnos callaban todas durante segundos.
  expect(conSordas[50]).toBeLessThan(200 + 10 * solo)
  expect(conSordas.at(-1)).toBeLessThan(3000 + 10 * solo)
})
