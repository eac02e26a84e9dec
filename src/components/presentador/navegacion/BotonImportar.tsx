/*
 * Wraps a hidden file input in a normal button and hands the chosen file to the parent, which does
 * the importing.
 */
import { Upload } from 'lucide-react'
import { type ChangeEvent, useRef } from 'react'

interface Props {
  importando: boolean
  /**
   * Left out, it follows importando. A value given replaces that default instead of adding to it,
   * so false keeps the button usable during an import.
   */
  disabled?: boolean
  className: string
  onArchivo: (archivo: File) => void
}

/** Elegir un archivo exportado desde aquí. */
export function BotonImportar({ importando, disabled = importando, className, onArchivo }: Props) {
  const selector = useRef<HTMLInputElement>(null)
  function alElegir({ currentTarget }: ChangeEvent<HTMLInputElement>) {
    // Read before the field is emptied below, because emptying it clears its file list too.
    const archivo = currentTarget.files?.[0]
    // Vacío, para que el mismo archivo se pueda elegir otra vez.
    currentTarget.value = ''
    if (archivo) onArchivo(archivo)
  }
  return (
    <>
      <button
        type="button"
        title="Importa un archivo .json exportado desde Velmot"
        disabled={disabled}
        aria-busy={importando || undefined}
        onClick={() => selector.current?.click()}
        className={className}
      >
        <Upload className="icono-boton size-4.5" strokeWidth={2.25} aria-hidden="true" />
        {importando ? 'Importando…' : 'Importar'}
      </button>
      <input
        ref={selector}
        type="file"
        accept="application/json,.json"
        tabIndex={-1}
        hidden
        onChange={alElegir}
      />
    </>
  )
}
