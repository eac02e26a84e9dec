/** «Antes y ahora»: lo que la sala respondió a una pregunta y lo que responde al repetirla. */
import { DATOS_TIPO, type Diapositiva, opcionesDe } from '#shared/diapositivas'
import { decimalesDe } from '#shared/respuestas'
import type { Resultados, ResultadosDe } from '#shared/resultados'
import type { VistaPresentador } from '#shared/vistas'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { Barra } from './Barra'
import { CambioPuntos } from './CambioPuntos'
import { Correcta } from './Correcta'
import { contar, formatearNumero, formatearValor, porCiento, porcentaje, redondear, suma } from './cifras'
import { FichaResultado } from './FichaResultado'
import { useIdiomaGraficos } from './idioma'
import { LetraLeida } from './LetraLeida'
import { opcionesConFicha } from './opciones'
import { ResultadosDiapositiva } from './ResultadosDiapositiva'
import './resultados.css'

/**
 * Leaves out the null and undefined of the presenter view's field, so a caller has to settle that
 * there is a comparison before handing one over.
 */
export type Comparacion = NonNullable<VistaPresentador['comparacion']>

/** Una opción que la otra vez no había: cero no es lo que sacó. */
const NO_ESTABA = 'no estaba'

/**
 * Only the two sets of results are asked for, so whatever else the comparison carries cannot
 * influence what is drawn.
 */
interface Props {
  diapositiva: Diapositiva
  comparacion: Pick<Comparacion, 'antes' | 'despues'>
}

/**
 * Picks the closest comparison the data allows. Counts are compared option by option and scales
 * statement by statement; any other pair goes to the side-by-side view, which accepts every kind.
 */
export function ComparacionAntesAhora({ diapositiva, comparacion }: Props) {
  const { antes, despues } = comparacion
  // Both sides are tested because each is a union of its own: knowing the kind of `antes` tells
  // neither the compiler nor the code what `despues` holds.
  if (antes.tipo === 'conteo' && despues.tipo === 'conteo')
    return <CompararConteos diapositiva={diapositiva} antes={antes} despues={despues} />
  if (antes.tipo === 'escalas' && despues.tipo === 'escalas')
    return <CompararEscalas diapositiva={diapositiva} antes={antes} despues={despues} />
  // Also the way out for two rounds of different kinds: a count before and scales now fail both
  // tests above and are drawn separately.
  return <LadoALado diapositiva={diapositiva} antes={antes} despues={despues} />
}

/**
 * `T` ties both rounds to the same kind, so a count cannot be subtracted from a scale. The
 * side-by-side view passes the whole union of kinds and gives up that guarantee.
 */
interface PropsPar<T extends Resultados['tipo']> {
  diapositiva: Diapositiva
  antes: ResultadosDe<T>
  despues: ResultadosDe<T>
}

/** Lo que no se puede comparar cifra a cifra se ve dos veces. */
function LadoALado({ diapositiva, antes, despues }: PropsPar<Resultados['tipo']>) {
  // Null unless both rounds are numeric and have answers. That one value decides both whether the
  // heading appears and whether the means below are replaced.
  const medias = mediasExactas(antes, despues)
  // Each chart receives a copy with the recomputed mean, so the heading and the charts work from
  // the same figures. The results that came in as props are not modified.
  const vistos = {
    Antes: medias ? { ...antes, media: medias.antes } : antes,
    Ahora: medias ? { ...despues, media: medias.ahora } : despues,
  }
  return (
    <div className="flex flex-1 flex-col gap-4 font-display text-crema">
      {medias && (
        <p className="flex flex-wrap items-center justify-center gap-2 text-xl">
          Media: {formatearValor(medias.antes)} → <b>{formatearValor(medias.ahora)}</b>
          <CambioPuntos valor={medias.cambio} decimales={medias.decimales} unidad="" tema="noche" />
        </p>
      )}
      <div className="antes-ahora">
        {(['Antes', 'Ahora'] as const).map(cuando => (
          <section key={cuando} aria-label={cuando} className="lienzo-menor">
            <h3 className={`text-center font-semibold text-xl ${cuando === 'Antes' ? 'text-suave' : ''}`}>
              {cuando}
            </h3>
            <ResultadosDiapositiva diapositiva={diapositiva} resultados={vistos[cuando]} cerrada />
          </section>
        ))}
      </div>
    </div>
  )
}

