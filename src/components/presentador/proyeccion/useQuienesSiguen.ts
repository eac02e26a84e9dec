import { useEffect, useMemo, useState } from 'react'
import type { ParticipantePublico } from '#shared/sesion'

const VUELTA_MS = 10_000

const desconectadas = (personas: ParticipantePublico[]) =>
  new Set(personas.filter(p => !p.conectado).map(p => p.id))

/** Recargar la página, o mirar otra cosa en el móvil, no es irse: el nombre espera un momento a que vuelva. */
export function useQuienesSiguen(personas: ParticipantePublico[]): ParticipantePublico[] {
  const [idas, irse] = useState(() => desconectadas(personas))
  useEffect(() => {
    const fuera = desconectadas(personas)
    irse(antes =>
      [...antes].every(id => fuera.has(id)) ? antes : new Set([...antes].filter(id => fuera.has(id))),
    )
    const reloj = setTimeout(() => irse(fuera), VUELTA_MS)
    return () => clearTimeout(reloj)
  }, [personas])
  return useMemo(() => personas.filter(p => p.conectado || !idas.has(p.id)), [personas, idas])
}
