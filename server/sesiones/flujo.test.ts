import { expect, test } from 'vitest'
import { grupoNotas, moverNota, validarFoto, votar } from './aportaciones'
import { borrarResultados, cerrarRespuestas, ocultarResultados } from './charla'
import { usarComodin } from './comodines'
import { anterior, cerrarVotacion, empezar, ir, pasoSiguiente, revelar, siguiente, terminar } from './flujo'
import { accionModo } from './juego'
import { fusionarPalabras, moderarTexto } from './moderacion'
import { bloquear, conectarMando, conectarPresentador, desconectarSocket, expulsar, volver } from './personas'
import { moderarPregunta, preguntar, votarPregunta } from './preguntas-publico'
import { reaccionar } from './reacciones'
import { responder } from './responder'
import { siguienteParticipante } from './ritmo'
import { contenido, quiz, rechazo, sala, sondeo } from './sala-de-prueba'
import type { Sesion } from './sesion'

test('el modo de juego se entera de cada paso, por orden', () => {
  const { s, db, entrar, responde } = sala([quiz('1'), sondeo('s')])
  const ana = entrar('Ana')
  const llamadas: string[] = []
  const anotar =
    <T>(gancho: string, respuesta?: T) =>
    () => {
      llamadas.push(gancho)
      return respuesta
    }
  const AVISOS =
    'iniciar alAbrirDiapositiva alAbrirPregunta alResponder alRevelar alCerrarPregunta alVolverDiapositiva alTerminar destruir'
  Object.assign(s.modulo, Object.fromEntries(AVISOS.split(' ').map(gancho => [gancho, anotar(gancho)])))
  const tras = (accion: (s: Sesion) => unknown) => {
    llamadas.length = 0
    accion(s)
    return llamadas.join(' ')
  }

  expect(tras(empezar)).toBe('iniciar alAbrirDiapositiva')
  expect(tras(siguiente)).toBe('alAbrirPregunta')
  s.modulo.insignias = () => [[ana.id, 'primero_meta']]
  expect(tras(() => responde(ana, true))).toBe('alResponder alRevelar alCerrarPregunta')
  expect(ana.insignias).toContain('primero_meta')
  s.modulo.pasoPropio = () => ({ boton: { nombre: 'Suyo' }, dar: anotar('suyo') })
  expect([tras(siguiente), s.fase]).toEqual(['suyo', 'resultados'])
  s.modulo.pasoPropio = undefined
  expect(tras(() => ir(s, 1))).toBe('alAbrirDiapositiva alAbrirPregunta')
  expect(tras(anterior)).toBe('alVolverDiapositiva')
  expect([s.fase, s.abiertaEn, s.terminaEn]).toEqual(['resultados', null, null])
  s.modulo.terminado = () => true
  s.modulo.insignias = () => [[ana.id, 'superviviente']]
  expect([tras(siguiente), s.fase]).toEqual(['alTerminar', 'podio'])
  // Quedaba una por jugar: del podio se vuelve a lo último que se vio.
  expect([tras(anterior), s.fase, s.indice]).toEqual(['alVolverDiapositiva', 'resultados', 0])
  siguiente(s)
  expect(ana.insignias).toContain('superviviente')
  expect(tras(siguiente)).toBe('destruir')
  // Abierta sin que nadie responda también es haberse jugado.
  expect([...db.resultadosFinales(s.id)].map(r => r.resultados.tipo)).toEqual(['conteo', 'conteo'])
})

