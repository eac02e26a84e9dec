/** Los correos que se escriben de uno en uno o se pegan de golpe. */
import { MAX_INVITACIONES } from '#shared/api'
import { esCorreo } from '../formularios/requisitos'

export const partirCorreos = (texto: string): string[] =>
  texto
    .toLowerCase()
    .split(/[\s,;]+/)
    .filter(Boolean)

/** Los de antes y los nuevos, sin repetir; o por qué no vale ninguno de los nuevos. */
export function unirCorreos(
  lista: string[],
  texto: string,
): { correos: string[] } | { invalido: string } | { sobran: true } {
  const nuevos = partirCorreos(texto)
  const invalido = nuevos.find(c => !esCorreo(c))
  if (invalido) return { invalido }
  const correos = [...new Set([...lista, ...nuevos])]
  return correos.length > MAX_INVITACIONES ? { sobran: true } : { correos }
}
