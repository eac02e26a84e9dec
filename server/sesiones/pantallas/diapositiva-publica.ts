/** Lo que la sala puede saber de cada diapositiva: se copia campo a campo, así nada nuevo se escapa. */
import { busquedaPublica } from '#shared/caza'
import type { Diapositiva, DiapositivaBase, DiapositivaDe, TipoDiapositiva } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'
import { desordenada } from '../orden'

const DE_TODAS: (keyof DiapositivaBase | 'tipo')[] = [
  'id',
  'tipo',
  'titulo',
  'subtitulo',
  'imagen',
  'tiempo',
  'puntos',
  'anonima',
  'grafico',
  'vinculadaA',
  'traducciones',
  'celebrar',
]
const SUYOS: { [T in Exclude<TipoDiapositiva, 'busqueda'>]: (keyof DiapositivaDe<T>)[] } = {
  eleccion: ['opciones', 'multiple'],
  verdadero_falso: [],
  escribe: ['maxCaracteres'],
  ordenar: ['elementos'],
  deslizador: ['min', 'max', 'paso', 'unidad'],
  sondeo: ['opciones', 'multiple'],
  nube: ['maxPalabras'],
  abierta: ['maxCaracteres', 'muro'],
  escala: ['afirmaciones', 'min', 'max', 'etiquetaMin', 'etiquetaMax'],
  ranking: ['opciones'],
  reparte100: ['opciones', 'total'],
  cuadrante: ['elementos', 'ejeX', 'ejeY', 'min', 'max'],
  preguntas: ['votos'],
  contenido: ['cuerpo', 'diseno'],
  dibujo: ['consigna'],
  pin: ['imagenFondo', 'proporcion', 'maxPines'],
  pizarra: ['plantilla', 'zonas', 'ejeX', 'ejeY', 'maxNotas', 'votosPorPersona'],
  foto: ['reto', 'ganar', 'maxFotos'],
}

export function diapositivaPublica(d: Diapositiva): DiapositivaPublica {
  if (d.tipo === 'busqueda') return busquedaPublica(d)
  const campos: string[] = [...DE_TODAS, ...SUYOS[d.tipo]]
  const dada = d.tipo === 'ordenar' ? desordenada(d) : d
  return Object.fromEntries(Object.entries(dada).filter(([k]) => campos.includes(k))) as DiapositivaPublica
}