test.each<[string, Parameters<typeof sala>, string[]]>([
  [
    'con puntos',
    [[sondeo('s'), quiz('1')]],
    [
      'Empezar: pregunta 0',
      'Pregunta 2: preparacion 1',
      'Abrir respuestas: pregunta 1',
      'Cerrar respuestas: resultados 1',
      'Marcador: marcador 1',
      'Podio: podio 1',
      'Cerrar la sala (terminar): cerrada 1',
    ],
  ],
  [
    'sin puntos',
    [[contenido('c'), sondeo('s')]],
    ['Empezar: pregunta 0', 'Diapositiva 2: pregunta 1', 'Cerrar la sala (terminar): cerrada 1'],
  ],
  [
    'a tu ritmo',
    [[quiz('1')], { modo: 'a_tu_ritmo' }],
    ['Empezar: pregunta -1', 'Terminar (terminar): podio -1', 'Cerrar la sala (terminar): cerrada -1'],
  ],
])('el botón dice lo que va a pasar, y pregunta antes de acabar, %s', (_, partida, pasos) => {
  const { s, entrar } = sala(...partida)
  if (s.modo === 'en_vivo')
    expect(pasoSiguiente(s)?.boton).toEqual({ nombre: 'Empezar', pregunta: 'empezar' })
  entrar('Ana')
  const dados = pasos.map(() => {
    const { nombre, pregunta } = pasoSiguiente(s)?.boton ?? {}
    siguiente(s)
    return `${nombre}${pregunta ? ` (${pregunta})` : ''}: ${s.fase} ${s.indice}`
  })
  expect(dados).toEqual(pasos)
  expect(pasoSiguiente(s)).toBeNull()
})

type Peticion = (s: Sesion, participanteId: string) => unknown
const DE_QUIEN_PRESENTA: Record<string, Peticion> = {
  empezar,
  siguiente,
  cerrarVotacion,
  anterior,
  revelar,
  terminar: s => terminar(s),
  ir: s => ir(s, 0),
  bloquear: s => bloquear(s, true),
  ocultarResultados: s => ocultarResultados(s, true),
  cerrarRespuestas: s => cerrarRespuestas(s, true),
  borrarResultados: s => borrarResultados(s),
  moderarTexto: s => moderarTexto(s, 'x', true),
  fusionarPalabras: s => fusionarPalabras(s, 'x', 'a', 'b'),
  moverNota: s => moverNota(s, {}),
  grupoNotas: s => grupoNotas(s, {}),
  validarFoto: s => validarFoto(s, 'x', true),
}
const DE_UN_MOVIL: Record<string, Peticion> = {
  responder: (s, id) => responder(s, id, '1', {}),
  reaccionar: (s, id) => reaccionar(s, id, 'risa'),
  preguntar: (s, id) => preguntar(s, id, '¿Hay examen?', false),
  votarPregunta: (s, id) => votarPregunta(s, id, 'x'),
  usarComodin: (s, id) => usarComodin(s, id, 'doble'),
  accionModo: (s, id) => accionModo(s, 'pulsar', id, {}),
  votar: (s, id) => votar(s, id, 'nota', 'x'),
  siguienteParticipante,
}

test('con la sesión cerrada solo se mira, se expulsa y se ordenan las preguntas', () => {
  const { s, entrar, ve } = sala([quiz('1')], { ajustes: { preguntasAbiertas: true } })
  const ana = entrar('Ana')
  preguntar(s, ana.id, '¿Hay examen?', false)
  ir(s, 0)
  terminar(s)
  expect([s.abiertaEn, s.terminaEn, s.relojes.size]).toEqual([null, null, 0])
  expect(ve(ana)).toMatchObject({ fase: 'cerrada', preguntasActivas: false, reaccionesActivas: false })
  const todas: Record<string, Peticion> = {
    ...DE_QUIEN_PRESENTA,
    ...DE_UN_MOVIL,
    volver: () => volver(s, ana.token, 'x'),
  }
  for (const [nombre, accion] of Object.entries(todas))
    expect([nombre, rechazo(() => accion(s, ana.id))]).toEqual([
      nombre,
      'sesion_cerrada: Esta sesión ya ha terminado.',
    ])
  conectarPresentador(s, 'pantalla', s.tokenPresentador)
  conectarMando(s, 'mando', s.tokenMando)
  moderarPregunta(s, s.preguntas[0]?.id, 'respondida')
  desconectarSocket(s, 'Ana')
  expulsar(s, ana.id)
  expect(s.participantes.size).toBe(0)
})

test('quien no está en la sala no puede pedir nada', () => {
  const { s } = sala([contenido('c')])
  for (const [nombre, accion] of Object.entries(DE_UN_MOVIL))
    expect([nombre, rechazo(() => accion(s, 'nadie'))]).toEqual([
      nombre,
      'no_autorizado: No estás en esta sesión.',
    ])
})
