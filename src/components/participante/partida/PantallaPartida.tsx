/*
 * Frames the whole session for a participant: header, notices, the screen of the current phase and
 * the footer. The received view goes through `useAlCompas`, which says what to show now and
 * whether to wait, and its slide is then translated; nearly everything below uses that result.
 * `VistaFase` picks the screen. Sound, scroll and focus follow keys derived from phase and index,
 * so repeated views of the same moment do not trigger them again.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { admiteRespuestas, tienePuntos } from '#shared/diapositivas'
import type { VistaParticipante } from '#shared/vistas'
import { enMarco } from '@/components/comun/ensayo'
import { silenciarSonidos, sonarAcierto, sonarFallo } from '@/components/comun/sonidos'
import { guardarSilencio, leerSilencio } from '../almacenParticipante'
import { AlPodio } from '../cierre/AlPodio'
import { aparte } from '../piezas/aparte'
import { ConBorradores } from '../piezas/borradores'
import { enfocarTitulo } from '../piezas/enfocarTitulo'
import { ContextoLengua } from '../piezas/lengua'
import { useDesdeArriba } from '../piezas/useDesdeArriba'
import { ContextoBotonEnviar } from '../respuestas/BotonEnviar'
import { lenguaDe, traducirDiapositiva } from '../traducirDiapositiva'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { AvisoConexion, AvisoNombre, EstadoEnvio } from './avisos'
import { Cabecera } from './Cabecera'
import { AvisoInsignia } from './insignias'
import { PiePartida } from './PiePartida'
import { useAlCompas } from './useAlCompas'
import { usePedirPartes } from './usePedirPartes'
import { VistaFinalParticipante } from './VistaFinalParticipante'
import { VistaAcabada, VistaMarcador } from './VistaMarcador'
import { type PropsPregunta, VistaPregunta } from './VistaPregunta'
import { VistaPreparacion } from './VistaPreparacion'
import { VistaResultados } from './VistaResultados'
import { VistaSala } from './VistaSala'
import { Voz } from './Voz'

const AvisoPista = aparte(async () => (await import('../cazas')).AvisoPista)

const VIBRACION_MS = 80

/** El acierto o el fallo propio suena una vez por diapositiva, por muchas vistas que lleguen. */
function useSonidoPropio(vista: VistaParticipante, enSilencio: boolean) {
  // Key of the last result that sounded. It is a ref because changing it must not render anything.
  const ultimo = useRef('')
  const { fase, indice, diapositiva, miResultado } = vista
  // Index and slide, as in `2:abc`, or empty when there is no result of one's own to play.
  const clave = fase === 'resultados' && miResultado && diapositiva ? `${indice}:${diapositiva.id}` : ''
  const correcta = miResultado?.correcta
  useEffect(() => {
    // The effect also runs again when the sound is switched on or off; this check keeps that from
    // repeating the result.
    if (!clave || clave === ultimo.current) return
    ultimo.current = clave
    if (!correcta) return sonarFallo()
    sonarAcierto()
    // Muting also stops the vibration, which has to be checked here. Not all browsers have
    // `vibrate`, hence the optional call.
    if (!enSilencio) navigator.vibrate?.(VIBRACION_MS)
  }, [clave, correcta, enSilencio])
}

/** Una pregunta con puntos no espera detrás de un diálogo, y el tabulador entra en cada una por el principio. */
function usePreguntaNueva(pregunta: string | null, anunciada: number | null) {
  useEffect(() => {
    // The index is the same in preparation and in the question, so moving from one to the other
    // does not close a dialog again.
    if (anunciada !== null) document.querySelector('dialog')?.close()
  }, [anunciada])
  useEffect(() => {
    // Focus already inside `main` is left where it is, so as not to take it from someone who is
    // using an answer field.
    if (pregunta && !enMarco() && !document.activeElement?.closest('main')) enfocarTitulo()
  }, [pregunta])
}

