/** Lo que una página lee de su dirección. */
export type Consulta = Promise<Record<string, string | string[] | undefined>>

/** Cada parámetro una sola vez; del repetido vale el primero. */
export async function leerConsulta(consulta: Consulta): Promise<Record<string, string | undefined>> {
  const pares = Object.entries(await consulta)
  return Object.fromEntries(pares.map(([clave, valor]) => [clave, Array.isArray(valor) ? valor[0] : valor]))
}
