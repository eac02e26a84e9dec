import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Respuesta } from '#shared/respuestas'
import type { MiPartidaReto } from '#shared/retos'
import { useSegundosRestantes } from '@/components/comun/reloj'
import { RelojMovil } from '../respuestas/RelojMovil'
import { RespuestaEleccion } from '../respuestas/RespuestaEleccion'
import { RespuestaVerdaderoFalso } from '../respuestas/RespuestaVerdaderoFalso'
import { useTextosMovil } from '../useTextosMovil'
import type { Recibido } from './useReto'

interface Props {
  recibido: Recibido
  abierta: NonNullable<MiPartidaReto['abierta']>
  enviando: boolean
  aviso: string
  /** Null: se acabó el tiempo. */
  onResponder: (respuesta: Respuesta | null) => void
}

/** Una pregunta contra reloj. De ella sale una sola respuesta: la primera. */
export function PreguntaReto({ recibido, abierta, enviando, aviso, onResponder }: Props) {
  const t = useTextosMovil().reto
  const { estado, recibidoEn } = recibido
  const { indice, pregunta, terminaEn } = abierta
  const [enviada, setEnviada] = useState(false)
  const titulo = useRef<HTMLHeadingElement>(null)
  useEffect(() => titulo.current?.focus(), [])

  const responder = (respuesta: Respuesta | null) => {
    if (enviada || estado.caducado) return
    setEnviada(true)
    onResponder(respuesta)
  }
  const seAcabo = useSegundosRestantes(terminaEn, estado.ahora, recibidoEn) === 0
  const alAcabar = useEffectEvent(() => responder(null))
  useEffect(() => {
    if (seAcabo) alAcabar()
  }, [seAcabo])

  const entrada = {
    enviar: responder,
    enviando: enviando || enviada || estado.caducado,
    cierre: recibidoEn + terminaEn - estado.ahora,
  }
  return (
    <main className="mx-auto flex w-full max-w-xl grow flex-col gap-4 overflow-x-clip p-5">
      <div className="flex items-center justify-between text-tinta-suave">
        {t.preguntaDe(indice + 1, estado.numPreguntas)}
        <RelojMovil terminaEn={terminaEn} ahora={estado.ahora} recibidoEn={recibidoEn} />
      </div>
      <h1
        ref={titulo}
        tabIndex={-1}
        className={`titular outline-none ${pregunta.titulo.length > 90 ? 'text-pretty text-xl' : 'text-[2rem] baja:text-2xl'}`}
      >
        {pregunta.titulo}
      </h1>
      {pregunta.subtitulo && <p className="text-lg text-tinta-suave">{pregunta.subtitulo}</p>}
      {pregunta.imagen && <img src={pregunta.imagen} alt="" className="imagen-pregunta" />}
      {pregunta.tipo === 'eleccion' ? (
        <RespuestaEleccion d={pregunta} {...entrada} />
      ) : (
        <RespuestaVerdaderoFalso d={pregunta} {...entrada} />
      )}
      <p role="alert" className="text-center font-semibold text-error empty:hidden">
        {estado.caducado ? t.errores.caducado : aviso}
      </p>
    </main>
  )
}
