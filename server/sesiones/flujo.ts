/** Las órdenes de quien presenta: de la sala al podio, diapositiva a diapositiva. */
import { ahora } from '#shared/ahora'
import { tienePuntos } from '#shared/diapositivas'
import { SEGUNDOS_PREPARACION } from '#shared/puntuacion'
import { ErrorVupa } from '../errores'
import { cerrar, exigirCierreGuardado, finalizar } from './cierre'
import { pasarA } from './fase'
import { abrirPregunta, cerrarPregunta } from './pregunta'
import { empezarRitmo } from './ritmo'
import type { Sesion } from './sesion'
import { temporizar } from './temporizador'

export function empezar(s: Sesion) {
  s.exigirAbierta()
  if (s.fase !== 'sala') throw new ErrorVupa('no_autorizado', 'La sesión ya ha empezado.')
  if (!s.diapositivas.length) throw new ErrorVupa('no_encontrada', 'La presentación no tiene diapositivas.')
  s.modulo.iniciar()
  if (s.modo === 'a_tu_ritmo') empezarRitmo(s)
  else abrirDiapositiva(s, 0)
}

function abrirDiapositiva(s: Sesion, indice: number) {
  const d = s.diapositivas[indice]
  if (!d) return
  s.indice = indice
  // Lo que ya se jugó solo enseña sus resultados.
  if (s.personales.has(d.id) || s.cazadas.has(d.id) || s.modulo.diapositivaJugada?.(d)) {
    pasarA(s, 'resultados')
    s.modulo.alVolverDiapositiva?.(indice, d)
    return
  }
  s.modulo.alAbrirDiapositiva?.(indice, d)
  if (!tienePuntos(d)) return abrirPregunta(s)
  const ms = (s.modulo.segundosPreparacion?.(d) ?? SEGUNDOS_PREPARACION) * 1000
  const abiertaEn = ahora()
  pasarA(s, 'preparacion', {
    abiertaEn,
    terminaEn: abiertaEn + ms,
    pararReloj: temporizar(s, ms, () => abrirPregunta(s)),
  })
}

export function siguiente(s: Sesion) {
  s.exigirAbierta()
  if (s.fase === 'sala') empezar(s)
  else if (s.fase === 'podio') cerrar(s)
  else if (s.modo === 'a_tu_ritmo') finalizar(s)
  else seguir(s)
  exigirCierreGuardado(s)
}

/** El paso siguiente dentro de una partida en directo. */
function seguir(s: Sesion) {
  const d = s.diapositiva
  if (!d) return
  const actividad = s.actividades.get(d.id)
  const esRonda = s.jugable(d) || s.esCaza(d)
  switch (s.fase) {
    case 'preparacion':
      return abrirPregunta(s)
    case 'pregunta':
      return esRonda || actividad?.cierraConSiguiente ? cerrarPregunta(s) : avanzar(s)
    case 'resultados':
      if (s.modulo.alSiguiente?.()) return
      actividad?.alSiguiente?.()
      if (s.modulo.terminado()) return finalizar(s)
      if (!esRonda || !s.presentacion.ajustes.marcadorEntrePreguntas) return avanzar(s)
      return pasarA(s, 'marcador', { abiertaEn: s.abiertaEn })
    default:
      avanzar(s)
  }
}

function avanzar(s: Sesion) {
  if (s.modulo.terminado() || s.indice + 1 >= s.diapositivas.length) finalizar(s)
  else abrirDiapositiva(s, s.indice + 1)
}

function exigirEnVivo(s: Sesion) {
  s.exigirAbierta()
  if (s.modo !== 'en_vivo')
    throw new ErrorVupa('no_autorizado', 'En modo a tu ritmo cada cual avanza a su aire.')
}

export function anterior(s: Sesion) {
  exigirEnVivo(s)
  if (s.fase === 'sala') throw new ErrorVupa('no_encontrada', 'Aún no ha empezado.')
  const indice = (s.fase === 'podio' ? s.diapositivas.length : s.indice) - 1
  if (indice < 0) throw new ErrorVupa('no_encontrada', 'Ya estás en la primera diapositiva.')
  abrirDiapositiva(s, indice)
}

export function ir(s: Sesion, indice: unknown) {
  exigirEnVivo(s)
  if (typeof indice !== 'number' || !Number.isInteger(indice) || !s.diapositivas[indice])
    throw new ErrorVupa('no_encontrada', 'Esa diapositiva no existe.')
  abrirDiapositiva(s, indice)
}

export function revelar(s: Sesion) {
  s.exigirAbierta()
  if (s.modo === 'en_vivo' && (s.fase === 'pregunta' || s.fase === 'preparacion')) cerrarPregunta(s)
}

/** Sin podio, salvo a tu ritmo: allí es la forma de acabar la partida. */
export function terminar(s: Sesion) {
  s.exigirAbierta()
  if (s.modo === 'a_tu_ritmo' && s.fase === 'pregunta' && s.hayPuntos) finalizar(s)
  else cerrar(s)
  exigirCierreGuardado(s)
}
