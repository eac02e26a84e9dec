import { admiteRespuestas, tienePuntos } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { Cabe } from '@/components/escenario/Cabe'
import { Escenario } from '@/components/escenario/Escenario'
import { claseTitulo, TituloEscenario } from '@/components/escenario/TituloEscenario'
import { VistaModoEscenario } from '../modos/VistaModoEscenario'
import { Lienzo } from './Lienzo'
import { personasDentro } from './personas'
import { Temporizador } from './Temporizador'
import './pregunta.css'

interface Props {
  vista: VistaPresentador
  recibidoEn: number
}

/** Una diapositiva en juego: mientras se responde y con sus resultados. */
export function PantallaDiapositiva({ vista, recibidoEn }: Props) {
  const { diapositiva: d, fase, respondidas, juego } = vista
  if (!d) return null
  // Mientras alguien tiene el turno, el reloj que cuenta es el suyo.
  const turnoHasta = juego.modo === 'pulsador' ? juego.turnoTerminaEn : null
  const terminaEn = turnoHasta ?? vista.terminaEn
  const dentro = Math.max(respondidas, personasDentro(vista).length)
  const abierta = fase === 'pregunta'
  return (
    <Lienzo vista={vista} pie>
      {!abierta && juego.modo === 'dibuja_vota' && d.tipo === 'dibujo' ? (
        <div className="escenario-columna" data-fase="resultados">
          <header className="escenario-cabecera">
            <TituloEscenario d={d} clase={claseTitulo(d.titulo, 'resultados')} />
          </header>
          <Cabe className="escenario-area">
            <VistaModoEscenario juego={juego} vista={vista} />
          </Cabe>
        </div>
      ) : (
        <Escenario
          diapositiva={d}
          resultados={vista.resultados}
          fase={abierta ? 'pregunta' : 'resultados'}
          preguntas={vista.preguntas}
          comparacion={abierta ? null : vista.comparacion}
          oculto={vista.resultadosOcultos ? { respondidas, participantes: dentro } : undefined}
          unirse={{ url: vista.urlUnirse, pin: vista.pin, participantes: dentro }}
        />
      )}
      {juego.modo === 'pulsador' && tienePuntos(d) && <VistaModoEscenario juego={juego} vista={vista} />}
      {abierta && admiteRespuestas(d) && (
        <p className="escenario-recibidas recibidas">
          <b>{respondidas}</b> de {dentro} {respondidas === 1 ? 'ha respondido' : 'han respondido'}
        </p>
      )}
      {abierta && terminaEn !== null && (
        <div className="escenario-reloj">
          <Temporizador
            key={terminaEn}
            terminaEn={terminaEn}
            abiertaEn={turnoHasta ? null : vista.abiertaEn}
            ahora={vista.ahora}
            recibidoEn={recibidoEn}
          />
        </div>
      )}
    </Lienzo>
  )
}
