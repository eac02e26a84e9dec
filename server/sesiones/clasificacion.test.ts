import { expect, test } from 'vitest'
import { MODOS } from '#shared/modos'
import { informePersonalDesdeDb } from '../informes/personal'
import { informeSesion } from '../informes/sesion'
import { marcador, marcadorEquipos } from './clasificacion'
import { siguiente } from './flujo'
import type { ParticipanteVivo } from './participante'
import { expulsar } from './personas'
import { quiz, rechazo, sala } from './sala-de-prueba'

test.each([
  ['marcador', 'Ana Luz', 'mangos mentas'],
  ['podio', 'Luz Ana', 'mentas mangos'],
  ['cerrada', 'Luz Ana', 'mangos mentas'],
] as const)('el modo de juego tiene su propio orden, y en «%s» se ve así', (fase, personas, equipos) => {
  const { s, entrar } = sala([quiz('1')], { ajustes: { equipos: { activo: true, numero: 2 } } })
  const alReves = (a: { puntos: number }, b: { puntos: number }) => a.puntos - b.puntos
  Object.assign(s.modulo, { compararPodio: alReves, compararPodioEquipos: alReves })
  entrar('Ana', { equipoId: s.equipos[0]?.id }).puntos = 10
  entrar('Luz', { equipoId: s.equipos[1]?.id })
  s.fase = fase
  expect(marcador(s).map(f => f.apodo)).toEqual(personas.split(' '))
  expect(marcadorEquipos(s).map(f => f.equipo.id)).toEqual(equipos.split(' '))
})

test.each(MODOS.map(m => m.id))('en %s, los informes dan los puestos del podio', async juego => {
  const diapositivas = ['1', '2', '3'].map(id => quiz(id))
  const { s, db, entrar, responde } = sala(diapositivas, { juego, ajustes: { puntuacion: 'acierto' } })
  const aciertan = { Ana: '101', Leo: '011', Eva: '110', Teo: '101', Luz: '000' }
  const gente = Object.keys(aciertan).map(apodo => entrar(apodo))
  while (s.fase !== 'podio') {
    siguiente(s)
    if (s.fase !== 'pregunta') continue
    for (const [i, suyos] of Object.values(aciertan).entries())
      rechazo(() => responde(gente[i] as ParticipanteVivo, suyos[s.indice] === '1'))
  }
  const comparar = async () => {
    const podio = marcador(s).map(({ apodo, puntos, posicion }) => ({ apodo, puntos, posicion }))
    expect((await informeSesion(db, s.id))?.marcador).toMatchObject(podio)
    const personales = marcador(s).map(f => informePersonalDesdeDb(db, s.id, f.participanteId))
    expect(personales).toMatchObject(podio.map(f => ({ ...f, total: podio.length })))
  }
  await comparar()
  siguiente(s)
  await comparar()
  expulsar(s, marcador(s)[0]?.participanteId as string)
  await comparar()
})
