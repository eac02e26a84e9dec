import { type Consulta, leerConsulta } from '@/components/publico/consulta'
import { FormRegistro } from '@/components/publico/formularios/FormRegistro'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/registro', ...t.cuentas.meta.registro })
}

export default async function Registro({ searchParams }: { searchParams: Consulta }) {
  const { volver, plan } = await leerConsulta(searchParams)
  return <FormRegistro volver={volver} plan={plan} />
}
