/** Nuestras páginas reciben cambios y cualquier otro cliente, vistas enteras: tienen que ver lo mismo. */
import { io } from 'socket.io-client'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { resultadosALaVista } from '#shared/en-movil'
import { personasALaVista } from '#shared/personas'
import type { VistaParticipante, VistaPresentador } from '#shared/vistas'
import { recibirVistas } from '@/components/comun/receptor'
import { Pantalla } from '../server/sesiones/pantallas-de-prueba'
import { sondeo } from '../server/sesiones/sala-de-prueba'
import { abrirServidor } from '../server/sesiones/servidor-de-prueba'
import { comoEnSala, DIAPOSITIVAS, RONDAS } from './rondas'

const PROPIA = [{ cambios: 1 }, recibirVistas] as const
const ESPERA = { interval: 5 }
let red: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  red = await abrirServidor()
})
afterAll(() => red?.cerrar())

/** La vista sin la hora, que es la de ahora, con las imágenes dentro y, en un móvil, con las personas que enseña. */
async function comparable(pantalla: Pantalla<never>): Promise<object> {
  const { ahora, tipos: _, ...vista } = pantalla.vista as VistaParticipante
  if (vista.personas) {
    vista.personas = personasALaVista(vista.juego, vista.personas, vista.yo.id)
    vista.resultados = resultadosALaVista(vista.resultados)
  }
  expect(Math.abs(ahora - Date.now())).toBeLessThan(60_000)
  let texto = JSON.stringify(vista)
  for (const direccion of new Set(texto.match(/\/imagenes\/[0-9a-f]{64}/g))) {
    const r = await fetch(red.direccion + direccion)
    const contenido = Buffer.from(await r.arrayBuffer()).toString('base64')
    texto = texto.replaceAll(direccion, `data:${r.headers.get('content-type')};base64,${contenido}`)
  }
  return JSON.parse(texto)
}

/** Una sala en la que cada persona mira por dos conexiones: una de las nuestras y otra cualquiera. */
async function abrirSala(datos: Parameters<typeof red.presentar>[1]) {
  const sala = await red.presentar(DIAPOSITIVAS, datos)
  const { pin, s, presenta, acuse, entrar } = sala
  const { tokenPresentador } = acuse as Record<string, unknown>
  const pantalla = red.pantalla<VistaPresentador>(...PROPIA)
  expect(await pantalla.pedir('presentador:unirse', { pin, tokenPresentador })).toEqual({ ok: true })
  const personas = await Promise.all(
    ['Ana', 'Leo', 'Eva'].map(async apodo => {
      const propia = await entrar(apodo, ...PROPIA)
      const ajena = red.pantalla()
      await ajena.pedir('participante:volver', { pin, tokenParticipante: propia.token })
      /** Aquí se juega más deprisa de lo que la sala deja: lo que frena se vuelve a pedir. */
      const pide = (evento: string, con: object = {}) =>
        vi.waitFor(async () => {
          const acuse = await ajena.pedir(`participante:${evento}`, { pin, ...con })
          expect(acuse).not.toHaveProperty('error', 'demasiado_rapido')
          return acuse
        })
      return { propia, ajena, pide }
    }),
  )
  const [ana, leo, eva] = personas as [(typeof personas)[0], (typeof personas)[0], (typeof personas)[0]]

  const iguales = async (propia: Pantalla<never>, ajena: Pantalla<never>) =>
    expect(await comparable(propia)).toEqual(await comparable(ajena))
  /** Todas las pantallas de quien sigue en la sala están al día y enseñan lo mismo. */
  async function comprobar() {
    await vi.waitFor(() => iguales(pantalla as never, presenta as never), ESPERA)
    for (const { propia, ajena } of personas)
      if (s.participantes.has(propia.id as string))
        await vi.waitFor(async () => {
          if (s.modo === 'en_vivo') expect([ajena.vista.fase, ajena.vista.indice]).toEqual([s.fase, s.indice])
          await iguales(propia as never, ajena as never)
        }, ESPERA)
  }
  return { ...sala, ana, leo, eva, comprobar }
}

