/** Hasta dónde llega cada campo de una presentación: el editor lo ofrece y el servidor lo exige. */
import type { TipoDiapositiva } from './diapositivas'

/** Letras. */
export const MAX_LETRAS = {
  /** El título de toda la presentación. */
  presentacion: 200,
  titulo: 300,
  subtitulo: 500,
  notas: 2000,
  opcion: 200,
  cuerpo: 4000,
  consigna: 200,
  aceptada: 100,
  unidad: 20,
  /** El nombre de un eje, de un extremo de la escala o de una zona. */
  eje: 40,
  reto: 200,
  nombrePista: 60,
  textoPista: 500,
  enunciadoPista: 200,
} as const

type Rango = readonly [min: number, max: number]
export const RANGOS = {
  tiempo: [5, 600],
  tiempoCaza: [5, 7200],
  letrasEscribe: [1, 100],
  letrasAbierta: [1, 500],
  palabras: [1, 3],
  pines: [1, 3],
  radioPin: [0.01, 0.5],
  notas: [1, 5],
  votosNotas: [0, 5],
  fotos: [1, 3],
  puntosPista: [0, 5000],
  /** En metros. */
  radioPista: [5, 500],
} as const satisfies Record<string, Rango>

/** Una caza puede durar dos horas; una pregunta, diez minutos. */
export const rangoTiempo = (tipo: TipoDiapositiva): Rango =>
  tipo === 'busqueda' || tipo === 'foto' ? RANGOS.tiempoCaza : RANGOS.tiempo

/** Las de elegir, sondear u ordenar. */
export const MAX_OPCIONES = 6
export const MAX_OPCIONES_PISTA = 6
/** Las formas de escribir una respuesta: en el editor no caben tantas. */
export const MAX_ACEPTADAS = 500

/** Lo más que pesa una presentación: cabe en una petición, así que se puede exportar y volver a traer. */
export const MAX_DOCUMENTO = 8 * 2 ** 20
/** Lo que puede pesar una imagen ya descodificada. */
export const MAX_BYTES_IMAGEN = 409_600
export const MAX_BYTES_LOGO = 204_800
