import { useSyncExternalStore } from 'react'

const sinCambios = () => () => {}

/** Falso en el servidor y en la primera pasada del navegador: hasta entonces no se toca almacén, red ni dirección. */
export const usarMontado = () =>
  useSyncExternalStore(
    sinCambios,
    () => true,
    () => false,
  )
