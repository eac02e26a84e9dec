/*
 * Draws a tie between teams as columns of equal width, with the teams that didn't tie listed apart
 * through DemasEquipos. Text and group sizes come from the largest case among the tied teams, so
 * that none looks bigger than another: the longest name sets the lettering and the largest
 * membership sets the faces.
 */
import type { CSSProperties } from 'react'
import type { FilaMarcadorEquipos } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { Grupo } from '../../modos/Grupo'
import { ranurasDe } from '../../modos/ranuras'
import { conSuColor, FormaEquipo } from '../../sala/equipos'
import { Lienzo } from '../Lienzo'
import { DemasEquipos } from './PodioEquipo'
import './podio-empate.css'

interface Props {
  vista: VistaPresentador
  empatan: FilaMarcadorEquipos[]
}

/** Un estandarte igual para cada equipo que empata, con su gente debajo: a nadie se le corona. */
export function PodioEmpate({ vista, empatan }: Props) {
  // Compared by reference: `empatan` must hold rows taken from vista.marcadorEquipos itself, or
  // the tied teams would be listed again among the others.
  const demas = vista.marcadorEquipos.filter(f => !empatan.includes(f))
  const como = ranurasDe(vista).desenlace?.(vista.juego, vista) ?? 'Empate entre equipos'
  // Needs at least one team; PantallaPodio only comes here with two or more. Three give 33.3 each,
  // and the group below gets 3 less, 30.3, which leaves air between neighbours.
  const ancho = 100 / empatan.length
  const estilo = {
    '--como': anchoTexto(como),
    '--nombre': Math.max(...empatan.map(f => anchoTexto(f.equipo.nombre))),
    '--ancho': `${ancho}cqw`,
  } as CSSProperties
  return (
    <Lienzo vista={vista}>
      <section className="podio-empate hasta-el-borde con-pegatinas" style={estilo}>
        <h1 className="titulo-proyectado">Podio</h1>
        <p className="como-empatan">{como}</p>
        {demas.length > 0 && <DemasEquipos filas={demas} />}
        <ol className="estandartes" aria-label="Empatan">
          {empatan.map(({ equipo }) => (
            <li key={equipo.id} className="estandarte" style={conSuColor(equipo)}>
              <FormaEquipo equipo={equipo} />
              <p className="estandarte-nombre">
                <FormaEquipo equipo={equipo} />
                {equipo.nombre}
              </p>
              <div className="estandarte-suelo">
                <Grupo
                  gente={vista.participantes.filter(p => p.equipoId === equipo.id)}
                  cuantos={Math.max(...empatan.map(f => f.miembros))}
                  ancho={ancho - 3}
                  alto={12.5}
                  max={9.5}
                />
              </div>
            </li>
          ))}
        </ol>
      </section>
    </Lienzo>
  )
}
