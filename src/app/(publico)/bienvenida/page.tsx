import { Bienvenida } from '@/components/publico/bienvenida/Bienvenida'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/bienvenida', ...t.bienvenida.meta, indexar: false })
}

export default function PaginaBienvenida() {
  return <Bienvenida />
}