/** Con decimales que las respuestas no tienen, y ya redondeadas: el cambio es el de las cifras que se leen. */
function mediasExactas(antes: Resultados, despues: Resultados) {
  // The mean is worked out from `valores`, which this code can rely on only in numeric results.
  if (antes.tipo !== 'numerico' || despues.tipo !== 'numerico') return null
  // With an empty round the division further down would be 0 / 0, that is NaN. Returning null
  // drops the heading, and both charts are still drawn.
  if (!antes.valores.length || !despues.valores.length) return null
  // One precision serves both rounds: the finest found among all the answers, and at least one
  // decimal, so that a mean such as 11 / 3 does not lose its fraction.
  const decimales = Math.max(1, ...[...antes.valores, ...despues.valores].map(decimalesDe))
  // Answers of 3, 4 and 4 add up to 11, and 11 / 3 rounded to one decimal is 3.7.
  const [a, b] = [antes, despues].map(({ valores }) =>
    redondear(suma(valores) / valores.length, decimales),
  ) as [number, number]
  // Subtracts the means after rounding. Exact means of 3.64 and 3.66 read as 3.6 and 3.7, so the
  // change is 0.1 and not 0.02. The subtraction can leave a floating-point remainder, which is why
  // the number of decimals travels with it.
  return { antes: a, ahora: b, cambio: b - a, decimales }
}

/** Cuántos de cada cien votos fueron buenos. */
const acierto = ({ conteo }: ResultadosDe<'conteo'>, correctas: string[]) =>
  (100 * suma(correctas.map(id => conteo[id] ?? 0))) / Math.max(1, suma(Object.values(conteo)))

/**
 * Each round is measured against its own total, so rounds with different numbers of votes can be
 * compared: 5 right votes of 20 are 25 %, 10 of 25 are 40 %, and the change is 15 points.
 */
