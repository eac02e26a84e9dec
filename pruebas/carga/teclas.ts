/** Lo que tarda en verse una tecla en un ordenador cuatro veces más lento: lo cuenta el navegador, no la página. */
import { pathToFileURL } from 'node:url'
import type { Browser } from 'playwright-core'
import type { Diapositiva } from '#shared/diapositivas'
import { abrirNavegador } from '../navegador'
import { imprimirMedidas, type Medida, percentil } from './medidas'
import { lanzar } from './procesos'
import type { OrdenesServidor } from './servidor'

const LENTITUD = 4
const PAUSA_MS = 200
/** Así se llaman todas las de la biblioteca: buscándola, la lista sigue entera. */
const TEXTO = 'clase clase'
const DIAPOSITIVAS = 100

const pregunta = (_: unknown, i: number): Diapositiva => ({
  id: `d${i}`,
  tipo: 'eleccion',
  titulo: `¿Cuál es la capital del país ${i}?`,
  tiempo: 20,
  puntos: 1000,
  opciones: ['Sídney', 'Canberra', 'Melbourne', 'Perth'].map((texto, o) => ({ id: `o${o}`, texto })),
  correctas: ['o1'],
  multiple: false,
})

interface Suceso {
  name: string
  ph: string
  ts: number
  id2?: { local: string }
  args: { event_latency?: { event_type: string } }
}

/** De cada tecla al cuadro que la enseña, en milisegundos. */
function tardanzas(traza: Buffer): number[] {
  const { traceEvents } = JSON.parse(traza.toString()) as { traceEvents: Suceso[] }
  const abiertas = new Map<string | undefined, Suceso>()
  return traceEvents
    .filter(s => s.name === 'EventLatency')
    .sort((a, b) => a.ts - b.ts)
    .flatMap(s => {
      if (s.ph === 'b') abiertas.set(s.id2?.local, s)
      const desde = s.ph === 'e' ? abiertas.get(s.id2?.local) : undefined
      return desde?.args.event_latency?.event_type === 'KEY_PRESSED' ? [(s.ts - desde.ts) / 1000] : []
    })
}

async function teclear(navegador: Browser, url: string, campo: string): Promise<number[]> {
  const pagina = await navegador.newPage({ viewport: { width: 1440, height: 900 }, locale: 'es-ES' })
  await pagina.goto(url)
  await pagina.locator(campo).click()
  await pagina.waitForLoadState('networkidle')
  const cdp = await pagina.context().newCDPSession(pagina)
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: LENTITUD })
  await navegador.startTracing(pagina, { categories: ['cc', 'benchmark', 'input'] })
  await pagina.keyboard.type(TEXTO, { delay: PAUSA_MS })
  const traza = await navegador.stopTracing()
  await pagina.close()
  const suyas = tardanzas(traza)
  if (suyas.length < TEXTO.length) throw new Error(`El navegador solo ha contado ${suyas.length} teclas`)
  return suyas
}

export async function medirTeclas(): Promise<Medida[]> {
  const servidor = lanzar<OrdenesServidor>('./servidor.ts')
  const navegador = await abrirNavegador()
  try {
    const direccion = await servidor.pedir('abrir')
    await servidor.pedir('llenar')
    const respuesta = await fetch(`${direccion}/api/presentaciones`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ titulo: 'Larga', diapositivas: Array.from({ length: DIAPOSITIVAS }, pregunta) }),
    })
    const { id } = await respuesta.json()
    const medidas: Medida[] = []
    for (const [que, ruta, campo] of [
      [`una tecla en el editor, con ${DIAPOSITIVAS} diapositivas`, `editar/${id}`, '#escenario-titulo-d0'],
      ['una tecla en el buscador de 300 presentaciones', 'app/presentaciones', 'input[type=search]'],
    ] as const) {
      const valor = percentil(await teclear(navegador, `${direccion}/${ruta}`, campo), 0.5)
      medidas.push({ que, valor, limite: 50, unidad: 'ms' })
    }
    return medidas
  } finally {
    await navegador.close()
    servidor.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirTeclas()) ? 0 : 1
