/** Una ronda con marcas legales que nadie debería elegir: en la pantalla grande y en el móvil, todo se lee. */
import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import type { Ambiente, MarcaPresentacion } from '#shared/temas'
import { problemasDeAcceso } from './navegador'
import { montarSitio } from './sitio'

const sitio = montarSitio()

const PREGUNTA: Diapositiva = {
  id: 'planetas',
  tipo: 'eleccion',
  titulo: '¿Qué planeta gira tumbado?',
  subtitulo: 'Solo hay uno.',
  tiempo: 600,
  puntos: 1000,
  multiple: false,
  opciones: ['Urano', 'Saturno', 'Venus', 'Marte', 'Júpiter', 'Neptuno'].map(texto => ({ id: texto, texto })),
  correctas: ['Urano'],
}
const todoDe = (color: string, ...mas: string[]): MarcaPresentacion => ({
  colorFondo: color,
  colorTexto: color,
  colorPrincipal: color,
  coloresRespuestas: [...mas, ...Array(6).fill(color)].slice(0, 6),
})

test.concurrent.each<[string, Ambiente, MarcaPresentacion]>([
  ['todo blanco', 'fiesta', todoDe('#ffffff')],
  ['gris sobre gris', 'fiesta', todoDe('#7b7b7b')],
  ['rojo y fichas de todos los colores', 'pro', todoDe('#ff0000', '#0000ff', '#00ff00', '#777777')],
])('una ronda se lee con %s', async (_, ambiente, marca) => {
  const { pin, acuse, presenta, orden } = await sitio.servidor.presentar([PREGUNTA], {
    ajustes: { ambiente, marca },
  })
  const contexto = await sitio.navegador.newContext({ reducedMotion: 'reduce', locale: 'es-ES' })
  await contexto.addInitScript(([clave, token]) => localStorage.setItem(clave, token), [
    `vupa:presentador:${pin}`,
    String(acuse.tokenPresentador),
  ] as const)
  const [name = '', value = ''] = sitio.servidor.cookie.split('=')
  await contexto.addCookies([{ name, value, url: sitio.servidor.base }])
  const [proyector, movil] = [await contexto.newPage(), await contexto.newPage()]
  await movil.setViewportSize({ width: 390, height: 844 })
  await proyector.goto(`${sitio.servidor.base}/presentar/${presenta.vista.presentacion.id}?pin=${pin}`)
  await movil.goto(`${sitio.servidor.base}/j/${pin}`)
  await movil.getByLabel('Tu apodo').fill('Ana')
  await movil.getByRole('button', { name: /Entrar/ }).click()

  const seLee = async (enProyector: string, enMovil: string) => {
    await proyector.getByText(enProyector).first().waitFor()
    await movil.getByText(enMovil).first().waitFor()
    for (const pagina of [proyector, movil])
      expect(await problemasDeAcceso(pagina, { runOnly: ['color-contrast'] })).toEqual([])
  }
  await seLee('1 persona dentro', '¡Dentro!')
  await orden('siguiente')
  await seLee('Saturno', 'Saturno')
  await movil.getByRole('button', { name: 'Urano' }).click()
  await seLee('Saturno', 'Enviar')
  await movil.getByRole('button', { name: /^Enviar/ }).click()
  await seLee('Correcta', 'Correcta')
  await orden('siguiente')
  await seLee('Marcador', 'Marcador')
  await orden('siguiente')
  await seLee('Podio', 'Podio')
  await contexto.close()
})
