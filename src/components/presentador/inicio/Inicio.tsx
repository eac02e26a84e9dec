'use client'
import { ArrowRight } from 'lucide-react'
import { type ReactNode, useId, useState } from 'react'
import type { TipoDiapositiva } from '#shared/diapositivas'
import type { ResumenPresentacion, TipoPresentacion } from '#shared/presentaciones'
import { SIN_RED } from '@/components/comun/api'
import { useCuenta } from '@/components/comun/cuenta'
import { TIPOS_DIAPOSITIVA } from '@/components/comun/diapos'
import { useCarga } from '@/components/comun/useCarga'
import { IconoTipo } from '@/components/ui/IconoTipo'
import { rutaCarpeta, useCarpetas } from '../biblioteca/carpetas'
import { DialogoMoverCarpeta } from '../biblioteca/DialogoMoverCarpeta'
import { useBiblioteca, useSesionesPorPresentacion } from '../biblioteca/datos'
import { ListaPresentaciones } from '../biblioteca/ListaPresentaciones'
import { Avisos, BotonDemo, UsoPresentaciones, VacioPresentaciones } from '../biblioteca/piezas'
import { BotonNueva, CabeceraSeccion, Cargando, CONTENEDOR_PAGINA } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { borradorPresentacion, useAmbienteNueva, useCrearPresentacion } from '../navegacion/crear'
import { SelectorAmbienteNueva } from '../navegacion/OpcionesNueva'
import { type CategoriaPlantilla, ordenarPlantillas, PLANTILLAS_INICIO } from '../plantillas/catalogo'
import { useCopiarYAbrir } from '../plantillas/copiarYAbrir'
import { TarjetaPlantilla } from '../plantillas/TarjetaPlantilla'
import { alEnfocarEnTira } from '../tira'
import '../panel.css'

/**
 * Each pair holds the first slide's type and the kind of presentation to create around it; here
 * only 'eleccion' makes a 'reto'. The type also serves as React key and as part of the creation
 * key, so it can't appear twice.
 */
const PREGUNTAS_RAPIDAS: [TipoDiapositiva, TipoPresentacion][] = [
  ['nube', 'charla'],
  ['sondeo', 'charla'],
  ['eleccion', 'reto'],
  ['abierta', 'charla'],
  ['escala', 'charla'],
  ['ranking', 'charla'],
]

/**
 * A shortcut into the template list. `categoria` goes into the link's query and is the React key,
 * so it must be unique; `tipo` only picks the icon and filters nothing.
 */
interface Objetivo {
  categoria: CategoriaPlantilla
  tipo: TipoDiapositiva
  titulo: string
  texto: string
}
/**
 * Shown in this order. From the md width the grid has five columns, so a sixth goal would wrap
 * onto a second row there.
 */
const OBJETIVOS_INICIO: Objetivo[] = [
  {
    categoria: 'rompehielos',
    tipo: 'nube',
    titulo: 'Romper el hielo',
    texto: 'Para empezar con energía',
  },
  { categoria: 'ideas', tipo: 'abierta', titulo: 'Lluvia de ideas', texto: 'Recoger ideas de todos' },
  { categoria: 'decidir', tipo: 'ranking', titulo: 'Decidir juntos', texto: 'Priorizar y votar' },
  {
    categoria: 'formacion',
    tipo: 'eleccion',
    titulo: 'Comprobar lo aprendido',
    texto: 'Un Reto de repaso',
  },
  { categoria: 'feedback', tipo: 'escala', titulo: 'Pedir feedback', texto: 'Cómo ha ido la sesión' },
]

/**
 * Applied after sorting, so the order decides which templates stay. Four also fill exactly one row
 * of the widest grid.
 */
const MAX_PLANTILLAS = 4
/**
 * Used twice: it cuts the recent list and tells `VerTodas` when a total is worth showing. Both
 * must agree, or the link would give a number when nothing is left out.
 */
const MAX_RECIENTES = 5

