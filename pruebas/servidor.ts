/** El servidor construido, en un proceso propio: las pruebas le hablan desde fuera, como cualquiera. */
import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Diapositiva } from '#shared/diapositivas'
import type { AjustesPresentacion } from '#shared/presentaciones'
import { publico } from '../server/sesiones/pantallas-de-prueba'

/** Un archivo de datos que aún no existe, en una carpeta que tampoco. */
export const rutaNueva = () => join(mkdtempSync(join(tmpdir(), 'velmot-')), 'sub', 'vupa.db')

export const arrancar = (entorno: Record<string, string>): ChildProcess =>
  spawn(process.execPath, [join('dist', 'servidor.mjs')], {
    env: { ...process.env, NODE_ENV: 'production', PORT: '0', ...entorno },
    stdio: ['ignore', 'pipe', 'pipe'],
  })

/** Lo que dice hasta estar listo, y en qué dirección escucha. */
export async function escuchar(proceso: ChildProcess) {
  let dicho = ''
  for await (const trozo of proceso.stdout?.iterator({ destroyOnReturn: false }) ?? []) {
    dicho += trozo
    const [, aqui, interno] = /ordenador: (\S+)|puerto interno (\d+)/.exec(dicho) ?? []
    if (!(aqui || interno) || !/Los datos están en: .+\n/.test(dicho)) continue
    proceso.stdout?.resume()
    return { dicho, base: aqui ?? `http://localhost:${interno}` }
  }
  throw new Error(`No ha arrancado: ${dicho}`)
}

/** En marcha, con alguien que presenta y que ya ha entrado en su cuenta. */
export async function abrirServidor() {
  const rutaDb = rutaNueva()
  const proceso = arrancar({ VUPA_DB: rutaDb, VUPA_PLAN_LOCAL: 'empresa' })
  let quejas = ''
  proceso.stderr?.on('data', trozo => {
    quejas += trozo
  })
  const { base } = await escuchar(proceso)
  const enviar = async (ruta: string, cuerpo: object, cabeceras = {}) => {
    const r = await fetch(base + ruta, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...cabeceras },
      body: JSON.stringify(cuerpo),
    })
    if (!r.ok) throw new Error(await r.text())
    return r
  }
  const cuenta = {
    nombre: 'Luz',
    correo: 'luz@correo.es',
    contrasena: 'una clave larga',
    aceptaTerminos: true,
  }
  const registro = await enviar('/api/cuenta/registro', cuenta)
  const cookie = registro.headers.get('set-cookie')?.split(';', 1)[0] ?? ''

  async function guardar(diapositivas: Diapositiva[], ajustes?: Partial<AjustesPresentacion>) {
    const r = await enviar('/api/presentaciones', { titulo: 'Prueba', diapositivas, ajustes }, { cookie })
    return ((await r.json()) as { id: string }).id
  }
  return {
    base,
    /** La de quien presenta. */
    cookie,
    rutaDb,
    proceso,
    /** Lo que ha dicho por la salida de errores. */
    quejas: () => quejas,
    ...publico(base, guardar, { cookie }),
    cerrar() {
      proceso.kill('SIGKILL')
      rmSync(join(rutaDb, '..', '..'), { recursive: true, force: true })
    },
  }
}
