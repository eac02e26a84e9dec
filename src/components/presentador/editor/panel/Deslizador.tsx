/*
 * Edits a slider question: its ends, the correct number, the margin, the step and the unit. The
 * correct number and the ends depend on each other: moving an end pulls the answer inside, while
 * typing an answer outside widens the ends. The answer as it was given is remembered apart from
 * the stored one, so that a half-typed end does not lose it.
 */
import { useState } from 'react'
import { type DiapositivaDe, tienePuntos } from '#shared/diapositivas'
import { MAX_LETRAS } from '#shared/limites'
import { acotar } from '@/components/resultados/cifras'
import type { PropsCampos } from './campos'
import { FilaNumero, FilaTexto } from './piezas'

type Deslizador = DiapositivaDe<'deslizador'>
/** El servidor tampoco guarda una respuesta que no está en la recta. */
const enLaRecta = (n: number | null, { min, max }: Deslizador) =>
  n === null || max <= min ? n : acotar(n, min, max)

export function CamposDeslizador({ d, cambiar }: PropsCampos<'deslizador'>) {
  // The answer as given, before any end cut it down; `d.correcto` may be the adjusted one.
  const [dado, setDado] = useState(d.correcto)
  // Ends and answer go in a single change, so the answer is not stored outside them in between.
  // With 0 to 100, typing 1969 stores 0 to 1969 and 1969 together.
  const responder = (correcto: number | null, recta?: Partial<Deslizador>) => {
    setDado(correcto)
    cambiar({ ...recta, correcto })
  }
  // «1» puede ser el principio de «150»: la respuesta que no cabe vuelve en cuanto cabe.
  const cambiarRecta = (recta: Partial<Deslizador>) => {
    // `dado` counts only while it still explains the stored answer; if that was changed elsewhere,
    // the stored one wins. With 0 to 200 and answer 150, retyping the upper end as 1, 15, 150
    // stores 1, 15 and again 150.
    const correcto = enLaRecta(dado, d) === d.correcto ? dado : d.correcto
    cambiar({ ...recta, correcto: enLaRecta(correcto, { ...d, ...recta }) })
  }
  return (
    <>
      <FilaNumero etiqueta="Desde" decimales valor={d.min} onCambio={min => cambiarRecta({ min })} />
      <FilaNumero
        etiqueta="Hasta"
        ayuda={d.max > d.min ? undefined : 'Tiene que ser mayor.'}
        decimales
        valor={d.max}
        onCambio={max => cambiarRecta({ max })}
      />
      <FilaNumero
        etiqueta="Número correcto"
        ayuda={
          d.correcto === null
            ? tienePuntos(d)
              ? 'Sin él, nadie suma.'
              : 'Sin él, solo se opina.'
            : undefined
        }
        decimales
        valor={d.correcto}
        rango={d.max > d.min ? [d.min, d.max] : undefined}
        onCambio={n => responder(n)}
        // Quien empieza por un año no ha dicho aún entre cuáles: cede la recta, no la respuesta
        onFuera={n => responder(n, { min: Math.min(d.min, n), max: Math.max(d.max, n) })}
        onVacio={() => responder(null)}
      />
      {d.correcto !== null && (
        <FilaNumero
          etiqueta="Margen (±)"
          decimales
          valor={d.tolerancia}
          rango={[0, Infinity]}
          onCambio={tolerancia => cambiar({ tolerancia })}
        />
      )}
      <FilaNumero
        etiqueta="Pasos de"
        decimales
        valor={d.paso}
        rango={[0.001, Infinity]}
        onCambio={paso => cambiar({ paso })}
      />
      <FilaTexto
        etiqueta="Unidad"
        valor={d.unidad ?? ''}
        maxLength={MAX_LETRAS.unidad}
        placeholder="km, años…"
        onCambio={unidad => cambiar({ unidad: unidad || undefined })}
      />
    </>
  )
}
