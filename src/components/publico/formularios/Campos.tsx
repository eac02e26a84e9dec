'use client'
/** Las piezas de los formularios de las cuentas: cada campo se oye con su ayuda, sus requisitos y su error. */
import { Check, Eye, EyeOff, X } from 'lucide-react'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { LETRAS_CONTRASENA } from '#shared/cuentas'
import { IconoWeb } from '../IconoWeb'
import { useTextos } from '../idioma'
import type { Requisito } from './requisitos'
import './formularios.css'

/** Los identificadores que describen un campo; ninguno, si no hay. */
const describir = (...ids: (string | false | undefined)[]) => ids.filter(Boolean).join(' ') || undefined

/**
 * Builds the labelled inputs, the password field and the checkbox that the account forms are made
 * of. A shared frame draws the label, the control and the error, and leaves room below for help or
 * a list of requirements. Everything hangs from the id of the field: the label points to it, and
 * the ids of the error, the help and the requirements are that id plus a suffix, which the control
 * then lists in aria-describedby. For that reason an id must not be repeated on a page.
 */
interface PropsRotulado {
  id: string
  etiqueta: string
  error?: string
  /** El campo. */
  children: ReactNode
  /** Lo que va debajo de su marco. */
  debajo?: ReactNode
}

/** Un campo con su etiqueta y su error, en el mismo marco. */
const Rotulado = ({ id, etiqueta, error, children, debajo }: PropsRotulado) => (
  <div>
    <div className="campo-web">
      <label htmlFor={id}>{etiqueta}</label>
      {children}
      {error && <ErrorCampo id={`${id}-error`}>{error}</ErrorCampo>}
    </div>
    {debajo}
  </div>
)

/** Los que se rellenan de un tirón. */
export const CamposJuntos = ({ children }: { children: ReactNode }) => (
  <div className="campos-juntos">{children}</div>
)

/**
 * Any input attribute is accepted, but id and etiqueta become required. The slots of the frame are
 * left out because each field fills them itself.
 */
type PropsCampo = ComponentProps<'input'> & Omit<PropsRotulado, 'debajo' | 'children'>

/**
 * The caller's attributes are spread first, so the computed id and aria values win over anything
 * passed in. With id 'promo', a help text and an error, the input is described by 'promo-ayuda
 * promo-error'; with neither, the attribute is not written at all.
 */
export function CampoTexto({
  id,
  etiqueta,
  error,
  ayuda,
  className = '',
  ...atributos
}: PropsCampo & { ayuda?: string }) {
  return (
    <Rotulado
      id={id}
      etiqueta={etiqueta}
      error={error}
      debajo={
        ayuda && (
          <p id={`${id}-ayuda`} className="mt-1.5 text-sm/5 text-tinta-suave">
            {ayuda}
          </p>
        )
      }
    >
      <input
        {...atributos}
        id={id}
        aria-describedby={describir(ayuda && `${id}-ayuda`, error && `${id}-error`)}
        aria-invalid={error ? true : undefined}
        className={className}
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

/**
 * Without requisitos there is no list and no reference to one, which suits a field that asks for
 * an existing password or a repeated one.
 */
interface PropsContrasena extends PropsCampo {
  requisitos?: Requisito[]
  /** Debajo del campo. */
  extra?: ReactNode
}

/**
 * The three attributes before the spread are defaults that a caller can replace; those after it
 * are fixed. A type or a className passed in is therefore ignored, since the type follows the show
 * button and the right padding keeps the text from running under it.
 */
export function CampoContrasena({ id, etiqueta, error, requisitos, extra, ...atributos }: PropsContrasena) {
  const { contrasena: t } = useTextos().cuentas
  // Each field has its own state, so showing one password leaves another on the same form hidden.
  const [visible, setVisible] = useState(false)
  // The button sits inside the form, and without type="button" pressing it would submit. Switching
  // the type keeps the same input element, so what was typed stays.
  return (
    <Rotulado
      id={id}
      etiqueta={etiqueta}
      error={error}
      debajo={
        <>
          {requisitos && <ListaRequisitos id={`${id}-req`} requisitos={requisitos} />}
          {extra}
        </>
      }
    >
      <input
        autoCapitalize="none"
        spellCheck={false}
        maxLength={LETRAS_CONTRASENA}
        {...atributos}
        id={id}
        type={visible ? 'text' : 'password'}
        aria-describedby={describir(requisitos && `${id}-req`, error && `${id}-error`)}
        aria-invalid={error ? true : undefined}
        className="pr-32!"
      />
      <button
        type="button"
        aria-pressed={visible}
        aria-controls={id}
        onClick={() => setVisible(!visible)}
        className="absolute top-1.5 right-1.5 flex min-h-11 items-center gap-2 rounded-[0.6rem] px-3 font-semibold text-primario hover:bg-tinta/5"
      >
        <IconoWeb icono={visible ? EyeOff : Eye} className="size-5" />
        <span>
          {visible ? t.ocultar : t.mostrar}
          <span className="sr-only">{t.sufijoBoton}</span>
        </span>
      </button>
    </Rotulado>
  )
}

/**
 * The id given here is the one the password input lists in aria-describedby, so both must be built
 * the same way. The text of each requirement is also its key and has to be unique within the list.
 * Whether it is met is told by colour, by icon and by a hidden text, because the icon is left out
 * for screen readers.
 */
function ListaRequisitos({ id, requisitos }: { id: string; requisitos: Requisito[] }) {
  const { contrasena: t } = useTextos().cuentas
  return (
    <>
      {/* Con el nombre dentro de la lista, al llegar al campo se oiría solo el nombre. */}
      <span id={`${id}-nombre`} hidden>
        {t.requisitos}
      </span>
      <ul id={id} aria-labelledby={`${id}-nombre`} className="mt-2 text-sm/5.5">
        {requisitos.map(({ texto, ok }) => (
          <li key={texto} className={`flex gap-2 ${ok ? 'text-exito' : 'text-tinta-suave'}`}>
            {/* Un punto, y no un círculo vacío: no se puede marcar */}
            <span aria-hidden="true" className="grid h-5.5 w-4 shrink-0 place-items-center">
              {ok ? (
                <IconoWeb icono={Check} className="size-4" />
              ) : (
                <span className="size-1.5 rounded-full bg-current/60" />
              )}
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

/**
 * Makes id required, since the label and the error are both tied to it.
 */
interface PropsCasilla extends ComponentProps<'input'> {
  id: string
  error?: string
}

/** Lo de dentro es su etiqueta, y puede llevar enlaces. */
export function CasillaVerificacion({ id, error, children, ...atributos }: PropsCasilla) {
  // The native box loses its own look but stays a real checkbox, with the tick laid over it in the
  // same grid cell. The tick must come after the input as a sibling, or peer-checked would not
  // reach it, and it lets clicks through so that they still land on the box.
  return (
    <div className="text-sm/5.5 min-[56.25rem]:text-base/5.5">
      <div className="flex min-h-11 items-center gap-3">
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

/**
 * The id has to match the one the control names in aria-describedby; otherwise the message is seen
 * but not read out with the field.
 */
export const ErrorCampo = ({ id, children }: { id: string; children: string }) => (
  <p id={id} className="flex gap-1.5 font-semibold text-error text-sm/5">
    <IconoWeb icono={X} className="mt-0.5 size-4" />
    {children}
  </p>
)
