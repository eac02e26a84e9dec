/** Ventanas de aplicación en un Chromium o Chrome con perfil propio. */
import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import type { OpcionesVentana } from './plataforma'
import { type Datos, type Tuberia, tuberiaCon } from './tuberia'

const BANDERAS = [
  '--remote-debugging-pipe',
  '--no-first-run',
  '--no-default-browser-check',
  '--disable-features=Translate',
  // Como administrador de Linux no arranca de otro modo.
  ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
]

/** Los avisos no llevan a ninguna parte: no lo necesitan. */
type Vigilante = Pick<OpcionesVentana, 'esDeCasa' | 'alSalirDeCasa'>

export interface Pagina {
  mandar(orden: string, datos?: object): Promise<Datos>
  /** Lo que vale ahí una expresión, como si la pidiera un clic. */
  evaluar(expresion: string): Promise<Datos>
  cerrada: Promise<void>
}
interface Abierta extends Pagina {
  destino: string
  sesion: string
  vigilante?: Vigilante
  /** La abrió otra. */
  hija: boolean
  /** Aún no ha enseñado nada. */
  vacia: boolean
  olvidar(): void
}
interface Encargo {
  url: string
  ancho: number
  alto: number
  vigilante?: Vigilante
  banderas?: string[]
}

export interface Chromium {
  paginas: readonly Pagina[]
  abrir(encargo: Encargo): Promise<Pagina>
  /** Acaba cuando ya no queda nada abierto. */
  cerrar(): Promise<void>
}

export function crearChromium(ejecutable: string, perfil: string, alAcabar: () => void): Chromium {
  const paginas: Abierta[] = []
  const porLlegar: (Encargo & { llegar(pagina: Pagina): void })[] = []
  let proceso: ChildProcess | null = null
  let tuberia: Tuberia

  function adoptar(nuevo: ChildProcess) {
    proceso = nuevo
    tuberia = tuberiaCon(nuevo, {
      'Target.attachedToTarget': recibir,
      'Target.detachedFromTarget': ({ targetId }) => olvidar(p => p.destino === targetId),
      'Fetch.requestPaused': decidir,
      'Page.frameStartedNavigating': echar,
    })
    mandar('Target.setAutoAttach', { autoAttach: true, waitForDebuggerOnStart: true, flatten: true })
    nuevo.on('exit', () => {
      proceso = null
      olvidar(() => true)
      alAcabar()
    })
  }

  /** Lo que falla porque la página se ha ido no importa. */
  const mandar = (orden: string, datos?: object, sesion?: string) =>
    void tuberia.mandar(orden, datos, sesion).catch(() => {})

  function olvidar(cual: (pagina: Abierta) => boolean) {
    for (const pagina of paginas.filter(cual)) {
      paginas.splice(paginas.indexOf(pagina), 1)
      pagina.olvidar()
    }
  }

  /** Una página nueva espera a que se la deje seguir: antes hay que saber quién la vigila. */
  function recibir({ sessionId: sesion, targetInfo }: Datos) {
    const { targetId: destino, type, url, openerId } = targetInfo
    if (type === 'page') {
      const i = openerId ? -1 : porLlegar.findIndex(p => p.url === url)
      const [encargo] = i < 0 ? [] : porLlegar.splice(i, 1)
      const { vigilante } = encargo ?? paginas.find(p => p.destino === openerId) ?? {}
      let olvidar = () => {}
      const cerrada = new Promise<void>(resolver => {
        olvidar = resolver
      })
      const enEsta: Pagina['mandar'] = (orden, datos) => tuberia.mandar(orden, datos, sesion)
      const pagina: Abierta = {
        mandar: enEsta,
        async evaluar(expression) {
          const orden = { expression, awaitPromise: true, returnByValue: true, userGesture: true }
          const { result, exceptionDetails } = await enEsta('Runtime.evaluate', orden)
          if (exceptionDetails) throw new Error(exceptionDetails.exception?.description)
          return result.value
        },
        cerrada,
        olvidar,
        destino,
        sesion,
        vigilante,
        hija: Boolean(openerId),
        vacia: true,
      }
      paginas.push(pagina)
      if (vigilante) mandar('Fetch.enable', { patterns: [{ resourceType: 'Document' }] }, sesion)
      if (pagina.hija) mandar('Page.enable', {}, sesion)
      if (encargo) medir(destino, encargo)
      encargo?.llegar(pagina)
    }
    mandar('Runtime.runIfWaitingForDebugger', {}, sesion)
  }

  /** Solo la primera ventana nace con las medidas que se piden: las demás, con las de aquella. */
  async function medir(targetId: string, { ancho: width, alto: height }: Encargo) {
    const { windowId } = await tuberia.mandar('Browser.getWindowForTarget', { targetId }).catch(() => ({}))
    if (windowId) mandar('Browser.setWindowBounds', { windowId, bounds: { width, height } })
  }

  /** Una ventana que se abre para una dirección que no es una página no llega a pedir nada: se quedaría vacía. */
  function echar({ url }: Datos, sesion: string) {
    const pagina = paginas.find(p => p.sesion === sesion)
    if (!pagina?.vacia || /^(https?|about|blob|data):/.test(url)) return
    pagina.vigilante?.alSalirDeCasa(url)
    mandar('Page.close', {}, sesion)
  }

  function decidir({ requestId, request: { url } }: Datos, sesion: string) {
    const pagina = paginas.find(p => p.sesion === sesion)
    if (pagina?.vigilante?.esDeCasa(url)) {
      // Con él, el navegador podría no preguntar antes de cerrar algo sin guardar.
      if (pagina.hija && pagina.vacia) mandar('Page.disable', {}, sesion)
      pagina.vacia = false
      return mandar('Fetch.continueRequest', { requestId }, sesion)
    }
    pagina?.vigilante?.alSalirDeCasa(url)
    mandar('Fetch.failRequest', { requestId, errorReason: 'Aborted' }, sesion)
    // La ventana que se abrió para ella se queda sin nada.
    if (pagina?.vacia) mandar('Page.close', {}, sesion)
  }

  return {
    paginas,
    abrir: encargo =>
      new Promise((llegar, fallar) => {
        porLlegar.push({ ...encargo, llegar })
        const { url, ancho, alto, banderas = [] } = encargo
        const lugar = [`--app=${url}`, `--user-data-dir=${perfil}`, `--window-size=${ancho},${alto}`]
        const nuevo = spawn(ejecutable, [...lugar, ...BANDERAS, ...banderas], {
          stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
        }).on('error', fallar)
        // El primero se queda; los demás le pasan el encargo y acaban.
        if (!proceso) adoptar(nuevo)
      }),
    async cerrar() {
      if (!proceso) return
      mandar('Browser.close')
      await once(proceso, 'exit')
    },
  }
}
