import type { CSSProperties } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import { Cara } from '../proyeccion/personas'
import { mayores, type PropsModo, personas } from './piezas'

const TORRES = 8
const LISTA = new Intl.ListFormat('es')

function fraseDerrumbe(caidas: ParticipantePublico[]) {
  if (!caidas.length) return null
  if (caidas.length > 3) return `Se han caído ${caidas.length} torres`
  const quienes = LISTA.format(caidas.map(p => p.apodo))
  return caidas.length === 1 ? `Se ha caído la torre de ${quienes}` : `Se han caído las torres de ${quienes}`
}

/** Las torres más altas y las que acaban de caer. */
export function Torre({ juego: { alturas, derrumbes }, vista }: PropsModo<'torre'>) {
  const altas = personas(vista, mayores(alturas, TORRES))
  const mayor = Math.max(1, ...altas.map(p => alturas[p.id] ?? 0))
  return (
    <div className="torres">
      <ol style={{ '--mayor': mayor } as CSSProperties}>
        {altas.map(p => {
          const altura = alturas[p.id] ?? 0
          return (
            <li key={p.id} style={{ '--altura': altura } as CSSProperties}>
              <Cara persona={p} />
              <span className="torre-bloques" aria-hidden="true" />
              <b>{altura}</b>
              <span className="torre-apodo">{p.apodo}</span>
            </li>
          )
        })}
      </ol>
      <p className="text-suave">{fraseDerrumbe(personas(vista, derrumbes))}</p>
    </div>
  )
}
