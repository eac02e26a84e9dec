/** Miles de peticiones al azar, casi buenas, en salas de todos los modos a la vez: ninguna falla por dentro. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { crearAzar } from '#shared/azar'
import { MODOS } from '#shared/modos'
import type { VistaPresentador } from '#shared/vistas'
import { DIAPOSITIVAS, RONDAS } from './rondas'
import { abrirServidor, type Servidor } from './servidor'
import { comprobarMovil, comprobarPantalla } from './vista-debida'

/**
 * Plays one game per mode on a single shared server, all at once, and fires requests that are
 * right except for a few damaged values. Each request starts from the presenter's current view, so
 * its ids exist in the room; then estropear swaps some values for oddities and the pin is put
 * back. A request may be accepted or refused, but a refusal must carry a readable error. Once a
 * room is closed, the views its screens received are checked, and after the last game, the
 * server's complaints.
 */
let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

/**
 * Repeating a name is its weight, because uno picks by position: responder fills 5 of the 24
 * places in EVENTOS, about one pick in five.
 */
const conPrefijo = (quien: string, nombres: string) => nombres.split(' ').map(nombre => `${quien}:${nombre}`)
const EVENTOS = [
  ...conPrefijo('participante', 'responder responder responder responder responder comodin pulsar pulsar'),
  ...conPrefijo('participante', 'reaccionar preguntar votarPregunta siguiente volver unirse'),
  ...conPrefijo('presentador', 'ir bloquear expulsar unirse moderarPregunta moderarTexto fusionarPalabras'),
  ...conPrefijo('presentador', 'ocultarResultados cerrarRespuestas borrarResultados'),
]
/** Solo dicen algo donde hay notas, fotos, dibujos o textos. */
const DE_PIEZAS = [
  ...conPrefijo('participante', 'votarNota votarNota verNotas votarFoto votarFoto votarDibujo'),
  ...conPrefijo('presentador', 'moderarTexto moverNota grupoNotas grupoNotas validarFoto'),
]
/**
 * JSON.parse gives the object an own key called __proto__; the same text as a literal would set
 * its prototype and leave no key to send.
 */
const RAREZAS: unknown[] = [
  ...[null, true, false, 0, -1, 0.5, 2 ** 53, -1e308, '', ' ', '__proto__', 'constructor', '\ud800', '\0'],
  ...['a'.repeat(1000), [], {}, [null], [[[]]], { length: -1 }, JSON.parse('{"__proto__":{"tipo":"nube"}}')],
]

/** Con la misma semilla, las mismas decisiones. */
function dado(semilla: number) {
  const azar = crearAzar(semilla)
  // An empty list gives index 0 and so undefined, which datosBuenos counts on when the room has no
  // pieces or questions yet.
  const uno = <T>(lista: readonly T[]) => lista[Math.floor(azar() * lista.length)] as T
  const veces = (parte: number) => azar() < parte
  /** Lo mismo, salvo algún valor. */
  function estropear(x: unknown): unknown {
    // The draw is repeated at each level, so the whole request can be swapped as well as one
    // nested value. Arrays are handled before objects, or they would come back as plain objects
    // with numbered keys.
    if (veces(0.06)) return uno(RAREZAS)
    if (Array.isArray(x)) return x.map(estropear)
    if (typeof x !== 'object' || x === null) return x
    return Object.fromEntries(Object.entries(x).map(([k, v]) => [k, estropear(v)]))
  }
  return { azar, uno, veces, estropear }
}

