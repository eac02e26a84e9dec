/** Cada modo de juego con cuatro móviles de verdad, de la sala al podio: qué hace cada cual y qué lee después. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { type IdModo, MODOS_PRO } from '#shared/modos'
import { quiz } from '../server/sesiones/sala-de-prueba'
import { problemasDeAcceso } from './navegador'
import { DIAPOSITIVAS } from './rondas'
import { montarSitio } from './sitio'

/**
 * Plays a one-slide game in each mode with four browser phones and a presenter connected to the
 * server. `JUEGOS` describes, per mode, what each player does and reads at each stage, and the
 * single parametrised test walks every entry through the same stages up to the podium. The phones
 * are created once and kept in `enMano`, so each game reuses pages that have already played the
 * previous ones.
 */
const sitio = montarSitio()

const APODOS = ['Ana', 'Leo', 'Eva', 'Teo'] as const
type Moviles = Record<(typeof APODOS)[number], Page>
/** Lo que alguien lee en su móvil. */
type Lee = Partial<Record<keyof Moviles, string | RegExp>>

/**
 * The click waits until the button is there and enabled, so it also keeps the phone in step with
 * the game.
 */
const pulsar = (movil: Page, name: string | RegExp) => movil.getByRole('button', { name }).click()
/**
 * Choosing an option does not send it; the second press does.
 */
const responder = async (movil: Page, opcion: 'Verdadero' | 'Falso') => {
  await pulsar(movil, opcion)
  await pulsar(movil, /^Enviar/)
}
/**
 * Checks all the named phones at once and passes when each shows its text. Players left out of
 * `lee` are not checked.
 */
const leen = (moviles: Moviles, lee: Lee) =>
  Promise.all(
    Object.entries(lee).map(([quien, texto]) =>
      moviles[quien as keyof Moviles].getByText(texto).first().waitFor(),
    ),
  )

const todos = (texto: RegExp): Lee => Object.fromEntries(APODOS.map(apodo => [apodo, texto]))

/**
 * Every stage is optional. A missing text checks nothing, while a missing `juegan` falls back to
 * the standard answers.
 */
interface Juego {
  diapositiva?: Diapositiva
  /**
   * Runs after the game starts and before answers open, which is when bets are placed.
   */
  seEsperan?(moviles: Moviles): Promise<unknown>
  pregunta?: Lee
  /** Si no, Ana y Leo aciertan, Eva falla y Teo no responde. */
  juegan?(moviles: Moviles): Promise<unknown>
  resultados?: Lee
  /**
   * Runs while the results are showing, before the presenter moves on.
   */
  votan?(moviles: Moviles): Promise<unknown>
  /** Con el primer «siguiente» de quien presenta. */
  despues?: Lee
  final?: Lee
}
/**
 * The `Record` over `IdModo` makes type checking fail if a mode has no entry here.
 */
