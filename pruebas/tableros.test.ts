/** Los tableros de los juegos en la pantalla grande: con cualquier sala caben, se leen y parten de donde estaban. */
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Diapositiva, TipoDiapositiva, TiposCon } from '#shared/diapositivas'
import { type IdModo, MODOS, MODOS_PRO } from '#shared/modos'
import type { FilaBusqueda, FotoResultado, Resultados } from '#shared/resultados'
import { nuevaDiapositiva } from '@/components/comun/diapos'
import { montar } from './montaje'
import { abrirNavegador, problemasDeAcceso } from './navegador'
import type { Escena } from './tableros'

let abierto: Browser
/**
 * One page serves the whole file. A test that changes the window, the motion preference or the
 * clock has to put it back, or the ones after it start from something else.
 */
let pagina: Page
beforeAll(async () => {
  // Building the bundle and opening the browser do not depend on each other, so they run at the
  // same time.
  const [{ estilos, guion }, navegadorAbierto] = await Promise.all([
    montar('pruebas/tableros.tsx'),
    abrirNavegador(),
  ])
  // Kept before anything else is done with it, so that it gets closed even if a later step of the
  // setup fails.
  abierto = navegadorAbierto
  pagina = await abierto.newPage({ viewport: { width: 1280, height: 720 }, reducedMotion: 'reduce' })
  // Con dirección propia: la página guarda preferencias. Lo demás no contesta.
  await pagina.route('**/*', ruta =>
    ruta.request().url() === 'http://sala.test/'
      ? ruta.fulfill({ contentType: 'text/html', body: '<!doctype html><html lang="es"><title>Sala</title>' })
      : ruta.abort(),
  )
  // The clock is replaced before the page loads, so that the timers of the script added below can
  // be stopped and moved on by hand.
  await pagina.clock.install()
  await pagina.goto('http://sala.test/')
  await pagina.addStyleTag({ content: estilos })
  await pagina.addScriptTag({ content: guion })
})
// If the setup failed before the browser opened, there is nothing to close.
afterAll(() => abierto?.close())

/**
 * The added script leaves this function on the window. The scene travels to the browser as data,
 * so it cannot carry functions.
 */
const mostrar = (escena: Escena) =>
  pagina.evaluate(e => (window as unknown as { mostrar: (e: Escena) => void }).mostrar(e), escena)

/** Hasta `clock.resume()`, lo que se mueve no acaba: hay tiempo de mirarlo, por despacio que vaya todo. */
const pararElTiempo = async () => pagina.clock.pauseAt((await pagina.evaluate(() => Date.now())) + 5000)

/** Los textos del juego que no caben enteros en la pantalla. */
const fuera = () =>
  pagina.evaluate(() =>
    [...document.querySelectorAll('.tablero :is(h1, p, b, small, .apodo, .bandera):not([aria-hidden] *)')]
      .filter(e => e.checkVisibility({ opacityProperty: true }) && e.textContent)
      .map(e => ({ texto: e.textContent, caja: e.getBoundingClientRect() }))
      .filter(({ caja: c }) => c.left < 0 || c.top < 0 || c.right > innerWidth || c.bottom > innerHeight)
      .map(({ texto }) => texto),
  )

/**
 * Modes with a board of their own on the scoreboard screen. The bar test further down goes through
 * the same list.
 */
const CON_TABLERO: IdModo[] = [
  'carrera',
  'supervivencia',
  'tira_afloja',
  'duelos',
  'conquista',
  'mas_cercano',
  'apuesta',
  'torre',
]
test.each(CON_TABLERO)('%s cabe y se lee con 2, 12 y 300 personas', async modo => {
  for (const n of [2, 12, 300])
    for (const ambiente of MODOS_PRO.includes(modo) ? (['fiesta', 'pro'] as const) : (['fiesta'] as const)) {
      await mostrar({ modo, n, ambiente })
      // The heading carries the name people read, not the id of the mode.
      const nombre = MODOS.find(m => m.id === modo)?.nombre ?? ''
      // Nothing is measured until the heading of this mode is there.
      await pagina.getByRole('heading', { name: `Marcador: ${nombre}` }).waitFor()
      expect(await fuera()).toEqual([])
      expect(await problemasDeAcceso(pagina, { runOnly: ['wcag2a', 'wcag2aa'] })).toEqual([])
    }
})

test('quienes empatan en cabeza salen todos, e igual de grandes', async () => {
  for (const n of [2, 5, 9, 30, 300]) {
    const ids = Array.from({ length: n }, (_, i) => `p${i}`)
    // All of them hit the exact year, so the distance is 0 and nobody stands out.
    const exactas = ids.map(participanteId => ({ participanteId, valor: 1969, distancia: 0, puntos: 0 }))
    for (const escena of [
      { modo: 'mas_cercano', n, juego: { ultimaRonda: exactas } },
      { modo: 'apuesta', n, juego: { saldoUltima: Object.fromEntries(ids.map(id => [id, 100])) } },
    ] as const) {
      await mostrar(escena)
      // The size is read as computed, after any rule that shrinks the faces when there are many.
      const letras = await pagina
        .locator('.tablero .cara')
        .evaluateAll(caras => caras.map(c => getComputedStyle(c).fontSize))
      // As many faces as people, and a single distinct size among them.
      expect([letras.length, new Set(letras).size]).toEqual([n, 1])
      if (escena.modo === 'mas_cercano' && n > 5)
        expect(await pagina.locator('.cuantas').innerText()).toMatch(RegExp(`^${n} personas\\s+lo clavan`))
      expect(await fuera()).toEqual([])
    }
  }
  // Three win 500, five win 200 and the other twenty-two lose 100: a mixed table, to see that two
  // groups of winners and the losers fit together.
  const saldos = Array.from({ length: 30 }, (_, i) => [`p${i}`, i < 3 ? 500 : i < 8 ? 200 : -100])
  await mostrar({ modo: 'apuesta', n: 30, juego: { saldoUltima: Object.fromEntries(saldos) } })
  expect(await fuera()).toEqual([])
})

// The figures are shown when they differ from one person to another, as in 0, −100 and −200. When
// everybody has the same balance, zero or a loss, there are none. The sign is the real minus, not
// a hyphen.
test.each([
  [[0, 0, 0], ''],
  [[0, -100, -200], '0 −100 −200'],
  [Array(7).fill(0), ''],
  [Array(7).fill(-100), ''],
])('si nadie gana su apuesta, la pantalla lo dice: %j', async (saldos, cifras) => {
  const saldoUltima = Object.fromEntries(saldos.map((saldo, i) => [`p${i}`, saldo]))
  await mostrar({ modo: 'apuesta', n: saldos.length, juego: { saldoUltima } })
  expect(await pagina.locator('.tablero > header > div').innerText()).toBe('Nadie gana su apuesta')
  expect((await pagina.locator('.apuestas b').allInnerTexts()).join(' ')).toBe(cifras)
})

