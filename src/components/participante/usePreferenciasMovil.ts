import { useEffect, useSyncExternalStore } from 'react'
import type { Idioma } from '#shared/diapositivas'
import {
  aplicarClasesPreferencias,
  entrarEnSala,
  idiomasDisponibles,
  preferenciasActuales,
  quitarClasesPreferencias,
  salirDeSala,
  suscribirPreferencias,
} from './almacenPreferencias'

export const usePreferenciasMovil = () => useSyncExternalStore(suscribirPreferencias, preferenciasActuales)

/** Los que la sala admite; fuera de una sala, todos. */
export const useIdiomasDisponibles = (): readonly Idioma[] =>
  useSyncExternalStore(suscribirPreferencias, idiomasDisponibles)

/** Mientras está montado, la página lleva las preferencias puestas. */
export function AplicarPreferencias() {
  useEffect(() => {
    aplicarClasesPreferencias()
    return quitarClasesPreferencias
  }, [])
  return null
}

export function useIdiomasSala(pin: string, idiomas?: readonly Idioma[]) {
  // Cada vista trae una lista nueva: si dice lo mismo, no hay que elegir otra vez.
  const codigos = idiomas?.join(',')
  useEffect(() => {
    entrarEnSala(pin, codigos?.split(','))
    return salirDeSala
  }, [pin, codigos])
}
