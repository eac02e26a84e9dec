/*
 * Offers the game modes it is given as one radio group, with the selection held by the parent. A
 * mode outside the plan carries a Pro badge but can still be chosen here, so the parent has to
 * deal with that case. The 'clasico' option also gets its own class and a small podium.
 */
import type { IdModo, InfoModo } from '#shared/modos'
import { AVATARES } from '#shared/sesion'
import { usePuedeUsar } from '@/components/comun/cuenta'
import { IconoModo } from '@/components/ui/iconos-juego'
import { InsigniaPro } from '../cuenta/Limites'
import { Cara } from '../sala/personas'
import { Eleccion } from './Eleccion'

interface Props {
  modos: InfoModo[]
  valor: IdModo
  onCambio: (modo: IdModo) => void
}

/** Cada juego con lo que se hace en él; delante y más grande, el que vale siempre. */
export function EleccionModo({ modos, valor, onCambio }: Props) {
  const puedeUsar = usePuedeUsar()
  return (
    <fieldset className="lanzar-modos">
      <legend className="sr-only">Modo de juego</legend>
      {modos.map(({ id, nombre, descripcion }) => (
        <Eleccion
          key={id}
          grupo="juego"
          elegida={valor === id}
          onElegir={() => onCambio(id)}
          className={id === 'clasico' ? 'modo-clasico' : ''}
        >
          <b>
            <IconoModo modo={id} className="" />
            {nombre}
          </b>
          {!puedeUsar({ modo: id }) && <InsigniaPro oscuro className="modo-pro" />}
          <small>{descripcion}</small>
          {id === 'clasico' && <PodioPequeno />}
        </Eleccion>
      ))}
    </fieldset>
  )
}

/**
 * In drawing order, not by rank: second, first, third, so the winner stands in the middle.
 */
const PODIO = [
  { puesto: 2, avatar: AVATARES[0] },
  { puesto: 1, avatar: AVATARES[7] },
  { puesto: 3, avatar: AVATARES[8] },
]
/**
 * Pure decoration, hidden from screen readers. The empty default covers an index that `AVATARES`
 * doesn't have.
 */
const PodioPequeno = () => (
  <span className="podio-pequeno con-pegatinas" aria-hidden="true">
    {PODIO.map(({ puesto, avatar = '' }) => (
      <span key={puesto} data-puesto={puesto}>
        <Cara persona={{ apodo: '', avatar }} />
        <i>{puesto}</i>
      </span>
    ))}
  </span>
)
