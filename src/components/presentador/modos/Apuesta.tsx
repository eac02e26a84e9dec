import type { CSSProperties } from 'react'
import { ContadorAnimado } from '@/components/resultados/animacion'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { mayores, type PropsModo, personas } from './piezas'
import { Tablero } from './Tablero'
import './apuesta.css'

/** Lo que mide el montón de cada puesto. */
const DIAMETROS = [23.5, 18.5, 16, 13, 11.8]

/** Cada apuesta es un montón de fichas de juego: cuanto más ganado, más alto. */
export function Apuesta({ juego: { modo, saldoUltima }, vista }: PropsModo<'apuesta'>) {
  const mejores = personas(vista, mayores(saldoUltima, DIAMETROS.length))
  const mayor = Math.max(1, saldoUltima[mejores[0]?.id ?? ''] ?? 0)
  return (
    <Tablero modo={modo} frase="Las mejores apuestas">
      <ol className="apuestas puestos">
        {mejores.map((p, i) => {
          const saldo = saldoUltima[p.id] ?? 0
          const fichas = saldo > 0 ? Math.ceil((5 * saldo) / mayor) : 0
          return (
            <li
              key={p.id}
              data-pierde={saldo <= 0 || undefined}
              style={{ '--d': `${DIAMETROS[i]}cqw`, '--n': fichas } as CSSProperties}
            >
              <span className="monton">
                {Array.from({ length: fichas }, (_, n) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: una ficha es su sitio en el montón
                  <i key={n} />
                ))}
                <span>
                  <Cara persona={p} />
                </span>
              </span>
              <b>
                {saldo > 0 && '+'}
                {saldo < 0 && '−'}
                <ContadorAnimado valor={Math.abs(saldo)} desde={0} />
              </b>
              <PalabrasEnteras texto={p.apodo} className="apodo" />
            </li>
          )
        })}
      </ol>
    </Tablero>
  )
}
