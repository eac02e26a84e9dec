import { Check, CircleAlert, X } from 'lucide-react'
import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react'

interface Props {
  /** Sin él no se ve nada; su sitio está siempre, y así se oye cuando llega. */
  texto?: string | null
  /** Hay algo que mirar: se queda hasta que se arregla o se cierra. Lo que solo cuenta algo hecho se va solo. */
  cuidado?: boolean
  /** Lo que se puede hacer. */
  children?: ReactNode
  onCerrar?: () => void
}

/** Una línea sobre la página, siempre en el mismo sitio: nada se mueve para dejarle uno. */
export const Aviso = ({ texto, ...linea }: Props) => (
  <div
    role={linea.cuidado ? 'alert' : 'status'}
    className="no-imprimir pointer-events-none fixed inset-x-4 bottom-4 z-40 flex justify-center"
  >
    {texto && <Linea key={texto} texto={texto} {...linea} />}
  </div>
)

/** Los que hay a la vez en la página: todos van al mismo sitio, y se ve el último hasta que se va. */
let puestos: string[] = []
const oyentes = new Set<() => void>()
const cambiar = (nuevos: string[]) => {
  puestos = nuevos
  for (const avisar of oyentes) avisar()
}
const suscribir = (avisar: () => void) => {
  oyentes.add(avisar)
  return () => void oyentes.delete(avisar)
}
function useEsElUltimo(puesto: boolean) {
  const id = useId()
  useLayoutEffect(() => {
    if (!puesto) return
    cambiar([...puestos, id])
    return () => cambiar(puestos.filter(otro => otro !== id))
  }, [id, puesto])
  return useSyncExternalStore(
    suscribir,
    () => puestos.at(-1) === id,
    () => false,
  )
}

/** Lo que se tarda en verlo y en leerlo. */
const leido = (texto: string) => 3000 + 60 * texto.length

function Linea({ texto, cuidado, children, onCerrar }: Props & { texto: string }) {
  const [fuera, setFuera] = useState(false)
  const esElUltimo = useEsElUltimo(!fuera)
  const cerrar = useEffectEvent(() => {
    setFuera(true)
    onCerrar?.()
  })
  useEffect(() => {
    if (cuidado) return
    const reloj = setTimeout(() => cerrar(), leido(texto))
    return () => clearTimeout(reloj)
  }, [cuidado, texto])
  if (fuera) return null
  const Icono = cuidado ? CircleAlert : Check
  return (
    <div
      hidden={!esElUltimo}
      className="llega pointer-events-auto flex max-w-4xl flex-wrap items-center justify-end gap-x-4 gap-y-1.5 rounded-2xl border-2 border-tinta bg-limon px-4 py-1.5 font-medium shadow-pegatina-sm"
    >
      <p className="flex min-h-9 min-w-0 flex-[1_1_14rem] items-center gap-2.5 text-pretty text-tinta wrap-anywhere">
        <Icono className="size-5 shrink-0" strokeWidth={2.25} aria-hidden="true" />
        {texto}
      </p>
      {children}
      {cuidado && onCerrar && (
        <button
          type="button"
          aria-label="Cerrar el aviso"
          onClick={onCerrar}
          className="-mr-2 grid size-9 place-items-center rounded-full hover:bg-tinta/10"
        >
          <X className="size-5" aria-hidden="true" />
        </button>
      )}
    </div>
  )
}
