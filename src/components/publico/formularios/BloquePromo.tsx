'use client'
import { Check, TicketPercent } from 'lucide-react'
import { type KeyboardEvent, type Ref, useState } from 'react'
import { formatearDinero } from '#shared/moneda'
import type { PromoValida } from '#shared/promos'
import { rellenar } from '@/components/comun/rellenar'
import { Boton } from '@/components/ui/Boton'
import { IDIOMAS_WEB } from '../configIdiomas'
import { ENLACE } from '../estilosWeb'
import { IconoWeb } from '../IconoWeb'
import { useIdiomaWeb, useTextos } from '../idioma'
import { CampoTexto } from './Campos'

/**
 * Shows a small link-like button that unfolds into a promo code field with its apply and remove
 * buttons. Only the open or closed state lives here; the error, the result of the check and the
 * waiting flag come in from the parent, and typing, applying and removing go back out through the
 * three callbacks. The parent also holds the ref to the input, so it can move the focus there
 * after a failed check. A valid result is handed down to a status line that words the discount.
 */
interface Props {
  error?: string
  valida: PromoValida | null
  comprobando: boolean
  campo: Ref<HTMLInputElement>
  /** Con otro texto, lo comprobado ya no vale. */
  alCambiar: () => void
  alAplicar: () => void
  alQuitar: () => void
}

/** Cerrado hasta que alguien dice que tiene un código. */
export function BloquePromo({ error, valida, comprobando, campo, alCambiar, alAplicar, alQuitar }: Props) {
  const { promo: t } = useTextos().cuentas.registro
  /** Null hasta la primera vez. */
  const [abierto, setAbierto] = useState<boolean | null>(null)

  // Both null and false land here, but only false takes the focus, so the first render of the form
  // does not steal it from another field.
  if (!abierto)
    return (
      <button
        type="button"
        // biome-ignore lint/a11y/noAutofocus: al cerrar el bloque, el foco vuelve a quien lo abrió
        autoFocus={abierto === false}
        aria-expanded={false}
        onClick={() => setAbierto(true)}
        className={`${ENLACE} flex min-h-11 items-center gap-2 self-start`}
      >
        <IconoWeb icono={TicketPercent} className="size-5" />
        {t.abrir}
      </button>
    )

  const alPulsar = (e: KeyboardEvent) => {
    // Other keys go on to the input untouched; only Enter is taken over.
    if (e.key !== 'Enter') return
    e.preventDefault() // Aquí comprueba el código; no crea la cuenta.
    alAplicar()
  }
  return (
    <div id="bloque-promo" className="flex flex-col gap-3">
      <CampoTexto
        ref={campo}
        id="promo"
        name="promo"
        etiqueta={t.etiqueta}
        ayuda={t.ayuda}
        error={error}
        autoComplete="off"
        autoCapitalize="characters"
        spellCheck={false}
        maxLength={30}
        autoFocus
        onChange={alCambiar}
        onKeyDown={alPulsar}
        className="font-mono uppercase"
      />
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <Boton type="button" variante="secundario" tamano="sm" cargando={comprobando} onClick={alAplicar}>
          {comprobando ? t.aplicando : t.aplicar}
        </Boton>
        <button
          type="button"
          className={`${ENLACE} min-h-11`}
          onClick={() => {
            // Closing unmounts the input, which holds its own text, so opening the block again
            // starts with an empty field. The parent then drops its result and its error through
            // alQuitar.
            setAbierto(false)
            alQuitar()
          }}
        >
          {t.quitar}
        </button>
      </div>
      <Descuento valida={valida} />
    </div>
  )
}

/** Siempre en la página, para que se oiga en cuanto diga algo. */
function Descuento({ valida }: { valida: PromoValida | null }) {
  const { promo: t } = useTextos().cuentas.registro
  const idioma = useIdiomaWeb()
  if (!valida) return <p role="status" className="sr-only" />
  const { codigo, tipo, descuento, meses } = valida
  // Each pair holds the single month text first and the several months text second. With tipo
  // 'importe' and meses 1 the result is t.validoImporteUnPago; with another tipo and meses 3 it is
  // t.valido.
  const [unMes, variosMeses] =
    tipo === 'importe' ? [t.validoImporteUnPago, t.validoImporte] : [t.validoUnMes, t.valido]
  // The same descuento is passed twice, as a plain number in the page language and as money,
  // whatever the tipo; the chosen text decides which one appears.
  return (
    <p role="status" className="flex gap-2 font-semibold text-exito">
      <IconoWeb icono={Check} className="mt-0.5 size-5" />
      {rellenar(meses === 1 ? unMes : variosMeses, {
        codigo,
        meses,
        descuento: new Intl.NumberFormat(idioma).format(descuento),
        importe: formatearDinero(descuento, IDIOMAS_WEB[idioma].locale),
      })}
    </p>
  )
}
