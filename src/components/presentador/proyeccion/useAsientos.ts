import { useEffect, useState } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import { acomodar, type Medidas, SALA_VACIA, type Tamano } from './asientos'

/** Quien acaba de entrar está de pie hasta que entra alguien más, y como mucho esto. */
const DE_PIE_MS = 1400

/** Las personas en su sitio y, si se celebra su llegada, quién sigue de pie. `personas` solo cambia cuando alguien entra o sale. */
export function useAsientos(
  personas: ParticipantePublico[],
  medidas: Omit<Medidas, 'filas'> | null,
  tamanos: Tamano[],
  celebrar: boolean,
) {
  const [sala, setSala] = useState(SALA_VACIA)
  const [vistas, setVistas] = useState<ParticipantePublico[] | null>(null)
  const [tamanosVistos, setTamanosVistos] = useState(tamanos)
  const [dePie, setDePie] = useState<string | null>(null)
  if (medidas && (personas !== vistas || tamanos !== tamanosVistos)) {
    const nueva = acomodar(tamanos === tamanosVistos ? sala : SALA_VACIA, personas, medidas, tamanos)
    const ultima = nueva.ocupados.at(-1)?.persona.id
    // Quien ya estaba cuando se abrió esta pantalla no acaba de llegar.
    if (vistas && celebrar && ultima && !sala.dentro.has(ultima)) setDePie(ultima)
    setSala(nueva)
    setVistas(personas)
    setTamanosVistos(tamanos)
  }
  useEffect(() => {
    if (!dePie) return
    const reloj = setTimeout(() => setDePie(null), DE_PIE_MS)
    return () => clearTimeout(reloj)
  }, [dePie])
  return { ocupados: sala.ocupados, escala: tamanos[sala.tamano]?.escala ?? 1, dePie }
}
