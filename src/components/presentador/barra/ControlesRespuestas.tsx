/*
 * Offers three actions on the answers to a slide: hiding results, closing answers and erasing. The
 * first two send at once the opposite of what the view says, and the buttons change when a new
 * view arrives. Erasing goes through a confirmation, whose open state is the only thing kept here.
 */
import { Eraser, EyeOff, Lock } from 'lucide-react'
import { useState } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { Confirmar } from '@/components/ui/Confirmar'
import type { Enviar } from '../sala/EnlaceSala'
import { BotonBarra } from './BotonBarra'

interface Props {
  vista: VistaPresentador
  enviar: Enviar
}

/** Lo que se puede hacer con las respuestas de una diapositiva de opinión. */
export function ControlesRespuestas({ vista, enviar }: Props) {
  const [borrando, setBorrando] = useState(false)
  // An absent flag counts as false, so the first press sends `ocultar: true` or `cerrar: true`.
  const { resultadosOcultos = false, respuestasCerradas = false, diapositiva } = vista
  const diapositivaId = diapositiva?.id
  return (
    <>
      <div>
        <BotonBarra
          icono={EyeOff}
          etiqueta="Ocultar resultados"
          puesto={resultadosOcultos}
          onClick={() =>
            enviar('presentador:ocultarResultados', { ocultar: !resultadosOcultos, diapositivaId })
          }
        />
        <BotonBarra
          icono={Lock}
          etiqueta="Cerrar respuestas"
          puesto={respuestasCerradas}
          onClick={() =>
            enviar('presentador:cerrarRespuestas', { cerrar: !respuestasCerradas, diapositivaId })
          }
        />
        <BotonBarra icono={Eraser} etiqueta="Borrar resultados" onClick={() => setBorrando(true)} />
      </div>
      <Confirmar
        abierto={borrando}
        titulo="¿Borrar los resultados?"
        texto="Se pierde lo respondido aquí y la sala puede volver a responder."
        confirmar="Borrar"
        peligro
        onCancelar={() => setBorrando(false)}
        onConfirmar={() => {
          // The dialog closes without waiting for the reply to the order, so its outcome is not
          // shown here.
          setBorrando(false)
          enviar('presentador:borrarResultados', { diapositivaId })
        }}
      />
    </>
  )
}
