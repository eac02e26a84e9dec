'use client'
import { USOS } from '#shared/cuentas'
import { useTextos } from '../idioma'
import { ErrorCampo } from './Campos'

/** Para qué será la cuenta. Su error se apunta en la primera opción, adonde lleva el resumen. */
export function CampoUso({ error }: { error?: string }) {
  // usos is looked up with each value of USOS, so a new use needs its own entry with a nombre in
  // the texts.
  const { campos, registro, usos } = useTextos().cuentas
  // The radios share the name 'uso', so the browser keeps a single choice and the form receives
  // its value. Each input is transparent but stretched over its label: the whole pill is
  // clickable, and the has-checked and has-focus-visible classes draw the state that the hidden
  // control cannot show. The id 'uso-error' is listed only while that paragraph exists.
  return (
    <fieldset aria-describedby={error ? 'uso-ayuda uso-error' : 'uso-ayuda'} className="flex flex-col">
      <legend className="font-display font-semibold text-lg/tight sm:text-xl/tight">{campos.uso}</legend>
      <p id="uso-ayuda" className="mt-0.5 mb-2.5 text-sm/5 text-tinta-suave">
        {registro.usoAyuda}
      </p>
      <div className="flex flex-wrap gap-2">
        {USOS.map(uso => (
          <label
            key={uso}
            className="relative flex min-h-11 items-center rounded-full border border-borde bg-papel px-3 font-semibold text-sm has-checked:border-tinta has-checked:bg-tinta has-checked:text-papel has-focus-visible:outline-3 has-focus-visible:outline-offset-2 sm:px-4 sm:text-base"
          >
            <input
              type="radio"
              id={`uso-${uso}`}
              name="uso"
              value={uso}
              required
              className="absolute inset-0 size-full cursor-pointer opacity-0"
            />
            {usos[uso].nombre}
          </label>
        ))}
      </div>
      {error && (
        <div className="mt-1.5">
          <ErrorCampo id="uso-error">{error}</ErrorCampo>
        </div>
      )}
    </fieldset>
  )
}
