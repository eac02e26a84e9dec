/** Con qué dibujar los resultados guardados de una diapositiva. */
import { DATOS_TIPO, type Diapositiva } from '#shared/diapositivas'
import type { DiapositivaInforme } from '#shared/informes'
import type { Resultados } from '#shared/resultados'
import { nuevaDiapositiva, TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { suma } from './cifras'

/** La que se jugó; en un informe que no la trae, una hecha con lo que dicen los resultados. */
export function diapositivaParaResultados(d: DiapositivaInforme): Diapositiva {
  const { jugada, opciones } = d
  if (!jugada) return deducir(d)
  const { lista } = DATOS_TIPO[d.tipo]
  return { ...jugada, ...(lista && { [lista]: opciones }) } as Diapositiva
}

/** Las opciones que no se conocen se llaman como su id. */
function deducir({
  indice,
  titulo,
  tipo,
  respuestas,
  resultados,
  opciones = [],
}: DiapositivaInforme): Diapositiva {
  const conocidas = new Set(opciones.map(o => o.id))
  const sinNombre = idsDe(resultados).filter(id => !conocidas.has(id))
  const lista = [...opciones, ...sinNombre.map(id => ({ id, texto: id }))]
  const [min, max] = rangoDe(resultados)
  const deducido = {
    id: `informe-${indice}`,
    titulo,
    tiempo: null,
    puntos: 0,
    correctas: [],
    multiple: resultados.tipo === 'conteo' && suma(Object.values(resultados.conteo)) > respuestas,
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
  const tipoVisto = esTipo(tipo) ? tipo : 'sondeo'
  return { ...nuevaDiapositiva(tipoVisto), ...deducido } as Diapositiva
}

const esTipo = (tipo: string): tipo is Diapositiva['tipo'] => Object.hasOwn(TIPOS_DIAPOSITIVA, tipo)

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
