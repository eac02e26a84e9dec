/** Lo que se elige tocando al entrar: avatar y equipo. */
import { Check, Shuffle } from 'lucide-react'
import type { Equipo } from '#shared/puntuacion'
import { AVATARES } from '#shared/sesion'
import { usarTextos } from '../usarTextos'

const FOCO = 'cursor-pointer has-focus-visible:outline-3 has-focus-visible:outline-offset-3'

export function SelectorAvatar({ valor, onCambio }: { valor: string; onCambio: (avatar: string) => void }) {
  const t = usarTextos().entrada
  return (
    <fieldset>
      <legend className="titular mb-2.5 text-lg">{t.eligeAvatar}</legend>
      <div className="grid grid-cols-6 gap-2">
        {AVATARES.map(avatar => (
          <label
            key={avatar}
            className={`grid aspect-square place-items-center rounded-boton border-2 emoji text-[1.75rem] ${FOCO} ${
              avatar === valor
                ? 'border-tinta bg-limon shadow-pegatina-sm'
                : 'border-transparent bg-papel ring-1 ring-tinta/12'
            }`}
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
  onCambio: (id: string | null) => void
}

export function SelectorEquipo({ equipos, valor, onCambio }: PropsEquipo) {
  const t = usarTextos().entrada
  const opcion = (id: string | null, nombre: string, clase: string) => (
    <label
      key={id ?? ''}
      className={`flex min-h-13 items-center gap-2 rounded-boton border-2 px-4 font-display font-semibold text-lg leading-tight ${FOCO} ${clase} ${
        id === valor ? 'border-tinta shadow-pegatina-sm' : 'border-tinta/12'
      }`}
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
  return (
    <fieldset>
      <legend className="titular text-lg">{t.eligeEquipo}</legend>
      <p className="mt-1 mb-2.5 text-sm text-tinta-suave">{t.equipoAutoAyuda}</p>
      <div className="grid grid-cols-2 gap-2">
        {opcion(null, t.equipoAuto, 'col-span-2 bg-papel')}
        {equipos.map(({ id, nombre, color }) =>
          opcion(id, nombre, color === 'limon' ? 'bg-limon' : `bg-${color}-claro`),
        )}
      </div>
    </fieldset>
  )
}
