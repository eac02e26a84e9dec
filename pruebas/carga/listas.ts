/** Cuánto detiene a las salas quien pide sus listas después de muchos años. */
import { pathToFileURL } from 'node:url'
import { pedirCuenta } from './ataques'
import { imprimirMedidas, type Medida, percentil } from './medidas'
import { lanzar } from './procesos'
import type { OrdenesServidor } from './servidor'

const VECES = 5
const MAX_PAUSA_MS = 20

export async function medirListas(): Promise<Medida[]> {
  const servidor = lanzar<OrdenesServidor>('./servidor.ts', { CON_CUENTAS: '1' })
  try {
    const direccion = await servidor.pedir('abrir')
    const cookie = await pedirCuenta(direccion, 'registro', 'ana')
    const medidas: Medida[] = []
    for (const ruta of await servidor.pedir('llenarVeterana')) {
      const pausas: number[] = []
      for (let vez = 0; vez < VECES; vez++) {
        await servidor.pedir('gasto')
        const r = await fetch(`${direccion}/api/${ruta}`, { headers: { cookie } })
        await r.arrayBuffer()
        if (!r.ok) throw new Error(`${ruta} ha contestado ${r.status}`)
        pausas.push((await servidor.pedir('gasto')).pausaMs)
      }
      medidas.push({ que: ruta, valor: percentil(pausas, 0.5), limite: MAX_PAUSA_MS, unidad: 'ms' })
    }
    return medidas
  } finally {
    servidor.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirListas()) ? 0 : 1
