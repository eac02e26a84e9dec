'use client'
import { Mail, Search } from 'lucide-react'
import { useState } from 'react'
import { rellenar } from '@/components/comun/rellenar'
import { CORREO_CONTACTO } from '../contacto'
import { BOTON, CONTENEDOR, ENLACE, ETIQUETA, TITULO_MENOR, TITULO_PAGINA } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { PaginaWeb, Recuadro } from '../PaginaWeb'
import { TextoRico } from '../TextoRico'
import { useYaPuesto } from '../yaPuesto'
import { Articulo, iconoArticulo } from './Articulo'
import { buscarArticulos } from './buscar'

/** Los artículos de la ayuda, enteros en una página: buscar es quedarse con los que vienen al caso. */
export function Ayuda() {
  const { ayuda: t } = useTextos()
  const idioma = useIdiomaWeb()
  // Holds the text exactly as typed, spaces included. If it were trimmed here, the space between
  // two words would vanish from the field while writing.
  const [escrito, setEscrito] = useState('')
  // The search reads the state and not the element, so a value found in the element has to be
  // copied over. The same hook returns the ref that the field needs.
  const campo = useYaPuesto<HTMLInputElement>(({ value }) => setEscrito(value))
  // Decides whether anything is being searched for, and is the text quoted when nothing matches. A
  // field with nothing but spaces counts as empty, which agrees with buscarArticulos giving back
  // the whole list in that case.
  const buscado = escrito.trim()
  // Worked out again on each render, so the page narrows with every keystroke and no search button
  // is needed.
  const articulos = buscarArticulos(t, escrito)
  // One result takes the singular sentence, any other number the plural. Zero would also produce a
  // plural sentence, but the status line below is left blank when there are no articles.
  const cuantos = rellenar(articulos.length === 1 ? t.encontrado : t.encontrados, { n: articulos.length })
  const correo = CORREO_CONTACTO
  // Cards and articles are drawn from the same filtered list, so every index link has its section
  // on the page. Submitting is cancelled because the results are already there and Enter would
  // reload the page. The status paragraph stays mounted even when blank, so that screen readers
  // announce its text when it changes. On the two-column grid a last card in an odd position takes
  // the full row: with 7 results, the seventh spans both columns.
  return (
    <PaginaWeb>
      <div className={`${CONTENEDOR} pt-8 pb-16 lg:pb-24`}>
        <p className={ETIQUETA}>{t.etiqueta}</p>
        <h1 className={`${TITULO_PAGINA} mt-2.5 xl:text-7xl/none`}>{t.titulo}</h1>
        <search aria-label={t.buscar}>
          <form
            onSubmit={e => e.preventDefault()}
            className="mt-6 flex h-16 items-center gap-3 rounded-burbuja border-3 border-tinta bg-papel px-4 outline-limon
              focus-within:outline-6 sm:h-22 sm:gap-5 sm:px-7"
          >
            <IconoWeb icono={Search} className="size-6 sm:size-9" />
            <label htmlFor="buscar-ayuda" className="sr-only">
              {t.buscar}
            </label>
            <input
              ref={campo}
              id="buscar-ayuda"
              type="search"
              maxLength={100}
              value={escrito}
              onChange={e => setEscrito(e.target.value)}
              placeholder={t.buscarPista}
              autoComplete="off"
              enterKeyHint="search"
              className="buscador min-w-0 grow bg-transparent font-display font-semibold text-lg/normal outline-none
                placeholder:text-tinta-suave sm:text-[2rem]/normal lg:text-[2.5rem]/normal"
            />
          </form>
        </search>
        <p role="status" className="mt-5 mb-3 font-semibold empty:mb-0">
          {buscado && articulos.length > 0 && cuantos}
        </p>
        {articulos.length === 0 && (
          <div className="rounded-tarjeta border-2 border-tinta border-dashed px-6 py-10 text-center">
            <p className={`${TITULO_MENOR} wrap-anywhere`}>{rellenar(t.sinResultados, { q: buscado })}</p>
            <p className="mt-2">
              <TextoRico
                texto={t.sinResultadosPista}
                idioma={idioma}
                vars={{ correo }}
                claseEnlace={ENLACE}
              />
            </p>
          </div>
        )}
        <nav aria-label={t.indice} className="grid grid-cols-2 gap-2.5 sm:gap-4 lg:grid-cols-3">
          {articulos.map(({ id, titulo, resumen }) => (
            <a
              key={id}
              href={`#${id}`}
              className="grid content-start gap-x-4 gap-y-1 rounded-tarjeta border-[2.5px] border-tinta bg-papel p-3.5
                shadow-pegatina-sm transition-[translate,box-shadow] duration-150 active:translate-0.5 active:shadow-none
                sm:grid-cols-[auto_minmax(0,1fr)] sm:px-6 sm:py-5 motion-safe:hover:not-active:-translate-y-px
                max-lg:last:odd:col-span-2"
            >
              <IconoWeb icono={iconoArticulo(id)} className="size-7 sm:row-span-2 sm:size-8" />
              <span
                className={`${TITULO_MENOR} max-sm:text-lg/tight max-sm:[&:lang(ja)]:text-[0.9375rem]/tight`}
              >
                {titulo}
              </span>
              <span className="text-balance text-base/snug text-tinta-suave max-sm:hidden">{resumen}</span>
            </a>
          ))}
        </nav>
        {articulos.map(articulo => (
          <Articulo key={articulo.id} articulo={articulo} modos={t.modos} idioma={idioma} />
        ))}
        <div className="mt-16">
          <Recuadro id="t-contacto" titulo={t.contactoTitulo} texto={t.contactoTexto}>
            <a href={`mailto:${correo}`} className={`${BOTON.secundario} wrap-anywhere`}>
              <IconoWeb icono={Mail} className="icono-boton size-5" />
              {rellenar(t.contactoBoton, { correo })}
            </a>
          </Recuadro>
        </div>
      </div>
    </PaginaWeb>
  )
}
