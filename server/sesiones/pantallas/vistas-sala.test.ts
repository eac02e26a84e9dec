import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { expect, test, vi } from 'vitest'
import { recibirVistas } from '@/components/comun/receptor'
import { cerrar } from '../cierre'
import { abrirServidor } from '../servidor-de-prueba'

setFlagsFromString('--expose-gc')
const limpiar = runInNewContext('gc') as () => void
const ocupado = () => {
  limpiar()
  return process.memoryUsage().heapUsed / 1e6
}

test('cuando todos han visto el final, las fotos de la partida dejan la memoria', async () => {
  const red = await abrirServidor()
  const { s, presenta, orden, entrar } = await red.presentar([
    { id: 'f', tipo: 'foto', titulo: '', tiempo: null, puntos: 0, reto: 'Azul', ganar: 'votos', maxFotos: 1 },
  ])
  const gente = [await entrar('Ana', { cambios: 1 }, recibirVistas)]
  for (let i = 0; i < 9; i++) gente.push(await entrar(`P${i}`, { cambios: 1 }, recibirVistas))
  await orden('empezar')
  // Recibe las fotos enteras, y guarda todo lo que recibe.
  presenta.socket.disconnect()
  const antes = ocupado()
  for (const [i, { pide }] of gente.entries()) {
    const imagen = `data:image/png;base64,${Buffer.alloc(590_000, i + 1).toString('base64')}`
    await pide('responder', { diapositivaId: 'f', respuesta: { tipo: 'foto', imagen } })
  }
  await vi.waitFor(() => {
    const r = gente[0]?.vista.resultados
    expect(r?.tipo === 'fotos' && r.fotos).toHaveLength(10)
  })
  expect(ocupado() - antes).toBeGreaterThan(6)
  cerrar(s)
  s.notificar()
  await vi.waitFor(() => expect(gente.every(m => m.vista.fase === 'cerrada')).toBe(true))
  await vi.waitFor(() => expect(ocupado() - antes).toBeLessThan(3))
  await red.cerrar()
})
