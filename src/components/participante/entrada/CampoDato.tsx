import { CircleAlert } from 'lucide-react'
import type { CampoEntrada } from '#shared/entrada'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { ControlDato } from './ControlDato'
import { textosDelCampo } from './campos'

const idDe = (campoId: string) => `campo-${campoId}`

/** Lleva la vista y el foco al dato que hay que revisar. */
export function enfocarCampo(campoId: string) {
  const control = document.getElementById(idDe(campoId))
  control?.focus({ preventScroll: true })
  control?.scrollIntoView({ block: 'center', behavior: 'smooth' })
}

interface Props {
  campo: CampoEntrada
  valor: string
  error?: string
  onCambio: (valor: string) => void
}

export function CampoDato({ campo, valor, error, onCambio }: Props) {
  const t = useTextosMovil().datos
  const { etiqueta, ayuda } = textosDelCampo(campo, usePreferenciasMovil().idioma)
  const id = idDe(campo.id)
  const comunes = {
    id,
    'aria-describedby': ayuda ? `${id}-ayuda ${id}-error` : `${id}-error`,
    'aria-invalid': Boolean(error),
    required: campo.obligatorio,
  }
  const nombre = (
    <>
      {etiqueta}{' '}
      <span className="font-normal font-sans text-sm text-tinta-suave">
        ({campo.obligatorio ? t.obligatorio : t.opcional})
      </span>
    </>
  )
  const claseNombre = 'titular mb-2 block text-lg'
  const cuerpo = (
    <>
      {ayuda && (
        <p id={`${id}-ayuda`} className="-mt-1 mb-2 text-sm text-tinta-suave">
          {ayuda}
        </p>
      )}
      <ControlDato campo={campo} comunes={comunes} valor={valor} onCambio={onCambio} />
      <p
        id={`${id}-error`}
        aria-live="polite"
        className="mt-1.5 flex items-center gap-1.5 font-semibold text-error text-sm empty:hidden"
      >
        {error && (
          <>
            <CircleAlert className="size-4 shrink-0" aria-hidden="true" />
            {error}
          </>
        )}
      </p>
    </>
  )
  if (campo.tipo === 'genero')
    return (
      <fieldset>
        <legend className={claseNombre}>{nombre}</legend>
        {cuerpo}
      </fieldset>
    )
  return (
    <div>
      <label htmlFor={id} className={claseNombre}>
        {nombre}
      </label>
      {cuerpo}
    </div>
  )
}

interface PropsLista {
  campos: CampoEntrada[]
  datos: Record<string, string>
  errores: Record<string, string>
  onCambio: (id: string, valor: string) => void
}
export const ListaCampos = ({ campos, datos, errores, onCambio }: PropsLista) =>
  campos.map(campo => (
    <CampoDato
      key={campo.id}
      campo={campo}
      valor={datos[campo.id] ?? ''}
      error={errores[campo.id]}
      onCambio={valor => onCambio(campo.id, valor)}
    />
  ))
