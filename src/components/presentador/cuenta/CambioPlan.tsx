/*
 * Lets someone change plan in a dialog that works out the price before a simulated confirmation.
 * Contenido holds the chosen billing period and the promo code state, and Precio derives the
 * amounts from them on each render, so no total is stored. Confirming sends the plan through
 * pedirPlan and hands the returned account to onHecho. A code the server refuses goes back to the
 * code field, while other faults go to the general result.
 */
import { type ReactNode, useState } from 'react'
import type { IdPlan, Plan, UsuarioPublico } from '#shared/cuentas'
import { formatearDinero, formatearDineroExacto, redondearCentimos } from '#shared/moneda'
import { aplicarPromo, type Descuento, etiquetaPromo, type PromoMia } from '#shared/promos'
import { apiPresentador, ErrorApiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { Dialogo } from '@/components/ui/Dialogo'
import { Mascota } from '@/components/ui/Mascota'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { CampoCodigo, CodigoGastado, useCodigo } from './CodigoPlan'
import { FormaPago } from './FormaPago'

const facturacionDe = (anual: boolean) => (anual ? 'anual' : 'mensual')

/**
 * Without a promo the value is undefined, and JSON.stringify drops the key, so the body carries
 * only plan and facturacion.
 */
export const pedirPlan = (plan: IdPlan, anual: boolean, promo?: string) =>
  apiPresentador<UsuarioPublico>('/cuenta/plan', {
    method: 'POST',
    body: JSON.stringify({ plan, facturacion: facturacionDe(anual), promo }),
  })

interface Props {
  /** Al que se cambia; null, cerrado. */
  plan: Plan | null
  /**
   * Only the starting choice: Contenido copies it into its own state, and later changes to this
   * prop do not move the selector while the dialog is open.
   */
  anualInicial: boolean
  /** El código que gastó la cuenta. */
  promoCuenta?: PromoMia | null
  onCerrar: () => void
  onHecho: (cuenta: UsuarioPublico) => void
}

/** Lo elegido se va con el diálogo: cada vez que se abre, empieza de nuevo. */
export const CambioPlan = ({ plan, ...resto }: Props) => (
  <Dialogo
    abierto={plan !== null}
    titulo={plan?.precioMes ? `Cambiar a ${plan.nombre}` : 'Volver al plan Gratis'}
    onCerrar={resto.onCerrar}
    ancho="32rem"
  >
    {plan && <Contenido plan={plan} {...resto} />}
  </Dialogo>
)

function Contenido({ plan, anualInicial, promoCuenta, onCerrar, onHecho }: Props & { plan: Plan }) {
  const [anual, setAnual] = useState(anualInicial)
  // The hook gets the period chosen now, so pressing «Aplicar» checks the code against the plan
  // and billing on screen.
  const codigo = useCodigo(plan.id, facturacionDe(anual))
  const { enviando, final, enviar } = useEnvio()
  // A price of 0 or null gives false, which swaps the price block and code field for the plain
  // notice about going back to Gratis.
  const dePago = Boolean(plan.precioMes)
  // An account gets one code. Once promoCuenta exists, even an expired one, the field is not
  // offered and no code is sent from here.
  const puedeUsarlo = dePago && !promoCuenta

  function confirmar() {
    // Text that was typed but never applied stops the confirmation. Without this the request would
    // go out with no promo, and the user would get the full price despite the code on screen.
    // Blank text passes as no code.
    if (puedeUsarlo && codigo.escrito.trim() && !codigo.valida)
      return codigo.rechazar('Pulsa «Aplicar» para comprobar el código o bórralo para seguir sin él.')
    enviar(async () => {
      try {
        // Sends the codigo from the checked answer, not the raw text in the field. onHecho runs
        // only once the server has accepted the change.
        onHecho(await pedirPlan(plan.id, anual, puedeUsarlo ? codigo.valida?.codigo : undefined))
      } catch (e) {
        // Only API errors whose codigo starts with promo_ belong to the code field. Anything else,
        // including an API error with no codigo, is thrown again so that enviar deals with it.
        if (!(e instanceof ErrorApiPresentador && e.codigo?.startsWith('promo_'))) throw e
        // Rejecting also clears the accepted code, so the total loses its discount. The text
        // stays, and the check at the top of confirmar blocks another attempt until the code is
        // applied again or erased.
        codigo.rechazar(e.message)
      }
      return undefined // lo dice la página
    })
  }

  return (
    <div className="flex flex-col gap-5">
      <div className="flex items-center gap-4 rounded-boton bg-limon-claro px-4 py-3">
        <Mascota expresion="guino" tamano={64} />
        <p className="text-sm">
          <b className="block font-semibold text-base">Modo local: no se realiza ningún cobro.</b>
          Es una simulación para probar los planes. No pedimos ni guardamos datos de pago.
        </p>
      </div>
      {dePago ? (
        <Precio
          plan={plan}
          anual={anual}
          onAnual={setAnual}
          promo={promoCuenta ? promoCuenta.vigente && promoCuenta : codigo.valida}
        >
          {promoCuenta ? <CodigoGastado promo={promoCuenta} /> : <CampoCodigo codigo={codigo} />}
        </Precio>
      ) : (
        <p>
          Pasarás al plan Gratis. Lo que ya tienes no se borra, pero no podrás crear más de{' '}
          {plan.limites.presentaciones} presentaciones ni usar las funciones Pro.
        </p>
      )}
      <Resultado {...final} />
      <div className="flex flex-wrap-reverse justify-end gap-2.5 max-sm:*:grow">
        <Boton type="button" variante="fantasma" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton type="button" tamano="sm" cargando={enviando} onClick={confirmar}>
          {dePago ? 'Confirmar (simulado)' : 'Volver a Gratis'}
        </Boton>
      </div>
    </div>
  )
}

interface PropsPrecio {
  plan: Plan
  anual: boolean
  onAnual: (anual: boolean) => void
  /** Lo que se descuenta. */
  promo?: (Descuento & { codigo: string }) | false | null
  /** Entre la forma de pago y las cuentas. */
  children: ReactNode
}
/**
 * The selector, the code area and the sums share one block. A falsy promo, whether false, null or
 * undefined, means no discount and no discount line.
 */
function Precio({ plan, anual, onAnual, promo, children }: PropsPrecio) {
  const { nombre, precioMes, precioMesAnual } = plan
  const mensual = precioMes ?? 0
  // A plan with no separate annual price falls back to the monthly one, so a year then costs
  // twelve plain months.
  const conDescuento = precioMesAnual ?? mensual
  // What one billing period costs before any code. With precioMes 10 and precioMesAnual 8, the
  // annual choice gives 8 × 12 = 96 and the monthly one gives 10.
  const importe = anual ? redondearCentimos(conDescuento * 12) : mensual
  // The discount line prints importe minus total, so the list adds up however aplicarPromo
  // calculates. If it turns 96 into 72, the lines read 96, −24 and 72.
  const total = promo ? aplicarPromo(importe, promo) : importe
  return (
    <>
      <FormaPago
        anual={anual}
        onCambio={onAnual}
        textos={[
          <Opcion key="mensual" nombre="Mensual" precio={`${formatearDinero(mensual)}/mes`} />,
          <Opcion key="anual" nombre="Anual" precio={`${formatearDinero(conDescuento)}/mes · −20\u00A0%`} />,
        ]}
        className="rounded-tarjeta! *:rounded-[inherit] *:py-2"
      />
      {children}
      <dl className="grid gap-1.5">
        <Linea que={`Plan ${nombre} · ${anual ? '12 meses' : '1 mes'}`}>
          {formatearDineroExacto(importe)}
        </Linea>
        {promo && (
          <Linea que={`Código ${promo.codigo} (${etiquetaPromo(promo)})`}>
            −{formatearDineroExacto(importe - total)}
          </Linea>
        )}
        <Linea
          que={`Total ${anual ? 'al año' : 'al mes'}`}
          className="mt-1 border-linea border-t pt-2.5 font-display font-semibold text-xl"
        >
          {formatearDineroExacto(total)}
        </Linea>
        <Linea que="Se cobra hoy">
          <b className="font-semibold text-exito">{formatearDineroExacto(0)}</b>
        </Linea>
      </dl>
      <p className="-mt-3 text-sm text-tinta-suave">Impuestos según tu país, se calculan al pagar.</p>
    </>
  )
}

const Opcion = ({ nombre, precio }: { nombre: string; precio: string }) => (
  <>
    <span className="block font-display text-base">{nombre}</span> <span>{precio}</span>
  </>
)

interface PropsLinea {
  que: string
  className?: string
  children: ReactNode
}
/**
 * Renders a dt and dd pair inside a div, which HTML allows within a dl, so it must be used inside
 * one.
 */
const Linea = ({ que, className = '', children }: PropsLinea) => (
  <div className={`flex flex-wrap justify-between gap-x-4 ${className}`}>
    <dt>{que}</dt>
    <dd className="tabular-nums">{children}</dd>
  </div>
)
