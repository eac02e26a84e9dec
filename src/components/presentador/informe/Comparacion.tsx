/*
 * Puts the report already on screen beside another session of the same presentation. The list of
 * sessions is requested on mount, while the second report is requested only once one has been
 * chosen in the selector. When it arrives, the slides of both are paired by index and laid out in
 * a single table. Differences are this session minus the other, so a positive figure favours the
 * one being read.
 */
import { memo, useDeferredValue, useMemo, useState } from 'react'
import type { HistorialEntrada } from '#shared/historial'
import type { DiapositivaInforme, InformeSesion } from '#shared/informes'
import { rutaInforme } from '@/components/comun/lanzar'
import { useCarga } from '@/components/comun/useCarga'
import { CambioPuntos } from '@/components/resultados/CambioPuntos'
import { contar } from '@/components/resultados/cifras'
import { fechaHora } from '../fechas'
import { masRecientesAntes } from '../historial/agrupar'
import { textoPorcentaje } from '../historial/formatos'
import { participacionDiapositiva } from './diapositiva'
import { Selector, TablaInforme } from './TablaInforme'

/** Esta sesión al lado de otra de la misma presentación. En papel solo está si se ha elegido una. */
export function Comparacion({ a }: { a: InformeSesion }) {
  const { datos: sesiones, error: sinSesiones } = useCarga<HistorialEntrada[]>(
    `/presentaciones/${encodeURIComponent(a.presentacionId)}/sesiones`,
  )
  const [elegida, setElegida] = useState('')
  // The selector shows `elegida` at once, while the request and the table follow this deferred
  // copy. React can therefore paint the new choice before it renders the heavier comparison.
  const otra = useDeferredValue(elegida)
  // With nothing chosen the hook receives null, so no route is built from an empty id.
  const { datos: b, error } = useCarga<InformeSesion>(otra ? rutaInforme(otra) : null)
  // The current session is left out, because comparing it with itself would say nothing. The memo
  // also keeps the same array between renders: without it, `Sesiones` would get a new prop on each
  // choice and its own memo would be useless.
  const otras = useMemo(
    () => masRecientesAntes(sesiones?.filter(s => s.sesionId !== a.sesionId) ?? []),
    [sesiones, a.sesionId],
  )
  return (
    <section className={`informe-comparacion ${b ? '' : 'no-imprimir'}`}>
      <h2>Comparar con otra sesión</h2>
      {otras.length ? (
        <Selector nombre="Comparar con:" value={elegida} onChange={e => setElegida(e.target.value)}>
          <option value="">Elige una sesión…</option>
          <Sesiones sesiones={otras} />
        </Selector>
      ) : (
        (sesiones || sinSesiones) && (
          <p className="text-tinta-suave">
            Aún no hay otras sesiones de esta presentación. Cuando la vuelvas a presentar, podrás compararlas
            aquí.
          </p>
        )
      )}
      {error && (
        <p role="alert" className="mt-3 font-medium text-error wrap-anywhere">
          No pudimos cargar la otra sesión: {error}
        </p>
      )}
      {otra && !b && !error && (
        <p role="status" className="mt-3 text-tinta-suave">
          Cargando…
        </p>
      )}
      {b && <TablaComparacion a={a} b={b} />}
    </section>
  )
}

/** Pueden ser cientos, y al elegir una no cambian. */
const Sesiones = memo(function Sesiones({ sesiones }: { sesiones: HistorialEntrada[] }) {
  // Skips rendering only while `sesiones` is the same array, which the `useMemo` in `Comparacion`
  // provides.
  return sesiones.map(s => (
    <option key={s.sesionId} value={s.sesionId}>
      {fechaHora(s.empezadaEn)} · {contar(s.participantes, 'participante')}
      {s.grupo && ` · ${s.grupo}`}
    </option>
  ))
})

/**
 * One side is absent when that session has no slide at this index.
 */
interface FilaComparacion {
  titulo: string
  a?: DiapositivaInforme
  b?: DiapositivaInforme
}

