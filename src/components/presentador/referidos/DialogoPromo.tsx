/** Crear o cambiar un código promocional, con lo que costarían los planes. */
import { type FormEvent, useState } from 'react'
import { importeCobro } from '#shared/cuentas'
import { formatearDinero } from '#shared/moneda'
import { escribirNumero, leerNumero } from '#shared/numeros'
import { aplicarPromo, type Descuento, descripcionPromo, type PromoAdmin } from '#shared/promos'
import type { ResumenVendedor } from '#shared/ventas'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Dialogo } from '@/components/ui/Dialogo'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { pedirVentas } from './api'
import { CAMPO_NUMERO } from './formatos'
import { SelectorVendedor } from './SelectorVendedor'

/**
 * The satisfies clause demands an entry for each discount type yet keeps the precise shape of each
 * one, so a type added to Descuento fails to compile until it has its texts here. The inicial
 * values are strings because they go straight into a text field. The non-breaking spaces keep the
 * X and its unit on one line.
 */
const TIPOS = {
  porcentaje: {
    nombre: 'Porcentaje',
    detalle: 'X\u00A0% menos en cada pago',
    campo: 'Descuento (%)',
    inicial: '20',
  },
  importe: {
    nombre: 'Importe fijo',
    detalle: 'X\u00A0US$ menos en cada pago',
    campo: 'Descuento por pago (US$)',
    inicial: '10',
  },
} satisfies Record<Descuento['tipo'], object>

interface Props {
  /**
   * Three cases in one prop: null is closed, 'nuevo' is an empty form, and an object is the code
   * being edited. Formulario gets null for 'nuevo', so inside it a null promo means creating.
   */
  promo: PromoAdmin | 'nuevo' | null
  vendedores: ResumenVendedor[]
  onCerrar: () => void
  /** Con lo que hay que decir. */
  onGuardado: (texto: string) => void
}

/** Lo escrito se va con el diálogo: cada vez que se abre, enseña lo guardado. */
export const DialogoPromo = ({ promo, ...resto }: Props) => (
  <Dialogo
    abierto={promo !== null}
    titulo={promo && promo !== 'nuevo' ? `Editar ${promo.codigo}` : 'Nuevo código promocional'}
    onCerrar={resto.onCerrar}
    ancho="36rem"
  >
    {promo && <Formulario promo={promo === 'nuevo' ? null : promo} {...resto} />}
  </Dialogo>
)

/**
 * Turns a stored value into field text. Numbers are told apart by typeof rather than by
 * truthiness, so a stored 0 goes through escribirNumero instead of turning into an empty field;
 * null and undefined become ''.
 */
const texto = (x: string | number | null | undefined) =>
  typeof x === 'number' ? escribirNumero(x) : (x ?? '')

/**
 * Keeps one state object for the whole form, previews the discount from it as the user types, and
 * sends it with POST for a new code or PATCH for an existing one.
 */
