/*
 * Searches presentations and templates by title from the top bar and lists the matches under the
 * field. Focusing the field loads both lists, and typing filters what is already in memory,
 * without asking the server for each query. The typed text reaches the results as a deferred
 * value, so the field stays quick while the memoized list catches up. Submitting goes to the full
 * search page with the current text.
 */
import { Search } from 'lucide-react'
import { usePathname, useRouter } from 'next/navigation'
import {
  type FormEvent,
  type KeyboardEvent,
  memo,
  useCallback,
  useDeferredValue,
  useId,
  useRef,
  useState,
} from 'react'
import { RUTAS_APP } from '#shared/api'
import type { ResumenPresentacion } from '#shared/presentaciones'
import { apiPresentador } from '@/components/comun/api-presentador'
import { contar } from '@/components/resultados/cifras'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { IconoPresentacion, logoPresentacion, tipoPortada } from '@/components/ui/IconoPresentacion'
import { useDesplegable } from '@/components/ui/useDesplegable'
import { Enlace } from '../Enlace'
import { coincideTitulo, rutaBusqueda } from './busqueda'

const MAX_PRESENTACIONES = 6
const MAX_PLANTILLAS = 4
/** Lo que mide el título más largo. */
const MAX_CONSULTA = 200
const ROTULO = 'Buscar presentaciones y plantillas'

const leerLista = (ruta: string) => apiPresentador<ResumenPresentacion[]>(ruta, { sinRedirigir: true })

interface Datos {
  presentaciones: ResumenPresentacion[]
  plantillas: ResumenPresentacion[]
}
/** Se piden cada vez que alguien va a buscar: entretanto ha podido importar o borrar. Lo que falla deja lo que hubiera. */
function useDatosBusqueda() {
  const [datos, setDatos] = useState<Datos | null>(null)
  // A ref and not state: it changes at once, so a focus and a keystroke close together don't start
  // two loads, and changing it repaints nothing.
  const pidiendo = useRef(false)
  async function cargar() {
    if (pidiendo.current) return
    pidiendo.current = true
    // Started before waiting for the other list, so both requests travel at the same time. Its own
    // catch turns a failure into an empty list, so the presentations still arrive.
    const plantillas = leerLista('/presentaciones?plantillas=1').catch(() => [])
    try {
      const todas = await leerLista('/presentaciones')
      // Templates are dropped from the first list because they come from the second; otherwise one
      // could appear twice. If the first request fails this line is not reached and the earlier
      // data stays.
      setDatos({ presentaciones: todas.filter(p => !p.plantilla), plantillas: await plantillas })
    } catch {
      // Con la letra siguiente se vuelve a probar.
    }
    // Reached after success and failure alike, since the catch swallows the error; without it no
    // later load would start.
    pidiendo.current = false
  }
  return { datos, cargar }
}

export function BuscadorPresentaciones({ className = '' }: { className?: string }) {
  const { abierto, setAbierto, caja, boton: campo } = useDesplegable<HTMLInputElement>(usePathname())
  const router = useRouter()
  const [texto, setTexto] = useState('')
  const { datos, cargar } = useDatosBusqueda()
  const id = useId()
  const consulta = texto.trim()
  // La letra se ve al pulsarla; los resultados, un momento después.
  const buscada = useDeferredValue(consulta)
  // Spaces alone count as no query, so the panel stays shut even with the field focused.
  const seVe = abierto && consulta !== ''

  function buscar(e: FormEvent) {
    e.preventDefault()
    setAbierto(false)
    // Uses the current text and not the deferred one, so pressing Enter right after a letter
    // doesn't lose it.
    router.push(rutaBusqueda(consulta))
  }

  function alTeclear(e: KeyboardEvent) {
    // Other keys give undefined and go on as usual.
    const paso = { ArrowDown: 1, ArrowUp: -1 }[e.key]
    if (!paso || !seVe) return
    e.preventDefault()
    const enlaces = [...(caja.current?.querySelectorAll('a') ?? [])]
    // In the field indexOf gives -1, so Down lands on 0, the first link. Up from that link gives
    // -1, which returns to the field; Down on the last one stays there.
    const i = enlaces.indexOf(document.activeElement as HTMLAnchorElement) + paso
    const destino = i < 0 ? campo.current : enlaces[Math.min(i, enlaces.length - 1)]
    destino?.focus()
  }

  return (
    <search ref={caja} onKeyDown={alTeclear} className={`relative ${className}`}>
      <form onSubmit={buscar}>
        <Search
          className="pointer-events-none absolute top-3 left-4 size-5 text-tinta-suave"
          strokeWidth={2}
          aria-hidden="true"
        />
        <input
          ref={campo}
          type="search"
          autoComplete="off"
          maxLength={MAX_CONSULTA}
          aria-label={ROTULO}
          aria-controls={seVe ? id : undefined}
          placeholder={ROTULO}
          value={texto}
          onChange={e => {
            setTexto(e.target.value)
            setAbierto(true)
            // With data in hand, typing only filters. With none, each letter tries again, which is
            // how a failed first load recovers.
            if (!datos) cargar()
          }}
          onFocus={() => {
            setAbierto(true)
            cargar()
          }}
          className={`${CLASE_CAMPO} rounded-full! pl-12! [&::-webkit-search-cancel-button]:hidden`}
        />
      </form>
      {seVe && (
        <div
          id={id}
          className="llega absolute inset-x-0 top-full z-30 mt-2 max-h-[70dvh] overflow-y-auto rounded-boton border-2 border-tinta bg-papel p-1.5 shadow-pegatina"
        >
          <Resultados datos={datos} consulta={buscada} setAbierto={setAbierto} />
        </div>
      )}
    </search>
  )
}

