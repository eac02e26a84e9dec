/** Las insignias propias: el aviso de cada una nueva y la lista del final. */
import { useEffect, useState } from 'react'
import { type IdInsignia, INSIGNIAS } from '#shared/modos'
import { IconoInsignia } from '@/components/ui/iconos-juego'
import { nombreInsignia, useTextosMovil } from '../useTextosMovil'

/**
 * Time on screen for one badge, not for the whole queue: three new ones in a row take up to 12
 * seconds.
 */
const AVISO_MS = 4000

export function AvisoInsignia({ insignias }: { insignias: IdInsignia[] }) {
  const t = useTextosMovil()
  // Joining the ids lets lists be compared by content. A new array with the same badges gives the
  // same key and announces nothing.
  const clave = insignias.join(',')
  // Las que ya se tenían al abrir la página no se anuncian.
  const [vistas, setVistas] = useState(clave)
  const [cola, setCola] = useState<IdInsignia[]>([])
  // State is adjusted during render, and storing the new key makes the next pass skip this block,
  // so it does not loop. Going from 'a' to 'a,b' queues only 'b'; losing a badge queues nothing.
  if (clave !== vistas) {
    const previas = vistas.split(',')
    setVistas(clave)
    setCola([...cola, ...insignias.filter(id => !previas.includes(id))])
  }
  const [primera] = cola
  // Works on the queue as it is when it runs, so badges added after the timer was set are kept.
  const quitar = () => setCola(ids => ids.slice(1))
  // biome-ignore lint/correctness/useExhaustiveDependencies: el tiempo es de la primera, aunque lleguen otras
  useEffect(() => {
    // The timer follows the first badge: a tap closes it early, the cleanup cancels its timer, and
    // the next one gets its full time.
    if (!primera) return
    const reloj = setTimeout(quitar, AVISO_MS)
    return () => clearTimeout(reloj)
  }, [primera])
  // The container stays mounted while empty and hides itself. An id that INSIGNIAS does not know
  // draws no button but still uses up its turn in the queue.
  return (
    <div className="z-1 empty:hidden">
      {primera && Object.hasOwn(INSIGNIAS, primera) && (
        <button
          type="button"
          onClick={quitar}
          className="flex size-full animate-entrar items-center gap-3 rounded-tarjeta border-2 border-tinta bg-limon px-4 text-left shadow-pegatina-sm"
        >
          <span className="animate-latir text-3xl">
            <IconoInsignia insignia={primera} />
          </span>
          <span data-voz="4">
            <span className="block text-sm leading-tight">{t.modos.insigniaNueva}</span>{' '}
            <span className="font-display font-semibold text-lg leading-tight">
              {nombreInsignia(t, primera, INSIGNIAS[primera].nombre)}
            </span>
          </span>
          <span className="sr-only">{t.modos.tocaCerrar}</span>
        </button>
      )}
    </div>
  )
}

/**
 * Returns nothing for an empty list, so the heading never appears alone.
 */
export function ListaInsignias({ insignias }: { insignias: IdInsignia[] }) {
  const t = useTextosMovil()
  if (!insignias.length) return null
  return (
    <section>
      <h2 className="titular mb-2 text-base">{t.modos.tusInsignias}</h2>
      <ChipsInsignias insignias={insignias} className="justify-center" />
    </section>
  )
}

/**
 * Unlike the notice, this list does show an id missing from INSIGNIAS, passing the id itself as
 * the name.
 */
export function ChipsInsignias({
  insignias,
  className = '',
}: {
  insignias: IdInsignia[]
  className?: string
}) {
  const t = useTextosMovil()
  return (
    <ul className={`flex flex-wrap gap-2 ${className}`}>
      {insignias.map(id => (
        <li key={id} className="pastilla">
          <IconoInsignia insignia={id} />
          {nombreInsignia(t, id, INSIGNIAS[id]?.nombre ?? id)}
        </li>
      ))}
    </ul>
  )
}
