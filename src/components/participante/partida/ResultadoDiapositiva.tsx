/*
 * Picks the phone version of the room's results by their type and draws it. VISTAS is the single
 * source: cabeEnMovil consults it to tell whether a type has a view, and ResultadoDiapositiva
 * renders that view or nothing. The views are plain functions of their props, and several fall
 * back to Nadie when there is no data. Scales and point sharing both reduce their data to rows for
 * Barras.
 */
import type { ComponentType } from 'react'
import { opcionesDe, unidadDe } from '#shared/diapositivas'
import { palabrasEnMovil, textosEnMovil } from '#shared/en-movil'
import { puestos } from '#shared/puestos'
import type { Respuesta } from '#shared/respuestas'
import type { Resultados, ResultadosDe } from '#shared/resultados'
import type { DiapositivaPublica } from '#shared/vistas'
import { EnUnaLinea } from '@/components/ui/PalabrasEnteras'
import { useEstiloBarra } from '../marca/ProveedorMarca'
import { useTextosMovil } from '../useTextosMovil'
import { ResultadoConteo } from './ResultadoConteo'
import { ResultadoPines } from './ResultadoPines'

/**
 * Each view narrows T to its own kind of result; the default covers all kinds, for the component
 * that chooses among them.
 */
interface Props<T extends Resultados['tipo'] = Resultados['tipo']> {
  d: DiapositivaPublica
  r: ResultadosDe<T>
  miRespuesta: Respuesta | null
  /**
   * Compared with the id of each drawing; undefined marks none as the viewer's.
   */
  miDibujoId: string | undefined
  pro: boolean
}

/** Null: solo caben en la pantalla grande. */
const VISTAS: { [T in Resultados['tipo']]: ComponentType<Props<T>> | null } = {
  conteo: ResultadoConteo,
  textos: Textos,
  palabras: Palabras,
  numerico: Numerico,
  orden: Orden,
  escalas: Escalas,
  reparto: Reparto,
  cuadrante: null,
  dibujos: Dibujos,
  // ResultadoPines needs a slide of type 'pin', and the check both proves that to TypeScript and
  // draws nothing for another type.
  pines: ({ d, ...p }) => (d.tipo === 'pin' ? <ResultadoPines d={d} {...p} /> : null),
  notas: null,
  busqueda: null,
  fotos: null,
  ninguno: null,
}

export const cabeEnMovil = (r: Resultados) => VISTAS[r.tipo] !== null

/** Los resultados de la sala, en pequeño. */
export function ResultadoDiapositiva(props: Props) {
  // The row and the props come from the same r.tipo, but TypeScript can't see that link, hence the
  // cast.
  const Vista = VISTAS[props.r.tipo] as ComponentType<Props> | null
  return Vista && <Vista {...props} />
}

/** Quien ha respondido y no ve nada, es que espera a que lo aprueben. */
function Nadie({ miRespuesta }: Pick<Props, 'miRespuesta'>) {
  const t = useTextosMovil()
  return <p className="text-tinta-suave">{miRespuesta ? t.pregunta.pendiente : t.resultados.nadie}</p>
}

function Palabras({ r, miRespuesta }: Props<'palabras'>) {
  const t = useTextosMovil()
  const palabras = palabrasEnMovil(r.palabras)
  // The first word sets the scale, so the list must arrive with the most frequent first. An empty
  // list gives undefined and falls back to Nadie.
  const maximo = palabras[0]?.veces
  if (!maximo) return <Nadie miRespuesta={miRespuesta} />
  // The upper limit grows with frequency: the top word may reach 1.9rem and one with half its
  // count 1.45rem. The middle value shrinks with length, about 9cqw for ten letters, and the size
  // never drops below 1rem.
  return (
    <ul aria-label={t.resultados.palabras} className="flex flex-wrap items-center justify-center gap-2">
      {palabras.map(({ texto, veces }, i) => (
        <li
          key={texto}
          className={`pastilla max-w-full ${i % 2 ? '' : 'bg-uva text-papel'}`}
          // Una palabra larga también cabe en una línea
          style={{
            fontSize: `clamp(1rem, ${74 / (3.4 + 0.48 * texto.length)}cqw, ${1 + (0.9 * veces) / maximo}rem)`,
          }}
        >
          <span className="min-w-0 wrap-anywhere">{texto}</span>
          <span className="text-[0.7em]">×{veces}</span>
        </li>
      ))}
    </ul>
  )
}

