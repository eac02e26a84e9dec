/*
 * Collects search clues by code, photo or question, and yields the state of the clues plus the
 * modal to show. The three routes send a reply through acciones.responder and wait for its acuse;
 * a refusal comes back as text, a success updates local state. Real points arrive with vista, so a
 * finished collection is kept as a snapshot and compared with the current view on each render. A
 * photo whose clue has a question is held and sent again with the answer.
 */
import { useEffect, useRef, useState } from 'react'
import type { PistaPublica } from '#shared/caza'
import type { RespuestaBusqueda } from '#shared/respuestas'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'
import { buscarPista } from '../conexion/buscarPista'
import type { AccionesParticipante } from '../conexion/partida'
import type { PistaPendiente } from '../conexion/usePistaPendiente'
import { textosBusquedaActuales } from '../textosBusqueda'
import { type EstadoPista, estadoPistas, resultadosBusqueda } from './estadoPistas'
import type { EstadoModal } from './ModalPista'
import { mensajeErrorBusqueda } from './mensajeErrorBusqueda'

/** Lo que había justo antes de cobrarla: los puntos de verdad los trae la vista, que llega después del acuse. */
interface Cobrada {
  fase: 'hecho'
  pista?: PistaPublica
  puntosAntes: number
  yaEstaba: boolean
}
type Cobro = Exclude<EstadoModal, { fase: 'hecho' }> | Cobrada

/** Una trampa a quien no tenía puntos no le quita ninguno: se nota en que tampoco los da. */
function contarCobro(
  { pista, puntosAntes, yaEstaba }: Cobrada,
  estados: EstadoPista[],
  puntos: number,
): EstadoModal {
  const estado = estados.find(e => e.p.id === pista?.id)
  const cambio = puntos - puntosAntes
  // With 100 points before and 70 now, the change is -30: known, and a trap. With 0 before and 0
  // now, it is known only if the clue has just become found; if that clue is nominally worth 50,
  // it is a trap too. Until the view tells, the nominal 50 is shown.
  const sabido = cambio !== 0 || (estado?.encontrada === true && !yaEstaba)
  const nominales = pista?.puntos ?? 0
  return {
    fase: 'hecho',
    nombre: pista?.nombre ?? '',
    puntos: sabido ? cambio : nominales,
    trampa: sabido && cambio <= 0 && (cambio < 0 || nominales > 0),
    texto: estado?.texto ?? null,
  }
}

/** Las tres maneras de cobrar una pista: su código, su foto y su pregunta. */
export function useCobros(
  d: DiapositivaPublicaDe<'busqueda'>,
  vista: VistaParticipante,
  acciones: AccionesParticipante,
  pendiente: PistaPendiente | null,
) {
  const [cobro, setCobro] = useState<Cobro | null>(null)
  const [fotosEnviadas, setFotosEnviadas] = useState<ReadonlySet<string>>(new Set())
  /** Saldrá otra vez, con la respuesta a la pregunta de su pista. */
  const [fotoEnEspera, setFotoEnEspera] = useState<{ pistaId: string; imagen: string } | null>(null)
  const estados = estadoPistas(d, vista, fotosEnviadas)

  const responder = (datos: Omit<RespuestaBusqueda, 'tipo'>) =>
    acciones.responder(d.id, { tipo: 'busqueda', ...datos })
  const antesDe = (pista?: PistaPublica): Cobrada => ({
    fase: 'hecho',
    pista,
    puntosAntes: vista.yo.puntos,
    yaEstaba: estados.some(e => e.p === pista && e.encontrada),
  })

  /** Estas tres devuelven por qué no ha podido ser, o null. */
  const cobrarCodigo = async (codigo: string, nombre: string) => {
    const pista = d.pistas.find(p => p.nombre === nombre)
    const hecho = antesDe(pista)
    setCobro({ fase: 'enviando' })
    const acuse = await responder({ codigo })
    if (!acuse.ok) {
      const texto = mensajeErrorBusqueda(acuse, false)
      setCobro({ fase: 'aviso', texto })
      return texto
    }
    // The code takes the place of a photo waiting on the same clue. Left there, it would make
    // contestar send the image and mark a photo as sent instead of showing the result.
    setFotoEnEspera(foto => (foto?.pistaId === pista?.id ? null : foto))
    // With a question still to answer, the modal just closes and contestar shows the result later.
    setCobro(pista?.conPregunta ? null : hecho)
    return null
  }
  const contestar = async (opcion: string) => {
    const pregunta = resultadosBusqueda(vista)?.pregunta
    if (!pregunta) return null
    const { pistaId } = pregunta
    const imagen = fotoEnEspera?.pistaId === pistaId ? fotoEnEspera.imagen : undefined
    const hecho = antesDe(d.pistas.find(p => p.id === pistaId))
    const acuse = await responder({ pistaId, opcion, ...(imagen && { imagen }) })
    // On a refusal the waiting photo stays, so the next answer carries it again.
    if (!acuse.ok) return mensajeErrorBusqueda(acuse, true)
    if (imagen) {
      setFotoEnEspera(null)
      setFotosEnviadas(antes => new Set(antes).add(pistaId))
    } else setCobro(hecho)
    return null
  }
  const enviarFoto = async ({ id, conPregunta }: PistaPublica, imagen: string) => {
    const acuse = await responder({ pistaId: id, imagen })
    if (!acuse.ok) return mensajeErrorBusqueda(acuse, false)
    if (conPregunta) setFotoEnEspera({ pistaId: id, imagen })
    else setFotosEnviadas(antes => new Set(antes).add(id))
    return null
  }

  const cobrarEscrito = async (codigo: string) => {
    const info = await buscarPista(codigo)
    return info ? cobrarCodigo(codigo, info.nombre) : textosBusquedaActuales().busqueda.codigoNoValido
  }
  /** La que venía en la dirección, una sola vez. */
  const ultimo = useRef('')
  // With no dependency list this runs after every render, so the ref is what stops the same code
  // from being collected twice. It is set before cobrarCodigo changes state and causes another
  // render.
  useEffect(() => {
    if (!pendiente?.info || pendiente.codigo === ultimo.current) return
    const { codigo, info, quitar } = pendiente
    ultimo.current = codigo
    quitar()
    if (info !== 'no_existe') cobrarCodigo(codigo, info.nombre)
    else
      queueMicrotask(() =>
        setCobro({ fase: 'aviso', texto: textosBusquedaActuales().busqueda.codigoNoValido }),
      )
  })

  // Worked out again on each render: a modal already open moves from nominal to real points when
  // the view arrives.
  const modal = cobro?.fase === 'hecho' ? contarCobro(cobro, estados, vista.yo.puntos) : cobro
  return { estados, modal, cerrarModal: () => setCobro(null), cobrarEscrito, contestar, enviarFoto }
}
