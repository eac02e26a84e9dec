/** La diapositiva de la pantalla grande, en un navegador: se escribe encima, se mueve, cabe y se lee. */
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { ahora } from '#shared/ahora'
import { type DiapositivaDe, TIPOS } from '#shared/diapositivas'
import type { Resultados } from '#shared/resultados'
import { ID_TEMA_PRO, TEMAS_GALERIA } from '#shared/temas'
import type { Escena } from './escenario'
import { montar } from './montaje'
import { abrirNavegador, problemasDeAcceso } from './navegador'

let abierto: Browser
let pagina: Page
let montaje: Awaited<ReturnType<typeof montar>>
async function abrirPagina() {
  pagina = await abierto.newPage({ viewport: { width: 1280, height: 720 }, reducedMotion: 'reduce' })
  await pagina.setContent('<!doctype html><html lang="es"><title>Escenario</title><body>')
  await pagina.addStyleTag({ content: montaje.estilos })
  await pagina.addScriptTag({ content: montaje.guion })
}
beforeAll(async () => {
  ;[montaje, abierto] = await Promise.all([montar('pruebas/escenario.tsx'), abrirNavegador()])
  await abrirPagina()
})
afterAll(() => abierto?.close())

interface Ventana {
  mostrar: (escenas: Escena[]) => void
  diapositiva: unknown
  llamadas: unknown[][]
}
const mostrar = (...escenas: Escena[]) =>
  pagina.evaluate(e => (window as unknown as Ventana).mostrar(e), escenas)
const diapositiva = <T>() => pagina.evaluate(() => (window as unknown as Ventana).diapositiva) as Promise<T>
const llamadas = () => pagina.evaluate(() => (window as unknown as Ventana).llamadas.splice(0))
const boton = (name: string) => pagina.getByRole('button', { name, exact: true })

test('una pregunta se escribe sobre la propia diapositiva', async () => {
  await mostrar({ tipo: 'eleccion', fase: 'previa', edita: true, campos: { id: 'd1', subtitulo: 'Fuera' } })
  await pagina.locator('#escenario-titulo-d1').focus()
  await pagina.evaluate(() => document.execCommand('insertText', false, '¿Dos\nlíneas?'))
  await pagina.getByLabel('Texto de apoyo (opcional)').fill('')
  await boton('Añadir opción').click()
  await expect.poll(() => pagina.evaluate(() => document.activeElement?.ariaLabel)).toBe('Opción E')
  await pagina.keyboard.type('La buena')
  await pagina.getByRole('radio', { name: 'Opción E es correcta' }).click()

  const d = await diapositiva<DiapositivaDe<'eleccion'>>()
  expect([d.titulo, d.opciones.at(-1)?.texto, d.correctas]).toEqual([
    '¿Dos líneas?',
    'La buena',
    [d.opciones.at(-1)?.id],
  ])
  expect(d).not.toHaveProperty('subtitulo')

  await boton('Quitar Opción E').click()
  await boton('Quitar').click()
  expect((await diapositiva<DiapositivaDe<'eleccion'>>()).correctas).toEqual([])
  await boton('Quitar Opción A').click()
  await boton('Quitar Opción A').click()
  expect(await pagina.getByRole('button', { name: /^Quitar/ }).count()).toBe(0)
})

test.each([
  ['ordenar', 'Elemento 1', 'elementos'],
  ['ranking', 'Opción 1', 'opciones'],
  ['escala', 'Afirmación 1', 'afirmaciones'],
  ['cuadrante', 'Elemento 1', 'elementos'],
] as const)('en «%s», «%s» se guarda en sus %s', async (tipo, fila, campo) => {
  await mostrar({ tipo, fase: 'previa', edita: true })
  await pagina.getByRole('textbox', { name: fila }).fill('Esto')
  expect(await diapositiva()).toMatchObject({
    [campo]: expect.arrayContaining([{ id: expect.any(String), texto: 'Esto' }]),
  })
})

