import { expect, test } from 'vitest'
import type { Diapositiva } from '#shared/diapositivas'
import { importar } from './importar'

/** «eleccion: Pregunta [no | *sí]», para leer de un vistazo lo importado. */
function resumen(d: Diapositiva): string {
  const cola = () => {
    if (d.tipo === 'verdadero_falso') return ` [${d.correcta}]`
    if (d.tipo === 'escribe') return ` [${d.aceptadas.join(' | ')}] ${d.maxCaracteres}`
    if (d.tipo !== 'eleccion' && d.tipo !== 'sondeo') return ''
    const correctas = d.tipo === 'eleccion' ? d.correctas : []
    const opciones = d.opciones.map(o => (correctas.includes(o.id) ? `*${o.texto}` : o.texto))
    return ` [${opciones.join(' | ')}]${d.multiple ? ' varias' : ''}`
  }
  return `${d.tipo}: ${d.titulo}${cola()}`
}
const leer = async (texto: string, formato = 'texto') => {
  const { diapositivas, avisos } = await importar(texto, formato)
  return [...diapositivas.map(resumen), ...avisos]
}

const LARGA = 'x'.repeat(30)

test.each<[texto: string, esperado: string[]]>([
  ['1. ¿París?\r\na) Loira\r\n*b) Sena\r\n  (X) Rin', ['eleccion: ¿París? [Loira | *Sena | *Rin] varias']],
  ['12 - Dos\n- uno (x)\n• [x] dos\n– tres [X]', ['eleccion: Dos [*uno | *dos | *tres] varias']],
  ['3,5 es\n-5\n5\n2.5', ['sondeo: 3,5 es [-5 | 5 | 2.5]']],
  ...['12 - 5 = ?', '10 : 2 = ?', '10: 2 = ?', '3-2=?'].map(
    cuenta => [cuenta, [`abierta: ${cuenta}`]] as [string, string[]],
  ),
  ...['4.- ¿5?', '4) ¿5?', '4: ¿5?', '4 - ¿5?', '12. ¿5?'].map(
    linea => [linea, ['abierta: ¿5?']] as [string, string[]],
  ),
  ['1: 25 + 3 = ?\na.- 28\n*b.- 7', ['eleccion: 25 + 3 = ? [28 | *7]']],
  ['Río\n= Sena | el Sena |\n=\n\n \nSola', ['escribe: Río [Sena | el Sena] 20', 'abierta: Sola']],
  [
    '¿Sí?\n*SÍ\nno\n\n¿No?\nverdadero\n* Falso',
    ['verdadero_falso: ¿Sí? [true]', 'verdadero_falso: ¿No? [false]'],
  ],
  ['¿Sí?\nsí\nno\n\n¿V?\n*sí\nv', ['sondeo: ¿Sí? [sí | no]', 'eleccion: ¿V? [*sí | v]']],
  [`Una\n* ${LARGA}`, [`escribe: Una [${LARGA}] 30`]],
  ['2. \na\nb', ['Línea 1: falta el texto de la pregunta; se ha saltado.']],
  ['Una\nsola', ['abierta: Una', 'Línea 1: solo tiene una opción; se ha creado como pregunta abierta.']],
  [
    'Mezcla\nuna\n=otra',
    [
      'escribe: Mezcla [otra] 20',
      'Línea 1: mezcla opciones y respuestas «=»; se usan las respuestas «=» (pregunta para escribir).',
    ],
  ],
  ['Seis\n1\n2\n3\n4\n5\n6', ['sondeo: Seis [1 | 2 | 3 | 4 | 5 | 6]']],
  [
    '\nSiete\n1\n2\n3\n4\n5\n6\n*7',
    [
      'sondeo: Siete [1 | 2 | 3 | 4 | 5 | 6]',
      'Línea 2: tiene 7 opciones y el máximo es 6; se han quitado las últimas.',
    ],
  ],
  [
    'x'.repeat(301),
    [`abierta: ${'x'.repeat(300)}`, 'Línea 1: la pregunta era muy larga y se ha recortado a 300 caracteres.'],
  ],
  [
    ' \n\t',
    [
      'No hemos encontrado ninguna pregunta. Escribe una pregunta por bloque, separando bloques con una línea en blanco.',
    ],
  ],
])('del texto %j', async (texto, esperado) => {
  expect(await leer(texto)).toEqual(esperado)
})

