/** Los resultados que se publican: del informe de quien presentó a quien abre el enlace sin cuenta. */
import { expect, onTestFinished, test } from 'vitest'
import { listaDe } from '#shared/diapositivas'
import type { InformePublico } from '#shared/informes'
import type { Resultados } from '#shared/resultados'
import { problemasDeAcceso } from './navegador'
import { DIAPOSITIVAS, RONDAS } from './rondas'
import { montarSitio } from './sitio'

const sitio = montarSitio()

/**
 * With no fields given, a visit is a stranger's: no cookie, a 1280-pixel window and whatever the
 * server answers.
 */
interface Visita {
  cookie?: string
  width?: number
  /** En lugar de lo que el servidor tenga. */
  informe?: Partial<InformePublico>
}
/**
 * Gives each call a browser context of its own, so the presenter's session can't reach the visits
 * that must read the results without an account.
 */
async function abrir(ruta: string, { cookie = '', width = 1280, informe }: Visita = {}) {
  const { navegador, servidor } = sitio
  const contexto = await navegador.newContext({
    baseURL: servidor.base,
    reducedMotion: 'reduce',
    viewport: { width, height: 844 },
  })
  onTestFinished(() => contexto.close())
  // A cookie such as 'a=b' splits into name 'a' and value 'b'. The empty default gives an empty
  // name, which skips addCookies. The value can't contain another '=', because it would be cut
  // there.
  const [name = '', value = ''] = cookie.split('=')
  if (name) await contexto.addCookies([{ name, value, url: servidor.base }])
  const pagina = await contexto.newPage()
  // Has to be in place before goto, or the page could ask the real server first.
  if (informe) await pagina.route('**/api/publico/resultados/*', r => r.fulfill({ json: informe }))
  await pagina.goto(ruta)
  return pagina
}

test('se publican, se leen sin cuenta ni nombres, y se retiran', async () => {
  const { servidor } = sitio
  const quiz = DIAPOSITIVAS.filter(d => d.id === 'quiz')
  const { orden, abrirRespuestas, entrar, presenta } = await servidor.presentar(quiz)
  const ana = await entrar('Ana Secreta')
  await orden('empezar')
  await abrirRespuestas()
  await ana.pide('responder', { diapositivaId: 'quiz', respuesta: { tipo: 'verdadero_falso', valor: true } })
  // Moves on until the podium, four times at most, so that a phase that never arrives can't keep
  // the loop going.
  for (let i = 0; i < 4 && presenta.vista.fase !== 'podio'; i++) await orden('siguiente')
  const [sesion] = await (
    await fetch(`${servidor.base}/api/historial`, { headers: { cookie: servidor.cookie } })
  ).json()

  // The whole servidor goes in as the options; abrir picks out its cookie, which makes this the
  // presenter's page.
  const informe = await abrir(`/historial/${sesion.sesionId}`, servidor)
  await informe.getByRole('button', { name: 'Publicar resultados' }).click()
  const enlace = informe.getByLabel('Enlace a los resultados')
  const ruta = new URL(await enlace.inputValue()).pathname
  expect(await informe.evaluate(() => document.activeElement?.textContent)).toBe('Copiar enlace')
  expect(await problemasDeAcceso(informe)).toEqual([])
  await informe.reload()
  // The path survives a reload, so a link already handed out is still the one shown.
  expect(new URL(await enlace.inputValue()).pathname).toBe(ruta)

  for (const width of [360, 820, 1440]) {
    const visita = await abrir(ruta, { width })
    await visita.getByRole('heading', { level: 1, name: sesion.titulo }).waitFor()
    const texto = await visita.getByRole('main').innerText()
    expect(texto).toContain('1 respuesta · acierto')
    // innerText puts the label and its figure on separate lines, and the closing line break pins
    // the count to 1: a 10 would not match.
    expect(texto).toContain('participante\n1\n')
    expect(texto).not.toContain('Secreta')
    // A document wider than its window would scroll sideways; equal widths rule that out at each
    // of the three sizes.
    expect(await visita.evaluate(() => document.documentElement.scrollWidth)).toBe(width)
    expect(await problemasDeAcceso(visita)).toEqual([])
  }

  await informe.getByRole('button', { name: 'Retirar' }).click()
  await informe.getByRole('dialog').getByRole('button', { name: 'Retirar' }).click()
  // The publish button coming back marks the end of the withdrawal. Opening the link before then
  // might still find the results.
  await informe.getByRole('button', { name: 'Publicar resultados' }).waitFor()
  const tarde = await abrir(`/en${ruta}`)
  await tarde.getByRole('heading', { name: "We can't find these results" }).waitFor()
  expect(await problemasDeAcceso(tarde)).toEqual([])
})

