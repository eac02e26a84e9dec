import type { EntradaRespuesta } from './entrada'
import { RespuestaDeslizador } from './RespuestaDeslizador'
import { RespuestaEleccion } from './RespuestaEleccion'
import { RespuestaEscala } from './RespuestaEscala'
import { RespuestaNube } from './RespuestaNube'
import { RespuestaOrden } from './RespuestaOrden'
import { RespuestaReparto } from './RespuestaReparto'
import { RespuestaTexto } from './RespuestaTexto'
import { RespuestaVerdaderoFalso } from './RespuestaVerdaderoFalso'

interface Props extends EntradaRespuesta {
  /** Las opciones que se ha llevado el comodín «mitad». */
  quitadas?: string[]
}

/** La entrada de cada tipo de diapositiva; las que no se responden así no dibujan nada. */
export function RespuestaPorTipo({ d, quitadas, ...entrada }: Props) {
  switch (d.tipo) {
    case 'eleccion':
      return <RespuestaEleccion d={d} quitadas={quitadas} {...entrada} />
    case 'sondeo':
      return <RespuestaEleccion d={d} {...entrada} />
    case 'verdadero_falso':
      return <RespuestaVerdaderoFalso {...entrada} />
    case 'escribe':
    case 'abierta':
      return <RespuestaTexto d={d} {...entrada} />
    case 'nube':
      return <RespuestaNube d={d} {...entrada} />
    case 'deslizador':
      return <RespuestaDeslizador d={d} {...entrada} />
    case 'ordenar':
    case 'ranking':
      return <RespuestaOrden d={d} {...entrada} />
    case 'escala':
      return <RespuestaEscala d={d} {...entrada} />
    case 'reparte100':
      return <RespuestaReparto d={d} {...entrada} />
    default:
      return null
  }
}
