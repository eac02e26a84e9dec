/*
 * Draws an answer option as a card with a picture on top and its letter, shape and text below.
 * With `onClick` it is a toggle button, and without it a labelled group that is only read; both
 * share the same frame and content, so they look alike. The index alone decides letter, shape and
 * colour.
 */
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { useTextosMovil } from '../useTextosMovil'
import { MarcaPatron } from './FichaNumerada'

interface Props {
  /**
   * Counts from 0. The colours repeat every six, so 7 is painted like 1.
   */
  indice: number
  texto: string
  /**
   * Without it, the gap is filled with the option's colour and a large, faint shape.
   */
  imagen?: string
  seleccionada?: boolean
  /**
   * Only changes how it looks: it can still be pressed unless `disabled` is set too.
   */
  apagada?: boolean
  disabled?: boolean
  onClick?: () => void
}

/** Una opción con imagen: arriba la foto, debajo su ficha. */
export function FichaImagen({ indice, texto, imagen, seleccionada, apagada, disabled, onClick }: Props) {
  const t = useTextosMovil()
  const { forma, letra } = fichaDe(indice)
  // The label takes the place of the content for a screen reader, so the text is not repeated by
  // the picture's `alt` and the caption. The sinking effect is added only when a press would do
  // something.
  const marco = {
    'aria-label': `${t.generico.opcion} ${letra}: ${texto}`,
    className: `relative flex flex-col overflow-hidden rounded-tarjeta border-[2.5px] text-left transition duration-150 ${
      apagada ? 'border-tinta/35' : 'border-tinta shadow-pegatina'
    } ${seleccionada ? 'outline-4 outline-tinta outline-offset-3' : ''} ${onClick && !disabled ? 'active:translate-0.5 active:shadow-none' : ''}`,
  }
  const contenido = (
    <>
      <MarcaPatron indice={indice} className="top-1.5 right-1.5" />
      {/* Se apagan la foto y el fondo; las palabras se siguen leyendo. */}
      <span className={`imagen-ficha ${apagada ? 'opacity-35' : ''}`}>
        {imagen ? (
          <img src={imagen} alt={texto} draggable={false} className="absolute size-full object-cover" />
        ) : (
          <span
            data-ficha={indice % 6}
            className="grid size-full place-items-center bg-ficha text-ficha-texto"
          >
            <FormaFicha forma={forma} className="size-16 opacity-25" />
          </span>
        )}
      </span>
      <span
        data-ficha={indice % 6}
        className={`flex grow flex-wrap items-center gap-x-2 gap-y-1 px-2.5 py-2 font-display font-semibold text-base leading-tight ${apagada ? 'bg-ficha/35 text-tinta' : 'bg-ficha text-ficha-texto'}`}
      >
        <FormaFicha forma={forma} className="size-5" />
        <span className="letra-ficha m-0 min-w-0 border-0 text-base" aria-hidden="true">
          {letra}
        </span>
        <span className="wrap-break-word max-w-full">{texto}</span>
      </span>
    </>
  )
  // Having `onClick` is what makes it a button, even a disabled one. `aria-pressed` falls back to
  // false, because leaving it undefined would make it an ordinary button instead of a toggle.
  return onClick ? (
    <button
      type="button"
      {...marco}
      aria-pressed={seleccionada ?? false}
      disabled={disabled}
      onClick={onClick}
    >
      {contenido}
    </button>
  ) : (
    // biome-ignore lint/a11y/useSemanticElements: una opción que solo se lee no es un campo
    <div role="group" {...marco}>
      {contenido}
    </div>
  )
}
