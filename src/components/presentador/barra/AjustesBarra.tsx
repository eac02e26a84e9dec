/*
 * Draws the settings popover of the presenter's bar: what applies to the current slide first, then
 * the wall, then display preferences below the rule. It keeps no state of its own: every value
 * comes in through props, and a change goes out through enviar, onPreferencias or muro.cambiar, so
 * a switch gets its new value only when the owner passes it back. Merging words and erasing
 * results do nothing here beyond asking onPanel for the matching panel.
 */
import { Eraser, type LucideIcon, Merge } from 'lucide-react'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { ETIQUETAS_VELOCIDAD } from '@/components/resultados/animacion'
import { Interruptor } from '../Interruptor'
import type { Enviar } from '../sala/EnlaceSala'
import type { PanelBarra } from './panel'
import type { CambiarPreferencia, Preferencias } from './preferencias'
import { palabrasPorUnir } from './UnirPalabras'
import type { MuroEnPantalla } from './useMuro'

interface Props {
  /**
   * Must equal the popoverTarget of the button that opens it, because the browser links the two by
   * id without any click handler.
   */
  id: string
  vista: VistaPresentador
  enviar: Enviar
  preferencias: Preferencias
  onPreferencias: CambiarPreferencia
  muro: MuroEnPantalla | null
  onPanel: (panel: PanelBarra) => void
}

/** Lo que se usa pocas veces, con su nombre entero: primero lo de esta diapositiva. */
export function AjustesBarra({ id, vista, enviar, preferencias, onPreferencias, muro, onPanel }: Props) {
  const { ambiente } = useAmbiente()
  return (
    <div id={id} popover="auto" className="ajustes-barra">
      {vista.controlRespuestas && <ControlesRespuestas vista={vista} enviar={enviar} />}
      {palabrasPorUnir(vista) && (
        <Accion icono={Merge} nombre="Unir palabras" onClick={() => onPanel('palabras')} />
      )}
      {vista.controlRespuestas && (
        <Accion icono={Eraser} nombre="Borrar resultados" onClick={() => onPanel('borrar')} />
      )}
      {muro && <AjustesMuro muro={muro} />}
      <hr />
      {ambiente === 'fiesta' && (
        <Interruptor
          etiqueta="Celebraciones"
          puesto={preferencias.confeti}
          onCambio={puesto => onPreferencias('confeti', puesto)}
        />
      )}
      <Interruptor
        etiqueta="Reducir animaciones"
        puesto={preferencias.reducir}
        onCambio={puesto => onPreferencias('reducir', puesto)}
      />
    </div>
  )
}

/** Lo que se puede hacer con las respuestas de una diapositiva de opinión, en la barra y en el mando. */
export function ControlesRespuestas({ vista, enviar }: Pick<Props, 'vista' | 'enviar'>) {
  // Sent with both orders so that they name the slide they were given for; undefined when the view
  // has no slide. Below, `=== true` makes an absent flag count as off.
  const diapositivaId = vista.diapositiva?.id
  return (
    <>
      <Interruptor
        etiqueta="Ocultar resultados"
        puesto={vista.resultadosOcultos === true}
        onCambio={ocultar => enviar('presentador:ocultarResultados', { ocultar, diapositivaId })}
      />
      <Interruptor
        etiqueta="Cerrar respuestas"
        puesto={vista.respuestasCerradas === true}
        onCambio={cerrar => enviar('presentador:cerrarRespuestas', { cerrar, diapositivaId })}
      />
    </>
  )
}

function AjustesMuro({ muro }: { muro: MuroEnPantalla }) {
  // A speed chosen here wins over the wall's original one, and `??` falls back only on null or
  // undefined. With no choice and deOrigen at 3 the slider sits at 3; dragging it to 5 yields the
  // string "5", which Number converts before cambiar. The same value indexes the label table, so
  // it has to be one of its keys.
  const velocidad = muro.velocidad ?? muro.deOrigen
  return (
    <>
      <Interruptor
        etiqueta="Pausar el muro"
        puesto={muro.pausado}
        onCambio={pausado => muro.cambiar({ pausado })}
      />
      <label className="ajuste-velocidad">
        Velocidad del muro
        <input
          type="range"
          min={1}
          max={5}
          value={velocidad}
          aria-valuetext={ETIQUETAS_VELOCIDAD[velocidad]}
          onChange={e => muro.cambiar({ velocidad: Number(e.target.value) })}
        />
        <small>{ETIQUETAS_VELOCIDAD[velocidad]}</small>
      </label>
    </>
  )
}

interface PropsAccion {
  icono: LucideIcon
  nombre: string
  onClick: () => void
}
const Accion = ({ icono: Icono, nombre, onClick }: PropsAccion) => (
  <button type="button" onClick={onClick}>
    {nombre}
    <Icono strokeWidth={2} aria-hidden="true" />
  </button>
)
