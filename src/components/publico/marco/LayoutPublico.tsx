/*
 * Wraps a public page in everything it shares with the others. On the server it settles the
 * language and texts of the request and looks for the session cookie, then hands both to the two
 * providers. Header, page and footer sit inside them, so client components such as the footer can
 * read language and texts through hooks.
 */
import { cookies } from 'next/headers'
import type { ReactNode } from 'react'
import { COOKIE_SESION } from '#shared/cuentas'
import { SaltarContenido } from '@/components/ui/SaltarContenido'
import { textosParaCliente, textosServidor } from '../i18nServidor'
import { ProveedorIdioma } from '../idioma'
import { ProveedorSesion } from '../sesion'
import { GUARDAR_ENVIO } from '../yaEnviado'
import { BannerCookies } from './BannerCookies'
import { CapturaReferido } from './CapturaReferido'
import { MarcoPublico } from './MarcoPublico'
import { Pegatinas } from './Pegatinas'

/** Lo que rodea a cada página pública: su marco, su idioma y su sesión. */
export async function LayoutPublico({ children }: { children: ReactNode }) {
  const { idioma, t } = await textosServidor()
  // Tells only that the cookie is there, not that its session still holds: the value is never read
  // here.
  const conCookie = (await cookies()).has(COOKIE_SESION)
  return (
    <ProveedorIdioma idioma={idioma} t={textosParaCliente(t)}>
      <ProveedorSesion conCookie={conCookie}>
        <script>{GUARDAR_ENVIO}</script>
        <SaltarContenido>{t.comun.saltar}</SaltarContenido>
        <MarcoPublico>
          <Pegatinas />
          <div id="contenido" tabIndex={-1} className="flex grow flex-col outline-none">
            {children}
          </div>
        </MarcoPublico>
        <BannerCookies />
        <CapturaReferido />
      </ProveedorSesion>
    </ProveedorIdioma>
  )
}
