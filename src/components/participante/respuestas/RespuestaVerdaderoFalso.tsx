/*
 * Shows two large buttons, true and false, and sends the chosen one only when the send button is
 * pressed. The choice is a draft with three states, and the answer given to useElegida and to
 * envio.enviar is derived from it. Until something is chosen, the button asks for a choice instead
 * of offering to send.
 */
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { FichaNumerada } from './FichaNumerada'
import { useElegida } from './useElegida'

/** «Verdadero» va delante, pero lleva la segunda ficha: en todas las pantallas igual. */
const LADOS = [
  { valor: true, clave: 'verdadero', indice: 1 },
  { valor: false, clave: 'falso', indice: 0 },
] as const

export function RespuestaVerdaderoFalso({ d, ...envio }: EntradaRespuesta<'verdadero_falso'>) {
  const t = useTextosMovil()
  // Null means nothing chosen yet; false is a real answer, so the checks compare with null and not
  // by truthiness.
  const [elegido, setElegido] = useBorrador<boolean | null>(d.id, null)
  // Always an object once there is a choice, which lets the code below test respuesta directly,
  // even when valor is false.
  const respuesta = elegido === null ? null : ({ tipo: 'verdadero_falso', valor: elegido } as const)
  useElegida(envio, respuesta)
  return (
    <>
      {/* biome-ignore lint/a11y/useSemanticElements: son botones, no campos de un formulario */}
      <div
        role="group"
        aria-label={t.respuestas.eligeVF}
        className="verdadero-falso opciones-movil auto-rows-[minmax(5rem,1fr)]"
      >
        {LADOS.map(({ valor, clave, indice }) => (
          <FichaNumerada
            key={clave}
            grande
            sinLetra
            className="[.letra-grande_&]:text-[1.7rem]"
            indice={indice}
            texto={t.generico[clave]}
            seleccionada={elegido === valor}
            apagada={elegido === !valor}
            disabled={envio.enviando}
            onClick={() => setElegido(valor)}
          />
        ))}
      </div>
      <BotonEnviar
        listo={respuesta !== null}
        enviando={envio.enviando}
        texto={respuesta ? t.generico.enviar : t.datos.elige}
        onEnviar={() => respuesta && envio.enviar(respuesta)}
      />
    </>
  )
}
