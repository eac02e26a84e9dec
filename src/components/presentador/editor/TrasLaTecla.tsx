import { type ReactNode, useDeferredValue, useState } from 'react'

/**
 * Lo que acompaña al lienzo se pinta justo después de la tecla, para que ella se vea antes. Mientras el foco está
 * dentro se pinta a la vez: si no, un campo perdería lo que se escribe en él.
 */
export function TrasLaTecla({ children }: { children: ReactNode }) {
  const [dentro, setDentro] = useState(false)
  const despues = useDeferredValue(children)
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: solo mira si el foco está dentro
    <div className="contents" onFocus={() => setDentro(true)} onBlur={() => setDentro(false)}>
      {dentro ? children : despues}
    </div>
  )
}
