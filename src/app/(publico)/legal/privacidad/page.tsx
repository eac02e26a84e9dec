import { MarcoLegal, metadatosLegal } from '@/components/publico/legal/MarcoLegal'

export const generateMetadata = () => metadatosLegal('privacidad')

export default function Privacidad() {
  return <MarcoLegal pagina="privacidad" actualizado="2026-11-16" />
}
