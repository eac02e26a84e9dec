'use client'
/** Lo que rodea a cada página de quien presenta. Envuelve al grupo entero y no se hace de nuevo al ir de una a otra. */
import dynamic from 'next/dynamic'
import { usePathname } from 'next/navigation'
import { type ReactNode, useEffect } from 'react'
import { ProveedorCuenta } from '@/components/comun/cuenta'
import { usePreferenciaBooleana } from '@/components/comun/preferencia'
import { DialogoLimite } from '../cuenta/Limites'
import { PREF_ICONOS_BOTONES } from '../marco'

/** Aparte: las pantallas en directo no lo bajan. */
const MarcoPresentador = dynamic(() => import('./MarcoPresentador').then(m => m.MarcoPresentador))

const RUTAS_EN_VIVO = ['/presentar/', '/ensayo/', '/mando/', '/pistas/']

export function Marco({ children }: { children: ReactNode }) {
  const camino = usePathname() ?? '/app'
  // El mando es de quien trae su código: no hay cuenta por la que preguntar.
  if (camino.startsWith('/mando/'))
    return (
      <>
        <AplicarIconosBotones />
        {children}
      </>
    )
  // Estas deciden por sí mismas quién las ve.
  const enVivo = RUTAS_EN_VIVO.some(r => camino.startsWith(r))
  return (
    <ProveedorCuenta exigir={!enVivo}>
      <AplicarIconosBotones />
      {enVivo ? children : <MarcoPresentador camino={camino}>{children}</MarcoPresentador>}
      <DialogoLimite />
    </ProveedorCuenta>
  )
}

/** La regla que los esconde está en la hoja de estilos. */
function AplicarIconosBotones() {
  const [conIconos] = usePreferenciaBooleana(PREF_ICONOS_BOTONES, true)
  useEffect(() => {
    const { dataset } = document.documentElement
    if (conIconos) delete dataset.iconosBotones
    else dataset.iconosBotones = 'no'
  }, [conIconos])
  return null
}
