import type { Punto } from '#shared/geometria'

const CAPAS = 4

/** Los votos de un elemento, en cuatro trazos y no en mil círculos: los de capas distintas se oscurecen al juntarse. */
export const enCapas = (puntos: Punto[]) =>
  Array.from({ length: CAPAS }, (_, capa) =>
    puntos.map(({ x, y }, i) => (i % CAPAS === capa ? `M${x.toFixed(1)} ${y.toFixed(1)}h0` : '')).join(''),
  )