function Formulario({
  promo,
  vendedores,
  onCerrar,
  onGuardado,
}: Omit<Props, 'promo'> & { promo: PromoAdmin | null }) {
  // Numbers and dates are held as text, so half-typed input is kept as it is. A new code starts as
  // 20 percent for 3 months and active; an existing one starts from its saved values, including an
  // activo of false, which ?? leaves alone.
  const [datos, setDatos] = useState({
    codigo: texto(promo?.codigo),
    tipo: promo?.tipo ?? 'porcentaje',
    descuento: promo ? texto(promo.descuento) : TIPOS.porcentaje.inicial,
    meses: promo ? texto(promo.meses) : '3',
    vendedorId: texto(promo?.vendedorId),
    comision: texto(promo?.comision),
    caducaEn: texto(promo?.caducaEn),
    maxUsos: texto(promo?.maxUsos),
    activo: promo?.activo ?? true,
  })
  const { enviando, final, enviar } = useEnvio()
  // Merges into the datos of the current render, so two calls in one event would lose the first
  // change. That is why choosing a discount type sets tipo and descuento in a single call.
  const cambiar = (cambio: Partial<typeof datos>) => setDatos({ ...datos, ...cambio })
  const { tipo, vendedorId } = datos
  // Undefined when no seller is chosen or the id is not in the list; it serves just for the
  // commission placeholder. Enabling that field depends on vendedorId instead.
  const vendedor = vendedores.find(v => v.usuarioId === vendedorId)

  function alEnviar(e: FormEvent) {
    e.preventDefault()
    enviar(async () => {
      // Blank optional fields are sent as null, not ''. The commission goes as null whenever no
      // seller is assigned, even if text remains in the disabled field: with '15' typed and the
      // seller then set to none, the body carries comision null. Discount and months travel as
      // typed text.
      const p = await pedirVentas<PromoAdmin>(
        'No se ha podido guardar. Vuelve a intentarlo.',
        promo ? `/admin/promos/${promo.id}` : '/admin/promos',
        promo ? 'PATCH' : 'POST',
        {
          ...datos,
          vendedorId: vendedorId || null,
          comision: vendedorId ? datos.comision : null,
          caducaEn: datos.caducaEn || null,
          maxUsos: datos.maxUsos || null,
        },
      )
      // Built from p, the saved promo in the response, so the message shows the code and terms as
      // the server returned them rather than as typed.
      onGuardado(
        promo
          ? `Guardado ${p.codigo}. Los cambios valen para los usos y cobros nuevos.`
          : `Código ${p.codigo} creado: ${descripcionPromo(p)}.`,
      )
      return undefined // lo dice la página
    })
  }

  // Leaves out the two values that are not free text, so suyo can promise a string valor for each
  // field that uses it.
  type Campo = Exclude<keyof typeof datos, 'activo' | 'tipo'>
  /** Lo que une un campo a lo suyo. */
  const suyo = (campo: Campo) => ({
    valor: datos[campo],
    // The computed key updates the one field named by campo: suyo('meses') given '6' calls cambiar
    // with meses set to '6' and leaves the rest untouched.
    onCambio: (valor: string) => cambiar({ [campo]: valor }),
  })

  return (
    <form onSubmit={alEnviar} className="grid gap-3 sm:grid-cols-2 sm:*:[.todo]:col-span-2">
      <div className="todo">
        <CampoTexto
          {...suyo('codigo')}
          etiqueta="Código"
          ayuda="De 3 a 20 letras o números. Da igual mayúsculas o minúsculas."
          required
          maxLength={30}
          autoComplete="off"
          spellCheck={false}
          placeholder="VERANO25"
          className="font-mono uppercase"
        />
      </div>
      <fieldset className="tipos-promo todo">
        <legend>Tipo de descuento</legend>
        {(Object.keys(TIPOS) as Descuento['tipo'][]).map(t => (
          <label key={t}>
            <input
              type="radio"
              name="tipo"
              checked={t === tipo}
              onChange={() => cambiar({ tipo: t, descuento: TIPOS[t].inicial })}
            />
            {TIPOS[t].nombre}
            <small>{TIPOS[t].detalle}</small>
          </label>
        ))}
      </fieldset>
      <CampoTexto {...suyo('descuento')} {...CAMPO_NUMERO} etiqueta={TIPOS[tipo].campo} required />
      <CampoTexto {...suyo('meses')} {...CAMPO_NUMERO} etiqueta="Meses con descuento" required />
      <EjemploPromo tipo={tipo} descuento={leerNumero(datos.descuento)} meses={leerNumero(datos.meses)} />
      <SelectorVendedor
        etiqueta="Asignado a (opcional)"
        ayuda="Sus ventas con el código salen en su panel."
        ninguno="Ninguno"
        vendedores={vendedores}
        valor={vendedorId}
        onElegir={id => cambiar({ vendedorId: id })}
      />
      <CampoTexto
        {...suyo('comision')}
        {...CAMPO_NUMERO}
        etiqueta="Comisión con este código (%)"
        disabled={!vendedorId}
        placeholder={vendedor ? `La suya: ${texto(vendedor.comision)}` : 'Elige vendedor'}
      />
      <CampoTexto
        {...suyo('caducaEn')}
        etiqueta="Caduca (opcional)"
        ayuda="Vale hasta ese día incluido."
        type="date"
      />
      <CampoTexto
        {...suyo('maxUsos')}
        {...CAMPO_NUMERO}
        etiqueta="Máximo de usos (opcional)"
        ayuda="Vacío: sin límite."
      />
      <p className="todo text-sm text-tinta-suave">
        ¿Quieres asignarlo a otra persona? Dale primero de alta en «Vendedores» (puede ser con un 0&nbsp;% de
        comisión) y aparecerá en esta lista.
      </p>
      <label className="todo flex min-h-11 items-center gap-3 text-sm">
        <input
          type="checkbox"
          checked={datos.activo}
          onChange={e => cambiar({ activo: e.target.checked })}
          className="size-5 accent-tinta"
        />
        Activo (si lo desmarcas, queda en pausa y nadie puede usarlo)
      </label>
      <div className="todo -mx-5 -mb-6 sticky -bottom-6 z-2 flex flex-wrap justify-end gap-2.5 bg-crema px-5 pt-2 pb-4 sm:-mx-7 sm:px-7">
        <div className="w-full empty:hidden">
          <Resultado {...final} />
        </div>
        <Boton type="button" variante="fantasma" tamano="sm" onClick={onCerrar}>
          Cancelar
        </Boton>
        <Boton tamano="sm" cargando={enviando}>
          {promo ? 'Guardar cambios' : 'Crear código'}
        </Boton>
      </div>
    </form>
  )
}

/** Dos planes antes y después. El descuento se aplica al precio entero, como a un solo pago. */
function EjemploPromo(p: Descuento & { meses: number }) {
  // Hides the preview while the numbers make no sense. The test is a negated positive, so NaN is
  // rejected too: NaN > 0 is false, where a check for <= 0 would have let it through. A value of
  // 2.5 months fails isInteger, and 0 months fails the last test.
  if (!(p.descuento > 0 && Number.isInteger(p.meses) && p.meses >= 1)) return null
  const ejemplo = (nombre: string, importe: number) => (
    <>
      {nombre}: {formatearDinero(importe)} → <b>{formatearDinero(aplicarPromo(importe, p))}</b>
    </>
  )
  // As a status region, the preview can be announced by screen readers when the typed values
  // change it. The extra sentence is for fixed amounts, where a yearly plan gets the reduction
  // once instead of once a month.
  return (
    <p role="status" className="todo rounded-boton bg-limon-claro px-3.5 py-2.5 text-sm">
      <b>{descripcionPromo(p)}.</b> {ejemplo('Pro mensual', importeCobro('pro', 'mensual') ?? 0)} ·{' '}
      {ejemplo('Equipo anual', importeCobro('equipo', 'anual') ?? 0)}
      {p.tipo === 'importe'
        ? '. Con facturación anual hay un solo pago: el descuento se aplica una vez.'
        : '.'}
    </p>
  )
}
