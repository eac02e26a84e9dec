/*
 * Chooses what the room sees while it answers from its phones: answer chips, rows of items, a
 * slider, an image to tap or an instruction. OpcionesEscenario looks up the slide's type in one
 * table and hands that component the slide, the results so far and the seating; an editing object,
 * when present, takes over and gets the normal view as a fallback. The components hold no state,
 * so the screen follows from the props alone. Layout and letter size come from text lengths and
 * from whether the slide has its own image.
 */
import { MapPin, Pencil } from 'lucide-react'
import type { ComponentType, CSSProperties, ReactNode } from 'react'
import type { DiapositivaDe, Opcion, TipoDiapositiva } from '#shared/diapositivas'
import { tienePuntos, unidadDe } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { contar, formatearValor } from '@/components/resultados/cifras'
import { letraQueCabe } from '@/components/resultados/letra'
import { PinesResultados } from '@/components/resultados/PinesResultados'
import { ResultadosDiapositiva } from '@/components/resultados/ResultadosDiapositiva'
import { FichaRespuesta } from '@/components/ui/FichaRespuesta'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { IconoVivo } from '@/components/ui/IconoTipo'
import { anchoPalabra, PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { fichaDe } from '@/components/ui/paleta'
import { Asientos, type Asistencia } from './Asientos'
import type { EdicionEscenario } from './edicion/edicion'
import { FichasAMedida } from './FichasAMedida'
import { IndicacionEscenario } from './IndicacionEscenario'
import { barajar, indicacionDe } from './opciones'
import './fichas-imagen.css'

/**
 * T ties d to one slide type, so a table entry can read that type's own fields, such as
 * maxCaracteres, without checks. Left out, it stands for the whole union.
 */
export interface PropsOpciones<T extends TipoDiapositiva = TipoDiapositiva> {
  d: DiapositivaDe<T>
  resultados: Resultados | null
  /** La sala que está respondiendo. */
  asistencia?: Asistencia
}

/** Null: su vista es la misma de principio a fin. */
const OPCIONES = {
  eleccion: Eleccion,
  // The indexes are set by hand and run against the screen order: Verdadero is drawn first but
  // carries 1. Moving the chips must not renumber them.
  verdadero_falso: ({ d }) => (
    <FichasAMedida textos={['Verdadero', 'Falso']} junto={!!d.imagen}>
      <FichaRespuesta indice={1} texto="Verdadero" grande sinLetra />
      <FichaRespuesta indice={0} texto="Falso" grande sinLetra />
    </FichasAMedida>
  ),
  // The instruction is large while it has the stage to itself and shrinks once the seats are drawn
  // below it.
  escribe: ({ d, asistencia }) => (
    <>
      <IndicacionEscenario grande={!asistencia} icono={<Pencil />}>
        Escribe tu respuesta en el móvil · hasta {d.maxCaracteres} letras
      </IndicacionEscenario>
      {asistencia && <Asientos {...asistencia} signo="escribe" hueco={0.33} />}
    </>
  ),
  // barajar runs again on every render, so it has to return the same order for the same items;
  // otherwise the rows would jump while people are answering.
  ordenar: ({ d }) => <Filas entradas={barajar(d.elementos)} indicacion="Ponlos en orden desde tu móvil" />,
  deslizador: Deslizador,
  pin: Pin,
  sondeo: Eleccion,
  nube: DesdeElMovil,
  abierta: DesdeElMovil,
  escala: ({ d }) => <Filas entradas={d.afirmaciones} indicacion={indicacionDe(d)} />,
  ranking: ({ d }) => <Filas entradas={d.opciones} indicacion={indicacionDe(d)} />,
  reparte100: ({ d }) => (
    <>
      <Fichas opciones={d.opciones} junto={!!d.imagen} />
      <IndicacionEscenario>{indicacionDe(d)}</IndicacionEscenario>
    </>
  ),
  cuadrante: ({ d }) => <Filas entradas={d.elementos} indicacion={indicacionDe(d)} />,
  preguntas: null,
  pizarra: null,
  dibujo: Dibujo,
  foto: null,
  busqueda: null,
  contenido: null,
} satisfies { [T in TipoDiapositiva]: ComponentType<PropsOpciones<T>> | null }

/** Los que no enseñan opciones. */
export type TipoConVista = {
  /**
   * A type whose entry is null maps to its own name and the rest to never, which the final lookup
   * drops: pizarra stays, eleccion goes. This depends on the table using satisfies, which keeps
   * the exact type of each entry; an annotation would widen them all to component or null.
   */
  [T in TipoDiapositiva]: (typeof OPCIONES)[T] extends null ? T : never
}[TipoDiapositiva]

/** Lo que la sala tiene delante mientras responde con el móvil. */
export function OpcionesEscenario({ edicion, ...props }: PropsOpciones & { edicion?: EdicionEscenario }) {
  // The cast is needed because TypeScript can't link the key just looked up with the type of d.
  // The satisfies clause on the table has already checked that each component accepts its own
  // slide type.
  const Opciones = OPCIONES[props.d.tipo] as ComponentType<PropsOpciones> | null
  const opciones = Opciones && <Opciones {...props} />
  if (!edicion) return opciones
  // The normal view travels as an element, so it is rendered only if the editing component places
  // it in its tree. For null types that fallback is null.
  return <edicion.Opciones d={props.d} onCambio={edicion.onCambio} siNoSeEdita={opciones} />
}

function Eleccion({ d }: PropsOpciones<'eleccion' | 'sondeo'>) {
  // One option with an image is enough to switch the whole slide to the image layout; options
  // without one get their chip shape in its place.
  return d.opciones.some(o => o.imagen) ? (
    <OpcionesConImagen opciones={d.opciones} junto={!!d.imagen} />
  ) : (
    <Fichas opciones={d.opciones} junto={!!d.imagen} />
  )
}

function DesdeElMovil({ d, resultados }: PropsOpciones) {
  // The size depends on the results object being there, not on its having answers: as soon as it
  // arrives the instruction shrinks and the live results go underneath.
  return (
    <>
      <IndicacionEscenario grande={!resultados} icono={<IconoVivo tipo={d.tipo} />}>
        {TIPOS_DIAPOSITIVA[d.tipo].ayuda} · responde desde el móvil
      </IndicacionEscenario>
      {resultados && <ResultadosDiapositiva diapositiva={d} resultados={resultados} />}
    </>
  )
}

function Dibujo({ d, resultados, asistencia }: PropsOpciones<'dibujo'>) {
  // In the data attributes, "|| undefined" removes the attribute when the condition is false.
  // React would write a plain false as the text "false", and a selector that tests for presence
  // would still match.
  return (
    <>
      {/* A la sala no se le enseña lo que falta por escribir: la tarea es el título */}
      {(d.consigna || !asistencia) && (
        <p
          className="consigna"
          data-larga={d.consigna.length > 40 || undefined}
          data-vacia={!d.consigna || undefined}
        >
          {d.consigna || '¿Qué hay que dibujar?'}
        </p>
      )}
      <IndicacionEscenario icono={<Pencil />}>
        Dibuja en tu móvil
        {resultados?.tipo === 'dibujos' &&
          ` · ${contar(resultados.dibujos.length, 'dibujo recibido', 'dibujos recibidos')}`}
      </IndicacionEscenario>
      {asistencia && <Asientos {...asistencia} signo="dibujo" hueco={0.2} />}
    </>
  )
}

function Fichas({ opciones, junto }: { opciones: Opcion[]; junto: boolean }) {
  // Each chip receives the texts of all the options besides its own, so it can be fitted with its
  // neighbours in view.
  const textos = opciones.map(o => o.texto)
  return (
    <FichasAMedida textos={textos} junto={junto}>
      {opciones.map((o, i) => (
        <FichaRespuesta key={o.id} indice={i} texto={o.texto || ' '} junto={textos} grande />
      ))}
    </FichasAMedida>
  )
}

/**
 * En una fila las que caben; si son más, cada texto va al lado de su imagen: de tres en tres, o por pares si hay que leer
 * mucho. `junto`: la diapositiva tiene además su imagen.
 */
function OpcionesConImagen({ opciones, junto }: { opciones: Opcion[]; junto: boolean }) {
  // Five options or more put the text beside the image, or four when the slide's own image takes
  // up room.
  const alLado = opciones.length > (junto ? 3 : 4)
  const textos = opciones.map(o => o.texto)
  // The list can't be empty here, because Eleccion comes this way only when some option has an
  // image. With no options Math.max would give -Infinity.
  const letras = Math.max(...textos.map(t => t.length))
  // A single wide word is enough to count as long, even in a short text, so largas and cortas can
  // both be true.
  const largas = letras > 20 || Math.max(...textos.map(anchoPalabra)) > 8
  const pares = alLado && (junto || largas)
  const cortas = letras <= 14
  // Sizes are in cqw, hundredths of the container's width. Without a slide image and with texts up
  // to 14 characters, two options get 4.4, three or four get 3.4 and five or more 2.7; everything
  // else gets 2.1. Six options of at most 12 characters, with no wide word, end up in three
  // columns at 2.7.
  const letra = cortas && !junto ? (opciones.length === 2 ? 4.4 : alLado ? 2.7 : 3.4) : 2.1
  return (
    <div
      className={`opciones-imagen ${alLado ? 'al-lado' : ''}`}
      data-pares={pares || undefined}
      data-largas={largas || undefined}
      data-seguido={(cortas && opciones.length === 2) || undefined}
      data-con-texto={letras > 0 || undefined}
      style={
        {
          '--columnas': alLado ? (pares ? 2 : 3) : opciones.length,
          '--letra': `${letra}cqw`,
        } as CSSProperties
      }
    >
      {opciones.map((o, i) => (
        <FichaRespuesta
          key={o.id}
          indice={i}
          texto={o.texto || ' '}
          junto={textos}
          accesorio={
            o.imagen ? (
              <img src={o.imagen} alt={o.texto || `Opción ${i + 1}`} />
            ) : (
              <span className="sin-imagen">
                <FormaFicha forma={fichaDe(i).forma} />
              </span>
            )
          }
        />
      ))}
    </div>
  )
}

/**
 * Empty entries show an ellipsis, so a row being written in the editor keeps its place.
 */
const Filas = ({ entradas, indicacion }: { entradas: Opcion[]; indicacion: ReactNode }) => (
  <>
    <ul className="filas-escenario">
      {entradas.map(e => (
        <li key={e.id}>
          <PalabrasEnteras texto={e.texto || '…'} junto={entradas.map(e => e.texto)} />
        </li>
      ))}
    </ul>
    <IndicacionEscenario>{indicacion}</IndicacionEscenario>
  </>
)

function Deslizador({ d, asistencia }: PropsOpciones<'deslizador'>) {
  const [menor = '', mayor = ''] = [d.min, d.max].map(v => formatearValor(v) + unidadDe(d))
  // The longer label sets the letter size for the whole slider, so both ends match: between "0 kg"
  // and "100 kg" the second decides.
  const largo = menor.length > mayor.length ? menor : mayor
  return (
    <>
      <div
        className="deslizador-escenario"
        style={{ fontSize: letraQueCabe(largo, d.imagen ? 24 : 54, 4.4) }}
      >
        <span className="deslizador-extremo">{menor}</span>
        <span className="deslizador-carril" aria-hidden="true" />
        <span className="deslizador-extremo">{mayor}</span>
      </div>
      <IndicacionEscenario>Mueve el deslizador desde tu móvil</IndicacionEscenario>
      {asistencia && <Asientos {...asistencia} signo="deslizador" hueco={0.2} />}
    </>
  )
}

function Pin({ d, resultados }: PropsOpciones<'pin'>) {
  if (!d.imagenFondo)
    return (
      <IndicacionEscenario grande icono={<MapPin />}>
        Sube una imagen para este pin en el editor
      </IndicacionEscenario>
    )
  // Null and an empty list differ: null means there are no pin results and leaves the bare image,
  // while an empty list on a slide without points already counts as a live view with no pins yet.
  const pines = resultados?.tipo === 'pines' ? resultados.pines : null
  return (
    <PinesResultados
      imagen={d.imagenFondo}
      proporcion={d.proporcion}
      titulo={d.titulo}
      pines={pines ?? []}
      tema="noche"
      // Con puntos, ver dónde tocan los demás daría la respuesta.
      soloImagen={tienePuntos(d) || !pines}
      tarea={
        d.maxPines === 1
          ? 'Toca en tu móvil el punto de la imagen'
          : `Toca en tu móvil hasta ${d.maxPines} puntos de la imagen`
      }
    />
  )
}
