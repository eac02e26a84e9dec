/*
 * Lets a participant rate a finished session with one to five stars and an optional comment. The
 * form hands valorar to enviar, which looks after the sending and error state; valorar posts to
 * the closing route and returns an error text or null. Once the rating is accepted, or turns out
 * to exist already, a short notice takes the place of the form.
 */
import { CircleCheck, Star } from 'lucide-react'
import { useId, useState } from 'react'
import { MAX_COMENTARIO_VALORACION } from '#shared/api'
import { cortar } from '#shared/textos'
import { pedir } from '@/components/comun/api'
import { Boton } from '@/components/ui/Boton'
import { rutaCierre } from '../conexion/partida'
import { useEnvio } from '../piezas/useEnvio'
import { useTextosMovil } from '../useTextosMovil'

export function ValoracionSesion({ pin, token }: { pin: string; token: string }) {
  const t = useTextosMovil().cierre
  // One id serves as the name that groups the radios and as the root of the ids tying the textarea
  // to its label and counter.
  const id = useId()
  const [estrellas, setEstrellas] = useState(0)
  const [comentario, setComentario] = useState('')
  const { enviando, error, setError, enviar } = useEnvio()
  const [resultado, setResultado] = useState<'enviada' | 'repetida' | null>(null)

  const valorar = async () => {
    // Zero means no star chosen yet; nothing is sent.
    if (!estrellas) return t.elige
    // A comment of only spaces becomes empty and is left out of the body altogether.
    const texto = comentario.trim()
    const r = await pedir(rutaCierre(pin, token), {
      method: 'POST',
      body: JSON.stringify({ estrellas, ...(texto && { comentario: texto }) }),
    }).catch(() => null)
    // A network failure leaves r null and a 500 is neither ok nor 409, so both give the error text
    // and keep the form. A 409 counts as finished: this session was already rated, and trying
    // again would not help.
    if (!r?.ok && r?.status !== 409) return t.errorEnvio
    setResultado(r.ok ? 'enviada' : 'repetida')
    return null
  }

  if (resultado)
    return (
      <p role="status" className="flex items-center gap-2 font-semibold">
        <CircleCheck className="shrink-0 text-exito" aria-hidden="true" />
        {resultado === 'enviada' ? t.graciasOpinion : t.yaOpinaste}
      </p>
    )
  // Stars count from 1 and the names from 0: four stars take t.nombres[3].
  const nombre = (n: number) => `${t.estrellas(n)} · ${t.nombres[n - 1]}`
  return (
    // Lo que se teclea no es una novedad que contar
    <form
      onSubmit={e => {
        e.preventDefault()
        enviar(valorar)
      }}
      aria-live="off"
      className="cristal-claro flex w-full flex-col gap-3 rounded-tarjeta p-5"
    >
      <fieldset>
        <legend className="titular mx-auto mb-2 text-lg">{t.queTal}</legend>
        <div className="flex justify-center">
          {[1, 2, 3, 4, 5].map(n => (
            <label
              key={n}
              className="max-w-18 flex-1 cursor-pointer rounded-boton p-1 has-focus-visible:outline-3 has-focus-visible:outline-tinta"
            >
              <input
                type="radio"
                name={id}
                className="sr-only"
                checked={estrellas === n}
                aria-label={nombre(n)}
                onChange={() => {
                  setEstrellas(n)
                  // Choosing a star clears an earlier complaint, such as the one for sending
                  // without any.
                  setError('')
                }}
              />
              <Star
                className={`size-full ${n <= estrellas ? 'fill-limon' : 'fill-papel'}`}
                strokeWidth={1.5}
                aria-hidden="true"
              />
            </label>
          ))}
        </div>
        <p className="min-h-6 font-semibold" aria-hidden="true">
          {estrellas > 0 && nombre(estrellas)}
        </p>
      </fieldset>
      <div className="text-left">
        <label htmlFor={`${id}-texto`} className="mb-1.5 block font-semibold">
          {t.comentario}
        </label>
        <textarea
          id={`${id}-texto`}
          aria-describedby={`${id}-quedan`}
          rows={3}
          className="campo text-base"
          value={comentario}
          onChange={e => setComentario(cortar(e.target.value, MAX_COMENTARIO_VALORACION))}
        />
        <p id={`${id}-quedan`} className="text-sm text-tinta-suave">
          {t.quedan(MAX_COMENTARIO_VALORACION - comentario.length)}
        </p>
      </div>
      <p role="alert" className="font-semibold text-error empty:hidden">
        {error}
      </p>
      <Boton className="w-full" cargando={enviando}>
        {enviando ? t.enviando : t.enviar}
      </Boton>
    </form>
  )
}
