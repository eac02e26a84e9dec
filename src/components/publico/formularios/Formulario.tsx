'use client'
/** La tarjeta y el formulario de cada página de las cuentas; los campos son los de `Campos.tsx`. */
import { type ComponentProps, type ReactNode, type Ref, useId } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { Boton } from '@/components/ui/Boton'
import { ENLACE, TITULO } from '../estilosWeb'
import { useTextos } from '../idioma'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { enviarGuardado } from '../yaEnviado'
import { type Errores, type Escrito, escritoEn, type useFormulario } from './useFormulario'

interface PropsMarco {
  titulo: string
  subtitulo?: ReactNode
  children: ReactNode
  /** Debajo de la tarjeta. */
  pie?: ReactNode
  /** En una ventana ancha, dos columnas. */
  doble?: boolean
}

/** La tarjeta de una página de las cuentas. */
export const MarcoFormulario = ({ titulo, subtitulo, children, pie, doble }: PropsMarco) => (
  <main
    className={`hoja-formulario mx-auto flex w-full grow flex-col gap-4 px-5 py-4 sm:justify-center sm:py-8 ${doble ? 'max-w-lg min-[56.25rem]:max-w-[64.5rem]' : 'max-w-lg'}`}
  >
    <div
      className={`flex flex-col gap-5 sm:rounded-burbuja sm:border-3 sm:border-tinta sm:bg-papel sm:px-9 sm:py-8 sm:shadow-[10px_10px_0_var(--color-limon),10px_10px_0_3px_var(--color-tinta)] ${doble ? 'hoja-doble' : ''}`}
    >
      <header className="flex flex-col gap-1 sm:gap-2">
        <h1
          className={`${TITULO} max-w-[10em] text-[2rem]/none sm:text-5xl/none ${doble ? 'sm:text-[3.5rem]/none' : ''}`}
        >
          {titulo}
        </h1>
        {subtitulo && <p className="text-sm/5 text-tinta-suave sm:text-base/6">{subtitulo}</p>}
      </header>
      {children}
    </div>
    {pie && <p className="sm:mt-4 text-center">{pie}</p>}
  </main>
)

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
  textos: { enviar: string; enviando: string; nota?: string }
  /** Lo que, con dos columnas, va en la primera. */
  primero?: ReactNode
  alEnviar: (escrito: Escrito) => void
}

/** Encima de los campos, lo que hay que arreglar; debajo, el botón que los envía. */
export function Formulario({ estado, etiquetas, textos, primero, alEnviar, children, ...atributos }: Props) {
  const { enviando, ...resumen } = estado
  return (
    <form
      {...atributos}
      // Si se envía sin guiones, que la contraseña no acabe en la dirección.
      method="post"
      noValidate
      onSubmit={e => {
        e.preventDefault()
        alEnviar(escritoEn(e.currentTarget))
      }}
      className="flex flex-col gap-4"
    >
      <ResumenErrores {...resumen} etiquetas={etiquetas} />
      {primero}
      <div ref={enviarGuardado} className="flex flex-col gap-2 sm:gap-3">
        {children}
        <Boton tamano="lg" cargando={enviando} className={`w-full max-sm:min-h-13! ${primero ? '' : 'mt-2'}`}>
          {enviando ? textos.enviando : textos.enviar}
        </Boton>
        {textos.nota && <p className="text-balance text-center text-sm/5 text-tinta-suave">{textos.nota}</p>}
      </div>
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
      className="flex flex-col gap-1 rounded-boton border-2 border-error bg-papel px-4 py-2.5 text-sm/5 outline-offset-0 outline-error/25 focus:outline-4"
    >
      <h2 id={titulo} className="font-display font-semibold text-base/5 text-error">
        {fallos.length === 0 && t.general}
        {fallos.length === 1 && t.unCampo}
        {fallos.length > 1 && rellenar(t.variosCampos, { n: fallos.length })}
      </h2>
      {general && <p>{general}</p>}
      {fallos.length > 0 && (
        <ul className="list-disc pl-4">
          {fallos.map(([id, mensaje]) => {
            const etiqueta = etiquetas[id] ?? id
            return (
              <li key={id}>
                <a href={`#${id}`} className={ENLACE}>
                  {etiqueta}
                </a>
                {/[?？]$/.test(etiqueta) ? ' ' : ': '}
                {mensaje}
              </li>
            )
          })}
        </ul>
      )}
    </div>
  )
}
