/*
 * Draws the presenter's remote from a single vista: the current slide with its notes, what comes
 * next, and the buttons that move the session. useMandos works out which steps are on offer, and
 * the footer shows its buttons accordingly. The overlays share one panel state, which the footer
 * buttons set, useMandos can set too, and closing returns to null. SoloDeOido repeats the big
 * screen's content for screen readers in live mode, leaving out the result types that this remote
 * already shows.
 */
import { ArrowLeft, ChartColumn, MessageSquareWarning, Power } from 'lucide-react'
import { useState } from 'react'
import { nombreDiapositiva, opcionesDe } from '#shared/diapositivas'
import { estaDecidido } from '#shared/juego'
import { puestoPorPuntos } from '#shared/puestos'
import type { VistaPresentador } from '#shared/vistas'
import { clasesMarca, marcaEfectivaDe, variablesLegibles } from '@/components/comun/marca'
import { colaDeVista } from '@/components/comun/moderacion'
import { CodigoSala, direccionSala } from '@/components/escenario/codigo'
import { ContextoAnimacion } from '@/components/resultados/animacion'
import { ClasificacionBusqueda } from '@/components/resultados/caza/ClasificacionBusqueda'
import { contar } from '@/components/resultados/cifras'
import { NotasPorZona } from '@/components/resultados/pizarra/NotasPorZona'
import { ResultadosDiapositiva } from '@/components/resultados/ResultadosDiapositiva'
import { ControlesRespuestas } from '../barra/AjustesBarra'
import { BotonBarra } from '../barra/BotonBarra'
import { Confirmaciones } from '../barra/Confirmaciones'
import { PanelModeracion } from '../barra/PanelModeracion'
import type { PanelBarra } from '../barra/panel'
import { useMomento } from '../proyeccion/useMomento'
import { BotonPaso } from '../sala/BotonPaso'
import type { Enviar } from '../sala/EnlaceSala'
import { useMandos } from '../sala/useMandos'
import { VozSala } from '../sala/VozSala'
import { CabeceraMando } from './CabeceraMando'
import { FotosMando } from './FotosMando'
import { PodioMando } from './PodioMando'
import './mando.css'

/** Estos ya se ven en el mando. */
const A_LA_VISTA = ['notas', 'busqueda', 'fotos']

/** Lo que está en la pantalla grande, para quien no la ve. */
const SoloDeOido = ({ vista: { fase, modo, diapositiva: d, resultados, marcador } }: Pick<Props, 'vista'>) =>
  modo === 'en_vivo' && (
    <div className="sr-only">
      {fase === 'cerrada' && <p>Sesión terminada</p>}
      {fase === 'pregunta' &&
        d &&
        d.tipo !== 'ordenar' && // irían ya en orden
        opcionesDe(d).map(o => <p key={o.id}>{o.texto}</p>)}
      {fase === 'resultados' && d && resultados && !A_LA_VISTA.includes(resultados.tipo) && (
        <ContextoAnimacion value={{ animar: false }}>
          <ResultadosDiapositiva diapositiva={d} resultados={resultados} cerrada />
        </ContextoAnimacion>
      )}
      {fase === 'marcador' &&
        marcador.slice(0, 5).map(f => (
          <p key={f.participanteId}>
            {[puestoPorPuntos(f), f.apodo].filter(Boolean).join(': ')}, {contar(f.puntos, 'punto')}
          </p>
        ))}
    </div>
  )

/** Letras que caben en grande. */
const NOTAS_CORTAS = 120

interface Props {
  vista: VistaPresentador
  recibidoEn: number
  enviar: Enviar
}

