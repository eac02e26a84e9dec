/** Las páginas que piden haber entrado en una cuenta. */
import type { RequestHandler } from 'express'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { ID_DEMO } from '#shared/presentaciones'
import type { Autenticacion } from '../cuentas/autenticacion'

/** Las páginas de quien presenta, sin el prefijo de idioma. */
const RE_PAGINAS_PRESENTADOR =
  /^\/(?:(?:app|historial|ligas)(?:\/.*)?|(?:editar|presentar|ensayo|pistas)\/.+|(?:plantillas|mascota)\/?)$/s
const RE_PAGINAS_LIBRES = new RegExp(`^/(?:presentar|ensayo)/${ID_DEMO}/?$`)
const RE_PREFIJO_IDIOMA = /^\/(?:en|pt|fr|de|ja|zh|es)(?=\/|$)/

export function esPaginaProtegida(ruta: string): boolean {
  const pagina = ruta.replace(RE_PREFIJO_IDIOMA, '') || '/'
  return RE_PAGINAS_PRESENTADOR.test(pagina) && !RE_PAGINAS_LIBRES.test(pagina)
}

/** Quien no ha entrado en su cuenta va a la página de entrar, que le devuelve a donde iba. */
export const protegerPaginas =
  (auth: Autenticacion): RequestHandler =>
  (req, res, siguiente) => {
    if (!esPaginaProtegida(req.path) || auth.usuarioDe(req)) return siguiente()
    res.redirect(`${RUTAS_CUENTA.entrar}?volver=${encodeURIComponent(sinRsc(req.originalUrl))}`)
  }

/** El parámetro con que el navegador pide una página por dentro: no es parte de su dirección. */
const sinRsc = (url: string): string =>
  url.replace(/([?&])_rsc=[^&]*(&|$)/, (_, antes, despues) => despues && antes)
