/** El servidor construido, en un proceso propio: las pruebas le hablan desde fuera, como cualquiera. */
import { type ChildProcess, spawn } from 'node:child_process'
import { copyFileSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import { navegadorEn } from '../server/api/peticiones-de-prueba'
import { abrirBaseDatos, type BaseDatos } from '../server/db/base-datos'
import { publico } from '../server/sesiones/pantallas-de-prueba'

const MAX_ARRANQUE_MS = 30_000

export const lanzar = (entorno: Record<string, string>): ChildProcess =>
  spawn(process.execPath, [join('dist', 'servidor.mjs')], {
    env: { ...process.env, PORT: '0', ...entorno },
    stdio: ['ignore', 'pipe', 'pipe'],
  })

/** Lo que dice hasta estar listo, y en qué dirección escucha. */
async function escuchar(proceso: ChildProcess) {
  const plazo = setTimeout(() => proceso.kill('SIGKILL'), MAX_ARRANQUE_MS)
  let dicho = ''
  try {
    for await (const trozo of proceso.stdout?.iterator({ destroyOnReturn: false }) ?? []) {
      dicho += trozo
      const [, aqui, interno] = /ordenador: (\S+)|puerto interno (\d+)/.exec(dicho) ?? []
      if (!(aqui || interno) || !/Los datos están en: .+\n/.test(dicho)) continue
      proceso.stdout?.resume()
      return { dicho, base: aqui ?? `http://localhost:${interno}` }
    }
  } finally {
    clearTimeout(plazo)
  }
  throw new Error(`No ha arrancado: ${dicho}`)
}

/** En marcha y sin estrenar, con los datos en una carpeta que aún no existe. */
export async function arrancar(entorno: Record<string, string> = {}) {
  const carpeta = mkdtempSync(join(tmpdir(), 'velmot-'))
  const rutaDb = join(carpeta, 'datos', 'vupa.db')
  const proceso = lanzar({ VUPA_DB: rutaDb, ...entorno })
  let quejas = ''
  proceso.stderr?.on('data', trozo => {
    quejas += trozo
  })
  return {
    ...(await escuchar(proceso)),
    rutaDb,
    proceso,
    /**
     * Lo que queda si muere ahora. Parado en seco, en sus archivos está lo mismo: se mira una copia, y sigue.
     */
    async trasMorir<T>(mirar: (db: BaseDatos) => Promise<T> | T): Promise<T> {
      const copia = join(mkdtempSync(join(carpeta, 'copia-')), 'vupa.db')
      proceso.kill('SIGSTOP')
      try {
        for (const parte of ['', '-wal']) copyFileSync(rutaDb + parte, copia + parte)
      } finally {
        proceso.kill('SIGCONT')
      }
      const db = abrirBaseDatos(copia)
      try {
        return await mirar(db)
      } finally {
        db.cerrar()
      }
    },
    /** Lo que ha dicho por la salida de errores. */
    quejas: () => quejas,
    cerrar() {
      proceso.kill('SIGKILL')
      rmSync(carpeta, { recursive: true, force: true })
    },
  }
}

export type Servidor = Awaited<ReturnType<typeof abrirServidor>>

/** En marcha, con alguien que presenta y que ya ha entrado en su cuenta. */
export async function abrirServidor(entorno: Record<string, string> = {}) {
  const servidor = await arrancar({ VUPA_PLAN_LOCAL: 'empresa', ...entorno })
  const luz = navegadorEn(servidor.base)
  async function crear(ruta: string, datos: object): Promise<{ id: string }> {
    const { estado, cuerpo } = await luz.pedir('POST', ruta, datos)
    if (estado !== 201) throw new Error(cuerpo.mensaje)
    return cuerpo
  }
  await crear('/api/cuenta/registro', {
    nombre: 'Luz',
    correo: 'luz@correo.es',
    contrasena: 'una clave larga',
    aceptaTerminos: true,
  })
  async function guardar(diapositivas: Diapositiva[], ajustes?: Partial<AjustesPresentacion>) {
    return (await crear('/api/presentaciones', { titulo: 'Prueba', diapositivas, ajustes })).id
  }
  /** La de quien presenta. */
  const cookie = luz.cookie()
  return { ...servidor, cookie, ...publico(servidor.base, guardar, { cookie }) }
}
