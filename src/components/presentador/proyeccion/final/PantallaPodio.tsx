/*
 * Chooses the ending of the game and draws the podium of people. The checks go in order: a winning
 * team, several teams tied, nobody on the first step, and only then the steps or, with GRADA or
 * more winners, the stand. The first three hand the vista over to another screen and return. For
 * the steps, sitios computes where each one goes, and the lights and EscalonesPodio share that
 * result so that they line up.
 */
import type { CSSProperties } from 'react'
import { ganaUnEquipo } from '#shared/juego'
import { escalonesDe, GRADA } from '#shared/podio'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { COLOR_TERCERO, equipoGanador, equiposQueEmpatan } from '../../modos/piezas'
import { ranurasDe } from '../../modos/ranuras'
import { Lienzo } from '../Lienzo'
import { FilasEquipos } from '../marcador/FilasEquipos'
import { EscalonesPodio } from './EscalonesPodio'
import { GradaPodio } from './GradaPodio'
import { PodioEmpate } from './PodioEmpate'
import { MejorEquipo, PodioEquipo } from './PodioEquipo'
import { PodioLibre } from './PodioLibre'
import { type Sitio, sitios } from './reparto-podio'
import './podio.css'
import './podio-momento.css'

/** Cada puesto en su escalón; donde gana un equipo, el equipo entero; donde no gana nadie, las gracias. */
export function PantallaPodio({ vista }: { vista: VistaPresentador }) {
  // It has to stay above the early returns: React needs the same hooks to run in the same order on
  // each render.
  const { ambiente } = useAmbiente()
  const equipo = equipoGanador(vista)
  const suben = escalonesDe(vista.juego, vista.marcador)
  const ganan = suben[0]?.quienes.length ?? 0
  if (equipo) return <PodioEquipo vista={vista} equipo={equipo} />
  const empatan = equiposQueEmpatan(vista)
  if (empatan.length > 1) return <PodioEmpate vista={vista} empatan={empatan} />
  if (!ganan) return <PodioLibre vista={vista} />
  const enGrada = ganan >= GRADA
  // With a stand there are no steps to place, so the list is empty, enMedio is false and the
  // lights fall back to the centre, x = 0.
  const puestos = sitios(enGrada ? [] : suben)
  // When the game is won by a team, team results are left out here, so neither MejorEquipo nor
  // FilasEquipos shows anything.
  const equipos = ganaUnEquipo(vista.juego) ? [] : vista.marcadorEquipos
  const desenlace = ranurasDe(vista).desenlace?.(vista.juego, vista)
  // The winner is off-centre when the steps beside it are uneven. One person on each of three
  // steps gives x = 0; two winners and one third give about 15.9, and the team rows are then not
  // drawn.
  const enMedio = puestos.some(s => s.puesto === 1 && Math.abs(s.x) < 1)
  return (
    <Lienzo vista={vista}>
      <div
        className="podio hasta-el-borde con-pegatinas"
        data-gana={enGrada ? 'grada' : enMedio ? undefined : 'al-lado'}
        style={COLOR_TERCERO}
      >
        {ambiente === 'fiesta' && <Luces puestos={puestos} />}
        <header>
          <h1 className="titulo-proyectado">Podio</h1>
          <div>
            <p>{desenlace}</p>
            {!(enGrada && desenlace) && <MejorEquipo filas={equipos} />}
          </div>
        </header>
        {equipos.length > 0 && enMedio && <FilasEquipos filas={equipos} />}
        {enGrada ? (
          <GradaPodio quienes={suben[0]?.quienes ?? []} />
        ) : (
          <EscalonesPodio vista={vista} puestos={puestos} />
        )}
      </div>
    </Lienzo>
  )
}

/**
 * The cast is needed because CSSProperties doesn't know custom properties. The value is an offset
 * from the centre of the wall, negative to the left.
 */
const en = (x: number) => ({ '--x': `${x}cqw` }) as CSSProperties

/** Lo que enciende la pared con cada escalón, y la pregunta que la apaga. */
const Luces = ({ puestos }: { puestos: Sitio[] }) => (
  <div aria-hidden="true" className="podio-luces" style={en(puestos.find(s => s.puesto === 1)?.x ?? 0)}>
    <FormaFicha forma="estrella" className="podio-estrella" />
    {puestos
      .filter(s => s.puesto > 1 && s.quienes.length)
      .map(({ puesto, x }) => (
        <i key={puesto} data-puesto={puesto} style={en(x)} />
      ))}
    <i data-puesto="1" />
    <FormaFicha forma="estrella" className="podio-estrella podio-oro" />
    <p className="podio-duda titulo-proyectado">¿Quién gana?</p>
    <p className="podio-aliento">¿Quién gana?</p>
  </div>
)
