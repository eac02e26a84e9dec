import { MarcoLegal, metadatosLegal } from '@/components/publico/legal/MarcoLegal'
import { TablaCookies } from '@/components/publico/legal/TablaCookies'

export const generateMetadata = () => metadatosLegal('cookies')

export default function Cookies() {
  return <MarcoLegal pagina="cookies" actualizado="2026-11-16" anexos={{ que: <TablaCookies /> }} />
}
