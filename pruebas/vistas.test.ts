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

/** Una diapositiva de cada clase y lo que responden dos personas. */
const RONDAS: [Diapositiva, unknown?, unknown?][] = [
  [contenido('contenido')],
  [{ ...(quiz('quiz') as Diapositiva), imagen: FOTO }, true, false],
  [
    { ...base, id: 'eleccion', tipo: 'eleccion', opciones, correctas: ['a'], multiple: true, puntos: 1000 },
    { tipo: 'eleccion', opciones: ['a'] },
    { tipo: 'eleccion', opciones: ['b', 'c'] },
  ],
  [
    { ...base, id: 'escribe', tipo: 'escribe', aceptadas: ['Sol'], maxCaracteres: 40, puntos: 500 },
    { tipo: 'escribe', texto: 'sol' },
    { tipo: 'escribe', texto: 'luna' },
  ],
  [
    { ...base, id: 'ordenar', tipo: 'ordenar', elementos: opciones, puntos: 500 },
    { tipo: 'ordenar', orden: ['a', 'b', 'c'] },
    { tipo: 'ordenar', orden: ['c', 'b', 'a'] },
  ],
  [sondeo('sondeo'), { tipo: 'sondeo', opciones: ['a'] }, { tipo: 'sondeo', opciones: ['b'] }],
  [
    { ...base, id: 'nube', tipo: 'nube', maxPalabras: 3 },
    { tipo: 'nube', palabras: ['mar', 'sal'] },
    { tipo: 'nube', palabras: ['mar'] },
  ],
  [
    { ...base, id: 'dibujo', tipo: 'dibujo', consigna: 'Un gato' },
    { tipo: 'dibujo', imagen: FOTO },
    { tipo: 'dibujo', imagen: FOTO.replace('AAA', 'BBB') },
  ],
  [{ ...base, id: 'preguntas', tipo: 'preguntas', votos: true }],
]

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

test.each(['clasico', 'carrera', 'dibuja_vota', 'apuesta'])('una partida entera en modo %s', async juego => {
  const { pin, s, presenta, acuse, orden, entrar } = await red.presentar(
    RONDAS.map(([d]) => d),
    { juego, comodines: true, ajustes: { preguntasAbiertas: true } },
  )
  const { tokenPresentador } = acuse as Record<string, unknown>
  const pantalla = red.pantalla<VistaPresentador>(...PROPIA)
  expect(await pantalla.pedir('presentador:unirse', { pin, tokenPresentador })).toEqual({ ok: true })

  /** Cada persona, con dos conexiones: una de las nuestras y otra cualquiera. */
  const personas = await Promise.all(
    ['Ana', 'Leo', 'Eva'].map(async apodo => {
      const propia = await entrar(apodo, ...PROPIA)
      const ajena = red.pantalla()
      await ajena.pedir('participante:volver', { pin, tokenParticipante: propia.token })
      return { propia, ajena }
    }),
  )
  const pares = [{ propia: pantalla, ajena: presenta }, ...personas] as {
    propia: Pantalla<never>
    ajena: Pantalla<never>
  }[]

  async function comprobar() {
    for (const { propia, ajena } of pares)
      await vi.waitFor(async () => {
        const vista = (ajena as Pantalla).vista
        expect([vista.fase, vista.indice]).toEqual([s.fase, s.indice])
        expect(await comparable(propia)).toEqual(await comparable(ajena))
      }, ESPERA)
  }
  const pide = async (quien: number, evento: string, datos: object) => {
    const [a, b] = [personas[quien]?.propia, personas[quien]?.ajena]
    return (quien % 2 ? a : b)?.pedir(`participante:${evento}`, { pin, ...datos })
  }

  await comprobar()
  for (const [d, ...respuestas] of RONDAS) {
    await orden('siguiente')
    await comprobar()
    if (s.fase === 'preparacion') {
      await pide(0, 'apostar', { cantidad: 10 })
      await orden('siguiente')
    }
    await pide(2, 'comodin', { comodin: 'doble' })
    await pide(0, 'preguntar', { texto: `¿Y ${d.id}?`, anonima: false })
    await pide(1, 'votarPregunta', { preguntaId: s.preguntas.at(-1)?.id })
    await comprobar()
    for (const [i, dada] of respuestas.entries()) {
      const respuesta = typeof dada === 'boolean' ? { tipo: 'verdadero_falso', valor: dada } : dada
      expect(await pide(i, 'responder', { diapositivaId: d.id, respuesta })).toEqual({ ok: true })
    }
    await comprobar()
    await orden('revelar')
    await comprobar()
    await orden('ocultarResultados', { ocultar: true })
    await comprobar()
    if (juego === 'dibuja_vota' && d.tipo === 'dibujo') {
      await pide(1, 'votarDibujo', { dibujoId: personas[0]?.ajena.vista.miDibujoId })
      await comprobar()
      await orden('siguiente')
      await comprobar()
    }
    if ((s.fase as string) === 'resultados' && s.jugable(d)) await orden('siguiente')
    await comprobar()
  }
  const leo = personas[1]?.propia
  await orden('expulsar', { participanteId: leo?.id })
  await vi.waitFor(
    () => expect(leo?.llegadas.at(-1)).toEqual(['participante:fuera', { motivo: 'expulsado' }]),
    ESPERA,
  )
  pares.splice(2, 1)
  await comprobar()
  while (!s.cerrada) await orden('siguiente')
  await comprobar()
  for (const { propia, ajena } of [personas[0], personas[2]] as { propia: Pantalla; ajena: Pantalla }[])
    for (const movil of [propia, ajena]) {
      expect(movil.vista.fase).toBe('cerrada')
      await vi.waitFor(
        () => expect(movil.llegadas.at(-1)).toEqual(['participante:fuera', { motivo: 'sesion_cerrada' }]),
        ESPERA,
      )
    }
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
  await vi.waitFor(() => expect(presenta.vista.participantes[0]?.conectado).toBe(true))
})
