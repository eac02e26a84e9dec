import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { ahora } from '#shared/ahora'
import type { Palabra } from '#shared/resultados'
import { colocarPalabras, hashPalabra, type Medir } from './colocar-palabras'
import { colorFichaNube, type TemaResultado } from './tema'
import './resultados.css'
import './textos.css'

let lienzo: CanvasRenderingContext2D | null | undefined

/**
 * Con el mismo espacio entre letras, más estrecho, con que se pintan. Cambiar de letra en el lienzo es lento: cada
 * texto se mide una vez, y su ancho crece con ella.
 */
function medirCon(familia: string): Medir {
  const anchos = new Map<string, number>()
  function anchoA100(texto: string) {
    lienzo ??= document.createElement('canvas').getContext('2d')
    if (!lienzo) return 62 * texto.length
    lienzo.font = `700 100px ${familia}`
    return lienzo.measureText(texto).width - 2.5 * texto.length
  }
  return (texto, px) => {
    const ancho = anchos.get(texto) ?? anchoA100(texto)
    anchos.set(texto, ancho)
    return (ancho * px) / 100
  }
}

interface Hueco {
  ancho: number
  alto: number
  medir: Medir
}

/** El hueco de la nube y cómo se mide en él un texto; `null` hasta que se ve. */
function useHueco() {
  const ref = useRef<HTMLDivElement>(null)
  const [hueco, setHueco] = useState<Hueco | null>(null)
  useLayoutEffect(() => {
    const caja = ref.current as HTMLDivElement
    let medir: Medir
    const mirar = () => {
      const { clientWidth: ancho, clientHeight: alto } = caja
      setHueco(ancho < 10 || !alto ? null : { ancho, alto, medir })
    }
    const empezar = () => {
      medir = medirCon(getComputedStyle(caja).fontFamily)
      mirar()
    }
    const vigia = new ResizeObserver(mirar)
    vigia.observe(caja)
    empezar()
    // Sin la letra de verdad, los anchos son otros.
    document.fonts.ready.then(() => ref.current && empezar())
    return () => vigia.disconnect()
  }, [])
  return [ref, hueco] as const
}

/** Cada palabra se mece alrededor de su sitio, a su propio ritmo. */
function useVaiven(elementos: Map<string, HTMLElement>, escala: number) {
  useEffect(() => {
    const mover = (t: number) => {
      for (const [texto, elemento] of elementos) {
        const h = hashPalabra(texto)
        const amplitud = (4 + (h % 3)) * escala
        const fase = h % 360
        const dx = Math.sin(t * (0.00023 + (h % 7) * 0.00003) + fase) * amplitud
        const dy = Math.cos(t * (0.00019 + (h % 5) * 0.00004) + fase) * amplitud * 0.8
        elemento.style.translate = `calc(-50% + ${dx.toFixed(1)}px) calc(-50% + ${dy.toFixed(1)}px)`
      }
      cuadro = requestAnimationFrame(mover)
    }
    let cuadro = requestAnimationFrame(mover)
    return () => cancelAnimationFrame(cuadro)
  }, [elementos, escala])
}

const REPOSO_MS = 2000

/** Las palabras con que se coloca la nube: cambian cada dos segundos como mucho, o no habría quien las leyera. */
function useReposo(orden: Palabra[]) {
  const [puestas, poner] = useState(orden)
  const desde = useRef(0)
  const recolocar = useEffectEvent(() => {
    desde.current = ahora()
    poner(orden)
  })
  // Llegan en una lista nueva con cada vista: solo cuenta lo que dicen.
  const clave = JSON.stringify(orden.map(p => [p.texto, p.veces]))
  // biome-ignore lint/correctness/useExhaustiveDependencies: `clave` es `orden`
  useEffect(() => {
    const reloj = setTimeout(recolocar, Math.max(0, desde.current + REPOSO_MS - ahora()))
    return () => clearTimeout(reloj)
  }, [clave])
  return puestas
}

const SIN_COLOCAR: ReturnType<typeof colocarPalabras> = { posiciones: new Map(), ocultas: 0 }

/** La nube que se mueve. `orden`: las palabras, de más a menos repetidas. */
export function NubePalabras({ orden, tema }: { orden: Palabra[]; tema: TemaResultado }) {
  const [caja, hueco] = useHueco()
  const { ancho = 0, alto = 0, medir } = hueco ?? {}
  const escala = ancho / 1000
  const [elementos] = useState(() => new Map<string, HTMLElement>())
  useVaiven(elementos, escala)

  const puestas = useReposo(orden)
  const { posiciones, ocultas } = useMemo(
    () => (medir ? colocarPalabras(puestas, (1000 * alto) / ancho, medir) : SIN_COLOCAR),
    [puestas, alto, ancho, medir],
  )

  return (
    <>
      <div ref={caja} className="vupa-nube font-display" aria-hidden="true">
        {orden.map(({ texto, veces }, i) => {
          const sitio = posiciones.get(texto)
          if (!sitio) return null
          return (
            <span
              key={texto}
              ref={elemento => {
                if (elemento) elementos.set(texto, elemento)
                else elementos.delete(texto)
              }}
              className="vupa-nube-palabra"
              style={{
                left: ancho / 2 + sitio.x * escala,
                top: alto / 2 + sitio.y * escala,
                fontSize: sitio.px * escala,
                color: colorFichaNube(hashPalabra(texto) % 6, tema),
                zIndex: orden.length - i,
              }}
            >
              <span className="vupa-nube-entra">
                <span key={veces} className="vupa-nube-latido">
                  {texto}
                </span>
              </span>
            </span>
          )
        })}
      </div>
      {ocultas > 0 && (
        <p className="text-center text-sm" aria-hidden="true">
          Se ven las {orden.length - ocultas} más repetidas; no caben todas.
        </p>
      )}
    </>
  )
}
