/**
 * Lo que el móvil recuerda de cada sala y de cada reto entre visitas.
 * Si el navegador no deja guardar, todo se comporta como en un móvil nuevo.
 */
import { esRegistro } from '#shared/textos'
import { claves as clavesGuardadas, escribir, leer, leerRegistro } from '@/components/comun/almacen'

export type NivelConfianza = 1 | 2 | 3
/** Lo escrito en el formulario de entrada, por si la página se recarga. */
interface BorradorEntrada {
  apodo?: string
  avatar?: string
  equipoId?: string | null
  datos: Record<string, string>
  paso: 1 | 2
}

const MAX_DATO = 300
const claves = {
  participante: (pin: string) => `vupa:participante:${pin}`,
  informe: (pin: string) => `vupa:informe:${pin}`,
  confianza: (pin: string) => `vupa:confianza:${pin}`,
  entrada: (pin: string) => `vupa:entrada:${pin}`,
  borrador: (pin: string, de = '') => `vupa:borrador:${pin}:${de}`,
  busqueda: (diapositivaId: string) => `vupa:busqueda:${diapositivaId}`,
  silencio: 'vupa:silencio',
  jugadorReto: (reto: string) => `orvane:reto:${reto}`,
  nombreReto: (reto: string) => `orvane:reto:nombre:${reto}`,
}

export const leerTokenParticipante = (pin: string) => leer(claves.participante(pin))
export const guardarTokenParticipante = (pin: string, token: string) =>
  escribir(claves.participante(pin), token)
/** Y lo que dejó a medias. */
export function borrarTokenParticipante(pin: string) {
  escribir(claves.participante(pin))
  for (const clave of clavesGuardadas()) if (clave.startsWith(claves.borrador(pin))) escribir(clave)
}

/** Como si nunca hubiera entrado en esa sala. */
export function olvidarParticipante(pin: string) {
  borrarTokenParticipante(pin)
  escribir(claves.informe(pin))
}

/** Las salas en las que este navegador ha entrado. Las preferencias empiezan igual que su clave. */
export const pinesGuardados = (): string[] =>
  clavesGuardadas().flatMap(clave => /^vupa:participante:(\d{6})$/.exec(clave)?.[1] ?? [])

/** En qué sala se ha jugado cada búsqueda: a ella lleva la pista que se escanea. */
export const guardarPinBusqueda = (diapositivaId: string, pin: string) =>
  escribir(claves.busqueda(diapositivaId), pin)
export const leerPinBusqueda = (diapositivaId: string) => leer(claves.busqueda(diapositivaId))

/** La credencial del informe sobrevive a la de jugar: con ella se vuelve cuando todo ha acabado. */
export const leerTokenInforme = (pin: string) => leer(claves.informe(pin)) ?? leerTokenParticipante(pin)
export const guardarTokenInforme = (pin: string, token: string) => escribir(claves.informe(pin), token)

export const guardarBorradorEntrada = (pin: string, borrador: BorradorEntrada) =>
  escribir(claves.entrada(pin), JSON.stringify(borrador))
export const borrarBorradorEntrada = (pin: string) => escribir(claves.entrada(pin))
export function leerBorradorEntrada(pin: string): BorradorEntrada | null {
  const guardado = leerRegistro(claves.entrada(pin))
  if (!guardado) return null
  const texto = (x: unknown) => (typeof x === 'string' ? x : undefined)
  const datos = esRegistro(guardado.datos) ? Object.entries(guardado.datos) : []
  return {
    apodo: texto(guardado.apodo),
    avatar: texto(guardado.avatar),
    equipoId: texto(guardado.equipoId),
    datos: Object.fromEntries(
      datos.flatMap(([id, x]) => (typeof x === 'string' ? [[id, x.slice(0, MAX_DATO)]] : [])),
    ),
    paso: guardado.paso === 2 ? 2 : 1,
  }
}

/** Cada uno por su lado: un dibujo largo no frena lo que se escribe después. Sin `valor`, lo olvida. */
export const guardarBorrador = (pin: string, de: string, valor?: unknown) =>
  escribir(claves.borrador(pin, de), valor === undefined ? null : JSON.stringify({ valor }))
export const leerBorrador = (pin: string, de: string) => leerRegistro(claves.borrador(pin, de))?.valor

export function guardarConfianza(pin: string, diapositivaId: string, nivel: NivelConfianza) {
  const clave = claves.confianza(pin)
  // Lo que haya y no se entienda se deja como está.
  const mapa = leer(clave) === null ? {} : leerRegistro(clave)
  if (mapa) escribir(clave, JSON.stringify({ ...mapa, [diapositivaId]: nivel }))
}
export function leerConfianza(pin: string, diapositivaId: string): NivelConfianza | null {
  const mapa = leerRegistro(claves.confianza(pin))
  const nivel = mapa && Object.hasOwn(mapa, diapositivaId) ? mapa[diapositivaId] : null
  return nivel === 1 || nivel === 2 || nivel === 3 ? nivel : null
}

export const guardarSilencio = (silencio: boolean) => escribir(claves.silencio, silencio ? '1' : '0')
/** Null: nadie lo ha elegido aún. */
export function leerSilencio(): boolean | null {
  const valor = leer(claves.silencio)
  return valor === '1' || valor === '0' ? valor === '1' : null
}

/** Los retos, por su enlace. Con esta credencial se sigue jugando días después. */
export const leerJugadorReto = (reto: string) => leer(claves.jugadorReto(reto))
/** Sin `jugador`, la olvida. */
export const guardarJugadorReto = (reto: string, jugador?: string) =>
  escribir(claves.jugadorReto(reto), jugador)
/** Con el que se entró o, en una revancha, con el que se jugaba antes. */
export const leerNombreReto = (reto: string) => leer(claves.nombreReto(reto)) ?? ''
export const guardarNombreReto = (reto: string, nombre: string) => escribir(claves.nombreReto(reto), nombre)
