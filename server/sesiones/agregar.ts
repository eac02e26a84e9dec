/** Los resultados de cada diapositiva de la sala, contados según llegan las respuestas y no en cada vista. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { Resultados } from '#shared/resultados'
import type { RespuestaViva } from '../modos/modulo'
import type { Acumulador } from '../reglas/resultados/acumulador'
import { crearAcumulador } from '../reglas/resultados/agregar'
import type { Sesion } from './sesion'

interface Cuenta {
  respuestas: ReadonlyMap<string, RespuestaViva>
  /** Por la siguiente a la última sumada. */
  siguientes: Iterator<[string, RespuestaViva]>
  vistas: number
  acumulador: Acumulador
  /** Lo último leído, sin revelar y revelado. */
  leidos: Map<boolean, Resultados>
}
const cuentas = new WeakMap<Sesion, Map<string, Cuenta>>()

/** El mismo objeto mientras no llegue otra respuesta. */
export function agregar(s: Sesion, d: Diapositiva, revelar: boolean): Resultados {
  const actividad = s.actividades.get(d.id)
  if (actividad) return actividad.resultados('informe')
  const cuenta = cuentaDe(s, d)
  ponerAlDia(s, cuenta)
  const leido = cuenta.leidos.get(revelar) ?? cuenta.acumulador.leer(revelar)
  cuenta.leidos.set(revelar, leido)
  return leido
}

/** Ha cambiado algo de lo ya sumado (un texto aprobado, alguien expulsado): la próxima vez se cuenta de nuevo. */
export function recontar(s: Sesion, diapositivaId?: string) {
  if (diapositivaId === undefined) cuentas.delete(s)
  else cuentas.get(s)?.delete(diapositivaId)
}

function cuentaDe(s: Sesion, d: Diapositiva): Cuenta {
  const deSala = cuentas.get(s) ?? new Map<string, Cuenta>()
  cuentas.set(s, deSala)
  const respuestas = s.respuestasDe(d.id)
  const guardada = deSala.get(d.id)
  if (guardada?.respuestas === respuestas && guardada.vistas <= respuestas.size) return guardada
  const nueva: Cuenta = {
    respuestas,
    siguientes: respuestas.entries(),
    vistas: 0,
    acumulador: crearAcumulador(d),
    leidos: new Map(),
  }
  deSala.set(d.id, nueva)
  return nueva
}

function ponerAlDia(s: Sesion, cuenta: Cuenta) {
  // Nunca se llega al final del recorrido: uno acabado ya no ve lo que se añada después.
  while (cuenta.vistas < cuenta.respuestas.size) {
    const { value } = cuenta.siguientes.next()
    cuenta.vistas++
    const [id, viva] = value as [string, RespuestaViva]
    const respuesta = respuestaVisible(viva)
    if (!respuesta) continue
    cuenta.leidos.clear()
    cuenta.acumulador.sumar({ id, apodo: s.participantes.get(id)?.apodo ?? '—', respuesta })
  }
}

/** Lo que la sala ya puede ver de una respuesta; null, nada. */
export function respuestaVisible({ respuesta, moderacion }: RespuestaViva): Respuesta | null {
  if (!moderacion) return respuesta
  if (respuesta.tipo !== 'nube') return moderacion[0] === 'aprobado' ? respuesta : null
  const palabras = respuesta.palabras.filter((_, i) => moderacion[i] === 'aprobado')
  return palabras.length ? { ...respuesta, palabras } : null
}
