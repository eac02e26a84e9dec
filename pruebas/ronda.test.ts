/**
 * La demo de principio a fin, como la viven quien la abre y quienes sacan el móvil: solo con lo que ven escrito, con
 * un móvil que se queda sin red y un proyector que se recarga.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { abrirBaseDatos } from '../server/db/base-datos'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

/**
 * The object is still empty here; its hooks fill in the browser and the server, so both can be
 * read inside a test but not while the module loads.
 */
const sitio = montarSitio()

/** Cada cual con su aparato, y el español como idioma. */
async function abrir(width: number, height: number, direccion: string) {
  // Separate contexts do not share storage or network state, so cutting one phone off leaves the
  // other phone and the projector connected.
  const contexto = await sitio.navegador.newContext({ viewport: { width, height }, locale: 'es-ES' })
  const pagina = await contexto.newPage()
  await pagina.goto(direccion)
  return pagina
}
const pulsar = (pagina: Page, name: string | RegExp) => pagina.getByRole('button', { name }).click()
/**
 * The first match is taken because a text can be on the page twice, and waiting on two matches
 * would be an error.
 */
const leer = (pagina: Page, texto: string | RegExp) => pagina.getByText(texto).first().waitFor()

async function paraCualquiera(pagina: Page) {
  // A mitad de entrar, nada tiene aún su color.
  await pagina.emulateMedia({ reducedMotion: 'reduce' })
  // Reduced motion stays on for this page after the check, since nothing here puts it back.
  expect(await problemasDeAcceso(pagina)).toEqual([])
}

async function entrar(movil: Page, apodo: string) {
  await movil.getByLabel('Tu apodo').fill(apodo)
  await paraCualquiera(movil)
  await pulsar(movil, '¡Entrar!')
  await leer(movil, '¡Dentro!')
}
const elegir =
  (...opciones: string[]) =>
  async (movil: Page) => {
    for (const opcion of opciones) await pulsar(movil, opcion)
    await pulsar(movil, /^Enviar/)
  }
const escribir = (texto: string) => async (movil: Page) => {
  await movil.getByRole('textbox').fill(texto)
  await pulsar(movil, 'Enviar')
}
const deslizar = (valor: string) => async (movil: Page) => {
  await movil.getByRole('slider').fill(valor)
  // The button carries the value, so finding it also proves that the slider took the number.
  await pulsar(movil, `Enviar ${valor}`)
}
/** Cada elemento sube hasta quedar detrás de los anteriores. */
const ordenar =
  (...elementos: string[]) =>
  async (movil: Page) => {
    // The locator looks the rows up again on each read, so the loop sees the order left by the
    // last press.
    const filas = movil.getByRole('list', { name: 'Orden actual' }).getByRole('listitem')
    // Places are filled from the top: an element climbs until its row holds it, and the rows above
    // are already settled. A name that is not in the list makes the press time out.
    for (const [sitio, elemento] of elementos.entries())
      while (!(await filas.nth(sitio).textContent())?.includes(elemento))
        await pulsar(movil, `Subir ${elemento}`)
    await pulsar(movil, 'Enviar este orden')
  }

/** El paso siguiente. Mientras algo se mueve, pulsarlo solo lo acaba: se espera a que esté quieto. */
async function avanzar(proyector: Page, nombre: string) {
  // It is enough for the button to be in the page. Waiting for its name first keeps the click from
  // landing on the previous step.
  await proyector.locator('.boton-foco', { hasText: nombre }).waitFor({ state: 'attached' })
  await proyector.locator('.proyeccion:not([data-momento])').waitFor()
  await pulsar(proyector, nombre)
}

type Responder = (movil: Page) => Promise<void>
/** Lo que responden quien siempre acierta y quien no. */
const PREGUNTAS: [titulo: string, ana: Responder, leo: Responder][] = [
  ['¿Qué haces cuando', elegir('Suelto otro mejor'), elegir('Lo olvido en cinco minutos')],
  ['¿Qué planeta gira', elegir('Urano'), elegir('Venus')],
  ['Los pulpos tienen', elegir('Verdadero'), elegir('Falso')],
  ['¿Cuál es el animal', escribir('La jirafa'), escribir('El elefante')],
  ['¿En qué año pisó', deslizar('1969'), deslizar('1950')],
  [
    'Ordena estos inventos',
    ordenar('La imprenta', 'El telescopio', 'La bombilla', 'El teléfono móvil'),
    ordenar('El teléfono móvil', 'La bombilla', 'El telescopio', 'La imprenta'),
  ],
  ['Para la botánica', elegir('El plátano', 'El tomate'), elegir('La fresa')],
]
/** Espera a quien presenta: las demás se cierran solas cuando todo el mundo ha respondido. */
const SIN_PUNTOS = 0
/**
 * Position in PREGUNTAS of the question Ana answers with her network cut.
 */
