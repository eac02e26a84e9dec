/*
 * Checks the rules for saving a presentation: what is refused and in which order, what a new one
 * starts with, and how a change is merged with the stored version. Most tests share one stored
 * presentation, built by the function under test with settings away from the defaults, so that
 * losing one would show. The last test generates almost valid presentations and requires that
 * saving a saved one changes nothing.
 */
import fc from 'fast-check'
import { expect, test } from 'vitest'
import { AJUSTES_POR_DEFECTO, type Presentacion } from '#shared/presentaciones'
import { presentacionCasiBuena } from './casi-bueno-de-prueba'
import { normalizarIdiomas, normalizarPresentacion } from './presentaciones'

const nube = (mas = {}) => ({ tipo: 'nube', titulo: 'Una palabra', ...mas })
const guardada = normalizarPresentacion({
  titulo: 'Los ríos',
  emoji: '🌊',
  diapositivas: [nube({ id: 'a' }), nube({ id: 'b', vinculadaA: 'a' })],
  ajustes: {
    sonido: false,
    equipos: { activo: true, numero: 4 },
    modoSeguro: true,
    puntuacion: 'acierto',
    celebracion: 'globos',
    idiomas: ['en'],
    marca: { colorFondo: '#123456' },
    camposEntrada: [{ id: 'c', etiqueta: 'Clase', tipo: 'texto' }],
    avisoDatos: 'Solo para clase',
  },
})
/**
 * The update time moves on with every save, so it has to be left out when comparing two versions.
 */
const sinHora = ({ actualizadaEn: _, ...p }: Presentacion) => p

// Rows with two faults fix the order: idiomas before marca, marca before celebracion. The long
// language name is cut to 20 characters in the message. Converting { toString: 1 } to text would
// itself throw, so that row asks for a normal validation error instead.
test.each([
  [[], 'El cuerpo debe ser un objeto con la presentación.'],
  [{ diapositivas: null }, '«diapositivas» debe ser una lista.'],
  [{ diapositivas: Array(101).fill(nube()) }, 'Una presentación admite como máximo 100 diapositivas.'],
  [{ ajustes: { idiomas: null, marca: 3 } }, '«idiomas» debe ser una lista.'],
  [{ ajustes: { idiomas: [] } }, 'Elige al menos un idioma.'],
  [
    { ajustes: { idiomas: ['es', 'klingon-de-toda-la-vida'] } },
    'Idioma no disponible: klingon-de-toda-la-v. Usa es, en, fr, pt, zh.',
  ],
  [
    { ajustes: { idiomas: [{ toString: 1 }] } },
    'Idioma no disponible: [object Object]. Usa es, en, fr, pt, zh.',
  ],
  [{ ajustes: { marca: 3, celebracion: 'fuegos' } }, '«marca» debe ser un objeto.'],
  [
    { ajustes: { celebracion: 'fuegos' } },
    'Celebración no disponible. Usa confeti, futbol, tenis, baloncesto, caramelos, billetes, globos, estrellas, ninguna.',
  ],
])('no guarda %#: %s', (x, mensaje) => {
  // A refused change must leave the stored version untouched, so a deep copy is taken to compare
  // with afterwards.
  const antes = structuredClone(guardada)
  expect(() => normalizarPresentacion(x, guardada)).toThrow(expect.objectContaining({ message: mensaje }))
  expect(guardada).toEqual(antes)
})

test('una presentación vacía nace entera, y nada de lo que trae decide quién es', () => {
  const p = normalizarPresentacion({ id: 'mio', creadaEn: 'ayer', plantilla: true, demo: true })
  // The id, the creation date and both flags in the body are ignored. creadaEn equals
  // actualizadaEn because both come from the same instant, and the strict comparison also rejects
  // flags left as undefined.
  expect(p).toStrictEqual({
    id: expect.stringMatching(/^[\w-]{12}$/),
    titulo: 'Presentación sin título',
    tipo: 'reto',
    emoji: '🏆',
    diapositivas: [],
    ajustes: AJUSTES_POR_DEFECTO,
    creadaEn: p.actualizadaEn,
    actualizadaEn: expect.stringMatching(/^\d{4}-\d\d-\d\dT[\d:.]{12}Z$/),
  })
  // If the inner object were shared, editing one presentation's teams would change the defaults
  // for the others.
  expect(p.ajustes.equipos).not.toBe(AJUSTES_POR_DEFECTO.equipos)
  expect(normalizarPresentacion({ tipo: 'charla', titulo: '  ' })).toMatchObject({
    emoji: '💬',
    titulo: p.titulo,
  })
  // An emoji left out depends on the type; one sent empty gets this fallback instead.
  expect(normalizarPresentacion({ emoji: '' }).emoji).toBe('🎈')
})

