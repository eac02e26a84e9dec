import type { MetadataRoute } from 'next'
import { URL_WEB } from '@/components/publico/metadatos'

/** Lo del panel y lo de cada sala. */
const DENTRO = [
  '/api/',
  '/socket.io/',
  '/app',
  '/editar/',
  '/historial',
  '/ligas',
  '/mando/',
  '/mascota',
  '/pistas/',
  '/plantillas',
  '/presentar/',
  '/j/',
  '/pista/',
  '/unirse',
]
/** Las de la web que llevan un secreto o son de paso, en cualquier idioma. */
const PRIVADAS = ['/r/', '/restablecer/', '/bienvenida', '/recuperar']

export default function robots(): MetadataRoute.Robots {
  return {
    rules: { userAgent: '*', allow: '/', disallow: [...DENTRO, ...PRIVADAS, ...PRIVADAS.map(r => `/*${r}`)] },
    host: URL_WEB,
    sitemap: `${URL_WEB}/sitemap.xml`,
  }
}
