/*
 * Runs the answering screen of a question, from the open form to the sent, queued or closed
 * panels. Pregunta first works out the time limits and the state of the sending, then goes through
 * a chain of early returns whose order decides what wins. Slide types with their own Panel, and
 * modes with their own Responder, take over parts of the screen; the rest use the common form.
 * PreguntaCerrada covers both a personal timeout and a closing by the presenter.
 */
import { CloudUpload, Lock } from 'lucide-react'
import { tienePuntos } from '#shared/diapositivas'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { useLlegada, useSegundosRestantes } from '@/components/comun/reloj'
import { Boton } from '@/components/ui/Boton'
import type { EnvioRespuesta } from '../conexion/partida'
import type { PistaPendiente } from '../conexion/usePistaPendiente'
import type { PropsModo } from '../modos/juego'
import { ranurasDe } from '../modos/ranuras'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { PanelEspera } from '../piezas/PanelEspera'
import { RelojMovil } from '../respuestas/RelojMovil'
import { MARGEN_ENVIO_MS } from '../respuestas/useEnvioAutomatico'
import { useTextosMovil } from '../useTextosMovil'
import { BarraComodines } from './comodines'
import { Enunciado } from './Enunciado'
import { FormularioRespuesta } from './FormularioRespuesta'
import { PanelEnviada } from './PanelEnviada'
import { PreguntaMirada } from './PreguntaMirada'
import { plazoPropio } from './plazoPropio'
import { panelDe } from './RespuestaPorTipo'
import { useRespuesta } from './useRespuesta'

/** Lo que hay en pantalla sale tres segundos antes de la fecha de los deberes: cuando llega, la sala no admite nada. */
const ANTES_DEL_PLAZO_MS = 3000 - MARGEN_ENVIO_MS

export interface PropsPregunta extends PropsModo {
  /**
   * The latest sending, which may belong to another slide; it is matched by id before use.
   */
  envio: EnvioRespuesta | null
  pista: PistaPendiente | null
  conectado: boolean
}

export function VistaPregunta(props: PropsPregunta) {
  const { diapositiva } = props.vista
  // Without a slide nothing is rendered. The check sits in this wrapper so that Pregunta can call
  // its hooks unconditionally with a slide that exists.
  return diapositiva && <Pregunta d={diapositiva} {...props} />
}

