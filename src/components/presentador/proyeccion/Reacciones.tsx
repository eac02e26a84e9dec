import { type CSSProperties, useEffect, useState } from 'react'
import { type IdReaccion, REACCIONES } from '#shared/sesion'
import { socketCompartido } from '@/components/comun/socket'
import './reacciones.css'

const DURA_MS = 3000
/** Mil personas aplaudiendo a la vez no tapan la pregunta. */
const MAX_A_LA_VEZ = 24

interface Reaccion {
  n: number
  emoji: string
  /** En qué punto del ancho sube, de 0 a 1. */
  x: number
}

/** Los emojis que la sala manda, subiendo un momento por el borde. */
export function Reacciones() {
  const [vivas, setVivas] = useState<Reaccion[]>([])
  useEffect(() => {
    const socket = socketCompartido()
    const relojes = new Set<ReturnType<typeof setTimeout>>()
    let n = 0
    const alLlegar = ({ reaccion }: { reaccion: IdReaccion }) => {
      const nueva = { n: n++, emoji: REACCIONES[reaccion], x: Math.random() }
      setVivas(v => [...v.slice(1 - MAX_A_LA_VEZ), nueva])
      const reloj = setTimeout(() => {
        relojes.delete(reloj)
        setVivas(v => v.filter(r => r !== nueva))
      }, DURA_MS)
      relojes.add(reloj)
    }
    socket.on('presentador:reaccion', alLlegar)
    return () => {
      socket.off('presentador:reaccion', alLlegar)
      for (const reloj of relojes) clearTimeout(reloj)
    }
  }, [])
  return (
    <div className="reacciones" aria-hidden="true">
      {vivas.map(r => (
        <span key={r.n} style={{ '--x': r.x } as CSSProperties}>
          {r.emoji}
        </span>
      ))}
    </div>
  )
}
