/** Móviles sueltos en un navegador de verdad, sin servidor: cada uno enseña la vista que se le da. */
import type { Browser, BrowserContextOptions, Page } from 'playwright-core'
import { afterAll, beforeAll } from 'vitest'
import { ahora } from '#shared/ahora'
import type { Diapositiva } from '#shared/diapositivas'
import type { VistaParticipante } from '#shared/vistas'
import { siguiente } from '../server/sesiones/flujo'
import { sala } from '../server/sesiones/sala-de-prueba'
import { montar } from './montaje'
import type { Movil } from './movil'
import { abrirNavegador } from './navegador'

/** Lo que la página de prueba deja hacer desde aquí. */
declare const movil: Movil

/** Se llama al principio del archivo; están a partir de la primera prueba. */
export function montarMoviles(...banderas: string[]) {
  let abierto: Browser
  let montada: Awaited<ReturnType<typeof montar>>
  beforeAll(async () => {
    ;[montada, abierto] = await Promise.all([montar('pruebas/movil.tsx'), abrirNavegador(...banderas)])
  })
  afterAll(() => abierto?.close())
  return async (opciones: BrowserContextOptions = {}) => {
    const pagina = await abierto.newPage({
      viewport: { width: 360, height: 740 },
      reducedMotion: 'reduce',
      locale: 'es-ES',
      ...opciones,
    })
    await pagina.setContent('<!doctype html><html lang="es"><title>Partida</title><body>')
    await pagina.addStyleTag({ content: montada.estilos })
    await pagina.addScriptTag({ content: montada.guion })
    return pagina
  }
}

export const mostrar = (pagina: Page, vista: VistaParticipante, conectado = true) =>
  pagina.evaluate(([v, c]) => movil.mostrar(v, c), [vista, conectado] as const)

/** Lo que el móvil ha pedido a la sala; lo que solo dice tener elegido, no. */
export const enviadas = (pagina: Page) =>
  pagina.evaluate(() => movil.enviadas.filter(([accion]) => accion !== 'elegir'))

/** Lo que ve una persona mientras se responde a esa diapositiva. */
export function preguntada(d: Diapositiva): VistaParticipante {
  const { s, entrar, ve } = sala([d])
  const ana = entrar('Ana')
  while (s.fase !== 'pregunta') siguiente(s)
  return { ...ve(ana), ahora: ahora() }
}
