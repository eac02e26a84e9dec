import type { ReactNode } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '../conexion/partida'
import type { PistaPendiente } from '../conexion/usePistaPendiente'

/** Cómo sale una respuesta de la pantalla en que se da. */
export interface EnvioEntrada {
  /** `sola`: se acaba el tiempo, y nadie ha pulsado nada. */
  enviar: (respuesta: Respuesta, sola?: boolean) => void
  enviando: boolean
  /** Lo elegido y sin enviar, que cuenta si quien presenta cierra antes. Donde no cuenta, falta. */
  elegir?: (respuesta: Respuesta | null) => void
  /** Cuándo se cierra, en la hora de este móvil; sin plazo, nunca. */
  cierre: number
}

/** Lo que la pantalla de la pregunta da a toda entrada de respuesta. La respuesta a medias es de la entrada. */
export interface EntradaRespuesta<T extends TipoDiapositiva = TipoDiapositiva> extends EnvioEntrada {
  /** Sin soluciones y en el idioma de quien participa. */
  d: DiapositivaPublicaDe<T>
  /** Las opciones que se ha llevado el comodín «mitad»: siguen en su sitio, tachadas. */
  quitadas?: string[]
}

/** Lo que da a los tipos que llenan la pantalla ellos solos. */
export interface PanelPregunta<T extends TipoDiapositiva = TipoDiapositiva> {
  d: DiapositivaPublicaDe<T>
  vista: VistaParticipante
  acciones: AccionesParticipante
  /** La pregunta con su reloj, para ponerla encima. */
  enunciado: ReactNode
  /** El reloj solo, para quien dibuja su propio título. */
  reloj: ReactNode
  /** La que se acaba de escanear, por si es de esta búsqueda. */
  pendiente: PistaPendiente | null
}
