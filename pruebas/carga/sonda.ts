/** Lo que un servidor gasta: su memoria, su procesador y cuánto se ha parado su hilo desde la última vez. */
import { monitorEventLoopDelay } from 'node:perf_hooks'

const CADA_MS = 5
const retraso = monitorEventLoopDelay({ resolution: CADA_MS })
retraso.enable()
let cpu = process.cpuUsage()

export type Gasto = ReturnType<typeof gasto>
export function gasto() {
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
