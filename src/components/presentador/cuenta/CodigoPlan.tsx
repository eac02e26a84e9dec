/** El código promocional de un cambio de plan: el que la cuenta ya gastó, o el sitio donde escribir uno. */
import { TicketPercent } from 'lucide-react'
import { type KeyboardEvent, type ReactNode, useId, useState } from 'react'
import type { Facturacion, IdPlan } from '#shared/cuentas'
import {
  descripcionPromo,
  etiquetaPromo,
  type PromoMia,
  type PromoValida,
  type ValidacionPromo,
} from '#shared/promos'
import { apiPresentador } from '@/components/comun/api-presentador'
import { Boton } from '@/components/ui/Boton'
import { CLASE_CAMPO } from '@/components/ui/Campos'

export const ConCupon = ({ children }: { children: ReactNode }) => (
  <p className="flex gap-2">
    <TicketPercent className="mt-0.5 size-5 shrink-0" aria-hidden="true" />
    <span>{children}</span>
  </p>
)

/**
 * An expired code is still mentioned because it explains why no other can be entered: it has used
 * up the single code the account may have.
 */
export const CodigoGastado = ({ promo }: { promo: PromoMia }) => (
  <ConCupon>
    {promo.vigente
      ? `Se aplica tu código ${promo.codigo} (${etiquetaPromo(promo)}).`
      : `Tu código ${promo.codigo} ya terminó. Solo se puede usar un código por cuenta.`}
  </ConCupon>
)

/** Lo escrito, lo comprobado y por qué no vale. */
export function useCodigo(plan: IdPlan, facturacion: Facturacion) {
  // The raw text as typed. It is trimmed only to test whether it is blank; the request sends it
  // unchanged.
  const [escrito, setEscrito] = useState('')
  // Holds the server's answer for an accepted code. CambioPlan reads it both to show the discount
  // and to choose the code it sends.
  const [valida, setValida] = useState<PromoValida | null>(null)
  const [error, setError] = useState('')
  const [comprobando, setComprobando] = useState(false)
  // Drops the accepted code together with setting the message, so a refused code cannot keep
  // discounting the price. An empty message gives the neutral state: nothing accepted and nothing
  // to complain about.
  const rechazar = (mensaje: string) => {
    setValida(null)
    setError(mensaje)
  }
  return {
    ...{ escrito, valida, error, comprobando, rechazar },
    escribir(texto: string) {
      setEscrito(texto)
      // Editing invalidates the earlier check. Otherwise the total would keep the discount of a
      // code that no longer matches the text.
      rechazar('')
    },
    async comprobar() {
      // Blank input is answered locally, without a request.
      if (!escrito.trim()) return rechazar('Escribe el código para comprobarlo.')
      setComprobando(true)
      setError('')
      try {
        const r = await apiPresentador<ValidacionPromo>('/promos/validar', {
          method: 'POST',
          body: JSON.stringify({ codigo: escrito, plan, facturacion }),
        })
        // A refusal is a normal answer with its own mensaje, not an exception; only a valid answer
        // carries what is needed to work out the discount.
        if (r.valido) setValida(r)
        else rechazar(r.mensaje)
      } catch (e) {
        // A failed request lands in the same place as a refused code, so the field shows one kind
        // of message and no discount survives.
        rechazar((e as Error).message)
      } finally {
        // Runs after success, refusal or failure, so the button does not stay busy.
        setComprobando(false)
      }
    },
  }
}

/**
 * Adds the missing words to percentage codes. replace with a string changes only the first %, so a
 * description such as "20%" becomes "20% de descuento"; fixed amounts are left as they are.
 */
const describir = (p: PromoValida) =>
  p.tipo === 'importe' ? descripcionPromo(p) : descripcionPromo(p).replace('%', '% de descuento')

/**
 * The state comes from the caller instead of living here, because CambioPlan also needs to read
 * the accepted code and to reject it from outside.
 */
export function CampoCodigo({ codigo }: { codigo: ReturnType<typeof useCodigo> }) {
  const { escrito, valida, error, comprobando, escribir, comprobar } = codigo
  const id = useId()
  // Enter does the same as the «Aplicar» button. Its default action is cancelled so that it could
  // not submit a form placed around the field; other keys pass through untouched.
  function alPulsar(e: KeyboardEvent) {
    if (e.key !== 'Enter') return
    e.preventDefault()
    comprobar()
  }
  return (
    <div>
      <label htmlFor={id} className="font-semibold text-sm">
        Código promocional <span className="font-normal text-tinta-suave">(opcional)</span>
      </label>
      <div className="mt-1 flex gap-2">
        <input
          id={id}
          value={escrito}
          onChange={e => escribir(e.target.value)}
          onKeyDown={alPulsar}
          maxLength={30}
          autoComplete="off"
          spellCheck={false}
          aria-invalid={error ? true : undefined}
          aria-describedby={`${id}-estado`}
          className={`${CLASE_CAMPO} font-mono uppercase`}
        />
        <Boton type="button" variante="secundario" tamano="sm" cargando={comprobando} onClick={comprobar}>
          Aplicar
        </Boton>
      </div>
      <p
        id={`${id}-estado`}
        role="status"
        className={`text-sm ${error ? 'mt-1 text-error' : valida ? 'mt-1 text-exito' : ''}`}
      >
        {error || (valida && `Código ${valida.codigo}: ${describir(valida)}.`)}
      </p>
    </div>
  )
}
