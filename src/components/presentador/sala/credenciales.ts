/** La sala abierta de cada presentación y con qué credencial se vuelve a ella. */
import { type Almacen, guardar, leerGuardado } from '@/components/comun/almacen'

// En los dos: la pestaña manda, y otra pestaña también sabe volver.
const ALMACENES: Almacen[] = ['sessionStorage', 'localStorage']
const leer = (clave: string) => ALMACENES.map(a => leerGuardado(clave, a)).find(Boolean) ?? null
const escribir = (clave: string, valor: string | null) => {
  for (const almacen of ALMACENES) guardar(clave, valor, almacen)
}

const claveSala = (id: string) => `vupa:sala:${id}`
const claveCredencial = (pin: string) => `vupa:presentador:${pin}`

export const salaRecordada = (id: string) => leer(claveSala(id))
export const credencialDe = (pin: string) => leer(claveCredencial(pin))
export const guardarCredencial = (pin: string, token: string) => escribir(claveCredencial(pin), token)

export function recordarSala(id: string, pin: string, token: string) {
  escribir(claveSala(id), pin)
  guardarCredencial(pin, token)
}
/** La presentación puede tener ya otra sala abierta: esa se queda. */
export function olvidarSala(id: string, pin: string) {
  for (const almacen of ALMACENES)
    if (leerGuardado(claveSala(id), almacen) === pin) guardar(claveSala(id), null, almacen)
  escribir(claveCredencial(pin), null)
}
