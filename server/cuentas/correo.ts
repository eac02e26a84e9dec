/** Los correos que manda un Velmot con dirección pública: recuperar la contraseña e invitar a crear una cuenta. */
import { leerEntorno } from '../entorno'
import { nombreDePila } from './nombres'

const ESPERA_MS = 10_000

interface Carta {
  asunto: string
  texto: string
  html: string
}

/** Si el servicio de correo lo aceptó. No lanza: a quien lo pidió, un fallo no le dice nada. */
export async function enviarConResend({
  para,
  asunto,
  texto,
  html,
}: Carta & { para: string }): Promise<boolean> {
  const { correoDe, claveCorreo, apiCorreo } = leerEntorno()
  if (!correoDe || !claveCorreo) return false
  try {
    const respuesta = await fetch(`${apiCorreo}/emails`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${claveCorreo}`, 'Content-Type': 'application/json' },
      body: JSON.stringify({ from: correoDe, to: [para], subject: asunto, text: texto, html }),
      signal: AbortSignal.timeout(ESPERA_MS),
    })
    const explicacion = await respuesta.text()
    if (!respuesta.ok) console.error(`  ✖ Resend respondió ${respuesta.status}: ${explicacion.slice(0, 300)}`)
    return respuesta.ok
  } catch (e) {
    // `fetch` solo dice que falló; el porqué viene dentro.
    const { message, cause } = e as Error
    console.error(`  ✖ No se pudo enviar el correo: ${(cause instanceof Error && cause.message) || message}`)
    return false
  }
}

export function correoRecuperar(nombre: string, enlace: string): Carta {
  const pila = nombreDePila(nombre)
  const saludo = pila ? `Hola, ${pila}:` : 'Hola:'
  const motivo = 'Alguien (esperamos que tú) ha pedido cambiar la contraseña de tu cuenta de Velmot.'
  const siNo = 'Si no lo has pedido tú, ignora este correo: tu contraseña no cambia.'
  return {
    asunto: 'Cambia tu contraseña de Velmot',
    texto: [
      saludo,
      '',
      motivo,
      'Abre este enlace para elegir una nueva. Caduca en 30 minutos y solo sirve una vez:',
      '',
      enlace,
      '',
      siNo,
      '',
      'Velmot',
    ].join('\n'),
    html: hoja(
      'es',
      parrafo(saludo),
      parrafo(
        `${motivo} Pulsa el botón para elegir una nueva. El enlace caduca en 30 minutos y solo sirve una vez.`,
      ),
      boton('Elegir nueva contraseña', enlace),
      nota(
        `Si el botón no funciona, copia este enlace en el navegador:<br><span style="word-break:break-all">${escapar(enlace)}</span>`,
      ),
      nota(escapar(siNo)),
    ),
  }
}

const INVITACION = {
  es: {
    saludo: 'Hola:',
    alguien: 'Alguien',
    unaPersona: 'Una persona de tu equipo',
    asunto: 'te invita a Velmot',
    invita:
      'te invita a crear tu cuenta en Velmot, la herramienta de presentaciones que se responden desde el móvil y concursos en directo.',
    enlace: 'Crea tu cuenta gratis con este enlace:',
    siNo: 'Si no conoces a quien te invita, ignora este correo.',
    boton: 'Crear mi cuenta',
  },
  en: {
    saludo: 'Hi,',
    alguien: 'Someone',
    unaPersona: 'Someone on your team',
    asunto: 'invited you to Velmot',
    invita:
      'invited you to create your Velmot account: presentations your audience answers from their phones, plus live quizzes.',
    enlace: 'Create your free account with this link:',
    siNo: "If you don't know who invited you, just ignore this email.",
    boton: 'Create my account',
  },
}

export function correoInvitacion(quien: string, enlace: string, idioma: 'es' | 'en'): Carta {
  const t = INVITACION[idioma]
  const pila = nombreSeguroCorreo(nombreDePila(quien))
  const invita = `${pila || t.unaPersona} ${t.invita}`
  return {
    asunto: `${pila || t.alguien} ${t.asunto}`,
    texto: [t.saludo, '', invita, t.enlace, '', enlace, '', t.siNo, '', 'Velmot'].join('\n'),
    html: hoja(idioma, parrafo(t.saludo), parrafo(invita), boton(t.boton, enlace), nota(escapar(t.siNo))),
  }
}

/** El nombre lo elige quien invita y lo lee gente que no le conoce: ni enlaces ni anuncios. */
export const nombreSeguroCorreo = (n: string): string =>
  n.length <= 40 && /^[\p{L}\p{M}][\p{L}\p{M}'’-]*\.?$/u.test(n) ? n : ''

const ENTIDADES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}
const escapar = (s: string): string => s.replace(/[&<>"']/g, c => ENTIDADES[c] ?? c)

// Los programas de correo no leen hojas de estilo: cada pieza lleva el suyo.
const parrafo = (texto: string) => `<p style="margin:0 0 16px">${escapar(texto)}</p>`
const nota = (html: string) => `<p style="margin:0 0 16px;font-size:14px;color:#3d555a">${html}</p>`
const boton = (texto: string, enlace: string) =>
  `<p style="margin:24px 0"><a href="${escapar(enlace)}" style="display:inline-block;padding:12px 20px;background:#d4f25c;color:#0f2a30;font-weight:bold;text-decoration:none;border:2px solid #0f2a30;border-radius:12px">${escapar(texto)}</a></p>`
const hoja = (idioma: string, ...piezas: string[]) =>
  `<!doctype html>
<html lang="${idioma}">
<head><meta charset="utf-8"><meta name="viewport" content="width=device-width"></head>
<body style="margin:0;padding:24px;background:#f7f3ea;color:#0f2a30;font-family:Inter,Arial,sans-serif;font-size:16px;line-height:1.5">
<div style="max-width:520px;margin:0 auto">
<p style="margin:0 0 24px;font-size:24px;font-weight:bold">velmot</p>
${piezas.join('\n')}
</div>
</body>
</html>`
