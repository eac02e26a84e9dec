import { Cara } from '../proyeccion/personas'
import { type PropsModo, personas } from './piezas'

/** Dos filas, y debajo sitio para quienes acaban de caer. */
const CARAS = 18
const CAIDOS = 5
const GANADORES = 12

/** Cuántos siguen en pie y quién acaba de caer. */
export function Supervivencia({ juego, vista }: PropsModo<'supervivencia'>) {
  const { vivos, eliminados, rescateEnIndice, ganadores } = juego
  const caidos = eliminados.filter(e => e.indice === vista.indice).map(e => e.participanteId)
  const gente = personas(vista, ganadores ?? caidos)
  const caben = ganadores ? GANADORES : CAIDOS
  return (
    <div className="supervivencia">
      <p className="cifra-modo">
        <b>{vivos.length}</b> en pie
      </p>
      {!ganadores && (
        <p className="supervivencia-caras">
          {personas(vista, vivos.slice(0, CARAS)).map(p => (
            <Cara key={p.id} persona={p} />
          ))}
        </p>
      )}
      {rescateEnIndice === vista.indice && <p>Han fallado todos: ¡se salvan todos!</p>}
      {gente.length > 0 && <p className="text-suave">{ganadores ? 'Sobreviven' : 'Han caído'}</p>}
      <ul className="nombres-modo">
        {gente.slice(0, caben).map(p => (
          <li key={p.id}>
            <Cara persona={p} /> {p.apodo}
          </li>
        ))}
        {gente.length > caben && <li>y {gente.length - caben} más</li>}
      </ul>
    </div>
  )
}
