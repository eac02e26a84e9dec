import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'

const ESCALAS = [1, 0.93, 0.87, 0.81, 0.75, 0.7, 0.65, 0.6, 0.55, 0.5]
/** Si ni con la menor cabe, se recorre, y entonces más vale que se lea. */
const ESCALA_RECORRIDA = 0.81

/** Las medidas de cada caja, al quedar ajustada: si no han cambiado, no hay nada que probar. */
const ajustadas = new WeakMap<HTMLElement, string>()

/** Deja puesta la mayor escala con la que cabe. */
function ajustar(caja: HTMLElement) {
  const dentro = caja.firstElementChild as HTMLElement
  const medidas = () => `${dentro.offsetHeight} ${caja.clientHeight} ${caja.clientWidth}`
  if (ajustadas.get(caja) === medidas()) return
  const escalar = (escala: number) => caja.style.setProperty('--cabe', String(escala))

  // La altura que pide lo de dentro, sin contar lo que se mueve al entrar.
  const cabeCon = (i: number) => {
    escalar(ESCALAS[i] as number)
    return dentro.offsetHeight <= caja.clientHeight + 1
  }
  // La primera que cabe está entre `desde` y `hasta`; si no cabe ninguna, acaban las dos al final.
  let desde = 0
  let hasta = ESCALAS.length
  const probar = (i: number) => {
    if (cabeCon(i)) hasta = i
    else desde = i + 1
  }
  // Medir es lo que cuesta, y casi siempre vale la de antes: ella cabe y la mayor que ella, no.
  const antes = Math.max(0, ESCALAS.indexOf(Number(caja.style.getPropertyValue('--cabe'))))
  if (antes > 0) probar(antes - 1)
  if (antes < hasta) probar(antes)
  while (desde < hasta) probar((desde + hasta) >> 1)

  const cabe = hasta < ESCALAS.length
  caja.toggleAttribute('data-rebosa', !cabe)
  escalar(cabe ? (ESCALAS[hasta] as number) : ESCALA_RECORRIDA)
  if (cabe) caja.removeAttribute('tabindex')
  else caja.tabIndex = 0
  ajustadas.set(caja, medidas())
}

interface Props {
  className: string
  children: ReactNode
}

/** Encoge lo de dentro, todo a la vez, hasta que cabe en su sitio. */
export function Cabe({ className, children }: Props) {
  const ref = useRef<HTMLDivElement>(null)
  const vigia = useRef<MutationObserver>(null)
  useLayoutEffect(() => {
    if (ref.current) ajustar(ref.current)
    vigia.current?.takeRecords() // esos cambios ya están contados
  })
  useEffect(() => {
    const caja = ref.current as HTMLDivElement
    const otraVez = () => ajustar(caja)
    const tamano = new ResizeObserver(otraVez)
    tamano.observe(caja)
    // Lo que entra más tarde, como los campos del editor, no pasa por aquí.
    const contenido = new MutationObserver(otraVez)
    contenido.observe(caja, { childList: true, subtree: true })
    vigia.current = contenido
    caja.addEventListener('load', otraVez, true) // una imagen, hasta que llega, no ocupa lo suyo
    document.fonts.ready.then(otraVez)
    return () => {
      tamano.disconnect()
      contenido.disconnect()
      caja.removeEventListener('load', otraVez, true)
    }
  }, [])
  return (
    <div ref={ref} className={`cabe ${className}`}>
      <div>{children}</div>
    </div>
  )
}
