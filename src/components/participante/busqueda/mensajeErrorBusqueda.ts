import type { AcuseFallido } from '#shared/sesion'
import { preferenciasActuales } from '../almacenPreferencias'
import { textosBusquedaActuales } from '../textosBusqueda'
import { textoError } from '../useTextosMovil'

/** Por qué no se ha cobrado una pista. `contestando`: se respondía a su pregunta. */
export function mensajeErrorBusqueda(acuse: AcuseFallido, contestando: boolean): string {
  const t = textosBusquedaActuales().busqueda
  switch (acuse.error) {
    case 'ya_respondida':
      return t.yaLaTenias
    case 'no_encontrada':
      return t.otraBusqueda
    case 'no_disponible':
      // El servidor sabe cuál toca o qué hay que fotografiar, pero solo lo dice en español.
      return (preferenciasActuales().idioma === 'es' && acuse.mensaje) || t.noDisponible
    case 'respuesta_invalida':
      if (contestando) return t.incorrecta
  }
  return textoError(acuse)
}
