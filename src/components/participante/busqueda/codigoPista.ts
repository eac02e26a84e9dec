/** De la dirección de una tarjeta queda el código; los huecos, los guiones y las mayúsculas no cuentan. */
export function normalizarCodigoPista(escrito: string): string {
  const [, codigo = escrito.trim()] = /\/pista\/([^/?#\s]+)/.exec(escrito) ?? []
  return sinEscapes(codigo).replace(/[\s-]/g, '').toLowerCase()
}

function sinEscapes(texto: string): string {
  try {
    return decodeURIComponent(texto)
  } catch {
    return texto
  }
}
