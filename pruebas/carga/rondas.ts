/** Lo que más le pesa a una sala: diapositivas en las que cada respuesta la ven todos, y modos que cuentan de todos. */
import { randomBytes } from 'node:crypto'
import type { Diapositiva, TipoDiapositiva } from '#shared/diapositivas'
import type { IdModo } from '#shared/modos'
import type { VistaParticipante } from '#shared/vistas'

export const FASES = ['preparacion', 'pregunta', 'resultados'] as const
export type FaseJugada = (typeof FASES)[number]
type Peticion = [evento: string, datos: object]

export interface Ronda {
  d: Diapositiva
  juego?: IdModo
  /** Todos han pedido más tiempo para responder. */
  masTiempo?: true
  /** En cuánto tiempo responden mil personas; si falta, en tres segundos. */
  segundos?: number
  /** Lo que pide el móvil número `n` en cada fase. */
  piden: Partial<Record<FaseJugada, (n: number, vista: VistaParticipante) => Peticion | undefined>>
}

const sinPuntos = (titulo: string) => ({ id: titulo, titulo, tiempo: null, puntos: 0 })
const conPuntos = (titulo: string) => ({ ...sinPuntos(titulo), tiempo: 60, puntos: 1000 })
const lista = (cuantas: number) =>
  Array.from({ length: cuantas }, (_, i) => ({ id: `${i}`, texto: `Opción ${i}` }))

const uno = <T>(de: readonly T[]): T => de[Math.floor(Math.random() * de.length)] as T
const SILABAS = 'ba ce di fo gu la me ni po ru sa te'.split(' ')
const palabra = () => uno(SILABAS) + uno(SILABAS) + uno(SILABAS)
const palabras = (cuantas: number) => Array.from({ length: cuantas }, palabra)
const imagen = (KB: number) => `data:image/jpeg;base64,${randomBytes(KB * 750).toString('base64')}`

const responde =
  (tipo: TipoDiapositiva, respuesta: (n: number, vista: VistaParticipante) => object) =>
  (n: number, vista: VistaParticipante): Peticion => [
    'participante:responder',
    { respuesta: { tipo, ...respuesta(n, vista) } },
  ]
const eligen = { pregunta: responde('eleccion', () => ({ opciones: [uno(['0', '0', '1', '2'])] })) }
const quiz = (juego: IdModo): Ronda => ({
  juego,
  d: {
    ...conPuntos(`modo ${juego}`),
    tipo: 'eleccion',
    opciones: lista(4),
    correctas: ['0'],
    multiple: false,
  },
  piden: eligen,
})
/** Las imágenes de más de mil personas no caben en la memoria de nadie: las demás miran y votan. */
const losPrimeros =
  (pide: (n: number, vista: VistaParticipante) => Peticion) =>
  (n: number, vista: VistaParticipante): Peticion | undefined =>
    n < 1000 ? pide(n, vista) : undefined
/** Vota una de las piezas que la sala tiene delante. */
const vota =
  (evento: string, campo: string, deLaVista: (v: VistaParticipante) => readonly { id: string }[]) =>
  (_: number, vista: VistaParticipante): Peticion => [evento, { [campo]: uno(deLaVista(vista)).id }]

