/*
 * Holds the filter between two failures: disguised swear words must be caught, and ordinary words
 * that resemble them must pass unchanged. Detection and censoring run on the same texts, so the
 * two have to agree. Nicknames face a stricter check, and huge inputs must finish within a CPU
 * limit.
 */
import { expect, test } from 'vitest'
import { limitarTildes } from '#shared/textos'
import { apodoMalsonante, censurar, contieneMalsonante } from './malsonantes'

// Only lone letters join a spelled-out run: in «p.u.t.o, Leo» it stops at the «o», because the «L»
// has another letter right after it, so the comma and the name survive.
test.each([
  ['¡Vaya MIERDA de día!', '¡Vaya ••• de día!'],
  ['m1eeerd@ y put0s', '••• y •••'],
  ['Cábrón, cabro\u0301n', '•••, •••'],
  ['gilipollas, jilguero', '•••, jilguero'],
  ['qué mierdecilla', 'qué •••'],
  ['eres un p.u.t.o, Leo', 'eres un •••, Leo'],
  ['p - u - t - a', '•••'],
  ['s h i t happens', '••• happens'],
  ['What the fuuuck?', 'What the •••?'],
  ['coño y cono', '••• y cono'],
])('%s', (texto, limpio) => {
  expect(contieneMalsonante(texto)).toBe(true)
  expect(censurar(texto)).toBe(limpio)
})

// Cada una se queda en una palabrota si se le quitan las letras dobles, las tildes o la «ñ», o si se mira a medias.
test.each([
  'disputa computadora diputado reputación imputar putrefacto Putin Scunthorpe analfabeto champiñón asesor cálculo',
  'pera perro perra zorra zona bolera bola polo guarra capullo mariquita ojete corrida paja teta mamar cono bicho',
  'Pola Zora Marica Kike Dick Concha Chucho Perla Mamen Fátima Coni Jordi Joan Cabronero Malpartida Verónica Putnam',
  'as ass assess bob boobies con coon pis pissed tits cum laude cock prick pussycat bastard shiitake shut wankel',
  'Niger Níger fagot retard retarder cons folar cágado mamada rabo travail puits couche foutre connexion pute',
  'a b c d e f g h i j k l m n ñ o p q r s t u v w x y z',
  'Sí, o no? E. T. A. 1 2 3 4 5 6 7 8 9 0 ... p u',
])('deja en paz: %s', texto => {
  expect(censurar(texto)).toBe(texto)
  expect(contieneMalsonante(texto)).toBe(false)
})

// «Pollla» offends and «Pola» does not: a letter doubled in the list may be stretched, but not
// reduced to one.
test.each([
  ['Pene Culo Subnormal Pollla penes CUL0 imbéciles c.u.l.o Nigger', true],
  [
    'Pola Penélope Penny Año Teta Спаса Niger Lacal Culla Mongolia Follet Analía Sement Vaginel Retama',
    false,
  ],
])('de apodo: %s', (apodos, ofenden) => {
  for (const apodo of apodos.split(' '))
    expect(`${apodo} ${apodoMalsonante(apodo)}`).toBe(`${apodo} ${ofenden}`)
  // En una clase de biología son la respuesta.
  expect(contieneMalsonante('El pene, el culo y el semen')).toBe(false)
})

test('una letra no lleva una torre de tildes', () => {
  expect(censurar(`ho${'\u0300'.repeat(200)}la`)).toBe(`ho${'\u0300'.repeat(4)}la`)
})

test('un texto enorme no para la sala', () => {
  const textos = [
    'a '.repeat(100_000),
    `a${' .'.repeat(100_000)}`,
    'a\u0300\u0316'.repeat(100_000),
    `n${'\u0300\u0316'.repeat(100_000)}`,
  ]
  const antes = process.cpuUsage()
  // Nothing here gets censored, so only the trimming of accents can shorten a text.
  for (const t of textos) expect(censurar(t)).toHaveLength(limitarTildes(t).length)
  // CPU time comes in microseconds: three seconds for the four texts together.
  expect(process.cpuUsage(antes).user).toBeLessThan(3_000_000)
})