/** Todos los campos que alguna petición mira, con lo que hay ahora en la sala. */
function datosBuenos(v: VistaPresentador, { azar, uno, veces }: ReturnType<typeof dado>) {
  const d = v.diapositiva ?? uno(v.presentacion.diapositivas)
  const respuesta = uno(RONDAS.find(r => r.d.id === d.id)?.respuestas ?? [{}])
  // The code of a real clue in this room replaces the one in the prepared answer; on other slides
  // this is false, and spreading it adds nothing.
  const codigo = d.tipo === 'busqueda' && { codigo: uno(d.pistas).codigo }
  const piezas = Array.from(JSON.stringify(v.resultados).matchAll(/"id":"([^"]+)"/g), ([, id]) => id)
  const pieza = uno(piezas)
  const preguntaId = uno(v.preguntas)?.id
  return {
    diapositivaId: d.id,
    respuesta: { ...respuesta, tipo: d.tipo, ...codigo },
    confianza: uno([1, 2, 3]),
    indice: v.indice,
    participanteId: veces(0.2) ? uno(v.participantes)?.id : '',
    preguntaId,
    textoId: uno([pieza, preguntaId]),
    notaId: pieza,
    fotoId: pieza,
    dibujoId: pieza,
    grupoId: uno([undefined, null, pieza]),
    x: azar(),
    y: azar(),
    hasta: 600,
    nombre: 'Ideas',
    de: 'mar',
    en: 'sal',
    texto: '¿Y esto?',
    estado: uno(['visible', 'destacada', 'respondida', 'oculta']),
    aprobar: veces(0.8),
    ocultar: veces(0.3),
    cerrar: veces(0.3),
    reaccion: 'risa',
    comodin: uno(['mitad', 'doble', 'congelar']),
    apodo: `Ana ${azar()}`.slice(0, 12),
  }
}

async function jugar(partida: object, semilla: number) {
  const suerte = dado(semilla)
  const { uno, veces, estropear } = suerte
  const { pin, presenta, entrar, orden } = await servidor.presentar(DIAPOSITIVAS, {
    ...partida,
    comodines: true,
    ajustes: { modoSeguro: veces(0.5), confianza: veces(0.5), preguntasAbiertas: true },
  })
  const moviles: Awaited<ReturnType<typeof entrar>>[] = []
  for (const apodo of ['Ana', 'Leo', 'Eva', 'Luz', 'Paz', 'Sol']) moviles.push(await entrar(apodo))

  async function pedirAlgo() {
    const hayPiezas = JSON.stringify(presenta.vista.resultados).includes('"id"')
    const evento = uno(hayPiezas && veces(0.5) ? DE_PIEZAS : EVENTOS)
    const buenos = { ...datosBuenos(presenta.vista, suerte), tokenParticipante: uno(moviles).token }
    // The pin goes in after the damage, so the request still names this room; if the whole object
    // was swapped for null, the spread just adds no fields.
    const datos = { ...(estropear(buenos) as object), pin }
    const acuse = await (evento.startsWith('presentador') ? presenta : uno(moviles)).pedir(evento, datos)
    if (acuse.ok) return
    expect(acuse).toEqual({
      ok: false,
      error: expect.stringMatching(/^[a-z_]+$/),
      mensaje: expect.stringMatching(/^[¡«A-Z]/),
    })
    // error_interno fits the pattern above, so it needs a check of its own; the message shows the
    // event and data that caused it.
    expect(acuse.error, `${evento} ${JSON.stringify(datos)}`).not.toBe('error_interno')
  }

  await orden('empezar')
  for (const indice of DIAPOSITIVAS.keys()) {
    await orden('ir', { indice })
    if (DIAPOSITIVAS[indice]?.puntos) {
      for (const movil of moviles.slice(0, 2)) await movil.pide('apostar', { cantidad: estropear(50) })
      await orden('siguiente')
    }
    for (let n = 0; n < 8; n++) await pedirAlgo()
    await orden('revelar')
    for (let n = 0; n < 6; n++) await pedirAlgo()
  }
  // A su ritmo, la primera vez lleva al podio.
  for (const _ of [1, 2]) await orden('terminar')
  await vi.waitFor(() => expect(presenta.vista.fase).toBe('cerrada'))
  for (const movil of moviles) movil.vistas.forEach(comprobarMovil)
  presenta.vistas.forEach(comprobarPantalla)
  for (const { socket } of [presenta, ...moviles]) socket.disconnect()
}

test('en los once modos y a su ritmo', async () => {
  const partidas = [...MODOS.map(({ id }) => ({ juego: id })), { modo: 'a_tu_ritmo' }]
  // map also passes the position, which jugar takes as its seed: 0 for the first mode, 1 for the
  // next.
  await Promise.all(partidas.map(jugar))
  expect(servidor.quejas()).toBe('')
})
