import { type CSSProperties, memo } from 'react'
import type { NotaResultado } from '#shared/resultados'
import { colorNota } from '@/components/ui/paleta'
import { useIdiomaGraficos } from '../idioma'
import { anguloNota, enCss } from './notas'
import type { Papel } from './papel'
import './pizarra.css'

/** El de siempre es aquí de la más votada. */
const LIMON = 'var(--color-limon-claro)'

interface Props {
  nota: NotaResultado
  zona: string
  x: number
  y: number
  conVotos: boolean
  /** Null: una de tantas que solo se ve dónde están. */
  papel: Papel | null
  /** Nadie tiene más votos. */
  ganadora: boolean
  arrastrada: boolean
  movible: boolean
}

/** Una nota de la pizarra: un botón, si se puede mover. Con cada vista solo se redibujan las que cambian. */
export const Nota = memo((props: Props) => {
  const { nota, zona, x, y, conVotos, papel, ganadora, arrastrada, movible } = props
  const { t, contar } = useIdiomaGraficos()
  const { id, texto, votos, color } = nota
  const voz = `${texto}. ${zona}${conVotos ? `, ${contar(votos, t.votos)}` : ''}`
  const atributos = {
    className: papel ? 'nota-pizarra' : 'nota-menuda',
    'data-nota': id,
    'data-ganadora': ganadora || undefined,
    'data-arrastrada': arrastrada || undefined,
    style: {
      '--nota': color === 'limon' ? LIMON : colorNota(color).backgroundColor,
      left: enCss(x),
      top: enCss(y),
      '--gira': `${arrastrada ? 0 : anguloNota(id)}deg`,
      ...(papel && {
        '--ancho': papel.ancho,
        '--alto': papel.alto,
        '--suya': papel.letra,
        '--encima': 100 - Math.round(99 * y), // que ninguna pise los votos de la de arriba
      }),
    } as CSSProperties,
  }
  const contenido = papel && (
    <>
      <span dir="auto">{papel.lineas.join('\n')}</span>
      {conVotos && votos > 0 && <b data-votos={votos} />}
    </>
  )
  if (!movible)
    return (
      <div role="note" aria-label={voz} {...atributos}>
        {contenido}
      </div>
    )
  return (
    <button
      type="button"
      aria-label={`${voz}. Arrastra o usa las flechas para moverla; suéltala sobre otra para agruparlas.`}
      {...atributos}
    >
      {contenido}
    </button>
  )
})
