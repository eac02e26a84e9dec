import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import type { ParticipantePublico } from '#shared/sesion'

const MIRA_MS = 7000

const desconectadas = (personas: ParticipantePublico[]) => personas.filter(p => !p.conectado).map(p => p.id)

/** Recargar la página, o mirar otra cosa en el móvil, no es irse: se ha ido quien falta dos veces seguidas que se mira. */
export function useQuienesSiguen(personas: ParticipantePublico[]): ParticipantePublico[] {
  const [idas, irse] = useState(() => desconectadas(personas))
  const mirar = useEffectEvent(() => desconectadas(personas))
  useEffect(() => {
    let faltaban = mirar()
    const reloj = setInterval(() => {
      const faltan = mirar()
      const seHanIdo = faltan.filter(id => faltaban.includes(id))
      irse(antes => (`${antes}` === `${seHanIdo}` ? antes : seHanIdo))
      faltaban = faltan
    }, MIRA_MS)
    return () => clearInterval(reloj)
  }, [])
  return useMemo(() => personas.filter(p => p.conectado || !idas.includes(p.id)), [personas, idas])
}
