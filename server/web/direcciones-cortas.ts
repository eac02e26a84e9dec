/** Quien acorta una dirección hasta donde no hay página llega a donde se elige. */
import type { RequestHandler } from 'express'
import { CODIGOS_IDIOMA_WEB, tieneIdiomas } from '#shared/paginas'

const CORTAS: Record<string, string> = {
  '/legal': '/legal/aviso',
  '/j': '/unirse',
  '/editar': '/app/presentaciones',
  '/presentar': '/app/presentaciones',
  '/ensayo': '/app/presentaciones',
}
const PARTES = new RegExp(`^(/(?:${CODIGOS_IDIOMA_WEB.join('|')}))?(/\\w+)$`)

export const completarCortas = (): RequestHandler => (req, res, siguiente) => {
  const [, idioma = '', corta = ''] = PARTES.exec(req.path) ?? []
  const entera = Object.hasOwn(CORTAS, corta) && CORTAS[corta]
  if (entera) res.redirect(tieneIdiomas(entera) ? idioma + entera : entera)
  else siguiente()
}
