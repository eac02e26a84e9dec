/** Las zonas con que empieza cada plantilla de pizarra. */
import type { PlantillaPizarra } from './diapositivas'
import type { ZonaPizarra } from './geometria'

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
