/*
 * Saves four answers from one participant to an in-memory database and reads them back through
 * respuestasDe, which must empty the large images yet keep votes, points and states.
 */
import { expect, test } from 'vitest'
import type { Respuesta } from '#shared/respuestas'
import { abrirBaseDatos } from './base-datos'
import { contestada, persona, sesion } from './datos-de-prueba'

test('los informes no leen las fotos, solo lo que pasó con ellas', () => {
  const db = abrirBaseDatos(':memory:')
  db.crearSesion(sesion('s'))
  db.guardarParticipante('s', persona('ana'))
  // Over the 10,000 bytes of PESADA, so these rows are rebuilt without their image; a shorter one
  // would come back whole.
  const imagen = `data:image/png;base64,${'A'.repeat(20_000)}`
  const foto = (id: string, votos: number) => ({
    id,
    imagen,
    estado: 'aprobada' as const,
    votos,
    puntos: 100,
  })
  const dadas: Respuesta[] = [
    { tipo: 'foto', imagen, fotos: [foto('a', 2), foto('b', 0)] },
    { tipo: 'foto', imagen },
    { tipo: 'dibujo', imagen },
    { tipo: 'nube', palabras: ['sol'] },
  ]
  for (const [i, respuesta] of dadas.entries())
    db.guardarRespuesta('s', i, contestada('ana', `d${i}`, respuesta))

  const leidas = (conDibujos?: boolean) => db.respuestasDe('s', 'ana', conDibujos).map(r => r.respuesta)
  const sinFotos = [
    {
      tipo: 'foto',
      imagen: '',
      fotos: [
        { ...foto('a', 2), imagen: '' },
        { ...foto('b', 0), imagen: '' },
      ],
    },
    { tipo: 'foto', imagen: '' },
    { tipo: 'dibujo', imagen: '' },
    { tipo: 'nube', palabras: ['sol'] },
  ]
  // A partial match, because a rebuilt answer without photos carries fotos as null.
  expect(leidas()).toMatchObject(sinFotos)
  // En los archivos de antes, los votos están solo junto a las imágenes.
  db.db.exec('DELETE FROM fotos_votadas')
  expect(leidas()).toMatchObject(sinFotos)
  // Comparing reads the imagen getter, which fetches the drawing with its own query; toEqual
  // ignores the undefined votos.
  expect(leidas(true)[2]).toEqual(dadas[2])
})
