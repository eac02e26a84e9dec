/*
 * Lets a participant write a question for the presenter and lists the audience's questions for
 * voting. The text and the anonymous choice live in a draft, and submitting trims the text, passes
 * it to the given actions and shows either an error or a success line. The list comes from the
 * view on each render, filtered and sorted, so nothing of it is kept here. The same panel can also
 * be opened inside a dialog.
 */
import { useId, useState } from 'react'
import type { PreguntaPublico } from '#shared/sesion'
import { cortar } from '#shared/textos'
import type { VistaParticipante } from '#shared/vistas'
import { Boton } from '@/components/ui/Boton'
import type { AccionesParticipante } from '../conexion/partida'
import { useBorrador } from '../piezas/borradores'
import { DialogoPantalla } from '../piezas/DialogoPantalla'
import { useEnvio } from '../piezas/useEnvio'
import { textoError, useTextosMovil } from '../useTextosMovil'
import { TarjetaPreguntaPublico } from './TarjetaPreguntaPublico'

/**
 * Compared with the trimmed text: " a " counts as 1 and is not sent.
 */
const MIN_PREGUNTA = 2
/**
 * Applied while typing, so the field and its counter work on the untrimmed text, spaces included.
 */
const MAX_PREGUNTA = 200

/** La que está en pantalla, las más votadas y, a igualdad, la más nueva. */
const ordenarPreguntas = (preguntas: PreguntaPublico[]) =>
  preguntas
    .filter(p => p.estado !== 'oculta')
    .sort(
      (a, b) =>
        Number(b.estado === 'destacada') - Number(a.estado === 'destacada') ||
        b.votos - a.votos ||
        b.creadaEn - a.creadaEn,
    )

interface Props {
  vista: VistaParticipante
  acciones: AccionesParticipante
  /**
   * Left out means true. With false the cards get no vote function at all, but the questions are
   * still listed.
   */
  votosActivos?: boolean
}

/** Preguntar a quien presenta y votar lo que preguntan los demás. */
export function PreguntasPublico({ vista, acciones, votosActivos = true }: Props) {
  const t = useTextosMovil()
  const id = useId()
  const [{ texto, anonima }, escribir] = useBorrador('pregunta al presentador', { texto: '', anonima: false })
  const { enviando, error, enviar } = useEnvio()
  const [exito, setExito] = useState('')
  const limpio = texto.trim()

  // Resolves to the text of what went wrong, or to null once the question is accepted. The earlier
  // success line is cleared first, so it can't stand in for the result of a new attempt.
  const preguntar = async () => {
    setExito('')
    if (limpio.length < MIN_PREGUNTA) return t.preguntas.escribe
    const acuse = await acciones.preguntar(limpio, anonima)
    // Here an invalid answer is worded as having asked too many questions; the draft is left as it
    // was, so nothing has to be retyped.
    if (!acuse.ok) return textoError(acuse, { respuesta_invalida: t.preguntas.demasiadas })
    // Only the text is emptied: the anonymous choice stays for the next question.
    escribir({ texto: '', anonima })
    // In safe mode the message says the question is pending instead of sent.
    setExito(vista.modoSeguro ? t.pregunta.pendiente : t.preguntas.enviada)
    return null
  }
  // This exit comes after all the hooks, because React needs them called in the same order whether
  // questions are open or closed.
  if (!vista.preguntasActivas)
    return (
      <p data-voz="2" className="text-lg text-tinta-suave">
        {t.preguntas.cerradas}
      </p>
    )
  const preguntas = ordenarPreguntas(vista.preguntas)
  const seProyectan = vista.diapositiva?.tipo === 'preguntas'
  return (
    <div className="flex flex-col gap-8">
      <form
        onSubmit={e => {
          // Without this the browser would submit the form itself and reload the page.
          e.preventDefault()
          enviar(preguntar)
        }}
        className="flex flex-col gap-2"
      >
        <label htmlFor={id} className="titular text-lg">
          {t.preguntas.tuPregunta}
        </label>
        <textarea
          id={id}
          rows={3}
          className="campo"
          placeholder={t.preguntas.placeholder}
          value={texto}
          onChange={e => escribir({ texto: cortar(e.target.value, MAX_PREGUNTA), anonima })}
        />
        <div className="flex items-center justify-between gap-4">
          <label className="flex min-h-11 cursor-pointer items-center gap-2.5">
            <input
              type="checkbox"
              className="size-5 accent-primario"
              checked={anonima}
              onChange={e => escribir({ texto, anonima: e.target.checked })}
            />
            {t.preguntas.sinApodo}
          </label>
          <span className="text-sm text-tinta-suave tabular-nums">
            {texto.length}/{MAX_PREGUNTA}
          </span>
        </div>
        <Boton className="w-full" aria-disabled={!limpio} cargando={enviando}>
          {t.preguntas.enviar}
        </Boton>
        <p role="status" className={`font-semibold empty:hidden ${error ? 'text-error' : 'text-exito'}`}>
          {error || exito}
        </p>
      </form>
      <section>
        <h2 className="titular mb-3 text-lg">{t.preguntas.publico}</h2>
        {preguntas.length ? (
          <ul className="flex flex-col gap-3">
            {preguntas.map(p => (
              <TarjetaPreguntaPublico
                key={p.id}
                // La que se responde solo se proyecta en una diapositiva de preguntas.
                p={seProyectan || p.estado !== 'destacada' ? p : { ...p, estado: 'visible' }}
                votar={votosActivos ? acciones.votarPregunta : undefined}
              />
            ))}
          </ul>
        ) : (
          <p className="rounded-tarjeta border-2 border-tinta/30 border-dashed p-5 text-center text-tinta-suave">
            {t.preguntas.vacio}
          </p>
        )}
      </section>
    </div>
  )
}

/**
 * The type leaves out votosActivos, so voting in the dialog takes the default, true.
 */
export function DialogoPreguntas({
  alCerrar,
  ...props
}: Omit<Props, 'votosActivos'> & { alCerrar: () => void }) {
  const t = useTextosMovil()
  return (
    <DialogoPantalla id="titulo-preguntas" titulo={t.preguntas.titulo} alCerrar={alCerrar}>
      <PreguntasPublico {...props} />
    </DialogoPantalla>
  )
}
