/** Todo lo de una diapositiva que no se escribe sobre ella. */
import { type ComponentType, useEffect, useRef } from 'react'
import {
  admiteRespuestas,
  DATOS_TIPO,
  type Diapositiva,
  type Idioma,
  puedePuntuar,
} from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { coloresFichas } from '@/components/comun/marca'
import { dibujaSuImagen } from '@/components/escenario/opciones'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { Interruptor } from '../../Interruptor'
import type { PropsCampos } from './campos'
import { CampoImagen, ImagenesOpciones } from './Imagenes'
import { FilaCuantos, FilaLista, FilaSegmentos, Grupo } from './piezas'
import { FilaTiempo } from './Tiempo'
import { Traducciones } from './Traducciones'
import { textosDe } from './textos'
import { CAMPOS_TIPO } from './tipos'

interface Props {
  /**
   * Its id is the key of the inner panel, so moving to another slide remounts everything and drops
   * the local state of the fields.
   */
  diapositiva: Diapositiva
  /** Las que van delante, en orden. */
  anteriores: Diapositiva[]
  /** Los de la presentación; el primero, en el que está escrita. */
  idiomas: Idioma[]
  /**
   * Passed on to the shared fields: 'fiesta' adds the switch for celebrating the results, and the
   * option images receive it too.
   */
  ambiente: Ambiente
  marca: MarcaPresentacion
  /**
   * Disables the surrounding fieldset, which in turn disables the native form controls inside it.
   */
  soloLectura: boolean
  /**
   * Receives the complete slide, already merged, not just the fields that changed.
   */
  onCambio: (diapositiva: Diapositiva) => void
  /** Guarda y abre las tarjetas de una búsqueda. */
  imprimirPistas: () => void
}

/** Con cada diapositiva empieza de nuevo: lo que está a medio escribir es de la suya. */
export const PanelDiapositiva = (props: Props) => <Panel key={props.diapositiva.id} {...props} />

/**
 * Stacks the rows every type may have around the fields of its own type, and sends all edits
 * through the one cambiar below. What is left in resto, anteriores and ambiente, is only needed by
 * Comunes.
 */
function Panel({ diapositiva: d, marca, idiomas, soloLectura, onCambio, imprimirPistas, ...resto }: Props) {
  // Una imagen o un lugar llegan más tarde: se suman a lo que se haya escrito mientras tanto.
  const ultima = useRef(d)
  // Takes the slide that came back from the parent as the new base. Without this, a change made
  // outside the panel would be overwritten by the next edit, which would still start from the old
  // copy.
  useEffect(() => {
    ultima.current = d
  }, [d])
  // Merges changes one level deep, so a list or nested object must come complete. Callers whose
  // new value depends on the current one pass a function, which reads the latest slide instead of
  // the one captured when they were rendered.
  const cambiar: PropsCampos['cambiar'] = cambios => {
    const nuevos = typeof cambios === 'function' ? cambios(ultima.current) : cambios
    // The ref is updated before telling the parent, so two calls in a row add up even without a
    // render in between: { tiempo: 30 } followed by { puntos: 1000 } ends with both, where merging
    // into d would lose the first.
    ultima.current = { ...ultima.current, ...nuevos } as Diapositiva
    onCambio(ultima.current)
  }
  const { nombre, ayuda } = TIPOS_DIAPOSITIVA[d.tipo]
  // Null for a type without fields of its own, and then nothing is drawn. The cast is needed
  // because TypeScript can't tell that the component looked up by d.tipo matches this very slide.
  const Campos = CAMPOS_TIPO[d.tipo] as ComponentType<PropsCampos> | null
  return (
    <fieldset
      id="panel-diapositiva"
      disabled={soloLectura}
      style={coloresFichas(marca)}
      className="min-w-0 text-sm"
    >
      <header className="mb-2 flex items-center gap-2.5">
        <IconoTipo tipo={d.tipo} className="size-10!" />
        <div>
          <h2 className="font-display font-semibold text-xl/tight">{nombre}</h2>
          <p className="text-tinta-suave">{ayuda}</p>
        </div>
      </header>
      {admiteRespuestas(d) && (
        <FilaTiempo tipo={d.tipo} valor={d.tiempo} onCambio={tiempo => cambiar({ tiempo })} />
      )}
      {puedePuntuar(d.tipo) && (
        <FilaCuantos
          etiqueta="Puntos"
          cuantos={[0, 1000, 2000]}
          valor={d.puntos}
          onCambio={puntos => cambiar({ puntos })}
        />
      )}
      {Campos && <Campos d={d} cambiar={cambiar} imprimirPistas={imprimirPistas} />}
      <Comunes d={d} cambiar={cambiar} {...resto} />
      <Grupo>
        <Traducciones
          textos={textosDe(d)}
          idiomas={idiomas}
          traducciones={d.traducciones}
          onCambio={traducciones => cambiar({ traducciones })}
        />
      </Grupo>
    </fieldset>
  )
}

