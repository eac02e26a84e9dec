/**
 * Textos con un poco de marca: **negrita**, [[tecla]], [enlace](destino), `código` y __botón__: lo que hay que buscar en
 * el panel o en la app, que están en español en todos los idiomas.
 */
import Link from 'next/link'
import type { ReactNode } from 'react'
import { tieneIdiomas } from '#shared/paginas'
import { conClaves, rellenar } from '@/components/comun/rellenar'
import { type IdiomaWeb, rutaLocalizada } from './configIdiomas'
import { CODIGO, TECLA } from './estilosWeb'

/** En un mismo sitio gana la primera. Dentro de una marca no se busca otra. */
const MARCAS = /\*\*(.+?)\*\*|\[\[(.+?)\]\]|\[([^\]]+)\]\(([^)\s]+)\)|`([^`]+)`|__(.+?)__/g

interface Props {
  texto: string
  idioma: IdiomaWeb
  vars?: Record<string, string | number>
  claseEnlace?: string
  claseNegrita?: string
}
export function TextoRico({ texto, idioma, vars, claseEnlace, claseNegrita }: Props) {
  const lleno = vars ? rellenar(texto, vars) : texto
  const piezas: ReactNode[] = []
  let fin = 0
  for (const marca of lleno.matchAll(MARCAS)) {
    const [entera, negrita, tecla, enlace, destino = '', codigo, boton] = marca
    piezas.push(lleno.slice(fin, marca.index))
    fin = marca.index + entera.length
    if (negrita) piezas.push(<strong className={claseNegrita}>{negrita}</strong>)
    else if (tecla) piezas.push(<kbd className={TECLA}>{tecla}</kbd>)
    else if (codigo) piezas.push(<code className={CODIGO}>{codigo}</code>)
    else if (boton)
      piezas.push(
        <strong lang="es" className={claseNegrita}>
          {boton}
        </strong>,
      )
    else if (tieneIdiomas(destino))
      piezas.push(
        <Link href={rutaLocalizada(idioma, destino)} prefetch={false} className={claseEnlace}>
          {enlace}
        </Link>,
      )
    else
      piezas.push(
        <a
          href={destino}
          rel={destino.startsWith('http') ? 'noopener noreferrer' : undefined}
          className={claseEnlace}
        >
          {enlace}
        </a>,
      )
  }
  piezas.push(lleno.slice(fin))
  return conClaves(piezas)
}
