'use client'
import { USOS } from '#shared/cuentas'
import { useTextos } from '../idioma'
import { ErrorCampo } from './Campos'

/** Para qué será la cuenta. Su error se apunta en la primera opción, adonde lleva el resumen. */
export function EleccionUso({ error }: { error?: string }) {
  // usos needs an entry with a nombre for each value in USOS, as the label text is read straight
  // from it.
  const { campos, registro, usos } = useTextos().cuentas
  // The inputs share the name 'uso', so only one can be chosen and its value travels with the
  // form. Here the native radio stays visible, and has-checked on the label adds the highlight
  // around it without any React state. The ids are 'uso-' plus the value, so 'educacion' gives
  // 'uso-educacion', the key under which the registration form keeps this error.
  return (
    <fieldset aria-describedby={error ? 'uso-ayuda uso-error' : 'uso-ayuda'} className="flex flex-col">
      <legend className="mb-2 font-display font-semibold text-lg leading-tight">{campos.uso}</legend>
      <p id="uso-ayuda" className="mb-3 text-tinta-suave">
        {registro.usoAyuda}
      </p>
      <div className="grid gap-2 sm:grid-cols-[2fr_3fr]">
        {USOS.map(uso => (
          <label
            key={uso}
            className="flex min-h-12 items-center gap-3 rounded-boton border border-tinta/20 bg-papel px-3 has-checked:border-tinta has-checked:bg-limon has-checked:font-semibold has-checked:shadow-pegatina-sm has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
          >
            <input
              type="radio"
              id={`uso-${uso}`}
              name="uso"
              value={uso}
              required
              className="size-5 shrink-0 accent-tinta outline-none"
            />
            {usos[uso].nombre}
          </label>
        ))}
      </div>
      {error && (
        <div className="mt-2">
          <ErrorCampo id="uso-error">{error}</ErrorCampo>
        </div>
      )}
    </fieldset>
  )
}
