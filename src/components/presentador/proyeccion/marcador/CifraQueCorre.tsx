import { useEffect, useState } from 'react'
import { useAnimacion } from '@/components/resultados/animacion'
import { formatearNumero } from '@/components/resultados/cifras'

const EMPIEZA_MS = 200
const CORRE_MS = 800

interface Props {
  desde: number
  hasta: number
  /** Lo que más ha ganado alguien: todas corren igual de deprisa, y cada una se para en la suya. */
  gana: number
}

/** Una cifra que sube con su barra. */
export function CifraQueCorre({ desde, hasta, gana }: Props) {
  const { animar } = useAnimacion()
  const [visible, setVisible] = useState(desde)
  useEffect(() => {
    if (!animar || desde === hasta) return
    const inicio = performance.now()
    const paso = () => {
      const parte = Math.max(0, performance.now() - inicio - EMPIEZA_MS) / CORRE_MS
      const valor = Math.min(hasta, Math.round(desde + parte * gana))
      setVisible(valor)
      if (valor < hasta) cuadro = requestAnimationFrame(paso)
    }
    let cuadro = requestAnimationFrame(paso)
    return () => cancelAnimationFrame(cuadro)
  }, [animar, desde, hasta, gana])
  return formatearNumero(animar && desde !== hasta ? visible : hasta)
}
