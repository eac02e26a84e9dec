import type { ReactNode } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '../conexion/partida'
import type { PistaPendiente } from '../conexion/usePistaPendiente'

/** Lo que la pantalla de la pregunta da a toda entrada de respuesta. La respuesta a medias vive en la entrada. */
export interface EntradaRespuesta<T extends TipoDiapositiva = TipoDiapositiva> {
  /** Sin soluciones y en el idioma de quien participa. */
  d: DiapositivaPublicaDe<T>
  enviar: (respuesta: Respuesta) => void
  enviando: boolean
  /** Con cada cambio: si quien presenta cierra la pregunta antes de que se envíe, cuenta esto. */
  elegir?: ((respuesta: Respuesta | null) => void) | undefined
  /** Las opciones que se ha llevado el comodín «mitad»: siguen en su sitio, tachadas. */
  quitadas?: string[]
  /** Cuándo se cierra, en la hora de este móvil; null sin plazo o con el reloj congelado. */
  cierre: number | null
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