/**
 * The outline is drawn inwards so that the scrolling panel doesn't clip it.
 */
const FILA =
  'flex min-h-11 items-center gap-3 rounded-lg px-2.5 py-1.5 outline-offset-[-2px] hover:bg-tinta/5 focus:bg-limon focus:outline-2 focus:outline-tinta'

interface PropsResultados {
  datos: Datos | null
  consulta: string
  setAbierto: (abierto: boolean) => void
}
/**
 * The memo is what makes the deferred text pay off: while the query lags behind, the props are
 * unchanged and the list isn't filtered again.
 */
const Resultados = memo(function Resultados({ datos, consulta, setAbierto }: PropsResultados) {
  // Kept stable so that the memoized rows don't see a new function on each letter.
  const onElegir = useCallback(() => setAbierto(false), [setAbierto])
  // The cut comes after the filter, so max counts matches. The empty default covers the time
  // before the first load.
  const buscar = (lista: ResumenPresentacion[] = [], max: number) =>
    lista.filter(p => coincideTitulo(p.titulo, consulta)).slice(0, max)
  const encontradas = [
    ...buscar(datos?.presentaciones, MAX_PRESENTACIONES),
    ...buscar(datos?.plantillas, MAX_PLANTILLAS),
  ]
  // The count is of the rows shown, not of everything that matches: 9 presentations and 5
  // templates are cut to 6 and 4, and it says 10.
  return (
    <>
      <p role="status" className="px-2.5 py-1.5 text-sm text-tinta-suave wrap-anywhere">
        {!datos
          ? 'Buscando…'
          : encontradas.length
            ? contar(encontradas.length, 'resultado')
            : `Nada con «${consulta}»`}
      </p>
      <ul>
        {encontradas.map(p => (
          <Resultado key={p.id} p={p} onElegir={onElegir} />
        ))}
      </ul>
      <div className="mt-1.5 border-linea border-t pt-1.5">
        <Enlace
          href={rutaBusqueda(consulta)}
          onClick={onElegir}
          className={`${FILA} font-display font-semibold text-primario`}
        >
          <span>
            Ver en Mis presentaciones <span aria-hidden="true">→</span>
          </span>
        </Enlace>
      </div>
    </>
  )
})

/** De una letra a la siguiente casi todas son las mismas: esas no se vuelven a pintar. */
const Resultado = memo(function Resultado({ p, onElegir }: { p: ResumenPresentacion; onElegir: () => void }) {
  // The row is compared by the identity of p, so it is spared while datos holds the same objects.
  return (
    <li>
      <Enlace href={RUTAS_APP.editar(p.id)} onClick={onElegir} className={FILA}>
        <IconoPresentacion tipo={tipoPortada(p)} logo={logoPresentacion(p)} tamano="sm" />
        <span className="min-w-0">
          <span className="block truncate font-medium">{p.titulo}</span>
          <span className="block text-sm/5 text-tinta-suave">
            {p.plantilla && 'Plantilla · '}
            {p.tipo === 'reto' ? 'Reto' : 'Charla'} · {contar(p.numDiapositivas, 'diapositiva')}
          </span>
        </span>
      </Enlace>
    </li>
  )
})
