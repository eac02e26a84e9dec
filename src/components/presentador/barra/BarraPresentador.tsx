/*
 * Draws the bar at the bottom and binds the keyboard to the same handlers as its buttons.
 * useMandos turns the view into the next step, the previous one and the reveal; when one is
 * missing, its button is not drawn and its key gets no handler. Buttons that open something call
 * onPanel, the parent keeps the name of the open panel and hands it back as `panel`, and
 * PanelesBarra shows it. Settings are the exception: the browser opens them as a popover, without
 * passing through that state.
 */
import {
  ArrowLeft,
  ChartColumn,
  Maximize,
  MessageSquareWarning,
  Minimize,
  Power,
  Settings2,
  Smartphone,
  Users,
  Volume2,
  VolumeX,
} from 'lucide-react'
import type { MouseEvent } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { colaDeVista } from '@/components/comun/moderacion'
import { useTeclas } from '@/components/escenario/useTeclas'
import { BotonPaso, usePasoAbajo } from '../sala/BotonPaso'
import type { Enviar } from '../sala/EnlaceSala'
import { useMandos } from '../sala/useMandos'
import { AjustesBarra } from './AjustesBarra'
import { BotonBarra } from './BotonBarra'
import { PanelesBarra } from './PanelesBarra'
import type { PanelBarra } from './panel'
import type { CambiarPreferencia, Preferencias } from './preferencias'
import type { MuroEnPantalla } from './useMuro'
import { usePantallaCompleta } from './usePantallaCompleta'
import './barra.css'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
  preferencias: Preferencias
  onPreferencias: CambiarPreferencia
  muro: MuroEnPantalla | null
  panel: PanelBarra | null
  /**
   * Receives the name of the panel to open, or null to close whichever is open.
   */
  onPanel: (panel: PanelBarra | null) => void
  asomada: boolean
  /** Mientras se mueve lo que se ve, el paso siguiente solo lo acaba: dice si se ha gastado en eso. */
  gastar: () => boolean
}

/**
 * Los mandos de quien presenta, abajo, y las teclas que hacen lo mismo. El paso siguiente está siempre en el centro y
 * siempre mide lo mismo: la mano lo encuentra sin mirar.
 */
export function BarraPresentador({
  vista,
  enviar,
  preferencias,
  onPreferencias,
  muro,
  panel,
  onPanel,
  asomada,
  gastar,
}: Props) {
  const { fase, modo, diapositiva: d, presentacion } = vista
  const [completa, alternarCompleta] = usePantallaCompleta()

  const { siguiente: paso, anterior, revelar } = useMandos(vista, enviar, onPanel)
  // gastar runs first: if it returns true the press has been used up finishing the movement and
  // `||` stops there; if false, paso.dar receives the click. Button and keys share this wrapped
  // version, so a press during an animation never skips a slide from one of them and not from the
  // other.
  const siguiente = paso && { ...paso, dar: (clic?: MouseEvent) => gastar() || paso.dar(clic) }
  const alternarSonido = () => onPreferencias('silencio', !preferencias.silencio)
  // Only opens the question; the order to end is sent from the panel once confirmed. In a closed
  // session it is undefined, which removes both the T key and the button.
  const terminar = fase === 'cerrada' ? undefined : () => onPanel('terminar')
  const pendientes = colaDeVista(vista).length
  const { modoSeguro, preguntasAbiertas } = presentacion.ajustes
  // True when something is waiting, but also when the settings or the slide can bring something
  // in. With safe mode on and 0 pending the button is there without a number, since `0 ||
  // undefined` gives undefined.
  const seModera = pendientes > 0 || modoSeguro || preguntasAbiertas || d?.tipo === 'preguntas'
  const esSala = fase === 'sala'
  // The hook must stay on the left of `&&`: with the operands swapped it would run only in the
  // sala phase, and React needs the same hooks on every render.
  const empiezaAqui = usePasoAbajo() && esSala
  /** En la sala suele estar arriba, y a tu ritmo solo se puede terminar. */
  const pasoEnBarra = (esSala ? empiezaAqui : modo === 'en_vivo' || fase === 'podio') && siguiente

  // The forward keys use `siguiente`, not `pasoEnBarra`, so they keep working when the central
  // button is not drawn in the bar. PageDown and PageUp are what presentation clickers usually
  // send. P inverts the wall's current pause, and has no handler when there is no wall.
  useTeclas({
    ArrowRight: siguiente?.dar,
    PageDown: siguiente?.dar,
    ' ': siguiente?.dar,
    ArrowLeft: anterior,
    PageUp: anterior,
    r: revelar,
    m: alternarSonido,
    f: alternarCompleta,
    t: terminar,
    p: muro ? () => muro.cambiar({ pausado: !muro.pausado }) : undefined,
  })

  // Two buttons give way to the central step so the same action is not offered twice: results
  // disappear when the next step already reveals them, and ending disappears when the step drawn
  // in the bar is itself the one that asks to end.
  return (
    <>
      <section aria-label="Mandos de la presentación" className="barra" data-asomada={asomada || empiezaAqui}>
        <div>
          {seModera && (
            <BotonBarra
              icono={MessageSquareWarning}
              etiqueta="Moderar"
              texto="Moderar"
              cuantos={pendientes || undefined}
              onClick={() => onPanel('moderacion')}
            />
          )}
          <BotonBarra
            icono={Users}
            etiqueta={vista.completa ? 'Personas: sala completa' : 'Personas'}
            texto={vista.completa ? 'Completa' : 'Personas'}
            onClick={() => onPanel('gente')}
          />
          <BotonBarra
            icono={Smartphone}
            etiqueta="Mando en el móvil"
            texto="Mando"
            onClick={() => onPanel('mando')}
          />
          {revelar && !siguiente?.revela && (
            <BotonBarra
              icono={ChartColumn}
              etiqueta="Ver resultados"
              texto="Resultados"
              tecla="R"
              onClick={revelar}
            />
          )}
          {anterior && (
            <BotonBarra icono={ArrowLeft} etiqueta="Anterior" texto="Anterior" tecla="←" onClick={anterior} />
          )}
        </div>
        {pasoEnBarra && <BotonPaso siguiente={pasoEnBarra} tecla="→" />}
        <div>
          <BotonBarra
            icono={preferencias.silencio ? VolumeX : Volume2}
            etiqueta="Sonido"
            texto="Sonido"
            tecla="M"
            puesto={!preferencias.silencio}
            onClick={alternarSonido}
          />
          <BotonBarra
            icono={completa ? Minimize : Maximize}
            etiqueta="Pantalla completa"
            texto="Pantalla"
            tecla="F"
            puesto={completa}
            onClick={alternarCompleta}
          />
          <BotonBarra icono={Settings2} etiqueta="Ajustes" texto="Ajustes" popoverTarget="ajustes-barra" />
          {terminar && !(pasoEnBarra && pasoEnBarra.pregunta === 'terminar') && (
            <BotonBarra icono={Power} etiqueta="Terminar" texto="Terminar" tecla="T" onClick={terminar} />
          )}
        </div>
      </section>
      <AjustesBarra
        id="ajustes-barra"
        vista={vista}
        enviar={enviar}
        preferencias={preferencias}
        onPreferencias={onPreferencias}
        muro={muro}
        onPanel={onPanel}
      />
      <PanelesBarra vista={vista} enviar={enviar} panel={panel} onCerrar={() => onPanel(null)} />
    </>
  )
}