/** Los que en `RONDAS` no se comparan. */
const OTROS: Partial<Record<string, Resultados>> = {
  dibujo: { tipo: 'dibujos', dibujos: [{ id: 'd', imagen: 'data:,', votos: 2 }] },
  pizarra: {
    tipo: 'notas',
    notas: [
      {
        id: 'n',
        texto: 'Hola',
        color: 'limon',
        autor: null,
        x: 0,
        y: 0,
        votos: 2,
        grupoId: null,
        zonaId: null,
      },
    ],
    grupos: [],
    etapa: 'cerrada',
  },
  busqueda: {
    tipo: 'busqueda',
    pistas: [{ id: 'k1', nombre: 'Fuente', encontradas: 2 }],
    marcador: [{ id: 'a', nombre: 'Ana', avatar: '🦊', puntos: 100, encontradas: 1 }],
    ultimos: [],
  },
}

// Draws one slide per entry of RONDAS in Japanese and looks for Latin words that the report itself
// doesn't contain, since such a word would be interface text left untranslated. The x in the
// address needs no published session behind it, because abrir supplies the reply.
test('en otro idioma, lo único que no está en él es lo que alguien escribió', async () => {
  const diapositivas = RONDAS.map(({ d, resultados }, indice) => ({
    indice,
    titulo: d.titulo,
    tipo: d.tipo,
    jugada: d,
    opciones: listaDe(d),
    respuestas: 2,
    acierto: 50,
    resultados: (resultados?.('ana', 'leo') ?? OTROS[d.tipo] ?? { tipo: 'ninguno' }) as Resultados,
  }))
  const informe = {
    titulo: 'Clase',
    tipo: 'reto' as const,
    participantes: 2,
    participacionMedia: 50,
    diapositivas,
  }
  const pagina = await abrir('/ja/r/x', { informe: { ...informe, aciertoMedio: 50 } })
  // En papel está todo pintado, también lo que aún no se ha visto.
  await pagina.emulateMedia({ media: 'print' })
  const hoja = pagina.locator('.diapositivas-publicas')
  const leido = await hoja.innerText()
  // Labels and alternative texts are collected apart, since innerText leaves them out.
  const oido = await hoja.evaluate(caja =>
    [...caja.querySelectorAll('[aria-label], [alt]')].map(e => e.ariaLabel ?? e.getAttribute('alt')),
  )
  // Without this, a blank page would pass the last check.
  expect(leido).toContain('正解')
  // A word is a run of two or more Latin letters: 'Clase 2 A' gives just 'Clase'.
  const palabras = (texto: string) => texto.match(/\p{Script=Latin}{2,}/gu) ?? []
  const escritas = new Set<string>()
  // stringify serves to walk the report: its replacer sees each field at any depth, and the
  // resulting text is thrown away. Values under tipo aren't collected, so an internal name doesn't
  // become an allowed word just by being there.
  JSON.stringify(informe, (campo, valor) => {
    if (typeof valor === 'string' && campo !== 'tipo') for (const p of palabras(valor)) escritas.add(p)
    return valor
  })
  expect(palabras(`${leido} ${oido}`).filter(p => !escritas.has(p))).toEqual([])
})
