/*
 * Shows the coming slide with a countdown to its answers, plus the mode's phrase if it has one.
 */
import type { VistaPresentador } from '#shared/vistas'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { ColumnaEscenario } from '@/components/escenario/ColumnaEscenario'
import { ranurasDe } from '../modos/ranuras'
import { Lienzo } from './Lienzo'
import './pregunta.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
}

/** La pregunta, ya en su sitio, y los segundos que faltan para las respuestas. */
export function PantallaPreparacion({ vista, recibidoEn }: Props) {
  // Called for the repaints it brings as time passes, and before the null return because it is a
  // hook.
  useAhora()
  const { diapositiva: d, terminaEn, ahora } = vista
  // Each new value is also the paragraph's key, which restarts its animation; 0 or null reads
  // "¡Ya!".
  const quedan = segundosRestantes(terminaEn, ahora, recibidoEn)
  const frase = ranurasDe(vista).frase?.(vista.juego)
  if (!d) return null
  return (
    <Lienzo vista={vista} pie>
      <ColumnaEscenario d={d} fase="preparacion">
        <div className="preparacion">
          <p key={quedan} className="contador-tic pegatina-foco" role="timer">
            {quedan || '¡Ya!'}
          </p>
          {frase && <p>{frase}</p>}
        </div>
      </ColumnaEscenario>
    </Lienzo>
  )
}
