import { MarcoLegal, metadatosLegal } from '@/components/publico/legal/MarcoLegal'

export const generateMetadata = () => metadatosLegal('terminos')

export default function Terminos() {
  return <MarcoLegal pagina="terminos" actualizado="2026-11-16" />
}
