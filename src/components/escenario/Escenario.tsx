import type { ComponentType } from 'react'
import {
  DATOS_TIPO,
  type Diapositiva,
  type DiapositivaDe,
  esActividad,
  seVeLlegar,
  type TipoDiapositiva,
} from '#shared/diapositivas'
import type { ErrorComun, Resultados } from '#shared/resultados'
import type { PreguntaPublico } from '#shared/sesion'
import { AvisoErrorComun } from '@/components/resultados/AvisoErrorComun'
import { type Comparacion, ComparacionAntesAhora } from '@/components/resultados/ComparacionAntesAhora'
import type { AccionesPizarra } from '@/components/resultados/pizarra/usePizarra'
import { ResultadosDiapositiva } from '@/components/resultados/ResultadosDiapositiva'
import type { Asistencia } from './Asientos'
import { AvisoResultadosOcultos } from './AvisoResultadosOcultos'
import { BusquedaEscenario } from './actividades/BusquedaEscenario'
import { CazaFotosEscenario } from './actividades/CazaFotosEscenario'
import { PizarraEscenario } from './actividades/PizarraEscenario'
import type { PlazoBusqueda } from './actividades/RelojBusqueda'
import type { AccionesFoto } from './actividades/ValidacionFotos'
import { Cabe } from './Cabe'
import { ColumnaEscenario } from './ColumnaEscenario'
import { ContenidoEscenario } from './ContenidoEscenario'
import type { EdicionEscenario } from './edicion/edicion'
import { OpcionesEscenario, type TipoConVista } from './OpcionesEscenario'
import { dibujaSuImagen } from './opciones'
import { PreguntasEscenario } from './PreguntasEscenario'
import { type DatosUnirse, TarjetaUnirse } from './TarjetaUnirse'
import type { FaseEscenario } from './TituloEscenario'

interface Props {
  diapositiva: Diapositiva
  resultados: Resultados | null
  fase: FaseEscenario
  preguntas?: PreguntaPublico[]
  comparacion?: Comparacion | null
  asistencia?: Asistencia
  /** Quien presenta ha tapado los resultados. */
  oculto?: boolean
  /** Con ellas, las notas de una pizarra se arrastran y se agrupan. */
  accionesPizarra?: AccionesPizarra
  accionesFoto?: AccionesFoto
  unirse?: DatosUnirse
  /** El plazo de una búsqueda. */
  reloj?: PlazoBusqueda
  edicion?: EdicionEscenario
}

type PropsVista<T extends TipoDiapositiva = TipoDiapositiva> = Omit<Props, 'diapositiva'> & {
  d: DiapositivaDe<T>
}

/** Las que se ven igual de principio a fin. */
const VISTAS: { [T in Exclude<TipoConVista, 'contenido'>]: ComponentType<PropsVista<T>> } = {
  preguntas: ({ preguntas = [] }) => <PreguntasEscenario preguntas={preguntas} />,
  pizarra: ({ accionesPizarra, ...p }) => <PizarraEscenario {...p} acciones={accionesPizarra} />,
  foto: CazaFotosEscenario,
  busqueda: BusquedaEscenario,
}

/** Las vistas de resultados que se reparten el lienzo entero: junto a una imagen, el suyo es menor. */
const MIDEN_EL_LIENZO = new Set<unknown>(['orden', 'escalas', 'reparto', 'cuadrante', 'dibujos', 'numerico'])

/** Una diapositiva en la pantalla grande. No guarda nada: todo sale de lo que recibe. */
export function Escenario(props: Props) {
  const { diapositiva: d, resultados, fase, oculto, unirse, edicion } = props
  if (d.tipo === 'contenido')
    return d.diseno === 'unirse' ? (
      <TarjetaUnirse titulo={d.titulo} subtitulo={d.subtitulo} unirse={unirse} />
    ) : (
      <ContenidoEscenario d={d} edicion={edicion} />
    )

  const conImagen = d.imagen && !dibujaSuImagen(d) && !props.comparacion
  const salen = conResultados(d, fase)
  const lienzoMenor = conImagen && salen && !oculto && MIDEN_EL_LIENZO.has(DATOS_TIPO[d.tipo].resultados)
  const error = fase === 'resultados' && !oculto && errorComunResultados(resultados)
  // Lo que la sala ya ha leído no cambia de sitio al cerrar la pregunta; los gráficos sí crecen.
  const yaLeido = DATOS_TIPO[d.tipo].enVivo === 'igual' && fase === 'resultados' && !props.comparacion
  // En una actividad, el sitio es de lo que la gente hace, también antes de acabar.
  const faseTitulo = esActividad(d) ? 'resultados' : fase
  return (
    <ColumnaEscenario
      d={d}
      fase={faseTitulo}
      yaLeido={yaLeido}
      hablaLaSala={!oculto && fase !== 'previa' && seVeLlegar(d) && hayEscritas(resultados)}
      edicion={edicion}
    >
      <div className="escenario-cuerpo">
        {conImagen && (
          <img src={d.imagen} alt="" className={`escenario-imagen ${salen ? 'con-resultados' : ''}`} />
        )}
        <Cabe className={`escenario-area ${lienzoMenor ? 'lienzo-menor' : ''}`}>
          <Cuerpo {...props} />
          {error && <AvisoErrorComun error={error} />}
        </Cabe>
      </div>
    </ColumnaEscenario>
  )
}

const conResultados = (d: Diapositiva, fase: FaseEscenario) =>
  fase === 'resultados' || (fase === 'pregunta' && seVeLlegar(d))

/** Ya hay palabras en la nube, o respuestas en el muro. */
const hayEscritas = (r: Resultados | null) =>
  r?.tipo === 'palabras' ? r.palabras.length > 0 : r?.tipo === 'textos' && r.textos.length > 0

const errorComunResultados = (r: Resultados | null): ErrorComun | undefined =>
  r?.tipo === 'conteo' || r?.tipo === 'textos' ? r.errorComun : undefined

/** Lo que va bajo el título: una actividad, las respuestas por elegir o lo que ha salido. */
function Cuerpo({ diapositiva: d, oculto, ...p }: Props) {
  const { resultados, fase, edicion, comparacion, asistencia } = p
  if (oculto) return <AvisoResultadosOcultos {...asistencia} />
  const Vista = (VISTAS as Partial<Record<TipoDiapositiva, ComponentType<PropsVista>>>)[d.tipo]
  if (Vista) return <Vista d={d} {...p} />
  if (!conResultados(d, fase))
    return (
      <OpcionesEscenario
        d={d}
        resultados={resultados}
        asistencia={fase === 'pregunta' ? asistencia : undefined}
        edicion={fase === 'previa' ? edicion : undefined}
      />
    )
  if (fase === 'resultados' && comparacion)
    return <ComparacionAntesAhora diapositiva={d} comparacion={comparacion} />
  return <ResultadosDiapositiva diapositiva={d} resultados={resultados} cerrada={fase === 'resultados'} />
}
