/** Cuatro móviles de verdad buscan pistas y hacen fotos: de la sala abierta a lo que queda guardado. */
import type { Page } from 'playwright-core'
import { expect, onTestFinished, test, vi } from 'vitest'
import type { DiapositivaDe, Pista } from '#shared/diapositivas'
import { abrirBaseDatos } from '../server/db/base-datos'
import { entrarEnSala, montarSitio } from './sitio'

/**
 * Drives browser pages as phones through a clue hunt and a photo contest, while socket orders play
 * the presenter. The same route is run live and at each player's pace, and then the database is
 * opened to count what was saved. Other tests follow a card scanned by someone who is in no room
 * yet, or in two, and feed the compass made-up positions and headings. Card codes are read from
 * the presenter's view, so a room has to be presented before its cards can be scanned.
 */
const sitio = montarSitio()
const boton = (movil: Page, name: string | RegExp) => movil.getByRole('button', { name }).last()

const base = { titulo: '¿Dónde?', tiempo: null, puntos: 0 }
const pista = (id: string, cambios: Partial<Pista> = {}): Pista => ({
  id,
  nombre: `Pista ${id}`,
  texto: `Detrás de ${id}`,
  puntos: 100,
  codigo: '',
  pregunta: null,
  ubicacion: null,
  ...cambios,
})
const pregunta = {
  enunciado: '¿2 + 2?',
  opciones: ['3', '4'].map(n => ({ id: n, texto: n })),
  correcta: '4',
}
/**
 * Each clue takes a different path: a is plain, b asks a question, c needs a photo and the
 * question, and t is a trap that still counts in the «1 de 4» total.
 */
const BUSQUEDA: DiapositivaDe<'busqueda'> = {
  ...base,
  id: 'busqueda',
  tipo: 'busqueda',
  pistas: [
    pista('a'),
    pista('b', { pregunta, ubicacion: { lat: 40, lng: -3, radio: 25 } }),
    pista('c', { caza: 'foto', retoFoto: 'Algo azul', pregunta }),
    pista('t', { puntos: 500 }),
  ],
  enOrden: false,
  brujula: true,
  trampas: ['t'],
}
const FOTO: DiapositivaDe<'foto'> = {
  ...base,
  id: 'foto',
  tipo: 'foto',
  reto: 'Algo azul',
  ganar: 'votos',
  maxFotos: 2,
}

/** La hace la propia página: un azul que no es el de nadie más. */
async function fotografiar(movil: Page) {
  const imagen = await movil.screenshot({ type: 'jpeg' })
  await movil
    .locator('input[capture]')
    .setInputFiles({ name: 'foto.jpg', mimeType: 'image/jpeg', buffer: imagen })
  await movil.getByAltText('Vista previa de tu foto').waitFor()
  await boton(movil, 'Enviar foto').click()
}
async function escribirCodigo(movil: Page, codigo: string) {
  const campo = movil.getByLabel('Código de la tarjeta')
  if (!(await campo.isVisible())) await movil.getByText('¿No puedes escanear?').click()
  // Writes the code in a looser form: abcdefghijkl becomes «ABCD - EFGH - IJKL - », so the page
  // has to cope with capitals, spaces, dashes and the loose end.
  await campo.fill(codigo.toUpperCase().replace(/.{4}/g, '$& - '))
  await boton(movil, 'Cobrar pista').click()
}

