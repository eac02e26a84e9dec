/** El móvil, con lo que la sala le enseña de verdad: cabe, se lee y se usa también con teclado. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { ahora } from '#shared/ahora'
import type { Diapositiva, DiapositivaDe, Opcion } from '#shared/diapositivas'
import { MODOS } from '#shared/modos'
import type { EstadoFoto, Respuesta } from '#shared/respuestas'
import type { InfoSesion } from '#shared/sesion'
import type { Ambiente } from '#shared/temas'
import type { DiapositivaPublica, VistaParticipante } from '#shared/vistas'
import { votar } from '../server/sesiones/aportaciones'
import { cerrarRespuestas } from '../server/sesiones/charla'
import { cerrarVotacion, revelar, siguiente } from '../server/sesiones/flujo'
import { accionModo } from '../server/sesiones/juego'
import type { ParticipanteVivo } from '../server/sesiones/participante'
import { siguienteParticipante } from '../server/sesiones/ritmo'
import { quiz, sala, sondeo } from '../server/sesiones/sala-de-prueba'
import type { Movil } from './movil'
import { enviadas, montarMoviles, mostrar, preguntada } from './moviles'
import { LETRA_DOBLE, problemasDeAcceso, textosCortados } from './navegador'
import { DIAPOSITIVAS, RONDAS } from './rondas'

/** Lo que la página de prueba deja hacer desde aquí. */
declare const movil: Movil
const abrir = montarMoviles()
const abrirConLetraDoble = montarMoviles(LETRA_DOBLE)

const LARGO = 'Rechtsschutzversicherungsgesellschaften y otras palabras que no caben 🚢 aquí'
const largas = (lista: Opcion[]) => lista.map(o => ({ ...o, texto: LARGO }))
const imagen = (ancho: number, alto: number) =>
  `data:image/svg+xml;base64,${btoa(`<svg xmlns="http://www.w3.org/2000/svg" width="${ancho}" height="${alto}"/>`)}`
const VERTICAL = imagen(9, 16)
/** Con los textos más largos que alguien escribiría. */
const alargada = (d: Diapositiva): Diapositiva => ({
  ...d,
  titulo: `${LARGO}. ${LARGO}`,
  subtitulo: LARGO,
  ...('opciones' in d && { opciones: largas(d.opciones) }),
  ...('elementos' in d && { elementos: largas(d.elementos) }),
  ...('afirmaciones' in d && { afirmaciones: largas(d.afirmaciones) }),
  ...(d.tipo === 'deslizador' && { unidad: 'W'.repeat(20) }),
})

/** Lo que una persona ve de principio a fin; lo que en cada diapositiva es igual, una vez. */
function partida(ambiente: Ambiente): VistaParticipante[] {
  const { s, entrar, responde, ve } = sala(
    RONDAS.map(({ d }) => alargada(d)),
    {
      juego: 'mas_cercano',
      comodines: true,
      ajustes: {
        ambiente,
        equipos: { activo: true, numero: 2 },
        preguntasAbiertas: true,
        marca: { logo: imagen(300, 100) },
      },
    },
  )
  const ana = entrar('W'.repeat(20))
  entrar('Leo')
  const vistas = new Map<string, VistaParticipante>()
  const mirar = () => {
    const vista = { ...ve(ana), ahora: ahora() }
    const enviada = vista.fase === 'pregunta' && vista.miRespuesta
    const propia = !enviada && (vista.fase === 'pregunta' || vista.fase === 'resultados')
    const que = enviada ? 'enviada' : propia ? vista.diapositiva?.id : s.podioEnSecreto && 'en secreto'
    vistas.set(`${vista.fase} ${que || ''}`, vista)
  }
  mirar()
  while (!s.cerrada) {
    siguiente(s)
    mirar()
    if (s.podioEnSecreto) {
      s.podioEnSecreto = false
      mirar()
    }
    const { d, respuestas } = RONDAS[s.indice] ?? {}
    if (s.fase !== 'pregunta' || !d || !respuestas) continue
    responde(ana, { tipo: d.tipo, ...respuestas[0] })
    mirar()
    revelar(s)
    mirar()
  }
  return [...vistas.values()]
}

