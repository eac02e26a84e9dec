import { useEffect, useState } from 'react'
import { type Posicion, rumboDe } from './brujula'

type EstadoBrujula = 'apagada' | 'activa' | 'sin_permiso' | 'sin_gps' | 'sin_https'

/** En el iPhone hay que pedir permiso para saber hacia dónde mira. */
const pedirOrientacion = () =>
  (
    globalThis.DeviceOrientationEvent as { requestPermission?: () => Promise<unknown> } | undefined
  )?.requestPermission?.()

/** Dónde está este móvil y hacia dónde mira, mientras la brújula está encendida. */
export function useBrujula() {
  const [estado, setEstado] = useState<EstadoBrujula>('apagada')
  const [posicion, setPosicion] = useState<Posicion | null>(null)
  const [rumbo, setRumbo] = useState<number>()
  // Sin señal se sigue escuchando: la hay en cuanto se sale de entre los árboles.
  const escuchando = estado === 'activa' || (estado === 'sin_gps' && 'geolocation' in navigator)

  useEffect(() => {
    if (!escuchando) return
    let situado = false
    const vigia = navigator.geolocation.watchPosition(
      ({ coords }) => {
        situado = true
        setPosicion({ lat: coords.latitude, lng: coords.longitude })
        setEstado('activa')
      },
      fallo => {
        if (fallo.code === fallo.PERMISSION_DENIED) setEstado('sin_permiso')
        // Con la pantalla apagada o entre muros el GPS calla: vale lo último que dijo.
        else if (!situado || fallo.code !== fallo.TIMEOUT) setEstado('sin_gps')
      },
      { enableHighAccuracy: true, maximumAge: 2000, timeout: 20_000 },
    )
    const alGirar = (e: DeviceOrientationEvent) => {
      const nuevo = rumboDe(e)
      // En grados enteros: avisa sesenta veces por segundo.
      if (nuevo !== undefined) setRumbo(Math.round(nuevo))
    }
    window.addEventListener('deviceorientationabsolute', alGirar)
    window.addEventListener('deviceorientation', alGirar)
    return () => {
      navigator.geolocation.clearWatch(vigia)
      window.removeEventListener('deviceorientationabsolute', alGirar)
      window.removeEventListener('deviceorientation', alGirar)
    }
  }, [escuchando])

  const encender = async () => {
    if (!isSecureContext) return setEstado('sin_https')
    if (!('geolocation' in navigator)) return setEstado('sin_gps')
    // Dentro del toque y antes que nada, o el iPhone no lo pregunta. Sin él, la flecha va con el norte arriba.
    await Promise.resolve(pedirOrientacion()).catch(() => {})
    setEstado('activa')
  }
  const apagar = () => {
    setPosicion(null)
    setRumbo(undefined)
    setEstado('apagada')
  }
  return { estado, posicion, rumbo, encender, apagar }
}
