/** Las páginas de «Mi cuenta»: lo que cada persona cambia, se lleva o borra de lo suyo. */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { problemasDeAcceso } from './navegador'
import { CLAVE, entrarEn, MOVIL } from './personas'
import { arrancar } from './servidor'
import { montarCon } from './sitio'

const entrar = entrarEn(montarCon(arrancar))
const boton = (pagina: Page, name: string) => pagina.getByRole('button', { name, exact: true })

/** Nada estorba a nadie, y cabe. */
async function revisar(pagina: Page) {
  expect(await problemasDeAcceso(pagina)).toEqual([])
  const { width } = pagina.viewportSize() ?? {}
  expect(await pagina.evaluate(() => document.documentElement.scrollWidth)).toBe(width)
}

test('el nombre nuevo se ve en todas partes sin recargar, y los iconos de los botones se apagan', async () => {
  const { pagina } = await entrar('Ada', '/app/cuenta')
  const guardar = boton(pagina, 'Guardar cambios')
  const nombre = pagina.getByLabel('Nombre')
  await nombre.fill('  Ada Gil ')
  expect(await guardar.isDisabled()).toBe(true)
  await nombre.fill(' ')
  await guardar.click()
  await pagina.getByText('Escribe tu nombre.').waitFor()
  await nombre.fill('Bea Sanz')
  await nombre.press('Enter')
  await pagina.getByText('Perfil guardado.').waitFor()
  await boton(pagina, 'Tu cuenta: Bea Sanz, plan Gratis').waitFor()

  const iconos = pagina.locator('.icono-boton:visible')
  expect(await iconos.count()).toBeGreaterThan(0)
  await pagina.getByRole('switch', { name: 'Mostrar iconos en los botones' }).uncheck()
  await expect.poll(() => iconos.count()).toBe(0)
  await revisar(pagina)
})

test('la contraseña solo cambia si todo cuadra, y este navegador sigue dentro', async () => {
  const { pagina, api } = await entrar('Cloe', '/app/cuenta/seguridad')
  /** Lo que se oye en el campo que hay que arreglar. */
  const mal = () =>
    pagina.locator('[aria-invalid]').evaluateAll(campos =>
      campos.map(campo => {
        const [id = ''] = campo.getAttribute('aria-describedby')?.split(' ') ?? []
        return document.getElementById(id)?.textContent
      }),
    )
  for (const [actual, nueva, repetida, dicho] of [
    [CLAVE, 'otra clave larga', 'otra clave', 'Las dos contraseñas nuevas no coinciden.'],
    [CLAVE, CLAVE, CLAVE, 'La contraseña nueva tiene que ser distinta de la actual.'],
    ['no es', 'otra clave larga', 'otra clave larga', 'La contraseña actual no es correcta.'],
    [
      CLAVE,
      'otra clave larga',
      'otra clave larga',
      'Contraseña cambiada. La próxima vez entra con la nueva.',
    ],
  ] as const) {
    await pagina.getByLabel('Contraseña actual').fill(actual)
    await pagina.getByLabel('Contraseña nueva', { exact: true }).fill(nueva)
    await pagina.getByLabel('Repite la contraseña nueva').fill(repetida)
    await boton(pagina, 'Cambiar contraseña').click()
    await pagina.getByText(dicho).waitFor()
    expect(await mal()).toEqual(dicho.startsWith('Contraseña cambiada') ? [] : [dicho])
  }
  expect(await pagina.getByLabel('Contraseña actual').inputValue()).toBe('')
  expect(await api('GET', '/cuenta')).toMatchObject({ nombre: 'Cloe Gil' })
  await revisar(pagina)
})

test('los datos se descargan, y la cuenta se borra solo a propósito', async () => {
  await entrar('Administra', '/app/cuenta') // la primera cuenta no se puede borrar
  const { pagina } = await entrar('Dora', '/app/cuenta/datos', ['Ríos'], MOVIL)
  const [descarga] = await Promise.all([
    pagina.waitForEvent('download'),
    boton(pagina, 'Exportar mis datos').click(),
  ])
  expect(descarga.suggestedFilename()).toMatch(/^velmot-mis-datos-\d{4}-\d\d-\d\d\.json$/)
  expect(JSON.parse(await readFile(await descarga.path(), 'utf8'))).toMatchObject({
    cuenta: { nombre: 'Dora Gil' },
    presentaciones: [{ titulo: 'Ríos' }],
  })
  await revisar(pagina)

  await boton(pagina, 'Borrar mi cuenta…').click()
  const borrar = boton(pagina, 'Borrar mi cuenta')
  const palabra = pagina.getByLabel('Escribe BORRAR para confirmar')
  await pagina.getByLabel('Tu contraseña').fill('no es esta')
  await palabra.fill('borra')
  expect(await borrar.isDisabled()).toBe(true)
  await palabra.fill(' borrar ')
  await borrar.click()
  await pagina.getByText('La contraseña no es correcta.').waitFor()
  await revisar(pagina)
  await pagina.keyboard.press('Escape')
  await boton(pagina, 'Borrar mi cuenta…').click()
  expect(await palabra.inputValue()).toBe('')
  await palabra.fill('BORRAR')
  await pagina.getByLabel('Tu contraseña').fill(CLAVE)
  await palabra.press('Enter')
  await pagina.waitForURL(url => !url.pathname.startsWith('/app'))
  expect((await pagina.request.get('/api/cuenta')).status()).toBe(401)
})

test('el plan se cambia sin cobrar nada, y lo que se usa se mide con el nuevo', async () => {
  await entrar('Primera', '/app/cuenta') // quien administra ve otros botones
  const { pagina, api } = await entrar('Eli', '/app/cuenta/plan', ['Río', 'Mar', 'Lago', 'Isla', 'Cabo'])
  const uso = pagina.getByRole('region', { name: 'Tu plan' })
  await uso.getByText('Has llegado al límite.').waitFor()
  expect(await uso.innerText()).toMatch(/Gratis para siempre.*5 de 5.*Aún no has presentado.*No incluido/s)
  await revisar(pagina)

  await boton(pagina, 'Anual · −20 %').click()
  await boton(pagina, 'Cambiar a Pro').click()
  const dialogo = pagina.getByRole('dialog', { name: 'Cambiar a Pro' })
  expect(await dialogo.innerText()).toMatch(
    /12 meses\s+115,20\sUS\$.*al año\s+115,20\sUS\$.*hoy\s+0,00\sUS\$/s,
  )
  await dialogo.getByRole('button', { name: 'Mensual' }).click()
  expect(await dialogo.innerText()).toMatch(/Total al mes\s+12,00\sUS\$/)
  await revisar(pagina)
  await pagina.keyboard.press('Escape')
  await boton(pagina, 'Cambiar a Pro').click()
  await boton(pagina, 'Confirmar (simulado)').click()
  await pagina.getByText('¡Hecho! Ya tienes el plan Pro.').waitFor()
  expect(await uso.innerText()).toMatch(/9,60\sUS\$\s+al mes · facturación anual.*5 · sin límite.*0 de 2/s)
  expect(await api('GET', '/cuenta')).toMatchObject({ plan: 'pro', facturacion: 'anual' })
  await pagina.setViewportSize(MOVIL)
  await revisar(pagina)
})
