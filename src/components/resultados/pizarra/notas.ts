/** Lo que las vistas de una pizarra saben de sus notas. */
import type { Punto, ZonaPizarra } from '#shared/geometria'
import { acotar, redondear } from '../cifras'
import { numeroDeTexto } from '../numeroDeTexto'
import type { EnTablero } from './colocar-pizarra'

export const nombreZona = (zonas: ZonaPizarra[], zonaId: string | null, sinZona: string) =>
  zonas.find(z => z.id === zonaId)?.nombre ?? sinZona

export const enCss = (parte: number) => `${parte * 100}%`

export const enMilesimas = ({ x, y }: Punto): Punto => ({
  x: redondear(x, 3),
  y: redondear(y, 3),
})

export const dentroDe = ({ x, y }: Punto, sitio?: EnTablero): boolean =>
  sitio !== undefined && Math.abs(x - sitio.x) <= sitio.ancho / 2 && Math.abs(y - sitio.y) <= sitio.alto / 2

/** Hasta donde se puede llevar una nota sin que se salga. */
export const dentroDelTablero = ({ x, y }: Punto, { ancho, alto }: EnTablero): Punto => ({
  x: acotar(x, ancho / 2, 1 - ancho / 2),
  y: acotar(y, alto / 2, 1 - alto / 2),
})

/** Cada nota, un poco torcida y siempre igual: a un lado o al otro. */
export const anguloNota = (id: string) => ((Math.abs(numeroDeTexto(id) | 0) % 7) - 3) / 2
