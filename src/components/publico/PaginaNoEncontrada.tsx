'use client'
import { ArrowRight, BookOpen } from 'lucide-react'
import { FormaFicha } from '@/components/ui/FormaFicha'
import { BOTON, ETIQUETA, TITULO } from './estilosWeb'
import { IconoWeb } from './IconoWeb'
import { useTextos } from './idioma'
import { EnlaceWeb } from './marco/EnlaceWeb'
import { MarcoPublico } from './marco/MarcoPublico'
import { UnirseCodigo } from './UnirseCodigo'

/** Trae su propio marco: contesta en cualquier dirección, también fuera de la web pública. */
export function PaginaNoEncontrada() {
  // Called above MarcoPublico in the tree, so these texts cannot depend on a context that the
  // frame itself would provide.
  const t = useTextos().errores.noEncontrada
  // The big 404 is two digits around a flower that stands for the zero. Read aloud it would be
  // just two fours, so it is hidden from screen readers and the label and h1 carry the message.
  // UnirseCodigo gets no props: it uses its default label and does not take the focus, since here
  // the code is an extra and not the reason for the visit.
  return (
    <MarcoPublico>
      <main
        id="contenido"
        className="m-auto flex w-full max-w-2xl flex-col items-center justify-center gap-4 px-5 py-12 text-center"
      >
        <p
          className="flex items-center gap-2 font-bold font-display text-[8rem] leading-none"
          aria-hidden="true"
        >
          4<FormaFicha forma="flor" className="size-28 text-limon" />4
        </p>
        <p className={ETIQUETA}>{t.etiqueta}</p>
        <h1 className={`${TITULO} text-[2rem] sm:text-[2.5rem]`}>{t.titulo}</h1>
        <p className="text-balance">{t.texto}</p>
        <div className="mt-4 flex w-full flex-col justify-center gap-3 sm:flex-row">
          <EnlaceWeb href="/" className={BOTON.primarioGrande}>
            {t.inicio}
            <IconoWeb icono={ArrowRight} className="icono-boton size-5" />
          </EnlaceWeb>
          <EnlaceWeb href="/ayuda" className={BOTON.secundarioGrande}>
            <IconoWeb icono={BookOpen} className="icono-boton size-5" />
            {t.ayuda}
          </EnlaceWeb>
        </div>
        <div className="mt-4 w-full max-w-sm border-tinta/15 border-t pt-6">
          <UnirseCodigo />
        </div>
      </main>
    </MarcoPublico>
  )
}
