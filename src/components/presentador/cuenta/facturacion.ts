import { useCallback, useEffect, useState } from 'react'
import type { PromoMia } from '#shared/promos'
import type { Factura } from '#shared/ventas'
import { apiPresentador } from '@/components/comun/api-presentador'

interface Facturacion {
  facturas?: Factura[]
  /** El código que gastó la cuenta. */
  promo?: PromoMia | null
}

/** Lo que no llega cuenta como que no lo hay. */
const pedir = <T>(ruta: string, siFalla: T) =>
  apiPresentador<T>(ruta, { sinRedirigir: true }).catch(() => siFalla)

/** Lo cobrado a la cuenta, de mentira, y su código. */
export function useFacturacion() {
  const [datos, setDatos] = useState<Facturacion>({})
  const recargar = useCallback(() => {
    pedir<Factura[]>('/cuenta/facturas', []).then(facturas => setDatos(d => ({ ...d, facturas })))
    pedir<PromoMia | null>('/promos/mia', null).then(promo => setDatos(d => ({ ...d, promo })))
  }, [])
  useEffect(recargar, [recargar])
  return { ...datos, recargar }
}
