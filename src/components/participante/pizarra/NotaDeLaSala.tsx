import { Check, ThumbsUp } from 'lucide-react'
import { memo } from 'react'
import type { NotaResultado } from '#shared/resultados'
import { useTextosMovil } from '../useTextosMovil'
import { MarcoNota } from './MarcoNota'

interface Props {
  nota: NotaResultado
  pro: boolean
  indice: number
  /** Da el voto o lo quita; sin ella, ahora no se vota. */
  votar?: (id: string) => void
  /** No quedan votos que dar: solo se pueden quitar. */
  sinVotos: boolean
  /** Hay un voto en camino. */
  ocupada: boolean
}

export const NotaDeLaSala = memo(({ nota, pro, indice, votar, sinVotos, ocupada }: Props) => {
  const t = useTextosMovil()
  const { id, texto, autor, votos, mia, votadaPorMi: votada = false } = nota
  const Icono = votada ? Check : ThumbsUp
  return (
    <MarcoNota nota={nota} pro={pro} indice={indice}>
      <div className="flex flex-col gap-2">
        <p className="flex items-center justify-between gap-2 text-sm">
          {mia ? (
            <span className="etiqueta">{t.pizarra.tuNota}</span>
          ) : (
            <span className="truncate">{autor}</span>
          )}
          <span className="shrink-0 font-semibold tabular-nums">{t.votosN(votos)}</span>
        </p>
        {votar && !mia && (
          <button
            type="button"
            aria-pressed={votada}
            // Mientras sale un voto no se apaga de verdad: quien va con el teclado perdería el sitio.
            aria-disabled={ocupada || undefined}
            disabled={sinVotos && !votada}
            onClick={() => votar(id)}
            className={`flex min-h-11 items-center justify-center gap-2 rounded-boton border-2 border-tinta px-2 font-display font-semibold disabled:border-dashed disabled:opacity-60 ${votada ? 'bg-tinta text-crema' : 'bg-papel'}`}
          >
            <Icono className="icono-boton size-5 shrink-0" aria-hidden="true" />
            <span aria-hidden="true">{votada ? t.pizarra.votada : t.pizarra.votar}</span>
            <span className="sr-only">
              {votada ? t.pizarra.quitarVoto(texto) : t.pizarra.votarNota(texto)}
            </span>
          </button>
        )}
      </div>
    </MarcoNota>
  )
})
