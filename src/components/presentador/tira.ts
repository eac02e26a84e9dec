import type { FocusEvent } from 'react'

/** Para lo que en un móvil es una fila que se desliza: lo que recibe el foco con el teclado se ve entero. */
export const alEnfocarEnTira = ({ target }: FocusEvent<HTMLElement>) => {
  if (target.matches(':focus-visible')) target.scrollIntoView({ block: 'nearest', inline: 'nearest' })
}
