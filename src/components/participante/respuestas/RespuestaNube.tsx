/*
 * Offers one to three short text fields and turns whatever is written in them into a list of
 * words. The raw text of the fields is the draft; the trimmed, non-empty words are derived from it
 * on each render, and with none of them the answer is null. The button sits outside the form and
 * is tied to it by id, so sending goes through alEnviar.
 */
import { type FormEvent, useId } from 'react'
import { MAX_CARACTERES_PALABRA } from '#shared/respuestas'
import { cortar } from '#shared/textos'
import { enMarco } from '@/components/comun/ensayo'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useElegida } from './useElegida'

export function RespuestaNube({ d, ...envio }: EntradaRespuesta<'nube'>) {
  const t = useTextosMovil()
  const id = useId()
  // Kept between 1 and 3: a maxPalabras of 0 or undefined gives 1, and 5 gives 3.
  const cuantas = Math.min(3, Math.max(1, d.maxPalabras || 1))
  const [campos, setCampos] = useBorrador<string[]>(d.id, Array(cuantas).fill(''))
  // Only the answer is trimmed, never the fields, so a space typed in the middle of an entry is
  // not lost. Fields «sol», «  » and «mar » give two words, «sol» and «mar».
  const palabras = campos.map(x => x.trim()).filter(Boolean)
  const respuesta = palabras.length ? ({ tipo: 'nube', palabras } as const) : null
  useElegida(envio, respuesta)
  const alEnviar = (e: FormEvent) => {
    e.preventDefault()
    // A form can also be submitted from the keyboard, so the empty and already sending cases are
    // checked here and not left to the button.
    if (respuesta && !envio.enviando) envio.enviar(respuesta)
  }
  return (
    <>
      <form id={id} onSubmit={alEnviar} className="flex flex-col gap-3">
        <p className="text-tinta-suave">
          {cuantas === 1 ? t.respuestas.escribeUna : t.respuestas.escribeHasta(cuantas)}
        </p>
        {campos.map((texto, i) => (
          <input
            // biome-ignore lint/suspicious/noArrayIndexKey: los campos no cambian de sitio
            key={i}
            className="campo"
            aria-label={t.respuestas.palabraN(i + 1)}
            placeholder={t.respuestas.palabraN(i + 1)}
            autoComplete="off"
            enterKeyHint={i < cuantas - 1 ? 'next' : 'send'}
            maxLength={MAX_CARACTERES_PALABRA}
            // biome-ignore lint/a11y/noAutofocus: es lo único que hay que hacer en esta pantalla
            autoFocus={i === 0 && !enMarco()}
            value={texto}
            onChange={e => setCampos(campos.with(i, cortar(e.target.value, MAX_CARACTERES_PALABRA)))}
          />
        ))}
      </form>
      <BotonEnviar listo={respuesta !== null} enviando={envio.enviando} texto={t.generico.enviar} form={id} />
    </>
  )
}
