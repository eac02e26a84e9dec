import { textosServidor } from '@/components/publico/i18nServidor'
import { metadatosPrivados } from '@/components/publico/metadatos'
import { ResultadosPublicos } from '@/components/publico/resultados/ResultadosPublicos'

export async function generateMetadata() {
  const { idioma, t } = await textosServidor()
  return metadatosPrivados({ idioma, ruta: '/', ...t.resultados.meta })
}

export default async () => <ResultadosPublicos graficos={(await textosServidor()).t.graficos} />