type PropsComunes = Pick<PropsCampos, 'd' | 'cambiar'> & Pick<Props, 'anteriores' | 'ambiente'>
/**
 * Draws the images and, for slides that take answers, how results are shown and compared. A switch
 * turned off stores undefined instead of false. An option's image is placed by id in the latest
 * slide, so text typed while it was loading survives, and a slide without opciones is left
 * unchanged.
 */
function Comunes({ d, cambiar, anteriores, ambiente }: PropsComunes) {
  const { resultados } = DATOS_TIPO[d.tipo]
  // The position is attached before filtering, so the number shown is the slide's real place: if
  // only the first and third of three qualify, they read «1.» and «3.». The slide already linked
  // stays in the list even when its results are counted differently, as the selector would
  // otherwise have no option for its current value.
  const seResponde = admiteRespuestas(d)
  // Solo se compara lo que se cuenta igual.
  const comparables = anteriores
    .map((a, i) => [a, i + 1] as const)
    .filter(([a]) => a.id === d.vinculadaA || (seResponde && DATOS_TIPO[a.tipo].resultados === resultados))
  return (
    <>
      <Grupo>
        {(d.imagen || !dibujaSuImagen(d)) && (
          <CampoImagen imagen={d.imagen} onCambio={imagen => cambiar({ imagen })} />
        )}
        {(d.tipo === 'eleccion' || d.tipo === 'sondeo') && (
          <ImagenesOpciones
            opciones={d.opciones}
            ambiente={ambiente}
            onImagen={(id, imagen) =>
              cambiar(actual =>
                'opciones' in actual
                  ? { opciones: actual.opciones.map(o => (o.id === id ? { ...o, imagen } : o)) }
                  : {},
              )
            }
          />
        )}
      </Grupo>
      {seResponde && (
        <Grupo>
          {resultados === 'conteo' && (
            <FilaSegmentos
              etiqueta="Gráfico"
              segmentos={[
                { valor: 'barras', texto: 'Barras' },
                { valor: 'columnas', texto: 'Columnas' },
              ]}
              valor={d.grafico ?? 'barras'}
              onCambio={grafico => cambiar({ grafico })}
            />
          )}
          {ambiente === 'fiesta' && (
            <Interruptor
              etiqueta="Celebrar los resultados"
              puesto={d.celebrar === true}
              onCambio={si => cambiar({ celebrar: si || undefined })}
            />
          )}
          <Interruptor
            etiqueta="Respuestas anónimas"
            puesto={d.anonima === true}
            onCambio={si => cambiar({ anonima: si || undefined })}
          />
          {comparables.length > 0 && (
            <FilaLista
              etiqueta="Comparar con"
              valor={d.vinculadaA ?? ''}
              onCambio={id => cambiar({ vinculadaA: id || undefined })}
              opciones={[
                ['', 'Ninguna'],
                ...comparables.map(([a, n]) => [a.id, `${n}. ${a.titulo || 'Sin título'}`] as const),
              ]}
            />
          )}
        </Grupo>
      )}
    </>
  )
}
