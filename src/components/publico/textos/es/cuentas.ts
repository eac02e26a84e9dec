/** Entrar, crear una cuenta y recuperar la contraseña. */
import type { IdPlan, Uso } from '#shared/cuentas'
import { fallosApi } from './fallosApi'

/**
 * The whole tree is static, and braces such as {n} or {plan} stay literal until a caller replaces
 * them, so a translation must keep them exactly. With descuento 20 and meses 3, valido reads "20 %
 * de descuento durante 3 meses"; validoUnMes has no {meses} because its wording already says one
 * month. The space that opens sufijoBoton separates it from Mostrar or Ocultar. errores is the
 * same object as fallosApi, not a copy. Both satisfies clauses make a missing or extra plan or use
 * a compile error, but Record<Uso, object> doesn't check nombre or descripcion inside each use.
 */
export const cuentas = {
  meta: {
    entrar: {
      titulo: 'Entrar · Velmot',
      descripcion:
        'Entra en tu cuenta de Velmot para crear y presentar. Para responder a una presentación no hace falta cuenta.',
    },
    registro: {
      titulo: 'Crear cuenta · Velmot',
      descripcion:
        'Crea tu cuenta gratis de Velmot. Sin tarjeta: tus presentaciones y resultados se guardan en tu ordenador.',
    },
    recuperar: {
      titulo: 'Recuperar contraseña · Velmot',
      descripcion: 'Prepara un enlace para crear una contraseña nueva en tu cuenta de Velmot.',
    },
    restablecer: {
      titulo: 'Contraseña nueva · Velmot',
      descripcion: 'Crea una contraseña nueva para tu cuenta de Velmot.',
    },
  },
  campos: {
    nombre: 'Tu nombre',
    correo: 'Correo electrónico',
    contrasena: 'Contraseña',
    uso: 'Para qué lo usarás',
    terminos: 'Términos y privacidad',
    nueva: 'Contraseña nueva',
    repetir: 'Repite la contraseña',
  },
  contrasena: {
    mostrar: 'Mostrar',
    ocultar: 'Ocultar',
    sufijoBoton: ' contraseña',
    requisitos: 'Requisitos de la contraseña',
    cumplido: ': cumplido',
    pendiente: ': pendiente',
    minimo: 'Al menos 10 caracteres',
    mezcla: 'Mezcla letras con números o símbolos (recomendado)',
    distinta: 'Que no contenga tu nombre ni tu correo',
    coinciden: 'Las dos contraseñas coinciden',
  },
  resumen: {
    unCampo: 'Revisa 1 campo',
    variosCampos: 'Revisa {n} campos',
    general: 'No hemos podido continuar',
  },
  validacion: {
    nombreVacio: 'Escribe cómo quieres que te llamemos.',
    correoVacio: 'Escribe tu correo.',
    correoCuentaVacio: 'Escribe el correo de tu cuenta.',
    correoIncompleto:
      'Ese correo no parece completo. Revisa que tenga @ y un dominio, como nombre@ejemplo.es.',
    correoIncompletoCorto: 'Ese correo no parece completo. Revisa que tenga @ y un dominio.',
    contrasenaVacia: 'Escribe tu contraseña.',
    contrasenaCorta: 'La contraseña necesita al menos 10 caracteres.',
    contrasenaConDatos: 'Elige una contraseña que no contenga tu nombre ni tu correo.',
    usoVacio: 'Elige una opción. Nos sirve para proponerte plantillas.',
    terminos: 'Para crear la cuenta tienes que aceptar los términos y la política de privacidad.',
    repetirVacio: 'Vuelve a escribir la contraseña.',
    noCoinciden: 'Las dos contraseñas no coinciden. Escríbelas otra vez.',
  },
  errores: fallosApi,
  planes: {
    gratis: 'Gratis',
    pro: 'Pro',
    equipo: 'Equipo',
    empresa: 'Empresa',
  } satisfies Record<IdPlan, string>,
  usos: {
    educacion: { nombre: 'Educación', descripcion: 'Clases, repasos y tutorías' },
    empresa: { nombre: 'Empresa y formación', descripcion: 'Talleres, reuniones y formación interna' },
    eventos: { nombre: 'Eventos', descripcion: 'Congresos, charlas y ferias' },
    familia: { nombre: 'Familia y amigos', descripcion: 'Cumpleaños, cenas y viajes' },
    otro: { nombre: 'Otra cosa', descripcion: 'Ya lo iré viendo' },
  } satisfies Record<Uso, object>,
  nuevaPestana: ' (se abre en otra pestaña)',
  entrar: {
    titulo: 'Hola de nuevo',
    subtitulo: 'Entra para crear y presentar. Para responder a una presentación no hace falta cuenta.',
    sinCuenta: '¿Aún no tienes cuenta?',
    crearGratis: 'Crea una gratis',
    olvidada: '¿La has olvidado?',
    recordar: 'Mantener la sesión abierta en este ordenador',
    enviar: 'Entrar',
    enviando: 'Entrando…',
    fallo: 'No hemos podido entrar. Vuelve a intentarlo.',
  },
  registro: {
    titulo: 'Crea tu cuenta',
    subtitulo: 'Gratis y sin tarjeta. Tus presentaciones y resultados se guardan en este ordenador.',
    planElegido:
      'Has elegido el plan {plan}. Primero crea tu cuenta; después podrás activarlo. En esta versión local no se cobra nada.',
    conCuenta: '¿Ya tienes cuenta?',
    entrar: 'Entra',
    recomendado: 'Te ha recomendado {nombre}',
    usoAyuda: 'Así te proponemos plantillas que encajen. Puedes cambiarlo cuando quieras.',
    acepta: 'He leído y acepto los {terminos} y la {privacidad}.',
    terminos: 'términos de uso',
    privacidad: 'política de privacidad',
    enviar: 'Crear cuenta',
    enviando: 'Creando tu cuenta…',
    nota: 'No enviamos publicidad. Tu cuenta vive solo en este ordenador.',
    fallo: 'No hemos podido crear la cuenta. Vuelve a intentarlo.',
    promo: {
      abrir: '¿Tienes un código promocional?',
      etiqueta: 'Código promocional',
      ayuda: 'Te da un descuento cuando pases a un plan de pago.',
      aplicar: 'Aplicar',
      aplicando: 'Comprobando…',
      quitar: 'Quitar código',
      valido:
        'Código {codigo} aplicado: {descuento} % de descuento durante {meses} meses cuando pases a un plan de pago.',
      validoUnMes:
        'Código {codigo} aplicado: {descuento} % de descuento el primer mes cuando pases a un plan de pago.',
      validoImporte:
        'Código {codigo} aplicado: {importe} menos en cada pago de los {meses} primeros meses cuando pases a un plan de pago.',
      validoImporteUnPago:
        'Código {codigo} aplicado: {importe} menos en tu primer pago cuando pases a un plan de pago.',
      vacio: 'Escribe el código para comprobarlo.',
      errores: {
        promo_no_valida: 'Los códigos tienen de 3 a 20 letras o números. Revisa cómo lo has escrito.',
        promo_no_existe: 'No encontramos ese código. Revisa que esté bien escrito.',
        promo_pausada: 'Este código está en pausa ahora mismo. Prueba más tarde o pide otro.',
        promo_caducada: 'Este código ya ha caducado.',
        promo_agotada: 'Este código ya se ha usado todas las veces permitidas.',
        promo_propia: 'No puedes usar un código promocional que es tuyo.',
        promo_ya_usada: 'Tu cuenta ya usó un código promocional. Solo se puede usar uno por cuenta.',
      },
    },
  },
  recuperar: {
    titulo: 'Recupera tu contraseña',
    subtitulo: 'Escribe el correo de tu cuenta y te preparamos un enlace para crear una contraseña nueva.',
    acordado: '¿Te has acordado?',
    entra: 'Entra',
    enviar: 'Preparar enlace',
    enviando: 'Preparando…',
    fallo: 'No hemos podido preparar el enlace. Vuelve a intentarlo.',
    hechoTitulo: 'Revisa tu enlace',
    hechoSr: 'Enlace preparado',
    hechoTexto:
      'Si hay una cuenta con {correo} en este Velmot, ya está listo el enlace para crear una contraseña nueva.',
    hechoLocal:
      'Como Velmot funciona {local}, no enviamos correos: aquí tienes el enlace. Ábrelo en este ordenador. Caduca pronto y solo sirve una vez.',
    enLocal: 'en local',
    crearNueva: 'Crear contraseña nueva',
    copiar: 'Copiar enlace',
    copiado: 'Copiado',
    copiadoSr: 'Enlace copiado',
    sinEnlace: 'Si no aparece ningún enlace, revisa que el correo sea el de tu cuenta y vuelve a intentarlo.',
    volver: 'Volver a entrar',
  },
  restablecer: {
    titulo: 'Crea una contraseña nueva',
    subtitulo: 'Elige una que no uses en otros sitios.',
    noFunciona: '¿El enlace no funciona?',
    pideOtro: 'Pide uno nuevo',
    enviar: 'Guardar contraseña',
    enviando: 'Guardando…',
    fallo: 'No hemos podido cambiar la contraseña.',
    caducado:
      'Este enlace ya no es válido: ha caducado o ya se usó. Pide uno nuevo desde «Recuperar contraseña».',
    hechoTitulo: 'Contraseña cambiada',
    hechoTexto: 'Listo. Ya puedes entrar con tu contraseña nueva.',
    entrar: 'Entrar',
  },
}
