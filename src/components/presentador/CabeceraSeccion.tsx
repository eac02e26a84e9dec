/** Las piezas con las que empieza cada página del panel. */
import { Plus } from 'lucide-react'
import type { ReactNode } from 'react'
import { claseBoton } from '@/components/ui/Boton'
import { type ExpresionMascota, Mascota } from '@/components/ui/Mascota'
import { useMarco } from './marco'

/** También para los enlaces que se ven como un botón. */
export const BOTON_PRINCIPAL = claseBoton('primario', 'sm')
export const BOTON_SECUNDARIO = claseBoton('secundario', 'sm')
export const CONTENEDOR_PAGINA = 'mx-auto w-full max-w-300 px-5 md:px-8 lg:px-10'

interface PropsCabecera {
  titulo: ReactNode
  subtitulo?: ReactNode
  /** Si no se dice nada, «Nueva presentación»; con null, ninguna. */
  accion?: ReactNode
  /** Encima del título. */
  antes?: ReactNode
  /** La página ya pone los márgenes. */
  dentro?: boolean
}

/**
 * «Nueva» está siempre a la derecha: en un móvil, junto al título; donde los mandos no caben a su lado, al final de la
 * fila que llenan debajo. En un móvil, los demás botones llenan la suya.
 */
export const CabeceraSeccion = ({
  titulo,
  subtitulo,
  accion = <BotonNueva />,
  antes,
  dentro,
}: PropsCabecera) => (
  <header className={dentro ? undefined : `${CONTENEDOR_PAGINA} pt-6`}>
    {antes && <div className="no-imprimir mb-1.5">{antes}</div>}
    <div className="flex flex-wrap items-center justify-between gap-x-2 gap-y-3 sm:items-end sm:gap-x-8">
      <div className="flex-[9999_1_17rem] max-sm:contents">
        <h1 className="min-w-0 flex-1 font-display font-semibold text-2xl/[1.15] tracking-tight wrap-anywhere sm:text-[2rem]/[1.15]">
          {titulo}
        </h1>
        {subtitulo && (
          <p className="max-w-2xl wrap-anywhere text-balance text-tinta-suave max-sm:order-2 max-sm:w-full max-[88rem]:text-sm sm:mt-1">
            {subtitulo}
          </p>
        )}
      </div>
      {accion && (
        <div className="no-imprimir flex grow flex-wrap items-center gap-2.5 *:last:ml-auto max-sm:contents max-sm:*:order-3 max-sm:[&>:is(a,button)]:grow max-[88rem]:[&_label>svg]:hidden">
          {accion}
        </div>
      )}
    </div>
  </header>
)

export function BotonNueva() {
  const { abrirNueva } = useMarco()
  return (
    <button
      type="button"
      aria-haspopup="dialog"
      onClick={abrirNueva}
      className={`${BOTON_PRINCIPAL} max-sm:order-1! max-sm:grow-0!`}
    >
      <Plus className="icono-boton size-4.5" strokeWidth={2.5} aria-hidden="true" />
      <span>
        Nueva<span className="max-[400px]:hidden"> presentación</span>
      </span>
    </button>
  )
}

interface PropsVacio {
  titulo: ReactNode
  texto: ReactNode
  acciones?: ReactNode
  expresion?: ExpresionMascota
}
export const EstadoVacio = ({ titulo, texto, acciones, expresion = 'guino' }: PropsVacio) => (
  <div className="flex flex-col items-center rounded-tarjeta border border-linea bg-papel px-6 py-14 text-center">
    <Mascota expresion={expresion} tamano={88} />
    <p className="mt-4 text-balance font-display font-semibold text-xl">{titulo}</p>
    <p className="mt-1 max-w-xl text-pretty text-tinta-suave">{texto}</p>
    {acciones && <div className="mt-6 flex flex-wrap justify-center gap-2.5">{acciones}</div>}
  </div>
)

interface PropsCargando {
  children?: string
  /** Por qué ya no va a llegar. */
  fallo?: string
}
/** Donde irá lo que aún no ha llegado. */
export const Cargando = ({ children = 'Cargando…', fallo }: PropsCargando) =>
  fallo ? (
    <AvisoError>{fallo}</AvisoError>
  ) : (
    <p role="status" className="text-tinta-suave">
      {children}
    </p>
  )

export const AvisoError = ({ children }: { children: ReactNode }) => (
  <p
    role="alert"
    className="rounded-boton border border-error bg-papel px-4 py-3 font-medium text-error text-lg wrap-anywhere"
  >
    {children}
  </p>
)
