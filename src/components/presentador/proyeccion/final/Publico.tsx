import type { ParticipantePublico } from '#shared/sesion'
import { Grupo } from '../../modos/Grupo'
import './publico.css'

interface Props {
  gente: ParticipantePublico[]
  /** Lo que mide lo que tienen en medio, en partes del ancho del lienzo; sin nada, están todos juntos. */
  enMedio?: number
}

/** Lo que mide como mucho una cara. */
const MAX = 9
const ANCHO = 94

/** La sala, de pie en el suelo. */
export function Publico({ gente, enMedio }: Props) {
  const mitad = Math.ceil(gente.length / 2)
  const ancho = enMedio ? (ANCHO - enMedio) / 2 - 1.5 : ANCHO
  const grupos = enMedio ? [gente.slice(0, mitad), gente.slice(mitad)] : [gente]
  return (
    <div className="publico" aria-hidden="true">
      {grupos.map((grupo, lado) => (
        <div key={lado ? 'derecha' : 'izquierda'}>
          <Grupo
            gente={grupo}
            cuantos={grupos[0]?.length}
            ancho={ancho}
            alto={enMedio ? 19 : 12}
            max={MAX}
            desde={enMedio && !lado ? 'derecha' : 'izquierda'}
          />
        </div>
      ))}
    </div>
  )
}
