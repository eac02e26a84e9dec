/*
 * Chooses how the answers of a slide are edited on the stage, according to its type. `EDICION`
 * maps each type to a component or to null, and `EdicionOpcionesEscenario` draws that component or
 * the fallback it was given. The editors hold no state: each reads the slide `d` and answers a
 * change by passing a whole new slide to `onCambio`. Cards go through `OpcionesEditables` and rows
 * through `ListaEditable`, both with the limits set for the type.
 */
import type { ComponentProps, ComponentType, ReactNode } from 'react'
import { DATOS_TIPO, type DiapositivaDe, opcionesDe, type TipoDiapositiva } from '#shared/diapositivas'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { FichasAMedida } from '../FichasAMedida'
import { IndicacionEscenario } from '../IndicacionEscenario'
import { indicacionDe } from '../opciones'
import { BotonCorrecta } from './controles'
import { LIMITES_EDICION, type PropsEdicion } from './edicion'
import { ListaEditable } from './ListaEditable'
import { OpcionesEditables } from './OpcionesEditables'

type Props<T extends TipoDiapositiva = TipoDiapositiva> = PropsEdicion<DiapositivaDe<T>>

/** Null: se escriben en el panel del editor. */
const EDICION: { [T in TipoDiapositiva]: ComponentType<Props<T>> | null } = {
  eleccion: ({ d, onCambio }) => (
    <OpcionesEditables
      {...limites(d.tipo)}
      opciones={d.opciones}
      junto={!!d.imagen}
      onCambio={opciones => {
        // An option that is removed must also leave `correctas`, or the slide would point to an id
        // that no longer exists. With options a, b, c and b correct, removing b leaves `correctas`
        // empty. Both lists travel in one `onCambio`, so no slide goes out with them out of step.
        const correctas = d.correctas.filter(id => opciones.some(o => o.id === id))
        onCambio({ ...d, opciones, correctas })
      }}
      correctas={d.correctas}
      multiple={d.multiple}
      onCorrectas={correctas => onCambio({ ...d, correctas })}
    />
  ),
  verdadero_falso: VerdaderoFalso,
  escribe: null,
  ordenar: p => (
    <Filas
      {...p}
      nombre="Elemento"
      numerar
      pista="Escríbelos en el orden correcto: el público los verá barajados"
    />
  ),
  deslizador: null,
  pin: null,
  sondeo: Fichas,
  nube: null,
  abierta: null,
  escala: p => <Filas {...p} nombre="Afirmación" pista={indicacionDe(p.d)} />,
  ranking: p => <Filas {...p} nombre="Opción" pista={indicacionDe(p.d)} />,
  reparte100: p => (
    <>
      <Fichas {...p} />
      <IndicacionEscenario>{indicacionDe(p.d)}</IndicacionEscenario>
    </>
  ),
  cuadrante: p => <Filas {...p} nombre="Elemento" pista={indicacionDe(p.d)} />,
  preguntas: null,
  pizarra: null,
  dibujo: null,
  foto: null,
  busqueda: null,
  contenido: null,
}

interface PropsOpciones extends PropsEdicion {
  /**
   * Drawn in place of an editor for the types whose entry in `EDICION` is null.
   */
  siNoSeEdita: ReactNode
}

/** Las respuestas de una diapositiva, por escribir y por marcar. */
export function EdicionOpcionesEscenario({ siNoSeEdita, ...props }: PropsOpciones) {
  // Looking up by a union of types gives a union of components, which TypeScript will not accept
  // with these general props. The cast holds because the key is the type of the very slide being
  // passed.
  const Edicion = EDICION[props.d.tipo] as ComponentType<Props> | null
  return Edicion ? <Edicion {...props} /> : siNoSeEdita
}

/**
 * Takes only types that have an entry in `LIMITES_EDICION`; for 'ordenar' it gives min 3 and max
 * 6.
 */
function limites(tipo: keyof typeof LIMITES_EDICION) {
  const [min, max] = LIMITES_EDICION[tipo]
  return { min, max }
}

function Fichas({ d, onCambio }: Props<'sondeo' | 'reparte100'>) {
  return (
    <OpcionesEditables
      {...limites(d.tipo)}
      opciones={d.opciones}
      junto={!!d.imagen}
      onCambio={opciones => onCambio({ ...d, opciones })}
    />
  )
}

type ConFilas = 'ordenar' | 'ranking' | 'escala' | 'cuadrante'
type PropsFilas = Props<ConFilas> & Pick<ComponentProps<typeof ListaEditable>, 'nombre' | 'numerar' | 'pista'>
/**
 * These four types do not share one field name for their entries: `DATOS_TIPO` says which field to
 * write, and the list must go back to that one.
 */
function Filas({ d, onCambio, ...p }: PropsFilas) {
  return (
    <ListaEditable
      {...limites(d.tipo)}
      {...p}
      opciones={opcionesDe(d)}
      onCambio={lista => onCambio({ ...d, [DATOS_TIPO[d.tipo].lista]: lista })}
    />
  )
}

function VerdaderoFalso({ d, onCambio }: Props<'verdadero_falso'>) {
  return (
    <FichasAMedida
      role="radiogroup"
      aria-label="Respuesta correcta"
      textos={['Verdadero', 'Falso']}
      junto={!!d.imagen}
    >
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
              />
            }
          />
        )
      })}
    </FichasAMedida>
  )
}
