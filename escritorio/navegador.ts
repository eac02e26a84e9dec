/** La aplicación con el navegador que haya instalado: para quien no tiene Electron, y para las pruebas. */
import { spawn } from 'node:child_process'
import { createHash, X509Certificate } from 'node:crypto'
import { once } from 'node:events'
import { rmSync } from 'node:fs'
import { connect, createServer } from 'node:net'
import { homedir, tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Chromium, crearChromium } from './chromium'
import type { Menu, OpcionesVentana, Plataforma } from './plataforma'

const { platform, env } = process

export interface PlataformaNavegador extends Plataforma {
  /** No hay barra de menús: las órdenes se quedan aquí. */
  menus: Menu[]
  chromium: Chromium
}

export function conNavegador(ejecutable: string): PlataformaNavegador {
  const carpetaProgramas = carpetaDeProgramas()
  const carpetaDatos = join(carpetaProgramas, 'Velmot')
  const puerta = createServer()
  // Both start empty and are filled in later by the application. They are read at the moment of
  // the call, so Chromium can be created before anyone has registered.
  let alCerrarTodas = () => {}
  let alSalir = () => {}
  const chromium = crearChromium(ejecutable, join(carpetaDatos, 'navegador'), () => alCerrarTodas())

  /** Acaba cuando lo cierran. */
  async function aviso(titulo: string, texto: string) {
    const url = documento(titulo, AVISO, `<h1>${titulo}</h1>`, texto)
    const { cerrada } = await chromium.abrir({ url, ancho: 480, alto: 320 })
    await cerrada
  }

  const plataforma: PlataformaNavegador = {
    carpetaProgramas,
    carpetaDatos,
    viveSinVentanas: false,
    entornoGuion: {},
    menus: [],
    chromium,

    serUnica: alRepetir => ocupar(puerta, carpetaDatos, alRepetir),
    lista: async () => {},
    alActivar: () => {},
    alCerrarTodas(hacer) {
      alCerrarTodas = hacer
    },
    alSalir(hacer) {
      alSalir = hacer
    },
    salir() {
      puerta.close()
      // The server is stopped only once the browser process has exited. If the last window was
      // closed by hand, that process is already gone and cerrar returns at once; if a page with
      // unsaved changes stays open, the wait goes on and alSalir does not run.
      chromium.cerrar().then(alSalir)
    },

    async abrirVentana({ ancho, alto, titulo, fondo, certificado, alCerrar, ...vigilante }) {
      const url = documento(titulo, `body { background: ${fondo} }`, '')
      const banderas = aceptar(certificado)
      const pagina = await chromium.abrir({ url, ancho, alto, vigilante, banderas })
      // Settles when the page detaches or the whole browser exits, so alCerrar runs in both cases.
      pagina.cerrada.then(alCerrar)
      return {
        async cargar(url) {
          const { errorText } = await pagina.mandar('Page.navigate', { url })
          // A failed navigation comes back as a normal answer with errorText. Throwing lets the
          // caller tell the user.
          if (errorText) throw new Error(errorText)
        },
        traerDelante: () => void pagina.mandar('Page.bringToFront').catch(() => {}),
      }
    },
    ponerMenu(menus) {
      plataforma.menus = menus
    },
    async copiar(texto) {
      // Written through the first open page, as if by a click. JSON.stringify turns the text into
      // a valid literal, quotes and line breaks included. With no page open nothing is copied.
      await chromium.paginas[0]?.evaluar(`navigator.clipboard.writeText(${JSON.stringify(texto)})`)
    },
    avisar: aviso,
    avisarFallo: aviso,
    abrirDireccion: abrirConElSistema,
    abrirCarpeta: abrirConElSistema,
  }
  return plataforma
}

const AVISO = `
  body { margin: 24px; background: #fbfaf5; color: #0a2530; font: 15px/1.5 system-ui, sans-serif }
  h1 { margin: 0 0 12px; font-size: 20px }
  p { margin: 0; white-space: pre-wrap; overflow-wrap: anywhere }`

function documento(titulo: string, estilos: string, cuerpo: string, texto = ''): string {
  // One pass over both characters, so the ampersands it inserts are not escaped again: a<b becomes
  // a&#60;b.
  const parrafo = texto.replace(/[&<]/g, c => `&#${c.charCodeAt(0)};`)
  const html = `<!doctype html><html lang="es"><title>${titulo}</title><style>${estilos}</style>${cuerpo}<p>${parrafo}</p></html>`
  // Without encoding, the # of a colour such as #fbfaf5 would start the fragment and cut the page
  // short.
  return `data:text/html;charset=utf-8,${encodeURIComponent(html)}`
}

/** Solo vale el certificado del propio servidor; los demás, como en cualquier navegador. */
function aceptar(certificado: OpcionesVentana['certificado']): string[] {
  if (!certificado) return []
  // The flag compares the SHA-256 of the public key in DER form, in base64, not that of the whole
  // certificate.
  const clave = new X509Certificate(certificado).publicKey.export({ type: 'spki', format: 'der' })
  return [`--ignore-certificate-errors-spki-list=${createHash('sha256').update(clave).digest('base64')}`]
}

function carpetaDeProgramas(): string {
  if (platform === 'win32') return env.APPDATA || join(homedir(), 'AppData', 'Roaming')
  if (platform === 'darwin') return join(homedir(), 'Library', 'Application Support')
  return env.XDG_CONFIG_HOME || join(homedir(), '.config')
}

/** Sin pasar por una consola, que entendería partes de una dirección como órdenes. */
function abrirConElSistema(que: string) {
  const [orden, ...argumentos] =
    platform === 'win32'
      ? ['rundll32', 'url.dll,FileProtocolHandler', que]
      : [platform === 'darwin' ? 'open' : 'xdg-open', que]
  // An error event without a listener would bring the application down, for instance where
  // xdg-open is missing. With unref the launched program does not keep this process alive.
  spawn(orden, argumentos, { stdio: 'ignore', detached: true }).on('error', console.error).unref()
}

/** Quien la abre es la única; las demás llaman, y así se entera. */
async function ocupar(puerta: ReturnType<typeof createServer>, datos: string, alLlamar: () => void) {
  // Derived from the data folder, so two launches meet only if they share their data.
  const nombre = `velmot-${createHash('sha256').update(datos).digest('hex').slice(0, 16)}`
  const sitio = platform === 'win32' ? `\\\\.\\pipe\\${nombre}` : join(tmpdir(), `${nombre}.sock`)
  puerta.on('connection', llamada => {
    llamada.destroy()
    alLlamar()
  })
  // Each round ends in one of three ways: the place is free and this launch keeps it; someone
  // answers there, so another is running; or nobody answers, and the leftover socket is deleted
  // before trying again.
  for (;;) {
    try {
      await once(puerta.listen(sitio), 'listening')
      return true
    } catch {
      const llamada = connect(sitio)
      try {
        await once(llamada, 'connect')
        return false
      } catch {
        rmSync(sitio, { force: true }) // de una que acabó de golpe
      } finally {
        llamada.destroy()
      }
    }
  }
}
