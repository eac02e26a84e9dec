import { FormRestablecer } from '@/components/publico/formularios/FormRestablecer'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPrivados } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPrivados({ idioma, ruta: '/recuperar', ...t.cuentas.meta.restablecer })
}

export default async function Restablecer({ params }: { params: Promise<{ token: string }> }) {
  return <FormRestablecer token={decodeURIComponent((await params).token)} />
}
