/*
 * Draws the final podium from places already laid out: a `Sitio` brings its column, width and x,
 * and the code here decides what stands on it. A step holds nobody, up to three people by name, or
 * a group with a count, followed by the points they share. Widths reach the list as a CSS variable
 * in the order of `puestos`, while the steps are written by place, so `columna` ties the two
 * together. When a single step has people, the rest of the room goes to the audience.
 */
import type { CSSProperties } from 'react'
import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { useAmbiente } from '@/components/comun/ambiente'
import { contar } from '@/components/resultados/cifras'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { COLORES_FICHA, FICHAS } from '@/components/ui/paleta'
import { FilaInsignias } from '../../FilaInsignias'
import { Grupo } from '../../modos/Grupo'
import { personasDe } from '../../modos/piezas'
import { Cara, masRara } from '../../sala/personas'
import { Apodo } from './Apodo'
import { Publico } from './Publico'
import type { Sitio } from './reparto-podio'

/** Más de estos en un escalón son gente: sus caras, y cuántos son. */
const CON_NOMBRE = 3

/** Un escalón por puesto, con todos los que lo comparten; quien no ha sumado aplaude abajo. */
export function EscalonesPodio({ vista, puestos }: { vista: VistaPresentador; puestos: Sitio[] }) {
  const { ambiente, confeti, celebracion } = useAmbiente()
  const ganador = puestos.find(s => s.puesto === 1)
  // Counts steps with people, not people: a first place shared by four is still one step. With two
  // steps filled, `abajo` stays empty and no audience is drawn.
  const solo = puestos.filter(s => s.quienes.length).length === 1
  const ganan = new Set(ganador?.quienes.map(f => f.participanteId))
  const abajo = solo ? vista.participantes.filter(p => !ganan.has(p.id)) : []
  // Keeps the order in which `puestos` arrives, left to right; toSorted below works on a copy and
  // leaves it alone. Widths 28, 32 and 25 give `28cqw 32cqw 25cqw`.
  const anchos = puestos.map(s => `${s.ancho}cqw`).join(' ')
  return (
    <>
      {ganador && abajo.length > 0 && <Publico gente={abajo} enMedio={ganador.ancho} />}
      <ol
        className="podio-escalones"
        data-de-dos={puestos.at(-1)?.ancho === 0 || undefined}
        style={{ '--anchos': anchos } as CSSProperties}
      >
        {puestos
          .toSorted((a, b) => a.puesto - b.puesto)
          .map(sitio => {
            const { puesto, quienes, columna, ancho, x } = sitio
            const [alguien] = quienes
            // The list runs 1, 2, 3 for whoever reads it in order; without this column the steps
            // would also be seen in that order.
            const estilo = { gridColumn: columna }
            if (!alguien) return <EscalonLibre key={puesto} puesto={puesto} estilo={estilo} />
            return (
              <li key={puesto} data-puesto={puesto} style={estilo}>
                <div className="podio-quien">
                  {quienes.length > CON_NOMBRE ? (
                    <>
                      <Grupo gente={personasDe(vista, quienes)} ancho={ancho - 1} alto={17} max={7} />
                      <p className="podio-apodo">{contar(quienes.length, 'persona')}</p>
                    </>
                  ) : (
                    <Quienes sitio={sitio} />
                  )}
                  <Puntos quienes={quienes} />
                </div>
                <div className="podio-escalon">
                  <b>{puesto}</b>
                  {quienes.length === 1 && (
                    <FilaInsignias insignias={masRara(vista, alguien.participanteId)} conNombre />
                  )}
                  {ambiente === 'fiesta' && confeti && celebracion !== 'ninguna' && (
                    <Restos puesto={puesto} ancho={ancho} hastaQuienGana={(ganador?.x ?? 0) - x} />
                  )}
                </div>
              </li>
            )
          })}
      </ol>
    </>
  )
}

/**
 * The width of the step is split equally, less 0.6 per name: a step of 30 leaves 29.4 for one
 * person and 9.4 for each of three.
 */
const Quienes = ({ sitio: { puesto, quienes, ancho } }: { sitio: Sitio }) => {
  const { ambiente } = useAmbiente()
  return (
    <ul className="podio-quienes">
      {quienes.map(f => (
        <li key={f.participanteId}>
          <div className="podio-cara">
            <Cara persona={f} />
            {ambiente === 'fiesta' && <MedallaPuesto puesto={puesto} className="podio-medalla" />}
          </div>
          <Apodo texto={f.apodo} ancho={ancho / quienes.length - 0.6} />
        </li>
      ))}
    </ul>
  )
}

/** Una vez para todos. Donde decide el juego, quienes comparten un puesto pueden no tener los mismos. */
export function Puntos({ quienes }: { quienes: EntradaMarcador[] }) {
  const puntos = quienes[0]?.puntos ?? 0
  // Zero, an empty list or unequal scores leave the paragraph in place but blank: 900 and 900 are
  // printed once, 900 and 700 are not.
  const dicen = puntos > 0 && quienes.every(f => f.puntos === puntos)
  return <p className="podio-puntos">{dicen && contar(puntos, 'punto')}</p>
}

/** Solo se ve mientras no se sabe que ese puesto no es de nadie. */
export const EscalonLibre = ({ puesto, estilo }: { puesto: number; estilo?: CSSProperties }) => (
  <li data-puesto={puesto} className="podio-libre" aria-hidden="true" style={estilo}>
    <div className="podio-escalon">
      <b>{puesto}</b>
    </div>
  </li>
)

/** Del borde de un escalón a sus restos: en las esquinas, donde no hay nombres. */
const ESQUINA = [1.7, 5.3]

/** Las piezas que la celebración deja caídas en los escalones: todas salen de quien gana. */
const Restos = ({
  puesto,
  ancho,
  hastaQuienGana,
}: {
  puesto: number
  ancho: number
  /**
   * From the x of this step to that of the winner's, so 0 on the winner's own step.
   */
  hastaQuienGana: number
}) => (
  <span aria-hidden="true" className="podio-restos">
    {[...ESQUINA.map(d => d - ancho / 2), ...ESQUINA.map(d => ancho / 2 - d).reverse()].map((x, i) => {
      // Everything comes from place and index, with no randomness, so a new render leaves the
      // pieces where they were. For place 2 and i = 3: turn (7 * 47) % 90 - 45 = 14deg, delay 1 +
      // (10 % 4) / 10 = 1.2s. Turns stay between -45 and 44 degrees, delays between 1 and 1.3
      // seconds.
      const orden = puesto - 1
      const ficha = FICHAS[(orden * 4 + i * 5) % FICHAS.length]
      const estilo = {
        '--x': x,
        '--vuela': hastaQuienGana - x,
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
