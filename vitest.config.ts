/*
 * Splits the Vitest run into two projects, colocated tests and the slower ones under pruebas,
 * which get longer time limits.
 */
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

/**
 * Resolved from this file's URL, so '@/x' means src/x whatever the working directory.
 */
const alias = { '@': fileURLToPath(new URL('./src', import.meta.url)) }
const setupFiles = ['./pruebas/paciencia.ts']

/**
 * Inline projects don't inherit root options without `extends`, so both name the alias and setup
 * files themselves.
 */
export default defineConfig({
  test: {
    projects: [
      {
        resolve: { alias },
        test: {
          name: 'unidad',
          include: ['{escritorio,server,src}/**/*.test.{ts,tsx}'],
          setupFiles,
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
      {
        resolve: { alias },
        test: {
          name: 'sistema',
          include: ['pruebas/**/*.test.ts'],
          setupFiles,
          testTimeout: 180_000, // un ordenador lento o muy ocupado también vale
          hookTimeout: 120_000,
        },
      },
    ],
  },
})
