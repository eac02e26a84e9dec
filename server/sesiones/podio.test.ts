import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type IdModo, MODOS } from '#shared/modos'
import { marcador } from './clasificacion'
import { pasoSiguiente, siguiente } from './flujo'
import type { ParticipanteVivo } from './participante'
import { expulsar } from './personas'
import { relatoDe } from './relato-de-prueba'
import { quiz, rechazo, sala } from './sala-de-prueba'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Quiénes están en cada escalón, como lo ve un móvil. De cada cual, qué preguntas acierta, todos a la vez; con «x», se le
 * expulsa antes del podio.
 */
function podio(juego: IdModo, aciertan: Record<string, string>) {
  const [suyos = ''] = Object.values(aciertan)
  const preguntas = [...suyos.replace('x', '')].map((_, i) => quiz(`${i}`))
  const ajustes = { puntuacion: 'acierto', ambiente: 'pro' } as const
  const { s, db, ve, entrar, responde } = sala(preguntas, { juego, grupo: 'Liga', ajustes })
  const gente = Object.entries(aciertan).map(([apodo, suyo]): [ParticipanteVivo, string] => [
    entrar(apodo),
    suyo,
  ])
  while (s.fase !== 'podio') {
    siguiente(s)
    if (s.fase === 'pregunta')
      for (const [p, suyo] of gente) rechazo(() => responde(p, suyo[s.indice] === '1'))
    if (pasoSiguiente(s)?.boton.nombre === 'Podio')
      for (const [p, suyo] of gente) if (suyo.endsWith('x') && s.participantes.has(p.id)) expulsar(s, p.id)
  }
  vi.advanceTimersByTime(2000)
  const dentro = [...s.participantes.values()]
  const escalones = ve(dentro[0] as ParticipanteVivo).escalones ?? []
  // A cada cual, su móvil le dice lo mismo.
  expect(dentro.flatMap(p => ve(p).miEscalon ?? []).length).toBe(
    escalones.reduce((suma, e) => suma + e.personas, 0),
  )
  const victorias = db.aportadoALiga(s.id).filter(f => f.ganador)
  expect(victorias.length > 0).toBe(escalones.length > 0)
  return escalones.map(e => `${e.puesto}:${e.quienes.map(f => f.apodo).join('+')}`).join(' ')
}

test.each(MODOS.map(m => m.id))('en %s, si nadie tiene puntos no gana nadie', juego => {
  expect(podio(juego, { Ana: '00', Leo: '00', Eva: '00' })).toBe('')
})

const EMPATE = { Ana: '10', Leo: '10', Eva: '00', Teo: '00' }
const ANA = { Ana: '11', Leo: '01', Eva: '00', Teo: '00' }
/** Sin Ana, su equipo se queda sin gente. */
const SIN_ANA = { Ana: '11x', Leo: '01' }
test.each<[IdModo, string, string, string]>([
  ['clasico', '1:Ana+Leo', '1:Ana 2:Leo', '1:Leo'],
  ['apuesta', '1:Ana+Leo', '1:Ana 2:Leo', '1:Leo'],
  ['mas_cercano', '1:Ana+Leo', '1:Ana 2:Leo', '1:Leo'],
  ['torre', '1:Ana+Leo', '1:Ana 2:Leo', '1:Leo'],
  ['carrera', '1:Ana+Leo', '1:Ana 2:Leo', '1:Leo'],
  ['supervivencia', '1:Ana+Leo', '1:Ana', ''],
  // Los equipos son Ana y Eva, y Leo y Teo.
  ['tira_afloja', '', '1:Ana+Eva', '1:Leo'],
  ['conquista', '', '1:Ana+Eva', '1:Leo'],
])('en %s, con un empate, con una que gana y sin ella', (juego, empate, gana, sinElla) => {
  expect([podio(juego, EMPATE), podio(juego, ANA), podio(juego, SIN_ANA)]).toEqual([empate, gana, sinElla])
})

test.each(MODOS.map(m => m.id))('en %s, podio, móvil e informes dan los mismos puestos', async juego => {
  vi.useRealTimers()
  const ajustes = { puntuacion: 'acierto', ambiente: 'pro', equipos: { activo: true, numero: 2 } } as const
  const { s, db, entrar, responde } = sala(
    ['1', '2', '3'].map(id => quiz(id)),
    { juego, grupo: 'Liga', ajustes },
  )
  const aciertan = { Ana: '101', Leo: '011', Eva: '110', Teo: '101', Luz: '000' }
  const gente = Object.keys(aciertan).map(apodo => entrar(apodo))
  while (s.fase !== 'podio') {
    siguiente(s)
    if (s.fase === 'pregunta')
      for (const [i, suyos] of Object.values(aciertan).entries())
        rechazo(() => responde(gente[i] as ParticipanteVivo, suyos[s.indice] === '1'))
  }
  const relato = relatoDe(s, db)
  await relato.comparar()
  siguiente(s)
  await relato.comparar()
  expulsar(s, marcador(s)[0]?.participanteId as string)
  await relato.comparar()
})
