import { useEffect, useState } from 'react'
import type { ParticipantePublico } from '#shared/sesion'
import { acomodar, type Medidas, SALA_VACIA, type Tamano } from './asientos'

/** Quien acaba de entrar está de pie hasta que entra alguien más, y como mucho esto. */
const DE_PIE_MS = 1400

/** Lo que mide un texto escrito con esa letra, en partes de su tamaño; null hasta que la letra llega. */
export function useMedirTexto(grosor: number) {
  const [letra, setLetra] = useState<{ font: string; wordSpacing: string } | null>(null)
  useEffect(() => {
    const estilo = getComputedStyle(document.querySelector('.escenario') ?? document.body)
    const font = `${grosor} 100px ${estilo.fontFamily}`
    const wordSpacing = `${100 * (Number.parseFloat(estilo.getPropertyValue('--hueco')) || 0)}px`
    let vigente = true
    const medir = () => vigente && setLetra({ font, wordSpacing })
    document.fonts.load(font).then(medir, medir)
    return () => {
      vigente = false
    }
  }, [grosor])
  const [pincel] = useState(() => document.createElement('canvas').getContext('2d'))
  if (!letra || !pincel) return null
  return (texto: string) => {
    // Como se escriben los apodos en la pantalla: si no, unos se juntan más que otros.
    Object.assign(pincel, letra, { fontKerning: 'none' })
    return pincel.measureText(texto).width / 100
  }
}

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