const JUEGOS: Record<IdModo, Juego> = {
  clasico: { resultados: { Ana: /^\+\d+$/, Teo: 'No has respondido' } },
  carrera: {
    resultados: {
      Ana: /^¡Has llegado [12]\.º a la meta!/,
      Eva: /^Llevas el 0\s% del camino · te faltan 400 puntos/,
      Teo: /^Ya han llegado 2 personas/,
    },
    final: { Leo: /^¡Has llegado/ },
  },
  supervivencia: {
    pregunta: todos(/^Quedan 4 en pie/),
    resultados: { Ana: '¡Sigues en pie!', Eva: 'Te has quedado fuera en la pregunta 1' },
    final: { Leo: '¡Has sobrevivido hasta el final!', Teo: /^Han aguantado en pie 2 personas/ },
  },
  tira_afloja: {
    resultados: todos(/^¡Tu equipo ha tirado|^El rival os saca|^La cuerda no se ha movido/),
    final: todos(/^Vais|^El rival os saca/),
  },
  conquista: { resultados: todos(/^Tu equipo: \d casilla/), final: todos(/^Tu equipo: \d casilla/) },
  torre: {
    resultados: { Ana: /^Tu torre: 2 bloques/, Teo: 'Tu torre está por empezar' },
    final: { Leo: '¡Estás en tu mejor altura!' },
  },
  duelos: {
    pregunta: todos(/^Tu duelo: tú contra (Ana|Leo|Eva|Teo)\./),
    resultados: todos(/^¡Pasas a la siguiente ronda!|^Fuera del cuadro/),
    final: todos(/^¡Campeón del cuadro!|(Ana|Leo) gana el cuadro/),
  },
  apuesta: {
    // Ana presses the maximum and ends up with 100; Leo and Eva bet 25, and Teo bets nothing. The
    // results give Ana and Leo exactly their stake.
    async seEsperan({ Ana, Leo, Eva }) {
      await pulsar(Ana, 'Todo lo posible')
      await pulsar(Ana, 'Apostar 100')
      await Promise.all([Leo, Eva].map(movil => pulsar(movil, 'Apostar 25')))
      // All three confirmations are awaited, because the test opens the answers right after this
      // and a late bet could miss its moment.
      await Promise.all([Ana, Leo, Eva].map(movil => movil.getByText(/^¡Apuesta guardada!/).waitFor()))
    },
    resultados: { Ana: '+100', Leo: '+25', Eva: /^Apuesta perdida/, Teo: 'No has respondido' },
  },
  mas_cercano: {
    diapositiva: DIAPOSITIVAS.find(d => d.tipo === 'deslizador'),
    juegan: ({ Ana, Leo, Eva }) =>
      Promise.all(
        [Ana, Leo, Eva].map(async (movil, i) => {
          // Ana, Leo and Eva enter 4, 6 and 8. Ana's 4 is the exact answer, and Eva's 8 is the
          // furthest away, so she comes third of three.
          await movil.getByRole('slider').fill(`${4 + 2 * i}`)
          await pulsar(movil, /^Enviar/)
        }),
      ),
    resultados: {
      Ana: '¡Diana! Lo has clavado',
      Leo: '+700 puntos',
      Eva: 'Has quedado 3.º de 3',
      Teo: /^La respuesta era/,
    },
  },
  dibuja_vota: {
    diapositiva: DIAPOSITIVAS.find(d => d.tipo === 'dibujo'),
    // Blank drawings count as answers, so three entries reach the vote while Teo has none.
    juegan: ({ Ana, Leo, Eva }) =>
      Promise.all([Ana, Leo, Eva].map(movil => pulsar(movil, 'Enviar en blanco'))),
    resultados: todos(/^Vota tu dibujo favorito/),
    async votan({ Ana, Teo }) {
      // Ana no puede votar el suyo, ni dos veces aunque recargue la página.
      expect(await Ana.getByRole('button', { name: /^Elegir dibujo/ }).count()).toBe(2)
      // The order matters: Ana's second attempt must come after her first vote has been accepted.
      // Teo may vote although he drew nothing.
      for (const [movil, dice] of [
        [Ana, '¡Voto enviado!'],
        [Teo, '¡Voto enviado!'],
        [Ana, 'Ya no puedes votar.'],
      ] as const) {
        await movil
          .getByRole('button', { name: /^Elegir dibujo/ })
          .first()
          .click()
        await pulsar(movil, 'Votar este')
        await movil.getByText(dice).first().waitFor()
        // Reloading discards whatever the page remembered, so Ana's later refusal cannot depend on
        // that.
        await movil.reload()
      }
    },
    despues: { Ana: /^Tu dibujo/, Teo: 'Estos son los favoritos de la sala.' },
  },
  pulsador: {
    async juegan(moviles) {
      const { Ana, Leo, Eva } = moviles
      // Leo buzzes alone first, so it is certain who holds the turn and what the others read
      // meanwhile.
      await pulsar(Leo, '¡Pulso!')
      await leen(moviles, { Leo: '¡Tu turno! Responde', Ana: 'Responde Leo…', Teo: 'Responde Leo…' })
      await responder(Leo, 'Falso')
      // His miss has to register before the others buzz, since it is what frees the turn.
      await leen(moviles, { Leo: /^Pulsaste rápido, pero rebotó/ })
      // A la vez: solo una tiene el turno.
      await Promise.all([Ana, Eva].map(movil => pulsar(movil, '¡Pulso!')))
      // Returns the phone itself so that the caller learns which of the two won the race.
      const conTurno = async (movil: Page) => {
        await movil.getByText('¡Tu turno! Responde').waitFor()
        return movil
      }
      // Takes whichever phone gets the turn first. The other one's wait ends in a timeout, which
      // `Promise.any` absorbs because one has already succeeded.
      await responder(await Promise.any([Ana, Eva].map(conTurno)), 'Verdadero')
    },
    resultados: { Leo: /^Pulsaste rápido, pero rebotó/, Teo: /^Esta se la llevó (Ana|Eva)/ },
  },
}

