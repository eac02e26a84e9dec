/*
 * Shows one question from the audience with its author, its votes and, when votar is given, a
 * button to vote for it. The question's state and flags decide the look of the card and whether
 * voting is closed; the only state kept here is whether a vote is on its way. The count and the
 * mark of having voted come from p, so they change when the parent passes a new question.
 */
import { useState } from 'react'
import type { EstadoPregunta, PreguntaPublico } from '#shared/sesion'
import { frase } from '@/components/comun/frase'
import { useTextosMovil } from '../useTextosMovil'

interface Aspecto {
  texto: 'enPantalla' | 'respondida'
  tarjeta: string
  etiqueta: string
}
/** De las que se distinguen de las demás. */
const ASPECTOS: Partial<Record<EstadoPregunta, Aspecto>> = {
  destacada: {
    texto: 'enPantalla',
    tarjeta: 'border-2 border-uva bg-papel',
    etiqueta: 'bg-uva text-papel',
  },
  respondida: {
    texto: 'respondida',
    tarjeta: 'cristal-claro border-transparent bg-tinta/5',
    etiqueta: 'bg-tinta-suave',
  },
}

interface Props {
  p: PreguntaPublico
  /**
   * Without it the card only shows the count, with no button.
   */
  votar?: (id: string) => Promise<unknown>
}

export function TarjetaPreguntaPublico({ p, votar }: Props) {
  const t = useTextosMovil()
  const [votando, setVotando] = useState(false)
  const respondida = p.estado === 'respondida'
  const aspecto = ASPECTOS[p.estado]
  // Being one's own question comes first, then having voted; only if neither holds does the button
  // read as an invitation to vote.
  const nombre = p.mia ? t.preguntas.propia : p.votadaPorMi ? t.preguntas.yaVotada : t.preguntas.votar
  const cerrada = p.votadaPorMi || p.mia || respondida
  const alVotar = async () => {
    // The button is only marked aria-disabled and still receives clicks, so this check is what
    // stops them, both when voting is closed and while an earlier vote is pending.
    if (cerrada || votando) return
    setVotando(true)
    // Waiting for the promise keeps votando on for the whole request, so a second tap in the
    // meantime does not send another vote.
    await votar?.(p.id)
    setVotando(false)
  }
  return (
    <li className={`flex items-start gap-3 rounded-tarjeta p-4 ${aspecto?.tarjeta ?? 'cristal-claro'}`}>
      <div className="min-w-0 flex-1">
        {aspecto && (
          <span className={`etiqueta mb-1.5 inline-block ${aspecto.etiqueta}`}>
            {t.preguntas[aspecto.texto]}
          </span>
        )}
        <p className="font-semibold leading-snug wrap-anywhere">{p.texto}</p>
        <p className="mt-1 text-sm text-tinta-suave">{p.apodo ?? t.preguntas.anonima}</p>
      </div>
      {votar ? (
        <button
          type="button"
          // Sin apagarse de verdad: quien va con el teclado perdería el sitio.
          aria-disabled={cerrada || votando}
          aria-pressed={p.votadaPorMi ?? false}
          aria-label={`${frase(p.texto)} ${nombre}. ${t.votosN(p.votos)}`}
          title={p.mia && t.preguntas.propia}
          onClick={alVotar}
          className={`grid size-13 shrink-0 place-content-center justify-items-center rounded-boton border-2 font-display font-semibold leading-tight ${
            p.votadaPorMi
              ? 'border-tinta bg-limon'
              : 'border-linea bg-papel not-aria-disabled:hover:border-tinta'
          }`}
        >
          <span className="text-sm" aria-hidden="true">
            ▲
          </span>
          <span className="tabular-nums">{p.votos}</span>
        </button>
      ) : (
        <span className="shrink-0 font-semibold">{p.votos} ▲</span>
      )}
      <span role="status" className="sr-only">
        {p.votadaPorMi && t.preguntas.yaVotada}
      </span>
    </li>
  )
}