/** Van juntas las que estaban en el mismo sitio. */
function emparejar(a: InformeSesion, b: InformeSesion): [indice: number, fila: FilaComparacion][] {
  // Starts with the slides of `a`, keyed by index, so that those of `b` can find their partner
  // without a search.
  const filas = new Map<number, FilaComparacion>(
    a.diapositivas.map(d => [d.indice, { titulo: d.titulo, a: d }]),
  )
  // The spread order matters: the title of `b` goes first and the existing row overwrites it, so
  // `a` names any slide both have. If only `b` has index 5, spreading undefined adds nothing and
  // its own title stays.
  for (const d of b.diapositivas) filas.set(d.indice, { titulo: d.titulo, ...filas.get(d.indice), b: d })
  // Indices found only in `b` were added at the end of the map. With 0 and 2 in `a` and 0, 1, 2 in
  // `b`, the order is 0, 2, 1 until this sort.
  return [...filas].sort(([i], [j]) => i - j)
}

/**
 * Null and undefined both give a dash, but 0 is a real score and is subtracted: 70 against 55
 * passes 15, and 0 against 55 passes -55.
 */
const Cambio = ({ a, b }: { a?: number | null; b?: number | null }) =>
  a == null || b == null ? '—' : <CambioPuntos valor={a - b} tema="crema" />

function TablaComparacion({ a, b }: { a: InformeSesion; b: InformeSesion }) {
  const filas = emparejar(a, b)
  // One score on either side is enough to show the three score columns, even if it is 0. The
  // header and every row use this same flag, so their cell counts match.
  const conAcierto = filas.some(([, f]) => f.a?.acierto != null || f.b?.acierto != null)
  // A slide that is missing or was not played gets a dash instead of a percentage. The audience
  // comes from the session passed along with the slide, so each side is measured against its own
  // participants.
  const participacion = (d: DiapositivaInforme | undefined, { participantes }: InformeSesion) =>
    d && !d.noJugada ? textoPorcentaje(participacionDiapositiva(d, participantes)) : '—'
  return (
    <>
      <p className="informe-nota">
        A = esta sesión ({contar(a.participantes, 'participante')}) · B = {fechaHora(b.empezadaEn)} (
        {contar(b.participantes, 'participante')})
      </p>
      <TablaInforme
        titulo="Comparación"
        textos={['#', 'Diapositiva']}
        cifras={[
          'Particip. A',
          'Particip. B',
          ...(conAcierto ? ['Acierto A', 'Acierto B', 'Cambio (A − B)'] : []),
        ]}
      >
        <tr data-media>
          <td />
          <th scope="row">Media de la sesión</th>
          <td className="text-right">{textoPorcentaje(a.participacionMedia)}</td>
          <td className="text-right">{textoPorcentaje(b.participacionMedia)}</td>
          {conAcierto && (
            <>
              <td className="text-right">{textoPorcentaje(a.aciertoMedio)}</td>
              <td className="text-right">{textoPorcentaje(b.aciertoMedio)}</td>
              <td className="text-right">
                <Cambio a={a.aciertoMedio} b={b.aciertoMedio} />
              </td>
            </>
          )}
        </tr>
        {filas.map(([indice, f]) => (
          <tr key={indice}>
            <td className="text-tinta-suave">{indice + 1}</td>
            <th scope="row">{f.titulo || 'Sin título'}</th>
            <td className="text-right">{participacion(f.a, a)}</td>
            <td className="text-right">{participacion(f.b, b)}</td>
            {conAcierto && (
              <>
                <td className="text-right">{textoPorcentaje(f.a?.acierto)}</td>
                <td className="text-right">{textoPorcentaje(f.b?.acierto)}</td>
                <td className="text-right">
                  <Cambio a={f.a?.acierto} b={f.b?.acierto} />
                </td>
              </>
            )}
          </tr>
        ))}
      </TablaInforme>
    </>
  )
}
