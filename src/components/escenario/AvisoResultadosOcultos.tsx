import { EyeOff } from 'lucide-react'
import { contar } from '@/components/resultados/cifras'
import type { Asistencia } from './Asientos'
import './paneles.css'

/** En lugar de los resultados que quien presenta ha tapado. */
export const AvisoResultadosOcultos = ({ respondidas = 0, participantes = 0 }: Partial<Asistencia>) => (
  <div className="resultados-ocultos">
    <EyeOff className="size-16" strokeWidth={1.75} aria-hidden="true" />
    <p className="text-proyector-titulo-m titulo-proyectado">Resultados ocultos</p>
    <p data-sin-voz="">
      <b className="text-foco">{respondidas}</b> {respondidas === 1 ? 'respuesta' : 'respuestas'}
      {participantes > 0 && ` de ${contar(participantes, 'persona')}`}
    </p>
    <p className="text-suave">Saldrán cuando quien presenta los muestre.</p>
  </div>
)
