import type { IdModo, InfoModo } from '#shared/modos'
import { IconoModo } from '@/components/ui/iconos-juego'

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
        <label key={m.id} className="eleccion">
          <input type="radio" name="juego" checked={valor === m.id} onChange={() => onCambio(m.id)} />
          <IconoModo modo={m.id} className="size-6" />
          <b>{m.nombre}</b>
        </label>
      ))}
      <p aria-live="polite">{modos.find(m => m.id === valor)?.descripcion}</p>
    </fieldset>
  )
}
