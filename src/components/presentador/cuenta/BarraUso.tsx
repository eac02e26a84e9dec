/*
 * Shows how much of one allowance is used, as a figure and, when there is a limit, a progress bar.
 * A limit of zero takes a separate path that only says the plan excludes it.
 */
import type { ReactNode } from 'react'
import { LOCALE_PANEL } from '#shared/moneda'
import { InsigniaPro } from './Limites'

interface Props {
  etiqueta: string
  valor: number | null | undefined
  /** 0: el plan no lo incluye; null: sin límite. */
  limite: number | null
  /** Lo que se dice mientras no hay valor. */
  vacio?: string
}

/** Cuánto se usa de una cosa. Llegar al límite avisa y no juzga: limón con su contorno. */
export function BarraUso({ etiqueta, valor = null, limite, vacio }: Props) {
  // Leaving here also keeps zero out of the division below.
  if (limite === 0)
    return (
      <Uso etiqueta={etiqueta}>
        <p className="mt-2 flex flex-wrap items-center gap-x-2 font-display font-semibold text-lg text-tinta">
          <InsigniaPro /> No incluido en tu plan
        </p>
      </Uso>
    )
  // The default turns an undefined `valor` into null, so one comparison covers both.
  const lleno = limite !== null && valor !== null && valor >= limite
  // With 50 used of 40 the figure still says 50, while the bar stops at 100% and reports 40.
  return (
    <Uso etiqueta={etiqueta}>
      <p className="mt-1">
        <b className="font-display font-semibold text-[2rem]/[1.15] text-tinta">
          {valor ?? (vacio && limite !== null ? '—' : '…')}
        </b>{' '}
        {limite === null ? '· sin límite' : `de ${limite.toLocaleString(LOCALE_PANEL)}`}
      </p>
      {limite !== null && (
        <div
          role="progressbar"
          aria-label={etiqueta}
          aria-valuemin={0}
          aria-valuemax={limite}
          aria-valuenow={Math.min(valor ?? 0, limite)}
          className={`my-1.5 h-2.5 overflow-hidden rounded-full ${lleno ? 'border-2 border-tinta' : 'bg-tinta/10'}`}
        >
          <div
            className={`h-full ${lleno ? 'bg-limon' : 'bg-primario'}`}
            style={{ width: `${Math.min(100, ((valor ?? 0) / limite) * 100)}%` }}
          />
        </div>
      )}
      {lleno && <p className="font-semibold text-tinta">Has llegado al límite.</p>}
      {valor === null && vacio && <p>{vacio}</p>}
    </Uso>
  )
}

/**
 * Gives both outcomes of `BarraUso` the same heading.
 */
const Uso = ({ etiqueta, children }: { etiqueta: string; children: ReactNode }) => (
  <>
    <h3 className="min-h-6 font-semibold">{etiqueta}</h3>
    {children}
  </>
)
