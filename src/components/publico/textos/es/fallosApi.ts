/** Lo que se lee cuando el servidor rechaza algo. Aparte, porque en español también lo necesita el navegador. */
export const fallosApi = {
  red: 'No hay conexión con Velmot. Comprueba que el ordenador de Velmot sigue encendido y vuelve a intentarlo.',
  cuentasInactivas:
    'Las cuentas aún no están activas en este Velmot. Actualiza Velmot o prueba la demo mientras tanto.',
  credenciales: 'El correo o la contraseña no coinciden. Revísalos e inténtalo de nuevo.',
  demasiados_intentos: 'Demasiados intentos seguidos. Espera 15 minutos o recupera tu contraseña.',
  correo_en_uso: 'Ya hay una cuenta con ese correo. Entra con ella o recupera tu contraseña.',
  datos_invalidos: 'Algún dato no es válido. Revísalo y vuelve a intentarlo.',
  token_invalido: 'El enlace no es válido o ha caducado. Pide uno nuevo.',
  no_autenticado: 'Entra en tu cuenta para continuar.',
  sin_permiso: 'No tienes permiso para hacer esto.',
  solo_lectura: 'Esto es de solo lectura: no se puede cambiar.',
  limite_plan: 'Has llegado al límite de tu plan. Puedes cambiar de plan desde tu cuenta.',
  generico: 'Algo no ha ido bien (error {estado}). Vuelve a intentarlo en un momento.',
}
