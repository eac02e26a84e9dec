/*
 * Lets the presenter choose between a live session and a self-paced one, with a drawing and a line
 * of text for each. It keeps no state: the parent holds the value and receives each change.
 */
import type { ModoSesion } from '#shared/sesion'
import { DibujoForma } from './DibujoForma'
import { Eleccion } from './Eleccion'

/**
 * `modo` is the value handed to the parent, and also selects the drawing.
 */
const FORMAS: { modo: ModoSesion; nombre: string; texto: string }[] = [
  { modo: 'en_vivo', nombre: 'En vivo', texto: 'Todos a la vez, con tu pantalla delante.' },
  { modo: 'a_tu_ritmo', nombre: 'A tu ritmo', texto: 'Cada cual avanza desde su móvil.' },
]

interface Props {
  valor: ModoSesion
  onCambio: (modo: ModoSesion) => void
}

export const EleccionForma = ({ valor, onCambio }: Props) => (
  <fieldset className="lanzar-formas">
    <legend className="sr-only">Cómo se juega</legend>
    {FORMAS.map(({ modo, nombre, texto }) => (
      <Eleccion key={modo} grupo="modo" elegida={valor === modo} onElegir={() => onCambio(modo)}>
        <DibujoForma modo={modo} />
        <span>
          <b>{nombre}</b>
          <small>{texto}</small>
        </span>
      </Eleccion>
    ))}
  </fieldset>
)
