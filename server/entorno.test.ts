import { resolve } from 'node:path'
import { expect, test } from 'vitest'
import { avisos, leerEntorno } from './entorno'

test.each([
  [{}, []],
  [{ VUPA_URL_PUBLICA: 'https://velmot.example/', VUPA_ADMIN_CORREO: 'ana@correo.es' }, []],
  [{ VUPA_URL_PUBLICA: 'https://velmot.example' }, [/^VUPA_URL_PUBLICA sin VUPA_ADMIN_CORREO: /]],
  [
    { VUPA_URL_PUBLICA: 'velmot.example', VUPA_PLAN_LOCAL: 'Pro' },
    [
      /no es válida y se ignora: «velmot\.example»/,
      /no es válido y se ignora: «Pro»\. Los planes son gratis, pro,/,
    ],
  ],
  [{ VUPA_CERT: 'cert.pem' }, [/^Sin HTTPS: /]],
])('con %j avisa de %s', (env, dichos) => {
  expect(avisos(env as NodeJS.ProcessEnv)).toEqual(dichos.map(d => expect.stringMatching(d)))
})

test.each([
  [undefined, resolve('data', 'vupa.db')],
  ['otra.db', resolve('otra.db')],
  [':memory:', ':memory:'],
])('con VUPA_DB «%s» los datos están en %s', (VUPA_DB, ruta) => {
  expect(leerEntorno({ VUPA_DB } as unknown as NodeJS.ProcessEnv).rutaDatos).toBe(ruta)
})
