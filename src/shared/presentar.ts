/** Lo que hay que arreglar en una presentación antes de ponerla delante de nadie. */
import type { Diapositiva } from './diapositivas'
import type { Presentacion } from './presentaciones'

function problema(d: Diapositiva): string | null {
  switch (d.tipo) {
    case 'foto':
      return d.reto.trim() ? null : 'escribe el reto de la caza de fotos.'
    case 'busqueda': {
      if (!d.pistas.length) return 'añade al menos una pista.'
      const mala = d.pistas.findIndex(
        ({ pregunta: p }) => p && (p.opciones.length < 2 || !p.opciones.some(o => o.id === p.correcta)),
      )
      return mala < 0
        ? null
        : `la pregunta de la pista ${mala + 1} necesita 2 opciones y la correcta marcada.`
    }
    case 'pin':
      return d.puntos > 0 && !d.zonaCorrecta
        ? 'marca en la imagen la zona correcta (o quita los puntos).'
        : null
    case 'deslizador':
    case 'cuadrante':
      return d.max > d.min ? null : 'el máximo debe ser mayor que el mínimo.'
    default:
      return null
  }
}

/** La frase del primer problema, o null si se puede presentar. */
export function problemaParaPresentar({ diapositivas }: Pick<Presentacion, 'diapositivas'>): string | null {
  for (const [i, d] of diapositivas.entries()) {
    const frase = problema(d)
    if (frase) return `Diapositiva ${i + 1}: ${frase}`
  }
  return null
}
