/*
 * Draws one installer's card in the list of versions. The id selects the texts for its system,
 * while the file name is both shown to the reader and turned into the download address.
 * Availability and recommendation are independent: the first decides whether there is a link, the
 * second only how the card looks.
 */
import { Check, Download, Monitor } from 'lucide-react'
import { rellenar } from '@/components/comun/rellenar'
import { BOTON, NOTA, TARJETA_ELEGIDA, TITULO } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useTextos } from '../idioma'
import { type IdInstalador, urlDescarga } from './instaladores'

interface Props {
  id: IdInstalador
  /**
   * The plain file name, spaces included; `urlDescarga` encodes it for the link.
   */
  archivo: string
  disponible: boolean
  /** Es el del ordenador de quien mira. */
  recomendado: boolean
}
/**
 * The id also forms the heading's DOM id, which the link cites in `aria-describedby`, so an
 * installer should appear only once per page.
 */
export function Instalador({ id, archivo, disponible, recomendado }: Props) {
  const t = useTextos().descarga
  // `nombre` serves twice: as the heading and inside the button's text.
  const { nombre, detalle } = t.sistemas[id]
  return (
    <li
      className={`flex flex-col items-start px-5 pt-6 pb-5 lg:px-7 ${recomendado ? `${TARJETA_ELEGIDA} relative -m-0.5` : ''}`}
    >
      <div className="flex w-full flex-wrap items-center justify-between gap-2">
        <IconoWeb icono={Monitor} className="size-9" />
        {recomendado && (
          <span className="flex items-center gap-1.5 rounded-full bg-limon px-2.5 py-1.5 font-semibold text-sm/none">
            <IconoWeb icono={Check} className="size-4" />
            {t.recomendada}
          </span>
        )}
      </div>
      <h3 id={`descarga-${id}`} className={`${TITULO} mt-5 text-[1.75rem]/tight`}>
        {nombre}
      </h3>
      <p className="mt-1">{detalle}</p>
      <p className={`${NOTA} wrap-anywhere mt-3 mb-5`}>{rellenar(t.archivo, { archivo })}</p>
      {disponible ? (
        <a
          href={urlDescarga(archivo)}
          download
          aria-describedby={`descarga-${id}`}
          className={`${recomendado ? BOTON.primario : BOTON.secundario} mt-auto w-full text-balance py-2 text-base/tight`}
        >
          <IconoWeb icono={Download} className="icono-boton size-5" />
          {rellenar(t.descargar, { sistema: nombre })}
        </a>
      ) : (
        <p className="mt-auto flex min-h-12 w-full items-center justify-center rounded-full border-2 border-tinta/40 border-dashed px-4 text-tinta-suave">
          {t.noDisponible}
        </p>
      )}
    </li>
  )
}
