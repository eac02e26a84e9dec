import { ChevronDown } from 'lucide-react'
import { useState } from 'react'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { AJUSTES, OpcionesAccesibilidad } from './OpcionesAccesibilidad'

/** Plegadas, porque casi nadie las toca; a quien ya usa alguna se le enseñan. */
export function ComoPrefieresJugar() {
  const t = useTextosMovil()
  const preferencias = usePreferenciasMovil()
  const [abiertas] = useState(() => AJUSTES.some(ajuste => preferencias[ajuste]))
  return (
    <details open={abiertas} className="group">
      <summary className="titular flex min-h-11 cursor-pointer list-none items-center justify-between gap-3 text-lg">
        <span>
          <span aria-hidden="true">Aa · </span>
          {t.entrada.comoLoVes}
        </span>
        <ChevronDown className="size-5 shrink-0 group-open:rotate-180" aria-hidden="true" />
      </summary>
      <div className="pt-2">
        <OpcionesAccesibilidad sinIdioma />
      </div>
    </details>
  )
}
