'use client'
import { FlaskConical } from 'lucide-react'
import { formatearDinero, sumarDinero } from '#shared/moneda'
import type { ResumenVendedor } from '#shared/ventas'
import { contar } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { Cargando } from '../CabeceraSeccion'
import { Avisos } from '../Resultado'
import { Tabla } from '../Tabla'
import { useEnvio } from '../useEnvio'
import { AltaVendedor } from './AltaVendedor'
import { type Hacer, pedirVentas, useVentas } from './api'
import { FilaVendedor } from './FilaVendedor'
import { Nota, PaginaVentas } from './PaginaVentas'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'

/** Quién vende, cuánto, y lo que se les debe. */
export function GestionVendedores() {
  // This recargar is used in two ways: hacer calls it after each successful request, and
  // AltaVendedor receives it directly as onAlta.
  const {
    datos: lista,
    error,
    recargar,
  } = useVentas<ResumenVendedor[]>('/admin/vendedores', 'No se ha podido cargar la lista.')
  // The header button and every row share this one enviando, so while a request is running the
  // button shows as loading and all the rows are told they are busy.
  const { enviando, final, enviar, olvidar } = useEnvio()
  // The single route for actions on this page. decir turns the answer into the message, and the
  // remaining arguments go on to pedirVentas in order. For the simulation these are
  // '/admin/simular-mes' and 'POST'; an answer with cobros 3 makes decir build its text from
  // contar(3, 'cobro').
  const hacer: Hacer = (decir, ...peticion) =>
    enviar(async () => {
      // The text is made from the answer itself, before reloading, so it does not depend on the
      // new list. A rejected request ends the function here: no reload and no success message.
      const texto = decir(await pedirVentas('No se ha podido hacer. Vuelve a intentarlo.', ...peticion))
      // Awaited so that the success text is returned only when the reload has ended.
      await recargar()
      return texto
    })
  // The argument is limited to four money fields of ResumenVendedor, so a count such as the visits
  // cannot be formatted as money by mistake. Before the list loads it adds up an empty array.
  const total = (cual: 'ventas' | 'comisionLista' | 'comisionPendiente' | 'comisionPagada') =>
    formatearDinero(sumarDinero((lista ?? []).map(v => v[cual])))

  // An empty team and a list still loading are kept apart: !lista shows Cargando, length 0 the
  // invitation to add someone. AltaVendedor sits outside that choice, so a first vendor can be
  // added while the table is absent.
  return (
    <PaginaVentas
      titulo="Vendedores"
      subtitulo="Quién trae clientes, cuánto venden y qué comisiones hay que pagar."
      accion={
        <Boton
          type="button"
          variante="secundario"
          tamano="sm"
          cargando={enviando}
          onClick={() =>
            hacer<{ cobros: number }>(
              r => `Simulado: ${contar(r.cobros, 'cobro')} de renovación mensual.`,
              '/admin/simular-mes',
              'POST',
            )
          }
        >
          <FlaskConical className="icono-boton size-4.5" aria-hidden="true" />
          Simular cobros del mes
        </Boton>
      }
      actual="vendedores"
      error={error}
    >
      <Nota>
        Versión local: los cobros son <b>simulados</b>. Los pagos a vendedores se anotan en la pestaña «Pagos»
        (con fecha y referencia) cuando el vendedor solicita el cobro; el pago real lo haces tú fuera de
        Velmot.
      </Nota>
      <section aria-label="Resumen">
        <Metricas cuantas={4}>
          <TarjetaMetrica titulo="Ventas traídas" valor={total('ventas')} />
          <TarjetaMetrica destacada titulo="Por pagar ahora" valor={total('comisionLista')} />
          <TarjetaMetrica titulo="En garantía" valor={total('comisionPendiente')} />
          <TarjetaMetrica titulo="Ya pagado" valor={total('comisionPagada')} />
        </Metricas>
      </section>
      <Avisos final={final} olvidar={olvidar} />
      <section>
        <h2>Tu equipo de ventas</h2>
        {!lista ? (
          <Cargando />
        ) : lista.length === 0 ? (
          <p className="text-tinta-suave">Aún no hay vendedores. Da de alta al primero abajo.</p>
        ) : (
          <Tabla
            nombre="Tu equipo de ventas"
            columnas={[
              'Vendedor',
              'Código',
              '→Comisión',
              '→Visitas',
              '→Cuentas',
              '→De pago',
              '→Ventas',
              '→Por pagar',
              'Acciones',
            ]}
            filas={lista}
            fila={v => <FilaVendedor key={v.usuarioId} vendedor={v} ocupado={enviando} hacer={hacer} />}
          />
        )}
      </section>
      <AltaVendedor onAlta={recargar} />
    </PaginaVentas>
  )
}
