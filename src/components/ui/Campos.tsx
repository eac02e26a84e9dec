/** Lo que se escribe o se elige en el lado tranquilo: blanco, con la etiqueta dentro y, con el foco, un anillo limón. */
import { ChevronDown } from 'lucide-react'
import { type ComponentProps, type ReactNode, useId } from 'react'

/** Para cualquier control que se rellena, con etiqueta o sin ella. */
export const CLASE_CAMPO = `min-h-11 w-full rounded-boton border border-borde bg-papel px-3.5 font-medium text-base text-tinta
  outline-limon placeholder:font-normal placeholder:text-tinta-suave aria-invalid:border-error
  focus:border-tinta focus:inset-ring focus:inset-ring-tinta focus:outline-4 focus:outline-offset-0`

interface PropsCampo {
  etiqueta: ReactNode
  ayuda?: ReactNode
  /** El `id` de lo que cuenta qué le pasa, si le pasa algo. */
  fallo?: string
  /** Recibe los atributos que lo unen a su etiqueta, a su ayuda y a su fallo. */
  control: (atributos: { id: string; 'aria-describedby'?: string; 'aria-invalid'?: true }) => ReactNode
}
export function CampoConEtiqueta({ etiqueta, ayuda, fallo, control }: PropsCampo) {
  const id = useId()
  const idAyuda = ayuda ? `${id}-ayuda` : undefined
  return (
    <div>
      <div className="relative [&_:is(input,select,textarea)]:min-h-14 [&_:is(input,select,textarea)]:pt-6 [&_:is(input,select,textarea)]:pb-1.5">
        <label
          htmlFor={id}
          className="absolute top-2 left-3.75 z-1 font-semibold text-sm/4.5 text-tinta-suave"
        >
          {etiqueta}
        </label>
        {control({
          id,
          'aria-describedby': [fallo, idAyuda].filter(Boolean).join(' ') || undefined,
          'aria-invalid': fallo ? true : undefined,
        })}
      </div>
      {ayuda && (
        <p id={idAyuda} className="mt-1 text-sm text-tinta-suave">
          {ayuda}
        </p>
      )}
    </div>
  )
}

interface PropsTexto
  extends Pick<PropsCampo, 'etiqueta' | 'ayuda' | 'fallo'>,
    Omit<ComponentProps<'input'>, 'id' | 'value' | 'onChange'> {
  valor: string
  onCambio: (valor: string) => void
}
/** Lo que cabe en una línea. */
export const CampoTexto = ({
  etiqueta,
  ayuda,
  fallo,
  valor,
  onCambio,
  className = '',
  ...atributos
}: PropsTexto) => (
  <CampoConEtiqueta
    etiqueta={etiqueta}
    ayuda={ayuda}
    fallo={fallo}
    control={unido => (
      <input
        {...atributos}
        {...unido}
        value={valor}
        onChange={e => onCambio(e.target.value)}
        className={`${CLASE_CAMPO} ${className}`}
      />
    )}
  />
)

/** El desplegable del navegador con la flecha de la casa; `caja` es la clase de lo que lo rodea. */
export const SelectorNativo = ({
  caja = 'inline-block',
  className = '',
  ...atributos
}: ComponentProps<'select'> & { caja?: string }) => (
  <span className={`relative ${caja}`}>
    <select {...atributos} className={`${CLASE_CAMPO} appearance-none pr-10 ${className}`} />
    <ChevronDown
      className="pointer-events-none absolute top-1/2 right-3 size-4.5 -translate-y-1/2"
      aria-hidden="true"
    />
  </span>
)
