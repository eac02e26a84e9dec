'use client'
import { useState } from 'react'
import type { InformeLicencias, ResumenVendedor } from '#shared/ventas'
import { ESTE_VELMOT } from '@/components/comun/internet'
import { Cargando } from '../CabeceraSeccion'
import { useVentas } from './api'
import { Licencias } from './Licencias'
import { PaginaVentas } from './PaginaVentas'
import { SelectorVendedor } from './SelectorVendedor'

/** Todas las licencias, o las de un vendedor. */
export function GestionLicencias() {
  // The chosen vendor lives here because two things depend on it: the selector, which shows it
  // through valor, and the path of the licence request below.
  const [vendedor, setVendedor] = useState('')
  // Only datos is read from this request, so the selector gets an empty list until the vendors
  // arrive, and a failure here never replaces the page.
  const vendedores = useVentas<ResumenVendedor[]>('/admin/vendedores', '').datos ?? []
  // The query is added only while a vendor is chosen. Encoding keeps the value in one piece: "a&b"
  // becomes ?vendedor=a%26b, where a bare & would start another parameter.
  const { datos, error, alDia } = useVentas<InformeLicencias>(
    `/admin/licencias${vendedor && `?vendedor=${encodeURIComponent(vendedor)}`}`,
    'No se han podido cargar las licencias.',
  )
  // Data already held stays on screen, and the section is marked busy while alDia is false;
  // Cargando appears only when there is no datos at all.
  return (
    <PaginaVentas
      titulo="Licencias vendidas"
      subtitulo="Cada cuenta traída por un vendedor: plan, código usado, lo cobrado y la comisión."
      actual="licencias"
      error={error}
    >
      <div className="max-w-sm">
        <SelectorVendedor
          etiqueta="Vendedor"
          ninguno="Todos los vendedores"
          vendedores={vendedores}
          valor={vendedor}
          onElegir={setVendedor}
        />
      </div>
      <section aria-label="Licencias" aria-busy={!alDia}>
        {datos ? <Licencias datos={datos} admin /> : <Cargando />}
      </section>
      {datos && (
        <p className="text-sm text-tinta-suave">
          Cobros simulados en {ESTE_VELMOT}. Los vendedores ven sus licencias con el nombre de pila y el
          correo parcial de cada cliente.
        </p>
      )}
    </PaginaVentas>
  )
}
