/** Se carga antes que el servidor: su disco tiene libre un giga, y con cada SIGUSR2 pasan diez minutos. */
import fs from 'node:fs'
import { syncBuiltinESMExports } from 'node:module'

fs.statfsSync = () => ({ bsize: 4096, blocks: 500_000, bavail: 250_000 })
syncBuiltinESMExports()

let adelanto = 0
const medir = performance.now.bind(performance)
performance.now = () => medir() + adelanto
process.on('SIGUSR2', () => {
  adelanto += 10 * 60_000
})
