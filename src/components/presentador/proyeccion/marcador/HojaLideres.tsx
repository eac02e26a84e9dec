import type { CSSProperties } from 'react'
import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaPresentador } from '#shared/vistas'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { Grupo } from '../../modos/Grupo'
import { personasDe } from '../../modos/piezas'
import { Cara } from '../../sala/personas'
import './hoja-lideres.css'

const COLUMNAS = 3
const FILAS = 10
const CABEN = COLUMNAS * FILAS

/** Elegir a unos pocos de los que empatan en cabeza sería injusto: están todos, por orden alfabético, mientras se lean. */
export function HojaLideres({ lideres }: { lideres: EntradaMarcador[] }) {
  const n = lideres.length
  const orden = lideres.toSorted((a, b) => a.apodo.localeCompare(b.apodo, 'es'))
  const vistos = n > CABEN ? orden.slice(0, CABEN - 1) : orden
  const columnas = n > 12 ? COLUMNAS : 2 // pocos nombres se escriben más grandes
  return (
    <div className="hoja-lideres pegatina-foco">
      <p>
        <b>1</b> {contar(n, 'persona')} <span>{contar(lideres[0]?.puntos ?? 0, 'punto')}</span>
      </p>
      <ol style={{ '--filas': Math.min(FILAS, Math.ceil(n / columnas)) } as CSSProperties}>
        {vistos.map(f => (
          <li key={f.participanteId}>
            <Cara persona={f} />
            <EnUnaLinea texto={f.apodo} className="flex-1" />
          </li>
        ))}
        {n > CABEN && <li>y {n - vistos.length} más</li>}
      </ol>
    </div>
  )
}

/** Donde juegan equipos: quiénes van iguales en cabeza, si son más de los que caben en la lista. */
export const LideresAlLado = ({
  lideres,
  vista,
}: {
  lideres: EntradaMarcador[]
  vista: VistaPresentador
}) => (
  <section className="lideres-al-lado con-pegatinas">
    <p>
      <b>1</b> {contar(lideres.length, 'persona')} <span>{formatearNumero(lideres[0]?.puntos ?? 0)}</span>
    </p>
    <Grupo gente={personasDe(vista, lideres)} ancho={31} alto={29} max={7.6} />
  </section>
)
