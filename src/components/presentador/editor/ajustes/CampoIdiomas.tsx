/*
 * Edits one ordered list of languages through two controls: a selector for the first entry, which
 * is the language of writing, and checkboxes for the others. It keeps no state of its own, so both
 * controls work out a new list from the one received and hand it to onCambio.
 */
import type { Idioma } from '#shared/diapositivas'
import { IDIOMAS_PARTICIPANTE } from '#shared/idiomas'
import { IDIOMAS_ORDENADOS } from '@/components/comun/idiomas'
import { FilaLista } from '../panel/piezas'

interface Props {
  /** El primero es en el que está escrita. */
  idiomas: Idioma[]
  /**
   * Gets the whole new list, in order, not just the language that changed.
   */
  onCambio: (idiomas: Idioma[]) => void
}

/** En qué idioma se escribe y en cuáles más se podrá leer. */
export function CampoIdiomas({ idiomas, onCambio }: Props) {
  // Position carries the meaning here, so whatever builds a list must keep the main language
  // first. An empty list reads as 'es'.
  const [principal = 'es', ...otros] = idiomas
  // With es, en, fr, choosing en gives en, es, fr: the two swap places. Choosing de gives de, en,
  // fr, and es leaves the list because de had no place to give it.
  const escribirEn = (nuevo: Idioma) =>
    // El que era principal ocupa el sitio del nuevo, si lo tenía.
    onCambio([nuevo, ...otros.map(i => (i === nuevo ? principal : i))])
  return (
    <>
      <FilaLista
        etiqueta="Está escrita en"
        valor={principal}
        onCambio={i => escribirEn(i as Idioma)}
        opciones={IDIOMAS_ORDENADOS.map(i => [i, IDIOMAS_PARTICIPANTE[i].nombre] as const)}
      />
      <fieldset className="pb-2">
        <legend className="mb-2 font-medium">También se podrá leer en</legend>
        <div className="grid grid-cols-2 gap-2">
          {IDIOMAS_ORDENADOS.filter(i => i !== principal).map(i => (
            <label
              key={i}
              className="relative flex min-h-11 cursor-pointer items-center justify-center rounded-full border border-borde bg-papel px-3.5 font-semibold hover:bg-lavanda has-checked:border-tinta has-checked:bg-tinta has-checked:text-papel has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
            >
              <input
                type="checkbox"
                checked={otros.includes(i)}
                onChange={e => onCambio(e.target.checked ? [...idiomas, i] : idiomas.filter(x => x !== i))}
                className="sr-only"
              />
              <span lang={i}>{IDIOMAS_PARTICIPANTE[i].nombre}</span>
            </label>
          ))}
        </div>
        {otros.length > 0 && (
          <p className="mt-2 text-tinta-suave">
            Las traducciones se escriben en «Diapositiva», con cada pregunta.
          </p>
        )}
      </fieldset>
    </>
  )
}
