/** En qué idioma se pidió la página y sus textos. Solo para lo que se dibuja en el servidor. */
import { headers } from 'next/headers'
import { enInternet } from '#shared/internet'
import { CODIGOS_IDIOMA_WEB } from '#shared/paginas'
import { CABECERA_IDIOMA, IDIOMA_WEB_POR_DEFECTO, type IdiomaWeb } from './configIdiomas'
import { paraInternet } from './textos/en-internet'
import { TABLAS } from './textos/tablas'
import type { TextosCliente, TextosWeb } from './textos/tipo'

export async function idiomaServidor(): Promise<IdiomaWeb> {
  const pedido = (await headers()).get(CABECERA_IDIOMA)
  return CODIGOS_IDIOMA_WEB.find(i => i === pedido) ?? IDIOMA_WEB_POR_DEFECTO
}

/** Las tablas como se leen en internet: hechas en cada visita, las salas esperarían por ellas. */
const DE_INTERNET = new Map<IdiomaWeb, TextosWeb>()

export async function textosServidor(): Promise<{ idioma: IdiomaWeb; t: TextosWeb }> {
  const idioma = await idiomaServidor()
  const { textos } = await TABLAS[idioma]()
  if (!enInternet()) return { idioma, t: textos }
  const t = DE_INTERNET.get(idioma) ?? paraInternet(idioma, textos)
  DE_INTERNET.set(idioma, t)
  return { idioma, t }
}

/** Lo que leen los componentes en el navegador. */
export const textosParaCliente = ({ legal: _, graficos: __, ...resto }: TextosWeb): TextosCliente => resto
