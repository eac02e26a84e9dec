'use client'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { ambienteDe, useClaseAmbientePro } from '@/components/comun/ambiente'
import { AvisoSala } from '../AvisoSala'
import { PantallaEspera } from '../PantallaEspera'
import { EnlaceSala, SIN_CONEXION } from '../sala/EnlaceSala'
import { Mando } from './Mando'

/** La sala, vista con la credencial del mando que trae la dirección. */
function useSesionMando(pin: string) {
  // The initializer function runs once per mount; a bare new EnlaceSala() in the body would build
  // another link on each render.
  const [enlace] = useState(() => new EnlaceSala())
  useEffect(() => {
    const cerrar = enlace.abrir()
    const tokenMando = new URLSearchParams(location.search).get('t') ?? ''
    enlace.entrar(pin, { tokenMando })
    // Handing back the function from abrir makes React close the link on unmount, or before
    // entering again with another pin.
    return cerrar
  }, [enlace, pin])
  // React compares snapshots by identity, so leer must return the same object until something
  // changes, or rendering would loop.
  const estado = useSyncExternalStore(enlace.suscribir, enlace.leer, enlace.leerEnServidor)
  return { ...estado, enviar: enlace.enviar }
}

/** El móvil de quien presenta: pasa las diapositivas de pie y lee sus notas. */
export function PaginaMando({ pin }: { pin: string }) {
  const { estado, vista, recibidoEn, conectado, error, rechazo, enviar } = useSesionMando(pin)
  useClaseAmbientePro(ambienteDe(vista?.presentacion))
  // Checked before vista, so a refused remote shows the notice even if an earlier view is still
  // held.
  if (estado === 'eligiendo')
    return (
      <PantallaEspera
        texto={`${rechazo ?? 'Este mando ya no vale.'} Abre otro código desde la pantalla grande, en «Mando».`}
      />
    )
  // Matters only before the first view: afterwards a lost connection keeps Mando on screen, with
  // AvisoSala reporting it.
  if (!vista) return <PantallaEspera texto={estado === 'error' || !conectado ? SIN_CONEXION : null} />
  return (
    <>
      <Mando vista={vista} recibidoEn={recibidoEn} enviar={enviar} />
      <AvisoSala error={error} conectado={conectado} />
    </>
  )
}
