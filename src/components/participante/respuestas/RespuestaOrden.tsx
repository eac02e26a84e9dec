/*
 * Lets a list be reordered by dragging a row's handle or with its arrow buttons, for both the
 * ordering question and the ranking. Both ways end in llevar, which stores a new list of ids as
 * the draft; the rows and the answer are derived from that draft on the next render. A drag runs
 * from alCoger through alArrastrar to alSoltar, with arrastrado holding the id of the row in hand.
 * Each finished move is also put into words in a live region for screen readers.
 */
import { ArrowDown, ArrowUp } from 'lucide-react'
import { type PointerEvent, useRef, useState } from 'react'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useDeslizar } from './useDeslizar'
import { useElegida } from './useElegida'

/** La lista con el elemento de `desde` puesto en `hasta`. */
const mover = <T,>(lista: T[], desde: number, hasta: number): T[] => {
  // Taking the element out first makes hasta its index in the final list: moving 0 to 2 in [a, b,
  // c] leaves [b, c] and then gives [b, c, a]. Neither call changes the list received, which
  // matters because it comes from the current render.
  const resto = lista.toSpliced(desde, 1)
  return resto.toSpliced(hasta, 0, lista[desde] as T)
}

/** La fila movida sigue a la vista y, si su flecha se apaga en el extremo, el foco pasa a la otra. */
const seguir = (flecha: HTMLButtonElement) =>
  requestAnimationFrame(() => {
    // Looked up inside the frame, once the list has been drawn in its new order. The row is keyed
    // by id, so its element travels with it and the arrow still belongs to the same row.
    const fila = flecha.closest('li')
    fila?.scrollIntoView({ block: 'nearest' })
    if (flecha.disabled) fila?.querySelector<HTMLButtonElement>('button:enabled')?.focus()
  })

const FLECHA =
  'redondo size-11 [.letra-grande_&]:size-[44px] border border-linea bg-papel disabled:opacity-30'

