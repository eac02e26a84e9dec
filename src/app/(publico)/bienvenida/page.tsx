import { Bienvenida } from '@/components/publico/bienvenida/Bienvenida'
import { type Consulta, leerConsulta } from '@/components/publico/consulta'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/bienvenida', ...t.bienvenida.meta, indexar: false })
}

export default async function PaginaBienvenida({ searchParams }: { searchParams: Consulta }) {
  const { volver, plan } = await leerConsulta(searchParams)
  return <Bienvenida volver={volver} plan={plan} />
}