function Pregunta({
  d,
  vista,
  recibidoEn,
  acciones,
  envio,
  pista,
  conectado,
}: PropsPregunta & { d: DiapositivaPublica }) {
  const t = useTextosMovil()
  const respuesta = useRespuesta(d, vista, acciones)
  const conPuntos = tienePuntos(d)
  const { plazo, congelado, extra } = plazoPropio(vista)
  // Con el de una vista lenta, lo elegido saldría tarde.
  const desfase = useLlegada(vista.ahora, recibidoEn) - vista.ahora
  // finTurno is taken apart from the rest because it is a function of the view, not a component to
  // render.
  const { finTurno, ...ranuras } = ranurasDe(vista)
  // A lo que no da puntos se responde igual en todos los modos.
  const Responder = conPuntos ? ranuras.Responder : undefined
  // Null when the mode has no turns or gives no end for this one.
  const turno = finTurno?.(vista) ?? null
  // The end of a turn takes precedence over the participant's own deadline.
  const fin = turno ?? plazo
  // Quien tiene más tiempo puede seguir respondiendo.
  const seAcabo = useSegundosRestantes(fin, vista.ahora, recibidoEn) === 0
  // With no deadline this is Infinity and never wins the minimum below. Otherwise it equals the
  // deadline minus three seconds plus MARGEN_ENVIO_MS.
  const limite = (vista.plazo ?? Number.POSITIVE_INFINITY) - ANTES_DEL_PLAZO_MS
  // The earlier of the two limits, shifted by desfase from the view's clock to its arrival. With
  // neither limit it stays Infinity.
  const cierre = Math.min(fin ?? Number.POSITIVE_INFINITY, limite) + desfase
  // A sending left over from a previous slide counts as none, so its panel cannot show up over
  // this question.
  const suEnvio = envio?.diapositivaId === d.id ? envio.estado : null
  // During a turn the common clock is not shown, and reloj is false, which React renders as
  // nothing.
  const reloj = turno === null && (
    <RelojMovil
      terminaEn={plazo}
      ahora={vista.ahora}
      recibidoEn={recibidoEn}
      congelado={congelado}
      extra={extra}
    />
  )

  // Eliminated participants only watch scoring questions; on the others they take part like anyone
  // else.
  const espectador = vista.eliminado && conPuntos
  const enunciado = <Enunciado d={d} vista={vista} reloj={reloj} espectador={espectador} />
  const cerrada = (seAcabo || vista.respuestasCerradas) && (
    <PreguntaCerrada d={d} vista={vista} seAcabo={seAcabo} />
  )
  const Panel = panelDe(d.tipo)
  // Spectators leave before the closed check, so for them the question stays in view after time
  // runs out.
  if (espectador && !Panel) return <PreguntaMirada d={d} enunciado={enunciado} />
  // With a Panel or a Responder, closing beats everything below. The common form waits until the
  // end of the chain, so someone who has already answered keeps the sent or queued panel.
  if (cerrada && (Panel || Responder)) return cerrada
  if (Panel)
    return (
      <Panel d={d} vista={vista} acciones={acciones} enunciado={enunciado} reloj={reloj} pendiente={pista} />
    )

  const formulario = <FormularioRespuesta d={d} vista={vista} cierre={cierre} respuesta={respuesta} />
  // Either source is enough: the answer state from useRespuesta, or a sending for this slide that
  // has completed.
  const hecha = respuesta.hecha || suEnvio === 'enviada'
  // With a Responder the statement stays on screen and already carries the clock, so the panels
  // must not repeat it.
  const suReloj = !Responder && reloj
  const panelEnviada = hecha ? <PanelEnviada d={d} vista={vista} reloj={suReloj} /> : null
  const saliendo = suEnvio === 'enviando'
  // Covers an answer being sent or waiting in the queue. The retry button needs a connection and
  // shows as loading while the sending is under way.
  const panelEnCola = (saliendo || suEnvio === 'cola') && (
    <PanelEspera
      icono={<CloudUpload className="size-24 text-primario" strokeWidth={1.5} />}
      titulo={saliendo ? t.envio.reenviando : t.envio.enCola}
      texto={t.envio.enColaTexto}
    >
      {conectado && (
        <Boton type="button" variante="secundario" cargando={saliendo} onClick={acciones.reenviar}>
          {t.envio.reintentar}
        </Boton>
      )}
      {suReloj}
    </PanelEspera>
  )
  // The mode arranges the pieces itself: it receives the queue panel in place of the form while a
  // sending is pending, and the sent panel or null separately.
  if (Responder)
    return (
      <>
        {enunciado}
        <Responder
          vista={vista}
          acciones={acciones}
          recibidoEn={recibidoEn}
          formulario={panelEnCola || formulario}
          enviada={panelEnviada}
        />
      </>
    )
  // Sent goes before queued: an answer already counted as done is not shown as pending even if a
  // sending is still open.
  if (panelEnviada) return panelEnviada
  if (panelEnCola) return panelEnCola
  if (cerrada) return cerrada
  return (
    <>
      {enunciado}
      {conPuntos && <BarraComodines vista={vista} usar={acciones.comodin} />}
      {formulario}
    </>
  )
}

interface PropsCerrada {
  d: DiapositivaPublica
  vista: VistaParticipante
  /** A esta persona; si no, la ha cerrado quien presenta. */
  seAcabo: boolean
}
/**
 * If the time ran out and the presenter also closed the question, the timeout wording wins. What
 * comes next depends on the mode: carry on at one's own pace, or look at the main screen.
 */
function PreguntaCerrada({ d, vista, seAcabo }: PropsCerrada) {
  const t = useTextosMovil()
  const sigue = vista.modo === 'a_tu_ritmo' ? t.pregunta.ritmo : t.resultados.miraPantalla
  return (
    <PanelEspera
      icono={<MascotaPartida expresion="pensando" pro={vista.ambiente === 'pro'} tamano={112} />}
      titulo={
        <>
          <Lock className="mr-[0.3em] inline size-[0.9em] align-[-0.1em]" aria-hidden="true" />
          {seAcabo ? t.reloj.seAcabo : t.charla.cerradas}
        </>
      }
      texto={seAcabo ? sigue : t.charla.cerradasTexto}
    >
      <p className="text-balance font-semibold">{d.titulo}</p>
    </PanelEspera>
  )
}
