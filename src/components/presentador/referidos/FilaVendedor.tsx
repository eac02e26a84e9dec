/*
 * Draws one seller as a table row, with sales figures, an editable commission and a switch between
 * active and inactive. The row sends nothing by itself: both actions hand the parent's hacer a
 * message function, the seller's path, PATCH and a body holding just the changed field. The typed
 * commission is the only local state; everything else is read from vendedor, so a saved change
 * shows once the parent passes new data.
 */
import { useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import { escribirNumero, leerNumero } from '#shared/numeros'
import { RUTAS_REFERIDOS } from '#shared/referidos'
import type { ResumenVendedor } from '#shared/ventas'
import { porCiento } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { CLASE_CAMPO } from '@/components/ui/Campos'
import { Enlace } from '../Enlace'
import type { Hacer } from './api'
import { Correo } from './Correo'
import { CAMPO_NUMERO } from './formatos'

interface Props {
  vendedor: ResumenVendedor
  /**
   * Blocks Guardar and the activate button, so neither can start another action meanwhile. The
   * commission field stays editable.
   */
  ocupado: boolean
  /**
   * The message is passed as a function, but it closes over the vendedor of the render in which
   * the click happened. For an active seller v.activo is therefore still true inside it, which
   * selects the 'desactivado' text.
   */
  hacer: Hacer
}

/** Lo que vende, con su comisión para cambiarla. */
export function FilaVendedor({ vendedor: v, ocupado, hacer }: Props) {
  // Seeded on mount and not updated by later props. Guardar appears while the number read from
  // this text differs from v.comision: with 20 stored, typing 25 shows it, and it goes away when
  // 25 comes back as the stored value or 20 is typed again. The comparison is between numbers, but
  // the body sends the text as typed.
  const [comision, setComision] = useState(escribirNumero(v.comision))
  // Shared by the commission and activation requests, which differ only in their body. The id is
  // encoded so that it remains one path segment.
  const ruta = `/admin/vendedores/${encodeURIComponent(v.usuarioId)}`
  return (
    <tr className={v.activo ? undefined : 'opacity-60'}>
      <th scope="row">
        <span className="nombre-ajeno" title={v.nombre}>
          {v.nombre}
        </span>
        <small title={v.correo}>
          <Correo>{v.correo}</Correo>
        </small>
        {!v.activo && <small className="font-bold text-error!">Desactivado</small>}
      </th>
      <td className="escrito">
        <code>{v.codigo}</code>
      </td>
      <td className="cifra">
        <span className="inline-grid gap-1">
          <input
            {...CAMPO_NUMERO}
            aria-label={`Comisión de ${v.nombre} (%)`}
            value={comision}
            onChange={e => setComision(e.target.value)}
            className={`${CLASE_CAMPO} w-20! text-right`}
          />
          {leerNumero(comision) !== v.comision && (
            <Boton
              type="button"
              variante="secundario"
              tamano="sm"
              className="px-2!"
              disabled={ocupado}
              onClick={() =>
                hacer(
                  () =>
                    `Comisión de ${v.nombre}: ${porCiento(leerNumero(comision))}. Se aplica a los cobros nuevos.`,
                  ruta,
                  'PATCH',
                  { comision },
                )
              }
            >
              Guardar
            </Boton>
          )}
        </span>
      </td>
      <td className="cifra">{v.visitas}</td>
      <td className="cifra">{v.registros}</td>
      <td className="cifra">{v.clientesPago}</td>
      <td className="cifra">{formatearDinero(v.ventas)}</td>
      <td className="cifra">
        <b>{formatearDinero(v.comisionLista)}</b>
        {v.comisionPendiente > 0 && (
          <small className="whitespace-normal">
            +&nbsp;{formatearDinero(v.comisionPendiente)} <span className="inline-block">en garantía</span>
          </small>
        )}
      </td>
      <td>
        <span className="acciones-venta">
          <Enlace href={RUTAS_REFERIDOS.vendedor(v.usuarioId)} className="text-primario">
            Ver panel
          </Enlace>
          <button
            type="button"
            disabled={ocupado}
            onClick={() =>
              hacer(
                () =>
                  v.activo
                    ? `${v.nombre} desactivado: su enlace deja de sumar.`
                    : `${v.nombre} vuelve a estar activo.`,
                ruta,
                'PATCH',
                { activo: !v.activo },
              )
            }
          >
            {v.activo ? 'Desactivar' : 'Activar'}
          </button>
        </span>
      </td>
    </tr>
  )
}