/** Los mismos cuatro en todas las partidas. */
let enMano: Moviles | undefined
async function entrar(pin: string) {
  const nuevo = async () => {
    const contexto = await sitio.navegador.newContext({
      viewport: { width: 360, height: 640 },
      hasTouch: true,
      locale: 'es-ES',
      reducedMotion: 'reduce',
    })
    return contexto.newPage()
  }
  // Only the first game creates the phones. Later ones find them here and just go to the new pin.
  enMano ??= { Ana: await nuevo(), Leo: await nuevo(), Eva: await nuevo(), Teo: await nuevo() }
  await Promise.all(
    Object.entries(enMano).map(async ([apodo, movil]) => {
      await movil.goto(`${sitio.servidor.base}/j/${pin}`)
      await movil.getByLabel('Tu apodo').fill(apodo)
      await pulsar(movil, /Entrar/)
      await movil.getByRole('heading', { name: '¡Dentro!' }).waitFor()
    }),
  )
  return enMano
}

// Modes listed in `MODOS_PRO` give two cases, one per ambience; the rest are played in `fiesta`
// only.
test.each(
  Object.entries(JUEGOS).flatMap(([juego, partida]) =>
    MODOS_PRO.includes(juego as IdModo)
      ? [[juego, 'fiesta', partida] as const, [juego, 'pro', partida] as const]
      : [[juego, 'fiesta', partida] as const],
  ),
)('%s en %s, de la sala al podio', async (juego, ambiente, partida) => {
  const { diapositiva, seEsperan, pregunta, juegan, resultados, votan, despues, final } = partida
  // The default question has Verdadero as its right answer, and its long time keeps the clock from
  // closing it while the phones are still answering.
  const d = diapositiva ?? quiz('uno', { titulo: '¿Sí?', tiempo: 600 })
  const { pin, presenta, orden, abrirRespuestas } = await sitio.servidor.presentar([d], {
    juego,
    ajustes: { ambiente },
  })
  const moviles = await entrar(pin)
  const enFase = (fase: string) => vi.waitFor(() => expect(presenta.vista.fase).toBe(fase))
  const pasar = async () => {
    await orden('siguiente')
    // La vista que llega detrás del acuse ya trae el paso.
    const desde = presenta.eventos.lastIndexOf('presentador:siguiente')
    // Looks for a view received after the last "siguiente". Without this wait, the podium loop
    // could read the old phase and send one step too many.
    await vi.waitFor(() =>
      expect(presenta.eventos.indexOf('presentador:vista', desde)).toBeGreaterThan(desde),
    )
  }

  await orden('empezar')
  await seEsperan?.(moviles)
  await abrirRespuestas()
  await enFase('pregunta')
  await leen(moviles, pregunta ?? {})
  if (juegan) await juegan(moviles)
  else
    await Promise.all([
      responder(moviles.Ana, 'Verdadero'),
      responder(moviles.Leo, 'Verdadero'),
      responder(moviles.Eva, 'Falso'),
    ])
  // No se revela hasta que han llegado las tres respuestas. Si ya no falta nadie, se cierra sola.
  await expect.poll(() => presenta.vista.fase === 'resultados' || presenta.vista.respondidas === 3).toBe(true)
  // In some modes the question has already closed by itself; the order is sent anyway, and the
  // next line only requires the results phase.
  await orden('revelar')
  await enFase('resultados')
  await leen(moviles, resultados ?? {})
  expect(await problemasDeAcceso(moviles.Leo)).toEqual([])
  await votan?.(moviles)
  await pasar()
  await leen(moviles, despues ?? {})
  // How many steps separate the results from the podium is left to each mode.
  while (presenta.vista.fase !== 'podio') await pasar()
  // `final` is spread last, so a mode with its own closing text for Ana replaces the default one.
  await leen(moviles, { Ana: 'Tu puesto final', ...final })
})
