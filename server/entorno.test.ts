import { expect, test } from 'vitest'
import { aviso } from './entorno'

test.each([
  [{}, null],
  [{ VUPA_URL_PUBLICA: 'https://velmot.example/', VUPA_ADMIN_CORREO: 'ana@correo.es' }, null],
  [{ VUPA_URL_PUBLICA: 'https://velmot.example' }, /^VUPA_URL_PUBLICA sin VUPA_ADMIN_CORREO: /],
  [{ VUPA_URL_PUBLICA: 'velmot.example' }, /^VUPA_URL_PUBLICA no vale y no cuenta: «velmot\.example»/],
])('con %j avisa de %s', (env, dicho) => {
  expect(aviso(env as NodeJS.ProcessEnv)).toEqual(dicho && expect.stringMatching(dicho))
})
