import { FormRegistro } from '@/components/publico/formularios/FormRegistro'
import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPagina } from '@/components/publico/metadatos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPagina({ idioma, ruta: '/registro', ...t.cuentas.meta.registro })
}

export default function Registro() {
  return <FormRegistro />
}
