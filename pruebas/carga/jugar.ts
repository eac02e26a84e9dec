/** Las rondas que más pesan, con toda la sala jugando: una sala en cada modo de juego. */
import { pathToFileURL } from 'node:url'
import { type Diapositiva, tienePuntos } from '#shared/diapositivas'
import type { IdModo } from '#shared/modos'
import { contarGasto, imprimirMedidas, type Medida, percentil } from './medidas'
import { montarSala } from './montaje'
import { FASES, RONDAS, type Ronda } from './rondas'

const conImagenes = ({ tipo }: Diapositiva) => tipo === 'foto' || tipo === 'dibujo'

export async function medirRondas(personas: number, cuales = RONDAS): Promise<Medida[]> {
  const jugadas: Awaited<ReturnType<typeof jugar>> = []
  for (const juego of new Set(cuales.map(r => r.juego)))
    jugadas.push(
      ...(await jugar(
        personas,
        juego,
        cuales.filter(r => r.juego === juego),
      )),
    )
  const memoria = (imagenes: boolean) =>
    Math.max(0, ...jugadas.filter(j => conImagenes(j.d) === imagenes).map(j => j.memoriaMB))
  const medir = (que: string, valor: number, limite: number, unidad: Medida['unidad']): Medida => ({
    que,
    personas,
    valor,
    limite,
    unidad,
  })
  return [
    ...jugadas.map(({ d, acuses }) => medir(`${d.titulo}: acuse`, percentil(acuses, 0.95), 50, 'ms')),
    medir('en esas rondas, el hilo no se para más de', Math.max(...jugadas.map(j => j.pausaMs)), 100, 'ms'),
    medir('memoria, sin imágenes', memoria(false), 500, 'MB'),
    medir('memoria, con hasta mil dibujos o fotos', memoria(true), Number.POSITIVE_INFINITY, 'MB'),
  ]
}

async function jugar(personas: number, juego: IdModo = 'clasico', rondas: Ronda[]) {
  const sala = await montarSala(personas, Math.ceil(personas / 100), {
    juego,
    diapositivas: rondas.map(r => r.d),
  })
  const { servidor, pin, todos, orden, enFase } = sala
  try {
    const credenciales = await servidor.pedir('sentar', { pin, personas })
    await todos((p, gente) => {
      const suyas = credenciales.slice(gente.desde, gente.desde + gente.cuantos)
      return p.pedir('conectar', { ...gente, credenciales: suyas })
    })
    await orden('empezar')
    const jugadas = []
    for (const [indice, { d, piden }] of rondas.entries()) {
      const ronda = RONDAS.findIndex(r => r.d.id === d.id)
      await servidor.pedir('gasto')
      await orden('ir', { indice })
      const acuses: number[] = []
      for (const fase of FASES) {
        if (fase === 'pregunta' && tienePuntos(d)) await orden('siguiente')
        if (fase === 'resultados') await orden('revelar')
        if (fase === 'preparacion' && !piden[fase]) continue
        await enFase(fase, indice)
        if (!piden[fase]) continue
        acuses.push(...(await todos(p => p.pedir('jugar', { ronda, fase, personas }))).flat())
      }
      if (!conImagenes(d)) await todos(p => p.pedir('comparar'))
      // Los premios de lo votado.
      await orden('siguiente')
      const gasto = await servidor.pedir('gasto')
      contarGasto(`${personas} personas, ${d.titulo}`, gasto, acuses)
      jugadas.push({ d, acuses, ...gasto })
    }
    await orden('terminar')
    contarGasto(`${personas} personas, cerrar la sala`, await servidor.pedir('gasto'))
    return jugadas
  } finally {
    sala.acabar()
  }
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const [personas = 1000, ...titulos] = process.argv.slice(2)
  const cuales = RONDAS.filter(r => !titulos.length || titulos.some(t => r.d.titulo.includes(`${t}`)))
  process.exitCode = imprimirMedidas(await medirRondas(Number(personas), cuales)) ? 0 : 1
}
