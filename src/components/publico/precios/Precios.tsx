'use client'
import { useState } from 'react'
import { type Facturacion, PLANES } from '#shared/cuentas'
import { CONTENEDOR, NOTA } from '../estilosWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { useSesion } from '../sesion'
import { TextoRico } from '../TextoRico'
import { useYaPuesto } from '../yaPuesto'
import { TablaComparativa } from './TablaComparativa'
import { TarjetaPlan } from './TarjetaPlan'

/**
 * The order in which the two choices appear. Keeping the values literal lets each one serve as
 * radio value, as state and as the key of its label in t.
 */
const FACTURACIONES = ['mensual', 'anual'] as const satisfies Facturacion[]

/** Tarjetas y tabla son una sola rejilla: cada plan baja por su columna. */
export function Precios() {
  const { precios: t } = useTextos()
  const idioma = useIdiomaWeb()
  // Without a user, conSesion is false and no card is marked as the current plan, since undefined
  // equals no plan id.
  const usuario = useSesion()
  // One state decides the checked radio, the savings message and the price on each card. It begins
  // as yearly.
  const [facturacion, setFacturacion] = useState<Facturacion>('anual')
  // This ref goes on the monthly radio alone. When the hook hands over that input already checked,
  // the state follows it to monthly; the yearly one needs no such step because the state starts
  // there.
  const mensual = useYaPuesto<HTMLInputElement>(({ checked }) => checked && setFacturacion('mensual'))
  // On xl screens the payment choice and the price note share the first column and row, one at the
  // top and the other at the bottom, with the cards beside them. The list items use display:
  // contents so that the cards themselves become items of the list's grid, which their subgrid
  // rows depend on. Below xl the blocks stack in source order.
  return (
    <>
      <div
        className={`${CONTENEDOR} grid grid-cols-[minmax(0,1fr)] gap-x-4 gap-y-8 lg:gap-y-12 xl:grid-cols-[13rem_minmax(0,1fr)]`}
      >
        <fieldset className="grid max-w-md grid-cols-[auto_auto] content-start gap-2 xl:col-start-1 xl:row-start-1 xl:grid-cols-1">
          <legend className="sr-only">{t.formaPago}</legend>
          {FACTURACIONES.map(cada => (
            <label
              key={cada}
              className="relative flex min-h-12 cursor-pointer items-center justify-between gap-2 rounded-full border-2 border-tinta/20
                bg-papel pr-2 pl-4 font-display font-semibold text-base/tight has-checked:border-tinta has-checked:bg-tinta sm:text-lg/tight
                has-checked:text-papel has-focus-visible:outline-3 has-focus-visible:outline-offset-3"
            >
              <input
                ref={cada === 'mensual' ? mensual : undefined}
                type="radio"
                name="facturacion"
                value={cada}
                checked={facturacion === cada}
                onChange={() => setFacturacion(cada)}
                className="absolute inset-0 size-full cursor-pointer opacity-0"
              />
              {t[cada]}
              {cada === 'anual' && (
                <span className="whitespace-nowrap rounded-full bg-limon px-2.5 py-1.5 font-sans text-[0.9375rem]/none text-tinta">
                  {t.descuentoAnual}
                </span>
              )}
            </label>
          ))}
          <p role="status" className="col-span-full mt-1 text-balance">
            {facturacion === 'anual' ? t.ahorroAnual : t.ahorroMensual}
          </p>
        </fieldset>
        <ul className="grid gap-x-4 max-md:gap-y-4 md:grid-cols-2 lg:grid-cols-4 xl:row-start-1">
          {PLANES.map(plan => (
            <li key={plan.id} className="contents">
              <TarjetaPlan
                plan={plan}
                facturacion={facturacion}
                conSesion={Boolean(usuario)}
                actual={usuario?.plan === plan.id}
                t={t}
                idioma={idioma}
              />
            </li>
          ))}
        </ul>
        <p className={`${NOTA} xl:col-start-1 xl:row-start-1 xl:self-end`}>
          <TextoRico texto={t.notaPrecios} idioma={idioma} />
        </p>
      </div>
      <TablaComparativa t={t.comparativa} nombres={t.planes} idioma={idioma} />
    </>
  )
}
