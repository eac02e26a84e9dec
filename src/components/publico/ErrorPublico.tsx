'use client'
import { RotateCcw, X } from 'lucide-react'
import { useEffect } from 'react'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { BOTON, ETIQUETA, TITULO } from './estilosWeb'
import { IconoWeb } from './IconoWeb'
import { useTextos } from './idioma'
import { EnlaceWeb } from './marco/EnlaceWeb'

/**
 * Shows a fixed apology with two ways out, trying again or going to the home page, and sends the
 * error itself to the console. The visitor sees just the translated texts, whatever was thrown.
 */
interface Props {
  error: unknown
  /**
   * Handed straight to onClick, so it is called with the click event as its argument.
   */
  retry: () => void
}

/** Ocupa el sitio de la página pública que no se ha podido dibujar: la cabecera y el pie se quedan. */
export function ErrorPublico({ error, retry }: Props) {
  const t = useTextos().errores.fallo
  // Logging in an effect keeps rendering free of side effects; it runs again when a different
  // error arrives, not on every render.
  useEffect(() => console.error(error), [error])
  return (
    <main className="m-auto w-full max-w-2xl px-5 py-12">
      <div role="alert" className="flex flex-col items-center gap-4 text-center">
        <span className="relative grid size-28 place-items-center">
          <FormaFicha forma="nube" className="absolute inset-0 size-full text-limon" />
          <IconoWeb icono={X} className="relative size-12" />
        </span>
        <p className={ETIQUETA}>{t.etiqueta}</p>
        <h1 className={`${TITULO} text-[2rem] sm:text-[2.5rem]`}>{t.titulo}</h1>
        <p>{t.texto}</p>
        <div className="mt-4 flex w-full flex-col justify-center gap-3 sm:flex-row">
          <button type="button" onClick={retry} className={BOTON.primarioGrande}>
            <IconoWeb icono={RotateCcw} className="icono-boton size-5" />
            {t.reintentar}
          </button>
          <EnlaceWeb href="/" className={BOTON.secundarioGrande}>
            {t.inicio}
          </EnlaceWeb>
        </div>
      </div>
    </main>
  )
}
