import { sinTildes } from '#shared/textos'

/** Un nombre de archivo seguro a partir de un título. */
export function nombreArchivo(titulo: string, extension = 'json') {
  const nombre = sinTildes(titulo).replace(/\W+/g, '-').replace(/^-|-$/g, '').toLowerCase().slice(0, 60)
  return `${nombre || 'vupa'}.${extension}`
}

export function descargarJson(nombre: string, valor: unknown) {
  const url = URL.createObjectURL(new Blob([JSON.stringify(valor, null, 2)], { type: 'application/json' }))
  const enlace = document.createElement('a')
  enlace.href = url
  enlace.download = nombre
  document.body.append(enlace)
  enlace.click()
  enlace.remove()
  // El navegador aún la está leyendo al volver del clic.
  setTimeout(() => URL.revokeObjectURL(url), 1000)
}
