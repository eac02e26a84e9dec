/** `npm run build`: las páginas y el servidor. */
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { HUELLA, huella, instalar, node, PAGINAS, SERVIDOR } from './ordenes.mjs'

instalar()
const deEsto = huella()
rmSync(HUELLA, { force: true })
process.env.NODE_ENV = 'production'
node(join('node_modules', 'next', 'dist', 'bin', 'next'), ['build'])

// Lo que baja cada móvil se comprime aquí, una vez, y no en cada visita. Con gzip: sin HTTPS no piden otra cosa.
const estaticos = join(PAGINAS, 'static')
for (const f of readdirSync(estaticos, { recursive: true }))
  if (/\.(js|css|svg)$/.test(f)) {
    const ruta = join(estaticos, f)
    writeFileSync(`${ruta}.gz`, gzipSync(readFileSync(ruta), { level: 9 }))
  }

const { construirMovil } = await import('./movil.mjs')
await construirMovil()

const { build } = await import('esbuild')
await build({
  entryPoints: ['server/arranque.ts'],
  bundle: true,
  platform: 'node',
  target: 'node20',
  format: 'esm',
  packages: 'external',
  outfile: SERVIDOR,
  banner: { js: "process.env.NODE_ENV = 'production'" },
  logLevel: 'warning',
})
writeFileSync(HUELLA, deEsto)
