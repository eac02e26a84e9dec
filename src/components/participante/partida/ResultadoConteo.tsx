/*
 * Turns a count per option into rows with a bar, a number and a percentage, and marks the correct
 * options and the viewer's own. ResultadoConteo settles what the percentages are measured against
 * and reduces the viewer's answer to option ids; FilaResultado only draws what it is given.
 * Options come from the slide and not from the count, so one that nobody chose still gets its row.
 */
import { type Idioma, indiceFicha, type Opcion, opcionesDe } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import type { ResultadosDe } from '#shared/resultados'
import type { DiapositivaPublica } from '#shared/vistas'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { useEstiloBarra } from '../marca/ProveedorMarca'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'

/** El pie de un recuento en el que cada persona podía marcar varias. */
const NOTA_VARIAS: Record<Idioma, string> = {
  es: '% de quienes respondieron (cada persona podía marcar varias)',
  en: '% of people who answered (each could pick several)',
  fr: '% des personnes qui ont répondu (chacune pouvait en cocher plusieurs)',
  pt: '% de quem respondeu (cada pessoa podia marcar várias)',
  zh: '占作答人数的百分比（每人可多选）',
}

/**
 * Reduces different kinds of answer to a list of option ids. True/false stores a boolean, so it
 * becomes 'v' or 'f' to be compared with the ids of its options; no answer, or one without
 * opciones, gives an empty list.
 */
function elegidasEn(respuesta: Respuesta | null): string[] {
  if (respuesta?.tipo === 'verdadero_falso') return [respuesta.valor ? 'v' : 'f']
  return respuesta && 'opciones' in respuesta ? respuesta.opciones : []
}

interface Props {
  d: DiapositivaPublica
  r: ResultadosDe<'conteo'>
  miRespuesta: Respuesta | null
}
/** Cuántas personas han elegido cada opción. */
export function ResultadoConteo({ d, r, miRespuesta }: Props) {
  const t = useTextosMovil()
  const { idioma } = usePreferenciasMovil()
  // With personas the base is people, not marks: if 5 people answer and the options get 4 and 3,
  // they show 80% and 60%, which add up to more than 100, hence the note below. Without it the
  // base is the sum: 6 and 4 give 60% and 40%.
  const total = r.personas ?? Object.values(r.conteo).reduce((suma, x) => suma + x, 0)
  const elegidas = elegidasEn(miRespuesta)
  // If correctas is missing, correcta reaches the row as undefined, not false, and no row is
  // dimmed.
  return (
    <>
      <ul className="flex flex-col gap-2">
        {opcionesDe(d, t.generico).map((opcion, i) => (
          <FilaResultado
            key={opcion.id}
            opcion={opcion}
            indice={indiceFicha(d, opcion.id, i)}
            sinLetra={d.tipo === 'verdadero_falso'}
            veces={r.conteo[opcion.id] ?? 0}
            total={total}
            correcta={r.correctas?.includes(opcion.id)}
            elegida={elegidas.includes(opcion.id)}
          />
        ))}
      </ul>
      {r.personas !== undefined && <p className="mt-3 text-sm text-tinta-suave">{NOTA_VARIAS[idioma]}</p>}
    </>
  )
}

interface PropsFila {
  opcion: Opcion
  /** De su ficha: color, forma y letra. */
  indice: number
  sinLetra: boolean
  veces: number
  /**
   * What veces is divided by; the same for each row.
   */
  total: number
  /** Sin definir mientras no se sepa cuál lo es. */
  correcta?: boolean
  /**
   * Independent of correcta: a row can carry both labels.
   */
  elegida: boolean
}

function FilaResultado({ opcion, indice, sinLetra, veces, total, correcta, elegida }: PropsFila) {
  const t = useTextosMovil()
  // The hook returns a function, which is called here with the row's index.
  const barra = useEstiloBarra()(indice)
  const { forma, letra } = fichaDe(indice)
  // With no answers it stays at 0 instead of dividing by zero. One of three gives 33, and both the
  // text and the bar use that rounded figure.
  const porcentaje = total ? Math.round((veces / total) * 100) : 0
  // Se apaga la barra; las palabras se siguen leyendo.
  const apagada = correcta === false
  // One vote in 500 rounds to 0%, so the bar has a minimum width whenever veces isn't zero. The
  // colour index wraps every six: 7 uses the same data-ficha as 1.
  return (
    <li
      data-voz={correcta ? 2 : undefined}
      data-ficha={indice % 6}
      className={`grid grid-cols-[2.75rem_1fr] items-center gap-x-2.5 gap-y-1 py-0.5 font-semibold ${
        apagada ? 'text-sm text-tinta-suave' : correcta ? 'text-lg leading-snug' : 'text-sm'
      }`}
    >
      <span className="flex items-center gap-1">
        <FormaFicha
          forma={forma}
          letra={sinLetra ? undefined : letra}
          resultado
          className="size-5"
          claseLetra="m-0 min-w-0 border-0 text-lg leading-none"
        />
      </span>
      {/* Si ni una palabra cabe junto a la cuenta, la cuenta baja: una palabra no se parte */}
      <span className="flex min-w-0 flex-wrap items-center justify-between gap-x-2.5">
        <span className="flex min-w-0 flex-[1_1_min-content] items-center gap-2">
          {opcion.imagen && (
            <img src={opcion.imagen} alt="" className="size-9 shrink-0 rounded-md object-cover" />
          )}
          <span className="min-w-0">{opcion.texto}</span>
        </span>
        <span className="tabular-nums">
          {veces} ({(porcentaje / 100).toLocaleString(t.locale, { style: 'percent' })})
        </span>
      </span>
      <div
        className={`col-start-2 h-2.5 rounded-full bg-ficha ${veces ? 'min-w-2.5' : ''} ${apagada ? 'opacity-60' : ''}`}
        style={{ ...barra, width: `${porcentaje}%` }}
      />
      {(correcta || elegida) && (
        <p className="col-start-2 flex flex-wrap gap-1.5">
          {correcta && <span className="etiqueta bg-exito text-papel">{t.resultados.correcta}</span>}
          {elegida && <span className="etiqueta">{t.resultados.tuRespuesta}</span>}
        </p>
      )}
    </li>
  )
}
