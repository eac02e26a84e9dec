import type { CSSProperties } from 'react'
import { anchoTexto } from '@/components/ui/PalabrasEnteras'

/** Un nombre tan largo como es. Si no cabe en `--sitio`, se escribe más pequeño. */
export const NombreEntero = ({ apodo }: { apodo: string }) => (
  <span className="nombre-entero" style={{ '--ancho': anchoTexto(apodo).toFixed(2) } as CSSProperties}>
    {apodo}
  </span>
)

export const Bandera = ({ apodo }: { apodo: string }) => (
  <span className="bandera">
    <NombreEntero apodo={apodo} />
  </span>
)
