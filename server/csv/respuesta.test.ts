import { expect, test } from 'vitest'
import type { Respuesta } from '#shared/respuestas'
import type { Registro } from '#shared/textos'
import { normalizarDiapositiva } from '../validacion/diapositivas'
import { respuestaATexto } from './respuesta'

const lista = [
  { id: 'a', texto: 'Uno', nombre: 'Puerta' },
  { id: 'b', texto: 'Dos', nombre: 'Patio' },
]
const diapositiva = (tipo: Respuesta['tipo'], cambios: Registro) =>
  normalizarDiapositiva(
    {
      tipo,
      opciones: lista,
      elementos: lista,
      afirmaciones: lista,
      pistas: lista,
      plantilla: 'retro',
      imagenFondo: '/mapa.png',
      ...cambios,
    },
    0,
  )
const centro = { x: 0.5, y: 0.5 }
const esquina = { x: 0, y: 0 }
const zonaCorrecta = { ...centro, radio: 0.1 }
const nota = { texto: 'Café', color: 'limon' as const, x: 0.1, y: 0.1 }
const foto = { id: 'f', imagen: '', puntos: 0 }

test.each<[Respuesta, string, Registro?]>([
  [{ tipo: 'eleccion', opciones: ['b', 'zz', 'a'] }, 'Dos, zz, Uno'],
  [{ tipo: 'verdadero_falso', valor: false }, 'Falso'],
  [{ tipo: 'escribe', texto: ' jirafa ' }, ' jirafa '],
  [{ tipo: 'ordenar', orden: ['b', 'a'] }, 'Dos > Uno'],
  [{ tipo: 'ranking', orden: ['b', 'a'] }, 'Dos > Uno'],
  [{ tipo: 'deslizador', valor: -0.5 }, '-0.5'],
  [{ tipo: 'deslizador', valor: 3 }, '3 km', { unidad: 'km' }],
  [{ tipo: 'nube', palabras: ['con', 'sueño'] }, 'con, sueño'],
  [{ tipo: 'escala', valores: { b: 4, a: 2 } }, 'Dos: 4 | Uno: 2'],
  [{ tipo: 'reparte100', reparto: { a: 100 } }, 'Uno: 100'],
  [{ tipo: 'cuadrante', posiciones: { a: { x: 2.5, y: 7 } } }, 'Uno: (2.5, 7)'],
  [{ tipo: 'dibujo', imagen: 'data:' }, '(dibujo)'],
  [{ tipo: 'pin', pines: [centro] }, '(pin)'],
  [{ tipo: 'pin', pines: [esquina, centro] }, '(2 pines) dentro', { zonaCorrecta }],
  [{ tipo: 'pin', pines: [esquina] }, '(pin) fuera', { zonaCorrecta }],
  [{ tipo: 'pizarra', notas: [] }, ''],
  [
    { tipo: 'pizarra', notas: [nota, { ...nota, x: 0.9, votos: 2 }] },
    'Notas: Ha ido bien → Café (0) | Ideas → Café (2)',
  ],
  [{ tipo: 'pizarra', notas: [nota] }, 'Notas: Pizarra → Café (0)', { plantilla: 'libre' }],
  [{ tipo: 'busqueda', encontradas: [] }, ''],
  [{ tipo: 'busqueda', encontradas: ['b', 'a'], puntos: 400 }, 'Pistas: Patio, Puerta (400 pts)'],
  [{ tipo: 'busqueda', pistaId: 'a' }, 'Pistas: Puerta (0 pts)'],
  [{ tipo: 'foto', imagen: 'data:' }, '(1 foto; 1 aprobada; 0 votos)'],
  [
    {
      tipo: 'foto',
      imagen: '',
      fotos: [
        { ...foto, estado: 'pendiente', votos: 1 },
        { ...foto, estado: 'rechazada', votos: 0 },
      ],
    },
    '(2 fotos; 0 aprobadas; 1 voto)',
  ],
])('%j se lee «%s»', (respuesta, texto, cambios = {}) => {
  expect(respuestaATexto(diapositiva(respuesta.tipo, cambios), respuesta)).toBe(texto)
})
