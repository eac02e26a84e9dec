import type { CSSProperties } from 'react'
import { puestos } from '#shared/puestos'
import type { ParticipantePublico } from '#shared/sesion'
import { formatearValor, suma } from '@/components/resultados/cifras'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { Bandera } from './Bandera'
import { A_LA_VISTA, corro, type Fila, filasPorPuesto, nombreFila } from './empates'
import { type PropsModo, personas } from './piezas'
import { Tablero } from './Tablero'
import './mas-cercano.css'

/** El aro de quienes empatan en cabeza, entre el número y su borde. */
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

/** Media diana: en el centro, el número; en cada aro, un puesto. Nadie se sale, por lejos que esté. */
export function MasCercano({ juego: { modo, ultimaRonda, correcto }, vista }: PropsModo<'mas_cercano'>) {
  const numero = correcto === null ? '' : formatearValor(correcto)
  const filaDe = new Map(ultimaRonda.map(f => [f.participanteId, f]))
  const distanciaDe = ({ id }: ParticipantePublico) => filaDe.get(id)?.distancia ?? 0
  const clasificados = puestos(personas(vista, [...filaDe.keys()]), distanciaDe)
  const primeros = clasificados.filter(([, puesto]) => puesto === 1).length
  // Las filas son tantas pares o impares como ellos: así quedan a la altura del número.
  const filas = filasPorPuesto(clasificados, primeros % 2 ? A_LA_VISTA : A_LA_VISTA - 1)
  const [primera] = filas
  return (
    <Tablero modo={modo}>
      <div className="diana" data-empate={primeros > 1 || undefined}>
        {numero && (
          <p style={{ '--cifra': `${Math.min(9, 37 / numero.length)}cqw` } as CSSProperties}>
            <b>{numero}</b> era el número
          </p>
        )}
      </div>
      {primera && primeros > A_LA_VISTA ? (
        <Corro fila={primera} distancia={distanciaDe(primera.quienes[0])} />
      ) : (
        <ol className="cercanos puestos">
          {filas.map((fila, i) => {
            const [quien, ...otros] = fila.quienes
            const { x, y } = sitioDe(i, primeros)
            const valor = otros.length ? '' : formatearValor(filaDe.get(quien.id)?.valor ?? 0)
            const distancia = aCuanto(distanciaDe(quien), '¡exacto!')
            const medidas = {
              '--x': `${x}cqw`,
              '--y': `${y}cqw`,
              '--sitio': `${A_LA_DERECHA - x - LETRA * anchoTexto(`${valor} ${distancia}`)}cqw`,
              '--cara': `${fila.puesto > 1 ? 6 : primeros > 1 ? 7.6 : 10}cqw`,
            } as CSSProperties
            return (
              <li key={quien.id} data-puesto={fila.puesto} style={medidas}>
                {valor && <Cara persona={quien} />}
                <Bandera apodo={nombreFila(fila)} />
                <p>
                  {valor} <small>{distancia}</small>
                </p>
              </li>
            )
          })}
        </ol>
      )}
    </Tablero>
  )
}

const aCuanto = (distancia: number, exacto: string) => (distancia ? `a ${formatearValor(distancia)}` : exacto)

/** El sitio de los nombres y las letras con las que se leen de lejos, en partes del ancho del lienzo. */
const NOMBRES = { ancho: 53, alto: 24, letras: [3.4, 2.7, 2.1, 1.6] }

/** Demasiadas para una fila cada una: sus caras, alrededor del número, y a la derecha cuántas son. */
function Corro({ fila, distancia }: { fila: Fila<ParticipantePublico>; distancia: number }) {
  const { quienes } = fila
  const { cara, sitios } = corro(quienes.length, CORRO, 7.6, 2.2)
  const anchos = quienes.map(({ apodo }) => 1.1 * (anchoTexto(apodo) + 0.6))
  const letra = NOMBRES.letras.find(
    l =>
      Math.max(...anchos) * l <= NOMBRES.ancho &&
      Math.ceil((suma(anchos) * l) / NOMBRES.ancho) * 1.32 * l <= NOMBRES.alto,
  )
  const cuantas = `${nombreFila(fila)}${distancia ? ',' : ''}`
  return (
    <>
      <div
        className="corro"
        data-multitud={quienes.length >= 40 || undefined}
        style={{ '--cara': `${cara}cqw` } as CSSProperties}
      >
        {quienes.map((quien, i) => (
          <Cara
            key={quien.id}
            persona={quien}
            estilo={{ '--x': `${sitios[i]?.x}cqw`, '--y': `${sitios[i]?.y}cqw` }}
          />
        ))}
      </div>
      <div className="cuantas">
        <b style={{ fontSize: `${Math.min(9, NOMBRES.ancho / anchoTexto(cuantas))}cqw` }}>{cuantas}</b>
        <span>{aCuanto(distancia, 'lo clavan')}</span>
        {/* Ningún nombre se parte entre dos renglones */}
        {letra && (
          <p style={{ fontSize: `${letra}cqw` }}>
            {quienes.map(({ apodo }) => apodo.replaceAll(' ', '\u00a0')).join(', ')}
          </p>
        )}
      </div>
    </>
  )
}
