/*
 * A form that turns an existing account into a seller. Submitting posts the three fields, clears
 * two of them, waits for the parent's onAlta and then returns the sentence to show as the outcome.
 * useEnvio runs that sequence and supplies the loading flag and the final message.
 */
import { type FormEvent, useState } from 'react'
import { REGLAS_REFERIDOS } from '#shared/referidos'
import type { Vendedor } from '#shared/ventas'
import { Boton } from '@/components/ui/Boton'
import { CampoTexto } from '@/components/ui/Campos'
import { Resultado } from '../Resultado'
import { useEnvio } from '../useEnvio'
import { pedirVentas } from './api'
import { CAMPO_NUMERO } from './formatos'

/** `onAlta`: hay uno más. */
export function AltaVendedor({ onAlta }: { onAlta: () => Promise<void> }) {
  const [correo, setCorreo] = useState('')
  // Held as text because it backs an input, and sent to the server as text too.
  const [comision, setComision] = useState(`${REGLAS_REFERIDOS.comisionPorDefecto}`)
  // Kept and sent just as typed; the uppercase class only affects how it looks. Left blank, it
  // travels as an empty string.
  const [codigo, setCodigo] = useState('')
  const { enviando, final, enviar } = useEnvio()
  function alEnviar(e: FormEvent) {
    e.preventDefault()
    enviar(async () => {
      const v = await pedirVentas<Vendedor>(
        'No se ha podido hacer. Vuelve a intentarlo.',
        '/admin/vendedores',
        'POST',
        { correo, comision, codigo },
      )
      // Reached only if the request succeeded, so a failed attempt keeps what was typed. The
      // commission is left as it is for the next seller.
      setCorreo('')
      setCodigo('')
      // Awaited so that the success message waits for the parent to finish.
      await onAlta()
      return `${v.nombre} ya es vendedor con el código ${v.codigo}.`
    })
  }
  return (
    <section className="no-imprimir">
      <h2>Dar de alta a un vendedor</h2>
      <p className="-mt-1 mb-3 text-tinta-suave">
        La persona tiene que haber creado antes su cuenta en este Velmot. Si no pones código, se crea uno con
        su nombre.
      </p>
      <form onSubmit={alEnviar} className="grid items-start gap-3 md:grid-cols-[2fr_1fr_1fr_auto]">
        <CampoTexto
          etiqueta="Correo de su cuenta"
          type="email"
          required
          autoComplete="off"
          valor={correo}
          onCambio={setCorreo}
        />
        <CampoTexto etiqueta="Comisión (%)" {...CAMPO_NUMERO} valor={comision} onCambio={setComision} />
        <CampoTexto
          etiqueta="Código (opcional)"
          placeholder="ANA"
          maxLength={20}
          valor={codigo}
          onCambio={setCodigo}
          className="uppercase"
        />
        <Boton tamano="sm" cargando={enviando} className="min-h-14!">
          Dar de alta
        </Boton>
      </form>
      <div className="mt-3">
        <Resultado {...final} />
      </div>
    </section>
  )
}
