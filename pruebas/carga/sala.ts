/** Una sala llena: cuánto tarda en entrar y en responder la gente, y cuánto le cuesta al servidor. */
import { availableParallelism } from 'node:os'
import { pathToFileURL } from 'node:url'
import { io } from 'socket.io-client'
import type { Diapositiva } from '#shared/diapositivas'
import { imprimirMedidas, type Medida, percentil } from './medidas'
import type { OrdenesMoviles } from './moviles'
import { lanzar, type Proceso } from './procesos'
import type { OrdenesRele } from './rele'
import type { OrdenesServidor } from './servidor'

const PROCESOS = Math.max(2, Math.min(6, availableParallelism() - 2))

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

export async function medirSala(personas: number): Promise<Medida[]> {
  const servidor = lanzar<OrdenesServidor>('./servidor.ts')
  const procesos = Array.from({ length: PROCESOS }, () => lanzar<OrdenesMoviles>('./moviles.ts'))
  const todos = <T>(hacer: (p: Proceso<OrdenesMoviles>, i: number) => Promise<T>) =>
    Promise.all(procesos.map(hacer))
  /** Qué personas lleva cada proceso. */
  const reparto = (i: number) => {
    const desde = Math.floor((personas * i) / PROCESOS)
    return { desde, cuantos: Math.floor((personas * (i + 1)) / PROCESOS) - desde }
  }
  const miles = Math.ceil(personas / 1000)
  const medidas: Medida[] = []
  // Más de mil personas tienen que poder jugar; los objetivos son para mil.
  const medir = (que: string, valor: number, objetivo: number, unidad: Medida['unidad']) => {
    const limite = personas > 1000 ? Number.POSITIVE_INFINITY : objetivo
    medidas.push({ que: `${personas} personas: ${que}`, valor, limite, unidad })
  }

  try {
    const direccion = await servidor.pedir('abrir')
    const sala = await servidor.pedir('crear', { diapositivas: [pregunta('p1'), pregunta('p2')] })
    const { pin } = sala
    const presenta = io(direccion, { transports: ['websocket'], auth: { cambios: 1 } })
    const orden = (nombre: string, datos = {}) =>
      presenta.emitWithAck(`presentador:${nombre}`, { pin, ...datos })
    const enFase = (fase: string, indice: number) => todos(p => p.pedir('enFase', { fase, indice }))
    await orden('unirse', sala)
    // La primera página del proceso cuesta más que las demás: la abre quien presenta, para probar.
    await (await fetch(`${direccion}/j/${pin}`)).text()
    const gastos = [await servidor.pedir('gasto')]
    gastos.length = 0

    const entrar = await segundos(async () => {
      await todos((p, i) => p.pedir('entrar', { direccion, pin, porAtento: miles ** 2, ...reparto(i) }))
      await todos(p => p.pedir('completos', personas))
    })
    gastos.push(await servidor.pedir('gasto'))
    const recibido = await todos(p => p.pedir('recibido'))
    const mensajes = Math.ceil(sumar(recibido.map(r => r.mensajes)) / personas)
    const KB = sumar(recibido.map(r => r.KB)) / personas
    medir('entran todas', entrar, 30, 's')
    medir('le llega a cada móvil al entrar', KB, 150, 'KB')
    await todos(p => p.pedir('comparar'))

    await orden('empezar')
    await orden('siguiente')
    await enFase('pregunta', 0)
    let acuses: number[] = []
    const responder = await segundos(async () => {
      acuses = (await todos(p => p.pedir('responder', { diapositivaId: 'p1', duranteMs: 3000 }))).flat()
      await enFase('resultados', 0)
    })
    medir('responden todas', responder, 5, 's')
    medir('acuse de una respuesta, la mitad', percentil(acuses, 0.5), 50, 'ms')
    medir('acuse de una respuesta, 95 de cada 100', percentil(acuses, 0.95), 50, 'ms')
    medir('acuse de una respuesta, 99 de cada 100', percentil(acuses, 0.99), 100, 'ms')
    gastos.push(await servidor.pedir('gasto'))
    await todos(p => p.pedir('comparar'))

    // Se corta la Wi‑Fi de la sala, y luego responden todas en la última décima.
    for (let i = 0; i < 3; i++) await orden('siguiente')
    await enFase('pregunta', 1)
    await todos(p => p.pedir('volver', miles * 2000))
    await enFase('pregunta', 1)
    gastos.push(await servidor.pedir('gasto'))
    await todos(p => p.pedir('responder', { diapositivaId: 'p2', duranteMs: 100 }))
    await enFase('resultados', 1)
    gastos.push(await servidor.pedir('gasto'))
    presenta.disconnect()
    if (process.env.VER) console.log(gastos)

    medir('el hilo no se para más de', Math.max(...gastos.map(g => g.pausaMs)), 100, 'ms')
    medir('memoria del servidor', Math.max(...gastos.map(g => g.memoriaMB)), 500, 'MB')
    const minimo = await medirRele(mensajes, (KB * 1000) / mensajes)
    medir('procesador, frente a solo mandar lo mismo', (gastos[0]?.cpuMs ?? 0) / minimo, 10, 'veces')
    return medidas
  } finally {
    for (const p of [servidor, ...procesos]) p.acabar()
  }

  /** Lo que cuesta el mismo tráfico sin sala detrás, en milisegundos de procesador. */
  async function medirRele(mensajes: number, bytes: number) {
    const rele = lanzar<OrdenesRele>('./rele.ts')
    try {
      const direccion = await rele.pedir('abrir', { mensajes, bytes: Math.round(bytes) })
      await rele.pedir('gasto')
      await todos((p, i) => p.pedir('escucharRele', { direccion, cuantos: reparto(i).cuantos }))
      return (await rele.pedir('gasto')).cpuMs
    } finally {
      rele.acabar()
    }
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirSala(Number(process.argv[2] ?? 1000))) ? 0 : 1
