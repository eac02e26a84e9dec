import type { IdModo, InfoModo } from '#shared/modos'
import { usePuedeUsar } from '@/components/comun/cuenta'
import { IconoModo } from '@/components/ui/iconos-juego'
import { AvisoPro, InsigniaPro } from '../cuenta/Limites'
import { Eleccion } from './Eleccion'

interface Props {
  modos: InfoModo[]
  valor: IdModo
  onCambio: (modo: IdModo) => void
}

export function EleccionModo({ modos, valor, onCambio }: Props) {
  const puedeUsar = usePuedeUsar()
  const elegido = modos.find(m => m.id === valor)
  return (
    <fieldset className="lanzar-modos">
      <legend>Modo de juego</legend>
      {modos.map(m => (
        <Eleccion key={m.id} grupo="juego" elegida={valor === m.id} onElegir={() => onCambio(m.id)}>
          <IconoModo modo={m.id} className="size-6" />
          <b>{m.nombre}</b>
          {!puedeUsar({ modo: m.id }) && (
            // Solo su candado, en la esquina: al lado del nombre no cabe
            <InsigniaPro
              oscuro
              className="absolute -top-2 -right-1 size-6 justify-center bg-noche! p-0! ring-1 ring-crema/35 [&>span]:sr-only"
            />
          )}
        </Eleccion>
      ))}
      <p aria-live="polite">{elegido?.descripcion}</p>
      {elegido && !puedeUsar({ modo: valor }) && (
        <AvisoPro
          oscuro
          texto={`${elegido.nombre} es un modo del plan Pro. Tu plan incluye Clásico, Carrera y Tira y afloja.`}
        />
      )}
    </fieldset>
  )
}
