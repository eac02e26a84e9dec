/*
 * Draws the scoreboard of a hunt: the first three rows plus the viewer's own row, or their team's,
 * when it falls further down. puestosBusqueda pairs the rows with their places, the list is marked
 * and cut, and what is left becomes one list item per row, with QuienEs drawing the picture beside
 * the name. Places, finds and points stay hidden until some row has found a clue.
 */
import { MapPin } from 'lucide-react'
import { puestosBusqueda } from '#shared/caza'
import type { FilaBusqueda, ResultadosDe } from '#shared/resultados'
import type { VistaParticipante } from '#shared/vistas'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { COLORES_FICHA, colorNota } from '@/components/ui/paleta'
import { Avatar } from '../piezas/Avatar'
import { useTextosBusqueda } from '../textosBusqueda'
import { useTextosMovil } from '../useTextosMovil'
import { esFilaPropia } from './estadoPistas'

interface Props {
  res: ResultadosDe<'busqueda'>
  vista: VistaParticipante
}

/** Las tres primeras filas y, si no está en ellas, la propia. */
export function MarcadorBusqueda({ res, vista }: Props) {
  const t = useTextosBusqueda().busqueda
  const { ordinal, n } = useTextosMovil()
  // Places are attached before the cut, so a row that survives only because it is the viewer's
  // still shows its real place. The cut goes by position in the list, not by place, so ties never
  // let in a fourth row: with ten rows, an own row at index 6 gives four items and one at index 1
  // gives three.
  const filas = puestosBusqueda(res.marcador)
    .map(([fila, puesto]) => ({ ...fila, puesto, propia: esFilaPropia(vista, fila.id) }))
    .filter((f, i) => i < 3 || f.propia)
  if (!filas.length) return null
  // Antes de la primera pista solo hay nombres.
  const conCifras = res.marcador.some(f => f.encontradas > 0)
  return (
    <section>
      <div className="mb-1 flex flex-wrap items-baseline justify-between gap-x-3">
        <h2 className="titular text-xl">{t.marcador}</h2>
        {conCifras && vista.equipo && <p className="text-sm text-tinta-suave">{t.puntosDeEquipo}</p>}
      </div>
      <ol>
        {filas.map(f => (
          <li
            key={f.id}
            className={`flex min-h-12 items-center gap-2 rounded-boton px-2 font-semibold ${f.propia ? 'bg-limon-claro' : ''}`}
          >
            {conCifras && <span className="min-w-8 shrink-0">{f.puesto && ordinal(f.puesto)}</span>}
            <QuienEs fila={f} pro={vista.ambiente === 'pro'} />
            <EnUnaLinea texto={f.propia ? `${f.nombre} (${t.tu})` : f.nombre} className="flex-1" />
            {conCifras && (
              <>
                <span className="shrink-0 tabular-nums">
                  <IconoEnLinea icono={MapPin} />
                  {t.encontradasN(f.encontradas)}
                </span>
                <span className="min-w-12 shrink-0 text-right tabular-nums">{n(f.puntos)}</span>
              </>
            )}
          </li>
        ))}
      </ol>
    </section>
  )
}

/** El de un equipo es el nombre de su color. */
function QuienEs({ fila: { nombre, avatar }, pro }: { fila: FilaBusqueda; pro: boolean }) {
  // A team's avatar is a key of COLORES_FICHA, drawn as a coloured disc. Object.hasOwn ignores
  // inherited keys such as "toString". This test goes before the pro one, so teams keep their disc
  // there too.
  if (Object.hasOwn(COLORES_FICHA, avatar))
    return (
      <span
        className="size-6 shrink-0 rounded-full border-2 border-tinta"
        style={colorNota(avatar)}
        aria-hidden="true"
      />
    )
  if (pro) return <Avatar persona={{ apodo: nombre, avatar }} pro className="size-8 text-xl" />
  return (
    <span className="emoji w-8 shrink-0 text-center text-2xl" aria-hidden="true">
      {avatar}
    </span>
  )
}
