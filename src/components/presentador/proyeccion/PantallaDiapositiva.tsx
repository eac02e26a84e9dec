import { admiteRespuestas } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { Escenario } from '@/components/escenario/Escenario'
import { Lienzo } from './Lienzo'
import { personasDentro } from './personas'
import { Temporizador } from './Temporizador'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
}

/** Una diapositiva en juego: mientras se responde y con sus resultados. */
export function PantallaDiapositiva({ vista, recibidoEn }: Props) {
  const { diapositiva: d, fase, respondidas, terminaEn } = vista
  if (!d) return null
  const dentro = Math.max(respondidas, personasDentro(vista).length)
  const abierta = fase === 'pregunta'
  return (
    <Lienzo vista={vista} pie>
      <Escenario
        diapositiva={d}
        resultados={vista.resultados}
        fase={abierta ? 'pregunta' : 'resultados'}
        preguntas={vista.preguntas}
        comparacion={abierta ? null : vista.comparacion}
        oculto={vista.resultadosOcultos ? { respondidas, participantes: dentro } : undefined}
        unirse={{ url: vista.urlUnirse, pin: vista.pin, participantes: dentro }}
      />
      {abierta && admiteRespuestas(d) && (
        <p className="escenario-recibidas recibidas">
          <b>{respondidas}</b> de {dentro} {respondidas === 1 ? 'ha respondido' : 'han respondido'}
        </p>
      )}
      {abierta && terminaEn !== null && (
        <div className="escenario-reloj">
          <Temporizador
            terminaEn={terminaEn}
            abiertaEn={vista.abiertaEn}
            ahora={vista.ahora}
            recibidoEn={recibidoEn}
          />
        </div>
      )}
    </Lienzo>
  )
}