/** Todo lo que rodea a la pantalla de cada fase, de principio a fin de la sesión. */
export function PantallaPartida({
  vista: recibida,
  recibidoEn,
  conectado,
  acciones,
  envio,
  pista,
}: PropsPregunta) {
  const t = useTextosMovil()
  const { idioma } = usePreferenciasMovil()
  // `vista` is what is drawn and `recibida` what has arrived. They can differ while waiting, which
  // is why the way to the podium looks at `recibida`.
  const { vista: deAhora, esperando, luz } = useAlCompas(recibida)
  // Without the memo there would be a new view object on each render, even with the same data and
  // language.
  const vista = useMemo(
    () => ({ ...deAhora, diapositiva: traducirDiapositiva(deAhora.diapositiva, idioma) }),
    [deAhora, idioma],
  )
  const { fase, diapositiva } = vista
  // A saved choice wins, even when it is false; without one, it starts muted only in the `pro`
  // setting.
  const [enSilencio, setEnSilencio] = useState(() => leerSilencio() ?? vista.ambiente === 'pro')
  // Decided once, on mounting: only someone who comes in with the session already started gets the
  // notice, as nothing sets it to true later.
  const [nombrePendiente, setNombrePendiente] = useState(vista.modoSeguro && fase !== 'sala')
  // The footer hands over its element through `setNodo`. It is state and not a ref so that its
  // arrival renders again and reaches the send button through the context.
  const [nodo, setNodo] = useState<HTMLElement | null>(null)
  const botonEnviar = useMemo(() => ({ nodo, oculta: false }), [nodo])
  // Goes before `useSonidoPropio` because effects run in order: the mute must be in place before a
  // result can sound on the first render.
  useEffect(() => silenciarSonidos(enSilencio), [enSilencio])
  useSonidoPropio(vista, enSilencio)
  usePedirPartes(vista)
  // For example `pregunta:3`, or `pregunta:3:espera` while waiting. It is also the key of `main`,
  // so a change mounts everything inside it anew and loses its local state; the drafts provider
  // stays outside.
  const pantalla = `${fase}:${vista.indice}${esperando ? ':espera' : ''}`
  useDesdeArriba(pantalla)
  const anunciada = diapositiva && tienePuntos(diapositiva) && (fase === 'preparacion' || fase === 'pregunta')
  // The first argument is set only during the question, to place the focus; the second is set from
  // the preparation on, to close dialogs earlier.
  usePreguntaNueva(fase === 'pregunta' ? pantalla : null, anunciada ? vista.indice : null)

  // Whether there is still something to send. Someone eliminated has nothing to do in a question
  // with points, but can still answer one without them.
  const respondiendo =
    !esperando &&
    fase === 'pregunta' &&
    !vista.miRespuesta &&
    diapositiva !== null &&
    admiteRespuestas(diapositiva) &&
    !(vista.eliminado && tienePuntos(diapositiva))
  /** La pista escaneada la cobra entonces la propia búsqueda. */
  const buscando = fase === 'pregunta' && diapositiva?.tipo === 'busqueda'
  return (
    <ContextoBotonEnviar value={botonEnviar}>
      <ConBorradores vista={recibida}>
        <Cabecera
          vista={vista}
          enSilencio={enSilencio}
          alCambiarSonido={() => {
            // Saved as well as set, so that `leerSilencio` finds the choice the next time this
            // mounts.
            guardarSilencio(!enSilencio)
            setEnSilencio(!enSilencio)
          }}
        >
          <AvisoInsignia insignias={vista.yo.insignias} />
          {!conectado && <AvisoConexion />}
        </Cabecera>
        <div className="mx-auto w-full max-w-xl px-5 *:mt-3">
          {/* Con el reloj en marcha, las respuestas van antes */}
          {nombrePendiente && fase !== 'sala' && !vista.terminaEn && (
            <AvisoNombre vista={vista} alCerrar={() => setNombrePendiente(false)} />
          )}
          {pista?.info && !buscando && <AvisoPista pista={pista} />}
          <EstadoEnvio envio={envio} />
        </div>
        <Voz />
        {/* Lo que asoma bajo un dedo, junto al borde, no ensancha la página */}
        <main
          key={pantalla}
          className="mx-auto flex w-full max-w-xl grow flex-col gap-5 overflow-x-clip p-5 baja:gap-3"
        >
          {esperando && recibida.fase === 'podio' ? (
            <AlPodio vista={recibida} luz={luz} />
          ) : esperando ? (
            <h1 data-voz="1" className="titular m-auto text-balance text-center text-3xl">
              {t.resultados.miraPantalla}
            </h1>
          ) : (
            <ContextoLengua value={lenguaDe(vista.diapositiva, vista.idiomas, idioma)}>
              <VistaFase
                vista={vista}
                recibidoEn={recibidoEn}
                acciones={acciones}
                envio={envio}
                pista={pista}
                conectado={conectado}
              />
            </ContextoLengua>
          )}
        </main>
        <PiePartida vista={vista} acciones={acciones} respondiendo={respondiendo} sitio={setNodo} />
      </ConBorradores>
    </ContextoBotonEnviar>
  )
}

/**
 * Chooses the screen by phase. Only the question needs the sending state, the scanned clue and the
 * connection; the others get just what they use.
 */
function VistaFase(props: PropsPregunta) {
  const { vista, recibidoEn, acciones } = props
  const comun = { vista, recibidoEn, acciones }
  switch (vista.fase) {
    case 'sala':
      return <VistaSala vista={vista} />
    case 'preparacion':
      return <VistaPreparacion {...comun} />
    case 'pregunta':
      return <VistaPregunta {...props} />
    case 'resultados':
      return <VistaResultados {...comun} />
    case 'marcador':
      // At one's own pace this phase means having finished, so there is a closing screen instead
      // of the standings.
      return vista.modo === 'a_tu_ritmo' ? <VistaAcabada vista={vista} /> : <VistaMarcador vista={vista} />
    case 'podio':
    // Both phases share the final view, but the key of `main` includes the phase, so going from
    // one to the other mounts it again.
    case 'cerrada':
      return <VistaFinalParticipante vista={vista} />
  }
}