/** Cuántos píxeles se sale la página, o la posición en la partida se mete debajo del altavoz. */
const loQueSobra = () => {
  const caja = (cual: string) => document.querySelector(cual)?.getBoundingClientRect() as DOMRect
  const tapado = caja('header p + p > :last-child').right - caja('header > button svg').left
  return Math.max(0, tapado, document.documentElement.scrollWidth - innerWidth)
}
async function problemas(pagina: Page): Promise<string[]> {
  const fallos = await problemasDeAcceso(pagina)
  const sobra = await pagina.evaluate(loQueSobra)
  return sobra ? [...fallos, `se sale ${sobra} píxeles`] : fallos
}

test.each<[nombre: string, Ambiente, ayudas: Parameters<Movil['preferir']>]>([
  ['en una fiesta', 'fiesta', []],
  ['en pro', 'pro', []],
  ['con todas las ayudas de lectura', 'fiesta', ['letraGrande', 'altoContraste', 'patrones']],
])('de la sala al cierre todo cabe y se lee %s', async (_, ambiente, ayudas) => {
  const pagina = await abrir()
  await pagina.evaluate(a => movil.preferir(...a), ayudas)
  const todos: string[] = []
  for (const vista of partida(ambiente)) {
    await mostrar(pagina, vista)
    const fallos = await problemas(pagina)
    if (await pagina.locator('.cristal-claro:empty').count()) fallos.push('hay una tarjeta vacía')
    todos.push(...fallos.map(fallo => `${vista.fase} ${vista.diapositiva?.id}: ${fallo}`))
  }
  expect(todos).toEqual([])
})

test('lo que añade cada modo de juego cabe y se lee, con los nombres más largos', async () => {
  const [pagina, conLetraDoble] = await Promise.all([abrir(), abrirConLetraDoble()])
  const todos: string[] = []
  for (const { id: juego } of MODOS) {
    const { s, entrar, responde, ve } = sala([quiz('uno', { titulo: LARGO })], { juego })
    const [acierta, falla] = ['W', 'M'].map(letra => entrar(letra.repeat(20))) as [
      ParticipanteVivo,
      ParticipanteVivo,
    ]
    while (s.fase !== 'podio' || s.podioEnSecreto) {
      if (s.podioEnSecreto) s.podioEnSecreto = false
      else siguiente(s)
      if (s.fase === 'pregunta' && juego !== 'pulsador') {
        responde(acierta, true)
        if (s.modulo.puedeResponder(falla.id)) responde(falla, false)
      }
      for (const quien of [acierta, falla]) {
        const vista = { ...ve(quien), ahora: ahora() }
        await mostrar(pagina, vista)
        await mostrar(conLetraDoble, vista)
        const fallos = [...(await problemas(pagina)), ...(await textosCortados(conLetraDoble))]
        todos.push(...fallos.map(fallo => `${juego} ${s.fase}: ${fallo}`))
      }
    }
  }
  expect(todos).toEqual([])
})

test('con la letra del navegador al doble, las respuestas también crecen', async () => {
  const opciones = ['Condensación', 'Evaporación'].map(texto => ({ id: texto, texto }))
  const eleccion = DIAPOSITIVAS.find(d => d.tipo === 'eleccion') as DiapositivaDe<'eleccion'>
  const letra = async (pagina: Page) => {
    await mostrar(pagina, preguntada({ ...eleccion, opciones }))
    const respuesta = pagina.getByText('Condensación', { exact: true })
    return Number.parseFloat(await respuesta.evaluate(x => getComputedStyle(x).fontSize))
  }
  expect(await letra(await abrirConLetraDoble())).toBeGreaterThan(1.7 * (await letra(await abrir())))
})

test('quien comparte el primer puesto está en el podio, y quien no está en él no lee que sí', async () => {
  const pagina = await abrir()
  const { s, entrar, responde, ve } = sala([quiz('uno')], { ajustes: { puntuacion: 'acierto' } })
  const gente = Array.from({ length: 12 }, (_, i) => entrar(`Persona ${i}`))
  while (s.fase !== 'podio') {
    siguiente(s)
    if (s.fase === 'pregunta') for (const [i, p] of gente.entries()) responde(p, i < 10)
  }
  s.podioEnSecreto = false
  const lee = async (i: number) => {
    await mostrar(pagina, { ...ve(gente[i] as ParticipanteVivo), ahora: ahora() })
    return pagina.getByRole('main').innerText()
  }
  const leenLoSuyo = async () => {
    expect(await lee(9)).toContain('¡Estás en el Podio!')
    expect(await lee(10)).toContain('¡Fin del Reto!')
  }
  await leenLoSuyo()
  siguiente(s)
  await leenLoSuyo()
})

