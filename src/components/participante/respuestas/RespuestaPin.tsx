/*
 * Places numbered pins on an image, up to a maximum, and sends their positions as fractions of its
 * width and height. A touch starts in alTocar, which notes which pin it landed on, if any; alMover
 * drags that pin, and alSoltar decides whether the touch adds a pin, removes one or just ends a
 * drag. The touch in progress lives in a ref, so handlers see changes to it at once, without
 * waiting for a render. The arrow panel and the list below the image offer the same adding and
 * removing without touching the image.
 */
import { Keyboard, X } from 'lucide-react'
import { type PointerEvent, useRef, useState } from 'react'
import type { Punto } from '#shared/geometria'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import { ColocarConFlechas } from './ColocarConFlechas'
import type { EntradaRespuesta } from './entrada'
import { MarcaPin } from './MarcaPin'
import { puntoEn } from './superficie'
import { useElegida } from './useElegida'

/** Hasta dónde un dedo toca un pin, y desde dónde lo arrastra en vez de quitarlo, en píxeles. */
const ALCANCE = 24
/**
 * A touch that stays under this distance counts as a tap, so a slightly shaky finger still removes
 * the pin.
 */
const ARRASTRE = 8

/** El pin más cercano al dedo, -1 si no llega a ninguno; de dos a la misma distancia, el de encima. */
export function pinBajoDedo(pines: Punto[], dedo: Punto, ancho: number, alto: number) {
  // Starting at the maximum reach means that a pin farther than that never replaces the -1.
  let [cual, distancia] = [-1, ALCANCE]
  pines.forEach((p, i) => {
    // Fractions become pixels before measuring, as width and height may differ. On a 400 by 300
    // image, a pin at (0.5, 0.5) and a finger at (0.53, 0.54) are 12 px apart on each axis, about
    // 17 in all, so the pin is hit.
    const lejos = Math.hypot((p.x - dedo.x) * ancho, (p.y - dedo.y) * alto)
    // The <= lets a later pin win a tie, and later pins are drawn on top.
    if (lejos <= distancia) [cual, distancia] = [i, lejos]
  })
  return cual
}

/**
 * One finger's touch from press to release: dedo is its pointerId, pin the index it landed on or
 * -1, and x and y where it started, in window pixels.
 */
interface Toque {
  dedo: number
  pin: number
  x: number
  y: number
  movido: boolean
}

