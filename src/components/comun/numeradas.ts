/** Cada obra con el número con que se vota; en un informe antiguo, con su sitio en la lista, aún entera y sin ordenar. */
export const numeradas = <T extends { id: string; numero?: number }>(obras: T[]) =>
  obras.map((obra, i) => ({ ...obra, numero: obra.numero ?? i + 1 }))
