/*
 * Holds the three ways of showing team results on the podium. MejorEquipo is a single line for
 * games where people win, DemasEquipos lists the teams that didn't win and also serves the tie
 * screen, and PodioEquipo fills the wall with the winning team. They all rely on the order in
 * which the rows arrive, since nothing is sorted here.
 */
import type { Equipo, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { contar } from '@/components/resultados/cifras'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { FilaInsignias } from '../../FilaInsignias'
import { Grupo } from '../../modos/Grupo'
import { personasDe } from '../../modos/piezas'
import { conSuColor, FormaEquipo } from '../../sala/equipos'
import { Cara, masRara } from '../../sala/personas'
import { Lienzo } from '../Lienzo'
import { Apodo } from './Apodo'
import './podio-equipo.css'

/**
 * The same number cuts the list twice: the first three go on the platform and the group takes from
 * the fourth on. Sharing it keeps anyone from being repeated or lost between the two.
 */
const MEJORES = 3

/** En las salas con equipos donde ganan las personas, el que va delante de los demás. */
export function MejorEquipo({ filas: [primero, segundo] }: { filas: FilaMarcadorEquipos[] }) {
  // An empty list draws nothing, which is how PantallaPodio turns this line off.
  if (!primero) return null
  // Looking at the second row is enough only because rows come ordered by posicion: if it also has
  // a 1, at least two teams share the lead and no name is given.
  if (segundo?.posicion === 1) return <p>Empate entre equipos</p>
  const { equipo } = primero
  return (
    <p className="mejor-equipo" style={conSuColor(equipo)}>
      Gana el equipo
      <b>
        <FormaEquipo equipo={equipo} />
        <EnUnaLinea texto={equipo.nombre} className="flex-1" />
      </b>
    </p>
  )
}

/** Los que no ganan, todos: quienes empatan comparten el número y se tocan. */
export function DemasEquipos({ filas }: { filas: FilaMarcadorEquipos[] }) {
  // A Set keeps the order of first appearance, so the numbers follow the rows. Positions 2, 2, 4
  // become two items: the 2 with both teams, and the 4.
  const puestos = [...new Set(filas.map(f => f.posicion))]
  return (
    <ol className="otros-equipos" aria-label="Los demás equipos">
      {puestos.map(puesto => (
        <li key={puesto}>
          <b>{puesto}</b>
          <ul>
            {filas
              .filter(f => f.posicion === puesto)
              .map(({ equipo }) => (
                <li key={equipo.id} className="otro-equipo" style={conSuColor(equipo)}>
                  <FormaEquipo equipo={equipo} /> {equipo.nombre}
                </li>
              ))}
          </ul>
        </li>
      ))}
    </ol>
  )
}

/** La pared entera toma el color de quien gana, y sale el equipo entero: los tres mejores delante. */
export function PodioEquipo({ vista, equipo }: { vista: VistaPresentador; equipo: Equipo }) {
  // Here it only decides on medals, which also require points: someone in the top three with 0
  // gets neither medal nor score.
  const { ambiente } = useAmbiente()
  // Filtering keeps the order of the marcador, so the first three are the team's best as long as
  // it comes from best to worst. Each row also keeps its posicion among everybody: if the team's
  // best person came fourth overall, the medal gets a 4.
  const suyos = vista.marcador.filter(f => f.equipoId === equipo.id)
  return (
    <Lienzo vista={vista}>
      <section className="podio-equipo hasta-el-borde con-pegatinas" style={conSuColor(equipo)}>
        <div className="pared" aria-hidden="true">
          <FormaEquipo equipo={equipo} />
          <span />
          <FormaEquipo equipo={equipo} />
        </div>
        <h1 className="titulo-proyectado">Podio</h1>
        <p className="gana-equipo">
          <small>Gana el equipo</small>
          <span>
            <FormaEquipo equipo={equipo} />
            {equipo.nombre}
          </span>
        </p>
        <DemasEquipos filas={vista.marcadorEquipos.filter(f => f.equipo.id !== equipo.id)} />
        <div className="resto-del-equipo">
          <Grupo gente={personasDe(vista, suyos.slice(MEJORES))} ancho={22.5} alto={21} max={7.6} />
        </div>
        <span className="tarima" />
        <ol className="mejores" aria-label={`Los mejores de ${equipo.nombre}`}>
          {suyos.slice(0, MEJORES).map(f => (
            <li key={f.participanteId}>
              <div>
                <Cara persona={f} />
                {ambiente === 'fiesta' && f.puntos > 0 && (
                  <MedallaPuesto puesto={f.posicion} className="podio-medalla" />
                )}
              </div>
              <Apodo texto={f.apodo} ancho={16} />
              <p>
                {f.puntos > 0 && contar(f.puntos, 'punto')}
                <FilaInsignias insignias={masRara(vista, f.participanteId)} />
              </p>
            </li>
          ))}
        </ol>
      </section>
    </Lienzo>
  )
}
