import { type ComponentType, useEffect, useReducer } from 'react'
import { traer } from '@/components/comun/traer'
import { Puntos } from './Puntos'

/**
 * Una parte del móvil que no viene con la página, sino en un archivo suyo. Llega cuando se dibuja o, para que nadie
 * la espere, cuando alguien la pide antes con `pedir`.
 */
export function aparte<P extends object>(importar: () => Promise<ComponentType<P>>) {
  let Parte: ComponentType<P> | undefined
  const pedir = async () => {
    Parte ??= await traer(importar)
  }
  // biome-ignore lint/correctness/noComponentHookFactories: se llama una vez por parte, al cargar su módulo
  function Aparte(props: P) {
    const [, redibujar] = useReducer((n: number) => n + 1, 0)
    useEffect(() => {
      if (!Parte) pedir().then(redibujar)
    }, [])
    return Parte ? <Parte {...props} /> : <Puntos />
  }
  return Object.assign(Aparte, { pedir })
}

/** Trae ya las que vengan aparte. */
export async function pedirPartes(partes: unknown[]) {
  for (const parte of partes)
    if (typeof parte === 'function' && 'pedir' in parte) await (parte.pedir as () => Promise<void>)()
}
