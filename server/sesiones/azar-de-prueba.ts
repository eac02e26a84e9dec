/** Para las pruebas: una sala en la que puede pasar de todo, y siempre lo mismo con la misma semilla. */
import { vi } from 'vitest'
import { crearAzar, hashTexto } from '#shared/azar'
import type { Diapositiva } from '#shared/diapositivas'
import type { IdModo } from '#shared/modos'
import type { ModoSesion } from '#shared/sesion'
import { validarFoto, votar } from './aportaciones'
import { borrarResultados, ocultarResultados } from './charla'
import { usarComodin } from './comodines'
import { anterior, ir, revelar, siguiente } from './flujo'
import { accionModo } from './juego'
import { moderarTexto } from './moderacion'
import type { ParticipanteVivo } from './participante'
import { desconectarSocket, expulsar, volver } from './personas'
import { elegir } from './responder'
import { siguienteParticipante } from './ritmo'
import { contenido, quiz, sala, sondeo } from './sala-de-prueba'

/**
 * Spread first in each slide, so what comes after wins: the drawing ends up with 0 points, not
 * 1000, and keeps the 10 of tiempo.
 */
const base = { titulo: '', tiempo: 10, puntos: 1000 }
/**
 * Each word serves as id, name and code of a clue. The last one is also listed as a trap, so a
 * random pick can hit it.
 */
const PISTAS = ['uno', 'dos', 'tres']
const DIAPOSITIVAS: Diapositiva[] = [
  quiz('q1'),
  sondeo('s', { tiempo: 15 }),
  { ...base, id: 'n', tipo: 'deslizador', min: 0, max: 9, paso: 1, correcto: 4, tolerancia: 1 },
  { ...base, id: 'd', puntos: 0, tipo: 'dibujo', consigna: '' },
  contenido('c'),
  {
    ...base,
    id: 'p',
    puntos: 0,
    tipo: 'pizarra',
    plantilla: 'libre',
    zonas: [],
    maxNotas: 3,
    votosPorPersona: 2,
  },
  { ...base, id: 'f', puntos: 0, tipo: 'foto', reto: 'Algo rojo', ganar: 'votos', maxFotos: 2 },
  {
    ...base,
    id: 'b',
    puntos: 0,
    tipo: 'busqueda',
    pistas: PISTAS.map(codigo => ({
      id: codigo,
      nombre: codigo,
      texto: '',
      puntos: 100,
      codigo,
      pregunta: null,
      ubicacion: null,
      caza: 'ambos',
    })),
    enOrden: false,
    brujula: false,
    trampas: ['tres'],
  },
  { ...base, id: 'a', puntos: 0, tipo: 'abierta', maxCaracteres: 40, anonima: true },
  quiz('q2', { tiempo: null }),
  quiz('q3'),
]
const IMAGEN =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg=='

/**
 * Each random choice comes from this one generator, seeded with the mode and the seed. The order
 * of the draws is therefore part of the game: one more or one fewer call to azar changes what
 * follows for the same seed.
 */