test('a tu ritmo nadie manda mirar a una pantalla que puede no haber, y al acabar no queda nada por pulsar', async () => {
  const pagina = await abrir()
  const { s, entrar, responde, ve } = sala(
    RONDAS.map(({ d }) => d),
    { modo: 'a_tu_ritmo' },
  )
  const ana = entrar('Ana')
  siguiente(s)
  const mandan = new Set<string>()
  const mirar = async () => {
    await mostrar(pagina, { ...ve(ana), ahora: ahora() })
    const texto = await pagina.getByRole('main').innerText()
    const frase = /.*pantalla grande.*/.exec(texto)?.[0]
    if (frase) mandan.add(`${ana.ritmo?.fase} ${RONDAS[ana.ritmo?.indice ?? 0]?.d.id}: ${frase}`)
  }
  for (const { d, respuestas } of RONDAS) {
    await mirar()
    if (respuestas) responde(ana, { tipo: d.tipo, ...respuestas[0] })
    await mirar()
    siguienteParticipante(s, ana.id)
  }
  await mirar()
  expect([...mandan]).toEqual([])
  await pagina.getByRole('heading', { name: '¡Has terminado!' }).waitFor()
  expect(await pagina.getByRole('button', { name: 'Terminar' }).count()).toBe(0)
})

/** Una pregunta de la partida, aún sin responder. */
const pregunta = (id: string) =>
  partida('fiesta').find(
    v => v.fase === 'pregunta' && v.diapositiva?.id === id && !v.miRespuesta,
  ) as VistaParticipante

test('ni un corte ni una insignia mueven las respuestas bajo el dedo', async () => {
  const pagina = await abrir()
  const vista = pregunta('eleccion')
  const sitio = () => pagina.getByRole('button', { name: /^Opción B/ }).boundingBox()
  await mostrar(pagina, vista)
  const antes = await sitio()
  await mostrar(pagina, { ...vista, yo: { ...vista.yo, insignias: ['superviviente'] } }, false)
  await pagina.getByText(/^Reconectando/).waitFor()
  await pagina.getByRole('button', { name: /Insignia nueva/ }).waitFor()
  expect(await sitio()).toEqual(antes)
})

test.each([
  ['un móvil pequeño', 360, 640, 'D'],
  ['un móvil tumbado', 740, 360, 'A'],
  ['un portátil', 1280, 720, 'D'],
])(
  'en %s, ni el botón de enviar ni el aviso del nombre tapan las respuestas',
  async (_, width, height, ultima) => {
    const pagina = await abrir()
    await pagina.setViewportSize({ width, height })
    const vista = pregunta('eleccion')
    const opciones = ['Sí', 'No', 'A veces', 'Nunca'].map(texto => ({ id: texto, texto }))
    const corta = { titulo: '¿Qué dirías tú?', subtitulo: '', multiple: false, opciones }
    const diapositiva = { ...vista.diapositiva, ...corta } as DiapositivaPublica
    await mostrar(pagina, { ...vista, modoSeguro: true, diapositiva })
    const sitio = async (name: RegExp) => {
      const caja = await pagina.getByRole('button', { name }).boundingBox()
      return { arriba: caja?.y ?? Number.NaN, abajo: (caja?.y ?? Number.NaN) + (caja?.height ?? 0) }
    }
    const { abajo } = await sitio(new RegExp(`^Opción ${ultima}`))
    expect(abajo).toBeLessThan(Math.min(height, (await sitio(/^Elige una opción/)).arriba))
  },
)

const conFoco = (pagina: Page) =>
  pagina.evaluate(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent)

test('con el teclado se entra en cada pregunta por el principio, y llegar al límite no suelta el foco', async () => {
  const pagina = await abrir()
  for (const { d, respuestas } of RONDAS) {
    if (!respuestas || ['pizarra', 'busqueda', 'foto'].includes(d.tipo)) continue
    await mostrar(pagina, preguntada(d))
    const enUnCampo = await pagina.locator('main input:focus').count()
    if (!enUnCampo) await pagina.keyboard.press('Tab')
    expect(await pagina.locator('main :is(button, input, textarea):focus').count(), d.tipo).toBe(1)
    const abreFlechas = d.tipo === 'pin' && pagina.getByRole('button', { name: 'Colocar con flechas' })
    if (abreFlechas) await abreFlechas.press('Enter')
    const limite = { reparte100: 'Sumar 5 a b', pin: 'Poner pin aquí' }[d.tipo as string]
    if (!limite) continue
    await pagina.getByRole('button', { name: limite }).focus()
    for (let i = 0; i < 21; i++) await pagina.keyboard.press('Enter')
    expect(await conFoco(pagina)).toBe(limite)
    await pagina.getByRole('button', { name: /^Enviar/ }).waitFor()
  }
})

