/*
 * Sums up the prices on the home page: a short text with a link to the full page, and beside it a
 * card for each of the plans chosen here. Limits and prices come from the shared account data, so
 * they aren't written again in the texts, which supply only names and wording.
 */
import { PLANES, precioAlMes } from '#shared/cuentas'
import { formatearDinero } from '#shared/moneda'
import { rellenar } from '@/components/comun/rellenar'
import { BOTON, CONTENEDOR, NOTA, TITULO_MENOR } from '../estilosWeb'
import { EnlaceWeb } from '../marco/EnlaceWeb'
import { Personas } from '../Personas'
import { type PropsPortada, Titular } from './piezas'

/**
 * In the order of the cards. Each id has to be known to `PLANES`, to `precioAlMes` and to the plan
 * names in the texts.
 */
const RESUMIDOS = ['gratis', 'pro', 'equipo'] as const

export function Precios({ t, numero }: PropsPortada) {
  const { precios } = t.portada
  // Read back from the formatter, so amounts and numbers of people follow the same locale.
  const { locale } = numero.resolvedOptions()
  return (
    <section id="precios" aria-labelledby="t-precios" className={`${CONTENEDOR} scroll-mt-4`}>
      <div className="cristal-claro grid grid-cols-1 gap-x-14 gap-y-6 rounded-burbuja p-5 pt-7 lg:p-12 xl:grid-cols-[21rem_1fr]">
        <div className="flex flex-col items-start gap-5">
          <Titular id="t-precios" etiqueta={precios.etiqueta} titulo={precios.titulo} />
          <p>{precios.texto}</p>
          <EnlaceWeb href="/precios" className={BOTON.secundario}>
            {precios.boton}
          </EnlaceWeb>
          <p className={`${NOTA} xl:mt-auto`}>{precios.nota}</p>
        </div>
        <ul className="grid grid-cols-1 gap-4 md:grid-cols-3">
          {RESUMIDOS.map(id => {
            const plan = PLANES.find(p => p.id === id)
            // Were the plan not in the list, the card would count 0 people and carry no
            // `data-recomendado`.
            const personas = plan?.limites.participantes ?? 0
            // The monthly price when paying by the year, which is why a paid plan says
            // `precios.desde`. A price of 0 counts as false and picks `precios.gratis`, yet the
            // amount is still written below it.
            const precio = precioAlMes(id, 'anual')
            return (
              <li key={id} className="tarifa" data-recomendado={plan?.recomendado}>
                <div>
                  <h3 className={TITULO_MENOR}>{t.precios.planes[id].nombre}</h3>
                  <p>{precio ? precios.desde : precios.gratis}</p>
                  <p className="my-3">
                    <b className="titulo-sobrio text-[2rem]/none">{formatearDinero(precio, locale)}</b>{' '}
                    <span className="whitespace-nowrap font-semibold text-[0.9375rem] max-md:mt-1 max-md:block">
                      {t.precios.porMes}
                    </span>
                  </p>
                </div>
                <Personas cuantas={personas} />
                <p>{rellenar(precios.personas, { n: numero.format(personas) })}</p>
              </li>
            )
          })}
        </ul>
      </div>
    </section>
  )
}
