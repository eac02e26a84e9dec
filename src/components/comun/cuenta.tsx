'use client'
/** Quién ha entrado y qué le deja hacer su plan. El servidor pone los límites; aquí solo se decide qué ofrecer. */
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import { type LimitesPlan, type Plan, type PlanQueRige, planDe, type UsuarioPublico } from '#shared/cuentas'
import { type IdModo, MODOS_PRO } from '#shared/modos'
import { pedirCuenta } from './api'
import { rutaEntrar } from './api-presentador'

interface Cuenta {
  /** «sin_cuentas»: el servidor no las usa o ahora no puede decirlo. */
  estado: 'cargando' | 'fuera' | 'sin_cuentas' | 'dentro'
  usuario: UsuarioPublico | null
}
interface ValorCuenta extends Cuenta {
  plan: Plan | null
  setUsuario: (usuario: UsuarioPublico) => void
  recargar: () => Promise<void>
}

export const ContextoCuenta = createContext<ValorCuenta>({
  estado: 'cargando',
  usuario: null,
  plan: null,
  setUsuario() {},
  async recargar() {},
})
export const useCuenta = () => useContext(ContextoCuenta)

/** Con `exigir`, quien no ha entrado va a entrar y vuelve. */
export function ProveedorCuenta({ exigir, children }: { exigir?: boolean; children: ReactNode }) {
  const [cuenta, setCuenta] = useState<Cuenta>({ estado: 'cargando', usuario: null })

  const recargar = useCallback(async () => {
    const usuario = await pedirCuenta()
    if (usuario) setCuenta({ estado: 'dentro', usuario })
    else if (usuario === null) {
      setCuenta({ estado: 'fuera', usuario })
      if (exigir) location.replace(rutaEntrar())
    } else setCuenta(antes => ({ ...antes, estado: 'sin_cuentas' }))
  }, [exigir])
  useEffect(() => {
    recargar()
  }, [recargar])

  const valor = useMemo<ValorCuenta>(
    () => ({
      ...cuenta,
      plan: cuenta.usuario && planDe(cuenta.usuario.plan),
      setUsuario: usuario => setCuenta({ estado: 'dentro', usuario }),
      recargar,
    }),
    [cuenta, recargar],
  )
  return <ContextoCuenta value={valor}>{children}</ContextoCuenta>
}

export type Permiso = { modo: IdModo } | keyof LimitesPlan

/** Sin plan, porque no hay cuentas, todo vale; un límite que es un número no prohíbe nada por sí solo. */
export function permite(plan: Plan | null, que: Permiso) {
  if (!plan) return true
  const { limites } = plan
  return typeof que === 'object'
    ? limites.modos === 'todos' || MODOS_PRO.includes(que.modo)
    : limites[que] !== false
}
/** Dentro de una presentación, el que rige en ella. */
export const ContextoPlan = createContext<PlanQueRige | null>(null)
export function usePlanQueRige(): { plan: Plan | null; de?: string } {
  const { plan } = useCuenta()
  const suyo = useContext(ContextoPlan)
  return suyo ? { ...suyo, plan: suyo.plan && planDe(suyo.plan) } : { plan }
}
export function usePuedeUsar() {
  const { plan } = usePlanQueRige()
  return useCallback((que: Permiso) => permite(plan, que), [plan])
}
