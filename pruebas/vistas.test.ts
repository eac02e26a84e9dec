/** Nuestras páginas reciben cambios y cualquier otro cliente, vistas enteras: tienen que ver lo mismo. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { VistaPresentador } from '#shared/vistas'
import { recibirVistas } from '@/components/comun/receptor'
import { contenido, quiz, sondeo } from '../server/sesiones/sala-de-prueba'
import { abrirServidor, type Pantalla } from '../server/sesiones/servidor-de-prueba'

const PROPIA = [{ cambios: 1 }, recibirVistas] as const
const FOTO = `data:image/png;base64,${'A'.repeat(12_000)}`
const ESPERA = { interval: 5 }
const base = { titulo: '¿Qué?', tiempo: null, puntos: 0 }
const opciones = ['a', 'b', 'c'].map(id => ({ id, texto: id }))

const pista = (id: string) => ({
  id,
  nombre: id,
  texto: `Detrás de ${id}`,
  puntos: 100,
  codigo: `codigo-${id}`,
})

/** Una diapositiva de cada clase y lo que responden dos personas. */
const RONDAS: [Diapositiva, object?, object?][] = [
  [contenido('contenido')],
  [{ ...quiz('quiz'), imagen: FOTO }, { valor: true }, { valor: false }],
  [
    { ...base, id: 'eleccion', tipo: 'eleccion', opciones, correctas: ['a'], multiple: true, puntos: 1000 },
    { opciones: ['a'] },
    { opciones: ['b', 'c'] },
  ],
  [
    { ...base, id: 'escribe', tipo: 'escribe', aceptadas: ['Sol'], maxCaracteres: 40, puntos: 500 },
    { texto: 'sol' },
    { texto: 'luna' },
  ],
  [
    { ...base, id: 'ordenar', tipo: 'ordenar', elementos: opciones, puntos: 500 },
    { orden: ['a', 'b', 'c'] },
    { orden: ['c', 'b', 'a'] },
  ],
  [
    { ...base, id: 'deslizador', tipo: 'deslizador', min: 0, max: 10, paso: 1, correcto: 4, tolerancia: 1 },
    { valor: 4 },
    { valor: 9 },
  ],
  [sondeo('sondeo'), { opciones: ['a'] }, { opciones: ['b'] }],
  [
    { ...base, id: 'nube', tipo: 'nube', maxPalabras: 3 },
    { palabras: ['mar', 'sal'] },
    { palabras: ['mar'] },
  ],
  [{ ...base, id: 'abierta', tipo: 'abierta', maxCaracteres: 99 }, { texto: 'Bien' }, { texto: 'Mal' }],
  [
    {
      ...base,
      id: 'escala',
      tipo: 'escala',
      afirmaciones: opciones,
      min: 1,
      max: 5,
      etiquetaMin: '',
      etiquetaMax: '',
    },
    { valores: { a: 1, b: 2, c: 3 } },
    { valores: { a: 5, b: 5, c: 5 } },
  ],
  [
    { ...base, id: 'ranking', tipo: 'ranking', opciones },
    { orden: ['a', 'b', 'c'] },
    { orden: ['b', 'c', 'a'] },
  ],
  [
    { ...base, id: 'reparte', tipo: 'reparte100', opciones, total: 100 },
    { reparto: { a: 100, b: 0, c: 0 } },
    { reparto: { a: 50, b: 25, c: 25 } },
  ],
  [
    {
      ...base,
      id: 'cuadrante',
      tipo: 'cuadrante',
      elementos: opciones,
      ejeX: 'x',
      ejeY: 'y',
      min: 0,
      max: 10,
    },
    { posiciones: { a: { x: 1, y: 2 }, b: { x: 3, y: 4 }, c: { x: 5, y: 6 } } },
    { posiciones: { a: { x: 9, y: 9 }, b: { x: 9, y: 9 }, c: { x: 9, y: 9 } } },
  ],
  [
    { ...base, id: 'dibujo', tipo: 'dibujo', consigna: 'Un gato' },
    { imagen: FOTO },
    { imagen: FOTO.replace('AAA', 'BBB') },
  ],
  [
    {
      ...base,
      id: 'pin',
      tipo: 'pin',
      imagenFondo: FOTO,
      proporcion: 1,
      maxPines: 1,
      zonaCorrecta: { x: 0.5, y: 0.5, radio: 0.1 },
      puntos: 500,
    },
    { pines: [{ x: 0.5, y: 0.5 }] },
    { pines: [{ x: 0, y: 0 }] },
  ],
  [
    {
      ...base,
      id: 'pizarra',
      tipo: 'pizarra',
      plantilla: 'libre',
      zonas: [],
      maxNotas: 2,
      votosPorPersona: 2,
    },
    { notas: [{ texto: 'Hola', x: 0, y: 0 }] },
    { notas: [{ texto: 'Adiós', x: 1, y: 1 }] },
  ],
  [
    {
      ...base,
      id: 'busqueda',
      tipo: 'busqueda',
      pistas: ['k1', 'k2'].map(id => ({ ...pista(id), pregunta: null, ubicacion: null })),
      enOrden: true,
      brujula: false,
      trampas: [],
    },
    { codigo: 'codigo-k1' },
    { codigo: 'codigo-k1' },
  ],
  [
    { ...base, id: 'foto', tipo: 'foto', reto: 'Algo azul', ganar: 'votos', maxFotos: 2 },
    { imagen: FOTO },
    { imagen: FOTO.replace('AAA', 'BBB') },
  ],
  [{ ...base, id: 'preguntas', tipo: 'preguntas', votos: true }],
]
const DIAPOSITIVAS = RONDAS.map(([d]) => d)

