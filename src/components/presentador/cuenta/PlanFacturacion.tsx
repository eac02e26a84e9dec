'use client'
import { type ReactNode, useEffect, useId, useRef, useState } from 'react'
import { type IdPlan, PLANES, type Plan, planDe, type UsoPlan, type UsuarioPublico } from '#shared/cuentas'
import { formatearDinero } from '#shared/moneda'
import { etiquetaPromo, type PromoMia } from '#shared/promos'
import { useCuenta } from '@/components/comun/cuenta'
import { ESTE_VELMOT } from '@/components/comun/internet'
import { useCarga } from '@/components/comun/useCarga'
import { fechaLarga } from '../fechas'
import { Resultado } from '../Resultado'
import { BarraUso } from './BarraUso'
import { CambioPlan, pedirPlan } from './CambioPlan'
import { ConCupon } from './CodigoPlan'
import { Facturas } from './Facturas'
import { FormaPago } from './FormaPago'
import { useFacturacion } from './facturacion'
import { InsigniaPlan } from './piezas'
import { TarjetaPlan } from './TarjetaPlan'

/** Cuatro columnas para toda la página: lo que tienes, encima de lo que podrías tener. */
const HOJA = 'grid rounded-tarjeta border border-linea bg-papel sm:grid-cols-2 xl:grid-cols-4'
/**
 * The lines between cells follow the columns of HOJA: stacked, a top line on each but the first;
 * in two columns, a left line on the even ones and a top line from the third on; from xl, only
 * left lines, which suits a single row of four. Change the columns there and these rules have to
 * change too.
 */
const CASILLA = `relative border-linea p-4 text-sm/5 max-sm:not-first:border-t sm:max-xl:even:border-l
  sm:max-xl:nth-[n+3]:border-t xl:not-first:border-l`

/**
 * Nothing is drawn until both the account and its plan are there. Contenido can then treat them as
 * present, and its billing switch starts from the real account because it mounts only after that.
 */
export function PlanFacturacion() {
  const { usuario, plan } = useCuenta()
  return usuario && plan && <Contenido usuario={usuario} plan={plan} />
}

/**
 * Holds the state the blocks share: the billing switch, the plan picked for the dialog and the
 * message about the last change. Both ways of changing plan, the dialog and the direct activation,
 * end in trasCambiar.
 */
function Contenido({ usuario, plan }: { usuario: UsuarioPublico; plan: Plan }) {
  const { setUsuario } = useCuenta()
  // Read from the account only on mount. From then on it belongs to the switch, which changes the
  // prices compared and what the dialog starts with, not the account itself.
  const [anual, setAnual] = useState(usuario.facturacion === 'anual')
  // The plan handed to the dialog. It goes back to null both on closing and after a successful
  // change.
  const [elegido, setElegido] = useState<Plan | null>(null)
  const [hecho, setHecho] = useState<string>()
  // facturas and promo are undefined until their requests end. A failed one gives an empty list or
  // null, so neither stops the page from being drawn.
  const { facturas, promo, recargar } = useFacturacion()
  // Its div stays mounted even with nothing to say, merely hidden from sight, so the ref is ready
  // when a message arrives. The tabIndex of -1 lets code focus it without adding a stop for the
  // Tab key.
  const aviso = useRef<HTMLDivElement>(null)
  // El botón que lo pidió ya no está: el foco va a donde se cuenta.
  useEffect(() => {
    // Clearing the message also runs this effect, and the focus must not move then.
    if (hecho) aviso.current?.focus()
  }, [hecho])

  // Takes the account as the server returned it, puts it in the shared context and asks again for
  // invoices and code, since a change may add a charge or use up the code.
  function trasCambiar(cuenta: UsuarioPublico) {
    setUsuario(cuenta)
    recargar()
    setElegido(null)
    // Here plan is still the one from the render that created this function, even though
    // setUsuario has just been called. If the returned account has the same plan, only the billing
    // changed; otherwise the new plan is named.
    setHecho(
      cuenta.plan === plan.id
        ? 'Facturación actualizada.'
        : `¡Hecho! Ya tienes el plan ${planDe(cuenta.plan).nombre}. Recuerda: es una simulación, no se ha cobrado nada.`,
    )
  }
  /** Lo que se dijo del cambio anterior se va: el siguiente puede decir lo mismo. */
  function elegir(nuevo: Plan) {
    // Without this, a second identical text would leave the state equal, the effect would not run
    // and the focus would stay where it was.
    setHecho(undefined)
    setElegido(nuevo)
  }
  // The path without a dialog, for plans with no fixed price. TarjetaPlan offers it to admins
  // only.
  function activar(id: IdPlan) {
    setHecho(undefined)
    // The failure handler is the second argument of then, so it hears the request failing but not
    // an error thrown inside trasCambiar.
    pedirPlan(id, false).then(trasCambiar, (e: Error) => alert(e.message))
  }

  return (
    <>
      <div ref={aviso} tabIndex={-1} className={`outline-none ${hecho ? '' : 'sr-only'}`}>
        <Resultado ok={hecho} />
      </div>
      <Bloque titulo="Tu plan" texto={plan.lema}>
        {promo && <CodigoCuenta promo={promo} />}
        <TuPlan plan={plan} usuario={usuario} />
      </Bloque>
      <Bloque
        titulo="Compara los planes"
        texto={`Precios provisionales en dólares (USD). Impuestos según tu país, se calculan al pagar. En ${ESTE_VELMOT} los cambios de plan son una simulación: no se cobra nada.`}
        extra={<FormaPago anual={anual} onCambio={setAnual} textos={['Mensual', 'Anual · −20\u00A0%']} />}
      >
        <ul className={`${HOJA} mt-5`}>
          {PLANES.map(p => (
            <li key={p.id} className={`${CASILLA} flex flex-col max-xl:pb-7`}>
              <TarjetaPlan
                plan={p}
                actual={p.id === plan.id}
                anual={anual}
                admin={usuario.rol === 'admin'}
                onElegir={() => elegir(p)}
                onActivar={() => activar(p.id)}
              />
            </li>
          ))}
        </ul>
      </Bloque>
      <Bloque
        titulo="Facturas"
        texto={`Facturas simuladas de ${ESTE_VELMOT}: una por cada cobro simulado, con número propio que no se reutiliza. No son documentos válidos ni hubo cobro. Importes en dólares (USD), sin impuestos: se calcularán al pagar según tu país.`}
      >
        <Facturas facturas={facturas} plan={plan} />
      </Bloque>
      <CambioPlan
        plan={elegido}
        promoCuenta={promo}
        anualInicial={anual}
        onCerrar={() => setElegido(null)}
        onHecho={trasCambiar}
      />
    </>
  )
}

