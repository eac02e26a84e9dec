'use client'
import { rellenar } from '@/components/comun/rellenar'
import { Logo } from '@/components/ui/Logo'
import { IDIOMAS_WEB } from '../configIdiomas'
import { CORREO_CONTACTO } from '../contacto'
import { CONTENEDOR, ENLACE } from '../estilosWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { EnlaceWeb } from './EnlaceWeb'
import { SelectorIdiomaWeb } from './SelectorIdiomaWeb'

/**
 * Used twice: as a destination in the columns and as the link beside the closing line.
 */
const MAILTO = `mailto:${CORREO_CONTACTO}`
/**
 * Each destination is a key and its value names a text in `comun.pie`; `titulo` names one too. A
 * new link therefore needs its text there in every language. `as const` keeps the names literal,
 * so `pie[titulo]` is checked by the compiler. Destinations serve as React keys, so they can't
 * repeat within a column, though '/ayuda' and '/ayuda#empezar' count as two.
 */
const COLUMNAS = [
  {
    titulo: 'producto',
    enlaces: {
      '/#funciones': 'funciones',
      '/precios': 'precios',
      '/descarga': 'descarga',
      '/presentar/demo-vupa': 'demo',
      '/unirse': 'unirse',
    },
  },
  {
    titulo: 'ayuda',
    enlaces: { '/ayuda': 'centroAyuda', '/ayuda#empezar': 'primerosPasos', [MAILTO]: 'contacto' },
  },
  {
    titulo: 'legal',
    enlaces: {
      '/legal/aviso': 'aviso',
      '/legal/privacidad': 'privacidad',
      '/legal/terminos': 'terminos',
      '/legal/cookies': 'cookies',
    },
  },
] as const

export function Pie() {
  const { comun } = useTextos()
  const { pie } = comun
  const { locale } = IDIOMAS_WEB[useIdiomaWeb()]
  // Without `useGrouping: false` the year would be written as a quantity: 2030 would come out as
  // 2,030 in English. It goes through the formatter, and not straight into the text, so that its
  // digits follow the locale.
  const anio = new Intl.NumberFormat(locale, { useGrouping: false }).format(new Date().getFullYear())
  const derechos = rellenar(pie.derechos, { anio })
  return (
    <footer className="no-imprimir border-tinta/15 border-t bg-crema">
      <div
        className={`${CONTENEDOR} grid grid-cols-2 gap-x-4 gap-y-8 py-10 md:grid-cols-[1.4fr_1fr_1fr_1fr] md:py-14`}
      >
        <div className="col-span-2 flex flex-col items-start gap-4 md:col-span-1">
          <Logo tamano="sm" />
          <p className="max-w-sm text-tinta-suave">{pie.descripcion}</p>
          <SelectorIdiomaWeb etiqueta={comun.idioma} />
        </div>
        {COLUMNAS.map(({ titulo, enlaces }) => (
          <nav key={titulo} aria-label={pie[titulo]}>
            <h2 className="mb-1 font-display font-semibold text-lg">{pie[titulo]}</h2>
            <ul>
              {Object.entries(enlaces).map(([destino, clave]) => (
                <li key={destino}>
                  <EnlaceWeb href={destino} className="inline-block py-2 hover:underline">
                    {pie[clave as keyof typeof pie]}
                  </EnlaceWeb>
                </li>
              ))}
            </ul>
          </nav>
        ))}
      </div>
      <div
        className={`${CONTENEDOR} flex flex-col gap-x-6 gap-y-2 pb-8 text-sm text-tinta-suave sm:flex-row sm:justify-between`}
      >
        {/* El año es el de quien mira, aunque en el servidor fuera otro: React lo dejaría como llegó. */}
        <p
          suppressHydrationWarning
          ref={p => {
            // The function is new on each render, so React calls it again after each one and the
            // text keeps up with the language. It also gets null when the paragraph goes away,
            // hence the check.
            if (p) p.textContent = derechos
          }}
        >
          {derechos}
        </p>
        <p>
          {pie.dudas}{' '}
          <a href={MAILTO} className={ENLACE}>
            {CORREO_CONTACTO}
          </a>
        </p>
      </div>
    </footer>
  )
}
