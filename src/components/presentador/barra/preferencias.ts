/** Cómo prefiere este navegador la pantalla en directo: sonido, celebraciones y movimiento. */
import { useEffect, useState } from 'react'
import type { Presentacion } from '#shared/presentaciones'
import type { Ambiente } from '#shared/temas'
import { escribir, leer } from '@/components/comun/almacen'
import { ambienteDe } from '@/components/comun/ambiente'
import { silenciarSonidos } from '@/components/comun/sonidos'

export interface Preferencias {
  silencio: boolean
  /** En «pro» no hay, se elija lo que se elija. */
  confeti: boolean
  reducir: boolean
}

/**
 * Silence is kept apart for «pro» and the rest, confetti has one key per ambiente, and reduced
 * motion shares a single key across all of them.
 */
const claves = (ambiente: Ambiente): Record<keyof Preferencias, string> => ({
  silencio: ambiente === 'pro' ? 'vupa:silencio:pro' : 'vupa:silencio',
  confeti: `vupa:confeti:${ambiente}`,
  reducir: 'vupa:reducir',
})

export function usePreferencias(presentacion: Presentacion) {
  const ambiente = ambienteDe(presentacion)
  const clave = claves(ambiente)
  // Storage is read in the lazy initializer, so only when the component mounts.
  const [preferencias, poner] = useState<Preferencias>(() => {
    const elegida = (cual: keyof Preferencias, siFalta: boolean) => {
      const valor = leer(clave[cual])
      // null means nothing was stored, so the default applies; otherwise only '1' counts as true.
      return valor === null ? siFalta : valor === '1'
    }
    // With nothing stored, a «pro» presentation starts silent, and so does one whose sonido
    // setting is off. A stored choice wins over that default.
    return {
      silencio: elegida('silencio', ambiente === 'pro' || !presentacion.ajustes.sonido),
      confeti: ambiente !== 'pro' && elegida('confeti', true),
      reducir: elegida('reducir', false),
    }
  })
  // Runs on mount too, so a stored choice takes effect before anyone touches the switch.
  useEffect(() => silenciarSonidos(preferencias.silencio), [preferencias.silencio])

  const cambiar = (cual: keyof Preferencias, valor: boolean) => {
    escribir(clave[cual], valor ? '1' : '0')
    poner(p => ({ ...p, [cual]: valor }))
  }
  return [preferencias, cambiar] as const
}
export type CambiarPreferencia = ReturnType<typeof usePreferencias>[1]
