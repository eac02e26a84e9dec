'use client'
import { ArrowRight } from 'lucide-react'
import { RUTAS_CUENTA } from '#shared/cuentas'
import { BOTON } from './estilosWeb'
import { IconoWeb } from './IconoWeb'
import { useTextos } from './idioma'
import { EnlaceWeb } from './marco/EnlaceWeb'
import { useSesion } from './sesion'

interface Props {
  grande?: boolean
  /** Para quien aún no tiene cuenta. */
  texto?: string
  className?: string
}

/** Empezar o, para quien ya entró en su cuenta, seguir. Mientras no se sabe, empezar. */
export function BotonPrincipal({ grande = true, texto, className = '' }: Props) {
  const { acciones } = useTextos().comun
  const clase = `${grande ? BOTON.primarioGrande : BOTON.primario} ${className}`
  const flecha = <IconoWeb icono={ArrowRight} className="icono-boton size-[1.2em]" />
  return useSesion() ? (
    <a href={RUTAS_CUENTA.panel} className={clase}>
      {acciones.irPanel}
      {flecha}
    </a>
  ) : (
    <EnlaceWeb href={RUTAS_CUENTA.registro} className={clase}>
      {texto ?? acciones.empiezaGratis}
      {flecha}
    </EnlaceWeb>
  )
}
