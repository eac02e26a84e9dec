'use client'
/** Si quien visita la web tiene su cuenta abierta. */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import type { UsuarioPublico } from '#shared/cuentas'

/** Si la página se pidió con la cookie de la cuenta, que el navegador no deja leer. */
const ConCookie = createContext<boolean | undefined>(undefined)

export const ProveedorSesion = ({ conCookie, children }: { conCookie: boolean; children: ReactNode }) => (
  <ConCookie value={conCookie}>{children}</ConCookie>
)

let enCurso: Promise<UsuarioPublico | null> | null = null

/** Una sola petición para todos los que preguntan a la vez. */
function pedirCuenta() {
  enCurso ??= fetch('/api/cuenta', { credentials: 'same-origin', cache: 'no-store' })
    .then(async r => {
      const cuerpo = await r.json() // También el de un «no»: sin leerlo, la petición sigue abierta.
      return r.ok ? cuerpo : null
    })
    .catch(() => null)
    .finally(() => {
      enCurso = null
    })
  return enCurso
}

/** La cuenta; null si no ha entrado; undefined mientras no se sabe. */
export function useSesion(): UsuarioPublico | null | undefined {
  const conCookie = useContext(ConCookie)
  const [usuario, setUsuario] = useState<UsuarioPublico | null>()
  useEffect(() => {
    if (conCookie === false) return
    let visible = true
    pedirCuenta().then(u => visible && setUsuario(u))
    return () => {
      visible = false
    }
  }, [conCookie])
  return conCookie === false ? null : usuario
}
