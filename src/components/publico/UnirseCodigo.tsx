'use client'
import { ArrowRight } from 'lucide-react'
import { type FormEvent, useId, useState } from 'react'
import { RUTAS_APP } from '#shared/api'
import { useAlVolver } from '../comun/alVolver'
import { pedir } from '../comun/api'
import { IconoWeb } from './IconoWeb'
import { useTextos } from './idioma'
import { enviarGuardado } from './yaEnviado'
import { useYaPuesto } from './yaPuesto'

/** Sin respuesta en este tiempo, que lo intente la página de la sala. */
const ESPERA_MS = 5000

/** Las seis primeras cifras, de tres en tres. */
export const escribirCodigo = (escrito: string) =>
  escrito
    .replace(/\D/g, '')
    .slice(0, 6)
    .replace(/^(...)(?=.)/, '$1 ')

interface Props {
  etiqueta?: string
  enfocar?: boolean
}

/** Donde alguien del público escribe el código de su sala y va a ella. */
export function UnirseCodigo({ etiqueta, enfocar = false }: Props) {
  const t = useTextos().comun.unirse
  const id = useId()
  const [escrito, setEscrito] = useState('')
  const [error, setError] = useState('')
  const [ocupado, setOcupado] = useState(false)
  // Going to the room leaves ocupado at true; without this reset, a page kept alive and shown
  // again would still have its button disabled.
  useAlVolver(() => setOcupado(false))
  // A value that arrives this way gets the same format as typing, so the state holds digits and at
  // most one space.
  const campo = useYaPuesto<HTMLInputElement>(({ value }) => setEscrito(escribirCodigo(value)))

  async function unirse(e: FormEvent) {
    e.preventDefault()
    // Read from the field itself, not from the state, and without the space: 123 456 becomes
    // 123456.
    const pin = (campo.current?.value ?? '').replace(/\D/g, '')
    if (pin.length !== 6) return setError(t.errorCifras)
    setError('')
    setOcupado(true)
    // A network failure or the timeout becomes null instead of an exception, which would leave the
    // button disabled.
    const r = await pedir(`/sesiones/${pin}`, { signal: AbortSignal.timeout(ESPERA_MS) }).catch(() => null)
    // Just a 404 keeps the visitor here. Success, other statuses and null all go on to the room
    // page, with the button still disabled while it loads.
    if (r?.status !== 404) return location.assign(RUTAS_APP.unirse(pin))
    setError(t.errorNoExiste)
    setOcupado(false)
  }

  // noValidate leaves the messages to unirse. The field's limit of 7 is six digits plus the space.
  return (
    <form ref={enviarGuardado} onSubmit={unirse} noValidate className="w-full text-left">
      <label htmlFor={id} className="font-display font-semibold text-lg/tight">
        {etiqueta ?? t.etiqueta}
      </label>
      <div
        className="mt-2.5 mb-2 flex gap-2 rounded-full border-2 border-tinta bg-papel p-1 outline-limon
          focus-within:outline-4 has-aria-invalid:border-error"
      >
        <input
          ref={campo}
          id={id}
          name="codigo"
          inputMode="numeric"
          autoComplete="off"
          enterKeyHint="go"
          maxLength={7}
          placeholder={t.placeholder}
          // biome-ignore lint/a11y/noAutofocus: solo donde escribir el código es lo que se viene a hacer
          autoFocus={enfocar}
          aria-invalid={error ? true : undefined}
          aria-describedby={error ? `${id}-error` : `${id}-ayuda`}
          value={escrito}
          onChange={e => {
            // Typing 1234 shows 123 4. Deleting the 4 gives 123 with no trailing space; if the
            // space were put back, the delete key would get stuck there.
            setEscrito(escribirCodigo(e.target.value))
            // The old error no longer describes what is written, so the help text returns.
            setError('')
          }}
          className="w-0 min-w-0 grow bg-transparent pl-4.5 font-display font-semibold text-2xl/none tracking-wide
            outline-none placeholder:text-tinta-suave"
        />
        <button
          type="submit"
          disabled={ocupado}
          className="flex min-h-11 items-center gap-2 rounded-full bg-tinta px-5 font-display font-semibold text-lg/tight
            text-papel hover:bg-noche-alta disabled:opacity-60"
        >
          {t.boton}
          <IconoWeb icono={ArrowRight} className="icono-boton size-5" />
        </button>
      </div>
      {error ? (
        <p id={`${id}-error`} role="alert" className="font-semibold text-[0.9375rem] text-error">
          {error}
        </p>
      ) : (
        <p id={`${id}-ayuda`} className="text-[0.9375rem] text-tinta-suave">
          {t.ayuda}
        </p>
      )}
    </form>
  )
}
