/*
 * Draws the average rating of a session next to a star, with how many opinions it comes from.
 * Signs meant for the eye are hidden from screen readers, which get words in their place.
 */
import { Star } from 'lucide-react'
import type { HistorialEntrada } from '#shared/historial'
import { contar, formatearNumero } from '@/components/resultados/cifras'

interface Props {
  valoracion: HistorialEntrada['valoracion']
  /** Cuántas opiniones son, solo para quien no ve la estrella. */
  corta?: boolean
}

export function TextoValoracion({ valoracion, corta }: Props) {
  // Without a rating there is a dash to look at and a phrase to listen to, so the cell is never
  // silent.
  if (!valoracion)
    return (
      <>
        <span aria-hidden="true">—</span>
        <span className="sr-only">Sin valoraciones</span>
      </>
    )
  const media = formatearNumero(valoracion.media)
  const cuantas = contar(valoracion.total, 'opinión', 'opiniones')
  // The tooltip gives the full sentence in both forms, so the count can also be seen in the short
  // one.
  return (
    <span className="whitespace-nowrap" title={`${media} de 5 estrellas · ${cuantas}`}>
      <Star className="mr-1 inline size-[1em] fill-limon align-[-0.125rem]" aria-hidden="true" />
      {media}
      <span className="sr-only"> de 5 estrellas, </span>
      {corta ? (
        <span className="sr-only">{cuantas}</span>
      ) : (
        <span className="text-tinta-suave">
          <span aria-hidden="true"> · </span>
          {cuantas}
        </span>
      )}
    </span>
  )
}