const SIN_RED = 1
/**
 * Position of the question during which the projector reloads, between the two answers.
 */
const RECARGA = 2

test('la demo, de la sala al podio', async () => {
  const proyector = await abrir(1280, 720, `${sitio.servidor.base}/presentar/demo-vupa`)
  await pulsar(proyector, 'Abrir la sala')
  // También se anuncia, poco después.
  const como = await proyector.getByText('Escanea el QR o entra en').first().textContent()
  const direccion = /entra en (\S+)/.exec(como ?? '')?.[1]
  // The PIN is drawn with spaces, so "1 2 3 4 5 6" is typed as "123456".
  const pin = (await proyector.getByText(/^\d( \d){5}$/).textContent())?.replaceAll(' ', '') ?? ''
  const qr = await proyector.getByRole('img', { name: 'Código QR para unirse' }).getAttribute('aria-label')

  const ana = await abrir(390, 844, `http://${direccion}`)
  await ana.getByLabel('Escribe el Código Velmot').fill(pin)
  await paraCualquiera(ana)
  await pulsar(ana, 'Unirme')
  // Leo follows the address read from the QR label, while Ana types the code by hand: both ways in
  // are covered.
  const leo = await abrir(360, 740, /http\S+/.exec(qr ?? '')?.[0] ?? '')
  await Promise.all([entrar(ana, 'Ana'), entrar(leo, 'Leo')])
  await leer(proyector, '2 personas dentro')
  await pulsar(proyector, 'Empezar')

  for (const [i, [titulo, respondeAna, respondeLeo]] of PREGUNTAS.entries()) {
    const pregunta = (pagina: Page) => pagina.getByRole('heading', { name: titulo }).waitFor()
    // Nobody answers until the three screens show the same question.
    await Promise.all([proyector, ana, leo].map(pregunta))
    if (i === SIN_RED) {
      await ana.context().setOffline(true)
      // Waiting for the notice makes sure the answer is given with the connection really lost.
      await leer(ana, /Reconectando/)
    }
    await respondeAna(ana)
    if (i === SIN_RED) {
      await leer(ana, 'Tu respuesta está guardada')
      await ana.context().setOffline(false)
    }
    // This has to come before Leo answers, or the count of one could go by unseen. In the offline
    // round it also proves that the stored answer arrived.
    await leer(proyector, '1 de 2 ha respondido')
    if (i === RECARGA) {
      await proyector.reload()
      await pregunta(proyector)
    }
    await respondeLeo(leo)
    if (i === SIN_PUNTOS) {
      await leer(proyector, '2 de 2 han respondido')
      // The question without points does not close itself, so the presenter's key does it once
      // both answers are in.
      await proyector.keyboard.press('r')
    }
    if (i !== SIN_PUNTOS) {
      await avanzar(proyector, 'Marcador')
      await proyector.getByRole('heading', { name: 'Marcador' }).waitFor()
    }
    // After index 0 the button says "Pregunta 2"; after index 6 there is no next entry, so it says
    // "Podio".
    await avanzar(proyector, PREGUNTAS[i + 1] ? `Pregunta ${i + 2}` : 'Podio')
  }

  await proyector.getByRole('heading', { name: 'Podio' }).waitFor()
  // Sin puntos no se sube.
  await Promise.all([leer(ana, '¡Estás en el Podio!'), leer(leo, '¡Fin del Reto!')])
  await avanzar(proyector, 'Cerrar la sala')
  // The confirmation button has the same name as the one just pressed, so the search stays inside
  // the dialog.
  await proyector.getByRole('dialog').getByRole('button', { name: 'Cerrar la sala' }).click()
  await leer(proyector, '¡Gracias por venir!')
  await ana.getByRole('button', { name: 'Enviar mi opinión' }).waitFor()
  await paraCualquiera(ana)

  const db = abrirBaseDatos(sitio.servidor.rutaDb)
  const [sesion] = db.historial({ presentacionId: 'demo-vupa' })
  expect(sesion).toMatchObject({ participantes: 2, terminadaEn: expect.any(String) })
  const { sesionId = '' } = sesion ?? {}
  // Seven questions less the opinion one leave six to get right.
  expect([...db.participantes(sesionId)]).toMatchObject([
    { apodo: 'Ana', aciertos: 6 },
    { apodo: 'Leo', aciertos: 0, puntos: 0 },
  ])
  // Two people by seven questions give 14 rows: an offline answer lost or stored twice would
  // change the number.
  expect(db.respuestas(sesionId)).toHaveLength(2 * PREGUNTAS.length)
  db.cerrar()
})
