/** Antes de cada archivo de pruebas: un ordenador lento o muy ocupado también vale. */
import { expect, vi } from 'vitest'

/** Lo que se espera a algo antes de darlo por perdido; sin esto, un segundo. */
const timeout = 30_000

const { waitFor } = vi
vi.waitFor = (hacer, opciones) =>
  waitFor(hacer, typeof opciones === 'number' ? opciones : { timeout, ...opciones })

const { poll } = expect
expect.poll = (mirar, opciones) => poll(mirar, { timeout, ...opciones })
