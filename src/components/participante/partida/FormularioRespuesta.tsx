/*
 * Shows the input for the slide's type and, when an answer is waiting for confirmation, the
 * confidence selector in its place. The input calls `responder`; if that leaves something in
 * `porConfirmar`, choosing a level sends it through `enviar`. Errors from `respuesta` appear below
 * either of them.
 */
import { useContext, useMemo } from 'react'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { enfocarTitulo } from '../piezas/enfocarTitulo'
import { useLengua } from '../piezas/lengua'
import { ContextoBotonEnviar } from '../respuestas/BotonEnviar'
import { useTextosMovil } from '../useTextosMovil'
import { RespuestaPorTipo } from './RespuestaPorTipo'
import { resumenRespuesta } from './resumenRespuesta'
import { SelectorConfianza } from './SelectorConfianza'
import type { RespuestaPropia } from './useRespuesta'

interface Props {
  d: DiapositivaPublica
  vista: VistaParticipante
  cierre: number
  respuesta: RespuestaPropia
}

/** La entrada sigue montada mientras se elige la confianza: al volver, la respuesta está como se dejó. */
export function FormularioRespuesta({ d, vista, cierre, respuesta }: Props) {
  const t = useTextosMovil()
  const lengua = useLengua()
  const { porConfirmar, enviando, error } = respuesta
  // The place for the send button comes from the surrounding screen; here it is passed on with
  // `oculta` added, so the button can go away together with the hidden input.
  const { nodo } = useContext(ContextoBotonEnviar)
  const oculta = porConfirmar !== null
  // Kept as the same object until one of the two changes, or each render would also render those
  // who read the context.
  const botonEnviar = useMemo(() => ({ nodo, oculta }), [nodo, oculta])
  // The removed options count only while that power-up is the one in use now; otherwise none are
  // passed.
  const conMitad = vista.comodines?.usadoAhora === 'mitad'
  return (
    <>
      <div lang={lengua} className={oculta ? 'hidden' : 'flex grow flex-col gap-5 baja:gap-3'}>
        <ContextoBotonEnviar value={botonEnviar}>
          <RespuestaPorTipo
            d={d}
            enviar={respuesta.responder}
            enviando={enviando}
            elegir={respuesta.elegir}
            quitadas={conMitad ? vista.comodines.opcionesQuitadas : undefined}
            cierre={cierre}
          />
        </ContextoBotonEnviar>
      </div>
      {porConfirmar && (
        <SelectorConfianza
          resumen={resumenRespuesta(d, porConfirmar, t)}
          enviando={enviando}
          elegir={nivel => respuesta.enviar(porConfirmar, nivel)}
          cambiar={() => {
            respuesta.cambiar()
            // The button just pressed goes away with the selector, so the focus needs another
            // place.
            enfocarTitulo()
          }}
        />
      )}
      <p role="alert" className="text-center font-semibold text-error empty:hidden">
        {error}
      </p>
    </>
  )
}