function Textos({ r, miRespuesta }: Props<'textos'>) {
  const t = useTextosMovil()
  if (!r.agrupado.length) return <Nadie miRespuesta={miRespuesta} />
  // The text is the key, so each group must have a different one.
  return (
    <ul className="flex flex-col gap-2">
      {textosEnMovil(r.agrupado).map(({ texto, veces, correcta }) => (
        <li key={texto} className={`flex items-center gap-2 font-semibold ${correcta ? 'text-xl' : ''}`}>
          <span className="min-w-0 wrap-anywhere">{texto}</span>
          {correcta && (
            <span
              role="img"
              aria-label={t.resultados.correcta}
              className="redondo size-6 bg-exito text-papel text-sm"
            >
              ✓
            </span>
          )}
          <span className="ml-auto shrink-0 text-sm text-tinta-suave">×{veces}</span>
        </li>
      ))}
    </ul>
  )
}

function Numerico({ d, r, miRespuesta }: Props<'numerico'>) {
  const t = useTextosMovil()
  const exacto = (valor: number) => t.valor(valor) + unidadDe(d)
  // A missing mean shows a dash. The correct value is compared with undefined, so a correct answer
  // of 0 is still shown; without one, the number of answers takes its place.
  return (
    <dl className="grid grid-cols-2 gap-3 max-[16rem]:grid-cols-1">
      <Dato nombre={t.resultados.mediaSala} valor={r.media === null ? '—' : exacto(r.media)} />
      {r.correcto === undefined ? (
        <Dato nombre={t.resultados.respuestas} valor={t.n(r.valores.length)} />
      ) : (
        <Dato nombre={t.resultados.respuestaCorrecta} valor={exacto(r.correcto)} destacado />
      )}
      {miRespuesta?.tipo === 'deslizador' && (
        <Dato nombre={t.resultados.tuRespuesta} valor={exacto(miRespuesta.valor)} />
      )}
    </dl>
  )
}

/**
 * An odd last card spans both columns, so a third one leaves no gap beside it.
 */
const Dato = ({ nombre, valor, destacado }: { nombre: string; valor: string; destacado?: boolean }) => (
  <div
    className={`rounded-boton p-3 text-center last:odd:col-span-2 ${destacado ? 'bg-menta-claro' : 'bg-tinta/5'}`}
  >
    <dt className="text-sm">{nombre}</dt>
    <dd className="cifra mt-1 text-[2rem] wrap-anywhere">{valor}</dd>
  </div>
)

/** El orden correcto o, si no lo hay, el que sale de lo que ha puesto cada cual. */
function Orden({ d, r, miRespuesta }: Props<'orden'>) {
  const t = useTextosMovil()
  const opciones = opcionesDe(d)
  const puntos = ({ id }: { id: string }) => r.puntuacion[id] ?? 0
  // Without a correct order, scores that are all zero or missing mean there is nothing to rank.
  if (!r.correcto && !opciones.some(puntos)) return <Nadie miRespuesta={miRespuesta} />
  // A correct order numbers its ids from 1, and an id with no matching option shows as itself.
  // Otherwise the score is negated, so 12 points become -12 and rank ahead of 5, which become -5.
  const orden = r.correcto
    ? r.correcto.map((id, i) => ({ texto: opciones.find(o => o.id === id)?.texto ?? id, puesto: i + 1 }))
    : puestos(opciones, o => -puntos(o)).map(([{ texto }, puesto]) => ({ texto, puesto }))
  return (
    <>
      <p className="mb-2 text-sm text-tinta-suave">
        {r.correcto ? t.resultados.ordenCorrecto : t.resultados.asiOrdena}
      </p>
      <ol className="flex flex-col gap-2">
        {orden.map(({ texto, puesto }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: el sitio es la clave
          <li key={i} className="flex items-center gap-3 font-semibold">
            <span className="redondo cifra size-8 bg-tinta text-base text-crema">{puesto}</span>
            <span className="min-w-0 wrap-anywhere">{texto}</span>
          </li>
        ))}
      </ol>
    </>
  )
}