export function RespuestaOrden({ d, ...envio }: EntradaRespuesta<'ordenar' | 'ranking'>) {
  const t = useTextosMovil()
  // The two slide types differ only in the name of the field that holds their items.
  const elementos = d.tipo === 'ordenar' ? d.elementos : d.opciones
  /** Null mientras no se mueva nada. */
  const [ids, setIds] = useBorrador<string[] | null>(d.id, null)
  // Ids that match no current element are dropped, since flatMap flattens the empty array away.
  // Before the first move ids is null and the slide's own order is used.
  const orden = ids?.flatMap(id => elementos.find(x => x.id === id) ?? []) ?? elementos
  const [arrastrado, setArrastrado] = useState<string | null>(null)
  const [anuncio, setAnuncio] = useState('')
  const lista = useRef<HTMLOListElement>(null)
  useDeslizar(lista, ids)
  const respuesta = { tipo: d.tipo, orden: orden.map(x => x.id) }
  // Passes null until something has been moved, although the button is ready from the start and
  // can send the initial order as it stands.
  useElegida(envio, ids && respuesta)

  const anunciar = (texto: string, sitio: number) =>
    setAnuncio(t.respuestas.posicionAnuncio(texto, sitio + 1, orden.length))
  const llevar = (desde: number, hasta: number) => {
    // Covers both ends of the list and the move that changes nothing, so callers may pass a
    // neighbour's index without checking it.
    if (hasta < 0 || hasta >= orden.length || hasta === desde) return
    // Starts from respuesta.orden and not from ids, which may be null or hold dropped ids; this
    // way desde and hasta refer to the rows on screen.
    setIds(mover(respuesta.orden, desde, hasta))
  }

  // Captura la lista, no el asa: al cambiar de sitio, el asa sale un instante de la página y perdería el dedo.
  const alCoger = (e: PointerEvent, id: string) => {
    lista.current?.setPointerCapture(e.pointerId)
    setArrastrado(id)
  }
  const alArrastrar = (e: PointerEvent) => {
    // Searched again on every movement, because the row's index changes with each swap while its
    // id does not.
    const sitio = orden.findIndex(x => x.id === arrastrado)
    if (sitio < 0) return
    // Donde van a quedar, no por donde pasan mientras se deslizan
    const dedo = e.clientY - (lista.current?.getBoundingClientRect().top ?? 0)
    // offsetTop ignores transforms and is measured from the list, which is positioned with the
    // relative class; that puts it on the same scale as dedo. Past either end there is no row and
    // the result is undefined.
    const mitad = (i: number) => {
      const fila = lista.current?.children[i] as HTMLElement | undefined
      return fila && fila.offsetTop + fila.offsetHeight / 2
    }
    const [arriba, abajo] = [mitad(sitio - 1), mitad(sitio + 1)]
    // The row swaps one place per event, when the finger passes the middle of a neighbour. With
    // rows 64 px high and 12 px apart the middles are at 32, 108 and 184: the second row goes up
    // below 32 and down above 184.
    if (arriba !== undefined && dedo < arriba) llevar(sitio, sitio - 1)
    else if (abajo !== undefined && dedo > abajo) llevar(sitio, sitio + 1)
  }
  const alSoltar = () => {
    const sitio = orden.findIndex(x => x.id === arrastrado)
    const elemento = orden[sitio]
    // A pointer released without a drag, as after pressing an arrow, finds no element here and
    // announces nothing. Waiting for the release also avoids a message for every row crossed.
    if (elemento) anunciar(elemento.texto, sitio)
    setArrastrado(null)
  }

  return (
    <>
      <p className="text-tinta-suave">
        {d.tipo === 'ordenar' ? t.respuestas.instrOrdenar : t.respuestas.instrRanking} {t.respuestas.arrastra}{' '}
        <span aria-hidden="true">⠿</span> {t.respuestas.oFlechas}
      </p>
      <ol
        ref={lista}
        aria-label={t.respuestas.ordenActual}
        className="relative flex flex-col gap-3"
        onPointerMove={alArrastrar}
        onPointerUp={alSoltar}
        onPointerCancel={alSoltar}
      >
        {orden.map(({ id, texto }, i) => (
          <li
            key={id}
            className={`flex min-h-16 items-stretch gap-2 overflow-hidden rounded-tarjeta border-2 border-tinta bg-papel pr-2 transition-[transform,box-shadow] duration-150 ${
              id === arrastrado ? 'relative z-10 scale-103 shadow-pop' : 'shadow-pegatina-sm'
            }`}
          >
            <span
              data-ficha={elementos.findIndex(x => x.id === id) % 6}
              onPointerDown={e => alCoger(e, id)}
              className="flex w-16 [.letra-grande_&]:w-[56px] shrink-0 cursor-grab touch-none select-none items-center justify-center gap-1.5 border-tinta border-r-2 bg-ficha font-bold font-display text-2xl text-ficha-texto"
              aria-hidden="true"
            >
              <span className="text-base">⠿</span>
              {i + 1}
            </span>
            <span className="min-w-0 flex-1 self-center py-2 pl-1 font-semibold leading-snug wrap-anywhere">
              <span className="sr-only">{t.respuestas.posicion(i + 1)}</span>
              <PalabrasEnteras texto={texto} className="texto-movil" />
            </span>
            {[-1, 1].map(paso => {
              const Flecha = paso < 0 ? ArrowUp : ArrowDown
              return (
                <button
                  key={paso}
                  type="button"
                  className={`${FLECHA} self-center`}
                  aria-label={paso < 0 ? t.respuestas.subirX(texto) : t.respuestas.bajarX(texto)}
                  disabled={!orden[i + paso]}
                  onClick={e => {
                    // i + paso is a valid index because the button is disabled where that
                    // neighbour does not exist. The new position is passed to anunciar explicitly,
                    // since orden still holds the order from before the move.
                    llevar(i, i + paso)
                    anunciar(texto, i + paso)
                    seguir(e.currentTarget)
                  }}
                >
                  <Flecha className="size-5" aria-hidden="true" />
                </button>
              )
            })}
          </li>
        ))}
      </ol>
      <p className="sr-only" aria-live="polite">
        {anuncio}
      </p>
      <BotonEnviar
        listo
        enviando={envio.enviando}
        texto={t.respuestas.enviarOrden}
        onEnviar={() => envio.enviar(respuesta)}
      />
    </>
  )
}
