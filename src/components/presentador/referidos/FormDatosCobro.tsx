/*
 * Collects the holder, the method and the account detail for a seller's payouts and saves them
 * with a PUT. The chosen method drives the last field: its label, help, example and keyboard come
 * from that method's entry in METODOS_COBRO. After a successful save the form clears the detail
 * and calls onGuardado, leaving the reload and the confirmation to its parent; failures stay in
 * its own Resultado.
 */
import { ShieldCheck } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { type IdMetodoCobro, METODOS_COBRO, type MetodoCobro, metodoCobro } from '#shared/referidos'
import type { VistaDatosCobro } from '#shared/ventas'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { pedirVentas } from './api'
import { Nota } from './PaginaVentas'

/**
 * Lists just the kinds that want a special keyboard; the others fall back to 'text' where the
 * field is drawn.
 */
const TECLADO: Partial<Record<MetodoCobro['tipoDato'], 'tel' | 'email'>> = {
  telefono_ch: 'tel',
  correo: 'email',
}

interface Props {
  /**
   * Null on a first save, which starts with an empty holder and 'iban' selected, and leaves out
   * the note about typing the stored detail again.
   */
  actuales: VistaDatosCobro | null
  /** Sin datos guardados no hay a qué volver. */
  onCancelar?: () => void
  onGuardado: () => void
}

/** A quién, cómo y adónde se le paga. El dato guardado no llega entero al navegador: se escribe de nuevo. */
export function FormDatosCobro({ actuales, onCancelar, onGuardado }: Props) {
  const [titular, setTitular] = useState(actuales?.titular ?? '')
  const [metodo, setMetodo] = useState<IdMetodoCobro>(actuales?.metodo ?? 'iban')
  const [dato, setDato] = useState('')
  const { enviando, final, enviar, olvidar } = useEnvio()
  // An id with no known entry falls back to the first method in the list, so the field still has
  // its texts. The cast tells TypeScript that the list is not empty.
  const { campo, ayuda, ejemplo, tipoDato } = metodoCobro(metodo) ?? (METODOS_COBRO[0] as MetodoCobro)

  function alEnviar(e: FormEvent) {
    e.preventDefault()
    enviar(async () => {
      await pedirVentas('No se han podido guardar. Vuelve a intentarlo.', '/vendedor/datos-cobro', 'PUT', {
        titular,
        metodo,
        dato,
      })
      // Runs only after the request succeeds, so a failed save keeps what was typed. On a first
      // save the parent leaves this form on screen until its reload ends, and the detail is
      // already gone from the field by then.
      setDato('')
      onGuardado()
      return undefined // lo dice la sección
    })
  }

  return (
    <form onSubmit={alEnviar} className="grid w-full gap-4">
      <CampoTexto
        etiqueta="Titular"
        ayuda="Nombre de la persona o empresa que recibe el dinero."
        required
        maxLength={80}
        autoComplete="name"
        valor={titular}
        onCambio={setTitular}
      />
      <fieldset className="tipos-promo">
        <legend>Cómo quieres cobrar</legend>
        {METODOS_COBRO.map(m => (
          <label key={m.id}>
            <input
              type="radio"
              name="metodo"
              checked={m.id === metodo}
              onChange={() => {
                // A detail typed for one method makes no sense for another, so switching empties
                // it; the holder is kept. The field is also keyed by metodo, so it is mounted anew
                // with each method.
                setMetodo(m.id)
                setDato('')
                olvidar()
              }}
            />
            {m.nombre}
          </label>
        ))}
      </fieldset>
      <CampoTexto
        key={metodo}
        etiqueta={campo}
        ayuda={`${ayuda}${actuales ? ' Por seguridad no mostramos el que tienes guardado: escríbelo de nuevo.' : ''}`}
        required
        maxLength={120}
        autoComplete="off"
        spellCheck={false}
        inputMode={TECLADO[tipoDato] ?? 'text'}
        placeholder={ejemplo}
        valor={dato}
        onCambio={setDato}
        className="font-mono"
      />
      <Nota icono={ShieldCheck}>
        Guardamos solo lo necesario para pagarte. Solo quien administra Velmot lo ve completo.
      </Nota>
      <Resultado {...final} />
      <div className="flex flex-wrap gap-2.5">
        <Boton tamano="sm" cargando={enviando}>
          Guardar datos de cobro
        </Boton>
        {onCancelar && (
          <Boton type="button" variante="fantasma" tamano="sm" onClick={onCancelar}>
            Cancelar
          </Boton>
        )}
      </div>
    </form>
  )
}
