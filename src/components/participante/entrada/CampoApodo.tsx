import type { Ref } from 'react'
import { MAX_APODO } from '#shared/sesion'
import { cortar } from '#shared/textos'
import { useTextosMovil } from '../useTextosMovil'

interface Props {
  ref: Ref<HTMLInputElement>
  avatar: string
  valor: string
  error: string
  enterKeyHint: 'next' | 'go'
  onCambio: (apodo: string) => void
}

export function CampoApodo({ ref, avatar, valor, error, enterKeyHint, onCambio }: Props) {
  const t = useTextosMovil().entrada
  return (
    <div>
      <label htmlFor="apodo" className="titular mb-2.5 block text-lg">
        {t.tuApodo}
      </label>
      <div className="flex items-center gap-3">
        <span className="emoji text-[2.5rem]" aria-hidden="true">
          {avatar}
        </span>
        <input
          ref={ref}
          id="apodo"
          className="campo min-w-0 flex-1"
          maxLength={MAX_APODO}
          autoComplete="nickname"
          autoCapitalize="words"
          enterKeyHint={enterKeyHint}
          placeholder={t.apodoPlaceholder}
          aria-invalid={error !== ''}
          aria-describedby="apodo-aviso apodo-ayuda"
          value={valor}
          onChange={e => onCambio(cortar(e.target.value, MAX_APODO))}
        />
      </div>
      <p id="apodo-aviso" role="alert" className="mt-2 font-semibold text-error empty:hidden">
        {error}
      </p>
      <p id="apodo-ayuda" className="mt-2 text-sm text-tinta-suave">
        {t.apodoAyuda(valor.length, MAX_APODO)}
      </p>
    </div>
  )
}

/** En modo seguro el apodo lo pone la sala. */
export function NombreDivertido({ avatar }: { avatar: string }) {
  const t = useTextosMovil().entrada
  return (
    <div role="status" className="cristal-claro flex items-center gap-4 rounded-tarjeta p-4">
      <span className="emoji text-[2.75rem]" aria-hidden="true">
        {avatar}
      </span>
      <p>
        <b className="titular block text-lg">{t.nombreDivertido}</b>
        <span className="text-sm text-tinta-suave">{t.nombreDivertidoAyuda}</span>
      </p>
    </div>
  )
}
