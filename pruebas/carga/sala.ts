/** Una sala llena: cuánto tarda en entrar y en responder la gente, y cuánto le cuesta al servidor. */
import { availableParallelism } from 'node:os'
import { pathToFileURL } from 'node:url'
import { io } from 'socket.io-client'
import type { Diapositiva } from '#shared/diapositivas'
import { AJUSTES_POR_DEFECTO } from '#shared/presentaciones'
import type { VistaPresentador } from '#shared/vistas'
import { recibirVistas } from '@/components/comun/receptor'
import { imprimirMedidas, type Medida } from './medidas'
import type { OrdenesMoviles } from './moviles'
import { lanzar, type Proceso } from './procesos'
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

/** El valor por debajo del cual queda esa parte de la lista. */
const percentil = (lista: number[], parte: number) =>
  lista.toSorted((a, b) => a - b)[Math.ceil(lista.length * parte) - 1] ?? 0

export async function medirSala(personas: number): Promise<Medida[]> {
  const servidor = lanzar<OrdenesServidor>(
    './servidor.ts',
    process.env.PERFIL ? ['--cpu-prof', '--cpu-prof-dir', process.env.PERFIL] : [],
  )
  const procesos = Array.from({ length: PROCESOS }, () =>
    lanzar<OrdenesMoviles>(
      './moviles.ts',
      process.env.PERFILM ? ['--cpu-prof', '--cpu-prof-dir', process.env.PERFILM] : [],
    ),
  )
  const todos = <T>(hacer: (p: Proceso<OrdenesMoviles>, i: number) => Promise<T>) =>
    Promise.all(procesos.map(hacer))
  const medidas: Medida[] = []
  const medir = (que: string, valor: number, limite: number, unidad: Medida['unidad']) =>
    medidas.push({ que: `${personas} personas: ${que}`, valor, limite, unidad })
  const cronometrar = async (pasos: () => Promise<unknown>) => {
    const desde = performance.now()
    await pasos()
    return (performance.now() - desde) / 1000
  }

  try {
    const direccion = await servidor.pedir('abrir', 0)
    const ahora = new Date().toISOString()
    await servidor.pedir('guardar', {
      id: 'carga',
      titulo: 'Carga',
      tipo: 'reto',
      emoji: '🏋️',
      diapositivas: [pregunta('p1'), pregunta('p2')],
      ajustes: AJUSTES_POR_DEFECTO,
      creadaEn: ahora,
      actualizadaEn: ahora,
    })

    const presenta = io(direccion, { transports: ['websocket'], auth: { cambios: 1 } })
    recibirVistas(presenta)
    let vista: VistaPresentador | undefined
    presenta.on('presentador:vista', (v: VistaPresentador) => {
      vista = v
    })
    const { pin } = await presenta.emitWithAck('presentador:crear', { presentacionId: 'carga' })
    const orden = (nombre: string) => presenta.emitWithAck(`presentador:${nombre}`, { pin })
    const enFase = (fase: string, indice: number) => todos(p => p.pedir('enFase', { fase, indice }))
    let pausa = 0
    let memoria = 0
    const mirar = async (que: string) => {
      const gasto = await servidor.pedir('gasto')
      if (process.env.VER) console.log(que, gasto, vista?.respondidas)
      pausa = Math.max(pausa, gasto.pausaMs)
      memoria = Math.max(memoria, gasto.memoriaMB)
    }

    await servidor.pedir('gasto')
    const llenar = await cronometrar(async () => {
      await todos((p, i) => {
        const desde = Math.floor((personas * i) / PROCESOS)
        const cuantos = Math.floor((personas * (i + 1)) / PROCESOS) - desde
        return p.pedir('entrar', { direccion, pin, desde, cuantos })
      })
      await todos(p => p.pedir('completos', personas))
    })
    medir('entrar todas', llenar, 30, 's')
    const recibido = await todos(p => p.pedir('recibido'))
    medir('recibido por móvil al entrar', recibido.reduce((t, r) => t + r.KB, 0) / personas, 150, 'KB')
    if (process.env.VER) console.log(recibido)
    await mirar('entrar')
    await todos(p => p.pedir('comparar'))
    await mirar('comparar')

    await orden('empezar')
    await orden('siguiente')
    await enFase('pregunta', 0)
    await mirar('abrir')
    let esperas: number[] = []
    const responder = await cronometrar(async () => {
      esperas = (await todos(p => p.pedir('responder', { diapositivaId: 'p1', duranteMs: 3000 }))).flat()
      await enFase('resultados', 0)
    })
    medir('responder todas', responder, 5, 's')
    medir('acuse de una respuesta, mediana', percentil(esperas, 0.5), 50, 'ms')
    medir('acuse de una respuesta, 95 de cada 100', percentil(esperas, 0.95), 50, 'ms')
    medir('acuse de una respuesta, 99 de cada 100', percentil(esperas, 0.99), 100, 'ms')
    await mirar('responder')
    await todos(p => p.pedir('comparar'))

    await orden('siguiente')
    await orden('siguiente')
    await orden('siguiente')
    await enFase('pregunta', 1)
    await mirar('siguiente')
    await cronometrar(() => todos(p => p.pedir('volver', 2000)))
    await enFase('pregunta', 1)
    await mirar('volver')
    await todos(p => p.pedir('responder', { diapositivaId: 'p2', duranteMs: 100 }))
    await enFase('resultados', 1)
    await mirar('responder a la vez')
    medir('pausa más larga del servidor', pausa, 100, 'ms')
    medir('memoria del servidor', memoria, 500, 'MB')
    presenta.disconnect()
    return medidas
  } finally {
    for (const p of [servidor, ...procesos]) p.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirSala(Number(process.argv[2] ?? 1000))) ? 0 : 1
