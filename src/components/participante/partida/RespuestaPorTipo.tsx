/*
 * Maps each slide type to the component that handles it on the phone, either an Entrada that
 * yields one answer or a Panel that fills the screen by itself. The screen can ask panelDe for a
 * panel, and RespuestaPorTipo draws the entry for the remaining types. Heavier components are
 * wrapped in aparte with a dynamic import, so their code is not part of the static imports.
 * pedirEntradas takes the components of the given types from the same table and hands them to
 * pedirPartes ahead of time.
 */
import type { ComponentType } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import { aparte, pedirPartes } from '../piezas/aparte'
import type { EntradaRespuesta, PanelPregunta } from '../respuestas/entrada'
import { PreguntasPublico } from '../respuestas/PreguntasPublico'
import { RespuestaDeslizador } from '../respuestas/RespuestaDeslizador'
import { RespuestaEleccion } from '../respuestas/RespuestaEleccion'
import { RespuestaEscala } from '../respuestas/RespuestaEscala'
import { RespuestaNube } from '../respuestas/RespuestaNube'
import { RespuestaOrden } from '../respuestas/RespuestaOrden'
import { RespuestaReparto } from '../respuestas/RespuestaReparto'
import { RespuestaTexto } from '../respuestas/RespuestaTexto'
import { RespuestaVerdaderoFalso } from '../respuestas/RespuestaVerdaderoFalso'
import { VistaContenido } from '../respuestas/VistaContenido'

/** Una entrada da una sola respuesta, que la pantalla de la pregunta envía; un panel se basta solo. */
type EnElMovil<T extends TipoDiapositiva> =
  | { Entrada: ComponentType<EntradaRespuesta<T>>; Panel?: never }
  | { Panel: ComponentType<PanelPregunta<T>>; Entrada?: never }

/**
 * Only the first module's component is used; the second is imported just so that it is already
 * loaded. Promise.all waits for both, so a failure in either one rejects the load.
 */
const RespuestaPizarra = aparte(async () => {
  // Después toca votar: que ya esté.
  const [{ RespuestaPizarra }] = await Promise.all([
    import('../pizarra/RespuestaPizarra'),
    import('../pizarra/ResultadosPizarra'),
  ])
  return RespuestaPizarra
})

/**
 * This and VistaFoto import the same module, which is evaluated once and serves both.
 */
const VistaBusqueda = aparte(async () => (await import('../cazas')).VistaBusqueda)
/** También enseña sus resultados. */
export const VistaFoto = aparte(async () => (await import('../cazas')).VistaFoto)

/**
 * The mapped type makes a new slide type fail to compile until it has a row here, and the never
 * fields stop a row from having both an Entrada and a Panel.
 */
const EN_EL_MOVIL: { [T in TipoDiapositiva]: EnElMovil<T> } = {
  eleccion: { Entrada: RespuestaEleccion },
  verdadero_falso: { Entrada: RespuestaVerdaderoFalso },
  escribe: { Entrada: RespuestaTexto },
  ordenar: { Entrada: RespuestaOrden },
  deslizador: { Entrada: RespuestaDeslizador },
  sondeo: { Entrada: RespuestaEleccion },
  nube: { Entrada: RespuestaNube },
  abierta: { Entrada: RespuestaTexto },
  escala: { Entrada: RespuestaEscala },
  ranking: { Entrada: RespuestaOrden },
  reparte100: { Entrada: RespuestaReparto },
  cuadrante: {
    Entrada: aparte(async () => (await import('../respuestas/RespuestaCuadrante')).RespuestaCuadrante),
  },
  preguntas: {
    // Votes are on unless the slide says false: a missing votos counts as active.
    Panel: ({ d, vista, acciones, enunciado }) => (
      <>
        {enunciado}
        <PreguntasPublico vista={vista} acciones={acciones} votosActivos={d.votos !== false} />
      </>
    ),
  },
  contenido: { Panel: VistaContenido },
  dibujo: { Entrada: aparte(async () => (await import('../respuestas/RespuestaDibujo')).RespuestaDibujo) },
  pin: { Entrada: aparte(async () => (await import('../respuestas/RespuestaPin')).RespuestaPin) },
  pizarra: { Panel: RespuestaPizarra },
  busqueda: { Panel: VistaBusqueda },
  foto: { Panel: VistaFoto },
}

/** Lo que esos tipos necesitan y no viene con la partida: mejor tenerlo antes de que corra el tiempo. */
export const pedirEntradas = (tipos: readonly TipoDiapositiva[]) =>
  pedirPartes(tipos.flatMap(tipo => Object.values(EN_EL_MOVIL[tipo] ?? {})))

/** El panel de los tipos que llenan la pantalla ellos solos. */
export const panelDe = (tipo: TipoDiapositiva) =>
  EN_EL_MOVIL[tipo]?.Panel as ComponentType<PanelPregunta> | undefined

/** La entrada de los demás. */
export function RespuestaPorTipo(props: EntradaRespuesta) {
  // The cast is needed because TypeScript can't link the type of d to the row read with it. Types
  // with a Panel have no Entrada and end up as null.
  const Entrada = EN_EL_MOVIL[props.d.tipo]?.Entrada as ComponentType<EntradaRespuesta> | undefined
  return Entrada ? <Entrada {...props} /> : null
}
