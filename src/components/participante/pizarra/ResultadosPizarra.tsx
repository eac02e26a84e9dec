/*
 * Shows the room's notes on the map and as cards grouped by zone, with vote buttons while the
 * stage is 'votando' and by number of votes otherwise. A vote goes from the card through `alVotar`
 * to the latest `votar`, and `useEnvio` lets one out at a time. The votes left come from the last
 * reply until the view brings a different number. The list may be partial, and a marker at its end
 * asks for more as it comes near.
 */
import { Vote } from 'lucide-react'
import { useCallback, useEffect, useRef, useState } from 'react'
import { notasPorZona } from '#shared/pizarra'
import type { ResultadosDe } from '#shared/resultados'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import type { AccionesParticipante } from '../conexion/partida'
import { useEnvio } from '../piezas/useEnvio'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { NotaDeLaSala } from './NotaDeLaSala'
import { NotaAdhesiva, TableroPizarra } from './TableroPizarra'

interface Props {
  /** Null si las notas son de otra diapositiva. */
  d: DiapositivaPublicaDe<'pizarra'> | null
  resultados: ResultadosDe<'notas'>
  vista: VistaParticipante
  acciones: AccionesParticipante
}

/** Va detrás de las notas: poco antes de que se vea, pide más. */
function MasNotas({ hay, ver }: { hay: number; ver: AccionesParticipante['verNotas'] }) {
  const marca = useRef<HTMLDivElement>(null)
  // Set up again whenever `hay` grows. A new observer reports the marker's position straight away,
  // so if the added notes were not enough to push it beyond the margin, it asks again without any
  // scrolling.
  useEffect(() => {
    // Asks for one more than there are: with 40 on screen, it passes 41.
    const vigia = new IntersectionObserver(([e]) => e?.isIntersecting && ver(hay + 1), {
      rootMargin: '1000px',
    })
    if (marca.current) vigia.observe(marca.current)
    return () => vigia.disconnect()
  }, [hay, ver])
  return <div ref={marca} />
}

export function ResultadosPizarra({ d, resultados, vista, acciones }: Props) {
  const { pizarra: t, yaNoVotas } = useTextosMovil()
  const { enviando, error, enviar } = useEnvio()
  // May be undefined, and then the slide's votes per person are used.
  const { votosNotasRestantes: deLaVista } = vista
  /** Lo que dijo el último voto vale hasta que la vista diga otra cosa. */
  const [ultimo, setUltimo] = useState<{ quedan: number; con: number | undefined } | null>(null)
  // If the view says 3 and a vote's reply says 2, 2 is shown while the view still says 3; as soon
  // as it says something else, the view rules. With neither, it falls back to the slide's
  // allowance, and then to 0.
  const quedan = ultimo && ultimo.con === deLaVista ? ultimo.quedan : (deLaVista ?? d?.votosPorPersona ?? 0)
  const votando = resultados.etapa === 'votando'

  const votar = (id: string) =>
    enviar(async () => {
      const acuse = await acciones.votarNota(id)
      if (!acuse.ok) return textoError(acuse, { no_disponible: yaNoVotas })
      // `deLaVista` is the number from when the vote was pressed. If the view changed during the
      // wait, the two no longer match and the reply's count is passed over for the newer one.
      setUltimo({ quedan: acuse.votosRestantes, con: deLaVista })
      return null
    })
  // La misma siempre: cada vista trae los votos de otros, y solo se redibujan las notas que cambian.
  const ultimoVotar = useRef(votar)
  // Refreshed after each render, so the fixed callback below reaches a `votar` that knows the
  // current `enviando` and votes left.
  useEffect(() => {
    ultimoVotar.current = votar
  })
  const alVotar = useCallback((id: string) => ultimoVotar.current(id), [])

  // Without a total, those received count as all, and no more are asked for.
  const { notas, total = notas.length } = resultados
  // While voting, the received order is kept, so cards do not move as votes come in. Afterwards
  // `toSorted` works on a copy, leaving `resultados` untouched, and ties keep their received
  // order.
  const enOrden = votando ? notas : notas.toSorted((a, b) => b.votos - a.votos)
  const zonas = d?.zonas ?? []
  // Notes outside any zone get a heading only when there are several zones. Sections left without
  // notes are dropped.
  const secciones = notasPorZona(zonas, enOrden, zonas.length > 1 ? t.sinZona : '').filter(
    z => z.notas.length,
  )
  const conNombres = secciones.length > 1 || zonas.length > 1
  // Runs on across sections so the tilt keeps alternating: a section of 3 takes 0 to 2 and the
  // next starts at 3. It has to start from 0 on each render.
  let puesto = 0
  return (
    <section aria-label={t.notasSala} className="flex flex-col gap-5">
      {votando ? (
        <>
          <div className="flex items-start gap-3">
            <Vote className="size-8 shrink-0 text-primario" aria-hidden="true" />
            <div data-voz="2">
              <h2 className="titular text-xl">{t.votando}</h2>
              <p className="mt-1 text-sm text-tinta-suave">{t.votandoAyuda}</p>
            </div>
          </div>
          <div className="sticky top-[calc(var(--cabecera)+0.5rem)] z-10 flex flex-col items-center gap-2 max-[16rem]:static">
            <p aria-live="polite" className="pastilla bg-limon text-lg">
              {t.votosRestantes(quedan)}
            </p>
            <p
              role="alert"
              className="rounded-boton bg-papel px-3 py-1 text-center font-semibold text-error empty:hidden"
            >
              {error}
            </p>
          </div>
          {quedan === 0 && <p className="text-center text-sm">{t.sinVotos}</p>}
        </>
      ) : (
        notas.length > 0 && (
          <p className="text-lg text-tinta-suave">
            {resultados.etapa === 'cerrada' ? t.cerrada : t.resultado}
          </p>
        )
      )}
      {d && (
        // En un móvil bajo, votar va antes que mirar el mapa.
        <div className={votando ? 'baja:order-1' : ''}>
          <TableroPizarra d={d} etiqueta={t.mapaNotas(total)}>
            {notas.map(n => (
              <NotaAdhesiva
                key={n.id}
                p={n}
                color={n.color}
                etiqueta={n.mia ? '★' : n.votadaPorMi ? '✓' : ''}
              />
            ))}
          </TableroPizarra>
        </div>
      )}
      {!notas.length && <p className="text-center text-tinta-suave">{t.vacia}</p>}
      {secciones.map(({ id, nombre, notas: suyas }) => (
        <div key={id} className="flex flex-col gap-3">
          {conNombres && nombre && <h2 className="titular text-lg">{nombre}</h2>}
          <ul className="grid grid-cols-2 items-stretch gap-3 max-[16rem]:grid-cols-1">
            {suyas.map(nota => (
              <NotaDeLaSala
                key={nota.id}
                nota={nota}
                pro={vista.ambiente === 'pro'}
                indice={puesto++}
                votar={votando ? alVotar : undefined}
                sinVotos={quedan === 0}
                ocupada={enviando}
              />
            ))}
          </ul>
        </div>
      ))}
      {notas.length < total && <MasNotas hay={notas.length} ver={acciones.verNotas} />}
    </section>
  )
}
