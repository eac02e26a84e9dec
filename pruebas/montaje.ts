/** Hace una página de componentes para probarlos en un navegador de verdad, sin servidor. */
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import tailwind from '@tailwindcss/postcss'
import { build } from 'esbuild'

const { resolve } = createRequire(import.meta.url)

/** La hoja de las páginas, hecha como al construirlas, con su letra dentro: el postcss es el que trae Tailwind. */
async function hacerEstilos(entrada: string): Promise<string> {
  const from = 'src/app/estilos.css'
  const hoja = `${await readFile(from, 'utf8')}@source "../../${entrada}";`
  const postcss = createRequire(resolve('@tailwindcss/postcss'))('postcss')
  const { css } = await postcss([tailwind()]).process(hoja, { from, to: from })
  const { outputFiles } = await build({
    stdin: { contents: css, loader: 'css', resolveDir: 'src/app' },
    bundle: true,
    write: false,
    loader: { '.woff2': 'dataurl' },
  })
  return outputFiles[0]?.text ?? ''
}

/** El guion y los estilos de la página que empieza en `entrada`. */
export async function montar(entrada: string) {
  const [general, { outputFiles }] = await Promise.all([
    hacerEstilos(entrada),
    build({
      entryPoints: [entrada],
      bundle: true,
      write: false,
      outdir: '.',
      jsx: 'automatic',
      define: { 'process.env.NODE_ENV': '"production"' },
    }),
  ])
  const de = (extension: string) => outputFiles.find(f => f.path.endsWith(extension))?.text ?? ''
  return { guion: de('.js'), estilos: general + de('.css') }
}
