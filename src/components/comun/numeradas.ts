/** Las obras de la sala, cada una con el número con que se vota; en un informe antiguo, su sitio en la lista. Antes de ordenar o quitar ninguna. */
export const numeradas = <T extends { id: string; numero?: number }>(obras: T[]) =>
  obras.map((obra, i) => ({ ...obra, numero: obra.numero ?? i + 1 }))
