/** Lo que la sala puede saber de cada diapositiva: se copia campo a campo, así nada nuevo se escapa. */
import { createHmac, randomBytes } from 'node:crypto'
import { barajarCon, crearAzar } from '#shared/azar'
import { busquedaPublica } from '#shared/caza'
import type { Diapositiva, DiapositivaBase, DiapositivaDe, TipoDiapositiva } from '#shared/diapositivas'
import type { DiapositivaPublica } from '#shared/vistas'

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
  const publica = Object.fromEntries(Object.entries(d).filter(([k]) => campos.includes(k)))
  return (d.tipo === 'ordenar' ? desordenada(d, publica) : publica) as DiapositivaPublica
}

/** El orden guardado es la solución: tampoco puede quedar en el de las traducciones. */
function desordenada(d: DiapositivaDe<'ordenar'>, publica: object): object {
  const orden = barajarIds(d)
  const enOrden = <T>(de: (id: string) => T | undefined) => orden.flatMap(id => de(id) ?? [])
  const traducciones = Object.entries(d.traducciones ?? {}).map(([idioma, { opciones, ...textos }]) => [
    idioma,
    {
      ...textos,
      ...(opciones && {
        opciones: Object.fromEntries(
          enOrden(id => (Object.hasOwn(opciones, id) ? [[id, opciones[id]]] : undefined)),
        ),
      }),
    },
  ])
  return {
    ...publica,
    elementos: enOrden(id => d.elementos.find(e => e.id === id)),
    ...(d.traducciones && { traducciones: Object.fromEntries(traducciones) }),
  }
}

const SECRETO = randomBytes(32)

/**
 * Un orden al azar que, casi seguro, no es el bueno. Hay uno por número: de salir otro cada vez, quien los pidiera todos
 * vería cuál no sale nunca.
 */
export function barajarIds({ elementos }: DiapositivaDe<'ordenar'>, cual = 0): string[] {
  const bueno = elementos.map(e => e.id)
  const semilla = createHmac('sha256', SECRETO).update(JSON.stringify([cual, ...bueno]))
  const azar = crearAzar(semilla.digest().readUInt32LE())
  let orden = barajarCon(bueno, azar)
  for (let i = 0; i < 5 && bueno.length > 1 && orden.every((id, j) => id === bueno[j]); i++)
    orden = barajarCon(bueno, azar)
  return orden
}