test('en una pantalla más alta las respuestas la llenan, y el pulsador sigue en medio de ellas', async () => {
  await pagina.setViewportSize({ width: 1024, height: 768 })
  await mostrar({ modo: 'pulsador', n: 12, fase: 'pregunta' })
  const cajas = await pagina
    .locator('.ficha-respuesta, .pulsador')
    .evaluateAll(todas => todas.map(e => e.getBoundingClientRect().toJSON() as DOMRect))
  // The list comes in document order and the buzzer is last in it, so taking it off the end leaves
  // just the answer cards. Drawing it before the cards would break this.
  const [pulsador, fichas] = [cajas.pop() as DOMRect, cajas]
  const [arriba, abajo] = [Math.min(...fichas.map(c => c.top)), Math.max(...fichas.map(c => c.bottom))]
  // On a screen 768 high the lowest card has to pass 652.8.
  expect(abajo).toBeGreaterThan(0.85 * 768)
  // Adding top and bottom gives twice the centre, so the limit of 38.4 means that the two centres
  // are at most about 19 pixels apart.
  expect(Math.abs(pulsador.top + pulsador.bottom - arriba - abajo)).toBeLessThan(0.05 * 768)
  // Back to the size the next tests count on.
  await pagina.setViewportSize({ width: 1280, height: 720 })
})

/** Lo que se lee y ha quedado debajo de los mandos. */
const bajoLaBarra = () =>
  pagina.evaluate(() => {
    // The controls are measured one by one: the gaps between them cover nothing.
    const mandos = [...document.querySelectorAll('.barra > *')].map(e => e.getBoundingClientRect())
    // A range gives the box of the letters themselves; the box of their element may be much wider
    // than the text.
    const letra = document.createRange()
    const tapado = (texto: Node, e: Element) => {
      letra.selectNodeContents(texto)
      const [c, caja] = [letra.getBoundingClientRect(), e.getBoundingClientRect()]
      // Sin el aire que la línea deja bajo la letra, ni lo que su caja recorta.
      const abajo = Math.min(c.bottom - c.height / 6, caja.bottom)
      // The sides are also cut to the element's box, because what spills out of it is taken as
      // hidden.
      const [izquierda, derecha] = [Math.max(c.left, caja.left), Math.min(c.right, caja.right)]
      // Two boxes overlap when each one starts before the other ends, across and down. Touching at
      // the edge does not count.
      return mandos.some(m => derecha > m.left && izquierda < m.right && abajo > m.top && c.top < m.bottom)
    }
    // Text meant just for screen readers is left out, as nobody sees it covered.
    return [...document.querySelectorAll('.escenario-marco *:not(.sr-only)')]
      .filter(e => e.checkVisibility({ opacityProperty: true }))
      .flatMap(e => [...e.childNodes].filter(n => n.nodeType === 3 && n.textContent?.trim() && tapado(n, e)))
      .map(n => n.textContent)
  })

/** Una actividad con sus resultados, tan llenos como los de una clase. */
function actividad(tipo: TipoDiapositiva, resultados: Resultados): Escena {
  // The title replaces the default one so that the screen has a heading of ordinary length.
  const diapositiva = { ...nuevaDiapositiva(tipo), titulo: '¿Qué hemos encontrado hoy?' }
  return { modo: 'clasico', n: 30, fase: 'resultados', vista: { diapositiva, resultados } }
}
/**
 * Thirty people with 30 votes down to 1: no ties unless a test changes the votes.
 */
const CLASE = Array.from({ length: 30 }, (_, i) => ({ id: `x${i}`, apodo: `Persona ${i}`, votos: 30 - i }))
/**
 * The picture needs no request, which matters on a page where requests to other addresses are
 * aborted.
 */
const FOTOS = CLASE.map(x => ({ ...x, imagen: 'data:,', avatar: '🦊', estado: 'aprobada' as const }))

/**
 * Ids count from 0 and names from 1: p0 is "Persona 1". The place follows the index, so lists with
 * ties have to set it themselves.
 */
const persona = (i: number) => ({
  id: `p${i}`,
  participanteId: `p${i}`,
  apodo: `Persona ${i + 1}`,
  avatar: '🦊',
  equipoId: null,
  racha: 0,
  conectado: true,
  insignias: [],
  puntos: 0,
  posicion: i + 1,
  cambio: 0,
})

/**
 * In the lobby there is no slide yet, hence the index of −1. A scene that spreads this and then
 * gives its own view replaces this view whole.
 */
const SALA = { fase: 'sala', vista: { indice: -1, diapositiva: null } } as const
test.each<Escena>([
  { modo: 'clasico', n: 0, ...SALA },
  { modo: 'clasico', n: 8, ...SALA },
  { modo: 'clasico', n: 300, ...SALA },
  { modo: 'tira_afloja', n: 30, ...SALA },
  { modo: 'conquista', n: 300, equipos: 6, ...SALA },
  { modo: 'pulsador', n: 12, fase: 'pregunta', juego: { turno: 'p2', bloqueados: ['p3'] } },
  { modo: 'pulsador', n: 12, fase: 'resultados', juego: { acertante: 'p2' } },
  { modo: 'clasico', n: 12, fase: 'pregunta', vista: { indice: 1, controlRespuestas: true } },
  { modo: 'clasico', n: 12, fase: 'podio' },
  { modo: 'clasico', n: 12, fase: 'podio', puntos: 'iguales' },
  { modo: 'conquista', n: 12, fase: 'podio', juego: { ganador: 'mangos' } },
  ...CON_TABLERO.map(modo => ({ modo, n: 12 })),
  actividad('foto', { tipo: 'fotos', etapa: 'votando', fotos: FOTOS }),
  actividad('foto', { tipo: 'fotos', etapa: 'cerrada', fotos: FOTOS }),
  actividad('dibujo', { tipo: 'dibujos', dibujos: FOTOS }),
  actividad('busqueda', {
    tipo: 'busqueda',
    pistas: CLASE.slice(0, 12).map(({ id, apodo }) => ({ id, nombre: apodo, encontradas: 3 })),
    marcador: CLASE.map(({ id, apodo }) => ({ id, nombre: apodo, avatar: '🦊', puntos: 9, encontradas: 1 })),
    ultimos: [],
    fotos: FOTOS.map(f => ({ ...f, pistaId: f.id, pista: 'Donde todo brilla' })),
  }),
])('la barra no tapa nada que se lea: %#', async escena => {
  await mostrar(escena)
  // A pantalla completa y en la ventana de un portátil.
  for (const [width, height] of [
    [1366, 625],
    [1280, 720],
  ] as const) {
    await pagina.setViewportSize({ width, height })
    await pagina.mouse.move(300, 300)
    // The second move goes to another point, so there is movement even if the mouse was already at
    // the first one. The bar is out when the texts are measured.
    await pagina.mouse.move(310, 300)
    // Asked again until it holds, since the layout takes a moment to follow the new window size.
    await expect.poll(bajoLaBarra).toEqual([])
  }
})

