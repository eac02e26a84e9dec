import type { VistaPresentador } from '#shared/vistas'
import { segundosRestantes, useAhora } from '@/components/comun/reloj'
import { claseTitulo, TituloEscenario } from '@/components/escenario/TituloEscenario'
import { Lienzo } from './Lienzo'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
}

/** La pregunta, ya en su sitio, y los segundos que faltan para las respuestas. */
export function PantallaPreparacion({ vista, recibidoEn }: Props) {
  useAhora()
  const { diapositiva: d, terminaEn, ahora } = vista
  const quedan = segundosRestantes(terminaEn, ahora, recibidoEn)
  if (!d) return null
  return (
    <Lienzo vista={vista} pie>
      <div className="escenario-columna" data-fase="preparacion">
        <header className="escenario-cabecera">
          <TituloEscenario d={d} clase={claseTitulo(d.titulo)} />
        </header>
        <div className="preparacion">
          <p key={quedan} className="contador-tic" role="timer">
            {quedan || '¡Ya!'}
          </p>
        </div>
      </div>
    </Lienzo>
  )
}