export const RONDAS: Ronda[] = [
  {
    d: { ...sinPuntos('respuestas abiertas'), tipo: 'abierta', maxCaracteres: 200 },
    piden: { pregunta: responde('abierta', () => ({ texto: palabras(20).join(' ') })) },
  },
  {
    d: { ...sinPuntos('nube de palabras'), tipo: 'nube', maxPalabras: 3 },
    piden: { pregunta: responde('nube', () => ({ palabras: palabras(3) })) },
  },
  {
    d: { ...conPuntos('escribir la respuesta'), tipo: 'escribe', aceptadas: ['base'], maxCaracteres: 40 },
    piden: { pregunta: responde('escribe', () => ({ texto: palabra() })) },
  },
  {
    d: { ...conPuntos('ordenar'), tipo: 'ordenar', elementos: lista(6) },
    piden: {
      pregunta: responde('ordenar', (n, { diapositiva: d }) => {
        const ids = d?.tipo === 'ordenar' ? d.elementos.map(e => e.id) : []
        return { orden: ids.map((_, i) => ids[(i + n) % ids.length]) }
      }),
    },
  },
  {
    d: {
      ...sinPuntos('búsqueda de pistas'),
      tipo: 'busqueda',
      pistas: pistas(10),
      enOrden: false,
      brujula: false,
      trampas: [],
    },
    piden: { pregunta: responde('busqueda', n => ({ codigo: `codigo-${n % 10}` })) },
  },
  {
    // Así va en su propia sala.
    juego: 'clasico',
    masTiempo: true,
    d: {
      ...sinPuntos('búsqueda con fotos'),
      tiempo: 600,
      tipo: 'busqueda',
      pistas: pistas(3).map(pista => ({ ...pista, caza: 'foto' })),
      enOrden: false,
      brujula: false,
      trampas: [],
    },
    piden: {
      pregunta: losPrimeros(responde('busqueda', n => ({ pistaId: `${n % 3}`, imagen: imagen(10) }))),
    },
  },
  {
    d: { ...sinPuntos('preguntas del público'), tipo: 'preguntas', votos: true },
    piden: {
      pregunta: n => (n % 10 ? undefined : ['participante:preguntar', { texto: palabras(10).join(' ') }]),
      resultados: vota('participante:votarPregunta', 'preguntaId', v => v.preguntas),
    },
  },
  {
    d: { ...sinPuntos('reacciones'), tipo: 'contenido', cuerpo: '', diseno: 'texto' },
    piden: { pregunta: () => ['participante:reaccionar', { reaccion: 'fuego' }] },
  },
  {
    d: {
      ...sinPuntos('pizarra'),
      tipo: 'pizarra',
      plantilla: 'libre',
      zonas: [],
      maxNotas: 3,
      votosPorPersona: 3,
    },
    piden: {
      pregunta: responde('pizarra', () => ({
        notas: palabras(3).map(texto => ({ texto, x: Math.random(), y: Math.random() })),
      })),
      resultados: vota('participante:votarNota', 'notaId', ({ resultados: r }) =>
        r?.tipo === 'notas' ? r.notas : [],
      ),
    },
  },
  {
    // Más deprisa no cabrían por ninguna Wi‑Fi.
    segundos: 15,
    d: { ...sinPuntos('caza de fotos'), tipo: 'foto', reto: 'Algo azul', ganar: 'votos', maxFotos: 1 },
    piden: {
      pregunta: losPrimeros(responde('foto', () => ({ imagen: imagen(100) }))),
      resultados: vota('participante:votarFoto', 'fotoId', ({ resultados: r }) =>
        r?.tipo === 'fotos' ? r.fotos : [],
      ),
    },
  },
  {
    juego: 'dibuja_vota',
    d: { ...sinPuntos('modo dibuja_vota'), tipo: 'dibujo', consigna: 'Un gato' },
    piden: {
      pregunta: losPrimeros(responde('dibujo', () => ({ imagen: imagen(30) }))),
      resultados: vota('participante:votarDibujo', 'dibujoId', ({ juego }) =>
        juego.modo === 'dibuja_vota' ? juego.dibujos : [],
      ),
    },
  },
  ...(['carrera', 'torre', 'supervivencia', 'duelos'] as const).map(quiz),
  {
    ...quiz('apuesta'),
    piden: { ...eligen, preparacion: () => ['participante:apostar', { cantidad: 50 }] },
  },
  {
    juego: 'mas_cercano',
    d: {
      ...conPuntos('modo mas_cercano'),
      tipo: 'deslizador',
      min: 0,
      max: 1000,
      paso: 1,
      correcto: 500,
      tolerancia: 9,
    },
    piden: { pregunta: responde('deslizador', n => ({ valor: n % 1000 })) },
  },
]

function pistas(cuantas: number) {
  return lista(cuantas).map(({ id }) => ({
    id,
    nombre: `Pista ${id}`,
    texto: 'Detrás de la puerta',
    puntos: 100,
    codigo: `codigo-${id}`,
    pregunta: null,
    ubicacion: null,
  }))
}
