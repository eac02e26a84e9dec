import type { Metadata } from 'next'
import { textosParaCliente, textosServidor } from '@/components/publico/i18nServidor'
import { ProveedorIdioma } from '@/components/publico/idioma'
import { PaginaNoEncontrada } from '@/components/publico/PaginaNoEncontrada'

export async function generateMetadata(): Promise<Metadata> {
  const { t } = await textosServidor()
  return { title: t.errores.noEncontrada.meta, description: null, robots: 'noindex, nofollow' }
}

export default async function NoEncontrada() {
  const { idioma, t } = await textosServidor()
  return (
    <ProveedorIdioma idioma={idioma} t={textosParaCliente(t)}>
      <PaginaNoEncontrada />
    </ProveedorIdioma>
  )
}
