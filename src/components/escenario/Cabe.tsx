import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'

const ESCALAS = [1, 0.93, 0.87, 0.81, 0.75, 0.7, 0.65, 0.6, 0.55, 0.5]
/** Si ni con la menor cabe, se recorre, y entonces más vale que se lea. */
const ESCALA_RECORRIDA = 0.81

function ajustar(caja: HTMLElement, alFinal = false) {
  const dentro = caja.firstElementChild as HTMLElement
  const escalar = (escala: number) => caja.style.setProperty('--cabe', String(escala))
  const subida = caja.scrollTop + caja.clientHeight < caja.scrollHeight - 2

  // La altura que pide lo de dentro, sin contar lo que se mueve al entrar.
  const cabeCon = (i: number) => {
    escalar(ESCALAS[i] as number)
    return dentro.offsetHeight <= caja.clientHeight + 1
  }
  // Medir es lo que cuesta. Casi siempre vale lo de antes: la que había cabe y la mayor que ella, no; si no, se parte por la mitad.
  const antes = Math.max(0, ESCALAS.indexOf(Number(caja.style.getPropertyValue('--cabe'))))
  let menor = ESCALAS.length
  for (
    let mayor = 0, i = Math.max(0, antes - 1);
    mayor < menor;
    i = mayor === antes ? antes : (mayor + menor) >> 1
  ) {
    if (cabeCon(i)) menor = i
    else mayor = i + 1
  }
  const cabe = menor < ESCALAS.length
  const yaRebosaba = caja.hasAttribute('data-rebosa')
  caja.toggleAttribute('data-rebosa', !cabe)
  escalar(ESCALAS[menor] ?? ESCALA_RECORRIDA)
  if (cabe) return caja.removeAttribute('tabindex')
  caja.tabIndex = 0
  if (alFinal && !(yaRebosaba && subida)) caja.scrollTop = caja.scrollHeight
}

interface Props {
  className: string
  children: ReactNode
  /** Si hay que recorrerlo, a la vista queda lo último, mientras nadie suba a leer. */
  alFinal?: boolean
}

/** Encoge lo de dentro, todo a la vez, hasta que cabe en su sitio. */
export function Cabe({ className, children, alFinal }: Props) {
  const ref = useRef<HTMLDivElement>(null)
  const vigia = useRef<MutationObserver>(null)
  useLayoutEffect(() => {
    if (ref.current) ajustar(ref.current, alFinal)
    vigia.current?.takeRecords() // esos cambios ya están contados
  })
  useEffect(() => {
    const caja = ref.current as HTMLDivElement
    const otraVez = () => ajustar(caja, alFinal)
    const tamano = new ResizeObserver(otraVez)
    tamano.observe(caja)
    // Lo que entra más tarde, como los campos del editor, no pasa por aquí.
    const contenido = new MutationObserver(otraVez)
    contenido.observe(caja, { childList: true, subtree: true })
    vigia.current = contenido
    document.fonts.ready.then(otraVez)
    return () => {
      tamano.disconnect()
      contenido.disconnect()
    }
  }, [alFinal])
  return (
    <div ref={ref} className={`cabe ${className}`}>
      <div>{children}</div>
    </div>
  )
}
