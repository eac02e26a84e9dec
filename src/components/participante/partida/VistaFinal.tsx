/*
 * Renders the closing screen of a game: a title, the podium if there is one, the participant's own
 * place and points, whatever the game mode puts in its Final slot, badges and a goodbye. The view
 * decides everything, and no state is held here. The tone follows two facts, whether the
 * atmosphere is pro and whether the participant finished in the first three. Podio draws the
 * leading entries twice, once for the eye and once as a list for screen readers.
 */
import type { EntradaMarcador } from '#shared/puntuacion'
import type { VistaParticipante } from '#shared/vistas'
import { RanuraModo } from '../modos/ranuras'
import { Avatar } from '../piezas/Avatar'
import { MascotaPartida } from '../piezas/MascotaPartida'
import { usarTextos } from '../usarTextos'
import { ListaInsignias } from './insignias'

/**
 * Block height and colour by position, not by column, so two people tied at 1 both stand on the
 * tallest block. A position without an entry here falls back to h-12 in Podio.
 */
const BLOQUES: Record<number, string> = {
  1: 'h-28 bg-limon',
  2: 'h-20 bg-papel',
  3: 'h-14 bg-mango text-papel',
}

export function VistaFinalParticipante({ vista }: { vista: VistaParticipante }) {
  const t = usarTextos()
  const { yo, podio, fase } = vista
  const pro = vista.ambiente === 'pro'
  // A null position means no place and counts as off the podium; the card below then shows a dash
  // where the ordinal would go.
  const enPodio = yo.posicion !== null && yo.posicion <= 3
  const titulo = pro
    ? enPodio
      ? t.final.enPodioPro
      : t.final.finPro
    : enPodio
      ? t.final.enPodio
      : t.final.fin
  // In pro the phase makes no difference; elsewhere the text changes once the phase is 'cerrada'.
  const gracias = pro
    ? t.final.graciasPro
    : fase === 'cerrada'
      ? t.final.graciasCerrada
      : t.final.graciasPodio
  return (
    <section aria-live="polite" className="m-auto flex w-full flex-col items-center gap-5 text-center">
      <MascotaPartida expresion="celebrando" pro={pro} tamano={112} className="-mb-4" />
      <h1 className="titular text-[2rem]">{titulo}</h1>
      {podio?.length ? <Podio podio={podio} pro={pro} /> : null}
      <div className="cristal-claro flex w-full items-center gap-3 whitespace-nowrap rounded-tarjeta px-4 py-4 text-left">
        {!pro && (
          <span className="emoji text-[2.75rem]" aria-hidden="true">
            {yo.avatar}
          </span>
        )}
        <div className="grow">
          <p>{t.final.tuPuesto}</p>
          <p className="mt-1 flex flex-wrap items-baseline justify-between gap-x-3">
            <span className="cifra text-[2.5rem]">{yo.posicion ? t.ordinal(yo.posicion) : '—'}</span>
            <span className="titular text-lg">{t.puntosN(yo.puntos)}</span>
          </p>
        </div>
      </div>
      <RanuraModo vista={vista} nombre="Final" />
      <ListaInsignias insignias={yo.insignias} />
      <p className="text-tinta-suave">{gracias}</p>
    </section>
  )
}

/** El primero, en el centro; quien empata comparte bloque, no sitio. */
function Podio({ podio, pro }: { podio: EntradaMarcador[]; pro: boolean }) {
  const t = usarTextos()
  // Puts second on the left, first in the centre and third on the right, trusting that podio
  // arrives in ranking order. The filter drops missing places: with two entries the columns are
  // second and first, with one just the first.
  const columnas = [podio[1], podio[0], podio[2]].filter(x => x !== undefined)
  // The drawn columns are hidden from assistive technology because their visual order is not the
  // ranking. The sr-only list repeats the entries in the order of podio, with points included.
  return (
    <>
      <div aria-hidden="true" className="flex w-full items-end justify-center gap-2">
        {columnas.map(p => (
          <div key={p.participanteId} className="w-1/3 min-w-0">
            {pro ? (
              <Avatar persona={p} pro className="mx-auto mb-1 size-10 text-2xl" />
            ) : (
              <p className="emoji text-4xl">{p.avatar}</p>
            )}
            <p className="titular truncate text-sm leading-relaxed">{p.apodo}</p>
            <div
              className={`cifra grid place-items-center rounded-t-boton border-[2.5px] border-tinta text-[2rem] ${BLOQUES[p.posicion] ?? 'h-12'}`}
            >
              {p.posicion}
            </div>
          </div>
        ))}
      </div>
      <ol className="sr-only">
        {podio.map(p => (
          <li key={p.participanteId}>{t.final.puesto(p.posicion, p.apodo, p.puntos)}</li>
        ))}
      </ol>
    </>
  )
}
