import { expect, test } from 'vitest'
import { busquedaPublica } from './caza'
import type { DiapositivaBusqueda } from './diapositivas'

test('un móvil no recibe de una búsqueda nada que la resuelva', () => {
  const pregunta = { enunciado: 'SECRETO', opciones: [{ id: 'a', texto: 'SECRETO' }], correcta: 'a' }
  const pista = { nombre: 'Fuente', texto: 'SECRETO', puntos: 100, codigo: 'SECRETO', ubicacion: null }
  const d: DiapositivaBusqueda = {
    id: 'd',
    titulo: 'El patio',
    notas: 'SECRETO',
    tiempo: null,
    puntos: 0,
    tipo: 'busqueda',
    pistas: [
      { ...pista, id: 'a', pregunta },
      { ...pista, id: 'b', pregunta: null, caza: 'foto', retoFoto: 'Una fuente' },
    ],
    enOrden: true,
    brujula: false,
    trampas: ['b'],
  }
  const publica = busquedaPublica(d)
  expect(JSON.stringify(publica)).not.toMatch(/SECRETO|trampas|codigo|correcta/)
  const visto = { nombre: 'Fuente', puntos: 100, ubicacion: null }
  expect(publica.pistas).toStrictEqual([
    { ...visto, id: 'a', conPregunta: true },
    { ...visto, id: 'b', conPregunta: false, caza: 'foto', retoFoto: 'Una fuente' },
  ])
})
