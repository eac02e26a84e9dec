'use client'
import { ArrowRight, Eye, Link } from 'lucide-react'
import { useEffect, useMemo, useState } from 'react'
import type { InformePublico } from '#shared/informes'
import { ContextoIdiomaGraficos, idiomaGraficos, useIdiomaGraficos } from '@/components/resultados/idioma'
import type { TextosGraficos } from '@/components/resultados/textos'
import { Logo } from '@/components/ui/Logo'
import { ErrorApi, mensajeErrorApi, pedirApi } from '../api'
import { IDIOMAS_WEB } from '../configIdiomas'
import { BOTON, CONTENEDOR, ENTRADA, TITULO, TITULO_PAGINA } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { PaginaWeb } from '../PaginaWeb'
import { DiapositivaPublica } from './DiapositivaPublica'
import './resultados-publicos.css'

/** Los resultados de una sesión, para quien tenga el enlace. */
export function ResultadosPublicos({ graficos }: { graficos: TextosGraficos }) {
  // The page has three states held in two variables: no informe and an empty fallo means still
  // loading, a fallo means the error panel, and an informe means the report.
  const { resultados: t, cuentas } = useTextos()
  const idioma = useIdiomaWeb()
  // Kept between renders because it is the value of a context: a new object each time would make
  // its readers render again. It changes only with the texts or the language.
  const deGraficos = useMemo(() => idiomaGraficos(graficos, IDIOMAS_WEB[idioma].locale), [graficos, idioma])
  const [informe, setInforme] = useState<InformePublico>()
  const [fallo, setFallo] = useState('')

  // Runs again when the language or its texts change, since a failure is stored as a finished
  // sentence and not as a code. Changing language therefore asks for the report again.
  useEffect(() => {
    let vigente = true
    const explicar = (error: unknown) => {
      // Only a 404 speaks about the link itself. Anything else, including errors that are not
      // ErrorApi, goes to the general translator, with t.fallo handed over as the page's own text.
      if (!(error instanceof ErrorApi) || error.estado !== 404)
        return mensajeErrorApi(error, idioma, cuentas.errores, t.fallo)
      // Two kinds of 404 are told apart by code: no_encontrada gets the wording that also covers
      // an inactive link, while any other code gets the plain "does not exist".
      return error.codigo === 'no_encontrada' ? t.noExisteOInactivo : t.noExiste
    }
    // De la dirección, y no de Next: la página que llega es la misma para todos los enlaces.
    const token = location.pathname.split('/').at(-1)
    // The token is the last piece of the path: /x/abc gives abc, and a query or hash stays out
    // because pathname does not include them. Both callbacks look at vigente first, so an answer
    // that arrives late changes nothing.
    pedirApi<InformePublico>(`/publico/resultados/${token}`).then(
      recibido => vigente && setInforme(recibido),
      error => vigente && setFallo(explicar(error)),
    )
    // The request is not cancelled, only ignored. Without this, a slow answer for the previous
    // language could overwrite the message of the current one.
    return () => {
      vigente = false
    }
  }, [idioma, t, cuentas])

  // Checked before fallo, so a report already received stays on screen even if a later request,
  // made after a language change, fails.
  if (informe)
    return (
      <ContextoIdiomaGraficos value={deGraficos}>
        <Informe informe={informe} />
      </ContextoIdiomaGraficos>
    )
  return (
    <main className="m-auto flex w-full max-w-2xl flex-col items-center gap-4 px-5 py-12 text-center">
      {fallo ? (
        <>
          <span className="grid size-20 place-items-center rounded-burbuja border-3 border-tinta bg-limon shadow-pegatina">
            <IconoWeb icono={Link} className="size-9" />
          </span>
          <h1 className={`${TITULO} mt-2 text-[2rem] sm:text-[2.5rem]`}>{t.errorTitulo}</h1>
          <p role="alert" className="text-pretty">
            {fallo}
          </p>
          <EnlaceWeb href="/" className={`${BOTON.secundario} mt-3`}>
            {t.irPortada}
          </EnlaceWeb>
        </>
      ) : (
        <p role="status" className={`${TITULO} text-2xl`}>
          {t.cargando}
        </p>
      )}
    </main>
  )
}

