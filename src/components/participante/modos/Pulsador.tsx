/*
 * Runs the buzzer mode, where participants compete for the turn and only its holder may answer.
 * ResponderPulsador maps the game state to one screen at a time: locked out, free buzzer, own turn
 * or someone else's turn. BotonPulsador only asks for the turn, and the change of screen comes
 * from the next view, not from local state. ResultadosPulsador adds a closing line for those who
 * did not win the question.
 */
import { Hourglass, Undo2 } from 'lucide-react'
import type { PointerEvent, ReactNode } from 'react'
import { IconoModo } from '@/components/ui/iconos-juego'
import { enfocarTitulo } from '../piezas/enfocarTitulo'
import { useEnvio } from '../piezas/useEnvio'
import { RelojMovil } from '../respuestas/RelojMovil'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { animar, esLaUltima, juegoDe, type PropsModo } from './juego'
import { buscarPersona, TarjetaEstadoModo } from './piezas'

const VIBRACION_MS = 40

interface PropsResponder extends PropsModo {
  formulario: ReactNode
  /**
   * Takes the place of the timer and form as soon as it is neither null nor undefined, so it must
   * stay nullish until an answer has been sent.
   */
  enviada: ReactNode
}

/** Solo responde quien tiene el turno; los demás, a por el pulsador. */
export function ResponderPulsador({ vista, acciones, recibidoEn, formulario, enviada }: PropsResponder) {
  const t = useTextosMovil().modos
  const { yo, ahora } = vista
  const juego = juegoDe(vista, 'pulsador')
  if (!juego) return null
  // This check has to come first: when the buzzer is free again after a miss, someone who is
  // locked out would otherwise be offered the button.
  if (juego.bloqueados.includes(yo.id))
    return (
      <TarjetaEstadoModo
        icono={Undo2}
        color="bg-lavanda"
        titulo={esLaUltima(vista) ? t.reboto : t.rebotado}
        texto={t.puedenDemas}
      />
    )
  if (juego.etapa !== 'turno') return <BotonPulsador pulsar={acciones.pulsar} />
  if (juego.turno === yo.id)
    return (
      enviada ?? (
        <>
          <div role="status" className="turno-modo bg-chicle text-papel">
            {t.tuTurno}
            <span className="text-tinta">
              <RelojMovil terminaEn={juego.turnoTerminaEn} ahora={ahora} recibidoEn={recibidoEn} />
            </span>
          </div>
          {formulario}
        </>
      )
    )
  // An empty apodo means the turn holder cannot be named, and the card then falls back to an
  // hourglass and a generic title.
  const { apodo, avatar } = buscarPersona(vista, juego.turno, '')
  return (
    <TarjetaEstadoModo
      {...(apodo ? { avatar } : { icono: Hourglass })}
      color="bg-limon"
      titulo={apodo ? t.responde(apodo) : t.alguienAntes}
      texto={t.siFalla}
    />
  )
}

function BotonPulsador({ pulsar }: { pulsar: PropsModo['acciones']['pulsar'] }) {
  const t = useTextosMovil().modos
  const { enviando, error, enviar } = useEnvio()
  // While a request is in progress the button is only marked aria-disabled, which keeps keyboard
  // focus on it but does not stop its events from reaching this function.
  const pedirTurno = () =>
    enviar(async () => {
      // Runs before the await so that the finger feels the press without waiting for the network.
      // Browsers that lack the vibration API skip the call.
      navigator.vibrate?.(VIBRACION_MS)
      const acuse = await pulsar()
      if (!acuse.ok) return textoError(acuse, { no_disponible: t.pulsadoAntes })
      // Con el turno dado, la vista que llega cambia el botón por las respuestas.
      enfocarTitulo()
      return null
    })
  // One press of the finger fires pointerdown with button 0 and later a click with detail 1, which
  // is ignored, so the turn is requested once. Enter or the space bar gives only a click with
  // detail 0, and that one counts.
  return (
    <div className="centro-modo">
      <button
        type="button"
        aria-describedby="ayuda-pulsador"
        aria-disabled={enviando}
        // Cuenta al bajar el dedo, no al levantarlo; un clic sin puntero es del teclado.
        onPointerDown={(e: PointerEvent) => e.button === 0 && pedirTurno()}
        onClick={e => e.detail === 0 && pedirTurno()}
        className="disco-modo pulsador-movil bg-chicle text-papel"
      >
        <IconoModo modo="pulsador" className="" />
        {t.pulso}
      </button>
      <div className="max-w-80">
        {/* También se oye cuando vuelve a estar libre */}
        <p id="ayuda-pulsador" data-voz="3" className="text-balance text-tinta-suave">
          {t.primeroPulsar}
        </p>
        <p role="alert" className="mt-2 font-semibold text-error empty:hidden">
          {error}
        </p>
      </div>
    </div>
  )
}

export function ResultadosPulsador({ vista }: PropsModo) {
  const t = useTextosMovil().modos
  const juego = juegoDe(vista, 'pulsador')
  // Folds a missing game and a question nobody got right into null, so the checks below deal with
  // a single empty value.
  const acertante = juego?.acertante ?? null
  if (!juego || acertante === vista.yo.id) return null
  const rebotado = juego.bloqueados.includes(vista.yo.id)
  // With no lockout and no winner there is nothing to tell. A lockout takes priority over naming
  // the winner when both apply.
  if (!rebotado && !acertante) return null
  return (
    <p className="text-balance text-tinta-suave">
      {rebotado ? t.reboto : animar(vista, t.seLaLlevo(buscarPersona(vista, acertante).apodo))}
    </p>
  )
}
