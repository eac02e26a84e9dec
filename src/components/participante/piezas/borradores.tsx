/**
 * Lo que alguien ha escrito, dibujado, colocado u ordenado se queda en su móvil hasta que lo envía, haga lo que haga quien
 * presenta y aunque la página se recargue. Se olvida con su sitio en la sala.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import type { VistaParticipante } from '#shared/vistas'
import { guardarBorrador, leerBorrador } from '../almacenParticipante'

const ContextoBorradores = createContext<{
  leer: (de: string) => unknown
  /** Sin `valor`, no queda nada a medias. */
  anotar: (de: string, valor?: unknown) => void
} | null>(null)

function abrirBorradores(pin: string) {
  // Aunque el navegador no deje guardar, valen mientras la página siga abierta.
  const aMano = new Map<string, unknown>()
  return {
    leer: (de: string) => (aMano.has(de) ? aMano.get(de) : leerBorrador(pin, de)),
    anotar(de: string, valor?: unknown) {
      aMano.set(de, valor)
      guardarBorrador(pin, de, valor)
    },
  }
}

interface Props {
  vista: VistaParticipante
  children: ReactNode
}
export function ConBorradores({ vista: { pin, miRespuesta, diapositiva }, children }: Props) {
  const [borradores] = useState(() => abrirBorradores(pin))
  const respondida = miRespuesta && diapositiva?.id
  useEffect(() => {
    if (respondida) borradores.anotar(respondida)
  }, [borradores, respondida])
  return <ContextoBorradores value={borradores}>{children}</ContextoBorradores>
}

/** Como un estado que empieza donde se dejó. `de`: la diapositiva que se responde, o qué otra cosa es. */
export function useBorrador<T>(de: string, sinEmpezar: T): [T, (valor: T) => void] {
  const borradores = useContext(ContextoBorradores)
  const [valor, setValor] = useState(() => (borradores?.leer(de) as T | undefined) ?? sinEmpezar)
  const poner = (nuevo: T) => {
    setValor(nuevo)
    borradores?.anotar(de, nuevo)
  }
  return [valor, poner]
}
