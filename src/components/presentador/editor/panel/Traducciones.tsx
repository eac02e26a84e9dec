/*
 * Shows the slide's texts in a chosen second language, one field for each original that has
 * something written. The chosen language is local state, while the translations belong to the
 * parent. Each edit goes into that language's object and then into the full record, passing
 * through conAlgo at both levels.
 */
import { useState } from 'react'
import type { Idioma } from '#shared/diapositivas'
import { IDIOMAS_PARTICIPANTE } from '#shared/idiomas'
import { CampoLimpio } from './CampoLimpio'
import { FilaLista } from './piezas'
import { conAlgo, type TextoTraducible } from './textos'

type Traducidos<T> = Partial<Record<Idioma, T>>

interface Props<T> {
  textos: TextoTraducible<T>[]
  /** El primero es en el que está escrita. */
  idiomas: Idioma[]
  traducciones: Traducidos<T> | undefined
  onCambio: (traducciones: Traducidos<T> | undefined) => void
}

/** Lo que leerán en su móvil quienes elijan otro idioma. */
export function Traducciones<T extends object>({ textos, idiomas, traducciones, onCambio }: Props<T>) {
  const otros = idiomas.slice(1)
  const [elegido, elegir] = useState('')
  // Looked up again on each render, so if the chosen language is removed from the presentation its
  // fields disappear.
  const idioma = otros.find(i => i === elegido)
  // Must stay below useState, because hooks have to run in the same order on every render.
  if (!otros.length) return null
  const escritos = idioma ? textos.filter(t => t.original.trim()) : []
  // An empty object stands in for a language not yet translated, so leer and poner always have
  // something to work on.
  const traducidos: Partial<T> = (idioma && traducciones?.[idioma]) ?? {}
  return (
    <>
      <FilaLista
        etiqueta="Traducciones"
        valor={elegido}
        onCambio={elegir}
        opciones={[['', 'Elegir'], ...otros.map(i => [i, IDIOMAS_PARTICIPANTE[i].nombre] as const)]}
      />
      {idioma &&
        escritos.map(({ id, original, maxLetras, filas, leer, poner }) => (
          <CampoLimpio
            key={`${idioma} ${id}`}
            etiqueta={<span className="block w-56 truncate">{original}</span>}
            lang={idioma}
            valor={leer(traducidos) ?? ''}
            limpiar={texto => leer(poner(traducidos, texto)) ?? ''}
            maxLength={maxLetras}
            filas={filas}
            onCambio={texto =>
              onCambio(conAlgo({ ...traducciones, [idioma]: conAlgo(poner(traducidos, texto)) }))
            }
          />
        ))}
      {idioma && !escritos.length && (
        <p className="text-tinta-suave">Aún no hay nada escrito que traducir.</p>
      )}
    </>
  )
}
