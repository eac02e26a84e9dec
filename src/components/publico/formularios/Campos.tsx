'use client'
/** Las piezas de los formularios de las cuentas: cada campo se oye con su ayuda, sus requisitos y su error. */
import { type ComponentProps, type ReactNode, type Ref, useId, useState } from 'react'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { rellenar } from '../configIdiomas'
import { ENLACE, TITULO } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useTextos } from '../idioma'
import type { Requisito } from './requisitos'

/** El mensaje de cada campo, por su `id`, en el orden en que se leen. */
export type Errores = Record<string, string | undefined>

const ETIQUETA = 'font-display font-semibold text-lg leading-tight'
const CAMPO = `min-h-14 w-full rounded-boton border-2 border-tinta bg-papel px-4 text-lg outline-limon
  focus:outline-4 focus:outline-offset-0 aria-invalid:border-error`

/** Los identificadores que describen un campo; ninguno, si no hay. */
const describir = (...ids: (string | false | undefined)[]) => ids.filter(Boolean).join(' ') || undefined

interface PropsCampo extends ComponentProps<'input'> {
  id: string
  etiqueta: string
  error?: string | undefined
}

export function CampoTexto({
  id,
  etiqueta,
  error,
  ayuda,
  className = '',
  ...atributos
}: PropsCampo & { ayuda?: string }) {
  return (
    <div className="flex flex-col gap-2">
      <label htmlFor={id} className={ETIQUETA}>
        {etiqueta}
      </label>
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
      {error && <ErrorCampo id={`${id}-error`}>{error}</ErrorCampo>}
    </div>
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

interface PropsContrasena extends PropsCampo {
  requisitos?: Requisito[]
  /** Al otro lado de la etiqueta. */
  extra?: ReactNode
}

export function CampoContrasena({ id, etiqueta, error, requisitos, extra, ...atributos }: PropsContrasena) {
  const { contrasena: t } = useTextos().cuentas
  const [visible, setVisible] = useState(false)
  return (
    <div className="flex flex-col gap-2">
      <div className="flex flex-wrap items-baseline justify-between gap-x-4">
        <label htmlFor={id} className={ETIQUETA}>
          {etiqueta}
        </label>
        {extra}
      </div>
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
          <IconoWeb nombre={visible ? 'ojoNo' : 'ojo'} className="size-5" />
          <span>
            {visible ? t.ocultar : t.mostrar}
            <span className="sr-only">{t.sufijoBoton}</span>
          </span>
        </button>
      </div>
      {requisitos && <ListaRequisitos id={`${id}-req`} requisitos={requisitos} />}
      {error && <ErrorCampo id={`${id}-error`}>{error}</ErrorCampo>}
    </div>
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
              {ok && <IconoWeb nombre="check" className="size-3.5" />}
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
  error?: string | undefined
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
            nombre="check"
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
    <IconoWeb nombre="equis" className="mt-0.5 size-5" />
    {children}
  </p>
)

interface PropsMarco {
  titulo: string
  subtitulo?: ReactNode
  children: ReactNode
  /** Debajo de la tarjeta. */
  pie?: ReactNode
}

export function MarcoFormulario({ titulo, subtitulo, children, pie }: PropsMarco) {
  return (
    <main className="mx-auto flex w-full max-w-lg grow flex-col justify-center gap-6 px-5 py-8 sm:py-14">
      <div className="relative flex flex-col gap-6 sm:rounded-burbuja sm:border-2 sm:border-tinta sm:bg-papel sm:p-9 sm:shadow-pegatina">
        <FormaFicha
          forma="flor"
          className="absolute -top-11 -right-20 -z-10 hidden size-48 rotate-12 text-limon sm:block"
        />
        <header className="flex flex-col gap-2">
          <h1 className={`${TITULO} text-[2rem] sm:text-[2.5rem]`}>{titulo}</h1>
          {subtitulo && <p className="text-tinta-suave">{subtitulo}</p>}
        </header>
        {children}
      </div>
      {pie && <p className="text-center">{pie}</p>}
    </main>
  )
}

interface PropsResumen {
  errores: Errores
  /** Cómo se llama cada campo, por su `id`. */
  etiquetas: Record<string, string>
  general?: string
  ref?: Ref<HTMLDivElement>
}

/** Todo lo que hay que arreglar, con un enlace a cada campo. El foco llega aquí tras un intento fallido. */
export function ResumenErrores({ errores, etiquetas, general, ref }: PropsResumen) {
  const { resumen: t } = useTextos().cuentas
  const titulo = useId()
  const fallos = Object.entries(errores).filter(([, mensaje]) => mensaje)
  if (!fallos.length && !general) return null
  return (
    <div
      ref={ref}
      role="alert"
      aria-labelledby={titulo}
      tabIndex={-1}
      className="flex flex-col gap-2 rounded-tarjeta border-2 border-error bg-papel p-4 outline-offset-0 outline-error/25 focus:outline-4"
    >
      <h2 id={titulo} className="font-display font-semibold text-error text-lg leading-tight">
        {fallos.length === 0 && t.general}
        {fallos.length === 1 && t.unCampo}
        {fallos.length > 1 && rellenar(t.variosCampos, { n: fallos.length })}
      </h2>
      {general && <p>{general}</p>}
      {fallos.length > 0 && (
        <ul className="flex list-disc flex-col gap-1 pl-5">
          {fallos.map(([id, mensaje]) => (
            <li key={id}>
              <a href={`#${id}`} className={ENLACE}>
                {etiquetas[id] ?? id}
              </a>
              : {mensaje}
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
