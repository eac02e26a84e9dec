/*
 * Draws one bar per option with its votes, its percentage and, when a correct answer is given, the
 * mark of right or wrong. Options and counts are matched by position. Two scales are worked out
 * from the same counts: percentages are taken over the total, while bar lengths are relative to
 * the most voted option.
 */
import { Barra } from '@/components/resultados/Barra'
import { cifrasEn, porcentaje, suma } from '@/components/resultados/cifras'
import { FichaResultado } from '@/components/resultados/FichaResultado'
import type { TextosCliente } from '../textos/tipo'

interface Props {
  opciones: string[]
  cuenta: number[]
  /** Sin ella, ninguna es mejor que otra. */
  correcta?: number
  t: TextosCliente['sala']
  locale: string
}

/** Las barras de la sala, con sus textos en el idioma de la página. */
export function BarrasResultado({ opciones, cuenta, correcta, t, locale }: Props) {
  const { formatearNumero, porCiento } = cifrasEn(locale)
  const total = suma(cuenta)
  // Never below 1, so that with no votes the division gives 0 and not NaN. With counts 1, 9, 2 and
  // 0, the second bar is full and the third takes 2/9.
  const mayor = Math.max(1, ...cuenta)
  return (
    <ol className="conteo-barras">
      {opciones.map((texto, i) => {
        const votos = cuenta[i] ?? 0
        // Compared with undefined and not by truthiness, because 0 is a valid correct option.
        return (
          <li
            key={texto}
            className={
              correcta === undefined ? undefined : correcta === i ? 'opcion-acertada' : 'opcion-fallada'
            }
          >
            <FichaResultado indice={i} conLetra />
            <span className="min-w-0 flex-1">
              <span className="linea-barra">
                <span className="truncate">{texto}</span>
                {correcta === i && (
                  <span className="chip-resultado border-exito bg-exito text-papel">✓ {t.correcta}</span>
                )}
                <span className="cifra-resultado">
                  <b>{formatearNumero(votos)}</b> · {porCiento(porcentaje(votos, total))}
                </span>
              </span>
              <Barra parte={votos / mayor} color={i} tema="noche" />
            </span>
          </li>
        )
      })}
    </ol>
  )
}
