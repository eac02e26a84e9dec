/** Las rondas que más pesan, con toda la sala jugando: una sala en cada modo de juego. */
import { pathToFileURL } from 'node:url'
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { IdModo } from '#shared/modos'
import { contarGasto, imprimirMedidas, type Medida, objetivo, percentil } from './medidas'
import { montarSala } from './montaje'
import { FASES, RONDAS, type Ronda } from './rondas'
import type { Gasto } from './sonda'

interface Jugada extends Gasto {
  d: Diapositiva
  /** Lo que tardó cada acuse. */
  acuses: number[]
  /** Lo que se para el hilo al cerrar su sala. */
  cierreMs: number
}
const conImagenes = ({ d }: { d: Diapositiva }) =>
  d.tipo === 'foto' || d.tipo === 'dibujo' || (d.tipo === 'busqueda' && d.pistas.some(p => p.caza))

export async function medirRondas(personas: number, cuales = RONDAS): Promise<Medida[]> {
  const jugadas: Jugada[] = []
  for (const juego of new Set(cuales.map(r => r.juego))) {
    const rondas = cuales.filter(r => r.juego === juego)
    jugadas.push(...(await jugar(personas, juego, rondas)))
  }
  const peor = (de: 'pausaMs' | 'cierreMs' | 'memoriaMB', lista = jugadas) =>
    Math.max(0, ...lista.map(j => j[de]))
  const sinImagenes = jugadas.filter(j => !conImagenes(j))
  const medidas: Omit<Medida, 'personas'>[] = [
    ...jugadas.map(({ d, acuses }) => ({
      que: `${d.titulo}: acuse`,
      valor: percentil(acuses, 0.95),
      limite: objetivo(personas, 50, 50),
      unidad: 'ms' as const,
    })),
    {
      que: 'en esas rondas, el hilo no se para más de',
      valor: peor('pausaMs'),
      limite: objetivo(personas, 100, 150),
      unidad: 'ms',
    },
    {
      que: 'al cerrar la sala con todo ello, se para',
      valor: peor('cierreMs'),
      limite: objetivo(personas, 100, 150),
      unidad: 'ms',
    },
    {
      que: 'memoria, sin imágenes',
      valor: peor('memoriaMB', sinImagenes),
      limite: objetivo(personas, 500),
      unidad: 'MB',
    },
    {
      que: 'memoria, con hasta mil dibujos o fotos',
      valor: peor('memoriaMB', jugadas.filter(conImagenes)),
      unidad: 'MB',
    },
  ]
  return medidas.map(m => ({ ...m, personas }))
}

async function jugar(personas: number, juego: IdModo = 'clasico', rondas: Ronda[]): Promise<Jugada[]> {
  const diapositivas = rondas.map(r => r.d)
  const sala = await montarSala(personas, Math.ceil(personas / 100), { juego, diapositivas })
  const { servidor, pin, todos, orden, enFase } = sala

  /** Todas las fases de una ronda, y lo que tardó cada acuse. */
  async function pasar({ d, piden }: Ronda, indice: number): Promise<number[]> {
    const ronda = RONDAS.findIndex(r => r.d.id === d.id)
    const acuses: number[] = []
    await orden('ir', { indice })
    for (const fase of FASES) {
      if (fase === 'preparacion' && !piden[fase]) continue
      if (fase === 'pregunta' && tienePuntos(d)) await orden('siguiente')
      if (fase === 'resultados') await orden('revelar')
      await enFase(fase, indice)
      if (piden[fase]) acuses.push(...(await todos(p => p.pedir('jugar', { ronda, fase, personas }))).flat())
    }
    return acuses
  }

  try {
    const tiempoExtra = rondas.some(r => r.masTiempo)
    const credenciales = await servidor.pedir('sentar', { pin, personas, tiempoExtra })
    await todos((p, gente) => {
      const suyas = credenciales.slice(gente.desde, gente.desde + gente.cuantos)
      return p.pedir('conectar', { ...gente, credenciales: suyas })
    })
    await orden('empezar')
    const jugadas: Omit<Jugada, 'cierreMs'>[] = []
    for (const [indice, ronda] of rondas.entries()) {
      await servidor.pedir('gasto')
      const acuses = await pasar(ronda, indice)
      if (!conImagenes(ronda)) await todos(p => p.pedir('comparar'))
      // Los premios de lo votado.
      await orden('siguiente')
      const gasto = await servidor.pedir('gasto')
      contarGasto(`${personas} personas, ${ronda.d.titulo}`, gasto, acuses)
      jugadas.push({ d: ronda.d, acuses, ...gasto })
    }
    await orden('terminar')
    const cierre = await servidor.pedir('gasto')
    contarGasto(`${personas} personas, cerrar la sala`, cierre)
    return jugadas.map(j => ({ ...j, cierreMs: cierre.pausaMs }))
  } finally {
    sala.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const [personas = 1000, ...titulos] = process.argv.slice(2)
  const cuales = RONDAS.filter(r => !titulos.length || titulos.some(t => r.d.titulo.includes(`${t}`)))
  process.exitCode = imprimirMedidas(await medirRondas(Number(personas), cuales)) ? 0 : 1
}
