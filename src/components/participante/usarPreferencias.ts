'use client'

import { useEffect, useSyncExternalStore } from 'react'
import { IDIOMAS, type Idioma } from '#shared/diapositivas'
import {
  aplicarClasesPreferencias,
  entrarEnSala,
  idiomasDisponibles,
  PREFERENCIAS_POR_DEFECTO,
  preferenciasActuales,
  quitarClasesPreferencias,
  salirDeSala,
  suscribirPreferencias,
} from './almacenPreferencias'

/** El mismo de la pantalla grande y del mando. */
export { useClaseAmbientePro as usarAmbiente } from '@/components/comun/ambiente'

/** En el servidor, y en la primera pasada del navegador, las de siempre. */
export const usarPreferencias = () =>
  useSyncExternalStore(suscribirPreferencias, preferenciasActuales, () => PREFERENCIAS_POR_DEFECTO)

/** Los que la sala admite; fuera de una sala, todos. */
export const usarIdiomasDisponibles = (): readonly Idioma[] =>
  useSyncExternalStore(suscribirPreferencias, idiomasDisponibles, () => IDIOMAS)

/** Mientras está montado, la página lleva las preferencias puestas. */
export function AplicarPreferencias() {
  useEffect(() => {
    aplicarClasesPreferencias()
    return quitarClasesPreferencias
  }, [])
  return null
}

export function usarIdiomasSala(pin: string, idiomas?: readonly Idioma[]) {
  // Cada vista trae una lista nueva: si dice lo mismo, no hay que elegir otra vez.
  const codigos = idiomas?.join(',')
  useEffect(() => {
    entrarEnSala(pin, codigos?.split(','))
    return salirDeSala
  }, [pin, codigos])
}
