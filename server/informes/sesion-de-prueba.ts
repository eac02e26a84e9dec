/** Para las pruebas: una sesión guardada con cuatro personas, y con qué preguntarles. */
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import type { Respuesta } from '#shared/respuestas'
import { abrirBaseDatos } from '../db/base-datos'
import { contestada, persona, presentacion, sesion } from '../db/datos-de-prueba'
import type { SesionNueva } from '../db/sesiones'

/**
 * Spread into slides that give no points, so their acierto is null in the report and stays out of
 * the mean.
 */
export const libre = { tiempo: null, puntos: 0 }
export const puntuada = { tiempo: 20, puntos: 1000 }
export const leer: Diapositiva = {
  id: 'leer',
  tipo: 'contenido',
  titulo: 'Hola',
  ...libre,
  cuerpo: '',
  diseno: 'texto',
}
export const vf: Diapositiva = {
  id: 'vf',
  tipo: 'verdadero_falso',
  titulo: '¿Sí?',
  ...puntuada,
  correcta: true,
}
export const nube: Diapositiva = { id: 'nube', tipo: 'nube', titulo: 'Di algo', ...libre, maxPalabras: 1 }
export const dibujo: Diapositiva = {
  id: 'dibujo',
  tipo: 'dibujo',
  titulo: 'Dibuja',
  ...libre,
  consigna: 'Un pez',
}

/** Ana y Eva empatan; a Leo lo echaron. */
export function guardada(
  diapositivas: Diapositiva[],
  ajustes: Partial<AjustesPresentacion> = {},
  cambios: Partial<SesionNueva> = {},
) {
  // Each call opens its own database in memory, so what one test stores does not reach the next.
  const db = abrirBaseDatos(':memory:')
  const copia = presentacion('p', { diapositivas })
  // The given settings are laid over the default ones, while cambios goes last and can replace
  // whole fields of the session, even the presentation.
  db.crearSesion(
    sesion('s', { presentacion: { ...copia, ajustes: { ...copia.ajustes, ...ajustes } }, ...cambios }),
  )
  db.guardarParticipante(
    's',
    persona('1', { apodo: 'Ana', puntos: 100, insignias: ['rayo'], datos: { edad: '9' } }),
  )
  // He has the most points on purpose: if expelled people were not filtered out, he would lead the
  // scoreboard and shift the other places.
  db.guardarParticipante('s', persona('2', { apodo: 'Leo', puntos: 900, expulsado: true }))
  db.guardarParticipante('s', persona('3', { apodo: 'Eva', puntos: 100 }))
  db.guardarParticipante('s', persona('4', { apodo: 'Noa', puntos: 80 }))
  // With correcta left null, whether the answer is right is worked out from the slide; true or
  // false fixes it beforehand.
  const responder = (
    id: string,
    d: Diapositiva,
    respuesta: Respuesta,
    correcta: boolean | null = null,
    puntos = 0,
  ) => db.guardarRespuesta('s', 0, contestada(id, d.id, respuesta, { correcta, puntos }))
  return { db, responder }
}
