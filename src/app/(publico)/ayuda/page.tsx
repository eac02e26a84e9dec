import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export { Ayuda as default } from '@/components/publico/ayuda/Ayuda'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/ayuda', ...t.ayuda.meta })
}
