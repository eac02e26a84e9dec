/*
 * Edits the clues of a treasure hunt: the list itself, which of them are traps, and two switches
 * for order and compass. `ListaPlegable` handles adding, moving and removing, and hands each open
 * clue to `CamposPista`. Whether a clue is a trap is not stored in the clue but as its id in
 * `trampas`, so changes to the list must keep both in step.
 */
import { Printer } from 'lucide-react'
import { MAX_PISTAS } from '#shared/caza'
import { nuevaPista } from '@/components/comun/diapos'
import { Interruptor } from '../../Interruptor'
import type { PropsCampos } from './campos'
import { ListaPlegable } from './ListaPlegable'
import { CamposPista } from './Pista'
import { BOTON_PANEL } from './piezas'

export function CamposBusqueda({ d, cambiar, imprimirPistas }: PropsCampos<'busqueda'>) {
  const { pistas, trampas } = d
  return (
    <>
      <h3 className="mt-2 font-display font-semibold text-base">Pistas</h3>
      <ListaPlegable
        elementos={pistas}
        max={MAX_PISTAS}
        cambiar={que =>
          cambiar(actual => {
            // Works on the clues of the moment, not on those rendered. Ids in `trampas` whose clue
            // has gone are dropped in the same change: with clues a and b and traps [b], removing
            // b leaves [a] and []. Moving clues leaves the traps as they are, since they go by id
            // and not by position.
            const pistas = que(actual.pistas)
            return { pistas, trampas: actual.trampas.filter(id => pistas.some(p => p.id === id)) }
          })
        }
        nuevo={() => nuevaPista(pistas.length + 1)}
        textoAnadir="Añadir pista"
        nombre={(p, i) => p.nombre || `Pista ${i + 1}`}
        dato={p => `${trampas.includes(p.id) ? '−' : '+'}${p.puntos}`}
        alQuitar="Su código QR dejará de valer, también en las hojas ya impresas."
        botones={
          <button type="button" className={BOTON_PANEL} onClick={imprimirPistas}>
            <Printer className="icono-boton size-4.5" aria-hidden="true" />
            Imprimir hoja de QR
          </button>
        }
      >
        {(p, cambiarPista) => (
          <CamposPista
            p={p}
            numero={pistas.indexOf(p) + 1}
            cambiar={cambiarPista}
            trampa={trampas.includes(p.id)}
            onTrampa={si => cambiar({ trampas: si ? [...trampas, p.id] : trampas.filter(id => id !== p.id) })}
          />
        )}
      </ListaPlegable>
      <Interruptor
        etiqueta="Encontrarlas en orden"
        puesto={d.enOrden}
        onCambio={enOrden => cambiar({ enOrden })}
      />
      <Interruptor
        etiqueta="Brújula frío/caliente"
        ayuda="Lleva hasta las pistas que tengan ubicación."
        puesto={d.brujula}
        onCambio={brujula => cambiar({ brujula })}
      />
    </>
  )
}
