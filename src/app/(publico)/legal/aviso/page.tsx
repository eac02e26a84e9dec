import { MarcoLegal, metadatosLegal } from '@/components/publico/legal/MarcoLegal'

export const generateMetadata = () => metadatosLegal('aviso')

export default function Aviso() {
  return <MarcoLegal pagina="aviso" actualizado="2026-11-16" />
}