test('en la sala cada nombre cabe en su sitio, y el código y el QR no se mueven, entre quien entre', async () => {
  // The PIN and the QR, the two things people are copying or scanning while others join.
  const entrada = () =>
    pagina
      .locator('.sala-pin, .sala-entrada > .codigo-qr')
      .evaluateAll(todos => todos.map(e => e.getBoundingClientRect().toJSON()))
  for (const [width, height] of [
    [1280, 720],
    [1024, 768],
  ] as const) {
    await pagina.setViewportSize({ width, height })
    await mostrar({ modo: 'clasico', n: 0, ...SALA })
    // The empty room sets the position that the fuller ones are compared with.
    const alPrincipio = await entrada()
    // With no earlier size to compare, the first one passes whatever it is.
    let antes = Number.POSITIVE_INFINITY
    for (const [n, equipos] of [
      [1, 0],
      [13, 0],
      [40, 0],
      [40, 2],
      [300, 0],
    ] as const) {
      await mostrar({ modo: 'clasico', n, equipos, ...SALA })
      const nombres = pagina.locator('.sala-muro li > span')
      await nombres.first().waitFor()
      // Up to 40 people all the names are on the wall. With 300 the number is not checked, but the
      // ones shown still have to fit.
      if (n <= 40) expect(await nombres.count()).toBe(n)
      // A name is cut when its content is wider than its box. The extra pixel forgives the
      // rounding of both widths.
      const cajas = await nombres.evaluateAll(todos =>
        todos.map(e => ({
          cabe: e.scrollWidth <= e.clientWidth + 1,
          fin: e.getBoundingClientRect().bottom,
          letra: Number.parseFloat(getComputedStyle(e).fontSize),
        })),
      )
      expect(cajas.filter(c => !c.cabe || c.fin > height)).toEqual([])
      // From 1 to 13, 40 and 300 people the letters may shrink but not grow. The case with teams
      // is left out, since it shares the wall in another way.
      if (!equipos) expect(cajas[0]?.letra).toBeLessThanOrEqual(antes)
      if (!equipos) antes = cajas[0]?.letra ?? 0
      // Exact equality: not a pixel of movement from the empty room.
      expect(await entrada()).toEqual(alPrincipio)
    }
  }
  await pagina.setViewportSize({ width: 1280, height: 720 })
})

test.each([
  ['fiesta', 1280, 720],
  ['fiesta', 1024, 768],
  ['pro', 1680, 720],
] as const)(
  'en %s, a %i × %i, de la sala al adiós se lee a todo el mundo, y nada está encima de nada',
  async (ambiente, width, height) => {
    await pagina.setViewportSize({ width, height })
    // The page itself goes through the scenes in one call and returns a list of texts, which has
    // to be empty. This saves a trip to the browser for each scene of a very long series.
    const barrer = (escenas: Escena[], menor: number) =>
      pagina.evaluate(
        ([e, m]) => (window as unknown as { barrer: (...x: unknown[]) => Promise<string[]> }).barrer(e, m),
        [escenas, menor] as const,
      )
    for (const equipos of [0, 2, 3, 4, 5, 6]) {
      // The room fills one person at a time, from 0 to 40. The room name is the same throughout,
      // so it is one room growing and not 41 different ones.
      const deUnoEnUno = Array.from({ length: 41 }, (_, n): Escena => {
        return { modo: 'clasico', n, equipos, ambiente, ...SALA, sala: `${ambiente} ${equipos} ${width}` }
      })
      // With six teams the minimum passed is lower, 0.7 in place of 1.1.
      expect(await barrer(deUnoEnUno, equipos === 6 ? 0.7 : 1.1)).toEqual([])
      // The last scene of the series has 40 people, and it is the one still on screen.
      expect(await pagina.locator('.sala-muro li').count()).toBe(40)
    }
    // Three phases, three team settings, three ways of sharing the points and nine sizes: 243
    // scenes.
    const finales = (['marcador', 'podio', 'cerrada'] as const).flatMap(fase =>
      [0, 2, 6].flatMap(equipos =>
        ([undefined, 'iguales', 'ninguno'] as const).flatMap(puntos =>
          [0, 1, 2, 3, 5, 12, 16, 35, 40].map((n): Escena => {
            return { modo: 'clasico', n, fase, equipos, puntos, ambiente, sala: `${fase} ${n} ${puntos}` }
          }),
        ),
      ),
    )
    // With and without a winner, for three sizes. The names given are hard ones: wide characters
    // and twenty capital W.
    const deEquipos = [null, 'mentas'].flatMap(ganador =>
      [2, 12, 40].map((n): Escena => {
        // The rope agrees with the result: at the end when there is a winner, in the middle when
        // there is none.
        const juego = { ganador, cuerda: ganador ? 100 : 0 }
        return {
          modo: 'tira_afloja',
          n,
          apodos: ['王小明李华张伟刘洋陈静杨帆', 'Marta', 'W'.repeat(20)],
          fase: 'podio',
          puntos: 'iguales',
          ambiente,
          juego,
          sala: `${ganador} ${n}`,
        }
      }),
    )
    const torres = [3, 12, 40].map((n): Escena => {
      return { modo: 'torre', n, fase: 'podio', equipos: 3, ambiente, sala: `torre ${n}` }
    })
    expect(await barrer([...finales, ...deEquipos, ...torres], 1.1)).toEqual([])
    // Con quien gana a un lado, el mejor equipo va debajo de la frase, no encima
    await mostrar({ modo: 'torre', n: 2, fase: 'podio', equipos: 2, ambiente })
    const [frase, equipo] = await pagina
      .locator('.podio[data-gana] > header p')
      .evaluateAll(parrafos => parrafos.map(p => p.getBoundingClientRect().toJSON() as DOMRect))
    // With no box for the team the comparison fails, so a missing line does not go unnoticed.
    expect(equipo?.top).toBeGreaterThanOrEqual(frase?.bottom ?? 0)
    await pagina.setViewportSize({ width: 1280, height: 720 })
  },
)

test('quien se va deja la sala en quince segundos, aunque siga entrando gente', async () => {
  // The one who leaves stays in the list, marked as disconnected. It is the first person, so the
  // name looked for does not depend on how many there are.
  const entran = (n: number, falta: boolean) => {
    const participantes = Array.from({ length: n }, (_, i) => ({
      ...persona(i),
      conectado: i > 0 || !falta,
    }))
    // The room name does not change between calls, which makes these updates of one room and not
    // new rooms.
    return mostrar({ modo: 'clasico', n, ...SALA, sala: 'se va', vista: { ...SALA.vista, participantes } })
  }
  // An exact match, because "Persona 1" is also the start of "Persona 10".
  const ida = pagina.getByText('Persona 1', { exact: true })
  await entran(3, false)
  await ida.waitFor()
  // Time stops once the name is on screen, so the seconds that count are the ones moved on below.
  await pararElTiempo()
  // Somebody new arrives every second for fifteen seconds. A wait that started again with each
  // arrival would not finish.
  for (let s = 0; s < 15; s++) {
    await entran(3 + s, true)
    await pagina.clock.runFor(1000)
    // After six seconds the name is still there: a short cut in the connection must not make it
    // vanish.
    if (s === 5) expect(await ida.count()).toBe(1)
  }
  await expect.poll(() => ida.count()).toBe(0)
  await pagina.clock.resume()
})

test('la barra se va aunque un panel suyo se haya cerrado con el teclado', async () => {
  await mostrar({ modo: 'clasico', n: 3 })
  await pagina.mouse.move(300, 300)
  // Opening the panel from the bar puts the focus there, and it has to be let go when the panel
  // closes.
  await pagina.getByRole('button', { name: 'Personas' }).click()
  await pagina.getByRole('dialog').waitFor()
  await pagina.keyboard.press('Escape')
  // El espacio es otra vez «siguiente».
  expect(await pagina.evaluate(() => document.activeElement?.tagName)).toBe('BODY')
  await pagina.mouse.move(300, 300)
  const barra = pagina.getByRole('region', { name: 'Mandos de la presentación' })
  // The clock is running, so this waits for the bar's own delay to pass.
  await expect.poll(() => barra.evaluate(e => getComputedStyle(e).opacity)).toBe('0')
})

