/*
 * Draws one question of the report as a list item, with the answer given, the correct one when it
 * adds something, and a foot with verdict and points. Two readings of the question drive it:
 * `como` picks colours and label, and `daPuntos` decides whether the points appear. They are kept
 * apart because a question with no verdict can still give points.
 */
import type { PreguntaInforme as Pregunta } from '#shared/informes'
import { useTextosMovil } from '../useTextosMovil'

/**
 * Indexed by `como`: `borde` frames the whole item and `estado` fills the verdict label.
 */
const ESTADOS = {
  bien: { borde: 'border-exito', estado: 'bg-exito text-papel' },
  mal: { borde: 'border-error', estado: 'bg-error text-papel' },
  neutra: { borde: 'border-linea', estado: 'bg-linea text-tinta' },
}

/** Una pregunta, lo que se respondió y, si hacía falta otra cosa, lo que era. */
export function PreguntaInforme({ pregunta: p }: { pregunta: Pregunta }) {
  const textos = useTextosMovil()
  const t = textos.informe
  // A verdict needs a question with points and an `acertada` that isn't null; lacking either, it
  // is neutral, even if `acertada` is true.
  const como = !p.conPuntos || p.acertada === null ? 'neutra' : p.acertada ? 'bien' : 'mal'
  const { borde, estado } = ESTADOS[como]
  // Una caza o un dibujo votado también los dan.
  const daPuntos = p.conPuntos || p.puntos !== 0
  // The foot changes with both readings: a neutral question worth 50 shows just +50, a neutral one
  // without points just the `sinPuntos` label, and one with a verdict shows label and points, even
  // when they are 0.
  return (
    <li
      className={`grid break-inside-avoid grid-cols-[2rem_1fr] content-start items-start gap-x-3 gap-y-1 rounded-tarjeta border-2 bg-papel p-4 *:col-start-2 ${borde}`}
    >
      <span className="redondo col-start-1! size-8 bg-tinta font-display font-semibold text-crema print:border-2 print:border-tinta print:bg-transparent print:text-tinta">
        {p.indice + 1}
      </span>
      {p.titulo && <h3 className="titular self-center text-lg">{p.titulo}</h3>}
      <p className="wrap-anywhere">
        {t.tuRespuesta}: <b>{p.tuRespuesta ?? t.sinRespuesta}</b>
      </p>
      {p.correcta !== null && como !== 'bien' && (
        <p className="wrap-anywhere text-exito">
          {t.correcta}: <b className="titular text-xl">{p.correcta}</b>
        </p>
      )}
      <p className="mt-1 flex flex-wrap items-center justify-between gap-x-3 text-sm">
        {(como !== 'neutra' || !daPuntos) && (
          <span
            className={`etiqueta print:border print:border-current print:bg-transparent print:text-tinta ${estado}`}
          >
            {como === 'neutra' ? t.sinPuntos : como === 'bien' ? `✓ ${t.acertada}` : `✗ ${t.fallada}`}
          </span>
        )}
        {daPuntos && (
          <span>
            {t.puntos}:{' '}
            <b>
              {p.puntos > 0 && '+'}
              {textos.n(p.puntos)}
            </b>
          </span>
        )}
      </p>
    </li>
  )
}
