/** Para las pruebas: el servidor entero, con gente que ya ha entrado en su cuenta. */
import type { Router } from 'express'
import { onTestFinished } from 'vitest'
import type { IdPlan } from '#shared/cuentas'
import { DURACION_RECORDAR_MS } from '../cuentas/autenticacion'
import { cifrarClave } from '../cuentas/claves'
import { hashToken, tokenAleatorio } from '../cuentas/tokens'
import { cuenta } from '../db/datos-de-prueba'
import { abrirNucleo, type OpcionesPrueba } from '../nucleo-de-prueba'
import { peticionesA } from './peticiones-de-prueba'

export const CONTRASENA = 'una contraseña larga'
/** Cifrarla cuesta: todas las personas de un archivo de pruebas comparten la misma. */
let cifrada: Promise<string> | undefined
function clave(): Promise<string> {
  cifrada ??= cifrarClave(CONTRASENA)
  return cifrada
}

export async function abrirServidor(opciones: OpcionesPrueba = {}) {
  const nucleo = await abrirNucleo(opciones)
  onTestFinished(nucleo.cerrar)
  const pedir = peticionesA(nucleo.direccion)

  /** Alguien con cuenta, que ya ha entrado; la primera administra. Su id es su nombre. */
  async function persona(id: string, plan: IdPlan = 'gratis') {
    const token = tokenAleatorio()
    const datos = cuenta(id, { plan, clave: await clave() })
    nucleo.db.crearUsuario(datos)
    nucleo.db.crearAcceso(hashToken(token), id, new Date(Date.now() + DURACION_RECORDAR_MS).toISOString())
    const cookie = `vupa_sesion=${token}`
    const suyo = (metodo: string, ruta: string, con?: unknown) => pedir(metodo, ruta, con, { cookie })
    return { id, correo: datos.correo, cookie, pedir: suyo }
  }
  return { ...nucleo, pedir, persona }
}

/** «GET /red», y «* /red» si vale cualquier método. */
export const rutasDe = ({ stack }: Router): string[] =>
  stack.flatMap(({ route, handle }) => {
    if (route) return `${route.stack[0]?.method?.toUpperCase() ?? '*'} ${route.path}`
    return 'stack' in handle ? rutasDe(handle as Router) : []
  })