/** Cuánto descuenta y hasta cuándo. */
function CodigoCuenta({ promo }: { promo: PromoMia }) {
  // With desde the discount has already started, so its end date is given, as coming or as past
  // according to vigente. Without it the length is given instead: meses 1 reads "durante el primer
  // mes de pago", and 3 reads "durante los 3 primeros meses de pago".
  const { codigo, tipo, meses, desde, hasta, vigente } = promo
  const fin = hasta && fechaLarga(hasta)
  return (
    <div className="mb-3">
      <ConCupon>
        Código promocional <b className="font-mono">{codigo}</b>: {etiquetaPromo(promo)}
        {tipo === 'importe' ? ' en cada pago' : ' de descuento'}{' '}
        {desde
          ? vigente
            ? `hasta el ${fin}.`
            : `(terminó el ${fin}).`
          : `durante ${meses === 1 ? 'el primer mes' : `los ${meses} primeros meses`} de pago.`}
      </ConCupon>
    </div>
  )
}

interface PropsBloque {
  titulo: string
  texto: string
  /** Al otro lado del título. */
  extra?: ReactNode
  children: ReactNode
}
function Bloque({ titulo, texto, extra, children }: PropsBloque) {
  // Ties the section to its own heading for screen readers. Several blocks share the page, so a
  // fixed id would be repeated.
  const id = useId()
  return (
    <section aria-labelledby={id} className="mt-2">
      <div className="mb-3 flex flex-wrap items-end justify-between gap-x-8 gap-y-3">
        <div className="flex-[1_1_20rem]">
          <h2 id={id} className="font-display font-semibold text-xl">
            {titulo}
          </h2>
          <p className="max-w-3xl text-balance text-sm/5 text-tinta-suave">{texto}</p>
        </div>
        {extra}
      </div>
      {children}
    </section>
  )
}

/**
 * Sets the limits of the plan against what the account has used. Limits come with the plan and
 * show at once; the usage has its own request, and until it arrives each bar gets an undefined
 * valor.
 */
function TuPlan({ plan, usuario }: { plan: Plan; usuario: UsuarioPublico }) {
  // Separate from useFacturacion: its recargar does not repeat this request.
  const { datos: uso } = useCarga<UsoPlan>('/cuenta/plan/uso')
  const { presentaciones, participantes, colaboradores } = plan.limites
  return (
    <ul className={`${HOJA} text-tinta-suave`}>
      <li className={CASILLA}>
        <InsigniaPlan plan={plan.id} nombre={plan.nombre} />
        <Precio plan={plan} usuario={usuario} />
      </li>
      <li className={CASILLA}>
        <BarraUso etiqueta="Presentaciones" valor={uso?.presentaciones} limite={presentaciones} />
      </li>
      <li className={CASILLA}>
        <BarraUso
          etiqueta="Participantes en tu última sesión"
          valor={uso?.participantes}
          limite={participantes}
          vacio="Aún no has presentado"
        />
      </li>
      <li className={CASILLA}>
        <BarraUso
          etiqueta="Colaboradores por presentación"
          valor={uso?.colaboradores}
          limite={colaboradores}
        />
      </li>
    </ul>
  )
}

function Precio({ plan: { precioMes, precioMesAnual }, usuario }: { plan: Plan; usuario: UsuarioPublico }) {
  const cifra = 'block font-display font-semibold text-tinta'
  // Catches both 0 and null, which mean different things: 0 is the free plan and null a price to
  // be agreed.
  if (!precioMes)
    return (
      <p className={`mt-2 text-xl ${cifra}`}>{precioMes === 0 ? 'Gratis para siempre' : 'Precio a medida'}</p>
    )
  // Follows the billing of the account, not the switch of the comparison, so trying the switch
  // does not alter what the account is said to pay. With precioMes 10 and precioMesAnual 8, an
  // annual account sees 8; if the annual price is null it sees 10.
  const alMes = usuario.facturacion === 'anual' ? (precioMesAnual ?? precioMes) : precioMes
  return (
    <p className="mt-1">
      <b className={`text-[2rem]/[1.15] ${cifra}`}>{formatearDinero(alMes)}</b> al mes · facturación{' '}
      {usuario.facturacion}
    </p>
  )
}
