/** Quien manda muchísimo de golpe no para a los demás: hay un solo hilo, y lo que llega se atiende por trozos. */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { Socket } from 'socket.io'
import { tieneMasPiezas } from '../json'

/** Un trozo así de grande tiene más detrás. */
const TROZO_GRANDE = 16_384
/** Ninguna pantalla junta tantos en una petición HTTP. */
const MAX_MENSAJES = 1000
const ENTRE_MENSAJES = 0x1e
/** Lo más enredado que manda una pantalla no llega a cien. */
const MAX_PIEZAS = 2000

/** De cada WebSocket se atiende un trozo por vuelta, y solo si va recogiendo lo que se le contesta. */
export function leerPocoAPoco(conexion: Duplex) {
  const seguir = () => {
    if (conexion.writableNeedDrain) conexion.once('drain', seguir)
    else conexion.resume()
  }
  conexion.on('data', (trozo: Buffer) => {
    if (trozo.length < TROZO_GRANDE) return
    conexion.pause()
    setImmediate(seguir)
  })
}

/** Sin WebSocket los mensajes llegan juntos, y se atienden seguidos. */
export function limitarMensajes(peticion: IncomingMessage) {
  let mensajes = 0
  peticion.on('data', (trozo: Buffer) => {
    for (let i = trozo.indexOf(ENTRE_MENSAJES); i >= 0; i = trozo.indexOf(ENTRE_MENSAJES, i + 1)) mensajes++
    if (mensajes > MAX_MENSAJES) peticion.destroy()
  })
}

/** Un mensaje hecho solo para que montarlo cueste no se monta: vacío no vale, y su conexión se cierra. */
export function rechazarEnredos(conexion: Socket['conn']) {
  conexion.on('packet', (paquete: { data?: unknown }) => {
    if (typeof paquete.data === 'string' && tieneMasPiezas(paquete.data, MAX_PIEZAS)) paquete.data = ''
  })
}
