import { type CSSProperties, useMemo, useRef } from 'react'
import { seVeElTablero } from '#shared/juego'
import { puestoPorPuntos } from '#shared/puestos'
import type { EntradaMarcador, FilaMarcadorEquipos } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { ambienteDe } from '@/components/comun/ambiente'
import { formatearNumero } from '@/components/resultados/cifras'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { useMedida } from '@/components/ui/useMedida'
import { RanuraModo } from '../../modos/ranuras'
import { Cara } from '../../sala/personas'
import { Lienzo } from '../Lienzo'
import { Clasificacion } from './Clasificacion'
import { ALTO, FILAS } from './carrera'
import { FilasEquipos } from './FilasEquipos'
import { HojaLideres, LideresAlLado } from './HojaLideres'
import './marcador.css'

const FILAS_EN_VILO = 6
/** Cada una con el hueco que la separa de la siguiente, en partes de la clasificación entera. */
const FILA_EN_VILO = 0.122
/** Lo que mide la columna en 16 : 9, en partes de su ancho. */
const COLUMNA = 50.6
const FILAS_AL_LADO = 5

interface Props {
  vista: VistaPresentador
  /** La de la pregunta anterior: las filas van de aquellos puestos a estos. */
  antes?: VistaPresentador | null
}

/** La clasificación entre preguntas. */
export const PantallaMarcador = (props: Props) =>
  seVeElTablero(props.vista.juego) ? <MarcadorDeModo {...props} /> : <MarcadorDePuntos {...props} />

/** Con equipos, las personas van al lado. */
function MarcadorDePuntos({ vista, antes }: Props) {
  const { marcador, marcadorEquipos, equipos } = vista
  const columna = useRef<HTMLDivElement>(null)
  const medida = useMedida(columna, '.escenario-lienzo')
  // En una pantalla más alta, lo que sobra es para las filas.
  const alto = ALTO + Math.max(0, (medida?.alto ?? 0) - COLUMNA)
  // Tras este marcador viene el podio: quién sube a él, si sube alguien, no se dice todavía.
  const enVilo =
    vista.siguiente?.nombre === 'Podio' &&
    ambienteDe(vista.presentacion) === 'fiesta' &&
    marcador.some(f => f.puntos > 0)
  const filas = useMemo(() => {
    if (!enVilo) return { ahora: marcador.slice(0, FILAS), antes: antes?.marcador }
    const ahora = marcador.filter(f => f.posicion > 3).slice(0, FILAS_EN_VILO)
    // Cada una en su puesto: quien subiera de él diría quién está en el podio.
    const tenia = new Map(antes?.marcador.map(f => [f.participanteId, f.puntos]))
    const conLosDeAntes = ahora.map(f => ({ ...f, puntos: tenia.get(f.participanteId) ?? 0 }))
    return { ahora, antes: antes ? conLosDeAntes : undefined }
  }, [marcador, enVilo, antes])
  const lideres = marcador.filter(f => f.posicion === 1 && f.puntos > 0)
  const partido = useMemo(
    () => ({
      ahora: marcadorEquipos.map(comoFila),
      antes: antes?.marcadorEquipos.map(comoFila),
    }),
    [marcadorEquipos, antes],
  )
  return (
    <Lienzo vista={vista} pie largo>
      <div
        ref={columna}
        className="escenario-columna marcador"
        style={{ '--clasificacion': `${alto}cqw` } as CSSProperties}
      >
        <h1 className="titulo-proyectado text-proyector-titulo-m">
          Marcador
          {marcadorEquipos.length > 0 && <small className="marcador-de-que">puntos por persona</small>}
        </h1>
        {marcadorEquipos.length > 0 ? (
          <div className="marcador-partido">
            <Clasificacion filas={partido.ahora} antes={partido.antes} equipos={equipos} alto={alto} />
            <aside>
              {enVilo && <p className="pegatina-foco">¿Quién gana?</p>}
              {lideres.length > FILAS_AL_LADO && !enVilo ? (
                <LideresAlLado lideres={lideres} vista={vista} />
              ) : (
                <Mejores filas={filas.ahora.slice(0, FILAS_AL_LADO)} />
              )}
            </aside>
          </div>
        ) : enVilo ? (
          <>
            <EnVilo
              suben={Math.min(3, marcador.length)}
              alto={alto * (1 - FILA_EN_VILO * filas.ahora.length)}
            />
            {filas.ahora.length > 0 && (
              <Clasificacion
                filas={filas.ahora}
                antes={filas.antes}
                alto={alto * FILA_EN_VILO * filas.ahora.length - 0.6}
              />
            )}
          </>
        ) : lideres.length > FILAS ? (
          <HojaLideres lideres={lideres} />
        ) : (
          <Clasificacion filas={filas.ahora} antes={filas.antes} alto={alto} />
        )}
      </div>
    </Lienzo>
  )
}

/** Un equipo corre como una persona. */
const comoFila = ({ equipo, puntos, posicion }: FilaMarcadorEquipos): EntradaMarcador => ({
  participanteId: equipo.id,
  apodo: equipo.nombre,
  avatar: '',
  puntos,
  posicion,
  cambio: 0,
  equipoId: equipo.id,
})

/** Quien juega a otra cosa ve su tablero; los puntos, quien lo escucha. */
const MarcadorDeModo = ({ vista }: { vista: VistaPresentador }) => (
  <Lienzo vista={vista} pie>
    <RanuraModo vista={vista} nombre="Marcador" />
    <aside className="sr-only">
      <Mejores filas={vista.marcador.slice(0, FILAS)} />
      {vista.marcadorEquipos.length > 0 && <FilasEquipos filas={vista.marcadorEquipos} />}
    </aside>
  </Lienzo>
)

/** Crece con el sitio que dejan los demás. */
const EnVilo = ({ suben, alto }: { suben: number; alto: number }) => (
  <p className="marcador-en-vilo pegatina-foco" style={{ '--alto': `${alto}cqw` } as CSSProperties}>
    ¿Quién gana?
    <span aria-hidden="true">
      {[1, 2, 3].slice(0, suben).map(puesto => (
        <b key={puesto} style={{ '--i': suben - puesto } as CSSProperties}>
          {puesto}
        </b>
      ))}
    </span>
  </p>
)

const Mejores = ({ filas }: { filas: EntradaMarcador[] }) => (
  <ol className="marcador-mejores" aria-label="Personas con más puntos">
    {filas.map(f => (
      <li key={f.participanteId}>
        <span>{puestoPorPuntos(f)}</span>
        <Cara persona={f} />
        <PalabrasEnteras texto={f.apodo} className="flex-1" />
        <b>{formatearNumero(f.puntos)}</b>
      </li>
    ))}
  </ol>
)
