import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { informeSesion } from '../informes/sesion'
import { agregar } from './agregar'
import { borrarResultados } from './charla'
import { empezar, siguiente, terminar } from './flujo'
import { conPendientes, fusionarPalabras, moderarTexto, pendientesDe } from './moderacion'
import { expulsar } from './personas'
import { preguntar } from './preguntas-publico'
import { rechazo, sala, sondeo } from './sala-de-prueba'

const base = { titulo: '', tiempo: null, puntos: 0 }
const nube: Diapositiva = { ...base, id: 'n', tipo: 'nube', maxPalabras: 3 }
const abierta: Diapositiva = { ...base, id: 'a', tipo: 'abierta', maxCaracteres: 40 }
const seguro = { ajustes: { modoSeguro: true, preguntasAbiertas: true } }
const palabras = (r: Resultados) => (r.tipo === 'palabras' ? r.palabras.map(p => `${p.texto} ${p.veces}`) : r)

test('las palabras de una nube se aprueban una a una, y salen donde llegaron', () => {
  const { s, entrar, responde } = sala([nube], seguro)
  empezar(s)
  responde(entrar('Ana'), { tipo: 'nube', palabras: ['mar', 'sol', 'mierda'] })
  responde(entrar('Luz'), { tipo: 'nube', palabras: ['Sol'] })
  const espera = pendientesDe(s, nube)
  expect(espera.map(({ id, ...p }) => p)).toEqual(['mar', 'sol', '•••', 'Sol'].map(texto => ({ texto })))
  expect(conPendientes(s, nube, agregar(s, nube, false))).toMatchObject({ palabras: [], pendientes: espera })
  const [mar, sol, fea, Sol] = espera.map(p => p.id)
  moderarTexto(s, Sol, true)
  moderarTexto(s, sol, true)
  moderarTexto(s, fea, true)
  moderarTexto(s, mar, 'sí')
  expect(palabras(agregar(s, nube, true))).toEqual(['sol 2'])
  expect(conPendientes(s, nube, agregar(s, nube, true))).toBe(agregar(s, nube, true))
  expect(rechazo(() => moderarTexto(s, mar, true))).toBe('no_encontrada: Ese texto no existe.')
})

test('las palabras iguales se deciden de una vez, aunque alguna ya no espere', () => {
  const { s, entrar, responde } = sala([nube], seguro)
  empezar(s)
  for (const apodo of ['Ana', 'Luz', 'Leo'])
    responde(entrar(apodo), { tipo: 'nube', palabras: ['sol', 'mar'] })
  const soles = pendientesDe(s, nube).flatMap(p => (p.texto === 'sol' ? p.id : []))
  moderarTexto(s, soles[0], true, [...soles, 'otro', null])
  expect(palabras(agregar(s, nube, true))).toEqual(['sol 3'])
  expect(pendientesDe(s, nube)).toHaveLength(3)
})

test('quien presenta sabe de quién es cada texto, salvo en lo anónimo', () => {
  const anonima: Diapositiva = { ...abierta, id: 'x', anonima: true }
  const { s, entrar, responde } = sala([abierta, anonima], seguro)
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  empezar(s)
  responde(ana, { tipo: 'abierta', texto: 'Uno' })
  responde(luz, { tipo: 'abierta', texto: 'Dos' })
  expulsar(s, luz.id)
  expect(pendientesDe(s, abierta).map(p => p.apodo)).toEqual([ana.apodo, '—'])
  siguiente(s)
  responde(ana, { tipo: 'abierta', texto: 'Tres' })
  expect(pendientesDe(s, anonima)).toEqual([{ id: expect.any(String), texto: 'Tres' }])
})

test('una pregunta de la sala se aprueba igual, y con la sesión cerrada ya no se modera', () => {
  const { s, entrar } = sala([nube], seguro)
  const ana = entrar('Ana')
  empezar(s)
  preguntar(s, ana.id, '¿Hay examen?', false)
  moderarTexto(s, s.preguntas[0]?.id, true)
  expect(s.preguntas[0]?.estado).toBe('visible')
  terminar(s)
  for (const accion of [() => moderarTexto(s, 'x', true), () => fusionarPalabras(s, 'n', 'sol', 'mar')])
    expect(rechazo(accion)).toBe('sesion_cerrada: Esta sesión ya ha terminado.')
})

test('juntar palabras de una nube', async () => {
  const { s, db, entrar, responde } = sala([nube, sondeo('s')])
  empezar(s)
  responde(entrar('Ana'), { tipo: 'nube', palabras: ['coche', 'auto'] })
  responde(entrar('Luz'), { tipo: 'nube', palabras: ['carro'] })
  const juntar = (de: unknown, en: unknown, id = 'n') => rechazo(() => fusionarPalabras(s, id, de, en))
  expect(juntar('a', 'b', 's')).toBe('no_encontrada: Esa nube de palabras no existe.')
  for (const nada of [null, ' ', '¡!'])
    expect(juntar('coche', nada)).toBe('respuesta_invalida: Indica las dos palabras que quieres juntar.')

  juntar('coche', 'Coches')
  expect(s.fusiones.size).toBe(0)
  juntar('auto', 'Coches')
  juntar('carro', 'auto')
  expect(palabras(agregar(s, nube, true))).toEqual(['coche 2'])
  juntar('coche', 'Un   Vehículo')
  expect(palabras(agregar(s, nube, true))).toEqual(['un vehículo 2'])
  // Al darle la vuelta solo queda la última fusión.
  juntar('un vehículo', 'coche')
  expect(palabras(agregar(s, nube, true))).toEqual(['coche 2'])
  juntar('coche', 'carro')
  expect(palabras(agregar(s, nube, true))).toEqual(['auto 2'])
  // Si el servidor se apaga aquí, el informe dice lo mismo.
  const [enElInforme] = (await informeSesion(db, s.id))?.diapositivas ?? []
  expect(enElInforme?.resultados).toEqual(agregar(s, nube, true))
  borrarResultados(s)
  expect(s.fusiones.size).toBe(0)
})
