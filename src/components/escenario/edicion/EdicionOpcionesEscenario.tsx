import type { ReactNode } from 'react'
import { type Diapositiva, opcionesDe } from '#shared/diapositivas'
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

/** De cada tipo que se escribe en filas, dónde las guarda y cómo se llama cada una. */
const LISTAS = {
  ordenar: ['elementos', 'Elemento'],
  ranking: ['opciones', 'Opción'],
  escala: ['afirmaciones', 'Afirmación'],
  cuadrante: ['elementos', 'Elemento'],
} as const
const PISTA_ORDENAR = 'Escríbelos en el orden correcto: el público los verá barajados'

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
    case 'reparte100':
      return (
        <>
          <OpcionesEditables
            {...limites(d.tipo)}
            opciones={d.opciones}
            onCambio={opciones => onCambio({ ...d, opciones })}
          />
          {d.tipo === 'reparte100' && <IndicacionEscenario>{indicacionDe(d)}</IndicacionEscenario>}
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
    case 'ranking':
    case 'escala':
    case 'cuadrante': {
      const [campo, nombre] = LISTAS[d.tipo]
      return (
        <ListaEditable
          {...limites(d.tipo)}
          opciones={opcionesDe(d)}
          nombre={nombre}
          numerar={d.tipo === 'ordenar'}
          pista={d.tipo === 'ordenar' ? PISTA_ORDENAR : indicacionDe(d)}
          onCambio={lista => onCambio({ ...d, [campo]: lista })}
        />
      )
    }
    default:
      return siNoSeEdita
  }
}
