import { Pencil, ShieldCheck, StickyNote, Trophy, Vote } from 'lucide-react'
import { useState } from 'react'
import type { DiapositivaPizarra } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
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
  const [ordenada, ordenar] = useState(false)
  const r = resultados?.tipo === 'notas' ? resultados : null
  const notas = r?.notas ?? []
  const etapa = r?.etapa ?? (fase === 'resultados' ? 'cerrada' : 'escribiendo')
  const seOrdena = etapa !== 'escribiendo' && d.votosPorPersona > 0
  const porVotos = ordenada && seOrdena
  const enJuego = fase !== 'previa'
  const { maxNotas, votosPorPersona } = d
  return (
    <>
      <div className="actividad-datos">
        <p aria-live="polite">
          <b>{notas.length}</b> {notas.length === 1 ? 'nota' : 'notas'}
          {r?.pendientes?.length ? (
            <>
              {' '}
              · {r.pendientes.length} por aprobar <IconoEnLinea icono={ShieldCheck} />
            </>
          ) : null}
        </p>
        {enJuego && etapa === 'escribiendo' && (
          <p>
            <IconoEnLinea icono={Pencil} />
            {maxNotas === 1 ? 'Escribe tu nota' : `Escribe hasta ${maxNotas} notas`} desde el móvil y colócala
            donde quieras
          </p>
        )}
        {etapa === 'votando' && (
          <p>
            <IconoEnLinea icono={Vote} />
            Vota desde el móvil · {contar(votosPorPersona, 'voto')} por persona ·{' '}
            <strong>{suma(notas.map(n => n.votos))}</strong> emitidos
          </p>
        )}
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
          maxAlto={enJuego ? '52cqh' : '44cqh'}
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
