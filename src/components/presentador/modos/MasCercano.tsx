import { formatearNumero } from '@/components/resultados/cifras'
import { Cara } from '../proyeccion/personas'
import { type PropsModo, persona } from './piezas'

const FILAS = 5

/** Quién se ha acercado más al número bueno. */
export function MasCercano({ juego: { ultimaRonda, correcto }, vista }: PropsModo<'mas_cercano'>) {
  return (
    <div className="filas-modo">
      {correcto !== null && (
        <p className="cifra-modo">
          <b>{formatearNumero(correcto, 3)}</b> era el número
        </p>
      )}
      <ol>
        {ultimaRonda.slice(0, FILAS).map(({ participanteId, valor, distancia }) => {
          const quien = persona(vista, participanteId)
          return (
            quien && (
              <li key={participanteId}>
                <Cara persona={quien} />
                <span className="min-w-0 flex-1 truncate">{quien.apodo}</span>
                <b>{formatearNumero(valor, 3)}</b>
                <small>{distancia ? `a ${formatearNumero(distancia, 3)}` : '¡exacto!'}</small>
              </li>
            )
          )
        })}
      </ol>
    </div>
  )
}
