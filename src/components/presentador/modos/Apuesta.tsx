/*
 * Shows how the last bet went, as piles of chips sized to fit the projected screen. Balances are
 * grouped into places, and two layouts follow: normally one pile per place, but when several
 * people share first place only they are drawn, one chip each, with measures from sitioIguales.
 * Lengths are in cqw, hundredths of the container's width.
 */
import type { CSSProperties } from 'react'
import { puestos } from '#shared/puestos'
import type { ParticipantePublico } from '#shared/sesion'
import { ContadorAnimado } from '@/components/resultados/animacion'
import { contar, formatearNumero, suma } from '@/components/resultados/cifras'
import { columnasPara } from '@/components/resultados/galeria'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { type Fila, filasPorPuesto, nombreFila } from './empates'
import { type PropsModo, personas } from './piezas'
import { Tablero } from './Tablero'
import './apuesta.css'

/** Lo que mide un montón según cuántos van delante, lo que hay entre dos y lo que ocupan todos. */
const DIAMETROS = [23.5, 18.5, 16, 13, 11.8]
const HUECO = 2.4
const SITIO = { ancho: 92, alto: 39 }

/** Cada apuesta es un montón de fichas de juego: cuanto más ganado, más alto. Si son demasiadas iguales, una por cabeza. */
export function Apuesta({ juego: { modo, saldoUltima }, vista }: PropsModo<'apuesta'>) {
  const saldoDe = ({ id }: ParticipantePublico) => saldoUltima[id] ?? 0
  // The minus sign puts the largest balance first, which mejores relies on.
  const porPuesto = filasPorPuesto(puestos(personas(vista, Object.keys(saldoUltima)), p => -saldoDe(p)))
  const mejores: ParticipantePublico[] = porPuesto[0]?.quienes ?? []
  // With nobody in the bet this is -Infinity, which still falls into the «Nadie gana» branch.
  const mayor = Math.max(...mejores.map(saldoDe))
  const todoCeros = !Object.values(saldoUltima).some(Boolean)
  const iguales = mejores.length > 1 ? sitioIguales(mejores.length) : null
  const sinNombres = iguales?.letra === 0
  const filas = iguales ? mejores.map((p): Fila<typeof p> => ({ puesto: 1, quienes: [p] })) : porPuesto
  const diametros = filas.map(f => DIAMETROS[filas.findIndex(g => g.puesto === f.puesto)] ?? 0)
  // Shrinks, never enlarges. Five piles add up to 82.8 and four gaps take 9.6 of the 92, so the
  // factor is 82.4 / 82.8, about 0.995.
  const cabe = Math.min(1, (SITIO.ancho - HUECO * (filas.length - 1)) / suma(diametros))
  const total = (
    <p className="titulo-proyectado apuesta-total">
      {mayor > 0 ? (
        <>
          {contar(mejores.length, 'persona')} ganan <b>{formatearNumero(mayor)}</b>
        </>
      ) : (
        'Nadie gana su apuesta'
      )}
    </p>
  )
  return (
    <Tablero modo={modo} frase={iguales || mayor <= 0 ? total : 'Las mejores apuestas'}>
      <ol
        className="apuestas puestos"
        data-iguales={iguales ? '' : undefined}
        data-multitud={sinNombres || undefined}
        style={iguales?.medidas}
      >
        {filas.map((fila, i) => {
          const [quien, ...otros] = fila.quienes
          const saldo = saldoDe(quien)
          // Rounding up gives any winner at least one chip: 30 against a best of 100 is 1.5, so 2.
          // A loss or a zero gets none, and mayor is above zero whenever the division runs.
          const fichas = saldo > 0 ? Math.ceil(((iguales ? 1 : 5) * saldo) / mayor) : 0
          // Odd positions go negative, so five piles read 4th, 2nd, 1st, 3rd, 5th from left to
          // right.
          const medidas = {
            '--n': fichas,
            '--d': iguales ? undefined : `${cabe * (diametros[i] ?? 0)}cqw`,
            order: i % 2 && !iguales ? -i : i, // el mejor, en medio
          } as CSSProperties
          return (
            <li
              key={quien.id}
              data-puesto={fila.puesto}
              data-pierde={saldo <= 0 || undefined}
              style={medidas}
            >
              <span className="monton">
                {Array.from({ length: fichas }, (_, n) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: una ficha es su sitio en el montón
                  <i key={n} />
                ))}
                <span>{otros.length ? <span>{otros.length + 1}</span> : <Cara persona={quien} />}</span>
              </span>
              {!iguales && !todoCeros && (
                <b>
                  {saldo > 0 && '+'}
                  {saldo < 0 && '−'}
                  <ContadorAnimado valor={Math.abs(saldo)} desde={0} />
                </b>
              )}
              <PalabrasEnteras texto={nombreFila(fila)} className={sinNombres ? 'sr-only' : 'apodo'} />
            </li>
          )
        })}
      </ol>
    </Tablero>
  )
}

/** Las fichas de `n` personas, tan grandes como quepan; con muchas, un nombre debajo no se leería. */
function sitioIguales(n: number) {
  const { ancho, alto } = SITIO
  const letra = n <= 12 ? 2.1 : n <= 40 ? 1.6 : 0
  const [aire, pie] = letra ? [1.2, 2.7 * letra + 1.6] : [0.3, 0.3]
  // Both measures are divided by the width, so columnasPara works with proportions; tira is the
  // extra height a cell needs for its name.
  const columnas = columnasPara(n, 1, { alto: alto / ancho, tira: (pie - aire) / ancho })
  const filas = Math.ceil(n / columnas)
  // The tighter side decides. For 8 people in 4 columns, the width allows 23 − 1.2 = 21.8 and the
  // height 19.5 − 7.27 = 12.23, so d is 12.23.
  const d = Math.min(ancho / columnas - aire, alto / filas - pie)
  const medidas = {
    '--d': `${d}cqw`,
    '--ancho': `${Math.min(ancho / columnas, 1.5 * d)}cqw`,
    '--alto': `${alto / filas}cqw`,
    '--columnas': columnas,
    fontSize: `${letra}cqw`,
  } as CSSProperties
  return { letra, medidas }
}
