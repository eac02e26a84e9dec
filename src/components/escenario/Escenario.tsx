import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import { tienePuntos } from '#shared/diapositivas'
import type { ErrorComun, Resultados } from '#shared/resultados'
import type { PreguntaPublico } from '#shared/sesion'
import { AvisoErrorComun } from '@/components/resultados/AvisoErrorComun'
import { type Comparacion, ComparacionAntesAhora } from '@/components/resultados/ComparacionAntesAhora'
import type { AccionesPizarra } from '@/components/resultados/pizarra/usePizarra'
import { ResultadosDiapositiva } from '@/components/resultados/ResultadosDiapositiva'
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
import { OpcionesEscenario } from './OpcionesEscenario'
import { PreguntasEscenario } from './PreguntasEscenario'
import { type DatosUnirse, TarjetaUnirse } from './TarjetaUnirse'
import type { FaseEscenario } from './TituloEscenario'

interface Props {
  diapositiva: Diapositiva
  resultados: Resultados | null
  fase: FaseEscenario
  preguntas?: PreguntaPublico[]
  comparacion?: Comparacion | null
  /** Con ella, quien presenta ha tapado los resultados. */
  oculto?: { respondidas: number; participantes: number }
  /** Con ellas, las notas de una pizarra se arrastran y se agrupan. */
  accionesPizarra?: AccionesPizarra
  accionesFoto?: AccionesFoto
  unirse?: DatosUnirse
  /** El plazo de una búsqueda. */
  reloj?: PlazoBusqueda
  edicion?: EdicionEscenario
}

/** Estas enseñan sus resultados según llegan, si no dan puntos. */
const TIPOS_RESULTADOS_EN_VIVO: readonly TipoDiapositiva[] = [
  'sondeo',
  'nube',
  'abierta',
  'escala',
  'ranking',
  'reparte100',
  'cuadrante',
  'deslizador',
]
/** Estas dibujan su propia imagen. */
const TIPOS_CON_IMAGEN_PROPIA: readonly TipoDiapositiva[] = ['pin', 'pizarra', 'busqueda', 'foto']

/** Una diapositiva en la pantalla grande. No guarda nada: todo sale de lo que recibe. */
export function Escenario(props: Props) {
  const { diapositiva: d, resultados, fase, oculto, unirse, edicion } = props
  if (d.tipo === 'contenido')
    return d.diseno === 'unirse' ? (
      <TarjetaUnirse titulo={d.titulo} subtitulo={d.subtitulo} unirse={unirse} />
    ) : (
      <ContenidoEscenario d={d} edicion={edicion} />
    )

  const conImagen = d.imagen && !conResultados(d, fase) && !TIPOS_CON_IMAGEN_PROPIA.includes(d.tipo)
  const error = fase === 'resultados' && !oculto && errorComunResultados(resultados)
  return (
    <ColumnaEscenario d={d} fase={fase} edicion={edicion}>
      {conImagen && <img src={d.imagen} alt="" className="escenario-imagen" />}
      <Cabe className="escenario-area" alFinal={d.tipo === 'abierta'}>
        {error && <AvisoErrorComun error={error} />}
        <Cuerpo {...props} />
      </Cabe>
    </ColumnaEscenario>
  )
}

const conResultados = (d: Diapositiva, fase: FaseEscenario) =>
  fase === 'resultados' ||
  (fase === 'pregunta' && !tienePuntos(d) && TIPOS_RESULTADOS_EN_VIVO.includes(d.tipo))

const errorComunResultados = (r: Resultados | null): ErrorComun | undefined =>
  r?.tipo === 'conteo' || r?.tipo === 'textos' ? r.errorComun : undefined

/** Lo que va bajo el título: una actividad, las respuestas por elegir o lo que ha salido. */
function Cuerpo({ diapositiva: d, resultados, fase, oculto, ...p }: Props) {
  if (oculto) return <AvisoResultadosOcultos {...oculto} />
  switch (d.tipo) {
    case 'pizarra':
      return <PizarraEscenario d={d} resultados={resultados} acciones={p.accionesPizarra} fase={fase} />
    case 'busqueda':
      return (
        <BusquedaEscenario
          d={d}
          resultados={resultados}
          fase={fase}
          reloj={p.reloj}
          accionesFoto={p.accionesFoto}
        />
      )
    case 'foto':
      return <CazaFotosEscenario d={d} resultados={resultados} fase={fase} accionesFoto={p.accionesFoto} />
    case 'preguntas':
      return <PreguntasEscenario preguntas={p.preguntas ?? []} />
  }
  if (!conResultados(d, fase))
    return (
      <OpcionesEscenario d={d} resultados={resultados} edicion={fase === 'previa' ? p.edicion : undefined} />
    )
  if (fase === 'resultados' && p.comparacion)
    return <ComparacionAntesAhora diapositiva={d} comparacion={p.comparacion} />
  return <ResultadosDiapositiva diapositiva={d} resultados={resultados} />
}
