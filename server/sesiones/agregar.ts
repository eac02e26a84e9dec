/** Los resultados de cada diapositiva: cada respuesta se suma una vez, y lo leído vale hasta que algo cambie. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { Resultados } from '#shared/resultados'
import type { RespuestaViva } from '../modos/modulo'
import { conTextos } from '../reglas/moderacion'
import { crearAcumulador } from '../reglas/resultados/agregar'
import type { Recuento, Sesion } from './sesion'

const nuevoRecuento = (s: Sesion, d: Diapositiva): Recuento => ({
  acumulador: crearAcumulador(d, s.fusiones.get(d.id)),
  sumadas: 0,
  resto: s.respuestasDe(d.id).entries(),
  leidos: new Map(),
})

/** La respuesta como cuenta en los resultados; null si no cuenta. */
export function respuestaVisible({ respuesta, moderacion }: RespuestaViva): Respuesta | null {
  return conTextos(respuesta, moderacion, estado => estado === 'aprobado')
}

/** El mismo objeto mientras no cambie. */
export function agregar(s: Sesion, d: Diapositiva, revelar: boolean): Resultados {
  const actividad = s.actividades.get(d.id)
  if (actividad) return actividad.resultados('informe')

  const recuento = s.recuentos.get(d.id) ?? nuevoRecuento(s, d)
  s.recuentos.set(d.id, recuento)
  const { size } = s.respuestasDe(d.id)
  if (recuento.sumadas < size) recuento.leidos.clear()
  for (; recuento.sumadas < size; recuento.sumadas++) {
    const [id, viva] = recuento.resto.next().value as [string, RespuestaViva]
    const respuesta = respuestaVisible(viva)
    const apodo = s.participantes.get(id)?.apodo ?? '—'
    if (respuesta) recuento.acumulador.sumar({ id, apodo, respuesta })
  }

  // Los dibujos que se votan no llevan nombre.
  const conAutores = revelar && !(d.tipo === 'dibujo' && s.jugable(d))
  const leido = recuento.leidos.get(conAutores) ?? recuento.acumulador.leer(conAutores)
  recuento.leidos.set(conAutores, leido)
  return leido
}

/** Algo de lo ya sumado es distinto (se aprobó, se juntó, se borró, alguien se fue): se cuenta de nuevo. */
export function recontar(s: Sesion, diapositivaId?: string) {
  if (diapositivaId === undefined) s.recuentos.clear()
  else s.recuentos.delete(diapositivaId)
}
