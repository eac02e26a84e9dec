/** El idioma de una dirección: «/en/precios» es la página «/precios» en inglés. */
import { type NextRequest, NextResponse } from 'next/server'
import { tieneIdiomas } from '#shared/paginas'
import { CABECERA_IDIOMA, separarIdioma } from '@/components/publico/configIdiomas'

export function proxy(req: NextRequest) {
  const { idioma, resto } = separarIdioma(req.nextUrl.pathname)
  const headers = new Headers(req.headers)
  // La que traiga el navegador no vale: el idioma solo lo dice la dirección.
  headers.delete(CABECERA_IDIOMA)
  if (idioma) headers.set(CABECERA_IDIOMA, idioma)
  if (!idioma || !tieneIdiomas(resto)) return NextResponse.next({ request: { headers } })
  const pagina = req.nextUrl.clone()
  pagina.pathname = resto
  return NextResponse.rewrite(pagina, { request: { headers } })
}

/** Ni la API ni los archivos. */
export const config = {
  matcher: ['/((?!api/|socket\\.io/|_next/|.*\\.[a-zA-Z0-9]+$).*)'],
}
