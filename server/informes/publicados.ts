/** Los informes publicados, ya escritos: si una sala entera abre el enlace a la vez, se hace uno para todos. */
import { pausa } from '../aforo/pausas'
import type { BaseDatos } from '../db/base-datos'
import { trozosJson } from '../json'
import { informePublico } from './publico'
import { informeSesion } from './sesion'

const DURA_MS = 30_000
/** Lo que pueden ocupar entre todos. */
const MAX_BYTES = 64 * 2 ** 20
/** Uno que pesa más se escribe para cada visita: escrito no se queda en la memoria, y cuenta como esto. */
const MAX_DE_UNO = MAX_BYTES / 4

interface Hecho {
  trozos: Promise<Iterable<Buffer> | null>
  bytes: number
}

const pesoDe = (trozos: Iterable<Buffer>): number =>
  Array.isArray(trozos) ? trozos.reduce((suma, { length }) => suma + length, 0) : MAX_DE_UNO

/** Da el de una sesión, como JSON a trozos; null si no está guardada. */
export function informesPublicados(db: BaseDatos) {
  const hechos = new Map<string, Hecho>()

  /** Escribirlo de golpe detendría a las salas. */
  async function escribir(sesionId: string): Promise<Iterable<Buffer> | null> {
    const informe = await informeSesion(db, sesionId, true)
    if (!informe) return null
    const trozos: Buffer[] = []
    let bytes = 0
    const paraCadaVisita = { [Symbol.iterator]: () => trozosJson(informePublico(informe)) }
    for (const trozo of paraCadaVisita) {
      bytes += trozo.length
      if (bytes > MAX_DE_UNO) return paraCadaVisita
      if (trozo.length) trozos.push(trozo)
      await pausa()
    }
    return trozos
  }

  function hacerSitio() {
    let bytes = 0
    for (const [sesionId, hecho] of [...hechos].reverse()) {
      if (bytes && bytes + hecho.bytes > MAX_BYTES) hechos.delete(sesionId)
      bytes += hecho.bytes
    }
  }

  return (sesionId: string) => {
    const hecho = hechos.get(sesionId)
    if (hecho) return hecho.trozos
    const nuevo: Hecho = { trozos: escribir(sesionId), bytes: 0 }
    const olvidar = () => {
      if (hechos.get(sesionId) === nuevo) hechos.delete(sesionId)
    }
    hechos.set(sesionId, nuevo)
    nuevo.trozos.then(trozos => {
      if (trozos) nuevo.bytes = pesoDe(trozos)
      hacerSitio()
      setTimeout(olvidar, DURA_MS).unref()
    }, olvidar)
    return nuevo.trozos
  }
}
