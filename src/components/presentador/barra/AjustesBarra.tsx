import { Smartphone } from 'lucide-react'
import { useAmbiente } from '@/components/comun/ambiente'
import { ETIQUETAS_VELOCIDAD } from '@/components/resultados/animacion'
import { Interruptor } from '../Interruptor'
import type { CambiarPreferencia, Preferencias } from '../proyeccion/preferencias'
import type { MuroEnPantalla } from '../proyeccion/useMuro'

interface Props {
  id: string
  preferencias: Preferencias
  onPreferencias: CambiarPreferencia
  muro: MuroEnPantalla | null
  onMando: () => void
}

/** Lo que se cambia una vez y se olvida. */
export function AjustesBarra({ id, preferencias, onPreferencias, muro, onMando }: Props) {
  const { ambiente } = useAmbiente()
  const velocidad = muro && (muro.velocidad ?? muro.deOrigen)
  return (
    <div id={id} popover="auto" className="ajustes-barra">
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
      {muro && velocidad && (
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
      )}
      <button type="button" className="boton-barra" onClick={onMando}>
        <Smartphone strokeWidth={1.75} aria-hidden="true" />
        Mando en el móvil
      </button>
    </div>
  )
}
