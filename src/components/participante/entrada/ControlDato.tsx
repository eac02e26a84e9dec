import { type CampoEntrada, OPCIONES_GENERO } from '#shared/entrada'
import { usePreferenciasMovil } from '../usePreferenciasMovil'
import { useTextosMovil } from '../useTextosMovil'
import { autocompletarDe, type ControlCampo, LARGO_MAXIMO, textosDelCampo } from './campos'
import { SelectorPais } from './SelectorPais'

interface Props {
  campo: CampoEntrada
  comunes: ControlCampo
  valor: string
  onCambio: (valor: string) => void
}

/** Donde se escribe o se elige un dato, según su tipo. */
export function ControlDato({ campo, comunes, valor, onCambio }: Props) {
  const t = useTextosMovil().datos
  const { opciones } = textosDelCampo(campo, usePreferenciasMovil().idioma)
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
            <label key={opcion} className="opcion flex min-h-12 items-center gap-2.5 px-3">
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
