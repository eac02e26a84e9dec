/*
 * Lays out a finished personal report for the screen and for paper. A card sums up points, place
 * and correct answers; badges, the failed questions and the full list follow, each of these only
 * if it has something to add. Both lists draw their questions with `PreguntaInforme`. There is no
 * separate print page: the button calls the browser's `print`, and the `print:` classes hide the
 * controls, turn the lists into two columns and bring out the footer.
 */
import { BookOpenCheck, Check, Printer } from 'lucide-react'
import type { ReactNode } from 'react'
import { RUTAS_APP } from '#shared/api'
import type { InformePersonal } from '#shared/informes'
import { puestoPorPuntos } from '#shared/puestos'
import { Boton } from '@/components/ui/Boton'
import { Logo } from '@/components/ui/Logo'
import { BotonAjustes } from '../ajustes/BotonAjustes'
import { ChipsInsignias } from '../partida/insignias'
import { Cifra } from '../piezas/Cifra'
import { useTextosMovil } from '../useTextosMovil'
import { PreguntaInforme } from './PreguntaInforme'

/**
 * For the two links at the foot, which are hidden on paper along with the print button.
 */
const ENLACE = 'titular flex min-h-12 items-center justify-center text-lg text-primario'

/** En papel, de dos en dos. */
const LISTA = 'grid gap-3 print:grid-cols-2'

/**
 * `pin` serves only for the link back to the room; the data shown comes from `informe`.
 */
