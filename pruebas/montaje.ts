/** Hace una página de componentes para probarlos en un navegador de verdad, sin servidor. */
import { empaquetar } from '../guiones/movil.mjs'

/** El guion y los estilos de la página que empieza en `entrada`, hechos como los de los móviles y con su letra dentro. */
export async function montar(entrada: string) {
  const archivos = await empaquetar([entrada], { deUnaPieza: true })
  const de = (extension: string): string => {
    const archivo = archivos.find((a: { fileName: string }) => a.fileName.endsWith(extension))
    return `${archivo.code ?? archivo.source}`
  }
  return { guion: de('.js'), estilos: de('.css') }
}
