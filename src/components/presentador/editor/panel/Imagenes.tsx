/** La imagen de una diapositiva y las de sus opciones. */
import { ImagePlus, X } from 'lucide-react'
import type { MouseEvent } from 'react'
import type { Opcion } from '#shared/diapositivas'
import type { Ambiente } from '#shared/temas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { BOTON_PANEL } from './piezas'
import { useElegirImagen } from './useElegirImagen'

/**
 * An undefined `imagen` means there is none; removing it reports that same undefined through
 * `onCambio`.
 */
interface PropsImagen {
  etiqueta?: string
  imagen: string | undefined
  onCambio: (imagen: string | undefined) => void
}

/**
 * The image button is one and the same element with or without an image: only its content and
 * style change. So it is still there to receive the focus when the image is removed.
 */
export function CampoImagen({ etiqueta = 'Imagen', imagen, onCambio }: PropsImagen) {
  // `resto` is what the hook needs drawn, and must stay in the output. `leyendo` is null while
  // nothing is being read; with a single image there is no need to look at which one it is.
  const { elegir, leyendo, resto } = useElegirImagen(onCambio)
  const nombre = etiqueta.toLowerCase()
  return (
    <>
      <div className="flex min-h-14 items-center justify-between gap-2 font-medium">
        <span className="mr-auto">{etiqueta}</span>
        {imagen && <QuitarImagen nombre={nombre} onClick={() => onCambio(undefined)} />}
        <button
          type="button"
          aria-label={`${imagen ? 'Cambiar' : 'Añadir'} ${nombre}`}
          aria-busy={leyendo !== null || undefined}
          onClick={() => elegir()}
          className={imagen ? 'overflow-hidden rounded-boton border border-borde bg-papel' : BOTON_PANEL}
        >
          {imagen ? (
            <img src={imagen} alt="" className="h-11 max-w-30 object-contain" />
          ) : (
            <>
              <ImagePlus className="icono-boton size-4.5" aria-hidden="true" />
              {leyendo === null ? 'Añadir' : 'Leyendo…'}
            </>
          )}
        </button>
      </div>
      {resto}
    </>
  )
}

/** Al irse, deja el foco en el botón que tiene al lado. */
const cederFoco = (e: MouseEvent, a: 'nextElementSibling' | 'previousElementSibling') =>
  (e.currentTarget[a] as HTMLElement | null)?.focus()

/**
 * Must be placed just before the button that takes the focus, because it looks for it as its next
 * sibling. Anything put between the two would receive the call instead.
 */
const QuitarImagen = ({ nombre, onClick }: { nombre: string; onClick: () => void }) => (
  <button
    type="button"
    aria-label={`Quitar ${nombre}`}
    title={`Quitar ${nombre}`}
    onClick={e => {
      // Before `onClick`: that call removes the image and, with it, this very button. Once it has
      // gone from the page it has no sibling to hand the focus to, and keyboard users would lose
      // their place.
      cederFoco(e, 'nextElementSibling')
      onClick()
    }}
    className="grid size-11 place-items-center rounded-full hover:bg-tinta/10"
  >
    <X className="size-4.5" aria-hidden="true" />
  </button>
)

/**
 * Images are reported by option id and not by position, so a reading that ends after the options
 * have been reordered still names its own option.
 */
interface PropsOpciones {
  opciones: Opcion[]
  ambiente: Ambiente
  onImagen: (id: string, imagen: string | undefined) => void
}

/** Una casilla por opción, como su ficha hasta que tiene imagen. */
export function ImagenesOpciones({ opciones, ambiente, onImagen }: PropsOpciones) {
  // One picker serves all the options: `elegir(id)` says whose image is wanted and the id comes
  // back with it. The arguments are swapped here because `onImagen` expects the id first.
  // `leyendo` then holds that id, which dims only its own square.
  const { elegir, leyendo, resto } = useElegirImagen((imagen, id) => onImagen(id, imagen))
  return (
    <fieldset>
      <legend className="mb-2 font-medium">Imágenes de las opciones</legend>
      <ul className="mb-3 flex flex-wrap gap-2">
        {opciones.map(({ id, imagen }, i) => {
          // Shape and letter follow the position, so they change when the options are reordered.
          // The colour index repeats every six: the seventh option, with i = 6, uses 0 again.
          const { forma, letra } = fichaDe(i)
          const nombre = `la imagen de la opción ${letra}`
          return (
            <li key={id} className="relative">
              <button
                type="button"
                data-ficha={i % 6}
                aria-label={`${imagen ? 'Cambiar' : 'Añadir'} ${nombre}`}
                aria-busy={leyendo === id || undefined}
                onClick={() => elegir(id)}
                className="grid size-11 place-items-center overflow-hidden rounded-[0.625rem] bg-ficha text-(--ficha-texto) aria-busy:opacity-50"
              >
                {imagen ? (
                  <img src={imagen} alt="" className="size-full object-cover" />
                ) : ambiente === 'pro' ? (
                  <b className="font-semibold text-base">{letra}</b>
                ) : (
                  <FormaFicha forma={forma} className="size-5" />
                )}
              </button>
              {imagen && (
                <button
                  type="button"
                  aria-label={`Quitar ${nombre}`}
                  title="Quitar la imagen"
                  onClick={e => {
                    // Here the button that stays comes before this one, and again the focus has to
                    // move before the image goes.
                    cederFoco(e, 'previousElementSibling')
                    onImagen(id, undefined)
                  }}
                  className="absolute -top-2 -right-2 grid size-6 place-items-center rounded-full border border-tinta bg-papel"
                >
                  <X className="size-3.5" strokeWidth={2.5} aria-hidden="true" />
                </button>
              )}
            </li>
          )
        })}
      </ul>
      {resto}
    </fieldset>
  )
}
