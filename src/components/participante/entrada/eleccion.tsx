/** Lo que se elige tocando al entrar: avatar y equipo. */
import { Check, Shuffle } from 'lucide-react'
import type { Equipo } from '#shared/puntuacion'
import { AVATARES } from '#shared/sesion'
import { CLASES_FONDO } from '@/components/ui/paleta'
import { useTextosMovil } from '../useTextosMovil'

/**
 * Native radios sharing one `name` give a single choice and arrow-key movement. They are hidden
 * only from sight with `sr-only`, so they keep focus, and the label shows the selection through
 * `has-checked`. The emoji is hidden from screen readers because the input already carries its
 * name. If `valor` is not in `AVATARES`, none is checked.
 */
export function SelectorAvatar({ valor, onCambio }: { valor: string; onCambio: (avatar: string) => void }) {
  const t = useTextosMovil().entrada
  return (
    <fieldset>
      <legend className="titular mb-2.5 text-lg">{t.eligeAvatar}</legend>
      <div className="grid grid-cols-6 gap-2">
        {AVATARES.map(avatar => (
          <label
            key={avatar}
            className="opcion emoji grid aspect-square place-items-center border-transparent text-[1.75rem] ring-1 ring-tinta/12 has-checked:border-tinta has-checked:shadow-pegatina-sm has-checked:ring-0"
          >
            <input
              type="radio"
              name="avatar"
              className="sr-only"
              aria-label={t.avatar(avatar)}
              checked={avatar === valor}
              onChange={() => onCambio(avatar)}
            />
            <span aria-hidden="true">{avatar}</span>
          </label>
        ))}
      </div>
    </fieldset>
  )
}

interface PropsEquipo {
  equipos: Equipo[]
  /** Null: lo pone la sala. */
  valor: string | null
  /**
   * Receives null when the automatic option is picked, the same meaning null has in `valor`.
   */
  onCambio: (id: string | null) => void
}

export function SelectorEquipo({ equipos, valor, onCambio }: PropsEquipo) {
  const t = useTextosMovil().entrada
  // Draws both the automatic option and the real teams, so they form one radio group. The
  // comparison is strict: with `valor` null the automatic option gets the check mark; with a
  // team's id that team gets it and the automatic one goes back to the shuffle icon. React keys
  // cannot tell null apart from a missing key, hence the `?? ''`.
  const opcion = (id: string | null, nombre: string, clase: string) => (
    <label
      key={id ?? ''}
      className={`opcion flex min-h-13 items-center gap-2 px-4 font-display text-lg leading-tight has-checked:border-tinta has-checked:shadow-pegatina-sm ${clase}`}
    >
      <input
        type="radio"
        name="equipo"
        className="sr-only"
        checked={id === valor}
        onChange={() => onCambio(id)}
      />
      {id === valor ? (
        <Check className="size-5 shrink-0" strokeWidth={3} aria-hidden="true" />
      ) : (
        id === null && <Shuffle className="size-5 shrink-0" aria-hidden="true" />
      )}
      <span className="min-w-0 wrap-anywhere">{nombre}</span>
    </label>
  )
  // The automatic option goes first and spans both columns; each team takes its background from
  // its own colour.
  return (
    <fieldset>
      <legend className="titular text-lg">{t.eligeEquipo}</legend>
      <p className="mt-1 mb-2.5 text-sm text-tinta-suave">{t.equipoAutoAyuda}</p>
      <div className="grid grid-cols-2 gap-2">
        {opcion(null, t.equipoAuto, 'col-span-2 bg-papel')}
        {equipos.map(({ id, nombre, color }) => opcion(id, nombre, CLASES_FONDO[color]))}
      </div>
    </fieldset>
  )
}
