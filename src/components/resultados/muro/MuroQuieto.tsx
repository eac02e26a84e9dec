/*
 * Measures its own box and the text, hands both to `colocarRespuestas` through `useColocado`, and
 * draws the shelves it returns as absolute coordinates. Sizes travel as CSS variables in parts of
 * the wall's width, so the layout stays in plain numbers and `--parte` gives the unit.
 */
import { type CSSProperties, useRef } from 'react'
import type { TextoResultado } from '#shared/resultados'
import { useMedida } from '@/components/ui/useMedida'
import { useMedirTexto } from '@/components/ui/useMedirTexto'
import { estiloTarjetaTexto } from '../tema'
import { useColocado } from '../useColocado'
import { AIRE, colocarRespuestas, finDe } from './colocar-respuestas'
import './muro.css'

/** Las respuestas abiertas en tarjetas enteras, cada una quieta en su sitio. */
export function MuroQuieto({ textos }: { textos: TextoResultado[] }) {
  const caja = useRef<HTMLDivElement>(null)
  const medir = useMedirTexto(600, '.muro-quieto')
  const muro = useMedida(caja, '.escenario-lienzo')
  const puesto = useColocado({ textos, muro, medir }, colocarRespuestas)
  // Until the wall is measured, 100 stands in and `--parte` is 1cqw; with a width of 92 it is
  // about 1.087cqw.
  const ancho = muro?.ancho ?? 100
  const medidas = {
    '--parte': `${100 / ancho}cqw`,
    '--alto': puesto?.altoBalda,
    '--nombre': puesto?.letraNombre,
  }
  // Without a layout the container is still rendered, since its ref is what gets measured. Cards
  // are flattened shelf by shelf and then sorted by arrival, so newer ones come later in the DOM,
  // whatever their shelf; the key by `id` keeps each element when its neighbours change.
  return (
    <div ref={caja} className="muro-quieto" aria-hidden="true" style={medidas as CSSProperties}>
      {puesto?.baldas
        .flatMap((balda, b) =>
          balda.map((tarjeta, n) => ({
            tarjeta,
            y: b * (puesto.altoBalda + AIRE),
            // Cada papel llega hasta el siguiente; si luego cabe otro, se recoge.
            papel: finDe(balda, n, ancho) - tarjeta.x,
          })),
        )
        .sort((a, b) => a.tarjeta.llegada - b.tarjeta.llegada)
        .map(({ tarjeta: { id, x, letra, lineas, apodo, llegada }, y, papel }) => (
          <p
            key={id}
            className="tarjeta-muro animate-entrar"
            style={
              {
                ...estiloTarjetaTexto(llegada),
                '--x': x,
                '--y': y,
                '--ancho': papel,
                '--letra': letra,
              } as CSSProperties
            }
          >
            <span dir="auto">{lineas.join('\n')}</span>
            {apodo && <small>— {apodo}</small>}
          </p>
        ))}
    </div>
  )
}
