/*
 * Draws a word cloud whose layout changes at a limited pace while its words sway. Incoming words
 * pass through a rest period before they are laid out, and the resulting positions are looked up
 * by text when rendering the latest list. Each rendered word registers its element in a shared
 * map, which the animation loop reads on every frame to move the words without rendering again.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ahora } from '#shared/ahora'
import type { Palabra } from '#shared/resultados'
import { useMedida } from '@/components/ui/useMedida'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { colocarPalabras, hashPalabra } from './colocar-palabras'
import { colorFichaNube } from './tema'
import { useColocado } from './useColocado'
import './resultados.css'
import './textos.css'

/** Cada palabra se mece alrededor de su sitio, a su propio ritmo y sin salirse del aire que la rodea. */
function useVaiven(elementos: Map<string, HTMLElement>, quieta?: boolean) {
  useEffect(() => {
    if (quieta) return
    const mover = (t: number) => {
      // The map is read afresh on each frame, so words that come or go join or leave the sway
      // without restarting the effect.
      for (const [texto, elemento] of elementos) {
        // Everything about the movement derives from the text, so a word keeps its rhythm when its
        // rank changes.
        const h = hashPalabra(texto)
        const amplitud = 0.2 + 0.1 * (h % 3)
        const fase = h % 360
        const dx = Math.sin(t * (0.00023 + (h % 7) * 0.00003) + fase) * amplitud
        const dy = Math.cos(t * (0.00019 + (h % 5) * 0.00004) + fase) * amplitud
        // This replaces the whole `translate`, so the -50 % that centres the word on its position
        // has to be repeated here.
        elemento.style.translate = `calc(-50% + ${dx.toFixed(3)}cqw) calc(-50% + ${dy.toFixed(3)}cqw)`
      }
      cuadro = requestAnimationFrame(mover)
    }
    let cuadro = requestAnimationFrame(mover)
    // `cuadro` holds the latest request, so cancelling it ends the chain.
    return () => cancelAnimationFrame(cuadro)
  }, [elementos, quieta])
}

const REPOSO_MS = 2000

/** Las palabras con que se coloca la nube: cambian cada dos segundos como mucho, o no habría quien las leyera. */
function useReposo(orden: Palabra[]) {
  const [puestas, poner] = useState(orden)
  const desde = useRef(0)
  // Reads the list current when the timer fires, not the one from when it was set.
  const recolocar = useEffectEvent(() => {
    desde.current = ahora()
    poner(orden)
  })
  // Llegan en una lista nueva con cada vista: solo cuenta lo que dicen.
  const clave = JSON.stringify(orden.map(p => [p.texto, p.veces]))
  // biome-ignore lint/correctness/useExhaustiveDependencies: `clave` es `orden`
  useEffect(() => {
    // The wait counts from the last layout: 500 ms after it, 1500 remain. New words replace the
    // timer but not `desde`, so a steady stream cannot keep postponing the layout.
    const reloj = setTimeout(recolocar, Math.max(0, desde.current + REPOSO_MS - ahora()))
    return () => clearTimeout(reloj)
  }, [clave])
  return puestas
}

/** `orden`: las palabras, de más a menos repetidas. */
export function NubePalabras({ orden, quieta }: { orden: Palabra[]; quieta?: boolean }) {
  const caja = useRef<HTMLDivElement>(null)
  // Created once and mutated in place; a new map would restart the animation effect.
  const [elementos] = useState(() => new Map<string, HTMLElement>())
  useVaiven(elementos, quieta)
  const palabras = useReposo(orden)
  const medir = useMedirTexto(700, '.vupa-nube')
  const alto = useMedida(caja, '.vupa-nube')?.alto
  const { posiciones, ocultas = 0 } = useColocado({ palabras, alto, medir }, colocarPalabras) ?? {}
  const [primera, segunda] = orden
  // A tie at the top leaves no leader. A single word leads, since there is no second count to
  // equal its own.
  const manda = primera?.veces !== segunda?.veces && primera

  return (
    <>
      <div ref={caja} className="vupa-nube font-display" aria-hidden="true">
        {orden.map((palabra, i) => {
          const { texto, veces } = palabra
          // Positions belong to the last layout, so a word that has just arrived is not drawn
          // until it has one.
          const sitio = posiciones?.get(texto)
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
                left: `calc(50% + ${sitio.x}cqw)`,
                top: `calc(50% + ${sitio.y}cqw)`,
                fontSize: `${sitio.letra}cqw`,
                color: palabra === manda ? 'var(--foco)' : colorFichaNube(hashPalabra(texto) % 5, 'noche'),
                zIndex: orden.length - i,
              }}
            >
              <span className="vupa-nube-entra">
                <span key={veces} className="vupa-nube-latido" dir="auto">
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