test('la lista de personas, que ve toda la sala, no dice lo que cada cual contestó al entrar', async () => {
  // The view does bring the extra data to the page; the test is about what gets written on the
  // list.
  const participantes = [{ ...persona(0), puntos: 900, datos: { correo: 'ana@correo.es' } }]
  await mostrar({ modo: 'clasico', n: 1, vista: { participantes } })
  await pagina.mouse.move(300, 300)
  await pagina.getByRole('button', { name: 'Personas' }).click()
  // The pattern is tied to the end of the text, so the item has to finish with the points, without
  // the address or anything else after them.
  expect(await pagina.getByRole('dialog').getByRole('listitem').innerText()).toMatch(
    /Persona 1\s+900 puntos$/,
  )
  // The panel is closed because the page is shared and it would stay over the scenes of the next
  // tests.
  await pagina.keyboard.press('Escape')
})

test('la barra no tapa el podio a quien lo pide con el ratón', async () => {
  // With reduced motion the podium would have no moment of its own to cover, so movement is
  // allowed for this test.
  await pagina.emulateMedia({ reducedMotion: 'no-preference' })
  await mostrar({ modo: 'clasico', n: 4 })
  await pagina.mouse.move(300, 300)
  // The click leaves the mouse on the bar, just as happens to someone who asks for the podium that
  // way.
  await pagina.locator('.barra > .boton-foco').click()
  await mostrar({ modo: 'clasico', n: 4, fase: 'podio' })
  // A small movement near the bottom edge, still in the area of the bar, must not keep it up while
  // the podium comes in.
  await pagina.mouse.move(640, 690)
  const barra = pagina.locator('[data-momento="podio"] > .barra')
  await expect.poll(() => barra.evaluate(e => getComputedStyle(e).opacity)).toBe('0')
  await pagina.emulateMedia({ reducedMotion: 'reduce' })
})

/** Una sala con esos puntos, de más a menos. */
function conPuntos(puntos: number[]): Pick<Escena, 'modo' | 'n' | 'vista'> {
  // The place is that of the first person with the same points: 9, 9, 5 and 1 give 1, 1, 3 and 4.
  // It needs the points sorted from high to low.
  const marcador = puntos.map((p, i) => ({ ...persona(i), puntos: p, posicion: puntos.indexOf(p) + 1 }))
  return { modo: 'clasico', n: puntos.length, vista: { marcador, participantes: marcador } }
}
const iguales = (n: number, puntos: number): number[] => Array(n).fill(puntos)

// Few winners are named one by one, while twelve on a step or 120 in first place become a number.
// Zero points give no step, even if that leaves a single person on the podium.
test.each([
  [
    'dos ganan y hay un tercero',
    [9, 9, 5, 1],
    'Podio Persona 1 Persona 2 9 puntos 1 Persona 3 5 puntos 3',
    'Persona 1 y Persona 2',
  ],
  [
    'doce comparten el segundo',
    [9, ...iguales(12, 5)],
    'Podio Persona 1 9 puntos 1 12 personas 5 puntos 2',
    'Persona 1',
  ],
  ['solo puntúa una persona', [9, ...iguales(12, 0)], 'Podio Persona 1 9 puntos 1', 'Persona 1'],
  ['ganan 120', iguales(120, 9), 'Podio Ganan 120 personas 1 9 puntos', 'Ganan 120 personas'],
  ['nadie tiene puntos', iguales(12, 0), '¡Gracias por jugar! El podio queda para la próxima.', ''],
])('en el podio y en el adiós están todos los que han ganado: %s', async (_, puntos, podio, adios) => {
  const sala = conPuntos(puntos)
  await mostrar({ ...sala, fase: 'marcador', vista: { ...sala.vista, siguiente: { nombre: 'Podio' } } })
  // The question that builds suspense is there just when somebody has won something; an empty
  // farewell marks the case where nobody has.
  expect((await pagina.getByText('¿Quién gana?').count()) > 0).toBe(adios !== '')
  await mostrar({ ...sala, fase: 'podio' })
  // What is hidden from screen readers is skipped, along with anything inside it, so the text
  // compared is what they would read.
  const textos = pagina.locator(
    '.escenario-lienzo :is(h1, p, b, span):not([aria-hidden="true"], [aria-hidden] *)',
  )
  expect((await textos.allInnerTexts()).filter(Boolean).join(' ')).toBe(podio)
  expect(await problemasDeAcceso(pagina, { runOnly: ['wcag2a', 'wcag2aa'] })).toEqual([])
  await mostrar({ ...sala, fase: 'cerrada' })
  // When nobody has points the line of the farewell is still in the page, but with no text.
  expect(await pagina.locator('.cierre-gana').innerText()).toBe(adios)
})

test('al acabar una búsqueda sale quien la gana, y después está otra vez su tablero', async () => {
  // Clues found come from the points at 100 each, so 400 points read as 4 clues.
  const fila = (id: string, puntos: number) => ({
    id,
    nombre: id,
    avatar: '🦊',
    puntos,
    encontradas: puntos / 100,
  })
  const resultados = (marcador: FilaBusqueda[]): Resultados => ({
    tipo: 'busqueda',
    pistas: [{ id: 'x', nombre: 'La fuente', encontradas: 1 }],
    marcador,
    ultimos: [],
  })
  // The question goes first because the banner comes from seeing the search end. Its text is read
  // without the avatars, which leaves names and figures.
  const acabar = async (...marcador: FilaBusqueda[]) => {
    const escena = actividad('busqueda', resultados(marcador))
    await mostrar({ ...escena, fase: 'pregunta' })
    await mostrar(escena)
    return (await pagina.locator('.banda').innerText()).replaceAll('🦊', '').trim()
  }
  // The banner goes away by itself, so time is stopped to be able to read it.
  await pararElTiempo()
  // Eva has no points and does not appear, although she is in the scoreboard.
  expect(await acabar(fila('Ana', 400), fila('Leo', 300), fila('Eva', 0))).toMatch(
    /^Gana\s+Ana\s+400 puntos · 4 pistas\s+2\s+Leo\s+300$/,
  )
  for (const nombre of ['Lince Veloz', 'Ajedrecista Nocturna', 'W'.repeat(20)]) {
    await acabar(fila(nombre, 400), fila('Leo', 300))
    const [quien, banda] = await Promise.all(
      ['.banda-quien', '.banda'].map(selector => pagina.locator(selector).boundingBox()),
    )
    // Even with twenty capital W the name is less tall than the banner around it. A missing banner
    // counts as height 0 and fails.
    expect(quien?.height).toBeLessThan(banda?.height ?? 0)
  }
  // A key removes the banner before its time, and the board is underneath.
  await pagina.keyboard.press('ArrowRight')
  await pagina.getByText('¡Tiempo!').waitFor()
  // With the same points nobody is announced as the winner: both names are together, with the tie
  // stated once.
  expect(await acabar(fila('Ana', 400), fila('Leo', 400))).toMatch(/^Ana\s+Leo\s+Empate a 400 puntos$/)
  // This time no key is pressed: five seconds are enough for the banner to leave by itself.
  await pagina.clock.runFor(5000)
  await pagina.getByText('¡Tiempo!').waitFor()
  await pagina.clock.resume()
  // A single person with 0 points wins nothing, so the message is that the treasure is still
  // hidden.
  expect(await acabar(fila('Ana', 0))).toMatch(/^El tesoro sigue escondido/)
  expect(await problemasDeAcceso(pagina, { runOnly: ['wcag2a', 'wcag2aa'] })).toEqual([])
})

