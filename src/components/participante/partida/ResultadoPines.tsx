/*
 * Draws the slide's image with the room's pins, the viewer's own and, once known, the correct
 * zone, followed by a legend and the totals. Positions are fractions of the image, so they become
 * percentages and fit any screen size. The same proporcion shapes the box and goes into the hit
 * test, so what is seen and what is judged agree.
 */
import { pinDentro } from '#shared/geometria'
import type { Respuesta } from '#shared/respuestas'
import type { ResultadosDe } from '#shared/resultados'
import type { DiapositivaPublicaDe } from '#shared/vistas'
import { MarcaPin } from '../respuestas/MarcaPin'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  d: DiapositivaPublicaDe<'pin'>
  r: ResultadosDe<'pines'>
  miRespuesta: Respuesta | null
  pro: boolean
}

export function ResultadoPines({ d, r, miRespuesta, pro }: Props) {
  const t = useTextosMovil().pin
  // A ratio of zero or less can't shape the box, so 4:3 is used.
  const proporcion = d.proporcion > 0 ? d.proporcion : 4 / 3
  // No answer, or one of another type, counts as no pins.
  const mios = miRespuesta?.tipo === 'pin' ? miRespuesta.pines : []
  const zona = r.zonaCorrecta
  // One pin inside is enough. With zona undefined this is undefined too, not false, and the
  // verdict at the end stays out; it also stays out when the viewer placed no pins.
  const dentro = zona && mios.some(p => pinDentro(p, zona, proporcion))
  // Null means unknown and hides the line; zero hits still produce a text.
  const aciertos = r.aciertos === undefined ? null : t.aciertos(Math.round(r.aciertos))
  // Only what is drawn for the viewer gets an entry, apart from the room's, which is always
  // listed.
  const leyenda = [
    { texto: t.leyendaSala, clase: 'bg-uva' },
    ...(mios.length ? [{ texto: t.leyendaTuyos, clase: 'bg-chicle' }] : []),
    ...(zona ? [{ texto: t.leyendaZona, clase: 'border-2 border-exito border-dashed' }] : []),
  ]
  // radio is a fraction of the width and is doubled to get the diameter: 0.1 gives a circle 20%
  // wide. Marks are shifted back by half their size so that their centre, not their corner, falls
  // on the point.
  return (
    <>
      <h2 className="mb-2 text-sm text-tinta-suave">{t.resultado}</h2>
      <div
        role="img"
        aria-label={[t.total(r.pines.length), aciertos].filter(Boolean).join('. ')}
        className="relative overflow-hidden rounded-boton"
        style={{ aspectRatio: proporcion }}
      >
        <img src={d.imagenFondo} alt="" className="absolute size-full" />
        {zona && (
          <span
            className="absolute aspect-square -translate-1/2 rounded-full border-3 border-exito border-dashed bg-exito/15"
            style={{ left: `${zona.x * 100}%`, top: `${zona.y * 100}%`, width: `${zona.radio * 200}%` }}
          />
        )}
        {r.pines.map((p, i) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: los pines no tienen otra identidad
            key={i}
            className="absolute size-3 -translate-1/2 rounded-full bg-uva/60"
            style={{ left: `${p.x * 100}%`, top: `${p.y * 100}%` }}
          />
        ))}
        {mios.map((p, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: su número es su sitio
          <MarcaPin key={i} n={i + 1} p={p} />
        ))}
      </div>
      <ul className="mt-2 flex flex-wrap gap-x-4 gap-y-1 text-sm">
        {leyenda.map(({ texto, clase }) => (
          <li key={texto} className="flex items-center gap-1.5">
            <span className={`size-3 rounded-full ${clase}`} aria-hidden="true" />
            {texto}
          </li>
        ))}
      </ul>
      <p className="mt-3 font-semibold">{t.total(r.pines.length)}</p>
      {aciertos && <p className="text-sm text-tinta-suave">{aciertos}</p>}
      {dentro !== undefined && mios.length > 0 && (
        <p
          className={`mt-3 rounded-boton px-3 py-2 font-semibold ${dentro ? 'bg-exito text-papel' : 'bg-tinta/5'}`}
        >
          {dentro ? (pro ? t.dentroPro : t.dentro) : t.fuera}
        </p>
      )}
    </>
  )
}
