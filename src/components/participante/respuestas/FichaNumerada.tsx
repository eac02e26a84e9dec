import type { ComponentProps } from 'react'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { fichaDe } from '@/components/ui/paleta'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'

/** La letra y el número de la opción, para quien no distingue colores ni formas. */
export function MarcaPatron({ indice, className }: { indice: number; className: string }) {
  if (!usePreferenciasMovil().patrones) return null
  return (
    <span
      aria-hidden="true"
      className={`pointer-events-none absolute z-1 rounded-full border-2 border-tinta bg-papel px-2 font-semibold text-sm text-tinta leading-tight ${className}`}
    >
      {fichaDe(indice).letra} · {indice + 1}
    </span>
  )
}

export function FichaNumerada({ etiqueta, ...ficha }: ComponentProps<typeof FichaRespuesta>) {
  const t = useTextosMovil()
  return (
    <div className="relative grid">
      <FichaRespuesta etiqueta={etiqueta ?? t.generico.opcion} {...ficha} />
      {/* A caballo del borde: dentro taparía letras */}
      <MarcaPatron indice={ficha.indice} className="-top-2.5 right-3" />
    </div>
  )
}
