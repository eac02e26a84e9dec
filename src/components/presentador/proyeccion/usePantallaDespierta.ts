import { useEffect } from 'react'

/** Que el ordenador no apague la pantalla a media pregunta. El navegador lo suelta cada vez que se deja de ver. */
export function usePantallaDespierta() {
  useEffect(() => {
    let candado: WakeLockSentinel | undefined
    const pedir = async () => {
      if (document.visibilityState !== 'visible') return
      // Sin permiso o sin batería se presenta igual.
      candado = await navigator.wakeLock?.request('screen').catch(() => undefined)
    }
    pedir()
    document.addEventListener('visibilitychange', pedir)
    return () => {
      document.removeEventListener('visibilitychange', pedir)
      candado?.release()
    }
  }, [])
}
