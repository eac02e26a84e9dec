/** Las zonas con que empieza cada plantilla de pizarra, y qué notas enseña un móvil. */
import type { PlantillaPizarra } from './diapositivas'
import type { ZonaPizarra } from './geometria'
import type { NotaResultado, ResultadosDe } from './resultados'

const NOMBRES: Record<PlantillaPizarra, string[]> = {
  libre: [''],
  '2x2': ['Victorias rápidas', 'Grandes apuestas', 'Pequeños detalles', 'Mejor dejarlo'],
  dafo: ['Debilidades', 'Amenazas', 'Fortalezas', 'Oportunidades'],
  retro: ['Ha ido bien', 'A mejorar', 'Ideas'],
  empezar_dejar_seguir: ['Empezar', 'Dejar', 'Seguir'],
}

/** Cuatro zonas van en rejilla de dos por dos; las demás, en columnas. */
export function zonasPorDefecto(plantilla: PlantillaPizarra): ZonaPizarra[] {
  const nombres = NOMBRES[plantilla]
  const columnas = nombres.length === 4 ? 2 : nombres.length
  const filas = nombres.length / columnas
  return nombres.map((nombre, i) => ({
    id: `z${i + 1}`,
    nombre,
    x: (i % columnas) / columnas,
    y: Math.floor(i / columnas) / filas,
    ancho: 1 / columnas,
    alto: 1 / filas,
  }))
}

/** Zona por zona, en el orden en que vienen; al final, las que no están en ninguna. */
export function notasPorZona(
  zonas: readonly Pick<ZonaPizarra, 'id' | 'nombre'>[],
  notas: NotaResultado[],
  sinZona: string,
) {
  const secciones = zonas.map(({ id, nombre }) => ({ id, nombre, notas: notas.filter(n => n.zonaId === id) }))
  const sueltas = notas.filter(n => !zonas.some(z => z.id === n.zonaId))
  return sueltas.length ? [...secciones, { id: '', nombre: sinZona, notas: sueltas }] : secciones
}

/** Lo que ocupa una en la pantalla grande, en partes de la pizarra. */
export const NOTA = { ancho: 0.14, alto: 0.17 }

/** En una sala llena las notas son megas, y nadie las mira todas: un móvil pide más cuando llega a las últimas. */
export const NOTAS_POR_PARTE = 300
/** Tantas, en partes enteras: así muchos móviles ven las mismas. */
export const enPartes = (notas: number): number => Math.ceil(notas / NOTAS_POR_PARTE) * NOTAS_POR_PARTE

/**
 * De las notas de la sala, las que enseña un móvil que ha pedido hasta tantas; las demás no le llegan. Mientras se
 * escribe, solo las propias, que van en `miRespuesta`. Cuando ya no se vota, las más votadas van delante; mientras se vota,
 * las que diga su id, que es un sorteo: por orden de llegada, a las últimas no las votaría nadie.
 */
export function notasALaVista(r: ResultadosDe<'notas'>, hasta = NOTAS_POR_PARTE): ResultadosDe<'notas'> {
  const { notas, etapa } = r
  if (etapa === 'escribiendo') return notas.length ? { ...r, notas: [] } : r
  if (notas.length <= NOTAS_POR_PARTE) return r
  const enOrden = notas.toSorted(
    etapa === 'votando' ? (a, b) => (a.id < b.id ? -1 : 1) : (a, b) => b.votos - a.votos,
  )
  if (notas.length <= hasta) return { ...r, notas: enOrden }
  return { ...r, notas: enOrden.slice(0, hasta), total: notas.length }
}
