/*
 * A search box narrows the options of a native country select, and the select alone holds the
 * value sent to the parent. Names come from `paisesEn` in the current locale, and `filtrarPaises`
 * cuts that list on each render. The country guessed from the device languages is offered in a
 * group of its own while it survives the filter. A live region tells screen readers how many
 * countries are left.
 */
import { Search } from 'lucide-react'
import { type KeyboardEvent, useMemo, useRef, useState } from 'react'
import { useTextosMovil } from '../useTextosMovil'
import type { ControlCampo } from './campos'
import { filtrarPaises, type Pais, paisesEn, paisSugerido } from './paises'

interface Props {
  comunes: ControlCampo
  valor: string
  onCambio: (codigo: string) => void
}

const Opciones = ({ paises }: { paises: Pais[] }) =>
  paises.map(({ codigo, nombre }) => (
    <option key={codigo} value={codigo}>
      {nombre}
    </option>
  ))

export function SelectorPais({ comunes, valor, onCambio }: Props) {
  const t = useTextosMovil()
  const [busqueda, setBusqueda] = useState('')
  // The lazy initialiser reads the device languages once, at mount, so the suggestion stays put
  // while the user types.
  const [sugerido] = useState(() => paisSugerido(navigator.languages ?? [navigator.language]))
  const selector = useRef<HTMLSelectElement>(null)
  const paises = useMemo(() => paisesEn(t.locale), [t.locale])
  const filtrados = filtrarPaises(paises, busqueda)
  // Taken from `filtrados`, so a search that leaves the suggestion out removes its group too. It
  // is the same object as in the list, which lets `p !== suyo` below drop it from the second
  // group.
  const suyo = filtrados.find(p => p.codigo === sugerido)
  // A controlled select needs an option for its value. With `valor` 'FR' and the search «peru»,
  // France is filtered out, so it is added back here and the choice stays visible.
  const elegidoOculto = paises.filter(p => p.codigo === valor && !filtrados.includes(p))
  const buscando = busqueda.trim() !== ''
  const alPulsar = (e: KeyboardEvent) => {
    if (e.key !== 'Enter') return
    e.preventDefault()
    // Enter chooses only when exactly one country is left: «peru» in Spanish gives 'PE', while
    // none or several change nothing. Focus moves to the select in every case, and
    // `preventDefault` keeps Enter from submitting a surrounding form.
    const [unico, otro] = filtrados
    if (unico && !otro) onCambio(unico.codigo)
    selector.current?.focus()
  }
  return (
    <div className="flex flex-col gap-2">
      <div className="relative">
        <Search
          className="pointer-events-none absolute top-1/2 left-3.5 size-5 -translate-y-1/2 text-tinta-suave"
          aria-hidden="true"
        />
        <input
          type="search"
          aria-label={t.datos.buscarPais}
          placeholder={t.datos.buscarPaisPlaceholder}
          autoComplete="off"
          className="campo pl-11 text-base"
          value={busqueda}
          onChange={e => setBusqueda(e.target.value)}
          onKeyDown={alPulsar}
        />
      </div>
      {buscando && !filtrados.length && <p className="text-sm text-tinta-suave">{t.datos.sinPaises}</p>}
      <select
        {...comunes}
        ref={selector}
        autoComplete="country"
        className="campo text-base"
        value={valor}
        onChange={e => onCambio(e.target.value)}
      >
        <option value="">{t.datos.elige}</option>
        <Opciones paises={elegidoOculto} />
        {suyo ? (
          <>
            <optgroup label={t.datos.sugerido}>
              <Opciones paises={[suyo]} />
            </optgroup>
            <optgroup label={t.datos.todos}>
              <Opciones paises={filtrados.filter(p => p !== suyo)} />
            </optgroup>
          </>
        ) : (
          <Opciones paises={filtrados} />
        )}
      </select>
      <p className="sr-only" aria-live="polite">
        {buscando && (filtrados.length ? t.datos.paisesN(filtrados.length) : t.datos.sinPaises)}
      </p>
    </div>
  )
}
