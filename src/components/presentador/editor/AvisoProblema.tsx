import type { Diapositiva } from '#shared/diapositivas'
import type { Presentacion } from '#shared/presentaciones'
import { problemaDe, problemaParaPresentar } from '#shared/presentar'

interface Props {
  presentacion: Presentacion
  /** La que se tiene delante: lo suyo ya se dice junto a ella. */
  actual?: Diapositiva
  onElegir: (id: string) => void
}

/** Lo que no dejará presentarla, con el camino a donde se arregla. Guardar, se guarda igual. */
export function AvisoProblema({ presentacion, actual, onElegir }: Props) {
  const problema = problemaParaPresentar(presentacion)
  const culpable = problema && presentacion.diapositivas.find(problemaDe)
  if (!culpable || culpable === actual) return null
  return (
    <p className="flex min-h-12 flex-wrap items-center gap-x-3 rounded-xl border-2 border-tinta bg-limon px-4 py-1.5 font-medium text-sm">
      <span className="min-w-0 grow">{problema}</span>
      <button
        type="button"
        onClick={() => onElegir(culpable.id)}
        className="min-h-9 font-semibold underline underline-offset-3"
      >
        Ver la diapositiva
      </button>
    </p>
  )
}
