import type { CSSProperties } from 'react'
import type { FilaCercano } from '#shared/juego'
import { puestos } from '#shared/puestos'
import type { ParticipantePublico } from '#shared/sesion'
import { contar, formatearValor, suma } from '@/components/resultados/cifras'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { Bandera } from './Bandera'
import { A_LA_VISTA, corro, filasPorPuesto } from './empates'
import { type PropsModo, personas } from './piezas'
import { Tablero } from './Tablero'
import './mas-cercano.css'

/** De qué tamaño es cada aro; el último es de quienes empatan en cabeza. */
const AROS = [52, 44, 36, 28, 21]
/** Por dónde va ese, entre el número y su borde. */
const CORRO: [number, number] = [12, 20.6]
const PRIMEROS = 16.4
const ENTRE_FILAS = 8.5

/** Lo que hay del centro de la diana al margen, sin la cara ni las puntas de la bandera, y la letra de los números. */
const A_LA_DERECHA = 71
const LETRA = 2.7

/** Los primeros, en medio; los demás, arriba y abajo por turnos, cada uno un poco más lejos. */
function sitioDe(i: number, primeros: number) {
  const medio = (primeros - 1) / 2
  const detras = i - primeros
  const y = detras < 0 ? i - medio : (medio + Math.floor(detras / 2) + 1) * (detras % 2 ? 1 : -1)
  const alto = y * ENTRE_FILAS
  const radio = detras < 0 ? Math.max(PRIMEROS, Math.abs(alto) + 1) : 21 + 5 * (detras + Number(primeros > 1))
  return { x: Math.sqrt(radio ** 2 - alto ** 2), y: alto }
}

interface Cercana extends FilaCercano {
  quien: ParticipantePublico
}

/** Media diana: en el centro, el número; en cada aro, un puesto. Nadie se sale, por lejos que esté. */
export function MasCercano({ juego: { modo, ultimaRonda, correcto }, vista }: PropsModo<'mas_cercano'>) {
  const numero = correcto === null ? '' : formatearValor(correcto)
  const filaDe = new Map(ultimaRonda.map(f => [f.participanteId, f]))
  const cercanas = personas(vista, [...filaDe.keys()]).map(
    quien => ({ ...filaDe.get(quien.id), quien }) as Cercana,
  )
  const clasificadas = puestos(cercanas, c => c.distancia)
  const primeros = clasificadas.filter(([, puesto]) => puesto === 1).length
  // Las filas son tantas pares o impares como ellos: así quedan a la altura del número.
  const filas = filasPorPuesto(clasificadas, primeros % 2 ? A_LA_VISTA : A_LA_VISTA - 1)
  const juntos = filas[0] && filas[0].quienes.length > 1 ? filas[0].quienes : null
  return (
    <Tablero modo={modo}>
      <div className="diana" data-empate={primeros > 1 || undefined}>
        {AROS.map(radio => (
          <i key={radio} style={{ '--r': `${radio}cqw` } as CSSProperties} />
        ))}
        {correcto !== null && (
          <p style={{ '--cifra': `${Math.min(9, 37 / numero.length)}cqw` } as CSSProperties}>
            <b>{numero}</b> era el número
          </p>
        )}
      </div>
      {juntos ? (
        <Corro quienes={juntos} />
      ) : (
        <ol className="cercanos puestos">
          {filas.map(({ puesto, quienes }, i) => {
            const [{ quien, valor, distancia }] = quienes as [Cercana]
            const { x, y } = sitioDe(i, primeros)
            const varias = quienes.length > 1
            const numeros = [varias ? '' : formatearValor(valor), distancia ? aCuanto(distancia) : '¡exacto!']
            const sitio = A_LA_DERECHA - x - LETRA * anchoTexto(numeros.join(' '))
            const cara = puesto > 1 ? 6 : primeros > 1 ? 7.6 : 10
            return (
              <li
                key={quien.id}
                data-puesto={puesto}
                style={
                  {
                    '--x': `${x}cqw`,
                    '--y': `${y}cqw`,
                    '--sitio': `${sitio}cqw`,
                    '--cara': `${cara}cqw`,
                  } as CSSProperties
                }
              >
                {!varias && <Cara persona={quien} />}
                <Bandera apodo={varias ? contar(quienes.length, 'persona') : quien.apodo} />
                <p>
                  {numeros[0]} <small>{numeros[1]}</small>
                </p>
              </li>
            )
          })}
        </ol>
      )}
    </Tablero>
  )
}

const aCuanto = (distancia: number) => `a ${formatearValor(distancia)}`

/** El sitio de los nombres y las letras con las que se leen de lejos, en partes del ancho del lienzo. */
const NOMBRES = { ancho: 53, alto: 24, letras: [3.4, 2.7, 2.1, 1.6] }

/** Demasiadas para una fila cada una: sus caras, alrededor del número, y a la derecha cuántas son. */
function Corro({ quienes }: { quienes: Cercana[] }) {
  const { cara, sitios } = corro(quienes.length, CORRO, 7.6, 2.2)
  const largo = 1.1 * suma(quienes.map(({ quien }) => anchoTexto(quien.apodo) + 0.6))
  const letra = NOMBRES.letras.find(l => Math.ceil((largo * l) / NOMBRES.ancho) * 1.32 * l <= NOMBRES.alto)
  const distancia = quienes[0]?.distancia
  const cuantas = `${contar(quienes.length, 'persona')},`
  return (
    <>
      <div
        className="corro"
        data-multitud={quienes.length >= 40 || undefined}
        style={{ '--cara': `${cara}cqw` } as CSSProperties}
      >
        {quienes.map(({ quien }, i) => (
          <Cara
            key={quien.id}
            persona={quien}
            estilo={{ '--x': `${sitios[i]?.x}cqw`, '--y': `${sitios[i]?.y}cqw` }}
          />
        ))}
      </div>
      <div className="cuantas">
        <b style={{ fontSize: `${Math.min(9, NOMBRES.ancho / anchoTexto(cuantas))}cqw` }}>{cuantas}</b>
        <span>{distancia ? aCuanto(distancia) : 'exacto'}</span>
        {letra && (
          <ul style={{ fontSize: `${letra}cqw` }}>
            {quienes.map(({ quien }) => (
              <li key={quien.id}>{quien.apodo}</li>
            ))}
          </ul>
        )}
      </div>
    </>
  )
}
