import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export { PaginaPrecios as default } from '@/components/publico/precios/PaginaPrecios'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/precios', ...t.precios.meta })
}
