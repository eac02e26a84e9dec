import type { Metadata } from 'next'
import type { ReactNode } from 'react'
import { IDIOMAS_WEB } from '@/components/publico/configIdiomas'
import { idiomaServidor, textosServidor } from '@/components/publico/i18nServidor'
import { URL_WEB } from '@/components/publico/metadatos'
import { Marco } from '../marco'

export { viewport } from '../marco'

/** Lo que se sabe de las páginas que no dicen nada de sí mismas. */
export async function generateMetadata(): Promise<Metadata> {
  const { titulo, descripcion } = (await textosServidor()).t.comun.meta
  return { metadataBase: new URL(URL_WEB), title: titulo, description: descripcion }
}

/** El marco de la web y del panel: es el único que sabe en qué idioma se pidió la página. */
export default async function MarcoWeb({ children }: { children: ReactNode }) {
  return <Marco idioma={IDIOMAS_WEB[await idiomaServidor()].locale}>{children}</Marco>
}
