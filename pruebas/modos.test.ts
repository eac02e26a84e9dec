/**
 * Todas las clases de diapositiva en todos los modos de juego, contra el servidor en marcha y con clientes corrientes
 * de Socket.IO: qué se contesta, qué ve cada pantalla en cada momento y cómo acaba.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { EstadoModo } from '#shared/juego'
import type { IdModo } from '#shared/modos'
import { comoEnSala, DIAPOSITIVAS, RONDAS } from './rondas'
import { abrirServidor, type Servidor } from './servidor'
import { comprobarMovil, comprobarPantalla } from './vista-debida'

let servidor: Servidor
beforeAll(async () => {
  servidor = await abrirServidor()
})
afterAll(() => servidor?.cerrar())

type Sala = Awaited<ReturnType<typeof servidor.presentar>>
const BIEN = { ok: true }
const esperar = (comprobar: () => void) => vi.waitFor(comprobar, { interval: 2 })

/** En la búsqueda, el código que le ha tocado a la pista. */
function respuestaA(sala: Sala, indice: number, quien: 0 | 1) {
  const d = sala.presenta.vista.presentacion.diapositivas[indice]
  const dada = comoEnSala(RONDAS[indice]?.respuestas?.[quien], d)
  const respuesta = d?.tipo === 'busqueda' ? { codigo: d.pistas[0]?.codigo } : dada
  return { diapositivaId: d?.id, respuesta: { ...respuesta, tipo: d?.tipo } }
}

interface Esperado {
  juego(ana: string, leo: string, eva: string): object
  /** Del primer puesto al último. */
  podio?: [apodo: string, puntos: number][]
}
/**
 * Ana acierta siempre, Leo nunca y Eva no responde. Con seis aciertos seguidos de 1000 puntos Ana suma 7500; los dos
 * encuentran una pista de 100, y Leo y Eva votan la foto de Ana, que gana 1200.
 */
const PODIO: Esperado['podio'] = [
  ['Ana', 8800],
  ['Leo', 100],
  ['Eva', 0],
]
const GANA_EL_EQUIPO: Esperado['podio'] = [
  ['Ana', 8800],
  ['Eva', 0],
  ['Leo', 100],
]
const PRIMERA = RONDAS.findIndex(({ d }) => d.puntos)
const MODOS: Record<IdModo, Esperado> = {
  clasico: { juego: () => ({}), podio: PODIO },
  carrera: {
    juego: (ana, leo, eva) => ({
      meta: 2400,
      avance: { [ana]: 1, [leo]: 100 / 2400, [eva]: 0 },
      llegados: [ana],
    }),
    podio: PODIO,
  },
  supervivencia: {
    juego: (ana, leo, eva) => ({
      vivos: [ana],
      eliminados: [leo, eva].map(participanteId => ({ participanteId, indice: PRIMERA })),
      rescateEnIndice: null,
      ganadores: [ana],
    }),
    podio: PODIO,
  },
  tira_afloja: {
    juego: () => ({ equipos: ['mangos', 'mentas'], cuerda: -100, ultimoTiron: -30, ganador: 'mangos' }),
    podio: GANA_EL_EQUIPO,
  },
  duelos: { juego: ana => ({ ronda: 2, rondas: 2, campeon: ana, cuadro: expect.any(Array) }) },
  conquista: {
    juego: () => ({
      ancho: 6,
      alto: 4,
      casillas: Array.from({ length: 24 }, (_, i) => (i < 12 ? 'mangos' : null)),
      ultimos: [10, 11].map(casilla => ({ casilla, equipoId: 'mangos', robada: false })),
      ganador: 'mangos',
    }),
    podio: GANA_EL_EQUIPO,
  },
  pulsador: {
    juego: (ana, leo) => ({
      etapa: 'resuelto',
      turno: null,
      bloqueados: [leo],
      acertante: ana,
      turnoTerminaEn: null,
    }),
    podio: PODIO,
  },
  mas_cercano: {
    juego: (ana, leo) => ({
      correcto: 4,
      ultimaRonda: [
        { participanteId: ana, valor: 4, distancia: 0, puntos: 1000 },
        { participanteId: leo, valor: 9, distancia: 5, puntos: 700 },
      ],
    }),
    podio: [
      ['Ana', 8800],
      ['Leo', 800],
      ['Eva', 0],
    ],
  },
  apuesta: {
    juego: (ana, leo) => ({
      abierta: false,
      maxPorcentaje: 50,
      minimo: 100,
      apuestas: { [ana]: 100, [leo]: 100 },
      saldoUltima: { [ana]: 100, [leo]: 0 },
    }),
    podio: [
      ['Ana', 9400],
      ['Leo', 0],
      ['Eva', 0],
    ],
  },
  torre: {
    juego: (ana, leo, eva) => ({
      alturas: { [ana]: 12, [leo]: 0, [eva]: 0 },
      record: { [ana]: 12, [leo]: 0, [eva]: 0 },
      derrumbes: [],
    }),
    podio: PODIO,
  },
  dibuja_vota: {
    juego: () => ({ etapa: 'dibujando', dibujos: [], votosEmitidos: 0 }),
    podio: [
      ['Ana', 10_000],
      ['Leo', 100],
      ['Eva', 0],
    ],
  },
}