test('quien solo escucha oye la pregunta y, al final, cómo le ha ido, lo que valía y lo demás', async () => {
  const pagina = await abrir()
  const opciones = ['Marte', 'Júpiter'].map(texto => ({ id: texto, texto }))
  const d = { id: 'uno', tipo: 'eleccion', titulo: '¿Cuál es mayor?', tiempo: 20, puntos: 1000 } as const
  const { s, entrar, responde, ve } = sala([
    { ...d, opciones, correctas: ['Júpiter'], multiple: false } as Diapositiva,
  ])
  const ana = entrar('Ana')
  const dice = (texto: RegExp) =>
    pagina.getByRole('status').filter({ hasText: texto }).waitFor({ state: 'attached' })
  while (s.fase !== 'pregunta') siguiente(s)
  await mostrar(pagina, { ...ve(ana), ahora: ahora() })
  expect(await conFoco(pagina)).toBe('¿Cuál es mayor?')
  responde(ana, { tipo: 'eleccion', opciones: ['Júpiter'] })
  await mostrar(pagina, { ...ve(ana), ahora: ahora() })
  await dice(/^.+\+\d+\. Júpiter 1 \(100\s%\) ✓ Correcta Tu respuesta\. ¿Cuál es mayor\? Marte 0 \(0\s%\)\.$/)
})

test('en un móvil pequeño caben seis respuestas, y las que no, se anuncian', async () => {
  const pagina = await abrir()
  await pagina.setViewportSize({ width: 360, height: 640 })
  const vista = pregunta('eleccion')
  const ver = async (texto: string, conImagen: boolean) => {
    const opciones = [...'abcdef'].map(id => ({ id, texto, ...(conImagen && { imagen: VERTICAL }) }))
    const d = { titulo: '¿Cuál de estas frutas flota mejor en el agua?', subtitulo: '', opciones }
    const seis = { ...vista.diapositiva, ...d } as DiapositivaPublica
    await mostrar(pagina, { ...vista, comodines: { ...vista.comodines, activos: false }, diapositiva: seis })
    const ultima = await pagina.getByRole('button', { name: /^Opción F/ }).boundingBox()
    const pie = await pagina.locator('footer').boundingBox()
    return (ultima?.y ?? 0) + (ultima?.height ?? 0) <= (pie?.y ?? 0) + 12
  }
  expect(await ver('Melocotón', false)).toBe(true)
  expect(await ver('Sandía', true)).toBe(true)
  await mostrar(pagina, { ...vista, indice: 9 })
  await pagina.locator('.opciones-debajo').click()
  await pagina.locator('.opciones-debajo').waitFor({ state: 'hidden' })
})

test('con el teclado se ordena sin perder de vista lo que se mueve', async () => {
  const pagina = await abrir()
  const vista = pregunta('ordenar')
  await mostrar(pagina, vista)
  const bajar = pagina.getByRole('button', { name: /^Bajar/ }).first()
  await bajar.press('Enter')
  await pagina.keyboard.press('Enter')
  // En el extremo, la flecha se apaga y el foco pasa a la otra.
  await expect.poll(() => pagina.evaluate(() => document.activeElement?.ariaLabel)).toMatch(/^Subir/)
  await pagina.getByText(/: posición 3 de 3$/).waitFor()
  await pagina.getByRole('button', { name: 'Enviar este orden' }).press('Enter')
  const [enviada] = await enviadas(pagina)
  const [primero, ...resto] = (vista.diapositiva as DiapositivaDe<'ordenar'>).elementos.map(e => e.id)
  expect(enviada?.slice(0, 3)).toEqual([
    'responder',
    'ordenar',
    { tipo: 'ordenar', orden: [...resto, primero] },
  ])
})

test('el pulsador cuenta una vez, con el dedo y con el teclado', async () => {
  const pagina = await abrir({ hasTouch: true })
  const { s, entrar, ve } = sala([quiz('uno', { titulo: '¿Sí?' })], { juego: 'pulsador' })
  const ana = entrar('Ana')
  while (s.fase !== 'pregunta') siguiente(s)
  await mostrar(pagina, { ...ve(ana), ahora: ahora() })
  const pulsador = pagina.getByRole('button', { name: '¡Pulso!' })
  await pulsador.tap()
  expect(await enviadas(pagina)).toEqual([['pulsar']])
  await pulsador.press('Enter')
  expect(await enviadas(pagina)).toEqual([['pulsar'], ['pulsar']])
})

