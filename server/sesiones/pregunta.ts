/** Una pregunta en directo: se abre, espera a la sala y se cierra. */
import { ahora } from '#shared/ahora'
import { admiteRespuestas, type Diapositiva, tienePuntos } from '#shared/diapositivas'
import { FACTOR_TIEMPO_EXTRA } from '#shared/puntuacion'
import { SEGUNDOS_CONGELAR } from '../reglas/comodines'
import { contarElegidas } from './elegidas'
import { anotarJugada, escribir } from './escritura'
import { pasarA } from './fase'
import type { ParticipanteVivo } from './participante'
import { guardarPuntuacion, puntuarDiapositiva } from './puntuar'
import type { Sesion } from './sesion'
import { GRACIA_MS, temporizar } from './temporizador'

export function abrirPregunta(s: Sesion) {
  const d = s.diapositivas[s.indice]
  if (!d) return
  const abiertaEn = ahora()
  pasarA(s, 'pregunta', {
    abiertaEn,
    terminaEn: d.tiempo && admiteRespuestas(d) ? abiertaEn + d.tiempo * 1000 : null,
  })
  s.elegidas.clear()
  anotarJugada(s, d)
  // Quien la congeló antes de dejarla a medias conserva su pausa.
  for (const p of s.conTiempoPropio) congelar(s, p, d)
  s.modulo.alAbrirPregunta?.(s.indice, d)
  programarCierre(s)
  comprobarTodosRespondieron(s)
}

/** Si esa persona ha congelado esta pregunta, su tiempo acaba después del de los demás. */
export function congelar(s: Sesion, p: ParticipanteVivo, d: Diapositiva) {
  const uso = p.usos.get(d.id)
  if (uso?.comodin === 'congelar' && s.terminaEn !== null)
    uso.terminaEnPropio = s.terminaEn + SEGUNDOS_CONGELAR * 1000
}

/** Cuándo acaba el tiempo de esa persona, con tiempo extra y «Congelar». */
export function finPropio(s: Sesion, p: ParticipanteVivo): number | null {
  if (s.terminaEn === null) return null
  const congelada = p.usos.get(s.diapositiva?.id ?? '')?.terminaEnPropio
  const pausa = congelada ? congelada - s.terminaEn : 0
  if (!p.tiempoExtra || s.fase !== 'pregunta' || s.abiertaEn === null) return s.terminaEn + pausa
  return s.abiertaEn + Math.round((s.terminaEn - s.abiertaEn) * FACTOR_TIEMPO_EXTRA) + pausa
}

/** Un corte de red, o recargar la página, no es irse. */
const ESPERA_VUELTA_MS = 10_000
const puedeVolver = (p: ParticipanteVivo): boolean => Number.isFinite(p.seFueEn)
const sigueAhi = (s: Sesion, p: ParticipanteVivo): boolean =>
  p.sockets.size > 0 || (puedeVolver(p) && ahora() < Math.max(p.seFueEn, s.vueltaEn) + ESPERA_VUELTA_MS)

/** Alguien se ha quedado sin conexión: si no vuelve, la pregunta deja de contar con esa persona. */
export function esperarVuelta(s: Sesion) {
  temporizar(s, ESPERA_VUELTA_MS, () => revisarPregunta(s))
}

const buscar = (personas: Iterable<ParticipanteVivo>, vale: (p: ParticipanteVivo) => boolean) => {
  for (const p of personas) if (vale(p)) return p
  return undefined
}
const hayQuienJuegue = (s: Sesion): boolean =>
  buscar(s.participantes.values(), p => p.sockets.size > 0 && s.modulo.puedeResponder(p.id)) !== undefined

/** Va a llegar alguien. Si es tras un corte de toda la sala, los demás no vuelven a la vez: se les espera otra vez. */
export function volverAEsperar(s: Sesion) {
  if (hayQuienJuegue(s) || !buscar(s.participantes.values(), puedeVolver)) return
  s.vueltaEn = ahora()
  esperarVuelta(s)
}

/** Está en la sala y puede jugar. */
const juega = (s: Sesion, d: Diapositiva, p: ParticipanteVivo): boolean =>
  sigueAhi(s, p) && (!tienePuntos(d) || s.modulo.puedeResponder(p.id))

