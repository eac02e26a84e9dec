/**
 * El servidor nos manda solo lo que cambia. Aquí se guarda la última vista de cada sala y se entrega entera a
 * quien escucha «participante:vista» y «presentador:vista», como si hubiera viajado así. También corre en Node.
 */
import type { Socket } from 'socket.io-client'
import { aplicar } from '#shared/cambios'
import type { Acuse } from '#shared/sesion'
import {
  type CambioComun,
  type CambioPresentador,
  type CambioPropia,
  unirVista,
  type VistaComun,
  type VistaEntera,
  type VistaPresentador,
  type VistaPropia,
} from '#shared/vistas'

/** Devuelve cómo pedir enteras todas las vistas que hay. */
export function recibirVistas(socket: Socket) {
  const moviles = new Map<string, Omit<VistaEntera, 'pin' | 'ahora'>>()
  const pantallas = new Map<string, { n: number; vista: VistaPresentador }>()
  /** Lo que ya se ha pedido entero. */
  const pedidas = new Set<string>()

  const entregar = (evento: string, vista: object) => {
    for (const oyente of [...socket.listeners(evento)]) oyente(vista)
  }
  const entregarMovil = (pin: string, ahora: number) => {
    const m = moviles.get(pin)
    if (m) entregar('participante:vista', { ...unirVista(m.comun, m.propia, ahora), tipos: m.tipos })
  }
  function pedirEntera(evento: 'participante:entera' | 'presentador:entera', pin: string) {
    const clave = `${evento} ${pin}`
    if (pedidas.has(clave)) return
    pedidas.add(clave)
    // Si no se concede, lo pedirá el próximo cambio.
    socket.emit(evento, { pin }, (_: Acuse) => pedidas.delete(clave))
  }

  const mensajes: Record<string, (datos: never) => void> = {
    'participante:entera'({ pin, ahora, ...m }: VistaEntera) {
      moviles.set(pin, m)
      entregarMovil(pin, ahora)
    },
    'participante:propia'({ pin, ahora, cambio, sigue }: CambioPropia) {
      const m = moviles.get(pin)
      if (!m) return pedirEntera('participante:entera', pin)
      m.propia = aplicar(m.propia, cambio) as VistaPropia
      if (!sigue) entregarMovil(pin, ahora)
    },
    'participante:comun'({ pin, de, n, ahora, cambio }: CambioComun) {
      const m = moviles.get(pin)
      if (m?.n !== de) return pedirEntera('participante:entera', pin)
      m.n = n
      m.comun = aplicar(m.comun, cambio) as VistaComun
      entregarMovil(pin, ahora)
    },
    // Esta viaja con su nombre: quien la escucha ya la tiene.
    'presentador:vista'(vista: VistaPresentador) {
      pantallas.set(vista.pin, { n: 0, vista })
    },
    'presentador:cambios'({ pin, n, ahora, cambio }: CambioPresentador) {
      const p = pantallas.get(pin)
      if (p?.n !== n - 1) return pedirEntera('presentador:entera', pin)
      p.n = n
      p.vista = { ...(aplicar(p.vista, cambio) as VistaPresentador), ahora }
      entregar('presentador:vista', p.vista)
    },
  }
  socket.onAny((evento: string, datos: unknown) => {
    const recibir = mensajes[evento] as ((datos: unknown) => void) | undefined
    recibir?.(datos)
  })
  // Una conexión nueva empieza de cero, también en el servidor.
  socket.on('connect', () => {
    moviles.clear()
    pantallas.clear()
    pedidas.clear()
  })
  return () => {
    for (const pin of moviles.keys()) pedirEntera('participante:entera', pin)
    for (const pin of pantallas.keys()) pedirEntera('presentador:entera', pin)
  }
}