test('quien recarga encuentra la apuesta que la sala ya le cuenta', async () => {
  const pagina = await abrir()
  const { s, entrar, ve } = sala([quiz('uno')], { juego: 'apuesta' })
  const ana = entrar('Ana')
  siguiente(s)
  accionModo(s, 'apostar', ana.id, { cantidad: 75 })
  await mostrar(pagina, { ...ve(ana), ahora: ahora() })
  await pagina.getByText('¡Apuesta guardada!').waitFor()
  await pagina.getByRole('button', { name: 'Apostados 75' }).waitFor()
})

test('la apuesta que se mueve cuenta sin confirmarla', async () => {
  const pagina = await abrir()
  const { s, entrar, ve } = sala([quiz('uno')], { juego: 'apuesta' })
  const ana = entrar('Ana')
  siguiente(s)
  await mostrar(pagina, { ...ve(ana), ahora: ahora() })
  // También si la mano no para hasta que llega la pregunta.
  for (const puntos of ['60', '70', '80']) await pagina.getByRole('slider').fill(puntos)
  await expect.poll(async () => (await enviadas(pagina)).at(-1)).toEqual(['apostar', 80])
  expect((await enviadas(pagina))[0]).toEqual(['apostar', 60])
})

test('también en una partida de pulsador, un sondeo cerrado no deja responder, y su título cabe', async () => {
  const pagina = await abrir()
  const { s, entrar, ve } = sala([{ ...sondeo('uno'), titulo: 'muy'.repeat(50) }], { juego: 'pulsador' })
  const ana = entrar('Ana')
  siguiente(s)
  const enviar = pagina.getByRole('button', { name: /^Elige una opción/ })
  await mostrar(pagina, ve(ana))
  await enviar.waitFor()
  cerrarRespuestas(s, true)
  await mostrar(pagina, ve(ana))
  await pagina.getByRole('heading', { name: 'Respuestas cerradas' }).waitFor()
  expect(await enviar.count()).toBe(0)
  expect(await textosCortados(pagina)).toEqual([])
})

test('con confianza, nada sale hasta elegirla, y se vuelve a responder si se borran las respuestas', async () => {
  const pagina = await abrir()
  const vista = { ...pregunta('eleccion'), confianza: true }
  const boton = (name: string | RegExp) => pagina.getByRole('button', { name })
  await mostrar(pagina, vista)
  await boton(/^Opción B/).click()
  await boton(/^Enviar/).click()
  await boton('Cambiar respuesta').click()
  expect(await boton(/^Opción B/).getAttribute('aria-pressed')).toBe('true')
  await boton(/^Enviar/).click()
  expect(await enviadas(pagina)).toEqual([])

  await boton(/^Creo que sí/).click()
  await pagina.getByRole('heading', { name: '¡Respuesta enviada!' }).waitFor()
  const miRespuesta: Respuesta = { tipo: 'eleccion', opciones: ['b'] }
  expect(await enviadas(pagina)).toEqual([['responder', 'eleccion', miRespuesta, 2, { cola: true }]])
  await mostrar(pagina, { ...vista, miRespuesta })
  // También en el móvil más pequeño, tumbado, las reacciones se ven enteras.
  await pagina.setViewportSize({ width: 568, height: 320 })
  const reacciones = await pagina.getByRole('group', { name: 'Reacciones' }).boundingBox()
  expect((reacciones?.y ?? Number.NaN) + (reacciones?.height ?? 0)).toBeLessThan(320)
  await mostrar(pagina, vista)
  await boton(/^Opción B/).waitFor()
})

test('si se acaba el tiempo mientras se pregunta por la confianza, la respuesta sale sin arriesgar', async () => {
  const pagina = await abrir()
  const vista = { ...pregunta('eleccion'), confianza: true }
  const boton = (name: RegExp) => pagina.getByRole('button', { name })
  await mostrar(pagina, vista)
  await boton(/^Opción B/).click()
  await boton(/^Enviar/).click()
  await boton(/^Creo que sí/).waitFor()
  await mostrar(pagina, { ...vista, ahora: ahora(), terminaEn: ahora() + 1500 })
  await pagina.getByRole('heading', { name: '¡Respuesta enviada!' }).waitFor()
  const respuesta = { tipo: 'eleccion', opciones: ['b'] }
  expect(await enviadas(pagina)).toEqual([['responder', 'eleccion', respuesta, 1, { cola: true }]])
})

