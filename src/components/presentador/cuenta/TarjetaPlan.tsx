/*
 * Draws the inside of one plan's card: label, price, highlights and, at the foot, what can be done
 * with it. The price follows the billing being compared, while Pie decides the action from whether
 * the plan is the current one, whether it has a fixed price and who is looking. It keeps no state:
 * clicks go up through onElegir or onActivar. The frame and label are positioned absolutely, so
 * the parent element has to be positioned.
 */
import { Check } from 'lucide-react'
import type { Plan } from '#shared/cuentas'
import { formatearDinero } from '#shared/moneda'
import { Boton } from '@/components/ui/Boton'

interface Props {
  plan: Plan
  /** Es el de la cuenta. */
  actual: boolean
  /**
   * Chooses which of the two monthly prices is shown; Pie does not receive it.
   */
  anual: boolean
  /** Quien administra también puede poner los que van a medida. */
  admin: boolean
  /**
   * For plans with a fixed price, the free one included: its button announces a dialog.
   */
  onElegir: () => void
  /**
   * Used only by an admin on a plan whose precioMes is null.
   */
  onActivar: () => void
}

export function TarjetaPlan({ plan, actual, anual, ...pie }: Props) {
  // Null reads "A medida". A price of 0 is formatted like any other, but without "/mes".
  const precio = anual ? plan.precioMesAnual : plan.precioMes
  // Being the current plan wins over being recommended. With neither, the value is falsy and both
  // frame and label are left out.
  const etiqueta = actual ? 'Tu plan' : plan.recomendado && 'Recomendado'
  return (
    <>
      {etiqueta && (
        <>
          <span
            aria-hidden="true"
            className={`pointer-events-none absolute -inset-px rounded-tarjeta ${actual ? 'border-3 border-primario' : 'border-2 border-primario/40'}`}
          />
          <span
            className={`absolute -top-3.5 left-3.5 rounded-full border px-3 py-0.5 font-semibold ${actual ? 'border-primario bg-primario text-papel' : 'border-primario/40 bg-papel text-primario'}`}
          >
            {etiqueta}
          </span>
        </>
      )}
      <h3 className="flex flex-wrap items-baseline justify-between gap-x-2 font-display font-semibold text-xl/[1.3]">
        {plan.nombre}{' '}
        <span>
          {precio === null ? 'A medida' : formatearDinero(precio)}
          {Boolean(precio) && <span className="font-medium font-sans text-sm text-tinta-suave"> /mes</span>}
        </span>
      </h3>
      <p className="text-tinta-suave xl:min-h-10">{plan.lema}</p>
      <ul className="my-3 grid content-start gap-1.5">
        {plan.destacados.map(d => (
          <li key={d} className="flex gap-1.5">
            <Check className="mt-0.5 size-4 shrink-0 text-primario" strokeWidth={2.5} aria-hidden="true" />
            {d}
          </li>
        ))}
      </ul>
      <div className="mt-auto flex min-h-11 items-center *:grow">
        <Pie plan={plan} actual={actual} {...pie} />
      </div>
    </>
  )
}

/**
 * The order matters: the current plan offers no action, even to an admin or when it has no fixed
 * price. Only then is a null price told apart from 0, which gets the quieter button for going back
 * to the free plan.
 */
function Pie({ plan, actual, admin, onElegir, onActivar }: Omit<Props, 'anual'>) {
  if (actual) return <p className="font-semibold">Es tu plan actual</p>
  if (plan.precioMes === null)
    return admin ? (
      <Boton type="button" variante="secundario" tamano="sm" onClick={onActivar} className="px-2!">
        Activar {plan.nombre} (admin)
      </Boton>
    ) : (
      <p className="text-tinta-suave">
        Para empresas: cuando Velmot esté en línea, podrás pedir una propuesta a medida.
      </p>
    )
  const gratis = plan.precioMes === 0
  return (
    <Boton
      type="button"
      variante={gratis ? 'secundario' : 'primario'}
      tamano="sm"
      aria-haspopup="dialog"
      onClick={onElegir}
    >
      {gratis ? 'Volver a Gratis' : `Cambiar a ${plan.nombre}`}
    </Boton>
  )
}
