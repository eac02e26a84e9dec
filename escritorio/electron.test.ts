/** El orden de las cosas que Electron documenta, sin Electron: cuándo está listo, cómo se cierra y qué se permite. */
import { EventEmitter } from 'node:events'
import { existsSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeEach, expect, test, vi } from 'vitest'

type Decidir = (permitido: boolean) => void

/**
 * Hoisted because vi.mock calls are lifted above the imports, and the factories and fakes share
 * this state. The tests assert on pasos, the ordered log of what happened.
 */
const m = vi.hoisted(() => ({
  programas: '',
  pasos: [] as string[],
  /** Lo que se contesta a «Hay cambios sin guardar.» */
  respuesta: 0,
  permisos: {} as { mirar: (...x: unknown[]) => boolean; pedir: (...x: unknown[]) => void },
}))
const BASE = 'http://localhost:8000'

class Ventana extends EventEmitter {
  static abiertas: Ventana[] = []
  webContents = Object.assign(new EventEmitter(), {
    alAbrir: (_: { url: string }): { action: string } => ({ action: '' }),
    setWindowOpenHandler(alAbrir: (que: { url: string }) => { action: string }) {
      // Here this is the webContents object itself, so the tests can later call the handler that
      // the application registered.
      this.alAbrir = alAbrir
    },
    session: {
      setCertificateVerifyProc() {},
      // Both permission handlers are kept in m.permisos so that a test can put the same question
      // to each.
      setPermissionCheckHandler: (mirar: typeof m.permisos.mirar) => Object.assign(m.permisos, { mirar }),
      setPermissionRequestHandler: (pedir: typeof m.permisos.pedir) => Object.assign(m.permisos, { pedir }),
    },
  })
  sinGuardar = false
  constructor() {
    super()
    Ventana.abiertas.push(this)
  }
  async loadURL(url: string) {
    // The first 26 characters are enough to tell the pages apart: the waiting page is cut to
    // data:text/html;charset=utf, while the 25 characters of the /app address fit whole.
    m.pasos.push(`carga ${url.slice(0, 26)}`)
  }
  /** Falso si se queda. */
  close(): boolean {
    let seVa = !this.sinGuardar
    if (this.sinGuardar)
      this.webContents.emit('will-prevent-unload', {
        // In this event preventing the default means leaving anyway: it overrides the page's wish
        // to stay. If nobody calls it, the window remains open.
        preventDefault: () => {
          seVa = true
        },
      })
    if (!seVa) return false
    Ventana.abiertas.splice(Ventana.abiertas.indexOf(this), 1)
    m.pasos.push('ventana cerrada')
    this.emit('closed')
    return true
  }
}

class Aplicacion extends EventEmitter {
  /**
   * Must be declared before #lista. Fields are initialised in order, so the other way round this
   * empty function would replace the resolver and the application would never become ready.
   */
  estarLista = () => {}
  #lista = new Promise<void>(resolver => {
    this.estarLista = resolver
  })
  whenReady = () => this.#lista
  getPath = () => m.programas
  setPath(_nombre: string, ruta: string) {
    // Makes the test fail if the data folder is not created before it is set as userData.
    if (!existsSync(ruta)) throw new Error('Failed to set path')
  }
  requestSingleInstanceLock = () => true
  quit() {
    this.emit('before-quit')
    // Goes through a copy, since close removes the window from the list. The first window that
    // stays ends the round, and will-quit is not emitted.
    if (![...Ventana.abiertas].every(ventana => ventana.close())) return
    this.emit('will-quit')
    this.emit('quit')
    m.pasos.push('fin')
  }
}

