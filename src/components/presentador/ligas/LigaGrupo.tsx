'use client'
import { type CSSProperties, useMemo } from 'react'
import type { ClasificacionLiga, PuestoLiga as Fila } from '#shared/historial'
import { noCargado } from '@/components/comun/api'
import { useCarga } from '@/components/comun/useCarga'
import { contar, formatearNumero } from '@/components/resultados/cifras'
import { VerMas } from '@/components/resultados/VerMas'
import { MedallaPuesto } from '@/components/ui/iconos-juego'
import { useMedio } from '@/components/ui/medio'
import { FILAS_AL_LLEGAR, usePorPartes } from '@/components/ui/usePorPartes'
import { CabeceraSeccion, Cargando, CONTENEDOR_PAGINA } from '../CabeceraSeccion'
import { Volver } from '../Enlace'
import { FilaInsignias } from '../FilaInsignias'
import { Hoja } from '../Hoja'
import '../panel.css'
import './ligas.css'

/** Cómo va un grupo, sumadas todas sus sesiones. */
export function LigaGrupo({ grupo }: { grupo: string }) {
  // The name is encoded because it is free text inside a path: "A/B" travels as "A%2FB" and
  // remains a single segment.
  const { datos, error } = useCarga<ClasificacionLiga>(`/ligas/${encodeURIComponent(grupo)}`)
  // The title uses the name received, so it is there before the data. While `datos` is missing,
  // `Cargando` covers both waiting and failure: `fallo` gets a message only when there is an
  // error.
  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-5 pt-3 pb-16`}>
      <CabeceraSeccion
        dentro
        antes={<Volver href="/ligas">Todas las ligas</Volver>}
        titulo={`Liga «${grupo}»`}
        subtitulo={
          datos && `${contar(datos.sesiones, 'sesión jugada', 'sesiones jugadas')} · clasificación acumulada`
        }
        accion={null}
      />
      {datos ? (
        <Clasificacion {...datos} grupo={grupo} />
      ) : (
        <Cargando
          fallo={
            error && noCargado(`la liga «${grupo}»`, error, 'Vuelve a la lista de ligas y prueba otra vez.')
          }
        />
      )}
    </main>
  )
}

/**
 * Sorts the people, decides how many are in sight and draws them as a table or as cards. Both
 * forms receive the same rows, so changing width doesn't change who appears.
 */
function Clasificacion({ grupo, clasificacion }: ClasificacionLiga) {
  // Only one of the two forms is mounted, instead of hiding the other with styles, so each person
  // is read once.
  const enTabla = useMedio('(width >= 48rem)')
  // `toSorted` returns a copy, which leaves the loaded data untouched. The memo keeps the same
  // array between renders until the classification changes.
  const filas = useMemo(() => clasificacion.toSorted((a, b) => a.posicion - b.posicion), [clasificacion])
  // `vistas` is the part to draw now, and `mas` holds what the `VerMas` button needs to bring in
  // more.
  const { vistas, mas } = usePorPartes(filas, false, FILAS_AL_LLEGAR)
  // Relies on the sort above: the first row is the leader. It is taken from the full list, so the
  // scale of the bars doesn't depend on how many rows are in sight. The minimum of 1 avoids
  // dividing by zero when nobody has points or the list is empty.
  const mayor = Math.max(1, filas[0]?.puntos ?? 0)
  // Names the table or the list, whichever is drawn, for screen readers.
  const nombre = `Clasificación de la liga ${grupo}`
  return (
    <div>
      {enTabla ? (
        <Tabla {...{ nombre, mayor }} filas={vistas} />
      ) : (
        <ol aria-label={nombre} className="grid grid-cols-1 gap-2">
          {vistas.map(f => (
            <Tarjeta key={f.apodo} {...f} />
          ))}
        </ol>
      )}
      <VerMas {...mas} />
    </div>
  )
}

/**
 * `mayor` arrives already calculated and must be above zero, because each row divides by it.
 */
interface PropsTabla {
  nombre: string
  filas: Fila[]
  /** Los puntos de quien más tiene. */
  mayor: number
}
/**
 * The points heading spans two columns, the bar and the number. With a leader on 400, someone on
 * 100 gets `--parte` 0.25, and the leader gets 1. Rows are keyed by `apodo`, so a nickname can't
 * be repeated within a league. People tied in position 1 are all marked as first; on the rest the
 * attribute is left out rather than set to false.
 */
function Tabla({ nombre, filas, mayor }: PropsTabla) {
  return (
    <Hoja titulo={nombre}>
      <table className="tabla liga">
        <caption className="sr-only">{nombre}</caption>
        <thead>
          <tr>
            <th scope="col">Puesto</th>
            <th scope="col">Persona</th>
            <th scope="col" className="text-right" colSpan={2}>
              Puntos
            </th>
            <th scope="col" className="text-right">
              Sesiones
            </th>
            <th scope="col" className="text-right">
              Victorias
            </th>
            <th scope="col">Insignias</th>
          </tr>
        </thead>
        <tbody>
          {filas.map(f => (
            <tr key={f.apodo} data-primera={f.posicion === 1 || undefined}>
              <td>
                <PuestoLiga posicion={f.posicion} />
              </td>
              <th scope="row">
                <span className="flex items-center gap-2.5">
                  <span className="liga-avatar" aria-hidden="true">
                    {f.avatar}
                  </span>
                  <span className="wrap-anywhere">{f.apodo}</span>
                </span>
              </th>
              <td className="liga-barra" style={{ '--parte': f.puntos / mayor } as CSSProperties} />
              <td className="liga-puntos">{formatearNumero(f.puntos)}</td>
              <td className="text-right text-tinta-suave">{f.sesiones}</td>
              <td className="text-right text-tinta-suave">{f.victorias}</td>
              <td>
                {f.insignias.length ? (
                  <FilaInsignias insignias={f.insignias} tamano="sm" />
                ) : (
                  <span className="text-tinta-suave">—</span>
                )}
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </Hoja>
  )
}

/** Solo los tres primeros llevan medalla; los números quedan alineados. */
const PuestoLiga = ({ posicion }: { posicion: number }) => (
  <span className="liga-puesto">
    <MedallaPuesto puesto={posicion} className="size-7" />
    <span>{posicion}.º</span>
  </span>
)

/**
 * The narrow version of a table row. It drops the comparison bar, so it doesn't need `mayor`, and
 * joins sessions and wins in one line. Long nicknames are cut short here, whereas the table wraps
 * them.
 */
const Tarjeta = ({ posicion, avatar, apodo, sesiones, victorias, insignias, puntos }: Fila) => (
  <li className="liga-tarjeta" data-primera={posicion === 1 || undefined}>
    <PuestoLiga posicion={posicion} />
    <span className="liga-avatar" aria-hidden="true">
      {avatar}
    </span>
    <div className="min-w-0 flex-1">
      <p className="truncate font-semibold">{apodo}</p>
      <div className="flex flex-wrap items-center gap-x-2">
        <p className="text-sm text-tinta-suave">
          {contar(sesiones, 'sesión', 'sesiones')} · {contar(victorias, 'victoria')}
        </p>
        <FilaInsignias insignias={insignias} tamano="sm" />
      </div>
    </div>
    <p className="text-right">
      <span className="liga-puntos">{formatearNumero(puntos)}</span>
      <span className="block text-sm text-tinta-suave">puntos</span>
    </p>
  </li>
)
