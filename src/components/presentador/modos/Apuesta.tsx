import type { CSSProperties, ReactNode } from 'react'
import { puestos } from '#shared/puestos'
import type { ParticipantePublico } from '#shared/sesion'
import { ContadorAnimado } from '@/components/resultados/animacion'
import { contar, formatearNumero, suma } from '@/components/resultados/cifras'
import { columnasPara } from '@/components/resultados/galeria'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { filasPorPuesto } from './empates'
import { type PropsModo, personas } from './piezas'
import { Tablero } from './Tablero'
import './apuesta.css'

/** Lo que mide el montón de cada puesto, lo que hay entre dos y lo que ocupan todos. */
const DIAMETROS = [23.5, 18.5, 16, 13, 11.8]
const HUECO = 2.4
const ANCHO = 92

/** Cada apuesta es un montón de fichas de juego: cuanto más ganado, más alto. */
export function Apuesta({ juego: { modo, saldoUltima }, vista }: PropsModo<'apuesta'>) {
  const saldoDe = (p?: ParticipantePublico) => saldoUltima[p?.id ?? ''] ?? 0
  const filas = filasPorPuesto(puestos(personas(vista, Object.keys(saldoUltima)), p => -saldoDe(p)))
  const mejores = filas[0]?.quienes ?? []
  const mayor = saldoDe(mejores[0])
  if (mejores.length > 1)
    return (
      <Tablero
        modo={modo}
        frase={
          <p className="titulo-proyectado apuesta-total">
            {contar(mejores.length, 'persona')} {mayor > 0 ? 'ganan' : 'pierden'}{' '}
            <b>{formatearNumero(Math.abs(mayor))}</b>
          </p>
        }
      >
        <Iguales gente={mejores} pierden={mayor <= 0} />
      </Tablero>
    )
  const diametros = filas.map(f => DIAMETROS[f.puesto - 1] ?? 0)
  const cabe = Math.min(1, (ANCHO - HUECO * (filas.length - 1)) / suma(diametros))
  return (
    <Tablero modo={modo} frase="Las mejores apuestas">
      <ol className="apuestas puestos">
        {filas.map(({ puesto, quienes }, i) => {
          const [p] = quienes as [ParticipantePublico]
          const saldo = saldoDe(p)
          const varias = quienes.length > 1
          const fichas = saldo > 0 ? Math.ceil((5 * saldo) / mayor) : 0
          return (
            <li
              key={p.id}
              data-puesto={puesto}
              data-pierde={saldo <= 0 || undefined}
              style={
                {
                  '--d': `${cabe * (diametros[i] ?? 0)}cqw`,
                  '--n': fichas,
                  order: i % 2 ? -i : i, // el mejor, en medio
                } as CSSProperties
              }
            >
              <Monton fichas={fichas}>{varias ? <span>{quienes.length}</span> : <Cara persona={p} />}</Monton>
              <b>
                {saldo > 0 && '+'}
                {saldo < 0 && '−'}
                <ContadorAnimado valor={Math.abs(saldo)} desde={0} />
              </b>
              <PalabrasEnteras
                texto={varias ? contar(quienes.length, 'persona') : p.apodo}
                className="apodo"
              />
            </li>
          )
        })}
      </ol>
    </Tablero>
  )
}

const Monton = ({ fichas, children }: { fichas: number; children: ReactNode }) => (
  <span className="monton">
    {Array.from({ length: fichas }, (_, n) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: una ficha es su sitio en el montón
      <i key={n} />
    ))}
    <span>{children}</span>
  </span>
)

/** Lo alto que es el sitio de las fichas, y hasta cuánta gente cabe debajo un nombre que se lea. */
const ALTO = 39
const LETRAS = [
  [12, 2.1],
  [40, 1.6],
] as const

/** Demasiadas para un montón cada una: una ficha por cabeza, tan grande como quepa. */
function Iguales({ gente, pierden }: { gente: ParticipantePublico[]; pierden: boolean }) {
  const letra = LETRAS.find(([hasta]) => gente.length <= hasta)?.[1]
  const [aire, pie] = letra ? [1.2, 2.7 * letra + 1.6] : [0.3, 0.3]
  const columnas = columnasPara(gente.length, 1, { alto: ALTO / ANCHO, tira: (pie - aire) / ANCHO })
  const filas = Math.ceil(gente.length / columnas)
  const d = Math.min(ANCHO / columnas - aire, ALTO / filas - pie)
  const fichas = letra && !pierden ? 1 : 0
  const medidas = {
    '--d': `${d}cqw`,
    '--n': fichas,
    '--ancho': `${Math.min(ANCHO / columnas, 1.5 * d)}cqw`,
    '--alto': `${ALTO / filas}cqw`,
    '--columnas': columnas,
    fontSize: `${letra ?? 0}cqw`,
  } as CSSProperties
  return (
    <ol className="iguales puestos" data-multitud={!letra || undefined} style={medidas}>
      {gente.map(p => (
        <li key={p.id} data-puesto={1} data-pierde={pierden || undefined}>
          <Monton fichas={fichas}>
            <Cara persona={p} />
          </Monton>
          <PalabrasEnteras texto={p.apodo} className={letra ? 'apodo' : 'sr-only'} />
        </li>
      ))}
    </ol>
  )
}
