import { admiteRespuestas } from '#shared/diapositivas'
import type { Fase } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { contar, formatoMinutos } from '@/components/resultados/cifras'
import { personasDentro } from '../proyeccion/personas'
import './mando.css'

const FASES: Record<Fase, string> = {
  sala: 'La sala se llena',
  preparacion: 'Preparados',
  pregunta: 'Respondiendo',
  resultados: 'Resultados',
  marcador: 'Marcador',
  podio: 'Podio',
  cerrada: 'Sesión terminada',
}

interface Props {
  vista: VistaPresentador
  recibidoEn: number
}

/** Por dónde va la sala. Aparte, para que el reloj no repinte todo el mando. */
export function CabeceraMando({ vista, recibidoEn }: Props) {
  useAhora()
  const { fase, indice, presentacion, diapositiva: d, respondidas, terminaEn, ahora } = vista
  const dentro = personasDentro(vista).length
  const quedan = fase === 'pregunta' ? segundosRestantes(terminaEn, ahora, recibidoEn) : null
  return (
    <header>
      <p>
        {d ? `${indice + 1} de ${presentacion.diapositivas.length} · ` : ''}
        {FASES[fase]}
      </p>
      <p role="status">
        {d && admiteRespuestas(d) && fase === 'pregunta'
          ? `${respondidas} de ${Math.max(dentro, respondidas)}`
          : contar(dentro, 'persona')}
        {quedan !== null && (
          <b className="mando-reloj"> · {quedan > 99 ? formatoMinutos(quedan) : `${quedan} s`}</b>
        )}
      </p>
    </header>
  )
}
