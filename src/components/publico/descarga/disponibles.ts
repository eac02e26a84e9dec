/** Qué instaladores se pueden bajar. Se mira en cada visita: se copian con el servidor en marcha. */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { BASE_DESCARGAS, type IdInstalador, INSTALADORES } from './instaladores'

const FUERA = /^https?:\/\//.test(BASE_DESCARGAS)

export function instaladoresDisponibles(): Record<IdInstalador, boolean> {
  // Next no tiene que seguir estas rutas: al empaquetar se llevaría la carpeta entera.
  const carpeta = join(/* turbopackIgnore: true */ process.env.VUPA_DIR || process.cwd(), 'public')
  const hay = (archivo: string) =>
    FUERA || existsSync(join(/* turbopackIgnore: true */ carpeta, BASE_DESCARGAS, archivo))
  return Object.fromEntries(INSTALADORES.map(({ id, archivo }) => [id, hay(archivo)])) as Record<
    IdInstalador,
    boolean
  >
}
