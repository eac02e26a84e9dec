/** Los relojes de una sala: mueren con ella, y un fallo en uno no llega a las demás. */
import type { Sesion } from './sesion'

/** Cuánto se acepta aún una respuesta tras acabar el tiempo. */
export const GRACIA_MS = 500

const intentar = (s: Sesion, accion: () => unknown) => {
  try {
    return accion()
  } catch (e) {
    console.error(`[Velmot] Error en un reloj de la sala ${s.pin}:`, e)
    return undefined
  }
}

/**
 * Al sonar hace `accion` y avisa a las pantallas, salvo que devuelva false. Con `llegadas`, antes deja leer los
 * mensajes que ya esperan en la red: una ronda, y otra mientras ese número cambie. Devuelve cómo pararlo.
 */
export function temporizar(
  s: Sesion,
  ms: number,
  accion: () => unknown,
  llegadas?: () => number,
): () => void {
  const hasta = performance.now() + ms
  let reloj: NodeJS.Timeout | undefined
  let lectura: NodeJS.Immediate | undefined

  const parar = () => {
    clearTimeout(reloj)
    clearImmediate(lectura)
    s.relojes.delete(parar)
  }
  // Los de muchas salas pueden sonar a la vez: también esperan su turno, y hasta entonces se pueden parar.
  const actuar = () =>
    s.pedirTurno(() => {
      if (s.relojes.delete(parar) && intentar(s, accion) !== false) intentar(s, () => s.notificar())
    })
  const leer = (contar: () => number, limite: number) => {
    const antes = contar()
    // Se leen en una vuelta y se atienden en la siguiente.
    lectura = setImmediate(() => {
      lectura = setImmediate(() => comparar(antes, contar, limite))
    })
  }
  const comparar = (antes: number, contar: () => number, limite: number) => {
    if ((s.porAtender > 0 || contar() !== antes) && performance.now() < limite) leer(contar, limite)
    else actuar()
  }
  const esperar = () => {
    reloj = setTimeout(
      () => {
        if (performance.now() < hasta) esperar()
        else if (llegadas) leer(llegadas, performance.now() + GRACIA_MS)
        else actuar()
      },
      Math.max(0, hasta - performance.now()),
    )
    reloj.unref()
  }

  s.relojes.add(parar)
  esperar()
  return parar
}

export function pararRelojes(s: Sesion) {
  for (const parar of s.relojes) parar()
}
