'use client'
import { Pause, Pencil, Play, Plus, Users } from 'lucide-react'
import { useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import { descripcionPromo, type PromoAdmin, type UsoPromo } from '#shared/promos'
import type { ResumenVendedor } from '#shared/ventas'
import { porCiento } from '@/components/resultados/cifras'
import { Dialogo } from '@/components/ui/Dialogo'
import { BOTON_PRINCIPAL, Cargando, EstadoVacio } from '../CabeceraSeccion'
import { fechaCorta } from '../fechas'
import { Avisos } from '../Resultado'
import { Tabla } from '../Tabla'
import { useEnvio } from '../useEnvio'
import { pedirVentas, useVentas } from './api'
import { Correo } from './Correo'
import { DialogoPromo } from './DialogoPromo'
import { EstadoPromoChip } from './EstadoChip'
import { fechaDia } from './formatos'
import { Nota, PaginaVentas } from './PaginaVentas'

/** Los códigos que dan descuento: crearlos, cambiarlos, pausarlos y ver quién los usó. */
export function GestionPromos() {
  // Three cases are told apart later: no lista yet shows Cargando, an empty one shows the
  // invitation to create a code, and anything else shows the table.
  const {
    datos: lista,
    error,
    recargar,
  } = useVentas<PromoAdmin[]>('/admin/promos', 'No se ha podido cargar la lista.')
  // The whole result is kept, not just datos, because guardado also needs its recargar. Its error
  // is not read, so without vendors the page still works and DialogoPromo gets an empty list.
  const vendedores = useVentas<ResumenVendedor[]>('/admin/vendedores', '')
  // One state covers three situations of DialogoPromo: null for closed, 'nuevo' for creating, and
  // a promo for editing that row.
  const [abierto, setAbierto] = useState<PromoAdmin | 'nuevo' | null>(null)
  // Holds the promo whose uses are being shown; the second dialog is open exactly while this is
  // not null.
  const [usosDe, setUsosDe] = useState<PromoAdmin | null>(null)
  // enviando disables the pause buttons of all rows at once, so a second toggle cannot be started
  // from the table while one is still being sent.
  const { enviando, final, enviar, olvidar } = useEnvio()

  // DialogoPromo calls this through onGuardado and passes the message to show; nothing is sent
  // from here, only reloaded.
  const guardado = (texto: string) => {
    setAbierto(null)
    // Not awaited: the vendors refresh on their own, and the message below waits only for the list
    // of codes.
    vendedores.recargar()
    // Resolves to texto after the reload, so the message is not given before the new list has been
    // asked for and the call has ended.
    enviar(() => recargar().then(() => texto))
  }
  // Works from the row as it was drawn when the button was pressed, so activo is the state before
  // the change throughout this function.
  const alternar = ({ id, codigo, activo }: PromoAdmin) =>
    enviar(async () => {
      // Sends the opposite of the drawn state: a row with activo true sends false. It has to
      // finish before the reload, which could otherwise bring back the old state. If it rejects,
      // neither the reload nor the success text is reached.
      await pedirVentas('No se ha podido cambiar. Vuelve a intentarlo.', `/admin/promos/${id}`, 'PATCH', {
        activo: !activo,
      })
      // Awaited so that the message is returned only after the reload; the row's button takes its
      // label and icon from p.activo in the reloaded list, not from a local copy.
      await recargar()
      // The branches look inverted because activo is still the old value: true means the code has
      // just been paused, false that it has just been resumed.
      return activo
        ? `${codigo} en pausa: nadie más puede usarlo hasta que lo reanudes.`
        : `${codigo} vuelve a estar activo.`
    })
  // Built once and placed twice, in the page header and in the empty state. With no codes yet both
  // copies are on screen, and either one opens the same dialog.
  const nuevo = (
    <button
      type="button"
      aria-haspopup="dialog"
      onClick={() => setAbierto('nuevo')}
      className={BOTON_PRINCIPAL}
    >
      <Plus className="icono-boton size-4.5" strokeWidth={2.5} aria-hidden="true" /> Nuevo código
    </button>
  )

  // In the table, comision and maxUsos are compared with null instead of being tested for truth,
  // because 0 is a value worth showing: a vendor's code with comision 0 still gets its commission
  // line. With usos 3 and maxUsos 10 the cell reads "3 de 10"; with maxUsos null it reads just
  // "3". The discount line appears only when descontado is above 0. Each action repeats the code
  // in hidden text, so a screen reader can tell the buttons of one row from those of another.
  return (
    <PaginaVentas
      titulo="Códigos promocionales"
      subtitulo="Descuentos para captar clientes, sueltos o ligados a un vendedor."
      accion={nuevo}
      actual="promos"
      error={error}
    >
      <Nota>
        Cada código da un descuento en los primeros meses de pago: un <b>porcentaje</b> o un{' '}
        <b>importe fijo</b> (dólares menos en cada pago de esos meses; nunca deja un pago por debajo de 0). Se
        usa una vez por cuenta, al registrarse o al cambiar de plan. Si lo asignas a un vendedor, la cuenta
        pasa a ser suya (aunque viniera por el enlace de otro vendedor: el código manda), sus ventas salen en
        su panel y la comisión se calcula sobre lo que se paga con el descuento. Cobros simulados.
      </Nota>
      <Avisos final={final} olvidar={olvidar} />
      {!lista ? (
        <Cargando />
      ) : lista.length === 0 ? (
        <EstadoVacio
          titulo="Aún no hay códigos promocionales"
          texto="Crea uno para una campaña (por ejemplo, VERANO25: 25&nbsp;% durante 3 meses, o BIENVENIDA: 20&nbsp;US$ menos en el primer pago) o dale a un vendedor su propio código para que lo reparta."
          acciones={nuevo}
        />
      ) : (
        <section>
          <h2>
            Tus códigos <span>({lista.length})</span>
          </h2>
          <Tabla
            nombre="Códigos promocionales"
            columnas={[
              'Código',
              'Descuento',
              'Asignado a',
              '→Usos',
              'Caduca',
              '→Cobrado',
              'Estado',
              'Acciones',
            ]}
            filas={lista}
            fila={p => (
              <tr key={p.id}>
                <th scope="row">
                  <code className="text-base">{p.codigo}</code>
                </th>
                <td className="min-w-34 text-balance">{descripcionPromo(p)}</td>
                <td className="escrito">
                  {p.vendedorNombre ? (
                    <span className="nombre-ajeno" title={p.vendedorNombre}>
                      {p.vendedorNombre}
                    </span>
                  ) : (
                    <i>Ninguno</i>
                  )}
                  {p.vendedorNombre && p.comision !== null && <small>Comisión {porCiento(p.comision)}</small>}
                </td>
                <td className="cifra">
                  {p.usos}
                  {p.maxUsos !== null && <i> de {p.maxUsos}</i>}
                </td>
                <td className="whitespace-nowrap">{p.caducaEn ? fechaDia(p.caducaEn) : <i>Sin fecha</i>}</td>
                <td className="cifra">
                  <b>{formatearDinero(p.ventas)}</b>
                  {p.descontado > 0 && (
                    <small className="whitespace-normal">−{formatearDinero(p.descontado)} de descuento</small>
                  )}
                </td>
                <td>
                  <EstadoPromoChip estado={p.estado} />
                </td>
                <td>
                  <span className="acciones-venta">
                    <button
                      type="button"
                      aria-haspopup="dialog"
                      onClick={() => setAbierto(p)}
                      className="text-primario"
                    >
                      <Pencil className="icono-boton size-4" aria-hidden="true" /> Editar
                      <span className="sr-only"> {p.codigo}</span>
                    </button>
                    <button type="button" disabled={enviando} onClick={() => alternar(p)}>
                      {p.activo ? (
                        <Pause className="icono-boton size-4" aria-hidden="true" />
                      ) : (
                        <Play className="icono-boton size-4" aria-hidden="true" />
                      )}{' '}
                      {p.activo ? 'Pausar' : 'Reanudar'}
                      <span className="sr-only"> {p.codigo}</span>
                    </button>
                    <button
                      type="button"
                      aria-haspopup="dialog"
                      disabled={p.usos === 0}
                      onClick={() => setUsosDe(p)}
                    >
                      <Users className="icono-boton size-4" aria-hidden="true" /> Ver usos
                      <span className="sr-only"> de {p.codigo}</span>
                    </button>
                  </span>
                </td>
              </tr>
            )}
          />
        </section>
      )}
      <DialogoPromo
        promo={abierto}
        vendedores={vendedores.datos ?? []}
        onCerrar={() => setAbierto(null)}
        onGuardado={guardado}
      />
      <Dialogo
        abierto={usosDe !== null}
        titulo={`Usos de ${usosDe?.codigo}`}
        onCerrar={() => setUsosDe(null)}
        ancho="36rem"
      >
        {usosDe && <Usos promo={usosDe} />}
      </Dialogo>
    </PaginaVentas>
  )
}

/**
 * Kept as its own component because it calls a hook. It is mounted only while usosDe holds a
 * promo, so useVentas runs for that promo alone; inside GestionPromos the hook could not be called
 * conditionally.
 */
function Usos({ promo: { id, codigo } }: { promo: PromoAdmin }) {
  // The path uses the id, while codigo serves only to name the table for the reader.
  const { datos, error } = useVentas<UsoPromo[]>(
    `/admin/promos/${id}/usos`,
    'No se ha podido cargar la lista.',
  )
  // This must come before the length is read, since datos is missing until the answer arrives. The
  // error goes to Cargando, so a failure stays inside the dialog; the errors given to PaginaVentas
  // replace the whole page instead.
  if (!datos) return <Cargando fallo={error} />
  // The button that opens the dialog is disabled when the row has 0 uses, so this text is reached
  // only when the answer is empty although the row's count was not.
  if (!datos.length) return <p>Nadie ha usado este código todavía.</p>
  // The row key joins the address and the date because no id is used here: the same account on two
  // dates gives two different keys, but both values repeated together would clash.
  return (
    <Tabla
      nombre={`Cuentas que han usado ${codigo}`}
      columnas={['Cuenta', 'Fecha', 'Plan ahora']}
      filas={datos}
      fila={u => (
        <tr key={`${u.correo} ${u.fecha}`}>
          <th scope="row">
            {u.nombre}
            <small>
              <Correo>{u.correo}</Correo>
            </small>
          </th>
          <td>{fechaCorta(u.fecha)}</td>
          <td>{u.plan}</td>
        </tr>
      )}
    />
  )
}
