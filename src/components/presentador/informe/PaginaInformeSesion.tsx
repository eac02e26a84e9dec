'use client'
import { Download, Printer } from 'lucide-react'
import { useEffect } from 'react'
import type { InformeSesion } from '#shared/informes'
import { infoModo } from '#shared/modos'
import { rutaInforme } from '@/components/comun/lanzar'
import { useCarga } from '@/components/comun/useCarga'
import {
  BOTON_PRINCIPAL,
  BOTON_SECUNDARIO,
  CabeceraSeccion,
  CONTENEDOR_PAGINA,
  EstadoVacio,
} from '../CabeceraSeccion'
import { Enlace, Volver } from '../Enlace'
import { fechaHora } from '../fechas'
import { duracion, textoPorcentaje } from '../historial/formatos'
import { Comparacion } from './Comparacion'
import { CompartirResultados } from './CompartirResultados'
import { DesgloseDatos } from './DesgloseDatos'
import { DetalleDiapositivaInforme } from './DetalleDiapositiva'
import { Marcador } from './Marcador'
import { OpinionesPublico } from './OpinionesPublico'
import { PorDiapositiva } from './PorDiapositiva'
import './informe.css'
import './hojas.css'
import './papel.css'

/** Con tanta gente o tantos datos, el marcador ocupa todo el ancho: en papel y, por los datos, también en pantalla. */
const MUCHA_GENTE = 25

/** Cómo fue una sesión: se lee en pantalla y se imprime. */
export function PaginaInformeSesion({ sesionId }: { sesionId: string }) {
  // Data is checked before the error, so a loaded report is shown whatever `error` holds, and the
  // waiting message appears only when there is neither. The final full stop of the error is
  // removed because the text adds its own before the next sentence.
  const { datos, error } = useCarga<InformeSesion>(rutaInforme(sesionId))
  return (
    <main className={`${CONTENEDOR_PAGINA} pt-6 pb-16`}>
      {datos ? (
        <Informe informe={datos} />
      ) : error ? (
        <EstadoVacio
          expresion="pensando"
          titulo="No encontramos este informe"
          texto={`${error.replace(/\.$/, '')}. Vuelve al historial y elige otra sesión.`}
          acciones={
            <Enlace href="/historial" className={BOTON_PRINCIPAL}>
              Ir al historial
            </Enlace>
          }
        />
      ) : (
        <p role="status" className="animate-pulse py-16 text-center font-display font-semibold text-2xl">
          Preparando el informe…
        </p>
      )}
    </main>
  )
}

/**
 * Lays out the loaded report and derives what several sections share. Each section is rendered
 * only if it has something to show, except the header and the comparison, which are always there.
 * The latter looks for other sessions by itself.
 */
function Informe({ informe }: { informe: InformeSesion }) {
  const { titulo, participantes, marcador, opiniones, diapositivas } = informe
  // Reports without entry fields are treated as having an empty list, so the sections below can
  // map and count without checking.
  const campos = informe.camposEntrada ?? []
  // Points are not enough to decide this: in a quiz where everybody failed, all have 0, yet a
  // slide with a score of 0 is not null and still makes it a scored session. Only when both checks
  // fail is the scoreboard shown as mere attendance.
  const conPuntos = marcador.some(p => p.puntos) || diapositivas.some(d => d.acierto !== null)
  // También es el nombre que el navegador propone al guardar el PDF.
  useEffect(() => {
    document.title = `${titulo} · ${fechaHora(informe.empezadaEn)}`
  }, [titulo, informe.empezadaEn])
  // The data attributes are layout switches for the stylesheets, and undefined removes them. Two
  // entry fields are enough for the wide layout, and 25 people for the crowded one; with 24 the
  // attribute is absent. The list of details uses the slide index as key, the same one that forms
  // each anchor.
  return (
    <div className="informe">
      <Cabecera informe={informe} />
      {diapositivas.length > 0 && <PorDiapositiva {...informe} />}
      <div
        className="informe-gente"
        data-ancha={campos.length > 1 || undefined}
        data-mucha={marcador.length >= MUCHA_GENTE || undefined}
      >
        {marcador.length > 0 && <Marcador informe={informe} campos={campos} conPuntos={conPuntos} />}
        <div className="informe-lado">
          {opiniones && <OpinionesPublico opiniones={opiniones} valoracion={informe.valoracion} />}
          {marcador.length > 0 && <DesgloseDatos informe={informe} campos={campos} />}
        </div>
        <Comparacion a={informe} />
      </div>
      {diapositivas.length > 0 && (
        <section>
          <h2>Detalle de cada diapositiva</h2>
          <ol className="informe-detalles">
            {diapositivas.map(d => (
              <DetalleDiapositivaInforme key={d.indice} d={d} participantes={participantes} />
            ))}
          </ol>
        </section>
      )}
    </div>
  )
}

