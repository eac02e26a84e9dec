/** Límites de la API y caminos de las páginas de presentar y participar. */
export const MAX_COMENTARIO_VALORACION = 200
export const MAX_INVITACIONES = 10
export const RUTAS_APP = {
  unirse: (pin: string) => `/j/${pin}`,
  presentar: (id: string) => `/presentar/${id}`,
  editar: (id: string) => `/editar/${id}`,
}

/** El cuerpo de todo fallo de la API; `plan`, el que haría falta, solo con estado 402. */
export interface CuerpoError {
  error: string
  mensaje: string
  plan?: string
}
