/** Las imágenes que alguien elige, encogidas en su navegador hasta que caben donde van. */

const CALIDADES = [0.82, 0.7, 0.58, 0.46]
/** Lado mayor, en píxeles. */
const LADOS = [1280, 960, 720, 540]
const MAX_CARACTERES_FOTO = 600_000

/** «imagen»: no se deja leer. «demasiado»: ni encogida cabe. */
const fallo = (motivo: 'imagen' | 'demasiado') => new Error(motivo)

interface Leida {
  imagen: HTMLImageElement
  /** Un dibujo con trazos se ve igual de bien a cualquier tamaño. */
  deTrazos: boolean
}

async function leer(archivo: Blob): Promise<Leida> {
  const imagen = new Image()
  imagen.src = URL.createObjectURL(archivo)
  try {
    await imagen.decode()
  } catch {
    throw fallo('imagen')
  } finally {
    URL.revokeObjectURL(imagen.src)
  }
  return { imagen, deTrazos: archivo.type === 'image/svg+xml' }
}

/** Una foto, nunca más grande de lo que es. Con `fondo`, lo transparente sale de ese color. */
function dibujar({ imagen, deTrazos }: Leida, lado: number, fondo?: string) {
  const lienzo = document.createElement('canvas')
  const pincel = lienzo.getContext('2d')
  const { naturalWidth: ancho, naturalHeight: alto } = imagen
  if (!pincel || !ancho || !alto) throw fallo('imagen')
  const escala = Math.min(deTrazos ? Infinity : 1, lado / Math.max(ancho, alto))
  lienzo.width = Math.max(1, Math.round(ancho * escala))
  lienzo.height = Math.max(1, Math.round(alto * escala))
  if (fondo) {
    pincel.fillStyle = fondo
    pincel.fillRect(0, 0, lienzo.width, lienzo.height)
  }
  pincel.drawImage(imagen, 0, 0, lienzo.width, lienzo.height)
  return { lienzo, pincel }
}

/** Sin parar la página mientras tanto. */
const codificar = (lienzo: HTMLCanvasElement, tipo: string, calidad?: number) =>
  new Promise<Blob>((resolver, rechazar) =>
    lienzo.toBlob(archivo => (archivo ? resolver(archivo) : rechazar(fallo('imagen'))), tipo, calidad),
  )

const enDatos = (archivo: Blob) =>
  new Promise<string>((resolver, rechazar) => {
    const lector = new FileReader()
    lector.onload = () => resolver(lector.result as string)
    lector.onerror = () => rechazar(fallo('imagen'))
    lector.readAsDataURL(archivo)
  })

/** Antes baja la calidad que el tamaño. */
async function encoger(imagen: Leida, tipo: string, maxBytes: number, fondo?: string) {
  for (const lado of LADOS) {
    const { lienzo } = dibujar(imagen, lado, fondo)
    for (const calidad of CALIDADES) {
      const archivo = await codificar(lienzo, tipo, calidad)
      if (archivo.size <= maxBytes) return enDatos(archivo)
    }
  }
  throw fallo('demasiado')
}

const CABECERA_JPEG = 'data:image/jpeg;base64,'.length
const MAX_BYTES_FOTO = Math.floor((MAX_CARACTERES_FOTO - CABECERA_JPEG) / 4) * 3

/** Una foto, en JPEG, para enviarla como respuesta. */
export const comprimirImagen = async (archivo: Blob): Promise<string> =>
  encoger(await leer(archivo), 'image/jpeg', MAX_BYTES_FOTO, '#fff')

interface Reducida {
  datos: string
  /** Se movía, y ya no: al encogerla queda su primer cuadro. */
  detenida: boolean
}

/** Una imagen para una presentación: si ya cabe, tal cual; si no, encogida y con lo transparente como estaba. */
export async function reducirImagen(archivo: Blob, maxBytes: number): Promise<Reducida> {
  const imagen = await leer(archivo)
  if (archivo.size <= maxBytes && /^image\/(png|jpeg|webp)$/.test(archivo.type))
    return { datos: await enDatos(archivo), detenida: false }
  return {
    datos: await encoger(imagen, await formatoPara(imagen), maxBytes),
    detenida: await seMueve(archivo),
  }
}

/** Un GIF, un WebP o un PNG con más de un cuadro lo dicen al principio. */
const seMueve = async (archivo: Blob) => /NETSCAPE2\.0|ANIM|acTL/.test(await archivo.slice(0, 4096).text())

/** WebP; el navegador que no sabe escribirlo contesta con un PNG, que solo hace falta si hay algo transparente. */
async function formatoPara(imagen: Leida): Promise<string> {
  const { lienzo, pincel } = dibujar(imagen, 64)
  const { type } = await codificar(lienzo, 'image/webp')
  if (type === 'image/webp') return type
  const puntos = pincel.getImageData(0, 0, lienzo.width, lienzo.height).data
  return puntos.some((v, i) => i % 4 === 3 && v < 255) ? 'image/png' : 'image/jpeg'
}
