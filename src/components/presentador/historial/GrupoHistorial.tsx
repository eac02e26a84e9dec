/*
 * Draws one presentation as a card: its heading, a link to launch it again and its past launches,
 * as a table on wide screens and as a list on the rest. The launches are turned once into rows
 * with an accessible name and an accuracy value, and both layouts draw those same rows. Five are
 * shown until the button asks for all of them; opening is deferred so the button answers before
 * the long list is drawn. Deleting is not done here: the launch is handed up through onBorrar.
 */
import { Download, Rocket, Trash2 } from 'lucide-react'
import { memo, useDeferredValue, useMemo, useState } from 'react'
import type { AciertosMedios } from '#shared/historial'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { rutaInforme, rutaLanzarNueva, TEXTO_LANZAR } from '@/components/comun/lanzar'
import { contar } from '@/components/resultados/cifras'
import { VerMas } from '@/components/resultados/VerMas'
import { IconoPresentacion, logoPresentacion, tipoPortada } from '@/components/ui/IconoPresentacion'
import { useMedio } from '@/components/ui/medio'
import { FILAS_AL_LLEGAR, usePorPartes } from '@/components/ui/usePorPartes'
import { BOTON_SECUNDARIO } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { fechaCorta, fechaHora } from '../fechas'
import type { GrupoPresentacion, Lanzamiento } from './agrupar'
import { duracion, textoPorcentaje } from './formatos'
import { TextoValoracion } from './TextoValoracion'
import '../panel.css'
import './historial.css'

/** Cuántos lanzamientos se ven sin pedir los demás. */
const ULTIMOS = 5

interface Props {
  grupo: GrupoPresentacion
  /** De las sesiones más recientes, cuando llegan. */
  aciertos?: AciertosMedios
  /**
   * Used for the logo alone; the title and type come from the group, so the card can be drawn
   * before this arrives or without it.
   */
  presentacion?: ResumenPresentacion
  /**
   * Removes the link to launch again and adds a note to the heading; reports, downloads and
   * deletion stay available.
   */
  borrada: boolean
  /** Otra presentación se llama igual: esta dice desde cuándo. */
  repetido: boolean
  /**
   * Needs a stable identity, or every group and its rows would be drawn again whenever the page
   * renders.
   */
  onBorrar: (l: Lanzamiento) => void
}

/** Una presentación y cómo fue cada vez que se lanzó. */
export const GrupoHistorial = memo(function GrupoHistorial(props: Props) {
  // Being memoized, a group is skipped when the page renders for another reason, such as opening
  // the delete dialog, as long as each of these props is the same reference.
  const { grupo, aciertos, presentacion, borrada, repetido, onBorrar } = props
  const { presentacionId, titulo, tipo, lanzamientos } = grupo
  // Chosen in code and not with CSS, so one layout is in the document at a time and assistive
  // technology does not meet each launch twice.
  const enTabla = useMedio('(width >= 84rem)')
  const [abierto, setAbierto] = useState(false)
  // El botón contesta a la tecla; cientos de filas llegan un momento después.
  const todos = useDeferredValue(abierto)
  // What is handed out here is cut again below to five while the group is closed, so the VerMas
  // control appears only once it is open.
  const { vistas, mas } = usePorPartes(lanzamientos, false, FILAS_AL_LLEGAR)
  // Launches run from newest to oldest, so the last one is the first that took place. The cast
  // relies on a group having at least one launch.
  const primero = lanzamientos.at(-1) as Lanzamiento
  // Memoized so that Tabla and Lista receive the same array until something in it changes. Closed,
  // slice(0, 5) keeps the newest five; open, slice(0, undefined) keeps all of vistas. With no
  // participants the accuracy is null even if an average exists, and it is undefined until the
  // averages arrive.
  const filas = useMemo(
    () =>
      vistas.slice(0, todos ? undefined : ULTIMOS).map(l => ({
        l,
        nombre: `${titulo}, lanzamiento ${l.numero} (${fechaHora(l.empezadaEn)})`,
        acierto: l.participantes > 0 ? aciertos?.[l.sesionId] : null,
      })),
    [vistas, todos, titulo, aciertos],
  )
  return (
    <section className="rounded-tarjeta border border-linea bg-papel">
      <header className="flex flex-wrap items-center gap-3.5 px-4 py-4 sm:px-6">
        <IconoPresentacion tipo={tipoPortada(grupo)} logo={presentacion && logoPresentacion(presentacion)} />
        <div className="min-w-0 flex-[1_1_12rem]">
          <h2 className="line-clamp-2 font-display font-semibold text-xl/tight wrap-anywhere">{titulo}</h2>
          <p className="text-sm text-tinta-suave">
            {tipo === 'reto' ? 'Reto' : 'Charla'} · {contar(lanzamientos.length, 'lanzamiento')}
            {repetido && ` · desde el ${fechaCorta(primero.empezadaEn)}`}
            {borrada && ' · presentación borrada'}
          </p>
        </div>
        {!borrada && (
          <Enlace
            href={rutaLanzarNueva(presentacionId)}
            title={TEXTO_LANZAR}
            aria-label={`Lanzar de nuevo ${titulo}: sesión nueva desde cero`}
            className={BOTON_SECUNDARIO}
          >
            <Rocket className="icono-boton size-4.5" strokeWidth={2.25} aria-hidden="true" />
            Lanzar de nuevo
          </Enlace>
        )}
      </header>
      {enTabla ? <Tabla {...{ titulo, filas, onBorrar }} /> : <Lista {...{ filas, onBorrar }} />}
      {todos && <VerMas {...mas} />}
      {lanzamientos.length > ULTIMOS && (
        <button
          type="button"
          aria-expanded={abierto}
          onClick={() => setAbierto(!abierto)}
          className="min-h-12 w-full border-linea border-t font-display font-semibold text-primario outline-offset-[-3px] hover:underline"
        >
          {abierto ? 'Ver solo los últimos' : `Ver los ${lanzamientos.length} lanzamientos`}
        </button>
      )}
    </section>
  )
})

