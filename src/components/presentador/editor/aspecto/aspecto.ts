/** Cambiar el aspecto que se ve, que no siempre es el guardado: en «pro», sin uno propio se ve el tema blanco. */
import type { AjustesPresentacion } from '#shared/presentaciones'
import { aspectoDe, MARCA_NOCHE_EXPLICITA, type MarcaPresentacion } from '#shared/temas'
import { ambienteDe } from '@/components/comun/ambiente'
import { seLee } from '@/components/comun/color'
import { conAjustes, marcaDe, marcaEfectivaDe, paletaDerivada } from '@/components/comun/marca'

/** Todo el aspecto. Donde callar es pedir el tema blanco, la noche se escribe entera. */
function conMarca(ajustes: AjustesPresentacion, marca: MarcaPresentacion) {
  const callada = ambienteDe({ ajustes }) === 'pro' && aspectoDe(marca) === '{}'
  return conAjustes(ajustes, { marca: callada ? { ...marca, ...MARCA_NOCHE_EXPLICITA } : marca })
}

/** Parte de lo que se ve; lo que no se nombra sigue igual. */
export const retocar = (ajustes: AjustesPresentacion, cambios: Partial<MarcaPresentacion>) =>
  conMarca(ajustes, { ...marcaEfectivaDe(ajustes), ...cambios })

/** El logo va aparte: ponerlo no es elegir los colores que se ven. */
export const conLogo = (ajustes: AjustesPresentacion, logo: string | undefined) =>
  conAjustes(ajustes, { marca: { ...marcaDe(ajustes), logo } })

/** Otro tema, con el logo que ya había si no trae uno. */
export const conTema = (ajustes: AjustesPresentacion, tema: MarcaPresentacion) =>
  conMarca(ajustes, { logo: marcaDe(ajustes).logo, ...tema })

/** Una pareja de colores; el del texto se queda solo si se lee. */
export function conPareja(ajustes: AjustesPresentacion, colorPrincipal: string, colorFondo: string) {
  const { colorTexto } = marcaEfectivaDe(ajustes)
  const { texto } = paletaDerivada({ colorTexto })
  return retocar(ajustes, {
    colorPrincipal,
    colorFondo,
    colorTexto: seLee(texto, colorFondo) ? colorTexto : undefined,
  })
}
