/*
 * Checks how much one author can make the database grow in a day, with free memory faked so the
 * shares come out as fixed numbers. The first test goes through the HTTP and socket routes from
 * two addresses. The others use llenar, which calls Espacio directly and runs its authors in order
 * on a single instance, so what the earlier ones wrote shrinks the later shares.
 */
import { freemem, totalmem } from 'node:os'
import { expect, onTestFinished, test, vi } from 'vitest'
import { abrirServidor } from '../api/servidor-de-prueba'
import { publico } from '../sesiones/pantallas-de-prueba'
import { type Autor, Espacio } from './espacio'

// La base de datos de las pruebas está en la memoria: ese es su disco.
vi.mock('node:os', async original => ({ ...(await original<object>()), freemem: vi.fn(), totalmem: vi.fn() }))
/**
 * Of these 100,000,000 bytes an address may write 20,000,000, with large things stopping at
 * 16,000,000; a first author without an account gets a quarter of that, 4,000,000.
 */
const LIBRE = 100_000_000

const foto = (letra = 'A') => `data:image/png;base64,${letra.repeat(400_000)}`
const album = (...letras: string[]) => ({
  titulo: 'Álbum',
  diapositivas: [
    { tipo: 'foto', reto: 'Algo azul', maxFotos: 3 },
    ...letras.map(letra => ({ tipo: 'contenido', imagen: foto(letra) })),
  ],
})

test('un programa solo llena su parte del disco; lo demás lo sigue haciendo, y los otros no lo notan', async () => {
  vi.mocked(freemem).mockReturnValue(LIBRE)
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
  const { pedir, direccion, db } = await abrirServidor({ sinAuth: true })
  function visita(ip: string) {
    const cabeceras = { host: 'velmot.test', 'x-forwarded-for': ip }
    const pantalla = publico(direccion, () => '', cabeceras).pantalla()
    onTestFinished(() => void pantalla.socket.disconnect())
    return {
      api: (metodo: string, ruta: string, con?: unknown) =>
        pedir(metodo, `/api/presentaciones${ruta}`, con, cabeceras),
      sala: pantalla.pedir.bind(pantalla),
    }
  }
  const bytes = () => Number(db.db.pragma('page_count', { simple: true })) * 4096
  const [malo, otra] = [visita('6.6.6.6'), visita('10.0.0.1')]
  const antes = bytes()

  const { id, diapositivas } = (await malo.api('POST', '', album('A'))).cuerpo
  const sala = { ...(await malo.sala('presentador:crear', { presentacionId: id })) }
  await malo.sala('presentador:empezar', sala)
  // Con la foto cambiada en cada sala, su copia es otra.
  const acuses: unknown[] = []
  // Twelve copies of some 400,000 bytes add up to more than 4,000,000, so the first has to fit and
  // the last cannot.
  for (const letra of 'BCDEFGHIJKLM') {
    await malo.api('PUT', `/${id}`, album(letra))
    acuses.push(await malo.sala('presentador:crear', { presentacionId: id }))
  }
  const noCabe = { mensaje: expect.stringContaining('Borra lo que no uses') }
  expect(acuses[0]).toMatchObject({ ok: true })
  expect(acuses.at(-1)).toMatchObject({ ok: false, ...noCabe })
  expect(await malo.api('POST', '', album('N'))).toMatchObject({ estado: 413, cuerpo: noCabe })
  expect(bytes() - antes).toBeLessThan(LIBRE / 20)

  // Lo pequeño le cabe, y lo que ya estaba se lee, se cambia, se cierra y se borra.
  const { pin } = sala as { pin?: string }
  // Small writes still go through because caben grants up to 64 KB for as long as the address has
  // that much left of its 20,000,000.
  expect(await malo.sala('participante:unirse', { pin, apodo: 'Eva' })).toMatchObject({ ok: true })
  expect((await malo.api('GET', `/${id}`)).estado).toBe(200)
  const sube = { pin, diapositivaId: diapositivas[0].id, respuesta: { tipo: 'foto', imagen: foto() } }
  expect(await malo.sala('participante:responder', sube)).toMatchObject({ ok: false, ...noCabe })
  expect(await malo.sala('presentador:terminar', sala)).toMatchObject({ ok: true })
  expect((await malo.api('DELETE', `/${id}`)).estado).toBe(200)

  const suya = await otra.api('POST', '', album('A', 'B', 'C'))
  expect(suya.estado).toBe(201)
  expect(await otra.sala('presentador:crear', { presentacionId: suya.cuerpo.id })).toMatchObject({ ok: true })
})

/** Cuántas fotos le caben a cada cual, uno tras otro y desde la misma dirección. */
async function llenar(...autores: Partial<Autor>[]) {
  vi.mocked(freemem).mockReturnValue(LIBRE)
  vi.stubEnv('VUPA_URL_PUBLICA', 'https://velmot.test')
  const { db } = await abrirServidor({ sinAuth: true })
  const espacio = new Espacio(db)
  db.db.exec('CREATE TABLE fotos_de_prueba (datos BLOB)')
  // Each row takes about 98 pages of 4096, some 401,400 bytes, so nine fit in 4,000,000 and a
  // tenth does not.
  const guardar = db.db.prepare('INSERT INTO fotos_de_prueba VALUES (zeroblob(400000))')
  return autores.map(autor => {
    for (let fotos = 0; ; fotos++)
      try {
        espacio.contar({ visitante: '6.6.6.6', quien: '6.6.6.6', ...autor }, () => guardar.run())
      } catch {
        return fotos
      }
  })
}

// With 500,000,000 in total, less than a quarter is free, so having an account brings no extra.
// Each account gets a quarter of what the others left of the 16,000,000: 9 photos, then about
// 3,100,000 bytes or 7, then 5, then 4.
test('en una misma dirección, quien llena su parte deja sitio a las demás cuentas', async () => {
  vi.mocked(totalmem).mockReturnValue(5 * LIBRE)
  const cuentas = ['alumno', 'otra vez él', 'y otra', 'maestra']
  const caben = await llenar(...cuentas.map(quien => ({ quien })))
  expect(caben[0]).toBe(9)
  expect(caben[3]).toBeGreaterThan(2)
})

// Here more than a quarter of 300,000,000 is free, so an account can use the whole 16,000,000 at
// once: 39 photos take about 15,650,000 and one more would not fit.
test('con la cuarta parte del disco libre, una cuenta trae todo de una vez; quien no tiene, no', async () => {
  vi.mocked(totalmem).mockReturnValue(3 * LIBRE)
  expect(await llenar({})).toEqual([9])
  expect(await llenar({ quien: 'maestra' })).toEqual([39])
})

// Authors without an account share one tally per room owner: the first fills the one for luz, the
// second gets 0, and sol gets a quarter of the remaining 12,400,000. With her own account luz
// counts under another key and can take all of the 9,600,000 or so still left, 23 photos.
test('lo que deja sin cuenta una clase no quita sitio a las de otra maestra, ni a lo que guarda la suya', async () => {
  vi.mocked(totalmem).mockReturnValue(3 * LIBRE)
  const caben = await llenar({ sala: 'luz' }, { sala: 'luz' }, { sala: 'sol' }, { quien: 'luz', sala: 'luz' })
  expect(caben).toEqual([9, 0, 7, 23])
})
