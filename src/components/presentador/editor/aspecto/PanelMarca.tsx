/** El logo, los colores y la letra con que la sala ve una presentación. */
import { memo } from 'react'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import { ESTILOS_BARRAS, FUENTES, type MarcaPresentacion, TEMAS_GALERIA } from '#shared/temas'
import { ambienteDe, claseAmbiente } from '@/components/comun/ambiente'
import {
  COLORES_RESPUESTAS_BASE,
  FUENTES_MARCA,
  NOMBRES_BARRAS,
  PALETAS_RESPUESTAS,
} from '@/components/comun/catalogos-marca'
import { coloresParecidos } from '@/components/comun/color'
import { permite, usePlanQueRige } from '@/components/comun/cuenta'
import { clasesMarca, marcaEfectivaDe, variablesLegibles } from '@/components/comun/marca'
import { Barra } from '@/components/resultados/Barra'
import { BarrasConteo } from '@/components/resultados/BarrasConteo'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { fichaDe } from '@/components/ui/paleta'
import { AvisoPro, InsigniaPro } from '../../cuenta/Limites'
import { AvisoColores } from './AvisoColores'
import { conLogo, conPareja, retocar } from './aspecto'
import { CampoLogo } from './CampoLogo'
import { CamposColores } from './CamposColores'
import { type Muestra, Muestras } from './Muestras'
import './aspecto.css'

/**
 * The panel keeps no state of its own: what it paints is worked out from ajustes, and each change
 * goes up through onAjustes and comes back as new props. Since the component is wrapped in memo,
 * the caller has to pass stable references, or it repaints on every render of its parent.
 */
interface Props {
  ajustes: AjustesPresentacion
  /**
   * Disables the fieldset, and with it the native controls inside, so none needs its own check. It
   * also shortens the plan notice, which then no longer offers to try things out.
   */
  soloLectura: boolean
  /**
   * Receives the complete settings, not just the fields that changed, so the caller can replace
   * the previous ones outright.
   */
  onAjustes: (ajustes: AjustesPresentacion) => void
}

/** No depende de las diapositivas: escribir en ellas no lo vuelve a pintar. */
export const PanelMarca = memo(function PanelMarca({ ajustes, soloLectura, onAjustes }: Props) {
  // The plan only decides whether the notice appears: without «marcaPropia» the controls still
  // work and still call onAjustes. With a name in de, the text says that person has to upgrade;
  // without one, it speaks to the reader.
  const { plan, de } = usePlanQueRige()
  // What is seen, not what is stored: in «pro» with no look of its own this already carries the
  // white theme, so the samples mark what is on screen.
  const marca = marcaEfectivaDe(ajustes)
  // Merges over the look that is seen, so the first change in an untouched «pro» stores the rest
  // of the white theme too. A field set to undefined goes back to its default, which is why
  // choosing 'vupa' or 'forma' below sends undefined instead of the name.
  const poner = (cambios: Partial<MarcaPresentacion>) => onAjustes(retocar(ajustes, cambios))
  return (
    <fieldset disabled={soloLectura} className="min-w-0 text-sm">
      {!permite(plan, 'marcaPropia') && (
        <div className="mb-5">
          <p className="mb-2 text-tinta-suave">
            <InsigniaPro /> Así se verá en la pantalla grande y en los móviles.
          </p>
          <AvisoPro
            de={de}
            texto={`Tu logo, colores y letra son del plan Pro. ${soloLectura ? 'Para' : 'Puedes probarlos aquí; para'} usarlos al presentar, ${de ? `${de} tiene que mejorar su plan` : 'mejora tu plan'}.`}
          />
        </div>
      )}
      <CampoLogo marca={marca} onCambio={logo => onAjustes(conLogo(ajustes, logo))} />
      <CamposColores
        marca={marca}
        onColor={poner}
        onPareja={(principal, fondo) => onAjustes(conPareja(ajustes, principal, fondo))}
      />
      <Respuestas
        colores={marca.coloresRespuestas ?? COLORES_RESPUESTAS_BASE}
        onCambio={coloresRespuestas => poner({ coloresRespuestas })}
      />
      <Muestras
        titulo="Barras"
        valor={marca.estiloBarras}
        muestras={ESTILOS_BARRAS.map(valor => ({
          valor,
          nombre: NOMBRES_BARRAS[valor],
          muestra: (
            <span className={`barras-muestra vupa-barras-${valor}`} style={variablesLegibles(marca)}>
              <Barra parte={1} color={4} tema="crema" />
              <Barra parte={0.6} color={3} tema="crema" />
            </span>
          ),
        }))}
        onCambio={estiloBarras => poner({ estiloBarras })}
      />
      <EnLaPantalla ajustes={ajustes} />
      <Muestras
        titulo="Letra"
        valor={marca.fuente ?? 'vupa'}
        muestras={FUENTES.map(valor => ({
          valor,
          nombre: FUENTES_MARCA[valor].nombre,
          nota: `${FUENTES_MARCA[valor].nombre}: ${FUENTES_MARCA[valor].nota}`,
          muestra: <b style={{ fontFamily: FUENTES_MARCA[valor].pila }}>Aa</b>,
        }))}
        onCambio={fuente => poner({ fuente: fuente === 'vupa' ? undefined : fuente })}
      />
      <Muestras
        titulo="Fichas"
        valor={marca.fichas ?? 'forma'}
        muestras={FICHAS}
        onCambio={fichas => poner({ fichas: fichas === 'forma' ? undefined : fichas })}
      />
    </fieldset>
  )
})

