/** Lo que «Mis presentaciones» y el inicio enseñan alrededor de la lista. */
import { ChevronRight, Play, Plus } from 'lucide-react'
import { useEffect, useState } from 'react'
import type { Carpeta } from '#shared/carpetas'
import { RUTAS_CUENTA, type UsoPlan } from '#shared/cuentas'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { llamarApi } from '@/components/comun/api'
import { useCuenta } from '@/components/comun/cuenta'
import { Aviso } from '@/components/ui/Aviso'
import { BOTON_PRINCIPAL, BOTON_SECUNDARIO, EstadoVacio } from '../CabeceraSeccion'
import { Enlace } from '../Enlace'
import { useMarco } from '../marco'
import { rutaCarpeta } from './carpetas'
import { useProbarDemo } from './datos'
import { IconoCarpeta } from './IconoCarpeta'

/**
 * Cuántas caben en el plan. Las cuenta el servidor, que pone el límite, y otra vez cuando cambia la lista. Llegar al
 * límite avisa y no juzga: limón con su contorno.
 */
export function UsoPresentaciones({ lista }: { lista?: ResumenPresentacion[] }) {
  const { plan } = useCuenta()
  // Having no plan and having no limit both end as null, and then nothing is requested or drawn.
  const limite = plan?.limites.presentaciones ?? null
  const [usadas, setUsadas] = useState<number>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: la lista dice cuándo
  useEffect(() => {
    if (limite === null) return
    // Belongs to this run of the effect. The cleanup turns it off when the list or the limit
    // changes, so a slow answer to an earlier request cannot overwrite a newer count.
    let vale = true
    llamarApi<UsoPlan>('/cuenta/plan/uso').then(
      uso => vale && setUsadas(uso.presentaciones),
      () => {}, // de lo que falla avisa la lista
    )
    return () => {
      vale = false
    }
  }, [limite, lista])
  // Placed after the hooks because they must run in the same order on every render.
  if (!plan || limite === null || !lista) return null
  // An unknown count is not full: it shows «…» and an empty bar. With a limit of 5, 4 used fills
  // 80%; 6 used would give 120%, cut to 100%, and counts as full.
  const lleno = usadas !== undefined && usadas >= limite
  return (
    <Enlace
      href={RUTAS_CUENTA.plan}
      title="Ver tu plan"
      className="inline-flex min-h-11 items-center gap-2.5 pr-2 text-sm text-tinta-suave hover:underline"
    >
      <span
        className={`h-2 w-12 overflow-hidden rounded-full ${lleno ? 'border border-tinta' : 'bg-tinta/12'}`}
        aria-hidden="true"
      >
        <span
          className={`block h-full ${lleno ? 'bg-limon' : 'bg-primario'}`}
          style={{ width: `${Math.min(100, ((usadas ?? 0) / limite) * 100)}%` }}
        />
      </span>
      <span>
        <b className="font-semibold text-tinta">{usadas ?? '…'}</b> de {limite} presentaciones · plan{' '}
        {plan.nombre}
      </span>
    </Enlace>
  )
}

interface PropsDemo {
  /**
   * Not called when the plan's limit stops the demo: `useProbarDemo` filters that error out.
   */
  onError: (mensaje: string) => void
  className?: string
}
export function BotonDemo({ onError, className = BOTON_SECUNDARIO }: PropsDemo) {
  // `cargando` disables the button, so a second click cannot ask for another demo. After a success
  // it is released in the same transition as the navigation, and after a failure at once.
  const { probar, cargando } = useProbarDemo(onError)
  return (
    <button
      type="button"
      disabled={cargando}
      aria-busy={cargando || undefined}
      onClick={probar}
      className={className}
    >
      <Play className="icono-boton size-4.5" strokeWidth={2.25} aria-hidden="true" />
      {cargando ? 'Abriendo…' : 'Probar demo'}
    </button>
  )
}

/**
 * For an empty library: offers creating a presentation or trying the demo, whose failures go up to
 * `onError`.
 */
export function VacioPresentaciones({ onError }: { onError: (mensaje: string) => void }) {
  const { abrirNueva } = useMarco()
  return (
    <EstadoVacio
      titulo="Aún no tienes presentaciones"
      texto="Crea un Reto o una Charla en un minuto, o prueba la demo para ver cómo lo vive tu público."
      acciones={
        <>
          <button type="button" aria-haspopup="dialog" onClick={abrirNueva} className={BOTON_PRINCIPAL}>
            <Plus className="icono-boton size-4.5" strokeWidth={2.5} aria-hidden="true" />
            Nueva presentación
          </button>
          <BotonDemo onError={onError} />
        </>
      }
    />
  )
}

interface PropsAvisos {
  error: string | null
  aviso: string | null
  /**
   * Typed to take null alone: both callbacks can clear a message but not set one.
   */
  onError: (error: null) => void
  onAviso: (aviso: null) => void
}
/**
 * An error hides the notice without clearing it, so a notice still set reappears once the error is
 * closed.
 */
export const Avisos = ({ error, aviso, onError, onAviso }: PropsAvisos) => (
  <>
    <Aviso texto={error} cuidado onCerrar={() => onError(null)} />
    <Aviso texto={error ? null : aviso} onCerrar={() => onAviso(null)} />
  </>
)

/**
 * Without an id `rutaCarpeta` drops the folder from the address, so the first crumb leads out of
 * it. The last one is plain text, being the current page.
 */
export const MigasCarpeta = ({ carpeta }: { carpeta: Carpeta }) => (
  <nav aria-label="Estás en" className="mb-1">
    <ol className="flex flex-wrap items-center gap-1.5 font-medium text-sm">
      <li>
        <Enlace
          href={rutaCarpeta()}
          className="inline-flex min-h-11 items-center text-primario hover:underline"
        >
          Mis presentaciones
        </Enlace>
      </li>
      <li aria-hidden="true">
        <ChevronRight className="size-4 text-tinta-suave" />
      </li>
      <li aria-current="page" className="flex min-w-0 items-center gap-1.5 wrap-anywhere">
        <IconoCarpeta color={carpeta.color} abierta pequena />
        {carpeta.nombre}
      </li>
    </ol>
  </nav>
)
