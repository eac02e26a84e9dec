/*
 * Shows the pause between questions of a challenge. If there is a last result, it appears with the
 * running total inside its card; otherwise a greeting or a progress message appears with the total
 * below. The button at the foot calls onSeguir, and the next question is up to the parent.
 */
import { useEffect, useRef } from 'react'
import { Boton } from '@/components/ui/Boton'
import { PieRespuesta } from '../respuestas/BotonEnviar'
import { useTextosMovil } from '../useTextosMovil'
import { ResultadoReto } from './ResultadoReto'
import type { SinPregunta } from './useReto'

interface Props extends SinPregunta {
  onSeguir: () => void
}

/** Entre pregunta y pregunta el reloj está parado: aquí se puede dejar el reto para otro día. */
export function EntreRondasReto({ estado, yo, ultima, ocupado, aviso, onSeguir }: Props) {
  const textos = useTextosMovil()
  const t = textos.reto
  // Focus moves to the button on mount and whenever indice changes, so a keyboard or screen reader
  // user can carry on at once. Other re-renders, such as a new aviso, leave focus where it is.
  const boton = useRef<HTMLButtonElement>(null)
  // Zero means no question has been played, which selects the welcome texts and the start label.
  // Otherwise it is the number played, and the button names the next one: with indice 3,
  // preguntaDe receives 4.
  const { indice } = yo
  // biome-ignore lint/correctness/useExhaustiveDependencies: con cada pregunta jugada
  useEffect(() => boton.current?.focus(), [indice])

  // Built once because it goes in either of two places: within the result card or in a box of its
  // own.
  const total = (
    <p className="flex items-center justify-between gap-3 px-6 py-4 font-display font-semibold text-xl">
      {t.tusPuntos}
      <span className="cifra text-[2.5rem]">{textos.n(yo.puntos)}</span>
    </p>
  )
  return (
    <main className="mx-auto flex w-full max-w-md grow flex-col p-5">
      <div className="my-auto">
        {ultima ? (
          <ResultadoReto {...ultima}>
            <div className="border-tinta border-t-[2.5px]">{total}</div>
          </ResultadoReto>
        ) : (
          <div className="flex flex-col gap-4 text-center">
            <h1 className="titular text-titular">{indice ? t.sigue(yo.nombre) : t.hola(yo.nombre)}</h1>
            <p className="text-balance text-lg text-tinta-suave">
              {indice ? t.llevas(indice, estado.numPreguntas) : t.intro(estado.numPreguntas)}
            </p>
            {yo.equipo && <p className="font-semibold text-lg">{t.juegasEn(t.equipos[yo.equipo])}</p>}
            <div className="mt-4 rounded-tarjeta border-2 border-tinta/12 bg-papel">{total}</div>
          </div>
        )}
      </div>
      <p role="alert" className="mt-4 text-center font-semibold text-error empty:hidden">
        {aviso}
      </p>
      <PieRespuesta>
        <Boton ref={boton} type="button" tamano="lg" className="w-full" cargando={ocupado} onClick={onSeguir}>
          {indice ? t.preguntaDe(indice + 1, estado.numPreguntas) : t.empezar}
        </Boton>
      </PieRespuesta>
    </main>
  )
}
