import type { CSSProperties } from 'react'
import { ganaUnEquipo } from '#shared/juego'
import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { contar } from '@/components/resultados/cifras'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { COLORES_FICHA, FICHAS } from '@/components/ui/paleta'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { FilaInsignias } from '../FilaInsignias'
import { COLOR_TERCERO, equipoGanador } from '../modos/piezas'
import { ranurasDe } from '../modos/ranuras'
import { Cara, masRara } from '../sala/personas'
import { FilasEquipos } from './FilasEquipos'
import { Lienzo } from './Lienzo'
import { MejorEquipo, PodioEquipo } from './PodioEquipo'
import './podio.css'
import './podio-momento.css'

/** Lo que hay para cada nombre, en partes del ancho del lienzo: quien gana tiene el escalón más ancho. */
const ANCHOS = [32, 27.5, 27.5]
const LETRA_MINIMA = 2.1

/** Los tres primeros en su escalón; donde gana un equipo, el equipo entero. */
export function PantallaPodio({ vista }: { vista: VistaPresentador }) {
  const { marcador, marcadorEquipos } = vista
  const { ambiente, confeti, celebracion } = useAmbiente()
  const equipo = equipoGanador(vista)
  const medirTexto = useMedirTexto(600)
  if (equipo) return <PodioEquipo vista={vista} equipo={equipo} />
  const mejores = marcador.slice(0, 3)
  /** Una palabra se escribe más pequeña antes que partirse; si no hay otra, por la mitad. */
  const cabe = ({ apodo }: EntradaMarcador, orden: number) => {
    const larga = medirTexto && Math.max(...apodo.split(/\s+/).map(medirTexto))
    if (!larga) return
    const letra = (ANCHOS[orden] ?? 0) / larga
    const mitad = letra < LETRA_MINIMA ? `${LETRA_MINIMA * (larga / 2 + 1)}cqw` : undefined
    return { '--cabe': `${letra}cqw`, maxWidth: mitad } as CSSProperties
  }
  return (
    <Lienzo vista={vista}>
      <div className="podio hasta-el-borde" style={COLOR_TERCERO}>
        {ambiente === 'fiesta' && <Luces mejores={mejores} />}
        <header>
          <h1 className="titulo-proyectado">Podio</h1>
          <p>{ranurasDe(vista).desenlace?.(vista.juego, vista)}</p>
          {!ganaUnEquipo(vista.juego) && <MejorEquipo filas={marcadorEquipos} />}
        </header>
        {marcadorEquipos.length > 0 && <FilasEquipos filas={marcadorEquipos.slice(0, 3)} />}
        <ol className="podio-escalones">
          {mejores.map((f, i) => (
            <li key={f.participanteId} data-puesto={f.posicion} data-orden={i + 1}>
              <div className="podio-quien">
                <div className="podio-cara">
                  <Cara persona={f} />
                  <MedallaPuesto puesto={f.posicion} className="podio-medalla" />
                </div>
                <p className="podio-apodo" style={cabe(f, i)}>
                  {f.apodo}
                </p>
                <p className="podio-puntos">{contar(f.puntos, 'punto')}</p>
              </div>
              <div className="podio-escalon">
                <b>{f.posicion}</b>
                <FilaInsignias insignias={masRara(vista, f.participanteId)} conNombre />
                {confeti && celebracion !== 'ninguna' && <Restos orden={i} />}
              </div>
            </li>
          ))}
        </ol>
      </div>
    </Lienzo>
  )
}

/** Lo que enciende la pared con cada escalón, y la pregunta que la apaga. */
const Luces = ({ mejores }: { mejores: EntradaMarcador[] }) => (
  <div aria-hidden="true" className="podio-luces">
    <FormaFicha forma="estrella" className="podio-estrella" />
    {mejores.map((f, i) => (
      <i key={f.participanteId} data-puesto={f.posicion} data-orden={i + 1} />
    ))}
    <FormaFicha forma="estrella" className="podio-estrella podio-oro" />
    <p className="podio-duda titulo-proyectado">¿Quién gana?</p>
    <p className="podio-aliento">¿Quién gana?</p>
  </div>
)

/** De quien gana al centro de cada escalón, de quien gana al tercero. */
const HASTA_EL_CENTRO = [0, 32, -32]
/** Las esquinas de un escalón, donde no hay nombres. */
const ESQUINAS = [-12.8, -9.2, 9.2, 12.8]

/** Las piezas que la celebración deja caídas en los escalones. */
const Restos = ({ orden }: { orden: number }) => (
  <span aria-hidden="true" className="podio-restos">
    {ESQUINAS.map((x, i) => {
      const cual = (orden * ESQUINAS.length + i * 5) % FICHAS.length
      const ficha = FICHAS[cual]
      const estilo = {
        '--x': x,
        '--vuela': (HASTA_EL_CENTRO[orden] ?? 0) - x,
        '--giro': `${(((orden * 4 + i) * 47) % 90) - 45}deg`,
        '--tarda': `${1 + ((orden + i * 3) % 4) / 10}s`,
        color: ficha && COLORES_FICHA[ficha.color].fondo,
      }
      return (
        <i key={x} className="podio-resto" style={estilo as CSSProperties}>
          {ficha && <FormaFicha forma={ficha.forma} />}
        </i>
      )
    })}
  </span>
)
