/** Los informes publicados, ya escritos: si una sala entera abre el enlace a la vez, se hace uno para todos. */
import type { InformePublico } from '#shared/informes'
import { pausa } from '../aforo/pausas'
import type { BaseDatos } from '../db/base-datos'
import { trozosJson } from '../json'
import { informePublico } from './publico'
import { informeSesion } from './sesion'

const DURA_MS = 30_000
/** Los que van llenos de dibujos no se quedan en memoria. */
const MAX_BYTES = 8 * 2 ** 20

/** Escribirlo de golpe detendría a las salas. */
function* porDiapositivas({ diapositivas, ...resto }: InformePublico): Generator<Buffer> {
  yield Buffer.from(`${JSON.stringify(resto).slice(0, -1)},"diapositivas":[`)
  for (const [i, d] of diapositivas.entries()) {
    if (i > 0) yield Buffer.from(',')
    yield* trozosJson(d)
  }
  yield Buffer.from(']}')
}

/** Da el de una sesión, como JSON a trozos; null si no está guardada. */
export function informesPublicados(db: BaseDatos) {
  const hechos = new Map<string, Promise<Buffer[] | null>>()

  async function escribir(sesionId: string): Promise<Buffer[] | null> {
    const informe = await informeSesion(db, sesionId)
    if (!informe) return null
    const trozos: Buffer[] = []
    for (const trozo of porDiapositivas(informePublico(informe))) {
      trozos.push(trozo)
      await pausa()
    }
    return trozos
  }

  return (sesionId: string) => {
    const hecho = hechos.get(sesionId)
    if (hecho) return hecho
    const nuevo = escribir(sesionId)
    const olvidar = () => void hechos.delete(sesionId)
    hechos.set(sesionId, nuevo)
    nuevo.then(trozos => {
      const bytes = trozos?.reduce((suma, { length }) => suma + length, 0) ?? 0
      if (bytes > MAX_BYTES) olvidar()
      else setTimeout(olvidar, DURA_MS).unref()
    }, olvidar)
    return nuevo
  }
}
