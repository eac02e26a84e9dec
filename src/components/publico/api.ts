/** Las peticiones de la web pública: cada fallo llega ya con una frase para quien la visita. */
import { campoPropio, comoRegistro, type Registro } from '#shared/textos'
import { rellenar } from '@/components/comun/rellenar'
import { leerFallo, pedir, SIN_RED } from '../comun/api'
import type { IdiomaWeb } from './configIdiomas'
import type { TextosWeb } from './textos/tipo'

type FallosApi = TextosWeb['cuentas']['errores']

/** Lo que dice este cliente en español: lo mismo que su tabla, que aquí no se carga. */
const MENSAJES = {
  red: SIN_RED,
  cuentasInactivas:
    'Las cuentas aún no están activas en este Velmot. Actualiza Velmot o prueba la demo mientras tanto.',
  credenciales: 'El correo o la contraseña no coinciden. Revísalos e inténtalo de nuevo.',
  demasiados_intentos: 'Demasiados intentos seguidos. Espera 15 minutos o recupera tu contraseña.',
  correo_en_uso: 'Ya hay una cuenta con ese correo. Entra con ella o recupera tu contraseña.',
  generico: 'Algo no ha ido bien (error {estado}). Vuelve a intentarlo en un momento.',
} satisfies Partial<FallosApi>

export class ErrorApi extends Error {
  /** 0 si no hubo respuesta. */
  readonly estado: number
  readonly codigo: string
  /** Todo lo que contestó el servidor. */
  readonly extra: Registro

  constructor(estado: number, codigo: string, mensaje: string, extra: Registro = {}) {
    super(mensaje)
    this.estado = estado
    this.codigo = codigo
    this.extra = extra
  }
}

export async function pedirApi<T = Registro>(ruta: string, metodo = 'GET', cuerpo?: unknown): Promise<T> {
  const r = await pedir(ruta, { method: metodo, body: JSON.stringify(cuerpo) }).catch(() => {
    throw new ErrorApi(0, 'red', MENSAJES.red)
  })
  if (r.ok) return r.json().catch(() => ({}))
  const extra = comoRegistro(await leerFallo(r))
  const codigo = typeof extra.error === 'string' ? extra.error : 'desconocido'
  throw new ErrorApi(r.status, codigo, enEspanol(r.status, codigo, extra), extra)
}

/** El servidor sin cuentas no conoce sus rutas. */
const sinCuentas = (codigo: string, { campo }: Registro) => codigo === 'no_encontrada' && campo === 'ruta'

/** En español habla el servidor, salvo en lo que la web explica mejor. */
function enEspanol(estado: number, codigo: string, extra: Registro): string {
  if (sinCuentas(codigo, extra)) return MENSAJES.cuentasInactivas
  if (codigo === 'credenciales' || codigo === 'demasiados_intentos' || codigo === 'correo_en_uso')
    return MENSAJES[codigo]
  return typeof extra.mensaje === 'string' && extra.mensaje
    ? extra.mensaje
    : rellenar(MENSAJES.generico, { estado })
}

/** Los que solo entiende este cliente: ningún servidor los manda. */
const PROPIOS = ['cuentasInactivas', 'generico']

/** Lo que lee quien visita la página, en su idioma. `porDefecto`, si el fallo no vino del servidor. */
export function mensajeErrorApi(
  error: unknown,
  idioma: IdiomaWeb,
  textos: FallosApi,
  porDefecto: string,
): string {
  if (!(error instanceof ErrorApi)) return porDefecto
  if (idioma === 'es') return error.message
  const { estado, codigo, extra } = error
  if (sinCuentas(codigo, extra)) return textos.cuentasInactivas
  const propio = PROPIOS.includes(codigo) ? undefined : campoPropio(textos, codigo)
  return typeof propio === 'string'
    ? rellenar(propio, { minutos: Number(extra.minutos) })
    : rellenar(textos.generico, { estado })
}
