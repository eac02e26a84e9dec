import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'

const ESCALAS = [1, 0.93, 0.87, 0.81, 0.75, 0.7, 0.65, 0.6, 0.55, 0.5]
/** Si ni con la menor cabe, se recorre, y entonces más vale que se lea. */
const ESCALA_RECORRIDA = 0.81
/** Lo que crece por el final se recorre antes que encogerse de aquí. */
const ESCALA_FINAL = 0.55
/** En partes de lo que se ve. */
const LEJOS = 0.15

/** Cada caja, al quedar ajustada: si sus medidas no han cambiado, no hay nada que probar. La altura, si se recorre. */
const ajustadas = new WeakMap<HTMLElement, { medidas: string; altura: number }>()

function ajustar(caja: HTMLElement, alFinal = false) {
  const dentro = caja.firstElementChild as HTMLElement
  const medidas = () => `${dentro.offsetHeight} ${caja.clientHeight} ${caja.clientWidth}`
  const antes = ajustadas.get(caja)
  if (antes?.medidas === medidas()) return
  // Alguien ha subido a leer si está lejos del final de antes: con lo nuevo, ese ya no es el final. Poco no cuenta: lo que
  // está entrando asoma por debajo.
  const final = Math.min(antes?.altura ?? 0, caja.scrollHeight) - LEJOS * caja.clientHeight
  const leyendo = caja.scrollTop + caja.clientHeight < final ? caja.scrollTop : null
  const rebosa = probarEscalas(caja, dentro, alFinal)
  if (rebosa && alFinal) caja.scrollTop = leyendo ?? caja.scrollHeight
  ajustadas.set(caja, { medidas: medidas(), altura: rebosa ? caja.scrollHeight : 0 })
}

/** Deja puesta la mayor con la que cabe. Dice si no lo hace con ninguna. */
function probarEscalas(caja: HTMLElement, dentro: HTMLElement, alFinal: boolean): boolean {
  const escalar = (escala: number) => caja.style.setProperty('--cabe', String(escala))

  // La altura que pide lo de dentro, sin contar lo que se mueve al entrar.
  const cabeCon = (i: number) => {
    escalar(ESCALAS[i] as number)
    return dentro.offsetHeight <= caja.clientHeight + 1
  }
  const ninguna = alFinal ? ESCALAS.indexOf(ESCALA_FINAL) + 1 : ESCALAS.length
  // La primera que cabe está entre `desde` y `hasta`; si no cabe ninguna, acaban las dos al final.
  let desde = 0
  let hasta = ninguna
  const probar = (i: number) => {
    if (cabeCon(i)) hasta = i
    else desde = i + 1
  }
  // Medir es lo que cuesta, y casi siempre vale la de antes: ella cabe y la mayor que ella, no.
  const suya = ESCALAS.indexOf(Number(caja.style.getPropertyValue('--cabe')))
  const antes = Math.min(Math.max(0, suya), ninguna - 1)
  if (antes > 0) probar(antes - 1)
  if (antes < hasta) probar(antes)
  while (desde < hasta) probar((desde + hasta) >> 1)

  const cabe = hasta < ninguna
  caja.toggleAttribute('data-rebosa', !cabe)
  escalar(cabe ? (ESCALAS[hasta] as number) : ESCALA_RECORRIDA)
  if (cabe) caja.removeAttribute('tabindex')
  else caja.tabIndex = 0
  return !cabe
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
