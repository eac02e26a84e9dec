/** Qué es encontrar una presentación por su título: lo mismo en la barra y en la página de resultados. */
import { sinTildes } from '#shared/textos'

const plegar = (texto: string) => sinTildes(texto).toLowerCase().trim()

/** Sin mirar tildes, eñes ni mayúsculas; una consulta vacía los encuentra todos. */
export const coincideTitulo = (titulo: string, consulta: string): boolean =>
  plegar(titulo).includes(plegar(consulta))

export function rutaBusqueda(consulta: string): string {
  const q = consulta.trim()
  return `/app/presentaciones${q && `?buscar=${encodeURIComponent(q)}`}`
}
