import type { ReactNode } from 'react'
import type { ResultadosDe } from '#shared/resultados'
import { useAmbiente } from '@/components/comun/ambiente'
import { useAhora } from '@/components/comun/reloj'
import type { PlazoBusqueda } from './RelojBusqueda'

/** Lo que dura a la vista, y lo que el reloj de aquí puede ir por detrás. */
const DURA_MS = 4000
const ADELANTO_MS = 2000

interface Props extends Pick<ResultadosDe<'busqueda'>, 'ultimos' | 'marcador'> {
  reloj: PlazoBusqueda
  /** Lo que se lee ahí el resto del tiempo. */
  children: ReactNode
}

/** Cada pista encontrada se anuncia unos segundos en la línea de encima del tablero; si llegan varias, la más nueva. */
export function UltimoHallazgo({ ultimos, marcador, reloj, children }: Props) {
  const tic = useAhora()
  const { ambiente } = useAmbiente()
  const ahora = tic ? tic + reloj.ahora - reloj.recibidoEn : 0
  const ultimo = tic ? ultimos.find(u => u.en >= ahora - DURA_MS && u.en <= ahora + ADELANTO_MS) : undefined
  if (!ultimo) return children
  const { quien, pista, en } = ultimo
  const cara = marcador.find(f => f.nombre === quien)?.avatar || '🔎'
  return (
    <p key={`${en} ${quien} ${pista}`} className="vupa-aviso">
      {ambiente === 'fiesta' && cara} {quien} ha encontrado <b>{pista}</b>
    </p>
  )
}
