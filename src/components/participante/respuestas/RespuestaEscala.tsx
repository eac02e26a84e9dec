/*
 * Draws one row of radio buttons per statement and collects the marks in a record from statement
 * id to chosen number. That record is a draft kept under the slide's id, and the rest is derived
 * from it on each render: how many statements are still missing, the label of the button and the
 * answer itself. The same answer object goes to useElegida while the rows are being filled in and
 * to envio.enviar when the button is pressed.
 */
import { useId } from 'react'
import type { Respuesta } from '#shared/respuestas'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { useElegida } from './useElegida'

export function RespuestaEscala({ d, ...envio }: EntradaRespuesta<'escala'>) {
  const t = useTextosMovil()
  const grupo = useId()
  const [valores, setValores] = useBorrador<Record<string, number>>(d.id, {})
  const { min, max, etiquetaMin, etiquetaMax, afirmaciones } = d
  // Both ends are included, hence the + 1: min 1 and max 5 give a length of 5 and the points 1, 2,
  // 3, 4 and 5.
  const puntos = Array.from({ length: max - min + 1 }, (_, i) => min + i)
  // A statement has a key only once it has been rated, so a mark of 0 counts as rated too.
  const valoradas = Object.keys(valores).length
  const faltan = afirmaciones.length - valoradas
  // With 3 statements and 2 rated, faltan is 1 and parcial is added; at 0 the spread of false adds
  // nothing, so the key is absent rather than false.
  const respuesta: Respuesta = { tipo: 'escala', valores, ...(faltan > 0 && { parcial: true }) }
  // One mark is enough to pass an answer on here, while the button waits until faltan is 0.
  useElegida(envio, valoradas ? respuesta : null)
  return (
    <>
      <div className="flex flex-col gap-7">
        {afirmaciones.map(({ id, texto }) => (
          <fieldset key={id}>
            <legend className="titular mb-2.5 text-xl">{texto}</legend>
            <div className="grid grid-cols-5 gap-2">
              {puntos.map(valor => (
                <label
                  key={valor}
                  className="opcion grid min-h-13 place-items-center font-display text-xl transition-transform duration-150 has-checked:scale-105 has-checked:bg-uva has-checked:text-papel"
                >
                  <input
                    type="radio"
                    className="sr-only"
                    name={`${grupo}-${id}`}
                    checked={valores[id] === valor}
                    onChange={() => setValores({ ...valores, [id]: valor })}
                  />
                  <span>
                    {valor}
                    <span className="sr-only">
                      {valor === min && ` (${etiquetaMin})`}
                      {valor === max && ` (${etiquetaMax})`}
                    </span>
                  </span>
                </label>
              ))}
            </div>
            <p className="mt-2 flex justify-between gap-4 text-sm text-tinta-suave" aria-hidden="true">
              <span>
                {min} · {etiquetaMin}
              </span>
              <span className="text-right">
                {etiquetaMax} · {max}
              </span>
            </p>
          </fieldset>
        ))}
      </div>
      <BotonEnviar
        listo={faltan === 0}
        enviando={envio.enviando}
        texto={faltan ? t.respuestas.faltan(faltan) : t.generico.enviar}
        onEnviar={() => envio.enviar(respuesta)}
      />
    </>
  )
}
