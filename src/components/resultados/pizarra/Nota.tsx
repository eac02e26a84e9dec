import { type CSSProperties, memo } from 'react'
import type { NotaResultado } from '#shared/resultados'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { colorNota } from '@/components/ui/paleta'
import { useIdiomaGraficos } from '../idioma'
import { anguloNota, enCss, letraNota } from './notas'
import './pizarra.css'

const MAX_PUNTOS = 8

/** Un punto por voto; a partir de ocho, cuántos más. */
const puntosDeVoto = (votos: number) =>
  '●'.repeat(Math.min(votos, MAX_PUNTOS)) + (votos > MAX_PUNTOS ? ` +${votos - MAX_PUNTOS}` : '')

interface Props {
  nota: NotaResultado
  zona: string
  x: number
  y: number
  conVotos: boolean
  /** Una de tantas que solo se ve dónde está. */
  menuda: boolean
  /** Nadie tiene más votos. */
  ganadora: boolean
  arrastrada: boolean
  movible: boolean
}

/** Una nota de la pizarra: un botón, si se puede mover. Con cada vista solo se redibujan las que cambian. */
export const Nota = memo((props: Props) => {
  const { nota, zona, x, y, conVotos, menuda, ganadora, arrastrada, movible } = props
  const { t, contar } = useIdiomaGraficos()
  const { id, texto, votos, color, grupoId } = nota
  const voz = `${texto}. ${zona}${conVotos ? `, ${contar(votos, t.votos)}` : ''}`
  const seLee = !menuda || arrastrada
  const atributos = {
    className: seLee ? 'nota-pizarra' : 'nota-menuda',
    'data-nota': id,
    'data-agrupada': grupoId !== null || undefined,
    'data-ganadora': ganadora || undefined,
    'data-arrastrada': arrastrada || undefined,
    style: {
      '--nota': colorNota(color).backgroundColor,
      left: enCss(x),
      top: enCss(y),
      '--gira': `${arrastrada ? 0 : anguloNota(id)}deg`,
      ...(seLee && { '--letra': `${letraNota(texto)}cqw` }),
    } as CSSProperties,
  }
  const contenido = seLee && (
    <>
      <PalabrasEnteras texto={texto} className="line-clamp-4 w-full" />
      {conVotos && votos > 0 && <span className="nota-votos" data-votos={puntosDeVoto(votos)} />}
      {ganadora && <span className="nota-ganadora" data-votos={votos} />}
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
