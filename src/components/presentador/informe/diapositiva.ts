/** Con qué se dibujan los resultados guardados de una diapositiva. */
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { DiapositivaInforme } from '#shared/informes'
import type { Presentacion } from '#shared/presentaciones'
import type { Resultados } from '#shared/resultados'
import { nuevaDiapositiva, TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { suma } from '@/components/resultados/cifras'

/** De 0 a 100. */
export const participacionDiapositiva = (
  { respuestas }: Pick<DiapositivaInforme, 'respuestas'>,
  participantes: number,
): number => (participantes > 0 ? Math.min(100, (respuestas / participantes) * 100) : 0)

/** La que hoy ocupa su sitio, si sigue siendo del mismo tipo; si no, una hecha con lo que dicen los resultados. */
export function diapositivaParaResultados(
  { indice, titulo, tipo, resultados }: DiapositivaInforme,
  presentacion?: Presentacion,
): Diapositiva {
  const deHoy = presentacion?.diapositivas[indice]
  if (deHoy?.tipo === tipo) return deHoy
  const lista = idsDe(resultados).map(id => ({ id, texto: id }))
  const [min, max] = rangoDe(resultados)
  const deducido = {
    id: `informe-${indice}`,
    titulo,
    tiempo: null,
    puntos: 0,
    correctas: [],
    multiple: false,
    opciones: lista,
    elementos: lista,
    afirmaciones: lista,
    min,
    max,
    etiquetaMin: '',
    etiquetaMax: '',
    ejeX: 'X',
    ejeY: 'Y',
  }
  const tipoVisto = Object.hasOwn(TIPOS_DIAPOSITIVA, tipo) ? tipo : 'sondeo'
  return { ...nuevaDiapositiva(tipoVisto), ...deducido } as Diapositiva
}

function idsDe(r: Resultados): string[] {
  switch (r.tipo) {
    case 'conteo':
      return Object.keys(r.conteo)
    case 'reparto':
      return Object.keys(r.totales)
    case 'orden':
      return Object.keys(r.puntuacion)
    case 'escalas':
    case 'cuadrante':
      return Object.keys(r.medias)
    default:
      return []
  }
}

/** Entre qué valores se respondía. */
function rangoDe(r: Resultados): [min: number, max: number] {
  const abarcar = (valores: number[]): [number, number] => [Math.min(0, ...valores), Math.max(10, ...valores)]
  if (r.tipo === 'numerico') return abarcar(r.valores)
  if (r.tipo === 'cuadrante') return abarcar(Object.values(r.medias).flatMap(({ x, y }) => [x, y]))
  if (r.tipo !== 'escalas') return [0, 10]
  // La media de una afirmación dice qué nota es la primera de su distribución.
  const [id, votos = []] = Object.entries(r.distribucion).find(([, votos]) => suma(votos) > 0) ?? []
  const sitio = suma(votos.map((n, i) => n * i)) / suma(votos)
  const min = id ? Math.round((r.medias[id] ?? 1) - sitio) : 1
  return [min, min + Math.max(1, votos.length - 1)]
}

/** El que llegue de otra versión se lee tal cual. */
export const nombreTipo = (tipo: string): string =>
  Object.hasOwn(TIPOS_DIAPOSITIVA, tipo) ? TIPOS_DIAPOSITIVA[tipo as TipoDiapositiva].nombre : tipo
