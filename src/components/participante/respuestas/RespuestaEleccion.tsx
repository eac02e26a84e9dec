/*
 * Shows the options of a choice or a poll as cards and sends the chosen ids. Taps are kept in a
 * draft, and the ids of options that have been removed are filtered out on each render, so the
 * cards, the button and the answer all start from the same filtered list. The footer button also
 * carries the notice of options further down.
 */
import { useId, useRef } from 'react'
import type { Opcion } from '#shared/diapositivas'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonEnviar } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { FichaImagen } from './FichaImagen'
import { FichaNumerada } from './FichaNumerada'
import { OpcionesDebajo } from './OpcionesDebajo'
import { useElegida } from './useElegida'

/** Las letras que caben en un naipe de tableta, y las que en un móvil pueden ser enormes. */
const MAX_CORTA = 14
/**
 * Needs four options at most as well: "Yes" and "No" are both short and brief, while five such
 * options are only short.
 */
const MAX_BREVE = 6

export function RespuestaEleccion({ d, quitadas = [], ...envio }: EntradaRespuesta<'eleccion' | 'sondeo'>) {
  const t = useTextosMovil()
  const ayuda = useId()
  const lista = useRef<HTMLDivElement>(null)
  const [tocadas, setTocadas] = useBorrador<string[]>(d.id, [])
  // El comodín puede llevarse la que ya estaba elegida.
  const elegidas = tocadas.filter(id => !quitadas.includes(id))
  // If the only chosen option is removed, this turns false again and the participant has to pick
  // another.
  const listo = elegidas.length > 0
  const conImagen = d.opciones.some(o => o.imagen)
  const letras = Math.max(...d.opciones.map(o => o.texto.length))
  const breves = letras <= MAX_BREVE && d.opciones.length <= 4
  const tamano = `${letras <= MAX_CORTA ? 'cortas' : ''} ${breves ? 'breves' : ''}`
  const enviarUna = listo ? t.generico.enviar : t.datos.elige
  const respuesta = { tipo: d.tipo, opciones: elegidas }
  useElegida(envio, listo ? respuesta : null)

  const tocar = (id: string) => {
    // With a single answer a tap replaces the previous one, and tapping the chosen card again
    // leaves it chosen.
    if (!d.multiple) return setTocadas([id])
    // Starts from elegidas and not from tocadas, so a removed id also drops out of the draft at
    // the next tap.
    setTocadas(elegidas.includes(id) ? elegidas.filter(x => x !== id) : [...elegidas, id])
  }
  const ficha = ({ id, texto, imagen }: Opcion, indice: number) => {
    const quitada = quitadas.includes(id)
    const seleccionada = elegidas.includes(id)
    // A removed option is dimmed whatever else happens. The rest are dimmed once something is
    // chosen, except for single answers with pictures, where the other pictures stay clear.
    const apagada = quitada || (listo && !seleccionada && (d.multiple || !conImagen))
    // What both kinds of card receive. While sending, all of them are disabled, so the choice
    // can't change halfway.
    const comun = {
      indice,
      texto,
      seleccionada,
      apagada,
      disabled: envio.enviando || quitada,
      onClick: () => tocar(id),
    }
    return (
      <div key={id} className="relative grid">
        {conImagen ? (
          <FichaImagen {...comun} imagen={imagen} />
        ) : (
          <FichaNumerada
            {...comun}
            className={`baja:min-h-13 baja:py-2 ${d.opciones.length > 4 ? 'min-h-14 py-2' : ''}`}
          />
        )}
        {quitada && (
          <>
            <span
              aria-hidden="true"
              className="pointer-events-none absolute inset-x-3 top-1/2 h-0.5 rounded-full bg-tinta/60"
            />
            <span className="sr-only">{t.respuestas.quitada}</span>
          </>
        )}
      </div>
    )
  }
  return (
    <>
      {/* biome-ignore lint/a11y/useSemanticElements: son botones, no campos de un formulario */}
      <div
        ref={lista}
        role="group"
        aria-label={conImagen ? t.opcionesImagen.grupo : undefined}
        aria-describedby={ayuda}
        className={
          conImagen
            ? 'opciones-con-foto'
            : `opciones-movil ${d.opciones.length > 4 ? 'gap-3 baja:gap-2' : 'baja:gap-3'} ${tamano}`
        }
      >
        {d.opciones.map(ficha)}
      </div>
      <p id={ayuda} className="sr-only">
        {d.multiple ? t.respuestas.ayudaMultiple : t.respuestas.ayudaUna}
      </p>
      <BotonEnviar
        listo={listo}
        enviando={envio.enviando}
        texto={d.multiple ? t.respuestas.enviarN(elegidas.length) : enviarUna}
        onEnviar={() => envio.enviar(respuesta)}
      >
        <OpcionesDebajo lista={lista} />
      </BotonEnviar>
    </>
  )
}