test('en el podio de un juego de equipos está el equipo que gana, con sus mejores delante', async () => {
  // Two teams share the people, so 2 leave one in the winning team and 24 or 300 leave more than
  // the three shown.
  for (const n of [2, 24, 300]) {
    await mostrar({ modo: 'conquista', n, equipos: 2, fase: 'podio', juego: { ganador: 'mentas' } })
    // The id of the team in the game is "mentas", and the name the room reads is "Aguas".
    expect(await pagina.locator('.gana-equipo').innerText()).toMatch(/^Gana el equipo\s+Aguas$/)
    const mejores = pagina.getByRole('list', { name: 'Los mejores de Aguas' })
    expect(await mejores.locator('.podio-apodo').allInnerTexts()).toEqual(
      ['Marta', 'Lince Veloz', 'Valeria'].slice(0, n / 2),
    )
    expect(await problemasDeAcceso(pagina, { runOnly: ['wcag2a', 'wcag2aa'] })).toEqual([])
  }
  // Si empatan, están iguales y no se corona a nadie.
  const casillas = ['mangos', 'mentas', null]
  // One square each and one with no owner: a tie at 1, with no winner given in the game.
  await mostrar({ modo: 'conquista', n: 4, fase: 'podio', puntos: 'iguales', juego: { casillas } })
  await pagina.getByText('Empate a 1 casilla', { exact: true }).waitFor()
  const empatan = pagina.getByRole('list', { name: 'Empatan' }).locator('p')
  expect(await empatan.allInnerTexts()).toEqual(['Limas', 'Aguas'])
  // Neither medals nor places, since either would put one team ahead of the other.
  expect(await pagina.locator('.podio-medalla, [data-puesto]').count()).toBe(0)
})

test('el pulsador está entre las respuestas, y quien lo tiene, en él', async () => {
  await mostrar({ modo: 'pulsador', n: 12, fase: 'pregunta' })
  const pulsador = pagina.locator('.pulsador')
  // The text is split by lines, without the spaces around them, so that each piece can be compared
  // whole.
  const textos = async () => (await pulsador.innerText()).split(/\s*\n\s*/)
  expect(await textos()).toEqual(['Responde quien pulse primero'])
  // Just the direct children, so a card nested deeper would not be measured.
  const fichas = await pagina.locator('.opciones > .ficha-respuesta').all()
  const cajas = await Promise.all([pulsador, ...fichas].map(l => l.boundingBox()))
  const [boton, ...resto] = cajas.map(c => c ?? { x: 0, width: 0 })
  // Each card ends before the buzzer starts or starts after it ends. Only the horizontal position
  // is compared.
  for (const { x, width } of resto)
    expect(x + width <= (boton?.x ?? 0) || x >= (boton?.x ?? 0) + (boton?.width ?? 0)).toBe(true)
  await mostrar({ modo: 'pulsador', n: 12, fase: 'pregunta', juego: { turno: 'p1', bloqueados: ['p3'] } })
  // The person whose turn it is and the one who is already out are both named in the buzzer.
  expect(await textos()).toEqual(expect.arrayContaining(['Marta', 'responde', 'Lince Veloz']))
  // While one person has the turn, the count of how many have answered must not be on screen.
  await expect.poll(() => pagina.getByText(/de \d+ han? respondido/).count()).toBe(0)
  // Nadie lo oye: se tiene que ver.
  expect((await pulsador.locator('.apodo').boundingBox())?.width).toBeGreaterThan(100)
})

test('la cuenta atrás no retrocede con una vista lenta, y vuelve a su hora si el servidor ha dormido', async () => {
  // With time stopped, the differences between readings come from the delay of each view and not
  // from how long the test takes.
  await pararElTiempo()
  // The end is written in the page's own time, 29.8 seconds from now.
  const terminaEn = 29_800 + (await pagina.evaluate(() => performance.timeOrigin + performance.now()))
  const diapositiva = nuevaDiapositiva('eleccion')
  for (const fase of ['preparacion', 'pregunta'] as const) {
    const quedan: string[] = []
    // Each view arrives with its own delay, from none to a full minute, in a fixed order that
    // matters: what is shown depends on what came before.
    for (const tarda of [900, 0, 900, 40_000, 60_000]) {
      await mostrar({ modo: 'clasico', n: 2, fase, vista: { diapositiva, terminaEn, ahora: -tarda } })
      quedan.push(await pagina.getByRole('timer').innerText())
    }
    // Seconds are rounded up: 29.8 + 0.9 gives 31, and with no delay 29.8 gives 30. The next slow
    // view does not bring 31 back, and a lag of 40 seconds still leaves 30. With 60 the new time
    // is accepted: 89.8 gives 90.
    expect(quedan).toEqual(['31', '30', '30', '30', '90'])
  }
  await pagina.clock.resume()
})

test('quien falla al pulsador tiene su compás, y después es de todos otra vez', async () => {
  const vista = { diapositiva: nuevaDiapositiva('verdadero_falso') }
  const jugar = (juego: object) => mostrar({ modo: 'pulsador', n: 12, fase: 'pregunta', vista, juego })
  await pararElTiempo()
  // The turn has to be seen first: the failure is the step from having it to being blocked.
  await jugar({ turno: 'p1' })
  await jugar({ bloqueados: ['p1'] })
  expect(await pagina.locator('.cupula').innerText()).toMatch(/Marta\s+ha fallado$/)
  // The failure is on show for less than 1.4 seconds, and then the buzzer belongs to everybody
  // again.
  await pagina.clock.runFor(1400)
  expect(await pagina.locator('.cupula').innerText()).toMatch(/^¡Libre otra vez!/)
  await pagina.clock.resume()
})

test('lo que se mueve parte de cómo estaba el juego en la pregunta, y solo donde se vio', async () => {
  const movimientos = () =>
    pagina.evaluate(() => document.querySelector('.tablero')?.getAnimations({ subtree: true }).length)
  await pagina.emulateMedia({ reducedMotion: 'no-preference' })
  // The scoreboard arrives without its question having been seen, so there is no earlier state to
  // move from.
  await mostrar({ modo: 'carrera', n: 12 })
  expect(await movimientos()).toBe(0)
  for (const fase of ['pregunta', 'resultados', 'marcador'] as const)
    await mostrar({ modo: 'carrera', n: 12, fase })
  // The same scoreboard, now reached through the question and the results, does have something to
  // move.
  expect(await movimientos()).toBeGreaterThan(0)
  // Turning reduced motion on stops what was already under way, not just what comes later.
  await pagina.emulateMedia({ reducedMotion: 'reduce' })
  expect(await movimientos()).toBe(0)
})

/** Doscientas personas, y las ocho que van delante no son las de antes. */
async function hastaElMarcador() {
  // This leaves movement allowed when it returns, so whoever calls it starts from there.
  await pagina.emulateMedia({ reducedMotion: 'no-preference' })
  // Builds a full ranking from a rule for the points: sorted from high to low, with the place
  // taken after sorting.
  const de = (puntos: (i: number) => number) =>
    Array.from({ length: 200 }, (_, i) => ({ i, puntos: puntos(i) }))
      .sort((a, b) => b.puntos - a.puntos)
      .map(({ i, puntos }, sitio) => ({ ...persona(i), puntos, posicion: sitio + 1 }))
  // First the last ones lead, Persona 200 down to 193. Then the points turn round and Persona 1 to
  // 8 lead, so none of the eight rows at the top is repeated.
  const [antes, ahora] = [de(i => 1000 + i), de(i => 3000 - i)]
  for (const fase of ['pregunta', 'resultados', 'marcador'] as const)
    await mostrar({ modo: 'clasico', n: 2, fase, vista: { marcador: fase === 'pregunta' ? antes : ahora } })
}
/**
 * The mark is on the screen while the scoreboard is still moving, and it goes away when it
 * settles.
 */
