import type { CambioCasilla } from '#shared/juego'
import { type FabricaModo, modoBase } from './modulo'
import { aspirantes, ganadoresDelante } from './podio'

const ANCHO = 6
const ALTO = 4
const CASILLAS_POR_PREGUNTA = 4
const FRACCION_VICTORIA = 0.6
/** Una esquina por equipo. */
const SALIDAS = [0, 23, 5, 18]

/** Por arriba y por abajo pueden salirse del mapa: esas no son de nadie. */
const vecinas = (c: number): number[] => [
  ...(c % ANCHO > 0 ? [c - 1] : []),
  ...(c % ANCHO < ANCHO - 1 ? [c + 1] : []),
  c - ANCHO,
  c + ANCHO,
]

/** Los equipos se reparten un mapa según cuántos de los suyos aciertan. */
export const conquista: FabricaModo = contexto => {
  const equipos = contexto.equipos.map(e => e.id)
  const casillas: (string | null)[] = Array.from({ length: ANCHO * ALTO }, () => null)
  let ultimos: CambioCasilla[] = []
  let terminada = false
  let ganador: string | null = null

  const de = (dueno: string | null) => [...casillas.keys()].filter(c => casillas[c] === dueno)
  const cuantas = (equipoId: string) => de(equipoId).length
  /** Equipos de más a menos casillas; a igualdad, en su orden. */
  const porCasillas = (ids: string[]) => ids.toSorted((a, b) => cuantas(b) - cuantas(a))

  /** La casilla que más le conviene: junto a las suyas si puede ser. */
  const elegir = (equipoId: string, candidatas: number[]) =>
    candidatas.find(c => vecinas(c).some(v => casillas[v] === equipoId)) ?? candidatas[0]

  /** Una casilla libre o, con el mapa lleno, una del rival más fuerte. */
  function tomar(equipoId: string): CambioCasilla | undefined {
    const libres = de(null)
    const salida = SALIDAS[equipos.indexOf(equipoId)]
    if (salida !== undefined && libres.includes(salida) && !cuantas(equipoId))
      return { casilla: salida, equipoId, robada: false }
    const [rival] = porCasillas(equipos.filter(id => id !== equipoId))
    const casilla = elegir(equipoId, libres.length || rival === undefined ? libres : de(rival))
    return casilla === undefined ? undefined : { casilla, equipoId, robada: !libres.length }
  }

  /** Lo ganado es de su pregunta: en otra diapositiva no vuelve a ganarse. */
  const olvidar = () => {
    ultimos = []
  }

  return {
    ...modoBase('conquista'),
    alAbrirDiapositiva: olvidar,
    alVolverDiapositiva: olvidar,
    alRevelar({ resultados }) {
      if (terminada) return
      const gente = contexto.participantes()
      const partes = equipos.map(equipoId => {
        const miembros = gente.filter(p => p.equipoId === equipoId)
        const aciertos = miembros.filter(p => resultados.get(p.id)?.correcta).length
        return { equipoId, parte: miembros.length ? aciertos / miembros.length : 0 }
      })
      ultimos = []
      for (const { equipoId, parte } of partes.sort((a, b) => b.parte - a.parte))
        for (let n = Math.round(parte * CASILLAS_POR_PREGUNTA); n > 0; n--) {
          const cambio = tomar(equipoId)
          if (!cambio) break
          casillas[cambio.casilla] = equipoId
          ultimos.push(cambio)
        }
      ganador = equipos.find(id => cuantas(id) > casillas.length * FRACCION_VICTORIA) ?? null
      terminada = ganador !== null
    },
    terminado: () => terminada,
    alTerminar() {
      terminada = true
      const [primero = '', segundo = ''] = porCasillas(aspirantes(contexto))
      ganador = cuantas(primero) > cuantas(segundo) ? primero : null
    },
    compararPodio: (a, b) => ganadoresDelante(ganador, a, b),
    // Los puntos solo deciden si la partida se corta antes.
    compararPodioEquipos: (a, b) =>
      terminada ? cuantas(b.equipo.id) - cuantas(a.equipo.id) : b.puntos - a.puntos,
    estadoPublico: () => ({
      modo: 'conquista',
      ancho: ANCHO,
      alto: ALTO,
      casillas: [...casillas],
      ultimos: ultimos.map(c => ({ ...c })),
      ganador,
    }),
  }
}
conquista.equiposMax = 4