test.each([
  ['en_vivo', 'fiesta'],
  ['a_tu_ritmo', 'pro'],
] as const)('cuatro móviles, %s y en %s', async (modo, ambiente) => {
  const { pin, orden, presenta } = await sitio.servidor.presentar([BUSQUEDA, FOTO], {
    modo,
    ajustes: { ambiente },
  })
  const moviles = await Promise.all(
    ['Ana', 'Leo', 'Luz', 'Paz'].map(apodo => entrarEnSala(sitio, pin, apodo)),
  )
  const [ana, leo, luz, paz] = moviles as [Page, Page, Page, Page]
  await vi.waitFor(() => expect(presenta.vista.participantes).toHaveLength(4))
  await orden('empezar')
  const [busqueda] = presenta.vista.presentacion.diapositivas as [DiapositivaDe<'busqueda'>]
  const codigos = Object.fromEntries(busqueda.pistas.map(p => [p.id, p.codigo]))
  // At their own pace the presenter moves nobody, so each phone presses its own button and indice
  // goes unused.
  const pasar = async (indice: number) => {
    if (modo === 'en_vivo') await orden('ir', { indice })
    else for (const movil of moviles) await boton(movil, /^(Siguiente|Terminar)/).click()
  }

  // Escanea con la cámara del móvil, que abre la dirección de la tarjeta en otra pestaña.
  await boton(ana, 'Escanear QR').click()
  // A page in the same context shares Ana's storage, so the new tab is still her phone; a new
  // context would be a stranger.
  const escaneada = await ana.context().newPage()
  await escaneada.goto(`${sitio.servidor.base}/pista/${codigos.a}`)
  await escaneada.getByText('La pista dice:').first().waitFor()
  await escaneada.getByRole('dialog').getByText('Detrás de a').waitFor()
  await boton(escaneada, 'Seguir buscando').click()
  expect(escaneada.url()).toBe(`${sitio.servidor.base}/j/${pin}`)
  await ana.getByText('Has encontrado 1 de 4').waitFor()

  // Lo copia de la tarjeta con la red a medias, y acierta a la segunda.
  await leo.route('**/api/pista/*', r => r.abort(), { times: 1 })
  await escribirCodigo(leo, codigos.b as string)
  await boton(leo, '3').click()
  await leo.getByText('¡Casi! Esa no es.').waitFor()
  await boton(leo, '4').click()
  await leo.getByRole('heading', { name: '¡Pista encontrada!' }).waitFor()
  await boton(leo, 'Seguir buscando').click()
  await leo.getByText(pregunta.enunciado).waitFor({ state: 'hidden' })

  // Quien no tiene puntos no pierde ninguno, pero ha caído en la trampa.
  await escribirCodigo(luz, codigos.t as string)
  await luz.getByRole('heading', { name: '¡Uy, era una trampa!' }).waitFor()
  await boton(luz, 'Seguir buscando').click()

  // La foto sale otra vez con la respuesta, y espera a quien presenta.
  await boton(paz, 'Cazar con foto').click()
  await fotografiar(paz)
  await boton(paz, '4').click()
  await paz.getByText('Esperando a que la validen').waitFor()
  const mando = await sitio.navegador.newPage()
  // Keeps the path and the query, which carries the credential, and swaps the host for the test
  // server's own.
  const { pathname, search } = new URL(presenta.vista.urlMando)
  await mando.goto(sitio.servidor.base + pathname + search)
  // En directo está a la vista; a tu ritmo puede ser de cualquier diapositiva, y va en la cola.
  if (modo === 'a_tu_ritmo') await boton(mando, 'Moderar').click()
  await boton(mando, /^(Validar|Aprobar)/).click()
  await paz.getByText('✔ ¡Cazada! +100').waitFor()
  await mando.close()
  await pasar(1)

  await Promise.all(moviles.map(fotografiar))
  await Promise.all(moviles.map(movil => movil.getByText('Fotos enviadas: 1 de 2').waitFor()))
  if (modo === 'en_vivo') {
    await orden('revelar')
    await boton(ana, /^Votar la foto/).click()
    await ana.getByText('Tu voto').waitFor()
    await orden('siguiente')
  }
  await orden('terminar')

  const db = abrirBaseDatos(sitio.servidor.rutaDb)
  const respuestas = db.respuestas(presenta.vista.sesionId)
  // Each phone found one clue and sent one photo, so there are 4 of each: Leo's wrong try and
  // Ana's vote add none, and Luz's trap is saved like the rest.
  for (const { tipo } of [BUSQUEDA, FOTO])
    expect(respuestas.filter(r => r.respuesta.tipo === tipo)).toHaveLength(4)
  db.cerrar()
})

