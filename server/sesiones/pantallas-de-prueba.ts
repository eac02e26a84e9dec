/** Para las pruebas: las pantallas de una sala, que solo saben de ella lo que les llega. */
import { io as conectar, type Socket } from 'socket.io-client'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import type { Acuse } from '#shared/sesion'
import type { VistaParticipante, VistaPresentador } from '#shared/vistas'

type Vista = VistaParticipante | VistaPresentador

/** Una pantalla que apunta lo que le llega. */
export class Pantalla<V extends Vista = VistaParticipante> {
  readonly socket: Socket
  /** Los mensajes en el orden en que llegaron; los acuses, con el nombre de su petición. */
  readonly llegadas: [evento: string, datos: unknown][] = []
  readonly vistas: V[] = []
  /** El acuse llega antes que lo que se ve. */
  readonly primeraVista: Promise<void>

  constructor(socket: Socket) {
    this.socket = socket
    socket.onAny((evento: string, datos: unknown) => this.llegadas.push([evento, datos]))
    this.primeraVista = new Promise(ya => {
      const recibir = (vista: V) => {
        this.vistas.push(vista)
        ya()
      }
      for (const evento of ['participante:vista', 'presentador:vista']) socket.on(evento, recibir)
    })
  }
  get vista(): V {
    return this.vistas.at(-1) as V
  }
  get eventos(): string[] {
    return this.llegadas.map(([evento]) => evento)
  }
  pedir(evento: string, datos?: unknown): Promise<Acuse<Record<string, string>>> {
    return new Promise(resolver =>
      this.socket.emit(evento, datos, (acuse: Acuse<Record<string, string>>) => {
        this.llegadas.push([evento, acuse])
        resolver(acuse)
      }),
    )
  }
}

type Guardar = (diapositivas: Diapositiva[], ajustes?: Partial<AjustesPresentacion>) => unknown

/** Quienes se conectan al servidor de esa dirección. `guardar` deja allí una presentación y da su id. */
export function publico(direccion: string, guardar: Guardar, cabeceras: Record<string, string> = {}) {
  const pantalla = <V extends Vista = VistaParticipante>(auth: object = {}, preparar = (_: Socket) => {}) => {
    const socket = conectar(direccion, {
      auth,
      forceNew: true,
      transports: ['websocket'],
      extraHeaders: cabeceras,
      reconnectionDelay: 5,
    })
    preparar(socket)
    return new Pantalla<V>(socket)
  }

  /** Una sala nueva con quien la presenta. */
  async function presentar(
    diapositivas: Diapositiva[],
    { ajustes, ...datos }: { ajustes?: Partial<AjustesPresentacion> } & Record<string, unknown> = {},
  ) {
    const presentacionId = await guardar(diapositivas, ajustes)
    const presenta = pantalla<VistaPresentador>()
    const acuse = await presenta.pedir('presentador:crear', { presentacionId, ...datos })
    if (!acuse.ok) throw new Error(acuse.mensaje)
    await presenta.primeraVista
    const pin = acuse.pin as string
    const orden = (nombre: string, con: object = {}) =>
      presenta.pedir(`presentador:${nombre}`, { pin, ...con })
    /** De la pregunta que se prepara. Si su reloj se ha adelantado, ya están abiertas y no pasa nada más. */
    const abrirRespuestas = (indice = 0) => orden('siguiente', { desde: `preparacion ${indice}` })
    async function entrar(apodo: string, auth?: object, preparar?: (socket: Socket) => void) {
      const movil = pantalla(auth, preparar)
      const entrada = await movil.pedir('participante:unirse', { pin, apodo })
      if (!entrada.ok) throw new Error(entrada.mensaje)
      const pide = (nombre: string, con: object = {}) =>
        movil.pedir(`participante:${nombre}`, { pin, ...con })
      return Object.assign(movil, {
        id: entrada.participanteId as string,
        token: entrada.tokenParticipante as string,
        pide,
      })
    }
    return { pin, acuse, presenta, orden, abrirRespuestas, entrar }
  }
  return { pantalla, presentar }
}
