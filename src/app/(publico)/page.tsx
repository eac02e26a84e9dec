import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'
import { PaginaPortada } from '@/components/publico/portada/PaginaPortada'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/', ...t.portada.meta })
}

export default async function Portada() {
  return <PaginaPortada {...(await textosServidor())} />
}
