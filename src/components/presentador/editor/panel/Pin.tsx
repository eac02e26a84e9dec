/*
 * Lets the presenter choose the image to point at, mark the correct zone on it and set how many
 * pins each person gets. Taps, drags and arrow keys in Zona report only a centre, the slider
 * reports only a radius, and ponerZona merges either into the stored zone. Positions are fractions
 * of the image, from its top left corner, and the radius is a fraction of its width.
 */
import type { KeyboardEvent } from 'react'
import { tienePuntos } from '#shared/diapositivas'
import type { Punto, ZonaCorrecta } from '#shared/geometria'
import { RANGOS } from '#shared/limites'
import { acotarUnidad, useSeguirDedo } from '@/components/participante/respuestas/superficie'
import { porCiento } from '@/components/resultados/cifras'
import type { PropsCampos } from './campos'
import { CampoImagen } from './Imagenes'
import { BOTON_PANEL, FilaCuantos } from './piezas'

/**
 * Starting point while no zone is marked: the first tap takes its radius from here, and the first
 * arrow key its position too.
 */
const CENTRO: ZonaCorrecta = { x: 0.5, y: 0.5, radio: 0.1 }
/**
 * One key press moves the centre by 2% of the image's width or height.
 */
const PASO = 0.02
const FLECHAS: Record<string, [dx: number, dy: number]> = {
  ArrowLeft: [-PASO, 0],
  ArrowRight: [PASO, 0],
  ArrowUp: [0, -PASO],
  ArrowDown: [0, PASO],
}

/**
 * Width divided by height, kept between 0.2 and 5: an image of 4000 by 500 would give 8 and is
 * stored as 5. The size is only known once decoded, and if decoding fails the promise rejects and
 * the slide is not changed.
 */
async function proporcionDe(imagen: string): Promise<number> {
  const medida = new Image()
  medida.src = imagen
  await medida.decode()
  return Math.min(5, Math.max(0.2, medida.naturalWidth / medida.naturalHeight))
}

/**
 * A new image and its proportion are stored in a single change, after the wait, so the zone is
 * never drawn with one and not the other. Removing the image stores '' and hides the zone editor,
 * but keeps the proportion and the zone.
 */
export function CamposPin({ d, cambiar }: PropsCampos<'pin'>) {
  const { imagenFondo, proporcion, zonaCorrecta: zona } = d
  // Reads the zone from the latest slide, so moving the centre keeps the radius and resizing keeps
  // the centre.
  const ponerZona = (cambios: Partial<ZonaCorrecta>) =>
    cambiar(({ zonaCorrecta }) => ({ zonaCorrecta: { ...(zonaCorrecta ?? CENTRO), ...cambios } }))
  return (
    <>
      <CampoImagen
        etiqueta="Imagen para señalar"
        imagen={imagenFondo || undefined}
        onCambio={async imagen =>
          cambiar(
            imagen ? { imagenFondo: imagen, proporcion: await proporcionDe(imagen) } : { imagenFondo: '' },
          )
        }
      />
      {imagenFondo && (
        <>
          <p className="pb-2 text-sm text-tinta-suave">
            {tienePuntos(d)
              ? 'Toca dónde está la respuesta.'
              : 'Toca para marcar una zona correcta, si la hay.'}
          </p>
          <Zona imagen={imagenFondo} proporcion={proporcion} zona={zona} onCambio={ponerZona} />
          {zona && (
            <div className="flex items-center gap-3 pt-2">
              <label className="flex min-w-0 flex-1 items-center gap-3 font-medium">
                Tamaño
                <input
                  type="range"
                  min={RANGOS.radioPin[0]}
                  max={RANGOS.radioPin[1]}
                  step={0.01}
                  value={zona.radio}
                  aria-valuetext={`${porCiento(Math.round(zona.radio * 200))} del ancho`}
                  onChange={e => ponerZona({ radio: Number(e.target.value) })}
                  className="h-11 min-w-0 flex-1 accent-primario"
                />
              </label>
              <button type="button" className={BOTON_PANEL} onClick={() => cambiar({ zonaCorrecta: null })}>
                Quitar
              </button>
            </div>
          )}
        </>
      )}
      <FilaCuantos
        etiqueta="Pines por persona"
        cuantos={[1, 2, 3]}
        valor={d.maxPines}
        onCambio={maxPines => cambiar({ maxPines })}
      />
    </>
  )
}

interface PropsZona {
  imagen: string
  proporcion: number
  zona: ZonaCorrecta | null
  onCambio: (centro: Punto) => void
}

/** Se toca, se arrastra o se mueve con las flechas. */
function Zona({ imagen, proporcion, zona, onCambio }: PropsZona) {
  // Passes on x and y alone, so nothing else in the gesture's point ends up in the stored zone.
  const gestos = useSeguirDedo(({ x, y }) => onCambio({ x, y }))
  const alTeclear = (e: KeyboardEvent) => {
    const flecha = FLECHAS[e.key]
    if (!flecha) return
    // Only for the arrows, which would otherwise scroll the page; Tab and the other keys keep
    // working as usual.
    e.preventDefault()
    // With nothing marked, the right arrow starts at the middle and leaves the zone at x 0.52, y
    // 0.5.
    const { x, y } = zona ?? CENTRO
    onCambio({ x: acotarUnidad(x + flecha[0]), y: acotarUnidad(y + flecha[1]) })
  }
  // Read out as part of the label: x 0.25 and y 0.5 become 25 percent from the left and 50 from
  // the top.
  const donde = zona
    ? `al ${porCiento(Math.round(zona.x * 100))} desde la izquierda y al ${porCiento(Math.round(zona.y * 100))} desde arriba`
    : 'sin marcar'
  return (
    <div
      role="application"
      aria-label={`Zona correcta, ${donde}. Se mueve con las flechas.`}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: es una aplicación, y se lleva con las flechas
      tabIndex={0}
      onKeyDown={alTeclear}
      {...gestos}
      className="relative touch-none cursor-crosshair select-none overflow-hidden rounded-boton border border-borde bg-papel"
      style={{ aspectRatio: proporcion }}
    >
      <img src={imagen} alt="" draggable={false} className="size-full" />
      {zona && (
        <span
          className="pointer-events-none absolute aspect-square -translate-1/2 rounded-full border-3 border-exito bg-papel/50 outline-2 outline-papel"
          style={{ left: `${zona.x * 100}%`, top: `${zona.y * 100}%`, width: `${zona.radio * 200}%` }}
        />
      )}
    </div>
  )
}
