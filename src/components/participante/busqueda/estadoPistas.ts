/** Cómo va cada pista para quien mira, a partir de lo último que ha dicho la sala. */
import type { PistaPublica } from '#shared/caza'
import type { FotoPista, ResultadosDe } from '#shared/resultados'
import type { DiapositivaPublicaDe, VistaParticipante } from '#shared/vistas'

export interface EstadoPista {
  p: PistaPublica
  encontrada: boolean
  /** Los que ha dado o, por encontrar, los que promete. */
  puntos: number
  trampa: boolean
  /** Lo que la pista dice al encontrarla. */
  texto: string | null
  foto: Pick<FotoPista, 'estado'> | null
  siguiente: boolean
  bloqueada: boolean
}

export const resultadosBusqueda = ({ resultados }: VistaParticipante): ResultadosDe<'busqueda'> | null =>
  resultados?.tipo === 'busqueda' ? resultados : null

/** `fotosEnviadas`: las pistas cuya foto ya se ha enviado y quizá aún no sale en la vista. */
export function estadoPistas(
  { pistas, enOrden }: DiapositivaPublicaDe<'busqueda'>,
  vista: VistaParticipante,
  fotosEnviadas: ReadonlySet<string> = new Set(),
): EstadoPista[] {
  const r = resultadosBusqueda(vista)
  const mias = r?.fotos?.filter(f => f.mia) ?? []
  const estados = pistas.map(p => {
    const resultado = r?.pistas.find(({ id }) => id === p.id)
    const fotos = mias.filter(f => f.pistaId === p.id)
    const foto =
      fotos.find(f => f.estado === 'aprobada') ??
      fotos.at(-1) ??
      (fotosEnviadas.has(p.id) ? { estado: 'pendiente' as const } : null)
    const encontrada = resultado?.mia === true || foto?.estado === 'aprobada'
    const puntos = resultado?.puntos ?? p.puntos
    return {
      p,
      encontrada,
      puntos,
      trampa: puntos <= 0 && p.puntos > 0,
      texto: resultado?.texto ?? null,
      foto,
    }
  })
  const siguiente = r?.siguiente === undefined ? estados.find(e => !e.encontrada)?.p.id : r.siguiente
  return estados.map(e => {
    const leToca = !e.encontrada && e.p.id === siguiente
    return { ...e, siguiente: leToca, bloqueada: enOrden && !e.encontrada && Boolean(siguiente) && !leToca }
  })
}

/** En el marcador, la fila de quien mira o la de su equipo. */
export const esFilaPropia = ({ yo, equipo }: VistaParticipante, id: string) =>
  id === yo.id || id === equipo?.id

export function cuantasEncontradas(estados: EstadoPista[], vista: VistaParticipante): number {
  const fila = resultadosBusqueda(vista)?.marcador.find(f => esFilaPropia(vista, f.id))
  return Math.max(estados.filter(e => e.encontrada).length, fila?.encontradas ?? 0)
}
