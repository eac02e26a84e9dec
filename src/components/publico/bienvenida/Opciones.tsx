import type { ReactNode } from 'react'

export interface Opcion<T extends string> {
  id: T
  titulo: string
  detalle: string
  dibujo: ReactNode
}
interface Props<T extends string> {
  /** El de sus botones en el formulario. */
  nombre: string
  leyenda: string
  opciones: Opcion<T>[]
  valor: T
  alElegir: (id: T) => void
}

/** Una hoja con una opción en cada fila; la elegida, una pegatina. */
export const Opciones = <T extends string>({ nombre, leyenda, opciones, valor, alElegir }: Props<T>) => (
  <fieldset>
    <legend className="mb-4 text-pretty">{leyenda}</legend>
    <div className="opciones-bienvenida">
      {opciones.map(({ id, titulo, detalle, dibujo }) => (
        <label key={id}>
          <input type="radio" name={nombre} checked={id === valor} onChange={() => alElegir(id)} />
          {dibujo}
          <span>{titulo}</span>
          <small>{detalle}</small>
        </label>
      ))}
    </div>
  </fieldset>
)
