import { useSyncExternalStore } from 'react'
import type { CodigoFallo } from '#shared/api'
import type { IdComodin, IdInsignia, IdModo } from '#shared/modos'
import type { AcuseFallido } from '#shared/sesion'
import { preferenciasActuales, suscribirPreferencias } from './almacenPreferencias'
import type { TextosParticipante } from './textos/es'
import { textosDe } from './textos/textosParticipante'

export type { TextosParticipante }

/** Lo que el móvil dice en el idioma de quien participa; la pantalla se redibuja si cambia. */
export const useTextosMovil = (): TextosParticipante =>
  useSyncExternalStore(suscribirPreferencias, textosActuales)
/** Lo mismo, para el código que no dibuja. */
export const textosActuales = (): TextosParticipante => textosDe(preferenciasActuales().idioma)

/**
 * Por qué no se ha podido, en el idioma de quien participa. Los textos de algunos códigos hablan de comodines o de
 * respuestas: quien pide otra cosa dice en `aqui` qué significan ahí.
 */
export function textoError(
  { error, mensaje, completa }: AcuseFallido,
  aqui: Partial<Record<CodigoFallo, string>> = {},
): string {
  const { errores, errorGenerico } = textosActuales()
  if (completa) return errores.sala_completa
  const textos: typeof aqui = { ...errores, ...aqui }
  if (Object.hasOwn(textos, error)) return textos[error] as string
  return mensaje || errorGenerico
}

// En español los catálogos ya tienen sus nombres; en los demás idiomas mandan los textos.
export const nombreModo = (textos: TextosParticipante, id: IdModo, nombreCatalogo: string) =>
  textos.modos.nombres[id] ?? nombreCatalogo
export const nombreComodin = (
  textos: TextosParticipante,
  id: IdComodin,
  comodinCatalogo: { nombre: string; descripcion: string },
) => textos.modos.comodines[id] ?? comodinCatalogo
export const nombreInsignia = (textos: TextosParticipante, id: IdInsignia, nombreCatalogo: string) =>
  textos.modos.insignias[id] ?? nombreCatalogo