let red: Awaited<ReturnType<typeof abrirServidor>>
beforeAll(async () => {
  red = await abrirServidor()
})
afterAll(() => red.cerrar())

/** La vista sin la hora y con las imágenes dentro. */
async function comparable(pantalla: Pantalla<never>): Promise<object> {
  const { ahora: _, ...vista } = pantalla.vista as object as { ahora: number }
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
      const pide = (evento: string, con: object = {}) =>
        ajena.pedir(`participante:${evento}`, { pin, ...con })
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
  { juego: 'apuesta', ajustes: { equipos: { activo: true, numero: 2 }, confianza: true } },
])(
  'una partida entera: %j',
  async ({ juego, ajustes }) => {
    const { s, orden, ana, leo, eva, comprobar } = await abrirSala({
      juego,
      comodines: true,
      ajustes: { ...ajustes, preguntasAbiertas: true },
    })
    const vistaDe = ({ ajena }: typeof ana) => ajena.vista
    await comprobar()
    for (const [d, ...respuestas] of RONDAS) {
      await orden('ir', { indice: DIAPOSITIVAS.indexOf(d) })
      await comprobar()
      if (s.fase === 'preparacion') {
        await ana.pide('apostar', { cantidad: 10 })
        await orden('siguiente')
      }
      await eva.pide('comodin', { comodin: 'doble' })
      await ana.pide('preguntar', { texto: `¿Y ${d.id}?`, anonima: false })
      await leo.pide('votarPregunta', { preguntaId: s.preguntas.at(-1)?.id })
      await comprobar()
      for (const [i, respuesta] of respuestas.entries()) {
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
  },
  30_000,
)

test('a su ritmo, cada persona por donde va', async () => {
  const { s, orden, ana, leo, comprobar } = await abrirSala({ modo: 'a_tu_ritmo' })
  await orden('empezar')
  await comprobar()
  for (const [d, ...respuestas] of RONDAS) {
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
}, 30_000)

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
  await vi.waitFor(() => expect(presenta.vista.participantes[0]?.conectado).toBe(true))
})
