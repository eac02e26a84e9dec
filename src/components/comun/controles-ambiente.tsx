/** Elegir, mostrar y filtrar por ambiente. */
import { Briefcase, Check, type LucideIcon, PartyPopper } from 'lucide-react'
import { useId } from 'react'
import type { Ambiente } from '#shared/temas'
import { IconoEnLinea } from '../ui/iconos-juego'
import { type Segmento, Segmentos } from '../ui/Segmentos'

/**
 * The Record type asks for an entry per Ambiente, so a new one without name, icon and text does
 * not compile. Selector, badge and filter read these same entries, and a change here reaches all
 * three.
 */
export const AMBIENTES: Record<Ambiente, { nombre: string; icono: LucideIcon; texto: string }> = {
  fiesta: {
    nombre: 'Fiesta',
    icono: PartyPopper,
    texto: 'Colores vivos, celebraciones, sonidos y modos de juego. Para familia, amigos y clases.',
  },
  pro: {
    nombre: 'Pro',
    icono: Briefcase,
    texto:
      'Pantalla blanca, letra Inter y datos claros: sin celebraciones ni sonidos. Para reuniones, formación y eventos.',
  },
}
/**
 * Fixes the order on screen and keeps the literal types, which Object.keys would widen to string.
 * Nothing forces this list to be complete: an ambiente added to AMBIENTES but not here would show
 * in neither the selector nor the filter.
 */
const CLAVES = ['fiesta', 'pro'] as const

interface PropsSelector {
  valor: Ambiente
  onCambio: (ambiente: Ambiente) => void
  titulo?: string
}
/**
 * Holds no state of its own: the mark follows «valor», so the choice only moves once the parent
 * answers onCambio with a new value.
 */
export function SelectorAmbiente({ valor, onCambio, titulo = 'Ambiente' }: PropsSelector) {
  // Radios that share a name exclude each other across the page, so each selector needs its own.
  // It also prefixes the ids that tie each radio to its description.
  const grupo = useId()
  return (
    <fieldset>
      <legend className="mb-2 font-display font-semibold text-lg">{titulo}</legend>
      <div className="grid grid-cols-[repeat(auto-fit,minmax(min(100%,16rem),1fr))] gap-3">
        {CLAVES.map(clave => {
          // Renamed with a capital because JSX takes a lowercase tag for an HTML element.
          const { nombre, icono: Icono, texto } = AMBIENTES[clave]
          return (
            <label
              key={clave}
              className="relative flex cursor-pointer gap-3 rounded-tarjeta border-2 border-tinta/15 bg-papel p-3 text-tinta hover:bg-lavanda has-checked:border-tinta has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
            >
              <input
                type="radio"
                name={grupo}
                checked={valor === clave}
                onChange={() => onCambio(clave)}
                aria-label={nombre}
                aria-describedby={`${grupo}-${clave}`}
                className="sr-only"
              />
              <Icono className="mt-0.5 size-6 shrink-0" strokeWidth={2} aria-hidden="true" />
              <span className="min-w-0 flex-1">
                <b className="font-display font-semibold text-lg leading-tight">{nombre}</b>
                <span id={`${grupo}-${clave}`} className="mt-1 block text-sm text-tinta-suave">
                  {texto}
                </span>
              </span>
              {valor === clave && <Check className="size-5 shrink-0" strokeWidth={3} aria-hidden="true" />}
            </label>
          )
        })}
      </div>
    </fieldset>
  )
}

export function InsigniaAmbiente({ ambiente }: { ambiente: Ambiente }) {
  const { nombre, icono } = AMBIENTES[ambiente]
  return (
    <span
      className={`inline-flex items-center rounded-full px-2 py-0.5 font-semibold text-sm ${ambiente === 'pro' ? 'bg-tinta text-papel' : 'bg-chicle-claro/40 text-tinta'}`}
    >
      <IconoEnLinea icono={icono} />
      {nombre}
    </span>
  )
}

export type ValorFiltroAmbiente = 'todas' | Ambiente
/**
 * «todas» is not an Ambiente, so it goes in by hand, ahead of the ones built from CLAVES.
 */
const FILTROS: Segmento<ValorFiltroAmbiente>[] = [
  { valor: 'todas', texto: 'Todas' },
  ...CLAVES.map(valor => ({ valor, texto: AMBIENTES[valor].nombre, icono: AMBIENTES[valor].icono })),
]
interface PropsFiltro {
  valor: ValorFiltroAmbiente
  onCambio: (valor: ValorFiltroAmbiente) => void
}
export const FiltroAmbiente = ({ valor, onCambio }: PropsFiltro) => (
  <Segmentos etiqueta="Filtrar por ambiente" segmentos={FILTROS} valor={valor} onCambio={onCambio} />
)
