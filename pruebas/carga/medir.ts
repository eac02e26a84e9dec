/** El banco de carga entero o, con números, solo salas de tantas personas: `npm run bench -- 300 1000`. */
import { medirAlmacen } from './almacen'
import { medirApi } from './api'
import { medirAtaques } from './ataques'
import { medirRondas } from './jugar'
import { medirListas } from './listas'
import { medirLlenas } from './llenas'
import { imprimirMedidas } from './medidas'
import { medirSala } from './sala'
import { medirTeclas } from './teclas'
import { medirVecinas } from './vecinas'

const tamanos = process.argv.slice(2).map(Number)
const pruebas = tamanos.length
  ? []
  : [medirAlmacen, medirListas, medirApi, medirAtaques, medirLlenas, medirVecinas, medirTeclas]
const deSala = [medirSala, medirRondas]

const medidas = []
for (const medir of pruebas) medidas.push(...(await medir()))
for (const medir of deSala)
  for (const personas of tamanos.length ? tamanos : [300, 1000, 5000])
    medidas.push(...(await medir(personas)))
process.exitCode = imprimirMedidas(medidas) ? 0 : 1
