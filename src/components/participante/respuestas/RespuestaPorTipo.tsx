/*
 * Decides which component a participant's phone shows for each slide type. A single table holds
 * either an Entrada, a Panel or null per type; panelDe reads the panels and RespuestaPorTipo
 * renders the entries. Some types share a component, which then tells them apart by the type of
 * the slide it receives.
 */
import type { ComponentType } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import { PreguntasPublico } from '../partida/PreguntasPublico'
import { RespuestaPizarra } from '../pizarra/RespuestaPizarra'
import type { EntradaRespuesta, PanelPregunta } from './entrada'
import { RespuestaCuadrante } from './RespuestaCuadrante'
import { RespuestaDeslizador } from './RespuestaDeslizador'
import { RespuestaDibujo } from './RespuestaDibujo'
import { RespuestaEleccion } from './RespuestaEleccion'
import { RespuestaEscala } from './RespuestaEscala'
import { RespuestaNube } from './RespuestaNube'
import { RespuestaOrden } from './RespuestaOrden'
import { RespuestaPin } from './RespuestaPin'
import { RespuestaReparto } from './RespuestaReparto'
import { RespuestaTexto } from './RespuestaTexto'
import { RespuestaVerdaderoFalso } from './RespuestaVerdaderoFalso'
import { VistaContenido } from './VistaContenido'

/** Una entrada da una sola respuesta, que la pantalla de la pregunta envía; un panel se basta solo. */
type EnElMovil<T extends TipoDiapositiva> =
  | { Entrada: ComponentType<EntradaRespuesta<T>>; Panel?: never }
  | { Panel: ComponentType<PanelPregunta<T>>; Entrada?: never }

/** Null: por ahora, solo se ve en la pantalla grande. */
const EN_EL_MOVIL: { [T in TipoDiapositiva]: EnElMovil<T> | null } = {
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
  cuadrante: { Entrada: RespuestaCuadrante },
  preguntas: {
    // The statement arrives already built in enunciado, and a panel has to place it itself. Votes
    // are on unless d.votos is exactly false, so a slide without that field allows them.
    Panel: ({ d, vista, acciones, enunciado }) => (
      <>
        {enunciado}
        <PreguntasPublico vista={vista} acciones={acciones} votosActivos={d.votos !== false} />
      </>
    ),
  },
  contenido: { Panel: VistaContenido },
  dibujo: { Entrada: RespuestaDibujo },
  pin: { Entrada: RespuestaPin },
  pizarra: { Panel: RespuestaPizarra },
  busqueda: null,
  foto: null,
}

/** El panel de los tipos que llenan la pantalla ellos solos. */
export const panelDe = (tipo: TipoDiapositiva) =>
  EN_EL_MOVIL[tipo]?.Panel as ComponentType<PanelPregunta> | undefined

/** La entrada de los demás. */
export function RespuestaPorTipo(props: EntradaRespuesta) {
  // The cast is needed because TypeScript cannot link the type used as index with the slide inside
  // props: it sees a union of components, each with its own props. The table's mapped type is what
  // keeps each type paired with a component that accepts it, and it also forces a new type to be
  // given a row.
  const Entrada = EN_EL_MOVIL[props.d.tipo]?.Entrada as ComponentType<EntradaRespuesta> | undefined
  // Types with a panel and those marked null both end up here without an Entrada and render
  // nothing.
  return Entrada ? <Entrada {...props} /> : null
}
