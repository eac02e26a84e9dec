/** La sala abierta de cada presentación y con qué credencial se vuelve a ella. */
import type { Presentacion } from '#shared/presentaciones'
import { type Almacen, escribir, leer } from '@/components/comun/almacen'

// En los dos: la pestaña manda, y otra pestaña también sabe volver.
const ALMACENES: Almacen[] = ['sessionStorage', 'localStorage']
const buscar = (clave: string) => ALMACENES.map(a => leer(clave, a)).find(Boolean) ?? null
const recordar = (clave: string, valor: string | null) => {
  for (const almacen of ALMACENES) escribir(clave, valor, almacen)
}

const claveSala = (id: string) => `vupa:sala:${id}`
const claveCredencial = (pin: string) => `vupa:presentador:${pin}`
const claveVersion = (pin: string) => `vupa:version:${pin}`

export const salaRecordada = (id: string) => buscar(claveSala(id))
export const credencialDe = (pin: string) => buscar(claveCredencial(pin))
/** La de un ensayo es solo de esta pestaña. */
export const guardarCredencialEnsayo = (pin: string, token: string) =>
  escribir(claveCredencial(pin), token, 'sessionStorage')

export function recordarSala(id: string, pin: string, token: string) {
  recordar(claveSala(id), pin)
  recordar(claveCredencial(pin), token)
}
/** La presentación puede tener ya otra sala abierta: esa se queda. */
export function olvidarSala(id: string, pin: string) {
  for (const almacen of ALMACENES)
    if (leer(claveSala(id), almacen) === pin) escribir(claveSala(id), null, almacen)
  recordar(claveCredencial(pin), null)
  recordarVersion(pin, null)
}

/** Qué versión de la presentación está en juego: la sala se queda con la que había al abrirla. */
export const recordarVersion = (pin: string, actualizadaEn: string | null) =>
  recordar(claveVersion(pin), actualizadaEn)

/** «Presentar» vuelve a una sala con el texto de antes de los últimos cambios. */
export function salaAtrasada({ id, actualizadaEn }: Pick<Presentacion, 'id' | 'actualizadaEn'>): boolean {
  const pin = salaRecordada(id)
  const version = pin && buscar(claveVersion(pin))
  return !!version && version < actualizadaEn
}
