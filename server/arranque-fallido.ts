/** Por qué no arranca el servidor, en una frase, cuando se arregla fuera del programa. */
import { ErrorAjuste, leerEntorno } from './entorno'

/** Por la primera palabra del código de SQLite; las siguientes solo lo detallan. */
const MOTIVOS_DATOS: Record<string, string> = {
  CANTOPEN: 'ahí no se puede crear ni abrir un archivo',
  NOTADB: 'ese archivo no es una base de datos de Velmot',
  // Le falta una tabla o una columna.
  ERROR: 'la ha escrito otro programa o una versión posterior de Velmot',
  READONLY: 'no hay permiso para escribir en ella',
  BUSY: 'otro programa la está usando',
  FULL: 'no queda sitio en el disco',
  // También así dice SQLite que no queda sitio, si el archivo ya existe.
  IOERR: 'el disco está lleno o falla',
}

/** Null: es un fallo del programa, y hace falta verlo entero. */
export function explicarFallo(e: unknown): string | null {
  if (e instanceof ErrorAjuste) return e.message
  const { code = '', syscall, message } = e as NodeJS.ErrnoException
  const { puerto, rutaDatos } = leerEntorno()
  if (code === 'EADDRINUSE') return `El puerto ${puerto} ya está en uso: elige otro con PORT.`
  if (code === 'EACCES' && syscall === 'listen')
    return `No hay permiso para usar el puerto ${puerto}: elige otro con PORT.`
  const clase = syscall === 'mkdir' ? 'CANTOPEN' : /^SQLITE_([A-Z]+)/.exec(code)?.[1]
  if (!clase) return null
  const motivo = MOTIVOS_DATOS[clase] ?? 'ha fallado'
  return `No se pudo abrir la base de datos ${rutaDatos} (VUPA_DB): ${motivo} (${message}).`
}
