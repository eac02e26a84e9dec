import { type CSSProperties, useEffect, useState } from 'react'
import { type IdReaccion, REACCIONES } from '#shared/sesion'
import { socketCompartido } from '@/components/comun/socket'
import './reacciones.css'

/** Lo que tarda en dejar el móvil y en saltar lo más alto. */
const DURA_MS = 2300
/** Mil personas aplaudiendo a la vez no tapan la pregunta. */
const MAX_A_LA_VEZ = 24

interface Reaccion {
  n: number
  emoji: string
}

/** Cada una sale en una parte distinta del ancho: el 0,618 las reparte solo. */
function salto(n: number): CSSProperties {
  const alto = 10 + ((n * 7) % 10)
  return {
    '--x': (0.62 + n * 0.618) % 1,
    '--alto': alto,
    '--dura': `${Math.round(420 * Math.sqrt(alto))}ms`,
    '--giro': `${((n * 37) % 50) - 25}deg`,
  } as CSSProperties
}

/** Los emojis que la sala manda: saltan desde el borde de abajo y nunca llegan al código. */
export function Reacciones() {
  const [vivas, setVivas] = useState<Reaccion[]>([])
  useEffect(() => {
    const socket = socketCompartido()
    const relojes = new Set<ReturnType<typeof setTimeout>>()
    let n = 0
    const alLlegar = ({ reaccion }: { reaccion: IdReaccion }) => {
      const nueva = { n: n++, emoji: REACCIONES[reaccion] }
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
        <span key={r.n} style={salto(r.n)}>
          {r.emoji}
        </span>
      ))}
    </div>
  )
}
