import type { CSSProperties } from 'react'
import type { EntradaMarcador } from '#shared/puntuacion'
import { contar } from '@/components/resultados/cifras'
import { Cara } from '../../sala/personas'
import { useMedirNombre } from '../nombres'
import { Apodo } from './Apodo'
import { EscalonLibre, Puntos } from './EscalonesPodio'
import { grada, repartirAncho } from './reparto-podio'
import './grada.css'

/** Lo que mide una fila, y el aire que lleva cada nombre, en partes del ancho del lienzo. */
const ANCHO = 85
const AIRE = 1

/** Los que comparten el primer puesto, en tantas filas como haga falta: cada nombre, en el escalón que pisa su cara. */
export function GradaPodio({ quienes }: { quienes: EntradaMarcador[] }) {
  const { columnas, filas, cara, letra, paso, uno } = grada(quienes)
  const medir = useMedirNombre(600)
  const enUnaLinea = filas.length > 2
  const largo = (f: EntradaMarcador) => (medir?.(f.apodo).una ?? 0) * letra
  /** Las filas enteras comparten columnas. */
  const anchosDe = (fila: EntradaMarcador[]) => {
    const suyas = fila.length === columnas ? filas.filter(f => f.length === columnas) : [fila]
    const piden = fila.map((_, i) =>
      enUnaLinea ? Math.max(1.15 * cara, ...suyas.map(f => AIRE + largo(f[i] as EntradaMarcador))) : 1,
    )
    return repartirAncho(piden, (ANCHO * fila.length) / columnas)
  }
  /** Entre su cara y la fila de delante. */
  const enDosLineas = Math.min(letra, (paso - 1.12 * cara) / 2.2)
  const medidas = {
    '--filas': filas.length,
    '--cara': `${cara}cqw`,
    '--letra': `${letra}cqw`,
    '--paso': `${paso}cqw`,
  } as CSSProperties
  return (
    <>
      <p className="cuantos-ganan titulo-proyectado">Ganan {contar(quienes.length, 'persona')}</p>
      {/* Hasta que se sabe que ganan tantos, los tres escalones de siempre */}
      <ol className="podio-escalones" aria-hidden="true">
        {[1, 2, 3].map(puesto => (
          <EscalonLibre key={puesto} puesto={puesto} estilo={{ gridColumn: [2, 1, 3][puesto - 1] }} />
        ))}
      </ol>
      <div
        className="gradas"
        style={medidas}
        aria-hidden={!letra || undefined}
        data-multitud={quienes.length >= 40 || undefined}
      >
        {filas.map((fila, i) => {
          const anchos = anchosDe(fila)
          return (
            <ul key={fila[0]?.participanteId} className="grada" style={{ '--fila': i } as CSSProperties}>
              {fila.map((f, k) => (
                <li key={f.participanteId} style={{ width: `${anchos[k]}cqw` }}>
                  <Cara persona={f} />
                  {letra > 0 && (
                    <Apodo
                      texto={f.apodo}
                      ancho={(anchos[k] ?? 0) - AIRE}
                      mayor={letra}
                      mayorEnDos={enDosLineas}
                    />
                  )}
                </li>
              ))}
            </ul>
          )
        })}
      </div>
      <div className="pie-grada">
        <b style={{ fontSize: `${uno}cqw` }}>1</b>
        <Puntos quienes={quienes} />
      </div>
    </>
  )
}
