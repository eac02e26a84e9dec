import type { CSSProperties } from 'react'
import type { VistaPresentador } from '#shared/vistas'
import { formatearNumero } from '@/components/resultados/cifras'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { COLORES_FICHA } from '@/components/ui/paleta'
import { FilaInsignias } from '../FilaInsignias'
import { desenlaceModo } from '../modos/frases'
import { ganaUnEquipo } from '../modos/piezas'
import { FilasEquipos } from './equipos'
import { Lienzo } from './Lienzo'
import { equipoGanador, MejorEquipo, PodioEquipo } from './PodioEquipo'
import { Cara, masRara } from './personas'
import './podio.css'

/** La marca puede haber cambiado este tono, y los puestos tienen siempre los suyos. */
const COLOR_TERCERO = { '--color-chicle-claro': COLORES_FICHA.chicle.fondo } as CSSProperties

/** Los tres primeros en su escalón; donde gana un equipo, el equipo entero. */
export function PantallaPodio({ vista }: { vista: VistaPresentador }) {
  const { marcador, marcadorEquipos } = vista
  const equipo = equipoGanador(vista)
  if (equipo) return <PodioEquipo vista={vista} equipo={equipo} />
  return (
    <Lienzo vista={vista}>
      <div className="podio" style={COLOR_TERCERO}>
        <FormaFicha forma="estrella" className="podio-estrella" />
        <header>
          <h1 className="titulo-proyectado text-proyector-titulo-m">Podio</h1>
          <p>{desenlaceModo(vista)}</p>
          {!ganaUnEquipo(vista.juego) && <MejorEquipo filas={marcadorEquipos} />}
        </header>
        {marcadorEquipos.length > 0 && <FilasEquipos filas={marcadorEquipos.slice(0, 3)} />}
        <ol>
          {marcador.slice(0, 3).map(f => (
            <li key={f.participanteId} data-puesto={f.posicion}>
              <div className="podio-cara">
                <Cara persona={f} />
                <MedallaPuesto puesto={f.posicion} className="podio-medalla" />
              </div>
              <p className="podio-apodo">{f.apodo}</p>
              <p className="podio-puntos">
                {formatearNumero(f.puntos)} {f.puntos === 1 ? 'punto' : 'puntos'}
              </p>
              <div className="podio-escalon">
                <b>{f.posicion}</b>
                <FilaInsignias insignias={masRara(vista, f.participanteId)} conNombre />
              </div>
            </li>
          ))}
        </ol>
      </div>
    </Lienzo>
  )
}
