import { Check } from 'lucide-react'
import './ventas.css'

interface Props<T extends string> {
  /** Para quien no los ve. */
  nombre: string
  /** «todas» las cuenta todas. */
  opciones: Readonly<Record<T, string>>
  filas: readonly { estado: string }[]
  elegido: T
  onElegir: (estado: T) => void
}

export const enEstado = <F extends { estado: string }>(filas: F[], estado: string): F[] =>
  estado === 'todas' ? filas : filas.filter(f => f.estado === estado)

/** Un botón por estado, con cuántas filas hay en él. */
export const Filtro = <T extends string>({ nombre, opciones, filas, elegido, onElegir }: Props<T>) => (
  <fieldset aria-label={nombre} className="filtro-ventas">
    {(Object.entries(opciones) as [T, string][]).map(([estado, texto]) => (
      <button key={estado} type="button" aria-pressed={estado === elegido} onClick={() => onElegir(estado)}>
        {estado === elegido && <Check strokeWidth={2.5} aria-hidden="true" />}
        {texto} ({enEstado([...filas], estado).length})
      </button>
    ))}
  </fieldset>
)
