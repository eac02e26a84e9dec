/** Los procesos del banco de carga: el servidor y los móviles no comparten hilo, como en la vida real. */
import { fork } from 'node:child_process'
import { basename, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { buildSync } from 'esbuild'

type Ordenes = Record<string, (datos: never) => unknown>
type Contestacion = { id: number; valor: unknown } | { id: number; error: string }

export interface Proceso<O extends Ordenes> {
  pedir<N extends keyof O & string>(orden: N, ...datos: Parameters<O[N]>): Promise<Awaited<ReturnType<O[N]>>>
  acabar(): unknown
}

const construidos = new Map<string, string>()
/** Una sola vez: otro proceso podría estar leyéndolo. */
function construir(archivo: string): string {
  const hecho = construidos.get(archivo)
  if (hecho) return hecho
  const outfile = join('dist', 'carga', `${basename(archivo, '.ts')}.mjs`)
  buildSync({
    entryPoints: [fileURLToPath(new URL(archivo, import.meta.url))],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    packages: 'external',
    // Juntos en un archivo, todos los módulos se creerían el programa principal.
    banner: { js: 'process.argv.length = 1' },
  })
  construidos.set(archivo, outfile)
  return outfile
}

/** Arranca un archivo de esta carpeta que llama a `atender`, construido como el programa que se entrega. */
export function lanzar<O extends Ordenes>(archivo: string, entorno: Record<string, string> = {}): Proceso<O> {
  const hijo = fork(construir(archivo), {
    execArgv: [],
    env: { ...process.env, NODE_ENV: 'production', ...entorno },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  })
  const esperan = new Map<number, (c: Contestacion) => void>()
  let ultimo = 0
  hijo.on('message', (c: Contestacion) => {
    esperan.get(c.id)?.(c)
    esperan.delete(c.id)
  })
  hijo.on('exit', codigo => {
    for (const [id, contestar] of esperan) contestar({ id, error: `${archivo} ha acabado con ${codigo}` })
  })
  return {
    pedir: (orden, ...datos) =>
      new Promise((resolver, rechazar) => {
        const id = ++ultimo
        esperan.set(id, c => ('error' in c ? rechazar(new Error(c.error)) : resolver(c.valor as never)))
        hijo.send({ id, orden, datos: datos[0] })
      }),
    acabar: () => hijo.connected && hijo.disconnect(),
  }
}

/** En el proceso lanzado: contesta a lo que le piden. */
export function atender<O extends Ordenes>(ordenes: O): O {
  process.on('message', async ({ id, orden, datos }: { id: number; orden: string; datos: never }) => {
    try {
      process.send?.({ id, valor: await ordenes[orden]?.(datos) })
    } catch (e) {
      process.send?.({ id, error: String(e) })
    }
  })
  process.on('disconnect', () => process.exit())
  return ordenes
}
