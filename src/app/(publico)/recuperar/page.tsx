import { FormRecuperar } from '@/components/publico/formularios/FormRecuperar'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/recuperar', ...t.cuentas.meta.recuperar, indexar: false })
}

export default function Recuperar() {
  return <FormRecuperar />
}
