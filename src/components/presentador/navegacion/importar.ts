/** Traer presentaciones del archivo que exportó este Velmot u otro. */
import type { Presentacion } from '#shared/presentaciones'
import { esRegistro } from '#shared/textos'
import { apiPresentador } from '@/components/comun/api-presentador'
import { conCarpetaAbierta } from '../carpeta-abierta'

/** Una presentación, o todas las de una cuenta, en orden. */
export async function importarArchivo(archivo: File): Promise<Presentacion[]> {
  const documento: unknown = await archivo
    .text()
    .then(JSON.parse)
    .catch(() => {
      throw new Error(
        `«${archivo.name}» no es un archivo JSON válido. Usa un archivo exportado desde Velmot (Compartir → Exportar).`,
      )
    })
  const documentos = deUnaCuenta(documento) ?? [documento]
  if (!documentos.length) throw new Error('La cuenta de ese archivo no tiene presentaciones.')
  const importadas: Presentacion[] = []
  for (const d of documentos)
    try {
      const p = await apiPresentador<Presentacion>(conCarpetaAbierta('/presentaciones/importar'), {
        method: 'POST',
        body: JSON.stringify(d),
      })
      importadas.push(p)
    } catch (e) {
      if (!importadas.length) throw e
      throw new Error(
        `Se han importado ${importadas.length} de ${documentos.length}. ${(e as Error).message}`,
      )
    }
  return importadas
}

/** Las que lleva «Exportar mis datos»; nada, si el archivo es otra cosa. */
const deUnaCuenta = (documento: unknown): unknown[] | undefined =>
  esRegistro(documento) && documento.formato === 'vupa-cuenta' && Array.isArray(documento.presentaciones)
    ? documento.presentaciones
    : undefined