const LUNA = <FormaFicha forma="luna" className="size-4.5" />
/**
 * 'forma' is added to the type because a marca never stores it: a missing fichas is shown as
 * 'forma', and choosing 'forma' clears the field. The other two values are stored as they are.
 */
const FICHAS: Muestra<'forma' | NonNullable<MarcaPresentacion['fichas']>>[] = [
  { valor: 'forma', nombre: 'Forma y letra', muestra: <b className="flex items-center gap-1">{LUNA}A</b> },
  { valor: 'letra', nombre: 'Solo letra', muestra: <b>A</b> },
  { valor: 'texto', nombre: 'Solo texto', muestra: 'Texto' },
]

/**
 * Taken by position: the first palette is the one that clears the field instead of storing its
 * colours. Reordering the catalogue changes which palette does that.
 */
const [DE_LA_CASA] = PALETAS_RESPUESTAS

interface PropsRespuestas {
  /**
   * Order matters: the position of a colour is also the index used to look up its letter.
   */
  colores: string[]
  /** Sin ninguno, los de la casa. */
  onCambio: (colores: string[] | undefined) => void
}
/**
 * A palette is recognised by its colours, not by a stored name, so changing a single colour leaves
 * none marked and the heading falls back to «Según el tema». Choosing one does the reverse, from
 * name to colours.
 */
function Respuestas({ colores, onCambio }: PropsRespuestas) {
  // Lists are compared as one string: ['#FFAA00', '#112233'] becomes '#ffaa00,#112233'. Only this
  // side is lowered, so the palettes and gallery themes have to be written in lower case to match.
  const vistos = colores.join().toLowerCase()
  // Los de un tema de la casa ya están mirados.
  const deTema = TEMAS_GALERIA.some(t => t.marca.coloresRespuestas?.join() === vistos)
  // Pairs of positions among the first six colours; a seventh is not compared. Cutting from the
  // start keeps the positions valid for letra: a pair [0, 3] names the letters of fichas 0 and 3.
  const parejas = deTema ? [] : coloresParecidos(colores.slice(0, 6))
  const letra = (i: number) => fichaDe(i).letra
  return (
    <>
      <Muestras
        titulo="Colores de las respuestas"
        valor={PALETAS_RESPUESTAS.find(p => p.colores.join() === vistos)?.nombre}
        muestras={PALETAS_RESPUESTAS.map(({ nombre, colores }) => ({
          valor: nombre,
          nombre,
          muestra: (
            <span className="paleta-muestra">
              {colores.map(c => (
                <i key={c} style={{ background: c }} />
              ))}
            </span>
          ),
        }))}
        onCambio={nombre =>
          onCambio(
            nombre === DE_LA_CASA?.nombre
              ? undefined
              : PALETAS_RESPUESTAS.find(p => p.nombre === nombre)?.colores,
          )
        }
      />
      <div role="status">
        {parejas.length > 0 && (
          <AvisoColores
            texto={`Se parecen: ${parejas.map(([i, j]) => `${letra(i)} y ${letra(j)}`).join(', ')}.`}
            arreglo="Usar los de Velmot"
            onArreglar={() => onCambio(undefined)}
          />
        )}
      </div>
    </>
  )
}

/**
 * Only what the bars need. The cast silences the missing fields, so if BarrasConteo comes to read
 * another one, it has to be added here by hand; the types will not warn.
 */
const EJEMPLO = {
  tipo: 'sondeo',
  opciones: [
    { id: 'a', texto: 'Sí' },
    { id: 'b', texto: 'No' },
  ],
} as Diapositiva
/**
 * Keyed by the option ids of EJEMPLO, so both change together. Of 25 votes, 18 are 72 % and 7 are
 * 28 %.
 */
const VOTOS = { a: 18, b: 7 }

/** El lienzo enseña la pregunta, no sus votos: así quedarán las barras. */
function EnLaPantalla({ ajustes }: { ajustes: AjustesPresentacion }) {
  const marca = marcaEfectivaDe(ajustes)
  return (
    <div
      className={`tema-noche ${claseAmbiente(ambienteDe({ ajustes }))} ${clasesMarca(marca)} mt-2 rounded-boton border border-linea bg-noche p-3 [--rem:0.75rem]`}
      style={variablesLegibles(marca)}
    >
      <BarrasConteo diapositiva={EJEMPLO} conteo={VOTOS} tema="noche" />
    </div>
  )
}