test.each([
  { juego: 'clasico' },
  { juego: 'carrera', ajustes: { modoSeguro: true } },
  { juego: 'dibuja_vota' },
  { juego: 'duelos' },
  { juego: 'apuesta', ajustes: { equipos: { activo: true, numero: 2 }, confianza: true } },
])('una partida entera: %j', async ({ juego, ajustes }) => {
  const { s, orden, abrirRespuestas, ana, leo, eva, comprobar } = await abrirSala({
    juego,
    comodines: true,
    ajustes: { ...ajustes, preguntasAbiertas: true },
  })
  const vistaDe = ({ ajena }: typeof ana) => ajena.vista
  await comprobar()
  for (const { d, respuestas = [] } of RONDAS) {
    await orden('ir', { indice: DIAPOSITIVAS.indexOf(d) })
    await comprobar()
    await ana.pide('apostar', { cantidad: 10 })
    await abrirRespuestas(s.indice)
    await eva.pide('comodin', { comodin: 'doble' })
    await ana.pide('preguntar', { texto: `¿Y ${d.id}?`, anonima: false })
    await leo.pide('votarPregunta', { preguntaId: s.preguntas.at(-1)?.id })
    await comprobar()
    for (const [i, respuesta] of comoEnSala(respuestas, s.presentacion.diapositivas[s.indice]).entries()) {
      const dada = { diapositivaId: d.id, respuesta: { ...respuesta, tipo: d.tipo } }
      const acuse = await [ana, leo][i]?.pide('responder', dada)
      // En la búsqueda por equipos puede haberla encontrado ya el suyo.
      if (d.tipo !== 'busqueda') expect(acuse).toEqual({ ok: true })
    }
    await comprobar()
    const pendientes = [...(s.textos.get(d.id)?.keys() ?? [])]
    if (pendientes[0]) await orden('moderarTexto', { textoId: pendientes[0], aprobar: true })
    await orden('revelar')
    await comprobar()
    await orden('ocultarResultados', { ocultar: true })
    await comprobar()
    const r = vistaDe(leo).resultados
    if (r?.tipo === 'notas') await leo.pide('votarNota', { notaId: r.notas[0]?.id })
    if (r?.tipo === 'fotos') await leo.pide('votarFoto', { fotoId: r.fotos[0]?.id })
    if (d.tipo === 'dibujo') await leo.pide('votarDibujo', { dibujoId: vistaDe(ana).miDibujoId })
    await comprobar()
    if (s.jugable(d) || s.esCaza(d)) await orden('siguiente')
    await comprobar()
  }
  await orden('expulsar', { participanteId: leo.propia.id })
  await vi.waitFor(() =>
    expect(leo.propia.llegadas.at(-1)).toEqual(['participante:fuera', { motivo: 'expulsado' }]),
  )
  await comprobar()
  while (!s.cerrada) await orden('siguiente')
  await comprobar()
  for (const movil of [ana.propia, ana.ajena, eva.propia, eva.ajena]) {
    expect(movil.vista.fase).toBe('cerrada')
    const despedida = ['participante:fuera', { motivo: 'sesion_cerrada' }]
    await vi.waitFor(() => expect(movil.llegadas.at(-1)).toEqual(despedida), ESPERA)
  }
})

test('a su ritmo, cada persona por donde va', async () => {
  const { s, orden, ana, leo, comprobar } = await abrirSala({ modo: 'a_tu_ritmo' })
  await orden('empezar')
  await comprobar()
  for (const { d, respuestas = [] } of RONDAS) {
    for (const [i, respuesta] of respuestas.entries()) {
      const quien = i ? leo : ana
      expect(quien.ajena.vista.diapositiva?.id).toBe(d.id)
      await quien.pide('responder', { diapositivaId: d.id, respuesta: { ...respuesta, tipo: d.tipo } })
      await comprobar()
    }
    for (const quien of [ana, leo]) expect(await quien.pide('siguiente')).toEqual({ ok: true })
    await comprobar()
  }
  expect(ana.ajena.vista).toMatchObject({ fase: 'marcador', indice: RONDAS.length, diapositiva: null })
  await orden('terminar')
  await comprobar()
  expect(s.fase).toBe('podio')
})

test('si falta un cambio se pide la vista entera, y tras un corte se empieza de cero', async () => {
  const { pin, s, presenta, acuse, orden, entrar } = await red.presentar([sondeo('a'), sondeo('b')])
  const { tokenPresentador } = acuse as Record<string, unknown>
  const pantalla = red.pantalla<VistaPresentador>(...PROPIA)
  await pantalla.pedir('presentador:unirse', { pin, tokenPresentador })
  const ana = await entrar('Ana', ...PROPIA)
  await orden('empezar')
  await vi.waitFor(() => expect([ana.vista.fase, pantalla.vista.fase]).toEqual(['pregunta', 'pregunta']))

  // Cambios desde una versión que nadie tiene.
  const perdido = { pin, de: 98, n: 99, ahora: 0, cambio: { v: null } }
  for (const [quien, evento] of [
    [ana, 'participante'],
    [pantalla, 'presentador'],
  ] as const) {
    const vistas = quien.vistas.length
    red.io
      .to(quien.socket.id as string)
      .emit(evento === 'participante' ? `${evento}:comun` : `${evento}:cambios`, perdido)
    await vi.waitFor(() => expect(quien.vistas.length).toBe(vistas + 1), ESPERA)
    expect(quien.vista.fase).toBe('pregunta')
  }

  ana.socket.disconnect().connect()
  await orden('siguiente')
  await ana.pedir('participante:volver', { pin, tokenParticipante: ana.token })
  await vi.waitFor(() => expect([ana.vista.indice, ana.vista.yo.conectado]).toEqual([s.indice, true]), ESPERA)
  expect(ana.eventos.slice(-2)).toEqual(['participante:volver', 'participante:entera'])
  expect(ana.vista.tipos).toEqual(['sondeo'])
  await vi.waitFor(() => expect(presenta.vista.participantes[0]?.conectado).toBe(true))
})

test.each([[['polling']], [['polling', 'websocket']]])(
  'sin WebSocket desde el principio (%j) se ve lo mismo',
  async transports => {
    const { pin, orden, entrar } = await red.presentar([sondeo('a')])
    const ana = await entrar('Ana')
    const socket = io(red.direccion, { transports, auth: { cambios: 1 }, forceNew: true })
    recibirVistas(socket)
    const propia = new Pantalla(socket)
    await propia.pedir('participante:volver', { pin, tokenParticipante: ana.token })
    for (const [paso, fase] of [
      ['empezar', 'pregunta'],
      ['revelar', 'resultados'],
      ['terminar', 'cerrada'],
    ] as const) {
      await orden(paso)
      await vi.waitFor(async () => {
        expect(propia.vista.fase).toBe(fase)
        expect(await comparable(propia as never)).toEqual(await comparable(ana as never))
      }, ESPERA)
    }
    socket.disconnect()
  },
)
