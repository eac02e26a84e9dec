import { expect, test } from 'vitest'
import type { CampoEntrada } from '#shared/entrada'
import { contarRespuestasCampo, textoRespuestaCampo } from './campos-entrada'

test.each([
  ['texto', ' Ana ', 'Ana'],
  ['texto', '  ', 'Sin responder'],
  ['pais', 'es', 'España'],
  ['pais', 'QQ', 'QQ'],
  ['pais', 'la Luna', 'la Luna'],
  ['genero', 'no_binario', 'No binario'],
  ['genero', 'constructor', 'constructor'],
  ['fecha', '2024-02-29', '29/02/2024'],
  ['fecha', 'ayer', 'ayer'],
  ['lista', '2024-02-29', '2024-02-29'],
] as const)('en un campo «%s», «%s» se lee «%s»', (tipo, respuesta, texto) =>
  expect(textoRespuestaCampo({ tipo }, respuesta)).toBe(texto),
)

test('las respuestas se cuentan de más a menos y, a igualdad, como las ofrecía la lista', () => {
  const campo: CampoEntrada = {
    id: 'c',
    etiqueta: 'Grupo',
    tipo: 'lista',
    obligatorio: false,
    opciones: ['Tarde', 'Mañana'],
  }
  const dichas = ['Mañana', 'Ático', ' Tarde', 'Zoco', 'Beta', 'Beta ', '', '', '', '']
  const cuentas = contarRespuestasCampo(campo, [undefined, ...dichas.map(c => ({ c }))])
  expect(cuentas.map(({ texto, n }) => `${texto} ${n}`)).toEqual([
    'Beta 2',
    'Tarde 1',
    'Mañana 1',
    'Ático 1',
    'Zoco 1',
    'Sin responder 5',
  ])
})
