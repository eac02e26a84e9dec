import { useSyncExternalStore } from 'react'

const suscribir = (avisar: () => void) => {
  document.addEventListener('fullscreenchange', avisar)
  return () => document.removeEventListener('fullscreenchange', avisar)
}

export function usePantallaCompleta() {
  const completa = useSyncExternalStore(
    suscribir,
    () => document.fullscreenElement !== null,
    () => false,
  )
  const alternar = () => {
    // Si el navegador no la concede, la pantalla se queda como está.
    const cambio = completa ? document.exitFullscreen() : document.documentElement.requestFullscreen()
    cambio.catch(() => {})
  }
  return [completa, alternar] as const
}
