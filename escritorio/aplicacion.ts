/** La aplicación de escritorio: arranca el servidor, espera a que conteste y enseña el espacio de trabajo. */
import type { Menu, Plataforma, Ventana } from './plataforma'
import { puertoLibre } from './puertos'
import { arrancarServidor, rutaRegistro, type Servidor } from './servidor'

const NOMBRE = 'Velmot'
const PRIMER_PUERTO = 8000
const FONDO = '#fbfaf5'
const SIN_ABRIR = 'No se ha podido abrir Velmot'

const ESPERA = `data:text/html;charset=utf-8,${encodeURIComponent(`<!doctype html>
<html lang="es">
  <title>${NOMBRE}</title>
  <style>
    body {
      height: 100vh; margin: 0; display: flex; flex-direction: column; align-items: center; justify-content: center;
      gap: 20px; background: ${FONDO}; color: #0a2530; font: 600 18px system-ui, sans-serif;
    }
    i { width: 34px; height: 34px; border: 5px solid #e4f4f4; border-top-color: #0b4f5c; border-radius: 50%; animation: girar 1s linear infinite }
    @keyframes girar { to { transform: rotate(1turn) } }
  </style>
  <i></i>Preparando Velmot…
</html>`)}`

/** `carpeta` es la de la aplicación: en ella están el servidor y las páginas construidas. */
export async function abrirAplicacion(plataforma: Plataforma, carpeta: string): Promise<void> {
  let ventana: Ventana | null = null
  let abriendo = false
  let caido = false
  /** Alguien la vuelve a abrir. */
  let activar = () => ventana?.traerDelante()

  const avisarFallo = (titulo: string, motivo: string) =>
    plataforma.avisarFallo(titulo, `${motivo}\n\nDetalles en: ${rutaRegistro(plataforma)}`)

  if (!(await plataforma.serUnica(() => activar()))) return plataforma.salir()
  await plataforma.lista()
  let servidor: Servidor
  try {
    servidor = arrancarServidor(plataforma, carpeta, await puertoLibre(PRIMER_PUERTO), async codigo => {
      caido = true
      const motivo = `El servidor de Velmot se ha cerrado (código ${codigo}). Vuelve a abrir la app.`
      await avisarFallo('Velmot se ha detenido', motivo)
      plataforma.salir()
    })
  } catch (e) {
    await avisarFallo(SIN_ABRIR, (e as Error).message)
    return plataforma.salir()
  }
  plataforma.alSalir(servidor.parar)
  plataforma.alCerrarTodas(() => {
    if (caido || !plataforma.viveSinVentanas) plataforma.salir()
  })
  plataforma.ponerMenu(menus(plataforma, servidor))
  // Puede quedar abierta otra que salió de ella, como la del proyector.
  activar = () => (ventana ? ventana.traerDelante() : void mostrar())
  plataforma.alActivar(activar)
  await mostrar()

  /** Quien no espera y la abre otra vez quiere una sola ventana. */
  async function mostrar() {
    if (abriendo) return
    abriendo = true
    try {
      const abrir = plataforma.abrirVentana({
        ancho: 1280,
        alto: 820,
        anchoMinimo: 900,
        altoMinimo: 600,
        titulo: NOMBRE,
        fondo: FONDO,
        esDeCasa: url => URL.canParse(url) && new URL(url).origin === servidor.base,
        alSalirDeCasa: url => abrirFuera(plataforma, url),
        certificado: servidor.certificado,
        alCerrar: () => {
          ventana = null
        },
      })
      const nueva = await abrir.finally(() => {
        abriendo = false
      })
      ventana = nueva
      await nueva.cargar(ESPERA)
      await servidor.esperar()
      if (ventana === nueva) await nueva.cargar(`${servidor.base}/app`)
    } catch (e) {
      // Quien la cierra mientras espera, o mientras lee que el servidor ha caído, ya lo sabe.
      if (ventana && !caido) await avisarFallo(SIN_ABRIR, (e as Error).message)
    }
  }
}

/** Al sistema solo le llega lo que abre un navegador o el correo: otras direcciones arrancan programas. */
function abrirFuera(plataforma: Plataforma, url: string) {
  if (/^(https?|mailto):/i.test(url) && URL.canParse(url)) plataforma.abrirDireccion(url)
}

function menus(plataforma: Plataforma, servidor: Servidor): Menu[] {
  const enMac = process.platform === 'darwin'
  async function copiarDireccion() {
    const direccion = await servidor.direccionPublico()
    await plataforma.copiar(direccion)
    await plataforma.avisar(
      'Dirección copiada',
      `${direccion}\n\nEl público entra con ella desde la misma wifi (o con el QR al presentar).`,
    )
  }
  return [
    ...(enMac ? [{ role: 'appMenu' } as const] : []),
    {
      label: NOMBRE,
      submenu: [
        { label: 'Copiar la dirección para el público', click: copiarDireccion },
        {
          label: 'Abrir Velmot en el navegador',
          click: () => plataforma.abrirDireccion(`${servidor.base}/app`),
        },
        { type: 'separator' },
        {
          label: 'Abrir la carpeta de datos',
          click: () => plataforma.abrirCarpeta(plataforma.carpetaDatos),
        },
        { type: 'separator' },
        enMac ? { label: 'Cerrar ventana', role: 'close' } : { label: 'Salir', role: 'quit' },
      ],
    },
    { label: 'Edición', role: 'editMenu' },
    { label: 'Ver', role: 'viewMenu' },
    { label: 'Ventana', role: 'windowMenu' },
  ]
}
