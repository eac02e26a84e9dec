/*
 * Chooses how long a self-paced session accepts answers: a fixed duration, an exact date or no
 * limit. The parent holds the value, while local state remembers whether it is a date.
 */
import { useState } from 'react'
import { EN_INTERNET } from '@/components/comun/internet'
import { horaLocal } from '../fechas'
import { Eleccion } from './Eleccion'

/**
 * Counted in minutes, so a day is 1440.
 */
const HORA = 60
const DIA = 24 * HORA
const PLAZOS: [nombre: string, minutos: number][] = [
  ['30 minutos', 30],
  ['1 hora', HORA],
  ['1 día', DIA],
  ['7 días', 7 * DIA],
]
export const PLAZO_POR_DEFECTO = DIA

interface Props {
  /** Minutos, o la hora exacta en milisegundos. */
  valor: number | undefined
  onCambio: (plazo: number | undefined) => void
}

export function EleccionPlazo({ valor, onCambio }: Props) {
  // Tells the two units of `valor` apart: 1440 is a duration, a timestamp is a date.
  const [conFecha, setConFecha] = useState(false)
  // Changes the unit and the value together; fixed durations reset the flag by default.
  const elegir = (plazo: number | undefined, fecha = false) => {
    setConFecha(fecha)
    onCambio(plazo)
  }
  // Choosing a date starts one day ahead: 1440 × 60,000 = 86,400,000 ms. Emptying the field sends
  // nothing, so the last valid date stays.
  return (
    <fieldset className="lanzar-plazo">
      <legend>Plazo para responder:</legend>
      {PLAZOS.map(([nombre, minutos]) => (
        <Eleccion
          key={minutos}
          grupo="plazo"
          elegida={!conFecha && valor === minutos}
          onElegir={() => elegir(minutos)}
        >
          <b>{nombre}</b>
        </Eleccion>
      ))}
      <Eleccion grupo="plazo" elegida={conFecha} onElegir={() => elegir(Date.now() + DIA * 60_000, true)}>
        <b>Hasta una fecha</b>
      </Eleccion>
      <Eleccion grupo="plazo" elegida={!conFecha && valor === undefined} onElegir={() => elegir(undefined)}>
        <b>Sin plazo</b>
      </Eleccion>
      {conFecha && valor !== undefined && (
        <input
          type="datetime-local"
          aria-label="Fecha y hora en que termina"
          required
          min={horaLocal()}
          defaultValue={horaLocal(valor)}
          onChange={e => e.target.value && onCambio(new Date(e.target.value).getTime())}
        />
      )}
      {!EN_INTERNET && <small>También termina si cierras Velmot: déjalo abierto mientras dure.</small>}
    </fieldset>
  )
}
