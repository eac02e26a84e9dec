/*
 * Draws the five tallest standing towers, block by block, and a heap of rubble for those that have
 * just collapsed. Collapsed ids are taken out before the five are chosen, so a person is either a
 * tower or in the rubble. The tallest tower shown sets the block height for the rest, and the
 * earlier heights tell which blocks are new.
 */
import type { CSSProperties } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Cara } from '../sala/personas'
import { fraseTorre } from './frases'
import { mayores, type PropsModo, personas } from './piezas'
import { Tablero, useAntes } from './Tablero'
import './torre.css'

const TORRES = 5
const LISTA = new Intl.ListFormat('es')

/**
 * Up to three people are named and from four on they are counted. Null for an empty list matters:
 * it lets the caller's `??` fall back to the usual sentence.
 */
function fraseDerrumbe(caidas: ParticipantePublico[]) {
  if (!caidas.length) return null
  if (caidas.length > 3) return `Se han caído ${caidas.length} torres`
  const quienes = LISTA.format(caidas.map(p => p.apodo))
  return caidas.length === 1 ? `Se ha caído la torre de ${quienes}` : `Se han caído las torres de ${quienes}`
}

/** Los bloques son de juguete: ninguno cae justo sobre el de abajo. */
const torcido = (torre: number, bloque: number) => ((torre * 7 + bloque * 5) % 11) / 7 - 0.7
/** Dónde acaban los bloques de una torre que se cae, y quienes estaban encima. */
const ESCOMBROS = [
  [-4.7, 0, 0],
  [6.1, 0, 0],
  [-7.2, 4.3, -38],
  [9.2, 4.1, 33],
  [1.1, 3.7, -4],
] as const
/**
 * Its length also caps how many faces lie on the rubble; a fourth fallen person gets no face
 * there.
 */
const ENCIMA = [
  [0.6, 7.2, -14],
  [-5.6, 7, -22],
  [6.4, 6.8, 26],
] as const
/**
 * Positions stay plain numbers and the angle gets its unit here, so [-7.2, 4.3, -38] ends with
 * `--gira: -38deg`.
 */
const caido = ([x, y, gira]: readonly [number, number, number]) =>
  ({ '--x': x, '--y': y, '--gira': `${gira}deg` }) as const

/** Las torres más altas y, en el suelo, las que acaban de caer. */
export function Torre({ juego: { modo, alturas, derrumbes }, vista }: PropsModo<'torre'>) {
  const antes = useAntes(modo)?.alturas
  const caidas = personas(vista, derrumbes)
  // Filtering before the cut to five means a collapsed tower does not use up a place.
  const enPie = mayores(alturas).filter(id => !derrumbes.includes(id))
  const altas = personas(vista, enPie.slice(0, TORRES))
  // At least 1, so that with no towers, or all at zero, the block height below is not divided by
  // 0.
  const mayor = Math.max(1, ...altas.map(p => alturas[p.id] ?? 0))
  const pocas = altas.length + caidas.length < 4
  // Block height shrinks so the tallest tower fits, with 6 as the ceiling: with four or more
  // people, a tallest of 10 gives 2.35cqw, while a tallest of 2 stays at 6cqw.
  const medidas = {
    '--ancho': pocas ? '18cqw' : '10.5cqw',
    '--alto': `${Math.min(6, (pocas ? 20.5 : 23.5) / mayor)}cqw`,
    '--cara': pocas ? '10cqw' : '6.6cqw',
  } as CSSProperties
  return (
    <Tablero modo={modo} frase={fraseDerrumbe(caidas) ?? fraseTorre()}>
      <span className="suelo" />
      <ol className="torres puestos" style={medidas} aria-label="Las torres más altas">
        {altas.map((p, torre) => {
          const altura = alturas[p.id] ?? 0
          // Growth from 3 to 5 gives 2, so the first two blocks rendered are marked new. A tower
          // that shrank, or a missing earlier state, gives 0. The blocks' tilt uses `altura - i`,
          // which counts from the last one rendered, so older blocks keep their tilt when more are
          // added, as long as the tower keeps its place in the list.
          const crece = antes ? Math.max(0, altura - (antes[p.id] ?? 0)) : 0
          return (
            <li key={p.id} data-puesto={torre + 1} style={{ '--crece': crece } as CSSProperties}>
              <Cara persona={p} />
              {Array.from({ length: altura }, (_, i) => (
                <span
                  // biome-ignore lint/suspicious/noArrayIndexKey: un bloque es su sitio en la torre
                  key={i}
                  className="bloque"
                  data-nuevo={i < crece || undefined}
                  style={{ '--x': torcido(torre, altura - i) } as CSSProperties}
                />
              ))}
              <b>{altura}</b>
              <PalabrasEnteras texto={p.apodo} className="apodo" />
            </li>
          )
        })}
        {caidas.length > 0 && (
          <li className="ruina" aria-hidden="true">
            {ESCOMBROS.map(sitio => (
              <span key={sitio.join()} className="bloque" style={caido(sitio) as CSSProperties} />
            ))}
            {caidas.slice(0, ENCIMA.length).map((p, i) => (
              <Cara key={p.id} persona={p} estilo={caido(ENCIMA[i] ?? ENCIMA[0])} />
            ))}
          </li>
        )}
      </ol>
    </Tablero>
  )
}
