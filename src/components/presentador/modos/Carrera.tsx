/*
 * Draws the race board: the first five people each get a lane with face, name and place or
 * percentage, and whoever is left shares one extra list item. The order is settled once, in
 * `gente`, and lanes, pack and `data-puesto` are read from it. Each item passes its present and
 * earlier progress to the stylesheet as CSS variables, the earlier one coming from `useAntes`.
 */
import type { CSSProperties } from 'react'
import { lugarEnMeta } from '#shared/juego'
import { Cara } from '../sala/personas'
import { Bandera } from './Bandera'
import { fraseCarrera } from './frases'
import { mayores, type PropsModo, personas } from './piezas'
import { Tablero, useAntes } from './Tablero'
import './carrera.css'

const CALLES = 5

/** Una pista: delante, cada cual en su calle y con su nombre; el resto de la sala, en pelotón. */
export function Carrera({ juego, vista }: PropsModo<'carrera'>) {
  const { modo, avance, llegados } = juego
  const antes = useAntes(modo)?.avance
  // The Set keeps the first appearance of an id, so those in `llegados` lead and are not repeated
  // by `mayores`: [c] plus [a, c, b] gives c, a, b.
  const gente = personas(vista, [...new Set([...llegados, ...mayores(avance)])])
  // Empty with five people or fewer. The pack's own position is that of its middle member: with 7
  // in it, `7 >> 1` picks index 3.
  const peloton = gente.slice(CALLES)
  const recorrido = (id: string) => avance[id] ?? 0
  // With no earlier state, or no entry for this id, both variables hold the same value, so there
  // is no distance to travel.
  const donde = (id: string) => ({ '--avance': recorrido(id), '--antes': antes?.[id] ?? recorrido(id) })
  return (
    <Tablero modo={modo} frase={fraseCarrera(juego)}>
      <div className="pista">
        <ol className="puestos" aria-label="Carrera hasta la meta" data-pocas={gente.length < 4 || undefined}>
          {gente.slice(0, CALLES).map((p, i) => {
            const lugar = lugarEnMeta(juego, p.id)
            return (
              <li
                key={p.id}
                data-puesto={i + 1}
                style={donde(p.id) as CSSProperties}
                data-salida={recorrido(p.id) < 0.45 || undefined}
              >
                <span className="corredor">
                  <Bandera apodo={p.apodo} />
                  <Cara persona={p} />
                </span>
                {lugar > 0 ? (
                  <b className="lugar">{lugar}.º</b>
                ) : (
                  <span className="sr-only">{Math.round(recorrido(p.id) * 100)} % del camino</span>
                )}
              </li>
            )
          })}
          {peloton.length > 0 && (
            <li
              className="peloton"
              aria-label={`${peloton.length} más`}
              data-multitud={peloton.length >= 40 || undefined}
              style={
                {
                  '--de-peloton': peloton.length < 40 ? '3cqw' : '2.1cqw',
                  ...donde(peloton[peloton.length >> 1]?.id ?? ''),
                } as CSSProperties
              }
            >
              {peloton.map((p, i) => (
                <Cara key={p.id} persona={p} estilo={{ ...donde(p.id), '--y': 0.2 + ((i * 0.16) % 0.42) }} />
              ))}
            </li>
          )}
        </ol>
      </div>
    </Tablero>
  )
}
