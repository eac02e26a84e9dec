import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { node, SERVIDOR } from './ordenes.mjs'

/** Construye las páginas y el servidor. El servidor va al final: su fecha dice que todo está hecho. */
rmSync(SERVIDOR, { force: true })
node(join('node_modules', 'next', 'dist', 'bin', 'next'), ['build'])

// Lo que baja cada móvil se comprime aquí, una vez, y no en cada visita. Con gzip: sin HTTPS no piden otra cosa.
const estaticos = join(process.env.VUPA_DIST ?? '.next', 'static')
for (const f of readdirSync(estaticos, { recursive: true }))
  if (/\.(js|css|svg)$/.test(f)) {
    const ruta = join(estaticos, f)
    writeFileSync(`${ruta}.gz`, gzipSync(readFileSync(ruta), { level: 9 }))
  }

const { build } = await import('esbuild')
await build({
  entryPoints: ['server/arranque.ts'],
  bundle: true,
  platform: 'node',
  target: 'node20',
  format: 'esm',
  packages: 'external',
  outfile: SERVIDOR,
  banner: { js: "process.env.NODE_ENV ??= 'production'" },
  logLevel: 'warning',
})
