/** Lo que se mira antes de enviar nada. El servidor vuelve a mirarlo, y con más rigor. */
import { MIN_CONTRASENA } from '#shared/cuentas'
import type { TextosWeb } from '../textos/tipo'

export const esCorreo = (texto: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(texto.trim())

/** Qué le pasa a un correo ya sin blancos alrededor; nada, si vale. */
export function falloCorreo(correo: string, vacio: string, incompleto: string): string {
  if (!correo) return vacio
  return esCorreo(correo) ? '' : incompleto
}

export interface Requisito {
  texto: string
  ok: boolean
}

const LETRA = /[a-záéíóúñü]/i
const OTRA_COSA = /[^a-záéíóúñü]/i

/** El largo, la mezcla (que solo se recomienda) y que no contenga ninguno de `datos`. */
export function requisitosContrasena(
  contrasena: string,
  textos: TextosWeb['cuentas']['contrasena'],
  datos: string[] = [],
): [minimo: Requisito, mezcla: Requisito, distinta: Requisito] {
  const escrita = contrasena.trim().toLowerCase()
  const propios = datos.map(d => d.trim().toLowerCase()).filter(d => d.length >= 3)
  return [
    { texto: textos.minimo, ok: contrasena.length >= MIN_CONTRASENA },
    { texto: textos.mezcla, ok: LETRA.test(contrasena) && OTRA_COSA.test(contrasena) },
    { texto: textos.distinta, ok: escrita !== '' && !propios.some(d => escrita.includes(d)) },
  ]
}
