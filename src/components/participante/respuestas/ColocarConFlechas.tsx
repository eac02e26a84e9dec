/*
 * Places a pin with buttons instead of touching the image. The cursor belongs to the caller: each
 * arrow works out the next point from the one received and hands it over through the `mover` prop,
 * and the new position comes back on the next render to be read aloud as two percentages.
 */
import { MapPin } from 'lucide-react'
import type { Punto } from '#shared/geometria'
import { Boton } from '@/components/ui/Boton'
import { useTextosMovil } from '../useTextosMovil'
import { acotarUnidad } from './superficie'

/**
 * A fraction of the image's side: one press to the right takes 0.5 to 0.54, announced as 54.
 */
const PASO = 0.04
/** En centésimas, para que doce pasos no dejen restos. */
const mover = (v: number, pasos: number) => acotarUnidad(Math.round((v + pasos * PASO) * 100) / 100)

interface PropsFlecha {
  /**
   * The spoken name, since the arrow symbol alone says little.
   */
  etiqueta: string
  simbolo: string
  onClick: () => void
}
const BotonFlecha = ({ etiqueta, simbolo, onClick }: PropsFlecha) => (
  <button
    type="button"
    aria-label={etiqueta}
    onClick={onClick}
    className="grid size-14 place-items-center rounded-boton border-2 border-tinta bg-papel text-2xl shadow-pop-sm active:translate-y-0.5 active:shadow-none"
  >
    {simbolo}
  </button>
)

interface Props {
  cursor: Punto
  mover: (cursor: Punto) => void
  /** Sin ella, ya no caben más pines. */
  poner?: () => void
}

/** Un pin sin tocar la imagen: se lleva el cursor a su sitio y se clava. */
export function ColocarConFlechas({ cursor, mover: llevar, poner }: Props) {
  const t = useTextosMovil().pin
  // `dx` and `dy` are counted in steps, and y grows downwards, so up is -1. The `mover` called
  // here is the calculation for one axis; the prop of that name is `llevar` inside this component.
  const flecha = (simbolo: string, etiqueta: string, dx: number, dy: number) => (
    <BotonFlecha
      simbolo={simbolo}
      etiqueta={etiqueta}
      onClick={() => llevar({ x: mover(cursor.x, dx), y: mover(cursor.y, dy) })}
    />
  )
  // Without `poner`, the pin button is marked with `aria-disabled` rather than switched off: it
  // can keep the keyboard focus, and pressing it does nothing.
  return (
    <div className="con-flechas">
      <p aria-live="polite" className="self-end text-sm">
        {t.cursor(Math.round(cursor.x * 100), Math.round(cursor.y * 100))}
      </p>
      {/* biome-ignore lint/a11y/useSemanticElements: cuatro botones no son un formulario */}
      <div role="group" aria-label={t.flechas} className="cruz-flechas">
        {flecha('↑', t.arriba, 0, -1)}
        {flecha('←', t.izquierda, -1, 0)}
        {flecha('→', t.derecha, 1, 0)}
        {flecha('↓', t.abajo, 0, 1)}
      </div>
      <Boton
        type="button"
        variante="secundario"
        tamano="sm"
        className="self-start px-4"
        aria-disabled={!poner}
        onClick={poner}
      >
        <MapPin className="icono-boton size-5 shrink-0" aria-hidden="true" />
        {t.ponerAqui}
      </Boton>
    </div>
  )
}
