import { afterEach, expect, test, vi } from 'vitest'
import { abrirBuzon } from './buzon-de-prueba'
import { correoInvitacion, correoRecuperar, enviarConResend, nombreSeguroCorreo } from './correo'

afterEach(() => vi.restoreAllMocks())

const carta = { para: 'ana@correo.es', asunto: 'Hola', texto: 'Hola, Ana', html: '<p>Hola, Ana</p>' }
const consola = () => vi.spyOn(console, 'error').mockImplementation(() => {})

test('lo que se manda llega al servicio como lo espera', async () => {
  const { cartas, peticiones } = await abrirBuzon()
  expect(await enviarConResend(carta)).toBe(true)
  expect(peticiones[0]).toMatchObject({
    method: 'POST',
    url: '/emails',
    headers: { authorization: 'Bearer clave', 'content-type': 'application/json' },
  })
  expect(cartas).toEqual([
    {
      from: 'Velmot <hola@velmot.test>',
      to: ['ana@correo.es'],
      subject: 'Hola',
      text: 'Hola, Ana',
      html: '<p>Hola, Ana</p>',
    },
  ])
  vi.stubEnv('VUPA_CORREO_DE', ' ')
  expect(await enviarConResend(carta)).toBe(false)
  expect(cartas).toHaveLength(1)
})

test('un rechazo del servicio queda apuntado, sin alargarse', async () => {
  const apuntes = consola()
  await abrirBuzon(res => void res.writeHead(422).end('x'.repeat(1000)))
  expect(await enviarConResend(carta)).toBe(false)
  expect(apuntes).toHaveBeenCalledWith(`  ✖ Resend respondió 422: ${'x'.repeat(300)}`)
})

test('a un servicio que no contesta no se le espera siempre', async () => {
  const apuntes = consola()
  const plazo = AbortSignal.timeout
  const espera = vi.spyOn(AbortSignal, 'timeout').mockImplementation(() => plazo(50))
  await abrirBuzon(() => {})
  expect(await enviarConResend(carta)).toBe(false)
  expect(espera).toHaveBeenCalledWith(10_000)
  expect(apuntes).toHaveBeenCalledWith(expect.stringMatching(/^ {2}✖ No se pudo enviar el correo: .*timeout/))
  vi.stubEnv('VUPA_CORREO_API', 'http://127.0.0.1:2')
  expect(await enviarConResend(carta)).toBe(false)
  expect(apuntes).toHaveBeenLastCalledWith(expect.stringContaining('ECONNREFUSED'))
})

test.each([
  ['Jean-Luc', true],
  ['O’Neill', true],
  ["D'Arcy", true],
  ['María', true],
  ['李', true],
  ['Dr.', true],
  ['gana.com', false],
  ['4na', false],
  ['@ana', false],
  ['<b>', false],
  ['a'.repeat(41), false],
  ['', false],
])('quien invita se llama «%s»: ¿se nombra? %s', (nombre, vale) => {
  expect(nombreSeguroCorreo(nombre)).toBe(vale ? nombre : '')
  const { asunto, texto } = correoInvitacion(`${nombre} Pérez`, 'https://velmot.test/registro', 'es')
  if (nombre) expect(asunto).toBe(`${vale ? nombre : 'Alguien'} te invita a Velmot`)
  if (!vale && nombre) expect(texto).toContain('\n\nUna persona de tu equipo te invita a crear tu cuenta')
})

test('en inglés, la invitación entera es inglesa', () => {
  const { asunto, texto, html } = correoInvitacion('', 'https://velmot.test/en/registro', 'en')
  expect(asunto).toBe('Someone invited you to Velmot')
  expect(texto.split('\n').slice(0, 3)).toEqual([
    'Hi,',
    '',
    'Someone on your team invited you to create your Velmot account: presentations your audience answers from their phones, plus live quizzes.',
  ])
  expect(html).toContain('<html lang="en">')
  expect(html).toContain('If you don&#39;t know who invited you')
})

test('lo que una persona puso de nombre no se vuelve página', () => {
  const { texto, html } = correoRecuperar('<img/src="x"> & cía', 'https://velmot.test/r?a=1&b=2')
  expect(texto).toMatch(/^Hola, <img\/src="x">:\n/)
  expect(texto).toContain('\nhttps://velmot.test/r?a=1&b=2\n')
  expect(html).not.toContain('<img')
  expect(html).toContain('Hola, &lt;img/src=&quot;x&quot;&gt;:')
  expect(html).toContain('href="https://velmot.test/r?a=1&amp;b=2"')
  expect(correoRecuperar('  ', '').texto).toMatch(/^Hola:\n/)
})
