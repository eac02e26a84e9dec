/** Una página aparte: un `not-found` viajaría, con sus textos, dentro de todas las demás. */
// Antes que ninguna otra hoja: ella dice en qué orden mandan las capas.
import './estilos.css'
import type { Metadata } from 'next'
import { textosParaCliente, textosServidor } from '@/components/publico/i18nServidor'
import { ProveedorIdioma } from '@/components/publico/idioma'
import { PaginaNoEncontrada } from '@/components/publico/PaginaNoEncontrada'
import Marco from './layout'

export { viewport } from './layout'

export async function generateMetadata(): Promise<Metadata> {
  const { t } = await textosServidor()
  return { title: t.errores.noEncontrada.meta, description: null, robots: 'noindex, nofollow' }
}

export default async function NoEncontrada() {
  const { idioma, t } = await textosServidor()
  return (
    <Marco>
      <ProveedorIdioma idioma={idioma} t={textosParaCliente(t)}>
        <PaginaNoEncontrada />
      </ProveedorIdioma>
    </Marco>
  )
}
