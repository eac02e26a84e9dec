/** El resumen de cada cual, en el móvil con el que jugó: cuándo está, qué dice y que quepa. */
import { expect, onTestFinished, test } from 'vitest'
import type { InformePersonal } from '#shared/informes'
import { problemasDeAcceso } from './navegador'
import { DIAPOSITIVAS } from './rondas'
import { montarSitio } from './sitio'

/**
 * Opens the personal summary at phone width, with the player's token already in local storage, and
 * reads what it says. One test plays a real one-question game to the podium, another feeds the
 * page an invented reply with extreme values, and the last uses a malformed code. `abrir` prepares
 * the page without loading it, and each test calls `llegar` once its routes or listeners are in
 * place.
 */
const sitio = montarSitio()

async function abrir(pin: string, token: string) {
  const contexto = await sitio.navegador.newContext({
    viewport: { width: 360, height: 740 },
    locale: 'es-ES',
    reducedMotion: 'reduce',
  })
  onTestFinished(() => contexto.close())
  // An init script runs before the page's own scripts, so the token is already there when the page
  // first looks for it.
  await contexto.addInitScript(([clave, valor]) => localStorage.setItem(clave, valor), [
    `vupa:informe:${pin}`,
    token,
  ] as const)
  const pagina = await contexto.newPage()
  return { pagina, llegar: () => pagina.goto(`${sitio.servidor.base}/j/${pin}/informe`) }
}

test('está cuando acaba la partida, y cambia de idioma menos en lo que se respondió', async () => {
  const quiz = DIAPOSITIVAS.filter(d => d.id === 'quiz')
  const { pin, orden, abrirRespuestas, entrar, presenta } = await sitio.servidor.presentar(quiz)
  const ana = await entrar('Ana')
  // The summary is opened in a separate context that shares nothing with Ana's player except her
  // token.
  const { pagina, llegar } = await abrir(pin, ana.token)
  await llegar()
  await pagina.getByText('Tu resumen aún no está listo').waitFor()
  await orden('empezar')
  await abrirRespuestas()
  await ana.pide('responder', { diapositivaId: 'quiz', respuesta: { tipo: 'verdadero_falso', valor: true } })
  // The limit of four steps makes a game that never reaches the podium fail below instead of
  // looping forever.
  for (let i = 0; i < 4 && presenta.vista.fase !== 'podio'; i++) await orden('siguiente')

  await pagina.getByRole('button', { name: 'Probar otra vez' }).click()
  await pagina.getByRole('heading', { name: 'Tu resumen' }).waitFor()
  const escrito = () => pagina.getByRole('main').innerText()
  for (const texto of [
    '1.º',
    'de 1',
    '1 de 1',
    '¡No fallaste ninguna!',
    'Tu respuesta: Verdadero',
    '✓ Acertada',
  ])
    expect(await escrito()).toContain(texto)
  // Ana answered correctly, so the solution is not repeated beside her answer.
  expect(await escrito()).not.toContain('Correcta:')
  expect(await problemasDeAcceso(pagina)).toEqual([])

  await pagina.getByRole('button', { name: 'Idioma y accesibilidad' }).click()
  await pagina.getByText('English').click()
  // The label changes to English while the answer stays in the language of the game.
  await pagina.getByText('Your answer: Verdadero').waitFor()
})

test('sin puntos, con una insignia que no conoce y con los textos más largos, cabe y se lee', async () => {
  // Long words without spaces force the layout to break them, and the nulls cover no position, no
  // answer and no verdict.
  const informe: InformePersonal = {
    titulo: 'Rechtsschutzversicherungsgesellschaften '.repeat(4),
    apodo: 'W'.repeat(20),
    avatar: '🦊',
    puntos: 0,
    aciertos: 0,
    posicion: null,
    total: 1000,
    preguntasConPuntos: 0,
    insignias: ['de_otra_version' as never],
    preguntas: ['abierta' as const, 'pizarra' as const].map((tipo, indice) => ({
      indice: indice + 98,
      titulo: 'm'.repeat(160),
      tipo,
      conPuntos: false,
      tuRespuesta: indice ? null : 'https://'.repeat(30),
      correcta: null,
      acertada: null,
      puntos: 0,
    })),
  }
  const { pagina, llegar } = await abrir('123456', 'x/y')
  // The token contains a slash. The route matches only if the page encodes it as `%2F`; left raw,
  // it would be an extra path segment.
  await pagina.route('**/api/informe/123456/x%2Fy', r => r.fulfill({ json: informe }))
  await llegar()
  const principal = pagina.getByRole('main')
  await principal.getByText('de_otra_version').waitFor()
  expect(await principal.getByText('Sin puntos').count()).toBe(2)
  // A null position reads as a dash, and zero scored questions as "0 de 0".
  expect(await principal.innerText()).toMatch(/Puesto\s+—\s+Aciertos\s+0 de 0/)
  expect(await principal.innerText()).not.toMatch(/Repasa|Puntos:/)
  // The document must be exactly as wide as the viewport; anything wider would scroll sideways.
  expect(await pagina.evaluate(() => document.documentElement.scrollWidth)).toBe(360)
  expect(await problemasDeAcceso(pagina)).toEqual([])
})

test('con un código que no lo es no se pregunta nada', async () => {
  const { pagina, llegar } = await abrir('12', 'x')
  const pedidas: string[] = []
  // The listener goes in before navigation so that the very first requests are counted too.
  pagina.on('request', r => pedidas.push(r.url()))
  await llegar()
  await pagina.getByText('No encontramos tu partida en este móvil').waitFor()
  expect(pedidas.filter(url => url.includes('/api/'))).toEqual([])
})
