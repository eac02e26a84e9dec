/*
 * Draws the card of one plan: name, motto, price, payment note, button and highlights. The plan
 * and the chosen billing decide the price and its note, while the plan id and the session decide
 * what the button says and where it leads. The button's two functions are exported and depend only
 * on their arguments and imported constants.
 */
import { ArrowRight, Check, Mail } from 'lucide-react'
import { type Facturacion, type IdPlan, importeCobro, type Plan, RUTAS_CUENTA } from '#shared/cuentas'
import { formatearDinero } from '#shared/moneda'
import { rellenar } from '@/components/comun/rellenar'
import { IDIOMAS_WEB, type IdiomaWeb } from '../configIdiomas'
import { CORREO_CONTACTO } from '../contacto'
import { BOTON, NOTA, TARJETA, TARJETA_ELEGIDA, TITULO } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import type { TextosWeb } from '../textos/tipo'

type Textos = TextosWeb['precios']

/**
 * The order of cases matches destinoPlan, and both must change together or the label would promise
 * one place and the link open another.
 */
export function textoBotonPlan(id: IdPlan, conSesion: boolean, t: Textos): string {
  if (id === 'empresa') return t.botonEmpresa
  if (id === 'gratis') return conSesion ? t.irPanel : t.empiezaGratis
  return rellenar(conSesion ? t.cambiarA : t.elegir, { plan: t.planes[id].nombre })
}

export function destinoPlan(id: IdPlan, conSesion: boolean, t: Textos): string {
  // The subject is encoded because a space, an & or an accent in the translated text would
  // otherwise break the mail link.
  if (id === 'empresa') return `mailto:${CORREO_CONTACTO}?subject=${encodeURIComponent(t.asuntoEmpresa)}`
  if (id === 'gratis') return conSesion ? RUTAS_CUENTA.panel : RUTAS_CUENTA.registro
  // A visitor without a session must register first, so the chosen plan travels in the query: an
  // id of pro would add ?plan=pro. With a session, the link goes to the plan route without naming
  // the choice.
  return conSesion ? RUTAS_CUENTA.plan : `${RUTAS_CUENTA.registro}?plan=${id}`
}

interface Props {
  plan: Plan
  facturacion: Facturacion
  conSesion: boolean
  /** Es el plan de quien mira. */
  actual: boolean
  t: Textos
  idioma: IdiomaWeb
}

/** Sus partes comparten filas con las de las demás tarjetas, ocupe lo que ocupe cada texto. */
export function TarjetaPlan({ plan, facturacion, conSesion, actual, t, idioma }: Props) {
  const { id, recomendado = false } = plan
  const { nombre, lema, destacados } = t.planes[id]
  // Both prices are per month, even when billing is yearly. Null means there is no public price
  // and the card says it is made to measure; 0 is a real price and is written as money.
  const precio = facturacion === 'anual' ? plan.precioMesAnual : plan.precioMes
  const dinero = (importe: number) => formatearDinero(importe, IDIOMAS_WEB[idioma].locale)

  // Null and zero are settled before billing is looked at, so a plan without a price or a free one
  // keeps its note when the choice changes. Yearly billing shows the whole charge for the year,
  // not the monthly figure. The result is later cut at each ' · ', so the pieces can wrap
  // separately.
  function nota() {
    if (precio === null) return t.presupuesto
    if (precio === 0) return t.paraSiempre
    if (facturacion === 'mensual') return t.facturadoMes
    return rellenar(t.alAno, { precio: dinero(importeCobro(id, 'anual') ?? 0) })
  }

  // The card has six direct children, one for each row it spans in the parent grid. Adding or
  // removing one means changing row-span-6 too, or the parts stop lining up between cards.
  return (
    <article
      aria-labelledby={`plan-${id}`}
      className={`row-span-6 grid grid-rows-subgrid gap-y-0 px-5 py-6 ${
        recomendado
          ? `${TARJETA_ELEGIDA} max-md:mb-3 max-lg:mr-2 md:max-lg:mb-6 lg:-mx-0.5 lg:-my-5 lg:py-10.5`
          : `${TARJETA} md:max-lg:mb-4`
      }`}
    >
      <h2
        id={`plan-${id}`}
        className={`${TITULO} flex flex-wrap items-center gap-x-2 gap-y-1 text-[1.75rem]`}
      >
        {nombre}
        {recomendado && <Insignia>{t.recomendado}</Insignia>}
        {actual && <Insignia>{t.tuPlan}</Insignia>}
      </h2>
      <p className="mt-1.5 text-balance leading-snug lg:[text-wrap-style:auto]">{lema}</p>
      <p className="mt-5 lg:whitespace-nowrap">
        <b
          className={`${TITULO} whitespace-nowrap text-[2.125rem]/tight tracking-[-0.05em] lg:max-xl:text-[1.75rem]`}
        >
          {precio === null ? t.aMedida : dinero(precio)}
        </b>{' '}
        {precio !== null && (
          <span className="whitespace-nowrap font-semibold text-[0.9375rem]">{t.porMes}</span>
        )}
      </p>
      <p className={`${NOTA} mt-2 overflow-x-clip leading-snug`}>
        {/* El punto que abre una línea queda fuera de ella */}
        <span className="-ml-4 flex flex-wrap">
          {nota()
            .split(' · ')
            .map(parte => (
              <span key={parte} className="relative pl-4">
                <span className="absolute left-0 w-4 text-center">{' · '}</span>
                {parte}
              </span>
            ))}
        </span>
      </p>
      <EnlaceWeb
        href={destinoPlan(id, conSesion, t)}
        className={`${recomendado ? BOTON.primario : BOTON.secundario} mt-5 w-full self-end px-3 lg:max-xl:text-base`}
      >
        {id === 'empresa' && <IconoWeb icono={Mail} className="icono-boton size-5" />}
        {textoBotonPlan(id, conSesion, t)}
        {recomendado && <IconoWeb icono={ArrowRight} className="icono-boton size-5" />}
      </EnlaceWeb>
      <ul className="mt-6 text-base/snug">
        {destacados.map(texto => (
          <li key={texto} className="flex gap-2 py-1.5">
            <IconoWeb icono={Check} className="size-5" />
            {texto}
          </li>
        ))}
      </ul>
    </article>
  )
}

/**
 * A card may carry two of these at once, when the recommended plan is also the user's own.
 */
const Insignia = ({ children }: { children: string }) => (
  <span className="rounded-full bg-limon px-2.5 py-1.5 font-sans font-semibold text-sm/none tracking-normal">
    {children}
  </span>
)
