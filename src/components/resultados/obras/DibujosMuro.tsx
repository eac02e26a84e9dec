import { Vote } from 'lucide-react'
import type { Diapositiva } from '#shared/diapositivas'
import type { DibujoResultado } from '#shared/resultados'
import { numeradas } from '@/components/comun/numeradas'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { AvisoVacio } from '../AvisoVacio'
import { contar, suma } from '../cifras'
import { type Obra, Obras } from './Obras'
import { PodioObras } from './PodioObras'

interface Props {
  diapositiva: Diapositiva
  dibujos: (DibujoResultado & { numero?: number; avatar?: string })[]
  /** Solo donde se votan. */
  etapa?: 'votando' | 'podio'
}

/** Los dibujos de la sala en la pantalla grande, bajo la tarea que los pidió. */
export function DibujosMuro({ diapositiva: d, dibujos, etapa }: Props) {
  if (!dibujos.length) return <AvisoVacio tema="noche" texto="Nadie ha enviado un dibujo esta vez." />
  const votos = suma(dibujos.map(x => x.votos))
  const obras = numeradas(dibujos).map(
    ({ apodo, ...x }): Obra => ({
      ...x,
      autor: apodo,
      alt: `Dibujo n.º ${x.numero}, ${contar(x.votos, 'voto')}${apodo ? `, de ${apodo}` : ''}`,
    }),
  )
  return (
    <>
      <div className="actividad-tarea empty:hidden">
        {d.tipo === 'dibujo' && d.consigna && (
          <p className="consigna" data-callada>
            {d.consigna}
          </p>
        )}
        {etapa === 'votando' && (
          <p className="actividad-datos" aria-live="polite">
            <span>
              <IconoEnLinea icono={Vote} />
              Vota tu dibujo favorito desde el móvil · {contar(votos, 'voto')}
            </span>
          </p>
        )}
      </div>
      {etapa === 'podio' && votos > 0 ? (
        <PodioObras obras={obras} clase="dibujo" etiqueta="Los dibujos más votados" />
      ) : (
        <Obras
          obras={obras}
          clase="dibujo"
          etiqueta={`${contar(dibujos.length, 'dibujo')}, ${contar(votos, 'voto')}`}
          conVotos={etapa === 'votando'}
        />
      )}
    </>
  )
}