const MOMENTO = '.proyeccion[data-momento="marcador"]'

test('el marcador está lleno desde el primer cuadro, aunque las ocho filas sean nuevas', async () => {
  await pararElTiempo()
  await hastaElMarcador()
  // What counts is what can be seen: neither transparent rows nor those still waiting below the
  // edge of the list.
  const nombres = await pagina.locator(`${MOMENTO} .clasificacion`).evaluate(lista =>
    [...lista.querySelectorAll('li p')]
      .filter(p => p.checkVisibility({ opacityProperty: true }))
      .filter(p => p.getBoundingClientRect().top < lista.getBoundingClientRect().bottom)
      .map(p => p.textContent?.replace('🦊', '')),
  )
  // At the first instant the eight from before are there. The names have three digits each, so
  // sorting them as text gives the numeric order.
  expect(nombres.sort()).toEqual([193, 194, 195, 196, 197, 198, 199, 200].map(i => `Persona ${i}`))
  await pagina.clock.resume()
})

test('si la ventana cambia de forma, las barras del marcador se miden otra vez', async () => {
  // Each row keeps the length of its bar in a style property, worked out from measurements of the
  // page.
  const largos = () =>
    pagina
      .locator('.clasificacion li')
      .evaluateAll(filas => filas.map(f => f.style.getPropertyValue('--largo')))
  await mostrar({ modo: 'clasico', n: 8 })
  // Letters change width when their font arrives, so measuring earlier would give a difference
  // that has nothing to do with the window.
  await pagina.evaluate(() => document.fonts.ready)
  const antes = await largos()
  await pagina.setViewportSize({ width: 1024, height: 768 })
  await expect.poll(largos).not.toEqual(antes)
  await pagina.setViewportSize({ width: 1280, height: 720 })
  // Going back to the first size gives the first lengths, so they depend on the window and not on
  // how it got there.
  await expect.poll(largos).toEqual(antes)
})

test('el primer clic acaba lo que se mueve; con todo quieto, pasa a lo siguiente', async () => {
  // Reading also empties the list, so each check sees just what was asked for since the one
  // before.
  const pedidos = () => pagina.evaluate(() => (window as unknown as { pedidos: string[] }).pedidos.splice(0))
  await pararElTiempo()
  await hastaElMarcador()
  // Whatever earlier tests left in the list is thrown away.
  await pedidos()
  await pagina.keyboard.press('ArrowRight')
  await pagina.locator(MOMENTO).waitFor({ state: 'detached' })
  // The key finished the movement and nothing was sent to the server.
  expect(await pedidos()).toEqual([])
  await pagina.keyboard.press('ArrowRight')
  expect(await pedidos()).toEqual(['presentador:siguiente'])
  await pagina.clock.resume()
  await hastaElMarcador()
  // Now time runs and the movement ends without help, so a single key is enough to go on.
  await pagina.locator(MOMENTO).waitFor({ state: 'detached' })
  await pagina.keyboard.press('ArrowRight')
  expect(await pedidos()).toEqual(['presentador:siguiente'])
})

test('la nube se coloca cada dos segundos; entre medias sus palabras solo laten', async () => {
  await pagina.emulateMedia({ reducedMotion: 'no-preference' })
  await pararElTiempo()
  const diapositiva = { ...nuevaDiapositiva('nube'), titulo: '¿Qué tal?' }
  // Each call sends the whole cloud again, words and counts, as a new view of the same question.
  const decir = (...palabras: [texto: string, veces: number][]) =>
    mostrar({
      modo: 'clasico',
      n: 2,
      fase: 'pregunta',
      vista: {
        diapositiva,
        resultados: { tipo: 'palabras', palabras: palabras.map(([texto, veces]) => ({ texto, veces })) },
      },
    })
  const nube = () => pagina.locator('.vupa-nube-palabra').allTextContents()
  await decir(['sol', 3])
  // The first word does not wait for the two seconds: a moment is enough.
  await pagina.clock.runFor(100)
  await expect.poll(nube).toEqual(['sol'])
  await decir(['sol', 3], ['mar', 1])
  await pagina.clock.runFor(1800)
  // At 1.9 seconds the new word has arrived but has no place yet, so the ones on screen do not
  // jump.
  expect(await nube()).toEqual(['sol'])
  await pagina.clock.runFor(200)
  // At 2.1 seconds the cloud is laid out again and both are in it.
  await expect.poll(nube).toEqual(['sol', 'mar'])
  await pagina.clock.resume()
})

test('si solo sube una foto al podio, las demás caben a su lado', async () => {
  // One photo has 2 votes and the other twenty-nine tie at 1, too many to go up with it.
  const fotos = FOTOS.map((f, i) => ({ ...f, votos: i ? 1 : 2 }))
  await mostrar(actividad('foto', { tipo: 'fotos', etapa: 'cerrada', fotos }))
  const fondo = (selector: string) =>
    pagina.locator(selector).evaluate(e => Math.round(e.getBoundingClientRect().bottom))
  // The bottom of the last item is compared with that of its container, both rounded so that
  // fractions of a pixel do not count.
  expect(await fondo('.podio-obras > ul > :last-child')).toBeLessThanOrEqual(await fondo('.podio-obras'))
})

test('si otra persona decide sobre una foto, la tecla que era para ella no decide sobre la siguiente', async () => {
  const diapositiva = { ...nuevaDiapositiva('foto'), ganar: 'validacion' as const }
  // Shows the photos still waiting for a decision. Leaving an id out of the next call is the same
  // as somebody having decided on it.
  const esperan = (...ids: string[]) => {
    const fotos = ids.map(id => ({ id, imagen: 'data:,', votos: 0, estado: 'pendiente' as const }))
    const vista = { diapositiva, resultados: { tipo: 'fotos', etapa: 'subiendo', fotos } as const }
    return mostrar({ modo: 'clasico', n: 3, fase: 'pregunta', vista })
  }
  // Presses the key once and says how many requests came out of it: 0 when it was ignored.
  const juzgar = async () => {
    await pagina.keyboard.press('a')
    return pagina.evaluate(() => (window as unknown as { pedidos: string[] }).pedidos.splice(0).length)
  }
  await pararElTiempo()
  await esperan('1', '2', '3')
  await esperan('2', '3')
  // The first photo has just gone without a key from here, so a press meant for it must not fall
  // on the second.
  expect(await juzgar()).toBe(0)
  // After 350 milliseconds there has been time to see the change, and the key works again.
  await pagina.clock.runFor(350)
  expect(await juzgar()).toBe(1)
  // Tras lo que decide una misma no hay más espera, aunque la vista tarde.
  await pagina.clock.runFor(300)
  await esperan('3')
  await pagina.clock.runFor(50)
  // The view changed 50 milliseconds ago, but 350 have passed since the key pressed here. The wait
  // is not started again by a change one has caused.
  expect(await juzgar()).toBe(1)
  await pagina.clock.resume()
})

