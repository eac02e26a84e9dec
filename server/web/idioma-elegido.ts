/** Quien eligió un idioma en la web y otro día escribe su dirección vuelve a encontrarla en él. */
import type { RequestHandler } from 'express'
import { CODIGOS_IDIOMA_WEB, COOKIE_IDIOMA } from '#shared/paginas'
import { leerCookie } from '../cuentas/autenticacion'

export const volverAlIdioma = (): RequestHandler => (req, res, siguiente) => {
  const { cookie, referer, rsc } = req.headers
  // Quien llega por un enlace va a lo que el enlace dice: a la portada en español.
  if (req.path !== '/' || referer || rsc) return siguiente()
  const elegido = leerCookie(cookie, COOKIE_IDIOMA)
  const idioma = CODIGOS_IDIOMA_WEB.find(i => i === elegido)
  if (!idioma || idioma === 'es') return siguiente()
  res.redirect(`/${idioma}${req.url.slice(1)}`)
}