/** La primera página de quien presenta: empezar algo o seguir con lo último. */
export function Inicio() {
  const { usuario } = useCuenta()
  // `lista` is falsy until there is something to show, and `fallo` explains why it isn't there.
  // `setError` is handed to several blocks below, so their failures end up in the same notice at
  // the top.
  const { lista, fallo, error, setError, cargar } = useBiblioteca()
  const sesiones = useSesionesPorPresentacion()
  // `datos` is split off because the move dialog takes the folder data and the actions as two
  // separate props; the rest of the hook's result is passed whole as `acciones`.
  const { datos, ...carpetas } = useCarpetas(setError)
  // Creation keeps its own error apart from the library's, which is why the notice has to read,
  // and later clear, two sources.
  const { creando, error: errorCrear, olvidarError, crear } = useCrearPresentacion()
  const [aviso, setAviso] = useState<string | null>(null)
  // The presentation whose folder is being changed, or null when there is none. The list sets it
  // through `onMover` and the dialog clears it on closing.
  const [porMover, setPorMover] = useState<ResumenPresentacion | null>(null)
  // First word of the name: " Ana María " gives "Ana". Without the trim, the leading space would
  // make the first piece empty. With no user, or a blank name, the result is falsy and the
  // greeting is just "Hola".
  const nombre = usuario?.nombre.trim().split(/\s+/)[0]

  // An error equal to `fallo` is kept out of the top notice, since the recent block already tells
  // it through `Cargando`; a creation error can then take its place. In that block, a missing list
  // means loading or failed, while an empty one gets its own invitation to start.
  return (
    <main className={`${CONTENEDOR_PAGINA} flex flex-col gap-5 pt-5 pb-16`}>
      <CabeceraSeccion
        dentro
        titulo={nombre ? `Hola, ${nombre}` : 'Hola'}
        subtitulo="¿Qué quieres que haga hoy tu sala?"
        accion={
          <>
            <UsoPresentaciones lista={lista} />
            <BotonDemo onError={setError} />
            <BotonNueva />
          </>
        }
      />
      <Avisos
        error={(error === fallo ? null : error) ?? errorCrear}
        aviso={aviso}
        onError={() => {
          // Both sources are cleared together: the notice shows the first one that isn't null, so
          // clearing just one could uncover the other right after closing.
          setError(null)
          olvidarError()
        }}
        onAviso={setAviso}
      />
      <Bloque titulo="Empieza con una pregunta" extra={<SelectorAmbienteNueva etiqueta="Para:" />}>
        <PreguntasRapidas creando={creando} crear={crear} />
      </Bloque>
      <Bloque titulo="Según lo que necesitas">
        <Objetivos />
      </Bloque>
      <Bloque titulo="Plantillas para empezar" extra={<VerTodas href="/plantillas" />}>
        <Plantillas onError={setError} />
      </Bloque>
      <Bloque
        titulo="Recientes"
        extra={lista && lista.length > 0 && <VerTodas href={rutaCarpeta()} cuantas={lista.length} />}
      >
        {!lista ? (
          <Cargando fallo={fallo} />
        ) : lista.length ? (
          <ListaPresentaciones
            presentaciones={recientes(lista)}
            sesiones={sesiones}
            onCambio={cargar}
            onAviso={setAviso}
            onError={setError}
            onMover={setPorMover}
          />
        ) : (
          <VacioPresentaciones onError={setError} />
        )}
      </Bloque>
      <p className="text-tinta-suave">
        ¿Vas a responder?{' '}
        <a href="/unirse" className="font-semibold text-primario underline underline-offset-4">
          Únete con un código →
        </a>
      </p>
      <DialogoMoverCarpeta
        presentacion={porMover}
        datos={datos}
        acciones={carpetas}
        onCerrar={() => setPorMover(null)}
        onAviso={setAviso}
      />
    </main>
  )
}

/** Los textos ISO se ordenan como las fechas que son. */
const recientes = (lista: ResumenPresentacion[]) =>
  lista
    .toSorted((a, b) => (a.actualizadaEn < b.actualizadaEn ? 1 : a.actualizadaEn > b.actualizadaEn ? -1 : 0))
    .slice(0, MAX_RECIENTES)

/**
 * `extra` may come as false or undefined, as with the recent list before it loads; React then
 * draws nothing and the title stands alone.
 */
interface PropsBloque {
  titulo: string
  /** Al otro lado del título. */
  extra?: ReactNode
  children: ReactNode
}
function Bloque({ titulo, extra, children }: PropsBloque) {
  // Links the section to its heading, so that it is announced with that name. The block is
  // repeated on the page, and a fixed id would be duplicated.
  const id = useId()
  return (
    <section aria-labelledby={id}>
      <div className="mb-2.5 flex min-h-9 flex-wrap items-center justify-between gap-x-4 gap-y-2 sm:*:not-first:-my-1">
        <h2 id={id} className="font-display font-semibold text-xl">
          {titulo}
        </h2>
        {extra}
      </div>
      {children}
    </section>
  )
}

/**
 * `cuantas` defaults to 0, so the templates link carries no number. With 5 presentations it reads
 * "Ver todas", as all are already in sight; with 6 it reads "Ver todas (6)".
 */
const VerTodas = ({ href, cuantas = 0 }: { href: string; cuantas?: number }) => (
  <Enlace
    href={href}
    className="inline-flex min-h-11 items-center gap-1.5 font-display font-semibold text-primario hover:underline"
  >
    Ver todas{cuantas > MAX_RECIENTES && ` (${cuantas})`}
    <ArrowRight className="size-5" strokeWidth={2} aria-hidden="true" />
  </Enlace>
)

/**
 * Tiles that create a presentation with one press. It receives `creando` and `crear` instead of
 * calling the hook itself, so that the page holds the state and can show the error.
 */
