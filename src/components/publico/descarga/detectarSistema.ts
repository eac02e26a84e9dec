/** Qué ordenador tiene quien visita la página, para proponerle su instalador. */

/** «mac»: uno que no dice con qué procesador. «otro»: un móvil, Linux… */
export type Sistema = 'macArm' | 'macIntel' | 'mac' | 'windows' | 'otro'

/** Lo que algunos navegadores cuentan de su sistema a quien lo pide. */
interface Pistas {
  getHighEntropyValues(nombres: string[]): Promise<{ platform?: string; architecture?: string }>
}

export async function detectarSistema(): Promise<Sistema> {
  const { userAgent: agente, maxTouchPoints } = navigator
  // Un iPad dice que es un Mac, pero a un Mac no se le toca la pantalla
  const tableta = agente.includes('Macintosh') && maxTouchPoints > 1
  if (tableta || /android|iphone|ipad|ipod/i.test(agente)) return 'otro'
  return (await porPistas()) ?? porAgente(agente)
}

async function porPistas(): Promise<Sistema | null> {
  const { userAgentData: pistas } = navigator as { userAgentData?: Pistas }
  const { platform, architecture } =
    (await pistas?.getHighEntropyValues(['platform', 'architecture']).catch(() => null)) ?? {}
  if (platform === 'Windows') return 'windows'
  if (platform !== 'macOS') return null
  if (architecture === 'arm') return 'macArm'
  return architecture === 'x86' ? 'macIntel' : 'mac'
}

function porAgente(agente: string): Sistema {
  if (/windows/i.test(agente)) return 'windows'
  return /macintosh|mac os x/i.test(agente) ? (macPorGrafica() ?? 'mac') : 'otro'
}

/** La tarjeta gráfica delata al procesador. */
function macPorGrafica(): Sistema | null {
  try {
    const gl = document.createElement('canvas').getContext('webgl')
    const entera = gl?.getExtension('WEBGL_debug_renderer_info')
    const nombre = String(gl?.getParameter(entera?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER))
    if (/apple m\d/i.test(nombre)) return 'macArm'
    return /intel|amd|radeon|nvidia/i.test(nombre) ? 'macIntel' : null
  } catch {
    return null
  }
}
