/** Lo que la puerta y los frenos dicen de una ruta vale mientras la ruta esté. */
import { Router } from 'express'
import { expect, test } from 'vitest'
import { type Pruebas, ponerFrenos } from '../aforo/frenos-api'
import { API_LIBRE } from './puerta'
import { abrirServidor, rutasDe } from './servidor-de-prueba'

test('cada línea de la puerta y de los frenos es de una ruta que hay', async () => {
  const { api } = await abrirServidor()
  const frenos = Router()
  ponerFrenos(frenos, {} as Pruebas)
  const frenadas = rutasDe(frenos)
  // También los frenos son rutas montadas: la de verdad es otra más.
  const montadas = rutasDe(api)
  for (const ruta of frenadas) montadas.splice(montadas.indexOf(ruta), 1)

  const libres = API_LIBRE.flatMap(([metodo, ...rutas]) => rutas.map(ruta => `${metodo ?? '*'} ${ruta}`))
  const sobran = [...frenadas, ...libres].filter(fila => {
    const patron = fila.replace(/^\*/, '\\w+').replace(/\*$/, '.+').replace(/:\w+/g, '[^/]+')
    return !montadas.some(ruta => new RegExp(`^${patron}$`).test(ruta))
  })
  expect(sobran).toEqual([])
})
