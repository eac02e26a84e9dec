import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { Respuesta } from '#shared/respuestas'
import { abrirBaseDatos } from '../db/base-datos'
import { contestada, persona, presentacion, sesion } from '../db/datos-de-prueba'
import { csvSesion, fechaLocal } from './sesion'

test.each([
  ['2024-12-31T23:30:00.000Z', 'Europe/Zurich', '2025-01-01'],
  ['2024-12-31T23:30:00.000Z', 'America/Lima', '2024-12-31'],
  ['2024-12-31T23:30:00.000Z', 'Atlántida', '2024-12-31'],
  ['hace mucho tiempo', 'UTC', 'hace mucho'],
])('%s en %s es %s', (iso, zona, dia) => {
  expect(fechaLocal(iso, zona)).toBe(dia)
})

const libre = { tiempo: null, puntos: 0 }
const diapositivas: Diapositiva[] = [
  { id: 'leer', tipo: 'contenido', titulo: 'Hola', ...libre, cuerpo: '', diseno: 'texto' },
  { id: 'vf', tipo: 'verdadero_falso', titulo: '', tiempo: 20, puntos: 1000, correcta: true },
  { id: 'nube', tipo: 'nube', titulo: 'Di algo; lo que sea', ...libre, maxPalabras: 1 },
]

function guardada(cambios: Parameters<typeof sesion>[1] = {}) {
  const db = abrirBaseDatos(':memory:')
  db.crearSesion(sesion('s', { presentacion: presentacion('p', { diapositivas }), ...cambios }))
  const responder = (participanteId: string, diapositivaId: string, respuesta: Respuesta, puntos = 0) =>
    db.guardarRespuesta(
      's',
      1,
      contestada(participanteId, diapositivaId, respuesta, { correcta: puntos > 0, puntos }),
    )
  return { db, responder, lineas: async () => (await csvSesion(db, 's'))?.split('\r\n') }
}

test('una fila por participante, de más a menos puntos', async () => {
  const { db, responder, lineas } = guardada()
  for (const p of [
    persona('ana', { puntos: 5, aciertos: 0, insignias: ['pleno'] }),
    persona('eva', { puntos: 850, aciertos: 1 }),
    persona('leo', { puntos: 850 }),
    persona('fuera', { puntos: 9000, expulsado: true }),
  ])
    db.guardarParticipante('s', p)
  responder('eva', 'vf', { tipo: 'verdadero_falso', valor: true }, 850)
  responder('leo', 'vf', { tipo: 'verdadero_falso', valor: false })
  responder('ana', 'nube', { tipo: 'nube', palabras: ['-1'] })

  expect(await lineas()).toEqual([
    '\uFEFFApodo;Equipo;Puntos;Aciertos;1. verdadero_falso;"2. Di algo; lo que sea"',
    'eva;;850;1;Verdadero (✔ +850);',
    'leo;;850;0;Falso (✘);',
    "ana;;5;0;;'-1",
    '',
  ])
  expect(await csvSesion(db, 'otra')).toBeNull()
})

test('lo que se respondió sin nombre no sale junto a uno', async () => {
  const anonima: Diapositiva = { ...(diapositivas[2] as Diapositiva), anonima: true }
  const { db, responder, lineas } = guardada({
    presentacion: presentacion('p', { diapositivas: [anonima] }),
  })
  db.guardarParticipante('s', persona('ana'))
  db.guardarParticipante('s', persona('leo'))
  responder('ana', 'nube', { tipo: 'nube', palabras: ['secreto'] })
  expect((await lineas())?.slice(1)).toEqual(['ana;;0;0;(anónima)', 'leo;;0;0;', ''])
})

test.each([
  [{ juego: 'torre' }, 'Torre'],
  [{ comodines: true }, 'Clásico'],
])('con %j se cuentan el modo y las insignias', async (cambios, modo) => {
  const { db, lineas } = guardada({ presentacion: presentacion('p'), ...cambios })
  db.guardarParticipante('s', persona('ana', { insignias: ['rayo'] }))
  expect(await lineas()).toEqual([
    '\uFEFFApodo;Equipo;Puntos;Aciertos;Modo;Insignias',
    `ana;;0;0;${modo};Rayo`,
    '',
  ])
})

test('en una liga también; con formulario, los datos de cada cual', async () => {
  const { db, lineas } = guardada({
    grupo: '3.º B',
    equipos: [{ id: 'uvas', nombre: 'Violetas', color: 'uva' }],
    presentacion: presentacion('p', {
      ajustes: {
        ...presentacion('p').ajustes,
        camposEntrada: [{ id: 'edad', etiqueta: 'Edad', tipo: 'numero', obligatorio: true }],
      },
    }),
  })
  db.guardarParticipante(
    's',
    persona('ana', { equipoId: 'uvas', datos: { edad: '9' }, insignias: ['rayo', 'pleno'] }),
  )
  db.guardarParticipante('s', persona('leo', { equipoId: 'borrado' }))
  expect(await lineas()).toEqual([
    '\uFEFFApodo;Equipo;Puntos;Aciertos;Edad;Modo;Insignias',
    'ana;Violetas;0;0;9;Clásico;"Rayo, Pleno"',
    'leo;borrado;0;0;;Clásico;',
    '',
  ])
})
