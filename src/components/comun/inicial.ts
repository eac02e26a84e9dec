/** La insignia de una persona donde no hay avatares: su primera letra, o su primer emoji entero. */
export function inicial(texto: string) {
  const nombre = texto.trim()
  if (!nombre) return '·'
  const [primera] =
    'Segmenter' in Intl ? [...new Intl.Segmenter().segment(nombre)].map(s => s.segment) : [...nombre]
  return (primera as string).toLocaleUpperCase()
}
