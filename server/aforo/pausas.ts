/** Los trabajos largos ceden el hilo a las salas: trabaja uno por vuelta, y muchos a la vez no pesan más que uno. */
const SEGUIDO_MS = 10

const esperan: (() => void)[] = []
/** Desde cuándo trabaja el de ahora. */
let desde = Number.NEGATIVE_INFINITY

function darPaso() {
  desde = performance.now()
  esperan.shift()?.()
  if (esperan.length) setImmediate(darPaso)
}

/** `await pausa()` en cada paso de un trabajo: solo espera cuando toca dejar pasar a los demás. */
export function pausa(): Promise<void> | undefined {
  if (performance.now() - desde < SEGUIDO_MS) return
  return new Promise(seguir => {
    if (esperan.push(seguir) === 1) setImmediate(darPaso)
  })
}