/** Además, le queda algo por decir. */
const falta = (s: Sesion, d: Diapositiva, p: ParticipanteVivo): boolean =>
  juega(s, d, p) &&
  (s.actividades.get(d.id)?.leQueda(p) ?? !s.respuestasDe(d.id).has(p.id)) &&
  s.modulo.esperaA?.(p.id, d) !== false

/** Cuántas personas juegan y aún no han respondido nada. */
export function cuantasFaltan(s: Sesion, d: Diapositiva): number {
  const respuestas = s.respuestasDe(d.id)
  let faltan = 0
  for (const p of s.participantes.values()) if (!respuestas.has(p.id) && juega(s, d, p)) faltan++
  return faltan
}

/** La pregunta espera al último de quienes faltan. */
export function finCierre(s: Sesion): number | null {
  const d = s.diapositiva
  if (!d || s.terminaEn === null) return null
  let fin = s.terminaEn
  for (const p of s.conTiempoPropio) if (falta(s, d, p)) fin = Math.max(fin, finPropio(s, p) ?? fin)
  return fin
}

function programarCierre(s: Sesion) {
  s.pararReloj()
  s.cierraEn = finCierre(s)
  const { cierraEn, diapositiva: d } = s
  if (cierraEn === null || !d) return
  const cerrar = () => {
    // Desde que se puso el reloj, alguien ha ganado tiempo o ha vuelto.
    if ((finCierre(s) ?? 0) > cierraEn) {
      programarCierre(s)
      return false
    }
    cerrarPregunta(s)
    return true
  }
  s.pararReloj = temporizar(s, cierraEn - ahora(), cerrar, () => s.respuestasDe(d.id).size)
}

/** Cierra la pregunta que ya no espera a nadie; sin nadie que pueda jugarla, sigue abierta. */
export function comprobarTodosRespondieron(s: Sesion) {
  const d = s.diapositiva
  if (s.modo !== 'en_vivo' || s.fase !== 'pregunta' || !d || !s.jugable(d)) return
  const esperar = (p: ParticipanteVivo) => {
    if (!falta(s, d, p)) return false
    const fin = finPropio(s, p)
    // Con el tiempo acabado, su respuesta aún puede estar en camino.
    return fin === null || ahora() < fin + GRACIA_MS
  }
  // Se sigue por donde se iba: mirar a todos en cada respuesta sería cuadrático.
  if (s.esperada && esperar(s.esperada)) return
  s.esperada = buscar(s.porMirar, esperar)
  if (s.esperada) return
  s.porMirar = s.participantes.values()
  s.esperada = buscar(s.porMirar, esperar)
  if (s.esperada) return
  if (hayQuienJuegue(s)) cerrarPregunta(s)
}

/** Tras responder, irse o ser expulsado alguien: puede que ya no haya a quién esperar, o no tanto. */
export function revisarPregunta(s: Sesion) {
  comprobarTodosRespondieron(s)
  if (s.modo === 'en_vivo' && s.fase === 'pregunta' && finCierre(s) !== s.cierraEn) programarCierre(s)
}

export function cerrarPregunta(s: Sesion) {
  const { diapositiva: d, indice } = s
  if (!d) return
  // Se puede revelar antes de abrirla.
  anotarJugada(s, d)
  const puntua = tienePuntos(d)
  const sinEnviar = puntua && s.fase === 'pregunta' ? contarElegidas(s, d) : []
  if (puntua && !s.personales.has(d.id)) puntuarDiapositiva(s, d)
  s.actividades.get(d.id)?.alCerrarPregunta?.()
  if (s.esCaza(d)) s.cazadas.add(d.id)
  s.cerradaEn = ahora()
  // Quien iba a cerrarla cuando se cierra sola no se salta los resultados.
  s.ultimoPaso = { pantalla: '', en: s.cerradaEn }
  pasarA(s, 'resultados', { abiertaEn: s.fase === 'preparacion' ? ahora() : s.abiertaEn })
  s.modulo.alCerrarPregunta?.(indice, d)
  if (puntua) escribir(s, `puntos de ${d.id}`, () => guardarPuntuacion(s, indice, sinEnviar))
}
