'use client'
import { Menu, X } from 'lucide-react'
import { usePathname } from 'next/navigation'
import { useEffect, useRef, useState } from 'react'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { Logo } from '@/components/ui/Logo'
import { separarIdioma } from '../configIdiomas'
import { BOTON, CONTENEDOR } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useTextos } from '../idioma'
import { useSesion } from '../sesion'
import { EnlaceWeb } from './EnlaceWeb'
import { SelectorIdiomaWeb } from './SelectorIdiomaWeb'

/**
 * Feeds both the wide navigation and the folding panel. The routes carry no language, and "as
 * const" keeps each clave literal so that it can index the texts in cabecera.
 */
const ENLACES = [
  { ruta: '/#funciones', clave: 'funciones' },
  { ruta: '/precios', clave: 'precios' },
  { ruta: '/descarga', clave: 'descarga' },
  { ruta: '/ayuda', clave: 'ayuda' },
] as const
/**
 * Joins the button's aria-controls to the panel's id; both must use the same value.
 */
const PANEL = 'menu-web'

/**
 * Its only state of its own is the path where the menu was opened; the rest is derived while
 * rendering.
 */
export function Cabecera() {
  const { comun } = useTextos()
  const { cabecera, idioma } = comun
  const camino = usePathname()
  // Marking the current link needs the path without its language, to compare it with ENLACES; the
  // menu state keeps the full path.
  const { resto } = separarIdioma(camino)
  const boton = useRef<HTMLButtonElement>(null)
  /** El menú se abrió en una página: en cuanto cambia, ya no está abierto. */
  const [abiertoEn, setAbiertoEn] = useState<string | null>(null)
  // Opened on "/precios", the state holds "/precios"; on reaching "/ayuda" the two differ and the
  // menu is closed in that same render, with no effect to reset it.
  const abierto = abiertoEn === camino
  // Links call this as well, because the path alone is not enough: going from the home page to
  // "/#funciones" changes only the fragment, which usePathname leaves out, and the menu would stay
  // open.
  const cerrar = () => setAbiertoEn(null)

  useEffect(() => {
    // The key listener exists only while the menu is open.
    if (!abierto) return
    const alPulsar = ({ key }: KeyboardEvent) => {
      if (key !== 'Escape') return
      setAbiertoEn(null)
      // Hiding the panel would drop the focus if it was on a link inside; the button sits outside
      // and remains.
      boton.current?.focus()
    }
    document.addEventListener('keydown', alPulsar)
    // Runs on closing and on unmounting, and needs the very function that was added.
    return () => document.removeEventListener('keydown', alPulsar)
  }, [abierto])

  // A section of the home page is never marked as current. "/ayuda" matches itself and "/ayuda/x",
  // while the added slash keeps "/ayudantes" from matching.
  const esActual = (ruta: string) =>
    !ruta.startsWith('/#') && (resto === ruta || resto.startsWith(`${ruta}/`))
  // Called twice per render, with clase adjusting the height for the panel; the width classes
  // decide which copy shows.
  const enlaces = (clase: string) =>
    ENLACES.map(({ ruta, clave }) => (
      <EnlaceWeb
        key={ruta}
        href={ruta}
        onClick={cerrar}
        aria-current={esActual(ruta) ? 'page' : undefined}
        className={`flex min-h-11 items-center rounded-boton px-3 font-semibold hover:bg-tinta/5 md:max-xl:px-2
          aria-[current=page]:bg-limon ${clase} ${clave === 'descarga' ? 'md:max-lg:hidden' : ''}`}
      >
        {cabecera[clave]}
      </EnlaceWeb>
    ))

  // The wrapper around the wide Acciones becomes a flex box only when not empty, so it takes no
  // gap when they draw nothing.
  return (
    <header className="no-imprimir sticky top-0 z-20 border-tinta/15 border-b bg-crema">
      <div
        className={`${CONTENEDOR} flex min-h-16 flex-wrap items-center gap-x-3 md:min-h-18 md:max-lg:gap-x-1.5`}
      >
        <EnlaceWeb href="/" className="mr-auto rounded-boton py-2 md:mr-4">
          <span className="sr-only">{cabecera.inicio}</span>
          <span aria-hidden="true">
            <Logo tamano="sm" />
          </span>
        </EnlaceWeb>
        <nav aria-label={cabecera.navPrincipal} className="hidden grow md:flex xl:gap-1">
          {enlaces('')}
        </nav>
        <SelectorIdiomaWeb etiqueta={idioma} compacto className="max-md:hidden xl:hidden" />
        <SelectorIdiomaWeb etiqueta={idioma} className="max-xl:hidden" />
        <div className="hidden items-center gap-2 sm:not-empty:flex">
          <Acciones hueco />
        </div>
        <button
          ref={boton}
          type="button"
          aria-expanded={abierto}
          aria-controls={PANEL}
          onClick={() => setAbiertoEn(abierto ? null : camino)}
          className="-mr-3 flex min-h-11 items-center gap-2 rounded-boton px-3 font-semibold hover:bg-tinta/5 md:hidden"
        >
          <IconoWeb icono={abierto ? X : Menu} />
          {cabecera.menu}
        </button>
      </div>
      <div
        id={PANEL}
        hidden={!abierto}
        className="llega absolute inset-x-0 top-full max-h-[calc(100dvh-4rem)] overflow-y-auto border-tinta/15 border-y bg-crema pb-5 shadow-pop-sm md:hidden"
      >
        <div className={`${CONTENEDOR} flex flex-col gap-4 pt-3`}>
          <nav aria-label={cabecera.navMovil} className="-mx-3 flex flex-col text-lg">
            {enlaces('min-h-12')}
          </nav>
          <div className="flex flex-wrap gap-3 *:flex-1 sm:hidden">
            <Acciones />
          </div>
          <SelectorIdiomaWeb etiqueta={idioma} className="self-start" />
        </div>
      </div>
    </header>
  )
}

/** Entrar o seguir. Mientras no se sabe, con `hueco`, el sitio que ocuparán. */
function Acciones({ hueco }: { hueco?: boolean }) {
  const { acciones } = useTextos().comun
  const { resto } = separarIdioma(usePathname())
  const usuario = useSesion()
  // Undefined means the session is still unknown, unlike having no user, which goes on to the
  // sign-in links. Only the bar asks for the placeholder, so its neighbours don't shift when the
  // buttons arrive.
  if (usuario === undefined) return hueco ? <span className="h-12 w-40" aria-hidden="true" /> : null
  // Allí se va al acabar: antes se perdería lo escrito.
  if (usuario && resto === '/bienvenida') return null
  // A plain anchor, so the browser loads the panel as a whole new page.
  if (usuario)
    return (
      <a href={RUTAS_CUENTA.panel} className={BOTON.secundario}>
        {acciones.irPanel}
      </a>
    )
  // The second link holds a long and a short label, and only one is displayed at each width.
  return (
    <>
      <EnlaceWeb href="/entrar" className={BOTON.fantasma}>
        {acciones.entrar}
      </EnlaceWeb>
      <EnlaceWeb href="/registro" className={BOTON.secundario}>
        <span className="md:max-lg:hidden">{acciones.empiezaGratis}</span>
        <span className="hidden md:max-lg:inline">{acciones.empiezaCorto}</span>
      </EnlaceWeb>
    </>
  )
}
