/** La aplicación con Electron: es lo que llevan dentro los instaladores. */
import { join } from 'node:path'
import { app, BrowserWindow, clipboard, dialog, Menu, shell, type WebContents } from 'electron'
import { abrirAplicacion } from './aplicacion'
import type { OpcionesVentana, Plataforma, Ventana } from './plataforma'
import { mismoCertificado } from './servidor'

/** Lo demás que una página puede pedir (la cámara, dónde está) se lo preguntaría el navegador a la persona. */
const SIN_PREGUNTAR = ['fullscreen', 'clipboard-sanitized-write']

/** La misma, arranque de un instalador o del proyecto. */
const carpetaDatos = join(app.getPath('appData'), 'Velmot')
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
  antesDeSalir: hacer => void app.on('before-quit', hacer),
  salir: () => app.quit(),

  abrirVentana,
  ponerMenu: menus => Menu.setApplicationMenu(Menu.buildFromTemplate(menus)),
  copiar: async texto => clipboard.writeText(texto),
  async avisar(message, detail) {
    await dialog.showMessageBox({ type: 'info', message, detail })
  },
  avisarFallo: async (titulo, texto) => dialog.showErrorBox(titulo, texto),
  abrirDireccion: url => void shell.openExternal(url),
  abrirCarpeta: ruta => void shell.openPath(ruta),
}

async function abrirVentana(opciones: OpcionesVentana): Promise<Ventana> {
  const ventana = new BrowserWindow({
    width: opciones.ancho,
    height: opciones.alto,
    minWidth: opciones.anchoMinimo,
    minHeight: opciones.altoMinimo,
    title: opciones.titulo,
    backgroundColor: opciones.fondo,
    webPreferences: { contextIsolation: true, sandbox: true, nodeIntegration: false },
  })
  ventana.on('closed', opciones.alCerrar)
  vigilar(ventana.webContents, opciones)
  const { certificado } = opciones
  ventana.webContents.session.setCertificateVerifyProc(({ hostname, certificate }, decidir) =>
    // 0 la acepta; -3 deja que decida el sistema.
    decidir(
      certificado && hostname === 'localhost' && mismoCertificado(certificado, certificate.data) ? 0 : -3,
    ),
  )
  ventana.webContents.session.setPermissionRequestHandler((_pagina, permiso, decidir) =>
    decidir(SIN_PREGUNTAR.includes(permiso)),
  )
  return {
    cargar: url => ventana.loadURL(url),
    traerDelante() {
      if (ventana.isMinimized()) ventana.restore()
      ventana.focus()
    },
  }
}

/** Ninguna página de fuera se abre dentro, tampoco en las ventanas que abran las de casa. */
function vigilar(
  pagina: WebContents,
  { esDeCasa, alSalirDeCasa }: Pick<OpcionesVentana, 'esDeCasa' | 'alSalirDeCasa'>,
) {
  pagina.setWindowOpenHandler(({ url }) => {
    if (esDeCasa(url)) return { action: 'allow' }
    alSalirDeCasa(url)
    return { action: 'deny' }
  })
  const impedir = (suceso: { url: string; preventDefault(): void }) => {
    if (esDeCasa(suceso.url)) return
    suceso.preventDefault()
    alSalirDeCasa(suceso.url)
  }
  pagina.on('will-navigate', impedir)
  pagina.on('will-redirect', impedir)
  pagina.on('did-create-window', hija => vigilar(hija.webContents, { esDeCasa, alSalirDeCasa }))
}

await abrirAplicacion(plataforma, join(import.meta.dirname, '..'))
