'use client'
/** Si quien visita la web tiene su cuenta abierta. */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import type { UsuarioPublico } from '#shared/cuentas'
import { pedirCuenta } from '../comun/api'

/** Si la página se pidió con la cookie de la cuenta, que el navegador no deja leer. */
const ConCookie = createContext<boolean | undefined>(undefined)

export const ProveedorSesion = ({ conCookie, children }: { conCookie: boolean; children: ReactNode }) => (
  <ConCookie value={conCookie}>{children}</ConCookie>
)

let enCurso: ReturnType<typeof pedirCuenta> | null = null

/** Una sola petición para todos los que preguntan a la vez. */
function preguntar() {
  enCurso ??= pedirCuenta().finally(() => {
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
    preguntar().then(u => visible && setUsuario(u ?? null))
    return () => {
      visible = false
    }
  }, [conCookie])
  return conCookie === false ? null : usuario
}
