import { expect, test, vi } from 'vitest'
import { recibirVistas } from '@/components/comun/receptor'
import { quiz } from '../sala-de-prueba'
import { abrirServidor } from '../servidor-de-prueba'

test('en una sala grande cada cual ve al momento lo suyo y, al final, todos lo de todos', async () => {
  const red = await abrirServidor()
  const { orden, entrar } = await red.presentar([
    {
      id: 'p',
      tipo: 'pizarra',
      titulo: '¿Ideas?',
      tiempo: null,
      puntos: 0,
      plantilla: 'libre',
      zonas: [],
      maxNotas: 3,
      votosPorPersona: 1,
    },
  ])
  const gente = await Promise.all(Array.from({ length: 120 }, (_, i) => entrar(`Persona ${i}`)))
  await orden('empezar')
  await vi.waitFor(() => expect(gente.every(m => m.vista.fase === 'pregunta')).toBe(true))

  await Promise.all(
    gente.map(async movil => {
      const respuesta = { tipo: 'pizarra', notas: Array(3).fill({ texto: 'Hola', x: 0, y: 0 }) }
      movil.llegadas.length = 0
      await movil.pide('responder', { diapositivaId: 'p', respuesta })
      await vi.waitFor(() => expect(movil.vista.miRespuesta).not.toBeNull())
    }),
  )
  const notas = (movil: (typeof gente)[0]) => {
    const { resultados } = movil.vista
    return resultados?.tipo === 'notas' ? resultados.notas : []
  }
  await vi.waitFor(() => {
    for (const movil of gente) {
      expect(notas(movil)).toHaveLength(3 * gente.length)
      expect(notas(movil).filter(n => 'mia' in n)).toHaveLength(3)
    }
  })

  // A nuestras páginas les llegan para votar, y por partes.
  const leo = await entrar('Leo', { cambios: 1 }, recibirVistas)
  expect(leo.vista.resultados).toMatchObject({ etapa: 'escribiendo', notas: [] })
  await orden('revelar')
  await vi.waitFor(() => expect(notas(leo)).toHaveLength(300))
  expect(leo.vista.resultados).toMatchObject({ total: 360 })
  const primeras = notas(leo).map(n => n.id)
  await leo.pide('verNotas', { hasta: 301 })
  await vi.waitFor(() => expect(notas(leo)).toHaveLength(360))
  expect(leo.vista.resultados).not.toHaveProperty('total')
  // Sorteadas, y en el mismo orden al pedir más.
  const todas = notas(leo).map(n => n.id)
  expect(todas).toEqual(todas.toSorted())
  expect(todas.slice(0, 300)).toEqual(primeras)
  await red.cerrar()
})

test('una vista que no se puede hacer no deja sin las siguientes a nadie de la sala', async () => {
  const consola = vi.spyOn(console, 'error').mockImplementation(() => {})
  const red = await abrirServidor()
  const { pin, presenta, orden, entrar } = await red.presentar([quiz('1')])
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo', { cambios: 1 }, recibirVistas)]
  const fallo = vi.spyOn(red.gestor.obtener(pin).modulo, 'estadoPublico').mockImplementation(() => {
    throw new Error('no se sabe')
  })
  await orden('empezar')
  await vi.waitFor(() => expect(consola).toHaveBeenCalled())
  fallo.mockRestore()
  await orden('bloquear', { bloqueada: true })
  await vi.waitFor(() => {
    for (const { vista } of [presenta, ana, leo]) expect(vista.fase).toBe('preparacion')
  })
  consola.mockRestore()
  await red.cerrar()
})
