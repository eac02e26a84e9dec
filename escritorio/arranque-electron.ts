/** La aplicación con Electron: es lo que llevan dentro los instaladores. */
import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import { app, BrowserWindow, clipboard, dialog, Menu, shell } from 'electron'
import { abrirAplicacion } from './aplicacion'
import type { OpcionesVentana, Plataforma, Ventana } from './plataforma'
import { mismoCertificado } from './servidor'

/** De lo que el servidor deja pedir a sus páginas, lo que piden en un ordenador. */
const PERMISOS = [
  'fullscreen',
  'clipboard-sanitized-write',
  'screen-wake-lock',
  'geolocation',
  'geolocation-approximate',
]

/** La misma, arranque de un instalador o del proyecto. */
const carpetaDatos = join(app.getPath('appData'), 'Velmot')
mkdirSync(carpetaDatos, { recursive: true })
app.setPath('userData', carpetaDatos)

const plataforma: Plataforma = {
  carpetaProgramas: app.getPath('appData'),
  carpetaDatos,
  viveSinVentanas: process.platform === 'darwin',
  entornoGuion: { ELECTRON_RUN_AS_NODE: '1' },

  async serUnica(alRepetir) {
    app.on('second-instance', alRepetir)
    return app.requestSingleInstanceLock()
  },
  lista: () => app.whenReady(),
  alActivar: hacer => void app.on('activate', hacer),
  alCerrarTodas: hacer => void app.on('window-all-closed', hacer),
  alSalir: hacer => void app.on('will-quit', hacer),
  salir: () => app.quit(),

  abrirVentana,
  ponerMenu: menus => Menu.setApplicationMenu(Menu.buildFromTemplate(menus)),
  copiar: async texto => clipboard.writeText(texto),
  async avisar(message, detail) {
    await dialog.showMessageBox({ type: 'info', message, detail })
  },
  avisarFallo: async (titulo, texto) => dialog.showErrorBox(titulo, texto),
  abrirDireccion: url => void shell.openExternal(url).catch(console.error),
  abrirCarpeta: ruta => void shell.openPath(ruta),
}

const aspecto = ({ ancho, alto, anchoMinimo, altoMinimo, titulo, fondo }: OpcionesVentana) => ({
  width: ancho,
  height: alto,
  minWidth: anchoMinimo,
  minHeight: altoMinimo,
  title: titulo,
  backgroundColor: fondo,
})

async function abrirVentana(opciones: OpcionesVentana): Promise<Ventana> {
  const ventana = new BrowserWindow({
    ...aspecto(opciones),
    webPreferences: { contextIsolation: true, sandbox: true, nodeIntegration: false },
  })
  ventana.on('closed', opciones.alCerrar)
  vigilar(ventana, opciones)
  const { certificado } = opciones
  const { session } = ventana.webContents
  session.setCertificateVerifyProc(({ hostname, certificate, verificationResult }, decidir) => {
    const propio = certificado && hostname === 'localhost' && mismoCertificado(certificado, certificate.data)
    decidir(propio || verificationResult === 'OK' ? 0 : -2)
  })
  const permitir = (permiso: string, quien = '') => PERMISOS.includes(permiso) && opciones.esDeCasa(quien)
  // Unas cosas solo se miran, y otras, además, se piden.
  session.setPermissionCheckHandler((_pagina, permiso, origen) => permitir(permiso, origen))
  session.setPermissionRequestHandler((_pagina, permiso, decidir, { requestingUrl }) =>
    decidir(permitir(permiso, requestingUrl)),
  )
  return {
    cargar: url =>
      ventana.loadURL(url).catch(fallo => {
        // Alguien ya había pulsado un enlace: está en otra página.
        if (fallo.code !== 'ERR_ABORTED') throw fallo
      }),
    traerDelante() {
      if (ventana.isMinimized()) ventana.restore()
      ventana.focus()
    },
  }
}

/**
 * Ninguna página de fuera se abre dentro, tampoco en las ventanas que abran las de casa. Y ninguna con algo sin guardar se
 * cierra sin preguntar: Electron, sin decir nada, la dejaría abierta.
 */
function vigilar(ventana: BrowserWindow, opciones: OpcionesVentana) {
  const { esDeCasa, alSalirDeCasa } = opciones
  const pagina = ventana.webContents
  pagina.setWindowOpenHandler(({ url }) => {
    // Al cerrar el panel, el proyector sigue.
    if (esDeCasa(url))
      return { action: 'allow', outlivesOpener: true, overrideBrowserWindowOptions: aspecto(opciones) }
    alSalirDeCasa(url)
    return { action: 'deny' }
  })
  const impedir = (suceso: { url: string; preventDefault(): void }) => {
    if (esDeCasa(suceso.url)) return
    suceso.preventDefault()
    alSalirDeCasa(suceso.url)
  }
  pagina.on('will-prevent-unload', suceso => {
    const salir = dialog.showMessageBoxSync(ventana, {
      type: 'warning',
      message: 'Hay cambios sin guardar.',
      buttons: ['Seguir editando', 'Salir sin guardar'],
      cancelId: 0,
      noLink: true,
    })
    if (salir) suceso.preventDefault()
  })
  pagina.on('will-navigate', impedir)
  pagina.on('will-redirect', impedir)
  pagina.on('did-create-window', hija => vigilar(hija, opciones))
}

// Sin esperarla: Electron no está listo hasta que este módulo acaba.
abrirAplicacion(plataforma, join(import.meta.dirname, '..')).catch(fallo => {
  dialog.showErrorBox('No se ha podido abrir Velmot', `${fallo}`)
  app.exit(1)
})
