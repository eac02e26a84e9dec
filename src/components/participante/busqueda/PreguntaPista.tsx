/*
 * Asks the question that must be answered before a clue pays out. Choosing an option locks the
 * buttons, waits for responder, then unlocks them and shows the reason if the answer failed. The
 * component never decides whether an answer is right: it just displays the text that responder
 * gives back.
 */
import { CircleQuestionMark } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import type { PreguntaPendiente } from '#shared/resultados'
import { Boton } from '@/components/ui/Boton'
import { IconoVivo } from '@/components/ui/IconoTipo'
import { IconoEnLinea } from '@/components/ui/iconos-juego'
import { useDesdeArriba } from '../piezas/useDesdeArriba'
import { useTextosBusqueda } from '../textosBusqueda'

interface Props {
  pregunta: PreguntaPendiente
  /** Devuelve por qué no ha podido ser, o null. */
  responder: (opcionId: string) => Promise<string | null>
}

/** La pista es un vale: su nombre arriba y, para cobrarlo, su pregunta. */
export function PreguntaPista({ pregunta, responder }: Props) {
  const t = useTextosBusqueda().busqueda
  const titulo = useRef<HTMLHeadingElement>(null)
  // Holds the id of the option being sent, or null when none is. Any value disables all the
  // buttons, and the matching one also shows its loading state.
  const [enviada, setEnviada] = useState<string | null>(null)
  const [error, setError] = useState('')
  useDesdeArriba()
  // Runs only on mount, so a new question needs a new instance; VistaBusqueda gets one by using
  // pistaId as the key. preventScroll stops the focus from moving the page.
  useEffect(() => titulo.current?.focus({ preventScroll: true }), [])

  // The old error is cleared before sending, so that the same message coming back counts as a
  // change in the alert and can be announced again. The buttons unlock only once responder
  // resolves, so it has to report failures as a returned text and not by rejecting.
  const elegir = async (id: string) => {
    if (enviada) return
    setEnviada(id)
    setError('')
    const fallo = await responder(id)
    setEnviada(null)
    if (fallo) setError(fallo)
  }
  return (
    <section className="vale-pista burbuja">
      <p className="vale-nombre titular">
        <IconoVivo tipo="busqueda" />
        <span>{pregunta.nombre}</span>
      </p>
      <div className="flex grow flex-col gap-3 p-5 baja:p-4">
        <h2
          ref={titulo}
          tabIndex={-1}
          className="text-center font-semibold text-tinta-suave outline-none text-balance"
        >
          <IconoEnLinea icono={CircleQuestionMark} />
          {t.preguntaTitulo}
        </h2>
        <p
          className={`titular my-auto py-2 text-center ${pregunta.enunciado.length > 90 ? 'text-xl' : 'text-[2rem] baja:text-2xl'}`}
        >
          {pregunta.enunciado}
        </p>
        {pregunta.opciones.map(({ id, texto }) => (
          <Boton
            key={id}
            type="button"
            variante="fantasma"
            className="opcion-vale min-h-16! bg-papel text-xl/tight! shadow-pop wrap-anywhere baja:min-h-13!"
            disabled={enviada !== null}
            cargando={enviada === id}
            onClick={() => elegir(id)}
          >
            {texto}
          </Boton>
        ))}
        <p role="alert" className="text-center font-semibold text-error empty:hidden">
          {error}
        </p>
      </div>
    </section>
  )
}