test.concurrent.each(Object.keys(MODOS) as IdModo[])('%s, de la sala al podio', async juego => {
  const sala = await servidor.presentar(DIAPOSITIVAS, { juego, ajustes: { puntuacion: 'acierto' } })
  const { presenta, orden, abrirRespuestas, entrar } = sala
  const [ana, leo, eva] = [await entrar('Ana'), await entrar('Leo'), await entrar('Eva')]
  const todas = [presenta, ana, leo, eva]
  const enFase = (fase: string, indice: number) =>
    esperar(() =>
      expect(todas.map(p => [p.vista.fase, p.vista.indice])).toEqual(todas.map(() => [fase, indice])),
    )

  async function responden(indice: number) {
    expect(await ana.pide('responder', respuestaA(sala, indice, 0))).toEqual(BIEN)
    const deLeo = await leo.pide('responder', respuestaA(sala, indice, 1))
    if (juego === 'supervivencia' && indice > PRIMERA)
      expect(deLeo).toEqual({
        ok: false,
        error: 'eliminado',
        mensaje: 'Estás fuera de esta partida: ¡sigue mirando y anima!',
      })
    else expect(deLeo).toEqual(BIEN)
  }

  /** Leo se adelanta y falla, y deja sitio a Ana. */
  async function pulsan(indice: number) {
    expect(await ana.pide('responder', respuestaA(sala, indice, 0))).toMatchObject({
      error: 'no_disponible',
      mensaje: 'Primero pulsa el botón para pedir el turno.',
    })
    for (const [movil, cual] of [
      [leo, 1],
      [ana, 0],
    ] as const) {
      expect(await movil.pide('pulsar')).toEqual({ ok: true, turnoTerminaEn: expect.any(Number) })
      expect(await movil.pide('responder', respuestaA(sala, indice, cual))).toEqual(BIEN)
    }
  }

  /** A la obra de Ana, si la hay. */
  async function votan() {
    const { resultados: r } = ana.vista
    for (const movil of [leo, eva]) {
      if (r?.tipo === 'notas')
        expect(await movil.pide('votarNota', { notaId: r.notas.find(n => n.mia)?.id })).toEqual({
          ok: true,
          votosRestantes: 1,
        })
      if (r?.tipo === 'fotos')
        expect(await movil.pide('votarFoto', { fotoId: r.fotos.find(f => f.mia)?.id })).toEqual(BIEN)
      if (r?.tipo === 'dibujos')
        expect(await movil.pide('votarDibujo', { dibujoId: ana.vista.miDibujoId })).toMatchObject(
          juego === 'dibuja_vota' ? BIEN : { mensaje: 'Eso no se usa en este modo de juego.' },
        )
    }
  }

  /** A la diapositiva siguiente o al podio. */
  async function pasar(indice: number) {
    while (presenta.vista.indice === indice && presenta.vista.fase !== 'podio') {
      await orden('siguiente')
      // La vista que llega detrás del acuse ya trae el paso.
      const desde = presenta.eventos.lastIndexOf('presentador:siguiente')
      await esperar(() => expect(presenta.eventos.indexOf('presentador:vista', desde)).toBeGreaterThan(desde))
    }
  }

  for (const [indice, { d, respuestas, resultados }] of RONDAS.entries()) {
    // Una partida que ya ha acabado sigue donde se quiera.
    const llega = presenta.vista.fase === 'sala' ? 'siguiente' : 'ir'
    if (presenta.vista.indice !== indice || presenta.vista.fase === 'podio')
      expect(await orden(llega, { indice })).toEqual(BIEN)
    if (d.puntos) {
      // Su reloj puede acabar antes de que se mire aquí: basta con que todas la hayan enseñado.
      await esperar(() => {
        for (const { vistas } of todas)
          expect(vistas.some(v => v.fase === 'preparacion' && v.indice === indice)).toBe(true)
      })
      if (juego === 'apuesta')
        for (const movil of [ana, leo])
          expect(await movil.pide('apostar', { cantidad: 100 })).toMatchObject({ ok: true, cantidad: 100 })
      await abrirRespuestas(indice)
    }
    await enFase('pregunta', indice)
    if (d.puntos && juego === 'pulsador') await pulsan(indice)
    else if (respuestas) await responden(indice)
    await orden('revelar')
    await enFase('resultados', indice)
    // Allí Leo no siempre responde, o responde antes.
    const distinto = d.puntos > 0 && (juego === 'supervivencia' || juego === 'pulsador')
    if (resultados && !distinto) {
      const esperados = comoEnSala(
        resultados(ana.id, leo.id),
        presenta.vista.presentacion.diapositivas[indice],
      )
      for (const { vista } of todas) expect(vista.resultados).toEqual(esperados)
    }
    await votan()
    await pasar(indice)
  }

  await esperar(() => expect(ana.vista.fase).toBe('podio'))
  const { podio, juego: estado } = MODOS[juego]
  expect(presenta.vista.juego).toEqual({ modo: juego, ...estado(ana.id, leo.id, eva.id) } as EstadoModo)
  expect(presenta.vista.marcador[0]).toMatchObject({ apodo: 'Ana', posicion: 1 })
  if (podio) expect(ana.vista.podio?.map(f => [f.apodo, f.puntos])).toEqual(podio)
  expect(ana.vista.yo.insignias).toContain('pleno')

  // Volver atrás y acabar otra vez no cambia nada.
  const { podio: visto, yo } = ana.vista
  await orden('anterior')
  await enFase('resultados', RONDAS.length - 1)
  await pasar(RONDAS.length - 1)
  await esperar(() => expect(ana.vista).toMatchObject({ fase: 'podio', podio: visto, yo }))

  await orden('siguiente')
  const despedida = ['participante:fuera', { motivo: 'sesion_cerrada' }]
  for (const movil of [ana, leo, eva]) await esperar(() => expect(movil.llegadas.at(-1)).toEqual(despedida))
  expect(ana.vista.fase).toBe('cerrada')
  for (const movil of [ana, leo, eva]) movil.vistas.forEach(comprobarMovil)
  presenta.vistas.forEach(comprobarPantalla)
  for (const p of todas) p.socket.disconnect()
})

