/** Lo que espera a que quien presenta lo apruebe, igual en la pantalla en directo y en el mando. */
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados, TextoPendiente } from '#shared/resultados'
import type { PreguntaPublico } from '#shared/sesion'
import { normalizarTexto } from '#shared/textos'
import type { VistaPresentador } from '#shared/vistas'
import { numeradas } from './numeradas'

export interface ElementoModeracion extends TextoPendiente {
  imagen?: string
  /** Se decide con «presentador:validarFoto»; lo demás, con «presentador:moderarTexto». */
  foto?: true
  /** Todas las palabras que dicen lo mismo, esta incluida: se deciden juntas. */
  iguales?: string[]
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

const pendientes = <T extends { id: string; estado: string; numero?: number }>(fotos: T[]) =>
  numeradas(fotos).flatMap(f => (f.estado === 'pendiente' ? { ...f, n: f.numero } : []))

/** En una nube lo mismo llega muchas veces: una línea por palabra, y no una por persona. */
function juntarIguales(palabras: ElementoModeracion[]): ElementoModeracion[] {
  const porClave = new Map<string, ElementoModeracion & { iguales: string[] }>()
  for (const p of palabras) {
    const clave = normalizarTexto(p.texto)
    const primera = porClave.get(clave)
    if (primera) primera.iguales.push(p.id)
    else porClave.set(clave, { ...p, iguales: [p.id] })
  }
  return [...porClave.values()].map(({ iguales, ...p }) => (iguales.length > 1 ? { ...p, iguales } : p))
}

const fotoEnCola = ({ id, imagen, apodo, n, pie }: FotoPorValidar): ElementoModeracion => ({
  id,
  texto: pie ? `Foto n.º ${n}: ${pie}` : `Foto n.º ${n}`,
  imagen,
  foto: true,
  apodo,
})

export function colaModeracion(
  resultados: Resultados | null,
  preguntas: PreguntaPublico[] = [],
  diapositiva?: Diapositiva | null,
): ElementoModeracion[] {
  const escritos: ElementoModeracion[] =
    (resultados && 'pendientes' in resultados && resultados.pendientes) || []
  const fotos = resultados?.tipo === 'fotos' && !seValidan(diapositiva) ? pendientes(resultados.fotos) : []
  return [
    ...(resultados?.tipo === 'palabras' ? juntarIguales(escritos) : escritos).map(e =>
      resultados?.tipo === 'notas' ? { ...e, texto: `Nota: ${e.texto}` } : e,
    ),
    ...fotos.map(fotoEnCola),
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
    return [...colaModeracion(resultados, [], d), ...fotosPorValidar(resultados, d).map(fotoEnCola)]
  })
  return [...deOtras, ...colaModeracion(resultados, preguntas, diapositiva)]
}
