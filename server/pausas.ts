import { setImmediate } from 'node:timers/promises'

/** Lo que un trabajo largo puede retener seguido a las salas. */
const SEGUIDO_MS = 10

/** `const pausa = pausas()`, y `await pausa()` en cada vuelta: solo espera cuando toca dejar pasar a los demás. */
export function pausas(): () => Promise<void> | undefined {
  let desde = performance.now()
  async function dejarPasar() {
    await setImmediate()
    desde = performance.now()
  }
  return () => (performance.now() - desde < SEGUIDO_MS ? undefined : dejarPasar())
}
