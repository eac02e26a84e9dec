/*
 * Runs pedirApi against a stubbed fetch and checks the sentence a visitor ends up reading. The
 * helper turns one status and body into two sentences, Spanish first and then another language, so
 * a table row holds the answer and both expected texts. The last two tests cover an error that
 * pedirApi did not throw and a good answer with an empty body.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { mensajeErrorApi, pedirApi } from './api'
import { textos } from './textos/es'

// Without this the stubbed fetch would carry over into the next test.
afterEach(() => vi.unstubAllGlobals())
const { errores } = textos.cuentas
/** Las mismas claves que en otro idioma, para ver cuál se elige. */
const claves = Object.fromEntries(Object.keys(errores).map(k => [k, `${k} {estado}`])) as typeof errores

/**
 * Status 0 means that no answer arrives: fetch throws, as a browser does without network.
 */
async function fallar(estado: number, cuerpo: string) {
  vi.stubGlobal('fetch', async () => {
    if (!estado) throw new TypeError('Failed to fetch')
    return new Response(cuerpo, { status: estado })
  })
  // The rejection becomes a plain value, so both languages read the same error object.
  const error = await pedirApi('/cuenta').catch(e => e)
  return ['es', 'en'].map(i =>
    mensajeErrorApi(error, i as 'es' | 'en', i === 'es' ? errores : claves, 'otro'),
  )
}

// The two 404 rows differ by "campo":"ruta", which selects cuentasInactivas. "constructor" must
// not find an inherited property in the table, so it ends in the generic sentence.
test.each([
  [0, '', errores.red, 'red {estado}'],
  [
    404,
    '{"error":"no_encontrada","mensaje":"Esa ruta de la API no existe.","campo":"ruta"}',
    errores.cuentasInactivas,
    'cuentasInactivas {estado}',
  ],
  [
    404,
    '{"error":"no_encontrada","mensaje":"Ese enlace no existe."}',
    'Ese enlace no existe.',
    'generico 404',
  ],
  [401, '{"error":"credenciales","mensaje":"No."}', errores.credenciales, 'credenciales {estado}'],
  [
    429,
    '{"error":"demasiados_intentos","mensaje":"Para."}',
    errores.demasiados_intentos,
    'demasiados_intentos {estado}',
  ],
  [409, '{"error":"correo_en_uso","mensaje":"Ya."}', errores.correo_en_uso, 'correo_en_uso {estado}'],
  [
    400,
    '{"error":"datos_invalidos","mensaje":"Ese correo no vale."}',
    'Ese correo no vale.',
    'datos_invalidos {estado}',
  ],
  [403, '{"error":"registro_cerrado","mensaje":"Aún no."}', 'Aún no.', 'generico 403'],
  [400, '{"mensaje":"Sin código."}', 'Sin código.', 'generico 400'],
  [400, '{"error":"constructor"}', errores.generico.replace('{estado}', '400'), 'generico 400'],
  [502, '<html>', errores.generico.replace('{estado}', '502'), 'generico 502'],
])('un %i con «%s» se lee en español y en otro idioma', async (estado, cuerpo, es, en) => {
  expect(await fallar(estado, cuerpo)).toEqual([es, en])
})

test('lo que falla en la propia página no culpa al servidor', () => {
  expect(mensajeErrorApi(new TypeError('x'), 'es', errores, 'No se ha podido.')).toBe('No se ha podido.')
})

test('una respuesta buena sin cuerpo no es un fallo', async () => {
  vi.stubGlobal('fetch', async () => new Response(''))
  expect(await pedirApi('/cuenta/salir', 'POST')).toEqual({})
})
