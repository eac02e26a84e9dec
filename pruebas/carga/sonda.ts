/** Lo que un servidor gasta: su memoria, su procesador y cuánto se ha parado su hilo desde la última vez. */
import { monitorEventLoopDelay } from 'node:perf_hooks'
import { setTimeout as esperar } from 'node:timers/promises'

const CADA_MS = 5
const retraso = monitorEventLoopDelay({ resolution: CADA_MS })
retraso.enable()
let cpu = process.cpuUsage()

export type Gasto = Awaited<ReturnType<typeof gasto>>
export async function gasto() {
  // Una pausa se apunta cuando ya ha pasado: también la última.
  await esperar(2 * CADA_MS)
  const { user, system } = process.cpuUsage(cpu)
  const medido = {
    pausaMs: Math.max(0, retraso.max / 1e6 - CADA_MS),
    memoriaMB: process.memoryUsage.rss() / 1e6,
    cpuMs: (user + system) / 1000,
  }
  retraso.reset()
  cpu = process.cpuUsage()
  return medido
}
