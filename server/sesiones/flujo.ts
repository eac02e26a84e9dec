/** Las órdenes de quien presenta: de la sala al podio, diapositiva a diapositiva. */
import { ahora } from '#shared/ahora'
import { nombreDiapositiva, tienePuntos } from '#shared/diapositivas'
import { SEGUNDOS_PREPARACION } from '#shared/puntuacion'
import type { BotonSiguiente } from '#shared/vistas'
import { ErrorVupa } from '../errores'
import type { Paso } from '../modos/modulo'
import { acabar, cerrar, exigirCierreGuardado, finalizar } from './cierre'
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
  pasoSiguiente(s)?.dar()
  exigirCierreGuardado(s)
}

const paso = (nombre: string, dar: () => void, mas: Omit<BotonSiguiente, 'nombre'> = {}): Paso => ({
  boton: { nombre, ...mas },
  dar,
})

/** El paso que toca en cada momento: de aquí sale lo que hace «siguiente» y lo que dice su botón. */
export function pasoSiguiente(s: Sesion): Paso | null {
  const enVivo = s.modo === 'en_vivo'
  if (s.cerrada) return null
  if (s.fase === 'podio') return paso('Cerrar la sala', () => cerrar(s), { pregunta: 'terminar' })
  if (s.fase === 'sala') {
    const sinNadie = enVivo && !s.opciones.ensayo && !s.porSocket.size
    return paso('Empezar', () => empezar(s), sinNadie ? { pregunta: 'empezar' } : {})
  }
  if (!enVivo) return paso('Terminar', () => finalizar(s), { pregunta: 'terminar' })
  return pasoEnVivo(s)
}

function pasoEnVivo(s: Sesion): Paso | null {
  const d = s.diapositiva
  if (!d) return null
  const actividad = s.actividades.get(d.id)
  const esRonda = s.jugable(d) || s.esCaza(d)
  if (s.fase === 'preparacion') return paso('Abrir respuestas', () => abrirPregunta(s))
  if (s.fase === 'pregunta' && (esRonda || actividad?.cierraConSiguiente))
    return paso('Cerrar respuestas', () => cerrarPregunta(s), { revela: true })
  if (s.fase !== 'resultados') return pasoAdelante(s)

  const delModo = s.modulo.pasoPropio?.()
  if (delModo) return delModo
  const conMarcador = esRonda && s.presentacion.ajustes.marcadorEntrePreguntas && !s.modulo.terminado()
  const { boton, dar } = conMarcador
    ? paso('Marcador', () => pasarA(s, 'marcador', { abiertaEn: s.abiertaEn }))
    : pasoAdelante(s)
  return {
    boton: actividad?.hayVotacion?.() ? { nombre: 'Cerrar votación', votacion: true } : boton,
    dar() {
      actividad?.alSiguiente?.()
      dar()
    },
  }
}

/** Como el primer «siguiente» de una votación, pero la pantalla grande se queda a enseñar quién gana. */
export function cerrarVotacion(s: Sesion) {
  s.exigirAbierta()
  const actividad = s.fase === 'resultados' && s.diapositiva && s.actividades.get(s.diapositiva.id)
  if (actividad) actividad.alSiguiente?.()
}

/** A la diapositiva siguiente; tras la última, o si el juego ha acabado, al final de la partida. */
function pasoAdelante(s: Sesion): Paso {
  const indice = s.indice + 1
  if (indice < s.diapositivas.length && !s.modulo.terminado())
    return paso(nombreDiapositiva(s.diapositivas, indice), () => abrirDiapositiva(s, indice))
  return s.hayPuntos
    ? paso('Podio', () => finalizar(s))
    : paso('Cerrar la sala', () => finalizar(s), { pregunta: 'terminar' })
}

function exigirEnVivo(s: Sesion) {
  s.exigirAbierta()
  if (s.modo !== 'en_vivo')
    throw new ErrorVupa('no_autorizado', 'En modo a tu ritmo cada cual avanza a su aire.')
}

export function anterior(s: Sesion) {
  exigirEnVivo(s)
  if (s.fase === 'sala') throw new ErrorVupa('no_encontrada', 'Aún no ha empezado.')
  // Del podio se vuelve a la última que se jugó, aunque quedaran más.
  const indice = s.fase === 'podio' ? s.indice : s.indice - 1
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
export function terminar(s: Sesion, sinPodio = false) {
  s.exigirAbierta()
  if (s.modo !== 'a_tu_ritmo' || s.fase !== 'pregunta') cerrar(s)
  else if (sinPodio) acabar(s)
  else finalizar(s)
  exigirCierreGuardado(s)
}
