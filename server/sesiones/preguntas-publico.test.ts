import { expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { empezar, siguiente, terminar } from './flujo'
import { VistasSala } from './pantallas/vistas-sala'
import type { ParticipanteVivo } from './participante'
import {
  juzgarPregunta,
  moderarPregunta,
  preguntaPublica,
  preguntar,
  preguntasOrdenadas,
  votarPregunta,
} from './preguntas-publico'
import { contenido, sala } from './sala-de-prueba'

const turno: Diapositiva = { id: 'p', titulo: '', tiempo: null, puntos: 0, tipo: 'preguntas', votos: false }
const abiertas = { ajustes: { preguntasAbiertas: true } }

test('cuándo y qué se puede preguntar', () => {
  const { s, entrar } = sala([contenido('c'), turno])
  const ana = entrar('Ana')
  const pide = (texto: unknown) => () => preguntar(s, ana.id, texto, false)
  empezar(s)
  expect(pide('¿Hay examen?')).toThrow('Ahora mismo no se admiten preguntas.')
  siguiente(s)
  for (const texto of [undefined, ' a ', 'a'.repeat(281)])
    expect(pide(texto)).toThrow('La pregunta debe tener entre 2 y 280 caracteres.')
  pide(' ¿Hay\n\n  examen, mierda? ')()
  expect(s.preguntas[0]?.texto).toBe('¿Hay examen, •••?')
  expect(() => votarPregunta(s, entrar('Luz').id, s.preguntas[0]?.id)).toThrow(
    'Ahora mismo no se puede votar.',
  )
  for (let i = 1; i < 20; i++) pide(`Pregunta ${i}`)()
  expect(pide('Otra')).toThrow('Ya has hecho muchas preguntas. ¡Deja sitio al resto!')
})

test('se votan, se destaca una y se ordenan; sin guardar, nada cambia', () => {
  const { s, db, entrar } = sala([contenido('c')], abiertas)
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  for (const texto of ['Una', 'Dos', 'Tres']) preguntar(s, ana.id, texto, texto === 'Dos')
  const [una = '', dos = '', tres = ''] = s.preguntas.map(q => q.id)
  const orden = () => preguntasOrdenadas(s).map(q => q.texto)

  votarPregunta(s, luz.id, tres)
  expect(orden()).toEqual(['Tres', 'Una', 'Dos'])
  expect(() => votarPregunta(s, ana.id, tres)).toThrow('No puedes votar tu propia pregunta.')
  moderarPregunta(s, una, 'destacada')
  moderarPregunta(s, dos, 'destacada')
  expect(orden()).toEqual(['Dos', 'Tres', 'Una'])
  expect(s.preguntas.map(q => q.estado)).toEqual(['visible', 'destacada', 'visible'])

  const fallo = vi.spyOn(db, 'guardarPregunta').mockImplementation(() => {
    throw new Error('disco lleno')
  })
  expect(() => votarPregunta(s, luz.id, tres)).toThrow('disco lleno')
  expect(() => preguntar(s, luz.id, 'Cuatro', false)).toThrow('disco lleno')
  expect(s.preguntas).toHaveLength(3)
  expect(s.preguntas[2]).toMatchObject({ votos: 1, votantes: new Set([luz.id]) })
  fallo.mockRestore()
  votarPregunta(s, luz.id, tres)
  expect(s.preguntas[2]).toMatchObject({ votos: 0, votantes: new Set() })

  terminar(s)
  expect(() => moderarPregunta(s, una, 'borrada')).toThrow('Estado no válido.')
  moderarPregunta(s, una, 'respondida')
  expect(s.preguntas[0]?.estado).toBe('respondida')
})

test('en modo seguro espera a quien presenta', () => {
  const { s, entrar, ve } = sala([contenido('c')], { ajustes: { preguntasAbiertas: true, modoSeguro: true } })
  const [ana, luz] = [entrar('Ana'), entrar('Luz')]
  preguntar(s, ana.id, 'Una', true)
  preguntar(s, ana.id, 'Dos', false)
  const [una, dos] = s.preguntas as [(typeof s.preguntas)[0], (typeof s.preguntas)[0]]
  expect(preguntaPublica(una)).toMatchObject({ apodo: null, estado: 'oculta', pendiente: true })
  expect(ve(ana).preguntas).toEqual([])
  expect(() => votarPregunta(s, luz.id, una.id)).toThrow('Esa pregunta no existe.')
  expect([juzgarPregunta(s, una.id, true), juzgarPregunta(s, dos.id, false)]).toEqual([true, true])
  votarPregunta(s, luz.id, una.id)
  const { id, texto, creadaEn } = una
  const vista = { id, texto, apodo: null, votos: 1, estado: 'visible', creadaEn }
  expect(ve(ana).preguntas).toEqual([{ ...vista, votadaPorMi: false, mia: true }])
  expect(ve(luz).preguntas).toEqual([{ ...vista, votadaPorMi: true }])
  expect(juzgarPregunta(s, dos.id, true)).toBe(false)
})

test('con miles, las pantallas reciben las primeras, y cada móvil también las suyas', () => {
  const { s, entrar, ve } = sala([contenido('c')], abiertas)
  const gente = Array.from({ length: 26 }, (_, i) => entrar(`Persona ${i}`))
  for (const p of gente) for (let i = 0; i < 20; i++) preguntar(s, p.id, `Pregunta ${i}`, false)
  const [primera, ultima] = [gente[0], gente[25]] as [ParticipanteVivo, ParticipanteVivo]
  expect(ve(primera).preguntas.map(q => q.mia === true)).toEqual([
    ...Array(20).fill(true),
    ...Array(480).fill(false),
  ])
  expect(ve(ultima).preguntas.filter(q => q.mia)).toHaveLength(20)
  const enPantalla = () => new VistasSala(s).pantalla().vista.preguntas
  expect(enPantalla()).toHaveLength(500)
  moderarPregunta(s, s.preguntas[0]?.id, 'respondida')
  expect(enPantalla()).toHaveLength(501)
})
