import { formatearNumero } from '@/components/resultados/cifras'
import { Cara } from '../proyeccion/personas'
import { type PropsModo, personas } from './piezas'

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
        {ultimaRonda.slice(0, FILAS).map(f =>
          personas(vista, [f.participanteId]).map(p => (
            <li key={p.id}>
              <Cara persona={p} />
              <span className="min-w-0 flex-1 truncate">{p.apodo}</span>
              <b>{formatearNumero(f.valor, 3)}</b>
              <small>{f.distancia ? `a ${formatearNumero(f.distancia, 3)}` : '¡exacto!'}</small>
            </li>
          )),
        )}
      </ol>
    </div>
  )
}
