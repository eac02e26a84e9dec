import { useState } from 'react'
import { useTextosMovil } from '../useTextosMovil'
import { Puntos } from './Puntos'

export function PantallaCarga({ texto }: { texto?: string }) {
  const t = useTextosMovil()
  // Con un respiro desde que se abrió la página: lo que llega enseguida no la deja ni asomar.
  const [animationDelay] = useState(() => `${300 - performance.now()}ms`)
  return (
    <main className="m-auto animate-entrar p-5" style={{ animationDelay }}>
      <div role="status" className="flex flex-col items-center gap-5 text-center">
        <Puntos />
        <p className="font-display font-semibold text-tinta-suave text-xl">{texto ?? t.generico.cargando}</p>
      </div>
    </main>
  )
}
