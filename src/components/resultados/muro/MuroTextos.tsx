/** El muro que no acaba: las respuestas abiertas suben o bajan en columnas, y cada una vuelve a pasar. */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { Muro } from '#shared/diapositivas'
import type { TextoResultado } from '#shared/resultados'
import { PalabrasEnteras } from '@/components/ui/PalabrasEnteras'
import { useAnimacion, VELOCIDADES_MURO } from '../animacion'
import { acotar } from '../cifras'
import { estiloTarjetaTexto, largoTexto } from '../tema'
import { enColumnas, type TextoNumerado } from './columnas'
import '../resultados.css'
import '../textos.css'

export const MAX_TEXTOS_MURO = 80

interface Props {
  textos: TextoResultado[]
  config: Muro
  /** Altura CSS. */
  alto?: string
}

export function MuroTextos({ textos, config, alto }: Props) {
  const { velocidadMuro, pausado } = useAnimacion()
  const [encima, setEncima] = useState(false)
  const columnas = textos.length > 6 ? 4 : acotar(textos.length, 1, 3)
  const nivel = acotar(velocidadMuro ?? config.velocidad ?? 3, 1, 5)
  return (
    <div
      className="muro-textos"
      style={{ height: alto, gridTemplateColumns: `repeat(${columnas}, minmax(0, 1fr))` }}
      aria-hidden="true"
      onPointerEnter={e => setEncima(e.pointerType === 'mouse')}
      onPointerLeave={() => setEncima(false)}
    >
      {enColumnas(textos, columnas, MAX_TEXTOS_MURO).map((suyas, c) => (
        <ColumnaMuro
          // biome-ignore lint/suspicious/noArrayIndexKey: una columna es su sitio
          key={c}
          items={suyas}
          baja={config.direccion === 'abajo' || (config.direccion === 'alterna' && c % 2 === 1)}
          pxs={VELOCIDADES_MURO[nivel] as number}
          parado={!!pausado || encima}
          desfase={0.37 * c}
        />
      ))}
    </div>
  )
}

interface PropsColumna {
  items: TextoNumerado[]
  baja: boolean
  /** Píxeles por segundo. */
  pxs: number
  parado: boolean
  /** Por dónde empieza, en partes de su altura. */
  desfase: number
}

/** Sus tarjetas se repiten hasta llenar el hueco y una vuelta más, y así el salto al principio no se ve. */
function ColumnaMuro({ items, baja, pxs, parado, desfase }: PropsColumna) {
  const hueco = useRef<HTMLDivElement>(null)
  const pila = useRef<HTMLDivElement>(null)
  const recorrido = useRef({ altura: 0, desplazada: 0, quieta: true })
  const [copias, setCopias] = useState(1)

  const medir = useEffectEvent(() => {
    const alturaHueco = hueco.current?.clientHeight ?? 0
    const altura = (pila.current?.firstElementChild as HTMLElement | null)?.offsetHeight
    if (!altura) return
    const r = recorrido.current
    if (!r.altura) r.desplazada = (altura * desfase) % altura
    // Lo nuevo se añade por arriba de lo que se ve: lo que alguien está leyendo no da un salto.
    else if (baja) r.desplazada += altura - r.altura
    r.altura = altura
    r.quieta = altura <= alturaHueco
    setCopias(r.quieta ? 1 : Math.max(2, Math.ceil(alturaHueco / altura) + 1))
  })
  useLayoutEffect(() => {
    const vigia = new ResizeObserver(() => medir())
    if (hueco.current) vigia.observe(hueco.current)
    if (pila.current?.firstElementChild) vigia.observe(pila.current.firstElementChild)
    return () => vigia.disconnect()
  }, [])

  const avanzar = useEffectEvent((segundos: number) => {
    const r = recorrido.current
    if (!pila.current) return
    if (!r.quieta && !parado) r.desplazada = (r.desplazada + pxs * segundos) % r.altura
    const y = r.quieta ? 0 : baja ? r.desplazada - r.altura : -r.desplazada
    pila.current.style.translate = `0 ${y.toFixed(2)}px`
  })
  useEffect(() => {
    let antes: number | undefined
    const paso = (t: number) => {
      avanzar(Math.min(0.1, (t - (antes ?? t)) / 1000))
      antes = t
      cuadro = requestAnimationFrame(paso)
    }
    let cuadro = requestAnimationFrame(paso)
    return () => cancelAnimationFrame(cuadro)
  }, [])

  return (
    <div ref={hueco} className="overflow-hidden">
      <div ref={pila}>
        {Array.from({ length: copias }, (_, copia) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: las copias son iguales
          <ul key={copia} className="muro-copia">
            {items.map(t => (
              <TarjetaTexto key={t.id} {...t} />
            ))}
          </ul>
        ))}
      </div>
    </div>
  )
}

export const TarjetaTexto = ({ texto, apodo, i }: TextoNumerado) => (
  <li className="tarjeta-texto animate-entrar" data-largo={largoTexto(texto)} style={estiloTarjetaTexto(i)}>
    <div dir="auto">
      <PalabrasEnteras texto={texto} />
    </div>
    {apodo && <small>— {apodo}</small>}
  </li>
)
