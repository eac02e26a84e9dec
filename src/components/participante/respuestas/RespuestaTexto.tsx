/*
 * Collects one free text, in a single-line field for «escribe» and in a larger box for «abierta».
 * The draft keeps the text exactly as typed, while the answer carries it trimmed and is null if
 * nothing is left. The form and the button outside it, joined by id, both lead to alEnviar.
 */
import { type FormEvent, useId } from 'react'
import { cortar } from '#shared/textos'
import { enMarco } from '@/components/comun/ensayo'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useElegida } from './useElegida'

/**
 * Used when the slide brings no maxCaracteres of its own, or brings 0.
 */
const LIMITE = { escribe: 20, abierta: 200 }

export function RespuestaTexto({ d, ...envio }: EntradaRespuesta<'escribe' | 'abierta'>) {
  const t = useTextosMovil()
  const id = useId()
  const [texto, setTexto] = useBorrador(d.id, '')
  const limite = d.maxCaracteres || LIMITE[d.tipo]
  // The counter below uses the untrimmed text, which is what the limit applies to: « sol » counts
  // as 5 but is sent as 3 characters.
  const limpio = texto.trim()
  const respuesta = limpio ? { tipo: d.tipo, texto: limpio } : null
  useElegida(envio, respuesta)

  const campo = {
    id: `${id}-campo`,
    className: 'campo',
    value: texto,
    maxLength: limite,
    // Typed by the one part it reads, so that the same object fits both the input and the
    // textarea, whose change events have different types.
    onChange: (e: { target: { value: string } }) => setTexto(cortar(e.target.value, limite)),
  }
  const alEnviar = (e: FormEvent) => {
    e.preventDefault()
    // In the single-line field Enter submits the form, so an empty text or a second submission
    // while one is under way has to be stopped here.
    if (respuesta && !envio.enviando) envio.enviar(respuesta)
  }
  return (
    <>
      <form id={id} onSubmit={alEnviar} className="flex flex-col gap-2">
        <label htmlFor={campo.id} className="titular text-lg">
          {d.tipo === 'escribe' ? t.respuestas.tuRespuesta : t.respuestas.cuentanos}
        </label>
        {d.tipo === 'escribe' ? (
          <input
            {...campo}
            autoComplete="off"
            autoCorrect="off"
            autoCapitalize="off"
            spellCheck={false}
            enterKeyHint="send"
            // biome-ignore lint/a11y/noAutofocus: es lo único que hay que hacer en esta pantalla
            autoFocus={!enMarco()}
          />
        ) : (
          <textarea {...campo} rows={5} placeholder={t.respuestas.escribeAqui} />
        )}
        <p className="self-end text-sm text-tinta-suave tabular-nums">
          {texto.length}/{limite}
        </p>
      </form>
      <BotonEnviar listo={respuesta !== null} enviando={envio.enviando} texto={t.generico.enviar} form={id} />
    </>
  )
}