test.each([
  ...['b ✓', 'b (respuesta correcta)', 'b [correcto]', 'b*', 'b <-- correcta', 'b → es la correcta', 'b ←'],
  ...['Respuesta: b', 'Solución correcta: b', 'R: b', 'Rta.: b', 'Clave: b', 'La respuesta es la b'],
])('una marca que no se entiende, como «%s», se dice y no se adivina', async marcada => {
  const aviso = `Línea 1: «${marcada}» parece decir cuál es la correcta, y la sala lo leería. Quítalo y pon «*» delante de la buena.`
  expect(await leer(`Una\na\n${marcada}\nc`)).toEqual([`sondeo: Una [a | ${marcada} | c]`, aviso])
  expect(await leer(`Una;a;${marcada};`, 'csv')).toContain(aviso)
})

test('un examen sin líneas en blanco dice por qué es una sola pregunta', async () => {
  const aviso = 'Línea 1: parece llevar dentro otra pregunta. Deja una línea en blanco entre una y otra.'
  for (const examen of [
    '1. ¿París?\na) Ebro\n*b) Sena\n2. ¿León?\na) Bernesga\nb) Tajo\n3. ¿Soria?\na) Duero',
    '¿París?\n- Ebro\n- Sena\n2)¿León?\n- Bernesga',
  ])
    expect((await leer(examen)).filter(linea => linea === aviso)).toHaveLength(1)
  for (const pregunta of [
    '1. ¿París?\n1. Ebro\n2. Sena',
    '¿x?\n-5\n2.5',
    '¿París?\na) Ebro\nb) Sena\n\n2. ¿León?\n1) Bernesga\n2) Tajo',
  ])
    expect(await leer(pregunta)).not.toContain(aviso)
})

test('la solución tras una línea en blanco tampoco pasa por otra pregunta sin decirlo', async () => {
  for (const solucion of [
    'Respuesta: b',
    'Soluciones: 1a, 2a',
    'Claves 1a 2a',
    'SOLUCIONES\n1a\n2a',
    'Respuestas:\n1. a\n2. a',
  ]) {
    const [, , aviso] = await leer(`Una\na\nb\n\n${solucion}`)
    expect(aviso).toContain(`Línea 5: «${solucion.split('\n')[0]}» parece decir`)
  }
  for (const pregunta of ['Respuesta corta: ¿qué río?', 'Solución de x + 2 = 4:\n1\n2', 'A ← B\nx <= 5\n←'])
    expect(await leer(pregunta)).toHaveLength(1)
})

test.each([
  ['Título;a;b;Correcta\nUna;sí;no;1', ['verdadero_falso: Una [true]']],
  ['Una,x,y,z,"1 y 3"', ['eleccion: Una [*x | y | *z] varias']],
  ['Una;x;;z;c', ['eleccion: Una [x | *z]']],
  ['Una;Álamo;Roble; alamo ', ['eleccion: Una [*Álamo | Roble]']],
  ['Una;x;y;', ['sondeo: Una [x | y]']],
  ['Una;Sena|el Sena\nDos', ['escribe: Una [Sena | el Sena] 20', 'abierta: Dos']],
  [
    'Una;x;y;7\nPregunta;x;y;quizá\n;x;y;1',
    [
      'sondeo: Una [x | y]',
      'sondeo: Pregunta [x | y]',
      'Línea 1: la correcta 7 no corresponde a ninguna opción; se ignora.',
      'Línea 2: no entendemos la correcta «quizá» (usa el número o la letra de la opción); se ha creado como sondeo.',
      'Línea 3: falta el texto de la pregunta; se ha saltado.',
    ],
  ],
  ['pregunta;correcta\n;;', ['El CSV está vacío.']],
])('del CSV %j', async (texto, esperado) => {
  expect(await leer(texto, 'csv')).toEqual(esperado)
})

test('caben cien preguntas', async () => {
  const { diapositivas, avisos } = await importar('Otra\n\n'.repeat(150), 'texto')
  expect(diapositivas).toHaveLength(100)
  expect(avisos).toEqual(['Había 150 preguntas y el máximo es 100: se han importado las primeras 100.'])
})
