/** Límites de la API, caminos de las páginas de presentar y participar, y cómo se cuenta un rechazo. */
import type { Registro } from './textos'

export const MAX_COMENTARIO_VALORACION = 200
export const MAX_INVITACIONES = 10
export const RUTAS_APP = {
  unirse: (pin: string) => `/j/${pin}`,
  presentar: (id: string) => `/presentar/${id}`,
  editar: (id: string) => `/editar/${id}`,
}

/** Lo que una página necesita saber de un rechazo, para no buscarlo en su frase. */
export interface DetallesFallo {
  /** Qué parte de lo pedido no vale. */
  campo?: string
  datos?: Registro
  /** El plan con que sí se podría. */
  plan?: string
  /** A la sala no entra nadie más porque está llena, no porque la hayan cerrado. */
  completa?: true
}
/** El cuerpo de todo fallo de la API. */
export interface CuerpoError extends DetallesFallo {
  error: string
  mensaje: string
}
