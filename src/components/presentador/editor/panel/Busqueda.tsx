import { Plus, Printer } from 'lucide-react'
import { useRef, useState } from 'react'
import { MAX_PISTAS } from '#shared/caza'
import type { Pista } from '#shared/diapositivas'
import { nuevaPista } from '@/components/comun/diapos'
import { Interruptor } from '../../Interruptor'
import type { PropsCampos } from './campos'
import { CamposPista } from './Pista'
import { BOTON_PANEL } from './piezas'

export function CamposBusqueda({ d, cambiar, imprimirPistas }: PropsCampos<'busqueda'>) {
  const { pistas, trampas } = d
  const [abierta, abrir] = useState(pistas.length === 1 ? pistas[0]?.id : undefined)
  const lista = useRef<HTMLOListElement>(null)
  const anadir = useRef<HTMLButtonElement>(null)
  /** Lo que se mueve conserva el foco, y lo que se va lo deja al lado. */
  const enfocar = (i: number, control: string, antes?: HTMLElement) =>
    requestAnimationFrame(() => {
      const suyo = lista.current?.children[i]?.querySelector<HTMLElement>(control)
      ;(antes?.isConnected ? antes : (suyo ?? anadir.current))?.focus()
    })
  const conUna = (id: string, hacer: (lista: Pista[], i: number) => Pista[]) =>
    cambiar(({ pistas }) => {
      const i = pistas.findIndex(p => p.id === id)
      return i < 0 ? {} : { pistas: hacer(pistas, i) }
    })
  return (
    <>
      <h3 className="mt-2 font-display font-semibold text-base">Pistas</h3>
      <ol ref={lista} className="mt-1 border-linea border-b">
        {pistas.map((p, i) => (
          <li key={p.id} className="border-linea border-t">
            <CamposPista
              p={p}
              n={i + 1}
              ultima={i === pistas.length - 1}
              abierta={p.id === abierta}
              onAbrir={() => abrir(p.id === abierta ? undefined : p.id)}
              cambiar={cambios =>
                conUna(p.id, (lista, j) => lista.map((x, k) => (k === j ? { ...x, ...cambios } : x)))
              }
              trampa={trampas.includes(p.id)}
              onTrampa={si =>
                cambiar({ trampas: si ? [...trampas, p.id] : trampas.filter(id => id !== p.id) })
              }
              onMover={(a, boton) => {
                conUna(p.id, (lista, j) => lista.toSpliced(j, 1).toSpliced(j + a, 0, p))
                enfocar(i + a, 'button', boton)
              }}
              onQuitar={() => {
                cambiar({
                  pistas: pistas.filter(x => x.id !== p.id),
                  trampas: trampas.filter(id => id !== p.id),
                })
                enfocar(Math.min(i, pistas.length - 2), 'button')
              }}
            />
          </li>
        ))}
      </ol>
      <div className="flex flex-wrap gap-2 py-3">
        <button
          ref={anadir}
          type="button"
          disabled={pistas.length >= MAX_PISTAS}
          className={`${BOTON_PANEL} disabled:opacity-60`}
          onClick={() => {
            const nueva = nuevaPista(pistas.length + 1)
            cambiar({ pistas: [...pistas, nueva] })
            abrir(nueva.id)
            enfocar(pistas.length, 'input')
          }}
        >
          <Plus className="icono-boton size-4.5" aria-hidden="true" />
          Añadir pista
        </button>
        {imprimirPistas && (
          <button type="button" className={BOTON_PANEL} onClick={imprimirPistas}>
            <Printer className="icono-boton size-4.5" aria-hidden="true" />
            Imprimir hoja de QR
          </button>
        )}
      </div>
      <Interruptor etiqueta="En orden" puesto={d.enOrden} onCambio={enOrden => cambiar({ enOrden })} />
      <Interruptor
        etiqueta="Brújula frío/caliente"
        ayuda="Guía a las pistas que tienen lugar."
        puesto={d.brujula}
        onCambio={brujula => cambiar({ brujula })}
      />
    </>
  )
}
