'use client'
import { ChevronDown, Globe } from 'lucide-react'
import { type KeyboardEvent, useEffect, useId, useState } from 'react'
import { COOKIE_IDIOMA } from '#shared/paginas'
import { useAlVolver } from '../../comun/alVolver'
import {
  IDIOMAS_WEB,
  type IdiomaWeb,
  ORDEN_SELECTOR_IDIOMAS,
  rutaLocalizada,
  separarIdioma,
} from '../configIdiomas'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb } from '../idioma'
import { useYaPuesto } from '../yaPuesto'

/** La página se carga entera: solo así cambian también los textos que dibujó el servidor. */
function cambiar(idioma: IdiomaWeb) {
  // biome-ignore lint/suspicious/noDocumentCookie: la otra manera no existe sin HTTPS
  document.cookie = `${COOKIE_IDIOMA}=${idioma}; path=/; max-age=31536000; samesite=lax`
  const { pathname, search, hash } = location
  location.assign(rutaLocalizada(idioma, separarIdioma(pathname).resto) + search + hash)
}

/** Las que cambian un selector cerrado: la primera ya se llevaría la página. Abren la lista, y elige Intro. */
const RECORREN = /^(Arrow|Home|End|Page|.$)/
function recorrer(e: KeyboardEvent<HTMLSelectElement>) {
  if (!RECORREN.test(e.key) || e.ctrlKey || e.metaKey || e.altKey || !e.currentTarget.showPicker) return
  e.preventDefault()
  e.currentTarget.showPicker()
}

interface Props {
  etiqueta: string
  className?: string
  /** Cerrado solo cabe el código, «EN»; abierto se lee también el nombre. */
  compacto?: boolean
}
export function SelectorIdiomaWeb({ etiqueta, className = '', compacto = false }: Props) {
  const id = useId()
  const actual = useIdiomaWeb()
  const [elegido, setElegido] = useState(actual)
  const selector = useYaPuesto<HTMLSelectElement>(({ value }) => setElegido(value as IdiomaWeb))
  useAlVolver(() => setElegido(actual))
  useEffect(() => {
    if (elegido !== actual) cambiar(elegido)
  }, [elegido, actual])
  return (
    // Al volver atrás, que el navegador no recuerde el idioma al que se fue.
    <form autoComplete="off" className={`relative inline-flex items-center ${className}`}>
      <label htmlFor={id} className="sr-only">
        {etiqueta}
      </label>
      {!compacto && <IconoWeb icono={Globe} className="pointer-events-none absolute left-3 size-5" />}
      <select
        ref={selector}
        id={id}
        value={elegido}
        onKeyDown={recorrer}
        onChange={e => setElegido(e.target.value as IdiomaWeb)}
        className={`min-h-11 appearance-none rounded-boton border border-tinta/20 bg-papel pr-9 font-semibold
          ${compacto ? 'w-19.5 pl-3' : 'pl-10'}`}
      >
        {ORDEN_SELECTOR_IDIOMAS.map(i => (
          <option key={i} value={i} lang={IDIOMAS_WEB[i].locale}>
            {compacto && `${i.toUpperCase()}\u2003`}
            {IDIOMAS_WEB[i].nombre}
          </option>
        ))}
      </select>
      <ChevronDown className="pointer-events-none absolute right-3 size-4" aria-hidden="true" />
    </form>
  )
}
