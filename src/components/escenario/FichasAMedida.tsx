import type { ComponentProps, CSSProperties } from 'react'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { medidasFichas } from './opciones'
import './escenario.css'
import './fichas.css'

/** Con más letras que estas, una respuesta es para leerla, no para verla. */
const MAX_A_MEDIDA = 75

interface Props extends ComponentProps<'div'> {
  textos: string[]
  /** A su izquierda está la imagen de la pregunta. */
  junto: boolean
  /** Se están escribiendo. */
  conBotones?: boolean
}

/** El sitio de las fichas de respuesta, se lean o se escriban: tan grandes como dejan sus textos. */
export function FichasAMedida({ textos, junto, conBotones, ...atributos }: Props) {
  const medido = useMedirTexto(600)
  if (textos.some(t => t.length > MAX_A_MEDIDA))
    return (
      <div
        {...atributos}
        className="opciones"
        style={{ '--columnas': textos.length > 2 ? 2 : 1 } as CSSProperties}
      />
    )
  // La letra de algunas marcas es más ancha. Al medirla, nada crece: ya cabía.
  const medir = (texto: string) => Math.max(anchoTexto(texto), medido?.(texto) ?? 0)
  const { columnas, hueco, marca, letra, altas } = medidasFichas(textos, medir, junto, conBotones)
  const medidas = {
    '--columnas': columnas,
    '--hueco-fichas': `${hueco}cqw`,
    '--marca': `${marca}cqw`,
    '--letra': `${letra}cqw`,
  } as CSSProperties
  return <div {...atributos} className="opciones a-medida" data-altas={altas || undefined} style={medidas} />
}
