/** Una sala llena: cuánto tarda en entrar y en responder la gente, y cuánto le cuesta al servidor. */
import { pathToFileURL } from 'node:url'
import type { Diapositiva } from '#shared/diapositivas'
import { verDescarga } from '../descarga'
import { abrirNavegador } from '../navegador'
import { contarGasto, imprimirMedidas, type Medida, percentil } from './medidas'
import { montarSala } from './montaje'
import { lanzar } from './procesos'
import type { OrdenesRele } from './rele'
import type { Gasto } from './sonda'

const pregunta = (id: string): Diapositiva => ({
  id,
  tipo: 'eleccion',
  titulo: '¿Qué planeta tiene más lunas?',
  tiempo: 60,
  puntos: 1000,
  opciones: ['a', 'b', 'c', 'd'].map(o => ({ id: o, texto: `Opción ${o}` })),
  correctas: ['a'],
  multiple: false,
})

const sumar = (lista: number[]) => lista.reduce((suma, x) => suma + x, 0)

async function segundos(pasos: () => Promise<unknown>) {
  const desde = performance.now()
  await pasos()
  return (performance.now() - desde) / 1000
}

/** La abre quien presenta, para probar: la primera página del proceso cuesta más que las demás. */
async function abrirPagina(direccion: string) {
  const navegador = await abrirNavegador()
  try {
    return await verDescarga(navegador, direccion)
  } finally {
    await navegador.close()
  }
}

export async function medirSala(personas: number): Promise<Medida[]> {
  const medidas: Medida[] = []
  /** Los límites: para hasta mil personas y para más. */
  const medir = (que: string, valor: number, unidad: Medida['unidad'], ...limites: [number?, number?]) =>
    medidas.push({ que, personas, valor, limite: limites[personas > 1000 ? 1 : 0], unidad })

  const sala = await montarSala(personas, Math.ceil(personas / 1000) ** 2, {
    diapositivas: [pregunta('p1'), pregunta('p2')],
  })
  const { servidor, direccion, pin, todos, orden, enFase } = sala
  try {
    const pagina = await abrirPagina(`${direccion}/j/${pin}`)
    const rutas = [...pagina.rutas, ...pagina.despues]
    medir('un móvil baja hasta poder dar su apodo', pagina.KB, 'KB', 250, 250)
    medir('lo mismo, sin la letra', pagina.sinLetra, 'KB', 160, 160)
    medir('lo mismo, en archivos', pagina.rutas.length, 'archivos', 8, 8)
    await servidor.pedir('gasto')
    const gastos: Gasto[] = []
    const gastar = async (que: string) => {
      const gasto = await servidor.pedir('gasto')
      gastos.push(gasto)
      contarGasto(`${personas} personas, ${que}`, gasto)
    }

    const entrar = await segundos(async () => {
      await todos((p, gente) => p.pedir('entrar', { ...gente, rutas }))
      await todos(p => p.pedir('dentro'))
    })
    await gastar('entrar')
    const recibido = await todos(p => p.pedir('recibido'))
    const mensajes = Math.ceil(sumar(recibido.map(r => r.mensajes)) / personas)
    const KB = sumar(recibido.map(r => r.KB)) / personas
    medir('entran todas', entrar, 's', 15, 30)
    medir('le llega a cada móvil al entrar', KB, 'KB', 15, 15)
    await todos(p => p.pedir('comparar'))

    await orden('empezar')
    await orden('siguiente')
    await enFase('pregunta', 0)
    let acuses: number[] = []
    const responder = await segundos(async () => {
      acuses = (await todos(p => p.pedir('responder', { diapositivaId: 'p1', duranteMs: 3000 }))).flat()
      await enFase('resultados', 0)
    })
    medir('responden todas', responder, 's', 5)
    medir('acuse de una respuesta, la mitad', percentil(acuses, 0.5), 'ms', 50)
    medir('acuse de una respuesta, 95 de cada 100', percentil(acuses, 0.95), 'ms', 50, 50)
    medir('acuse de una respuesta, 99 de cada 100', percentil(acuses, 0.99), 'ms', 100)
    await gastar('responder')
    await todos(p => p.pedir('comparar'))

    // Se corta la Wi‑Fi de la sala, y luego responden todas en la última décima.
    for (let i = 0; i < 3; i++) await orden('siguiente')
    await enFase('pregunta', 1)
    await todos(p => p.pedir('volver', Math.ceil(personas / 1000) * 2000))
    await enFase('pregunta', 1)
    await gastar('caerse y volver')
    await todos(p => p.pedir('responder', { diapositivaId: 'p2', duranteMs: 100 }))
    await enFase('resultados', 1)
    await gastar('responder a la vez')

    medir('el hilo no se para más de', Math.max(...gastos.map(g => g.pausaMs)), 'ms', 100, 150)
    medir('memoria del servidor', Math.max(...gastos.map(g => g.memoriaMB)), 'MB', 500)
    const minimo = await medirRele(mensajes, (KB * 1000) / mensajes)
    medir('procesador, frente a solo mandar lo mismo', (gastos[0]?.cpuMs ?? 0) / minimo, 'veces')
    return medidas
  } finally {
    sala.acabar()
  }

  /** Lo que cuesta el mismo tráfico sin sala detrás, en milisegundos de procesador. */
  async function medirRele(mensajes: number, bytes: number) {
    const rele = lanzar<OrdenesRele>('./rele.ts')
    try {
      const direccion = await rele.pedir('abrir', { mensajes, bytes: Math.round(bytes) })
      await rele.pedir('gasto')
      await todos((p, { cuantos }) => p.pedir('escucharRele', { direccion, cuantos }))
      return (await rele.pedir('gasto')).cpuMs
    } finally {
      rele.acabar()
    }
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirSala(Number(process.argv[2] ?? 1000))) ? 0 : 1
