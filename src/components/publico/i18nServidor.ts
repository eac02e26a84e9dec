/** En qué idioma se pidió la página y sus textos. Solo para lo que se dibuja en el servidor. */
import { headers } from 'next/headers'
import { CODIGOS_IDIOMA_WEB } from '#shared/paginas'
import { CABECERA_IDIOMA, IDIOMA_WEB_POR_DEFECTO, type IdiomaWeb } from './configIdiomas'
import { TABLAS } from './textos/tablas'
import type { TextosCliente, TextosWeb } from './textos/tipo'

export async function idiomaServidor(): Promise<IdiomaWeb> {
  const pedido = (await headers()).get(CABECERA_IDIOMA)
  return CODIGOS_IDIOMA_WEB.find(i => i === pedido) ?? IDIOMA_WEB_POR_DEFECTO
}

export async function textosServidor(): Promise<{ idioma: IdiomaWeb; t: TextosWeb }> {
  const idioma = await idiomaServidor()
  const { textos } = await TABLAS[idioma]()
  return { idioma, t: textos }
}

/** Lo que leen los componentes en el navegador. */
export const textosParaCliente = ({ legal: _, graficos: __, ...resto }: TextosWeb): TextosCliente => resto
