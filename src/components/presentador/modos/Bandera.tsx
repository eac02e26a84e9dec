import type { CSSProperties } from 'react'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'

/** El nombre de alguien en su bandera, tan larga como él. Lo que no cabe en `--sitio` se escribe más pequeño. */
export const Bandera = ({ apodo }: { apodo: string }) => (
  <span className="bandera">
    <span style={{ '--ancho': anchoTexto(apodo).toFixed(2) } as CSSProperties}>{apodo}</span>
  </span>
)
