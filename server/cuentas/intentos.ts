/** Contraseñas falladas. Quien prueba muchas espera; desde otra dirección, la cuenta sigue abierta a su dueño. */
import { ahora } from '#shared/ahora'
import { hashToken } from './tokens'

const VENTANA_INTENTOS_MS = 15 * 60_000
const MAX_INTENTOS = 5
/** De un mismo correo, desde cualquier dirección. */
const MAX_INTENTOS_CORREO = 50
const CORREOS_SIN_LIMPIAR = 50_000

interface Fallo {
  en: number
  /** Null: desde ahí ya se entró bien, y solo cuenta para el correo. */
  ip: string | null
}

export class Intentos {
  /** Por la huella del correo: lo escribe cualquiera, y puede ser larguísimo. */
  private readonly fallos = new Map<string, Fallo[]>()
  private limpiarDesde = CORREOS_SIN_LIMPIAR

  /** Del más viejo al más nuevo. */
  private recientes(clave: string): Fallo[] {
    const desde = ahora() - VENTANA_INTENTOS_MS
    const fallos = (this.fallos.get(clave) ?? []).filter(f => f.en > desde)
    if (fallos.length) this.fallos.set(clave, fallos)
    else this.fallos.delete(clave)
    return fallos
  }

  /** Segundos hasta que se pueda volver a probar; 0 si ya se puede. */
  esperaS(correo: string, ip: string): number {
    const todos = this.recientes(hashToken(correo))
    const fin = Math.max(
      finDeEspera(todos, MAX_INTENTOS_CORREO),
      finDeEspera(
        todos.filter(f => f.ip === ip),
        MAX_INTENTOS,
      ),
    )
    return fin && Math.max(1, Math.ceil((fin - ahora()) / 1000))
  }

  anotarFallo(correo: string, ip: string) {
    if (this.fallos.size > this.limpiarDesde) this.limpiar()
    const clave = hashToken(correo)
    this.fallos.set(clave, [...this.recientes(clave), { en: ahora(), ip }])
  }

  /** Sin dirección, se olvida todo lo de ese correo. */
  limpiarFallos(correo: string, ip?: string) {
    const clave = hashToken(correo)
    if (ip === undefined) this.fallos.delete(clave)
    else for (const f of this.recientes(clave)) if (f.ip === ip) f.ip = null
  }

  private limpiar() {
    for (const clave of [...this.fallos.keys()]) this.recientes(clave)
    // Si casi todos son recientes, limpiar en cada fallo lo frenaría todo.
    this.limpiarDesde = Math.max(CORREOS_SIN_LIMPIAR, this.fallos.size * 2)
  }
}

/** Cuándo dejan de ser `max` los fallos que aún cuentan; 0 si no llegan. */
function finDeEspera(fallos: Fallo[], max: number): number {
  const primero = fallos.at(-max)
  return primero ? primero.en + VENTANA_INTENTOS_MS : 0
}
