/** La página de los móviles: un HTML, un guion con los idiomas aparte y una hoja de estilos, sin Next. */
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { basename, dirname, join } from 'node:path'
import { gzipSync } from 'node:zlib'
import tailwindcss from '@tailwindcss/postcss'
import { build, context } from 'esbuild'

const { resolve } = createRequire(import.meta.url)
// El que trae Tailwind.
const postcss = createRequire(resolve('@tailwindcss/postcss'))('postcss')

const tailwind = {
  name: 'tailwind',
  setup({ onLoad }) {
    onLoad({ filter: /estilos\.css$/ }, async ({ path }) => {
      const { css, messages } = await postcss([tailwindcss()]).process(await readFile(path), { from: path })
      const watchFiles = [path, ...messages.flatMap(m => (m.type === 'dependency' ? [m.file] : []))]
      return { contents: css, loader: 'css', resolveDir: dirname(path), watchFiles }
    })
  },
}

const opciones = produccion => ({
  entryPoints: ['src/movil/pagina.tsx', 'src/movil/estilos.css'],
  outdir: 'dist/movil',
  entryNames: '[name]-[hash]',
  chunkNames: '[name]-[hash]',
  assetNames: '[name]-[hash]',
  publicPath: '/movil',
  bundle: true,
  splitting: true,
  format: 'esm',
  target: ['chrome111', 'firefox111', 'safari16.4'],
  jsx: 'automatic',
  jsxDev: !produccion,
  minify: produccion,
  sourcemap: produccion ? false : 'inline',
  metafile: true,
  write: false,
  loader: { '.woff2': 'file' },
  define: { 'process.env.NODE_ENV': JSON.stringify(produccion ? 'production' : 'development') },
  plugins: [tailwind],
  logLevel: 'warning',
})

/** Los archivos por su nombre, y la página que los pide. */
async function juntar({ outputFiles, metafile }) {
  const url = ruta => `/movil/${basename(ruta)}`
  const de = entrada => Object.entries(metafile.outputs).find(([, s]) => s.entryPoint === entrada) ?? []
  const [guion, { imports }] = de('src/movil/pagina.tsx')
  const cabeza = [
    `<link rel="stylesheet" href="${url(de('src/movil/estilos.css')[0])}">`,
    `<script type="module" src="${url(guion)}"></script>`,
    // Lo que comparte con los idiomas va aparte: que venga a la vez.
    ...imports.flatMap(i =>
      i.kind === 'import-statement' ? `<link rel="modulepreload" href="${url(i.path)}">` : [],
    ),
  ]
  const icono = `data:image/svg+xml,${encodeURIComponent(await readFile('src/app/icon.svg', 'utf8'))}`
  const html = (await readFile('src/movil/pagina.html', 'utf8'))
    .replace('/icon.svg', icono)
    .replace('</head>', `${cabeza.join('')}</head>`)
  const archivos = outputFiles.map(f => [basename(f.path), Buffer.from(f.contents)])
  return new Map([...archivos, ['pagina.html', Buffer.from(html)]])
}

const CARPETA = join('dist', 'movil')

export async function construirMovil() {
  const archivos = await juntar(await build(opciones(true)))
  await rm(CARPETA, { recursive: true, force: true })
  await mkdir(CARPETA, { recursive: true })
  for (const [nombre, contenido] of archivos) {
    await writeFile(join(CARPETA, nombre), contenido)
    if (/\.(js|css|html)$/.test(nombre))
      await writeFile(join(CARPETA, `${nombre}.gz`), gzipSync(contenido, { level: 9 }))
  }
}

/** Al desarrollar: los archivos, siempre al día. Avisa de cada cambio. */
export async function vigilarMovil(alCambiar) {
  const archivos = new Map()
  const alAcabar = async r => {
    if (r.errors.length) return
    const nuevos = await juntar(r)
    archivos.clear()
    for (const [nombre, contenido] of nuevos) archivos.set(`/movil/${nombre}`, contenido)
    alCambiar()
  }
  const apuntar = { name: 'apuntar', setup: ({ onEnd }) => onEnd(alAcabar) }
  const o = opciones(false)
  const obra = await context({ ...o, plugins: [...o.plugins, apuntar] })
  await obra.rebuild()
  await obra.watch()
  return archivos
}
