import type { Metadata } from 'next'
import { IDIOMAS_WEB } from '@/components/publico/configIdiomas'
import { textosParaCliente, textosServidor } from '@/components/publico/i18nServidor'
import { ProveedorIdioma } from '@/components/publico/idioma'
import { PaginaNoEncontrada } from '@/components/publico/PaginaNoEncontrada'
import { Marco } from './marco'

export { viewport } from './marco'

export async function generateMetadata(): Promise<Metadata> {
  const { t } = await textosServidor()
  return { title: t.errores.noEncontrada.meta, robots: 'noindex, nofollow' }
}

export default async function NoEncontrada() {
  const { idioma, t } = await textosServidor()
  return (
    <Marco idioma={IDIOMAS_WEB[idioma].locale}>
      <ProveedorIdioma idioma={idioma} t={textosParaCliente(t)}>
        <PaginaNoEncontrada />
      </ProveedorIdioma>
    </Marco>
  )
}