function PreguntasRapidas({
  creando,
  crear,
}: Pick<ReturnType<typeof useCrearPresentacion>, 'creando' | 'crear'>) {
  // Goes into the draft built on each press, so changing it affects the next presentation created
  // from here.
  const [ambiente] = useAmbienteNueva()
  return (
    <div className="grid grid-cols-3 gap-2.5 md:grid-cols-6 xl:gap-3.5">
      {PREGUNTAS_RAPIDAS.map(([tipo, de]) => {
        // Identifies this tile among the creations, such as "rapido-nube". The same text goes to
        // `crear` and is compared with `creando`, so both uses must match for the right tile to
        // show "Creando…".
        const clave = `rapido-${tipo}`
        const { nombre } = TIPOS_DIAPOSITIVA[tipo]
        // Any creation under way disables all the tiles, which prevents a second one from
        // starting, but only the tile with the matching key is marked busy. Screen readers get one
        // full sentence, and the visible name and kind are hidden from them to avoid reading the
        // same thing twice.
        return (
          <button
            key={tipo}
            type="button"
            disabled={creando !== null}
            aria-busy={creando === clave || undefined}
            onClick={() => crear(clave, borradorPresentacion(de, ambiente, { primera: tipo }))}
            className="group relative flex flex-col items-center rounded-tarjeta border-2 border-tinta bg-papel px-1.5 pt-3 pb-2.5 text-center shadow-pegatina-sm transition-[translate,box-shadow] duration-150 hover:bg-limon-claro active:translate-0.5 active:shadow-none disabled:opacity-60"
          >
            <span className="sr-only">
              Crear {de === 'reto' ? 'un Reto' : 'una Charla'} que empieza con {nombre}
            </span>
            <IconoTipo tipo={tipo} tamano="lg" className="max-xl:size-14!" />
            <span
              aria-hidden="true"
              className="mt-1 text-balance font-display font-semibold text-sm/[1.2] xl:text-base/[1.3]"
            >
              {creando === clave ? 'Creando…' : nombre}
            </span>
            <span aria-hidden="true" className="mt-auto text-sm text-tinta-suave">
              {de === 'reto' ? 'Reto' : 'Charla'}
            </span>
          </button>
        )
      })}
    </div>
  )
}

/**
 * These links create nothing: they open the templates already filtered, for example
 * `/plantillas?categoria=ideas`. At middle widths the second text is hidden only from sight; the
 * hidden colon separates it from the title when read aloud.
 */
const Objetivos = () => (
  <ul
    onFocus={alEnfocarEnTira}
    className="tira gap-x-6 sm:grid sm:grid-cols-3 md:grid-cols-5 md:gap-x-2 xl:gap-x-4 min-[88rem]:flex min-[88rem]:justify-between"
  >
    {OBJETIVOS_INICIO.map(({ categoria, tipo, titulo, texto }) => (
      <li key={categoria}>
        <Enlace
          href={`/plantillas?categoria=${categoria}`}
          className="group relative flex min-h-12 items-center gap-2 font-semibold leading-[1.35] md:max-xl:text-sm"
        >
          <IconoTipo tipo={tipo} tamano="sm" />
          <span className="text-balance group-hover:underline">
            {titulo}
            <span className="sr-only">: </span>
            <span className="block font-normal text-sm text-tinta-suave md:max-[88rem]:sr-only">{texto}</span>
          </span>
        </Enlace>
      </li>
    ))}
  </ul>
)

/**
 * Loads on its own, so the rest of the page doesn't wait for it. Loading failures are told in
 * place; copying failures go up through `onError`.
 */
function Plantillas({ onError }: { onError: (error: string) => void }) {
  const { datos, error } = useCarga<ResumenPresentacion[]>('/presentaciones?plantillas=1')
  const { copiando, copiar } = useCopiarYAbrir(onError)
  // Neither data nor error means the request is still pending. The minimum height holds space, so
  // the blocks below move less when the cards arrive.
  if (!datos && !error)
    return (
      <p role="status" className="min-h-52 text-tinta-suave">
        Cargando plantillas…
      </p>
    )
  // Must come before the empty check: with no data, that check would also be met and its message
  // would appear as a second notice of the same failure.
  if (error === SIN_RED) return null // lo dicen las recientes
  // Leaves out the user's own templates. A failed load becomes an empty array, so it falls into
  // the same branch as an answer with nothing usable.
  const deLaCasa = datos?.filter(p => !p.plantillaPropia) ?? []
  if (!deLaCasa.length)
    return <p className="text-tinta-suave">No pudimos cargar las plantillas. Ábrelas desde «Ver todas».</p>
  // Sorts first and cuts afterwards; the other way round, a preferred template that arrived fifth
  // would be lost. `copiando` holds the id being copied, so only that card shows as in use.
  return (
    <ul onFocus={alEnfocarEnTira} className="tira sm:grid sm:grid-cols-2 sm:gap-3.5 xl:grid-cols-4">
      {ordenarPlantillas(deLaCasa, PLANTILLAS_INICIO)
        .slice(0, MAX_PLANTILLAS)
        .map(p => (
          <li key={p.id} className="max-sm:w-68">
            <TarjetaPlantilla p={p} usando={copiando === p.id} onUsar={() => copiar(p.id)} />
          </li>
        ))}
    </ul>
  )
}
