/** Los puntos y las zonas de una imagen o de una pizarra, y en cuál cae cada punto. */

export interface Punto {
  x: number
  y: number
}
/** Círculo en el cuadrado unidad de la imagen; el radio, en anchos de imagen. */
export interface ZonaCorrecta extends Punto {
  radio: number
}
export interface ZonaPizarra extends Punto {
  id: string
  nombre: string
  ancho: number
  alto: number
}

/** El radio va en anchos de imagen: solo la altura se corrige, y la zona se ve redonda. */
export function pinDentro(pin: Punto, zona: ZonaCorrecta, proporcion: number): boolean {
  const dx = pin.x - zona.x
  const dy = (pin.y - zona.y) / (proporcion > 0 ? proporcion : 1)
  return dx * dx + dy * dy <= zona.radio * zona.radio + 1e-12
}

/** El id de la primera zona que contiene el punto, o null. */
export function zonaDe(zonas: readonly ZonaPizarra[], x: number, y: number): string | null {
  const margen = 1e-9
  const zona = zonas.find(
    z => x >= z.x - margen && x <= z.x + z.ancho + margen && y >= z.y - margen && y <= z.y + z.alto + margen,
  )
  return zona?.id ?? null
}
