import { Descarga } from '@/components/publico/descarga/Descarga'
import { instaladoresDisponibles } from '@/components/publico/descarga/disponibles'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/descarga', ...t.descarga.meta })
}

export default function PaginaDescarga() {
  return <Descarga disponibles={instaladoresDisponibles()} />
}
