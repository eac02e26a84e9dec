/** Las filas del panel: a la izquierda, qué es; a la derecha, lo que se cambia. */
import { type ReactNode, useState } from 'react'
import { escribirNumero, leerNumero } from '#shared/numeros'
import { CampoConEtiqueta, CLASE_CAMPO, SelectorNativo } from '@/components/ui/Campos'
import { type Segmento, Segmentos } from '@/components/ui/Segmentos'
import { useTecleado } from '@/components/ui/useTecleado'

/** Filas que van juntas. */
export const Grupo = ({ children }: { children: ReactNode }) => (
  <div className="mt-2.5 border-linea border-t pt-2.5 empty:hidden">{children}</div>
)

interface PropsFila {
  etiqueta: ReactNode
  ayuda?: string
  children: ReactNode
}
const FILA = 'flex min-h-14 items-center justify-between gap-4 font-medium'

const Rotulo = ({ etiqueta, ayuda }: Omit<PropsFila, 'children'>) => (
  <span className="min-w-0">
    {etiqueta}
    {ayuda && <small className="block font-normal text-sm text-tinta-suave">{ayuda}</small>}
  </span>
)

/** Con un solo control, del que es la etiqueta. */
export const Fila = ({ children, ...rotulo }: PropsFila) => (
  // biome-ignore lint/a11y/noLabelWithoutControl: el control es lo que va dentro
  <label className={FILA}>
    <Rotulo {...rotulo} />
    {children}
  </label>
)

interface PropsElegir<T extends string> extends Omit<PropsFila, 'children' | 'etiqueta'> {
  etiqueta: string
  valor: T
  onCambio: (valor: T) => void
}

export const FilaSegmentos = <T extends string>({
  etiqueta,
  ayuda,
  ...p
}: PropsElegir<T> & { segmentos: Segmento<T>[] }) => (
  <div className={FILA}>
    <Rotulo etiqueta={<span aria-hidden="true">{etiqueta}</span>} ayuda={ayuda} />
    <Segmentos etiqueta={etiqueta} comoCampo {...p} />
  </div>
)

export const FilaLista = ({
  etiqueta,
  ayuda,
  valor,
  onCambio,
  opciones,
}: PropsElegir<string> & { opciones: (readonly [valor: string, texto: string])[] }) => (
  <Fila etiqueta={etiqueta} ayuda={ayuda}>
    <SelectorNativo
      caja="block max-w-40 shrink-0"
      className="truncate pointer-fine:text-sm"
      value={valor}
      onChange={e => onCambio(e.target.value)}
    >
      {opciones.map(([clave, texto]) => (
        <option key={clave} value={clave}>
          {texto}
        </option>
      ))}
    </SelectorNativo>
  </Fila>
)

interface PropsNumero {
  valor: number | null
  onCambio: (valor: number) => void
  /** Si puede quedarse sin número. */
  onVacio?: () => void
  rango?: readonly [min: number, max: number]
  /** Qué hacer con lo que se sale del rango; sin ella, se queda en su límite. */
  onFuera?: (valor: number) => void
  decimales?: boolean
}

/**
 * Mientras se escribe, lo escrito manda: «1» puede ser el principio de «15». De lo que se sale de sus límites se
 * trata al salir del campo.
 */
function CampoNumero({
  valor,
  onCambio,
  onVacio,
  rango = [-Infinity, Infinity],
  onFuera = n => onCambio(n < rango[0] ? rango[0] : rango[1]),
  decimales,
  ...atributos
}: PropsNumero & { id?: string; 'aria-label'?: string }) {
  const [escrito, setEscrito] = useState<string | null>(null)
  const [min, max] = rango
  const leer = (texto: string) => (decimales ? leerNumero(texto) : Math.round(leerNumero(texto)))
  return (
    <input
      {...atributos}
      // El teclado de números de un móvil no tiene el signo menos
      inputMode={min < 0 ? undefined : decimales ? 'decimal' : 'numeric'}
      autoComplete="off"
      value={escrito ?? (valor === null ? '' : escribirNumero(valor))}
      onChange={({ target: { value } }) => {
        setEscrito(value)
        const n = leer(value)
        if (n >= min && n <= max) onCambio(n)
        else if (!value) onVacio?.()
      }}
      onKeyDown={e => {
        const paso = { ArrowUp: 1, ArrowDown: -1 }[e.key]
        if (!paso) return
        e.preventDefault()
        setEscrito(null)
        onCambio(Math.min(max, Math.max(min, (valor ?? 0) + paso)))
      }}
      onBlur={({ target: { value } }) => {
        setEscrito(null)
        const n = leer(value)
        if (n < min || n > max) onFuera(n)
      }}
      className={`${CLASE_CAMPO} w-24! shrink-0 pointer-fine:text-sm tabular-nums`}
    />
  )
}

export const FilaNumero = ({ etiqueta, ayuda, ...p }: Omit<PropsFila, 'children'> & PropsNumero) => (
  <Fila etiqueta={etiqueta} ayuda={ayuda}>
    <CampoNumero {...p} />
  </Fila>
)

interface PropsTexto {
  etiqueta: ReactNode
  ayuda?: string
  valor: string
  onCambio: (valor: string) => void
  maxLength: number
  placeholder?: string
  lang?: string
  /** Con ellas, varias líneas. */
  filas?: number
}

/** Para lo que puede ser largo: ocupa todo el ancho. */
export function CampoAncho({ etiqueta, ayuda, valor, onCambio, filas, ...p }: PropsTexto) {
  const tecleado = useTecleado(valor, onCambio)
  return (
    <div className="py-1.5">
      <CampoConEtiqueta
        etiqueta={etiqueta}
        ayuda={ayuda}
        control={atributos => {
          const campo = {
            ...atributos,
            ...p,
            ...tecleado,
            className: `${CLASE_CAMPO} pointer-fine:text-sm`,
          }
          return filas ? <textarea {...campo} rows={filas} /> : <input {...campo} />
        }}
      />
    </div>
  )
}

/** Una palabra o dos, a la derecha. */
export const FilaTexto = ({ etiqueta, ayuda, valor, onCambio, ...p }: Omit<PropsTexto, 'filas'>) => (
  <Fila etiqueta={etiqueta} ayuda={ayuda}>
    <input
      {...p}
      {...useTecleado(valor, onCambio)}
      className={`${CLASE_CAMPO} w-36! shrink-0 pointer-fine:text-sm`}
    />
  </Fila>
)

export const BOTON_PANEL =
  'inline-flex min-h-11 shrink-0 items-center gap-2 rounded-boton border border-borde bg-papel px-3 font-medium text-sm hover:bg-lavanda'

/** Una de pocas cantidades, todas a la vista. */
export const FilaCuantos = ({
  etiqueta,
  cuantos,
  valor,
  onCambio,
}: {
  etiqueta: string
  cuantos: number[]
  valor: number
  onCambio: (valor: number) => void
}) => (
  <FilaSegmentos
    etiqueta={etiqueta}
    segmentos={cuantos.map(n => ({ valor: `${n}`, texto: n }))}
    valor={`${valor}`}
    onCambio={v => onCambio(Number(v))}
  />
)