test('al entrar, el foco va cada vez a lo que falta, y en pro no se pide un animal', async () => {
  const pagina = await abrir()
  const campo = { etiqueta: 'Empresa', tipo: 'texto', obligatorio: true } as const
  const info: InfoSesion = {
    pin: '123456',
    titulo: 'Prueba',
    fase: 'sala',
    bloqueada: false,
    equipos: [],
    modoSeguro: false,
    ambiente: 'fiesta',
    idiomas: ['es'],
    camposEntrada: [
      { ...campo, id: 'empresa' },
      { ...campo, id: 'pais', etiqueta: 'País', tipo: 'pais', obligatorio: false },
      { ...campo, id: 'edad', etiqueta: 'Edad', tipo: 'numero' },
    ],
  }
  await pagina.evaluate(i => movil.entrar(i), { ...info, ambiente: 'pro' } as const)
  await pagina.getByLabel('Tu apodo').waitFor()
  expect(await pagina.getByRole('radio', { name: /^Avatar/ }).count()).toBe(0)
  await pagina.evaluate(i => movil.entrar(i), info)
  const pulsar = (name: string) => pagina.getByRole('button', { name }).click()
  const foco = () => pagina.evaluate(() => document.activeElement?.id || document.activeElement?.textContent)
  for (const _ of [1, 2]) {
    await pulsar('Siguiente')
    expect(await foco()).toBe('apodo')
  }
  await pagina.getByLabel('Tu apodo').fill('Ana')
  await pulsar('Siguiente')
  expect(await foco()).toBe('Unos datos más')
  await pagina.getByLabel('Empresa').fill('Velas Ruiz')
  await pulsar('¡Entrar!')
  expect(await foco()).toBe('campo-edad')
  expect(await problemasDeAcceso(pagina)).toEqual([])
  await pagina.getByLabel('Edad').fill('33')
  await pulsar('¡Entrar!')
  const [enviada] = await enviadas(pagina)
  expect(enviada).toEqual(['unirse', 'Ana', expect.any(String), null, { empresa: 'Velas Ruiz', edad: '33' }])
})

test('al acabarse el tiempo, de una escala a medias cuenta lo valorado', async () => {
  const pagina = await abrir()
  const [escala] = DIAPOSITIVAS.filter(d => d.tipo === 'escala')
  const vista = preguntada(escala as Diapositiva)
  // Con la sala llena, la primera vista puede tardar.
  await mostrar(pagina, { ...vista, ahora: ahora() - 900 })
  await pagina.getByRole('radio').first().press('Space')
  // También lo elegido en el último momento.
  await mostrar(pagina, { ...vista, ahora: ahora(), terminaEn: ahora() + 550 })
  const valores = { [escala?.afirmaciones[0]?.id ?? '']: 1 }
  await expect
    .poll(async () => (await enviadas(pagina))[0]?.[2])
    .toEqual({ tipo: 'escala', valores, parcial: true })
})

test('de los deberes sale la frase a medias poco antes de su fecha: ni un mes antes ni, después, la primera letra', async () => {
  const pagina = await abrir()
  const vista = preguntada(DIAPOSITIVAS.find(d => d.tipo === 'abierta') as Diapositiva)
  const MES_MS = 31 * 24 * 3600 * 1000
  for (const [faltan, texto, haTardado] of [
    [MES_MS, 'La', 0],
    [2000, 'La luz', 0],
    [6000, 'La luz del', 0],
    [6000, 'La luz del sol', 3000],
  ] as const) {
    const hora = ahora()
    await mostrar(pagina, { ...vista, modo: 'a_tu_ritmo', ahora: hora - haTardado, plazo: hora + faltan })
    await pagina.getByRole('textbox').fill(texto)
  }
  await pagina.getByRole('heading', { name: '¡Respuesta enviada!' }).waitFor({ timeout: 4500 })
  expect((await enviadas(pagina)).map(e => e[2])).toEqual([{ tipo: 'abierta', texto: 'La luz del sol' }])
})

