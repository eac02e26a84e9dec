/** Por qué no arranca el servidor, en una frase, cuando se arregla fuera del programa. */
import { ErrorAjuste, leerEntorno } from './entorno'

const SIN_SITIO = 'ahí no se puede crear ni abrir un archivo'
const MOTIVOS_DATOS: Record<string, string> = {
  SQLITE_CANTOPEN: SIN_SITIO,
  SQLITE_NOTADB: 'ese archivo no es una base de datos de Velmot',
  // Le falta una tabla o una columna.
  SQLITE_ERROR: 'la ha escrito otro programa o una versión posterior de Velmot',
  SQLITE_READONLY: 'no hay permiso para escribir en ella',
  SQLITE_BUSY: 'otro programa la está usando',
  SQLITE_FULL: 'no queda sitio en el disco',
}

/** Null: es un fallo del programa, y hace falta verlo entero. */
export function explicar(e: unknown): string | null {
  if (e instanceof ErrorAjuste) return e.message
  const { code = '', syscall, message } = e as NodeJS.ErrnoException
  const { puerto, rutaDatos } = leerEntorno()
  if (code === 'EADDRINUSE') return `El puerto ${puerto} ya está en uso: elige otro con PORT.`
  if (code === 'EACCES' && syscall === 'listen')
    return `No hay permiso para usar el puerto ${puerto}: elige otro con PORT.`
  if (!code.startsWith('SQLITE_') && syscall !== 'mkdir') return null
  const motivo = syscall === 'mkdir' ? SIN_SITIO : (MOTIVOS_DATOS[code] ?? 'ha fallado')
  return `No se pudo abrir la base de datos ${rutaDatos} (VUPA_DB): ${motivo} (${message}).`
}
