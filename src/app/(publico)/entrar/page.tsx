import { type Consulta, leerConsulta } from '@/components/publico/consulta'
import { FormEntrar } from '@/components/publico/formularios/FormEntrar'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/entrar', ...t.cuentas.meta.entrar })
}

export default async function Entrar({ searchParams }: { searchParams: Consulta }) {
  const { volver, plan } = await leerConsulta(searchParams)
  return <FormEntrar volver={volver} plan={plan} />
}
