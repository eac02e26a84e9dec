/** Muchas salas a la vez: ninguna nota lo que pasa en las demás. */
import { pathToFileURL } from 'node:url'
import { io, type Socket } from 'socket.io-client'
import type { Diapositiva } from '#shared/diapositivas'
import { presentacion } from './almacen'
import { contarGasto, imprimirMedidas, type Medida, percentil } from './medidas'
import type { OrdenesMoviles } from './moviles'
import { lanzar } from './procesos'
import type { OrdenesServidor } from './servidor'

const SALAS = 50
/** La gente de cada sala y cuánto pesa lo que se presenta. */
const CASOS = [
  { personas: 30, megas: 0 },
  { personas: 60, megas: 2 },
]
const FOTOGRAFOS = 30
const PROCESOS = 5
const DURANTE_MS = 3000

const base = { titulo: '¿Qué?', tiempo: null, puntos: 0 }
const encuesta: Diapositiva = {
  ...base,
  id: 'encuesta',
  tipo: 'eleccion',
  opciones: ['a', 'b'].map(id => ({ id, texto: id })),
  correctas: [],
  multiple: false,
}
const fotos: Diapositiva = {
  ...base,
  id: 'fotos',
  tipo: 'foto',
  reto: 'Algo azul',
  ganar: 'votos',
  maxFotos: 1,
}

export async function medirVecinas(): Promise<Medida[]> {
  const medidas: Medida[] = []
  for (const caso of CASOS) medidas.push(...(await medirCaso(caso)))
  return medidas
}

async function medirCaso({ personas, megas }: (typeof CASOS)[number]): Promise<Medida[]> {
  const servidor = lanzar<OrdenesServidor>('./servidor.ts')
  const moviles = Array.from({ length: PROCESOS + 1 }, () => lanzar<OrdenesMoviles>('./moviles.ts'))
  const [fotografos, ...grupos] = moviles
  const pantallas: Socket[] = []
  const relleno = presentacion('clase', megas).diapositivas
  try {
    const direccion = await servidor.pedir('abrir')
    /** Una sala con su gente y la pregunta abierta. */
    async function abrir(proceso: (typeof moviles)[0], diapositiva: Diapositiva, cuantos: number) {
      const sala = await servidor.pedir('crear', { diapositivas: [diapositiva, ...relleno] })
      const presenta = io(direccion, { transports: ['websocket'], auth: { cambios: 1 }, forceNew: true })
      pantallas.push(presenta)
      await presenta.emitWithAck('presentador:unirse', sala)
      await proceso.pedir('entrar', { direccion, pin: sala.pin, desde: 0, cuantos, porAtento: 1 })
      await presenta.emitWithAck('presentador:empezar', { pin: sala.pin })
    }
    const responder = async (duranteMs: number) => {
      const pedidas = grupos.map(p => p.pedir('responder', { diapositivaId: 'encuesta', duranteMs }))
      return (await Promise.all(pedidas)).flat()
    }

    await Promise.all(
      grupos.map(async (p, i) => {
        for (let n = i; n < SALAS; n += PROCESOS) await abrir(p, encuesta, personas)
      }),
    )
    if (fotografos) await abrir(fotografos, fotos, FOTOGRAFOS)
    await servidor.pedir('gasto')

    const desde = performance.now()
    const compartidas = fotografos
      ?.pedir('compartirFotos', { diapositivaId: 'fotos', fotos: FOTOGRAFOS, duranteMs: DURANTE_MS })
      .then(() => (performance.now() - desde) / 1000)
    const acuses = await responder(DURANTE_MS)
    const fotosEn = (await compartidas) ?? 0
    const gasto = await servidor.pedir('gasto')
    const que = `${SALAS} salas de ${personas}${megas ? ` con ${megas} MB` : ''}`
    contarGasto(que, gasto, acuses)
    return [
      { que: `${que}: acuse`, valor: percentil(acuses, 0.95), limite: 50, unidad: 'ms' },
      { que: `${que}: en otra, todos ven ${FOTOGRAFOS} fotos`, valor: fotosEn, limite: 15, unidad: 's' },
      { que: `${que}: el hilo no se para más de`, valor: gasto.pausaMs, limite: 100, unidad: 'ms' },
    ]
  } finally {
    for (const p of pantallas) p.disconnect()
    for (const p of [servidor, ...moviles]) p.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href)
  process.exitCode = imprimirMedidas(await medirVecinas()) ? 0 : 1
