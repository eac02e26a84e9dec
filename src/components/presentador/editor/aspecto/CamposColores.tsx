/*
 * Offers the three colours of a brand, some ready-made pairs and a remedy for combinations that
 * are hard to read. What is shown comes from the palette derived from marca, while changes are
 * sent as fields of marca, so the next render recomputes palette, selected pair and warnings
 * together.
 */
import { type CSSProperties, useId, useRef } from 'react'
import type { MarcaPresentacion } from '#shared/temas'
import { PRESETS_COLOR } from '@/components/comun/catalogos-marca'
import { avisosContraste, paletaDerivada } from '@/components/comun/marca'
import { AvisoColores } from './AvisoColores'
import { TITULO_MUESTRAS } from './Muestras'

/**
 * Each row holds the field of marca that is written, the key of the palette that is read, and the
 * visible name. Choosing a background reads paleta.fondo and sends colorFondo.
 */
const COLORES = [
  ['colorPrincipal', 'principal', 'Principal'],
  ['colorFondo', 'fondo', 'Fondo'],
  ['colorTexto', 'texto', 'Texto'],
] as const

interface Props {
  marca: MarcaPresentacion
  onColor: (cambio: Partial<MarcaPresentacion>) => void
  /**
   * Both colours go in one call, so a pair is never half applied.
   */
  onPareja: (principal: string, fondo: string) => void
}

/** Los tres de la pantalla. Lo que costaría leer trae su arreglo. */
export function CamposColores({ marca, onColor, onPareja }: Props) {
  // Shared name that makes the radios one group, without mixing them with those of another
  // instance on the page.
  const grupo = useId()
  const caja = useRef<HTMLElement>(null)
  // A pair is marked only if its main colour and its background both equal these; changing either
  // by hand leaves it unmarked.
  const paleta = paletaDerivada(marca)
  return (
    <section ref={caja} className="mt-5">
      <h2 className={`mb-2 ${TITULO_MUESTRAS}`}>Colores</h2>
      <div className="flex gap-1">
        {COLORES.map(([campo, cual, nombre]) => (
          <label key={campo} className="muestra flex-auto">
            <input
              type="color"
              value={paleta[cual]}
              // Muchos lectores de pantalla lo tratan como un botón y se callan el valor
              aria-description={paleta[cual]}
              onChange={e => onColor({ [campo]: e.target.value })}
            />
            {nombre}
          </label>
        ))}
      </div>
      <div role="radiogroup" aria-label="Parejas de colores" className="mt-1 flex justify-between">
        {PRESETS_COLOR.map(({ nombre, principal, fondo }) => (
          <label
            key={nombre}
            title={nombre}
            className="pareja"
            style={{ '--p': principal, '--f': fondo } as CSSProperties}
          >
            <input
              type="radio"
              name={grupo}
              aria-label={nombre}
              checked={principal === paleta.principal && fondo === paleta.fondo}
              onChange={() => onPareja(principal, fondo)}
              className="absolute inset-0 size-full cursor-pointer opacity-0"
            />
          </label>
        ))}
      </div>
      {/* Está desde el principio: así se oye lo que aparece dentro */}
      <div role="status">
        {avisosContraste(marca).avisos.map(({ que, propuesta, campo }) => (
          <AvisoColores
            key={que}
            texto={`${que} se lee mal.`}
            arreglo="Arreglarlo"
            color={propuesta}
            onArreglar={() => {
              // The warning can disappear with its own button once the colour is corrected, so the
              // focus moves first to the first input of the section, the main colour.
              caja.current?.querySelector('input')?.focus()
              onColor({ [campo]: propuesta })
            }}
          />
        ))}
      </div>
    </section>
  )
}
