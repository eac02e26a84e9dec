import { ahora } from '#shared/ahora'
import { CABECERA_JUGADOR_RETO } from '#shared/retos'
import { leerFallo, pedir } from '@/components/comun/api'
import { textosActuales } from '../useTextosMovil'

/** Con una red que se traga lo enviado, `fetch` esperaría minutos. */
const MAX_ESPERA_MS = 10_000

export class ErrorApiReto extends Error {
  /** El de HTTP; 0 si no ha contestado nadie. */
  readonly estado: number
  readonly codigo: string | null

  constructor(estado: number, codigo: string | null, mensaje: string) {
    super(mensaje)
    this.estado = estado
    this.codigo = codigo
  }
}

/** En el idioma de quien juega; las frases del servidor están en español. */
function textoFallo(estado: number, codigo: string | null, mensaje?: string): string {
  const { reto, errorGenerico, locale } = textosActuales()
  if (codigo && Object.hasOwn(reto.errores, codigo)) return reto.errores[codigo as keyof typeof reto.errores]
  return (locale.startsWith('es') && mensaje) || `${errorGenerico} (${estado})`
}

const sinConexion = () => new ErrorApiReto(0, 'sin_conexion', textosActuales().errores.sin_conexion)

/** Con `cuerpo`, lo manda; sin él, solo pregunta. */
export async function pedirReto<T>(ruta: string, jugador: string | null, cuerpo?: object) {
  const corte = new AbortController()
  const plazo = setTimeout(() => corte.abort(), MAX_ESPERA_MS)
  const r = await pedir(ruta, {
    signal: corte.signal,
    ...(cuerpo && { method: 'POST', body: JSON.stringify(cuerpo) }),
    ...(jugador && { headers: { [CABECERA_JUGADOR_RETO]: jugador } }),
  }).catch(() => {
    throw sinConexion()
  })
  clearTimeout(plazo)
  // Antes que el resto: mientras bajan las fotos de una pregunta, su reloj ya corre.
  const recibidoEn = ahora()
  if (!r.ok) {
    const { error = null, mensaje } = await leerFallo(r)
    throw new ErrorApiReto(r.status, error, textoFallo(r.status, error, mensaje))
  }
  const datos: T = await r.json().catch(() => {
    throw sinConexion()
  })
  return { datos, recibidoEn }
}
