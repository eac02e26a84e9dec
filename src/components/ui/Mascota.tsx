import { Simbolo } from './Simbolo'

/** El símbolo con vida: cada expresión es un gesto. */
const GESTOS = {
  feliz: 'simbolo-vivo-flotar',
  sorpresa: 'simbolo-vivo-pop',
  guino: 'simbolo-vivo-guino',
  pensando: 'simbolo-vivo-pensar',
  celebrando: 'simbolo-vivo-salto',
}
export type ExpresionMascota = keyof typeof GESTOS

interface Props {
  expresion?: ExpresionMascota
  /** Lado de su cuadro, en píxeles; el símbolo ocupa seis décimas. */
  tamano?: number
  /** Aquí lo está siempre: es para quien construya sobre esto. */
  animada?: boolean
  /** Sin ella es un adorno y no se lee en voz alta. */
  etiqueta?: string
  className?: string
}

export function Mascota({
  expresion = 'feliz',
  tamano = 160,
  animada = true,
  etiqueta,
  className = '',
}: Props) {
  const voz = etiqueta ? { role: 'img', 'aria-label': etiqueta } : { 'aria-hidden': true }
  return (
    <div
      {...voz}
      className={`grid shrink-0 place-items-center ${className}`}
      style={{ width: tamano, height: tamano }}
    >
      <div
        className={animada ? GESTOS[expresion] : undefined}
        style={{ fontSize: Math.round(tamano * 0.6), lineHeight: 1 }}
      >
        <Simbolo />
      </div>
    </div>
  )
}