export function RespuestaPin({ d, ...envio }: EntradaRespuesta<'pin'>) {
  const t = useTextosMovil()
  const maximo = Math.max(1, d.maxPines)
  // A ratio that is zero or negative would leave the surface without a usable shape, so 4:3 takes
  // its place.
  const proporcion = d.proporcion > 0 ? d.proporcion : 4 / 3
  const [pines, setPines] = useBorrador<Punto[]>(d.id, [])
  const [cogido, setCogido] = useState(-1)
  const [conFlechas, setConFlechas] = useState(false)
  const [cursor, setCursor] = useState<Punto>({ x: 0.5, y: 0.5 })
  const toque = useRef<Toque | null>(null)
  const lleno = pines.length >= maximo
  const respuesta = { tipo: 'pin', pines } as const
  useElegida(envio, pines.length ? respuesta : null)

  // With the maximum reached nothing is added: existing pins can still be moved or removed, but
  // none is replaced.
  const poner = (p: Punto) => !lleno && setPines([...pines, p])
  const quitar = (pin: number) => setPines(pines.toSpliced(pin, 1))

  const alTocar = (e: PointerEvent) => {
    const punto = puntoEn(e, e.currentTarget)
    // One touch at a time: a second finger is ignored until the first is released, and so are
    // mouse buttons other than the main one.
    if (toque.current || e.button || !punto) return
    // With the capture, movement and release keep arriving here even if the finger leaves the
    // image.
    e.currentTarget.setPointerCapture(e.pointerId)
    const pin = pinBajoDedo(pines, punto, e.currentTarget.clientWidth, e.currentTarget.clientHeight)
    toque.current = { dedo: e.pointerId, pin, x: e.clientX, y: e.clientY, movido: false }
    setCogido(pin)
  }
  const alMover = (e: PointerEvent) => {
    const { current: suyo } = toque
    // A touch that began on empty ground moves nothing; its pin is placed at the point of release.
    if (suyo?.dedo !== e.pointerId || suyo.pin < 0) return
    // Once true it stays true, so a pin dragged away and brought back to its starting point is not
    // taken for a tap and removed. A shift of 3 and 4 px measures 5 and does not count yet; 6 and
    // 8 measure 10 and do.
    suyo.movido ||= Math.hypot(e.clientX - suyo.x, e.clientY - suyo.y) >= ARRASTRE
    const punto = puntoEn(e, e.currentTarget)
    if (suyo.movido && punto) setPines(pines.with(suyo.pin, punto))
  }
  // Also handles the loss of the capture, which follows a normal release and a cancelled touch
  // alike. After a release the ref is already null and nothing happens; after a cancellation it
  // ends the touch without adding or removing a pin.
  const soltar = (e: PointerEvent) => {
    const { current: suyo } = toque
    if (suyo?.dedo !== e.pointerId) return null
    toque.current = null
    setCogido(-1)
    return suyo
  }
  const alSoltar = (e: PointerEvent) => {
    // Goes before the check on the point, so that the touch ends even when there is no point;
    // otherwise alTocar would go on rejecting new touches.
    const suyo = soltar(e)
    const punto = puntoEn(e, e.currentTarget)
    if (!suyo || !punto) return
    if (suyo.pin < 0) poner(punto)
    else if (!suyo.movido) quitar(suyo.pin)
  }

  return (
    <>
      <p className="-mt-3 text-sm text-tinta-suave baja:order-1 baja:mt-0">{t.pin.instr(maximo)}</p>
      <div
        role="img"
        aria-label={t.pin.imagen(d.titulo, pines.length)}
        // Con las flechas abiertas, la imagen deja sitio y no se va de la vista.
        className={`superficie superficie-pin ${conFlechas ? 'sticky top-[calc(var(--cabecera)+0.5rem)] z-1 [--alto:34cqh]' : ''}`}
        style={{ aspectRatio: proporcion, width: `min(100%, ${proporcion} * var(--alto))` }}
        onPointerDown={alTocar}
        onPointerMove={alMover}
        onPointerUp={alSoltar}
        onLostPointerCapture={soltar}
      >
        {d.imagenFondo && <img src={d.imagenFondo} alt="" draggable={false} />}
        {pines.map((p, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: su número es su sitio
          <MarcaPin key={i} n={i + 1} p={p} activo={i === cogido} />
        ))}
        {conFlechas && (
          <span
            className="pointer-events-none absolute size-10 -translate-1/2 rounded-full border-3 border-tinta border-dashed bg-papel/40"
            style={{ left: `${cursor.x * 100}%`, top: `${cursor.y * 100}%` }}
          />
        )}
      </div>
      <div className="flex flex-wrap items-center justify-between gap-x-4">
        <p aria-live="polite" className={lleno ? 'basis-full text-sm' : 'titular text-xl'}>
          {lleno ? t.pin.lleno : t.pin.cuenta(pines.length, maximo)}
        </p>
        <button
          type="button"
          aria-expanded={conFlechas}
          className="flex min-h-11 shrink-0 items-center gap-2 font-display font-semibold text-primario"
          onClick={() => setConFlechas(!conFlechas)}
        >
          <Keyboard className="size-5.5" aria-hidden="true" />
          {conFlechas ? t.pin.sinFlechas : t.pin.conFlechas}
        </button>
      </div>
      {conFlechas && (
        <ColocarConFlechas
          cursor={cursor}
          mover={setCursor}
          poner={lleno ? undefined : () => poner(cursor)}
        />
      )}
      {pines.length > 0 && (
        <ol aria-label={t.pin.tusPines} className="border-linea border-b">
          {pines.map((p, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: al quitar uno, el siguiente toma su número y su foco
            <li key={i} className="flex min-h-12 items-center gap-3 border-linea border-t text-sm">
              <MarcaPin n={i + 1} />
              {t.pin.pinN(i + 1, Math.round(p.x * 100), Math.round(p.y * 100))}
              <button
                type="button"
                aria-label={t.pin.quitarPin(i + 1)}
                className="redondo -mr-2.5 ml-auto size-11"
                onClick={() => quitar(i)}
              >
                <X className="size-5" aria-hidden="true" />
              </button>
            </li>
          ))}
        </ol>
      )}
      <BotonEnviar
        listo={pines.length > 0}
        enviando={envio.enviando}
        texto={pines.length ? t.pin.enviar(pines.length) : t.pin.ponUno}
        onEnviar={() => envio.enviar(respuesta)}
      />
    </>
  )
}
