/*
 * Draws the phone of the person answering, following the same view as the big screen.
 * PantallaMovil reduces the view to one of three screens and keeps the header above them. The
 * question screen in turn offers a text field or a set of options, depending on the shape of the
 * answers. Typing, choosing and the clock all follow from the phase number, so no state is kept
 * here.
 */
import { Check, Clock, Languages, Trophy, Volume2, VolumeX } from 'lucide-react'
import { rellenar } from '@/components/comun/rellenar'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { Simbolo } from '@/components/ui/Simbolo'
import {
  CORRECTA,
  ESCENAS,
  type Escritas,
  FASES,
  type PropsPantalla,
  PUNTOS_RETO,
  SEGUNDOS_RETO,
  tecleado,
} from './guion'

interface Props extends PropsPantalla {
  /** De la escena, desde 1. */
  numero: number
}

/**
 * The keys are the values that cual can take; a new screen needs both an entry here and a branch
 * there.
 */
const PANTALLAS = { pregunta: Pregunta, enviada: Enviada, acierto: Acierto }

/** El móvil de quien responde: la pregunta, el envío y, si había que acertar, el acierto. */
export function PantallaMovil(props: Props) {
  const { vista, pro } = props
  const { respuestas, revelada } = vista
  // Checking for elegida leaves out the written scenes, which have no option to compare. A wrong
  // choice would stay on the sent screen after the reveal.
  const acierta = revelada && 'elegida' in respuestas && respuestas.elegida === CORRECTA
  // The right answer is looked at first because it wins over the phase.
  const cual = acierta ? 'acierto' : vista.fase >= FASES.envia ? 'enviada' : 'pregunta'
  const Pantalla = PANTALLAS[cual]
  // The screen is keyed by scene and by cual, not by phase, so the entrance does not play again
  // with each letter typed.
  return (
    <div className="movil-marco">
      <div className="movil-maqueta" data-pro={pro || undefined}>
        <Cabecera {...props} acierta={acierta} />
        <div key={`${vista.id}-${cual}`} className="movil-pantalla animate-entrar">
          <Pantalla {...props} />
        </div>
      </div>
    </div>
  )
}

function Cabecera({ vista, pro, t, locale, numero, acierta }: Props & { acierta: boolean }) {
  const Sonido = pro ? VolumeX : Volume2
  // The initial is taken by spreading the name, so an emoji at the start is not cut in half. The
  // language label is the first two letters of the locale: es-ES gives ES.
  return (
    <div className="movil-cabecera">
      <i>{[...t.jugador][0]}</i>
      <b>{t.jugador}</b>
      {acierta ? (
        <em>{rellenar(t.pts, { n: new Intl.NumberFormat(locale).format(PUNTOS_RETO) })}</em>
      ) : (
        <Sonido className="sonido" />
      )}
      <span>
        {vista.id === 'reto' && (
          <>
            <Trophy /> {t.modo} ·{' '}
          </>
        )}
        {rellenar(t.deTotal, { i: numero, n: ESCENAS.length })}
      </span>
      {/* Detrás del nombre del modo no cabe en todos los idiomas */}
      {vista.id !== 'reto' && (
        <span className="idioma">
          <Languages /> {locale.slice(0, 2).toUpperCase()}
        </span>
      )}
    </div>
  )
}

function Pregunta({ vista, t }: Props) {
  // The clock here is reckoned from fase, so it starts again with each round, while the ring on
  // the big screen uses vista.segundos and keeps falling. It stops at 0.
  const { id, fase, pregunta, respuestas } = vista
  return (
    <>
      <div className="movil-pregunta">
        <b>{pregunta}</b>
        {id === 'reto' && (
          <span className="movil-reloj">
            <Clock /> {Math.max(0, SEGUNDOS_RETO - 1 - fase)}
          </span>
        )}
      </div>
      {'textos' in respuestas ? (
        <Escribir {...{ vista, t }} />
      ) : (
        <div className="movil-opciones">
          {respuestas.opciones.map((texto, i) => {
            // Until this phase no option is marked. From then on the chosen one is highlighted and
            // the rest are dimmed, both in the same step.
            const decidida = fase >= FASES.acaba
            const esEsta = i === respuestas.elegida
            return (
              <FichaRespuesta
                key={texto}
                indice={i}
                texto={texto}
                seleccionada={decidida && esEsta}
                apagada={decidida && !esEsta}
              />
            )
          })}
        </div>
      )}
    </>
  )
}

function Escribir({ vista, t }: Pick<Props, 'vista' | 't'>) {
  const { id, fase, respuestas } = vista
  const enMuro = id === 'muro'
  // Grows with the phase, from nothing to the whole text; while it is empty the placeholder shows.
  // On the wall the counter spreads it too, so 👍🏽 counts as 2 and not as the 4 that length would
  // give.
  const escrito = tecleado((respuestas as Escritas).escrita, fase)
  return (
    <div className="movil-escribir" data-fase={fase}>
      <p>{enMuro ? t.cuentanos : t.escribeUna}</p>
      <p className="movil-campo" data-alto={enMuro || undefined}>
        {escrito || <span>{enMuro ? t.escribeAqui : t.palabra}</span>}
        {fase === FASES.empieza && <i />}
      </p>
      {enMuro && <small>{[...escrito].length}/200</small>}
      <p className="movil-enviar">{t.enviar}</p>
    </div>
  )
}

function Enviada({ vista, pro, t }: Props) {
  // Only used in the challenge; the other scenes have no points and show t.charla.
  const conPuntos = pro ? t.conPuntosPro : t.conPuntos
  return (
    <div className="movil-aviso">
      {pro ? (
        <span className="movil-hecho">
          <Check />
        </span>
      ) : (
        <span className="movil-simbolo">
          <Simbolo />
          <Check />
        </span>
      )}
      <b>{pro ? t.enviadaPro : t.enviada}</b>
      <p>{vista.id === 'reto' ? conPuntos : t.charla}</p>
    </div>
  )
}

/**
 * Shows the same PUNTOS_RETO that the header puts in place of the sound icon, since both appear
 * with acierta.
 */
function Acierto({ pro, t, locale }: Props) {
  return (
    <div className="movil-aviso movil-acierto">
      {!pro && <Simbolo />}
      <b>{pro ? t.aciertoPro : t.acierto}</b>
      <strong>+{new Intl.NumberFormat(locale).format(PUNTOS_RETO)}</strong>
    </div>
  )
}
