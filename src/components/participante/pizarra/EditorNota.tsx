/*
 * Edits one sticky note without keeping any of it: text, colour and zone all live in the draft the
 * parent owns, and each change goes back through `cambiar`. The place can be set here with the
 * zone buttons or on the map, which the parent draws, and both end up in `sitio`. The section is
 * `contents`, so its pieces join the parent's flex column and their order classes put the map
 * between the prompt and the zones. Sending is the parent's job: the paste button only calls
 * `pegar`.
 */
import { Check, Pointer, StickyNote } from 'lucide-react'
import { useId } from 'react'
import { COLORES_NOTA, type ColorNota, MAX_CARACTERES_NOTA } from '#shared/respuestas'
import { cortar } from '#shared/textos'
import type { DiapositivaPublicaDe } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import { colorNota } from '@/components/ui/paleta'
import { BotonRespuesta, PieRespuesta } from '../respuestas/BotonEnviar'
import { useTextosMovil } from '../useTextosMovil'
import { type SitioNota, sitioEnZona, zonaEnPunto } from './tablero'

/**
 * What is half done of one note. It is plain data because it goes through `useBorrador`, which
 * notes it down on each change so it can be picked up after a reload.
 */
export interface Borrador {
  /** Cuál es de las suyas. */
  numero: number
  /**
   * As typed, outer spaces included, and never longer than MAX_CARACTERES_NOTA. It is trimmed on
   * pasting, and spaces alone do not enable the button.
   */
  texto: string
  color: ColorNota
  /**
   * Null until a place is chosen. A zone button gives the zone's centre plus `enZona: true`; a
   * touch on the map replaces the whole value with just x and y, so the mark does not linger from
   * an earlier choice.
   */
  sitio: SitioNota | null
}

interface Props {
  /**
   * Its zones shape the lower part: none means no picker, 3 or 6 go in three columns, and 4 or 5
   * in two.
   */
  d: DiapositivaPublicaDe<'pizarra'>
  borrador: Borrador
  /**
   * Takes the whole draft, not a patch, so each caller spreads the current one and overrides a
   * single field.
   */
  cambiar: (borrador: Borrador) => void
  /**
   * When empty, its paragraph stays in the page but hidden, so the alert region already exists
   * when a text arrives.
   */
  error: string
  enviando: boolean
  cancelar: () => void
  /**
   * The button waits for text and a place, and the parent checks both again before sending.
   */
  pegar: () => void
}

/** Lo que rodea al mapa mientras se escribe una nota: encima el texto y el color, debajo las zonas. */
export function EditorNota({ d, borrador, cambiar, error, enviando, cancelar, pegar }: Props) {
  const t = useTextosMovil().pizarra
  // Prefix for the field id and for the names of both radio groups. Different suffixes keep colour
  // and zone from becoming a single group in which one choice would undo the other.
  const id = useId()
  const { texto, color, sitio } = borrador
  // Worked out from the point rather than stored, so touching the map also checks the matching
  // zone button. That check compares by identity, which holds because `zonaEnPunto` returns an
  // element of `d.zonas` itself.
  const zona = sitio && zonaEnPunto(d.zonas, sitio)
  return (
    <section aria-label={t.escribe} className="contents">
      <div className="editor-nota" style={colorNota(color)}>
        <p className="flex justify-between gap-4 text-sm font-semibold">
          <label htmlFor={id}>{t.escribe}</label>
          <span className="tabular-nums">{t.contador(texto.length, MAX_CARACTERES_NOTA)}</span>
        </p>
        <textarea
          id={id}
          rows={2}
          value={texto}
          maxLength={MAX_CARACTERES_NOTA}
          placeholder={t.placeholder}
          // biome-ignore lint/a11y/noAutofocus: se acaba de pedir una nota nueva
          autoFocus
          onChange={e => cambiar({ ...borrador, texto: cortar(e.target.value, MAX_CARACTERES_NOTA) })}
        />
      </div>
      <div role="radiogroup" aria-label={t.color} className="flex justify-between">
        {COLORES_NOTA.map(c => (
          <label key={c} className="color-nota" style={colorNota(c)}>
            <input
              type="radio"
              name={`${id}-color`}
              className="sr-only"
              aria-label={t.colores[c]}
              checked={c === color}
              onChange={() => cambiar({ ...borrador, color: c })}
            />
            {c === color && <Check className="size-5" aria-hidden="true" />}
          </label>
        ))}
      </div>
      <p className="order-1 mt-1 flex items-center gap-2 font-display font-semibold text-lg/tight">
        <Pointer className="size-5.5 shrink-0" aria-hidden="true" />
        {t.dondePegar}
      </p>
      <div className="order-3 flex flex-col gap-2">
        <p className="flex flex-wrap justify-between gap-x-4 text-sm text-tinta-suave">
          {d.zonas.length > 0 && <span id={`${id}-zona`}>{t.oZona}</span>}
          <span aria-live="polite" className="font-semibold text-tinta">
            {sitio ? t.iraEn(zona?.nombre || t.sinZona) : t.sinSitio}
          </span>
        </p>
        {d.zonas.length > 0 && (
          <div
            role="radiogroup"
            aria-labelledby={`${id}-zona`}
            className={`grid gap-2 ${d.zonas.length % 3 ? 'grid-cols-2' : 'grid-cols-3'}`}
          >
            {d.zonas.map(z => (
              <label
                key={z.id}
                className="opcion grid min-h-11 place-items-center p-1 text-center text-sm/tight wrap-anywhere has-checked:bg-tinta has-checked:text-crema"
              >
                <input
                  type="radio"
                  name={`${id}-zona`}
                  className="sr-only"
                  checked={z === zona}
                  onChange={() => cambiar({ ...borrador, sitio: sitioEnZona(z) })}
                />
                {z.nombre || t.sinZona}
              </label>
            ))}
          </div>
        )}
      </div>
      <PieRespuesta>
        <p role="alert" className="mb-2 text-center font-semibold text-error empty:hidden">
          {error}
        </p>
        <div className="botones-a-solas flex gap-3">
          <Boton
            type="button"
            variante="fantasma"
            className="whitespace-nowrap px-3! text-primario"
            disabled={enviando}
            onClick={cancelar}
          >
            {t.cancelar}
          </Boton>
          <BotonRespuesta
            className="px-3!"
            listo={texto.trim() !== '' && sitio !== null}
            cargando={enviando}
            onClick={pegar}
          >
            <StickyNote className="icono-boton size-6" aria-hidden="true" />
            {t.pegar}
          </BotonRespuesta>
        </div>
      </PieRespuesta>
    </section>
  )
}
