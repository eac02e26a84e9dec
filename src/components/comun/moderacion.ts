/** Lo que espera a que quien presenta lo apruebe, igual en la pantalla en directo y en el mando. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados, TextoPendiente } from '#shared/resultados'
import type { PreguntaPublico } from '#shared/sesion'
import type { VistaPresentador } from '#shared/vistas'

export interface ElementoModeracion extends TextoPendiente {
  imagen?: string
  /** Se decide con «presentador:validarFoto»; lo demás, con «presentador:moderarTexto». */
  foto?: true
}

export interface FotoPorValidar {
  id: string
  imagen: string
  apodo?: string
  avatar?: string
  /** Su número en la galería, desde 1. */
  n: number
  /** La pista que la foto responde. */
  pie?: string
}

/** Estas fotos se juzgan una a una y no pasan por la cola. */
const seValidan = (d: Diapositiva | null | undefined) => d?.tipo === 'foto' && d.ganar === 'validacion'

const pendientes = <T extends { estado: string }>(fotos: T[]) =>
  fotos.map((foto, i) => ({ ...foto, n: i + 1 })).filter(f => f.estado === 'pendiente')

export function colaModeracion(
  resultados: Resultados | null,
  preguntas: PreguntaPublico[] = [],
  diapositiva?: Diapositiva | null,
): ElementoModeracion[] {
  const escritos: ElementoModeracion[] =
    (resultados && 'pendientes' in resultados && resultados.pendientes) || []
  const fotos = resultados?.tipo === 'fotos' && !seValidan(diapositiva) ? pendientes(resultados.fotos) : []
  return [
    ...escritos.map(e => (resultados?.tipo === 'notas' ? { ...e, texto: `Nota: ${e.texto}` } : e)),
    ...fotos.map(({ id, imagen, apodo, n }) => ({
      id,
      texto: `Foto n.º ${n}`,
      imagen,
      foto: true as const,
      apodo,
    })),
    ...preguntas
      .filter(p => p.pendiente)
      .map(p => ({ id: p.id, texto: `Pregunta: ${p.texto}`, apodo: p.apodo ?? undefined })),
  ]
}

const porValidar = ({ id, imagen, apodo, avatar, n }: FotoPorValidar) => ({ id, imagen, apodo, avatar, n })

export function fotosPorValidar(
  resultados: Resultados | null,
  diapositiva?: Diapositiva | null,
): FotoPorValidar[] {
  if (resultados?.tipo === 'fotos' && seValidan(diapositiva))
    return pendientes(resultados.fotos).map(porValidar)
  if (resultados?.tipo === 'busqueda')
    return pendientes(resultados.fotos ?? []).map(f => ({ ...porValidar(f), pie: f.pista }))
  return []
}

/** Todo lo que espera: en directo, en la diapositiva en curso; a tu ritmo, en cualquiera. */
export function colaDeVista({
  resultados,
  preguntas,
  diapositiva,
  presentacion,
  porAprobar = [],
}: Pick<
  VistaPresentador,
  'resultados' | 'preguntas' | 'diapositiva' | 'presentacion' | 'porAprobar'
>): ElementoModeracion[] {
  const deOtras = porAprobar.flatMap(({ diapositivaId, resultados }) => {
    const d = presentacion.diapositivas.find(x => x.id === diapositivaId)
    const fotos = fotosPorValidar(resultados, d).map(({ id, imagen, apodo, n, pie }) => ({
      id,
      texto: pie ? `Foto n.º ${n}: ${pie}` : `Foto n.º ${n}`,
      imagen,
      foto: true as const,
      apodo,
    }))
    return [...colaModeracion(resultados, [], d), ...fotos]
  })
  return [...deOtras, ...colaModeracion(resultados, preguntas, diapositiva)]
}
