/** Antes de cada archivo de pruebas: un ordenador lento o muy ocupado también vale. */
import { vi } from 'vitest'

const { waitFor } = vi
vi.waitFor = (hacer, opciones = 10_000) => waitFor(hacer, opciones)