test('una nota se arrastra; si la sala no lo acepta, vuelve a su sitio', async () => {
  await mostrar({ tipo: 'pizarra', fase: 'resultados', n: 4 })
  const nota = (i: number) => pagina.locator('.nota-pizarra').nth(i)
  const centro = async (i: number) => {
    const { x, y, width, height } = (await nota(i).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
    return [x + width / 2, y + height / 2] as const
  }
  const arrastrar = async (desde: readonly [number, number], hasta: readonly [number, number]) => {
    await pagina.mouse.move(...desde)
    await pagina.mouse.down()
    await pagina.mouse.move(...hasta, { steps: 4 })
    await pagina.mouse.up()
  }
  await nota(0).click()
  expect(await llamadas()).toEqual([])

  const antes = await centro(0)
  await arrastrar(antes, [antes[0] + 60, antes[1] + 30])
  expect(await llamadas()).toMatchObject([['mover', 'sim-0', expect.any(Number), expect.any(Number), null]])
  await expect.poll(async () => Math.round((await centro(0))[1])).toBe(Math.round(antes[1]))

  await arrastrar(antes, await centro(1))
  expect((await llamadas())[0]?.slice(0, 3)).toEqual(['agrupar', 'sim-0', 'sim-1'])

  await nota(2).focus()
  await pagina.keyboard.press('ArrowDown')
  expect((await llamadas())[0]?.slice(0, 2)).toEqual(['mover', 'sim-2'])

  // La del borde se pinta más adentro, y de ahí se coge.
  const resultados: Resultados = {
    tipo: 'notas',
    etapa: 'cerrada',
    grupos: [],
    notas: [
      {
        id: 'sola',
        texto: 'Café',
        x: 0.03,
        y: 0.03,
        color: 'limon',
        autor: null,
        votos: 0,
        grupoId: null,
        zonaId: null,
      },
    ],
  }
  await mostrar({ tipo: 'pizarra', fase: 'resultados', resultados })
  const [x, y] = await centro(0)
  await pagina.mouse.move(x, y)
  await pagina.mouse.down()
  await pagina.mouse.move(x + 40, y + 40, { steps: 4 })
  await expect.poll(async () => (await centro(0)).map(Math.round)).toEqual([x + 40, y + 40].map(Math.round))
  await pagina.mouse.up()
  await llamadas()
})

test('quien presenta juzga las fotos con la A y la X, y al escribir no', async () => {
  const foto = { id: 'f1', imagen: 'data:,', votos: 0, estado: 'pendiente' as const }
  await mostrar(
    {
      tipo: 'foto',
      fase: 'pregunta',
      campos: { ganar: 'validacion' },
      resultados: { tipo: 'fotos', etapa: 'subiendo', fotos: [foto] },
    },
    { tipo: 'sondeo', fase: 'previa', edita: true },
  )
  await pagina.getByRole('textbox', { name: 'Opción A' }).focus()
  await pagina.keyboard.press('a')
  await pagina.getByRole('button', { name: 'Rechazar la foto n.º 1' }).focus()
  await pagina.keyboard.press('a')
  await pagina.keyboard.press('X')
  expect(await llamadas()).toEqual([
    ['validar', 'f1', true],
    ['validar', 'f1', false],
  ])
})

test('de muchos hallazgos a la vez se anuncia el más nuevo', async () => {
  const t = ahora()
  const ultimos = [5, 4, 3, 2, 1].map(n => ({ quien: 'Ana', pista: `Pista ${n}`, en: t + n }))
  await mostrar({
    tipo: 'busqueda',
    fase: 'pregunta',
    resultados: { tipo: 'busqueda', pistas: [], marcador: [], ultimos },
    reloj: { terminaEn: null, ahora: t, recibidoEn: t },
  })
  await pagina.locator('.vupa-aviso').first().waitFor()
  expect(await pagina.locator('.vupa-aviso b').allTextContents()).toEqual(['Pista 5'])
})

test('lo repartido se lee en medio de su color, también si la hoja común llega después que la suya', async () => {
  await mostrar({ tipo: 'reparte100', fase: 'resultados', n: 12 })
  const comun = await pagina.addStyleTag({ path: 'src/components/resultados/resultados.css' })
  const lejos = await pagina.locator('.vupa-barra-reparto').evaluateAll(partes =>
    partes.map(parte => {
      const letras = document.createRange()
      letras.selectNodeContents(parte)
      const [cifra, color] = [letras, parte].map(e => e.getBoundingClientRect()) as [DOMRect, DOMRect]
      return Math.max(
        Math.abs(cifra.left + cifra.right - color.left - color.right),
        Math.abs(cifra.top + cifra.bottom - color.top - color.bottom),
      )
    }),
  )
  await comun.evaluate(hoja => (hoja as HTMLElement).remove())
  expect(lejos).toHaveLength(3)
  expect(Math.max(...lejos)).toBeLessThan(4)
})

test('en el muro de respuestas cada tarjeta se ve entera, la última siempre, y se lee cuántas hay', async () => {
  const llegan = (cuantas: number) => {
    const textos = Array.from({ length: cuantas }, (_, i) => ({
      id: `t${i}`,
      texto: i % 3 ? `Respuesta ${i}` : `${LARGO} ${i}`,
      apodo: 'W'.repeat(20),
    }))
    const resultados: Resultados = { tipo: 'textos', textos, agrupado: [{ texto: 'x', veces: 1 }] }
    return mostrar({ clave: 'muro', tipo: 'abierta', fase: 'resultados', resultados })
  }
  const tarjetas = pagina.locator('.tarjeta-muro')
  for (const cuantas of [1, 3, 30, 31, 300]) {
    await llegan(cuantas)
    await tarjetas.filter({ hasText: RegExp(`\\b${cuantas - 1}—`) }).waitFor()
    const cortadas = await tarjetas.evaluateAll(todas => {
      const muro = document.querySelector('.muro-quieto')?.getBoundingClientRect() as DOMRect
      return todas.filter(t => {
        const { right, bottom } = t.getBoundingClientRect()
        const seSale = t.scrollWidth > t.clientWidth || t.scrollHeight > t.clientHeight
        return seSale || right > muro.right + 1 || bottom > muro.bottom + 1
      }).length
    })
    expect(cortadas).toBe(0)
    expect(await pagina.locator('.muro-cuantas').innerText()).toMatch(RegExp(`^${cuantas}\\s+respuesta`))
  }
})

test.each(['escribe', 'dibujo', 'deslizador'] as const)(
  'en «%s» se ve que llega una respuesta, y no qué dice',
  async tipo => {
    const asistencia = { respondidas: 2, participantes: 3 }
    await mostrar({ tipo, fase: 'pregunta', campos: { puntos: 1000 }, n: 2, asistencia })
    const asientos = pagina.locator('.asientos > li')
    expect([await asientos.count(), await pagina.locator('.asiento-ocupado').count()]).toEqual([3, 2])
    expect((await asientos.allTextContents()).join('')).toBe('')
    expect(await pagina.locator('.escritas, .obra, .numerico').count()).toBe(0)
  },
)

test('por larga que sea su unidad, un deslizador tiene carril', async () => {
  const campos = { min: -1e6, max: 1e6, unidad: 'W'.repeat(20), puntos: 1000 }
  await mostrar({ tipo: 'deslizador', fase: 'pregunta', campos })
  expect((await pagina.locator('.deslizador-carril').boundingBox())?.width).toBeGreaterThan(0.25 * 1280)
})

const IMAGEN = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"/>'

test('junto a una imagen, un deslizador conserva su carril, y su respuesta no tapa nada', async () => {
  const campos = { min: 100, max: 300, correcto: 206, unidad: 'huesos', puntos: 1000, imagen: IMAGEN }
  await mostrar({ tipo: 'deslizador', fase: 'pregunta', campos })
  expect((await pagina.locator('.deslizador-carril').boundingBox())?.width).toBeGreaterThan(0.1 * 1280)
  await mostrar({ tipo: 'deslizador', fase: 'resultados', campos, n: 24 })
  const resumen = await pagina.locator('.numerico-resumen').evaluate(e => {
    const marca = document.createRange()
    marca.selectNodeContents(e)
    return marca.getBoundingClientRect().right
  })
  expect(resumen).toBeLessThan((await pagina.locator('.numerico-cartel').boundingBox())?.x ?? 0)
})

test('las fotos que se votan se ven todas, enteras y tan grandes como caben', async () => {
  const votar = (n: number) => {
    const fotos = Array.from({ length: n }, (_, i) => ({
      id: `f${i}`,
      imagen: IMAGEN,
      votos: 0,
      estado: 'aprobada' as const,
    }))
    return mostrar({
      tipo: 'foto',
      fase: 'resultados',
      resultados: { tipo: 'fotos', etapa: 'votando', fotos },
    })
  }
  const cajas = () =>
    pagina
      .locator('.obra')
      .evaluateAll(obras => obras.map(o => o.getBoundingClientRect().toJSON() as DOMRect))
  for (const [n, minimo] of [
    [2, 350],
    [14, 140],
    [300, 35],
  ] as const) {
    await votar(n)
    const todas = await cajas()
    expect(todas).toHaveLength(n)
    expect(Math.min(...todas.map(c => c.width))).toBeGreaterThan(minimo)
    expect(Math.max(...todas.map(c => c.bottom))).toBeLessThan(650)
  }
})

test('las pistas de una búsqueda se ven todas, con su nombre entero', async () => {
  for (const n of [5, 9, 20, 30]) {
    const pistas = Array.from({ length: n }, (_, i) => ({
      id: `k${i}`,
      nombre: i % 2 ? 'Responsabilidad' : 'El árbol del parque',
      encontradas: i % 3,
    }))
    const marcador = pistas
      .slice(0, 8)
      .map((p, i) => ({ ...p, nombre: 'W'.repeat(20), avatar: '🦊', puntos: 900 - i }))
    const resultados: Resultados = { tipo: 'busqueda', pistas, marcador, ultimos: [] }
    await mostrar({ clave: `caza ${n}`, tipo: 'busqueda', fase: 'pregunta', resultados })
    await pagina.evaluate(() => document.fonts.ready)
    expect(await pagina.locator('.cabe[data-rebosa]').count()).toBe(0)
    const cortadas = await pagina
      .locator('.pista-nombre .palabras-enteras')
      .evaluateAll(todos => todos.filter(e => e.scrollWidth > e.clientWidth + 1).length)
    expect(cortadas).toBe(0)
  }
})

const LARGO = 'Una opción muy larga que ocupa exactamente setenta y cinco letras, ni más.'
const largas = (n: number) => Array.from({ length: n }, (_, i) => ({ id: `o${i}`, texto: LARGO }))
const campos = {
  titulo: `${LARGO} ${LARGO} Y un final`,
  subtitulo: LARGO,
  opciones: largas(6),
  elementos: largas(6),
  afirmaciones: largas(6),
}

const conImagenes = { ...campos, opciones: campos.opciones.map(o => ({ ...o, imagen: IMAGEN })) }

const enDosLineas = Object.fromEntries(
  ['elementos', 'opciones'].map(campo => [
    campo,
    largas(4).map(o => ({ ...o, texto: 'Vuelve al mar por un río' })),
  ]),
)

test('el código y el QR están enteros, diga lo que diga el título', async () => {
  await pagina.setViewportSize({ width: 1280, height: 720 })
  for (const titulo of ['', campos.titulo, `${LARGO} ${LARGO} ${LARGO} ${LARGO}`, 'W'.repeat(160)]) {
    await mostrar({
      tipo: 'contenido',
      fase: 'pregunta',
      campos: { diseno: 'unirse', titulo, subtitulo: LARGO },
    })
    await pagina.evaluate(() => document.fonts.ready)
    const fuera = await pagina
      .locator('.codigo-qr, .tarjeta-textos > *')
      .evaluateAll(todos =>
        todos
          .map(e => e.getBoundingClientRect())
          .filter(c => c.top < 0 || c.bottom > innerHeight || c.left < 0 || c.right > innerWidth),
      )
    expect(fuera).toEqual([])
  }
})

test('lo que falta por escribir se dice en el editor, no en la sala', async () => {
  const textos = async (tipo: 'eleccion' | 'contenido', edita: boolean) => {
    await mostrar({ tipo, fase: edita ? 'previa' : 'pregunta', edita, campos: { titulo: '' } })
    return pagina.getByRole('heading').count()
  }
  for (const tipo of ['eleccion', 'contenido'] as const)
    expect([await textos(tipo, true), await textos(tipo, false)]).toEqual([1, 0])
})

const FASES = ['previa', 'pregunta', 'resultados'] as const

/** Los que, repetidos, tienen que caber al lado de la otra vez. */
const COMPARADOS = ['eleccion', 'sondeo', 'escala', 'ordenar', 'ranking', 'deslizador', 'reparte100'] as const

test.each(FASES)('en «%s» todo cabe, igual en un proyector que en una tarjeta', async fase => {
  for (const [width, n, imagen] of [
    [1280, 12, undefined],
    [1280, 1, IMAGEN],
    [300, 12, undefined],
  ] as const) {
    await pagina.setViewportSize({ width, height: 720 })
    const escenas: Escena[] = TIPOS.map(tipo => ({ tipo, fase, campos: { ...campos, imagen }, n }))
    escenas.push({ tipo: 'eleccion', fase, campos: { ...conImagenes, imagen }, n })
    for (const tipo of ['ordenar', 'ranking'] as const) escenas.push({ tipo, fase, campos: enDosLineas, n })
    if (fase === 'resultados')
      escenas.push(...COMPARADOS.map(tipo => ({ tipo, fase, campos, n, repetida: true })))
    await mostrar(...escenas)
    await pagina.evaluate(() => document.fonts.ready)
    const rebosan = await pagina
      .locator('.escenario-lienzo')
      .evaluateAll(lienzos =>
        lienzos.flatMap((l, i) =>
          [...l.querySelectorAll('.cabe, .orden-ficha')].some(c => c.scrollHeight > 1.02 * c.clientHeight)
            ? i
            : [],
        ),
      )
    expect(rebosan.map(i => `${i}: ${escenas[i]?.tipo} a ${width} con ${n}`)).toEqual([])
  }
})

test('la imagen de la pregunta sigue mientras llegan las respuestas, y al cerrar un sondeo no se mueve', async () => {
  await pagina.setViewportSize({ width: 1280, height: 720 })
  const resultados: Resultados = { tipo: 'conteo', conteo: { o0: 9, o1: 21 } }
  for (const opciones of [largas(6), largas(2).map(o => ({ ...o, texto: 'Un lobo' }))]) {
    const cajas = async (tipo: 'sondeo' | 'eleccion', fase: 'pregunta' | 'resultados') => {
      const campos = { titulo: '¿Qué animal es este?', imagen: IMAGEN, opciones }
      await mostrar({ tipo, fase, campos, resultados })
      await pagina.evaluate(() => document.fonts.ready)
      return Promise.all(['.escenario-imagen', '.conteo-barras'].map(s => pagina.locator(s).boundingBox()))
    }
    const [imagen, barras] = await cajas('eleccion', 'resultados')
    expect(imagen?.width).toBeGreaterThan(0.3 * 1280)
    expect((imagen?.x ?? 0) + (imagen?.width ?? 0)).toBeLessThan(barras?.x ?? 0)
    expect(await cajas('sondeo', 'resultados')).toEqual(await cajas('sondeo', 'pregunta'))
  }
})

test('entre respuestas largas la buena es lo mayor bajo la pregunta', async () => {
  await pagina.setViewportSize({ width: 1280, height: 720 })
  const letras = (selector: string) =>
    pagina
      .locator(selector)
      .evaluateAll(textos => textos.map(t => Math.round(Number.parseFloat(getComputedStyle(t).fontSize))))
  for (const [n, correctas, minima] of [
    [2, ['o0'], 0.027],
    [4, ['o0'], 0.027],
    [6, ['o0'], 0.027],
    [6, ['o0', 'o2', 'o3'], 0.018],
  ] as const) {
    const opciones = largas(n)
    const conteo = { o0: 9, o1: 21 }
    const errorComun = { clave: 'o1', texto: LARGO, deCada10: 7, porcentaje: 70 }
    await mostrar({
      tipo: 'eleccion',
      fase: 'resultados',
      campos: { titulo: campos.titulo, opciones },
      resultados: { tipo: 'conteo', conteo, correctas: [...correctas], errorComun },
    })
    await pagina.evaluate(() => document.fonts.ready)
    const [buena = 0] = await letras('.opcion-acertada .texto-opcion')
    const demas = [
      ...(await letras('.opcion-fallada .texto-opcion')),
      ...(await letras('.chip-resultado, .error-comun')),
    ]
    expect(buena).toBeGreaterThanOrEqual(minima * 1280)
    expect(buena).toBeGreaterThan(Math.max(...demas))
  }
})

test.each([
  ['Sí No', 0.15],
  ['Piedra Papel Tijera', 0.07],
  ['1969 1972 1959 1981', 0.08],
  ['Júpiter Marte Tierra Venus Urano Saturno', 0.05],
])('unas respuestas cortas son tan grandes como su ficha permite: %s', async (textos, minima) => {
  await pagina.setViewportSize({ width: 1280, height: 720 })
  const opciones = textos.split(' ').map((texto, i) => ({ id: `o${i}`, texto }))
  await mostrar({ tipo: 'eleccion', fase: 'pregunta', campos: { titulo: '¿Cuál?', opciones } })
  await pagina.evaluate(() => document.fonts.ready)
  const letras = await pagina
    .locator('.ficha-respuesta .palabras-enteras > span')
    .evaluateAll(todos => todos.map(t => Number.parseFloat(getComputedStyle(t).fontSize)))
  expect(Math.min(...letras)).toBeGreaterThan(minima * 1280)
})

test('bajo una imagen, una palabra ancha se escribe más pequeña antes que partirse', async () => {
  await pagina.setViewportSize({ width: 1280, height: 720 })
  for (const n of [2, 4, 6]) {
    const opciones = Array.from({ length: n }, (_, i) => ({
      id: `o${i}`,
      texto: 'W'.repeat(20),
      imagen: IMAGEN,
    }))
    await mostrar({ tipo: 'eleccion', fase: 'pregunta', campos: { opciones } })
    await pagina.evaluate(() => document.fonts.ready)
    const lineas = await pagina.locator('.opciones-imagen .palabras-enteras > span').evaluateAll(textos =>
      textos.map(t => {
        const letras = document.createRange()
        letras.selectNodeContents(t)
        return letras.getClientRects().length
      }),
    )
    expect(lineas).toEqual(opciones.map(() => 1))
  }
})

test('las imágenes de las respuestas siguen siendo grandes por mucho que haya que leer', async () => {
  await pagina.setViewportSize({ width: 1280, height: 720 })
  for (const [n, alto] of [
    [2, 290],
    [4, 180],
    [6, 100],
  ] as const) {
    const opciones = largas(n).map(o => ({ ...o, texto: o.texto.slice(0, 60), imagen: IMAGEN }))
    await mostrar({ tipo: 'eleccion', fase: 'pregunta', campos: { titulo: '¿Cuál?', opciones } })
    await pagina.evaluate(() => document.fonts.ready)
    const altos = await pagina.locator('.opciones-imagen img').evaluateAll(i => i.map(i => i.clientHeight))
    expect(Math.min(...altos)).toBeGreaterThanOrEqual(alto)
  }
})

test('una imagen que llega tarde también cabe, con lo que hay que leer bajo ella', async () => {
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="300" height="400"/>'
  let soltar = () => {}
  const llega = new Promise<void>(listo => {
    soltar = listo
  })
  await pagina.route('http://sala.test/*', async ruta => {
    await llega
    await ruta.fulfill({ contentType: 'image/svg+xml', body })
  })
  const opciones = largas(4).map(o => ({ ...o, imagen: `http://sala.test/${o.id}` }))
  await mostrar({ tipo: 'eleccion', fase: 'pregunta', campos: { titulo: '¿Cuál?', opciones } })
  await pagina.evaluate(() => new Promise(dos => requestAnimationFrame(() => requestAnimationFrame(dos))))
  soltar()
  await pagina.waitForFunction(() => [...document.images].every(i => i.complete && i.naturalHeight > 0))
  const sobra = () => pagina.locator('.escenario-area').evaluate(a => a.scrollHeight - a.clientHeight)
  await expect.poll(sobra).toBeLessThan(2)
})

test('las fichas de la casa son las mismas en todos los temas que no traen otras', async () => {
  const temas = TEMAS_GALERIA.flatMap((t, i) => (t.marca.coloresRespuestas ? [] : i))
  const opciones = largas(6).map((o, i) => ({ ...o, texto: `${i}` }))
  await mostrar(
    ...temas.map(tema => ({ tipo: 'eleccion', fase: 'pregunta', campos: { opciones }, tema }) as const),
  )
  const colores = await pagina
    .locator('.ficha-respuesta')
    .evaluateAll(fichas => fichas.map(f => getComputedStyle(f).backgroundColor))
  expect(colores).toHaveLength(6 * temas.length)
  expect(new Set(colores).size).toBe(6)
})

const TITULOS = { corto: '¿Cuál?', largo: campos.titulo }

test.each(['fiesta', 'pro'] as const)(
  'en «%s» cada respuesta se ve entera, con imagen y sin ella',
  async ambiente => {
    const tema = ambiente === 'pro' ? TEMAS_GALERIA.findIndex(t => t.id === ID_TEMA_PRO) : 0
    const escenas = [2, 3, 4, 5, 6].flatMap(n =>
      [undefined, IMAGEN].flatMap(imagen =>
        Object.values(TITULOS).map(titulo => {
          const opciones = largas(n).map(o => (titulo === TITULOS.corto ? { ...o, texto: 'Urano' } : o))
          return {
            tipo: 'eleccion',
            fase: 'pregunta',
            campos: { titulo, imagen, opciones },
            tema,
            ambiente,
          } as const
        }),
      ),
    )
    for (const [width, height] of [
      [1280, 720],
      [1920, 1080],
    ] as const) {
      await pagina.setViewportSize({ width, height })
      await mostrar(...escenas)
      await pagina.evaluate(() => document.fonts.ready)
      const enteras = await pagina.locator('.escenario-lienzo').evaluateAll(lienzos =>
        lienzos.map(l => {
          const sitio = l.querySelector('.escenario-area')?.getBoundingClientRect() ?? new DOMRect()
          return [...l.querySelectorAll('.ficha-respuesta')].filter(f => {
            const { top, bottom, left, right } = f.getBoundingClientRect()
            const dentro = top >= sitio.top - 1 && bottom <= sitio.bottom + 1
            return dentro && left < right && f.scrollHeight <= f.clientHeight + 1
          }).length
        }),
      )
      expect(enteras).toEqual(escenas.map(e => e.campos.opciones.length))
    }
  },
)

test.each(TEMAS_GALERIA.map((t, i) => [t.nombre, i] as const))('todo se lee en «%s»', async (_, tema) => {
  await mostrar(
    ...TIPOS.map(tipo => ({ tipo, fase: 'resultados' as const, campos: { titulo: tipo }, n: 12, tema })),
  )
  expect(await problemasDeAcceso(pagina, { runOnly: ['wcag2a', 'wcag2aa'] })).toEqual([])
})

test('lo primero que se ve en una página ya se mide con su letra', async () => {
  const resultados: Resultados = { tipo: 'palabras', palabras: [{ texto: 'W'.repeat(20), veces: 1 }] }
  for (const ambiente of ['fiesta', 'pro'] as const) {
    await pagina.close()
    await abrirPagina()
    await mostrar({ tipo: 'nube', fase: 'resultados', ambiente, resultados })
    const palabra = pagina.locator('.vupa-nube-palabra')
    await palabra.waitFor()
    await pagina.evaluate(() => document.fonts.ready)
    const { width = 0 } = (await palabra.boundingBox()) ?? {}
    expect(width).toBeGreaterThan(0.8 * 1280)
    expect(width).toBeLessThan(0.93 * 1280)
  }
})
