import type { IdModo, InfoModo } from '#shared/modos'
import { IconoModo } from '@/components/ui/iconos-juego'
import { Eleccion } from './Eleccion'

interface Props {
  modos: InfoModo[]
  valor: IdModo
  onCambio: (modo: IdModo) => void
}

export function EleccionModo({ modos, valor, onCambio }: Props) {
  return (
    <fieldset className="lanzar-modos">
      <legend>Modo de juego</legend>
      {modos.map(m => (
        <Eleccion key={m.id} grupo="juego" elegida={valor === m.id} onElegir={() => onCambio(m.id)}>
          <IconoModo modo={m.id} className="size-6" />
          <b>{m.nombre}</b>
        </Eleccion>
      ))}
      <p aria-live="polite">{modos.find(m => m.id === valor)?.descripcion}</p>
    </fieldset>
  )
}
