import { CircleAlert, ShieldCheck } from 'lucide-react'
import { type CampoEntrada, OPCIONES_GENERO } from '#shared/entrada'
import { usarPreferencias } from '../usarPreferencias'
import { usarTextos } from '../usarTextos'
import { autocompletarDe, LARGO_MAXIMO, textosDelCampo } from './campos'
import { SelectorPais } from './SelectorPais'

const idDe = (campoId: string) => `campo-${campoId}`

/** Lleva la vista y el foco al dato que hay que revisar. */
export function enfocarCampo(campoId: string) {
  const control = document.getElementById(idDe(campoId))
  control?.focus({ preventScroll: true })
  control?.scrollIntoView({ block: 'center', behavior: 'smooth' })
}

/** Lo que el control principal de todo campo lleva. */
export interface ControlCampo {
  id: string
  'aria-describedby': string
  'aria-invalid': boolean
  required: boolean
}

interface Props {
  campo: CampoEntrada
  valor: string
  error?: string
  onCambio: (valor: string) => void
}

export function CampoDato({ campo, valor, error, onCambio }: Props) {
  const t = usarTextos().datos
  const { etiqueta, ayuda } = textosDelCampo(campo, usarPreferencias().idioma)
  const id = idDe(campo.id)
  const comunes: ControlCampo = {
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

function ControlDato({ campo, comunes, valor, onCambio }: Omit<Props, 'error'> & { comunes: ControlCampo }) {
  const t = usarTextos().datos
  const { opciones } = textosDelCampo(campo, usarPreferencias().idioma)
  const control = {
    ...comunes,
    className: 'campo text-base',
    value: valor,
    onChange: (e: { target: { value: string } }) => onCambio(e.target.value),
  }
  switch (campo.tipo) {
    case 'texto':
      return <input {...control} maxLength={LARGO_MAXIMO.texto} autoComplete={autocompletarDe(campo)} />
    case 'numero':
      return <input {...control} inputMode="decimal" maxLength={LARGO_MAXIMO.numero} autoComplete="off" />
    case 'email':
      return (
        <input
          {...control}
          type="email"
          maxLength={LARGO_MAXIMO.email}
          autoComplete="email"
          autoCapitalize="none"
          spellCheck={false}
        />
      )
    case 'fecha':
      return <input {...control} type="date" max="9999-12-31" />
    case 'lista':
      return (
        <select {...control}>
          <option value="">{t.elige}</option>
          {opciones.map(o => (
            <option key={o.valor} value={o.valor}>
              {o.texto}
            </option>
          ))}
        </select>
      )
    case 'pais':
      return <SelectorPais comunes={comunes} valor={valor} onCambio={onCambio} />
    case 'genero':
      return (
        <div className="grid gap-2 min-[380px]:grid-cols-2">
          {OPCIONES_GENERO.map((opcion, i) => (
            <label
              key={opcion}
              className={`flex min-h-12 cursor-pointer items-center gap-2.5 rounded-boton border-2 px-3 font-semibold ${valor === opcion ? 'border-tinta bg-limon' : 'border-linea bg-papel'}`}
            >
              <input
                type="radio"
                name={comunes.id}
                {...(i === 0 ? comunes : { required: comunes.required })}
                className="size-5 accent-tinta"
                checked={valor === opcion}
                onChange={() => onCambio(opcion)}
              />
              {t.genero[opcion]}
            </label>
          ))}
        </div>
      )
  }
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

/** Quién verá lo que se pide. */
export function AvisoDatos({ texto }: { texto?: string }) {
  const t = usarTextos().datos
  return (
    <aside aria-labelledby="aviso-datos" className="flex gap-3 rounded-tarjeta bg-tinta/5 p-4 text-sm">
      <ShieldCheck className="size-5 shrink-0" aria-hidden="true" />
      <div>
        <h3 id="aviso-datos" className="font-semibold">
          {t.avisoTitulo}
        </h3>
        <p className="whitespace-pre-line text-tinta-suave">{texto?.trim() || t.avisoEstandar}</p>
      </div>
    </aside>
  )
}
