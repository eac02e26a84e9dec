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
  /** Lo que falta para que se pueda. */
  minutos?: number
}
/** Qué ha fallado, para el programa: su texto es para la persona. */
export type CodigoFallo =
  | 'apodo_invalido'
  | 'apodo_ocupado'
  | 'bajo_minimo'
  | 'caducado'
  | 'codigo_en_uso'
  | 'completo'
  | 'conflicto'
  | 'correo_en_uso'
  | 'credenciales'
  | 'datos_invalidos'
  | 'demasiadas'
  | 'demasiadas_cuentas'
  | 'demasiadas_invitaciones'
  | 'demasiado_grande'
  | 'demasiado_rapido'
  | 'demasiados'
  | 'demasiados_intentos'
  | 'eliminado'
  | 'equipo_completo'
  | 'error_interno'
  | 'fuera_de_tiempo'
  | 'host_no_permitido'
  | 'json_invalido'
  | 'limite_plan'
  | 'no_autenticado'
  | 'no_autorizado'
  | 'no_disponible'
  | 'no_encontrada'
  | 'no_encontrado'
  | 'no_es_reto'
  | 'nombre_ocupado'
  | 'origen_no_permitido'
  | 'peticion_invalida'
  | 'pin_no_existe'
  | 'plan_a_medida'
  | 'promo_agotada'
  | 'promo_caducada'
  | 'promo_no_existe'
  | 'promo_no_valida'
  | 'promo_pausada'
  | 'promo_propia'
  | 'promo_ya_usada'
  | 'registro_cerrado'
  | 'respuesta_invalida'
  | 'respuestas_cerradas'
  | 'sala_bloqueada'
  | 'sesion_cerrada'
  | 'sin_conexion'
  | 'sin_correo'
  | 'sin_datos_cobro'
  | 'sin_logo'
  | 'sin_permiso'
  | 'sin_plaza'
  | 'sin_preguntas'
  | 'sin_terminar'
  | 'solicitud_abierta'
  | 'solo_lectura'
  | 'terminado'
  | 'token_invalido'
  | 'unica_admin'
  | 'usuario_no_existe'
  | 'version_antigua'
  | 'ya_es_vendedor'
  | 'ya_respondida'
  | 'ya_resuelta'
  | 'ya_valorada'
/** El cuerpo de todo fallo de la API. */
export interface CuerpoError extends DetallesFallo {
  error: CodigoFallo
  mensaje: string
}
