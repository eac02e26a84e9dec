/** El banco de carga entero o, con números, solo salas de tantas personas: `npm run bench -- 300 1000`. */
import { medirAlmacen } from './almacen'
import { medirApi } from './api'
import { imprimirMedidas, type Medida } from './medidas'
import { medirSala } from './sala'
import { medirVecinas } from './vecinas'

const personas = process.argv.slice(2).map(Number)
const pruebas: (() => Promise<Medida[]>)[] = personas.length
  ? personas.map(n => () => medirSala(n))
  : [medirAlmacen, medirApi, medirVecinas, ...[300, 1000, 5000].map(n => () => medirSala(n))]

process.exitCode = 0
for (const medir of pruebas) {
  if (!imprimirMedidas(await medir())) process.exitCode = 1
  console.log()
}
