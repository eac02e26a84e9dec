/** Los resultados que se publican: del informe de quien presentó a quien abre el enlace sin cuenta. */
import { expect, onTestFinished, test } from 'vitest'
import { problemasDeAcceso } from './navegador'
import { DIAPOSITIVAS } from './rondas'
import { montarSitio } from './sitio'

const sitio = montarSitio()

async function abrir(ruta: string, { cookie = '', width = 1280 } = {}) {
  const { navegador, servidor } = sitio
  const contexto = await navegador.newContext({
    baseURL: servidor.base,
    reducedMotion: 'reduce',
    viewport: { width, height: 844 },
  })
  onTestFinished(() => contexto.close())
  const [name = '', value = ''] = cookie.split('=')
  if (name) await contexto.addCookies([{ name, value, url: servidor.base }])
  const pagina = await contexto.newPage()
  await pagina.goto(ruta)
  return pagina
}

test('se publican, se leen sin cuenta ni nombres, y se retiran', async () => {
  const { servidor } = sitio
  const quiz = DIAPOSITIVAS.filter(d => d.id === 'quiz')
  const { orden, entrar, presenta } = await servidor.presentar(quiz)
  const ana = await entrar('Ana Secreta')
  await orden('empezar')
  await orden('siguiente')
  await ana.pide('responder', { diapositivaId: 'quiz', respuesta: { tipo: 'verdadero_falso', valor: true } })
  for (let i = 0; i < 4 && presenta.vista.fase !== 'podio'; i++) await orden('siguiente')
  const [sesion] = await (
    await fetch(`${servidor.base}/api/historial`, { headers: { cookie: servidor.cookie } })
  ).json()

  const informe = await abrir(`/historial/${sesion.sesionId}`, servidor)
  await informe.getByRole('button', { name: 'Publicar resultados' }).click()
  const enlace = informe.getByLabel('Enlace a los resultados')
  const ruta = new URL(await enlace.inputValue()).pathname
  expect(await informe.evaluate(() => document.activeElement?.textContent)).toBe('Copiar enlace')
  expect(await problemasDeAcceso(informe)).toEqual([])
  await informe.reload()
  expect(new URL(await enlace.inputValue()).pathname).toBe(ruta)

  for (const width of [360, 820, 1440]) {
    const visita = await abrir(ruta, { width })
    await visita.getByRole('heading', { level: 1, name: sesion.titulo }).waitFor()
    const texto = await visita.getByRole('main').innerText()
    expect(texto).toContain('1 respuesta · acierto')
    expect(texto).toContain('participante\n1\n')
    expect(texto).not.toContain('Secreta')
    expect(await visita.evaluate(() => document.documentElement.scrollWidth)).toBe(width)
    expect(await problemasDeAcceso(visita)).toEqual([])
  }

  await informe.getByRole('button', { name: 'Retirar' }).click()
  await informe.getByRole('dialog').getByRole('button', { name: 'Retirar' }).click()
  await informe.getByRole('button', { name: 'Publicar resultados' }).waitFor()
  const tarde = await abrir(`/en${ruta}`)
  await tarde.getByRole('heading', { name: "We can't find these results" }).waitFor()
  expect(await problemasDeAcceso(tarde)).toEqual([])
})