export function VistaInforme({ informe, pin }: { informe: InformePersonal; pin: string }) {
  const textos = useTextosMovil()
  const t = textos.informe
  // `preguntasConPuntos` is a count that comes with the report, while `preguntas` is the list
  // itself. The count feeds the correct answers figure and decides whether there is a section for
  // going over mistakes.
  const { apodo, avatar, puntos, total, aciertos, preguntasConPuntos, preguntas } = informe
  // If `decide` is set, the place is the one the report brings, and the card adds the sentence for
  // that value; otherwise it is worked out by `puestoPorPuntos`. A null place prints a dash,
  // without the total and at the ordinary size.
  const puesto = informe.decide ? informe.posicion : puestoPorPuntos(informe)
  // Compared with false and not just negated, because null means there is no verdict and mustn't
  // count as a mistake. It is the same condition that makes `PreguntaInforme` paint a question as
  // failed, so the two have to change together.
  const falladas = preguntas.filter(p => p.conPuntos && p.acertada === false)
  // With questions that give points and none failed, the review section stays and shows a tick
  // with its message. The full list is dropped when the failures are as many as the questions: 5
  // out of 5 would repeat the same list, whereas with 4 out of 5 all five are shown and the four
  // appear twice. With no questions at all, 0 < 0 leaves the list out too.
  return (
    <>
      <header className="sticky top-0 z-10 flex items-center justify-between border-tinta/12 border-b bg-crema py-2.5 pr-3 pl-5 print:static print:border-0 print:bg-transparent print:px-0">
        <Logo tamano="sm" />
        <BotonAjustes className="print:hidden" />
      </header>
      <main className="mx-auto flex w-full max-w-xl animate-entrar flex-col gap-6 p-5 pt-4 pb-[max(1.25rem,env(safe-area-inset-bottom))] print:max-w-none print:animate-none print:px-0">
        <div>
          <h1 className="titular text-[2rem]">{t.titulo}</h1>
          <p className="wrap-anywhere text-tinta-suave">{informe.titulo}</p>
        </div>
        <section className="burbuja break-inside-avoid overflow-hidden bg-noche-alta print:bg-papel print:shadow-none">
          <p className="flex items-center gap-3 bg-papel px-5 py-4">
            <span className="emoji text-[3.5rem]" aria-hidden="true">
              {avatar}
            </span>
            <span className="titular text-2xl">{apodo}</span>
          </p>
          <dl className="grid grid-cols-[1fr_1.4fr_1fr] items-end px-2 pt-4 pb-5 text-center text-crema print:border-linea print:border-t print:text-tinta">
            <DatoInforme etiqueta={t.puntos} valor={textos.n(puntos)} />
            <DatoInforme
              grande={puesto !== null}
              etiqueta={t.puesto}
              valor={puesto === null ? '—' : textos.ordinal(puesto)}
              extra={puesto === null ? undefined : t.deTotal(total)}
            />
            <DatoInforme etiqueta={t.aciertos} valor={t.aciertosDe(aciertos, preguntasConPuntos)} />
          </dl>
          {informe.decide && (
            <p className="text-balance px-5 pb-5 text-center text-crema text-sm print:text-tinta">
              {t.decide[informe.decide]}
            </p>
          )}
        </section>
        {informe.insignias.length > 0 && (
          <Apartado titulo={t.insignias}>
            <ChipsInsignias insignias={informe.insignias} />
          </Apartado>
        )}
        {preguntasConPuntos > 0 && (
          <Apartado
            titulo={
              <>
                <BookOpenCheck className="size-5" aria-hidden="true" />
                {t.repasa}
              </>
            }
          >
            {falladas.length ? (
              <ul className={LISTA}>
                {falladas.map(p => (
                  <PreguntaInforme key={p.indice} pregunta={p} />
                ))}
              </ul>
            ) : (
              <p className="flex items-center gap-3 rounded-tarjeta border-2 border-exito bg-papel p-4 font-semibold text-exito">
                <Check className="size-6 shrink-0" strokeWidth={3} aria-hidden="true" />
                {t.repasaVacio}
              </p>
            )}
          </Apartado>
        )}
        {/* A quien las falló todas ya se le han dicho todas */}
        {falladas.length < preguntas.length && (
          <Apartado titulo={t.preguntas}>
            <ol className={LISTA}>
              {preguntas.map(p => (
                <PreguntaInforme key={p.indice} pregunta={p} />
              ))}
            </ol>
          </Apartado>
        )}
        <div className="print:hidden">
          <Boton type="button" tamano="lg" className="mb-3 w-full" onClick={() => print()}>
            <Printer className="icono-boton size-6" aria-hidden="true" />
            {t.guardarPdf}
          </Boton>
          <a href={RUTAS_APP.unirse(pin)} className={ENLACE}>
            {t.volver}
          </a>
          <a href="/unirse" className={ENLACE}>
            {t.otraSala}
          </a>
        </div>
        {!informe.sinMarca && (
          <footer className="hidden text-center text-tinta-suave print:block">{t.pie}</footer>
        )}
      </main>
    </>
  )
}

/**
 * `break-after-avoid` asks the printer not to leave a heading alone at the end of a page. The
 * title is a node and not a string so that it can carry an icon.
 */
const Apartado = ({ titulo, children }: { titulo: ReactNode; children: ReactNode }) => (
  <section>
    <h2 className="titular mb-3 flex items-center gap-2 break-after-avoid text-xl">{titulo}</h2>
    {children}
  </section>
)

/**
 * `valor` arrives already written for the reader's language, so nothing is formatted or counted
 * here.
 */
interface Dato {
  etiqueta: string
  valor: string
  extra?: string
  grande?: boolean
}
/**
 * `grande` raises the figure's `maximo` from 1.5 to 4 and changes its colour. Only the place asks
 * for it, and only when there is one, so a dash is the same size as the figures beside it.
 */
const DatoInforme = ({ etiqueta, valor, extra, grande }: Dato) => (
  <div>
    <dt className="text-sm">{etiqueta}</dt>
    <dd className="tabular-nums">
      {grande ? (
        <Cifra texto={valor} maximo={4} parte={0.4} className="text-limon print:text-tinta" />
      ) : (
        <Cifra texto={valor} maximo={1.5} parte={0.4} className="py-0.5 font-semibold tracking-normal" />
      )}
      {extra && <span className="text-sm">{extra}</span>}
    </dd>
  </div>
)
