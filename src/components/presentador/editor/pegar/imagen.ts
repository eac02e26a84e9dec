import type { Diapositiva, DiapositivaDe } from '#shared/diapositivas'

/** Lo que cambia en un pin con otra imagen que señalar. */
export async function fondoDe(imagenFondo: string) {
  const medida = new Image()
  medida.src = imagenFondo
  await medida.decode()
  const proporcion = Math.min(5, Math.max(0.2, medida.naturalWidth / medida.naturalHeight))
  return { imagenFondo, proporcion }
}

/** Si sus opciones pueden llevar imagen. */
export const puedenLlevarla = (d: Diapositiva): d is DiapositivaDe<'eleccion' | 'sondeo'> =>
  d.tipo === 'eleccion' || d.tipo === 'sondeo'

/** Cómo queda una diapositiva con una imagen en el sitio que le toca: en una opción, si se dice y puede llevarla. */
export async function conImagen(imagen: string, opcion?: string) {
  const fondo = await fondoDe(imagen)
  return (d: Diapositiva): Diapositiva => {
    if (d.tipo === 'pin') return { ...d, ...fondo }
    if (opcion && puedenLlevarla(d))
      return { ...d, opciones: d.opciones.map(o => (o.id === opcion ? { ...o, imagen } : o)) }
    return { ...d, imagen }
  }
}
