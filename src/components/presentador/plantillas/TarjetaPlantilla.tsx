/*
 * Draws one template as a card where a click calls `onUsar`. The sample question, slide type, tint
 * and description come from `fichaDePlantilla`; the title, kind and slide count come straight from
 * `p`. The card keeps no state: the caller sets `usando` while the copy runs, which disables the
 * button and swaps the title for a waiting text.
 */
import type { CSSProperties, ReactNode } from 'react'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { ambienteDe } from '@/components/comun/ambiente'
import { InsigniaAmbiente } from '@/components/comun/controles-ambiente'
import { contar } from '@/components/resultados/cifras'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { fichaDePlantilla } from './catalogo'

interface Props {
  p: ResumenPresentacion
  /**
   * Receives no id, so the caller has to bind it to this template.
   */
  onUsar: () => void
  /** Se está haciendo la copia. */
  usando?: boolean
  /** Lo que además se puede hacer con ella. */
  acciones?: ReactNode
}

/** Una pregunta de la plantilla y lo que trae. Pulsarla la usa. */
export function TarjetaPlantilla({ p, onUsar, usando = false, acciones }: Props) {
  // This `tipo` is a slide type and picks the icon, while `p.tipo` further down is the kind of
  // presentation. `descripcion` is undefined for templates outside the catalogue, and then the
  // title stands alone.
  const { muestra, tipo, fondo, descripcion } = fichaDePlantilla(p)
  // `aria-busy` must be absent rather than false when idle, because `has-[[aria-busy]]` matches
  // the attribute whatever its value. `acciones` stay outside the button, since controls can't be
  // nested in one. Without them the footer floats over the card, and `pointer-events-none` lets
  // clicks through to the button.
  return (
    <article className="@container relative flex h-full flex-col rounded-tarjeta border border-linea bg-papel hover:border-tinta has-[[aria-busy]]:border-tinta has-[[aria-busy]]:inset-ring has-[[aria-busy]]:inset-ring-tinta">
      <button
        type="button"
        disabled={usando}
        aria-busy={usando || undefined}
        onClick={onUsar}
        className="group flex grow flex-col rounded-[inherit] text-left outline-offset-[-3px]"
      >
        <span className="sr-only">Usar la plantilla {p.titulo}</span>
        <span
          aria-hidden="true"
          className="flex min-h-23 justify-between gap-2 rounded-t-[inherit] bg-(--tinte)/40 py-3 pr-3.5 pl-4"
          style={{ '--tinte': `var(--color-${fondo})` } as CSSProperties}
        >
          <span className="line-clamp-3 text-balance font-display font-semibold text-lg/[1.2] wrap-anywhere">
            {muestra}
          </span>
          <IconoTipo tipo={tipo} className="size-12! self-end" />
        </span>
        <span
          aria-hidden="true"
          className={`flex w-full grow flex-col px-4 pt-3 text-sm/5 text-tinta-suave ${acciones ? '' : 'pb-3'}`}
        >
          {/* Entre los dos, tres líneas: así todas las tarjetas miden lo mismo */}
          <span className="line-clamp-3">
            <b className="block font-semibold text-balance text-base/5 text-tinta wrap-anywhere">
              {usando ? 'Preparando tu copia…' : p.titulo}
            </b>
            {descripcion}
          </span>
          <span className="mt-auto pt-2">
            {p.tipo === 'reto' ? 'Reto' : 'Charla'} · {contar(p.numDiapositivas, 'diapositiva')}
          </span>
        </span>
      </button>
      <footer
        className={
          acciones
            ? 'flex items-center justify-between pr-2 pb-0.5 pl-4'
            : '@max-[16rem]:hidden pointer-events-none absolute right-4 bottom-2.5' // en la línea de los datos, si cabe
        }
      >
        <InsigniaAmbiente ambiente={ambienteDe(p)} />
        {acciones}
      </footer>
    </article>
  )
}
