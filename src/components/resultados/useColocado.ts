import { useState } from 'react'

type Listos<D> = { [K in keyof D]: NonNullable<D[K]> }

/** Coloca los datos cuando están todos y cada vez que cambia alguno; `colocar` sabe cómo quedaron la última vez. */
export function useColocado<D extends object, P>(
  datos: D,
  colocar: (datos: Listos<D>, antes: P | null) => P,
): P | null {
  const [ultimo, poner] = useState<{ datos: D; puesto: P } | null>(null)
  const nombres = Object.keys(datos) as (keyof D)[]
  if (nombres.every(n => datos[n]) && nombres.some(n => datos[n] !== ultimo?.datos[n]))
    poner({ datos, puesto: colocar(datos as Listos<D>, ultimo?.puesto ?? null) })
  return ultimo?.puesto ?? null
}