/**
 * Mounted only once there is a report, so it needs no loading branch of its own.
 */
function Informe({ informe }: { informe: InformePublico }) {
  const { resultados: t } = useTextos()
  const { locale } = IDIOMAS_WEB[useIdiomaWeb()]
  const { titulo, tipo, participantes, diapositivas } = informe
  const { formatearNumero, porCiento } = useIdiomaGraficos()
  // Null means there is no average to show and becomes a dash; a real 0 is still written as a
  // percentage. Others are rounded first: 66.6 is shown as 67.
  const porcentaje = (valor: number | null) => (valor === null ? '—' : porCiento(Math.round(valor)))
  // Pairs of figure and label, in screen order. The label is also the React key, so the four must
  // differ within a language. The singular is for exactly 1; 0 participants takes the plural.
  const cifras = [
    [formatearNumero(participantes), participantes === 1 ? t.participante : t.participantes],
    [porcentaje(informe.participacionMedia), t.participacion],
    [porcentaje(informe.aciertoMedio), t.acierto],
    [formatearNumero(diapositivas.length), t.diapositivas],
  ]
  // Slides whose result type is ninguno have nothing to draw. They still count in the figure
  // above: with 5 slides, 2 of them ninguno, the page says 5 and draws 3. If none is left, a
  // notice takes the place of the list.
  const jugadas = diapositivas.filter(d => d.resultados.tipo !== 'ninguno')
  return (
    <PaginaWeb>
      <div className={`${CONTENEDOR} pt-6 pb-16 lg:pt-9 lg:pb-20 print:p-0!`}>
        <p className="inline-flex items-center gap-2 rounded-full border border-tinta/20 bg-papel px-3.5 py-1 font-semibold text-sm">
          <IconoWeb icono={Eye} className="size-4.5" />
          {t.etiqueta}
        </p>
        <h1 className={`${TITULO_PAGINA} mt-4 wrap-anywhere`}>{titulo}</h1>
        <p className={`${ENTRADA} mt-3 text-tinta-suave`}>
          {tipo === 'reto' ? t.reto : t.charla} · {fechaLarga(informe.empezadaEn, locale)}
        </p>
        <dl className="cifras-publicas tema-noche">
          {cifras.map(([valor, nombre]) => (
            <div key={nombre}>
              <dt>{nombre}</dt>
              <dd>{valor}</dd>
            </div>
          ))}
        </dl>
        {jugadas.length > 0 ? (
          <div className="diapositivas-publicas">
            {jugadas.map(d => (
              <DiapositivaPublica key={d.indice} diapositiva={d} />
            ))}
          </div>
        ) : (
          <p className="rounded-tarjeta border border-linea bg-papel px-6 py-14 text-center text-lg">
            {t.sinRespuestas}
          </p>
        )}
        <aside className="mt-12 flex flex-wrap items-center justify-between gap-x-12 gap-y-7 border-tinta border-t-3 pt-8 lg:mt-16 lg:pt-10 print:mt-6 print:pt-4">
          <div>
            <p className="flex flex-wrap items-center gap-x-4 gap-y-1 text-xl lg:text-2xl">
              {t.hechoCon}
              <Logo tamano="md" />
            </p>
            <p className={`${ENTRADA} mt-2 max-w-xl`}>{t.lema}</p>
          </div>
          <EnlaceWeb href="/" className={`${BOTON.primarioGrande} no-imprimir`}>
            {t.conoce}
            <IconoWeb icono={ArrowRight} className="icono-boton size-[1.2em]" />
          </EnlaceWeb>
        </aside>
      </div>
    </PaginaWeb>
  )
}

/** El día en que fue; nada, si no se entiende. */
function fechaLarga(iso: string, locale: string): string {
  // An unreadable text does not throw here: it gives a date whose time is NaN, which the next line
  // looks for. Otherwise the words "Invalid Date" would reach the page.
  const fecha = new Date(iso)
  // No time zone is given, so the day is that of the reader's device: a session begun near
  // midnight can show a different day elsewhere.
  return Number.isNaN(fecha.getTime()) ? '' : fecha.toLocaleDateString(locale, { dateStyle: 'long' })
}