test('la tarjeta escaneada desde fuera espera a la búsqueda; con dos partidas abiertas se elige', async () => {
  const { pin, orden, presenta } = await sitio.servidor.presentar([BUSQUEDA])
  const otra = await sitio.servidor.presentar([BUSQUEDA])
  const contexto = await sitio.navegador.newContext({ locale: 'es-ES' })
  onTestFinished(() => contexto.close())
  const movil = await contexto.newPage()
  const escanear = (codigo?: string) => movil.goto(`${sitio.servidor.base}/pista/${codigo}`)
  const entrar = async () => {
    await movil.getByLabel('Tu apodo').fill('Ana')
    await boton(movil, '¡Entrar!').click()
    await movil.getByRole('heading', { name: '¡Dentro!' }).waitFor()
  }
  const [a, b] = (presenta.vista.presentacion.diapositivas as [typeof BUSQUEDA])[0].pistas
  await escanear('222222222222')
  await movil.getByText('Este QR no es de ninguna pista.').waitFor()
  await escanear(a?.codigo)
  await movil.getByLabel('Escribe el Código Velmot').fill(pin)
  await boton(movil, 'Unirme').click()
  await entrar()
  await movil.getByText('Esta pista solo se puede cobrar mientras').waitFor()
  // Nothing is scanned again: the waiting card opens by itself once the hunt starts.
  await orden('empezar')
  await movil.getByRole('dialog').getByText('Detrás de a').waitFor()

  await movil.goto(`${sitio.servidor.base}/j/${otra.pin}`)
  await entrar()
  // The key holds the slide's id and not the room's, and both rooms show the same slide. Without
  // the entry, the next scan has to ask which game it is for.
  await movil.evaluate(id => localStorage.removeItem(`vupa:busqueda:${id}`), BUSQUEDA.id)
  await escanear(b?.codigo)
  // The pin is shown in two halves: 123456 would read «Partida 123 456».
  await boton(movil, `Partida ${pin.slice(0, 3)} ${pin.slice(3)}`).click()
  await movil.getByText(pregunta.enunciado).waitFor()
})

test('la brújula dice si se está cerca, y sin permiso, que se busque con las pistas', async () => {
  const ubicacion = { lat: 40, lng: -3, radio: 25 }
  const conSitio = { ...BUSQUEDA, pistas: [pista('a', { ubicacion })] }
  const { pin, orden } = await sitio.servidor.presentar([conSitio])
  const [ana, leo] = [await entrarEnSala(sitio, pin, 'Ana'), await entrarEnSala(sitio, pin, 'Leo')]
  // Leo's context is left without the permission, which makes him the refused case.
  await ana.context().grantPermissions(['geolocation'])
  // One hundredth of a degree of latitude is about 1.11 km, hence «1.1 km»; she stands north of
  // the clue, so it lies due south, at 180°.
  await ana.context().setGeolocation({ latitude: 40.01, longitude: -3 })
  await orden('empezar')
  for (const movil of [ana, leo]) await boton(movil, 'Activar brújula').click()
  await ana.getByText('A unos 1.1 km').waitFor()
  await ana.getByRole('img', { name: 'La pista está a 180° del norte' }).waitFor()
  // Mirando al oeste, el sur está a la izquierda
  await ana.evaluate(() => {
    // alpha grows anticlockwise, so 90 means facing 270°, west; 180 - 270 = -90, a quarter turn to
    // the left.
    const alOeste = { absolute: true, alpha: 90 }
    dispatchEvent(new DeviceOrientationEvent('deviceorientationabsolute', alOeste))
  })
  await ana.getByRole('img', { name: 'La pista está 90° a tu izquierda' }).waitFor()
  // 0.0002° of latitude is about 22 metres, inside the clue's radius of 25.
  await ana.context().setGeolocation({ latitude: 40.0002, longitude: -3 })
  await ana.getByText('¡Quemando!').waitFor()
  await leo.getByText('Sin permiso de ubicación no podemos guiarte.').waitFor()
})