/**
 * What both layouts need for one launch, worked out beforehand so they draw the same values.
 */
interface Fila {
  l: Lanzamiento
  /** Con el que se distingue de las demás de la página. */
  nombre: string
  /**
   * Null when nobody took part; undefined while the averages are on their way or when they lack
   * this session.
   */
  acierto: number | null | undefined
}

interface PropsFilas extends Pick<Props, 'onBorrar'> {
  /**
   * Must keep its reference between renders, since the memo of both layouts compares it by
   * identity.
   */
  filas: Fila[]
}

/**
 * The memo compares each prop separately, so the object spread at the call does no harm. On the
 * urgent render after pressing the button filas has not changed yet and the table is skipped,
 * which is what makes deferring worthwhile.
 */
const Tabla = memo(({ titulo, filas, onBorrar }: PropsFilas & { titulo: string }) => (
  <table className="tabla lanzamientos">
    <caption className="sr-only">Lanzamientos de {titulo}</caption>
    <thead>
      <tr>
        <th scope="col">Lanzamiento</th>
        <th scope="col">Fecha</th>
        <th scope="col">Duración</th>
        <th scope="col" className="text-right">
          Participantes
        </th>
        <th scope="col" className="text-right">
          Acierto
        </th>
        <th scope="col" className="text-right">
          Valoración
        </th>
        <th scope="col">
          <span className="sr-only">Acciones</span>
        </th>
      </tr>
    </thead>
    <tbody>
      {filas.map(({ l, nombre, acierto }) => (
        <tr key={l.sesionId}>
          <th scope="row">N.º {l.numero}</th>
          <td className="whitespace-nowrap">{fechaHora(l.empezadaEn)}</td>
          <td className="whitespace-nowrap text-tinta-suave">{duracion(l.empezadaEn, l.terminadaEn)}</td>
          <td className="text-right">{l.participantes}</td>
          <td className="text-right font-semibold">{textoPorcentaje(acierto)}</td>
          <td className="text-right">
            <TextoValoracion valoracion={l.valoracion} />
          </td>
          <td>
            <AccionesLanzamiento {...{ l, nombre, onBorrar }} />
          </td>
        </tr>
      ))}
    </tbody>
  </table>
))

/**
 * The same values as the table, with each label next to its value because there are no column
 * headings. The rating goes in its short form to fit four figures in a row.
 */
const Lista = memo(({ filas, onBorrar }: PropsFilas) => (
  <ul>
    {filas.map(({ l, nombre, acierto }) => (
      <li key={l.sesionId} className="border-linea border-t px-4 py-3 sm:px-6">
        <p className="flex flex-wrap justify-between gap-x-3">
          <b className="font-semibold">Lanzamiento {l.numero}</b>
          <span className="text-tinta-suave">{fechaHora(l.empezadaEn)}</span>
        </p>
        <dl className="my-2 flex justify-between gap-x-3 text-sm [&_dt]:text-tinta-suave">
          <div>
            <dt>Duración</dt>
            <dd>{duracion(l.empezadaEn, l.terminadaEn)}</dd>
          </div>
          <div>
            <dt>Participantes</dt>
            <dd>{l.participantes}</dd>
          </div>
          <div>
            <dt>Acierto</dt>
            <dd className="font-semibold">{textoPorcentaje(acierto)}</dd>
          </div>
          <div>
            <dt>Valoración</dt>
            <dd>
              <TextoValoracion valoracion={l.valoracion} corta />
            </dd>
          </div>
        </dl>
        <AccionesLanzamiento {...{ l, nombre, onBorrar }} />
      </li>
    ))}
  </ul>
))

/** En la tabla solo se llena la de la fila que se toca. */
const VER = `${BOTON_SECUNDARIO} whitespace-nowrap in-[td]:border-transparent in-[td]:bg-transparent in-[td]:text-primario
  in-[tr:is(:hover,:focus-within)]:bg-primario in-[tr:is(:hover,:focus-within)]:text-papel`

/**
 * Every row has the same three actions, so each carries nombre in its accessible name to tell it
 * apart, as in «Ver el informe de Clase, lanzamiento 2 (…)». The CSV is a plain link with
 * download, as it points to an /api address and not to a page. The bin just reports its launch;
 * the request waits for the confirmation.
 */
const AccionesLanzamiento = ({ l, nombre, onBorrar }: Pick<Fila & Props, 'l' | 'nombre' | 'onBorrar'>) => (
  <span className="flex items-center justify-end gap-1">
    <Enlace href={rutaInforme(l.sesionId)} className={VER}>
      <span>
        Ver <span className="sr-only">el </span>informe<span className="sr-only"> de {nombre}</span>
      </span>
    </Enlace>
    <a
      href={`/api${rutaInforme(l.sesionId)}/csv`}
      download
      aria-label={`Descargar los resultados en CSV de ${nombre}`}
      className="inline-flex min-h-11 items-center gap-1.5 px-3 font-medium text-primario hover:underline"
    >
      <Download className="icono-boton size-4.5" aria-hidden="true" />
      CSV
    </a>
    <button
      type="button"
      title="Borrar sesión"
      aria-label={`Borrar la sesión de ${nombre}`}
      aria-haspopup="dialog"
      onClick={() => onBorrar(l)}
      className="grid size-11 place-items-center rounded-full text-tinta-suave hover:bg-tinta/10 hover:text-error"
    >
      <Trash2 className="size-4.5" aria-hidden="true" />
    </button>
  </span>
)
