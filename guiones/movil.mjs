/** Las páginas de los móviles, sin Next: cada una con su guion, y lo que comparten en uno solo. */
import { watch } from 'node:fs'
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import { basename, dirname, join, resolve } from 'node:path'
import { gzipSync } from 'node:zlib'
import tailwindcss from '@tailwindcss/postcss'
import { tsImport } from 'tsx/esm/api'
import { build } from 'vite'

/** Pesan, y solo los baja quien busca pistas o hace fotos. */
const TEXTOS_DE_CAZA = /textos.?busqueda/i
/**
 * Lo que comparten varios guiones, en pocos archivos: lo que no llega a tanto va con lo que más se le parece. En dos
 * trozos que se necesitan el uno al otro, la página no arranca: mejor uno grande.
 */
const COMUN = {
  name: 'comun',
  minShareCount: 2,
  entriesAware: true,
  entriesAwareMergeThreshold: 200_000,
  test: ruta => !TEXTOS_DE_CAZA.test(ruta),
  priority: 1,
}
const POR_PARTES = {
  codeSplitting: { groups: [COMUN, { name: 'textos-caza', test: TEXTOS_DE_CAZA }] },
  chunkFileNames: ({ name }) => `${name.split('~')[0]}-[hash].js`,
}
const DE_UNA_PIEZA = { codeSplitting: false, format: 'iife' }

/** Lo construido a partir de unos guiones: otros guiones, una hoja de estilos y su letra. */
export async function empaquetar(input, { produccion = true, deUnaPieza = false } = {}) {
  const { output } = await build({
    configFile: false,
    logLevel: 'error',
    base: '/movil/',
    publicDir: false,
    resolve: { alias: { '@': resolve('src') } },
    define: { 'process.env.NODE_ENV': JSON.stringify(produccion ? 'production' : 'development') },
    oxc: { jsx: { runtime: 'automatic', development: !produccion } },
    css: { postcss: { plugins: [tailwindcss()] } },
    build: {
      write: false,
      target: ['chrome111', 'firefox111', 'safari16.4'],
      minify: produccion,
      sourcemap: produccion ? false : 'inline',
      assetsDir: '',
      assetsInlineLimit: deUnaPieza ? Infinity : 0,
      cssCodeSplit: false,
      modulePreload: false,
      rolldownOptions: { input, output: deUnaPieza ? DE_UNA_PIEZA : POR_PARTES },
    },
  })
  return output
}

/** Los archivos por su dirección, con un HTML por página e idioma. */
async function hacerPaginas(produccion) {
  const deTs = ruta => tsImport(`../src/shared/${ruta}.ts`, import.meta.url)
  const [{ PAGINAS_MOVIL }, { IDIOMAS }, plantilla, favicon, icono] = await Promise.all([
    deTs('paginas-movil'),
    deTs('diapositivas'),
    readFile('src/movil/pagina.html', 'utf8'),
    readFile('src/app/favicon.ico'),
    readFile('src/app/icon.svg'),
  ])
  const guiones = Object.keys(PAGINAS_MOVIL).map(pagina => `src/movil/${pagina}.tsx`)
  const construido = await empaquetar(guiones, { produccion })
  const hecho = fuente => construido.find(a => a.facadeModuleId === resolve(fuente))
  const hoja = construido.find(a => a.fileName.endsWith('.css'))
  const archivos = new Map(
    construido.flatMap(a => (a === hoja ? [] : [[`/movil/${a.fileName}`, Buffer.from(a.code ?? a.source)]])),
  )
  archivos.set('/favicon.ico', favicon).set('/icon.svg', icono)

  for (const guion of guiones)
    for (const idioma of IDIOMAS) {
      const { fileName, imports } = hecho(guion)
      const textos = hecho(`src/components/participante/textos/${idioma}.ts`)
      const cabeza = [
        `<link rel="icon" href="data:image/svg+xml,${encodeURIComponent(icono)}">`,
        `<script type="module" src="/movil/${fileName}"></script>`,
        // Que venga todo a la vez.
        ...[...imports, textos.fileName].map(f => `<link rel="modulepreload" href="/movil/${f}">`),
        `<style>${hoja.source}</style>`,
      ]
      const html = plantilla
        .replace('lang="es"', `lang="${idioma}"`)
        .replace('<!-- construido -->', () => cabeza.join('\n    '))
      archivos.set(`/movil/${basename(guion, '.tsx')}.${idioma}.html`, Buffer.from(html))
    }
  return archivos
}

/** Lo que se sirve tal cual, cada cosa en su dirección. */
const PUBLICO = join('dist', 'publico')

export async function construirMovil() {
  await rm(PUBLICO, { recursive: true, force: true })
  for (const [direccion, contenido] of await hacerPaginas(true)) {
    const ruta = join(PUBLICO, direccion)
    await mkdir(dirname(ruta), { recursive: true })
    await writeFile(ruta, contenido)
    if (/\.(js|html|svg)$/.test(ruta)) await writeFile(`${ruta}.gz`, gzipSync(contenido, { level: 9 }))
  }
}

/** Al desarrollar: los archivos, siempre al día. Avisa de cada cambio. */
export async function vigilarMovil(alCambiar) {
  const archivos = await hacerPaginas(false)
  const rehacer = async () => {
    try {
      const nuevos = await hacerPaginas(false)
      archivos.clear()
      for (const archivo of nuevos) archivos.set(...archivo)
      alCambiar()
    } catch (e) {
      console.error(e)
    }
  }
  let reloj
  watch('src', { recursive: true }, () => {
    clearTimeout(reloj)
    reloj = setTimeout(rehacer, 100)
  })
  return archivos
}