function CompararConteos({ diapositiva, antes, despues }: PropsPar<'conteo'>) {
  // Slide types with `fijas` options get no letter, neither on the tile nor in the text for screen
  // readers.
  const conLetra = !DATOS_TIPO[diapositiva.tipo].fijas
  // Adds up every entry of the count, including votes for an option that the slide does not list
  // now.
  const totalAntes = suma(Object.values(antes.conteo))
  const totalAhora = suma(Object.values(despues.conteo))
  // The later round's list wins, then the earlier one, then an empty list. The accuracy line also
  // needs at least one of these ids in the earlier count; otherwise there is nothing to compare it
  // with.
  const correctas = despues.correctas ?? antes.correctas ?? []
  // Both rounds are marked with the same list, so the difference comes from the votes and not from
  // a change of answer key. A round without votes gives 0, because the divisor is at least 1.
  const [aciertoAntes, aciertoAhora] = [acierto(antes, correctas), acierto(despues, correctas)]
  // The hook is called inside the argument, so this line has to stay ahead of any conditional
  // return.
  const opciones = opcionesConFicha(diapositiva, useIdiomaGraficos().t)
  return (
    <div className="flex flex-1 flex-col gap-3 font-display text-crema">
      <div className="flex flex-wrap items-center justify-center gap-x-10 gap-y-2">
        <LeyendaAntesAhora antes={contar(totalAntes, 'voto')} ahora={contar(totalAhora, 'voto')} />
        {correctas.some(id => Object.hasOwn(antes.conteo, id)) && (
          <p className="flex items-center gap-2 text-lg">
            <span>
              Acierto: {porCiento(Math.round(aciertoAntes))} → <b>{porCiento(Math.round(aciertoAhora))}</b>
            </span>
            <CambioPuntos valor={aciertoAhora - aciertoAntes} tema="noche" />
          </p>
        )}
      </div>
      <ol aria-label="Antes y ahora por opción" className="comparacion">
        {opciones.map(({ id, texto, indice }) => {
          // Left undefined on purpose when the id is missing. An option with 0 votes shows its
          // percentage and its change; one that did not exist shows `NO_ESTABA` and no change.
          const votosAntes = antes.conteo[id]
          const pctAntes = porcentaje(votosAntes ?? 0, totalAntes)
          // Here a missing id does count as 0, so an option chosen before and by nobody now shows
          // a fall.
          const pctAhora = porcentaje(despues.conteo[id] ?? 0, totalAhora)
          return (
            <li key={id}>
              <FichaResultado indice={indice} conLetra={conLetra} />
              <span>
                {conLetra && <LetraLeida indice={indice} />}
                <PalabrasEnteras texto={texto} junto={opciones.map(o => o.texto)} />
                {correctas.includes(id) && <Correcta />}
              </span>
              <span>
                <Barra parte={pctAntes / 100} color={indice} tema="noche" className="tenue" />
                <Barra parte={pctAhora / 100} color={indice} tema="noche" />
              </span>
              <span className="cifra-resultado">
                <span className="text-suave">
                  {votosAntes === undefined ? <small>{NO_ESTABA}</small> : porCiento(pctAntes)}
                </span>{' '}
                → <b>{porCiento(pctAhora)}</b>{' '}
                {votosAntes !== undefined && <CambioPuntos valor={pctAhora - pctAntes} tema="noche" />}
              </span>
            </li>
          )
        })}
      </ol>
    </div>
  )
}

/**
 * Goes through the statements of the current slide; an earlier mean whose id is no longer there is
 * not listed. The difference is in points of the scale, hence the empty unit.
 */
function CompararEscalas({ diapositiva, antes, despues }: PropsPar<'escalas'>) {
  return (
    <div className="flex flex-1 flex-col gap-4 font-display text-crema">
      <LeyendaAntesAhora antes="media de antes" ahora="media de ahora" />
      <ul className="flex flex-1 flex-col justify-center gap-1">
        {opcionesDe(diapositiva).map(({ id, texto }) => {
          // Only the later mean defaults to 0. The earlier one stays undefined to mark a statement
          // that was not there. With 3 before and 4 now, the change is 1.
          const [mediaAntes, mediaAhora = 0] = [antes.medias[id], despues.medias[id]]
          return (
            <li key={id} className="flex items-center gap-4 rounded-boton bg-noche-alta px-4 py-1.5 text-xl">
              <span className="min-w-0 flex-1 font-medium leading-tight wrap-anywhere">{texto}</span>
              <span className="flex-none">
                <span className="text-suave">
                  {mediaAntes === undefined ? NO_ESTABA : formatearNumero(mediaAntes)}
                </span>{' '}
                → <b>{formatearNumero(mediaAhora)}</b>
              </span>
              {mediaAntes !== undefined && (
                <CambioPuntos valor={mediaAhora - mediaAntes} unidad="" tema="noche" />
              )}
            </li>
          )
        })}
      </ul>
    </div>
  )
}

/** Qué barra es cada una y de cuántos votos sale. */
const LeyendaAntesAhora = ({ antes, ahora }: { antes: string; ahora: string }) => (
  <p className="flex justify-center gap-6 text-base">
    {Object.entries({ Antes: antes, Ahora: ahora }).map(([cuando, cuenta]) => (
      <span key={cuando} className="flex items-center gap-2">
        <span className={`size-[0.8em] rounded-sm bg-current ${cuando === 'Antes' ? 'opacity-45' : ''}`} />
        <span>
          {cuando} <span className="text-suave">({cuenta})</span>
        </span>
      </span>
    ))}
  </p>
)
