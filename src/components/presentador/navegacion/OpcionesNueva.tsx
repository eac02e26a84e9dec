/** De cuántas maneras se empieza una presentación: lo que enseñan el menú «Nueva» y su diálogo. */
import { Clock, LayoutTemplate, type LucideIcon, MessageCircle, Trophy, Zap } from 'lucide-react'
import type { Ambiente } from '#shared/temas'
import { AMBIENTES } from '@/components/comun/controles-ambiente'
import { Segmentos } from '@/components/ui/Segmentos'
import { conCarpetaAbierta } from '../carpeta-abierta'
import { Enlace } from '../Enlace'
import { useMarco } from '../marco'
import { Fallo } from '../Resultado'
import { BotonImportar } from './BotonImportar'
import { borradorPresentacion, useAmbienteNueva, useCrearPresentacion } from './crear'

/**
 * The order here is the order on screen, and `as const` keeps the values as 'fiesta' | 'pro'
 * instead of plain strings.
 */
const SEGMENTOS = (['fiesta', 'pro'] as const).map(valor => {
  const { nombre, icono, texto } = AMBIENTES[valor]
  return { valor, texto: nombre, icono, ayuda: texto }
})

/**
 * The choice travels through useAmbienteNueva, not through props: OpcionesNueva calls the same
 * hook to learn which ambiente to create with. The label is both visible text and the name given
 * to the segments.
 */
export function SelectorAmbienteNueva({ etiqueta = '¿Para qué es?' }: { etiqueta?: string }) {
  const [ambiente, elegir] = useAmbienteNueva()
  return (
    <div className="flex items-center gap-3 font-semibold text-sm">
      {etiqueta}
      <Segmentos etiqueta={etiqueta} segmentos={SEGMENTOS} valor={ambiente} onCambio={elegir} />
    </div>
  )
}

/**
 * `clave` doubles as the value of `creando` while that card works, so it must be unique and
 * different from 'importar', which belongs to the file button. `texto` is a record when the
 * wording depends on the ambiente. `borrador` is a function so that the draft is built on the
 * click, with the ambiente chosen by then.
 */
interface Tarjeta {
  clave: string
  titulo: string
  texto: string | Record<Ambiente, string>
  icono: LucideIcon
  fondo: string
  borrador: (ambiente: Ambiente) => ReturnType<typeof borradorPresentacion>
}
const TARJETAS: Tarjeta[] = [
  {
    clave: 'reto',
    titulo: 'Reto',
    texto: 'Concurso con puntos, Marcador y Podio',
    icono: Trophy,
    fondo: 'bg-mango-claro',
    borrador: a => borradorPresentacion('reto', a),
  },
  {
    clave: 'charla',
    titulo: 'Charla',
    texto: {
      fiesta: 'Sondeos, nubes y preguntas en directo',
      pro: 'Encuestas, escalas, pizarra y preguntas',
    },
    icono: MessageCircle,
    fondo: 'bg-menta-claro',
    borrador: a => borradorPresentacion('charla', a),
  },
  {
    clave: 'ritmo',
    titulo: 'A tu ritmo',
    texto: 'Cada persona avanza sola hasta una fecha (la eliges al presentar)',
    icono: Clock,
    fondo: 'bg-uva-claro',
    // The same 'reto' type as the first card with another title: 'pro' gives «Mi cuestionario a tu
    // ritmo» and 'fiesta' gives «Mi reto a tu ritmo». Nothing else in the draft marks it as
    // self-paced; the card's text leaves the date for when it is presented.
    borrador: a =>
      borradorPresentacion('reto', a, {
        titulo: a === 'pro' ? 'Mi cuestionario a tu ritmo' : 'Mi reto a tu ritmo',
      }),
  },
]

const OTRA_FORMA = `inline-flex min-h-11 items-center gap-2 rounded-full px-3 font-display font-semibold text-primario
  hover:bg-tinta/5 disabled:opacity-60`

export function OpcionesNueva({ onCerrar }: { onCerrar: () => void }) {
  const { abrirRapido } = useMarco()
  const [ambiente] = useAmbienteNueva()
  // Cards and import share this one state, so while anything is being created `creando` is not
  // null and they are all disabled, though just the one whose key matches shows progress.
  const { creando, error, crear, importar } = useCrearPresentacion()

  // False means the error is shown below and the panel has to stay open to be read. With a file
  // that is not JSON, importarArchivo throws, the hook stores the message and this does not close.
  // A plan limit gives true, because it has its own notice.
  async function importarYCerrar(archivo: File) {
    if (await importar(archivo)) onCerrar()
  }

  return (
    <div className="flex flex-col gap-4">
      <SelectorAmbienteNueva />
      <div className="grid gap-2.5 sm:grid-cols-3">
        {TARJETAS.map(({ clave, titulo, texto, icono: Icono, fondo, borrador }) => (
          <button
            key={clave}
            type="button"
            disabled={creando !== null}
            aria-busy={creando === clave || undefined}
            onClick={async () => {
              // Same agreement as with importing: close on true, plan limit included, and stay
              // with the message on false.
              if (await crear(clave, borrador(ambiente))) onCerrar()
            }}
            className="flex items-center gap-3 rounded-tarjeta border border-borde bg-papel p-3 text-left hover:border-tinta hover:inset-ring hover:inset-ring-tinta disabled:opacity-60 sm:flex-col sm:items-start"
          >
            <span
              className={`grid size-11 shrink-0 place-items-center rounded-xl border-2 border-tinta ${fondo}`}
            >
              <Icono className="size-5.5" strokeWidth={2} aria-hidden="true" />
            </span>
            <span>
              <b className="block font-display font-semibold text-lg/tight">
                {creando === clave ? 'Creando…' : titulo}
              </b>
              <span className="mt-0.5 block text-pretty text-sm/5 text-tinta-suave">
                {typeof texto === 'string' ? texto : texto[ambiente]}
              </span>
            </span>
          </button>
        ))}
      </div>
      <div className="-mx-3 -mb-2 flex flex-wrap border-linea border-t pt-2">
        <Enlace href={conCarpetaAbierta('/plantillas')} onClick={onCerrar} className={OTRA_FORMA}>
          <LayoutTemplate className="icono-boton size-4.5" strokeWidth={2} aria-hidden="true" />
          Desde plantilla
        </Enlace>
        <BotonImportar
          importando={creando === 'importar'}
          disabled={creando !== null}
          className={OTRA_FORMA}
          onArchivo={importarYCerrar}
        />
        <button
          type="button"
          aria-haspopup="dialog"
          onClick={() => {
            // Closing first is fine even where it unmounts these options, as in MenuNueva:
            // abrirRapido belongs to the frame, which goes on to check the plan and open its own
            // dialog. The two calls touch different states, so one does not undo the other.
            onCerrar()
            abrirRapido(ambiente)
          }}
          className={OTRA_FORMA}
        >
          <Zap className="icono-boton size-4.5" strokeWidth={2} aria-hidden="true" />
          <span>
            Crear rápido{' '}
            <span className="font-normal font-sans text-sm text-tinta-suave">(pega tus preguntas)</span>
          </span>
        </button>
      </div>
      <Fallo>{error}</Fallo>
    </div>
  )
}
