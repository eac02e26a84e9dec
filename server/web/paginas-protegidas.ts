/** Las páginas que piden haber entrado en una cuenta. */
import type { RequestHandler } from 'express'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { esPaginaProtegida } from '#shared/paginas'
import type { Autenticacion } from '../cuentas/autenticacion'

/** Quien no ha entrado en su cuenta va a la página de entrar, que le devuelve a donde iba. */
export const protegerPaginas =
  (auth: Autenticacion): RequestHandler =>
  (req, res, siguiente) => {
    if (!esPaginaProtegida(req.path)) return siguiente()
    const usuario = auth.usuarioDe(req)
    if (usuario) {
      auth.marcar(req, res, usuario)
      return siguiente()
    }
    res.redirect(`${RUTAS_CUENTA.entrar}?volver=${encodeURIComponent(sinRsc(req.originalUrl))}`)
  }

/** El parámetro con que el navegador pide una página por dentro: no es parte de su dirección. */
const sinRsc = (url: string): string =>
  url.replace(/([?&])_rsc=[^&]*(&|$)/, (_, antes, despues) => despues && antes)