export function Mando({ vista, recibidoEn, enviar }: Props) {
  // A single value rather than one flag per overlay, so opening one replaces the other and two
  // can't be open at once.
  const [panel, setPanel] = useState<PanelBarra | null>(null)
  const { fase, indice, presentacion, diapositiva: d, resultados } = vista
  // Without anterior or revelar, the matching button is not drawn. siguiente also prevents
  // duplicates: if it carries revela, the separate results button is dropped, and if its pregunta
  // is 'terminar', the Terminar button is dropped, because the main step already covers that
  // action.
  const { siguiente, anterior, revelar } = useMandos(vista, enviar, setPanel)
  // Undefined hides the «Después» line. That happens on the last slide (with four slides, indice 3
  // reads position 4, which does not exist) and also once the game is decided, even if slides
  // remain in the list.
  const despues = estaDecidido(vista.juego) ? undefined : presentacion.diapositivas[indice + 1]
  // The count only feeds the badge and part of the condition for Moderar. With 0 pending and 2
  // audience questions the button still shows, but pendientes || undefined leaves it without a
  // number.
  const pendientes = colaDeVista(vista).length
  const hayPreguntas = vista.preguntas.length > 0
  // The classes and the inline variables on main both come from this one resolved value, so they
  // can't describe two different brands.
  const marca = marcaEfectivaDe(presentacion)
  const { que, pasos } = useMomento(vista, false)
  // True only when there is a moment in progress and its steps do not include 'nombre'; a null que
  // gives false whatever pasos holds. VozSala takes the opposite as quieta while BotonPaso takes
  // it as is, so a change here affects both the voice and the main button.
  const descansa = que !== null && !pasos.includes('nombre')
  // VozSala is pointed at «.mando > section», so the section has to stay a direct child of this
  // main and the class has to keep its name. data-cortas falls back to undefined because React
  // would write false as the text "false", and the attribute would still be present: notes of 120
  // characters carry it, notes of 121 do not.
  return (
    <main className={`mando tema-noche ${clasesMarca(marca)}`} style={variablesLegibles(marca)}>
      <CabeceraMando vista={vista} recibidoEn={recibidoEn} />
      {/* Otra por diapositiva: sus notas se leen desde el principio */}
      <section key={d?.id}>
        <h1 className={fase === 'podio' ? 'sr-only' : undefined}>
          {d && (
            <small className="mando-lugar" data-sin-voz="">
              {nombreDiapositiva(presentacion.diapositivas, indice)} de {presentacion.diapositivas.length}
            </small>
          )}
          {d?.titulo || presentacion.titulo}
        </h1>
        {d?.notas && (
          <p className="mando-notas" data-cortas={d.notas.length <= NOTAS_CORTAS || undefined}>
            {d.notas}
          </p>
        )}
        {fase === 'sala' && (
          <p className="mando-entrada">
            {direccionSala(vista.urlUnirse)}/unirse
            <b>
              <CodigoSala pin={vista.pin} />
            </b>
          </p>
        )}
        {fase === 'podio' && <PodioMando vista={vista} />}
        <SoloDeOido vista={vista} />
        <FotosMando vista={vista} enviar={enviar} />
        {resultados?.tipo === 'busqueda' && (
          <ClasificacionBusqueda marcador={resultados.marcador} tema="noche" max={5} />
        )}
        {resultados?.tipo === 'notas' && d?.tipo === 'pizarra' && (
          <NotasPorZona diapositiva={d} notas={resultados.notas} grupos={resultados.grupos} tema="noche" />
        )}
        {despues && fase !== 'podio' && fase !== 'cerrada' && vista.modo === 'en_vivo' && (
          <p className="mando-despues">
            <span>
              Después: <b>{despues.titulo || 'diapositiva sin título'}</b>
            </span>
          </p>
        )}
      </section>
      <VozSala vista={vista} pantalla=".mando > section" quieta={!descansa} />
      <footer>
        {vista.controlRespuestas && <ControlesRespuestas vista={vista} enviar={enviar} />}
        <div>
          {anterior && (
            <BotonBarra icono={ArrowLeft} etiqueta="Anterior" texto="Anterior" onClick={anterior} />
          )}
          {revelar && !siguiente?.revela && (
            <BotonBarra icono={ChartColumn} etiqueta="Ver resultados" texto="Resultados" onClick={revelar} />
          )}
          {(pendientes > 0 || hayPreguntas) && (
            <BotonBarra
              icono={MessageSquareWarning}
              etiqueta="Moderar"
              texto="Moderar"
              cuantos={pendientes || undefined}
              onClick={() => setPanel('moderacion')}
            />
          )}
          {fase !== 'cerrada' && siguiente?.pregunta !== 'terminar' && (
            <BotonBarra
              icono={Power}
              etiqueta="Terminar"
              texto="Terminar"
              onClick={() => setPanel('terminar')}
            />
          )}
        </div>
        <BotonPaso siguiente={siguiente} descansa={descansa} />
      </footer>
      <PanelModeracion
        vista={vista}
        enviar={enviar}
        abierto={panel === 'moderacion'}
        onCerrar={() => setPanel(null)}
      />
      <Confirmaciones vista={vista} enviar={enviar} panel={panel} onCerrar={() => setPanel(null)} />
    </main>
  )
}
