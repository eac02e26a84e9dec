/** Irse del editor sin cerrar la pestaña espera a que se guarde; lo que no se deja guardar no se pierde sin preguntar. */
import { useRouter } from 'next/navigation'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Confirmar } from '@/components/ui/Confirmar'

type Ir = () => void

/** `guardado` dice si ahora mismo no falta nada; `guardarYa`, si ha podido con todo. */
export function useSalida(guardado: boolean, guardarYa: () => Promise<boolean>) {
  const router = useRouter()
  const [pendiente, setPendiente] = useState<{ ir: Ir } | null>(null)
  /** Lo último pedido: si mientras se guarda se elige otro sitio, se va a ese. */
  const ultimo = useRef<Ir>(undefined)
  const decidido = useRef(false)
  // Guardado entretanto, ya no hay nada que preguntar.
  if (guardado && pendiente) setPendiente(null)

  async function salir(ir: Ir) {
    ultimo.current = ir
    const aSalvo = await guardarYa()
    if (ultimo.current !== ir) return
    if (aSalvo) irse(ir)
    else setPendiente({ ir })
  }
  function irse(ir: Ir) {
    decidido.current = true
    setPendiente(null)
    ir()
  }

  const alPulsar = useEffectEvent((e: MouseEvent) => {
    const enlace = (e.target as Element).closest('a')
    if (guardado || decidido.current || !enlace || !cambiaDePagina(e, enlace)) return
    e.preventDefault()
    salir(() => router.push(enlace.href))
  })
  const alVolver = useEffectEvent((e: NavigateEvent) => {
    // El navegador no se deja parar dos veces seguidas sin que se toque la página.
    if (guardado || decidido.current || e.navigationType !== 'traverse' || !e.cancelable) return
    e.preventDefault()
    const { key } = e.destination
    salir(() => navigation.traverseTo(key))
  })
  useEffect(() => {
    const mientras = new AbortController()
    const { signal } = mientras
    window.addEventListener('click', e => alPulsar(e), { capture: true, signal })
    if ('navigation' in window) navigation.addEventListener('navigate', e => alVolver(e), { signal })
    return () => mientras.abort()
  }, [])

  const pregunta = (
    <Confirmar
      abierto={pendiente !== null}
      titulo="¿Salir sin guardar?"
      texto="No hemos podido guardar lo último que has cambiado. Si sales ahora, se pierde."
      cancelar="Seguir aquí"
      confirmar="Salir sin guardar"
      peligro
      onConfirmar={() => pendiente && irse(pendiente.ir)}
      onCancelar={() => setPendiente(null)}
    />
  )
  return { salir, pregunta }
}

/** En esta pestaña y a otra página de la web: lo demás no se lleva lo escrito, o lo pregunta el navegador. */
const cambiaDePagina = (e: MouseEvent, { origin, pathname, target, download }: HTMLAnchorElement) =>
  !(e.button || e.metaKey || e.ctrlKey || e.shiftKey || e.altKey || target || download) &&
  origin === location.origin &&
  pathname !== location.pathname
