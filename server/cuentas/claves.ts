/** Contraseñas: de cada una solo se guarda un texto del que no se puede volver, con su sal y su coste dentro. */
import { randomBytes, type ScryptOptions, scrypt, timingSafeEqual } from 'node:crypto'
import { promisify } from 'node:util'
import { Cola } from '../aforo/cola'

const COSTE = { N: 16384, r: 8, p: 1 }
const MAX_MEMORIA = 64 * 1024 * 1024
const LARGO = 64

const enOtroHilo = promisify<string, Buffer, number, ScryptOptions, Buffer>(scrypt)

/** De los cuatro hilos de Node queda uno para lo demás. */
let libres = 3
const cola = new Cola()
function seguir() {
  while (libres > 0 && cola.seguir());
}

/** Cuenta por cuenta: quien entra mil veces en la suya no hace esperar a los demás. */
const derivar = (cuenta: string, clave: string, sal: Buffer, largo: number, coste: ScryptOptions) =>
  new Promise<Buffer>((listo, fallo) => {
    cola.poner(cuenta, async () => {
      libres--
      await enOtroHilo(clave, sal, largo, { ...coste, maxmem: MAX_MEMORIA }).then(listo, fallo)
      libres++
      seguir()
    })
    seguir()
  })

export async function cifrarClave(clave: string): Promise<string> {
  const sal = randomBytes(16)
  const derivada = await derivar('nueva', clave, sal, LARGO, COSTE)
  return ['scrypt', COSTE.N, COSTE.r, COSTE.p, sal.toString('base64'), derivada.toString('base64')].join('$')
}

/** El coste sale del texto guardado: los de otros tiempos siguen valiendo. */
export async function comprobarClave(clave: string, guardada: string): Promise<boolean> {
  const campos = guardada.split('$')
  const [formato, N, r, p, sal = '', derivada = ''] = campos
  const esperada = Buffer.from(derivada, 'base64')
  if (formato !== 'scrypt' || campos.length !== 6 || !esperada.length) return false
  const coste = { N: Number(N), r: Number(r), p: Number(p) }
  const dada = await derivar(guardada, clave, Buffer.from(sal, 'base64'), esperada.length, coste)
  return timingSafeEqual(dada, esperada)
}

let falsa: Promise<string> | undefined

/** La de nadie: comprobarla cuesta lo mismo que una de verdad, y el tiempo no delata qué correos tienen cuenta. */
export function hashFalso(): Promise<string> {
  falsa ??= cifrarClave(randomBytes(16).toString('hex'))
  return falsa
}
