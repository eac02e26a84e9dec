import type { CSSProperties } from 'react'
import { formatearValor } from '@/components/resultados/cifras'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { Bandera } from './Bandera'
import { type PropsModo, persona } from './piezas'
import { Tablero } from './Tablero'
import './mas-cercano.css'

/** De qué tamaño es cada aro y en qué punto de él cae su puesto, del más cercano al más lejano. */
const AROS = [52, 44, 36, 28, 20]
const SITIOS = [
  [16.4, 0],
  [18.8, -9.4],
  [24.2, 9.4],
  [25.9, -17],
  [31.7, 17],
] as const

/** Lo que hay del centro de la diana al margen, sin la cara ni las puntas de la bandera, y la letra de los números. */
const A_LA_DERECHA = 71
const LETRA = 2.7

/** Media diana: en el centro, el número; en cada aro, un puesto. Nadie se sale, por lejos que esté. */
export function MasCercano({ juego: { modo, ultimaRonda, correcto }, vista }: PropsModo<'mas_cercano'>) {
  const numero = correcto === null ? '' : formatearValor(correcto)
  return (
    <Tablero modo={modo}>
      <div className="diana">
        {AROS.map(radio => (
          <i key={radio} style={{ '--r': `${radio}cqw` } as CSSProperties} />
        ))}
        {correcto !== null && (
          <p style={{ '--cifra': `${Math.min(9, 37 / numero.length)}cqw` } as CSSProperties}>
            <b>{numero}</b> era el número
          </p>
        )}
      </div>
      <ol className="cercanos puestos">
        {ultimaRonda.slice(0, SITIOS.length).map(({ participanteId, valor, distancia }, i) => {
          const quien = persona(vista, participanteId)
          const [x, y] = SITIOS[i] ?? SITIOS[0]
          const numeros = [formatearValor(valor), distancia ? `a ${formatearValor(distancia)}` : '¡exacto!']
          const sitio = A_LA_DERECHA - x - LETRA * anchoTexto(numeros.join(' '))
          return (
            quien && (
              <li
                key={participanteId}
                style={{ '--x': `${x}cqw`, '--y': `${y}cqw`, '--sitio': `${sitio}cqw` } as CSSProperties}
              >
                <Cara persona={quien} />
                <Bandera apodo={quien.apodo} />
                <p>
                  {numeros[0]} <small>{numeros[1]}</small>
                </p>
              </li>
            )
          )
        })}
      </ol>
    </Tablero>
  )
}
