import type { ReactNode } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { IndicacionEscenario } from '../IndicacionEscenario'
import { indicacionDe } from '../opciones'
import { BotonCorrecta } from './controles'
import { type EdicionEscenario, LIMITES_EDICION } from './edicion'
import { ListaEditable } from './ListaEditable'
import { OpcionesEditables } from './OpcionesEditables'

interface Props {
  d: Diapositiva
  edicion: EdicionEscenario
  /** Lo de siempre, para los tipos que se escriben en el panel del editor. */
  siNoSeEdita: ReactNode
}

/** Las respuestas de una diapositiva, por escribir y por marcar. */
export default function EdicionOpcionesEscenario({ d, edicion, siNoSeEdita }: Props) {
  const { onCambio, soloLectura } = edicion
  const limites = (tipo: keyof typeof LIMITES_EDICION) => {
    const [min, max] = LIMITES_EDICION[tipo]
    return { min, max, soloLectura }
  }
  switch (d.tipo) {
    case 'eleccion':
      return (
        <OpcionesEditables
          {...limites(d.tipo)}
          opciones={d.opciones}
          onCambio={opciones => {
            const correctas = d.correctas.filter(id => opciones.some(o => o.id === id))
            onCambio({ ...d, opciones, correctas })
          }}
          correctas={d.correctas}
          multiple={d.multiple}
          onCorrectas={correctas => onCambio({ ...d, correctas })}
        />
      )
    case 'sondeo':
      return (
        <OpcionesEditables
          {...limites(d.tipo)}
          opciones={d.opciones}
          onCambio={opciones => onCambio({ ...d, opciones })}
        />
      )
    case 'reparte100':
      return (
        <>
          <OpcionesEditables
            {...limites(d.tipo)}
            opciones={d.opciones}
            onCambio={opciones => onCambio({ ...d, opciones })}
          />
          <IndicacionEscenario>{indicacionDe(d)}</IndicacionEscenario>
        </>
      )
    case 'verdadero_falso':
      return (
        <div role="radiogroup" aria-label="Respuesta correcta" className="opciones opciones-dos">
          {[true, false].map(valor => {
            const nombre = valor ? 'Verdadero' : 'Falso'
            return (
              <FichaRespuesta
                key={nombre}
                indice={valor ? 1 : 0}
                texto={nombre}
                grande
                sinLetra
                accesorio={
                  <BotonCorrecta
                    activa={d.correcta === valor}
                    nombre={nombre}
                    onClick={() => onCambio({ ...d, correcta: valor })}
                    soloLectura={soloLectura}
                  />
                }
              />
            )
          })}
        </div>
      )
    case 'ordenar':
      return (
        <ListaEditable
          {...limites(d.tipo)}
          opciones={d.elementos}
          nombre="Elemento"
          numerar
          pista="Escríbelos en el orden correcto: el público los verá barajados"
          onCambio={elementos => onCambio({ ...d, elementos })}
        />
      )
    case 'ranking':
      return (
        <ListaEditable
          {...limites(d.tipo)}
          opciones={d.opciones}
          nombre="Opción"
          pista={indicacionDe(d)}
          onCambio={opciones => onCambio({ ...d, opciones })}
        />
      )
    case 'escala':
      return (
        <ListaEditable
          {...limites(d.tipo)}
          opciones={d.afirmaciones}
          nombre="Afirmación"
          pista={indicacionDe(d)}
          onCambio={afirmaciones => onCambio({ ...d, afirmaciones })}
        />
      )
    case 'cuadrante':
      return (
        <ListaEditable
          {...limites(d.tipo)}
          opciones={d.elementos}
          nombre="Elemento"
          pista={indicacionDe(d)}
          onCambio={elementos => onCambio({ ...d, elementos })}
        />
      )
    default:
      return siNoSeEdita
  }
}