test('en una pantalla más alta, las obras que empatan en el podio están enteras', async () => {
  await pagina.setViewportSize({ width: 1024, height: 768 })
  // Two works with 3 votes and two with 2: ties on both steps, the case that takes the most width.
  const obras = FOTOS.slice(0, 4).map((f, i) => ({ ...f, votos: i < 2 ? 3 : 2 }))
  for (const escena of [
    actividad('foto', { tipo: 'fotos', etapa: 'cerrada', fotos: obras }),
    {
      ...actividad('dibujo', { tipo: 'dibujos', dibujos: obras }),
      modo: 'dibuja_vota' as const,
      juego: { etapa: 'podio_dibujo', dibujos: obras },
    },
  ]) {
    await mostrar(escena)
    const enteras = await pagina.locator('.podio-obras figure').evaluateAll(todas =>
      todas.map(e => {
        // Just the sides matter here: a work is whole if it does not go past the left or right
        // edge.
        const { left, right } = e.getBoundingClientRect()
        return left >= 0 && right <= innerWidth
      }),
    )
    expect(enteras).toEqual(obras.map(() => true))
  }
  // Tres sin empate caben, y la llenan, también si una cuarta se queda en la pared
  for (const n of [3, 4]) {
    // Votes go from n down to 1 with no ties, so of four works three go up and one stays below.
    const fotos = FOTOS.slice(0, n).map((f, i) => ({ ...f, votos: n - i }))
    await mostrar(actividad('foto', { tipo: 'fotos', etapa: 'cerrada', fotos }))
    const podio = await pagina.locator('.podio-obras > ol').boundingBox()
    // Fitting is not enough: the podium has to take more than 716.8 of the 1024 pixels.
    expect(podio?.width).toBeGreaterThan(0.7 * 1024)
  }
  await pagina.setViewportSize({ width: 1280, height: 720 })
})

test('mientras se vota, a cada foto le caben su número y sus votos', async () => {
  for (const n of [5, 20, 30]) {
    const fotos = Array.from(
      { length: n },
      (_, i) => ({ ...FOTOS[0], id: `${i}`, votos: 25 }) as FotoResultado,
    )
    await mostrar(actividad('foto', { tipo: 'fotos', etapa: 'votando', fotos }))
    const pies = pagina.locator('.obra > p')
    // The photos have to be in the page first, or an empty list would pass the check below.
    await expect.poll(() => pies.count()).toBe(n)
    // A caption that needs more width than it has is cut, and none may be.
    expect(await pies.evaluateAll(todos => todos.filter(p => p.scrollWidth > p.clientWidth).length)).toBe(0)
  }
})

test('treinta dibujos son tan grandes como pueden, y el pie del papel solo guarda sitio para un nombre', async () => {
  const ver = async (n: number) => {
    // Up to six drawings carry a name and the rest have none, which gives a caption with text and
    // one without.
    const dibujos = FOTOS.slice(0, n).map(({ apodo, ...f }) => ({ ...f, apodo: n < 7 ? apodo : undefined }))
    await mostrar(actividad('dibujo', { tipo: 'dibujos', dibujos }))
    // The image box may not be 4:3, and the drawing is limited by its tighter side. For a box of
    // 200 × 120 the drawing is 160 wide, not 200.
    const medidas = () =>
      pagina
        .locator('.obra > img')
        .evaluateAll(todos => todos.map(e => Math.min(e.clientWidth, (e.clientHeight * 4) / 3)))
    await expect.poll(async () => (await medidas()).length).toBe(n)
    // The smallest drawing as a fraction of the width of the screen.
    return Math.min(...(await medidas())) / 1280
  }
  // At 1280 pixels wide, each of the thirty has to be over 134 wide.
  expect(await ver(30)).toBeGreaterThan(0.105)
  await ver(6)
  const [dibujo, nombre] = await Promise.all(
    ['.obra > img', '.obra b'].map(s => pagina.locator(s).first().boundingBox()),
  )
  // The name starts where the drawing ends or lower, so it does not cover it.
  expect(nombre?.y).toBeGreaterThanOrEqual((dibujo?.y ?? 0) + (dibujo?.height ?? 0))
})

test('mientras se vota cada foto sigue en su sitio y con su número, aunque lleguen de más a menos votadas', async () => {
  const diapositiva = nuevaDiapositiva('foto')
  // The photos are sent from most to least voted, but the number given to each one does not
  // change. It starts at 4, so it cannot be mistaken for the position in the list.
  const votar = (...votos: number[]) =>
    mostrar({
      modo: 'clasico',
      n: 3,
      fase: 'resultados',
      vista: {
        diapositiva,
        resultados: {
          tipo: 'fotos',
          etapa: 'votando',
          fotos: votos
            .map((v, i) => ({
              id: `f${i}`,
              numero: i + 4,
              imagen: 'data:,',
              votos: v,
              estado: 'aprobada' as const,
            }))
            .sort((a, b) => b.votos - a.votos),
        },
      },
    })
  const obras = () => pagina.locator('.obra > p').allInnerTexts()
  await votar(0, 0, 0)
  expect(await obras()).toEqual(['4', '5', '6'])
  await votar(0, 1, 4)
  // They arrive as 6, 5 and 4 and are still shown as 4, 5 and 6. A photo without votes shows just
  // its number.
  expect(await obras()).toEqual(['4', '5\n♥ 1', '6\n♥ 4'])
})

/**
 * Long enough to need more room than a city name; added to the three options alike, so that length
 * does not tell them apart.
 */
const LARGA = ', que es la ciudad más antigua de todo el país'

