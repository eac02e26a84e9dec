import type { ButtonHTMLAttributes, ReactNode } from 'react'
import { FormaFicha } from './FormaFicha'
import { PalabrasEnteras } from './PalabrasEnteras'
import { CLASES_FONDO, fichaDe } from './paleta'

/** Fondo y texto de la ficha, para lo que se le parece sin serlo. Aquí nadie la llama: es para quien construya sobre esto. */
export const claseColorFicha = (indice: number) => `${CLASES_FONDO[fichaDe(indice).color]} text-tinta`

interface Props extends Omit<ButtonHTMLAttributes<HTMLButtonElement>, 'type' | 'children'> {
  indice: number
  texto?: string
  /** Los de todas, para que su letra sea igual. */
  junto?: string[]
  /** En lugar del texto: por ejemplo, el campo donde se escribe. */
  textoNodo?: ReactNode
  seleccionada?: boolean
  apagada?: boolean
  correcta?: boolean
  grande?: boolean
  sinLetra?: boolean
  /** Lo que oye quien no ve la ficha, antes de la letra. */
  etiqueta?: string
  /** Al final de la ficha, solo si no se puede pulsar. */
  accesorio?: ReactNode
}

/** Una opción: botón si lleva `onClick`, bloque si no. */
export function FichaRespuesta({
  indice,
  texto,
  junto,
  textoNodo,
  seleccionada,
  apagada,
  correcta,
  grande,
  sinLetra,
  etiqueta = 'Opción',
  accesorio,
  className = '',
  onClick,
  ...atributos
}: Props) {
  const { forma, letra, nombre } = fichaDe(indice)
  const marco = {
    className: `ficha-respuesta ${grande ? 'grande' : ''} ${className}`,
    'data-ficha': indice % 6,
    'data-seleccionada': seleccionada || undefined,
    'data-apagada': apagada || undefined,
  }
  const contenido = (
    <>
      <FormaFicha forma={forma} letra={sinLetra ? undefined : letra} />
      {!sinLetra && <span className="sr-only">{`${etiqueta} ${letra}: `}</span>}
      {textoNodo ?? <PalabrasEnteras texto={texto || nombre} junto={junto} className="flex-1" />}
      {correcta && (
        <span className="ficha-correcta" role="img" aria-label="Correcta">
          ✓
        </span>
      )}
    </>
  )
  if (onClick)
    return (
      <button {...atributos} {...marco} type="button" aria-pressed={seleccionada} onClick={onClick}>
        {contenido}
      </button>
    )
  return (
    <div {...marco}>
      {contenido}
      {accesorio}
    </div>
  )
}