test('lo que falta sigue como estaba; null borra lo que se puede quitar', () => {
  expect(sinHora(normalizarPresentacion({}, guardada))).toStrictEqual(sinHora(guardada))
  // An empty list is a real value, unlike a missing one: it removes the slides.
  expect(normalizarPresentacion({ diapositivas: [] }, guardada).diapositivas).toEqual([])

  // Sends null for each stored setting, except idiomas, where null is an error. Switches, teams
  // and scoring keep their stored value, while the brand, celebration, entry fields and notice
  // disappear.
  const nulos = Object.fromEntries(Object.keys(guardada.ajustes).map(k => [k, null]))
  expect(
    normalizarPresentacion({ ajustes: { ...nulos, idiomas: ['es', 'es'] } }, guardada).ajustes,
  ).toStrictEqual({
    marcadorEntrePreguntas: true,
    sonido: false,
    equipos: { activo: true, numero: 4 },
    reacciones: true,
    preguntasAbiertas: false,
    puntuacion: 'acierto',
    modoSeguro: true,
    idiomas: ['es'],
  })
})

// 7 is lowered to 6; 1.4 rounds to 1 and is raised to 2; the text '3' is not a number, so the
// stored 4 stays.
test.each([
  [7, 6],
  [1.4, 2],
  ['3', 4],
])('%j equipos se quedan en %i', (numero, esperado) => {
  expect(normalizarPresentacion({ ajustes: { equipos: { numero } } }, guardada).ajustes.equipos.numero).toBe(
    esperado,
  )
})

test('dos diapositivas no comparten id, y los enlaces que no llevan a ninguna se quitan', () => {
  // The first «a» links to itself and loses the link. The second gets a new id, so its link now
  // points to the first and is kept. The last two name slides that aren't there; «__proto__»
  // checks that inherited names don't count as ids.
  const [a, b, c, d] = normalizarPresentacion({
    diapositivas: [
      nube({ id: 'a', vinculadaA: 'a' }),
      nube({ id: 'a', vinculadaA: 'a' }),
      nube({ vinculadaA: 'borrada' }),
      nube({ id: 'constructor', vinculadaA: '__proto__' }),
    ],
  }).diapositivas
  expect(a).toMatchObject({ id: 'a' })
  expect(b).toMatchObject({ id: expect.stringMatching(/^[\w-]{10}$/), vinculadaA: 'a' })
  for (const x of [a, c, d]) expect(x).not.toHaveProperty('vinculadaA')
})

test('sin idiomas valen los de siempre, en una lista aparte', () => {
  const base = ['en', 'fr'] as const
  expect(normalizarIdiomas(undefined)).toEqual(['es'])
  expect(normalizarIdiomas(undefined, base)).toEqual(base)
  // It must be a copy, or changing the result would alter the list it came from.
  expect(normalizarIdiomas(undefined, base)).not.toBe(base)
  expect(() => normalizarPresentacion({ ajustes: { idiomas: null } })).toThrow('debe ser una lista')
})

test('lo guardado está en su única forma: guardarlo otra vez no cambia nada', () => {
  let aceptadas = 0
  const veces = 600
  fc.assert(
    fc.property(presentacionCasiBuena, x => {
      let p: Presentacion
      try {
        p = normalizarPresentacion(x)
      } catch (e) {
        // A refusal is fine, but only as a validation error: a TypeError from an odd input fails
        // here.
        expect(e).toHaveProperty('codigo', 'datos_invalidos')
        return
      }
      aceptadas++
      const leida = JSON.parse(JSON.stringify(p))
      // Going through JSON loses undefined keys and the sign of -0, so strict equality proves the
      // result contains neither.
      expect(leida).toStrictEqual(p)
      // The parsed slides are new objects, so they are checked in full again rather than copied as
      // already known.
      expect(sinHora(normalizarPresentacion(leida, p))).toStrictEqual(sinHora(p))
    }),
    { numRuns: veces },
  )
  // Refused inputs return early and prove nothing, so more than 420 of the 600 must get past the
  // first step.
  expect(aceptadas / veces).toBeGreaterThan(0.7)
})
