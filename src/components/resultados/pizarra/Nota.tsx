import type { CSSProperties } from 'react'
import type { Punto } from '#shared/geometria'
import type { NotaResultado } from '#shared/resultados'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { colorNota } from '@/components/ui/paleta'
import { useIdiomaGraficos } from '../idioma'
import { anguloNota, letraNota, porciento } from './notas'
import type { usePizarra } from './usePizarra'
import './pizarra.css'

const MAX_PUNTOS = 8

/** Un punto por voto; a partir de ocho, cuántos más. */
const puntosDeVoto = (votos: number) =>
  '●'.repeat(Math.min(votos, MAX_PUNTOS)) + (votos > MAX_PUNTOS ? ` +${votos - MAX_PUNTOS}` : '')

interface Props {
  nota: NotaResultado
  zona: string
  sitio: Punto
  conVotos: boolean
  /** Una de tantas que solo se ve dónde está. */
  menuda: boolean
  /** Nadie tiene más votos. */
  ganadora: boolean
  arrastrada: boolean
  /** Con ellos se puede mover. */
  gestos: ReturnType<ReturnType<typeof usePizarra>['deNota']>
}

/** Una nota de la pizarra: un botón, si se puede mover. */
export function Nota({ nota, zona, sitio, conVotos, menuda, ganadora, arrastrada, gestos }: Props) {
  const { t, contar } = useIdiomaGraficos()
  const { id, texto, votos, color, grupoId } = nota
  const voz = `${texto}. ${zona}${conVotos ? `, ${contar(votos, t.votos)}` : ''}`
  const atributos = {
    className: 'nota-pizarra',
    'data-agrupada': grupoId !== null || undefined,
    'data-menuda': menuda || undefined,
    'data-ganadora': ganadora || undefined,
    'data-arrastrada': arrastrada || undefined,
    style: {
      '--nota': colorNota(color).backgroundColor,
      left: porciento(sitio.x),
      top: porciento(sitio.y),
      '--gira': `${arrastrada ? 0 : anguloNota(id)}deg`,
      '--letra': `${letraNota(texto)}cqw`,
    } as CSSProperties,
  }
  const contenido = (!menuda || arrastrada) && (
    <>
      <PalabrasEnteras texto={texto} className="line-clamp-4 w-full" />
      {conVotos && votos > 0 && <span className="nota-votos" data-votos={puntosDeVoto(votos)} />}
      {ganadora && <span className="nota-ganadora" data-votos={votos} />}
    </>
  )
  if (!gestos)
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
      {...gestos}
    >
      {contenido}
    </button>
  )
}
