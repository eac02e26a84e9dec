/*
 * Draws one photo as a figure with optional stamp, vote badge, author and caption. The tilt
 * depends on nothing but id, so it survives re-renders and reordering: a remainder of 65 gives (65
 * - 40) / 10 = 2.5 degrees. The badge is hidden from screen readers, so callers that want votes
 * read aloud must put them in alt. A count of 0 still shows, because the badge tests for
 * undefined.
 */
import { useAnimacion } from '../animacion'
import { numeroDeTexto } from '../numeroDeTexto'
import { SelloConseguido } from './SelloConseguido'
import '../resultados.css'
import './caza.css'

interface Props {
  id: string
  imagen: string
  alt: string
  apodo?: string
  avatar?: string
  pie?: string
  sello?: 'conseguido'
  votos?: number
  destacada?: boolean
  tamano?: 'sm' | 'md' | 'lg'
}

/** Cada foto, torcida siempre igual: de -4 a 4 grados. */
const anguloFoto = (id: string) => ((numeroDeTexto(id, 5381, 33) % 81) - 40) / 10

/** Una foto impresa, con su marco blanco y el nombre escrito a mano. */
export function FotoPolaroid({
  id,
  imagen,
  alt,
  apodo,
  avatar,
  pie,
  sello,
  votos,
  destacada,
  tamano = 'md',
}: Props) {
  // With animar false both the entrance class and the rotation are dropped, and the print stands
  // straight.
  const { animar } = useAnimacion()
  return (
    <figure
      className={`polaroid ${animar ? 'animate-entrar' : ''}`}
      data-tamano={tamano}
      data-destacada={destacada || undefined}
      style={{ rotate: animar ? `${anguloFoto(id)}deg` : undefined }}
    >
      <div className="relative">
        <img src={imagen} alt={alt} />
        {sello && <SelloConseguido />}
        {votos !== undefined && (
          <span className="polaroid-votos" aria-hidden="true">
            ♥ {votos}
          </span>
        )}
      </div>
      <figcaption>
        {apodo && (
          <span className="truncate">
            {avatar} {apodo}
          </span>
        )}
        {pie && <small className="truncate">{pie}</small>}
      </figcaption>
    </figure>
  )
}
