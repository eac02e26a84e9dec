/*
 * Runs the sticky-note board on stage, with a line of counts and instructions above and one of two
 * views below: the board itself or the notes ranked by votes. Notes, groups and stage come from
 * the results; the chosen view is the one thing remembered here. Editing actions reach the board
 * only outside the preview phase.
 */
import { Pencil, ShieldCheck, StickyNote, Trophy, Vote } from 'lucide-react'
import { useState } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import type { NotaResultado, Resultados } from '#shared/resultados'
import { contar, suma } from '@/components/resultados/cifras'
import { NotasMasVotadas } from '@/components/resultados/pizarra/NotasMasVotadas'
import { PizarraResultados } from '@/components/resultados/pizarra/PizarraResultados'
import type { AccionesPizarra } from '@/components/resultados/pizarra/usePizarra'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import type { FaseEscenario } from '../TituloEscenario'
import './actividades.css'

interface Props {
  d: DiapositivaPizarra
  resultados: Resultados | null
  acciones?: AccionesPizarra
  fase: FaseEscenario
}

/** La pizarra en juego: se escribe, se ordena y se vota. */
export function PizarraEscenario({ d, resultados, acciones, fase }: Props) {
  // Holds the presenter's wish, not what is shown; porVotos below combines it with the stage.
  const [ordenada, ordenar] = useState(false)
  const r = resultados?.tipo === 'notas' ? resultados : null
  const notas = r?.notas ?? []
  const pendientes = r?.pendientes?.length ?? 0
  // Without a stage in the results, the phase stands in: closed in the results phase, writing
  // otherwise.
  const etapa = r?.etapa ?? (fase === 'resultados' ? 'cerrada' : 'escribiendo')
  // Ranking makes sense once writing has ended and if the slide grants votes; with 0 votes per
  // person the button never appears.
  const seOrdena = etapa !== 'escribiendo' && d.votosPorPersona > 0
  // Derived on each render, so if the stage returns to writing the board comes back by itself,
  // without resetting the state.
  const porVotos = ordenada && seOrdena
  // In the preview the board gets no actions, even if the caller supplies them.
  const enJuego = fase !== 'previa'
  return (
    <>
      <div className="actividad-datos de-lado-a-lado" data-con-pendientes={pendientes > 0 || undefined}>
        <p aria-live="polite">
          <b>{notas.length}</b> {notas.length === 1 ? 'nota' : 'notas'}
          {pendientes > 0 && (
            <>
              {' '}
              · {pendientes} por aprobar <IconoEnLinea icono={ShieldCheck} />
            </>
          )}
        </p>
        {enJuego && etapa === 'escribiendo' && <Escribir maxNotas={d.maxNotas} />}
        {etapa === 'votando' && <Votar porPersona={d.votosPorPersona} notas={notas} />}
        {seOrdena && notas.length > 0 && (
          <button
            type="button"
            aria-pressed={porVotos}
            className="boton-escenario"
            onClick={() => ordenar(!porVotos)}
          >
            <IconoEnLinea icono={porVotos ? StickyNote : Trophy} />
            {porVotos ? 'Ver la pizarra' : 'Ordenar por votos'}
          </button>
        )}
      </div>
      {porVotos ? (
        <NotasMasVotadas diapositiva={d} notas={notas} tema="noche" />
      ) : (
        <PizarraResultados
          diapositiva={d}
          notas={notas}
          grupos={r?.grupos ?? []}
          etapa={etapa}
          tema="noche"
          acciones={enJuego ? acciones : undefined}
        />
      )}
      {acciones && enJuego && notas.length > 1 && !porVotos && (
        <p className="nota-resultado text-suave">
          Arrastra las notas para moverlas; suelta una sobre otra para agruparlas. Pulsa el nombre de un grupo
          para cambiarlo.
        </p>
      )}
    </>
  )
}

/**
 * The limit of one note gets its own wording, as the general phrase would read "hasta 1 notas".
 */
const Escribir = ({ maxNotas }: { maxNotas: number }) => (
  <p>
    <IconoEnLinea icono={Pencil} />
    {maxNotas === 1 ? 'Escribe tu nota' : `Escribe hasta ${maxNotas} notas`} desde el móvil y colócala donde
    quieras
  </p>
)

/**
 * The total adds up the votes on the notes received: notes with 2, 0 and 3 votes give 5 cast. It
 * counts votes, not people, since each person may have several.
 */
const Votar = ({ porPersona, notas }: { porPersona: number; notas: NotaResultado[] }) => (
  <p>
    <IconoEnLinea icono={Vote} />
    Vota desde el móvil · {contar(porPersona, 'voto')} por persona ·{' '}
    <strong>{suma(notas.map(n => n.votos))}</strong> emitidos
  </p>
)
