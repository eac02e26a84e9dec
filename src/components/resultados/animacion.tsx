/** Quién se mueve: solo lo que alguien mira en directo. En un informe todo sale ya en su sitio. */
import { createContext, useContext, useEffect, useRef, useState } from 'react'

interface Animacion {
  animar: boolean
  /** De 1 a 5; sustituye por un rato a la velocidad guardada en la diapositiva. */
  velocidadMuro?: number | null
  pausado?: boolean
}
export const ContextoAnimacion = createContext<Animacion>({ animar: false })
export const useAnimacion = () => useContext(ContextoAnimacion)

/** Píxeles por segundo de cada nivel; el 0 no se usa. */
export const VELOCIDADES_MURO = [0, 14, 24, 38, 58, 84]
export const ETIQUETAS_VELOCIDAD = ['', 'Muy lenta', 'Lenta', 'Normal', 'Rápida', 'Muy rápida']

const DURACION = 700

interface PropsContador {
  valor: number
  /** Sin él, empieza ya en su valor. */
  desde?: number
}
/** Una cifra que sube (o baja) hasta su valor. */
export function ContadorAnimado({ valor, desde: primero = valor }: PropsContador) {
  const { animar } = useAnimacion()
  const alcanzado = useRef(primero)
  const [visible, setVisible] = useState(primero)

  useEffect(() => {
    const desde = alcanzado.current
    if (!animar || valor === desde) return
    let inicio: number | undefined
    const paso = (t: number) => {
      inicio ??= t
      const p = Math.min(1, (t - inicio) / DURACION)
      alcanzado.current = Math.round(desde + (valor - desde) * (1 - (1 - p) ** 3))
      setVisible(alcanzado.current)
      if (p < 1) cuadro = requestAnimationFrame(paso)
    }
    let cuadro = requestAnimationFrame(paso)
    return () => cancelAnimationFrame(cuadro)
  }, [animar, valor])

  return animar ? visible : valor
}
