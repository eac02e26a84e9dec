import { FormEntrar } from '@/components/publico/formularios/FormEntrar'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/entrar', ...t.cuentas.meta.entrar })
}

export default function Entrar() {
  return <FormEntrar />
}
