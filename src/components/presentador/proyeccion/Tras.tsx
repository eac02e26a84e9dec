import { type ReactNode, useEffect, useState } from 'react'

/** Lo de dentro, pasado un rato desde que se monta. */
export function Tras({ ms, children }: { ms: number; children: ReactNode }) {
  const [espera] = useState(ms)
  const [ya, setYa] = useState(ms === 0)
  useEffect(() => {
    const reloj = setTimeout(() => setYa(true), espera)
    return () => clearTimeout(reloj)
  }, [espera])
  return ya && children
}
