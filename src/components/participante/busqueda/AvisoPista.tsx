import { ScanQrCode } from 'lucide-react'
import { Boton } from '@/components/ui/Boton'
import type { PistaPendiente } from '../conexion/usePistaPendiente'
import { Franja } from '../piezas/Franja'
import { useTextosBusqueda } from '../textosBusqueda'

/** Una pista escaneada cuando no toca. Espera en la dirección: se cobra sola en cuanto empiece la búsqueda. */
export function AvisoPista({ pista }: { pista: PistaPendiente }) {
  const t = useTextosBusqueda().busqueda
  return (
    <Franja role="status" className="cristal-claro">
      <ScanQrCode className="shrink-0" aria-hidden="true" />
      <span className="flex-1 text-sm">{pista.info === 'no_existe' ? t.codigoNoValido : t.noEnJuego}</span>
      <Boton type="button" variante="secundario" tamano="sm" className="shrink-0" onClick={pista.quitar}>
        {t.vale}
      </Boton>
    </Franja>
  )
}
