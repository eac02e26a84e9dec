/** Los párrafos de un texto, y las líneas que empiezan por «- » reunidas en listas. */
export function bloquesDe(texto: string): (string | string[])[] {
  const bloques: (string | string[])[] = []
  for (const linea of texto.split(/\r?\n/).map(l => l.trim())) {
    const ultimo = bloques.at(-1)
    if (!linea) continue
    if (!linea.startsWith('- ')) bloques.push(linea)
    else if (Array.isArray(ultimo)) ultimo.push(linea.slice(2))
    else bloques.push([linea.slice(2)])
  }
  return bloques
}
