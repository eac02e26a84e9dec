import { Cara } from '../proyeccion/personas'
import { mayores, type PropsModo, personas } from './piezas'

const FILAS = 5

/** A quién le ha salido mejor la apuesta. */
export function Apuesta({ juego: { saldoUltima }, vista }: PropsModo<'apuesta'>) {
  return (
    <div className="filas-modo">
      <p className="text-suave">Las mejores apuestas</p>
      <ol>
        {personas(vista, mayores(saldoUltima, FILAS)).map(p => {
          const saldo = saldoUltima[p.id] ?? 0
          return (
            <li key={p.id}>
              <Cara persona={p} />
              <span className="min-w-0 flex-1 truncate">{p.apodo}</span>
              <b>{saldo > 0 ? `+${saldo}` : `−${Math.abs(saldo)}`}</b>
            </li>
          )
        })}
      </ol>
    </div>
  )
}