function Cabecera({ informe }: { informe: InformeSesion }) {
  // The subtitle is assembled from optional pieces, and `filter(Boolean)` removes the ones that do
  // not apply before joining, so no separator is left dangling. A talk without a group yields just
  // three: the type, the date and the duration. The game mode is looked up only for a `reto`, and
  // it also drops out if no name is found for it.
  const { sesionId, titulo, tipo, empezadaEn, terminadaEn, juego, grupo, participantes, aciertoMedio } =
    informe
  // Una fecha no se parte, ni empieza una línea con un punto
  const datos = [
    tipo === 'reto' ? 'Reto' : 'Charla',
    fechaHora(empezadaEn).replaceAll(' ', '\u00A0'),
    duracion(empezadaEn, terminadaEn),
    tipo === 'reto' && infoModo(juego)?.nombre,
    grupo && `Liga «${grupo}»`,
  ]
    .filter(Boolean)
    .join('\u00A0· ')
  // The CSV is a plain download link that the browser follows by itself, which is why its address
  // carries the `/api` prefix. The PDF comes from the browser's print dialog. Of the two averages
  // exactly one gets the focus: the score when there is one, otherwise participation, because both
  // conditions test the same null. In the second case the score shows a dash and a note that
  // explains it.
  return (
    <div className="informe-portada">
      <div className="px-5 pt-3 pb-5 sm:px-8 sm:pb-6">
        <CabeceraSeccion
          dentro
          antes={<Volver href="/historial">Historial</Volver>}
          titulo={titulo}
          subtitulo={`Informe de la sesión\u00A0· ${datos}`}
          accion={
            <div className="flex flex-wrap gap-2.5 max-sm:w-full max-sm:*:grow">
              <a href={`/api${rutaInforme(sesionId)}/csv`} download className={BOTON_SECUNDARIO}>
                <Download className="icono-boton size-4.5" strokeWidth={2.25} aria-hidden="true" />
                Descargar CSV
              </a>
              <button type="button" onClick={() => window.print()} className={BOTON_PRINCIPAL}>
                <Printer className="icono-boton size-4.5" strokeWidth={2.25} aria-hidden="true" />
                Guardar como PDF
              </button>
            </div>
          }
        />
      </div>
      <CompartirResultados sesionId={sesionId} />
      <dl className="informe-cifras tema-noche">
        <CifraInforme valor={participantes} texto={participantes === 1 ? 'participante' : 'participantes'} />
        <CifraInforme
          valor={textoPorcentaje(aciertoMedio)}
          texto="acierto medio"
          foco={aciertoMedio !== null}
          ayuda={aciertoMedio === null ? 'sin preguntas con puntos' : undefined}
        />
        <CifraInforme
          valor={textoPorcentaje(informe.participacionMedia)}
          texto="participación media"
          foco={aciertoMedio === null}
        />
        <CifraInforme valor={informe.diapositivas.length} texto="diapositivas" />
      </dl>
    </div>
  )
}

/**
 * `valor` accepts text because percentages arrive already formatted, with a dash when there is no
 * figure; counts are passed as numbers.
 */
interface PropsCifra {
  valor: number | string
  texto: string
  ayuda?: string
  /** La primera que se mira. */
  foco?: boolean
}
/**
 * False is turned into undefined because React writes a false data attribute as the text "false",
 * and a selector that only checks for its presence would match it.
 */
const CifraInforme = ({ valor, texto, ayuda, foco }: PropsCifra) => (
  <div data-foco={foco || undefined}>
    <dt>
      {texto}
      {ayuda && <small>({ayuda})</small>}
    </dt>
    <dd>{valor}</dd>
  </div>
)
