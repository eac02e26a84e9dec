'use client'
import { FlaskConical } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import { LIMITES_PROMO } from '#shared/promos'
import { REGLAS_REFERIDOS, RUTAS_REFERIDOS } from '#shared/referidos'
import type { ResumenVendedor, Vendedor } from '#shared/ventas'
import { porCiento, suma } from '@/components/resultados/cifras'
import { Boton } from '@/components/ui/Boton'
import { CampoConEtiqueta, CLASE_CAMPO } from '@/components/ui/Campos'
import { ICONO_BOTON } from '../CabeceraSeccion'
import { Resultado } from '../cuenta/piezas'
import { useEnvio } from '../cuenta/useEnvio'
import { Enlace } from '../navegacion/Enlace'
import { Tabla } from '../Tabla'
import { pedirVentas, useVentas } from './api'
import { Correo } from './Correo'
import { Cargando, Nota, PaginaVentas } from './PaginaVentas'
import { Metricas, TarjetaMetrica } from './TarjetaMetrica'

const COMISION = { type: 'number', min: 0, max: LIMITES_PROMO.comisionMax, step: 0.5 } as const
type Hacer = <T>(
  decir: (hecho: T) => string,
  ...peticion: [ruta: string, metodo: string, cuerpo?: object]
) => Promise<void>

/** Quién vende, cuánto, y lo que se les debe. */
export function GestionVendedores() {
  const {
    datos: lista,
    error,
    recargar,
  } = useVentas<ResumenVendedor[]>('/admin/vendedores', 'No se ha podido cargar la lista.')
  const { enviando, final, enviar } = useEnvio()
  const hacer: Hacer = (decir, ...peticion) =>
    enviar(async () => {
      const texto = decir(await pedirVentas('No se ha podido hacer. Vuelve a intentarlo.', ...peticion))
      await recargar()
      return texto
    })
  const total = (cual: 'ventas' | 'comisionLista' | 'comisionPendiente' | 'comisionPagada') =>
    formatearDinero(suma((lista ?? []).map(v => v[cual])))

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
              r => `Simulado: ${r.cobros} cobros de renovación mensual.`,
              '/admin/simular-mes',
              'POST',
            )
          }
        >
          <FlaskConical className={`size-4.5 ${ICONO_BOTON}`} aria-hidden="true" />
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
      <Resultado {...final} />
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
            fila={v => <Fila key={v.usuarioId} v={v} ocupado={enviando} hacer={hacer} />}
          />
        )}
      </section>
      <Alta ocupado={enviando} hacer={hacer} />
    </PaginaVentas>
  )
}

function Fila({ v, ocupado, hacer }: { v: ResumenVendedor; ocupado: boolean; hacer: Hacer }) {
  const [comision, setComision] = useState(`${v.comision}`)
  const ruta = `/admin/vendedores/${encodeURIComponent(v.usuarioId)}`
  return (
    <tr className={v.activo ? undefined : 'opacity-60'}>
      <th scope="row">
        {v.nombre}
        <small>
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
            {...COMISION}
            aria-label={`Comisión de ${v.nombre} (%)`}
            value={comision}
            onChange={e => setComision(e.target.value)}
            className={`${CLASE_CAMPO} w-20! text-right`}
          />
          {Number(comision) !== v.comision && (
            <Boton
              type="button"
              variante="secundario"
              tamano="sm"
              disabled={ocupado}
              onClick={() =>
                hacer(
                  () =>
                    `Comisión de ${v.nombre}: ${porCiento(Number(comision))}. Se aplica a los cobros nuevos.`,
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
            + {formatearDinero(v.comisionPendiente)} <span className="inline-block">en garantía</span>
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

function Alta({ ocupado, hacer }: { ocupado: boolean; hacer: Hacer }) {
  const [correo, setCorreo] = useState('')
  const [comision, setComision] = useState(`${REGLAS_REFERIDOS.comisionPorDefecto}`)
  const [codigo, setCodigo] = useState('')
  function alEnviar(e: FormEvent) {
    e.preventDefault()
    hacer<Vendedor>(
      v => {
        setCorreo('')
        setCodigo('')
        return `${v.nombre} ya es vendedor con el código ${v.codigo}.`
      },
      '/admin/vendedores',
      'POST',
      { correo, comision, codigo },
    )
  }
  return (
    <section>
      <h2>Dar de alta a un vendedor</h2>
      <p className="-mt-1 mb-3 text-tinta-suave">
        La persona tiene que haber creado antes su cuenta en este Velmot. Si no pones código, se crea uno con
        su nombre.
      </p>
      <form onSubmit={alEnviar} className="grid items-start gap-3 md:grid-cols-[2fr_1fr_1fr_auto]">
        <CampoConEtiqueta
          etiqueta="Correo de su cuenta"
          control={unido => (
            <input
              {...unido}
              type="email"
              required
              autoComplete="off"
              value={correo}
              onChange={e => setCorreo(e.target.value)}
              className={CLASE_CAMPO}
            />
          )}
        />
        <CampoConEtiqueta
          etiqueta="Comisión (%)"
          control={unido => (
            <input
              {...unido}
              {...COMISION}
              value={comision}
              onChange={e => setComision(e.target.value)}
              className={CLASE_CAMPO}
            />
          )}
        />
        <CampoConEtiqueta
          etiqueta="Código (opcional)"
          control={unido => (
            <input
              {...unido}
              placeholder="ANA"
              maxLength={20}
              value={codigo}
              onChange={e => setCodigo(e.target.value)}
              className={`${CLASE_CAMPO} uppercase`}
            />
          )}
        />
        <Boton tamano="sm" cargando={ocupado} className="min-h-14!">
          Dar de alta
        </Boton>
      </form>
    </section>
  )
}