export function partidaAlAzar(juego: IdModo, modo: ModoSesion, semilla: number) {
  const azar = crearAzar(hashTexto(juego) + semilla)
  // A whole number from 0 to n - 1: a draw of 0.7 with n = 3 gives 2. With n = 0 it gives 0, so
  // picking from an empty list yields undefined.
  const entre = (n: number) => Math.floor(azar() * n)
  // entre(3) gives 0, 1 or 2, so between two and four teams are asked for.
  const ajustes = {
    equipos: { activo: azar() < 0.5, numero: 2 + entre(3) },
    modoSeguro: azar() < 0.3,
  }
  const { s, db, entrar, responde } = sala(DIAPOSITIVAS, {
    juego,
    modo,
    comodines: true,
    grupo: 'Liga',
    ajustes,
  })
  const alguien = (): ParticipanteVivo | undefined =>
    [...s.participantes.values()][entre(s.participantes.size)]
  // The person is picked when the step runs, not when the list of steps is built; with nobody left
  // in the room the step does nothing.
  const con = (hacer: (p: ParticipanteVivo) => unknown) => () => {
    const p = alguien()
    if (p) hacer(p)
  }
  let llegadas = 0
  // The counter never goes back, so a nickname is not reused even after its owner is expelled.
  const llegar = () => entrar(`persona${llegadas++}`, { tiempoExtra: azar() < 0.1 })
  const respuesta = (p: ParticipanteVivo): unknown => {
    // At one's own pace each person has their own slide; otherwise the room's index counts. Out of
    // range, tipo is undefined and the true or false answer below is used.
    const tipo = DIAPOSITIVAS[p.ritmo?.indice ?? s.indice]?.tipo
    const pista = PISTAS[entre(3)]
    // The whole table is built on each call, so its draws are spent even for the kinds that are
    // then discarded.
    const posibles: Record<string, unknown> = {
      sondeo: { tipo, opciones: ['a'] },
      deslizador: { tipo, valor: entre(10) },
      pizarra: { tipo, notas: [{ texto: 'Una idea', x: 0.5, y: 0.5, color: 'limon' }] },
      foto: { tipo, imagen: IMAGEN },
      dibujo: { tipo, imagen: IMAGEN },
      abierta: { tipo, texto: `Idea ${entre(5)}` },
      busqueda: { tipo, ...(azar() < 0.5 ? { codigo: pista } : { pistaId: pista, imagen: IMAGEN }) },
    }
    // Kinds without an entry, such as a content slide, also get this answer; the room may reject
    // it, and the test that runs the steps accepts an ErrorVupa.
    return posibles[tipo ?? ''] ?? { tipo: 'verdadero_falso', valor: azar() < 0.6 }
  }
  const contesta = (p: ParticipanteVivo) => responde(p, respuesta(p), 1 + entre(3))
  const elige = (p: ParticipanteVivo) =>
    elegir(s, p.id, DIAPOSITIVAS[p.ritmo?.indice ?? s.indice]?.id, azar() < 0.9 ? respuesta(p) : null)
  const contestar = con(contesta)
  const echar = con(p => expulsar(s, p.id))
  /** Una nota o una foto de las que hay. */
  const pieza = () => {
    const todas = [...s.actividades.values()].flatMap(a => {
      const r = a.resultados('presentador')
      // Boards give their notes, activities with photos give those, and the rest add nothing.
      const suyas = r.tipo === 'notas' ? r.notas : 'fotos' in r ? (r.fotos ?? []) : []
      return suyas.map(({ id }) => ({ tipo: a.pieza, id }))
    })
    return todas[entre(todas.length)] ?? { tipo: 'nota', id: '' }
  }
  const votarPieza = con(p => {
    const { tipo, id } = pieza()
    votar(s, p.id, tipo, id)
  })
  // Outside dibuja_vota, or with no drawings yet, the vote is still sent with an undefined id, to
  // exercise the refusal too.
  const votarDibujo = con(p => {
    const juego = s.modulo.estadoPublico()
    const dibujos = juego.modo === 'dibuja_vota' ? juego.dibujos : []
    accionModo(s, 'votarDibujo', p.id, { dibujoId: dibujos[entre(dibujos.length)]?.id })
  })
  // Joins the texts the room keeps by slide with the notes waiting on the boards, since
  // moderarTexto takes the ids of both.
  const juzgarTexto = () => {
    const esperan = [...s.textos.values()].flatMap(textos => [...textos.keys()])
    for (const a of s.actividades.values()) {
      const r = a.resultados('presentador')
      if (r.tipo === 'notas') for (const { id } of r.pendientes ?? []) esperan.push(id)
    }
    moderarTexto(s, esperan[entre(esperan.length)], azar() < 0.7)
  }
  const juzgarFoto = () => validarFoto(s, pieza().id, azar() < 0.7)
  // Repeating a step raises its odds: contestar comes up four times as often as llegar. The draws
  // inside a step thin out the disruptive ones, so expelling someone happens in one of five tries.
  // The jump with ir can also ask for the index just past the last slide.
  const pasos = [
    votarPieza,
    votarDibujo,
    juzgarFoto,
    juzgarTexto,
    llegar,
    contestar,
    contestar,
    contestar,
    contestar,
    con(elige),
    con(elige),
    con(p => accionModo(s, 'pulsar', p.id, {})),
    con(p => accionModo(s, 'apostar', p.id, { cantidad: 50 })),
    con(p => usarComodin(s, p.id, ['mitad', 'doble', 'congelar'][entre(3)])),
    con(p => desconectarSocket(s, p.apodo)),
    con(p => volver(s, p.token, p.apodo)),
    () => azar() < 0.2 && echar(),
    () => vi.advanceTimersByTime(entre(8000)),
    () => vi.advanceTimersByTime(entre(8000)),
    con(p => siguienteParticipante(s, p.id)),
    () => (modo === 'en_vivo' || azar() < 0.1) && siguiente(s),
    () => azar() < 0.3 && anterior(s),
    () => azar() < 0.2 && ir(s, entre(DIAPOSITIVAS.length + 1)),
    () => azar() < 0.3 && revelar(s),
    () => ocultarResultados(s, azar() < 0.5),
    () => azar() < 0.2 && borrarResultados(s),
  ]
  // Five people are in before the first step, so the early picks find somebody.
  for (let i = 0; i < 5; i++) llegar()
  return { s, db, azar, entre, pasos, contesta, echar, juzgarFoto }
}
