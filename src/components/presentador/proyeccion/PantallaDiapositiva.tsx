/*
 * Draws one slide in play, both while answers come in and once they are closed. It derives the
 * deadline, the expected number of answers and whether a single person answers from the view, then
 * passes them to the stage. Closed drawing slides go to the mode's own slot instead, when the mode
 * offers one. The mode's extras, the answer count and the countdown sit beside the stage in the
 * same canvas.
 */
import { admiteRespuestas, type Diapositiva, esActividad, tienePuntos } from '#shared/diapositivas'
import { respondeUna } from '#shared/juego'
import type { VistaPresentador } from '#shared/vistas'
import { Cabe } from '@/components/escenario/Cabe'
import { ColumnaEscenario } from '@/components/escenario/ColumnaEscenario'
import { Escenario } from '@/components/escenario/Escenario'
import { RanuraModo, ranurasDe } from '../modos/ranuras'
import type { Enviar } from '../sala/EnlaceSala'
import { cuantasResponden, personasDentro } from '../sala/personas'
import { accionesPizarra } from '../sala/pizarra'
import { useDecision } from '../sala/useDecision'
import { Lienzo } from './Lienzo'
import { Temporizador } from './Temporizador'
import { usePlegado } from './usePlegado'
import './pregunta.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
  enviar: Enviar
  /** Las teclas que validan fotos; callan mientras hay un panel abierto. */
  atajos: boolean
}

/** Una diapositiva en juego: mientras se responde y con sus resultados. */
export function PantallaDiapositiva({ vista, recibidoEn, enviar, atajos }: Props) {
  const { diapositiva: d, fase, respondidas, juego } = vista
  const { validarFoto } = useDecision(vista, enviar)
  // This hook has to run before the early return below, so the null slide is handled inside its
  // condition.
  usePlegado(fase === 'pregunta' && d !== null && tienePuntos(d))
  if (!d) return null
  const { finTurno, Dibujos } = ranurasDe(vista)
  const turnoHasta = finTurno?.(juego) ?? null
  // A mode's turn deadline takes precedence over the question's own. The value is also the
  // countdown's key, so a new turn or deadline mounts a fresh timer instead of continuing the old
  // one.
  const terminaEn = turnoHasta ?? vista.terminaEn
  const esperadas = cuantasResponden(vista)
  // Once this is false the stage is drawn as results; until then the comparison is withheld as
  // null.
  const abierta = fase === 'pregunta'
  // With a single person answering, a slide that has a chart is drawn as bars, through a copy that
  // leaves the view untouched, and the "x de y" line is dropped.
  const deUna = respondeUna(juego, d)
  return (
    <Lienzo vista={vista} pie largo>
      {!abierta && Dibujos && d.tipo === 'dibujo' ? (
        <DibujosVotados d={d} vista={vista} />
      ) : (
        <Escenario
          diapositiva={deUna && 'grafico' in d ? { ...d, grafico: 'barras' } : d}
          resultados={vista.resultados}
          fase={abierta ? 'pregunta' : 'resultados'}
          preguntas={vista.preguntas}
          comparacion={abierta ? null : vista.comparacion}
          asistencia={{ respondidas, participantes: esperadas }}
          oculto={vista.resultadosOcultos}
          accionesPizarra={accionesPizarra(vista, enviar)}
          accionesFoto={{
            validar: validarFoto,
            atajos,
            modoSeguro: vista.presentacion.ajustes.modoSeguro,
          }}
          reloj={{ terminaEn, ahora: vista.ahora, recibidoEn }}
          unirse={{ url: vista.urlUnirse, pin: vista.pin, participantes: personasDentro(vista).length }}
        />
      )}
      {tienePuntos(d) && <RanuraModo vista={vista} nombre="Pregunta" />}
      {abierta && admiteRespuestas(d) && !esActividad(d) && !deUna && (
        <p className="escenario-recibidas recibidas" data-sin-voz="">
          <b>{respondidas}</b> de {esperadas} {respondidas === 1 ? 'ha respondido' : 'han respondido'}
        </p>
      )}
      {abierta && d.tipo !== 'busqueda' && terminaEn !== null && (
        <div className="escenario-reloj">
          <Temporizador
            key={terminaEn}
            terminaEn={terminaEn}
            cierraEn={turnoHasta ? undefined : vista.cierraEn}
            abiertaEn={turnoHasta ? null : vista.abiertaEn}
            ahora={vista.ahora}
            recibidoEn={recibidoEn}
          />
        </div>
      )}
    </Lienzo>
  )
}

/** En «Dibuja y vota» los resultados de un dibujo son la votación. */
const DibujosVotados = ({ d, vista }: { d: Diapositiva; vista: VistaPresentador }) => (
  <ColumnaEscenario d={d} fase="resultados">
    <Cabe className="escenario-area">
      <RanuraModo vista={vista} nombre="Dibujos" />
    </Cabe>
  </ColumnaEscenario>
)