test('a su ritmo, cada cual por donde va', async () => {
  const sala = await servidor.presentar(DIAPOSITIVAS, {
    modo: 'a_tu_ritmo',
    ajustes: { puntuacion: 'acierto' },
  })
  const { presenta, orden, entrar } = sala
  const [ana, leo] = [await entrar('Ana'), await entrar('Leo')]
  expect(await ana.pide('siguiente')).toMatchObject({ mensaje: 'Ahora no puedes avanzar.' })
  expect(await orden('empezar')).toEqual(BIEN)
  for (const [indice, { d, respuestas, resultados }] of RONDAS.entries()) {
    await esperar(() => expect([ana.vista.fase, ana.vista.diapositiva?.id]).toEqual(['pregunta', d.id]))
    if (respuestas) expect(await ana.pide('responder', respuestaA(sala, indice, 0))).toEqual(BIEN)
    if (resultados) {
      await esperar(() => expect(ana.vista.fase).toBe('resultados'))
      expect(ana.vista.resultados?.tipo).toBe(resultados('', '').tipo)
    }
    expect(await ana.pide('siguiente')).toEqual(BIEN)
  }
  expect(await ana.pide('siguiente')).toEqual(BIEN)
  expect(await orden('ir', { indice: 1 })).toMatchObject({
    mensaje: 'En modo a tu ritmo cada cual avanza a su aire.',
  })
  expect(leo.vista).toMatchObject({ fase: 'pregunta', indice: 0 })
  await esperar(() =>
    expect(presenta.vista.progreso).toEqual([
      { participanteId: ana.id, indice: RONDAS.length, terminado: true },
      { participanteId: leo.id, indice: 0, terminado: false },
    ]),
  )
  await orden('terminar')
  await esperar(() =>
    expect(leo.vista.podio?.map(f => [f.apodo, f.puntos])).toEqual([
      ['Ana', 7600],
      ['Leo', 0],
    ]),
  )
  for (const movil of [ana, leo]) movil.vistas.forEach(comprobarMovil)
  presenta.vistas.forEach(comprobarPantalla)
})
