import { type CSSProperties, useRef } from 'react'
import { VUELTAS_MS } from '#shared/compas'
import { useMedida } from '@/components/ui/useMedida'
import { SelloConseguido } from '../caza/SelloConseguido'
import { columnasPara } from '../galeria'
import { DORSOS, dorso } from './dorso'
import { Firma } from './Firma'
import './obras.css'
import './espectaculo.css'

/** Algo que alguien de la sala ha dibujado o fotografiado. */
export interface Obra {
  id: string
  numero: number
  imagen: string
  /** Lo que se oye en su lugar. */
  alt: string
  votos: number
  /** De quién es, cuando se dice. */
  autor?: string
  avatar?: string
  conseguida?: boolean
}

interface Props {
  obras: Obra[]
  clase: 'dibujo' | 'foto'
  etiqueta: string
  conVotos?: boolean
}

/** Más allá, en el margen ya no se leería nada. */
const MULTITUD = 30
/** Mientras se votan, su número va encima de cada una hasta que la taparía. */
const CON_NUMERO = 120
/** Con más columnas, del nombre solo cabría el principio. */
const CON_NOMBRE = 6
/** Entre que se vuelve una y la siguiente; en una sala grande, lo que haga falta para acabar a tiempo. */
const PASO_MS = 40
const ULTIMA_MS = VUELTAS_MS - 400
/** Lo que ocupa el margen de abajo del papel, en partes del ancho de la pared. */
const TIRA = 0.026
const SIN_MEDIR = { ancho: 100, alto: 40 }

/** Nunca la misma que al lado ni que encima. */
const fichaEn = (i: number, columnas: number) => (i + Math.floor(i / columnas)) % 6

/** Las obras de la sala en la pantalla grande, todas y tan grandes como quepan. Su número y sus votos van en el margen del papel. */
export function Obras({ obras, clase, etiqueta, conVotos }: Props) {
  // Al contar votos la lista cambia de orden; la pared, no.
  const enSuSitio = obras.toSorted((a, b) => a.numero - b.numero)
  const n = enSuSitio.length
  const multitud = n > MULTITUD
  const caja = useRef<HTMLDivElement>(null)
  // Según su título y su tarea, cada pared tiene su forma.
  const { ancho, alto } = useMedida(caja, '.escenario-lienzo') ?? SIN_MEDIR
  const aire = multitud ? 0.006 : n > 6 ? 0.011 : 0.026
  const columnasCon = (tira: number) =>
    columnasPara(n, clase === 'dibujo' ? 4 / 3 : 1, { alto: alto / ancho, aire, tira })
  const conNombres = !multitud && !conVotos && obras.some(o => o.autor) && columnasCon(TIRA) <= CON_NOMBRE
  // Al número y a los votos les basta con lo que un dibujo deja libre en sus esquinas.
  const conTira = !multitud && (clase === 'foto' || conNombres)
  const columnas = columnasCon(conTira ? TIRA : 0)
  const masVotos = Math.max(1, ...obras.map(o => o.votos))
  const medidas = {
    '--columnas': columnas,
    '--filas': Math.ceil(n / columnas),
    '--paso': `${Math.min(PASO_MS, ULTIMA_MS / n)}ms`,
  }
  return (
    <div
      ref={caja}
      className="obras"
      data-clase={clase}
      data-tira={conTira || undefined}
      data-cuantas={multitud ? 'multitud' : n > 6 ? 'muchas' : 'pocas'}
    >
      <ol
        aria-label={etiqueta}
        data-votando={conVotos || undefined}
        style={{ ...medidas, ...DORSOS } as CSSProperties}
      >
        {enSuSitio.map((obra, i) => (
          <li
            key={obra.id}
            className="obra"
            data-ficha={fichaEn(i, columnas)}
            style={
              {
                ...dorso(fichaEn(i, columnas)),
                '--i': i,
                '--votos': conVotos ? obra.votos / masVotos : 0,
              } as CSSProperties
            }
          >
            <img src={obra.imagen} alt={obra.alt} />
            {obra.conseguida && <SelloConseguido />}
            {multitud && conVotos && n <= CON_NUMERO && (
              <span className="obra-numero" aria-hidden="true">
                {obra.numero}
              </span>
            )}
            {!multitud && (
              <p aria-hidden="true">
                <span>{obra.numero}</span>
                {obra.autor && conNombres && (
                  <b>
                    <Firma autor={obra.autor} avatar={obra.avatar} />
                  </b>
                )}
                {conVotos && obra.votos > 0 && <span>♥ {obra.votos}</span>}
              </p>
            )}
          </li>
        ))}
      </ol>
    </div>
  )
}