test('a quien se le acaba el tiempo se le cierra la pregunta, aunque otra persona tenga más', async () => {
  const pagina = await abrir()
  const vista = { ...pregunta('eleccion'), ahora: ahora(), terminaEn: ahora() + 1000 }
  await mostrar(pagina, { ...vista, terminaEnExtra: ahora() + 60_000 })
  await mostrar(pagina, vista)
  await pagina.getByRole('heading', { name: 'Se acabó el tiempo' }).waitFor()
  expect(await pagina.getByRole('button', { name: /^Opción/ }).count()).toBe(0)
})

test('si se cierra la pregunta a medio dibujar, sale lo que hay', async () => {
  const pagina = await abrir()
  const vista = preguntada(DIAPOSITIVAS.find(d => d.tipo === 'dibujo') as Diapositiva)
  await mostrar(pagina, vista)
  // Espera a que la hoja esté quieta.
  const hoja = pagina.locator('.lienzo')
  await hoja.hover({ position: { x: 50, y: 50 } })
  await pagina.mouse.down()
  await hoja.hover({ position: { x: 150, y: 90 } })
  await pagina.mouse.up()
  expect(await enviadas(pagina)).toEqual([])
  await mostrar(pagina, { ...vista, fase: 'resultados' })
  await expect.poll(async () => (await enviadas(pagina))[0]?.slice(0, 2)).toEqual(['responder', 'dibujo'])
})

test('de dos dibujos en blanco, solo uno es el propio, y los dos se oyen', async () => {
  const pagina = await abrir()
  const { s, entrar, responde, ve } = sala(DIAPOSITIVAS.filter(d => d.tipo === 'dibujo'))
  const [ana, leo] = [entrar('Ana'), entrar('Leo')]
  siguiente(s)
  const imagen = 'data:image/png;base64,AAAA'
  for (const quien of [ana, leo]) responde(quien, { tipo: 'dibujo', imagen })
  revelar(s)
  await mostrar(pagina, { ...ve(ana), ahora: ahora() })
  await pagina.getByRole('list', { name: 'Dibujos de la sala' }).waitFor()
  expect(await pagina.getByRole('main').getByText('Tu dibujo').count()).toBe(1)
  const oido = /Dibujos de la sala: Dibujo 1.* Dibujo 2/
  await pagina.getByRole('status').filter({ hasText: oido }).waitFor({ state: 'attached' })
})

test.each([640, 740])(
  'tras enviar una foto, en un móvil de %i de alto los botones no tapan lo que se lee',
  async height => {
    const pagina = await abrir({ viewport: { width: 360, height } })
    const foto = DIAPOSITIVAS.find(d => d.tipo === 'foto') as DiapositivaDe<'foto'>
    const d = { ...foto, reto: 'Algo redondo que nadie ha fabricado' }
    await mostrar(pagina, { ...preguntada(d), modoSeguro: true })
    const buffer = await pagina.screenshot()
    await pagina.locator('input[capture]').setInputFiles({ name: 'foto.png', mimeType: 'image/png', buffer })
    await pagina.getByRole('button', { name: 'Enviar foto' }).click()
    const cajas = []
    for (const cual of [
      pagina.getByText(/^No fotografíes caras/),
      pagina.getByText(/^¡Foto enviada!/),
      pagina.getByRole('button', { name: 'Hacer foto' }),
    ])
      cajas.push((await cual.boundingBox()) ?? { y: Number.NaN, height: 0 })
    const [consejo, enviada, boton] = cajas.map(({ y, height }) => ({ arriba: y, abajo: y + height }))
    expect(consejo?.abajo).toBeLessThan(enviada?.arriba as number)
    expect(enviada?.abajo).toBeLessThan(boton?.arriba as number)
  },
)

test('de una pregunta que no se admite se dice por qué, y sin admitirlas no se ofrece escribir', async () => {
  const pagina = await abrir()
  const d = DIAPOSITIVAS.find(d => d.tipo === 'preguntas') as Diapositiva
  await mostrar(pagina, { ...preguntada(d), preguntasActivas: false })
  await pagina.getByRole('main').getByText('Ahora mismo no se admiten preguntas.').waitFor()
  expect(await pagina.getByRole('textbox').count()).toBe(0)
  await mostrar(pagina, preguntada(d))
  await pagina.evaluate(() => movil.contestar({ ok: false, error: 'respuesta_invalida', mensaje: '' }))
  for (const [texto, aviso] of [
    ['?', 'Escribe tu pregunta antes de enviarla.'],
    ['¿Y si no?', 'Ya has hecho muchas preguntas. ¡Deja sitio al resto!'],
  ] as const) {
    await pagina.getByLabel('Tu pregunta').fill(texto)
    await pagina.getByRole('button', { name: 'Enviar pregunta' }).click()
    await pagina.getByText(aviso).waitFor()
  }
})

