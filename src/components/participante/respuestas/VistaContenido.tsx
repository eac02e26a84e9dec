/*
 * Shows a slide that is only read. The 'unirse' design gets a fixed card built from the interface
 * texts; any other design shows whichever of title, subtitle and image the slide has, followed by
 * its body, which bloquesDe splits into blocks: arrays become bullet lists and the rest
 * paragraphs. In 'en_vivo' mode a closing line is added below.
 */
import { CircleCheck } from 'lucide-react'
import { bloquesDe } from '@/components/comun/bloques'
import { useLengua } from '../piezas/lengua'
import { useTextosMovil } from '../useTextosMovil'
import type { PanelPregunta } from './entrada'

/** Una diapositiva que se lee y no se responde. */
export function VistaContenido({ d, vista }: Pick<PanelPregunta<'contenido'>, 'd' | 'vista'>) {
  const t = useTextosMovil()
  // Both hooks run before the early return because React needs the same hook order on each render.
  // The language marks just the section with the slide's own words.
  const lengua = useLengua()
  // This card ignores the title, subtitle, image and body in d, so anything written there is not
  // shown.
  if (d.diseno === 'unirse')
    return (
      <section
        data-voz="1"
        className="cristal-claro m-auto flex w-full flex-col items-center gap-4 rounded-burbuja px-5 py-10 text-center"
      >
        <CircleCheck className="size-24 text-exito" strokeWidth={1.75} aria-hidden="true" />
        <h1 className="titular text-[2rem]">{t.contenido.yaDentro}</h1>
        <p className="max-w-72 text-balance text-lg text-tinta-suave">{t.contenido.yaDentroAyuda}</p>
      </section>
    )
  return (
    <section
      data-voz="1"
      lang={lengua}
      className="cristal-claro my-auto flex flex-col gap-4 rounded-burbuja p-6"
    >
      {d.titulo && (
        <h1 className={`titular ${d.diseno === 'grande' ? 'text-titular' : 'text-[2rem]'}`}>{d.titulo}</h1>
      )}
      {d.subtitulo && <p className="text-tinta-suave text-xl">{d.subtitulo}</p>}
      {d.imagen && <img src={d.imagen} alt="" className="max-h-56 w-full object-contain" />}
      {bloquesDe(d.cuerpo).map((bloque, i) =>
        Array.isArray(bloque) ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: el texto no cambia de orden
          <ul key={i} className="list-disc space-y-2 pl-5 text-lg marker:text-chicle">
            {bloque.map((linea, j) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: el texto no cambia de orden
              <li key={j}>{linea}</li>
            ))}
          </ul>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: el texto no cambia de orden
          <p key={i} className="text-lg">
            {bloque}
          </p>
        ),
      )}
      {vista.modo === 'en_vivo' && <p className="mt-4 text-tinta-suave">{t.respuestas.sigueCharla}</p>}
    </section>
  )
}
