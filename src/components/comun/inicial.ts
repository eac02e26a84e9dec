/** Las letras que están por una persona donde no se ve su dibujo. */

/** En una sala sin avatares: la primera letra, o el primer emoji entero. */
export function inicial(texto: string) {
  const nombre = texto.trim()
  if (!nombre) return '·'
  const [primera] =
    'Segmenter' in Intl ? [...new Intl.Segmenter().segment(nombre)].map(s => s.segment) : [...nombre]
  return (primera as string).toLocaleUpperCase()
}

/** En una cuenta: de la primera y la última palabra, o las dos primeras letras de la única. */
export function iniciales(nombre: string) {
  const [primera = '', ...resto] = nombre.trim().split(/\s+/)
  const ultima = resto.at(-1)
  const letras = ultima ? [[...primera][0], [...ultima][0]] : [...primera].slice(0, 2)
  return letras.join('').toUpperCase() || '?'
}
