'use client'
/** La tarjeta y el formulario de cada página de las cuentas; los campos son los de `Campos.tsx`. */
import { type ComponentProps, type ReactNode, type Ref, useId } from 'react'
import { Boton } from '@/components/ui/Boton'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { rellenar } from '../configIdiomas'
import { ENLACE, TITULO } from '../estilosWeb'
import { useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { type Errores, type Escrito, escritoEn, type useFormulario } from './useFormulario'

interface PropsMarco {
  titulo: string
  subtitulo?: ReactNode
  children: ReactNode
  /** Debajo de la tarjeta. */
  pie?: ReactNode
}

/** La tarjeta de una página de las cuentas. */
export function MarcoFormulario({ titulo, subtitulo, children, pie }: PropsMarco) {
  return (
    <main className="mx-auto flex w-full max-w-lg grow flex-col justify-center gap-6 px-5 py-8 sm:py-14">
      <div className="relative flex flex-col gap-6 sm:rounded-burbuja sm:border-2 sm:border-tinta sm:bg-papel sm:p-9 sm:shadow-pegatina">
        <FormaFicha
          forma="flor"
          className="absolute -top-11 -right-20 -z-10 hidden size-48 rotate-12 text-limon sm:block"
        />
        <header className="flex flex-col gap-2">
          <h1 className={`${TITULO} text-[2rem] sm:text-[2.5rem]`}>{titulo}</h1>
          {subtitulo && <p className="text-tinta-suave">{subtitulo}</p>}
        </header>
        {children}
      </div>
      {pie && <p className="text-center">{pie}</p>}
    </main>
  )
}

/** Para el pie: adónde ir si esta no es la página que se buscaba. */
export const Desvio = ({
  pregunta,
  href,
  children,
}: {
  pregunta: string
  href: string
  children: string
}) => (
  <>
    {pregunta}{' '}
    <EnlaceWeb href={href} className={ENLACE}>
      {children}
    </EnlaceWeb>
  </>
)

interface Props extends Omit<ComponentProps<'form'>, 'onSubmit'> {
  estado: ReturnType<typeof useFormulario>['estado']
  /** Cómo se llama cada campo, por su `id`. */
  etiquetas: Record<string, string>
  textos: { enviar: string; enviando: string }
  alEnviar: (escrito: Escrito) => void
}

/** Encima de los campos, lo que hay que arreglar; debajo, el botón que los envía. */
export function Formulario({ estado, etiquetas, textos, alEnviar, children, ...atributos }: Props) {
  const { enviando, ...resumen } = estado
  return (
    <form
      {...atributos}
      // Si se envía antes de que React llegue, que la contraseña no acabe en la dirección.
      method="post"
      noValidate
      onSubmit={e => {
        e.preventDefault()
        alEnviar(escritoEn(e.currentTarget))
      }}
      className="flex flex-col gap-6"
    >
      <ResumenErrores {...resumen} etiquetas={etiquetas} />
      {children}
      <Boton tamano="lg" cargando={enviando} className="w-full">
        {enviando ? textos.enviando : textos.enviar}
      </Boton>
    </form>
  )
}

interface PropsResumen {
  errores: Errores
  /** Cómo se llama cada campo, por su `id`. */
  etiquetas: Record<string, string>
  general?: string
  ref?: Ref<HTMLDivElement>
}

/** Todo lo que hay que arreglar, con un enlace a cada campo. El foco llega aquí tras un intento fallido. */
export function ResumenErrores({ errores, etiquetas, general, ref }: PropsResumen) {
  const { resumen: t } = useTextos().cuentas
  const titulo = useId()
  const fallos = Object.entries(errores).filter(([, mensaje]) => mensaje)
  if (!fallos.length && !general) return null
  return (
    <div
      ref={ref}
      role="alert"
      aria-labelledby={titulo}
      tabIndex={-1}
      className="flex flex-col gap-2 rounded-tarjeta border-2 border-error bg-papel p-4 outline-offset-0 outline-error/25 focus:outline-4"
    >
      <h2 id={titulo} className="font-display font-semibold text-error text-lg leading-tight">
        {fallos.length === 0 && t.general}
        {fallos.length === 1 && t.unCampo}
        {fallos.length > 1 && rellenar(t.variosCampos, { n: fallos.length })}
      </h2>
      {general && <p>{general}</p>}
      {fallos.length > 0 && (
        <ul className="flex list-disc flex-col gap-1 pl-5">
          {fallos.map(([id, mensaje]) => (
            <li key={id}>
              <a href={`#${id}`} className={ENLACE}>
                {etiquetas[id] ?? id}
              </a>
              : {mensaje}
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
