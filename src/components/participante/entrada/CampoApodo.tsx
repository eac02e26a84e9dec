import type { ReactNode, Ref } from 'react'
import { MAX_APODO } from '#shared/sesion'
import { cortar } from '#shared/textos'
import { useTextosMovil } from '../useTextosMovil'

/** Quién vas a ser: lo único que se mira al entrar. En pro no hay animal: la sala verá una inicial. */
const Pegatina = ({ avatar, children }: { avatar: string; children: ReactNode }) => (
  <div className="burbuja bg-limon px-4 pt-3 pb-4 text-center [.ambiente-pro_&]:bg-papel">
    <p className="emoji text-[7.5rem] baja:text-[4.5rem] [.ambiente-pro_&]:hidden" aria-hidden="true">
      {avatar}
    </p>
    {children}
  </div>
)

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
    <Pegatina avatar={avatar}>
      <label htmlFor="apodo" className="titular my-2 block text-xl">
        {t.tuApodo}
      </label>
      <input
        ref={ref}
        id="apodo"
        className="campo text-center"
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
      <p id="apodo-aviso" role="alert" className="mt-2 font-semibold text-error empty:hidden">
        {error}
      </p>
      <p id="apodo-ayuda" className="mt-2 text-balance text-sm">
        {t.apodoAyuda(valor.length, MAX_APODO)}
      </p>
    </Pegatina>
  )
}

/** En modo seguro el apodo lo pone la sala. */
export function NombreDivertido({ avatar, pro }: { avatar: string; pro: boolean }) {
  const t = useTextosMovil().entrada
  return (
    <Pegatina avatar={avatar}>
      <p role="status" className="mt-2">
        <b className="titular block text-xl">{t.nombreDivertido}</b>
        <span className="mt-1 block text-sm">{pro ? t.nombreDivertidoAyudaPro : t.nombreDivertidoAyuda}</span>
      </p>
    </Pegatina>
  )
}
