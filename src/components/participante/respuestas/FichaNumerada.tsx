import type { ComponentProps } from 'react'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { fichaDe } from '@/components/ui/paleta'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'

/** La letra y el número de la opción, para quien no distingue colores ni formas. */
export function MarcaPatron({ indice }: { indice: number }) {
  if (!usePreferenciasMovil().patrones) return null
  return (
    <span
      aria-hidden="true"
      className="pointer-events-none absolute top-1.5 right-1.5 z-1 rounded-full border-2 border-tinta bg-papel px-2 font-semibold text-sm text-tinta leading-snug"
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
      <MarcaPatron indice={ficha.indice} />
    </div>
  )
}