const app = new Aplicacion()
// The factory can name app and Ventana, which are not hoisted, because it first runs at the
// dynamic import in the first test, when both exist.
vi.mock('electron', () => ({
  app,
  BrowserWindow: Ventana,
  Menu: { buildFromTemplate() {}, setApplicationMenu() {} },
  dialog: {
    showMessageBoxSync(_ventana: unknown, { buttons }: { buttons: string[] }) {
      m.pasos.push(`${buttons[m.respuesta]}`)
      return m.respuesta
    },
  },
  clipboard: {},
  shell: { openExternal: async (url: string) => m.pasos.push(`fuera ${url}`) },
}))
vi.mock('./servidor', () => ({
  arrancarServidor: () => ({
    base: BASE,
    certificado: null,
    esperar: async () => {},
    parar: () => m.pasos.push('servidor parado'),
  }),
}))

beforeEach(() => void m.pasos.splice(0))
afterAll(() => rmSync(m.programas, { recursive: true, force: true }))

test('abre su ventana cuando Electron está listo, que es después de cargar el módulo entero', async () => {
  m.programas = mkdtempSync(join(tmpdir(), 'velmot-'))
  await import('./arranque-electron')
  // The import has finished but whenReady is still pending. If the module awaited the application,
  // the import would never end.
  expect(Ventana.abiertas).toHaveLength(0)
  app.estarLista()
  await vi.waitFor(() => expect(m.pasos).toEqual(['carga data:text/html;charset=utf', `carga ${BASE}/app`]))
})

test('quien la abre dos veces sin esperar tiene una sola ventana', async () => {
  // The tests share one application and run in order. Closing the window clears the reference the
  // application holds; otherwise the repeat would only bring it to the front.
  Ventana.abiertas[0]?.close()
  m.pasos.splice(0)
  app.emit('second-instance')
  // Arrives before the first opening has finished, while abriendo is true, so it must return
  // without creating a window.
  app.emit('second-instance')
  await vi.waitFor(() => expect(m.pasos).toContain(`carga ${BASE}/app`))
  expect(Ventana.abiertas).toHaveLength(1)
})

test('lo de casa se abre en otra ventana; lo demás, con el navegador del sistema', () => {
  const { webContents } = Ventana.abiertas[0] as Ventana
  expect(webContents.alAbrir({ url: `${BASE}/presentar/x` })).toMatchObject({ action: 'allow' })
  expect(webContents.alAbrir({ url: 'https://otro.example/' })).toEqual({ action: 'deny' })
  // Denied and also not handed to the system, which only gets http, https and mailto; hence the
  // single step expected below.
  expect(webContents.alAbrir({ url: 'raro:algo' })).toEqual({ action: 'deny' })
  expect(m.pasos).toEqual(['fuera https://otro.example/'])
})

test('las páginas de casa tienen los permisos que piden; las demás, ninguno', () => {
  const permitido = (permiso: string, quien: string) => {
    let pedido = false
    const decidir: Decidir = si => {
      pedido = si
    }
    m.permisos.pedir(null, permiso, decidir, { requestingUrl: quien })
    expect(m.permisos.mirar(null, permiso, quien, {})).toBe(pedido)
    return pedido
  }
  for (const permiso of ['screen-wake-lock', 'geolocation', 'fullscreen', 'clipboard-sanitized-write'])
    expect([permiso, permitido(permiso, `${BASE}/`)]).toEqual([permiso, true])
  expect(permitido('notifications', `${BASE}/`)).toBe(false)
  expect(permitido('geolocation', 'https://otro.example/')).toBe(false)
})

test('quien tiene algo sin guardar decide si se sale; el servidor se para lo último', () => {
  const [ventana] = Ventana.abiertas as [Ventana]
  ventana.sinGuardar = true
  app.quit()
  // Answer 0 keeps the window, so neither the close nor the server stop is logged. The splice also
  // empties the log for the second attempt.
  expect(m.pasos.splice(0)).toEqual(['Seguir editando'])
  m.respuesta = 1
  app.quit()
  expect(m.pasos).toEqual(['Salir sin guardar', 'ventana cerrada', 'servidor parado', 'fin'])
})
