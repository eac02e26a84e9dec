/*
 * Draws one option in a list of results: its token, its text, the count with its percentage, and a
 * bar of that width. Labels for the correct option and for the person's own choice go underneath,
 * and both can appear at once.
 */
import type { Opcion } from '#shared/diapositivas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { estiloBarra } from '../marca/ProveedorMarca'
import { usarTextos } from '../usarTextos'

interface Props {
  opcion: Opcion
  /** De su ficha: color, forma y letra. */
  indice: number
  veces: number
  total: number
  /** Sin definir mientras no se sepa cuál lo es. */
  correcta?: boolean
  /**
   * Independent of `correcta`: a wrong choice still carries its own label, on a dimmed row.
   */
  elegida: boolean
}

export function FilaResultado({ opcion, indice, veces, total, correcta, elegida }: Props) {
  const t = usarTextos()
  // Spread before `width` in the style below, so the width from the percentage wins.
  const barra = estiloBarra()(indice)
  const { forma, letra } = fichaDe(indice)
  // With no answers it is 0 instead of a division by zero. Each row rounds by itself: three
  // options with 1 of 3 show 33 % and add up to 99. One vote of 300 rounds to 0 %, and the minimum
  // width keeps its bar visible.
  const porcentaje = total ? Math.round((veces / total) * 100) : 0
  // Se apaga la barra; las palabras se siguen leyendo.
  const apagada = correcta === false
  return (
    <li
      data-ficha={indice % 6}
      className={`grid grid-cols-[2.75rem_1fr_auto] items-center gap-x-2.5 gap-y-1 py-0.5 font-semibold text-sm ${apagada ? 'text-tinta-suave' : ''}`}
    >
      <span className="flex items-center gap-1">
        <FormaFicha
          forma={forma}
          letra={letra}
          resultado
          className="size-5"
          claseLetra="m-0 min-w-0 border-0 text-lg leading-none"
        />
      </span>
      <span className="flex min-w-0 items-center gap-2">
        {opcion.imagen && (
          <img src={opcion.imagen} alt="" className="size-9 shrink-0 rounded-md object-cover" />
        )}
        <span className="min-w-0 wrap-anywhere">{opcion.texto}</span>
      </span>
      <span className="tabular-nums">
        {veces} ({porcentaje} %)
      </span>
      <div
        className={`col-start-2 col-end-4 h-2.5 rounded-full bg-ficha ${veces ? 'min-w-2.5' : ''} ${apagada ? 'opacity-60' : ''}`}
        style={{ ...barra, width: `${porcentaje}%` }}
      />
      {(correcta || elegida) && (
        <p className="col-start-2 col-end-4 flex flex-wrap gap-1.5">
          {correcta && <span className="etiqueta bg-exito text-papel">{t.resultados.correcta}</span>}
          {elegida && <span className="etiqueta">{t.resultados.tuRespuesta}</span>}
        </p>
      )}
    </li>
  )
}
