/** En qué idioma se pidió la página y sus textos. Solo para lo que se dibuja en el servidor. */
import { headers } from 'next/headers'
import {
  CABECERA_IDIOMA,
  IDIOMA_WEB_POR_DEFECTO,
  IDIOMAS_TRADUCIDOS,
  type IdiomaTraducido,
  type IdiomaWeb,
} from './configIdiomas'
import type { TextosWeb } from './textos/es'

/** Cada tabla se carga la primera vez que alguien pide su idioma. */
const TABLAS: Record<IdiomaTraducido, () => Promise<{ textos: TextosWeb }>> = {
  es: () => import('./textos/es'),
}

export async function idiomaServidor(): Promise<IdiomaTraducido> {
  const pedido = (await headers()).get(CABECERA_IDIOMA)
  return IDIOMAS_TRADUCIDOS.find(i => i === pedido) ?? IDIOMA_WEB_POR_DEFECTO
}

export async function textosServidor(): Promise<{ idioma: IdiomaWeb; t: TextosWeb }> {
  const idioma = await idiomaServidor()
  const { textos } = await TABLAS[idioma]()
  return { idioma, t: textos }
}

/** Lo que leen los componentes en el navegador. Los textos legales no viajarán: solo los lee el servidor. */
export const textosParaCliente = (t: TextosWeb): TextosWeb => t