function Escalas({ d, r }: Props<'escalas'>) {
  const t = useTextosMovil()
  // The top of the scale comes from the slide, or is 5 if the slide is of another type.
  const max = d.tipo === 'escala' ? d.max : 5
  const filas = opcionesDe(d).map(({ id, texto }, indice) => {
    // A mean counts only if some value in the distribution isn't zero; otherwise the row shows a
    // dash and an empty bar, which keeps "no answers" apart from a real mean. A mean of 3.5 out of
    // 5 fills 0.7 of the bar.
    const media = r.distribucion[id]?.some(Boolean) ? (r.medias[id] ?? null) : null
    return {
      indice,
      texto,
      valor: media === null ? '—' : `${t.n(media, 1)} / ${max}`,
      parte: (media ?? 0) / max,
    }
  })
  return <Barras filas={filas} />
}

function Reparto({ d, r }: Props<'reparto'>) {
  const t = useTextosMovil()
  // A missing or zero total becomes 100, so the division below can't be by zero.
  const total = (d.tipo === 'reparte100' && d.total) || 100
  const filas = opcionesDe(d).map(({ id, texto }, indice) => {
    const media = r.medias[id] ?? 0
    return { indice, texto, valor: t.resultados.media(t.n(media, 1)), parte: media / total }
  })
  // Sorted by share, largest first, but indice was taken before sorting, so each option keeps its
  // own colour. The sort changes only the new array made by map.
  return <Barras filas={filas.sort((a, b) => b.parte - a.parte)} />
}

interface Fila {
  /** De su ficha: el color. */
  indice: number
  texto: string
  /**
   * Already formatted; the bar's length comes from parte alone.
   */
  valor: string
  /** De 0 a 1, lo que llena su barra. */
  parte: number
}
/**
 * indice is the key as well as the colour, so it can't repeat within a list. A parte of 1.2 is cut
 * to a full bar.
 */
function Barras({ filas }: { filas: Fila[] }) {
  const estilo = useEstiloBarra()
  return (
    <ul className="flex flex-col gap-3">
      {filas.map(({ indice, texto, valor, parte }) => (
        <li key={indice} data-ficha={indice % 6}>
          <p className="mb-1 flex items-baseline justify-between gap-3 font-semibold">
            <span className="min-w-0 wrap-anywhere">{texto}</span>
            <span className="shrink-0 text-sm text-tinta-suave">{valor}</span>
          </p>
          <div
            className="h-2.5 rounded-full bg-ficha"
            style={{ ...estilo(indice), width: `${Math.min(1, parte) * 100}%` }}
          />
        </li>
      ))}
    </ul>
  )
}

function Dibujos({ r, miRespuesta, miDibujoId }: Props<'dibujos'>) {
  const t = useTextosMovil()
  if (!r.dibujos.length) return <Nadie miRespuesta={miRespuesta} />
  // The copy keeps sort from reordering the array in the props. Most votes go first, ties keep
  // their order, and the number in the alt text follows this sorted position. Zero votes and a
  // missing apodo simply leave out their line.
  return (
    <ul aria-label={t.resultados.dibujosSala} className="grid grid-cols-2 gap-3">
      {[...r.dibujos]
        .sort((a, b) => b.votos - a.votos)
        .map(({ id, imagen, apodo, votos }, i) => (
          <li key={id} className="text-center text-sm">
            <div className="relative">
              <img
                src={imagen}
                alt={t.resultados.dibujoN(i + 1, apodo)}
                className="aspect-4/3 w-full rounded-boton border-2 border-tinta bg-papel object-contain"
              />
              {id === miDibujoId && (
                <span className="etiqueta absolute bottom-2 left-2">{t.resultados.tuDibujo}</span>
              )}
            </div>
            {apodo && (
              <p className="mt-1 font-semibold">
                <EnUnaLinea texto={apodo} />
              </p>
            )}
            {votos > 0 && <p className="text-tinta-suave">{t.votosN(votos)}</p>}
          </li>
        ))}
    </ul>
  )
}
