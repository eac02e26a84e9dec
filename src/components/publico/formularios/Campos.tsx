'use client'
/** Las piezas de los formularios de las cuentas: cada campo se oye con su ayuda, sus requisitos y su error. */
import { Check, Eye, EyeOff, X } from 'lucide-react'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { IconoWeb } from '../IconoWeb'
import { useTextos } from '../idioma'
import type { Requisito } from './requisitos'

const CAMPO = `min-h-14 w-full rounded-boton border-2 border-tinta bg-papel px-4 text-lg outline-limon
  focus:outline-4 focus:outline-offset-0 aria-invalid:border-error`

/** Los identificadores que describen un campo; ninguno, si no hay. */
const describir = (...ids: (string | false | undefined)[]) => ids.filter(Boolean).join(' ') || undefined

interface PropsRotulado {
  id: string
  etiqueta: string
  /** Al otro lado de la etiqueta. */
  extra?: ReactNode
  error?: string
  children: ReactNode
}

/** Un campo con su etiqueta encima y su error debajo. */
const Rotulado = ({ id, etiqueta, extra, error, children }: PropsRotulado) => (
  <div className="flex flex-col gap-2">
    <div className="flex flex-wrap items-baseline justify-between gap-x-4">
      <label htmlFor={id} className="font-display font-semibold text-lg leading-tight">
        {etiqueta}
      </label>
      {extra}
    </div>
    {children}
    {error && <ErrorCampo id={`${id}-error`}>{error}</ErrorCampo>}
  </div>
)

type PropsCampo = ComponentProps<'input'> & Omit<PropsRotulado, 'extra' | 'children'>

export function CampoTexto({
  id,
  etiqueta,
  error,
  ayuda,
  className = '',
  ...atributos
}: PropsCampo & { ayuda?: string }) {
  return (
    <Rotulado id={id} etiqueta={etiqueta} error={error}>
      {ayuda && (
        <p id={`${id}-ayuda`} className="text-tinta-suave">
          {ayuda}
        </p>
      )}
      <input
        {...atributos}
        id={id}
        aria-describedby={describir(ayuda && `${id}-ayuda`, error && `${id}-error`)}
        aria-invalid={error ? true : undefined}
        className={`${CAMPO} ${className}`}
      />
    </Rotulado>
  )
}

/** El correo de una cuenta; `autoComplete`, según se pida para entrar o para otra cosa. */
export const CampoCorreo = ({ error, autoComplete }: Pick<PropsCampo, 'error' | 'autoComplete'>) => (
  <CampoTexto
    id="correo"
    etiqueta={useTextos().cuentas.campos.correo}
    error={error}
    type="email"
    name="email"
    autoComplete={autoComplete}
    inputMode="email"
    autoCapitalize="none"
    spellCheck={false}
    required
  />
)

type PropsContrasena = PropsCampo & Pick<PropsRotulado, 'extra'> & { requisitos?: Requisito[] }

export function CampoContrasena({ id, etiqueta, error, requisitos, extra, ...atributos }: PropsContrasena) {
  const { contrasena: t } = useTextos().cuentas
  const [visible, setVisible] = useState(false)
  return (
    <Rotulado id={id} etiqueta={etiqueta} extra={extra} error={error}>
      <div className="relative">
        <input
          autoCapitalize="none"
          spellCheck={false}
          {...atributos}
          id={id}
          type={visible ? 'text' : 'password'}
          aria-describedby={describir(requisitos && `${id}-req`, error && `${id}-error`)}
          aria-invalid={error ? true : undefined}
          className={`${CAMPO} pr-32`}
        />
        <button
          type="button"
          aria-pressed={visible}
          aria-controls={id}
          onClick={() => setVisible(!visible)}
          className="absolute inset-y-1.5 right-1.5 flex items-center gap-2 rounded-[0.6rem] px-3 font-semibold text-primario hover:bg-tinta/5"
        >
          <IconoWeb icono={visible ? EyeOff : Eye} className="size-5" />
          <span>
            {visible ? t.ocultar : t.mostrar}
            <span className="sr-only">{t.sufijoBoton}</span>
          </span>
        </button>
      </div>
      {requisitos && <ListaRequisitos id={`${id}-req`} requisitos={requisitos} />}
    </Rotulado>
  )
}

function ListaRequisitos({ id, requisitos }: { id: string; requisitos: Requisito[] }) {
  const { contrasena: t } = useTextos().cuentas
  return (
    <>
      {/* Con el nombre dentro de la lista, al llegar al campo se oiría solo el nombre. */}
      <span id={`${id}-nombre`} hidden>
        {t.requisitos}
      </span>
      <ul id={id} aria-labelledby={`${id}-nombre`} className="flex flex-col gap-1 text-sm">
        {requisitos.map(({ texto, ok }) => (
          <li key={texto} className={`flex items-center gap-2 ${ok ? 'text-exito' : 'text-tinta-suave'}`}>
            <span
              aria-hidden="true"
              className={`grid size-5 shrink-0 place-items-center rounded-full ${ok ? 'bg-exito text-papel' : 'border-2 border-current/50'}`}
            >
              {ok && <IconoWeb icono={Check} className="size-3.5" />}
            </span>
            <span>
              {texto}
              <span className="sr-only">{ok ? t.cumplido : t.pendiente}</span>
            </span>
          </li>
        ))}
      </ul>
    </>
  )
}

interface PropsCasilla extends ComponentProps<'input'> {
  id: string
  error?: string
}

/** Lo de dentro es su etiqueta, y puede llevar enlaces. */
export function CasillaVerificacion({ id, error, children, ...atributos }: PropsCasilla) {
  return (
    <div className="flex flex-col gap-2">
      <div className="flex gap-3 py-2">
        <span className="grid size-6 shrink-0 *:col-start-1 *:row-start-1">
          <input
            {...atributos}
            id={id}
            type="checkbox"
            aria-describedby={describir(error && `${id}-error`)}
            aria-invalid={error ? true : undefined}
            className="peer appearance-none rounded-md border-2 border-tinta bg-papel checked:bg-primario aria-invalid:border-error"
          />
          <IconoWeb
            icono={Check}
            className="pointer-events-none invisible m-auto size-5 text-papel peer-checked:visible"
          />
        </span>
        <label htmlFor={id}>{children}</label>
      </div>
      {error && <ErrorCampo id={`${id}-error`}>{error}</ErrorCampo>}
    </div>
  )
}

export const ErrorCampo = ({ id, children }: { id: string; children: string }) => (
  <p id={id} className="flex gap-2 font-semibold text-error">
    <IconoWeb icono={X} className="mt-0.5 size-5" />
    {children}
  </p>
)
