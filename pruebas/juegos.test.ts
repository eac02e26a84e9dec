/** Cada modo de juego con cuatro móviles de verdad, de la sala al podio: qué hace cada cual y qué lee después. */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { type IdModo, MODOS_PRO } from '#shared/modos'
import { quiz } from '../server/sesiones/sala-de-prueba'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

const sitio = montarSitio()

const APODOS = ['Ana', 'Leo', 'Eva', 'Teo'] as const
type Moviles = Record<(typeof APODOS)[number], Page>
/** Lo que alguien lee en su móvil. */
type Lee = Partial<Record<keyof Moviles, string | RegExp>>

const pulsar = (movil: Page, name: string | RegExp) => movil.getByRole('button', { name }).click()
const responder = async (movil: Page, opcion: 'Verdadero' | 'Falso') => {
  await pulsar(movil, opcion)
  await pulsar(movil, /^Enviar/)
}
const leen = (moviles: Moviles, lee: Lee) =>
  Promise.all(
    Object.entries(lee).map(([quien, texto]) =>
      moviles[quien as keyof Moviles].getByText(texto).first().waitFor(),
    ),
  )

const todos = (texto: RegExp): Lee => Object.fromEntries(APODOS.map(apodo => [apodo, texto]))

interface Juego {
  diapositiva?: Diapositiva
  seEsperan?(moviles: Moviles): Promise<unknown>
  pregunta?: Lee
  /** Si no, Ana y Leo aciertan, Eva falla y Teo no responde. */
  juegan?(moviles: Moviles): Promise<unknown>
  resultados?: Lee
  final?: Lee
}
const JUEGOS: Partial<Record<IdModo, Juego>> = {
  clasico: { resultados: { Ana: /^\+\d+$/, Teo: 'No has respondido' } },
  duelos: {
    pregunta: todos(/^Tu duelo: tú contra (Ana|Leo|Eva|Teo)\./),
    resultados: todos(/^Tu duelo sigue abierto|^Fuera del cuadro/),
    final: todos(/^¡Campeón del cuadro!|(Ana|Leo) gana el cuadro/),
  },
  apuesta: {
    async seEsperan({ Ana, Leo, Eva }) {
      await pulsar(Ana, 'Todo lo posible')
      await pulsar(Ana, 'Apostar 100')
      await Promise.all([Leo, Eva].map(movil => pulsar(movil, 'Apostar 25')))
      await Promise.all([Ana, Leo, Eva].map(movil => movil.getByText(/^¡Apuesta guardada!/).waitFor()))
    },
    resultados: { Ana: '+100', Leo: '+25', Eva: /^Esta vez no apostaste nada/, Teo: 'No has respondido' },
  },
  pulsador: {
    async juegan(moviles) {
      const { Ana, Leo, Eva } = moviles
      await pulsar(Leo, '¡Pulso!')
      await leen(moviles, { Leo: '¡Tu turno! Responde', Ana: 'Responde Leo…', Teo: 'Responde Leo…' })
      await responder(Leo, 'Falso')
      await leen(moviles, { Leo: 'Has rebotado: espera a la siguiente' })
      // A la vez: solo una tiene el turno.
      await Promise.all([Ana, Eva].map(movil => pulsar(movil, '¡Pulso!')))
      const conTurno = async (movil: Page) => {
        await movil.getByText('¡Tu turno! Responde').waitFor()
        return movil
      }
      await responder(await Promise.any([Ana, Eva].map(conTurno)), 'Verdadero')
    },
    resultados: { Leo: /^Pulsaste rápido, pero rebotó/, Teo: /^Esta se la llevó (Ana|Eva)/ },
  },
}

test.each(
  Object.entries(JUEGOS).flatMap(([juego, partida]) =>
    MODOS_PRO.includes(juego as IdModo)
      ? [[juego, 'fiesta', partida] as const, [juego, 'pro', partida] as const]
      : [[juego, 'fiesta', partida] as const],
  ),
)('%s en %s, de la sala al podio', async (juego, ambiente, partida) => {
  const { diapositiva, seEsperan, pregunta, juegan, resultados, final } = partida
  const d = diapositiva ?? quiz('uno', { titulo: '¿Sí?', tiempo: 600 })
  const { pin, presenta, orden } = await sitio.servidor.presentar([d], { juego, ajustes: { ambiente } })
  const entrar = async (apodo: string) => {
    const contexto = await sitio.navegador.newContext({
      viewport: { width: 360, height: 640 },
      hasTouch: true,
      locale: 'es-ES',
      reducedMotion: 'reduce',
    })
    const movil = await contexto.newPage()
    await movil.goto(`${sitio.servidor.base}/j/${pin}`)
    await movil.getByLabel('Tu apodo').fill(apodo)
    await pulsar(movil, /Entrar/)
    await movil.getByText('¡Dentro!').waitFor()
    return [apodo, movil]
  }
  const moviles: Moviles = Object.fromEntries(await Promise.all(APODOS.map(entrar)))
  const enFase = (fase: string) => vi.waitFor(() => expect(presenta.vista.fase).toBe(fase), 10_000)

  await orden('empezar')
  await seEsperan?.(moviles)
  if (presenta.vista.fase === 'preparacion') await orden('siguiente')
  await enFase('pregunta')
  await leen(moviles, pregunta ?? {})
  if (juegan) await juegan(moviles)
  else
    await Promise.all([
      responder(moviles.Ana, 'Verdadero'),
      responder(moviles.Leo, 'Verdadero'),
      responder(moviles.Eva, 'Falso'),
    ])
  await orden('revelar')
  await enFase('resultados')
  await leen(moviles, resultados ?? {})
  expect(await problemasDeAcceso(moviles.Leo)).toEqual([])
  for (let { fase } = presenta.vista; fase !== 'podio'; { fase } = presenta.vista) {
    await orden('siguiente')
    await vi.waitFor(() => expect(presenta.vista.fase).not.toBe(fase))
  }
  await leen(moviles, { Ana: 'Tu puesto final', ...final })
  for (const movil of Object.values(moviles)) await movil.context().close()
})
