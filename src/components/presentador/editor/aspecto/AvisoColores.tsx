/**
 * Shows a warning with a button that applies its remedy. It holds no state: whoever renders it
 * decides when it appears and does the work in onArreglar. Without a color, the button carries
 * only its text.
 */
interface Props {
  texto: string
  arreglo: string
  /** El que se pondría. */
  color?: string
  onArreglar: () => void
}

export const AvisoColores = ({ texto, arreglo, color, onArreglar }: Props) => (
  <p className="mt-2 flex flex-wrap items-center gap-x-3 rounded-boton border-2 border-tinta bg-limon py-1 pr-2 pl-3 font-medium">
    <span className="grow">{texto}</span>
    <button
      type="button"
      onClick={onArreglar}
      className="flex min-h-9 items-center gap-1.5 font-semibold underline underline-offset-3"
    >
      {color && (
        <i
          aria-hidden="true"
          className="size-4.5 rounded-md border border-tinta"
          style={{ background: color }}
        />
      )}
      {arreglo}
    </button>
  </p>
)