test('se oye que se vota, y un voto que llega tarde dice que ya no', async () => {
  const pagina = await abrir()
  await pagina.evaluate(() => movil.contestar({ ok: false, error: 'no_disponible', mensaje: '' }))
  for (const [tipo, boton] of [
    ['pizarra', 'Votar la nota «Hola»'],
    ['foto', 'Votar la foto 1'],
    ['dibujo', 'Elegir dibujo 1'],
  ]) {
    const ronda = RONDAS.find(({ d }) => d.tipo === tipo)
    if (!ronda?.respuestas) throw new Error(`No hay ronda de ${tipo}.`)
    const { s, entrar, responde, ve } = sala([ronda.d], { juego: 'dibuja_vota' })
    const [ana, leo] = [entrar('Ana'), entrar('Leo')]
    siguiente(s)
    responde(leo, { tipo: ronda.d.tipo, ...ronda.respuestas[0] })
    revelar(s)
    await mostrar(pagina, { ...ve(ana), ahora: ahora() })
    await pagina.getByRole('status').filter({ hasText: /vota/i }).waitFor({ state: 'attached' })
    await pagina.getByRole('button', { name: boton }).click()
    if (tipo === 'dibujo') await pagina.getByRole('button', { name: 'Votar este' }).click()
    await pagina.getByRole('alert').filter({ hasText: 'Ya no puedes votar.' }).waitFor()
  }
})

test('se oye quién gana una votación de dibujos o de fotos', async () => {
  const pagina = await abrir()
  for (const tipo of ['dibujo', 'foto']) {
    const d = DIAPOSITIVAS.filter(d => d.tipo === tipo)
    const { s, entrar, responde, ve } = sala(d, { juego: 'dibuja_vota' })
    const [ana, leo, eva] = [entrar('Ana'), entrar('Leo'), entrar('Eva')]
    siguiente(s)
    for (const quien of [eva, leo]) responde(quien, { tipo, imagen: 'data:image/png;base64,AAAA' })
    revelar(s)
    const { juego, resultados } = ve(ana)
    if (resultados?.tipo === 'fotos') votar(s, ana.id, 'foto', resultados.fotos[1]?.id)
    else if (juego.modo === 'dibuja_vota')
      accionModo(s, 'votarDibujo', ana.id, { dibujoId: juego.dibujos[1]?.id })
    if (tipo === 'foto') cerrarVotacion(s)
    else siguiente(s)
    await mostrar(pagina, { ...ve(ana), ahora: ahora() })
    await pagina.getByRole('status').filter({ hasText: 'Leo' }).waitFor({ state: 'attached' })
  }
})

test('lo que llega mientras se pregunta a quien presenta se oye al volver', async () => {
  const pagina = await abrir()
  const vista = { ...pregunta('sondeo'), terminaEn: null }
  await mostrar(pagina, vista)
  await pagina.getByRole('button', { name: 'Preguntar' }).click()
  await mostrar(pagina, { ...vista, respuestasCerradas: true })
  const oido = pagina.getByRole('status').filter({ hasText: 'Respuestas cerradas' })
  await pagina.waitForTimeout(400)
  expect(await oido.count()).toBe(0)
  await pagina.getByRole('button', { name: 'Cerrar' }).click()
  await oido.waitFor({ state: 'attached' })
})

test('una foto que no ha valido deja su sitio a otra', async () => {
  const pagina = await abrir()
  const d = { ...DIAPOSITIVAS.find(d => d.tipo === 'foto'), maxFotos: 1 } as DiapositivaDe<'foto'>
  const foto = { id: 'f', imagen: VERTICAL, votos: 0, mia: true } as const
  const con = (estado: EstadoFoto) =>
    mostrar(pagina, {
      ...preguntada(d),
      resultados: { tipo: 'fotos', etapa: 'subiendo', fotos: [{ ...foto, estado }] },
    })
  await con('pendiente')
  await pagina.getByText('Fotos enviadas: 1 de 1').waitFor()
  expect(await pagina.getByRole('button', { name: 'Hacer foto' }).count()).toBe(0)
  await con('rechazada')
  await pagina.getByText('Fotos enviadas: 0 de 1').waitFor()
  await pagina.getByRole('button', { name: 'Hacer foto' }).waitFor()
})
