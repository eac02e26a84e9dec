import { useAmbiente } from '@/components/comun/ambiente'
import type { CambiarPreferencia, Preferencias } from '../proyeccion/preferencias'
import { Interruptor } from './Interruptor'

interface Props {
  id: string
  preferencias: Preferencias
  onPreferencias: CambiarPreferencia
}

/** Lo que se cambia una vez y se olvida. */
export function AjustesBarra({ id, preferencias, onPreferencias }: Props) {
  const { ambiente } = useAmbiente()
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
    </div>
  )
}