test.each([
  ['barras', 'no-preference', ''],
  ['barras', 'no-preference', LARGA],
  ['columnas', 'no-preference', ''],
  ['barras', 'reduce', ''],
  ['barras', 'reduce', LARGA],
  ['columnas', 'reduce', ''],
] as const)(
  'hasta el sello, buena y malas son iguales: en %s, con «%s»%s',
  async (grafico, reducedMotion, y) => {
    await pagina.emulateMedia({ reducedMotion })
    // The right one is the second, and the most chosen is the first, so neither order nor votes
    // point at it.
    const opciones = ['Sídney', 'Canberra', 'Perth'].map((texto, i) => ({ id: `${i}`, texto: texto + y }))
    const diapositiva = { ...nuevaDiapositiva('eleccion'), opciones, correctas: ['1'], grafico }
    const errorComun = { clave: '0', texto: 'Sídney', porcentaje: 60, deCada10: 6 }
    const resultados = { tipo: 'conteo' as const, conteo: { 0: 6, 1: 3, 2: 1 }, correctas: ['1'], errorComun }
    await pararElTiempo()
    // The reveal starts from the question, so the question has to be seen first.
    await mostrar({ modo: 'clasico', n: 10, fase: 'pregunta', vista: { diapositiva } })
    await mostrar({ modo: 'clasico', n: 10, fase: 'resultados', vista: { diapositiva, resultados } })
    /** Lo que en ese milisegundo distingue a cada opción, y lo que ya se ha dicho. */
    const en = (ms: number) =>
      pagina.evaluate(t => {
        // Animations are stopped and put at the same instant, which gives that exact moment
        // without depending on how fast the machine is.
        for (const a of document.getAnimations()) {
          a.pause()
          a.currentTime = t
        }
        // One pixel is enough to turn any way of writing a colour into the same four numbers.
        const lienzo = new OffscreenCanvas(1, 1).getContext('2d') as OffscreenCanvasRenderingContext2D
        /** El mismo color puede estar escrito de varias formas. */
        const pintado = (color = '') => {
          // Without clearing, a translucent colour would mix with the one painted before.
          lienzo.clearRect(0, 0, 1, 1)
          lienzo.fillStyle = color
          lienzo.fillRect(0, 0, 1, 1)
          return lienzo.getImageData(0, 0, 1, 1).data.join(' ')
        }
        // Puts together what could give an option away: opacity, colour, weight and size of the
        // text, whether the card is filled like its bar, and the shadows. Two equal strings mean
        // two options that look the same.
        const aspecto = (li: Element) => {
          const [ficha, barra, texto] = [
            '.ficha-resultado',
            '.vupa-barra',
            '.texto-opcion, .etiqueta-columna',
          ].map(s => getComputedStyle(li.querySelector(s) as Element))
          const plena = ficha?.backgroundColor === barra?.backgroundColor
          // A shadow with every measure at zero is the same to the eye as having none.
          const sombras = [ficha, barra].map(e => / 0px 0px 0px 0px$|none/.test(e?.boxShadow ?? ''))
          return [
            getComputedStyle(li).opacity,
            pintado(texto?.color),
            texto?.fontWeight,
            texto?.fontSize,
            plena,
            ...sombras,
          ].join()
        }
        const visibles = (selector: string) =>
          [...document.querySelectorAll(selector)].filter(e =>
            e.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
          )
        const filas = visibles('.conteo-barras > li, .conteo-columnas > li').map(aspecto)
        // One single look among the options means nothing tells them apart. The labels with the
        // result and the common mistake count as already said.
        return { aspectos: new Set(filas).size, dicho: visibles('.chip-resultado, .error-comun').length }
      }, ms)
    // With reduced motion there are no stages in between, so the start is the only instant to
    // check.
    for (const ms of reducedMotion === 'reduce' ? [0] : [0, 700, 1450])
      expect(await en(ms), `${ms} ms`).toEqual({ aspectos: 1, dicho: 0 })
    // By then the right one looks different from the two wrong ones, and the label and the common
    // mistake are visible.
    if (reducedMotion === 'no-preference') expect(await en(3190)).toEqual({ aspectos: 2, dicho: 2 })
    await pagina.clock.resume()
    // However it gets there, the end is the same with and without movement.
    await expect.poll(() => en(9999)).toEqual({ aspectos: 2, dicho: 2 })
    await pagina.emulateMedia({ reducedMotion: 'reduce' })
  },
)

const COSAS = ['Ebro', 'Tajo', 'Duero'].map((texto, i) => ({ id: `${i}`, texto }))
/**
 * A plain 16 × 9 sheet written in place, so the background needs no request.
 */
const LAMINA = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="16" height="9"/>')}`
/** Lo que la sala ha respondido es siempre lo mismo; la buena, la de `i`. */
const CON_LA_BUENA: Record<TiposCon<{ familia: 'reto' }>, (i: 0 | 1) => [campos: object, Resultados]> = {
  // The two options that can be right have 4 votes each, so the bars cannot say which one it is.
  eleccion: i => {
    const correctas = [`${i}`]
    return [
      { opciones: COSAS, correctas },
      { tipo: 'conteo', conteo: { 0: 4, 1: 4, 2: 2 }, correctas },
    ]
  },
  // Five and five: the split is the same whichever one is right.
  verdadero_falso: i => {
    const correctas = [i ? 'v' : 'f']
    return [{ correcta: i === 1 }, { tipo: 'conteo', conteo: { v: 5, f: 5 }, correctas }]
  },
  // The three texts have been written the same number of times, and just the mark of the right one
  // moves.
  escribe: i => {
    const agrupado = COSAS.map(({ id, texto }) => ({ texto, veces: 4, correcta: id === `${i}` }))
    return [{ aceptadas: [COSAS[i]?.texto] }, { tipo: 'textos', textos: [], agrupado }]
  },
  // The right order is the list or the list reversed, while the scores of the room stay as they
  // are.
  ordenar: i => {
    const elementos = i ? COSAS : COSAS.toReversed()
    const correcto = elementos.map(e => e.id)
    return [{ elementos }, { tipo: 'orden', puntuacion: { 0: 9, 1: 6, 2: 3 }, correcto }]
  },
  // The right value goes from 30 to 70, and both are among the values given, so neither is odd on
  // the line.
  deslizador: i => {
    const buena = { correcto: i ? 70 : 30, tolerancia: 5 }
    return [
      { min: 0, max: 100, ...buena },
      { tipo: 'numerico', valores: [10, 30, 70], media: 36.7, ...buena },
    ]
  },
  // The same three pins for both zones. Around 0.3 the zone takes in 0.3 and 0.4, two of three or
  // 67; around 0.7 it takes in one, 33.
  pin: i => {
    const zonaCorrecta = { x: i ? 0.7 : 0.3, y: 0.5, radio: 0.1 }
    const pines = [0.3, 0.4, 0.7].map(x => ({ x, y: 0.5 }))
    return [
      { imagenFondo: LAMINA, zonaCorrecta },
      { tipo: 'pines', pines, zonaCorrecta, aciertos: i ? 33 : 67 },
    ]
  },
}

test.each(Object.entries(CON_LA_BUENA))(
  'hasta la luz, en «%s» nada dice cuál es la buena',
  async (tipo, con) => {
    // Time stands still so that the calm before the reveal does not end while it is being
    // measured.
    await pararElTiempo()
    /** Lo que se ve: el sitio de cada cosa, y lo que dice. */
    const ver = async (i: 0 | 1) => {
      const [campos, resultados] = con(i)
      // The id is fixed because new slides may get different ones, and that must not be what
      // separates the two runs.
      const diapositiva = { ...nuevaDiapositiva(tipo as TipoDiapositiva), id: 'd', ...campos } as Diapositiva
      // A room of its own for each variant, so that the second does not carry on from the first.
      const escena = { modo: 'clasico', n: 2, sala: `${tipo} ${i}` } as const
      await mostrar({ ...escena, fase: 'pregunta', vista: { diapositiva } })
      await mostrar({ ...escena, fase: 'resultados', vista: { diapositiva, resultados } })
      // Looks at elements with nothing inside them, within the results still in calm. Each becomes
      // its text and its rounded box, sorted so that the order in the page does not matter.
      return pagina.locator('[data-calma="resultado"] .escenario-area *').evaluateAll(todas => {
        for (const a of document.getAnimations()) a.finish()
        return todas
          .filter(e => !e.childElementCount)
          .filter(e => e.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
          .map(e => ({ texto: e.textContent, caja: e.getBoundingClientRect() }))
          .filter(({ caja }) => caja.width * caja.height)
          .map(({ texto, caja: c }) => [texto, ...[c.x, c.y, c.width, c.height].map(Math.round)].join(' '))
          .sort()
      })
    }
    const una = await ver(0)
    // Two empty lists would be equal too, so there has to be something on screen for the
    // comparison to mean anything.
    expect(una).not.toEqual([])
    // Same texts in the same places with the other answer as the right one: nothing has given it
    // away yet.
    expect(await ver(1)).toEqual(una)
    await pagina.clock.resume()
  },
)
