/*
 * Lets a participant draw on a canvas and send the result as an image. Finished strokes live in
 * the draft, while the one under the finger is in a ref shared with the canvas. Sending may start
 * from the button, from the automatic send or when the component goes away, and all three export
 * the strokes through the same function.
 */
import { Palette } from 'lucide-react'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useBorrador } from '../piezas/borradores'
import { useTextosMovil } from '../useTextosMovil'
import { BotonRespuesta } from './BotonEnviar'
import type { EntradaRespuesta } from './entrada'
import { Lienzo, type TrazoEnCurso } from './Lienzo'
import { exportarDibujo, GROSORES_DIBUJO, PINTURAS_DIBUJO, type Pincel, type Trazo } from './trazos'
import { UtilesDibujo } from './UtilesDibujo'
import { useEnvioAutomatico } from './useEnvioAutomatico'

/**
 * Measured on the exported text, which has to be shorter than this; otherwise nothing is sent and
 * a notice appears.
 */
const MAX_CARACTERES = 300_000

export function RespuestaDibujo({ d, enviar, enviando, cierre }: EntradaRespuesta<'dibujo'>) {
  const t = useTextosMovil().dibujo
  const [trazos, setTrazos] = useBorrador<Trazo[]>(d.id, [])
  /** Lo que se llevó «Borrar todo», hasta que se dibuja otra vez. */
  const [borrados, setBorrados] = useState<Trazo[]>([])
  const [pincel, setPincel] = useState<Pincel>({
    color: PINTURAS_DIBUJO[0].color,
    goma: false,
    grosor: GROSORES_DIBUJO.fino,
  })
  const [aviso, setAviso] = useState('')
  const enCurso: TrazoEnCurso = useRef(null)

  // The array of strokes at the last attempt, compared by identity: each finished stroke creates a
  // new array, so any later change makes it differ.
  const enviados = useRef<Trazo[] | null>(null)
  const enviarImagen = (dibujo: Trazo[]) => {
    // Keeps trazos and not the drawing passed in: after sending a blank sheet, the strokes still
    // in the draft must not be sent on closing.
    enviados.current = trazos
    const imagen = exportarDibujo(dibujo)
    if (imagen && imagen.length < MAX_CARACTERES) enviar({ tipo: 'dibujo', imagen })
    else setAviso(t.pesaDemasiado)
  }
  /** También lo que el dedo aún no ha soltado: se envía lo que se ve. */
  const enviarDibujo = () => enviarImagen(enCurso.current ? [...trazos, enCurso.current.trazo] : trazos)
  useEnvioAutomatico(cierre, trazos.length > 0 && !enviando, enviarDibujo)
  // Quien presenta ha cerrado antes de tiempo: la sala aún lo espera un momento.
  const alCerrarse = useEffectEvent(() => {
    if (trazos.length && trazos !== enviados.current) enviarDibujo()
  })
  // The cleanup runs on unmount. The effect event reads the latest strokes, where a plain closure
  // would keep those of the first render.
  useEffect(() => () => alCerrarse(), [])

  // Removes the last stroke or, on an empty sheet, brings back what was erased: after clearing
  // three strokes, one press restores all three.
  const deshacer = () => {
    if (trazos.length) return setTrazos(trazos.slice(0, -1))
    setTrazos(borrados)
    setBorrados([])
  }
  const borrarTodo = () => {
    setBorrados(trazos)
    setTrazos([])
    setAviso(t.enBlancoAviso)
  }
  return (
    <div className="respuesta-dibujo">
      <figure className="hoja-movil">
        {d.consigna && (
          <figcaption
            data-voz="1"
            className={d.consigna.length > 60 ? 'text-base/tight' : 'text-xl/tight baja:text-lg/tight'}
          >
            <Palette className="size-6 shrink-0" aria-hidden="true" />
            <span className="min-w-0 wrap-anywhere">{d.consigna}</span>
          </figcaption>
        )}
        <Lienzo
          trazos={trazos}
          enCurso={enCurso}
          etiqueta={t.lienzo(d.consigna || d.titulo, trazos.length)}
          pincel={enviando ? null : pincel}
          alTrazar={nuevos => {
            // Without emptying borrados, undoing the new stroke and pressing once more would bring
            // back the erased drawing.
            setTrazos(nuevos)
            setBorrados([])
          }}
        />
      </figure>
      <div>
        <UtilesDibujo
          pincel={pincel}
          elegir={setPincel}
          deshacer={trazos.length || borrados.length ? deshacer : undefined}
          borrarTodo={trazos.length ? borrarTodo : undefined}
        />
        <p role="status" className="text-center text-sm empty:hidden">
          {aviso}
        </p>
        <BotonRespuesta listo={trazos.length > 0} cargando={enviando} onClick={enviarDibujo}>
          {t.enviar}
        </BotonRespuesta>
        <div className="flex flex-wrap items-center gap-x-4 text-sm text-tinta-suave">
          <p className="flex-[1_1_10rem]">{t.noComodo}</p>
          <button
            type="button"
            className="min-h-11 font-display font-semibold text-base text-primario disabled:opacity-50"
            disabled={enviando}
            onClick={() => enviarImagen([])}
          >
            {t.enviarBlanco}
          </button>
        </div>
      </div>
    </div>
  )
}
