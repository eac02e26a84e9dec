/**
 * Lo que la aplicación de escritorio pide al sistema: ventanas, menú, avisos y su propia vida. Lo cumplen Electron
 * (`arranque-electron.ts`) y el navegador que haya instalado (`navegador.ts`).
 */

export interface Plataforma {
  /** Donde cada programa de esta persona guarda lo suyo, y la carpeta de este. */
  carpetaProgramas: string
  carpetaDatos: string
  /** Sigue en marcha sin ninguna ventana, hasta que alguien sale de ella. */
  viveSinVentanas: boolean
  /** Lo que hace que su ejecutable corra un guion, sin abrir nada. */
  entornoGuion: Record<string, string>

  /** Falso si ya hay otra en marcha: es ella quien se entera, cada vez. */
  serUnica(alRepetir: () => void): Promise<boolean>
  lista(): Promise<void>
  alActivar(hacer: () => void): void
  alCerrarTodas(hacer: () => void): void
  /** Lo último, ya sin ventanas: hasta entonces, alguna puede estar guardando. */
  alSalir(hacer: () => void): void
  /** Una ventana con algo sin guardar puede quedarse, y entonces no se sale. */
  salir(): void

  abrirVentana(opciones: OpcionesVentana): Promise<Ventana>
  ponerMenu(menus: Menu[]): void
  copiar(texto: string): Promise<void>
  /** Acaban cuando se cierra el aviso. */
  avisar(mensaje: string, detalle: string): Promise<void>
  avisarFallo(titulo: string, texto: string): Promise<void>
  /** Con el programa que el sistema tiene para eso. */
  abrirDireccion(url: string): void
  abrirCarpeta(ruta: string): void
}

export interface OpcionesVentana {
  ancho: number
  alto: number
  anchoMinimo: number
  altoMinimo: number
  titulo: string
  fondo: string
  /** Lo que se abre dentro, también en otra ventana de la aplicación. Lo demás no se abre: se avisa. */
  esDeCasa(url: string): boolean
  alSalirDeCasa(url: string): void
  /** El certificado del propio servidor, en PEM: vale aunque nadie lo avale. */
  certificado: string | null
  alCerrar(): void
}

export interface Ventana {
  cargar(url: string): Promise<void>
  traerDelante(): void
}

/** Un menú, o una de sus entradas. Las de `role` las conoce el sistema. */
export interface Menu {
  label?: string
  role?: 'appMenu' | 'editMenu' | 'viewMenu' | 'windowMenu' | 'close' | 'quit'
  type?: 'separator'
  click?: () => void
  submenu?: Menu[]
}
