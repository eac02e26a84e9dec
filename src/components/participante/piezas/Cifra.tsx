/** Lo que ocupa cada signo, en su propia altura de letra. */
const anchoDe = (signo: string) => (/[\d+−—]/.test(signo) ? 0.62 : /[.,\sº]/.test(signo) ? 0.32 : 1)

interface Props {
  texto: string
  /** En rem, si cabe. */
  maximo: number
  /** Qué parte del ancho tiene para ella. */
  parte?: number
  className?: string
}

/** La cifra gigante de una pantalla: tan grande como deje verla entera en una línea. */
export function Cifra({ texto, maximo, parte = 1, className = '' }: Props) {
  const ancho = [...texto].reduce((suma, signo) => suma + anchoDe(signo), 0) / parte
  return (
    <span
      className={`cifra block whitespace-nowrap ${className}`}
      style={{ fontSize: `min(${maximo}rem, ${76 / ancho}cqw, ${30 / ancho}rem)` }}
    >
      {texto}
    </span>
  )
}
