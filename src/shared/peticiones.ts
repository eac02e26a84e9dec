/** Lo que las pantallas piden en tiempo real: con qué datos, y qué trae el acuse cuando sale bien. */
import type { IdComodin, IdModo } from './modos'
import type { Respuesta } from './respuestas'
import type { Acuse, EstadoPregunta, Fase, IdReaccion, ModoSesion } from './sesion'

interface Peticion<D extends object = object, A extends object = object> {
  datos: { pin: string } & D
  acuse: A
}
/** De quien presenta: vale desde una pantalla que ya está en la sala, o con una de sus credenciales. */
type Orden<D extends object = object, A extends object = object> = Peticion<D & Partial<Credenciales>, A>
interface Credenciales {
  tokenPresentador: string
  tokenMando: string
}
/** Pasar de una cosa a otra. */
type Paso<D extends object = object> = Orden<
  D & {
    /** Lo que veía quien lo pidió: si la sala ya ha pasado de ahí, otra persona lo pidió antes, y no se pasa dos veces. */
    desde?: Lugar
  }
>
type Lugar = `${Fase} ${number}`
export const lugarDe = ({ fase, indice }: { fase: Fase; indice: number }): Lugar => `${fase} ${indice}`
interface DeDiapositiva {
  /** Sin ella, la que está en pantalla. */
  diapositivaId?: string | undefined
}

export interface Peticiones {
  'presentador:crear': {
    datos: {
      presentacionId: string
      modo: ModoSesion
      /** Minutos, o la hora exacta en milisegundos; sin él, no hay plazo. */
      plazo?: number
      juego?: IdModo
      grupo?: string
      comodines?: boolean
      ensayo?: boolean
      /** El mismo al repetir la petición: la sala es la misma. */
      intento?: string
    }
    acuse: { pin: string; sesionId: string; tokenPresentador: string }
  }
  'presentador:unirse': Peticion<Pick<Credenciales, 'tokenPresentador'>>
  'mando:unirse': Peticion<Pick<Credenciales, 'tokenMando'>>
  'presentador:entera': Peticion

  'presentador:empezar': Paso
  'presentador:siguiente': Paso
  /** Reparte los premios sin salir de los resultados. */
  'presentador:cerrarVotacion': Paso
  'presentador:anterior': Paso
  'presentador:revelar': Paso
  /** `sinPodio`: la pantalla ya está en otra sala, y nadie cerraría el de esta. */
  'presentador:terminar': Paso<{ sinPodio?: boolean }>
  'presentador:ir': Orden<{ indice: number }>
  'presentador:bloquear': Orden<{ bloqueada: boolean }>
  'presentador:expulsar': Orden<{ participanteId: string }>
  'presentador:moderarPregunta': Orden<{ preguntaId: string; estado: EstadoPregunta }>
  'presentador:ocultarResultados': Orden<{ ocultar: boolean } & DeDiapositiva>
  'presentador:cerrarRespuestas': Orden<{ cerrar: boolean } & DeDiapositiva>
  'presentador:borrarResultados': Orden<DeDiapositiva>
  /** En `iguales`, los ids de las palabras que dicen lo mismo: se deciden con ella. */
  'presentador:moderarTexto': Orden<{ textoId: string; iguales?: string[]; aprobar: boolean }>
  'presentador:fusionarPalabras': Orden<{ de: string; en: string } & DeDiapositiva>
  'presentador:moverNota': Orden<{ notaId: string; x: number; y: number; grupoId?: string | null }>
  /** Sin `grupoId` hace uno; con él le cambia el nombre, y con `null` por nombre lo deshace. */
  'presentador:grupoNotas': Orden<
    { grupoId?: string; nombre: string | null; x?: number; y?: number },
    { grupoId: string }
  >
  'presentador:validarFoto': Orden<{ fotoId: string; aprobar: boolean }>

  'participante:unirse': Peticion<
    {
      apodo: string
      avatar?: string
      equipoId?: string | null
      /** El mismo al repetir la petición: la sala reconoce a la misma persona. */
      intento?: string
      tiempoExtra?: boolean
      datos?: Record<string, string>
    },
    { participanteId: string; tokenParticipante: string }
  >
  'participante:volver': Peticion<{ tokenParticipante: string }>
  'participante:entera': Peticion
  /** Cuántas notas de una pizarra quiere ver. */
  'participante:verNotas': Peticion<{ hasta: number }>
  'participante:responder': Peticion<{
    diapositivaId: string
    respuesta: Respuesta
    confianza?: 1 | 2 | 3
    /** El mismo al repetir una nota, una foto o una pista: se cuenta una vez. */
    intento?: string
  }>
  /** Lo que tiene elegido y aún no ha enviado: cuenta si la pregunta se cierra antes. */
  'participante:elegir': Peticion<{ diapositivaId: string; respuesta: Respuesta | null }>
  'participante:reaccionar': Peticion<{ reaccion: IdReaccion }>
  'participante:preguntar': Peticion<{
    texto: string
    anonima: boolean
    /** El mismo al repetirla: se cuenta una vez. */
    intento?: string
  }>
  'participante:votarPregunta': Peticion<{ preguntaId: string }>
  'participante:comodin': Peticion<{ comodin: IdComodin }>
  'participante:siguiente': Peticion
  'participante:pulsar': Peticion<object, { turnoTerminaEn: number }>
  'participante:apostar': Peticion<{ cantidad: number }, { cantidad: number; maximo: number }>
  'participante:votarDibujo': Peticion<{ dibujoId: string }>
  'participante:votarNota': Peticion<{ notaId: string }, { votosRestantes: number }>
  'participante:votarFoto': Peticion<{ fotoId: string }>
}

export type Evento = keyof Peticiones
export type EventoDe<Quien extends string> = Extract<Evento, `${Quien}:${string}`>
export type Datos<E extends Evento> = Peticiones[E]['datos']
export type AcuseDe<E extends Evento> = Acuse<Peticiones[E]['acuse']>
/** Lo mismo al llegar al servidor, que aún no se fía: de cada campo puede venir cualquier cosa, o nada. */
export type DeFuera<E extends Evento> = { [K in keyof Datos<E>]?: unknown }
/** Lo que devuelve quien la atiende; cuando del acuse no se espera nada, da igual. */
export type Hecho<E extends Evento> = object extends Peticiones[E]['acuse'] ? unknown : Peticiones[E]['acuse']
