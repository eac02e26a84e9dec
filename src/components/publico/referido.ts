/** Quién trajo a esta visita: el vendedor del primer enlace, mientras dure. */
import { useSyncExternalStore } from 'react'
import { DIA_MS } from '#shared/dias'
import { normalizarCodigo } from '#shared/promos'
import { CLAVE_REFERIDO, REGLAS_REFERIDOS, type ReferidoGuardado } from '#shared/referidos'
import { comoRegistro } from '#shared/textos'
import { escribir, leerRegistro } from '../comun/almacen'
import { pedir } from '../comun/api'

const DURACION_MS = REGLAS_REFERIDOS.diasAtribucion * DIA_MS

export function leerRefGuardado(): ReferidoGuardado | null {
  const { codigo, nombre, fecha } = leerRegistro(CLAVE_REFERIDO) ?? {}
  if (typeof codigo !== 'string' || !codigo || typeof fecha !== 'string' || !fecha) return null
  if (Date.now() - Date.parse(fecha) > DURACION_MS) {
    escribir(CLAVE_REFERIDO, null)
    return null
  }
  return { codigo, nombre: typeof nombre === 'string' ? nombre : '', fecha }
}

/**
 * Con «?ref=» en la dirección, cuenta la visita y recuerda de quién es el código. El primero que vale se queda hasta que
 * caduca. Lo que falle no se cuenta a nadie: la próxima visita lo intentará otra vez.
 */
export async function capturarReferido(consulta: string) {
  const codigo = normalizarCodigo(new URLSearchParams(consulta).get('ref'))
  if (!codigo || leerRefGuardado()) return
  const r = await pedir('/referidos/visita', { method: 'POST', body: JSON.stringify({ codigo }) }).catch(
    () => null,
  )
  const { valido, nombre } = comoRegistro(r?.ok && (await r.json().catch(() => null)))
  if (valido !== true) return
  const guardado = {
    codigo,
    nombre: typeof nombre === 'string' ? nombre : '',
    fecha: new Date().toISOString(),
  }
  escribir(CLAVE_REFERIDO, JSON.stringify(guardado satisfies ReferidoGuardado))
}

/** El guardado o, si no hay, el de la propia dirección. Como texto, para que React vea si cambia. */
function leerReferido(): string {
  const codigo = normalizarCodigo(new URLSearchParams(location.search).get('ref'))
  return JSON.stringify(leerRefGuardado() ?? (codigo && { codigo, nombre: '', fecha: '' }))
}
const sinAvisos = () => () => {}

/** Solo lo sabe el navegador: en el servidor no hay ninguno. */
export const useReferido = (): ReferidoGuardado | null =>
  JSON.parse(useSyncExternalStore(sinAvisos, leerReferido, () => 'null'))
